namespace RadazUvodarIderezi.Shared.Inventory;

/// <summary>A message of the inbox, as the annotation of its item instance holds it.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class MessageInboxRewardAnnotation
{
    [JsonProperty]
    public string? Title { get; set; }

    [JsonProperty]
    public string? Message { get; set; }

    [JsonProperty]
    public GrantItemsRequest? GrantItemsRequest { get; set; }
}
