using Backend.ClientModels;

namespace RadazUvodarIderezi.Scripts.Purchases;

public sealed partial class PurchaseManager
{
    /// <summary>What money or currency is spent on.</summary>
    public enum PurchaseType
    {
        None = 0,
        Purchase = 1,
        Upgrade = 2,
        SafeSkipDrill = 3,
        SafeSkipOpen = 4,
        ProgressionSkipLevel = 5,
        ProgressionUpgradeTier = 6,
    }

    /// <summary>From 200 on, the failures of the store that takes money.</summary>
    public enum PurchaseErrorCode
    {
        None = -1,
        Unavailable = 0,
        Duplicate = 1,
        InsufficientFunds = 10,
        Cloudscript = 100,
        EnginePurchasingUnavailable = 200,
        EngineExistingPurchasePending = 201,
        EngineProductUnavailable = 202,
        EngineUserCancelled = 204,
        EnginePaymentDeclined = 205,
        EngineDuplicateTransaction = 206,
        EngineUnknown = 207,
        PlayFab = 300,
    }

    public readonly record struct PurchaseResult(
        bool success,
        PurchaseErrorCode errorCode,
        string errorMessage,
        string itemId,
        PurchaseItemResult? result
    );

    /// <summary>A purchase that somebody waits for; others who ask for the same item wait with him.</summary>
    private readonly record struct PurchaseInfo(
        string id,
        TaskCompletionSource<PurchaseResult> tcs,
        bool showPurchaseSuccess
    );
}
