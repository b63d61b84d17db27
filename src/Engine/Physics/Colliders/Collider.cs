using Engine.Content;
using Engine.Mathematics;
using Engine.Scenes;
using Jitter2.Collision.Shapes;

namespace Engine.Physics;

/// <summary>
/// Gives its object a form that queries find and bodies meet, on the object's layer. It follows its transform, scale
/// included, and belongs to the nearest <see cref="RigidBody"/> on or above its object.
/// </summary>
public abstract class Collider : Component
{
    [Serialized]
    internal bool _isTrigger;

    [Serialized]
    internal PhysicsMaterial? _material;

    private PhysicsWorld? _world;
    private ColliderIndex? _index;
    private Action? _noteMove;
    private Action? _reshape;
    private bool _isNoted;
    private Pose? _pinnedPose;

    private protected Collider() { }

    /// <summary>A trigger stops nothing, and reports what is in it.</summary>
    public bool IsTrigger
    {
        get => _isTrigger;
        set => Change(ref _isTrigger, value);
    }

    public PhysicsMaterial? Material
    {
        get => _material;
        set => Change(ref _material, value);
    }

    /// <summary>Null if it has none, or is not enabled.</summary>
    public RigidBody? Body { get; private set; }

    /// <summary>Its form in the world; for a mesh, the box around it.</summary>
    public Shape Shape => GetShape(WorldPose, Transform.LossyScale);

    public Bounds Bounds => Shape.Bounds;

    /// <summary>Counts up in the order in which colliders were first enabled.</summary>
    internal int Id { get; private set; }

    // As the world last saw it.
    internal int Layer { get; private set; }
    internal Pose PlacedPose { get; private set; }
    internal Vector3 PlacedScale { get; private set; }
    internal Shape PlacedShape { get; private set; }
    internal Bounds PlacedBounds { get; private set; }
    internal int? MovedInStep { get; private set; }
    internal bool IsPlaced => _index is not null;

    internal int Slot { get; set; }
    internal bool AwaitsTriggerPass { get; set; }
    internal bool AwaitsDynamics { get; set; }
    internal StandIn? StandIn { get; set; }

    private Pose WorldPose => _pinnedPose ?? Transform.Pose;

    /// <summary>The nearest point of <see cref="Shape"/>.</summary>
    public Vector3 ClosestPoint(Vector3 point) => Shape.ClosestPoint(point);

    /// <summary>Holds it at a pose whatever the transform does, so that smoothing for the eye does not move it.</summary>
    internal void Pin(Pose pose)
    {
        if (_pinnedPose != pose)
        {
            _pinnedPose = pose;
            NoteMove();
        }
    }

    /// <summary>Takes its place in the world; false if there is nothing new.</summary>
    internal bool Place(int step)
    {
        _isNoted = false;
        if (_world is null)
        {
            return false;
        }

        var (pose, scale) = (WorldPose, Transform.LossyScale);
        if (IsPlaced && scale != PlacedScale)
        {
            Withdraw();
        }

        if ((IsPlaced && pose == PlacedPose) || !(pose.Position + scale).IsAllFinite)
        {
            return false;
        }

        (PlacedPose, PlacedScale, Layer) = (pose, scale, SceneObject.Layer);
        PlacedShape = GetShape(pose, scale);
        PlacedBounds = PlacedShape.Bounds;
        if (_index is not null)
        {
            MovedInStep = step;
            _index.Update(this);
            return true;
        }

        Prepare();
        Body = SceneObject.GetInParents<RigidBody>() is { IsActiveAndEnabled: true } body ? body : null;
        Body?.Attach(this);
        _index = _isTrigger ? _world.TriggerVolumes : _world.Solids;
        _index.Add(this);
        return true;
    }

    /// <summary>Takes it out of the world until the next query or step, which sees it as new.</summary>
    internal void Reshape()
    {
        Withdraw();
        NoteMove();
    }

    /// <summary>Its form for the solver, and where that lies as seen from the collider's transform.</summary>
    internal abstract (RigidBodyShape Shape, Pose Offset) CreateSolverShape();

    protected override void OnEnable()
    {
        _world = Application.Physics;
        Id = Id == 0 ? _world.NextId() : Id;
        Transform.Moved += _noteMove ??= NoteMove;
        SceneObject.LayerChanged += _reshape ??= Reshape;
        MovedInStep = null;
        NoteMove();
    }

    protected override void OnDisable()
    {
        Transform.Moved -= _noteMove;
        SceneObject.LayerChanged -= _reshape;
        Withdraw();
        (_world, Body) = (null, null);
    }

    protected override void OnParentChanged() => Reshape();

    private protected abstract Shape GetShape(Pose pose, Vector3 scale);

    /// <summary>Called before it enters the world, with its placed pose and scale known.</summary>
    private protected virtual void Prepare() { }

    private protected void Change<T>(ref T field, T value)
    {
        if (!EqualityComparer<T>.Default.Equals(field, value))
        {
            field = value;
            Reshape();
        }
    }

    private void NoteMove()
    {
        if (!_isNoted && _world is not null)
        {
            _isNoted = true;
            _world.NoteChange(this);
        }
    }

    private void Withdraw()
    {
        _index?.Remove(this);
        _index = null;
        Body?.Detach(this);
        StandIn?.Remove();
        StandIn = null;
    }
}
