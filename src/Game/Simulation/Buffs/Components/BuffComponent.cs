using Engine.Content;
using Engine.Net;

namespace RadazUvodarIderezi.Scripts.Simulation.Stats;

/// <summary>One thing that a buff does. It lives on the buff's object or below it, and acts on the buff's bearer.</summary>
public abstract class BuffComponent : SimulationBehaviour
{
    [AutoGet(AutoGetStrategy.Parents)]
    internal Buff _buff = null!;

    /// <summary>On the authority.</summary>
    public virtual void OnBuffApplied() { }

    /// <inheritdoc cref="OnBuffApplied"/>
    public virtual void OnBuffRefreshed() { }

    /// <inheritdoc cref="OnBuffApplied"/>
    public virtual void OnBuffRemoved() { }

    /// <summary>On every peer, once the bearer is known there.</summary>
    public virtual void OnTargetChanged(BuffReceiver? target) { }

    /// <inheritdoc cref="OnBuffApplied"/>
    public virtual void OnInternalEvent(
        int eventValue,
        NetworkId triggeringBuffReceiverId,
        InternalBuffEventType eventType
    ) { }
}
