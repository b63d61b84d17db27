namespace BackendData;

/// <summary>Within a rarity every item is equally likely, so that a safe's odds fit in one sentence.</summary>
internal static class DropTables
{
    public static IEnumerable<InventoryConfig> ItemsOf(InventoryRarity rarity, District district) =>
        Gear.All.Where(item => item.Rarity == rarity && item.MinimumDistrict <= district);

    public static DropTable Even(InventoryRarity rarity, District district) =>
        Mix($"Gear_{rarity}_{district}", district, (rarity, 1));

    public static DropTable Chance(int epicPercent, District district) =>
        Mix(
            $"Chance{epicPercent}_{district}",
            district,
            (InventoryRarity.Rare, 1 - epicPercent / 100.0),
            (InventoryRarity.Epic, epicPercent / 100.0)
        );

    private static DropTable Mix(string id, District district, params (InventoryRarity Rarity, double Share)[] shares)
    {
        List<(string Id, float From)> entries = [];
        var from = 0.0;
        foreach (var (rarity, share) in shares)
        {
            var items = ItemsOf(rarity, district).ToList();
            entries.AddRange(
                items.Select((item, index) => (item.Id.Value!, (float)(from + share * index / items.Count)))
            );
            from += share;
        }

        return new()
        {
            Id = id,
            District = district,
            Rarity = shares[0].Rarity,
            ItemIds = [.. entries.Select(entry => entry.Id)],
            CumulativeWeights = [.. entries.Select(entry => entry.From)],
            DropRates = [.. entries.Select(_ => 1f)],
        };
    }
}
