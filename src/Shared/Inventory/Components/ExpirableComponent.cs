/*
 * Gives an item an observable expiry time and sorts by it, earliest first, with null before any
 * component.
 */
namespace RadazUvodarIderezi.Shared.Inventory;

[TypeLookup.Tag("Expirable")]
public sealed class ExpirableComponent : InventoryComponent, IComparable<ExpirableComponent>
{
    [JsonProperty("Expiry")]
    public ReactiveProperty<DateTime> ExpireTime { get; } = new();

    public int CompareTo(ExpirableComponent? other) =>
        other is null ? 1 : ExpireTime.Value.CompareTo(other.ExpireTime.Value);
}
