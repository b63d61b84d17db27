namespace RadazUvodarIderezi.Scripts.Simulation.Stats;

/// <summary>What the armour that is worn does at its level.</summary>
public readonly record struct BodyArmourStats(
    StatModifier<HitPointStats>[]? HitPointStatsModifiers,
    StatModifier<CharacterStats>[]? CharacterStatsModifiers
);
