/*
 * Builds the configuration of each playable match from its queue, its map and its mode. Heists go
 * through Job, which pairs the queue's contracts with its goals to make one level per difficulty,
 * and stops at the shorter of the two lists. Contests go through Contest, which makes a single
 * level; the tutorial puts its own together. All end in Config, which looks the queue up again by
 * name and derives players, hero, icon and starting mode from it. The entries take a builder, and
 * a queue's name must be the same in all the tables that it keys.
 */
using BackendData;
using Content.Baking;
using Content.Heist;
using Content.Levels;
using Content.Simulation;
using Content.Ui;
using Engine.Net;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Heist;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Shared.Match;
using RadazUvodarIderezi.Shared.Progression;
using RadazUvodarIderezi.Shared.Utils;

namespace Content.Matches;

/// <summary>The matches that can be played. Each is named as its queue's <see cref="MatchQueue.MatchConfigId"/>.</summary>
[Package("Match")]
internal static class MatchConfigs
{
    /// <summary>
    /// In seconds, so 480; Job multiplies its minutes by 60 to reach the same unit.
    /// </summary>
    private const int ContestSeconds = 8 * 60;

    /// <summary>
    /// Goes round Job, so it gets no rungs and no time limit of its own. The objectives come from
    /// the tutorial's story, and WithOneSquad replaces the usual assaults with 4 tickets and the
    /// tutorial roster.
    /// </summary>
    public static Entry<MatchConfigAsset> TutorialMatch { get; } =
        new(() =>
            Config(
                Queues.Tutorial,
                MatchModes.TutorialHeistMatchMode,
                new("MAP_LANTERN_LOANS", Tutorial.Plan, Tutorial.Level, Tutorial.SetPieces),
                [
                    (
                        Terms(Queues.Find(Queues.Tutorial)!.Contracts[0]) with
                        {
                            LevelObjectives = TutorialStory.Objectives.Configs,
                            DescriptionKey = "MODE_TUTORIAL",
                        }
                    ).WithOneSquad(),
                ]
            )
        );

    /// <summary>
    /// With no evening named, the set pieces are made from the whole plan, and the house's own
    /// description and empty list of extra steps stand.
    /// </summary>
    public static Entry<MatchConfigAsset> MarketrowHeistMatch { get; } = new(() => Job("MarketrowHeist", Trust));

    /// <summary>
    /// The house is the auction's with another text and extra steps, so plan, level and music stay
    /// shared. The name after it narrows the plan to this contract's pieces.
    /// </summary>
    public static Entry<MatchConfigAsset> LanternArcadeHeistMatch { get; } =
        new(() =>
            Job(
                "LanternArcadeHeist",
                Auction with
                {
                    Description = "MODE_LANTERN_ARCADE",
                    Own = CornerholdStory.LanternArcade,
                },
                "early closing"
            )
        );

    /// <summary>
    /// The names go to the plan's On and must match what the plan calls its pieces. The rungs are
    /// still worked out from the full plan.
    /// </summary>
    public static Entry<MatchConfigAsset> TidewaterHeistMatch { get; } =
        new(() => Job("TidewaterHeist", Quarry, "strike", "flooded drain"));

    /// <summary>
    /// Own goes to the house's objectives together with the goal of each difficulty, so these steps
    /// are offered at all of them.
    /// </summary>
    public static Entry<MatchConfigAsset> OrreryHouseHeistMatch { get; } =
        new(() =>
            Job(
                "OrreryHouseHeist",
                Trust with
                {
                    Description = "MODE_ORRERY_HOUSE",
                    Own = MarketrowStory.OrreryHouse,
                },
                "necklace wanted",
                "the necklace",
                "her bodyguard",
                "door ajar"
            )
        );

    public static Entry<MatchConfigAsset> GiltStreetHeistMatch { get; } =
        new(() => Job("GiltStreetHeist", Auction, "the sale"));

    public static Entry<MatchConfigAsset> QuarterArchiveHeistMatch { get; } =
        new(() =>
            Job(
                "QuarterArchiveHeist",
                Trust with
                {
                    Description = "MODE_QUARTER_ARCHIVE",
                    Own = MarketrowStory.QuarterArchive,
                },
                "files wanted",
                "the files",
                "guard for the files",
                "door ajar"
            )
        );

    /// <summary>
    /// Shares the quarry's music too: a house changed by "with" keeps what isn't named.
    /// </summary>
    public static Entry<MatchConfigAsset> StampWorksHeistMatch { get; } =
        new(() =>
            Job(
                "StampWorksHeist",
                Quarry with
                {
                    Description = "MODE_STAMP_WORKS",
                    Own = GranitevaultStory.StampWorks,
                },
                "night shift",
                "the press"
            )
        );

    public static Entry<MatchConfigAsset> ApronNineHeistMatch { get; } =
        new(() =>
            Job(
                "ApronNineHeist",
                Auction with
                {
                    Description = "MODE_APRON_NINE",
                    Own = CornerholdStory.ApronNine,
                },
                "money wanted",
                "high water"
            )
        );

    /// <summary>
    /// The queue's name and the mode are passed separately and must agree: the set pieces, icon and
    /// hero follow the queue's mode, while the rules come from the mode's object.
    /// </summary>
    public static Entry<MatchConfigAsset> OrionDeathMatch { get; } =
        new(() => OrionContest(Queues.OrionDeathMatch, MatchModes.DeathMatchMode));

    public static Entry<MatchConfigAsset> OrionTeamDeathMatch { get; } =
        new(() => OrionContest(Queues.OrionTeamDeathMatch, MatchModes.TeamDeathMatchMode));

    public static Entry<MatchConfigAsset> OrionCashGrabMatch { get; } =
        new(() => OrionContest(Queues.OrionCashGrab, MatchModes.CashGrabMode));

    /// <summary>
    /// The category for the set pieces is written out here rather than read from the queue, so it
    /// has to change together with the queue's mode.
    /// </summary>
    public static Entry<MatchConfigAsset> LockgateCashGrabMatch { get; } =
        new(() =>
            Contest(
                Queues.LockgateCashGrab,
                MatchModes.CashGrabMode,
                new("MAP_LOCKGATE", Lockgate.Plan, Lockgate.Level, Lockgate.SetPiecesIn(MatchModeCategory.CashGrab))
            )
        );

    /// <summary>
    /// Without a music name the prefix is empty, so the moods are the common ones, such as
    /// "StealthIntro".
    /// </summary>
    private static House Trust =>
        new("MAP_MARKETROW", "MODE_MARKETROW", Marketrow.Plan, Marketrow.Level, MarketrowStory.ObjectivesFor);
    /// <summary>
    /// "Auction" is put before the moods' names, which gives "AuctionStealthIntro" and
    /// "AuctionStealthLoop"; tracks with these names are needed.
    /// </summary>
    private static House Auction =>
        new(
            "MAP_CORNERHOLD",
            "MODE_GILT_STREET",
            Cornerhold.Plan,
            Cornerhold.Level,
            CornerholdStory.ObjectivesFor,
            "Auction"
        );
    private static House Quarry =>
        new(
            "MAP_GRANITEVAULT",
            "MODE_TIDEWATER",
            Granitevault.Plan,
            Granitevault.Level,
            GranitevaultStory.ObjectivesFor,
            "Quarry"
        );

    /// <summary>A contract for a crew.</summary>
    /// <param name="queue">Whose terms it has.</param>
    /// <param name="house">Where it is.</param>
    /// <param name="evening">The pieces of the plan that this contract is about, and bags of which it has one; without any it is drawn. From Hard on one more is.</param>
    private static MatchConfigAsset Job(string queue, House house, params string[] evening) =>
        Config(
            queue,
            MatchModes.HeistMatchMode,
            new(
                house.Name,
                house.Plan,
                house.Level,
                PlanSetPieces.Of(evening is [] ? house.Plan : house.Plan.On(evening)).WithRungs(queue, house.Plan),
                house.Music
            ),
            [
                .. Queues
                    .Find(queue)!
                    .Contracts.Zip(
                        Rungs.GoalsOf(queue),
                        (contract, goal) =>
                            (
                                Terms(contract) with
                                {
                                    LevelObjectives = house.Objectives(goal, house.Own),
                                    TimeLimitInSeconds = 60 * MinutesFor(contract.Difficulty),
                                    OvertimeSeconds = 120,
                                    DescriptionKey = house.Description,
                                }
                            ).WithAssaults()
                    ),
            ]
        );

    /// <summary>
    /// Takes the set pieces from the queue's mode, so one plan and one level serve three kinds of
    /// contest.
    /// </summary>
    private static MatchConfigAsset OrionContest(string queue, Entry<NetworkObject> mode) =>
        Contest(queue, mode, new("MAP_ORION", Orion.Plan, Orion.Level, Orion.SetPiecesIn(Queues.Find(queue)!.Mode)));

    /// <summary>It has one difficulty, so that all who look for it find each other.</summary>
    private static MatchConfigAsset Contest(string name, Entry<NetworkObject> mode, Map map)
    {
        // The name must belong to a known queue with at least one contract; the first one supplies
        // the terms and any others are ignored.
        var queue = Queues.Find(name)!;
        // The payout is what a win earns in the CA currency, replacing the contract's own. First
        // throws if the queue has no such reward. The description is read from the mode's
        // MatchMode component, so the mode's object has to be built by now.
        var terms = Terms(queue.Contracts[0]) with
        {
            ContractPayout = queue.Rewards.First(reward => reward.ItemId == CurrencyCode.CA.ToString()).Win,
            TimeLimitInSeconds = ContestSeconds,
            IsPvp = true,
            DescriptionKey = mode.Value.SceneObject.Require<MatchMode>().MatchModeDescription,
        };
        return Config(name, mode, map, [terms]);
    }

    /// <summary>More is asked on harder nights, so they take longer.</summary>
    private static int MinutesFor(Difficulty difficulty) =>
        difficulty switch
        {
            Difficulty.Easy => 15,
            Difficulty.Normal => 16,
            Difficulty.Hard => 18,
            Difficulty.VeryHard => 20,
            _ => 22,
        };

    /// <summary>
    /// Copies just what a contract states. Objectives, time limit and description are left for the
    /// callers to add by "with", and police settings for WithOneSquad or WithAssaults.
    /// </summary>
    private static LevelConfig Terms(Contract contract) =>
        new()
        {
            Difficulty = contract.Difficulty,
            ContractCost = contract.Cost,
            ContractPayout = contract.Payout,
            CleaningCostPerCivilian = contract.CleaningCostPerCivilian,
            StealthBonus = contract.StealthBonus,
        };

    /// <summary>
    /// Expects finished levels and adds what they have in common. The map's music counts for heists
    /// only; other queues get an empty set of phases.
    /// </summary>
    private static MatchConfigAsset Config(
        string queueName,
        Entry<NetworkObject> mode,
        Map map,
        List<LevelConfig> levels
    )
    {
        // The same name also picks the photo, so a new queue needs an entry in MatchPhotos.All or
        // building its match fails.
        var queue = Queues.Find(queueName)!;
        // A limit of one player decides two things together: the match is single-player and its
        // hero is spawned on demand. With 4 players it is neither. Exactly one of casing and loud
        // mode is set, since both follow from whether the queue is a heist.
        return new()
        {
            MatchConfig = new()
            {
                Scene = map.Level.Reference,
                SetPieceConfigJson = new(map.SetPieces.ToJson()),
                MapName = map.Name,
                MapImage = MatchPhotos.All[queueName].Value,
                MapPlan = Blueprint.Of(map.Plan),
                MatchIcon = queue.Mode switch
                {
                    MatchModeCategory.DeathMatch => Icons.Skull,
                    MatchModeCategory.TeamDeathMatch => Icons.Crew,
                    MatchModeCategory.CashGrab => Icons.Safe,
                    _ => Icons.Mask,
                },
                MatchName = queue.Name,
                MatchModeCategory = queue.Mode,
                MatchModeTemplate = mode.Reference,
                LevelConfigAsset = new()
                {
                    LevelConfigs = levels,
                    PhaseMusicConfig = queue.IsHeist ? Assaults.MusicOf(map.Music) : [],
                },
                HeroCharacterTemplate = HeroOf(queue).Reference,
                HeroCharacterSpawnMode =
                    queue.MaxPlayers == 1
                        ? HeroCharacterSpawnMode.SpawnOnDemand
                        : HeroCharacterSpawnMode.SpawnOnInitialize,
                MaxHeroes = queue.MaxPlayers,
                IsSinglePlayer = queue.MaxPlayers == 1,
                StatisticGroupIds = [.. queue.StatisticGroupIds],
                StartInCasingMode = queue.IsHeist,
                StartInLoudMode = !queue.IsHeist,
            },
        };
    }

    /// <summary>
    /// The order of the tests matters. The tutorial is recognised by name before heists in general,
    /// or it could get the ordinary hero. Team deathmatch and cash grab fall through to Challenger
    /// unless their queue counts as a heist; only plain deathmatch gets Contestant.
    /// </summary>
    private static Entry<NetworkObject> HeroOf(MatchQueue queue) =>
        queue.Mode == MatchModeCategory.DeathMatch ? Heroes.Contestant
        : queue.Name == Queues.Tutorial ? Heroes.Beginner
        : queue.IsHeist ? Heroes.Hero
        : Heroes.Challenger;

    /// <param name="Name">A text key.</param>
    /// <param name="Music">See <see cref="Assaults.MusicOf"/>.</param>
    private sealed record Map(
        string Name,
        LevelPlan Plan,
        Entry<SceneObject> Level,
        SetPieceConfigData SetPieces,
        string Music = ""
    );

    /// <param name="Name">A text key, as is <see cref="Description"/>.</param>
    private sealed record House(
        string Name,
        string Description,
        LevelPlan Plan,
        Entry<SceneObject> Level,
        Func<int, Objective[], List<LevelConfig.LevelObjectiveConfig>> Objectives,
        string Music = ""
    )
    {
        /// <summary>The steps of the contract that are not those of every night there.</summary>
        public Objective[] Own { get; init; } = [];
    }
}
