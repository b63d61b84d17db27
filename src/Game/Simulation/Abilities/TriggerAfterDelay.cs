/*
 * Sets a time at the spawn and calls its TriggerBehaviour in each tick after that time; that one
 * ignores the repeated calls until it is reset.
 */
using Engine.Content;
using Engine.Net;
using RadazUvodarIderezi.Scripts.Heist;

namespace RadazUvodarIderezi.Scripts.Simulation.Stats;

/// <summary>A fuse that burns from the spawn on.</summary>
public sealed class TriggerAfterDelay : SimulationBehaviour
{
    [AutoGet]
    internal TriggerBehaviour _triggerBehaviour = null!;

    /// <summary>Seconds.</summary>
    [Serialized]
    internal float _delay;

    private float _triggerTime;

    protected override void Spawned() => _triggerTime = Runner.SimulationTime + _delay;

    protected override void Tick()
    {
        // Strictly later, so even a delay of 0 does not fire at the very time of the spawn.
        if (Runner.SimulationTime > _triggerTime)
        {
            _triggerBehaviour.Trigger();
        }
    }
}
