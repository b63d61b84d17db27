using Engine.Content;
using Engine.Injection;
using Microsoft.Extensions.Logging;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.PlayFab;
using RadazUvodarIderezi.Scripts.Progression;
using RadazUvodarIderezi.Scripts.Purchases;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Scripts.UI.Kit;
using RadazUvodarIderezi.Shared.Inventory;

namespace RadazUvodarIderezi.Scripts.Loadouts;

/// <summary>Buys the next level of an item, and with it reputation.</summary>
public sealed class InventoryUpgradeButtonPresenter : InventoryComponentPresenter<UpgradableInventoryComponent>
{
    [AutoGet]
    internal AsyncButton _asyncButton = null!;

    [Inject]
    private GlobalModel _globalModel = null!;

    [Inject]
    private PlayFabInventoryFacade _playFabInventoryFacade = null!;

    [Inject]
    private ProgressionTrackFacade _progressionTrackFacade = null!;

    [Inject]
    private GlobalTweenQueue _globalTweenQueue = null!;

    [Inject]
    private PurchaseManager _purchaseManager = null!;

    [Inject]
    private InventoryUpgradeTable _inventoryUpgradeTable = null!;

    [Inject]
    private ILogger _logger = null!;

    protected override IEnumerable<IDisposable> BindComponent(UpgradableInventoryComponent component) =>
        [_asyncButton.BindClick(() => Upgrade(component))];

    private async Task Upgrade(UpgradableInventoryComponent component)
    {
        var price = UpgradableInventoryComponentUtils.GetUpgradePrice(component, _inventoryUpgradeTable);
        if (!await _purchaseManager.CanAttemptPurchase(PurchaseManager.PurchaseType.Upgrade, component.Instance, price))
        {
            return;
        }

        _globalTweenQueue.AddToQueue(
            await _playFabInventoryFacade.UpgradeInventoryInstance(
                new() { InstanceId = component.Instance.ItemInstance.ItemInstanceId! }
            )
        );

        Application.UiSounds.Play(UiSound.Upgrade);
        await RefreshReputation();
        var viewed = _globalModel.LoadoutPresetsModel.ViewedInventoryInstance;
        viewed.SetValueAndForceNotify(viewed.Value);
    }

    private async Task RefreshReputation()
    {
        try
        {
            _globalTweenQueue.AddToQueue(
                await _progressionTrackFacade.RefreshProgressionTrack(
                    InventoryConfigConstants.PrimaryProgressionTrackId
                )
            );
        }
        catch (Exception exception)
        {
            _logger.LogError(exception, "Failed to RefreshProgressionTrack after an upgrade");
        }
    }
}
