using Engine.Input;
using Engine.Scenes;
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

    [Theory]
    [InlineData("MarketrowHeist")]
    [InlineData("GiltStreetHeist")]
    [InlineData("TidewaterHeist")]
    public void Whoever_has_walked_right_up_to_such_a_way_or_to_a_driver_can_use_it(string contract)
    {
        using var match = TestMatch.Gather(contract, options: new() { Difficulty = Difficulty.Easy });
        match.OpenContracts(match.Host);
        match.Launch();
        match.SendEverybodyHome();
        var player = match.Host;
        foreach (var passage in player.Application.Scenes.FindAll<Passage>())
        {
            // Some lead off askew, but every wall and rail runs along an axis.
            var way = passage._exit.Position - passage.Transform.Position;
            var walls = new[] { new Vector3(way.X, 0, 0), new Vector3(0, 0, way.Z) };
            var isOffered = Array.Exists(
                walls,
                wall =>
                    wall.Length() > 0.5f && IsOfferedAt(passage, passage.Transform.Position, Vector3.Normalize(wall))
            );
            isOffered.ShouldBeTrue(passage.Name);
        }

        foreach (var driver in player.Application.Scenes.FindAll<DepartureVerifier>())
        {
            driver.SceneObject.Find("Reach")!.IsActive = true;
            var window = driver.Transform;
            IsOfferedAt(
                    driver,
                    window.TransformPoint(new(0, -1.1f, -1.3f)),
                    Vector3.Transform(Vector3.UnitZ, window.Rotation)
                )
                .ShouldBeTrue(driver.Name);
        }

        bool IsOfferedAt(Component thing, Vector3 start, Vector3 way)
        {
            match.Put(player, start);
            match.Pass(0.6f);
            player.LookAt(player.Position + way * 20 + new Vector3(0, 1.6f, 0));
            player.Application.Input.Feed.Press(Key.W);
            match.Pass(0.5f);
            player.Application.Input.Feed.Release(Key.W);
            match.Pass(0.4f);
            return thing.SceneObject.Require<Interactable>().Focus;
        }
    }

    [Fact]
    public void Two_who_ride_together_get_out_beside_each_other_though_they_hold_on()
    {
        using var match = TestMatch.Gather("TidewaterHeist", players: 2, new() { Difficulty = Difficulty.Easy });
        foreach (var player in match.Players)
        {
            match.OpenContracts(player);
        }

        match.Launch();
        match.SendEverybodyHome();
        var lift = match.Host.Application.Scenes.FindAll<Passage>().Single(each => each.Name == "Passage ore lift");
        foreach (var (player, aside) in match.Players.Zip([-0.4f, 0.4f]))
        {
            match.Put(player, lift.Transform.TransformPoint(new(aside, 0, 0)));
            match.Pass(0.5f);
            player.LookAt(lift.Transform.TransformPoint(new(0, 1.1f, 0.45f)));
        }

        foreach (var player in match.Players)
        {
            player.Application.Input.Feed.Press(Key.E);
        }

        match.Pass(5);

        var (host, guest) = (match.Host, match.Player(2));
        Vector3.Distance(host.Position, lift._exit.Position).ShouldBeLessThan(1);
        Vector3.Distance(guest.Position, lift._exit.Position).ShouldBeLessThan(1);
        Vector3.Distance(host.Position, guest.Position).ShouldBeGreaterThan(0.6f);
        host.Game.Screen.ShownTexts.ShouldNotContain("Taking the lift…");
        guest.Game.Screen.ShownTexts.ShouldNotContain("Taking the lift…");
    }
}
