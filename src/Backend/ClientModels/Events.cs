/*
 * Defines the request that writes a player event; its path has no reading verb, so OnlyReads is
 * false.
 */
namespace Backend.ClientModels;

[Operation("Client/WritePlayerEvent")]
public sealed class WriteClientPlayerEventRequest : IRequest<WriteEventResponse>
{
    public string? EventName { get; set; }
    public DateTime? Timestamp { get; set; }
    public Dictionary<string, object?>? Body { get; set; }
    /// <summary>
    /// A field, not a property; Json.NET writes public fields too.
    /// </summary>
    public Dictionary<string, string>? CustomTags;
}

public sealed class WriteEventResponse
{
    public string? EventId { get; set; }
}
