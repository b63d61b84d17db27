/*
 * Builds the page that shows one store item in detail, and the two small templates that its
 * contents are filled with: a tile for an item and a label for an amount of gold. The page has the
 * contents at one side, a stand with the picture or the dressed heister in the middle, and a sheet
 * with words and buttons. Its objects are made first and then handed to presenters by reference,
 * so a presenter can only be added once the parts it drives exist. StoreArt gives the finished
 * page to its store assets.
 */
using Content.Baking;
using Engine.Injection;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Loadouts;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Scripts.UI.Kit;
using RadazUvodarIderezi.Shared.Utils;

namespace Content.Ui;

/// <summary>Everything about one thing that is for sale, so that nobody pays for what he doesn't know.</summary>
[Package("MainMenus")]
internal static class StoreDetail
{
    public static Entry<BundledItemPresenter> StoreContentTile { get; } =
        new(() =>
        {
            var tile = Containers.Loose().Tile("StoreContentTile").Padded(new Insets(14, 10, 14, 12));
            var wash = tile.Plate("Wash", Plates.FadeUp).Spanning(Anchor.BottomLeft, new Vector2(1, 0.7f));
            // Only the wash is set here; the page below sets only the chip of the same presenter,
            // and the store's tiles set wash and edge.
            tile.Add(new InventoryRarityPresenter { _wash = wash });
            var name = tile.Label(default, TextStyle.Subheading.OnTile with { Size = 24 });
            name.SceneObject.Add<ItemNamePresenter>();
            tile.AddRect("Art").GrowTall().StorePicture();
            var foot = tile.Row(10).Named("Foot").Tall(24);
            var (yours, words) = foot.Yours();
            // Without a price or copies to switch, this one gets only the mark of ownership and
            // its words.
            tile.Add(new OwnershipPresenter { _ownedParent = yours, _ownedText = words });
            foot.Spring();
            tile.Add<SmartInjectionRoot>();
            // The count is added to the foot after the spring, so it stands at the far end from
            // the mark of ownership.
            return tile.Add(
                    new BundledItemPresenter { _count = foot.Label(default, TextStyle.Number with { Size = 21 }) }
                )
                .Detached();
        });

    public static Entry<CurrencyGroupPresenter> StoreContentMoney { get; } =
        new(() =>
        {
            var money = Containers.Loose().Money(CurrencyCode.GO, TextStyle.Number with { Size = 34 });
            money.SceneObject.Add<SmartInjectionRoot>();
            return money.Detached();
        });

    public static Entry<BundleInventoryConfigPresenter> StoreDetailTemplate { get; } =
        new(() =>
        {
            var root = Containers.Loose("StoreDetail");
            var columns = root.Columns(Space.Wide).Covering();
            var contents = columns.Column(Space.Near).Named("Contents").Wide(300, small: 240);
            contents.Label("STORE_CONTENTS", TextStyle.Caption);
            // Gold and items are listed by separate collections, so each needs a parent of its
            // own: this column for amounts, the grid below for tiles.
            var money = contents.Column(Space.Tight).Named("Money");
            var items = contents.ScrollGrid(240, 230);
            var stand = columns.AddRect("Stand").Grow();
            var art = stand.AddRect("Art").Covering(new Insets(20, 40));
            art.StorePicture();
            var heister = stand.Loadout().Covering().SceneObject;
            // Picture and heister cover the same stand, so the presenter gets both of them to
            // choose what is seen.
            root.Add(new TryOnPresenter { _heister = heister, _picture = art });

            var sheet = columns.Sheet();
            var rarity = sheet.Middle.Row().Named("Rarity");
            var chip = rarity.Chip(default, UiColors.Common);
            // Sits on the root and not on the row, while the row itself goes to the page's
            // presenter as _rarityParent.
            root.Add(new InventoryRarityPresenter { _chip = chip });
            var title = sheet.Middle.Label(default, TextStyle.Title with { Size = 54 });
            var description = sheet.Middle.Label(default, TextStyle.Body);
            sheet.Middle.Saving();
            sheet.Middle.OfferTime();
            // Stands in the middle of the sheet, outside the Owned and Offer columns, so that
            // OwnershipPresenter can switch it apart from both.
            var copies = sheet.Middle.Column(Space.Tight).Named("Copies");
            copies.Label("STORE_ONE_COPY", TextStyle.Small);
            var level = copies.Row(12).Tall(32);
            level.Icon(Icons.Copy, 22, UiColors.Good);
            level.Levels();
            copies.Add<ComponentCollectionPresenter>();

            var yours = sheet.Buttons.Column(12).Named("Owned");
            // The row that Yours returns is dropped on purpose: the whole column, with the loadout
            // button in it, is what ownership switches.
            var (_, words) = yours.Yours();
            var loadout = yours.Button("SAFE_TO_LOADOUT", Icons.Upgrade).Tall(76).LeadingTo("Loadout").Default();
            // Price and buy button share this column, which is handed over as _priceParent, so
            // they come and go together.
            var offer = sheet.Buttons.Column(12).Named("Offer");
            var price = offer.Row().Named("Price");
            price.Label("STORE_PRICE", TextStyle.Lead).Grow();
            var amount = price.Price(CurrencyCode.CA, TextStyle.Number with { Size = 34 });
            var buy = offer.AsyncAction("STORE_BUY", Icons.Cart, isPrimary: true).Tall(76);
            buy.Default();
            // Made before the page's presenter, because the
            // InventoryInstancePurchaseButtonPresenter added to the same object below needs a
            // reference to it.
            var button = buy.SceneObject.Add(new PurchaseButton { _currencyPresenter = amount });
            buy.SceneObject.Add<ShortOfPrice>();
            root.Add(
                new OwnershipPresenter
                {
                    _ownedParent = yours,
                    _ownedText = words,
                    _priceParent = offer,
                    _copiesParent = copies,
                }
            );
            root.Add<SmartInjectionRoot>();
            // Ties the whole page together, and is what the entry returns. The two collections
            // fill their parents with copies of the templates above. The purchase asks for
            // confirmation here, which the tiles of the store don't request when they buy at once.
            return root.Add(
                new BundleInventoryConfigPresenter
                {
                    _bundleTitle = title,
                    _bundleDescription = description,
                    _rarityParent = rarity,
                    _contentsParent = contents,
                    _loadoutDoor = loadout.SceneObject.Add<GearDoor>(),
                    _inventoryInstancePresenterCollection = contents.Add(
                        new BundledItemCollectionPresenter
                        {
                            _subPresenterTemplate = StoreContentTile.Value,
                            _subPresenterParent = items.Content!,
                        }
                    ),
                    _currencyGroupPresenterCollection = contents.Add(
                        new CurrencyGroupCollectionPresenter
                        {
                            _subPresenterTemplate = StoreContentMoney.Value,
                            _subPresenterParent = money.RectTransform,
                        }
                    ),
                    _buttonPresenter = buy.SceneObject.Add(
                        new InventoryInstancePurchaseButtonPresenter
                        {
                            _purchaseButton = button,
                            _showPurchaseConfirmation = true,
                        }
                    ),
                }
            );
        });
}
