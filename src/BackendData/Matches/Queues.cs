using RadazUvodarIderezi.Shared.Match;

namespace BackendData;

/// <summary>Where a crew can go. Match configurations take their terms and rewards from here, as the services do.</summary>
public static class Queues
{
    public const string Tutorial = nameof(Tutorial);
    public const string OrionDeathMatch = nameof(OrionDeathMatch);
    public const string OrionTeamDeathMatch = nameof(OrionTeamDeathMatch);
    public const string OrionCashGrab = nameof(OrionCashGrab);
    public const string LockgateCashGrab = nameof(LockgateCashGrab);

    /// <summary>In the first district. The first contract is free, so that nobody is ever too poor to play.</summary>
    private static readonly Contract[] HeistTerms =
    [
        new(Difficulty.Easy, Cost: 0, Payout: 6000, StealthBonus: 0.25f),
        new(Difficulty.Normal, Cost: 1000, Payout: 10000, StealthBonus: 0.25f),
        new(Difficulty.Hard, Cost: 2500, Payout: 15500, StealthBonus: 0.3f),
        new(Difficulty.VeryHard, Cost: 5000, Payout: 24500, StealthBonus: 0.3f),
        new(Difficulty.Vexholm, Cost: 8500, Payout: 41800, StealthBonus: 0.35f),
    ];

    public static IReadOnlyList<MatchQueue> All { get; } =
    [
        Heist("MarketrowHeist", District.WestEnd, new(-60, 20)),
        Heist("LanternArcadeHeist", District.Downtown, new(-20, 5)),
        Heist("TidewaterHeist", District.FoggyBottom, new(-45, -30)),
        Heist("OrreryHouseHeist", District.Shaw, new(5, 40)),
        Heist("GiltStreetHeist", District.Georgetown, new(-75, 45)),
        Heist("QuarterArchiveHeist", District.PennQuarter, new(20, 10)),
        Heist("StampWorksHeist", District.FederalTriangle, new(15, -15)),
        Heist("ApronNineHeist", District.Airport, new(60, -55)),
        Contest(
            OrionCashGrab,
            MatchModeCategory.CashGrab,
            new(-60, 0),
            [new("CA", 8000, 1800), new("XP", 350, 170), new("CP", 80, 40)]
        ),
        Contest(
            LockgateCashGrab,
            MatchModeCategory.CashGrab,
            new(-39, 11),
            [new("CA", 8000, 1800), new("XP", 350, 170), new("CP", 80, 40)]
        ),
        Contest(
            OrionTeamDeathMatch,
            MatchModeCategory.TeamDeathMatch,
            new(-82, 5),
            [new("CA", 7500, 1500), new("XP", 330, 160), new("CP", 75, 35)]
        ),
        Contest(
            OrionDeathMatch,
            MatchModeCategory.DeathMatch,
            new(-80, -14),
            [new("CA", 7500, 1500), new("XP", 330, 160), new("CP", 75, 35)]
        ),
        new(Tutorial, MatchModeCategory.Heist, District.None, Vector2.Zero)
        {
            MaxPlayers = 1,
            Contracts = [new(Difficulty.Tutorial, Payout: 3000)],
            Rewards = [new("XP", 300, 300)],
        },
    ];

    public static MatchQueue? Find(string? name) => All.FirstOrDefault(queue => queue.Name == name);

    /// <summary>The title data from which the game draws its map.</summary>
    internal static object Catalogue =>
        new
        {
            Entries = All.Select(queue => new
            {
                NodeType = queue.IsHeist ? "PvE" : "PvP",
                queue.District,
                MatchmakingQueueName = queue.Name,
                Location = new
                {
                    x = queue.Location.X,
                    y = 0,
                    z = queue.Location.Y,
                },
                IsDebug = queue.District == District.None,
                queue.MaxPlayers,
                PossibleMatchConfigIds = new[] { queue.MatchConfigId },
                AllowSinglePlayerServer = true,
                GiveUpAfterSeconds = 45,
            }),
        };

    /// <summary>The statistics that matches add to; any other keeps the value last reported.</summary>
    internal static object Statistics =>
        from groupId in All.SelectMany(queue => queue.StatisticGroupIds).Distinct()
        from interval in new[] { "Never", "Week" }
        from statistic in new[] { "Win", "Loss", "Profit", "Kill", "Death" }
        select new
        {
            StatisticName = $"{groupId}_{interval}_{statistic}",
            AggregationMethod = "Sum",
            VersionChangeInterval = interval,
        };

    private static MatchQueue Heist(string name, District district, Vector2 location) =>
        new(name, MatchModeCategory.Heist, district, location)
        {
            MaxPlayers = 4,
            Contracts = [.. HeistTerms.Select(terms => Scale(terms, 1 + 0.04 * (int)district))],

            // The consolation is a tenth of an easy contract, or losing on purpose would pay.
            Rewards = [new("XP", 450, 300), new("CP", 110, 80), new("CA", 0, 1000)],
        };

    // A contest can be over in five minutes, and who only stands about loses it: a minute of that must bring less than one
    // of the easiest heist that is won.
    private static MatchQueue Contest(string name, MatchModeCategory mode, Vector2 location, FixedReward[] rewards) =>
        new(name, mode, District.WestEnd, location)
        {
            MaxPlayers = 8,
            Contracts = [new(Difficulty.Easy)],
            Rewards = [new(Safes.TrophyPile, 2, 1), .. rewards],
        };

    private static Contract Scale(Contract terms, double worth) =>
        terms with
        {
            Cost = Rounding.To(100, terms.Cost * worth),
            Payout = Rounding.To(100, terms.Payout * worth),
            CleaningCostPerCivilian = Rounding.To(100, 0.05 * terms.Payout * worth),
        };
}
