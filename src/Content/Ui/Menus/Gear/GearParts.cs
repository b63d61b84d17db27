using Content.App;
using Content.Baking;
using Engine.Injection;
using Engine.Mathematics;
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
    public static Entry<StatPresenter> StatRow { get; } =
        new(() =>
        {
            var row = Containers.Loose().Stat();
            row.SceneObject.Add<SmartInjectionRoot>();
            return row.Detached();
        });

    /// <summary>How much a sight magnifies, and the way to a fitting that the firearm's level keeps locked.</summary>
    public static void Fitting(SceneObject sheet)
    {
        var zoom = sheet.Words("", TextStyle.Heading with { Color = UiColors.Accent });
        sheet.Add(new ZoomStatModifierPresenter { _zoomMultiplierText = zoom });

        var locked = sheet.Row(Space.Near).Named("Locked");
        locked.Icon(Icons.Lock, 22, UiColors.Faint);
        var level = locked.Words("", TextStyle.Body).Grow();
        locked.Link("GEAR_UPGRADE", Icons.Upgrade).SceneObject.Add<OpenUpgradePopup>();
        sheet.Add(new AttachmentLockStatePresenter { _lock = locked, _upgradeText = level });
    }

    /// <summary>What only this heister can do, and the way to his skills.</summary>
    public static void OwnAbility(SceneObject sheet)
    {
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
        sheet.Label("HEISTER_BRINGS", TextStyle.Small with { Color = UiColors.Faint });
        sheet.Link("GEAR_SKILLS", Icons.Bolt).LeadingTo("Skills");
    }

    extension(SceneObject parent)
    {
        /// <summary>Fills this column with rows of numbers. Add the result to an object that stays.</summary>
        public StatCollectionPresenter StatRows() =>
            new() { _subPresenterTemplate = StatRow.Value, _subPresenterParent = parent.RectTransform };

        /// <summary>A button whose click starts something that takes a while; a spinner says so.</summary>
        public AsyncButton AsyncAction(LocalisationKey key, Sprite? icon = null, bool isPrimary = false)
        {
            var button = isPrimary ? parent.PrimaryButton(key, icon) : parent.Button(key, icon);
            var root = button.SceneObject;
            var spinner = root.Spinner(40).Pinned(Anchor.Right, 40, 40, -18).Inactive();
            root.Add(new AsyncPresenter { _inProgressParent = spinner });
            return root.Add<AsyncButton>();
        }

        /// <summary>What the next level takes, or why it cannot be had.</summary>
        /// <param name="isPopup">Whether its button upgrades. On a screen it opens the popup that does.</param>
        public void UpgradeRow(bool isPopup = false)
        {
            var state = parent.Column(12).Named("Upgrade");
            var ready = state.Column(12).Named("Ready");
            var price = ready.Row(10);
            price.Icon(Icons.Copy, 22, UiColors.Good);
            price.Levels();
            price.Add(new InventoryUpgradePricePresenter { _currencyPresenter = price.Money() });
            if (isPopup)
            {
                var upgrade = ready.AsyncAction("GEAR_UPGRADE", Icons.Upgrade, isPrimary: true).Tall(76).Default();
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

            var copies = state.Row(10).Named("CopiesMissing");
            copies.Icon(Icons.Copy, 22, UiColors.Faint);
            copies.Add(
                new InventoryOutstandingDupesPresenter
                {
                    _outstandingDupesText = copies.Words("", TextStyle.Small).Grow(),
                }
            );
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
        }
    }
}
