/*
 * Stands a crew of four, two players and their bots, round the vault door, opens it over a poor
 * line, and checks on each player's machine that nobody is left with his head in something solid.
 */
using Engine.Net;
using Engine.Physics;
using Game.Tests.Ai;
using RadazUvodarIderezi.Scripts.Ai;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Heist;

namespace Game.Tests.Heist;

public sealed class VaultDoorTests
{
    /// <summary>By the hinge, by the lock, and where the leaf passes and will stand.</summary>
    private static readonly Vector3[] Places =
    [
        new(-2, 0.5f, 26.2f),
        new(-1.6f, 0.5f, 24.6f),
        new(1, 0.5f, 26),
        new(-0.4f, 0.5f, 25),
    ];

    [Fact]
    public void A_crew_that_waits_before_the_vault_is_led_out_of_the_way_of_its_door()
    {
        using var match = TestMatch.Start(
            "MarketrowHeist",
            players: 2,
            new() { HasBots = true, Line = new(0.08f, 0.03f, 0.03f) }
        );
        match.SendEverybodyHome();
        var door = match.Host.All<Door>().Single(static each => each.Name == "vault door");
        var crew = match.Host.All<AiAgent>().FindAll(static each => !each.TeamId.IsNPC);
        // Zip pairs each member with one place and stops at the shorter list, so the count of four
        // is checked below.
        foreach (var (one, place) in crew.Zip(Places))
        {
            one.SceneObject.Require<NetworkCharacter>().Controller.SetPosition(place);
        }

        match.Pass(0.5f);
        match.Open(door.Name);
        match.Pass(8);

        crew.Count.ShouldBe(4);
        door.DoorOpen.ShouldBeTrue();
        foreach (var player in match.Players)
        {
            crew.ShouldAllBe(one => HasRoomAtHisHead(player, player.Twin(one)));
        }
    }

    /// <summary>
    /// The sphere has a radius of 0.3 and sits 1.6 above his position, so the space from 1.3 to 1.9
    /// must be free.
    /// </summary>
    private static bool HasRoomAtHisHead(MatchPlayer player, AiAgent one) =>
        !player.Application.Physics.Check(
            Shape.Sphere(one.Transform.Position + new Vector3(0, 1.6f, 0), 0.3f),
            LayerMaskCache.DefaultLayerMask
        );
}
