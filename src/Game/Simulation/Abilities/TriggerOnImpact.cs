/*
 * Turns collisions of its object into a call to TriggerBehaviour.Trigger. Both collision callbacks
 * lead to Strike, which lets nothing through before _armingTime, set at the spawn;
 * TriggerBehaviour drops repeated strikes until it is reset.
 */
using Engine.Content;
using Engine.Net;
using Engine.Physics;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Heist;

namespace RadazUvodarIderezi.Scripts.Simulation.Stats;

/// <summary>Goes off when its body strikes something.</summary>
public sealed class TriggerOnImpact : SimulationBehaviour
{
    [AutoGet]
    internal TriggerBehaviour _triggerBehaviour = null!;

    /// <summary>Seconds from the spawn in which it is harmless.</summary>
    [Serialized]
    internal float _delay;

    [Serialized]
    internal float _minImpulse;

    /// <summary>Whether lying on something is enough.</summary>
    [Serialized]
    internal bool _triggerOnCollisionStay;

    private float _armingTime;

    protected override void Spawned() => _armingTime = Runner.SimulationTime + _delay;

    protected override void OnCollisionEnter(Collision collision) => Strike(collision.Impulse >= _minImpulse);

    /// <summary>
    /// The impulse does not count here, so with the flag set a body that landed softly or before it
    /// was armed still goes off while it rests.
    /// </summary>
    protected override void OnCollisionStay(Collision collision) => Strike(_triggerOnCollisionStay);

    private void Strike(bool isHardEnough)
    {
        if (isHardEnough && this.HasValidObject() && Runner.SimulationTime >= _armingTime)
        {
            _triggerBehaviour.Trigger();
        }
    }
}
