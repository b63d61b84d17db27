/*
 * Shows an attachment by comparing two versions of the firearm that was viewed last.
 * AttachmentUtils gets the attachments now fitted and the entry, and gives the modifiers for each
 * version. Both sets are applied to the firearm's own stats, and the firearm factory turns the two
 * results into rows. The rows are thus those of a firearm, and the attachment shows only in the
 * difference.
 */
using Engine.Reactive;
using Microsoft.Extensions.Logging;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Simulation;
using RadazUvodarIderezi.Scripts.Simulation.Stats;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Shared.Inventory;

namespace RadazUvodarIderezi.Scripts.Loadouts;

/// <summary>Shows a fitting by what it changes on the firearm that was viewed last.</summary>
public sealed class AttachmentSimplifiedStatsFactory(
    GlobalModel globalModel,
    AssetCache<FirearmStatsAsset> firearmStatsAssetCache,
    AssetCache<AttachmentStatsAsset> attachmentStatsAssetCache,
    ILogger logger,
    FirearmSimplifiedStatsFactory firearmSimplifiedStatsFactory
) : IStatsFactory<AttachmentInventoryConfig>
{
    /// <summary>
    /// The loadout is not used: the fittings are those of the firearm viewed last, which need not
    /// be the equipped one.
    /// </summary>
    public void UpdateSimplifiedStats(
        ReactiveCollection<StatModel> statModels,
        AttachmentInventoryConfig catalogueEntryModel,
        LoadoutModel? loadoutModel
    ) => SetStats(statModels, catalogueEntryModel, globalModel.LoadoutPresetsModel.LastViewedFirearmEquipFlags.Value);

    /// <summary>A fitting has no levels.</summary>
    public void UpdateSimplifiedStatsForLevelComparison(
        ReactiveCollection<StatModel> statModels,
        AttachmentEquipFlags attachmentEquipFlags
    ) { }

    /// <summary>The firearm as it is fitted, against the same with the entry in the place of what is there.</summary>
    public void SetStats(
        ReactiveCollection<StatModel> statModels,
        AttachmentInventoryConfig entry,
        AttachmentEquipFlags attachmentEquipFlags
    )
    {
        // That no firearm has been viewed is not logged as an error; the rows just stay as they
        // are.
        if (globalModel.LoadoutPresetsModel.LastViewedFirearmInventoryInstance.Value is not { } viewed)
        {
            return;
        }

        if (!firearmStatsAssetCache.TryGetAsset(viewed.Config.Id, out var firearm))
        {
            logger.LogError("No stats in cache for equipped firearm id: {0}", viewed.Config.Id);
            return;
        }

        if (!attachmentStatsAssetCache.TryGetAsset(entry.Id, out var attachment))
        {
            logger.LogError("No stats in cache for the viewed entry id: {0}", entry.Id);
            return;
        }

        // Cleared only once the stats of both firearm and attachment are found, so a failed search
        // keeps the former rows.
        statModels.Clear();
        var (before, after) = AttachmentUtils.StatModifiersFirearmVsAttachment(
            AttachmentUtils.GetEquippedAttachments(firearm.AttachmentStats, attachmentEquipFlags),
            attachment
        );
        // The maximum is worked out from the firearm's stats without modifiers, so it does not
        // shift from one attachment to the next.
        firearmSimplifiedStatsFactory.SetStats(
            statModels,
            With(before),
            With(after),
            firearmSimplifiedStatsFactory.GetMaxPotentialStats(firearm, firearm.FirearmStats)
        );

        // Each call starts from the firearm's own stats with a new collection, so the second
        // version does not build on the modifiers of the first.
        FirearmStats With(StatModifier<FirearmStats>[] modifiers)
        {
            var sum = new StatModifierCollection<FirearmStats>();
            sum.AddStatModifiers(modifiers, 1);
            sum.ApplyStats(firearm.FirearmStats, out var stats);
            return stats;
        }
    }
}
