namespace RadazUvodarIderezi.Shared.DataTransferObjects;

/// <summary>A request that only an operator may make freely. The game never sets the key.</summary>
public interface ISecureRequest
{
    string? DeveloperSecretKey { get; set; }
}

/// <summary>A request with room for a shift of the clock. The game never sets it, and our services ignore it.</summary>
public interface ISimulateTimeChangeRequest
{
    string? SimulatedTimeChange { get; set; }
}

public interface IHaveInstanceId
{
    string? InstanceId { get; }
}

/// <summary>The result of a function that changes items or balances.</summary>
public interface IInventoryResult
{
    InventoryUpdate InventoryUpdate { get; set; }
}
