/*
 * Works out a firearm's numbers with its levels and fittings, and turns them into rows for a
 * comparison, for the next level or for the loadout's summary. Init must run before the nine rows
 * can be made, because the magazine, reserve and reload scales come from the catalogue and are
 * kept in _scales. The comparing methods read the viewed and equipped firearms from the presets,
 * build both sides through At, and pass them to the SetStats overload that adds the rows. A
 * missing viewed firearm or asset ends the call before the rows are cleared.
 */
using Engine.Reactive;
using Microsoft.Extensions.Logging;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Simulation;
using RadazUvodarIderezi.Scripts.Simulation.Stats;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Shared.Inventory;

namespace RadazUvodarIderezi.Scripts.Loadouts;

/// <summary>Shows a firearm in nine rows. The longest bars of some belong to the best firearm of the catalogue.</summary>
public sealed partial class FirearmSimplifiedStatsFactory(
    AssetCache<FirearmStatsAsset> firearmStatsAssetCache,
    FirearmCatalogue catalogue,
    ILogger logger,
    GlobalModel globalModel,
    DeterministicRandomCache deterministicRandomCache,
    InventoryConstants inventoryConstants
) : IStatsFactory<FirearmInventoryConfig>
{
    /// <summary>
    /// Recoil and spread run from 10 down to 0, so a steadier firearm has the longer bar. Values
    /// past an end are clamped.
    /// </summary>
    private static readonly StatScale Damage = new(0, 350),
        Dps = new(0, 325),
        FireRate = new(0, 1200),
        Recoil = new(10, 0),
        Spread = new(10, 0),
        Range = new(0, 120);

    /// <summary>
    /// Null until Init has run. The nine rows need it, but the loadout's single row uses only the
    /// fixed Dps scale.
    /// </summary>
    private Scales? _scales;

    private LoadoutPresetsModel Presets => globalModel.LoadoutPresetsModel;

    /// <summary>Measures the catalogue once.</summary>
    public Task Init(TaskProgress taskProgress)
    {
        // Later calls keep the first result and only report completion. The stats measured are the
        // plain ones, without levels or fittings, so an upgraded firearm can pass the end of a
        // scale and is then clamped to a full bar. The catalogue needs at least one valid entry,
        // as Max throws on an empty array.
        _scales ??= Scales.Measure([
            .. catalogue
                .AllInventoryConfigs.Where(config => config.Id.IsValid)
                .Select(config => firearmStatsAssetCache.GetAsset(config.Id).FirearmStats),
        ]);
        taskProgress.ReportComplete();
        return Task.CompletedTask;
    }

    public void UpdateSimplifiedStats(
        ReactiveCollection<StatModel> statModels,
        FirearmInventoryConfig catalogueEntryModel,
        LoadoutModel? loadoutModel
    )
    {
        // The last viewed firearm, not the entry, decides whether the fittings come from the
        // primary or the secondary slot.
        if (loadoutModel is not null && Presets.LastViewedFirearmInventoryInstance.Value is { } viewed)
        {
            SetStats(statModels, catalogueEntryModel, SlotFor(loadoutModel, viewed).AttachmentEquipFlags.Value);
        }
    }

    public void UpdateSimplifiedStatsForLevelComparison(
        ReactiveCollection<StatModel> statModels,
        AttachmentEquipFlags attachmentEquipFlags
    ) => SetStatsForLevelComparison(statModels, attachmentEquipFlags);

    /// <summary>An entry as it would be taken, against the equipped firearm of the same slot with these fittings.</summary>
    public void SetStats(
        ReactiveCollection<StatModel> statModels,
        FirearmInventoryConfig entry,
        AttachmentEquipFlags equipFlags
    )
    {
        if (Presets.LastViewedFirearmInventoryInstance.Value is not { } viewed)
        {
            return;
        }

        if (!firearmStatsAssetCache.TryGetAsset(entry.Id, out var asset))
        {
            logger.LogError("No stats in cache: {0}", entry.Id);
            return;
        }

        // Uses the same viewed firearm to choose the slot, so the equipped id and the flags passed
        // in belong to the same kind of slot.
        var equippedId = SlotFor(Presets.EquippedLoadoutModel.Value, viewed).FirearmId.Value;
        if (!firearmStatsAssetCache.TryGetAsset(equippedId, out var equipped))
        {
            logger.LogError("No stats for equipped item in cache: {0}", equippedId);
            return;
        }

        statModels.Clear();
        // The order of the arguments is the order of the results: the equipped firearm's modifiers
        // come first. Its fittings follow equipFlags, while the entry's follow the flags last
        // viewed.
        var (ours, theirs) = AttachmentUtils.StatModifiersFirearmVsFirearm(
            AttachmentUtils.GetEquippedAttachments(equipped.AttachmentStats, equipFlags),
            AttachmentUtils.GetEquippedAttachments(asset.AttachmentStats, Presets.LastViewedFirearmEquipFlags.Value)
        );
        // Equipped is the base and the entry is compared with it, each at its own level. The
        // potential is the entry's alone.
        SetStats(
            statModels,
            At(equipped, LevelOf(equipped), ours),
            At(asset, LevelOf(asset), theirs),
            GetMaxPotentialStats(asset, asset.FirearmStats)
        );
    }

    public void SetStatsForLevelComparison(ReactiveCollection<StatModel> statModels, AttachmentEquipFlags equipFlags)
    {
        if (Presets.LastViewedFirearmInventoryInstance.Value is not { } viewed)
        {
            return;
        }

        if (!firearmStatsAssetCache.TryGetAsset(viewed.Config.Id, out var asset))
        {
            logger.LogError("No stats in cache: {0}", viewed.Config.Id);
            return;
        }

        statModels.Clear();
        var fitted = AttachmentUtils.GetEquippedAttachments(asset.AttachmentStats, equipFlags);
        // The same fittings serve both levels, so the rows differ by the level only. The empty
        // list stands for an opponent without fittings.
        var (modifiers, _) = AttachmentUtils.StatModifiersFirearmVsFirearm(fitted, []);
        var level = LevelOf(asset);
        // Stops at the maximum: with a maximum of 10, level 9 is compared with 10, and level 10
        // with itself.
        var next = Math.Max(level, Math.Min(level + 1, inventoryConstants.MaxLevel));
        // The default stats have a magazine of 0, which the rows take as having no potential to
        // mark.
        SetStats(statModels, At(asset, level, modifiers), At(asset, next, modifiers), default);
    }

    /// <summary>Adds the nine rows.</summary>
    public void SetStats(
        ReactiveCollection<StatModel> statModels,
        in FirearmStats baseStats,
        in FirearmStats compareStats,
        in FirearmStats maxPotentialStats
    )
    {
        // Throws rather than drawing bars without their scales.
        var scales = _scales ?? throw new InvalidOperationException("The firearms have not been measured yet.");
        // Copies, because the local functions and lambdas below cannot capture in parameters.
        var (b, c, p) = (baseStats, compareStats, maxPotentialStats);
        Add("STAT_DAMAGE", Damage, stats => GetSimplifiedDamage(stats));
        Add("STAT_DPS", Dps, stats => GetSimplifiedDamagePerSecond(stats));
        Add("STAT_MAGAZINE", scales.Magazine, stats => GetSimplifiedMagazine(stats));
        Add("STAT_FIRE_RATE", FireRate, stats => GetSimplifiedFireRate(stats));
        Add("STAT_MAX_AMMO", scales.Reserve, stats => GetSimplifiedInventorySize(stats));
        Add("STAT_RELOAD_SPEED", scales.Reload, stats => GetSimplifiedReload(stats));
        // AddShare turns degrees into a score before the row is made: a spread of 2.5 lies at (2.5
        // - 10) / (0 - 10) = 0.75 and reads 75. More is then better, so its row runs from 0 to
        // 100.
        AddShare("STAT_STABILITY", Recoil, stats => GetSimplifiedRecoil(deterministicRandomCache, stats));
        AddShare("STAT_ACCURACY", Spread, stats => GetSimplifiedInaccuracy(stats));
        Add("STAT_RANGE", Range, stats => GetSimplifiedRange(stats));

        // Each reader runs on all three records through the same scale. With an empty potential it
        // is skipped and 0 is passed, which Row turns into no mark; this matters for reload, where
        // 0 would otherwise be a full bar.
        void Add(string key, StatScale scale, Func<FirearmStats, float> read) =>
            statModels.Add(scale.Row(key, read(c), read(b), p.MagazineSize == 0 ? 0 : read(p)));

        // Players see a share of a hundred, not degrees.
        void AddShare(string key, StatScale scale, Func<FirearmStats, float> read) =>
            Add(key, new StatScale(0, 100), stats => PercentageToValue(scale.ShareOf(read(stats))));
    }

    /// <summary>The loadout's one row: what its firearm does in a second.</summary>
    public void UpdateLoadoutSimplifiedStats(ReactiveCollection<StatModel> statModels, LoadoutModel loadoutModel)
    {
        // Only the primary firearm counts towards the summary.
        var slot = loadoutModel.PrimaryFirearmLoadout;
        if (!firearmStatsAssetCache.TryGetAsset(slot.FirearmId.Value, out var asset))
        {
            logger.LogError("No stats for equipped item in cache: {0}", slot.FirearmId.Value);
            return;
        }

        var (modifiers, _) = AttachmentUtils.StatModifiersFirearmVsFirearm(
            AttachmentUtils.GetEquippedAttachments(asset.AttachmentStats, slot.AttachmentEquipFlags.Value),
            []
        );
        var dps = GetSimplifiedDamagePerSecond(At(asset, LevelOf(asset), modifiers));
        // Clears the collection, so rows that are to stand beside this one must be added after
        // this call.
        statModels.Clear();
        statModels.Add(Dps.Row("STAT_DPS", dps, dps));
    }

    /// <summary>With all levels and no fittings.</summary>
    public FirearmStats GetMaxPotentialStats(FirearmStatsAsset firearmStatsAsset, FirearmStats firearmStats)
    {
        var levels = firearmStatsAsset.FirearmStatsPerLevel;
        // Passing the full level count applies the modifiers of all levels, whatever level the
        // player has reached.
        LevelStatsUtil.ApplyLevelStatModifiers(firearmStats, levels._levelStats, levels.GetLevelCount(), out var best);
        return best;
    }

    /// <summary>
    /// The firearm must have a FirearmInventoryConfig, or the cast throws.
    /// </summary>
    private static FirearmLoadoutModel SlotFor(LoadoutModel loadout, InventoryInstance firearm) =>
        ((FirearmInventoryConfig)firearm.Config).IsPrimary
            ? loadout.PrimaryFirearmLoadout
            : loadout.SecondaryFirearmLoadout;

    /// <summary>
    /// Fittings and levels go into one collection and are applied to the plain stats in a single
    /// step, so neither is worked out on top of the other's result. The asset's own stats stay as
    /// they are.
    /// </summary>
    private static FirearmStats At(FirearmStatsAsset asset, int level, StatModifier<FirearmStats>[] fittings)
    {
        var sum = new StatModifierCollection<FirearmStats>();
        sum.AddStatModifiers(fittings, 1);
        LevelStatsUtil.AddLevelStatModifiers(sum, asset.FirearmStatsPerLevel._levelStats, level);
        sum.ApplyStats(asset.FirearmStats, out var stats);
        return stats;
    }

    private int LevelOf(FirearmStatsAsset asset) => catalogue.GetFirearmLevel(asset.ShortId);

    /// <summary>
    /// The bounds taken from the catalogue. Reload has the slowest firearm at its empty end: if
    /// that takes 5 seconds, one of 2 seconds fills (2 - 5) / (0 - 5) = 0.6 of the bar.
    /// </summary>
    private sealed record Scales(StatScale Magazine, StatScale Reserve, StatScale Reload)
    {
        public static Scales Measure(FirearmStats[] firearms) =>
            new(
                new(0, firearms.Max(stats => GetSimplifiedMagazine(stats))),
                new(0, firearms.Max(stats => GetSimplifiedInventorySize(stats))),
                new(firearms.Max(stats => GetSimplifiedReload(stats)), 0)
            );
    }
}
