using Engine.Net;
using RadazUvodarIderezi.Scripts.Simulation.Stats;

namespace Game.Tests.Stats;

/// <summary>Makes its speed its networked pace, and counts the ticks in which the registry says otherwise.</summary>
internal sealed partial class Pacer : NetworkBehaviour, IApplyStatModifiers<CharacterStats>
{
    private static readonly StatModifier<CharacterStats>[] OneMore = [new("ForwardSpeed", 0, 1)];

    private StatRegistry _registry = null!;

    [Networked]
    public partial int Pace { get; set; }

    public int StaleReads { get; private set; }

    public void ApplyStatModifiers(StatModifierCollection<CharacterStats> statModifierCollection) =>
        statModifierCollection.AddStatModifiers(OneMore, Pace);

    protected override void Spawned()
    {
        _registry = SceneObject.Require<StatRegistry>();
        _registry.GetHolder<CharacterStats>().SetBaseStats(default);
    }

    protected override void Tick()
    {
        // Seldom, or the ticks between would push the old result out anyway.
        if (Runner.Tick % 20 != 0)
        {
            return;
        }

        _registry.TryGetCharacterStats(out var stats);
        StaleReads += stats.ForwardSpeed == Pace ? 0 : 1;
    }
}
