/*
 * Checks rigid bodies in a running game: flight, bounces, friction, sleep, contact news,
 * smoothing, explosions and ragdolls. Each test builds a small scene with the helpers of Blockout,
 * steps the game by ticks or frames and compares the result with what a formula predicts. Witness
 * components note the impacts and contacts of the object they sit on, so both sides of a collision
 * can be checked. The tolerances leave room for movement in discrete ticks.
 */
using Engine.Mathematics;
using Engine.Physics;
using Engine.Scenes;
using static Support.Blockout;

namespace Engine.Tests.Physics;

public sealed class BodyTests : IDisposable
{
    private readonly TestApplication _game = new();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void A_throw_follows_the_arc_that_gravity_and_the_tick_predict()
    {
        var ball = Ball(Vector3.Zero, 0.1f, mass: 2);

        // An impulse of 20 on a mass of 2 gives a speed of 10; upwards it is 5, from which gravity
        // takes 9.81 within the second.
        ball.AddImpulse(new Vector3(0, 10, 20));
        _game.Pass(1);

        ball.Transform.Position.ShouldBeNear(new Vector3(0, 5 - 9.81f / 2, 10), 0.1f);
        ball.Velocity.ShouldBeNear(new Vector3(0, 5 - 9.81f, 10), 0.01f);
    }

    /// <summary>
    /// The pane is 0.02 thick, which the fast rows cross many times over in one tick, so testing
    /// the positions at the ticks alone would miss it. The slowest needs 2.95 / 4 = 0.74 s to get
    /// there, still within the second.
    /// </summary>
    [Theory]
    [InlineData(4, false)]
    [InlineData(25, false)]
    [InlineData(25, true)]
    [InlineData(150, true)]
    public void A_grenade_bounces_off_a_thin_wall_and_both_feel_the_impulse(float speed, bool asMesh)
    {
        var pane = Block(-5, -5, 3, 5, 5, 3.02f);
        Collider wall = asMesh ? pane.AsMesh() : pane;
        var grenade = Ball(new Vector3(1, 0, 0), 0.05f, mass: 0.4f, bounciness: 0.5f);
        var (own, walls) = (grenade.SceneObject.Add<Witness>(), wall.SceneObject.Add<Witness>());

        grenade.UseGravity = false;
        grenade.Velocity = new Vector3(0, 0, speed);
        _game.Pass(1);

        grenade.Velocity.ShouldBeNear(new Vector3(0, 0, -speed / 2), speed / 20);
        var impact = own.Impacts.ShouldHaveSingleItem();
        impact.Other.ShouldBe(wall);
        impact.Normal.ShouldBeNear(-Vector3.UnitZ);
        // The speed turns from +v to -v/2, a change of 1.5 v, times the mass of 0.4: at 25 that
        // makes 15.
        impact.Impulse.ShouldBe(0.4f * 1.5f * speed, speed / 20);
        walls.Impacts.ShouldHaveSingleItem().Other.Body.ShouldBe(grenade);
    }

    [Fact]
    public void A_bag_slides_over_seams_sleeps_is_shoved_by_a_door_and_falls_when_the_floor_goes()
    {
        var floor = Terrain(new Vector3(-5.3f, 0, -5.3f), 20, 20, (_, _) => 0);
        var bag = _game.Create("Bag").Add(new RigidBody { FrozenAxes = FrozenAxes.Rotation });
        // The centre lies half the height above the body's origin, so the origin rests at floor
        // level and Y can be compared with 0.
        bag.SceneObject.AddChild("Form")
            .Add(new BoxCollider { Center = new Vector3(0, 0.2f, 0), Size = new Vector3(0.4f) });
        var door = Box(new Vector3(0, 1.01f, -1), new Vector3(2, 2, 0.1f));

        bag.Velocity = new Vector3(0, 0, 6);
        _game.StepUntil(() => bag.IsSleeping, seconds: 3);
        // Friction of 0.6 stops the bag after v² / (2µg) = 36 / 11.77 = 3.06 m. Catching on a seam
        // would shorten the way.
        bag.Transform.Position.ShouldBeNear(new Vector3(0, 0, 36 / (2 * 0.6f * 9.81f)), 0.15f);
        bag.Transform.Rotation.ShouldBe(Quaternion.Identity);

        // The door is moved by its transform, 0.02 a tick, and has to wake the bag that sleeps in
        // its path.
        for (var z = 2f; z < 5; z += 0.02f)
        {
            door.Transform.Position = new Vector3(0, 1.01f, z);
            _game.Step();
        }

        _game.StepUntil(() => bag.IsSleeping, seconds: 3);
        // The door stops just short of z = 5. Its half thickness of 0.05 and the bag's 0.2 put the
        // bag near 5.23, and it may slide a little further.
        bag.Transform.Position.Z.ShouldBeInRange(5.2f, 5.6f);

        // The bag sleeps again, so losing its floor must wake it; a free fall of one second is
        // about 4.9 m.
        floor.Enabled = false;
        _game.Pass(1);
        bag.Transform.Position.Y.ShouldBeLessThan(-4);
    }

    [Theory]
    [InlineData("Jumps")]
    [InlineData("IsDestroyed")]
    [InlineData("IsHeld")]
    [InlineData("LosesItsFloor")]
    [InlineData("HasItsFloorMoved")]
    public void A_resting_body_touches_once_pushes_until_it_sleeps_and_parts_once_when_it(string ending)
    {
        var floor = Block(-1, -1, -1, 1, 0, 1);
        var heard = floor.SceneObject.Add<Witness>().Heard;
        var crate = Place(new BoxCollider { Size = new Vector3(0.4f) }, new Vector3(0, 0.5f, 0))
            .SceneObject.Add<RigidBody>();
        _game.StepUntil(() => crate.IsSleeping, seconds: 3);
        _game.Step(5);
        // Seen from the floor: one touch, then pushes, and no part when the crate falls asleep.
        string.Join(' ', heard).ShouldMatch("^touch( push)+$");

        // Forgets the landing, so that the next pattern sees the ending alone.
        heard.Clear();
        // A kinematic crate stays where it is and must part all the same. The last arm moves the
        // floor 9 aside, out from under a crate that does not move.
        Action end = ending switch
        {
            "Jumps" => () => crate.Velocity = new Vector3(0, 5, 0),
            "IsDestroyed" => () => crate.SceneObject.Destroy(),
            "IsHeld" => () => crate.IsKinematic = true,
            "LosesItsFloor" => () => floor.Enabled = false,
            _ => () => floor.Transform.Position += new Vector3(9, 0, 0),
        };
        end();
        _game.Pass(0.3f);

        // One more push may come before the contact ends, but no second part and no new touch.
        string.Join(' ', heard).ShouldMatch("^(push )?part$");
    }

    [Fact]
    public void A_smoothed_body_moves_in_every_frame_and_is_simulated_like_any_other()
    {
        var (smooth, plain) = (Ball(Vector3.Zero, 0.1f), Ball(new Vector3(0, 0, 5), 0.1f));
        smooth.IsSmoothed = true;
        smooth.Velocity = plain.Velocity = new Vector3(6, 0, 0);
        // A first tick gives the smoothing two states to blend between. The shown position then
        // starts from 0 and gains 6 / 240 = 0.025 in each frame.
        _game.Step();

        for (var frame = 1; frame <= 20; frame++)
        {
            _game.Application.Step(1 / 240f);
            smooth.Transform.Position.X.ShouldBe(frame * 6 / 240f, 1e-4);
        }

        smooth.IsSmoothed = false;
        _game.Step();
        // Exact equality: smoothing must not have changed the simulation. Z is left out because
        // the plain ball started at 5.
        smooth.Transform.Position.ShouldBe(plain.Transform.Position with { Z = 0 });
    }

    [Fact]
    public void An_explosion_throws_near_things_harder_and_upwards_and_leaves_far_and_kinematic_ones()
    {
        RigidBody[] balls =
        [
            Ball(new(1, 0, 0), 0.1f),
            Ball(new(0, 0, 3), 0.1f),
            Ball(new(5, 0, 0), 0.1f),
            Ball(new(-1, 0, 0), 0.1f),
        ];
        balls[3].IsKinematic = true;

        // The force fades with distance: at 1 of 4 three quarters are left, at 3 one quarter,
        // hence the speeds of 6 and 2. The ball at 5 is out of reach. A lift of 3 aims as if the
        // blast came from 3 below, while the fading still goes by the true distance.
        Array.ForEach(balls, ball => ball.AddExplosionForce(480, Vector3.Zero, radius: 4, lift: 3));

        balls[0].Velocity.ShouldBeNear(new Vector3(1, 3, 0).Normalized * 6);
        balls[1].Velocity.ShouldBeNear(new Vector3(0, 3, 3).Normalized * 2);
        balls[2..].ShouldAllBe(ball => ball.Velocity == Vector3.Zero);
    }

    [Fact]
    public void A_body_is_teleported_by_its_transform_and_keeps_within_its_caps()
    {
        Floor();
        var ball = Ball(new Vector3(0, 5, 0), 0.5f);
        (ball.MaxAngularSpeed, ball.MaxDepenetrationSpeed) = (3, 0.1f);
        // Strikes 0.5 beside the centre, which spins the ball about +Y, and the cap holds the spin
        // at 3.
        ball.AddImpulse(Vector3.UnitX, new Vector3(0, 5, 0.5f));
        _game.Step();
        ball.AngularVelocity.ShouldBeNear(new Vector3(0, 3, 0));

        // Puts the ball 0.3 deep into the floor. At 0.1 a second it rises by 0.04 in 0.4 s, from
        // 0.2 to 0.24.
        ball.Transform.Position = new Vector3(9, 0.2f, 0);
        ball.Velocity = Vector3.Zero;
        _game.Pass(0.4f);

        ball.Transform.Position.ShouldBeNear(new Vector3(9, 0.24f, 0), 0.03f);
    }

    [Theory]
    [InlineData(0, 3)]
    [InlineData(2, -2)]
    [InlineData(-5, 0)]
    public void A_ragdoll_falls_in_one_piece_with_its_knees_the_right_way_and_settles(float x, float z)
    {
        Floor();
        Stairs(new Vector3(0, 0, 1), 6, 0.18f, 0.28f);
        var figure = Mannequin(Vector3.Zero);
        var bones = figure.Bodies.ToArray();
        // Noted while the figure is still stiff, to measure the joints against later.
        var rest = Array.ConvertAll(bones, bone => bone.Transform.LocalPosition);
        // While stiff, the figure's bones are not found by a query at its middle.
        _game.Application.Physics.Check(Shape.Sphere(Vector3.UnitY, 0.3f), LayerMask.All).ShouldBeFalse();

        figure.GoLimp(new Vector3(x, 0, z));
        _game.StepUntil(() => bones.All(bone => bone.IsSleeping), seconds: 6);

        bones.ShouldAllBe(bone => bone.Transform.Position.Y > 0 && bone.Transform.Position.Y < 1.2f);
        // Leaves out the first bone, which moves freely. The others must stay within 0.03 of their
        // joints.
        bones
            .Zip(rest)
            .Skip(1)
            .ShouldAllBe(pair => Vector3.Distance(pair.First.Transform.LocalPosition, pair.Second) < 0.03f);
        // A quaternion and its negative mean the same rotation, so X takes the sign of W. A bend
        // the wrong way of more than about 6 degrees fails.
        bones
            .Where(bone => bone.Name == "Shin")
            .ShouldAllBe(shin => shin.Transform.LocalRotation.X * Math.Sign(shin.Transform.LocalRotation.W) > -0.05f);
        Allocations.Of(() => _game.Step()).ShouldBe(0);

        figure.Stiffen();
        _game.Step(5);
        // Exact equality: stiffening has to restore the pose and not merely come near it.
        bones.Select(bone => bone.Transform.LocalPosition).ShouldBe(rest);
    }
}
