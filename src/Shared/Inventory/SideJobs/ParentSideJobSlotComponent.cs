/*
 * Records which track and which of its slots a side job fills, and sorts side jobs by slot.
 */
namespace RadazUvodarIderezi.Shared.Inventory;

/// <summary>The slot of a track that a side job fills.</summary>
[TypeLookup.Tag("SideJobParent")]
public sealed class ParentSideJobSlotComponent : InventoryComponent, IComparable<ParentSideJobSlotComponent>
{
    [JsonProperty("Track")]
    public ReactiveProperty<ShortId> ProgressionTrackId { get; } = new();

    [JsonProperty("Slot")]
    public ReactiveProperty<int> SlotIndex { get; } = new();

    /// <summary>
    /// Compares the slot index alone, whatever the track; null comes first.
    /// </summary>
    public int CompareTo(ParentSideJobSlotComponent? other) =>
        other is null ? 1 : SlotIndex.Value.CompareTo(other.SlotIndex.Value);
}
