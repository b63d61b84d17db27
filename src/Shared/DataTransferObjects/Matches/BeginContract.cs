namespace RadazUvodarIderezi.Shared.DataTransferObjects;

/// <summary>
/// Signs the contract of a match that the player has joined: charges its cost, and lets the match's rewards and side-job
/// progress be granted, once each. Asking again with the same match id, as after a lost connection, changes nothing.
/// </summary>
public sealed class BeginContractRequest
{
    /// <summary>The matchmaker's id of the match; a match without matchmaking makes one up.</summary>
    public string? MatchId { get; set; }
    public string? QueueName { get; set; }
    public Difficulty Difficulty { get; set; }
}

public sealed class BeginContractResult : IInventoryResult
{
    public InventoryUpdate InventoryUpdate { get; set; }
}
