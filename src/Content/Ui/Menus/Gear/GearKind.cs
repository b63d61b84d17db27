using Content.Baking;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Loadouts;
using RadazUvodarIderezi.Scripts.UI;

namespace Content.Ui;

/// <summary>What the item screens of two kinds of gear differ in.</summary>
/// <param name="Tile">Shows one of them in the list.</param>
/// <param name="AddCategories">Fills a row with the tabs of the categories.</param>
/// <param name="AddItems">Has the lists below an object follow the category in view.</param>
/// <param name="AddViewed">Has what is below an object follow the item in view.</param>
/// <param name="AddNumbers">Keeps the rows of a list.</param>
/// <param name="AddEquip">Makes a button equip the item in view.</param>
/// <param name="AddPreview">Shows the item in view, large.</param>
internal sealed record GearKind(
    Entry<InventoryInstancePresenter> Tile,
    Action<SceneObject> AddCategories,
    Action<SceneObject> AddItems,
    Action<SceneObject> AddViewed,
    Action<SceneObject, StatCollectionPresenter>? AddNumbers,
    Action<SceneObject> AddEquip,
    Action<SceneObject> AddPreview
)
{
    /// <summary>The least width and the height of a tile.</summary>
    public (float Width, float Height) TileSize { get; init; } = (240, 178);
}
