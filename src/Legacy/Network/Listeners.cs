using Engine.Scenes;

namespace Legacy.Network;

/// <summary>A component that hears of the session while it is active.</summary>
public abstract class GlobalListener : Component
{
    public virtual void SessionStarted() { }

    public virtual void SessionEnded() { }

    public virtual void SceneLoadLocalBegin(string inMap) { }

    public virtual void SceneLoadLocalDone(string inMap) { }

    /// <summary>On the server a client has come; on a client, the server has let it in.</summary>
    public virtual void Connected(int inPeer) { }

    public virtual void Disconnected(int inPeer) { }

    public virtual void EntityAttached(Entity inEntity) { }

    public virtual void EntityDetached(Entity inEntity) { }

    public virtual void ControlOfEntityGained(Entity inEntity) { }

    public virtual void ControlOfEntityLost(Entity inEntity) { }

    protected override void OnEnable() => Session.Current.Add(this);

    protected override void OnDisable() => Session.Current.Remove(this);
}

/// <summary>A component of an entity's scene object, or of one below it.</summary>
public abstract class EntityListener : Component
{
    /// <summary>Set before the component wakes.</summary>
    public Entity Entity { get; internal set; } = null!;

    public virtual void Attached() { }

    public virtual void Detached() { }

    public virtual void ControlGained() { }

    public virtual void ControlLost() { }

    /// <summary>Each step, on the peer that steers the entity: the time to queue a command.</summary>
    public virtual void SimulateController() { }

    /// <summary>
    /// Carries out a command on the controller and on the server, which fills its result. If
    /// <paramref name="inResetState"/>, that result has come back, and the entity has to start from there.
    /// </summary>
    public virtual void ExecuteCommand(Command inCommand, bool inResetState) { }
}

/// <summary>An entity's listener that knows the kind of its state.</summary>
public abstract class EntityListener<TState> : EntityListener
    where TState : class, IState
{
    public TState State =>
        Entity.State as TState
        ?? throw new InvalidOperationException(
            $"{this} needs a {typeof(TState).Name}, and {Entity} has a {Entity.State.Type.TypeObject.Name}."
        );
}
