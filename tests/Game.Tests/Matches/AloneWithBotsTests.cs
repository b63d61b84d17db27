/*
 * Checks when a match stands still and when it runs on, judged by whether the runner's tick
 * advances. In the first test the only human among bots pauses with Escape, reads what leaving
 * would cost, resumes, and then gives up while bleeding out. In the second a host without a
 * connection keeps ticking while a guest is there, stops once he is alone, and goes on when a
 * network is back.
 */
using Engine.Async;
using Engine.Device;
using Engine.Input;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Shared.Progression;
using static RadazUvodarIderezi.Scripts.Simulation.InputActionId.Action;

namespace Game.Tests.Matches;

public sealed class AloneWithBotsTests
{
    [Fact]
    public void Whoever_has_only_bots_can_pause_and_learns_what_leaving_and_giving_up_cost()
    {
        using var match = TestMatch.Gather(
            "MarketrowHeist",
            options: new()
            {
                HasBots = true,
                IsOnline = true,
                Difficulty = Difficulty.VeryHard,
            }
        );
        var (player, screen) = (match.Host, match.Host.Game.Screen);
        match.OpenContracts(player);
        match.Launch();

        screen.Press(Key.Escape);
        match.Pass(0.6f);
        screen.ShownTexts.ShouldContain("The match is paused.");
        // Taken when the pause is already showing. The same tick is expected 1.6 seconds later,
        // after the dialog for leaving has opened as well.
        var pausedAt = player.Runner.Tick;
        match.Pass(1);
        screen.Click("Leave match");
        match.Pass(0.6f);
        screen.ShownTexts.ShouldContain(text => text.EndsWith("Your stake of $5,000 is gone too."));
        player.Runner.Tick.ShouldBe(pausedAt);
        // Two layers are open, the question about leaving and the pause beneath it, so it takes
        // two presses before the ticks are expected to move again.
        screen.Press(Key.Escape);
        match.Pass(0.6f);
        screen.Press(Key.Escape);
        match.Pass(0.6f);
        player.Runner.Tick.ShouldBeGreaterThan(pausedAt);

        // Even this much damage only downs him here, and giving up needs him to be bleeding out,
        // not dead.
        player.TakeDamage(100_000);
        match.Until(() => player.State == CharacterState.BleedingOut, seconds: 3);
        match.Pass(0.5f);
        screen.ShownTexts.ShouldContain("Wait for help, or hold to end the heist");
        player.Hold(SkipBleedOut, 3);
        match.Until(() => match.Mode.CurrentState == MatchMode.State.DisplayingResults, seconds: 5);
        match.Until(() => screen.ShownTexts.Contains("The police took you, and your crew fled."), seconds: 10);
    }

    [Fact]
    public void A_lost_connection_stops_the_match_of_whoever_is_alone_in_it_until_it_is_back()
    {
        using var match = TestMatch.Start("OrionTeamDeathMatch", players: 2);
        var (player, guest) = (match.Host, match.Player(2));
        player.Application.Device.Reachability = NetworkReachability.None;
        // Not awaited, because the test has to go on while the popup is still open.
        player
            .Do(() =>
                player.Scope.Resolve<IConnectionPopups>().EnsureInternetConnectionWithPopup(NetworkReachability.Carrier)
            )
            .Forget();
        match.Until(() => player.Game.Screen.ShownTexts.Contains("No connection"), seconds: 3);
        // The popup alone must not stop the match as long as somebody else is in it.
        TicksIn(seconds: 1).ShouldBeGreaterThan(20);

        guest.PullThePlug();
        // The host takes a while to notice that the guest is gone, hence the long limit.
        match.Until(() => player.Runner.IsAlone, seconds: 30);
        // Lets the stop take hold, so that no tick from before it falls into the second that must
        // count 0.
        match.Pass(0.2f);
        TicksIn(seconds: 1).ShouldBe(0);

        player.Application.Device.Reachability = NetworkReachability.LocalNetwork;
        match.Pass(1);
        TicksIn(seconds: 1).ShouldBeGreaterThan(20);

        int TicksIn(float seconds)
        {
            var before = player.Runner.Tick;
            match.Pass(seconds);
            return player.Runner.Tick - before;
        }
    }
}
