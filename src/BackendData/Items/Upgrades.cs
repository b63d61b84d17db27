namespace BackendData;

/// <summary>What the levels of gear cost. A rarer item asks for fewer copies and more cash.</summary>
public static class Upgrades
{
    /// <summary>The highest level; players see it as one more.</summary>
    public const int MaxLevel = 9;

    private static readonly int[] CashForRare = [800, 1600, 3200, 5600, 9000, 14000, 21000, 30000, 40000];

    public static InventoryUpgradeTable Table { get; } =
        new()
        {
            Entries =
            [
                Ladder(InventoryRarity.Common, 0.7, copies: [1, 1, 2, 3, 4, 5, 7, 8, 9]),
                Ladder(InventoryRarity.Rare, 1.0, copies: [1, 1, 2, 3, 4, 5, 6, 7, 8]),
                Ladder(InventoryRarity.Epic, 1.4, copies: [1, 1, 1, 2, 2, 3, 3, 4, 5]),
                Ladder(InventoryRarity.Legendary, 1.8, copies: [1, 1, 1, 1, 2, 2, 2, 3, 3]),
                Ladder(InventoryRarity.Mythic, 2.2, copies: [1, 1, 1, 1, 1, 1, 1, 1, 1]),
            ],
        };

    private static InventoryUpgradeTable.Entry Ladder(InventoryRarity rarity, double factor, int[] copies) =>
        new(rarity, [.. CashForRare.Select(cash => cash * factor).Zip(copies, Step)]);

    private static InventoryUpgradeTable.LevelEntry Step(double cash, int copies) =>
        new(copies, Rounding.To(100, cash), 40 + Rounding.To(10, cash / 50));
}
