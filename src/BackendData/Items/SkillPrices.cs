namespace BackendData;

/// <summary>The shape that every skill tree has: branches of one skill on each tier, their bits branch by branch.</summary>
public static class SkillPrices
{
    public const int Branches = 3;

    public static IReadOnlyList<Tier> Tiers { get; } = [new(1, 3, 0), new(2, 5, 2), new(4, 8, 5), new(6, 12, 10)];

    /// <summary>The aced cost is the whole price of an aced skill; a tier opens when enough is spent in the tree.</summary>
    public readonly record struct Tier(int Cost, int AcedCost, int PointsRequired);
}
