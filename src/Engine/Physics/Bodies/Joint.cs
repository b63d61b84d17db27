using Engine.Content;
using Engine.Mathematics;
using Engine.Scenes;
using Jitter2;
using Jitter2.Dynamics.Constraints;
using SolverBody = Jitter2.Dynamics.RigidBody;

namespace Engine.Physics;

/// <summary>
/// Pins the body of its object, at the object's origin, to another body. If there is none, or it is kinematic, the
/// joint holds on to the world.
/// </summary>
public abstract class Joint : Component
{
    [Serialized]
    internal RigidBody? _connectedBody;

    /// <summary>Where this object is at rest, as seen from the connected body.</summary>
    [Serialized]
    internal Pose _rest = Pose.Identity;

    [Serialized]
    internal Vector3 _axis = Vector3.UnitX;

    private readonly List<Constraint> _constraints = [];
    private (SolverBody? Own, SolverBody? Other) _joined;
    private RigidBody? _body;

    private protected Joint() { }

    /// <summary>In the space of its object.</summary>
    public Vector3 Axis
    {
        get => _axis;
        init => _axis = value.Normalized;
    }

    /// <summary>Joins it to <paramref name="body"/>. The limits count from how both stand now.</summary>
    public void ConnectTo(RigidBody body) =>
        (_connectedBody, _rest) = (body, body.Transform.Pose.Inverse() * Transform.Pose);

    /// <summary>Makes sure that the solver has the joint; a body that was made anew has lost it.</summary>
    internal void Connect(World solver)
    {
        _body ??= SceneObject.Get<RigidBody>();
        var (own, other) = (_body?.Solved, _connectedBody?.Solved);
        if (_joined == (own, other))
        {
            return;
        }

        Disconnect(solver);
        _joined = (own, other);
        if (own is null)
        {
            return;
        }

        // The solver takes the pose in which a constraint is made for the one at rest.
        var rest = _connectedBody.IsAlive() ? _connectedBody.Transform.Pose * _rest : Transform.Pose;
        _body!.PutSolvedAt(rest);
        Create<BallSocket>(solver).Initialize(rest.Position);
        Limit(solver, rest);
        _body.PutSolvedAt(Transform.Pose);
    }

    protected override void OnEnable() => Application.Physics.Dynamics.Joints.Add(this);

    protected override void OnDisable()
    {
        var dynamics = Application.Physics.Dynamics;
        dynamics.Joints.Remove(this);
        if (_constraints.Count > 0)
        {
            Disconnect(dynamics.Solver);
            _body?.WakeUp();
        }
    }

    private protected abstract void Limit(World solver, Pose rest);

    private protected T Create<T>(World solver)
        where T : Constraint, new()
    {
        var constraint = solver.CreateConstraint<T>(_joined.Other ?? solver.NullBody, _joined.Own!);
        _constraints.Add(constraint);
        return constraint;
    }

    private void Disconnect(World solver)
    {
        foreach (var constraint in _constraints)
        {
            if (constraint.IsValid)
            {
                solver.Remove(constraint);
            }
        }

        _constraints.Clear();
        _joined = default;
    }
}
