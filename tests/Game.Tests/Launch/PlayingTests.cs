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

    [Fact]
    public void A_client_whose_clock_has_lost_half_a_second_catches_up()
    {
        using var match = TestMatch.Start("OrionDeathMatch", players: 2);

        match.Host.Game.Frames.Pass(0.5f);
        match.Pass(3);

        match.Player(2).Runner.SimulationTime.ShouldBe(match.Host.Runner.SimulationTime, 0.2f);
    }
}
