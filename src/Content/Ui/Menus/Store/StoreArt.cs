using BackendData;
using Content.Baking;
using Content.Stats;
using Engine.Mathematics;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.UI.Kit;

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

    private static Sprite PictureOf(string id) =>
        Offers.GoldPacks.Index().FirstOrDefault(pack => pack.Item.Id == id) is { Item.Id: not null } pack
            ? GoldBars(rows: pack.Index + 1)
        : Offers.All.FirstOrDefault(offer => offer.Id == id) is { } set ? SetPictures.Of(set.BundledItems!)
        : ItemPhotos.All[id].Value._icon!;

    /// <summary>A stack as seen from the front, on a grid that has room for the highest, so that all bars are of one size.</summary>
    private static VectorSprite GoldBars(int rows)
    {
        const float Width = 10;
        const float Height = 5;
        var most = Offers.GoldPacks.Count;
        return new()
        {
            Name = $"GoldBars{rows}",
            Grid = new(most * Width, most * Height),
            Paths =
            [
                .. from row in Enumerable.Range(0, rows)
                from bar in Enumerable.Range(0, rows - row)
                let left = (most - rows + row) * Width / 2 + bar * Width
                let top = (most - row - 1) * Height
                select new VectorPath(FormattableString.Invariant($"M{left + 1.9f} {top + 0.5f}h6.2l1.6 4.3h-9.4z"))
                {
                    Color = Color.Lerp(UiColors.Gold, Color.White, 0.12f * row),
                },
            ],
        };
    }
}
