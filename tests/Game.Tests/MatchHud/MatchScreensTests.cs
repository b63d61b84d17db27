using Engine.Input;
using Engine.Ui;
using Game.Tests.Matches;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.UI.HUD;

namespace Game.Tests.MatchHud;

public sealed class MatchScreensTests
{
    [Fact]
    public void Three_rivals_read_the_same_kills_and_standings_and_each_his_own_result()
    {
        using var match = TestMatch.Start("OrionDeathMatch", players: 3, new() { Line = new(Delay: .05) });
        var (host, winner, victim) = (match.Host, match.Player(2), match.Player(3));
        match.Rule<PlayerHasEnoughKillsMatchEndCondition>()._minimumKills = 2;

        match.Kill(winner, victim);
        match.Pass(1);
        foreach (var player in match.Players)
        {
            KillLines(player).ShouldBe([(NameOf(winner), NameOf(victim))]);
        }

        string.Join("|", victim.Game.Screen.ShownTexts).ShouldContain($"Killed by|{NameOf(winner)}|Level 1|Back in ");
        host.Game.Screen.ShownTexts.ShouldNotContain("Killed by");

        host.Game.Screen.Press(Key.Tab);
        match.Pass(1);
        string[] ranking = [NameOf(winner), NameOf(host), NameOf(victim)];
        host.Game.Screen.ShownTexts.Where(ranking.Contains).ShouldBe(ranking);
        host.Game.Screen.ShownTexts.Count(text => text == "Kills").ShouldBe(1);

        match.Until(() => !victim.Game.Screen.ShownTexts.Contains("Killed by"), seconds: 5);
        match.Kill(winner, victim);
        match.Until(() => match.Players.All(player => player.Game.Screen.ShownTexts.Contains("Continue")), seconds: 5);
        string.Join("|", host.Game.Screen.ShownTexts).ShouldStartWith("Defeat|0|2|Continue");
        string.Join("|", winner.Game.Screen.ShownTexts).ShouldStartWith("Victory|2|0|Continue");

        match.Pass(0.5f);
        winner.Game.Screen.Click("Continue");
        match.Pass(0.5f);
        winner.Game.Screen.ShownTexts.ShouldNotContain("Continue");
        victim.Game.Screen.ShownTexts.ShouldContain("Defeat");
    }

    [Fact]
    public void The_first_objective_is_announced_and_then_stays_in_its_corner_without_being_repainted()
    {
        using var match = TestMatch.Start("Tutorial");
        var screen = match.Host.Game.Screen;
        match.Until(() => screen.ShownTexts.Contains("New objective"), seconds: 3);
        var objective = screen.ShownTexts.SkipWhile(text => text != "New objective").ElementAt(1);

        match.Pass(5);

        string.Join("|", screen.ShownTexts).ShouldContain($"Objective|{objective}");
        screen.ShownTexts.ShouldNotContain("New objective");

        // The markers move with his breath.
        match.Host.Scope.Resolve<HUDCharacterPresenter>().HUDMarkerParent.IsActive = false;
        match.Step();
        var version = match.Host.Application.Ui.Version;
        match.Pass(1);
        match.Host.Application.Ui.Version.ShouldBe(version);
    }

    private static string NameOf(MatchPlayer player) =>
        player.Hero.Require<PlayFabDataBehaviour>().GetModel().DisplayName.Value;

    private static IEnumerable<(string, string)> KillLines(MatchPlayer player) =>
        player
            .Scope.Resolve<HUDCharacterPresenter>()
            .SceneObject.GetAllInChildren<KillFeedPresenter>()
            .Select(line => (line._leftPlayerName.Value, line._rightPlayerName.Value));
}
