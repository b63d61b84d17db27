using Game.Tests.Abilities;
using Game.Tests.Matches;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;

namespace Game.Tests.Combat;

public sealed class SpottingTests
{
    [Fact]
    public void Whoever_is_looked_at_is_named_to_that_player_marked_for_all_and_counted_once()
    {
        using var match = TestMatch.Gather("OrionDeathMatch", players: 3, new() { Line = new(Delay: 0.05) });
        var (host, looker, third) = (match.Host, match.Player(2), match.Player(3));
        match.Give(looker, ("Crew_Spot", 20));
        match.Launch();
        match.Place(host, new(4, 0.35f, -2.5f));
        match.Place(looker, new(-4, 0.35f, -2.5f));
        match.Place(third, new(-4, 0.35f, 7));
        var name = host.Hero.Require<PlayFabDataBehaviour>().GetModel().DisplayName.Value;
        host.LookAt(host.Position + 3 * Vector3.UnitX);
        looker.LookAt(looker.Position - Vector3.UnitX);
        match.Pass(9);
        match.Host.All<Spottable>().ShouldAllBe(hero => !hero.Spotted);
        var count = host.All<SideJobBehaviour>()[0].GetProgress();

        looker.LookAt(host);
        match.Pass(1.3f);

        looker.Game.Screen.ShownTexts.ShouldContain(name);
        third.Game.Screen.ShownTexts.ShouldNotContain(name);
        match.Players.ShouldAllBe(player => player.Sees(host).Require<Spottable>().Spotted);
        host.Sees(looker).Require<Spottable>().Spotted.ShouldBeFalse();

        looker.LookAt(looker.Position - Vector3.UnitX);
        match.Pass(4);
        looker.Game.Screen.ShownTexts.ShouldNotContain(name);
        host.Hero.Require<Spottable>().Spotted.ShouldBeTrue();
        looker.LookAt(host);
        match.Pass(1);
        host.All<SideJobBehaviour>()[0].GetProgress().ShouldBe(count + 1);

        looker.LookAt(looker.Position - Vector3.UnitX);
        match.Pass(9);
        looker.Sees(host).Require<Spottable>().Spotted.ShouldBeFalse();
    }
}
