using Engine.Input;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using static RadazUvodarIderezi.Scripts.Simulation.InputActionId.Action;

namespace Game.Tests.Launch;

public sealed class PlayingTests
{
    [Theory]
    [InlineData("TutorialMatch", 1)]
    [InlineData("OrionDeathMatch", 1)]
    [InlineData("OrionDeathMatch", 3)]
    public void The_last_player_walks_turns_and_jumps_and_the_host_sees_it(string name, int players)
    {
        using var match = TestMatch.Start(name, players, new() { Line = new(Delay: 0.05, Loss: 0.02) });
        var player = match.Player(players);
        var goal = match
            .Host.All<SpawnPoint>()
            .Select(point => point.Transform.Position)
            .Where(point => Vector3.Distance(point, player.Position) > 1)
            .MinBy(point => Vector3.Distance(point, player.Position));

        player.WalkTo(goal).LookAt(goal + new Vector3(3, 3, 3)).Press(Jump);
        match.Pass(2);

        Vector3.Distance(match.Host.Sees(player).Transform.Position, goal).ShouldBeLessThan(1);
    }

    /// <summary>An old laptop draws three frames in a second.</summary>
    [Fact]
    public void Whoever_plays_on_a_slow_machine_walks_looks_and_fires()
    {
        using var match = TestMatch.Start("OrionDeathMatch", players: 2, new() { Line = new(Delay: 0.05, Loss: 0.02) });
        var guest = match.Player(2);
        var (hero, hands) = (match.Host.Sees(guest), guest.Application.Input.Feed);
        guest.FrameLength = 20;
        match.Pass(4);
        var (place, forward) = (hero.Transform.Position, hero.Transform.Forward);
        var rounds = hero.Require<Loadout>().AmmoInMagazine;

        hands.MoveMouseBy(new(600, 0));
        hands.Press(Key.S);
        hands.Press(Key.Mouse0);
        match.Pass(1);
        hands.Release(Key.S);
        hands.Release(Key.Mouse0);
        match.Pass(1);

        Vector3.Distance(hero.Transform.Position, place).ShouldBeGreaterThan(1);
        Vector3.Dot(hero.Transform.Forward, forward).ShouldBeLessThan(0.9f);
        hero.Require<Loadout>().AmmoInMagazine.ShouldBeLessThan(rounds);
    }

    [Fact]
    public void A_client_whose_clock_has_lost_half_a_second_catches_up()
    {
        using var match = TestMatch.Start("OrionDeathMatch", players: 2);

        match.Host.Game.Frames.Pass(0.5f);
        match.Pass(3);

        match.Player(2).Runner.SimulationTime.ShouldBe(match.Host.Runner.SimulationTime, 0.2f);
    }
}
