using static RadazUvodarIderezi.Shared.Inventory.InventoryRarity;

namespace BackendData;

/// <summary>Safes hold copies of gear and nothing else. A drill is shorter than a match, and costs a gold a minute to skip.</summary>
public static class Safes
{
    /// <summary>The pile that grows with every match between crews, and opens as the safe of the furthest district.</summary>
    public const string TrophyPile = "PvPSafe";
    public const int SharesForATrophy = 3;

    /// <summary>How many safes from heists a player can keep.</summary>
    public const int Slots = 4;

    public static IReadOnlyList<SafeRecipe> Recipes { get; } =
    [
        .. District
            .Airport.GetAllLowerDistricts()
            .SelectMany(district =>
                new[]
                {
                    FromHeist(district, Difficulty.Easy, 10, [(Common, 3)]),
                    FromHeist(district, Difficulty.Normal, 15, [(Common, 3), (Rare, 1)]),
                    FromHeist(district, Difficulty.Hard, 25, [(Common, 2), (Rare, 2)]),
                    FromHeist(district, Difficulty.VeryHard, 40, [(Common, 2), (Rare, 2), (Epic, 1)]),
                    FromHeist(district, Difficulty.Vexholm, 50, [(Common, 2), (Rare, 3), (Epic, 2)]),
                    Trophy($"PvP_{district}", district),
                }
            ),
        Trophy(TrophyPile, District.WestEnd),
        ForSale(SafeType.Bronze, 10, [(Common, 2), (Common, 2), (Common, 2)]),
        ForSale(SafeType.Silver, 20, [(Common, 2), (Rare, 2), (Rare, 2)]),
        ForSale(SafeType.Gold, 50, [(Rare, 2), (Rare, 2), (Epic, 1), (Epic, 1)]),
    ];

    public static IReadOnlyList<SafeInventoryConfig> All { get; } = [.. Recipes.Select(Build)];

    internal static IEnumerable<DropTable> Tables =>
        Recipes.SelectMany(recipe => recipe.Tables, (_, draw) => draw.Table).DistinctBy(table => table.Id);

    public static string HeistSafeId(District district, Difficulty difficulty) => $"PvE_{district}_{difficulty}";

    private static SafeRecipe FromHeist(
        District district,
        Difficulty difficulty,
        int epicPercent,
        (InventoryRarity, int)[] draws
    ) => new(HeistSafeId(district, difficulty), SafeCategory.PVE, (SafeType)difficulty, district, epicPercent, draws);

    private static SafeRecipe Trophy(string id, District district) =>
        new(id, SafeCategory.PVP, SafeType.Pvp, district, 30, [(Common, 2), (Rare, 2)]);

    private static SafeRecipe ForSale(SafeType type, int epicPercent, (InventoryRarity, int)[] draws) =>
        new($"{type}Safe", SafeCategory.Store, type, District.Airport, epicPercent, draws);

    private static SafeInventoryConfig Build(SafeRecipe recipe)
    {
        var safe = new SafeInventoryConfig
        {
            Id = recipe.Id,
            Category = recipe.Category,
            SafeType = recipe.Type,
            MinimumDistrict = recipe.District,
            Commands =
            [
                .. recipe.Tables.Select(draw => new SafeInventoryConfig.DropTableCommand(draw.Table.Id, draw.Copies)),
            ],
            NumDrops = recipe.Draws.Sum(draw => draw.Copies) + 1,
        };
        if (recipe.Category == SafeCategory.PVE)
        {
            safe.DrillTime = TimeSpan.FromMinutes(4 + 2 * (int)recipe.Type);
            // The float nearest to a sixtieth lies above it, which would round every whole minute up to one gold more.
            safe.SkipDrillGoldPerSecond = MathF.BitDecrement(1f / 60);
            (safe.MaxAmount, safe.MaxAmountKey) = (Slots, "PVE");
            safe.DefaultComponents = Components.Of(DrillableComponent.Default());
        }
        else if (recipe.Id == TrophyPile)
        {
            safe.DefaultComponents = Components.Of(
                new MinimumUsesToOpenComponent { MinimumUses = { Value = SharesForATrophy } },
                new ProxySafeComponent { ProxySafeIdFormat = "PvP_{district}" }
            );
        }

        return safe;
    }
}
