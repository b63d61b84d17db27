/*
 * Maps the id of each item in the stores, taken once, to its icon and to the one detail template
 * that they all share. PictureOf chooses the icon: gold bars for a pack of gold, a group picture
 * for an offer, and the item's own photograph otherwise.
 */
using BackendData;
using Content.Baking;
using Content.Stats;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Content;

namespace Content.Ui;

/// <summary>How the store shows each thing that it sells.</summary>
[Package("StoreArt")]
internal static class StoreArt
{
    public static IReadOnlyDictionary<string, Entry<StoreAssets>> All { get; } =
        Shelf.Named(
            Stores.All.Values.SelectMany(store => store).Select(item => item.ItemId).Distinct(),
            id => new StoreAssets
            {
                _icon = PictureOf(id),
                _storeDetailTemplate = StoreDetail.StoreDetailTemplate.Value.SceneObject,
            }
        );

    /// <summary>
    /// FirstOrDefault over tuples gives a default tuple and not null, hence the test of Item.Id.
    /// The third pack has index 2 and shows three rows.
    /// </summary>
    private static Sprite PictureOf(string id) =>
        Offers.GoldPacks.Index().FirstOrDefault(pack => pack.Item.Id == id) is { Item.Id: not null } pack
            ? MoneyPictures.GoldBars(rows: pack.Index + 1)
        : Offers.All.FirstOrDefault(offer => offer.Id == id) is { } set ? SetPictures.Of(set.BundledItems!)
        : ItemPhotos.All[id].Value._icon!;
}
