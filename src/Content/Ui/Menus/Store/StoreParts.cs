/*
 * Makes the store's templates and the small pieces that its pages, its tiles and the detail page
 * share. Tiles and posters all come from BuildTile, which lays out an item, adds the presenters
 * that fill it in, and returns the one that the store binds. Template wraps it for the entries by
 * adding an injection root and detaching the result, while OfferInView builds its tile straight
 * into the screen. The extension methods add their parts to the object they are called on, so the
 * order of calls is the order on screen unless a sibling index is set.
 */
using Content.Baking;
using Engine.Injection;
using Engine.Mathematics;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Loadouts;
using RadazUvodarIderezi.Scripts.Localisation;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Scripts.UI.Kit;
using RadazUvodarIderezi.Shared.Utils;

namespace Content.Ui;

/// <summary>The tabs and tiles of the store.</summary>
[Package("MainMenus")]
internal static class StoreParts
{
    /// <summary>
    /// The label gets no key here, as one tab is made from this template for each store and its
    /// presenter knows which.
    /// </summary>
    public static Entry<StoreButtonPresenter> StoreTab { get; } =
        new(() =>
        {
            var tab = Containers.Loose().Row().Tab(default).SceneObject;
            tab.Add<SmartInjectionRoot>();
            return tab.Add<StoreButtonPresenter>().Detached();
        });

    public static Entry<StoreInventoryInstanceButtonPresenter> StoreTile { get; } =
        new(() => Template(buysAtOnce: false));

    /// <summary>Tells in large letters what the thing is, and what is in it.</summary>
    public static Entry<StoreInventoryInstanceButtonPresenter> StorePoster { get; } =
        new(() => Template(buysAtOnce: false, isPoster: true));

    /// <summary>Of a pack of gold, which is bought with a click; the shop that takes money asks first.</summary>
    public static Entry<StoreInventoryInstanceButtonPresenter> StoreGoldPoster { get; } =
        new(() => Template(buysAtOnce: true, isPoster: true));

    /// <summary>A button with its price on it, which a presenter binds.</summary>
    public static PurchaseButton PricedAction(
        this SceneObject parent,
        LocalisationKey key,
        Sprite? icon = null,
        bool isPrimary = true
    )
    {
        // Costly is applied to the action before the price is put on the button, and the
        // PurchaseButton ends up on that same object, so callers get one component for both.
        var button = parent.AsyncAction(key, icon, isPrimary).Costly().SceneObject;
        // A primary button carries dark text and a dark icon tint for the amount; any other keeps
        // the colours that Price falls back to.
        var price = isPrimary
            ? button.Price(CurrencyCode.GO, TextStyle.Number with { Color = UiColors.Night }, UiColors.Night)
            : button.Price(CurrencyCode.GO);
        return button.Add(new PurchaseButton { _currencyPresenter = price });
    }

    /// <summary>An amount that says so if it is nothing.</summary>
    public static CurrencyGroupPresenter Price(
        this SceneObject parent,
        CurrencyCode currency,
        TextStyle? style = null,
        Color? tint = null
    )
    {
        var price = parent.Money(currency, style, tint);
        // Starts inactive, so that the amount is what shows until the presenter below has a value
        // to judge.
        var free = price.SceneObject.Label("MATCH_CONTRACT_FREE", style ?? TextStyle.Number).Inactive();
        // Swaps the two texts: the word for free when its condition is true, the number when it is
        // false. Only the number's text is switched, so the rest of the price stays.
        price._freePresenter = price.SceneObject.Add(
            new BoolActivateSceneObjectPresenter
            {
                _trueParent = free.SceneObject,
                _falseParent = price._text.SceneObject,
            }
        );
        return price;
    }

    /// <summary>One of the present offers, beside whatever else the store shows.</summary>
    public static SpecialOfferThumbnail OfferInView(this SceneObject columns)
    {
        // Two nested parts, for two separate reasons to hide: the thumbnail gets place as its
        // _parent, while frame is limited to large screens. Neither has to know of the other. The
        // gap belongs to frame, so it takes no room when frame is gone.
        var place = columns.Columns(0).Named("OfferInView");
        var frame = place.Columns(0).OnlyLarge();
        var column = frame.Column(12).Wide(430);
        frame.Gap(Space.Apart);
        column.Label("STORE_OFFER", TextStyle.Caption with { Color = UiColors.Gold });
        // No injection root is added here, unlike in Template.
        var tile = BuildTile(column.AddRect("Offer").GrowTall(), buysAtOnce: false, isPoster: true, isPrimary: true);
        tile.SceneObject.Covering();
        // The thumbnail is not complete yet: StoreScreen sets its _allOffers once the page of
        // special offers exists.
        return columns.Add(new SpecialOfferThumbnail { _offerPresenter = tile, _parent = place });
    }

    /// <summary>Covers its parent with the store's picture of the item that the presenters around it are bound to.</summary>
    public static void StorePicture(this SceneObject parent)
    {
        var picture = parent.AddRect("Picture").Covering();
        // The image starts disabled, so that no blank rectangle shows before StoreAssetsPresenter,
        // on the same object, has a sprite for it. The asynchronous and loading presenters sit on
        // the parent instead.
        var icon = picture.AddRect("Icon").Covering().Add(new Image { Enabled = false, PreserveAspect = true });
        icon.SceneObject.Add<StoreAssetsPresenter>();
        picture.Add<StoreAssetsAsyncPresenter>();
        picture.Add<StoreAssetsLoadingPresenter>();
    }

    /// <summary>Says that a further one would be of no use.</summary>
    public static (SceneObject Row, LocaliseText Words) Yours(this SceneObject parent)
    {
        // Returns both the row, which a caller can hide, and the words, which OwnershipPresenter
        // writes to.
        var row = parent.Row(Space.Tight).Named("Yours");
        row.Icon(Icons.Check, 24, UiColors.Accent);
        return (row, row.Label("STORE_YOURS", TextStyle.Lead with { Size = 21, Color = UiColors.Muted }));
    }

    /// <summary>By how much a set is cheaper than its parts.</summary>
    public static void Saving(this SceneObject words)
    {
        var row = words.Row().Named("Saving");
        row.Add(new SavingPresenter { _chip = row.Chip(default, UiColors.Good) });
    }

    /// <summary>Until when the offer stands.</summary>
    public static void OfferTime(this SceneObject words) =>
        words.Label(default, TextStyle.Small with { Color = UiColors.Faint }).SceneObject.Add<OfferTimePresenter>();

    /// <summary>
    /// Looks up the children by name, so the tile must have both a Wash and an Edge with an Image
    /// on them. Renaming either where the tile is made breaks this.
    /// </summary>
    public static void Rarity(this ItemTile tile) =>
        tile.Root.Add(
            new InventoryRarityPresenter
            {
                _wash = tile.Root.Find("Wash")!.Require<Image>(),
                _edge = tile.Root.Find("Edge")!.Require<Image>(),
            }
        );

    private static StoreInventoryInstanceButtonPresenter Template(bool buysAtOnce, bool isPoster = false)
    {
        var tile = BuildTile(Containers.Loose(), buysAtOnce, isPoster);
        tile.SceneObject.Add<SmartInjectionRoot>();
        // Only posters grow, because they share the width of a page; plain tiles keep the size
        // that their grid gives them.
        return (isPoster ? tile.Grow() : tile).Detached();
    }

    /// <summary>
    /// Builds the tile in the order head, picture, foot, then adds the logic to the root. isPoster
    /// chooses the words and the price plate, isPrimary colours that plate, and buysAtOnce decides
    /// whether a click goes on to a purchase.
    /// </summary>
    private static StoreInventoryInstanceButtonPresenter BuildTile(
        SceneObject parent,
        bool buysAtOnce,
        bool isPoster = false,
        bool isPrimary = false
    )
    {
        var tile = parent.Item("StoreTile");
        var root = tile.Root;
        if (isPoster)
        {
            // Has to run before StorePicture below, so that the halo comes before the picture
            // among the children of Art.
            Announce(tile);
        }
        else
        {
            var kind = root.Label(default, TextStyle.Small with { Size = 17, Color = UiColors.Faint });
            // The label was added last. Taking over the index of the picture puts it just above:
            // with Art at 2, the label becomes 2 and Art moves to 3.
            kind.SceneObject.SiblingIndex = tile.Art.SiblingIndex;
            kind.SceneObject.Add<ItemKindPresenter>();
        }

        tile.Name.SceneObject.Add<ItemNamePresenter>();
        tile.Art.StorePicture();
        tile.Rarity();
        // place is what disappears when the item is owned: the whole plate on a poster, the price
        // itself on a plain tile. The price goes to PurchaseButton in either case.
        var (place, price) = isPoster ? PricePlate(tile.Foot, isPrimary) : PlainPrice(tile.Foot);
        var (yours, words) = tile.Foot.Yours();
        // Pushes the copies to the far end of the foot, away from the price and the mark of
        // ownership that share the near end.
        tile.Foot.Spring();
        var copies = tile.Foot.Row(Space.Tight).Named("Copies").Wide(120);
        copies.Add<ComponentCollectionPresenter>();
        copies.Levels();
        root.Add(
            new OwnershipPresenter
            {
                _ownedParent = yours,
                _ownedText = words,
                _priceParent = place,
                _copiesParent = copies,
            }
        );
        // The spinner lies over the picture and starts hidden; AsyncPresenter is given it to show
        // while something is in progress.
        root.Add(
            new AsyncPresenter { _inProgressParent = tile.Art.Spinner(48).Pinned(Anchor.Center, 48, 48).Inactive() }
        );
        root.Add<AsyncButton>();
        var button = root.Add(new PurchaseButton { _currencyPresenter = price });
        // Without buysAtOnce the purchase presenter stays null, and the click is left to this
        // presenter alone. Both refer to the one PurchaseButton made above.
        return root.Add(
            new StoreInventoryInstanceButtonPresenter
            {
                _purchaseButton = button,
                _inventoryInstancePurchaseButtonPresenter = buysAtOnce
                    ? root.Add(new InventoryInstancePurchaseButtonPresenter { _purchaseButton = button })
                    : null,
            }
        );
    }

    /// <summary>
    /// There is nothing around the price here, so its own object is also the place to hide.
    /// </summary>
    private static (SceneObject Place, CurrencyGroupPresenter Price) PlainPrice(SceneObject foot)
    {
        var price = foot.Price(CurrencyCode.CA);
        return (price.SceneObject, price);
    }

    /// <summary>Looks like the button that the whole poster is.</summary>
    private static (SceneObject Place, CurrencyGroupPresenter Price) PricePlate(SceneObject foot, bool isPrimary)
    {
        foot.Tall(60);
        var plate = foot.Row().Named("Price").Padded(new Insets(36, 0)).Aligned(Anchor.Center).Tall(60);
        // The plate is only an image, not a button of its own, as the click belongs to the tile's
        // root.
        plate.Add(new Image { Sprite = isPrimary ? Plates.Primary : Plates.Secondary });
        var price = isPrimary
            ? plate.Price(CurrencyCode.CA, TextStyle.Number with { Color = UiColors.Night }, UiColors.Night)
            : plate.Price(CurrencyCode.CA);
        return (plate, price);
    }

    /// <summary>Writes large below the picture what else only the screen of its own would tell.</summary>
    private static void Announce(ItemTile tile)
    {
        // The large name below takes over from the head, which would otherwise tell the same
        // twice.
        tile.Head.IsActive = false;
        tile.Art.Plate("Halo", Plates.Halo, UiColors.Info.WithAlpha(0.3f)).Pinned(Anchor.Center, 400, 400);
        var words = tile.Root.Column(Space.Tight).Named("Words").Padded(new Insets(0, 0, 0, 8));
        // Moves the words from the end to just before the foot, so the price stays lowest.
        words.SiblingIndex = tile.Foot.SiblingIndex;
        words.Saving();
        words.Label(default, TextStyle.Title.OnTile with { Size = 46 }).SceneObject.Add<ItemNamePresenter>();
        words
            .Label(default, TextStyle.Small with { Wraps = true })
            .SceneObject.Add(new ItemNamePresenter { _suffix = "_DESCRIPTION" });
        words
            .Label(default, TextStyle.Small with { Wraps = true, Color = UiColors.Gold })
            .SceneObject.Add<BundleContentsPresenter>();
        words.OfferTime();
    }
}
