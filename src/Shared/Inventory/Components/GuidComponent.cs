namespace RadazUvodarIderezi.Shared.Inventory;

/// <summary>An id of this very item; every side job has one.</summary>
[TypeLookup.Tag("Guid")]
public sealed class GuidComponent : InventoryComponent
{
    [JsonProperty]
    public ReactiveProperty<string> Guid { get; } = new();
}
