/*
 * Counts simulation time from the spawn and, once more than the delay has passed, lets only the
 * state authority despawn the object.
 */
using Engine.Content;
using Engine.Net;

namespace RadazUvodarIderezi.Scripts.Heist;

public sealed class DespawnAfterDelay : SimulationBehaviour
{
    [Serialized]
    internal float _delay;

    private float _despawnTime;

    protected override void Spawned() => _despawnTime = Runner.SimulationTime + _delay;

    protected override void Tick()
    {
        if (HasStateAuthority && Runner.SimulationTime > _despawnTime)
        {
            Runner.Despawn(Object);
        }
    }
}
