/*
 * Builds the popup in which an item is upgraded: its name and level, what the next level changes,
 * and the row with price and button. The dialog's body is bound to one item, and the presenters
 * below it read from there. The returned popup gets the heading of the changes and the two links
 * that lead elsewhere.
 */
using Content.Baking;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Loadouts;
using RadazUvodarIderezi.Scripts.UI.Kit;

namespace Content.Ui;

[Package("MainMenus")]
internal static class UpgradePopup
{
    public static Entry<AsyncUpgradeInventoryPopup> Template { get; } =
        Dialog.Sheet(dialog =>
        {
            dialog.Title("GEAR_UPGRADE", Icons.Upgrade);
            dialog.StartsAtCross();
            var item = dialog.Body;
            item.Label(default, TextStyle.Title).SceneObject.Add<ItemNamePresenter>();
            item.Row(10).Levels();
            var changes = item.Label("GEAR_NEXT_LEVEL", TextStyle.Small with { Color = UiColors.Faint });

            // Each fills its rows for its own kind only.
            var list = item.ScrollList(0);
            list.Viewport.Fill();
            // Places the bar outside the list: from 8 to 14 beyond its right edge, so it is 6 wide
            // and covers no numbers.
            list.Bar!.Spanning(Anchor.BottomRight, Anchor.TopRight, new Insets(8, 0, -14, 0));
            var numbers = list.Items;
            // The three binders share one object, but each has a column of its own, so a kind that
            // does not apply leaves its column empty and disturbs no other.
            numbers.Add(new FirearmNextLevelCollectionBinder { _collectionPresenter = Rows(numbers) });
            numbers.Add(new BodyArmourNextLevelCollectionBinder { _collectionPresenter = Rows(numbers) });
            numbers.Add(new AbilityNextLevelCollectionBinder { _collectionPresenter = Rows(numbers) });

            var reputation = item.Link("XP_GRANTED", Icons.Star);
            // As a popup the row gets the button that upgrades, and not the one that would open
            // this popup again.
            var counter = item.UpgradeRow(isPopup: true);
            item.Add<ComponentCollectionPresenter>();
            item.Add<InventoryInstancePresenter>();
            return new AsyncUpgradeInventoryPopup
            {
                _changes = changes.SceneObject,
                _goToProgressionTrackButton = reputation,
                _goToCounterButton = counter,
            };
        });

    private static StatCollectionPresenter Rows(SceneObject numbers)
    {
        var rows = numbers.Column(9);
        // The presenter sits on the very column it fills. That column is not one of the rows, so
        // it stays while they come and go.
        return rows.Add(rows.StatRows(ofChanges: true));
    }
}
