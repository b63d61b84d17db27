/*
 * Feeds raw device events into the input state and checks what a game sees of them frame by frame.
 * Events given to Input.Feed show only after the next Step, so each case feeds, steps and then
 * reads. Events that would hide each other within one frame, such as a press and its release, are
 * spread over several frames in their order.
 */
using Engine.Input;

namespace Engine.Tests.Input;

public sealed class InputStateTests : IDisposable
{
    private readonly TestApplication _game = new();

    private InputState Input => _game.Application.Input;

    public void Dispose() => _game.Dispose();

    [Fact]
    public void A_click_shorter_than_a_frame_is_held_for_one_where_it_landed()
    {
        Input.Feed.MoveMouseTo(new(10, 20));
        Input.Feed.Press(Key.Mouse0);
        // This move and the release wait for the second frame, so the first still shows the press
        // at x = 10. The touch then ends at 300 with a delta of 290.
        Input.Feed.MoveMouseTo(new(300, 20));
        Input.Feed.Release(Key.Mouse0);

        _game.Step();
        (Input.WasPressed(Key.Mouse0), Input.IsHeld(Key.Mouse0), Input.Mouse.Position.X).ShouldBe((true, true, 10));
        Input.Touches.ToArray().ShouldBe([new Touch(0, new(10, 20), default, TouchPhase.Began, IsSynthetic: true)]);
        Input.HasRealTouch.ShouldBeFalse();

        _game.Step();
        (Input.WasReleased(Key.Mouse0), Input.IsHeld(Key.Mouse0)).ShouldBe((true, false));
        Input.Touches.ToArray().ShouldBe([new Touch(0, new(300, 20), new(290, 0), TouchPhase.Ended, true)]);

        _game.Step();
        (Input.WasReleased(Key.Mouse0), Input.Touches.Length, Input.Mouse.Delta.X).ShouldBe((false, 0, 0));
    }

    [Fact]
    public void A_locked_mouse_only_turns_and_is_no_finger()
    {
        Input.Mouse.IsLocked = true;
        Input.Feed.MoveMouseBy(new(3, 1));
        Input.Feed.Press(Key.Mouse0);
        // While locked, movements add up, here to (7, 2), but the position stays put and the
        // button makes no synthetic touch.
        Input.Feed.MoveMouseBy(new(4, 1));
        _game.Step();

        (Input.Mouse.Delta, Input.Mouse.Position, Input.Touches.Length).ShouldBe((new Vector2(7, 2), default, 0));
    }

    [Fact]
    public void The_wheel_spreads_two_fingers()
    {
        Input.Feed.TurnWheel(2);

        // ToList takes the four steps now. The wheel appears as two touches for three frames,
        // moving by opposite amounts, and the fourth frame has none.
        var frames = Enumerable.Range(0, 4).Select(_ => StepAndGetTouches()).ToList();

        frames.Select(touches => touches.Length).ShouldBe([2, 2, 2, 0]);
        frames[..3]
            .Select(touches => touches[1].Phase)
            .ShouldBe([TouchPhase.Began, TouchPhase.Moved, TouchPhase.Ended]);
        frames[1][0].Delta.X.ShouldBeLessThan(0);
        frames[1][1].Delta.ShouldBe(-frames[1][0].Delta);
    }

    [Fact]
    public void A_finger_begins_rests_and_ends_in_frames_of_its_own()
    {
        Input.Feed.Touch(4, new(5, 5), TouchPhase.Began);
        Input.Feed.Touch(4, new(8, 5), TouchPhase.Moved);
        // Began and Moved were fed together yet get a frame each, and the third frame, without an
        // event, reports the finger as resting. ToList matters: the frames must pass before the
        // cancellation is fed.
        var phases = Enumerable.Range(0, 3).Select(_ => StepAndGetTouches().Single().Phase).ToList();
        Input.Feed.Touch(4, new(8, 5), TouchPhase.Canceled);

        phases.ShouldBe([TouchPhase.Began, TouchPhase.Moved, TouchPhase.Stationary]);
        StepAndGetTouches().Single().ShouldBe(new Touch(4, new(8, 5), default, TouchPhase.Canceled, false));
    }

    [Fact]
    public void Typing_keeps_its_order_and_follows_the_layout()
    {
        Input.Feed.Compose("ni", 2);
        _game.Step();
        Input.Text.Composition.ShouldBe("ni");

        Input.Feed.Type("你");
        Input.Feed.Press(Key.LeftControl);
        // The key sits at Q but is labelled A: strokes report the label, IsHeld the position.
        // Pressed again without a release, it counts as a repeat.
        Input.Feed.Press(Key.Q, label: Key.A);
        Input.Feed.Press(Key.Q, label: Key.A);
        _game.Step();

        Input.Text.Composition.ShouldBe("");
        Input.Strokes[0].Text.ShouldBe("你");
        // Skips the typed text and the stroke of the control key itself.
        Input
            .Strokes[2..]
            .ToArray()
            .ShouldBe([new(Key.A, KeyModifiers.Control), new(Key.A, KeyModifiers.Control, true)]);
        (Input.IsHeld(Key.Q), Input.IsHeld(Key.A)).ShouldBe((true, false));
    }

    [Fact]
    public void A_gamepad_pulled_out_lets_go_before_it_is_gone()
    {
        var gone = new List<Gamepad>();
        Input.GamepadDisconnected += gone.Add;
        var gamepad = Input.Feed.Connect(hasGyroscope: true);
        Input.Feed.Press(gamepad, GamepadButton.West);
        Input.Feed.Tilt(gamepad, GamepadAxis.LeftY, 1);
        _game.Step();
        new[] { 332, 352, 372 }.Select(code => Input.IsHeld((Key)code)).ShouldBe([true, true, false]);
        (Input.LastDevice, Input.Gyroscope.IsSupported).ShouldBe((InputDevice.Gamepad, true));

        // The first frame after this still has the gamepad, with its button released and its stick
        // at zero, so a game sees the button go up; after the second it is no longer listed.
        Input.Feed.Disconnect(gamepad);
        _game.Step();
        (gamepad.WasReleased(GamepadButton.West), gamepad.LeftStick).ShouldBe((true, Vector2.Zero));
        _game.Step();

        gone.ShouldBe([gamepad]);
        Input.HasLostGamepad.ShouldBeTrue();
        (Input.Gamepads.Length, Input.Gyroscope.IsSupported).ShouldBe((0, false));
    }

    /// <summary>
    /// Returns a copy, because callers compare the touches after stepping further frames.
    /// </summary>
    private Touch[] StepAndGetTouches()
    {
        _game.Step();
        return Input.Touches.ToArray();
    }
}
