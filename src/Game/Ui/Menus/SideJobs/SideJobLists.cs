using System.Reactive.Linq;
using Engine.Content;
using Engine.Injection;
using Engine.Reactive;
using Newtonsoft.Json;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Loadouts;
using RadazUvodarIderezi.Scripts.PlayFab;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Shared.Inventory;
using SideJobGroup = RadazUvodarIderezi.Scripts.Core.ReactiveCollectionGroup<
    RadazUvodarIderezi.Scripts.Progression.SideJobGroupKey,
    RadazUvodarIderezi.Shared.Inventory.InventoryInstance
>;

namespace RadazUvodarIderezi.Scripts.Progression;

/// <summary>A track's side jobs under their headings, and the headings that are still to come.</summary>
public sealed class ProgressionTrackSideJobsPresenter : ComponentPresenter<ProgressionTrackComponent>
{
    [Serialized]
    internal DelimitedSideJobsGroupPresenter _sideJobsGroupCollectionPresenter = null!;

    [Serialized]
    internal LockedSideJobCategoryCollectionPresenter _lockedSideJobCategoryCollectionPresenter = null!;

    /// <summary>Takes the place of all this once the season is over, since nothing comes after it.</summary>
    [Serialized]
    internal BoolActivateSceneObjectPresenter _isOver = null!;

    [Inject]
    private SideJobCatalogue _sideJobCatalogue = null!;

    [Inject]
    private JsonSerializer _jsonSerializer = null!;

    [Inject]
    private PlayFabTimeFacade _time = null!;

    public override IEnumerable<IDisposable> BindInternal(ProgressionTrackComponent model)
    {
        var groups = model.GetGroupedSideJobs(_sideJobCatalogue, _jsonSerializer);
        yield return _sideJobsGroupCollectionPresenter.Bind<IReadOnlyReactiveCollection<SideJobGroup>>(model: groups);
        yield return model.GetLockedCategories(_time.CurrentTime, groups, out var locked);
        yield return _lockedSideJobCategoryCollectionPresenter.Bind<IReadOnlyReactiveCollection<LockedSideJobCategory>>(
            model: locked
        );
        yield return _isOver.Bind<bool>(
            modelObservable: _time.CurrentTime.Select(now => now > model.Config.SeasonEndTime).DistinctUntilChanged()
        );
        yield return groups;
    }
}

public sealed class DelimitedSideJobsGroupPresenter : CollectionPresenter<SideJobGroup, SideJobsGroupPresenter>;

/// <summary>The side jobs of one heading, and the time until the first of them is replaced.</summary>
public sealed class SideJobsGroupPresenter : ComponentPresenter<SideJobGroup>
{
    [Serialized]
    internal LocaliseText _groupTitleText = null!;

    [Serialized]
    internal CountdownDateTimePresenter _countdownPresenter = null!;

    [Serialized]
    internal SideJobsCollectionPresenter _collectionPresenter = null!;

    [Serialized]
    internal BoolActivateSceneObjectPresenter _displayExpiryTimePresenter = null!;

    [Serialized]
    internal BoolActivateSceneObjectPresenter _expiredPresenter = null!;

    [Inject]
    private JsonSerializer _jsonSerializer = null!;

    [Inject]
    private PlayFabTimeFacade _time = null!;

    public override IEnumerable<IDisposable> BindInternal(SideJobGroup model)
    {
        _groupTitleText.SetLocalisationKey(model.Key.Category);
        var ends = model.Collection.ReactiveSelect(jobs => jobs.Select(EndOf));
        var firstEnd = ends.ReactiveSummarise(times => times.DefaultIfEmpty(DateTime.MinValue).Min())
            .ToReadOnlyReactiveProperty();
        yield return _expiredPresenter.Bind<bool>(
            modelObservable: firstEnd.CombineLatest(_time.CurrentTime, (end, now) => now > end).DistinctUntilChanged()
        );
        yield return _displayExpiryTimePresenter.Bind(model.Key.DisplayExpiryTime);
        yield return _countdownPresenter.Bind<DateTime>(modelObservable: firstEnd);
        yield return _collectionPresenter.Bind<IReadOnlyReactiveCollection<InventoryInstance>>(model: model.Collection);

        // Last, since a view that ends tells of each element that leaves.
        yield return firstEnd;
        yield return ends;
    }

    private IObservable<DateTime> EndOf(InventoryInstance job) =>
        job.TryGetOrCreateComponent<ExpirableComponent>(_jsonSerializer, out var expirable)
            ? expirable.ExpireTime
            : Observable.Return(DateTime.MaxValue);
}

/// <summary>Side jobs in the order of their slots.</summary>
public sealed class SideJobsCollectionPresenter : CollectionPresenter<InventoryInstance, InventoryInstancePresenter>
{
    public override int Compare(InventoryInstance? x, InventoryInstance? y) => SlotOf(x).CompareTo(SlotOf(y));

    private static int SlotOf(InventoryInstance? job) =>
        job?.TryGetComponent<ParentSideJobSlotComponent>(out var slot) == true ? slot.SlotIndex.Value : -1;
}

public sealed class LockedSideJobCategoryCollectionPresenter
    : CollectionPresenter<LockedSideJobCategory, LockedSideJobCategoryPresenter>;

/// <summary>A heading without side jobs, and the time until it has some.</summary>
public sealed class LockedSideJobCategoryPresenter : ComponentPresenter<LockedSideJobCategory>
{
    [Serialized]
    internal LocaliseText _titleText = null!;

    [Serialized]
    internal CountdownDateTimePresenter _countdownPresenter = null!;

    [Serialized]
    internal BoolActivateSceneObjectPresenter _unlockedPresenter = null!;

    [Inject]
    private PlayFabTimeFacade _time = null!;

    public override IEnumerable<IDisposable> BindInternal(LockedSideJobCategory model)
    {
        _titleText.SetLocalisationKey(model.Category);
        yield return _countdownPresenter.Bind(model.StartTime);
        yield return _unlockedPresenter.Bind<bool>(
            modelObservable: _time.CurrentTime.Select(now => now > model.StartTime).DistinctUntilChanged()
        );
    }
}
