/*
 * At a click, publishes the bound item as the one in view, to which the highlights and other
 * followers of that value react, and then records it as seen.
 */
using Engine.Content;
using Engine.Injection;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Shared.Inventory;

namespace RadazUvodarIderezi.Scripts.Loadouts;

/// <summary>Puts its item in view at a click, after which the item is no longer new.</summary>
public sealed class SetViewedInventoryInstancePresenter : ComponentPresenter<InventoryInstance>
{
    [AutoGet]
    internal SmartButton _smartButton = null!;

    [Inject]
    private GlobalModel _globalModel = null!;

    public override IEnumerable<IDisposable> BindInternal(InventoryInstance model) =>
        [
            _smartButton
                .OnClickAsObservable()
                .Subscribe(_ =>
                {
                    _globalModel.LoadoutPresetsModel.ViewedInventoryInstance.Value = model;
                    // A locked item can be looked at but stays new. The lock is read at the click,
                    // so the first click after unlocking records it.
                    if (!model.IsLocked.Value)
                    {
                        _globalModel.ViewedItemsState.SetViewed(model.NotificationPipPath);
                    }
                }),
        ];
}
