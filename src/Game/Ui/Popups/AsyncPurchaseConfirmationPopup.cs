using Engine.Async;
using Engine.Content;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Progression;
using RadazUvodarIderezi.Scripts.Purchases;
using RadazUvodarIderezi.Shared.Inventory;
using RadazUvodarIderezi.Shared.Serialization;

namespace RadazUvodarIderezi.Scripts.UI.HUD;

/// <summary>The last look before something is paid: what it is, its price, and the way back. Its button buys.</summary>
public sealed class AsyncPurchaseConfirmationPopup : AsyncUIPopup<AsyncPurchaseConfirmationPopup.Input, int>
{
    public const int Declined = -1;

    [Serialized]
    internal SmartButton _backButton = null!;

    /// <summary>Shown for an entry of a store.</summary>
    [Serialized]
    internal SceneObject _entryParent = null!;

    [Serialized]
    internal InventoryInstancePurchaseButtonPresenter _entryPresenter = null!;

    /// <summary>Shown for the next level of a track.</summary>
    [Serialized]
    internal SceneObject _levelParent = null!;

    [Serialized]
    internal ProgressionTrackSkipLevelPresenter _levelPresenter = null!;

    protected override void OnConfigure(Input input)
    {
        Subscriptions.Add(_backButton.OnClickAsObservable().Subscribe(_ => Close(Declined)));
        var isEntry = input.StoreInventoryInstance is not null;
        _entryParent.IsActive = _entryPresenter.SceneObject.IsActive = isEntry;
        _levelParent.IsActive = _levelPresenter.SceneObject.IsActive = !isEntry;
        if (input.StoreInventoryInstance is { item: var item })
        {
            Subscriptions.Add(GetComponentsBinder<ShortId>.BindComponents(_entryParent, item.Config.Id));
            Subscriptions.Add(GetComponentsBinder<InventoryConfig>.BindComponents(_entryParent, item.Config));
            Subscriptions.Add(GetComponentsBinder<InventoryRarity>.BindComponents(_entryParent, item.Config.Rarity));
            Subscriptions.Add(_entryPresenter.Bind(item));
        }
        else
        {
            Subscriptions.Add(_levelPresenter.Bind(input.ProgressionTrackComponent));
        }

        // A key pressed once too often, as at the end of a safe that was bought here, must not pay.
        Popup.FirstSelected = _backButton.Button;
        var button = isEntry ? _entryPresenter.Button : _levelPresenter._purchaseButton;
        Subscriptions.Add(
            button.Button.OnClickAsObservable().Subscribe(_ => WaitForPurchaseToComplete(button.AsyncButton).Forget())
        );
    }

    /// <summary>What the purchase has to say is shown in place of this popup, which does not come back after it.</summary>
    private async Task WaitForPurchaseToComplete(AsyncButton button)
    {
        _forceClose = true;
        await button
            .WaitForTaskToComplete()
            .ConfigureAwait(ConfigureAwaitOptions.ContinueOnCapturedContext | ConfigureAwaitOptions.SuppressThrowing);
        ForceClose(0);
    }

    /// <summary>Either an entry of a store or a track whose next level is bought.</summary>
    public readonly record struct Input(
        PurchaseManager.PurchaseType PurchaseType,
        StoreInventoryInstance? StoreInventoryInstance = null,
        ProgressionTrackComponent? ProgressionTrackComponent = null
    ) : IHaveAnalyticsId
    {
        public string Id => StoreInventoryInstance is { } entry ? $"{entry.StoreName}_{ItemName}" : $"{PurchaseType}";
        public string? ItemName => StoreInventoryInstance?.ItemName;
        public string? ProgressionTrack => ProgressionTrackComponent?.ShortId.Value;
    }
}
