using Engine.Content;
using Engine.Net;
using RadazUvodarIderezi.Scripts.Simulation.Stats;

namespace Support;

/// <summary>Sets a character's base stats on every peer, in place of a loadout.</summary>
public sealed class FixedStats : SimulationBehaviour
{
    [field: Serialized]
    public CharacterStats Character { get; set; }

    protected override void Spawned() =>
        SceneObject.Require<StatRegistry>().GetHolder<CharacterStats>().SetBaseStats(Character);
}
