using Backend.ClientModels;
using Engine.Async;
using Engine.Content;
using Engine.Injection;
using Newtonsoft.Json;
using RadazUvodarIderezi.Scripts.App;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.PlayFab;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Shared.DataTransferObjects;
using RadazUvodarIderezi.Shared.Inventory;
using RadazUvodarIderezi.Shared.Serialization;

namespace RadazUvodarIderezi.Scripts.Progression;

/// <summary>After a match: the side jobs that it has advanced. The player sees the screen only if there are any.</summary>
public sealed class SideJobProgressPresenter : ComponentPresenter<PostMatchPresentationModel>, IPostMatchPresenter
{
    private const string Node = "SideJobProgress";

    [Serialized]
    internal SideJobsCollectionPresenter _sideJobsCollectionPresenter = null!;

    [Serialized]
    internal SmartButton _continueButton = null!;

    [Inject]
    private PlayFabInventoryFacade _inventory = null!;

    [Inject]
    private SideJobCatalogue _sideJobCatalogue = null!;

    [Inject]
    private GlobalTweenQueue _tweenQueue = null!;

    [Inject]
    private UiGraphRoot _uiGraphRoot = null!;

    [Inject]
    private JsonSerializer _jsonSerializer = null!;

    [Inject]
    private ProgressionTrackFacade _progressionTracks = null!;

    private Task _continued = Task.CompletedTask;

    public Task WaitForContinue() => _continued;

    public override IEnumerable<IDisposable> BindInternal(PostMatchPresentationModel model)
    {
        yield return _sideJobsCollectionPresenter.Bind<InventoryInstance[]>(
            model: [.. _sideJobCatalogue.AllInstances.Where(job => HasAdvanced(job, model.InventoryUpdate))]
        );
        if (_sideJobsCollectionPresenter.SubPresenterCount == 0)
        {
            _continued = Task.CompletedTask;
            yield break;
        }

        _uiGraphRoot.SafeGoToNode(Node);
        _continued = _continueButton.WaitForClick();
        _tweenQueue.AddToQueue(_inventory.UpsertInventoryUpdate(model.InventoryUpdate));
        RefreshSeason().Forget();
    }

    /// <summary>Turns what the jobs have paid into levels of the season, after the jobs themselves.</summary>
    private async Task RefreshSeason() =>
        _tweenQueue.AddToQueue(
            await _progressionTracks.RefreshProgressionTrack(InventoryConfigConstants.TesselPassProgressionTrackId)
        );

    /// <summary>A job that was complete before counts on, but there is no news in that.</summary>
    private bool HasAdvanced(InventoryInstance job, InventoryUpdate update) =>
        job.TryGetComponent<TrackerComponent>(out var tracker)
        && !tracker.IsComplete
        && Array.Find(update.ItemInstances, item => item.ItemInstanceId == job.ItemInstance.ItemInstanceId) is { } item
        && Stored<GuidComponent>(item)?.Guid.Value
            == (job.TryGetComponent<GuidComponent>(out var id) ? id.Guid.Value : null)
        && Stored<TrackerComponent>(item)?.Count.Value > tracker.Count.Value;

    private T? Stored<T>(ItemInstance item)
        where T : InventoryComponent =>
        TypeLookup.TryGetId(typeof(T), out var tag) && item.CustomData?.TryGetValue(tag, out var json) == true
            ? (T)_jsonSerializer.DeserializeFromString(typeof(T), json)
            : null;
}
