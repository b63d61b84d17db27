using Engine.Content;

namespace RadazUvodarIderezi.Scripts.Simulation.Stats;

public sealed class BodyArmourStatsPerLevel
{
    [Serialized]
    internal LevelStats<HitPointStats>[] _hitPointsLevelStats = [];

    [Serialized]
    internal LevelStats<CharacterStats>[] _characterLevelStats = [];

    /// <summary>The modifiers of all levels up to this one.</summary>
    public StatModifier<HitPointStats>[] GetHitpointsLevelStatsModifiers(int level) =>
        Gather(_hitPointsLevelStats, level);

    /// <summary>The modifiers of all levels up to this one.</summary>
    public StatModifier<CharacterStats>[] GetCharacterLevelStatsModifiers(int level) =>
        Gather(_characterLevelStats, level);

    private static StatModifier<T>[] Gather<T>(LevelStats<T>[] levels, int level)
        where T : unmanaged =>
        [.. LevelStatsUtil.UpTo<T>(levels, level).ToArray().SelectMany(reached => reached.StatModifiers)];
}
