/*
 * Checks who is told when colliders enter, stay in and leave trigger zones. Zone builds a trigger
 * box with a Witness, the tests step the application, and the lists of what was heard are compared
 * whole, so a missing, doubled or misplaced call fails.
 */
using Engine.Physics;
using static Support.Blockout;

namespace Engine.Tests.Physics;

public sealed class TriggerTests : IDisposable
{
    private readonly TestApplication _game = new();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void A_zone_and_a_character_hear_of_each_other_in_every_tick_and_the_floor_is_no_visitor()
    {
        Floor();
        var zone = Zone();
        var hero = Character(Vector3.Zero);
        // The collider's path is Character/Collider, a child of the object that gets this witness,
        // so the calls must reach the parent as well.
        var heard = hero.SceneObject.Add<Witness>().Heard;

        _game.Step(2);
        // A new height must not look like leaving and entering again: this step has to give a
        // plain "stay".
        hero.SetHeight(1.2f);
        _game.Step();
        // The zone reaches only to x = 1. Of the next two steps the first tells the exit and the
        // second nothing.
        hero.SetPosition(new Vector3(5, 0, 0));
        _game.Step(2);

        zone.Heard.ShouldBe(["enter Character/Collider", "stay", "stay", "exit"]);
        heard.ShouldBe(["enter BoxCollider", "stay", "stay", "exit"]);
    }

    [Fact]
    public void A_trigger_with_a_body_meets_other_triggers_unless_their_layers_ignore_each_other()
    {
        var (zone, deaf) = (Zone(), Zone());
        deaf.SceneObject.Layer = 4;
        _game.Application.Physics.IgnoreCollisions(0, 4);
        var probe = Place(new SphereCollider { IsTrigger = true }, Vector3.Zero).SceneObject;
        _game.Step();
        // Without a body on either side, two overlapping triggers do not meet.
        zone.Heard.ShouldBeEmpty();

        probe.Add(new RigidBody { IsKinematic = true });
        _game.Step();
        probe.IsActive = false;
        _game.Step();

        zone.Heard.ShouldBe(["enter SphereCollider", "exit"]);
        deaf.Heard.ShouldBeEmpty();
    }

    [Fact]
    public void What_one_zone_takes_away_is_not_found_by_another()
    {
        Witness[] zones = [Zone(), Zone()];
        // The first zone destroys the ball inside its own callback. It must still hear the exit,
        // while the second must not be told of a collider that is gone.
        Array.ForEach(zones, zone => zone.Entered = loot => loot.SceneObject.DestroyImmediate());
        Ball(Vector3.Zero, 0.2f);

        _game.Step(3);

        zones[0].Heard.ShouldBe(["enter SphereCollider", "exit"]);
        zones[1].Heard.ShouldBeEmpty();
    }

    private static Witness Zone() =>
        Place(new BoxCollider { Size = new Vector3(2), IsTrigger = true }, Vector3.Zero).SceneObject.Add<Witness>();
}
