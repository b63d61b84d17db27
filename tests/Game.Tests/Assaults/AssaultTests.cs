using Game.Tests.Ai;
using Game.Tests.Matches;
using RadazUvodarIderezi.Scripts.Ai;
using RadazUvodarIderezi.Scripts.Heist;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;
using static RadazUvodarIderezi.Scripts.Match.PhaseManager;

namespace Game.Tests.Assaults;

public sealed class AssaultTests
{
    [Fact]
    public void A_squad_comes_in_for_the_crew_and_after_its_fall_there_is_a_pause_before_the_next()
    {
        using var match = TestMatch.Start("Tutorial");
        var (player, assault, tickets) = (match.Host, match.Rule<PhaseManager>(), match.Rule<TicketManager>());
        match.Put(player, new(14.6f, 0.35f, 3));
        match.Rule<GlobalHeistAlertness>().GoLoud();

        match.Until(() => Shows("The police are on their way"), seconds: 3);
        match.Until(() => Squad().Count == 1, seconds: 25);
        var first = Squad()[0].SceneObject.Require<CharacterStateMachine>();
        match.Until(() => first.CurrentState == CharacterState.Spawning, seconds: 0.2f);
        match.Until(() => first.CurrentState == CharacterState.Ready, seconds: 1.3f);
        match.Until(() => Squad().Count == 3, seconds: 5);
        match.Until(() => assault.CurrentPhase == Phase.Engaging, seconds: 20);
        match.Until(() => Shows("The police are coming in"), seconds: 3);
        match.Until(() => SquadsAt(SquadManager.SquadTask.HuntHeister) == 1, seconds: 1);
        tickets.SpentTickets.ShouldBe(3);

        player.ShootOfficers(3);
        match.Until(() => assault.CurrentPhase == Phase.Regrouping, seconds: 20);
        match.Until(() => Shows("The police are falling back"), seconds: 3);
        (tickets.SpentTickets, match.Rule<HeatManager>().CurrentHeat).ShouldBe((0, 3 * 14_000));

        // Where others still fire, it is no lull.
        match.Put(player, new(4.6f, 0.35f, 16.8f));
        match.Until(() => Shows("The police are coming in"), seconds: 12);
        match.Put(player, new(14.6f, 0.35f, 3));
        match.Pass(8);
        Squad().ShouldBeEmpty();
        match.Until(() => Squad().Count == 3, seconds: 65);

        bool Shows(string message) => player.Game.Screen.ShownTexts.Any(text => text.StartsWith(message));

        // The yard's own officers come as soon as anybody has shot as many as it asks for.
        List<HitPoints> Squad() => player.Officers.FindAll(each => each.SceneObject.Get<TicketCost>() is not null);

        int SquadsAt(SquadManager.SquadTask task) => match.Rule<SquadManager>().CountSquads(task);
    }
}
