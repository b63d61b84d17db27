using Content.Heist;
using Content.Levels;
using Engine.Physics;
using Engine.Rendering;
using Engine.Scenes;
using Game.Tests.Characters;
using RadazUvodarIderezi.Scripts.Heist;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;

namespace Game.Tests.Interactions;

public sealed class DoorTests
{
    [Theory]
    [InlineData("Tutorial", "packing door", -1.5f, "INTERACT_DOOR_BUTTON", 0.6f)]
    [InlineData("Tutorial", "yard door", 1.5f, "INTERACT_DOOR_BUTTON", 0.6f)]
    [InlineData("Tutorial", "store door", -1.5f, "INTERACT_LOCKPICK_BUTTON", 4.5f)]
    [InlineData("Tutorial", "office street", 1.5f, "INTERACT_UNBOLT_BUTTON", 1.3f)]
    [InlineData("Cornerhold", "dock shutter", 1.5f, "INTERACT_UNBOLT_BUTTON", 1.3f)]
    [InlineData("Granitevault", "drain grate", -1.5f, "INTERACT_LOCKPICK_BUTTON", 4.5f)]
    public void A_distant_client_opens_a_door_once_and_walks_through(
        string plan,
        string id,
        float z,
        string prompt,
        float seconds
    )
    {
        using var room = new Room(Door(plan, id), isRemote: true, z);
        room.Walk(1);
        Assert.Equal((Math.Sign(z), prompt), (Math.Sign(room.Body.Feet.Z), room.Prompt));

        room.Hold(0, seconds + 1);
        room.Hold(-1, 1);
        room.Walk(2);
        room.Session.Pass(2.5f);

        Assert.True(room.Body.Feet.Z * -Math.Sign(z) > 2, $"He stands at {room.Body.Feet}.");
        Assert.All(
            room.Session.Peers,
            peer =>
                Assert.Equal(
                    (1, true, z > 0),
                    (room.On<Tally>(peer).Count, room.On<Door>(peer).DoorOpen, room.On<DoorAnimator>(peer).SwingsBack)
                )
        );
    }

    [Theory]
    [InlineData("office door", 1.5f, "DOOR_LOCKED_CARD_OR_SHOOT")]
    [InlineData("office street", -1.5f, "DOOR_LOCKED_SHOOT")]
    public void A_locked_door_yields_to_bullets_in_its_lock_and_to_nothing_else(string id, float z, string prompt)
    {
        using var room = new Room(Door("Tutorial", id), isRemote: true, z);
        room.Hold(0, 1);
        room.Hold(-1, 0.3f);
        Fire();
        Assert.Equal((prompt, 0), (room.Prompt, room.On<Tally>(room.Peer).Count));

        room.LookAt(room.On<Breakable>(room.Peer).Transform.Position);
        Assert.Equal(prompt, room.Prompt);
        Fire();

        Assert.All(
            room.Session.Peers,
            peer =>
                Assert.Equal(
                    (1, false, z > 0),
                    (
                        room.On<Tally>(peer).Count,
                        room.On<Breakable>(peer).SceneObject.IsActive,
                        room.On<DoorAnimator>(peer).SwingsBack
                    )
                )
        );
        Assert.Equal("", room.Prompt);

        void Fire()
        {
            room.Player.Puppet.Input.DesiresFiring = true;
            room.Session.Pass(0.4f);
            room.Player.Puppet.Input.DesiresFiring = false;
            room.Session.Pass(1);
        }
    }

    [Fact]
    public void A_door_lets_everybody_see_and_walk_through_while_it_still_swings()
    {
        using var room = new Room(Door("Tutorial", "strongroom door"), isRemote: true);
        Assert.All(room.Session.Peers, peer => Assert.Equal((true, false), (IsSolid(peer), IsSeenThrough(peer))));

        room.On<Door>(room.Session.Host).Trigger();
        room.Session.Pass(0.5f);
        Assert.All(room.Session.Peers, peer => Assert.Equal((false, true), (IsSolid(peer), IsSeenThrough(peer))));
        room.Walk(1);

        Assert.InRange(room.Body.Feet.Z, 0.8f, 5);
        Assert.All(room.Session.Peers, peer => Assert.True(room.On<Door>(peer).DoorOpening));

        static bool IsSolid(TestPeer peer) =>
            peer.Application.Physics.Linecast(new(0, 1.2f, -1), new(0, 1.2f, 1), LayerMask.All);

        bool IsSeenThrough(TestPeer peer) => room.On<OcclusionPortal>(peer).IsOpen;
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void An_open_leaf_is_solid_as_soon_as_nobody_is_in_it_and_moves_nobody(bool isOfficer)
    {
        using var room = new Room(Door("Tutorial", "office door"));
        var (door, hinge) = (room.On<Door>(room.Peer), room.On<DoorAnimator>(room.Peer)._parts[0].Transform.Position);
        var movement = room.Body.SceneObject.Require<CharacterMovement>();
        movement.SetCollision(canCollide: isOfficer);
        movement._kcc.SetPosition(hinge + new Vector3(0, 0, 0.5f));
        room.Session.Pass(0.5f);
        var feet = room.Body.Feet;

        door.Trigger();
        room.Session.Pass(8);
        Assert.Equal((true, feet), (door.DoorOpening, room.Body.Feet));

        // Where the leaf has swung through, but not where it stands.
        movement._kcc.SetPosition(feet + new Vector3(0.6f, 0, 0));
        room.Session.Pass(0.2f);
        Assert.True(door.DoorOpen);
        Assert.Equal(feet.X + 0.6f, room.Body.Feet.X, 0.01f);
    }

    [Fact]
    public void Whoever_stands_where_a_vault_door_will_stand_is_led_out_of_its_way()
    {
        using var room = new Room(Door("Tutorial", "strongroom door"), isRemote: true);
        var hinge = room.On<DoorAnimator>(room.Session.Host)._parts[0].Transform.Position;
        room.Body.SceneObject.Require<CharacterMovement>()._kcc.SetPosition(hinge - new Vector3(0.8f, 0, 0.2f));
        room.Session.Pass(0.5f);

        room.On<Door>(room.Session.Host).Trigger();
        room.Session.Pass(6);

        Assert.All(room.Session.Peers, peer => Assert.True(room.On<Door>(peer).DoorOpen));
        Assert.InRange(hinge.Z - room.Player.Transform.Position.Z, 0.8f, 1.2f);
    }

    [Fact]
    public void An_open_leaf_is_solid_though_somebody_lies_dead_in_it()
    {
        using var room = new Room(Door("Tutorial", "office door"));
        var (door, hinge) = (room.On<Door>(room.Peer), room.On<DoorAnimator>(room.Peer)._parts[0].Transform.Position);
        room.Body.SceneObject.Require<CharacterMovement>()._kcc.SetPosition(hinge + new Vector3(0, 0, 0.5f));
        door.Trigger();
        room.Session.Pass(3);
        Assert.False(door.DoorOpen);

        room.Body.SceneObject.Require<HitPoints>().RestoreOrRemoveHitPoints(-1000);
        room.Session.Pass(1);
        Assert.True(door.DoorOpen);
    }

    private static SceneObject Door(string plan, string id) =>
        DoorTemplates.Build(PlanReader.Read(plan).Opening(id)).Add<Tally>().SceneObject;
}
