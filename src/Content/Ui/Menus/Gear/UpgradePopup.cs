using Content.Baking;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Loadouts;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Scripts.UI.Kit;

namespace Content.Ui;

[Package("MainMenus")]
internal static class UpgradePopup
{
    public static Entry<AsyncUpgradeInventoryPopup> Template { get; } =
        Dialog.Sheet(dialog =>
        {
            dialog.Title("GEAR_UPGRADE", Icons.Upgrade);
            var item = dialog.Body;
            item.Label(default, TextStyle.Title).SceneObject.Add<ItemNamePresenter>();
            item.Row(10).Levels();
            item.Label("GEAR_NEXT_LEVEL", TextStyle.Small with { Color = UiColors.Faint });

            // Each fills its rows for its own kind only.
            var numbers = item.Column(0).GrowTall();
            numbers.Add(new FirearmNextLevelCollectionBinder { _collectionPresenter = Rows(numbers) });
            numbers.Add(new BodyArmourNextLevelCollectionBinder { _collectionPresenter = Rows(numbers) });
            numbers.Add(new AbilityNextLevelCollectionBinder { _collectionPresenter = Rows(numbers) });

            var reputation = item.Link("XP_GRANTED", Icons.Star);
            var counter = item.UpgradeRow(isPopup: true);
            item.Add<ComponentCollectionPresenter>();
            item.Add<InventoryInstancePresenter>();
            return new AsyncUpgradeInventoryPopup
            {
                _goToProgressionTrackButton = reputation,
                _goToCounterButton = counter,
            };
        });

    private static StatCollectionPresenter Rows(SceneObject numbers)
    {
        var rows = numbers.Column(12);
        return rows.Add(rows.StatRows());
    }
}
