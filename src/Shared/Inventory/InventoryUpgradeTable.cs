namespace RadazUvodarIderezi.Shared.Inventory;

/// <summary>What the next level of an item costs and gives, by rarity.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class InventoryUpgradeTable : IRequireData
{
    [JsonProperty]
    public Entry[] Entries
    {
        get;
        set => field = value ?? [];
    } = [];

    public DataSource Source => DataSource.PlayFabTitleData;

    /// <summary>The price of going from <paramref name="level"/> to the next; false at the last level.</summary>
    public bool TryGetUpgradeData(InventoryConfig config, int level, out LevelEntry entry)
    {
        var levels = Array.Find(Entries, row => row.Rarity == config.Rarity).Levels ?? [];
        var exists = (uint)level < (uint)levels.Length;
        entry = exists ? levels[level] : default;
        return exists;
    }

    /// <summary>How many further copies the levels of an owned item can take; null for what has no levels.</summary>
    public int? CopiesOfUse(InventoryInstance item) =>
        item.TryGetComponent<UpgradableInventoryComponent>(out var upgradable)
            ? Math.Max(0, CopiesFrom(upgradable.Level.Value, item.Config.Rarity) + 1 - item.RemainingUses.Value)
            : null;

    private int CopiesFrom(int level, InventoryRarity rarity) =>
        (Array.Find(Entries, row => row.Rarity == rarity).Levels ?? [])
            .Skip(level)
            .Sum(next => next.DuplicatesRequired);

    public record struct Entry(InventoryRarity Rarity, LevelEntry[] Levels);

    public record struct LevelEntry(
        [property: JsonProperty("Dupes")] int DuplicatesRequired,
        [property: JsonProperty("Cash")] int CashRequired,
        [property: JsonProperty("Xp")] int XpGranted
    );
}
