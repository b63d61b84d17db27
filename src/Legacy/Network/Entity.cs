using Engine.Animation;
using Engine.Scenes;

namespace Legacy.Network;

/// <summary>The number by which all peers know a template of entities.</summary>
public readonly record struct TemplateId(int Value);

/// <summary>An object that all peers of a session know. The server owns it, and one peer steers it.</summary>
public sealed class Entity
{
    public const int LastNumber = ushort.MaxValue;

    /// <summary>Seconds until what is shown has caught up with what arrived.</summary>
    private float _behind;

    internal Entity(int number, TemplateId template, State state) =>
        (Number, Template, State) = (number, template, state);

    public int Number { get; }
    public TemplateId Template { get; }
    public State State { get; }
    public SceneObject SceneObject { get; private set; } = null!;

    /// <summary>The peer that steers it.</summary>
    public int Controller { get; internal set; }

    /// <summary>Whether it takes part in the running session.</summary>
    public bool IsAttached { get; internal set; }

    /// <summary>Whether this peer steers it.</summary>
    public bool HasControl => IsAttached && Controller == Session.Current.Peer;

    internal Animator? Animator { get; private set; }
    internal EntityListener[] Listeners { get; private set; } = [];
    internal CommandQueue Commands { get; } = new();

    /// <summary>Carries out what was put together by a command's <c>Create</c>, here at once and then on the server.</summary>
    public void QueueInput(object inInput) => Session.Current.Queue(this, (Command)((NetworkObject)inInput).Whole);

    public override string ToString() => $"Entity {Number}";

    internal void Bind(SceneObject sceneObject)
    {
        SceneObject = sceneObject;
        Animator = sceneObject.GetInChildren<Animator>(includeInactive: true);
        Listeners = [.. sceneObject.GetAllInChildren<EntityListener>(includeInactive: true)];
        foreach (var listener in Listeners)
        {
            listener.Entity = this;
        }

        for (var index = 0; index < State.Type.Properties.Count; index++)
        {
            if (State.Type.Properties[index] is SharedTransformProperty property)
            {
                property.Load(State.SlotsOf(index)).Transform = sceneObject.Transform;
            }
        }
    }

    /// <summary>Notes what the scene object has done by itself.</summary>
    internal void Capture()
    {
        for (var index = 0; index < State.Type.Properties.Count; index++)
        {
            if (State.Type.Properties[index].Capture(State.SlotsOf(index), this))
            {
                State.Changes |= UInt128.One << index;
            }
        }
    }

    internal void BlendOver(float seconds) => _behind = seconds;

    internal void Blend(float seconds)
    {
        if (_behind <= 0)
        {
            return;
        }

        ShowNewest(seconds / _behind);
        _behind -= seconds;
    }

    internal void ShowNewest(float share)
    {
        for (var index = 0; index < State.Type.Properties.Count; index++)
        {
            State.Type.Properties[index].Blend(State.SlotsOf(index), this, share);
        }
    }
}
