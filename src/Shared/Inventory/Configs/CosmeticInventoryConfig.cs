namespace RadazUvodarIderezi;

/// <summary>A mask, suit, pair of gloves or bag. The catalogue names this kind by its namespace, so it must stay there.</summary>
public sealed class CosmeticInventoryConfig : InventoryConfig, IHaveCategory<CosmeticCategory>
{
    [JsonProperty("Category")]
    public CosmeticCategory CosmeticCategory { get; set; }

    public CosmeticCategory Category => CosmeticCategory;

    /// <summary>Who can wear it.</summary>
    [JsonProperty]
    public HashSet<Heister> CosmeticEquipFlags
    {
        get;
        set => field = value ?? [];
    } = [];

    public override string NotificationPipPath =>
        InventoryNotificationPipPaths.GetNotificationPipPath<CosmeticInventoryConfig>(Category, Id);

    public bool IsItemCompatible(Heister heister) => CosmeticEquipFlags.Contains(heister);
}
