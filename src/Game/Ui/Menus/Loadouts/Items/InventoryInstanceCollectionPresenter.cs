/*
 * Decides the order of the tiles in an item list. Two attachments are ordered by their place in
 * the stats of the last viewed firearm. Other pairs, and attachments for which that gives no
 * answer, are ordered by lock state, district, id and instance id.
 */
using Engine.Injection;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Simulation.Stats;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Shared.Inventory;

namespace RadazUvodarIderezi.Scripts.Loadouts;

/// <summary>
/// A list of items: fittings as their firearm lists them, others with the owned ones first and then by where they come
/// from.
/// </summary>
public sealed class InventoryInstanceCollectionPresenter
    : CollectionPresenter<InventoryInstance, InventoryInstancePresenter>
{
    [Inject]
    private GlobalModel _globalModel = null!;

    [Inject]
    private AssetCache<FirearmStatsAsset> _firearmStatsAssetCache = null!;

    /// <summary>
    /// Zero from CompareFittings means undecided rather than equal, so the key decides next. With
    /// places 2 and 5 it gives -3, and x comes first.
    /// </summary>
    public override int Compare(InventoryInstance? x, InventoryInstance? y) =>
        x is null || y is null ? 0
        : CompareFittings(x, y) is not 0 and var order ? order
        : KeyOf(x).CompareTo(KeyOf(y));

    /// <summary>
    /// Reads the lock state at the moment of the comparison, so an item unlocked later moves only
    /// when the list is sorted again.
    /// </summary>
    private static OrderKey KeyOf(InventoryInstance item) =>
        new(
            item.IsLocked.Value,
            item.Config.MinimumDistrict,
            item.Config.Id.Value ?? "",
            item.ItemInstance.ItemInstanceId ?? ""
        );

    /// <summary>
    /// Gives an order only if both items are attachments, a firearm was viewed, its stats are found
    /// and both attachments are listed there; otherwise 0.
    /// </summary>
    private int CompareFittings(InventoryInstance x, InventoryInstance y) =>
        (x.Config, y.Config) is (AttachmentInventoryConfig, AttachmentInventoryConfig)
        && _globalModel.LoadoutPresetsModel.LastViewedFirearmInventoryInstance.Value is { } firearm
        && _firearmStatsAssetCache.TryGetAsset(firearm.Config.Id, out var stats)
        && AttachmentUtils.TryGetIndexForAttachment(x.Config.Id, stats.AttachmentStats, out var left)
        && AttachmentUtils.TryGetIndexForAttachment(y.Config.Id, stats.AttachmentStats, out var right)
            ? left - right
            : 0;

    private readonly record struct OrderKey(bool IsLocked, District District, string Id, string InstanceId)
        : IComparable<OrderKey>
    {
        public int CompareTo(OrderKey other)
        {
            // False sorts before true, which puts unlocked items first. The ids are compared
            // ordinally, so the order does not depend on the player's language, and the instance
            // id separates two items of the same configuration.
            var order = (IsLocked, District).CompareTo((other.IsLocked, other.District));
            order = order == 0 ? string.CompareOrdinal(Id, other.Id) : order;
            return order == 0 ? string.CompareOrdinal(InstanceId, other.InstanceId) : order;
        }
    }
}
