/*
 * Builds the tiles from which the item lists are filled, and the badges and level rows that other
 * gear views use too. Each entry calls Tile with the presenter that knows whether that kind is
 * equipped, and with a choice of what the tile's foot shows. Tile assembles picture, name, check
 * mark, lock, rarity and badges on one root and returns it detached, as a template. The presenters
 * on that root share the item bound to it.
 */
using Content.Baking;
using Engine.Injection;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Loadouts;
using RadazUvodarIderezi.Scripts.Lobby;
using RadazUvodarIderezi.Scripts.UI.Kit;

namespace Content.Ui;

/// <summary>The tiles of the item lists, one template for each kind.</summary>
[Package("MainMenus")]
internal static class GearTiles
{
    public static Entry<InventoryInstancePresenter> FirearmTile { get; } =
        new(() => Tile<FirearmEquipStatePresenter>());

    public static Entry<InventoryInstancePresenter> BodyArmourTile { get; } =
        new(() => Tile<BodyArmourEquipStatePresenter>());

    public static Entry<InventoryInstancePresenter> ThrowableTile { get; } =
        new(() => Tile<AbilityEquipStatePresenter>());

    /// <summary>
    /// Fittings are unlocked by the firearm's level, so their foot has a lock with words of its own
    /// in place of the row for levels and sources.
    /// </summary>
    public static Entry<InventoryInstancePresenter> FittingTile { get; } =
        new(() => Tile<AttachmentEquipStatePresenter>(hasLevels: false, FittingLock));

    /// <summary>
    /// Passes two times false to ItemLock: no level row, and a lock without words about where the
    /// item comes from.
    /// </summary>
    public static Entry<InventoryInstancePresenter> CosmeticTile { get; } =
        new(() =>
            Tile<CosmeticEquipStatePresenter>(hasLevels: false, (tile, art) => ItemLock(tile, art, false, false))
        );

    /// <summary>
    /// Keeps the usual lock with its words about sources, but leaves out level and copies.
    /// </summary>
    public static Entry<InventoryInstancePresenter> HeisterTile { get; } =
        new(() => Tile<CharacterEquipStatePresenter>(hasLevels: false));

    /// <summary>The badge of a place's corner: how much there is new below it.</summary>
    public static NotificationPipPresenter Pips(this SceneObject place)
    {
        // Badge returns the text inside the badge, so the badge itself is its parent. That parent
        // is what gets switched on and off, and the number goes along with it.
        var count = place.Badge();
        var badge = count.SceneObject.Parent!;
        return place.Add(
            new NotificationPipPresenter
            {
                _unviewedPresenter = badge.Add(new PipPresenter { _text = count, _activationParent = badge }),
            }
        );
    }

    /// <summary>The badges of one thing: whether it is new, and whether it can be upgraded now.</summary>
    /// <param name="art">Its picture, in whose corner they hide no words.</param>
    public static NotificationPipPresenter NewMark(
        this SceneObject tile,
        bool hasUpgrades = false,
        SceneObject? art = null
    )
    {
        // The badges hang on the picture if there is one, otherwise on the tile. The presenter
        // that drives them is added to the tile in both cases.
        var place = art ?? tile;
        var badge = place.WordBadge("PIP_NEW");
        if (art is not null)
        {
            badge.Pinned(Anchor.TopRight, 0, 26);
        }

        var pips = new NotificationPipPresenter
        {
            _unviewedPresenter = badge.Add(new PipPresenter { _activationParent = badge }),
        };
        // Without upgrades the second presenter stays unset, and the tile has just the badge for
        // new things.
        if (hasUpgrades)
        {
            // Who has only just got a thing will look at it before he thinks of upgrades.
            var upgrade = place.UpgradeBadge();
            if (art is not null)
            {
                upgrade.Pinned(Anchor.TopRight, 26, 26);
            }

            // Both badges may share a corner, so their order matters. The upgrade badge was made
            // later and would come after the other; taking over its index puts it before. With the
            // new badge at 2 and the upgrade badge at 3, they end as upgrade 2 and new 3.
            upgrade.SiblingIndex = badge.SiblingIndex;
            pips._upgradesPresenter = upgrade.Add(new PipPresenter { _activationParent = upgrade });
        }

        return tile.Add(pips);
    }

    /// <summary>
    /// TEquipState decides which kind of slot the check mark looks at; the rest of the tile is the
    /// same for all kinds. hasLevels is read by the default lock alone, so a caller that passes
    /// addLock settles the level row there.
    /// </summary>
    private static InventoryInstancePresenter Tile<TEquipState>(
        bool hasLevels = true,
        Action<ItemTile, Image>? addLock = null
    )
        where TEquipState : SetActiveEquipStatePresenter, new()
    {
        var tile = Containers.Loose().Item("ItemTile");
        var root = tile.Root;
        // The image sits on a child of the picture, hence the search below it. The lock presenters
        // receive it so that they can change how a locked item looks.
        var picture = tile.Art.ItemPicture().GetInChildren<Image>()!;
        tile.Name.SceneObject.Add<ItemNamePresenter>();
        root.Add(new TEquipState { _equippedParent = tile.Head.Icon(Icons.Check, 22, UiColors.Accent).SceneObject });

        (addLock ?? ((item, art) => ItemLock(item, art, hasLevels)))(tile, picture);
        // Wash and Edge are looked up by the names that Item gave them. Renaming them there breaks
        // every tile here.
        root.Add(
            new InventoryRarityPresenter
            {
                _wash = root.Find("Wash")!.Require<Image>(),
                _edge = root.Find("Edge")!.Require<Image>(),
            }
        );
        root.Add(new InventoryInstanceViewStatePresenter { _highlight = tile.Chosen });
        root.Add<SetViewedInventoryInstancePresenter>();
        root.Add<ComponentCollectionPresenter>();
        root.Add<SmartInjectionRoot>();
        // The badges are made while the initialiser runs, so their presenter is already on the
        // root when the instance presenter is added.
        return root.Add(
                new InventoryInstancePresenter { _notificationPipPresenter = root.NewMark(hasUpgrades: true, tile.Art) }
            )
            .Detached();
    }

    /// <param name="saysWhere">Narrow tiles leave it to the sheet to say where such things come from.</param>
    private static void ItemLock(ItemTile tile, Image picture, bool hasLevels, bool saysWhere = true)
    {
        // Created even if it stays empty, since the presenter needs a counterpart to the locked
        // row. Both rows grow to fill the same foot.
        var owned = tile.Foot.Row(10).Grow().Named("Owned");
        if (hasLevels)
        {
            owned.Levels();
        }

        var locked = tile.Foot.Row(Space.Tight).Grow().Named("Locked");
        locked.Icon(Icons.Lock, 18, UiColors.Faint);
        if (saysWhere)
        {
            locked.Label("GEAR_SOURCES", TextStyle.Small with { Size = 17, Color = UiColors.Faint }).Grow();
        }

        tile.Root.Add(
            new ItemLockPresenter
            {
                _lockedParent = locked,
                _ownedParent = owned,
                _picture = picture,
            }
        );
    }

    /// <summary>
    /// There is no row for owned fittings here. The words beside the lock start empty and are
    /// filled by the same presenter that GearParts.Fitting uses on the sheet, which there gets no
    /// picture.
    /// </summary>
    private static void FittingLock(ItemTile tile, Image picture)
    {
        var locked = tile.Foot.Row(Space.Tight).Grow().Named("Locked");
        locked.Icon(Icons.Lock, 18, UiColors.Faint);
        tile.Root.Add(
            new AttachmentLockStatePresenter
            {
                _lock = locked,
                _upgradeText = locked.Words("", TextStyle.Small with { Size = 17, Color = UiColors.Faint }).Grow(),
                _picture = picture,
            }
        );
    }

    /// <summary>An item's level, and its copies on the way to the next.</summary>
    public static void Levels(this SceneObject row)
    {
        // The row's parts follow in the order they are made: level, bar, count. The bar grows and
        // takes the width that the two texts leave.
        row.Add(new InventoryLevelPresenter { _levelText = row.Words("", TextStyle.Number with { Size = 17 }) });
        var bar = row.Bar(color: UiColors.Muted, height: 5).Grow();
        var count = row.Words("", TextStyle.Number with { Size = 16, Color = UiColors.Muted });
        row.Add(new InventoryDupesPresenter { _slider = bar, _duplicatesText = count });
    }
}
