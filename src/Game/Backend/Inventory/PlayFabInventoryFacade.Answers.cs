using System.Reactive;
using Backend;
using Engine.Tweening;
using Microsoft.Extensions.Logging;
using RadazUvodarIderezi.Shared.DataTransferObjects;
using RadazUvodarIderezi.Shared.Inventory;
using RadazUvodarIderezi.Shared.Serialization;
using RadazUvodarIderezi.Shared.Utils;

namespace RadazUvodarIderezi.Scripts.PlayFab;

// A function may have been carried out although its answer was lost. What the player has by then tells, since it is fetched
// after each failure.
public sealed partial class PlayFabInventoryFacade
{
    /// <param name="name">The function.</param>
    /// <param name="request">What it is given.</param>
    /// <param name="subject">What it changes. Where that has changed although no answer came, all is well.</param>
    private async Task<Tween> CallAndMerge<TResult>(string name, object request, Func<object?> subject)
        where TResult : class, IInventoryResult
    {
        var before = subject();
        try
        {
            return Merge(await Call<TResult>(name, request));
        }
        catch (PlayFabErrorException exception) when (IsUnanswered(exception) && !Equals(subject(), before))
        {
            NoteLostAnswer(name, exception);
            return Tween.Sequence();
        }
    }

    private async Task<(Tween Animation, Dictionary<InventoryInstance, int> Drops)> CallForDrops<TResult>(
        string name,
        object request,
        string? safeId,
        Func<TResult, Dictionary<string, int>?> dropsOf
    )
        where TResult : class, IInventoryResult
    {
        var before = CountOwned();
        try
        {
            var result = await Call<TResult>(name, request);
            return MergeDrops(result, dropsOf(result));
        }
        catch (PlayFabErrorException exception)
            when (IsUnanswered(exception) && CopiesOf(safeId) < before.GetValueOrDefault(safeId!))
        {
            NoteLostAnswer(name, exception);
            _onSafeOpened.OnNext(Unit.Default);
            return (Tween.Sequence(), GainedSince(before));
        }
    }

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

    /// <summary>A refusal is an answer.</summary>
    private static bool IsUnanswered(PlayFabErrorException exception) =>
        exception.Error.Error is PlayFabErrorCode.ConnectionError or PlayFabErrorCode.JsonParseError;

    private void NoteLostAnswer(string name, Exception exception) =>
        logger.LogWarning(exception, "{Function} was carried out without an answer", name);

    private InventoryInstance? FindInstance(string? instanceId) =>
        AllInstances.FirstOrDefault(item => !item.IsLocked.Value && item.ItemInstance.ItemInstanceId == instanceId);

    private T? ComponentOf<T>(string? instanceId)
        where T : InventoryComponent =>
        FindInstance(instanceId)?.TryGetComponent<T>(out var component) == true ? component : null;

    private DateTime? DrillEndOf(string? safeId) => ComponentOf<DrillableComponent>(safeId)?.DrillEndTime.Value;

    private int CopiesOf(string? instanceId) => FindInstance(instanceId) is { } item ? CopiesOf(item) : 0;

    /// <summary>Of what is had once and for all the backend counts none.</summary>
    private static int CopiesOf(InventoryInstance item) => Math.Max(1, item.RemainingUses.Value);

    private Dictionary<string, int> CountOwned() =>
        AllInstances
            .Where(item => !item.IsLocked.Value)
            .ToDictionary(item => item.ItemInstance.ItemInstanceId!, CopiesOf);

    private Dictionary<InventoryInstance, int> GainedSince(Dictionary<string, int> before) =>
        AllInstances
            .Where(item => !item.IsLocked.Value)
            .Select(item =>
                (Item: item, Gain: CopiesOf(item) - before.GetValueOrDefault(item.ItemInstance.ItemInstanceId!))
            )
            .Where(change => change.Gain > 0)
            .ToDictionary(change => change.Item, change => change.Gain);
}
