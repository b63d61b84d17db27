namespace RadazUvodarIderezi.Shared.Inventory;

/// <summary>The item of which every side job is an instance; its components say what it asks and pays.</summary>
public sealed class SideJobInventoryConfig : InventoryConfig
{
    public override string NotificationPipPath => Id.Value ?? "";
}
