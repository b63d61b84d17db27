namespace RadazUvodarIderezi.Shared.Inventory;

/// <summary>Marks an item whose reward has been paid.</summary>
[TypeLookup.Tag("Claimed")]
public sealed class ClaimedComponent : InventoryComponent;
