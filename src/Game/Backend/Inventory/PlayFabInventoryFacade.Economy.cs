using System.Reactive;
using System.Reactive.Subjects;
using Backend.ClientModels;
using Engine.Tweening;
using RadazUvodarIderezi.Shared.DataTransferObjects;
using RadazUvodarIderezi.Shared.Inventory;

namespace RadazUvodarIderezi.Scripts.PlayFab;

public sealed partial class PlayFabInventoryFacade
{
    private readonly Subject<Unit> _onSafeOpened = new();

    /// <summary>Fires when the backend has opened a safe, before its contents are merged: a step of the tutorial.</summary>
    public IObservable<Unit> OnSafeOpened => _onSafeOpened;

    /// <summary>Returns the items that the purchase was short of, and that have been granted now.</summary>
    public async Task<ItemInstance[]> RectifyPurchase(RectifyPurchaseRequest rectifyRequest)
    {
        var result = await Call<RectifyPurchaseResult>(CloudFunctionNames.RectifyPurchase, rectifyRequest);
        Merge(result).Complete();
        return result.InventoryUpdate.ItemInstances;
    }

    public async Task<Tween> UpgradeInventoryInstance(UpgradeInventoryInstanceRequest request) =>
        MergePaid(await Call<UpgradeInventoryItemResult>(CloudFunctionNames.UpgradeInventoryItem, request));

    public async Task<Tween> ConsumeAnnotationItem(IHaveMessageInboxRewardAnnotation annotation) =>
        Merge(
            await Call<ConsumeAnnotationItemResult>(
                CloudFunctionNames.ConsumeAnnotationItem,
                new ConsumeAnnotationItemRequest { ItemInstanceId = annotation.ItemInstanceId }
            )
        );

    public async Task<Tween> DrillSafe(DrillSafeRequest request) =>
        Merge(await Call<DrillSafeResult>(CloudFunctionNames.DrillSafe, request));

    /// <summary>The drops are the items with their counts; currencies show in the balances.</summary>
    public async Task<(Tween Animation, Dictionary<InventoryInstance, int> Drops)> OpenSafe(OpenSafeRequest request)
    {
        var result = await Call<OpenSafeResult>(CloudFunctionNames.OpenSafe, request);
        return MergeDrops(result, result.SafeDropResults);
    }

    /// <summary>Opens a safe before its time, for gold or for the advert that the request names.</summary>
    public async Task<Tween> SkipDrillSafe(SkipDrillSafeRequest request)
    {
        var result = await Call<SkipDrillSafeResult>(CloudFunctionNames.SkipDrillSafe, request);
        return string.IsNullOrEmpty(request.PlacementName) ? MergePaid(result) : Merge(result);
    }

    /// <inheritdoc cref="OpenSafe"/>
    public async Task<(Tween Animation, Dictionary<InventoryInstance, int> Drops)> SkipDrillAndOpenSafe(
        SkipDrillAndOpenSafeRequest request
    )
    {
        var result = await Call<SkipDrillAndOpenSafeResult>(CloudFunctionNames.SkipDrillAndOpenSafe, request);
        simpleAnalyticsFacade.WriteSpendVirtualCurrency();
        return MergeDrops(result, result.SafeDropResults);
    }

    public async Task<(Tween Animation, GrantAdRewardResult Result)> GrantAdReward(GrantAdRewardRequest request)
    {
        var result = await Call<GrantAdRewardResult>(CloudFunctionNames.GrantAdReward, request);
        return result.InventoryUpdate.IsEmpty
            ? throw new InvalidOperationException("Server failed to grant the reward")
            : (Merge(result), result);
    }

    public async Task SaveAttachments(SaveAttachmentsRequest request) =>
        Merge(await Call<SaveAttachmentsResult>(CloudFunctionNames.SaveAttachments, request)).Complete();

    public async Task SaveSkills(SaveSkillsRequest request) =>
        Merge(await Call<SaveSkillsResult>(CloudFunctionNames.SaveSkills, request)).Complete();

    private (Tween Animation, Dictionary<InventoryInstance, int> Drops) MergeDrops(
        IInventoryResult result,
        Dictionary<string, int>? counts
    )
    {
        _onSafeOpened.OnNext(Unit.Default);
        List<InventoryInstance> touched = [];
        var animation = UpsertInventoryUpdate(result.InventoryUpdate, touched);
        return (
            animation,
            touched
                .Distinct()
                .Where(item => counts?.ContainsKey(item.ItemInstance.ItemId!) == true)
                .ToDictionary(item => item, item => counts![item.ItemInstance.ItemId!])
        );
    }

    private Tween MergePaid(IInventoryResult result)
    {
        simpleAnalyticsFacade.WriteSpendVirtualCurrency();
        return Merge(result);
    }
}
