using Engine.Mathematics;
using Engine.Physics;
using Engine.Time;
using RadazUvodarIderezi.Scripts.Heist;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.Simulation;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Shared.Match;

namespace Game.Tests.Characters;

public sealed class MovementTests(ITestOutputHelper output) : IDisposable
{
    private readonly Arena _arena = new(new Puppet(), new Kit());

    private TestSession Session => _arena.Session;

    public void Dispose() => _arena.Dispose();

    [Theory]
    [InlineData("forward", 0, 1, 1)]
    [InlineData("sideways", 1, 0, 0.9f)]
    [InlineData("backward", 0, -1, 0.75f)]
    [InlineData("diagonal", 0.7071f, 0.7071f, 0.956f)]
    [InlineData("half tilt", 0, 0.5f, 0.5f)]
    [InlineData("dead zone", 0.05f, 0.05f, 0)]
    [InlineData("sprint", 0, 1, 1.45f)]
    [InlineData("crouch", 0, 1, 0.58f)]
    [InlineData("aim", 0, 1, 0.78f)]
    public void Each_gait_reaches_its_speed_quickly_and_stops_short(
        string gait,
        float x,
        float y,
        float shareOfForwardSpeed
    )
    {
        var hero = _arena.Enter();
        ref var input = ref hero.Puppet.Input;
        (input.DesiresCrouching, input.DesiresAimDownSights) = (gait == "crouch", gait == "aim");
        input.DesiredCharacterState = gait == "sprint" ? CharacterState.Sprinting : CharacterState.Ready;
        Session.Pass(0.5f);
        var speed = shareOfForwardSpeed * hero.SceneObject.Require<FixedStats>().Character.ForwardSpeed;

        input.DesiredMovementFraction = new Vector2(x, y);
        var starting = SecondsUntil(() => hero.Speed >= speed * 0.99f);
        Session.Pass(0.5f);
        var (reached, released) = (hero.Speed, hero.Feet);
        input.DesiredMovementFraction = Vector2.Zero;
        var stopping = SecondsUntil(() => hero.Speed == 0);

        var slide = Vector3.Distance(released, hero.Feet);
        output.WriteLine($"{gait}: {reached:F2} m/s after {starting:F2} s; stops in {stopping:F2} s and {slide:F2} m");
        reached.ShouldBe(speed, 0.02f);
        starting.ShouldBeLessThan(0.16f);
        slide.ShouldBeLessThan(0.55f);
    }

    [Theory]
    [InlineData(0, CharacterState.Ready)]
    [InlineData(1, CharacterState.Ready)]
    [InlineData(1, CharacterState.Sprinting)]
    public void A_jump_clears_a_bench_and_is_told_and_heard_once(float forward, CharacterState gait)
    {
        var hero = _arena.Enter();
        hero.Puppet.Input.DesiredMovementFraction = new Vector2(0, forward);
        hero.Puppet.Input.DesiredCharacterState = gait;
        Session.Pass(1);
        Jump(hero);
        var (start, top) = (hero.Feet, 0f);

        var flight = SecondsUntil(() => (top = Math.Max(top, hero.Feet.Y)) > 0 && hero.Controller.FixedData.IsGrounded);
        var length = (hero.Feet - start).Flat.Length();
        Session.Pass(0.5f);

        output.WriteLine($"jump at {forward} {gait}: {top:F2} m high, {length:F2} m long, {flight:F2} s");
        top.ShouldBeInRange(0.65f, 0.8f);
        hero.Kit.Told.ShouldBe(["jump"]);
        hero.Kit.Noises.Count(noise => noise == FootStepType.Land).ShouldBe(1);
    }

    [Theory]
    [InlineData("stairs", true)]
    [InlineData("30 degrees", true)]
    [InlineData("60 degrees", false)]
    public void Stairs_and_slopes_are_sprinted_up_and_walked_down_without_leaving_the_ground(
        string kind,
        bool isClimbed
    )
    {
        if (kind == "stairs")
        {
            Blockout.Stairs(new(0, 0, 2), count: 14, rise: 0.17f, tread: 0.28f);
        }
        else
        {
            Blockout.Ramp(new(0, 0, 2), int.Parse(kind[..2]), length: 6);
        }

        var hero = _arena.Enter();
        hero.Puppet.Input.DesiredMovementFraction = Vector2.UnitY;
        hero.Puppet.Input.DesiredCharacterState = CharacterState.Sprinting;
        if (!isClimbed)
        {
            Session.Pass(2);
            hero.Feet.Y.ShouldBeLessThan(0.4f);
            return;
        }

        var up = SecondsUntil(() => hero.Feet.Y > 2);
        hero.PreviousState.ShouldBe(CharacterState.Ready);
        hero.TimeSinceEnteredState.ShouldBeGreaterThan(up - 0.1f, "The sprint was broken off.");
        hero.Puppet.Input = NetworkCharacterInputHelper.Default with { DesiredMovementFraction = -Vector2.UnitY };
        SecondsUntil(() => hero.Feet.Z < 1);

        output.WriteLine($"{kind}: 2 m up in {up:F2} s from standing 2 m before");
        hero.Kit.Noises.ShouldNotContain(FootStepType.Land);
    }

    [Theory]
    [InlineData(3.9f, "")]
    [InlineData(4.2f, "fall 25")]
    [InlineData(8.2f, "fall 5000")]
    public void A_fall_hurts_by_its_height(float height, string told)
    {
        Blockout.Block(-1, 0, -1, 1, height, 1);
        var hero = _arena.Enter(new Vector3(0, height, 0));
        hero.Puppet.Input.DesiredMovementFraction = Vector2.UnitY;

        Session.Pass(3);

        hero.Feet.Y.ShouldBe(0, 0.05f);
        string.Join(", ", hero.Kit.Told).ShouldBe(told);
    }

    [Fact]
    public void One_who_is_shot_in_mid_air_falls_to_the_ground()
    {
        var hero = _arena.Enter();
        Jump(hero);
        Session.Pass(0.25f);

        hero.Kit.IsAliveAndNotDowned = false;
        Session.Pass(0.5f);

        hero.Feet.Y.ShouldBe(0, 0.05f);
    }

    [Theory]
    [InlineData(3)]
    [InlineData(1.7f)]
    public void Under_a_low_ceiling_one_stays_crouched_until_there_is_room(float risesAt)
    {
        Blockout.Block(-2, 1.5f, 2, 2, 3, 5);
        var hero = _arena.Enter();
        hero.Puppet.Input.DesiresCrouching = true;
        hero.Puppet.Input.DesiredMovementFraction = Vector2.UnitY;
        SecondsUntil(() => hero.Feet.Z > risesAt - 0.1f);

        hero.Puppet.Input.DesiresCrouching = false;
        SecondsUntil(() => hero.Feet.Z > 4.5f);
        (hero.Stance.IsCrouching, hero.Stance.CanStand).ShouldBe((true, false));
        hero.Stance.GetRenderOutput().CameraPivotLocalPosition.Y.ShouldBeLessThan(1.2f);

        Session.Pass(1);
        hero.Stance.CrouchFraction.ShouldBe(0);
        hero.Controller.FixedData.Height.ShouldBe(1.8f, 0.002f);
    }

    [Fact]
    public void A_policeman_is_in_the_way_until_he_is_down()
    {
        var (hero, policeman) = (_arena.Enter(), _arena.Spawn(null, new Vector3(0, 0, 2)));
        hero.Puppet.Input.DesiredMovementFraction = Vector2.UnitY;
        Session.Pass(1);
        hero.Feet.Z.ShouldBe(1.3f, 0.05f);
        (policeman.Puppet.IsAiEnabled, hero.Puppet.IsAiEnabled).ShouldBe((true, false));

        policeman.Kit.IsAliveAndNotDowned = false;
        Session.Pass(1);

        hero.Feet.Z.ShouldBeGreaterThan(4);
    }

    [Fact]
    public void A_door_stops_a_sprint_and_shoves_aside_whoever_stands_in_its_sweep()
    {
        var hinge = Blockout.Place(new RigidBody { IsKinematic = true }, new Vector3(-0.7f, 0, 3));
        var leaf = hinge
            .SceneObject.AddChild("Leaf")
            .Add(new BoxCollider { Size = new(1.3f, 2.3f, 0.05f), Center = new(0.65f, 1.15f, 0) });
        var hero = _arena.Enter();
        hero.Puppet.Input.DesiredMovementFraction = Vector2.UnitY;
        hero.Puppet.Input.DesiredCharacterState = CharacterState.Sprinting;
        Session.Pass(1);
        hero.Feet.Z.ShouldBe(2.62f, 0.03f);
        hero.Puppet.Input = NetworkCharacterInputHelper.Default;

        for (var yaw = 0; yaw <= 90; yaw += 2)
        {
            hinge.Transform.Rotation = Quaternion.Euler(0, yaw);
            Session.Step();
            Vector3.Dot(leaf.Transform.Position - hero.Feet, leaf.Transform.Forward).ShouldBeGreaterThan(0.3f);
            hero.Speed.ShouldBeLessThan(4);
        }
    }

    [Theory]
    [InlineData(MatchModeCategory.Heist, false, true)]
    [InlineData(MatchModeCategory.Heist, true, false)]
    [InlineData(MatchModeCategory.CashGrab, true, true)]
    [InlineData(MatchModeCategory.DeathMatch, false, false)]
    public void A_leavers_character_goes_back_to_its_spawn_where_a_bot_would_spoil_things(
        MatchModeCategory category,
        bool isLoud,
        bool goesBack
    )
    {
        var hero = _arena.Enter();
        var spawn = Session.Host.Game.Create("Spawn").Transform;
        spawn.Pose = new Pose(new Vector3(9, 0, 0), Quaternion.Euler(0, 90));
        hero.Movement.Respawn(spawn);
        hero.Puppet.Input.DesiredMovementFraction = Vector2.UnitY;
        Session.Pass(1);
        _arena.Match._matchModeCategory = category;
        if (isLoud)
        {
            _arena.Match.SceneObject.Require<GlobalHeistAlertness>().GoLoud();
        }

        hero.Movement.TransitionFromHumanToAi();
        Session.Step();

        hero.Feet.X.ShouldBe(goesBack ? 9 : 12.8f, 0.2f);
    }

    [Fact]
    public void Nobody_moves_before_the_match_begins()
    {
        _arena.Match.CurrentState = MatchMode.State.Countdown;
        var hero = _arena.Enter();
        hero.Puppet.Roams = true;

        Session.Pass(5);

        hero.Feet.Flat.ShouldBe(Vector3.Zero);
    }

    [Fact]
    public void Every_step_is_in_exactly_one_frame_however_fast_the_frames_are()
    {
        var hero = _arena.Enter();
        var footsteps = hero.SceneObject.Require<CharacterFootstepSimulation>();
        hero.Puppet.Input.DesiredMovementFraction = Vector2.UnitY;
        var shown = 0;

        for (var frame = 0; frame < 600; frame++)
        {
            Session.Host.Application.Step(frame < 100 ? 1 / 20f : 1 / 240f);
            shown += footsteps.GetRenderOutput().FootstepsThisFrame.Count;
        }

        shown.ShouldBe((int)(hero.Feet.Z / footsteps._stepEveryXMeters));
        hero.Kit.Noises.Count.ShouldBe(shown);
    }

    [Fact]
    public void Whoever_falls_out_of_the_level_is_brought_back_unhurt()
    {
        var hero = _arena.Enter(new Vector3(600, 0, 0));

        Session.Pass(4);

        hero.Feet.Length().ShouldBeLessThan(0.05f);
        hero.Kit.Told.ShouldBeEmpty();
    }

    [Fact]
    public void Shots_leave_the_camera_along_the_look_with_recoil_and_never_straight_down()
    {
        var hero = _arena.Enter(new Vector3(3, 0, 4));
        hero.Controller.SetLookRotation(80, 90);
        hero.Kit.CameraPitchYawOffset = new PitchYaw(20, 0);
        Session.Step(2);

        hero.Stance.GetCameraRay(hero.Kit.CameraPitchYawOffset, Vector3.UnitZ, out var origin, out var direction);

        var camera = hero.Transform.Pose.TransformPoint(hero.Stance.GetRenderOutput().CameraPivotLocalPosition);
        Vector3.Distance(origin, camera).ShouldBeLessThan(0.001f);
        direction.AngleTo(Vector3.UnitX).ShouldBe(88, 0.05f);
        direction.Y.ShouldBeLessThan(0);
    }

    private void Jump(CharacterStateMachine hero)
    {
        hero.Puppet.Input.DesiresJump = true;
        Session.Step();
        hero.Puppet.Input.DesiresJump = false;
    }

    private float SecondsUntil(Func<bool> condition)
    {
        var start = Session.Host.Runner.Tick;
        Session.StepUntil(condition, seconds: 5);
        return (Session.Host.Runner.Tick - start) * TickLoop.Seconds;
    }
}
