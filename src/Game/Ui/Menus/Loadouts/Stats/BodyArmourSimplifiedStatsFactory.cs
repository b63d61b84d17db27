/*
 * Works out what a character's health and movement numbers become under a vest, and turns them
 * into rows for the menus. The methods look up the character and vest assets through Find, build a
 * Worn for each side of the comparison, and read the rows off it through fixed scales. Nothing is
 * kept between calls: the equipped preset and the viewed item are read from the presets each time.
 * SetStats and SetStatsForLevelComparison clear the caller's rows first, while
 * UpdateLoadoutSimplifiedStats only adds to them. A failed look-up is logged and leaves the rows
 * as they were.
 */
using Engine.Reactive;
using Microsoft.Extensions.Logging;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Simulation;
using RadazUvodarIderezi.Scripts.Simulation.Stats;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Shared.Inventory;
using RadazUvodarIderezi.Shared.Serialization;

namespace RadazUvodarIderezi.Scripts.Loadouts;

/// <summary>Shows what a vest does for the heister who wears it, in five rows.</summary>
public sealed class BodyArmourSimplifiedStatsFactory(
    AssetCache<BodyArmourStatsAsset> bodyArmourStatsCache,
    BodyArmourCatalogue bodyArmourCatalogue,
    ILogger logger,
    AssetCache<CharacterStatsAsset> characterStatsAssetCache,
    GlobalModel globalModel,
    InventoryConstants inventoryConstants
) : IStatsFactory<BodyArmourInventoryConfig>
{
    /// <summary>
    /// Values beyond an end are clamped, so 900 armour fills the bar just as 800 does. The delay
    /// runs from 15 down to 0 because a short one is better: 3 gives (3 - 15) / (0 - 15) = 0.8 of
    /// the bar.
    /// </summary>
    private static readonly StatScale Armour = new(0, 800),
        RechargeRate = new(0, 150),
        RechargeDelay = new(15, 0),
        Mobility = new(0, 5),
        Concealment = new(0, 2.5f);

    private LoadoutPresetsModel Presets => globalModel.LoadoutPresetsModel;

    public void UpdateSimplifiedStats(
        ReactiveCollection<StatModel> statModels,
        BodyArmourInventoryConfig catalogueEntryModel,
        LoadoutModel? loadoutModel
    )
    {
        // Without a loadout there is no character to dress, so the rows stay untouched.
        if (loadoutModel is not null)
        {
            SetStats(statModels, catalogueEntryModel, loadoutModel.CharacterLoadout.CharacterId.Value);
        }
    }

    /// <summary>
    /// The flags are not read, since the vest's numbers here depend on its level alone.
    /// </summary>
    public void UpdateSimplifiedStatsForLevelComparison(
        ReactiveCollection<StatModel> statModels,
        AttachmentEquipFlags attachmentEquipFlags
    ) => SetStatsForLevelComparison(statModels);

    /// <summary>A vest against the equipped one, both at the level of the viewed one.</summary>
    public void SetStats(ReactiveCollection<StatModel> statModels, BodyArmourInventoryConfig entry, ShortId characterId)
    {
        var equippedId = Presets.EquippedLoadoutModel.Value.BodyArmourLoadout.BodyArmourId.Value;
        // The look-ups stop at the first miss, so one failure logs one error and the old rows
        // stay.
        if (
            Find(characterStatsAssetCache, characterId, "No stats for character in cache: {0}") is { } character
            && Find(bodyArmourStatsCache, entry.Id, "No stats for bodyarmour in cache: {0}") is { } viewed
            && Find(bodyArmourStatsCache, equippedId, "No stats for equipped item in cache: {0}") is { } equipped
        )
        {
            // The equipped vest is also reckoned at this level, so the rows show the difference
            // between the vests and not between their upgrades.
            var level = bodyArmourCatalogue.GetArmourLevel(entry.Id);
            statModels.Clear();
            AddRows(statModels, Worn.By(character, equipped, level), Worn.By(character, viewed, level));
        }
    }

    public void SetStatsForLevelComparison(ReactiveCollection<StatModel> statModels)
    {
        // The vest is the viewed one, but the character who wears it comes from the equipped
        // preset.
        if (
            Presets.ViewedInventoryInstance.Value is not { } instance
            || Find(bodyArmourStatsCache, instance.Config.Id, "No stats in cache: {0}") is not { } viewed
            || Find(
                characterStatsAssetCache,
                Presets.EquippedLoadoutModel.Value.CharacterLoadout.CharacterId.Value,
                "No stats for character in cache: {0}"
            )
                is not { } character
        )
        {
            return;
        }

        // Cleared before the component test, so an item that cannot be upgraded ends with no rows.
        statModels.Clear();
        if (instance.TryGetComponent<UpgradableInventoryComponent>(out var upgradable))
        {
            var level = upgradable.Level.Value;
            // One level up, but not past the maximum: with a maximum of 10, level 4 gives 5 and
            // level 10 stays 10, which shows no change. The outer Max keeps a level above the
            // maximum from being compared with a lower one.
            var next = Math.Max(level, Math.Min(level + 1, inventoryConstants.MaxLevel));
            AddRows(statModels, Worn.By(character, viewed, level), Worn.By(character, viewed, next));
        }
    }

    /// <summary>Adds the loadout's three rows to those that are there.</summary>
    public void UpdateLoadoutSimplifiedStats(ReactiveCollection<StatModel> statModels, LoadoutModel loadoutModel)
    {
        var armourId = Presets.EquippedLoadoutModel.Value.BodyArmourLoadout.BodyArmourId.Value;
        var characterId = loadoutModel.CharacterLoadout.CharacterId.Value;
        if (
            Find(characterStatsAssetCache, characterId, "No stats for character in cache: {0}") is { } character
            && Find(bodyArmourStatsCache, armourId, "No stats for equipped item in cache: {0}") is { } armour
        )
        {
            // There is nothing to compare with here, so each row gets the same value on both sides
            // and shows neither gain nor loss.
            var worn = Worn.By(character, armour, bodyArmourCatalogue.GetArmourLevel(armourId));
            statModels.Add(Armour.Row("STAT_ARMOUR", worn.Points.MaxArmour, worn.Points.MaxArmour));
            statModels.Add(Mobility.Row("STAT_MOBILITY", worn.Body.ForwardSpeed, worn.Body.ForwardSpeed));
            statModels.Add(Concealment.RowOfHundred("STAT_CONCEALMENT", worn.Body.Concealment, worn.Body.Concealment));
        }
    }

    /// <summary>
    /// The order matters: ours is the base of each row and theirs the compared value, so a gain
    /// means that theirs is better.
    /// </summary>
    private static void AddRows(ReactiveCollection<StatModel> rows, in Worn ours, in Worn theirs)
    {
        var ((points, body), (otherPoints, otherBody)) = (ours, theirs);
        rows.Add(Armour.Row("STAT_ARMOUR", otherPoints.MaxArmour, points.MaxArmour));
        rows.Add(
            RechargeRate.Row("STAT_ARMOUR_RECHARGE_RATE", otherPoints.ArmourRechargeRate, points.ArmourRechargeRate)
        );
        rows.Add(RechargeDelay.Row("STAT_ARMOUR_DELAY", otherPoints.ArmourRechargeDelay, points.ArmourRechargeDelay));
        rows.Add(Mobility.Row("STAT_MOBILITY", otherBody.ForwardSpeed, body.ForwardSpeed));
        // Shown as a share of a hundred: a concealment of 1 on the scale to 2.5 reads 40.
        rows.Add(Concealment.RowOfHundred("STAT_CONCEALMENT", otherBody.Concealment, body.Concealment));
    }

    /// <summary>
    /// Logs a miss with the given text, whose {0} takes the id. Callers must test the result for
    /// null before use.
    /// </summary>
    private TAsset? Find<TAsset>(AssetCache<TAsset> cache, ShortId id, string complaint)
        where TAsset : NamedAsset
    {
        if (!cache.TryGetAsset(id, out var asset))
        {
            logger.LogError(complaint, id);
        }

        return asset;
    }

    /// <summary>
    /// A character's numbers with the vest's modifiers applied. Read armour values from Points: the
    /// hit point modifiers are applied to that copy and not to the hit points inside Body.
    /// </summary>
    private readonly record struct Worn(HitPointStats Points, CharacterStats Body)
    {
        public static Worn By(CharacterStatsAsset character, BodyArmourStatsAsset armour, int level)
        {
            var modifiers = armour.BuildBodyArmourStats(level);
            return new(
                Apply(character.CharacterStats.HitPointStats, modifiers.HitPointStatsModifiers),
                Apply(character.CharacterStats, modifiers.CharacterStatsModifiers)
            );
        }

        /// <summary>
        /// The modifiers may be null, and are handed to the collection as they are. The stats come
        /// in by value and the changed copy is returned, so the cached asset keeps its own numbers.
        /// </summary>
        private static T Apply<T>(T stats, StatModifier<T>[]? modifiers)
            where T : unmanaged
        {
            var sum = new StatModifierCollection<T>();
            sum.AddStatModifiers(modifiers, 1);
            sum.ApplyStats(stats, out var changed);
            return changed;
        }
    }
}
