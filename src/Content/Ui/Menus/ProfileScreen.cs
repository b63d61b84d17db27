/*
 * Builds the profile screen in three columns: the pieces to choose from, a large card that
 * previews them, and a sheet with name and level. Pieces connects a row of tabs to a single grid
 * of tiles, and a binder on the same shelf supplies the instances. Card and Sheet each make a
 * PlayerProfilePresenter, and the LocalPlayerProfileBinder sits on the view above both. The two
 * templates, PieceTile and PlaceTab, are made once and handed to their collections.
 */
using Content.Baking;
using Engine.Injection;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Loadouts;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Scripts.UI.Kit;
using RadazUvodarIderezi.Shared.Inventory;

namespace Content.Ui;

/// <summary>The card that other players see, and the pieces that it is made of.</summary>
[Package("MainMenus")]
internal static class ProfileScreen
{
    /// <summary>
    /// Height of the strip below the card's window. The window, the heister's mask and the words
    /// are all measured from it, so they move together when it changes.
    /// </summary>
    private const float FootHeight = 134;
    private const float PortraitSize = 170;
    /// <summary>
    /// How far the heister may rise above the card. The mask and the figure must use the same
    /// value, or his head is cut off or sits too low.
    /// </summary>
    private const float Headroom = 90;

    public static Entry<UiView> Screen { get; } = MenuGraph.Screen("Profile", MenuBackgrounds.Showroom, Build);

    private static Entry<InventoryInstancePresenter> PieceTile { get; } =
        new(() =>
        {
            var tile = Containers.Loose().Item("PieceTile");
            var root = tile.Root;
            tile.Art.ItemPicture();
            tile.Name.SceneObject.Add<ItemNamePresenter>();
            // A piece shows only its picture, name and check, so the foot that comes with every
            // item tile is switched off.
            tile.Foot.IsActive = false;
            var check = tile.Head.Icon(Icons.Check, 22, UiColors.Accent).SceneObject;
            // The check is tied to the equipped state. The everyday pieces are passed as fallback
            // ids for that state.
            root.Add(
                new ProfileCustomisationStatePresenter
                {
                    _isEquippedPresenter = root.Add(new BoolActivateSceneObjectPresenter { _trueParent = check }),
                    _fallbackIds = CardPieces.Everyday,
                }
            );
            root.Add<EquipProfileCustomisationButton>();
            root.Add<SetViewedInventoryInstancePresenter>();
            root.Add<SmartInjectionRoot>();
            return root.Add(new InventoryInstancePresenter { _notificationPipPresenter = root.NewMark(art: tile.Art) })
                .Detached();
        });

    private static Entry<ProfileCustomisationGroupPresenter> PlaceTab { get; } =
        new(() =>
        {
            // Made before the tab because the prepare callback writes into it. That callback needs
            // a label somewhere in the tab, as the result is used without a null check.
            var presenter = new ProfileCustomisationGroupPresenter();
            return GearKinds.Tab(
                presenter,
                prepare: tab => presenter._texts = [tab.GetInChildren<LocaliseText>()!],
                hasPips: false
            );
        });

    private static void Build(UiView view)
    {
        var hub = view.Body!.SceneObject.Hub();
        var columns = hub.Body.Columns(Space.Wide);
        Pieces(columns.Column(Space.Near).Named("Pieces").Wide(560, small: 400));
        Card(columns.AddRect("Stand").Grow());
        Sheet(columns.Sheet(width: 430, small: 360));
        // Placed on the view and not on the card, so that it stands above the profile presenters
        // of both card and sheet.
        view.SceneObject.Add<LocalPlayerProfileBinder>();
        hub.Hints.BackHint().LeadingBack();
    }

    private static void Pieces(SceneObject shelf)
    {
        var places = shelf.Row(Space.Hair).Named("Places").Tall(56);
        var list = shelf.ScrollGrid(160, 160);
        var tiles = list.Items.Add(
            new InventoryInstanceCollectionPresenter
            {
                _subPresenterTemplate = PieceTile.Value,
                _subPresenterParent = list.Content!,
            }
        );
        // All tabs share the one tile collection, so choosing another place refills the same grid
        // instead of showing a second one.
        var tabs = places.Add(
            new TabbedProfileCustomisationGroupCollectionPresenter
            {
                _subPresenterTemplate = PlaceTab.Value,
                _subPresenterParent = places.RectTransform,
                _collectionPresenter = tiles,
            }
        );
        var binder = shelf.Add(new ProfileCustomisationInstancesBinder { _includeChildren = false });
        // Portraits and frames are square, backgrounds are wide. Leaving gaps aside, two
        // backgrounds take the width of three squares: 2 × 240 = 3 × 160 = 480. Each category
        // needs its own layout in the table below.
        var square = new GridLayoutConfig(new(160, 160), GridConstraint.Flexible, 1);
        binder.SceneObject.Add(
            new CategorisedProfileCustomisationInstancesPresenter
            {
                _tabbedGroupCollectionPresenter = tabs,
                _gridLayoutGroup = list.Items.Require<GridLayout>(),
                _gridLayoutConfigs = new()
                {
                    [ProfileCustomisationCategory.Portrait] = square,
                    [ProfileCustomisationCategory.Frame] = square,
                    [ProfileCustomisationCategory.Background] = square with { CellSize = new(240, 178) },
                },
            }
        );
    }

    /// <summary>The card as large as it fits, with the heister before it.</summary>
    private static void Card(SceneObject stand)
    {
        var card = stand.Plate("Card", Plates.DenseCard).SceneObject;
        card.Add(new AspectRatioFitter { AspectRatio = 1.2f });
        var window = card.Plate("Window", Plates.Rounded).Covering(new Insets(2, 2, 2, FootHeight)).SceneObject;
        // Clips the banner, which is scaled to cover the window at 16:9 and so overhangs it on one
        // axis unless the shapes agree.
        window.Add(new Mask());
        var banner = window.AddRect("Banner");
        banner.Add(new AspectRatioFitter { Mode = AspectMode.CoverParent, AspectRatio = 16 / 9f });

        // His head stands out above the card, his legs are hidden by its foot.
        var before = card.AddRect("Before").Covering(new Insets(0, 0, 0, FootHeight));
        // Negative padding widens the mask upwards by 90, so the head may leave the card while
        // everything below the foot's upper edge stays hidden.
        before.Add(new Mask { Padding = new Insets(0, -Headroom, 0, 0) });
        // Larger than its mask on purpose. The figure reaches 380 below the mask, which is 380 −
        // 134 = 246 below the card itself, and all of that is cut off, so only the upper body
        // shows.
        before.Loadout().Covering(new Insets(120, -Headroom, -60, -380));
        before.Add<CurrentlySelectedLoadoutBinder>();

        // Starts 24 above the card's lower edge and ends at 24 + 170 = 194, so it rises 60 above
        // the foot and into the window.
        var portrait = card.AddRect("Portrait").Pinned(Anchor.BottomLeft, PortraitSize, PortraitSize, 24, 24);
        // Both anchors lie on the lower edge, so the height comes from the insets alone: a top of
        // 24 − 134 = −110 makes the column 110 tall and leaves 24 of the foot free above it. On
        // the left it starts at 170 + 48 = 218, clear of the portrait.
        var words = card.Column(Space.Hair)
            .Spanning(Anchor.BottomLeft, Anchor.BottomRight, new Insets(PortraitSize + 48, 24 - FootHeight, 24, 0));
        card.Add(
            new PlayerProfilePresenter
            {
                _nameText = words.Words("", TextStyle.Title with { Size = 56, SmallestShare = 0.5f }),
                _levelText = words.Words("", TextStyle.Lead with { Color = UiColors.Muted }),
            }
                .WithBackground(banner)
                .WithPortrait(portrait)
        );
    }

    private static void Sheet(SheetFrame sheet)
    {
        var name = sheet.Middle.Words("", TextStyle.Title with { Size = 44 });
        // A second presenter for the same profile that sets only the name, as the level below has
        // a presenter of its own.
        sheet.Middle.Add(new PlayerProfilePresenter { _nameText = name });
        sheet.Middle.AsyncAction("PROFILE_RENAME", Icons.Edit).SceneObject.Add<ChangeDisplayNameButton>();
        var row = sheet.Middle.Row(12);
        row.Icon(Icons.Star, 26, UiColors.Gold);
        var level = row.Words("", TextStyle.Heading).Grow();
        var reputation = row.Words("", TextStyle.Number with { Size = 20, Color = UiColors.Muted });
        // The bar is created within the initialiser, after the row with star and level, and so
        // stands between that row and the note.
        sheet.Middle.Add(
            new ProfileLevelPresenter
            {
                _level = level,
                _way = sheet.Middle.Bar(),
                _reputation = reputation,
            }
        );
        sheet.Middle.Label("PROFILE_NOTE", TextStyle.Body with { Size = 20 });
        sheet.Buttons.PrimaryButton("PROFILE_REWARDS", Icons.Trophy).Tall(76).LeadingTo("XpProgressionTrack").Default();
    }
}
