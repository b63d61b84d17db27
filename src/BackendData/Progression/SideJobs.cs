using RadazUvodarIderezi.Shared.Match;
using RadazUvodarIderezi.Shared.SideJobs;
using static RadazUvodarIderezi.Shared.SideJobs.SideJobCategory;

namespace BackendData;

/// <summary>
/// A slot draws from the jobs whose id begins with its source, and pays their reward in its currency. Slots refill after
/// days, not hours: two evenings a week see them all.
/// </summary>
public static class SideJobs
{
    private static readonly SideJobConfig[] Jobs =
    [
        Job("Crew_Finish", Match, "CompleteMatchJob", 2, 350),
        Job("Crew_Win", Match, "WinMatchJob", 1, 350),
        Job("Crew_Officers", Kills, "KillJob", 60, 350),
        Job("Crew_Heads", Kills, "HeadshotKillJob", 15, 350),
        Job("Crew_Haul", Loot, "SecureLootJob", 200, 350),
        Job("Crew_Lift", Crew, "ReviveJob", 2, 350),
        Job("Crew_Trade", Character, "ClassAbilityJob", 8, 350),
        Job("Crew_Throw", Throwable, "ThrowableJob", 8, 350),
        Job("Crew_Spot", Crew, "SpotJob", 20, 350),
        Job("Crew_Sidearm", Weapon, "KillJob", 12, 350) with
        {
            FirearmCategories = [FirearmCategory.Pistol],
        },
        Job("Crew_Doors", Crew, "DoorJob", 6, 350),
        Job("Crew_Flash", Throwable, "ThrowableJob", 6, 350) with
        {
            ThrowableShortIds = ["FlashTin"],
        },
        Job("Season_Finish", Match, "CompleteMatchJob", 4, 300),
        Job("Season_Win", Match, "WinMatchJob", 2, 300),
        Job("Season_Harm", Kills, "DealDamageJob", 40000, 300),
        Job("Season_Haul", Loot, "SecureLootJob", 400, 300),
        Job("Season_Close", Weapon, "KillJob", 40, 300) with
        {
            FirearmCategories = [FirearmCategory.Shotgun, FirearmCategory.Smg],
        },
        Job("Season_Far", Weapon, "KillJob", 40, 300) with
        {
            FirearmCategories = [FirearmCategory.Assault, FirearmCategory.Sniper],
        },
        Job("Season_Front", Character, "KillJob", 70, 300) with
        {
            CharacterCategories = [CharacterCategory.Enforcer, CharacterCategory.Ghost],
        },
        Job("Season_Back", Character, "ClassAbilityJob", 12, 300) with
        {
            CharacterCategories = [CharacterCategory.Mastermind, CharacterCategory.Technician],
        },
        Job("Season_Rivals", Match, "CompleteMatchJob", 2, 300) with
        {
            MatchModeCategories =
            [
                MatchModeCategory.DeathMatch,
                MatchModeCategory.TeamDeathMatch,
                MatchModeCategory.CashGrab,
            ],
        },
        Job("Season_Hits", Weapon, "HitJob", 800, 300),
        Job("Season_Drover", Weapon, "KillJob", 50, 300) with
        {
            FirearmShortIds = ["Drover"],
        },
        Job("Season_Tavrin", Match, "CompleteMatchJob", 3, 300) with
        {
            CharacterShortIds = ["Tavrin"],
        },
        Job("Bullion_Win", Match, "WinMatchJob", 4, 30),
        Job("Bullion_Haul", Loot, "SecureLootJob", 700, 30),
        Job("Bullion_Lift", Crew, "ReviveJob", 5, 30),
        Job("Till_Finish", Match, "CompleteMatchJob", 5, 8000),
        Job("Till_Hard", Match, "WinMatchJob", 2, 12000) with
        {
            Difficulties = [Difficulty.Hard, Difficulty.VeryHard, Difficulty.Vexholm],
        },
        Job("Till_Officers", Kills, "KillJob", 200, 8000),
        Job("Till_WestEnd", Match, "WinMatchJob", 4, 8000) with
        {
            Districts = [District.WestEnd],
        },
        Job("Till_Trust", Match, "WinMatchJob", 2, 8000) with
        {
            MatchConfigShortIds = ["MarketrowHeistMatch"],
        },
    ];

    public static IReadOnlyList<SideJobConfig> All { get; } =
    [.. Jobs.Select((job, index) => job with { Index = index })];

    internal static SideJobInventoryConfig Item =>
        new() { Id = InventoryConfigConstants.DefaultSideJobId, MinimumDistrict = District.None };

    internal static SideJobSlot[] CrewSlots => [.. Slots(3, "SIDE_JOBS_CREW", "Crew", CurrencyCode.XP, days: 2)];

    internal static SideJobSlot[] SeasonSlots =>
        [
            .. Slots(3, "SIDE_JOBS_SEASON", "Season", CurrencyCode.CP, days: 4),
            .. Slots(1, "SIDE_JOBS_WEEK", "Bullion", CurrencyCode.GO, days: 7),
            .. Slots(1, "SIDE_JOBS_WEEK", "Till", CurrencyCode.CA, days: 7),
        ];

    private static SideJobConfig Job(string id, SideJobCategory category, string behaviour, int required, int reward) =>
        new()
        {
            Id = id,
            SideJobCategory = category,
            SideJobBehaviourId = behaviour,
            RequiredEvents = required,
            RewardCount = reward,
        };

    private static IEnumerable<SideJobSlot> Slots(
        int count,
        string heading,
        string source,
        CurrencyCode reward,
        int days
    ) =>
        Enumerable
            .Range(0, count)
            .Select(_ => new SideJobSlot
            {
                Category = heading,
                SourceId = source,
                RewardId = reward.ToString(),
                MaxLevel = int.MaxValue,
                DisplayExpiryTime = true,
                EndTimeFactor = 1,
                DurationFactor = (float)(TimeSpan.FromDays(days) / (Season.Closes - Season.Opens)),
            });
}
