using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.Match.Events;
using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace Game.Tests.Scores;

public sealed class ScoreboardTests
{
    [Fact]
    public void Three_players_of_a_death_match_see_the_same_kills_and_deaths()
    {
        using var match = TestMatch.Start("OrionDeathMatch", players: 3, new() { Line = new(Delay: 0.05, Loss: 0.03) });

        Kill(match, killer: 2, victim: 1);
        Kill(match, killer: 2, victim: 3);
        Kill(match, killer: 3, victim: 2);
        Kill(match, killer: 2, victim: 1);

        foreach (var viewer in match.Players)
        {
            match.Players.Select(player => RowOf(player, viewer)).ShouldBe([(0, 2), (3, 1), (1, 1)]);
            match
                .Players.Select(player => PlaceOf(player, viewer).Board.TeamComparison.Value)
                .ShouldBe(
                    match.Players.Select(player =>
                        player == viewer ? TeamComparison.FriendlyTeam : TeamComparison.EnemyTeam
                    )
                );
        }
    }

    [Fact]
    public void Once_the_match_is_decided_only_its_outcome_is_still_counted()
    {
        using var match = TestMatch.Start("OrionDeathMatch", players: 2);
        var (winner, loser) = (match.Player(1), match.Player(2));
        var wins = match.Players.Select(player => CountWinsOf(player, match.Host)).ToList();
        Kill(match, killer: 1, victim: 2);

        var timer = match.Mode.SceneObject.Require<MatchTimer>();
        timer.CurrentTime = timer.MatchTimeInSeconds - 1;
        match.Until(() => match.Mode.CurrentState == MatchMode.State.DisplayingResults);
        winner.Hero.Require<CharacterEventPublisher>().PublishEvent(new KillEvent());
        match.Pass(1);

        RowOf(winner, viewer: loser).ShouldBe((1, 0));
        match.Until(() => match.Players.All(player => !player.IsLaunched));
        wins.Select(each => each.Count).ShouldBe([1, 0]);
    }

    private static List<int> CountWinsOf(MatchPlayer player, MatchPlayer host)
    {
        var (wins, tracker) = (new List<int>(), new SceneObject("Wins").Add<WinMatchEventTracker>());
        host.Scope.Inject(tracker);
        tracker.GetEventCountStream(player.Hero.Require<TeamOwner>().Object.Id).Subscribe(wins.Add);
        return wins;
    }

    private static void Kill(TestMatch match, int killer, int victim)
    {
        match.Player(victim).TakeDamage(10_000, from: match.Player(killer));

        // Until he is back, and can be hurt again.
        match.Pass(12);
    }

    private static (ScoreboardModel Board, int Row) PlaceOf(MatchPlayer player, MatchPlayer viewer)
    {
        var hero = player.Hero.Require<TeamOwner>();
        return viewer.Scope.Resolve<ScoreboardFacade>().GetScoreboardIndex(hero.Team, hero.Object.Id);
    }

    private static (int Kills, int Deaths) RowOf(MatchPlayer player, MatchPlayer viewer)
    {
        var (board, row) = PlaceOf(player, viewer);
        board
            .PlayerOrBotModels[row]
            .PlayerEntityKey.Value.ShouldBe(player.Hero.Require<PlayFabDataBehaviour>().EntityKey);
        var cells = board
            .ScoreboardColumns.Order()
            .OfType<ScoreboardColumnModel<int>>()
            .Select(column => column.Scores[row].Score.Value)
            .ToList();
        return (cells[0], cells[1]);
    }
}
