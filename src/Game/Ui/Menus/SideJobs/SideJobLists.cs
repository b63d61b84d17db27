using Engine.Content;
using Engine.Injection;
using Engine.Scenes;
using Newtonsoft.Json;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Loadouts;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Shared.Inventory;

namespace RadazUvodarIderezi.Scripts.Progression;

/// <summary>Side jobs in the order of their slots.</summary>
public sealed class SideJobsCollectionPresenter : CollectionPresenter<InventoryInstance, InventoryInstancePresenter>
{
    public override int Compare(InventoryInstance? x, InventoryInstance? y) => SlotOf(x).CompareTo(SlotOf(y));

    private static int SlotOf(InventoryInstance? job) =>
        job?.TryGetComponent<ParentSideJobSlotComponent>(out var slot) == true ? slot.SlotIndex.Value : -1;
}

/// <summary>The side jobs of one heading, and the time until the first of them is replaced.</summary>
public sealed class SideJobsGroupPresenter : Component, IPostInject
{
    /// <summary>As the tracks' slots name it.</summary>
    [Serialized]
    internal string _category = "";

    [Serialized]
    internal SideJobsCollectionPresenter _collectionPresenter = null!;

    [Serialized]
    internal CountdownDateTimePresenter _countdownPresenter = null!;

    [Inject]
    private SideJobCatalogue _sideJobCatalogue = null!;

    [Inject]
    private ProgressionTrackCatalogue _progressionTrackCatalogue = null!;

    [Inject]
    private JsonSerializer _jsonSerializer = null!;

    public void PostInject()
    {
        var jobs = _sideJobCatalogue.AllInstances.ReactiveWhere(IsOfCategory);
        _collectionPresenter.Bind(jobs).AddTo(this);
        jobs.ObserveCountChanged(notifyCurrentCount: true).Subscribe(_ => ShowTimeLeft(jobs)).AddTo(this);
    }

    private void ShowTimeLeft(IEnumerable<InventoryInstance> jobs) =>
        _countdownPresenter.Bind(
            jobs.Select(job =>
                    job.TryGetOrCreateComponent<ExpirableComponent>(_jsonSerializer, out var expirable)
                        ? expirable.ExpireTime.Value
                        : DateTime.MaxValue
                )
                .DefaultIfEmpty(DateTime.MaxValue)
                .Min()
        );

    private bool IsOfCategory(InventoryInstance job) =>
        job.TryGetOrCreateComponent<ParentSideJobSlotComponent>(_jsonSerializer, out var slot)
        && _progressionTrackCatalogue.TryGetEntry(slot.ProgressionTrackId.Value, out var track)
        && track.SideJobSlots.ElementAtOrDefault(slot.SlotIndex.Value)?.Category == _category;
}
