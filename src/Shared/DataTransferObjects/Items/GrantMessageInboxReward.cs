/*
 * Pairs the text of a message with a nested list of rewards, which has a key property of its own;
 * the result puts an error text beside the inventory change.
 */
namespace RadazUvodarIderezi.Shared.DataTransferObjects;

/// <summary>An operator's message to a player, with something to claim.</summary>
public sealed class GrantMessageInboxRewardRequest : ISecureRequest
{
    public string? PlayFabId { get; set; }
    public string? Title { get; set; }
    public string? Message { get; set; }
    public GrantItemsRequest? GrantItemsRequest { get; set; }
    public string? DeveloperSecretKey { get; set; }
}

public sealed class GrantMessageInboxRewardResult : IInventoryResult
{
    public string? ErrorMessage { get; set; }
    public InventoryUpdate InventoryUpdate { get; set; }
}
