using Engine.Content;
using Engine.Net;
using RadazUvodarIderezi.Scripts.Core;
using static RadazUvodarIderezi.Scripts.Simulation.Stats.BuffActivationTimingType;

namespace RadazUvodarIderezi.Scripts.Simulation.Stats;

/// <summary>A component that does something at one of the moments that a buff knows. Always on the authority.</summary>
public abstract class ActingBuffComponent : BuffComponent, IBuffTriggerable, IBuffUpdatable
{
    [Serialized]
    internal BuffValueScalingType _valueScalingType;

    [Serialized]
    internal BuffActivationTimingType _activationTiming;

    public void Trigger(int triggerValue, NetworkId triggeringBuffReceiverId) =>
        ActIf(_activationTiming == PerTrigger, triggerValue);

    public void IntervalUpdate() => ActIf(_activationTiming == PerInterval);

    public sealed override void OnBuffApplied()
    {
        Prepare();
        ActIf(_activationTiming is OnApplied or OnAppliedAndRefreshed);
    }

    public sealed override void OnBuffRefreshed() => ActIf(_activationTiming == OnAppliedAndRefreshed);

    public sealed override void OnBuffRemoved() => ActIf(_activationTiming == OnRemoved);

    /// <summary>The bearer is known: the moment to look for what is worked on.</summary>
    protected virtual void Prepare() { }

    /// <param name="eventValue">That of the trigger, or 0.</param>
    protected abstract void Act(int eventValue);

    /// <summary>Not if the component before it has just killed the bearer, with whom the buff has gone.</summary>
    private void ActIf(bool isTime, int eventValue = 0)
    {
        if (isTime && _buff.HasValidObject())
        {
            Act(eventValue);
        }
    }
}
