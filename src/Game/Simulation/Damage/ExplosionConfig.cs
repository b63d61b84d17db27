/*
 * Holds an explosion's base stats with their changes per level, and offers them in two ways. The
 * simulation passes a holder that already has the base stats, and gets the level's modifiers added
 * to it. For display, PopulateSimplifiedStats works out the levelled stats without a holder.
 */
using Engine.Content;
using RadazUvodarIderezi.Scripts.Loadouts;
using RadazUvodarIderezi.Scripts.Simulation.Stats;

namespace RadazUvodarIderezi.Scripts.Content;

public sealed class ExplosionConfig : DataAsset, IProvideSimplifiedStats, IValidated
{
    [field: Serialized]
    public ExplosionStats ExplosionStats { get; init; }

    [field: Serialized]
    public LevelStats<ExplosionStats>[] LevelStats { get; init; } = [];

    public void ApplyLevelStatModifiers(StatRegistry.Holder<ExplosionStats> holder, int level) =>
        LevelStatsUtil.ApplyLevelStatStaticModifiers(LevelStats, holder, level);

    /// <summary>
    /// Appends to the caller's list without clearing it. The radius is always added, stun and
    /// damage only if the stats at this level have them.
    /// </summary>
    public void PopulateSimplifiedStats(List<StatModel> outStats, int level)
    {
        LevelStatsUtil.ApplyLevelStatModifiers(ExplosionStats, LevelStats, level, out var stats);
        outStats.Add(StatModel.Of("STAT_EXPLOSION_RADIUS", stats.OuterDamageRadius));
        if (stats.IsStunning)
        {
            outStats.Add(StatModel.Of("STAT_EXPLOSION_STUN_DURATION", stats.ConcussionDuration));
        }

        if (stats.IsDamaging)
        {
            outStats.Add(StatModel.Of("STAT_EXPLOSION_DAMAGE", stats.MaxDamage));
        }
    }

    public void OnValidate() => LevelStatsUtil.Validate(LevelStats);
}
