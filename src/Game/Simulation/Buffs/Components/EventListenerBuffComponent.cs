/*
 * Passes internal events of one kind on to the IBuffTriggerable components of its own scene
 * object, which Awake collects once. Only the authority does so, and a cooldown starts with each
 * event that is let through.
 */
using Engine.Content;
using Engine.Net;

namespace RadazUvodarIderezi.Scripts.Simulation.Stats;

/// <summary>Sets off the components beside it when something of one kind befalls the bearer.</summary>
public sealed class EventListenerBuffComponent : BuffComponent, IValidated
{
    /// <summary>Seconds in which it hears nothing more.</summary>
    [Serialized]
    internal float _triggerCooldown;

    [Serialized]
    internal InternalBuffEventType _validEventType;

    private List<IBuffTriggerable> _triggerables = [];
    private float _nextTriggerTime;

    /// <summary>
    /// The first event is heard at once. A refresh leaves a running cooldown as it is.
    /// </summary>
    public override void OnBuffApplied() => _nextTriggerTime = 0;

    public override void OnInternalEvent(
        int eventValue,
        NetworkId triggeringBuffReceiverId,
        InternalBuffEventType eventType
    )
    {
        if (!HasStateAuthority || eventType != _validEventType || Runner.SimulationTime < _nextTriggerTime)
        {
            return;
        }

        // Set before the components run, so an event that they raise themselves already meets the
        // cooldown. With 2 seconds at time 10, it hears again from 12 on.
        _nextTriggerTime = Runner.SimulationTime + _triggerCooldown;
        foreach (var component in _triggerables)
        {
            component.Trigger(eventValue, triggeringBuffReceiverId);
        }
    }

    public void OnValidate()
    {
        if (_triggerCooldown < 0)
        {
            throw new ContentException(
                $"{nameof(EventListenerBuffComponent)}: {SceneObject.Name} cannot have an triggerCooldown that is less than 0.0"
            );
        }

        if (SceneObject.Get<IBuffTriggerable>() is null)
        {
            throw new ContentException(
                $"{nameof(EventListenerBuffComponent)}: {SceneObject.Name} has no components that implement the IBuffTriggerable interface."
            );
        }
    }

    protected override void Awake() => _triggerables = SceneObject.GetAll<IBuffTriggerable>();
}
