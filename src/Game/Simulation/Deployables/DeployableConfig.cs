/*
 * Holds the design data of a deployable: base stats, changes by level and an optional buff. In
 * play, AbilityDeployable fills a stat holder with the base stats and has the level's modifiers
 * applied to it here. For display, PopulateSimplifiedStats works out the stats of a level without
 * a holder and turns them into lines.
 */
using Engine.Content;
using RadazUvodarIderezi.Scripts.Loadouts;
using RadazUvodarIderezi.Scripts.Simulation.Stats;
using RadazUvodarIderezi.Shared.Inventory;

namespace RadazUvodarIderezi.Scripts.Content;

public sealed class DeployableConfig : DataAsset, IProvideSimplifiedStats, IValidated
{
    [field: Serialized]
    public AbilityCategory Category { get; init; }

    /// <summary>The buff that it gives to those in range.</summary>
    [field: Serialized]
    public Buff? BuffTemplate { get; init; }

    /// <summary>The key of a line of text among its stats; may be empty.</summary>
    [field: Serialized]
    public string Description { get; init; } = "";

    [field: Serialized]
    public DeployableStats DeployableStats { get; init; }

    [field: Serialized]
    public LevelStats<DeployableStats>[] LevelStats { get; init; } = [];

    /// <summary>
    /// Works on what the holder already has, so the caller clears it and sets the base stats first.
    /// </summary>
    public void ApplyLevelStatModifiers(StatRegistry.Holder<DeployableStats> holder, int level) =>
        LevelStatsUtil.ApplyLevelStatStaticModifiers(LevelStats, holder, level);

    /// <summary>
    /// Appends without clearing the list, in the order of display: radius, duration, the buff's own
    /// lines, then the text.
    /// </summary>
    public void PopulateSimplifiedStats(List<StatModel> outStats, int level)
    {
        LevelStatsUtil.ApplyLevelStatModifiers(DeployableStats, LevelStats, level, out var stats);
        outStats.Add(StatModel.Of("STAT_THROWABLE_RADIUS", stats.Range));
        outStats.Add(StatModel.Of("STAT_THROWABLE_DURATION", stats.ThrowableDuration, comparePercentage: 0));
        BuffTemplate?.PopulateSimplifiedStats(outStats, level);
        if (Description.Length > 0)
        {
            // The 0 only fills the value, as the line is marked to show its description alone.
            var line = StatModel.Of(Description, 0, comparePercentage: 0);
            line.descriptionOnly = true;
            outStats.Add(line);
        }
    }

    public void OnValidate() => LevelStatsUtil.Validate(LevelStats);
}
