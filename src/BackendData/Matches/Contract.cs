namespace BackendData;

/// <summary>The terms of one difficulty of a queue, in cash. The services pay no match more than they allow.</summary>
public sealed record Contract(Difficulty Difficulty, int Cost = 0, int Payout = 0, float StealthBonus = 0)
{
    public int CleaningCostPerCivilian { get; init; }

    /// <summary>What all the bonus loot of a level may be worth together.</summary>
    public int MaxBonusLoot => Payout;

    /// <summary>Everything taken, unseen, and nobody hurt.</summary>
    public int MaxPayout => Payout + MaxBonusLoot + (int)MathF.Ceiling(StealthBonus * (Payout + MaxBonusLoot));
}
