using Backend.MultiplayerModels;
using Engine.Net;
using Game.Tests.App;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Shared.Progression;

namespace Game.Tests.Launch;

public sealed class MatchInputTests
{
    [Fact]
    public void The_first_member_hosts_at_the_highest_difficulty_unless_there_is_a_server()
    {
        using var game = new TestGame();
        var menus = game.AwaitMainMenu();
        var (factory, regions) = (menus.Resolve<MatchInputFactory>(), menus.Resolve<PlayFabToRelayRegionMap>());
        var match = new GetMatchResult
        {
            MatchId = "M",
            Members = [Member("A", "normal"), Member("B", "2"), Member("C", "77")],
            RegionPreferences = ["Local"],
        };

        Describe("A").ShouldBe((GameMode.Host, Difficulty.Hard, "Local", true));
        Describe("B").ShouldBe((GameMode.Client, null, "Local", true));
        match.ServerDetails = new() { Region = "Moon" };
        Describe("A").ShouldBe((GameMode.Client, null, "Moon", false));
        var args = InputOf("A").ToStartGameArgs(regions);

        (args.SessionName, args.Region, args.PlayerCount).ShouldBe(("M", "Local", 2));
        game.Frames.TakeErrors()
            .ShouldAllBe(error => error.Contains("Could not parse 77") || error.Contains("Unknown AzureRegion: Moon"));

        MatchInput InputOf(string player) =>
            game.Await(factory.GetClientMatchInput(new() { Id = player }, "Tutorial", match));

        (GameMode, Difficulty?, string?, bool) Describe(string player) =>
            InputOf(player) is var input
                ? (input.GameMode, input.DifficultyOverride, input.PlayFabRegion, input.IsPeerToPeer)
                : default;
    }

    private static MatchmakingPlayerWithTeamAssignment Member(string id, string difficulty) =>
        new()
        {
            Entity = new() { Id = id },
            Attributes = new() { EscapedDataObject = $$"""{"Difficulty":"{{difficulty}}"}""" },
        };
}
