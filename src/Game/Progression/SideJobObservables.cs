/*
 * Turns the side jobs of a track into what a list on screen needs: jobs grouped by the category of
 * their slot, categories still without jobs, and the state of a single job. GetSideJobs filters
 * the catalogue by track, and GetGroupedSideJobs sorts the result under keys taken from the
 * track's slot configuration. GetLockedCategories reads those groups to find the categories that
 * are missing from them. The helpers at the end compare categories by name alone.
 */
using System.Reactive.Linq;
using Engine.Reactive;
using Newtonsoft.Json;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Shared.Inventory;

namespace RadazUvodarIderezi.Scripts.Progression;

public enum SideJobState
{
    Expired,
    InProgress,
    Complete,
}

/// <summary>Under which heading a side job is listed, and whether that says when it ends.</summary>
public readonly record struct SideJobGroupKey(string Category, bool DisplayExpiryTime) : IComparable<SideJobGroupKey>
{
    /// <summary>For a job whose slot the track no longer has.</summary>
    public static readonly SideJobGroupKey Unknown = new("UNKNOWN", true);

    /// <summary>
    /// Orders by category only, while equality of the record includes the expiry flag. Two keys of
    /// one category with different flags are thus separate groups that compare as 0.
    /// </summary>
    public int CompareTo(SideJobGroupKey other) => string.CompareOrdinal(Category, other.Category);
}

/// <summary>A heading that has no side jobs yet, and when the first of its slots opens.</summary>
public readonly record struct LockedSideJobCategory(string Category, DateTime StartTime)
    : IComparable<LockedSideJobCategory>
{
    /// <summary>
    /// Puts the category that opens first in front; those that open together compare as 0.
    /// </summary>
    public int CompareTo(LockedSideJobCategory other) => StartTime.CompareTo(other.StartTime);
}

/// <summary>What screens follow of a track's side jobs.</summary>
public static class SideJobObservables
{
    extension(ProgressionTrackComponent track)
    {
        // Decides by the parent slot component, creating it from the item where needed. A job
        // without one belongs to no track and is left out.
        public ReactiveWhereCollection<InventoryInstance> GetSideJobs(
            SideJobCatalogue catalogue,
            JsonSerializer jsonSerializer
        ) =>
            catalogue.AllInstances.ReactiveWhere(job =>
                job.TryGetOrCreateComponent<ParentSideJobSlotComponent>(jsonSerializer, out var slot)
                && slot.ProgressionTrackId.Value == track.ShortId
            );

        public GroupedReactiveCollection<SideJobGroupKey, InventoryInstance> GetGroupedSideJobs(
            SideJobCatalogue catalogue,
            JsonSerializer jsonSerializer
        )
        {
            // Handed to the grouping as owned, because the caller gets no reference to this
            // collection of its own.
            var jobs = track.GetSideJobs(catalogue, jsonSerializer);
            // The plain lookup suffices, since the filter has already created the component. The
            // key is an observable, so a job whose slot index changes moves to another group, but
            // not if both slots give an equal key.
            return jobs.ReactiveGroupBy(
                job =>
                    job.TryGetComponent<ParentSideJobSlotComponent>(out var slot)
                        ? slot.SlotIndex.Select(index => KeyOf(track.Config, index)).DistinctUntilChanged()
                        : Observable.Return(SideJobGroupKey.Unknown),
                owned: jobs
            );
        }

        /// <summary>Keeps the list up to date until the result is disposed.</summary>
        public IDisposable GetLockedCategories(
            IReadOnlyReactiveProperty<DateTime> currentTime,
            IReadOnlyReactiveCollection<ReactiveCollectionGroup<SideJobGroupKey, InventoryInstance>> groups,
            out ReactiveCollection<LockedSideJobCategory> lockedCategories
        )
        {
            // A lambda cannot capture an out parameter, hence the local that refers to the same
            // list.
            var locked = lockedCategories = [];
            // Time and progression only trigger the refresh, and their values are dropped. A
            // change in the groups does not trigger one by itself; it is taken up at the next
            // change of either.
            return currentTime
                .CombineLatest(track.ProgressionState, static (_, _) => true)
                .Subscribe(_ => Refresh(locked, track.Config, groups));
        }
    }

    extension(SideJobComponent job)
    {
        /// <summary>What is complete stays so, also after its time.</summary>
        public IReadOnlyReactiveProperty<SideJobState> GetState(IObservable<DateTime> currentTime)
        {
            // Both components are checked up front, so a malformed job throws at the call and not
            // later inside a subscription.
            if (!job.Instance.TryGetComponent<ExpirableComponent>(out var expirable))
            {
                throw new InvalidOperationException(
                    "Expected instance with SideJobComponent to also have ExpirableComponent"
                );
            }

            if (!job.Instance.TryGetComponent<TrackerComponent>(out var tracker))
            {
                throw new InvalidOperationException(
                    "Expected instance with SideJobComponent to also have TrackerComponent"
                );
            }

            // Completion is tested first, and so outranks expiry. For an incomplete job the end is
            // exclusive: one that ends at 12:00 is expired at 12:00.
            return expirable
                .ExpireTime.CombineLatest(
                    currentTime,
                    tracker.GetIsCompleteObservable,
                    (end, now, isComplete) =>
                        isComplete ? SideJobState.Complete
                        : now < end ? SideJobState.InProgress
                        : SideJobState.Expired
                )
                .ToDerivedProperty();
        }
    }

    /// <summary>
    /// An index outside the slots and a slot without a category both lead to the unknown key. With
    /// three slots, index 3 does.
    /// </summary>
    private static SideJobGroupKey KeyOf(ProgressionTrackInventoryConfig track, int slotIndex) =>
        track.SideJobSlots.ElementAtOrDefault(slotIndex) is { Category: { } category } slot
            ? new(category, slot.DisplayExpiryTime)
            : SideJobGroupKey.Unknown;

    private static void Refresh(
        ReactiveCollection<LockedSideJobCategory> locked,
        ProgressionTrackInventoryConfig track,
        IReadOnlyReactiveCollection<ReactiveCollectionGroup<SideJobGroupKey, InventoryInstance>> groups
    )
    {
        // Runs backwards because RemoveAt shifts the later entries down; running forwards would
        // skip the entry after each one removed.
        for (var i = locked.Count - 1; i >= 0; i--)
        {
            if (HasJobs(groups, locked[i].Category))
            {
                locked.RemoveAt(i);
            }
        }

        foreach (var slot in track.SideJobSlots)
        {
            // Several slots can share a category, and this runs on every refresh, so the list is
            // checked to keep each category in it once. Slots without a category are passed over.
            if (slot.Category is { } category && !HasJobs(groups, category) && !IsListed(locked, category))
            {
                // The earliest start among all slots of the category, not that of the slot at
                // hand: with starts on day 3 and day 1, day 1 is listed. The slot itself always
                // matches, so Min has at least one value.
                var starts = track
                    .SideJobSlots.Where(other => other.Category == category)
                    .Min(other => other.GetStartTime(track.SeasonStartTime, track.SeasonEndTime));
                // Appended in the order of the slots and not sorted here. The start time stays as
                // it is while the category remains listed.
                locked.Add(new(category, starts));
            }
        }
    }

    /// <summary>
    /// A group counts by its presence, whatever its expiry flag, and its contents are not looked
    /// at.
    /// </summary>
    private static bool HasJobs(
        IReadOnlyReactiveCollection<ReactiveCollectionGroup<SideJobGroupKey, InventoryInstance>> groups,
        string category
    )
    {
        for (var i = 0; i < groups.Count; i++)
        {
            if (groups[i].Key.Category == category)
            {
                return true;
            }
        }

        return false;
    }

    private static bool IsListed(ReactiveCollection<LockedSideJobCategory> locked, string category)
    {
        for (var i = 0; i < locked.Count; i++)
        {
            if (locked[i].Category == category)
            {
                return true;
            }
        }

        return false;
    }
}
