/*
 * Passes a static event on to the trigger. The event outlives this component, so OnDestroy must
 * remove the handler that Awake added.
 */
using Engine.Content;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;

namespace RadazUvodarIderezi.Scripts.Heist;

/// <summary>Fires when a civilian dies, whoever did it.</summary>
public sealed class TriggerOnCivilianKilled : Component
{
    [AutoGet]
    internal TriggerBehaviour _triggerBehaviour = null!;

    protected override void Awake() => DamageDealer.OnCivilianKilled += _triggerBehaviour.Trigger;

    protected override void OnDestroy() => DamageDealer.OnCivilianKilled -= _triggerBehaviour.Trigger;
}
