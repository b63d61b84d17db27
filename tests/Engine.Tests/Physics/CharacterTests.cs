/*
 * Checks how a CharacterController walks, climbs, slides, jumps, crouches and is pushed, tick by
 * tick. Most tests build a scene with the helpers of Blockout, put a character on its feet with
 * Stand and move it with Walk, which returns the state after each tick. FixedData is the simulated
 * state and Data the one shown in a frame; nearly all checks use the former. The expected numbers
 * rest on a pace of 5, a radius of 0.35 and a height of 1.8.
 */
using System.Runtime.InteropServices;
using Engine.Mathematics;
using Engine.Physics;
using Engine.Scenes;
using Engine.Time;
using static Support.Blockout;

namespace Engine.Tests.Physics;

public sealed class CharacterTests : IDisposable
{
    private readonly TestApplication _game = new();

    public void Dispose() => _game.Dispose();

    [Theory]
    [InlineData(0.18f, 0.28f, false)]
    [InlineData(0.18f, 0.28f, true)]
    [InlineData(0.25f, 0.25f, false)]
    public void Stairs_are_taken_at_full_pace_without_leaving_the_ground_and_are_shown_smoothly(
        float rise,
        float tread,
        bool asMesh
    )
    {
        Floor();
        var stairs = Stairs(new Vector3(0, 0, 2), 20, rise, tread);
        // A landing at the height of the last stair, because two seconds at 5 lead beyond the end
        // of the flight.
        stairs.Add(Block(-1, 0, 2 + 20 * tread, 1, 20 * rise, 20));
        stairs.Where(_ => asMesh).ToList().ForEach(stair => stair.AsMesh());
        var hero = Stand(Vector3.Zero);

        var up = Walk(hero, Vector3.UnitZ, seconds: 2);
        hero.FixedData.Position.Y.ShouldBe(20 * rise, 0.001f);
        // Longer than the way up, so that it gets past the lowest stair and back to height 0.
        var down = Walk(hero, -Vector3.UnitZ, seconds: 2.4f);

        hero.FixedData.Position.Y.ShouldBe(0, 0.001f);
        // Leaves out the first 20 ticks of each way, in which the character is still getting up to
        // speed or turning round.
        foreach (var way in new[] { up[20..], down[20..] })
        {
            way.ShouldAllBe(state => state.IsGrounded && Math.Abs(state.RealVelocity.Z) > 4.9f);
            // StepOffset is added to the simulated height to get the shown one, which must be at
            // most half as jerky.
            Roughness(way, state => state.Position.Y + state.StepOffset)
                .ShouldBeLessThan(Roughness(way, state => state.Position.Y) / 2);
        }

        // The largest second difference of three heights in a row. An even climb gives 0, while 0,
        // 0, 0.18 gives 0.18.
        static float Roughness(List<MotionState> way, Func<MotionState, float> height) =>
            way.Zip(way[1..], way[2..])
                .Max(three => Math.Abs(height(three.First) - 2 * height(three.Second) + height(three.Third)));
    }

    /// <summary>
    /// The limit lies between 0.35 and 0.38. The row with a pace of 0.1 shows that a ledge needs no
    /// run-up.
    /// </summary>
    [Theory]
    [InlineData(0.05f, 1f, true)]
    [InlineData(0.35f, 1f, true)]
    [InlineData(0.35f, 0.1f, true)]
    [InlineData(0.38f, 1f, false)]
    [InlineData(0.6f, 1f, false)]
    public void A_ledge_is_climbed_only_up_to_the_step_height(float height, float pace, bool isClimbed)
    {
        Floor();
        Block(-50, 0, 0.5f, 50, height, 50);
        var hero = Stand(Vector3.Zero);

        var way = Walk(hero, new Vector3(0.6f, 0, 0.8f) * pace, seconds: 2);

        way[^1].Position.Y.ShouldBe(isClimbed ? height : 0, 0.001f);
        way.ShouldAllBe(state => state.IsGrounded);
        // The direction has length 1, so its share of 0.6 makes 3 along the ledge. That speed must
        // remain whether the ledge is climbed or blocks the way.
        way[^1].RealVelocity.X.ShouldBe(3 * pace, 0.1f);
    }

    [Fact]
    public void A_gentle_slope_is_walked_and_stood_on()
    {
        Floor();
        Ramp(Vector3.UnitZ, degrees: 40, length: 20);
        var hero = Stand(Vector3.Zero);

        var up = Walk(hero, Vector3.UnitZ, seconds: 2);
        var rest = Walk(hero, Vector3.Zero, seconds: 1);
        var down = Walk(hero, -Vector3.UnitZ, seconds: 3);

        // The pace is measured along the slope, so it is not lost on the climb.
        up[^1].RealVelocity.Length().ShouldBe(5, 0.05f);
        up[^1].StepOffset.ShouldBe(0);
        // Equal to the last bit from tick 20 on: a standing character must not creep downhill.
        rest[^1].Position.ShouldBe(rest[20].Position);
        up.Concat(down).ShouldAllBe(state => state.IsGrounded);
    }

    [Fact]
    public void A_steep_slope_is_slid_down_and_neither_walked_nor_hopped_up()
    {
        Floor();
        Ramp(Vector3.UnitZ, degrees: 60, length: 20);
        // Starts in the air above the ramp, without Stand, so that it lands on the slope and has
        // to slide.
        var hero = Character(new Vector3(0, 6, 3.5f));

        Walk(hero, Vector3.UnitZ, seconds: 3)[^30..].ShouldAllBe(state => state.IsGrounded && state.Position.Y < 0.01f);
        // Asks for a jump in each tick. One jump of 4 rises 16 / 20 = 0.8, so a limit of 0.9
        // leaves no height to be gained by hopping.
        Walk(hero, Vector3.UnitZ, seconds: 5, jump: 4).Max(state => state.Position.Y).ShouldBeLessThan(0.9f);
    }

    [Theory]
    [InlineData(20)]
    [InlineData(90)]
    [InlineData(140)]
    public void Pressed_into_a_corner_it_stands_still_and_can_leave(float degrees)
    {
        Floor();
        foreach (var side in new[] { -1, 1 })
        {
            // Both walls turn about the corner at z = 5 by half the angle. Moving each box out by
            // half its thickness puts the inner faces right through the corner.
            var wall = new Pose(new Vector3(0, 0, 5), Quaternion.Euler(0, -side * degrees / 2));
            Box(wall.TransformPoint(new Vector3(side * 0.1f, 1, 0)), new Vector3(0.2f, 4, 20), wall.Rotation);
        }

        var hero = Stand(new Vector3(0.1f, 0, 0));

        // Pushes slightly to one side, so that the walls are not pressed evenly.
        var way = Walk(hero, new Vector3(0.1f, 0, 1), seconds: 3);

        way[^30..].ShouldAllBe(state => state.RealVelocity.Length() < 0.01f);
        // A circle touching both walls lies r / sin(half angle) from the corner: at 90 degrees
        // 0.35 / 0.707 = 0.495, so z = 4.505.
        way[^1].Position.ShouldBeNear(new Vector3(0, 0, 5 - 0.35f / MathF.Sin(float.DegreesToRadians(degrees / 2))));
        Walk(hero, -Vector3.UnitZ, seconds: 0.2f)[^1].RealVelocity.Z.ShouldBe(-5, 0.01f);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Seams_in_floor_and_wall_are_not_felt(bool asMesh)
    {
        // One tile of floor and two of wall for each metre, which gives seams across the way and
        // one along the wall at a height of 0.3.
        for (var z = -1; z < 20; z++)
        {
            BoxCollider[] tiles =
            [
                Block(-2, -1, z, 2, 0, z + 1),
                Block(0.5f, 0, z, 1, 0.3f, z + 1),
                Block(0.5f, 0.3f, z, 1, 3, z + 1),
            ];
            tiles.Where(_ => asMesh).ToList().ForEach(tile => tile.AsMesh());
        }

        var way = Walk(Stand(Vector3.Zero), new Vector3(0.6f, 0, 0.8f), seconds: 4);

        // The input is (3, 0, 4) at full pace. The wall takes X and must leave Z whole, without a
        // hitch at the seams.
        way[60..].ShouldAllBe(state => Vector3.Distance(state.RealVelocity, new Vector3(0, 0, 4)) < 0.02f);
    }

    [Fact]
    public void A_jump_rises_by_its_impulse_unless_a_ceiling_ends_it_and_cannot_be_repeated_in_the_air()
    {
        Floor();
        var hero = Stand(Vector3.Zero);

        // The jump is asked for in each tick, in the air too, and the height stays at 1.25. The
        // flight takes about a second, so 0.9 s end before a second jump can begin.
        Walk(hero, Vector3.Zero, seconds: 0.9f, jump: 5).Max(state => state.Position.Y).ShouldBe(1.25f, 0.05f);
        _game.Pass(1);
        Block(-1, 2, -1, 1, 2.1f, 1);
        hero.Jump(new Vector3(0, 5, 0));
        var way = Walk(hero, Vector3.Zero, seconds: 0.35f);

        // The ceiling at 2 leaves 0.2 above a head at 1.8.
        way.Max(state => state.Position.Y).ShouldBe(0.2f, 0.01f);
        // Counts landings; a second one would mean that it bounced or that its contact with the
        // floor flickered.
        way.Count(state => state is { IsGrounded: true, WasGrounded: false }).ShouldBe(1);
    }

    [Fact]
    public void It_falls_off_a_ledge_and_lands_on_a_thin_floor_from_any_height()
    {
        // A terrain is a surface without thickness, so a fast fall could step over it between two
        // ticks.
        Terrain(new Vector3(-20, 0, -20), 40, 60, (_, _) => 0);
        Block(-1, 199, -1, 1, 200, 1);
        var hero = Stand(new Vector3(0, 200, 0));

        Walk(hero, Vector3.UnitZ, seconds: 0.5f)[^1].IsGrounded.ShouldBeFalse();
        // A fall of 200 takes a little over six seconds under the gravity that the jumps show, so
        // eight are enough to land and come to rest.
        var landed = Walk(hero, Vector3.Zero, seconds: 8)[^1];

        landed.IsGrounded.ShouldBeTrue();
        landed.Position.Y.ShouldBe(0, 0.001f);
    }

    [Fact]
    public void Crouched_it_fits_under_a_beam_and_stands_up_only_where_there_is_room()
    {
        Floor();
        Block(-5, 1.3f, 1, 5, 2, 6);
        var hero = Stand(Vector3.Zero);
        // Upright it is stopped by the beam at z = 1, less its radius of 0.35.
        Walk(hero, Vector3.UnitZ, seconds: 1)[^1].Position.Z.ShouldBeLessThan(0.7f);

        hero.SetHeight(1.2f);
        Walk(hero, Vector3.UnitZ, seconds: 0.5f);
        // Asked for under the beam, where there is no room. The wish is kept: the height grows to
        // 1.3 at once and to 1.8 as soon as the beam is behind it.
        hero.SetHeight(1.8f);

        Walk(hero, Vector3.UnitZ, seconds: 0.2f)[^1].Height.ShouldBe(1.3f, 0.001f);
        Walk(hero, Vector3.UnitZ, seconds: 1)[^1].Height.ShouldBe(1.8f);
        hero.Collider.Bounds.Max.Y.ShouldBe(1.8f, 0.001f);
    }

    /// <summary>
    /// The door ends at z = 3, so its half thickness of 0.1 and the radius of 0.35 push the
    /// character to 3.45. With the wall at 2 it must stop at 2 - 0.35 = 1.65, though the door goes
    /// on.
    /// </summary>
    [Theory]
    [InlineData(10, 3.45f)]
    [InlineData(2, 1.65f)]
    public void A_moving_door_pushes_it_but_never_through_a_wall(float wall, float furthest)
    {
        Floor();
        Block(-5, 0, wall, 5, 3, wall + 0.05f);
        var door = Box(new Vector3(0, 1, 0), new Vector3(2, 2, 0.2f));
        var hero = Stand(Vector3.UnitZ);
        var reached = 0f;

        for (var tick = 1; tick <= 60; tick++)
        {
            door.Transform.Position = new Vector3(0, 1, tick * 0.05f);
            _game.Step();
            // Keeps the furthest point of all ticks, so that even a brief slip through the wall is
            // seen.
            reached = Math.Max(reached, hero.FixedData.Position.Z);
        }

        reached.ShouldBe(furthest, 0.01f);
    }

    [Fact]
    public void Characters_on_one_spot_part_and_then_block_each_other_unless_masked_out()
    {
        Floor();
        var (hero, guard) = (Character(Vector3.Zero), Character(Vector3.Zero));
        _game.Pass(0.5f);
        var post = guard.FixedData.Position;
        Vector3.Distance(hero.FixedData.Position, post).ShouldBe(0.7f, 0.01f);

        // Comes from slightly aside and so slides round the guard. The nearest distance is two
        // radii, and the guard must not be moved by it.
        hero.SetPosition(post + new Vector3(0.1f, 0, -2));
        Walk(hero, Vector3.UnitZ, seconds: 2)
            .Min(state => Vector3.Distance(state.Position, post))
            .ShouldBe(0.7f, 0.01f);
        guard.FixedData.Position.ShouldBe(post);

        guard.SetColliderLayer(9);
        hero.SetCollisionMask(LayerMask.All.Without(9));
        hero.SetPosition(post - Vector3.UnitZ);
        // With the guard's layer masked out it walks through him, so X must not change at all.
        Walk(hero, Vector3.UnitZ, seconds: 1)[^1].Position.X.ShouldBe(post.X);
    }

    [Fact]
    public void Put_into_the_floor_it_comes_out_on_top()
    {
        Floor();
        Stand(new Vector3(0, -0.5f, 0)).FixedData.Position.ShouldBeNear(Vector3.Zero);
    }

    [Fact]
    public void A_long_scramble_never_enters_anything_replays_bit_for_bit_and_allocates_nothing()
    {
        var random = new SeededRandom(3);
        // The rim of the terrain rises to 30 and keeps the character among the boxes.
        Terrain(
            new Vector3(-8, 0, -8),
            16,
            16,
            (x, z) => x is 0 or 16 || z is 0 or 16 ? 30 : 0.5f * MathF.Sin(x) * MathF.Cos(z)
        );
        for (var index = 0; index < 60; index++)
        {
            // Even boxes are just turned, odd ones are tilted as well.
            var rotation = Quaternion.Euler(index % 2 * random.Range(0f, 90), random.Range(0f, 90));
            Box(random.InsideUnitSphere().Flat * 8, Vector3.One + random.InsideUnitSphere() * 0.8f, rotation);
        }

        // Not driven by the game, as Scramble makes the steps itself. Layer 9 keeps the
        // character's own collider out of Clearance, which looks at layer 0.
        var hero = Character(new Vector3(0, 3, 0), isDriven: false);
        hero.SetColliderLayer(9);
        var start = hero.FixedData;

        var first = Enumerable.Range(0, 4000).Select(Scramble).ToList();
        // Showing a frame between the runs must leave nothing behind that Restore does not undo.
        // ToList has finished the first run by now.
        hero.Present(0.3f);
        hero.Restore(start);
        var second = Enumerable.Range(0, 4000).Select(Scramble).ToList();

        // Compares bytes, not values, so even a zero of the other sign would count as a
        // difference.
        MemoryMarshal
            .AsBytes(CollectionsMarshal.AsSpan(first))
            .SequenceEqual(MemoryMarshal.AsBytes(CollectionsMarshal.AsSpan(second)))
            .ShouldBeTrue();
        // Makes sure that it really moved most of the time, since a character that is stuck would
        // pass the other checks.
        first.Count(state => state.RealVelocity.Length() > 1).ShouldBeGreaterThan(2500);
        first.Min(Clearance).ShouldBeGreaterThan(-0.02f);
        var tick = 0;
        Allocations.Of(() => Scramble(tick++)).ShouldBe(0);

        // The input depends on the tick alone, so both runs get the same. The heading changes by
        // 137 degrees every 45 ticks (tick 90 gives 274), with a jump every 100 and a crouch in
        // the first 50 of every 300.
        MotionState Scramble(int tick)
        {
            hero.SetInputDirection(new Pose(default, Quaternion.Euler(0, tick / 45 * 137)).Forward);
            hero.Jump(tick % 100 == 0 ? new Vector3(0, 5, 0) : default);
            hero.SetHeight(tick % 300 < 50 ? 1.2f : 1.8f);
            hero.Step();
            return hero.FixedData;
        }

        // Rebuilds the capsule from feet, height and radius and measures its gap to the world; a
        // negative one means that it is inside something.
        float Clearance(MotionState state)
        {
            var capsule = Shape.Capsule(
                state.Position + new Vector3(0, 0.35f, 0),
                state.Position + new Vector3(0, state.Height - 0.35f, 0),
                0.35f
            );
            _game.Application.Physics.FindPenetration(capsule, LayerMask.Of(0), out var gap);
            return gap.Distance;
        }
    }

    [Fact]
    public void A_processor_of_higher_priority_takes_the_character_over()
    {
        var climb = new Climb { Enabled = false };
        var hero = Character(Vector3.Zero, processors: climb);
        Walk(hero, Vector3.UnitZ, seconds: 0.5f);

        climb.Enabled = true;
        hero.SetPosition(Vector3.One);
        // Placed in the air and told to walk, it must neither fall nor move, and it counts as
        // grounded because Climb says so.
        var held = Walk(hero, Vector3.UnitZ, seconds: 0.5f)[^1];

        (held.Position, held.IsGrounded).ShouldBe((Vector3.One, true));
    }

    [Fact]
    public void A_frame_shows_it_between_ticks_and_may_aim_ahead_without_touching_the_simulation()
    {
        Floor();
        var hero = Stand(Vector3.Zero);
        Walk(hero, Vector3.UnitZ, seconds: 1);
        using var aiming = _game.Application.Loop.On(FramePhase.NetworkRender, () => hero.SetLookRotation(10, 30));

        // Half a tick, so no new tick falls due. The frame shows the character halfway between the
        // last two, which at a pace of 5 is 2.5 times the tick's length behind.
        _game.Application.Step(TickLoop.Seconds / 2);

        hero.Transform.Position.Z.ShouldBe(hero.FixedData.Position.Z - 2.5f * TickLoop.Seconds, 0.001f);
        // The collider stays at the simulated position, and the look that was set during the frame
        // shows in Data but not in FixedData.
        hero.Collider.Bounds.Center.Z.ShouldBe(hero.FixedData.Position.Z, 0.001f);
        (hero.Data.LookYaw, hero.FixedData.LookYaw).ShouldBe((30, 0));
    }

    /// <summary>
    /// Three ticks let it find the ground, so that the walks that follow begin grounded.
    /// </summary>
    private CharacterController Stand(Vector3 feet)
    {
        var character = Character(feet);
        _game.Step(3);
        return character;
    }

    /// <summary>
    /// Sets the direction once, and it stays set after the return. MotionState is a struct, so each
    /// entry keeps the state of its own tick.
    /// </summary>
    private List<MotionState> Walk(CharacterController character, Vector3 direction, float seconds, float jump = 0)
    {
        var way = new List<MotionState>();
        character.SetInputDirection(direction);
        while (way.Count < seconds * TickLoop.Rate)
        {
            if (jump > 0)
            {
                character.Jump(new Vector3(0, jump, 0));
            }

            _game.Step();
            way.Add(character.FixedData);
        }

        return way;
    }

    private sealed class Climb : CharacterProcessor
    {
        public override int Priority => 5000;

        public override void Process(CharacterStage stage, ref CharacterStep step)
        {
            step.SuppressOtherProcessors();
            step.Suppress(CharacterFeatures.All);
            // Claims the ground at the one stage that asks for it and leaves the flag alone at the
            // others.
            step.State.IsGrounded |= stage == CharacterStage.ProcessPhysicsQuery;
        }
    }
}
