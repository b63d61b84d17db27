/*
 * Picks the entries that a level has reached and passes their modifiers on at weight 1. UpTo alone
 * decides which entries count; the other methods differ in where the modifiers go: into a
 * collection, straight into a finished record, or into a holder's static modifiers.
 */
namespace RadazUvodarIderezi.Scripts.Simulation.Stats;

/// <summary>An item at level n has the modifiers of levels 0 to n: all of them beyond its table, none below 0.</summary>
public static class LevelStatsUtil
{
    public static void AddLevelStatModifiers<T>(
        StatModifierCollection<T> collection,
        ReadOnlySpan<LevelStats<T>> levels,
        int level
    )
        where T : unmanaged
    {
        foreach (var reached in UpTo(levels, level))
        {
            collection.AddStatModifiers(reached.StatModifiers, 1);
        }
    }

    /// <summary>Allocates: for when an item or its level changes.</summary>
    public static void ApplyLevelStatModifiers<T>(
        in T baseStats,
        ReadOnlySpan<LevelStats<T>> levels,
        int level,
        out T modifiedStats
    )
        where T : unmanaged
    {
        // Summing first and applying once keeps the levels from compounding: two fractions of 0.1
        // on a base of 100 give 120, not 121.
        var collection = new StatModifierCollection<T>();
        AddLevelStatModifiers(collection, levels, level);
        collection.ApplyStats(baseStats, out modifiedStats);
    }

    public static void ApplyLevelStatStaticModifiers<T>(
        ReadOnlySpan<LevelStats<T>> levels,
        StatRegistry.Holder<T> holder,
        int level
    )
        where T : unmanaged
    {
        foreach (var reached in UpTo(levels, level))
        {
            holder.AddStaticStatModifiers(reached.StatModifiers, 1);
        }
    }

    public static void Validate<T>(LevelStats<T>[] levels)
        where T : unmanaged => Array.ForEach(levels, static level => level.OnValidate());

    /// <summary>
    /// The clamp makes any level usable as a slice length. Of 3 entries, level 1 gives 2, level 9
    /// gives 3 and level -1 gives none; an empty table clamps to -1 and gives an empty span.
    /// </summary>
    internal static ReadOnlySpan<LevelStats<T>> UpTo<T>(ReadOnlySpan<LevelStats<T>> levels, int level)
        where T : unmanaged => levels[..(Math.Clamp(level, -1, levels.Length - 1) + 1)];
}
