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

    public async Task<Tween> UpgradeInventoryInstance(UpgradeInventoryInstanceRequest request)
    {
        var animation = await CallAndMerge<UpgradeInventoryItemResult>(
            CloudFunctionNames.UpgradeInventoryItem,
            request
        );
        simpleAnalyticsFacade.WriteSpendVirtualCurrency();
        return animation;
    }

    public Task<Tween> ConsumeAnnotationItem(IHaveMessageInboxRewardAnnotation annotation) =>
        CallAndMerge<ConsumeAnnotationItemResult>(
            CloudFunctionNames.ConsumeAnnotationItem,
            new ConsumeAnnotationItemRequest { ItemInstanceId = annotation.ItemInstanceId }
        );

    public Task<Tween> DrillSafe(DrillSafeRequest request) =>
        CallAndMerge<DrillSafeResult>(CloudFunctionNames.DrillSafe, request);

    /// <summary>The drops are the items with their counts; currencies show in the balances.</summary>
    public Task<(Tween Animation, Dictionary<InventoryInstance, int> Drops)> OpenSafe(OpenSafeRequest request) =>
        CallForDrops<OpenSafeResult>(CloudFunctionNames.OpenSafe, request, result => result.SafeDropResults);

    /// <summary>Opens a safe before its time, for gold or for the advert that the request names.</summary>
    public async Task<Tween> SkipDrillSafe(SkipDrillSafeRequest request)
    {
        var animation = await CallAndMerge<SkipDrillSafeResult>(CloudFunctionNames.SkipDrillSafe, request);
        if (string.IsNullOrEmpty(request.PlacementName))
        {
            simpleAnalyticsFacade.WriteSpendVirtualCurrency();
        }

        return animation;
    }

    /// <inheritdoc cref="OpenSafe"/>
    public async Task<(Tween Animation, Dictionary<InventoryInstance, int> Drops)> SkipDrillAndOpenSafe(
        SkipDrillAndOpenSafeRequest request
    )
    {
        var opened = await CallForDrops<SkipDrillAndOpenSafeResult>(
            CloudFunctionNames.SkipDrillAndOpenSafe,
            request,
            result => result.SafeDropResults
        );
        simpleAnalyticsFacade.WriteSpendVirtualCurrency();
        return opened;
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

    private async Task<Tween> CallAndMerge<TResult>(string name, object request)
        where TResult : class, IInventoryResult => Merge(await Call<TResult>(name, request));

    private async Task<(Tween Animation, Dictionary<InventoryInstance, int> Drops)> CallForDrops<TResult>(
        string name,
        object request,
        Func<TResult, Dictionary<string, int>?> dropsOf
    )
        where TResult : class, IInventoryResult
    {
        var result = await Call<TResult>(name, request);
        _onSafeOpened.OnNext(Unit.Default);
        List<InventoryInstance> touched = [];
        var (animation, counts) = (UpsertInventoryUpdate(result.InventoryUpdate, touched), dropsOf(result));
        return (
            animation,
            touched
                .Distinct()
                .Where(item => counts?.ContainsKey(item.ItemInstance.ItemId!) == true)
                .ToDictionary(item => item, item => counts![item.ItemInstance.ItemId!])
        );
    }
}
