using Content.Baking;
using RadazUvodarIderezi.Scripts.Simulation.Stats;
using static Content.Stats.FirearmChanges;
using static Content.Stats.HitPointChanges;

namespace Content.Stats;

/// <summary>What the tutorial takes from an opponent. Each harder difficulty takes less of it.</summary>
[Package("Stats")]
internal static class Difficulties
{
    public static Entry<HitPointStatsModifiersAsset> OpponentHitPoints { get; } =
        new(() => new() { _statModifierConfigs = (Health(-0.7f) + OwnArmour(-0.75f)).Modifiers });

    public static Entry<FirearmStatsModifiersAsset> OpponentFirearms { get; } =
        new(() => new() { _statModifierConfigs = (Damage(-0.75f) + Spread(1.2f)).Modifiers });

    /// <summary>
    /// Who comes for a whole crew is spared less: four share his rounds, and help each other up. With
    /// <see cref="SquadStrength"/> a round does 72 % of its damage on Easy, 80 on Normal, 88 on Hard, 104 and 120.
    /// </summary>
    public static Entry<FirearmStatsModifiersAsset> SquadFirearms { get; } =
        new(() => new() { _statModifierConfigs = (Damage(-0.8f) + Spread(0.2f)).Modifiers });

    public static Entry<FirearmStatsModifiersAsset> SquadStrength { get; } =
        new(() => new() { _statModifierConfigs = Damage(0.36f).Modifiers });

    /// <summary>For an opponent's template, beside its stat registry.</summary>
    public static DifficultyStatsModifier Modifier() =>
        new()
        {
            _hitpointsStatsModifiersAsset = OpponentHitPoints.Value,
            _firearmStatsModifiersAsset = OpponentFirearms.Value,
        };
}
