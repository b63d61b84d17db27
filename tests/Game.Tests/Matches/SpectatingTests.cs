using Engine.Content;
using Engine.Input;
using Game.Tests.Abilities;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.Presentation;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Shared.Match;

namespace Game.Tests.Matches;

public sealed class SpectatingTests
{
    private const string Place = "OrionTeamDeathMatch";

    [Fact]
    public void A_heister_who_has_died_watches_his_crew_and_goes_on_when_the_watched_one_falls()
    {
        using var match = TestMatch.Start(Place, players: 4, new() { Line = new(Delay: 0.05), Prepare = MakeHeist });
        var (host, dead) = (match.Host, match.Player(2));

        // The Orion has no police to send.
        match.Players.ToList().ForEach(player => player.Game.Frames.TakeErrors());

        dead.Die();
        match.Pass(1);
        Spectation(dead).ShouldBe((SpectationType.Default, dead));
        match.Pass(2.5f);
        var (type, watched) = Spectation(dead);
        (type, watched == dead).ShouldBe((SpectationType.Teammate, false));
        dead.Game.Screen.ShownTexts.ShouldContain("Watching");
        dead.Game.Screen.ShownTexts.ShouldNotContain(text => text.StartsWith("Back in"));
        Spectation(host).ShouldBe((SpectationType.Default, host));

        dead.Game.Screen.Press(Key.E);
        match.Step(2);
        var next = Spectation(dead).Watched;
        next.ShouldNotBeOneOf(dead, watched);
        next.Die();
        match.Pass(3.5f);
        Spectation(dead).Watched.ShouldNotBeOneOf(dead, next);

        match.OnHost(dead, hero => hero.Require<Respawner>().RequestRespawn());
        match.Until(() => Spectation(dead) == (SpectationType.Default, dead), seconds: 3);
        dead.Game.Screen.ShownTexts.ShouldNotContain("Watching");

        (SpectationType Type, MatchPlayer Watched) Spectation(MatchPlayer player)
        {
            var view = player.Scope.Resolve<SpectationManager>();
            return (
                view.CurrentSpectationtype,
                match.Players.Single(each => player.Sees(each) == view.CurrentSpectatable?.SceneObject)
            );
        }
    }

    [Fact]
    public void Whoever_watches_a_player_who_leaves_sees_his_own_place_again()
    {
        using var match = TestMatch.Start("OrionDeathMatch", players: 3, new() { Line = new(Delay: 0.05) });
        var (killer, dead) = (match.Player(2), match.Player(3));
        var view = dead.Scope.Resolve<SpectationManager>();
        match.OnHost(dead, hero => hero.Require<Respawner>().PauseRespawn());
        match.Kill(killer, dead);
        match.Until(() => view.CurrentSpectatable?.SceneObject == dead.Sees(killer), seconds: 4);

        killer.Do(() =>
        {
            killer.Mode.ForceExitMatch(new QuitMatchException());
            return true;
        });
        match.Until(() => match.Host.All<Respawner>().Count == 2, seconds: 15);
        match.Pass(0.5f);

        view.CurrentSpectatable?.SceneObject.ShouldBe(dead.Hero);
    }

    /// <summary>The rules of a crew's heist, in a level that has spawn points for rivals only.</summary>
    private static void MakeHeist(MatchPlayer player)
    {
        var mode = Content.Matches.MatchModes.HeistMatchMode.Reference;
        player.Application.Content.Load<MatchMode>(mode).Value._matchModeCategory = MatchModeCategory.TeamDeathMatch;
        player.ChangeConfig(Place, config => config with { MatchModeTemplate = mode });
    }
}
