using Content.Baking;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Loadouts;

namespace Content.Ui;

/// <summary>What the item screens of two kinds of gear differ in.</summary>
/// <param name="Tile">Shows one of them in the list.</param>
/// <param name="AddCategories">Fills a row with the tabs of the categories.</param>
/// <param name="AddItems">Has the lists below an object follow the category in view.</param>
/// <param name="AddViewed">Has what is below an object follow the item in view.</param>
/// <param name="AddEquip">Makes a button equip the item in view.</param>
internal sealed record GearKind(
    Entry<InventoryInstancePresenter> Tile,
    Action<SceneObject> AddCategories,
    Action<SceneObject> AddItems,
    Action<SceneObject> AddViewed,
    Action<SceneObject> AddEquip
)
{
    /// <summary>Shows the item in view, large.</summary>
    public Action<SceneObject> AddPreview { get; init; } = stand => stand.ItemPicture();

    /// <summary>Has a text name the category of the item that is bound to it.</summary>
    public Action<SceneObject>? AddCategoryName { get; init; }

    /// <summary>Keeps the rows of a list. Without it the sheet describes the item in words.</summary>
    public Action<SceneObject, StatCollectionPresenter>? AddNumbers { get; init; }

    /// <summary>A line above the numbers, seen without scrolling.</summary>
    public Action<SceneObject>? AddNote { get; init; }

    /// <summary>Adds to the middle of the sheet what only this kind has.</summary>
    public Action<SceneObject>? AddDetails { get; init; }

    /// <summary>Whether copies make it better.</summary>
    public bool HasLevels { get; init; } = true;

    /// <summary>What can be fitted to it, on the same stage.</summary>
    public GearKind? Fittings { get; init; }

    /// <summary>Whether it is seen on the firearm that it belongs to, whose name the stage bears.</summary>
    public bool IsPart { get; init; }

    /// <summary>Fills the foot of the stage.</summary>
    public Action<SceneObject>? AddBelow { get; init; }

    /// <summary>Of the list, where there is room.</summary>
    public float ShelfWidth { get; init; } = 560;

    /// <summary>The least width and the height of a tile.</summary>
    public (float Width, float Height) TileSize { get; init; } = (240, 178);
}
