using System.Runtime.InteropServices;
using Engine.Mathematics;
using Engine.Scenes;
using Engine.Time;
using Jitter2.Collision.Shapes;
using Jitter2.Dynamics;
using Jitter2.LinearMath;
using SolverBody = Jitter2.Dynamics.RigidBody;

namespace Engine.Physics;

public sealed partial class RigidBody : ISolverOwner
{
    // Slower than this, in metres and radians a second, a body that touches something is brought to rest.
    private const float CreepingSpeed = 0.2f;
    private const float CreepingTurn = 1.5f;
    private const float CreepingDrag = 6;

    private readonly List<Collider> _colliders = [];
    private readonly List<(ulong Id, Collider Collider)> _shapes = [];
    private Dynamics? _dynamics;
    private bool _isOutOfShape;
    private Vector3 _massOffset;
    private Pose _knownPose;
    private float _thinnest;

    /// <summary>Null unless it is dynamic and has been prepared.</summary>
    internal SolverBody? Solved { get; private set; }

    /// <summary>Its solid colliders.</summary>
    internal ReadOnlySpan<Collider> Colliders => CollectionsMarshal.AsSpan(_colliders);

    /// <summary>Bodies with the same group pass through each other.</summary>
    internal object? Group { get; set; }

    internal bool IsDynamic => _dynamics is not null;

    /// <summary>How many objects are above it. Parents take their new pose before their children.</summary>
    internal int Depth { get; private set; }

    Collider ISolverOwner.ColliderOf(ArbiterKey shapes) => ColliderOf(shapes.Key1) ?? ColliderOf(shapes.Key2)!;

    internal Collider? ColliderOf(ulong shape)
    {
        foreach (var (id, collider) in _shapes)
        {
            if (id == shape)
            {
                return collider;
            }
        }

        return null;
    }

    internal void Attach(Collider collider)
    {
        if (!collider.IsTrigger)
        {
            _colliders.Add(collider);
            _isOutOfShape = true;
        }
    }

    internal void Detach(Collider collider) => _isOutOfShape |= _colliders.Remove(collider);

    /// <summary>Where the solver's body is if the transform is at <paramref name="pose"/>.</summary>
    internal void PutSolvedAt(Pose pose)
    {
        Solved!.Orientation = Quaternion.Normalize(pose.Rotation);
        Solved.Position = pose.TransformPoint(_massOffset);
    }

    /// <summary>Hands over what the game has done to it since the last step; false if it sleeps on.</summary>
    internal bool BeforeStep(float seconds)
    {
        Prepare();
        var solved = Solved!;
        if (Transform.Pose != _knownPose)
        {
            PutSolvedAt(_knownPose = Transform.Pose);
            solved.ClearContactCache();
            _isDisturbed = true;
        }

        if (IsSleeping)
        {
            return false;
        }

        if (_isDisturbed)
        {
            solved.SetActivationState(true);
            solved.Velocity = _velocity;
            solved.AngularVelocity = _angularVelocity.ClampedTo(MaxAngularSpeed);
            _isDisturbed = false;
        }

        var speed = _velocity.Length();
        var isCreeping =
            solved.Contacts.Count + solved.Constraints.Count > 0
            && speed < CreepingSpeed
            && _angularVelocity.Length() < Math.Max(CreepingTurn, CreepingSpeed / _thinnest);
        var extra = isCreeping ? CreepingDrag : 0;
        solved.Damping = (Scalars.Clamp01((Drag + extra) * seconds), Scalars.Clamp01((AngularDrag + extra) * seconds));

        return true;
    }

    /// <summary>Takes the solver's result over.</summary>
    internal void AfterStep(PhysicsWorld world)
    {
        var solved = Solved!;
        if (!solved.IsActive)
        {
            _velocity = _angularVelocity = Vector3.Zero;
            return;
        }

        _velocity = solved.Velocity;
        _angularVelocity = ((Vector3)solved.AngularVelocity).ClampedTo(MaxAngularSpeed);
        solved.Data.AngularVelocity = _angularVelocity;
        if (IsContinuous)
        {
            StopAtFirstObstacle(world, solved);
        }

        MoveTo(new Pose(solved.Position, solved.Orientation) * new Pose(-_massOffset));
        _knownPose = Transform.Pose;
    }

    /// <summary>
    /// Takes a fast body back to where its core first met something, with all its speed. The next step then finds an
    /// ordinary contact and bounces it; the solver's own look-ahead would swallow the bounce.
    /// </summary>
    private void StopAtFirstObstacle(PhysicsWorld world, SolverBody solved)
    {
        const float Shell = 0.02f;
        var start = _knownPose.TransformPoint(_massOffset);
        var way = (Vector3)solved.Position - start;
        var radius = Math.Max(_thinnest / 2, _thinnest - Shell);
        if (_colliders.Count == 0 || way.Length() < radius)
        {
            return;
        }

        var (core, direction) = (Shape.Sphere(start, radius), way.Normalized);
        var probe = new Probe(core.Bounds, direction);
        var pieces = new Pieces(world.Solids, null, probe, way.Length(), world.LayersTouching(_colliders[0].Layer));
        while (pieces.MoveNext())
        {
            if (
                pieces.Collider.Body is not { IsDynamic: true }
                && core.Sweep(pieces.Shape, direction, pieces.Reach, out var distance, out _)
            )
            {
                pieces.Reach = distance;
                solved.Position = start + direction * distance;
            }
        }
    }

    private Vector3 TurningFrom(Vector3 angularImpulse)
    {
        var pose = Transform.Pose;
        return Solved is null
            ? Vector3.Zero
            : pose.TransformDirection(
                JVector.Transform(pose.InverseTransformDirection(angularImpulse), Solved.InverseInertia)
            );
    }

    /// <summary>Joins or leaves the simulation, and has the colliders below find their body again.</summary>
    private void Enlist()
    {
        if (!IsAwake)
        {
            return;
        }

        if (_dynamics is not null)
        {
            _isBetweenTicks = false;
            _dynamics.Remove(this);
            (_dynamics, Solved) = (null, null);
        }

        if (_isKinematic || !IsActiveAndEnabled)
        {
            _velocity = _angularVelocity = Vector3.Zero;
        }
        else
        {
            Depth = 0;
            for (var above = SceneObject.Parent; above is not null; above = above.Parent)
            {
                Depth++;
            }

            _dynamics = Application.Physics.Dynamics;
            _dynamics.Add(this);
        }

        foreach (var collider in SceneObject.GetAllInChildren<Collider>())
        {
            collider.Reshape();
        }
    }

    private void Prepare()
    {
        if (_dynamics is null || (Solved is not null && !_isOutOfShape))
        {
            return;
        }

        Application.Physics.TakeOverChanges();
        _dynamics.RemoveSolved(Solved);
        Solved = _dynamics.CreateSolved(this, _colliders.Count > 0 ? _colliders[0].Material : null);
        _knownPose = Transform.Pose;
        AddShapes(Solved);
        PutSolvedAt(_knownPose);
        Solved.AffectedByGravity = _useGravity;
        Solved.AllowedMotion = MotionAxes.All & ~(MotionAxes)_frozenAxes;
        if (_useGravity && !_frozenAxes.HasFlag(FrozenAxes.PositionY))
        {
            // The solver applies the pull that it worked out in the step before, which a new body has missed.
            Solved.Data.DeltaVelocity = Application.Physics.Gravity * TickLoop.Seconds;
        }

        Solved.DeactivationTime = TimeSpan.FromSeconds(0.5);
        Solved.DeactivationThreshold = (0.5f, 0.08f);
        (_isOutOfShape, _isDisturbed) = (false, true);
    }

    /// <summary>The solver turns a body about its origin, so the shapes are laid around their centre of mass.</summary>
    private void AddShapes(SolverBody solved)
    {
        var parts = new List<(Collider Collider, RigidBodyShape Shape, Pose Offset)>();
        var (moment, volume) = (Vector3.Zero, 0f);
        _thinnest = 1;
        foreach (var collider in _colliders)
        {
            var (shape, offset) = collider.CreateSolverShape();
            offset = _knownPose.Inverse() * collider.PlacedPose * offset;
            shape.CalculateMassInertia(out _, out var center, out var size);
            shape.CalculateBoundingBox(JQuaternion.Identity, JVector.Zero, out var box);
            Vector3 extent = box.Max - box.Min;
            _thinnest = Math.Min(_thinnest, Math.Min(extent.X, Math.Min(extent.Y, extent.Z)) / 2);
            (moment, volume) = (moment + offset.TransformPoint(center) * size, volume + size);
            parts.Add((collider, shape, offset));
        }

        _massOffset = volume > 0 ? moment / volume : Vector3.Zero;
        _shapes.Clear();
        foreach (var (collider, shape, offset) in parts)
        {
            var placed = Dynamics.Offset(shape, new Pose(-_massOffset) * offset);
            solved.AddShape(placed, MassInertiaUpdateMode.Preserve);
            _shapes.Add((placed.ShapeId, collider));
        }

        solved.SetMassInertia(Math.Max(_mass, Dynamics.Thinnest));
    }
}
