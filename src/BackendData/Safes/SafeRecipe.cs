namespace BackendData;

/// <summary>What a safe holds: draws that are sure, and one last copy that is rare or, by chance, epic.</summary>
public sealed record SafeRecipe(
    string Id,
    SafeCategory Category,
    SafeType Type,
    District District,
    int EpicPercent,
    IReadOnlyList<(InventoryRarity Rarity, int Copies)> Draws
)
{
    public bool HasEpics => DropTables.ItemsOf(InventoryRarity.Epic, District).Any();

    internal IEnumerable<(DropTable Table, int Copies)> Tables =>
        [
            .. Draws.Select(draw => (DropTables.Even(Available(draw.Rarity), District), draw.Copies)),
            HasEpics
                ? (DropTables.Chance(EpicPercent, District), 0)
                : (DropTables.Even(InventoryRarity.Rare, District), 1),
        ];

    /// <summary>The first districts have no epic gear: there an epic draw gives something rare.</summary>
    public InventoryRarity Available(InventoryRarity rarity) =>
        rarity == InventoryRarity.Epic && !HasEpics ? InventoryRarity.Rare : rarity;
}
