using Engine.Content;
using RadazUvodarIderezi.Scripts.Loadouts;

namespace RadazUvodarIderezi.Scripts.Simulation.Stats;

/// <summary>What a thrown blade does.</summary>
public sealed class ProjectileConfig : DataAsset, IProvideSimplifiedStats, IValidated
{
    [field: Serialized]
    public ProjectileStats ProjectileStats { get; init; }

    [field: Serialized]
    public LevelStats<ProjectileStats>[] LevelStats { get; init; } = [];

    public void PopulateSimplifiedStats(List<StatModel> outStats, int level)
    {
        LevelStatsUtil.ApplyLevelStatModifiers(ProjectileStats, LevelStats, level, out var stats);
        outStats.Add(StatModel.Of("STAT_PROJECTILE_DAMAGE", stats.Damage));
        outStats.Add(StatModel.Of("STAT_PROJECTILE_PENETRATION", stats.Penetration));
    }

    public void OnValidate() => LevelStatsUtil.Validate(LevelStats);
}
