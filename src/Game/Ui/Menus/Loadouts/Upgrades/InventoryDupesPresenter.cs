using Engine.Content;
using Engine.Injection;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.UI.Kit;
using RadazUvodarIderezi.Shared.Inventory;

namespace RadazUvodarIderezi.Scripts.Loadouts;

/// <summary>The copies held of those that the next level takes; nothing at the last level.</summary>
public sealed class InventoryDupesPresenter : InventoryComponentPresenter<UpgradableInventoryComponent>
{
    [Serialized]
    internal Text _duplicatesText = null!;

    [Serialized]
    internal FillBar _slider = null!;

    [Inject]
    private InventoryUpgradeTable _inventoryUpgradeTable = null!;

    protected override IEnumerable<IDisposable> BindComponent(UpgradableInventoryComponent component) =>
        [UpgradableInventoryComponentUtils.GetDupesTupleObservable(component, _inventoryUpgradeTable).Subscribe(Show)];

    private void Show((int Duplicates, int Required) held)
    {
        var hasNext = held.Required != UpgradableInventoryComponentUtils.Unreachable;
        _duplicatesText.SceneObject.IsActive = hasNext;
        _duplicatesText.Value = $"{held.Duplicates}/{held.Required}";
        _slider.Value = hasNext ? (float)held.Duplicates / Math.Max(1, held.Required) : 1;
        _slider.Color = hasNext && held.Duplicates >= held.Required ? UiColors.Good : UiColors.Muted;
    }
}
