using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Engine.Device;
using Engine.Input;
using Engine.Mathematics;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.PlayerSettings;
using RadazUvodarIderezi.Scripts.Presentation;
using RadazUvodarIderezi.Scripts.Simulation;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;
using RadazUvodarIderezi.Scripts.UI;

namespace Game.Tests.Characters;

public sealed class PlayerInputTests : IDisposable
{
    private readonly Arena _arena = new(new PlayerCharacterInput(), new Kit(), new Magnet());
    private readonly CharacterStateMachine _hero;

    public PlayerInputTests() => _hero = _arena.Enter();

    private TestSession Session => _arena.Session;
    private InputFeed Hands => Session.Host.Application.Input.Feed;
    private SettingsModel Settings => Service<SettingsModel>();
    private Vector2 Look => _hero.Controller.FixedData.LookPitchYaw;

    public void Dispose() => _arena.Dispose();

    [Fact]
    public void The_record_is_64_bytes_in_the_order_that_peers_expect()
    {
        var input = new NetworkCharacterInput
        {
            AimDelta = new PitchYaw(1, 2),
            DesiredMovementFraction = new Vector2(-2, 0.5f),
            DesiresJump = true,
            DesiresAimDownSights = true,
            DesiresMaskEquip = true,
            InteractionIndex = 3,
            DesiredCharacterState = CharacterState.Interacting,
            FastTurn = -1,
        };

        Unsafe.SizeOf<NetworkCharacterInput>().ShouldBe(64);
        MemoryMarshal.Cast<NetworkCharacterInput, float>([input])[..4].ToArray().ShouldBe([1, 2, -2, 0.5f]);
        MemoryMarshal
            .Cast<NetworkCharacterInput, int>([input])[4..]
            .ToArray()
            .ShouldBe([1, 0, 0, 1, 0, 0, 0, 0, 1, 3, 15, 255]);
    }

    [Theory]
    [InlineData(CharacterState.Ready, -1, Key.W, Key.D)]
    [InlineData(CharacterState.Sprinting, -1, Key.W, Key.LeftShift)]
    [InlineData(CharacterState.Ready, -1, Key.D, Key.LeftShift)]
    [InlineData(CharacterState.Reloading, -1, Key.R, Key.E)]
    [InlineData(CharacterState.Interacting, 3, Key.X, Key.Q)]
    [InlineData(CharacterState.UnequippingFirearm, -1, Key.Q, Key.Mouse0)]
    [InlineData(CharacterState.Ready, -1, Key.Backspace)]
    public void Keys_ask_for_one_state_by_priority(CharacterState state, int interaction, params Key[] keys)
    {
        Array.ForEach(keys, key => Hands.Press(key));

        Session.Step(2);

        (_hero.Served.DesiredCharacterState, _hero.Served.InteractionIndex).ShouldBe((state, interaction));
    }

    [Theory]
    [InlineData(Key.R, CharacterState.Reloading)]
    [InlineData(Key.Q, CharacterState.UnequippingFirearm)]
    public void A_press_just_after_a_sprint_is_granted_when_he_has_recovered(Key key, CharacterState wanted)
    {
        Hands.Press(Key.W);
        Hands.Press(Key.LeftShift);
        Session.Pass(0.5f);
        Hands.Release(Key.LeftShift);
        Session.Step(3);
        _hero.CurrentState.ShouldBe(CharacterState.SprintingRecovery);

        Hands.Tap(key);
        Session.Pass(0.3f);

        _hero.CurrentState.ShouldBe(wanted);
        Session.Pass(4);
        _hero.CurrentState.ShouldBe(CharacterState.Ready);
    }

    [Fact]
    public void The_mouse_turns_the_view_in_its_own_frame_and_is_counted_once()
    {
        for (var frame = 1; frame <= 40; frame++)
        {
            Hands.MoveMouseBy(new Vector2(10, 5));
            Session.Host.Application.Step(frame < 30 ? 1 / 240f : 1 / 25f);
            _hero.Controller.RenderData.LookYaw.ShouldBe(0.7f * frame, 0.02f);
        }

        Session.Step(2);
        Vector2.Distance(Look, new Vector2(-14, 28)).ShouldBeLessThan(0.02f);
    }

    [Fact]
    public void A_press_between_two_ticks_is_not_lost_to_what_is_held()
    {
        Hands.Press(Key.Mouse1);
        Session.Step(2);
        Hands.Tap(Key.R);

        Enumerable.Range(0, 12).ToList().ForEach(_ => Session.Host.Application.Step(1 / 300f));

        _hero.CurrentState.ShouldBe(CharacterState.Reloading);
    }

    [Fact]
    public void A_gamepad_walks_sprints_crouches_turns_and_levels_the_aim()
    {
        Settings.ControlSettings.FastTurn.Value.Value = true;
        var pad = Hands.Connect();
        Hands.Tilt(pad, GamepadAxis.LeftY, 0.85f);
        Hands.Tap(pad, GamepadButton.East);
        Session.Pass(0.5f);
        (_hero.Stance.IsCrouching, _hero.Served.DesiredMovementFraction).ShouldBe((true, Vector2.UnitY));

        Hands.Tilt(pad, GamepadAxis.LeftY, 1);
        Hands.Tilt(pad, GamepadAxis.RightY, 0.5f);
        Session.Pass(0.5f);
        (_hero.Stance.CrouchFraction, _hero.CurrentState).ShouldBe((0, CharacterState.Sprinting));
        Look.X.ShouldBeLessThan(-10);

        Hands.Tilt(pad, GamepadAxis.RightY, 0);
        Hands.Tap(pad, GamepadButton.RightStick);
        Session.Step(3);
        foreach (var tilt in (float[])[1, 0, 1, 0])
        {
            Hands.Tilt(pad, GamepadAxis.RightX, tilt);
            Session.Step();
        }

        Session.Pass(0.5f);
        Look.X.ShouldBe(0, 0.01f);
        Scalars.DeltaAngle(180, Look.Y).ShouldBe(2 * ControllerMapModel.DefaultSensitivity, 0.1f);
    }

    [Theory]
    [InlineData(SightOptions.Hold, 1, false)]
    [InlineData(SightOptions.Tap, 1, true)]
    [InlineData(SightOptions.Tap, 2, false)]
    [InlineData(SightOptions.DoubleTap, 1, false)]
    [InlineData(SightOptions.DoubleTap, 2, true)]
    public void Taps_on_aim_mean_what_the_player_has_chosen(SightOptions option, int taps, bool aims)
    {
        Settings.ShootModeSettings.AimOptions.Value.Value = (int)option;

        Enumerable.Range(0, taps).ToList().ForEach(_ => Hands.Tap(Key.Mouse1));
        Session.Pass(0.5f);

        _hero.Stance.IsAimingDownSights.ShouldBe(aims);
        _hero.Stance.GetModel().AimDownSightsOn.Value.ShouldBe(aims);
    }

    [Fact]
    public void A_shot_that_aims_by_itself_waits_for_the_sights()
    {
        Settings.ShootModeSettings.ShootMode.Value.Value = (int)ShootOptions.Ads;

        Hands.Press(Key.Mouse0);
        Session.StepUntil(() => _hero.Served.DesiresFiring, seconds: 1);

        _hero.Stance.IsAimingDownSights.ShouldBeTrue();
    }

    [Theory]
    [InlineData(true, false, true)]
    [InlineData(true, true, false)]
    [InlineData(false, false, false)]
    public void Aim_assist_pulls_only_if_wanted_and_never_through_a_wall(bool isWanted, bool hasWall, bool pulls)
    {
        Settings.ControlSettings.AimAssistEnabled.Value.Value = isWanted;
        Blockout.Block(-5, 0, 3, 5, hasWall ? 3 : 0.5f, 4);

        _hero.SceneObject.Require<Magnet>().Target = _arena.Match;
        Session.Step(5);

        (Look.Y > 0).ShouldBe(pulls);
    }

    [Fact]
    public void The_gyroscope_aims_the_way_the_gamepad_is_turned()
    {
        Hands.Connect(hasGyroscope: true);
        Settings.FloatControlSettings.GyroScopeHorizontalSensitivity.Value.Value = 2;
        Settings.ControlSettings.GyroscopeAssist.Value.Value = true;
        Session.Step();

        Hands.Turn(new Vector3(0, float.DegreesToRadians(10), 0));
        Session.Step(3);

        Look.Y.ShouldBe(-20, 0.05f);
    }

    [Fact]
    public void The_settings_key_pauses_a_lone_player_frees_the_cursor_and_brings_both_back()
    {
        Service<Locator<IPlayerHud>>().SetInstance(new Hud(Service<FreezeInput>()));
        var mouse = Session.Host.Application.Input.Mouse;
        Hands.Press(Key.W);
        Hands.Tap(Key.Escape);
        Session.Pass(1);
        (mouse.IsLocked, Session.Host.Runner.IsPaused, _hero.Feet.Z).ShouldBe((false, true, 0));

        Hands.Tap(Key.Escape);
        Session.Pass(1);
        mouse.IsLocked.ShouldBeTrue();
        _hero.Feet.Z.ShouldBeGreaterThan(3);

        Session.Host.Runner.Despawn(_hero.Object);
        mouse.IsLocked.ShouldBeFalse();
    }

    [Fact]
    public void A_lone_player_is_not_left_in_the_fire_by_a_dead_battery_or_another_window()
    {
        Service<Locator<IPlayerHud>>().SetInstance(new Hud(Service<FreezeInput>()));
        var (application, runner) = (Session.Host.Application, Session.Host.Runner);
        var gamepad = Hands.Connect();
        Hands.Tilt(gamepad, GamepadAxis.LeftY, 1);
        Session.Pass(0.5f);
        Hands.Disconnect(gamepad);
        Session.Pass(0.5f);
        runner.IsPaused.ShouldBeTrue();

        Hands.Tap(Key.Escape);
        Session.Pass(0.5f);
        runner.IsPaused.ShouldBeFalse();

        application.Window.HasFocus = false;
        Session.Pass(0.5f);
        runner.IsPaused.ShouldBeTrue();
    }

    [Fact]
    public void Whoever_looks_at_the_scores_from_behind_low_cover_stays_down()
    {
        Hands.Tap(Key.C);
        Session.Pass(1);

        // In a match with others, which goes on.
        Service<FreezeInput>().FreezeAndPauseGame(true);
        Session.Host.Runner.IsPaused = false;
        Session.Pass(1);

        _hero.Stance.CrouchFraction.ShouldBe(1);
    }

    [Fact]
    public void A_player_watches_their_own_character_and_can_step_through_the_living()
    {
        var (spectation, model) = (Service<SpectationManager>(), Service<SimulationModel>());
        Spectatable[] team =
        [
            .. new[] { _hero, _arena.Spawn(null), _arena.Spawn(null) }.Select(one =>
                one.SceneObject.Require<Spectatable>()
            ),
        ];
        Array.ForEach(team, member => spectation.AddSpectatable(3, member));
        team[1]._characterStateMachine.EnterState(CharacterState.Dead);
        model.SpectatedPlayer.Value.ShouldNotBeNull().ShouldBe(model.LocalPlayer.Value);

        spectation.SpectateNext(3, decrement: false, SpectationType.Teammate);

        model.SpectatedPlayer.Value.ShouldBe(team[2].CharacterModel);
        team.Select(member => member.GetRenderOutput().CurrentlySpectated).ShouldBe([false, false, true]);
    }

    private T Service<T>()
        where T : notnull => _arena.ScopeOf(Session.Host).Resolve<T>();

    private sealed class Hud(FreezeInput freeze) : IPlayerHud
    {
        public bool AllowsSprinting => true;

        public void ToggleSettingsScreenActive() => freeze.FreezeAndPauseGame(!freeze.IsFrozen);

        public void ToggleScoreScreen() { }
    }

    /// <summary>Locks on to its target, ten metres ahead, and pulls to the right.</summary>
    private sealed class Magnet : Component, IAimAssist
    {
        public Component? Target { get; set; }

        public float AutoAimDownSightsHiddenTargetLockDuration => 1;

        public void ApplyAimAssist(ref AimAssistSystem.InputOutput inputOutput)
        {
            (inputOutput.LockedTarget, inputOutput.ClosestCapsuleEvaluation) = (Target, new(10, default, default));
            inputOutput.AimDelta.Yaw += Target is null ? 0 : 1;
        }
    }
}
