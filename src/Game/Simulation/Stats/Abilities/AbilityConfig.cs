/*
 * Holds an ability's base stats and level tables and puts them to two uses. GetSimplifiedStats
 * works out finished numbers for display, while the ApplyLevelStatModifiers overloads pass the
 * level modifiers on to a stat holder. Both rely on LevelStatsUtil, so a level reaches the same
 * table entries either way. Which rows are shown depends on which of the two stat records differs
 * from its default, not on Category.
 */
using Engine.Content;
using Engine.Net;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Loadouts;
using RadazUvodarIderezi.Scripts.Presentation;
using RadazUvodarIderezi.Shared.Inventory;

namespace RadazUvodarIderezi.Scripts.Simulation.Stats;

/// <summary>A class ability or a throwable: how often it can be used, how long using it takes, and what does the work.</summary>
public sealed partial class AbilityConfig : NamedAsset, IValidated
{
    [field: Serialized]
    public AbilityCategory Category { get; init; }

    [field: Serialized]
    public ClassAbilityStats ClassAbilityStats { get; init; }

    /// <summary>
    /// The index is the level, from 0. An entry holds what its level adds, not the total reached
    /// there.
    /// </summary>
    [field: Serialized]
    public LevelStats<ClassAbilityStats>[] ClassAbilityLevelStats { get; init; } = [];

    [field: Serialized]
    public ThrowableStats ThrowableStats { get; init; }

    [field: Serialized]
    public LevelStats<ThrowableStats>[] ThrowableLevelStats { get; init; } = [];

    [field: Serialized]
    public float ChargeDuration { get; init; }

    [field: Serialized]
    public float ActiveDuration { get; init; }

    [field: Serialized]
    public float ResetDuration { get; init; }

    [field: Serialized]
    public bool IsDeployable { get; init; }

    [field: Serialized]
    public InventoryRarity InventoryRarity { get; init; }

    [field: Serialized]
    public District MinimumDistrict { get; init; }

    /// <summary>The object whose components do the work. A match loads it, menus don't.</summary>
    [field: Serialized]
    public AssetReference<NetworkObject> AbilityTemplate { get; init; } = new();

    /// <summary>The configuration of the blast, the blade or the device that it brings about.</summary>
    [field: Serialized]
    public DataAsset? Effect { get; init; }

    [field: Serialized]
    public Sprite? ButtonIcon { get; init; }

    [field: Serialized]
    public Sprite? LoadoutIcon { get; init; }

    /// <summary>What its caster calls out.</summary>
    [field: Serialized]
    public VoiceLines VoiceLine { get; init; }

    [field: Serialized]
    public ViewSelector<AbilityAnimationAsset> AbilityAnimationAssets { get; init; }

    public AbilityAnimationAsset? GetAbilityAnimations(ViewContext view) => AbilityAnimationAssets.GetView(view);

    /// <summary>The rows that the loadout screens show of it.</summary>
    public List<StatModel> GetSimplifiedStats(int level)
    {
        // The rows come in a fixed order: cooldown, quantity, then those of Effect, if it
        // implements IProvideSimplifiedStats.
        List<StatModel> stats = [];
        // A record left at its default means that the ability has no such side, and gives no row.
        // If both are filled in, both rows appear.
        if (ClassAbilityStats != default)
        {
            // The result goes to a separate record, so the configured base stays as it is. With a
            // base cooldown of 20 and a fraction of -0.1 at each of levels 0 and 1, level 1 shows
            // 20 × (1 - 0.2) = 16.
            LevelStatsUtil.ApplyLevelStatModifiers(
                ClassAbilityStats,
                ClassAbilityLevelStats,
                level,
                out var classStats
            );
            stats.Add(StatModel.Of("STAT_COOLDOWN", classStats.CoolDownDuration));
        }

        if (ThrowableStats != default)
        {
            LevelStatsUtil.ApplyLevelStatModifiers(ThrowableStats, ThrowableLevelStats, level, out var throwableStats);
            stats.Add(StatModel.Of("STAT_QUANTITY", throwableStats.Quantity));
        }

        (Effect as IProvideSimplifiedStats)?.PopulateSimplifiedStats(stats, level);
        return stats;
    }

    /// <summary>
    /// Adds one entry after another up to the level and clears nothing first, so calling it again
    /// for the same holder adds the modifiers once more.
    /// </summary>
    public void ApplyLevelStatModifiers(StatRegistry.Holder<ClassAbilityStats> holder, int level) =>
        LevelStatsUtil.ApplyLevelStatStaticModifiers(ClassAbilityLevelStats, holder, level);

    public void ApplyLevelStatModifiers(StatRegistry.Holder<ThrowableStats> holder, int level) =>
        LevelStatsUtil.ApplyLevelStatStaticModifiers(ThrowableLevelStats, holder, level);

    /// <summary>
    /// Level entries rely on their owner for validation. Converting them here makes a misspelt
    /// field name fail now and not at the first use.
    /// </summary>
    public void OnValidate()
    {
        LevelStatsUtil.Validate(ClassAbilityLevelStats);
        LevelStatsUtil.Validate(ThrowableLevelStats);
    }
}
