/*
 * Lets pools and listeners handle pooled components without knowing the concrete class. Subclasses
 * keep IsActivated up to date and raise the events through the two Fire methods, as C# lets only
 * the declaring class invoke them.
 */
using Engine.Scenes;

namespace Legacy.Effects.Pools;

/// <summary>Switches its object on for one use and off again.</summary>
public abstract class PooledComponentBase : Component
{
    public event Action<PooledComponentBase>? OnActivated;
    public event Action<PooledComponentBase>? OnDeactivated;

    public bool IsActivated { get; set; }

    public abstract void Activate();

    public abstract void Deactivate(bool inReturnToPool);

    public abstract void SetReleaseDelegate<TItem>(Action<TItem> inDelegate);

    public abstract void SetIsPoolManaged(bool inIsPoolManaged);

    protected void FireOnActivatedEvent() => OnActivated?.Invoke(this);

    protected void FireOnDeactivatedEvent() => OnDeactivated?.Invoke(this);
}
