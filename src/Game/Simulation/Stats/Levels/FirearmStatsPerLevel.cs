/*
 * Holds a firearm's level entries by level from 0; GetLevelStat throws outside the table, and an
 * empty table has -1 as its highest level.
 */
using Engine.Content;

namespace RadazUvodarIderezi.Scripts.Simulation.Stats;

public sealed class FirearmStatsPerLevel
{
    [Serialized]
    internal LevelStats<FirearmStats>[] _levelStats = [];

    public LevelStats<FirearmStats> GetLevelStat(int level) => _levelStats[level];

    public int GetLevelCount() => _levelStats.Length;

    public int GetMaxLevelWithStatModifiers() => _levelStats.Length - 1;
}
