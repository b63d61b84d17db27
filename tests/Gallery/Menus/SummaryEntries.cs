using Backend.ProfilesModels;
using BackendData;
using Content.Matches;
using Engine.Async;
using Engine.Net;
using Engine.Reactive;
using Gallery.Heist;
using RadazUvodarIderezi.Scripts.App;
using RadazUvodarIderezi.Scripts.Heist;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.PlayFab;
using RadazUvodarIderezi.Scripts.Progression;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Shared.DataTransferObjects;
using RadazUvodarIderezi.Shared.Inventory;
using Support;

namespace Gallery.Menus;

internal static class SummaryEntries
{
    private static readonly NetworkTeamId Ours = new(3),
        Theirs = new(4);

    [GalleryEntry(At = 3)]
    public static Task SummaryOfAHeist(Stage stage) =>
        Show(
            stage,
            new()
            {
                MatchConfig = MatchConfigs.MarketrowHeistMatch.Value.MatchConfig,
                LevelConfig = MatchConfigs.MarketrowHeistMatch.Value.MatchConfig.LevelConfigAsset.LevelConfigs[1],
                LocalPlayerMatchOutcome = MatchOutcome.Victory,
                Payout = new(1000, 10_000, 2500, 500, 0.25f),
                MatchResults = new() { Duration = 247 },
            },
            ["KILLS", "DOWNS", "REVIVES", "DEATHS", "CIVILIANS"],
            [
                ("Nightjar", [23, 0, 1, 0, 0]),
                ("Mrs Marlinspike", [17, 2, 0, 0, 3]),
                ("夜鷹", [9, 1, 3, 0, 0]),
                ("Bram", [4, 2, 0, 1, 1]),
            ]
        );

    /// <summary>Nobody else came along, and nothing was earned.</summary>
    [GalleryEntry(At = 3)]
    public static Task SummaryOfADefeat(Stage stage) =>
        Show(
            stage,
            new()
            {
                MatchConfig = MatchConfigs.MarketrowHeistMatch.Value.MatchConfig,
                LevelConfig = MatchConfigs.MarketrowHeistMatch.Value.MatchConfig.LevelConfigAsset.LevelConfigs[^1],
                LocalPlayerMatchOutcome = MatchOutcome.Defeat,
                Payout = new(5000, 0, 1200, 2500, 0),
                Reputation = 300,
                Consolation = 1000,
                MatchResults = new() { Duration = 1147 },
            },
            ["KILLS", "DOWNS", "REVIVES", "DEATHS", "CIVILIANS"],
            [("Nightjar", [23, 0, 1, 0, 5])]
        );

    [GalleryEntry(At = 3)]
    public static Task SummaryOfATeamDeathMatch(Stage stage) =>
        Show(
            stage,
            new()
            {
                MatchConfig = MatchConfigs.OrionTeamDeathMatch.Value.MatchConfig,
                LocalPlayerTeam = Ours,
                MatchResults = new() { Duration = 431, TeamScoreLookup = { [Ours] = 34, [Theirs] = 40 } },
            },
            ["KILLS", "DEATHS"],
            [("Nightjar", [14, 9]), ("Mrs Marlinspike", [9, 11]), ("夜鷹", [7, 8]), ("Bram", [4, 12])],
            [("Коростель", [17, 6]), ("Tallow", [11, 9]), ("Quince", [8, 10]), ("Pim", [4, 9])]
        );

    /// <summary>The game itself, from the end of the tutorial on.</summary>
    [GalleryEntry(At = 3)]
    public static async Task SummaryOfTheTutorial(Stage stage)
    {
        var hero = await LiveMatch.Enter(stage, Queues.Tutorial);
        foreach (var objective in hero.Require<NetworkObject>().Runner.GetAllBehaviours(new List<LevelObjective>()))
        {
            objective._eventTracker?.OnGenericGameEventTrackerValueChange(1000);
        }

        await Frame.Until(() =>
            stage.Application.Scenes.FindFirst<MatchSummaryPresenter>() is { IsActiveAndEnabled: true }
        );
    }

    /// <summary>What a match has added to the player's side jobs, one of which it has completed.</summary>
    [GalleryEntry(At = 3)]
    public static async Task SummaryOfSideJobs(Stage stage)
    {
        Action? play = null;
        var menus = await stage.OpenMenus(
            "SideJobProgress",
            (services, player) =>
            {
                PutJobs(services, player, ("Crew_Officers", 12, 60), ("Crew_Sidearm", 8, 12), ("Till_Hard", 0, 2));
                play = () =>
                    PutJobs(services, player, ("Crew_Officers", 35, 60), ("Crew_Sidearm", 12, 12), ("Till_Hard", 1, 2));
            }
        );
        play!();
        var update = await menus.Resolve<PlayFabInventoryFacade>().GetInventoryUpdate();
        menus
            .Resolve<UiGraphRoot>()
            .GetUIView("SideJobProgress")
            .SceneObject.Require<SideJobProgressPresenter>()
            .Bind(new PostMatchPresentationModel(new(), update));

        static void PutJobs(TestServices services, string player, params (string Id, int Count, int Required)[] jobs) =>
            services.Inside(
                player,
                call =>
                {
                    var held = call.Player.Items.AllOf(InventoryConfigConstants.DefaultSideJobId.Value!);
                    foreach (var (index, (id, count, required)) in jobs.Index())
                    {
                        call.Player.Items.Put(
                            new()
                            {
                                ItemId = InventoryConfigConstants.DefaultSideJobId.Value!,
                                ItemInstanceId = index < held.Count ? held[index].ItemInstanceId : "",
                                CustomData = new()
                                {
                                    ["SideJob"] = $$"""{"Config":"{{id}}","Reward":"CA","RewardCount":1500}""",
                                    ["Guid"] = $$"""{"Guid":"{{id}}"}""",
                                    ["Tracker"] = $$"""{"Count":{{count}},"Required":{{required}}}""",
                                    ["Expirable"] = """{"Expiry":"2100-01-01T00:00:00Z"}""",
                                },
                            }
                        );
                    }

                    return 0;
                }
            );
    }

    private static async Task Show(
        Stage stage,
        MatchSummaryModel summary,
        string[] headers,
        params (string, int[])[][] crews
    )
    {
        var menus = await stage.OpenMenus(
            "MatchSummary",
            (services, player) => services.Grant(player, ("PvE_WestEnd_Normal", 1), ("PvPSafe", 3))
        );
        var profiles = menus.Resolve<PlayFabProfileFacade>();
        var own = menus.Resolve<GlobalModel>().LocalPlayerProfileModel.Value!.Entity;
        summary.Scoreboards = new ReactiveCollection<ScoreboardModel>(
            crews.Select((crew, index) => Board(profiles, headers, crew, index == 0 ? own : null))
        );
        menus
            .Resolve<UiGraphRoot>()
            .GetUIView("MatchSummary")
            .SceneObject.Require<MatchSummaryPresenter>()
            .Bind(new PostMatchPresentationModel(summary, InventoryUpdate.Create()));
    }

    private static ScoreboardModel Board(
        PlayFabProfileFacade profiles,
        string[] headers,
        (string Name, int[] Scores)[] crew,
        CommonEntityKey? own
    )
    {
        var columns = headers
            .Select((header, index) => new ScoreboardColumnModel<int>($"SCOREBOARD_HEADER_{header}", index))
            .ToList();
        var board = new ScoreboardModel();
        columns.ForEach(board.ScoreboardColumns.Add);
        board.TeamComparison.Value = own is not null ? TeamComparison.FriendlyTeam : TeamComparison.EnemyTeam;
        foreach (var (name, scores) in crew)
        {
            var profile = profiles.GetOrCreatePlayerProfileModel(
                new EntityProfileBody
                {
                    Entity = new() { Id = name, Type = "title_player_account" },
                    Lineage = new() { TitlePlayerAccountId = name, MasterPlayerAccountId = name },
                }
            );
            (profile.ProfileData.Name.Value, profile.ProfileData.Level.Value) = (name, (ushort)(scores[0] * 2));
            var row = board.AddPlayer();
            board.PlayerOrBotModels[row].PlayerEntityKey.Value = row == 0 && own is not null ? own : profile.Entity;
            columns.ForEach(column => column.GetScoreProperty(row).Value = scores[column.SortOrder]);
        }

        return board;
    }
}
