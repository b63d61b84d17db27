namespace Backend.ClientModels;

/// <summary>An item in a player's inventory.</summary>
public sealed class ItemInstance
{
    public string ItemId { get; set; } = "";
    public string ItemInstanceId { get; set; } = "";
    public string? ItemClass { get; set; }
    public string? CatalogVersion { get; set; }
    public string? DisplayName { get; set; }
    public string? Annotation { get; set; }
    public DateTime? PurchaseDate { get; set; }
    public DateTime? Expiration { get; set; }
    public int? RemainingUses { get; set; }

    /// <summary>How many uses the call that returned this record added.</summary>
    public int? UsesIncrementedBy { get; set; }
    public Dictionary<string, string>? CustomData { get; set; }
}
