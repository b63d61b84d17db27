/*
 * Assembles the look of rewards in code: each entry holds a factory that builds a scene object,
 * wires presenters to the labels, icons and plates just made, and hands the result out detached.
 * Tile and Poster go through Claimable, which lets AddStates lay the claim button and the state
 * marks over the reward; PlainTile leaves those out. Both ways lead to Reward, which puts an item
 * or money from Grant and two kinds of Opening into one shared room. GrantTile uses Grant alone.
 * Grants and RewardRow build rows whose collection presenters take these entries as templates for
 * their children.
 */
using Content.App;
using Content.Baking;
using Engine.Injection;
using Engine.Mathematics;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Loadouts;
using RadazUvodarIderezi.Scripts.Lobby;
using RadazUvodarIderezi.Scripts.Localisation;
using RadazUvodarIderezi.Scripts.Progression;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Scripts.UI.Kit;
using RadazUvodarIderezi.Shared.Inventory;

namespace Content.Ui;

/// <summary>How a reward looks: an item with its picture, an amount of money, or a place that opens.</summary>
[Package("MainMenus")]
internal static class RewardParts
{
    /// <summary>
    /// The side of a grant tile and also the height of both rows, so that a tile fills its row
    /// exactly. Changing it resizes tiles and rows together.
    /// </summary>
    private const float GrantTileSize = 190;

    /// <summary>Of the line below a reward's name, however large that is.</summary>
    private const float LargestCaption = 30;

    /// <summary>From there on money is shown as it lies, not by its sign.</summary>
    private const float PictureSize = 100;

    public static Entry<ProgressionTrackRewardModelPresenter> Tile { get; } =
        new(() => Claimable(TextStyle.Small.OnTile with { Size = 18, Color = UiColors.Text }, icon: 64));

    /// <summary>As high as its page, with the name to match.</summary>
    public static Entry<ProgressionTrackRewardModelPresenter> Poster { get; } =
        new(() => Claimable(TextStyle.Subheading.OnTile, icon: 170));

    /// <summary>
    /// Tile and Poster differ only in what they pass here. The icon size also decides how money
    /// looks: 64 stays below PictureSize and gets the sign, 170 gets the picture.
    /// </summary>
    private static ProgressionTrackRewardModelPresenter Claimable(TextStyle name, float icon)
    {
        var card = Containers.Loose().Card("Reward").SceneObject.GrowTall().Padded(new Insets(12, 10, 12, 12));
        var reward = card.Reward(name, icon);
        // Found by the name that Grant gives it, below the object that carries the instance
        // presenter. Renaming it there makes this null without a word from the compiler, because
        // of the exclamation mark.
        var thing = reward._item._instancePresenter.SceneObject.Find("Thing")!;
        // Hangs below the item's own column, so money and openings get no rarity wash. It is clear
        // until a colour is set, and the negative inset lets it reach 8 beyond the column on each
        // side.
        thing.Add(
            new InventoryRarityPresenter { _wash = thing.Plate("Wash", Plates.FadeUp, Color.Clear).Covering(-8) }
        );
        // The presenter sits on the card and switches the outline, a child, so hiding the border
        // leaves the card itself active.
        reward._goldBorder = card.Add(
            new BoolActivateSceneObjectPresenter
            {
                _trueParent = card.Plate("Gold", Plates.Outline, UiColors.Gold.WithAlpha(0.45f)).Covering().SceneObject,
            }
        );
        // Needs the finished reward, since it fills the presenter's state and claim button fields,
        // and comes after the content so that its plates are later children of the card.
        AddStates(card, reward);
        card.Add<SetViewedRewardPresenter>();
        card.Add<SmartInjectionRoot>();
        return reward.Detached();
    }

    /// <summary>A reward on a tile that says nothing of whether it can be claimed.</summary>
    private static Entry<ProgressionTrackRewardModelPresenter> PlainTile { get; } =
        new(() =>
        {
            // Only the width is fixed here; the height comes from RewardRow, which expands its
            // children.
            var tile = Containers.Loose().Tile("Reward").Wide(GrantTileSize).Padded(new Insets(10, 10));
            tile.Add<SmartInjectionRoot>();
            return tile.Reward(TextStyle.Small.OnTile with { Color = UiColors.Text }, icon: 72).Detached();
        });

    /// <summary>So many of an item, or an amount of money, on a tile of its own.</summary>
    public static Entry<GrantItemsRequestEntryPresenter> GrantTile { get; } =
        new(() =>
        {
            var name = TextStyle.Small.OnTile with { Color = UiColors.Text };
            // Grant makes a child of the loose container, and it is this child, not the container,
            // that is sized, given the card image and detached. With no padded parent around it,
            // the inset of 10 keeps the content off the edge.
            var grant = Grant(Containers.Loose(), name, icon: 72, inset: 10);
            grant.SceneObject.Sized(GrantTileSize, GrantTileSize).Add(new Image { Sprite = Plates.DenseCard });
            grant.SceneObject.Add<SmartInjectionRoot>();
            return grant.Detached();
        });

    /// <summary>A row of such tiles.</summary>
    public static GrantItemsRequestEntryCollectionPresenter Grants(this SceneObject parent)
    {
        var row = parent.Row().Named("Grants").Tall(GrantTileSize);
        return row.Add(
            new GrantItemsRequestEntryCollectionPresenter
            {
                _subPresenterTemplate = GrantTile.Value,
                _subPresenterParent = row.Transform,
            }
        );
    }

    /// <summary>A row of rewards that code binds.</summary>
    public static ProgressionTrackRewardModelCollectionPresenter RewardRow(this SceneObject parent)
    {
        var row = parent.Row().Named("Rewards").Tall(GrantTileSize);
        // Plain tiles bring no height of their own, so the row has to stretch them. Grants can do
        // without this because its tiles are sized both ways.
        row.Require<RowLayout>().Heights = ChildSizing.Expanded;
        return row.Add(
            new ProgressionTrackRewardModelCollectionPresenter
            {
                _subPresenterTemplate = PlainTile.Value,
                _subPresenterParent = row.Transform,
                _emptySlotTemplate = TrackParts.NoReward.Value,
            }
        );
    }

    /// <summary>Fills a column with a reward that code binds.</summary>
    /// <param name="icon">The height of what has no picture.</param>
    public static ProgressionTrackRewardModelPresenter Reward(this SceneObject column, TextStyle name, float icon)
    {
        // All the kinds of reward share this one rect and each covers it, so two of them active at
        // once would be drawn over each other.
        var room = column.AddRect("Room").GrowTall();
        // Opening knows its presenter only as some component and cannot reach a text field on it.
        // It therefore hands the label out, and With puts it into the field of the concrete type.
        return column.Add(
            new ProgressionTrackRewardModelPresenter
            {
                _item = Grant(room, name, icon),
                _difficulty = Opening<DifficultyPresenter>(
                        room,
                        "REWARD_DIFFICULTY",
                        Icons.Skull,
                        name,
                        icon,
                        out var grade
                    )
                    .With(it => it._text = grade),
                _district = Opening<DistrictPresenter>(room, "REWARD_DISTRICT", Icons.Pin, name, icon, out var place)
                    .With(it => it._text = place),
            }
        );
    }

    /// <summary>So many of an item, or an amount of money, over its parent.</summary>
    public static GrantItemsRequestEntryPresenter Grant(SceneObject room, TextStyle name, float icon, float inset = 0)
    {
        var grant = room.AddRect("Grant").Covering();
        var money = grant.Column(Space.Tight).Named("Money").Aligned(Anchor.Center).Covering(inset);
        // Sizes 64 and 72 take the currency signs, 150 and 170 the money pictures; exactly 100
        // already counts as a picture. The presenter below gets the same table, so a later change
        // of currency keeps to the same kind.
        var pictures = icon < PictureSize ? Currencies.Icons : MoneyPictures.All;
        var coins = money.Row().Aligned(Anchor.Center).Icon(pictures[default], icon, Color.White);
        // Never smaller than 24: a name of size 18 still gets an amount of 24, while a larger name
        // passes its own size on.
        var amount = money.Words("", TextStyle.Number with { Size = MathF.Max(24, name.Size) }).Aligned(Anchor.Center);

        var item = grant.AddRect("Item").Covering(inset);
        // Claimable looks this column up by its name.
        var thing = item.Column(Space.Hair).Named("Thing").Covering();
        // Takes the height that the name below it leaves over.
        thing.AddRect("Art").GrowTall().ItemPicture();
        thing.Label(default, name).Aligned(Anchor.Center).SceneObject.Add<ItemNamePresenter>();
        // A child of the item's rect and not of the column, so that it can be pinned over the
        // picture's corner without pushing picture or name aside.
        var count = item.Label(default, TextStyle.Number with { Size = name.Size, Color = UiColors.Gold });
        return grant.Add(
            new GrantItemsRequestEntryPresenter
            {
                _currencyPresenter = money.Add(
                    new CurrencyGroupPresenter
                    {
                        _icon = coins,
                        _currencySprites = pictures,
                        _text = amount,
                    }
                ),
                _instancePresenter = item.Add(
                    new DummyInventoryInstancePresenter { _itemPresenter = thing.Add<InventoryInstancePresenter>() }
                ),
                _itemAmountText = count.Pinned(Anchor.TopLeft),
            }
        );
    }

    private static T Opening<T>(
        SceneObject room,
        LocalisationKey caption,
        Sprite icon,
        TextStyle name,
        float size,
        out LocaliseText text
    )
        where T : Component, new()
    {
        var column = room.Column(Space.Tight).Named(typeof(T).Name).Aligned(Anchor.Center).Covering();
        column.Row().Aligned(Anchor.Center).Icon(icon, size, UiColors.Gold);
        text = column.Label(default, name).Aligned(Anchor.Center);
        // Four fifths of the name's size up to the limit: a name of 18 gives 14.4, and from 37.5
        // upwards the caption stays at 30.
        column
            .Label(
                caption,
                TextStyle.Small.OnTile with
                {
                    Size = MathF.Min(name.Size * 0.8f, LargestCaption),
                    Color = UiColors.Gold,
                }
            )
            .Aligned(Anchor.Center);
        return column.Add<T>();
    }

    /// <summary>
    /// Builds a claim button and one mark for each state, and leaves the switching between them to
    /// the state presenter.
    /// </summary>
    private static void AddStates(SceneObject card, ProgressionTrackRewardModelPresenter reward)
    {
        var claim = card.Link("CLAIM", Icons.Gift).Pinned(Anchor.Top, y: -4);
        claim.SceneObject.Padded(new Insets(12, 0)).Tall(34);
        claim._text!.OnlyLarge();
        // Moved to the front of the children so that it is drawn behind the icon and the text,
        // which Link has already made.
        claim
            .SceneObject.Plate("Back", Plates.Pill, UiColors.Night.WithAlpha(0.85f))
            .Covering()
            .SceneObject.SiblingIndex = 0;
        reward._claimButton = claim.SceneObject.Add(
            new ClaimUnclaimedRewardsButton
            {
                _tutorialMilestoneListener = claim.SceneObject.Add(
                    new TutorialMilestoneListener { _milestone = TutorialMilestones.ClaimRewards.Value }
                ),
            }
        );
        var ready = card.AddRect("Ready").Covering();
        ready.Plate("Ring", Plates.Outline, UiColors.Accent);
        // Puts the button below the ring's parent, so that both come and go with the Claimable
        // state. That parent covers the card, so the pin to the top means the same place as
        // before.
        claim.SceneObject.SetParent(ready);
        // Lock, check and spinner share the top right corner, which works because a reward is in
        // one state at a time.
        reward._state = card.Add(
            new RewardStateActivateSceneObjectPresenter
            {
                _stateParents = new()
                {
                    [ProgressionTrackRewardState.Locked] = card.Plate(
                            "Locked",
                            Plates.Rounded,
                            UiColors.Night.WithAlpha(0.45f)
                        )
                        .Covering(2)
                        .SceneObject,
                    [ProgressionTrackRewardState.Claimable] = ready,
                    [ProgressionTrackRewardState.ClaimableAfterTierUpgrade] = Corner(card, Icons.Lock, UiColors.Gold),
                    [ProgressionTrackRewardState.Claimed] = Corner(card, Icons.Check, UiColors.Good),
                    [ProgressionTrackRewardState.ClaimInProgress] = card.Spinner(36)
                        .Pinned(Anchor.TopRight, 36, 36, -8, -8),
                },
            }
        );
    }

    private static SceneObject Corner(SceneObject card, Sprite icon, Color color) =>
        card.Icon(icon, 24, color).Pinned(Anchor.TopRight, 24, 24, -10, -10).SceneObject;

    /// <summary>
    /// Returns the same component, so that a field can be set in the middle of an object
    /// initializer.
    /// </summary>
    private static T With<T>(this T component, Action<T> change)
    {
        change(component);
        return component;
    }
}
