namespace RadazUvodarIderezi.Shared.Inventory;

/// <summary>A safe: how long it is drilled, and what it drops.</summary>
public sealed class SafeInventoryConfig : InventoryConfig, IHaveCategory<SafeCategory>
{
    [JsonProperty]
    public DropTableCommand[] Commands
    {
        get;
        set => field = value ?? [];
    } = [];

    [JsonProperty]
    public int NumDrops { get; set; }

    [JsonProperty]
    public SafeCategory Category { get; set; }

    [JsonProperty]
    public SafeType SafeType { get; set; }

    [JsonProperty]
    public TimeSpan DrillTime { get; set; }

    [JsonProperty]
    public float SkipDrillGoldPerSecond { get; set; }

    public override string NotificationPipPath =>
        InventoryNotificationPipPaths.GetNotificationPipPath("Safe", Category, Id);

    public int GetSkipDrillGoldCost(double secondsRemaining) =>
        secondsRemaining <= 0 ? 0 : (int)Math.Ceiling(SkipDrillGoldPerSecond * secondsRemaining);

    public IEnumerable<string> GetDropTableIds() => Commands.Select(command => command.Id);

    /// <summary>For each rarity: the id and district of its last command, and the sum of its guaranteed drops.</summary>
    public Dictionary<InventoryRarity, DropTableInfo> GetDropTableInfoFromSafeInventoryConfig(
        DropTableCatalogue dropTableCatalog,
        InventoryConfigLookup inventoryConfigLookup,
        ILogger logger
    )
    {
        Dictionary<InventoryRarity, DropTableInfo> infos = [];
        foreach (var (id, guaranteed) in Commands)
        {
            if (dropTableCatalog.TryGetDropTable(id, out var table))
            {
                Add(table.District, table.Rarity);
            }
            else if (inventoryConfigLookup.TryGetInventoryConfig(id, out var config))
            {
                Add(config.MinimumDistrict, config.Rarity);
            }
            else
            {
                logger.LogError("Unknown DropTableCommand id: {Id}", id);
            }

            void Add(District district, InventoryRarity rarity) =>
                infos[rarity] = new(id, district, rarity, infos.GetValueOrDefault(rarity).GuaranteedDrops + guaranteed);
        }

        return infos;
    }

    /// <summary>One draw from a table, or an item itself; without guaranteed drops the entry's rate gives the count.</summary>
    [Serializable]
    public record struct DropTableCommand(string Id, int GuaranteedDrops);

    public readonly record struct DropTableInfo(
        string Id,
        District District,
        InventoryRarity Rarity,
        int GuaranteedDrops
    );
}
