using Engine.Scenes;
using Engine.Time;

namespace Engine.Physics;

/// <summary>
/// The colliders of an application. It answers where they are, and in each tick moves the dynamic bodies, then tells
/// of collisions, then of triggers.
/// </summary>
public sealed partial class PhysicsWorld : IDisposable
{
    private const int StepsBetweenTidying = 256;

    private readonly List<Collider> _changed = [];
    private readonly LayerMask[] _touching = [.. Enumerable.Repeat(LayerMask.All, LayerTable.Count)];
    private readonly TriggerPass _triggerPass;
    private readonly CollisionPass _collisionPass = new();
    private int _lastId;
    private int _step;

    public PhysicsWorld()
    {
        _triggerPass = new TriggerPass(this);
        Dynamics = new Dynamics(this);
        var application = Application.Current;
        application.Ticks.PhysicsStep += Step;
        application.Loop.On(FramePhase.NetworkRender, () => Dynamics.ShowBetweenTicks(application.Ticks.Alpha));
    }

    /// <summary>Raised before each step, for what moves in ticks without a session.</summary>
    public event Action? Stepping;

    public Vector3 Gravity { get; set; } = new(0, -9.81f, 0);

    internal ColliderIndex Solids { get; } = new();
    internal ColliderIndex TriggerVolumes { get; } = new();
    internal Dynamics Dynamics { get; }

    /// <summary>The layers whose bodies and triggers touch those of <paramref name="layer"/>: all, until it is changed.</summary>
    public LayerMask LayersTouching(int layer) => _touching[layer];

    /// <summary>Lets two layers pass through each other unnoticed. Queries and characters go by their own masks.</summary>
    public void IgnoreCollisions(int layer, int otherLayer)
    {
        _touching[layer] = _touching[layer].Without(otherLayer);
        _touching[otherLayer] = _touching[otherLayer].Without(layer);
    }

    public void Dispose() => Dynamics.Dispose();

    internal int NextId() => ++_lastId;

    internal void NoteChange(Collider collider) => _changed.Add(collider);

    /// <summary>Brings the indices up to date with the colliders that have been added, moved or changed.</summary>
    internal void TakeOverChanges()
    {
        if (_changed.Count == 0)
        {
            return;
        }

        for (var index = 0; index < _changed.Count; index++)
        {
            var collider = _changed[index];
            if (collider.Place(_step))
            {
                _triggerPass.NoteChange(collider);
                Dynamics.NoteChange(collider);
            }
        }

        _changed.Clear();
        Solids.Tidy(_step);
        TriggerVolumes.Tidy(_step);
    }

    private void Step(float seconds)
    {
        Dynamics.ReturnToTick();
        Stepping?.Invoke();
        TakeOverChanges();
        Dynamics.Step(seconds);
        _collisionPass.Run(Dynamics.Bodies);
        _triggerPass.Run();
        if (++_step % StepsBetweenTidying == 0)
        {
            Solids.Tidy(_step, evenIfNothingIsNew: true);
            TriggerVolumes.Tidy(_step, evenIfNothingIsNew: true);
        }
    }
}
