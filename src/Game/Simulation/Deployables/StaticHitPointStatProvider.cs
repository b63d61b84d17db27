using Engine.Content;
using Engine.Net;

namespace RadazUvodarIderezi.Scripts.Simulation.Stats;

/// <summary>Gives a device hit points of its own, since it has no loadout to bring them.</summary>
public sealed class StaticHitPointStatProvider : SimulationBehaviour
{
    [AutoGet]
    internal StatRegistry _statRegistry = null!;

    [Serialized]
    internal HitPointStats _hitPointStats;

    protected override void Spawned() => _statRegistry.GetHolder<HitPointStats>().SetBaseStats(_hitPointStats);
}
