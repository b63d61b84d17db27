/*
 * Builds the stat rows of abilities from a cache that Init fills, so Init has to run before rows
 * are asked for. SetStats sets an entry against the ability in the equipped preset, while the
 * level comparison sets the item in view against its own next level. Both pair the rows by key and
 * pass them to Add, which drops keys without a known maximum and puts the others on a scale. If
 * Find has no list for an id, it logs that and no rows are added.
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

/// <summary>Shows what can be thrown by the numbers that the ability and what it spawns list themselves.</summary>
public sealed class AbilitySimplifiedStatsFactory(
    AssetCache<AbilityConfig> abilityConfigCache,
    AbilityCatalogue catalogue,
    ILogger logger,
    GlobalModel globalModel,
    InventoryConstants inventoryConstants
) : IStatsFactory<AbilityInventoryConfig>
{
    /// <summary>The value of a full bar. Other numbers are not for these screens.</summary>
    private static readonly Dictionary<string, float> MaxStatsForKeys = new()
    {
        ["STAT_COOLDOWN"] = 180,
        ["STAT_QUANTITY"] = 10,
        ["STAT_EXPLOSION_RADIUS"] = 20,
        ["STAT_EXPLOSION_STUN_DURATION"] = 180,
        ["STAT_EXPLOSION_DAMAGE"] = 350,
        ["STAT_THROWABLE_RADIUS"] = 20,
        ["STAT_THROWABLE_DURATION"] = 180,
        ["STAT_ARMOUR_PER_SECOND"] = 70,
        ["STAT_AMMO_PER_SECOND"] = 70,
        ["STAT_HEALTH_PER_SECOND"] = 70,
        ["STAT_PROJECTILE_DAMAGE"] = 350,
    };

    /// <summary>
    /// By ability id, then by level: index 0 holds level 0 and the last index holds MaxLevel.
    /// </summary>
    private readonly Dictionary<ShortId, List<StatModel>[]> _statsCache = [];

    /// <summary>Collects the numbers of all levels of all that can be thrown.</summary>
    public Task Init(TaskProgress taskProgress)
    {
        _statsCache.Clear();
        // Abilities of the categories Class and Disabled get no entry, so a later search for one
        // ends in the log.
        foreach (
            var config in catalogue.AllInventoryConfigs.Where(config =>
                config.Category is not (AbilityCategory.Class or AbilityCategory.Disabled)
            )
        )
        {
            var ability = abilityConfigCache.GetAsset(config.Id);
            // One list more than MaxLevel, since level 0 counts too: a MaxLevel of 3 gives the
            // four levels 0 to 3.
            _statsCache[config.Id] =
            [
                .. Enumerable.Range(0, inventoryConstants.MaxLevel + 1).Select(ability.GetSimplifiedStats),
            ];
        }

        taskProgress.ReportComplete();
        return Task.CompletedTask;
    }

    /// <summary>
    /// The loadout that is passed in is not used; the equipped side is read from the global model.
    /// </summary>
    public void UpdateSimplifiedStats(
        ReactiveCollection<StatModel> statModels,
        AbilityInventoryConfig catalogueEntryModel,
        LoadoutModel? loadoutModel
    ) => SetStats(statModels, catalogueEntryModel);

    /// <summary>An ability against the equipped one; a number that only one of them has stands against 0.</summary>
    public void SetStats(ReactiveCollection<StatModel> outStatModels, AbilityInventoryConfig entry)
    {
        // Cleared before the search, so a missing list leaves no rows at all. The level comparison
        // clears only after it has found both lists and otherwise keeps the old rows.
        outStatModels.Clear();
        var equippedId = globalModel
            .LoadoutPresetsModel
            .EquippedLoadoutModel
            .Value
            .SecondaryAbilityLoadout
            .AbilityId
            .Value;
        if (
            Find(entry.Id, "No stats for viewed item in cache: {0}") is not { } viewed
            || Find(equippedId, "No stats for equipped item in cache: {0}") is not { } equipped
        )
        {
            return;
        }

        // Keys of the viewed ability come first, then those that only the equipped one has.
        // Cooldown and radius against cooldown and damage give three rows: cooldown, radius,
        // damage.
        foreach (var key in viewed.Concat(equipped).Select(row => row.NameKey).Distinct())
        {
            Add(outStatModels, viewed.Find(row => row.NameKey == key), equipped.Find(row => row.NameKey == key));
        }
    }

    public void UpdateSimplifiedStatsForLevelComparison(
        ReactiveCollection<StatModel> statModels,
        AttachmentEquipFlags attachmentEquipFlags
    )
    {
        if (globalModel.LoadoutPresetsModel.ViewedInventoryInstance.Value is not { } instance)
        {
            return;
        }

        var id = instance.Config.Id;
        // At the highest level both searches end at the same list, so each row is compared with
        // itself.
        if (
            Find(id, "No cachedModelList found for id: {0}") is { } current
            && Find(id, "No next level stats found for id: {0}", levelsOn: 1) is { } next
        )
        {
            statModels.Clear();
            // The next level takes the place of the compared item and the current one that of the
            // equipped. The rows follow the current level, so a number that only appears at the
            // next one gets none.
            current.ForEach(row => Add(statModels, next.Find(other => other.NameKey == row.NameKey), row));
        }
    }

    /// <summary>
    /// At least one of the two has to be given. The compared one goes first as the source of key
    /// and format, and the equipped one steps in where it is missing.
    /// </summary>
    private static void Add(ReactiveCollection<StatModel> rows, StatModel? compared, StatModel? equipped)
    {
        var source = compared ?? equipped!;
        if (source.NameKey.Value is { } key && MaxStatsForKeys.TryGetValue(key, out var most))
        {
            // A side that is missing counts as 0: a cooldown of 90 with nothing to match it on the
            // equipped side gives 90 against 0, on a scale that ends at 180.
            var row = new StatScale(0, most).Row(key, compared?.CompareValue ?? 0, equipped?.CompareValue ?? 0);
            (row.FormatKey, row.descriptionOnly) = (source.FormatKey, source.descriptionOnly);
            rows.Add(row);
        }
    }

    private List<StatModel>? Find(ShortId id, string complaint, int levelsOn = 0)
    {
        if (_statsCache.TryGetValue(id, out var levels))
        {
            // Held at the last level that is stored: with levels 0 to 3, one level on from 3 is
            // still index 3.
            return levels[Math.Min(catalogue.GetLevel(id) + levelsOn, levels.Length - 1)];
        }

        logger.LogError(complaint, id);
        return null;
    }
}
