/*
 * Keeps a count and its target as reactive values and derives completion and the displayed
 * progress from them. Both start at 0, so a tracker that has received no data already counts as
 * complete.
 */
namespace RadazUvodarIderezi.Shared.Inventory;

/// <summary>How far a side job has come.</summary>
[TypeLookup.Tag("Tracker")]
public sealed class TrackerComponent : InventoryComponent, IComparable<TrackerComponent>
{
    [JsonProperty]
    public ReactiveProperty<int> Count { get; } = new();

    [JsonProperty]
    public ReactiveProperty<int> Required { get; } = new();

    public bool IsComplete => Count.Value >= Required.Value;

    /// <summary>
    /// Builds a new combined stream at each read, whereas ProgressionState keeps its first one.
    /// </summary>
    public IObservable<bool> GetIsCompleteObservable =>
        Count.CombineLatest(Required, (count, required) => count >= required);

    /// <summary>The count as it is shown: never above what is required.</summary>
    public IReadOnlyReactiveProperty<(int Count, int Required)> ProgressionState =>
        field ??= Count
            .CombineLatest(Required, (count, required) => (Math.Min(count, required), required))
            .ToReadOnlyReactiveProperty();

    /// <summary>
    /// Compares the count first and the requirement second, so 2 of 5 sorts before 3 of 4.
    /// </summary>
    public int CompareTo(TrackerComponent? other) =>
        other is null ? 1 : (Count.Value, Required.Value).CompareTo((other.Count.Value, other.Required.Value));
}
