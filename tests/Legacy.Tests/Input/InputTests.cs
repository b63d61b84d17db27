/*
 * Feeds made-up keys, touches and gamepads into an InputManager and checks which actions count as
 * pressed. A test changes the devices through _hands, takes a step so that the manager reads them,
 * and then asks _input. Keys stay down until they are released, so later steps in a test often
 * rely on an earlier Press. Further tests cover the locks that switch groups of actions off, and
 * the rules for maps and modes in GameDefs.GameMode.
 */
using Engine.Input;
using Engine.Scenes;
using Legacy.Arcade;
using Legacy.Characters;
using Legacy.Input;
using Legacy.Input.TouchControls;
using Legacy.Settings;

namespace Legacy.Tests.Input;

public sealed class InputTests : IDisposable
{
    private readonly TestApplication _test = new();
    private readonly InputFeed _hands;
    private readonly InputManager _input;

    /// <summary>
    /// The step lets the input component start before a test registers anything with it.
    /// </summary>
    public InputTests()
    {
        _hands = _test.Application.Input.Feed;
        _input = _test.Create("Input").Add<ArcadeInput>();
        _test.Step();
    }

    public void Dispose() => _test.Dispose();

    [Fact]
    public void A_press_may_lead_out_of_the_scene()
    {
        // The handler destroys the manager while the manager is still working through its buttons,
        // and that must not throw.
        _input.RegisterButtonStateChanged(ActionControlType.Fire, _ => _test.Application.Scenes.UnloadAll());
        _hands.Press(Key.Mouse0);
        _test.Step(2);
        _input.IsAlive().ShouldBeFalse();
    }

    [Fact]
    public void Keys_gamepads_and_code_all_press_an_action()
    {
        List<TouchPhase> heard = [];
        _input.RegisterButtonStateChanged(ActionControlType.Fire, state => heard.Add(state.m_Phase)).ShouldBeTrue();
        _hands.Press(Key.Mouse0);
        _test.Step();
        _input.IsButtonPressed(ActionControlType.Fire).ShouldBeTrue();
        _hands.Release(Key.Mouse0);
        _test.Step();
        // One press and one release are heard exactly once each.
        heard.ShouldBe([TouchPhase.Began, TouchPhase.Ended]);

        var pad = _hands.Connect();
        _hands.Tilt(pad, GamepadAxis.RightTrigger, 0.8f);
        _hands.Press(pad, GamepadButton.South);
        _hands.TurnWheel(1);
        _test.Step();
        // The list follows the order of m_Buttons, not that of the input: the trigger fires, the
        // wheel switches the weapon and South jumps.
        Pressed().ShouldBe([ActionControlType.Fire, ActionControlType.SwitchWeaponNext, ActionControlType.Jump]);

        // Trigger and button are still held on the pad, so only the setting can silence them.
        Controlls.Current.m_EnableControllers.Value = false;
        _test.Step();
        Pressed().ShouldBeEmpty();

        // A virtual press set from code counts even while controllers are switched off.
        _input.GetButton(ActionControlType.Crouch)!.m_IsVirtuallyPressed = true;
        _test.Step();
        Pressed().ShouldBe([ActionControlType.Crouch]);
    }

    [Fact]
    public void A_finger_is_no_mouse_and_a_disabled_button_silences_its_keys()
    {
        _hands.Touch(1, new(5, 5), TouchPhase.Began);
        // While a finger is down the mouse button is ignored. It stays held, so it counts as soon
        // as the touch has ended.
        _hands.Press(Key.Mouse0);
        _test.Step();
        _input.IsButtonPressed(ActionControlType.Fire).ShouldBeFalse();

        _hands.Touch(1, new(5, 5), TouchPhase.Ended);
        _test.Step(2);
        _input.IsButtonPressed(ActionControlType.Fire).ShouldBeTrue();

        // Mouse0 is still held here. Registering a disabled HUD control for the action is enough
        // to silence its key.
        _input.RegisterHUDControll(_test.Create("Shoot").Add(new Pad { Enabled = false }), ActionControlType.Fire);
        _test.Step();
        _input.IsButtonPressed(ActionControlType.Fire).ShouldBeFalse();
    }

    [Fact]
    public void Nobody_walks_or_shoots_at_the_claw_machine()
    {
        var corner = _test.Application.Scenes.Active.Add(Corner.Of(ClawMachine.PrizeClaw).Build());
        var machine = corner.Require<ClawMachine>();
        _hands.Press(Key.W);
        _hands.Press(Key.Mouse0);
        _test.Step();
        (_input.GetMoveAxisInfo.m_AxisVertical.m_ActualValue, _input.IsButtonPressed(ActionControlType.Fire)).ShouldBe(
            (1, true)
        );

        // Working the machine stops walking and shooting but leaves the MoveForward button itself
        // pressed, since the claw is steered with it. The keys are held throughout, so both come
        // back afterwards without a new press.
        machine.Work(true);
        _test.Step();
        (_input.GetMoveAxisInfo.m_AxisVertical.m_ActualValue, _input.IsButtonPressed(ActionControlType.Fire)).ShouldBe(
            (0, false)
        );
        _input.IsButtonPressed(ActionControlType.MoveForward).ShouldBeTrue("it steers the claw");

        machine.Work(false);
        _test.Step();
        (_input.GetMoveAxisInfo.m_AxisVertical.m_ActualValue, _input.IsButtonPressed(ActionControlType.Fire)).ShouldBe(
            (1, true)
        );
    }

    [Fact]
    public void A_group_comes_back_when_the_last_lock_is_gone()
    {
        var locking = _input.InputLocking!;
        var (first, second) = (_test.Create("First").Add<Pad>(), _test.Create("Second").Add<Pad>());
        var button = _test.Create("Shoot").Add<Pad>();
        _input.RegisterHUDControll(button, ActionControlType.Fire);
        List<bool> heard = [];
        _input.RegisterForShootingEnabledEvents(heard.Add);

        _input.BlockShooting(true, first);
        _input.BlockShooting(true, second);
        // A second lock by the same holder does not count again, so the single release below is
        // enough.
        _input.BlockShooting(true, second);
        button.Enabled.ShouldBeFalse();
        // Destroying a holder drops its lock, though it never released it.
        first.SceneObject.DestroyImmediate();
        _input.BlockShooting(false, second);

        (button.Enabled, locking.m_ShootingEnabled.Value).ShouldBe((true, true));
        // Listeners hear only changes of the whole group, not each lock.
        heard.ShouldBe([false, true]);

        // This variant blocks the action itself, yet the locking still reports Fire as enabled so
        // that its button stays visible. Aim is reported as disabled.
        _input.BlockShootingWithoutHidingButtons(true, second);
        (locking.IsButtonEnabled(ActionControlType.Fire), locking.IsButtonEnabled(ActionControlType.Aim)).ShouldBe(
            (true, false)
        );
        _input.GetButton(ActionControlType.Fire)!.m_IsEnabled.ShouldBeFalse();
    }

    /// <summary>
    /// Map indices count from 0 and the names from 1, so index 2 stands for "Playground3".
    /// RoundCounter is static and has to be set before the call.
    /// </summary>
    [Theory]
    [InlineData(2, 0, "Playground2")]
    [InlineData(3, 0, "Playground4")]
    [InlineData(0, 2, "Playground4")]
    public void Maps_change_after_two_rounds(int rounds, int map, string next)
    {
        GameDefs.GameMode.RoundCounter = rounds;
        GameDefs.GameMode.NextLevelToLoad(map).ShouldBe(next);
    }

    [Fact]
    public void A_match_is_of_one_mode()
    {
        GameDefs.GameMode.IsTutorial = true;
        // Clearing a mode that is not the current one changes nothing. Clearing the current one
        // falls back to ranked.
        GameDefs.GameMode.IsCasual = false;
        GameDefs.GameMode.IsTutorial.ShouldBeTrue();
        GameDefs.GameMode.IsTutorial = false;
        GameDefs.GameMode.IsRanked.ShouldBeTrue();

        // Setting the level by name also moves the map index, here to 2.
        GameDefs.GameMode.LevelToLoad = "Playground3";
        (GameDefs.GameMode.MapNameIndex, GameDefs.GameMode.NextLevelToLoad()).ShouldBe((2, 0));
    }

    private List<ActionControlType> Pressed() =>
        _input.m_Buttons.FindAll(holder => holder.IsButtonPressed).ConvertAll(holder => holder.m_ButtonType);

    /// <summary>
    /// Never pressed by itself, so any action seen as pressed comes from the keys. The tests use
    /// only its Enabled state and its object as the holder of a lock.
    /// </summary>
    private sealed class Pad : ButtonBase
    {
        public override bool IsPressed => false;

        public override void SetupTouchZone() { }
    }
}
