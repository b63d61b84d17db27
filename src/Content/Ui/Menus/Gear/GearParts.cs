/*
 * Builds the widgets that several gear views have in common, out of scene objects with presenters
 * attached. The static methods take a parent, append their rows to it and hand the created texts
 * and icons to a presenter, which fills them once an item is bound. Rows that repeat come from
 * entries, whose detached templates a collection presenter receives together with the parent for
 * its rows. The extension methods return what they built, because callers still have to attach it,
 * restyle it or wire it to a popup.
 */
using Content.App;
using Content.Baking;
using Engine.Injection;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Loadouts;
using RadazUvodarIderezi.Scripts.Lobby;
using RadazUvodarIderezi.Scripts.Localisation;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Scripts.UI.Kit;

namespace Content.Ui;

/// <summary>What the gear screens share besides their tiles.</summary>
[Package("MainMenus")]
internal static class GearParts
{
    /// <summary>
    /// The height of the strip that Fitted lays along the bottom. ItemScreen adds it to a gap to
    /// decide where the preview above must end, so both follow when it changes.
    /// </summary>
    public const float FittedHeight = 110;

    /// <summary>
    /// Both stat templates come from NewStatRow and differ in one flag. StatRows chooses between
    /// them.
    /// </summary>
    public static Entry<StatPresenter> StatRow { get; } = new(() => NewStatRow(isForChanges: false));

    public static Entry<StatPresenter> ChangedStatRow { get; } = new(() => NewStatRow(isForChanges: true));

    /// <summary>How much a sight magnifies, and the way to a fitting that the firearm's level keeps locked.</summary>
    public static void Fitting(SceneObject sheet)
    {
        // Starts as an empty text, since the number depends on the firearm's sight; the presenter
        // on the next line is given the text to write into.
        var zoom = sheet.Words("", TextStyle.Lead with { Size = 21 });
        sheet.Add(new ZoomStatModifierPresenter { _zoomMultiplierText = zoom });

        // The row is built in full here, with its link to the upgrade popup, and then handed over
        // as one object, so lock, words and link show or hide together.
        var locked = sheet.Row(Space.Near).Named("Locked");
        locked.Icon(Icons.Lock, 22, UiColors.Faint);
        var level = locked.Words("", TextStyle.Body).Grow();
        locked.Link("GEAR_UPGRADE", Icons.Upgrade).SceneObject.Add<OpenUpgradePopup>();
        sheet.Add(new AttachmentLockStatePresenter { _lock = locked, _upgradeText = level });
    }

    /// <summary>That the firearm is quiet enough for a job that nobody shall notice.</summary>
    public static void Unheard(SceneObject heading)
    {
        // The presenter goes on the heading and not on the line it is given, so switching the line
        // off does not switch off the presenter too.
        var line = heading.Row(Space.Tight).Named("Unheard");
        line.Icon(Icons.Muted, 22);
        line.Label("GEAR_UNHEARD", TextStyle.Small with { Color = UiColors.Text }).Grow();
        heading.Add(new UnheardPresenter { _line = line });
    }

    /// <summary>Where clothes come from.</summary>
    public static void Source(SceneObject sheet) =>
        sheet
            .Label(default, TextStyle.Small with { Wraps = true })
            .SceneObject.Add(new ItemNamePresenter { _suffix = "_SOURCE" });

    /// <summary>What the firearm on the stage has in each of its places. There is no room for them on small screens.</summary>
    public static void Fitted(SceneObject stand)
    {
        // The strip hangs on the bottom edge of the stand. The negative top inset makes it reach
        // 110 upwards from that edge, which is FittedHeight.
        var row = stand
            .Row(Space.Tight)
            .Named("Fitted")
            .Spanning(Anchor.BottomLeft, Anchor.BottomRight, new Insets(0, -FittedHeight, 0, 0));
        row.Require<RowLayout>().Heights = ChildSizing.Expanded;
        // A second row inside the first carries the size condition as well as the presenters, so
        // the outer strip keeps its place whatever the screen.
        var places = row.Row(Space.Tight).Grow().OnlyLarge();
        places.Require<RowLayout>().Heights = ChildSizing.Expanded;
        places.Add(
            new FittedCollectionPresenter
            {
                _subPresenterTemplate = FittedPlace.Value,
                _subPresenterParent = places.RectTransform,
            }
        );
        // Sits beside the collection presenter on the same object and supplies the categories,
        // without an entry that stands for all of them.
        places.Add(new AttachmentCategoryCollectionBinder { _hasAll = false });
    }

    /// <summary>
    /// The template of one place: the category's name above, and below it a picture and a plus in
    /// the same area. The presenter gets both, to show the plus where nothing is fitted.
    /// </summary>
    private static Entry<FittedPresenter> FittedPlace { get; } =
        new(() =>
        {
            var card = Containers.Loose().Card("Fitted");
            var root = card.SceneObject.Grow().Padded(new Insets(6, 8, 6, 10));
            var category = root.Label(default, TextStyle.Small with { Size = 15 });
            var art = root.AddRect("Art").GrowTall();
            var picture = art.ItemPicture();
            var empty = art.Icon(Icons.Plus, 26, UiColors.Faint).Pinned(Anchor.Center, 26, 26).SceneObject;
            // Copies of the template are made while the screen runs, so each carries its own
            // injection root. NewStatRow and the item tiles do the same.
            root.Add<SmartInjectionRoot>();
            return root.Add(
                    new FittedPresenter
                    {
                        _category = category,
                        _picture = picture.Require<IconAssetLoadingPresenter>(),
                        _empty = empty,
                    }
                )
                .Detached();
        });

    /// <summary>What only this heister can do, and the way to his skills.</summary>
    public static void OwnAbility(SceneObject sheet)
    {
        // The icon is made without a sprite and the two labels without a key, because the
        // heister's ability decides them. The labels are created inside the initialiser, in the
        // order written, which puts the name above the description.
        var row = sheet.Row(Space.Near).Named("Ability");
        var icon = row.Icon(null, 52, UiColors.Accent);
        var words = row.Column(4).Grow();
        sheet.Add(
            new CharacterAbilityPresenter
            {
                _icon = icon,
                _nameText = words.Label(default, TextStyle.Subheading),
                _descriptionText = words.Label(default, TextStyle.Body with { Size = 20 }),
            }
        );
        sheet.Label("HEISTER_BRINGS", TextStyle.Small with { Wraps = true, Color = UiColors.Faint });
        sheet.Link("GEAR_SKILLS", Icons.Bolt).LeadingTo("Skills");
    }

    extension(SceneObject parent)
    {
        /// <summary>Fills this column with rows of numbers. Add the result to an object that stays.</summary>
        /// <param name="ofChanges">Whether only those that change are shown.</param>
        public StatCollectionPresenter StatRows(bool ofChanges = false) =>
            new()
            {
                _subPresenterTemplate = (ofChanges ? ChangedStatRow : StatRow).Value,
                _subPresenterParent = parent.RectTransform,
            };

        /// <summary>A button whose click starts something that takes a while; a spinner says so.</summary>
        public AsyncButton AsyncAction(LocalisationKey key, Sprite? icon = null, bool isPrimary = false)
        {
            var button = isPrimary ? parent.PrimaryButton(key, icon) : parent.Button(key, icon);
            var root = button.SceneObject;
            // The spinner lies over the button's right end, 18 in from the edge, and starts
            // switched off so that an idle button shows none.
            var spinner = root.Spinner(40).Pinned(Anchor.Right, 40, 40, -18).Inactive();
            root.Add(new AsyncPresenter { _inProgressParent = spinner });
            // The async button joins the ordinary one on the same object. Callers rely on that:
            // ItemScreen fetches the SmartButton from the returned button's object to give it a
            // key.
            return root.Add<AsyncButton>();
        }

        /// <summary>What the next level takes, or why it cannot be had.</summary>
        /// <param name="isPopup">Whether its button upgrades. On a screen it opens the popup that does.</param>
        /// <returns>Leads to where missing copies are sold.</returns>
        public SmartButton UpgradeRow(bool isPopup = false)
        {
            // One column holds four blocks: ready, copies missing, cash missing and highest level.
            // They are all built at once, and the presenter at the end gets each of them to match
            // the item's state.
            var state = parent.Column(12).Named("Upgrade");
            var ready = state.Column(12).Named("Ready");
            var price = ready.Row(10);
            price.Icon(Icons.Copy, 22, UiColors.Good);
            price.Levels();
            price.Add(new InventoryUpgradePricePresenter { _currencyPresenter = price.Money() });
            if (isPopup)
            {
                // In the popup the button does the upgrade itself, hence the async kind with its
                // spinner. The milestone listener and the completer share its object, so a
                // finished upgrade can count for the tutorial.
                var upgrade = ready.AsyncAction("GEAR_UPGRADE", Icons.Upgrade, isPrimary: true).Tall(76).Costly();
                upgrade.SceneObject.Add<InventoryUpgradeButtonPresenter>();
                upgrade.SceneObject.Add(
                    new TutorialMilestoneListener { _milestone = TutorialMilestones.UpgradeRifle.Value }
                );
                upgrade.SceneObject.Add<AsyncButtonTutorialMilestoneCompleter>();
            }
            else
            {
                ready.Button("GEAR_UPGRADE", Icons.Upgrade).SceneObject.Add<OpenUpgradePopup>();
            }

            var copies = state.Column(Space.Hair).Named("CopiesMissing");
            var missing = copies.Row(10);
            missing.Icon(Icons.Copy, 22, UiColors.Faint);
            missing.Add(
                new InventoryOutstandingDupesPresenter
                {
                    _outstandingDupesText = missing.Words("", TextStyle.Small).Grow(),
                }
            );
            var counter = copies.Link("GEAR_BUY_COPIES", Icons.Cart);
            counter.SceneObject.Add(new SetStoreTab { Tab = SetStoreTab.StoreTabs.Counter });
            // Shows the price again with a presenter of its own, because the first price belongs
            // to the ready block and disappears with it.
            var cash = state.Row(10).Named("CashMissing");
            cash.Label("GEAR_CASH_MISSING", TextStyle.Small).Grow();
            cash.Add(new InventoryUpgradePricePresenter { _currencyPresenter = cash.Money() });
            var best = state.Row(10).Named("HighestLevel");
            best.Icon(Icons.Star, 22, UiColors.Gold);
            best.Label("NO_XP_GRANTED", TextStyle.Small with { Color = UiColors.Gold });
            state.Add(
                new UpgradableStatePresenter
                {
                    _readyParent = ready,
                    _notEnoughDupesParent = copies,
                    _notEnoughCashParent = cash,
                    _maxLevelParent = best,
                }
            );
            // The link sits in the block for missing copies. UpgradePopup passes it on to its
            // popup, while ItemScreen has no use for it.
            return counter;
        }
    }

    private static StatPresenter NewStatRow(bool isForChanges)
    {
        // Built without a parent and detached at the end, so the row serves as a template and
        // belongs to no screen.
        var row = Containers.Loose().Stat();
        row._isForChanges = isForChanges;
        row.SceneObject.Add<SmartInjectionRoot>();
        return row.Detached();
    }
}
