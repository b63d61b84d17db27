namespace RadazUvodarIderezi.Shared.Inventory;

[TypeLookup.Tag("Attachments")]
public sealed class AttachmentFlagsComponent : InventoryComponent
{
    /// <summary>Bit i is set when the i-th attachment of the firearm's list is fitted.</summary>
    [JsonProperty]
    public ReactiveProperty<ushort> Value { get; } = new();

    public static AttachmentFlagsComponent Default() => new();
}
