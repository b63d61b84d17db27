/*
 * Plays whole death matches, alone and in teams, and checks what each player sees and what the
 * services have booked. Most tests start a match, let players kill each other through Kill, wait
 * for the summaries with AwaitEnd, and compare outcome, score, cash and record. Thresholds and the
 * timer are changed on the running match to bring its end closer. Other tests cover respawning,
 * late arrival, and players or hosts who leave before the others are done.
 */
using Engine.Physics;
using Newtonsoft.Json.Linq;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.PlayFab;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;
using RadazUvodarIderezi.Shared.DataTransferObjects;
using static RadazUvodarIderezi.Scripts.Match.MatchOutcome;

namespace Game.Tests.Matches;

public sealed class DeathMatchTests
{
    /// <summary>
    /// Also what a tie pays, as the test of equal teams shows.
    /// </summary>
    private const int WinnersCash = 7500;
    private const int LosersCash = 1500;
    /// <summary>
    /// Shared by the tests that must also hold when messages are late or get lost.
    /// </summary>
    private static readonly TestMatchOptions PoorLine = new() { Line = new(Delay: 0.05, Loss: 0.05) };

    [Fact]
    public void Three_players_see_the_same_kills_and_the_same_winner_and_each_is_paid_once()
    {
        using var match = TestMatch.Start("OrionDeathMatch", players: 3, PoorLine);
        var (host, winner, third) = (match.Player(1), match.Player(2), match.Player(3));
        var teams = match.Players.Select(player => new NetworkTeamId(player.Team)).ToList();
        // Accounts may hold cash already, so pay is checked as the difference from this.
        var cash = match.Players.Select(match.CashOf).ToList();

        // Gives the third player his one point and the winner his one death, so that scores and
        // records differ between all three.
        match.Kill(third, winner);
        // The winner needs 20 kills. The state is checked before each, so 19 must not end the
        // match. Host and third take turns as victims and die 10 times each.
        for (var kill = 0; kill < 20; kill++)
        {
            match.Mode.CurrentState.ShouldBe(MatchMode.State.InProgress);
            match.Kill(winner, kill % 2 == 0 ? host : third);
        }

        var summaries = match.AwaitEnd();

        summaries.Select(summary => summary.LocalPlayerMatchOutcome).ShouldBe([Defeat, Victory, Defeat]);
        summaries.ForEach(summary =>
            teams.Select(team => summary.MatchResults.TeamScoreLookup[team]).ShouldBe([0, 20, 1])
        );
        match
            .Players.Select((player, index) => match.CashOf(player) - cash[index])
            .ShouldBe([LosersCash, WinnersCash, LosersCash]);
        // Read as wins, losses, kills and deaths.
        match.RecordOf(host).ShouldBe([0, 1, 0, 10]);
        match.RecordOf(winner).ShouldBe([1, 0, 20, 1]);
        match.RecordOf(third).ShouldBe([0, 1, 1, 10]);
        // The payload is itself JSON inside a JSON string and has to be parsed a second time. Its
        // PlayFabId holds the player's entity ID, not the ID by which the event is looked up.
        var told = JObject.Parse(
            (string)JObject.Parse(match.Services.LastEventOf(host.Login.PlayFabId, "PlayerMatchEnded")!)["Payload"]!
        );
        ((string?)told["PlayFabId"], (int?)told["AdditionalPayload"]!["NumDeaths"]).ShouldBe(
            (host.Login.Entity.Id, 10)
        );
    }

    [Fact]
    public void Nobody_is_promised_pay_that_the_services_refuse()
    {
        using var match = TestMatch.Start("OrionDeathMatch", players: 2);
        var (winner, cash) = (match.Player(2), match.CashOf(match.Player(2)));
        var contract = new CancelContractRequest { MatchId = winner.Input.GetMatchResult!.MatchId };
        // Withdraws the winner's contract while the match is still running, so the services have
        // nothing to pay him for when he wins.
        match.Await(winner.Do(() => winner.Global.Resolve<PlayFabInventoryFacade>().CancelContract(contract)));
        for (var kill = 0; kill < 20; kill++)
        {
            match.Kill(winner, match.Host);
        }

        var summary = match.AwaitEnd(winner)[0];

        (summary.LocalPlayerMatchOutcome, summary.IsUnpaid).ShouldBe((Victory, true));
        (summary.Payout.TotalPayout, summary.Consolation, summary.Reputation).ShouldBe((0, 0, 0));
        // The balance must be unchanged as well, not just the payout that is shown.
        match.CashOf(winner).ShouldBe(cash);
        match.Until(() => winner.Game.Screen.ShownTexts.Contains("This match did not count for you."));
        winner.Game.Frames.TakeErrors();
    }

    [Fact]
    public void The_dead_come_back_after_their_time_and_cannot_be_hurt_at_first()
    {
        using var match = TestMatch.Start("OrionDeathMatch", players: 2);
        var victim = match.Player(2);

        match.Kill(match.Host, victim);
        // Shortly before he is due back; a second later he is alive again.
        match.Pass(2.8f);
        victim.State.ShouldBeOneOf(CharacterState.Dying, CharacterState.Dead);

        match.Pass(1);
        // Comes while he is still protected. He must survive it, and the host's count must stay at
        // the one kill from before.
        victim.TakeDamage(100_000, from: match.Host);
        match.Pass(0.5f);
        victim.Hero.Require<HitPoints>().IsAliveAndNotDowned.ShouldBeTrue();
        match.Host.Hero.Require<DamageDealer>().NumKills.ShouldBe(1);
    }

    [Theory]
    [InlineData("OrionDeathMatch")]
    [InlineData("LockgateCashGrab")]
    public void Whoever_is_killed_over_and_over_comes_back_elsewhere_each_time_and_out_of_his_killers_sight(string name)
    {
        using var match = TestMatch.Start(name, players: 2);
        var (victim, killer) = (match.Player(2), match.Host);
        var places = new List<Vector3>();
        for (var death = 0; death < 6; death++)
        {
            match.Pass(3);
            match.Kill(killer, victim);
            // Waits for the death first. Without this, the next wait could be met by his old life,
            // and the place recorded would be where he was killed.
            match.Until(() => !victim.Hero.Require<HitPoints>().IsAliveAndNotDowned);
            match.Until(() => victim.Hero.Require<HitPoints>().IsAliveAndNotDowned);
            match.Pass(0.3f);
            places.Add(victim.Position);
            var eyes = new Vector3(0, 1.5f, 0);
            // A hit means that something stands between their eyes, taken at 1.5 above each
            // position, so the killer cannot see him.
            killer
                .Application.Physics.Linecast(
                    killer.Position + eyes,
                    victim.Position + eyes,
                    LayerMaskCache.LineOfSightRaycastLayerMask
                )
                .ShouldBeTrue();
        }

        // Compares each place with the one before it, five pairs for six deaths. Coming back to an
        // earlier place is allowed, just not twice in a row.
        places.Zip(places.Skip(1), Vector3.Distance).ShouldAllBe(way => way > 0.5f);
    }

    [Fact]
    public void When_the_time_is_up_equal_teams_tie_and_a_host_who_vanishes_takes_no_result_along()
    {
        using var match = TestMatch.Start("OrionTeamDeathMatch", players: 2, PoorLine);
        var (client, timer) = (match.Player(2), match.Rule<MatchTimer>());
        var cash = match.CashOf(client);
        match.Players.Select(player => player.Team).ShouldBe([3, 4], ignoreOrder: true);
        // One kill each keeps the teams level until the time runs out.
        match.Kill(client, match.Host);
        match.Kill(match.Host, client);

        // The timer counts up to 480 seconds, so 477 leaves three. After another 1.5 the client's
        // own timer must show between one and two.
        timer.CurrentTime = 8 * 60 - 3;
        match.Pass(1.5f);
        client.Twin(timer).GetSimulationOutput().TimeRemainingInSeconds.ShouldBeInRange(1, 2);
        match.Mode.CurrentState.ShouldBe(MatchMode.State.InProgress);
        // The host may vanish only when the client has worked out the result, since the client
        // must finish without him from then on.
        match.Until(() => client.Mode.MatchOutputCalculated, seconds: 3);
        match.Host.PullThePlug();

        match.AwaitEnd(client)[0].LocalPlayerMatchOutcome.ShouldBe(Tie);
        // A tie pays as much as a win, but the record below gains neither a win nor a loss.
        match.CashOf(client).ShouldBe(cash + WinnersCash);
        match.RecordOf(client).ShouldBe([0, 0, 1, 1]);
    }

    [Fact]
    public void A_team_wins_by_the_kills_of_all_its_members_also_of_one_who_has_left()
    {
        using var match = TestMatch.Start("OrionTeamDeathMatch", players: 4);
        var mate = match.Players.Skip(1).Single(player => player.Team == match.Host.Team);
        var others = match.Players.Where(player => player.Team != match.Host.Team).ToList();
        // Two points suffice, so one kill by the mate and one by the host decide the match only if
        // the mate's still counts after he has left.
        match.Rule<ScoreAchievedMatchEndCondition>()._maxScore = 2;

        match.Kill(mate, others[0]);
        mate.PullThePlug();
        // There is one respawner for each of the four players, so three means that the host has
        // dropped the one who left.
        match.Until(() => match.Host.All<Respawner>().Count == 3, seconds: 30);
        match.Kill(match.Host, others[1]);

        // The mate is left out, because he is no longer connected and would never get a summary.
        match
            .AwaitEnd([match.Host, .. others])
            .Select(summary => summary.LocalPlayerMatchOutcome)
            .ShouldBe([Victory, Defeat, Defeat]);
    }

    [Fact]
    public void A_match_begins_half_a_minute_after_the_first_player_and_whoever_is_late_gets_a_team()
    {
        using var match = TestMatch.Gather("OrionDeathMatch", players: 2);

        match.Launch(match.Host);
        (match.Mode.MatchStartTime - match.Mode.MatchLaunchTime).ShouldBeInRange(36, 42);
        match.Launch(match.Player(2));

        // A new team counts from its second tick on, sooner than any shot of his could arrive.
        match.Step(2);
        // The only kill of the match puts his team, number 4, in the lead, which is then read from
        // his own copy of the score keeper.
        match.Kill(match.Player(2), match.Host);
        match.Pass(0.5f);

        var keeper = match.Player(2).Mode.SceneObject.Require<ScoreKeeper>();
        keeper.GetTeamWithHighestScore().ShouldBe([new NetworkTeamId(4)]);
    }

    [Fact]
    public void Who_leaves_the_results_first_takes_nothing_of_them_from_the_others()
    {
        using var match = TestMatch.Start("OrionDeathMatch", players: 3, new() { HasBots = true });
        var (host, patient, hasty) = (match.Player(1), match.Player(2), match.Player(3));
        // Ends the match with the first kill.
        match.Rule<PlayerHasEnoughKillsMatchEndCondition>()._minimumKills = 1;
        match.Kill(hasty, host);
        // Both must have their result before anyone leaves, or the departure could change what
        // they work out.
        match.Until(() => host.Mode.MatchOutputCalculated && patient.Mode.MatchOutputCalculated, seconds: 3);

        Continue(hasty);
        // The host goes as well, so the patient player has to keep showing the results on his own.
        Continue(host);
        match.Pass(4);
        patient.Mode.CurrentState.ShouldBe(MatchMode.State.DisplayingResults);

        // The player who left first must still have his row on the scoreboards of the two others.
        foreach (var summary in match.AwaitEnd(host, patient))
        {
            summary
                .Scoreboards.SelectMany(board => board.PlayerOrBotModels)
                .Select(row => row.PlayerEntityKey.Value?.Id)
                .ShouldContain(hasty.Login.Entity.Id);
        }

        // Starts leaving without waiting for it to finish; the value returned has no meaning.
        static void Continue(MatchPlayer player) =>
            player.Do(() =>
            {
                player.Mode.ClientEndMatchAsync();
                return true;
            });
    }
}
