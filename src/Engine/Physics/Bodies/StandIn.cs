using Engine.Mathematics;
using Jitter2.Collision.Shapes;
using Jitter2.Dynamics;
using Jitter2.LinearMath;
using SolverBody = Jitter2.Dynamics.RigidBody;

namespace Engine.Physics;

/// <summary>
/// What the solver knows of a collider that it does not move. It is made when a dynamic body first comes near, and a
/// mesh's triangle by triangle, so that a level and its characters cost the solver nothing until then.
/// </summary>
internal sealed class StandIn : ISolverOwner
{
    // Further than this in one step is a teleport, which pushes nothing on its way.
    private const float LongestMove = 1;

    private readonly Dynamics _dynamics;
    private readonly SolverBody _solved;
    private readonly Pose _offset = Pose.Identity;
    private readonly bool[] _hasTriangle = [];

    public StandIn(Dynamics dynamics, Collider collider)
    {
        (_dynamics, Collider) = (dynamics, collider);
        _solved = dynamics.CreateSolved(this, collider.Material);
        _solved.MotionType = MotionType.Static;
        if (collider is MeshCollider mesh)
        {
            _hasTriangle = new bool[mesh.TriangleCount];
            Arrive();
            return;
        }

        (var shape, _offset) = collider.CreateSolverShape();
        Arrive();
        _solved.AddShape(shape, MassInertiaUpdateMode.Preserve);
    }

    public Collider Collider { get; }

    public Collider ColliderOf(ArbiterKey shapes) => Collider;

    public void Include(int triangle)
    {
        if (triangle < 0 || _hasTriangle[triangle])
        {
            return;
        }

        _hasTriangle[triangle] = true;
        var (a, b, c) = ((MeshCollider)Collider).GetCorners(triangle);
        var single = new TriangleMesh((ReadOnlySpan<JTriangle>)[new JTriangle(a, b, c)], ignoreDegenerated: true);
        if (single.Indices.Length > 0)
        {
            _solved.AddShape(new TriangleShape(single, 0), MassInertiaUpdateMode.Preserve);
        }
    }

    /// <summary>Takes on the speed that brings it to its collider within the step, pushing what is in the way.</summary>
    public void Depart(float seconds)
    {
        var target = Collider.PlacedPose * _offset;
        var way = target.Position - (Vector3)_solved.Position;
        _solved.MotionType = MotionType.Kinematic;
        if (way.Length() > LongestMove)
        {
            Arrive();
            return;
        }

        var turn = target.Rotation * Quaternion.Conjugate(_solved.Orientation);
        _solved.Velocity = way / seconds;
        _solved.AngularVelocity = new Vector3(turn.X, turn.Y, turn.Z) * (MathF.CopySign(2, turn.W) / seconds);
    }

    public void Arrive()
    {
        var target = Collider.PlacedPose * _offset;
        _solved.Data.Velocity = _solved.Data.AngularVelocity = JVector.Zero;
        _solved.Data.Orientation = Quaternion.Normalize(target.Rotation);
        _solved.Position = target.Position;
    }

    public void WakeTouching() => Dynamics.WakeBodiesOn(_solved);

    public void Remove() => _dynamics.RemoveSolved(_solved);
}
