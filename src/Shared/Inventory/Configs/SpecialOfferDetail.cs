namespace RadazUvodarIderezi.Shared.Inventory;

/// <summary>How a bundle shows itself as a special offer. Its texts are localisation keys.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class SpecialOfferDetail
{
    /// <summary>Minutes between two showings.</summary>
    [JsonProperty]
    public int DisplayCooldown { get; set; }

    [JsonProperty("PrefabName")]
    public string? TemplateName { get; set; }

    [JsonProperty]
    public int Priority { get; set; }

    [JsonProperty]
    public string? DisplayTitle { get; set; }

    [JsonProperty]
    public string[] DisplayDescriptions
    {
        get;
        set => field = value ?? [];
    } = [];
}
