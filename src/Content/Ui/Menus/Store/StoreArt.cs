using BackendData;
using Content.Baking;
using Content.Stats;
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

    /// <summary>A set is shown by the first thing in it.</summary>
    private static Sprite PictureOf(string id) =>
        ItemPhotos.All.TryGetValue(id, out var photo) ? photo.Value._icon!
        : Offers.All.FirstOrDefault(offer => offer.Id == id) is { } offer
            ? offer.BundledItems is [var first, ..] ? PictureOf(first)
                : Tinted(Icons.Gold, UiColors.Gold)
        : Tinted(Icons.Safe, ColorOf(id));

    private static Engine.Mathematics.Color ColorOf(string safe) =>
        safe switch
        {
            "BronzeSafe" => new(0.8f, 0.52f, 0.32f),
            "SilverSafe" => new(0.78f, 0.82f, 0.88f),
            _ => UiColors.Gold,
        };

    private static VectorSprite Tinted(VectorSprite icon, Engine.Mathematics.Color color) =>
        new()
        {
            Name = icon.Name,
            Paths = [.. icon.Paths.Select(path => new VectorPath(path.Data, path.StrokeWidth) { Color = color })],
        };
}
