/*
 * Checks four scene components on their own. The door and the despawn point need an arena, whose
 * session is stepped so that they can act on the characters standing there. The row layout needs
 * only an application, and the lookup of networked properties a bare component. The tests share no
 * state.
 */
using Engine.Physics;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace Game.Tests.Teams;

public sealed class SceneComponentTests
{
    [Fact]
    public void The_authority_moves_whoever_stands_in_a_closing_door_to_the_nearest_safe_place()
    {
        using var arena = new Arena();
        var game = arena.Session.Host.Game;
        // From the door at 0 the place at -2 is nearer than the one at 3. The null between them
        // must be passed over with one error and not stop the search.
        var door = game.Create("Door")
            .Add(new VoidClearer { _voidExtents = new(2, 4, 0.2f), _safeTransforms = [Place(3), null, Place(-2)] });
        // The second character stands 1 away along Z, outside the void's depth of 0.2, and so must
        // not be moved.
        var (inside, beside) = (arena.Enter(), arena.Spawn(null, new(0, 0, 1)));
        arena.Session.Step(2);
        door.PredefinedVoidIsClear.ShouldBeFalse();

        door.ClearPredefinedVoid();
        arena.Session.Step(2);

        door.PredefinedVoidIsClear.ShouldBeTrue();
        inside.Transform.Position.Z.ShouldBe(-2, 0.05f);
        beside.Transform.Position.Z.ShouldBe(1, 0.05f);
        game.TakeErrors().ShouldHaveSingleItem().ShouldStartWith("Null safe transform(s) detected");

        Transform Place(float z)
        {
            var place = game.Create().Transform;
            place.Position = new(0, 0, z);
            return place;
        }
    }

    [Fact]
    public void A_despawn_point_takes_those_who_want_to_leave_and_nobody_else()
    {
        using var arena = new Arena(new Leaver());
        var exit = arena.Session.Host.Game.Create("Exit");
        // The trigger is wide enough to hold the character at X = 2, so being there is not what
        // decides: only WantsToDespawn does.
        exit.Add(new BoxCollider { Size = new(10, 4, 10), IsTrigger = true });
        exit.Add<DespawnPoint>();
        var (leaving, staying) = (arena.Spawn(null, new(2, 0, 0)), arena.Spawn(null));
        var leaver = leaving.SceneObject.Require<Leaver>();
        leaver.WantsToDespawn = true;

        // Five ticks pass, yet the refund must come exactly once.
        arena.Session.Step(5);

        (leaving.HasValidObject(), staying.HasValidObject(), leaver.Refunds).ShouldBe((false, true, 1));
    }

    [Fact]
    public void Rows_share_the_height_anew_whenever_one_is_added()
    {
        using var game = new TestApplication();
        var list = game.Create().Add(new DistributeChildAnchorsEqually { _vertical = true }).SceneObject;
        var rows = new[] { new RectTransform(), new RectTransform() };

        // Added one by one, so the first row has to give up height when the second arrives: it
        // ends with the upper half, 0.5 to 1, and the second with 0 to 0.5.
        Array.ForEach(rows, row => list.AddChild("Row", row));

        rows.Select(row => (row.AnchorMin.Y, row.AnchorMax.Y)).ShouldBe([(0.5f, 1), (0, 0.5f)]);
    }

    [Fact]
    public void A_networked_property_is_found_by_its_name_and_its_exact_type()
    {
        // Never spawned: the offset is found without a running session.
        var respawner = new Respawner();

        respawner.GetNetworkedPropertyOffset<float>("RespawnDuration").ShouldBe(1);
        // Each name fails for a reason of its own: there is no such property, it is not networked,
        // or it is networked with a type other than float.
        new[] { "Nothing", "RespawnTime", "IsHacked" }
            .Select(name =>
                Should.Throw<InvalidOperationException>(() => respawner.GetNetworkedPropertyOffset<float>(name)).Message
            )
            .ShouldBe([
                "Could not find property name Nothing",
                "Property RespawnTime is not a [Networked] property",
                "Property IsHacked is not a of type System.Single property",
            ]);
    }

    private sealed class Leaver : Component, IDespawnable
    {
        public bool WantsToDespawn { get; set; }
        public int Refunds { get; private set; }

        public void RefundTickets() => Refunds++;
    }
}
