namespace RadazUvodarIderezi.Shared.Inventory;

/// <summary>Where a safe comes from.</summary>
public enum SafeCategory
{
    PVE,
    PVP,
    Store,
}
