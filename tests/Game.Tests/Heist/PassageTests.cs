using Game.Tests.Ai;
using RadazUvodarIderezi.Scripts.Heist;
using RadazUvodarIderezi.Scripts.Simulation;
using RadazUvodarIderezi.Shared.Progression;

namespace Game.Tests.Heist;

public sealed class PassageTests
{
    /// <summary>A window, through which one climbs in sight of all, and a lift, in which nobody is seen.</summary>
    [Theory]
    [InlineData("MarketrowHeist", "washroom", "washroom window")]
    [InlineData("TidewaterHeist", "ore lift")]
    public void A_guest_takes_a_way_that_cannot_be_walked_and_both_games_see_him_at_its_end(
        string contract,
        string name,
        params string[] opened
    )
    {
        using var match = TestMatch.Gather(contract, players: 2, new() { Difficulty = Difficulty.Easy });
        foreach (var player in match.Players)
        {
            match.OpenContracts(player);
        }

        match.Launch();
        match.SendEverybodyHome();
        var guest = match.Player(2);
        var passage = guest.Application.Scenes.FindAll<Passage>().Single(each => each.Name == $"Passage {name}");
        var (way, end) = (passage.Transform, passage._exit.Position);
        match.Put(guest, way.Position);
        match.Pass(0.5f);

        guest.LookAt(way.TransformPoint(new(0, 1.1f, 0.45f))).Hold(InputActionId.Action.InteractUp, 10);
        match.Pass(4);

        guest
            .Application.Scenes.FindAll<Door>()
            .Where(door => opened.Contains(door.Name))
            .ShouldAllBe(window => window.DoorOpen);
        Vector3.Distance(guest.Position, end).ShouldBeLessThan(0.6f);
        Vector3.Distance(match.Host.Sees(guest).Transform.Position, end).ShouldBeLessThan(0.6f);
    }
}
