/*
 * Holds the templates of four popups, each a lambda that builds the dialog's body and buttons and
 * returns the popup with references to them. Texts that depend on the offer are left empty and
 * handed to presenters, while fixed ones get their key here. Tier and Reason serve the pass
 * benefits: Tier builds one tile for each pass, and Reason is the template copied for each
 * argument in it.
 */
using Content.Baking;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Loadouts;
using RadazUvodarIderezi.Scripts.Progression;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Scripts.UI.HUD;
using RadazUvodarIderezi.Scripts.UI.Kit;

namespace Content.Ui;

/// <summary>The popups of the store and of the season. The way back has the focus wherever gold is spent.</summary>
[Package("MainMenus")]
internal static class OfferPopups
{
    public static Entry<AsyncPurchaseConfirmationPopup> Confirmation { get; } =
        Dialog.Template(
            dialog =>
            {
                dialog.Title("PURCHASE_CONFIRM_TITLE", Icons.Cart);
                // The dialog has two bodies, Entry for something from the store and Level for a
                // skipped level. Both are built, each with its own priced button, and the popup
                // gets both parents so that it can show the one that applies.
                var entry = dialog.Body.Row(Space.Apart).Named("Entry").Tall(240);
                entry.AddRect("Art").Sized(240, 240).StorePicture();
                var words = entry.Column(Space.Near).Grow();
                // The item's name comes from the presenter on the label itself, so the popup needs
                // no field for it.
                words.Label(default, TextStyle.Title with { Size = 48 }).SceneObject.Add<ItemNamePresenter>();
                var level = dialog.Body.Column(Space.Tight).Named("Level");
                var (title, missing) = (
                    level.Label(default, TextStyle.Title with { Size = 48 }),
                    level.Label(default, TextStyle.Small)
                );
                var rewards = level.RewardRow();
                var nothing = level.Label("SKIP_NO_REWARD", TextStyle.Small).SceneObject;
                var buttons = dialog.Buttons();
                var back = buttons.Button("BACK").SoundingBack();
                var (buy, skip) = (
                    buttons.PricedAction("STORE_BUY", Icons.Cart),
                    buttons.PricedAction("STORE_BUY", Icons.Cart)
                );
                // Neither presenter is told to ask for a confirmation, as the season screen and
                // the special offer do, because this popup is that confirmation. The skip area is
                // the whole Level column here, not just the button. Rewards and the text for none
                // share one switch, so one of the two stands in the column.
                return new AsyncPurchaseConfirmationPopup
                {
                    _backButton = back,
                    _entryParent = entry,
                    _entryPresenter = buy.SceneObject.Add(
                        new InventoryInstancePurchaseButtonPresenter { _purchaseButton = buy }
                    ),
                    _levelParent = level,
                    _levelPresenter = skip.SceneObject.Add(
                        new ProgressionTrackSkipLevelPresenter
                        {
                            _purchaseButton = skip,
                            _levelText = title,
                            _xpNeededText = missing,
                            _skipArea = level,
                            _rewards = rewards,
                            _hasRewards = level.Add(
                                new BoolActivateSceneObjectPresenter
                                {
                                    _trueParent = rewards.SceneObject,
                                    _falseParent = nothing,
                                }
                            ),
                        }
                    ),
                };
            },
            width: 820
        );

    public static Entry<AsyncSpecialOfferPopup> SpecialOffer { get; } =
        Dialog.Template(
            dialog =>
            {
                // The track introduction makes this call too, while the confirmation and the pass
                // benefits do without it.
                dialog.ComesUnasked();
                var title = dialog.Title(icon: Icons.Gift);
                var columns = dialog.Body.Row(Space.Wide).Named("Offer").Tall(430);
                // The art is given only a width, so the row has to stretch it to the full 430.
                columns.Require<RowLayout>().Heights = ChildSizing.Expanded;
                columns.AddRect("Art").Wide(400).StorePicture();
                var offer = columns.Column(Space.Near).Grow();
                var description = offer.Label(default, TextStyle.Body);
                var contents = offer.Column(Space.Tight).Named("Contents");
                contents.Label("STORE_CONTENTS", TextStyle.Caption);
                var money = contents.Row().Named("Money");
                var items = contents.Row().Named("Items").Tall(230);
                // How many tiles come is known only with the bundle, so they have no size of their
                // own here and are stretched to fill the row both ways.
                items.Require<RowLayout>().Heights = ChildSizing.Expanded;
                items.Require<RowLayout>().Widths = ChildSizing.Expanded;
                var buttons = dialog.Buttons();
                var back = buttons.Button("OFFER_LATER").SoundingBack();
                var more = buttons.Button("OFFER_MORE", Icons.Eye);
                var buy = buttons.PricedAction("STORE_BUY", Icons.Cart);
                var root = dialog.Root;
                // The presenters are nested, and an argument is complete before its call: the
                // collections are added first, then the bundle, then the offer, and each has its
                // fields filled by the time it is added. Tiles and sums use the templates of
                // StoreDetail, so a change there shows here as well. The buy button asks for a
                // confirmation first, unlike the one in the confirmation popup.
                return new AsyncSpecialOfferPopup
                {
                    _backButton = back,
                    _presenter = root.Add(
                        new SpecialOfferPresenter
                        {
                            _moreInfoButton = more,
                            _bundlePresenter = root.Add(
                                new BundleInventoryConfigPresenter
                                {
                                    _bundleTitle = title,
                                    _bundleDescription = description,
                                    _contentsParent = contents,
                                    _inventoryInstancePresenterCollection = contents.Add(
                                        new BundledItemCollectionPresenter
                                        {
                                            _subPresenterTemplate = StoreDetail.StoreContentTile.Value,
                                            _subPresenterParent = items.Transform,
                                        }
                                    ),
                                    _currencyGroupPresenterCollection = contents.Add(
                                        new CurrencyGroupCollectionPresenter
                                        {
                                            _subPresenterTemplate = StoreDetail.StoreContentMoney.Value,
                                            _subPresenterParent = money.Transform,
                                        }
                                    ),
                                    _buttonPresenter = buy.SceneObject.Add(
                                        new InventoryInstancePurchaseButtonPresenter
                                        {
                                            _purchaseButton = buy,
                                            _showPurchaseConfirmation = true,
                                        }
                                    ),
                                }
                            ),
                        }
                    ),
                };
            },
            width: 1240
        );

    public static Entry<AsyncProgressionTrackPopup> TrackIntroduction { get; } =
        Dialog.Template(
            dialog =>
            {
                dialog.ComesUnasked();
                // Both are made without a key, because the popup writes the texts of the track it
                // introduces.
                var (title, description) = (dialog.Title(icon: Icons.Ticket), dialog.Description());
                var rewards = dialog.Body.Grants();
                var buttons = dialog.Buttons();
                // The buttons are added as the initialiser runs, so the way back comes before the
                // primary one; swapping the two lines swaps them on screen.
                return new AsyncProgressionTrackPopup
                {
                    _title = title,
                    _description = description,
                    _bestRewards = rewards,
                    _backButton = buttons.Button("OFFER_LATER").SoundingBack(),
                    _moreInfoButton = buttons.PrimaryButton("OFFER_MORE", Icons.Eye),
                };
            },
            width: 920
        );

    public static Entry<AsyncTesselPassBenefitsPopup> PassBenefits { get; } =
        Dialog.Template(
            dialog =>
            {
                dialog.Title("PASS_BENEFITS_TITLE", Icons.Ticket);
                dialog.Description("TESSEL_PASS_DESC").OnlyLarge();
                // Like the description, the rewards are kept for the large layout, which leaves
                // the small one its room for the tiers.
                var rewards = dialog.Body.Grants().OnlyLarge();
                var tiers = dialog.Body.Row(Space.Apart).Named("Tiers").Tall(380);
                tiers.Require<RowLayout>().Heights = ChildSizing.Expanded;
                // The pair is built from left to right, so the plain pass stands before the plus.
                // The keys are those of the lanes on the season screen, and a tier therefore reads
                // the same in both places.
                var (pass, plus) = (Tier(tiers, "LANE_PASS"), Tier(tiers, "LANE_PASS_PLUS"));
                return new AsyncTesselPassBenefitsPopup
                {
                    _tesselPass = pass,
                    _premiumPass = plus,
                    _bestRewards = rewards,
                    _backButton = dialog.Buttons().Button("BACK").SoundingBack(),
                };
            },
            width: 1160
        );

    /// <summary>
    /// Set after PassBenefits, since static initialisers run from top to bottom. Tier may read it
    /// because it is called from the lambda, not while the class is being set up.
    /// </summary>
    private static Entry<PurchaseReasonPresenter> Reason { get; } =
        new(() =>
        {
            var row = Containers.Loose().Column(Space.Hair).Named("Reason");
            row.Add<Engine.Injection.SmartInjectionRoot>();
            return row.Add(
                    new PurchaseReasonPresenter
                    {
                        _headerText = row.Label(default, TextStyle.Lead),
                        _reasonText = row.Label(default, TextStyle.Body with { Size = 20 }),
                    }
                )
                .Detached();
        });

    /// <summary>
    /// Builds one tile and returns what the popup has to fill: the reasons, the button and the
    /// switch for a tier that is already owned. The name is both the tile's name and the key of its
    /// heading.
    /// </summary>
    private static AsyncTesselPassBenefitsPopup.TierOffer Tier(SceneObject tiers, string name)
    {
        var tier = tiers.Tile(name).Padded(new Insets(24, 20)).Grow();
        tier.Require<ColumnLayout>().Spacing = Space.Near;
        tier.Label(name, TextStyle.Heading with { Color = UiColors.Gold });
        // Takes the spare height and so pushes the button to the foot, where it stands level in
        // both tiles even if one has fewer reasons.
        var reasons = tier.Column(Space.Near).Named("Reasons").GrowTall();
        var buy = tier.PricedAction("PASS_UNLOCK", Icons.Unlocked);
        // Once the tier is owned, the Yours row stands in for the button, so a tier that is paid
        // for offers no second purchase. The switch sits on the tile, which stays active in both
        // cases.
        return new()
        {
            Reasons = tier.Add(
                new PurchaseReasonCollectionPresenter
                {
                    _subPresenterTemplate = Reason.Value,
                    _subPresenterParent = reasons.Transform,
                }
            ),
            Button = buy,
            IsOwned = tier.Add(
                new BoolActivateSceneObjectPresenter { _trueParent = tier.Yours().Row, _falseParent = buy.SceneObject }
            ),
        };
    }
}
