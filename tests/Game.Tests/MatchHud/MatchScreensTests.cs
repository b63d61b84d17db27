using Engine.Input;
using Engine.Scenes;
using Engine.Ui;
using Game.Tests.Ai;
using Game.Tests.Matches;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Scripts.UI.HUD;
using RadazUvodarIderezi.Shared.Match;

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
        victim.Game.Screen.ShownTexts.ShouldNotContain("Killed by", "he sees himself fall first");
        match.Pass(1.2f);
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
        host.Game.Screen.ShownTexts.Count(text => text == "Name").ShouldBe(1);

        match.Until(() => !victim.Game.Screen.ShownTexts.Contains("Killed by"), seconds: 5);
        match.Kill(winner, victim);
        match.Until(() => match.Players.All(IsAsked), seconds: 5);
        string.Join("|", host.Game.Screen.ShownTexts).ShouldStartWith($"Defeat|0|2|{NameOf(winner)} wins!|Continue");
        string.Join("|", winner.Game.Screen.ShownTexts).ShouldStartWith($"Victory|2|0|{NameOf(winner)} wins!|Continue");

        match.Pass(0.5f);
        winner.Game.Screen.Click("Continue");
        match.Until(() => !IsAsked(winner), seconds: 5);
        victim.Game.Screen.ShownTexts.ShouldContain("Defeat");
    }

    [Fact]
    public void Two_crews_face_each_other_count_down_and_read_who_has_won()
    {
        using var match = TestMatch.Gather("OrionTeamDeathMatch", players: 4);
        var (player, screen) = (match.Player(2), match.Player(2).Game.Screen);
        match.Players.ToList().ForEach(each => each.BeginLaunch());
        match.Until(() =>
            player.Application.Scenes.FindAll<CharacterIconPresenter>().Count(face => face._image.Enabled) == 4
        );
        match.Step(2);
        var intro = player.Application.Scenes.FindAll<IntroScreenPresenter>().Single();
        var crews = match.Players.ToLookup(each => each.Team == player.Team);
        NamesIn(intro._leftColumn).ShouldBe(crews[true].Select(NameOf), ignoreOrder: true);
        NamesIn(intro._rightColumn).ShouldBe(crews[false].Select(NameOf), ignoreOrder: true);

        var (countdown, numbers) = (
            player.Application.Scenes.FindAll<MatchStartCountdownScreenPresenter>().Single(),
            new List<string>()
        );
        match.Until(() =>
        {
            numbers.Add(countdown._numberText.Value);
            return player.IsPlaying;
        });
        numbers.Distinct().ShouldBe(["", "5", "4", "3", "2", "1"]);
        screen.ShownTexts.ShouldNotContain(NameOf(crews[false].First()));

        match.Rule<ScoreAchievedMatchEndCondition>()._maxScore = 2;
        match.Kill(player, crews[false].First());
        Action[] waysOut =
        [
            () => screen.Press(Key.Tab),
            () => screen.Press(GamepadButton.Back),
            () => screen.Press(Key.Escape),
            () => screen.Click("Close"),
        ];
        foreach (var close in waysOut)
        {
            screen.Press(GamepadButton.Back);
            match.Pass(0.5f);
            string.Join("|", screen.ShownTexts).ShouldContain("Close|Kills|1|Deaths|0|Kills per death|-");
            player
                .Application.Scenes.FindAll<PlayerOrBotPresenter>()
                .Where(row => row._mark.Enabled)
                .Select(row => row._place.Value)
                .ShouldBe(["1"]);
            close();
            match.Pass(0.5f);
            screen.ShownTexts.ShouldNotContain("Close");
        }

        match.Kill(player, crews[false].Last());
        match.Until(() => screen.ShownTexts.Contains("Continue"), seconds: 5);
        match.Pass(0.5f);
        screen.ShownTexts.ShouldContain(player.Team == NetworkTeamId.MinimumCustomTeamId ? "Foxes win!" : "Moths win!");
        screen.Press(GamepadButton.South);
        match.Player(3).Game.Screen.Press(Key.Return);
        match.Until(() => !IsAsked(match.Player(2)) && !IsAsked(match.Player(3)), seconds: 5);
        match.Players.Select(IsAsked).ShouldBe([true, false, false, true]);

        static IEnumerable<string> NamesIn(Transform column) =>
            column.SceneObject.GetAllInChildren<IntroScreenPlayerCard>().Select(card => card._playerName.Value);
    }

    [Fact]
    public void Where_each_fights_all_the_names_fill_both_columns()
    {
        using var match = TestMatch.Gather("OrionDeathMatch", players: 4);
        match.Players.ToList().ForEach(each => each.BeginLaunch());
        var application = match.Host.Application;

        match.Until(() =>
            application.Scenes.FindAll<IntroScreenPresenter>() is [var intro]
            && Cards(intro._leftColumn) == 2
            && Cards(intro._rightColumn) == 2
        );

        static int Cards(Transform column) => column.SceneObject.GetAllInChildren<IntroScreenPlayerCard>().Count;
    }

    [Fact]
    public void A_newcomer_can_read_what_his_first_heist_is_about_until_he_stands_in_the_street()
    {
        using var match = TestMatch.Gather("TutorialMatch");
        var (player, frames) = (match.Host, 0);
        player.BeginLaunch();
        match.Until(() =>
        {
            frames += IsStoryShown() ? 1 : 0;
            return player.IsPlaying;
        });

        frames.ShouldBeGreaterThan(3 * 60);
        IsStoryShown().ShouldBeTrue();

        bool IsStoryShown() => player.Game.Screen.ShownTexts.Exists(text => text.StartsWith("Old Orlo lends"));
    }

    [Fact]
    public void Kills_leave_the_feed_in_batches()
    {
        using var match = TestMatch.Start("OrionDeathMatch", players: 4);
        match.Rule<KillFeed>()._cycleTime = 2;
        match.Pass(2.5f);
        foreach (var victim in match.Players.Skip(1))
        {
            match.Kill(match.Host, victim);
            match.Pass(0.5f);
        }

        var lines = new List<int>();
        match.Until(
            () =>
            {
                lines.Add(KillLines(match.Host).Count());
                return lines[^1] == 0;
            },
            seconds: 2
        );
        lines.Distinct().ShouldBe([3, 2, 0]);
    }

    [Theory]
    [InlineData(MatchModeCategory.TeamDeathMatch, 40, "40")]
    [InlineData(MatchModeCategory.CashGrab, 2_500_000, "2.50M")]
    public void Kills_are_counted_and_cash_is_written_in_millions(
        MatchModeCategory category,
        int points,
        string written
    ) => new Standing(points, 0).Written(category).Own.ShouldBe(written);

    [Fact]
    public void The_first_objective_is_announced_and_then_stays_in_its_corner_without_being_repainted()
    {
        using var match = TestMatch.Start("Tutorial", options: new() { IsCasing = true });
        var screen = match.Host.Game.Screen;
        match.Until(() => screen.ShownTexts.Contains("New objective"), seconds: 3);
        var objective = screen.ShownTexts.SkipWhile(text => text != "New objective").ElementAt(1);

        match.Pass(5);

        string.Join("|", screen.ShownTexts).ShouldContain($"Objective|{objective}");
        screen.ShownTexts.ShouldNotContain("New objective");

        // The markers move with his breath, his ability recovers, and the police's line runs.
        var hud = match.Host.Scope.Resolve<HUDCharacterPresenter>();
        hud.HUDMarkerParent.IsActive = hud.HUDManager._defaultButtonsParent.IsActive = false;
        match.Host.Application.Scenes.FindAll<AssaultPresenter>().First().SceneObject.IsActive = false;
        match.Step();
        var version = match.Host.Application.Ui.Version;
        match.Pass(1);
        match.Host.Application.Ui.Version.ShouldBe(version);
    }

    [Fact]
    public void An_objective_that_is_done_while_it_is_announced_makes_way_for_the_next()
    {
        using var match = TestMatch.Start("MarketrowHeist", options: new() { IsCasing = true });
        var (player, screen) = (match.Host, match.Host.Game.Screen);
        match.Until(() => Announced() == "Look round. Masks when you are ready", seconds: 3);
        var end = player.Runner.SimulationTime + 2.9f;

        player.PutOnMask();

        match.Until(() => Announced() == "Open the vault", seconds: end - player.Runner.SimulationTime);

        string? Announced() => screen.ShownTexts.SkipWhile(text => text != "New objective").ElementAtOrDefault(1);
    }

    [Fact]
    public void A_team_mate_wears_a_name_plate_is_watched_after_a_fall_and_is_missed_when_he_leaves()
    {
        using var match = TestMatch.Start("OrionTeamDeathMatch", players: 6);
        var (player, screen) = (match.Host, match.Host.Game.Screen);
        var mates = match.Players.Where(other => other != player && other.Team == player.Team).ToList();
        var names = mates.ConvertAll(NameOf);
        match.Pass(3);
        Plates().ShouldBe(names, ignoreOrder: true);

        player.Die();
        match.Until(() => screen.ShownTexts.Contains("Watching"), seconds: 3);
        var first = Watched();
        Plates().ShouldBe(names.Except([first]));
        screen.Press(Key.E);
        match.Step(2);
        new[] { first, Watched() }.ShouldBe(names, ignoreOrder: true);

        match.Until(() => !screen.ShownTexts.Contains("Watching"), seconds: 6);
        mates[0].PullThePlug();
        match.Until(() => screen.ShownTexts.Contains($"{names[0]} has left".ToUpperInvariant()), seconds: 40);
        match.Pass(1);
        Plates().ShouldBe([names[1]]);

        mates[1].TakeDamage(100_000);
        match.Pass(1);
        var card = Cards().Single();
        (card._bleedOutHealthMarker.IsActive, card._uprightParts.IsActive).ShouldBe((true, false));
        card.SceneObject.RectTransform.Canvas!.Root.PixelRect.Contains(screen.CenterOf(card)).ShouldBeTrue();

        // Whoever stands before him and looks down is not sent on.
        match.Put(player, mates[1].Position + new Vector3(0, 0, 1.2f));
        match.Pass(0.3f);
        player.LookAt(mates[1].Position + new Vector3(0, 0.3f, 0));
        match.Step(2);
        card._screenTracker.GetRenderOutput().CurrentlyClamped.ShouldBeFalse();

        string Watched() => screen.ShownTexts.SkipWhile(text => text != "Watching").ElementAt(1);

        IEnumerable<string> Plates() => Cards().Select(card => card._nameText.Value);

        IEnumerable<CharacterInfoCard> Cards() =>
            player
                .Scope.Resolve<HUDCharacterPresenter>()
                .SceneObject.GetAllInChildren<CharacterInfoCard>()
                .Where(card => !card.ShouldHideCanvas);
    }

    /// <summary>Whether he still reads his result. He leaves it once he has been paid, which takes the services a moment.</summary>
    private static bool IsAsked(MatchPlayer player) => player.Game.Screen.ShownTexts.Contains("Continue");

    private static string NameOf(MatchPlayer player) =>
        player.Hero.Require<PlayFabDataBehaviour>().GetModel().DisplayName.Value;

    private static IEnumerable<(string, string)> KillLines(MatchPlayer player) =>
        player
            .Scope.Resolve<HUDCharacterPresenter>()
            .SceneObject.GetAllInChildren<KillFeedPresenter>()
            .Select(line => (line._leftPlayerName.Value, line._rightPlayerName.Value));
}
