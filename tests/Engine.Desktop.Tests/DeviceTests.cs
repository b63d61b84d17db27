/*
 * Feeds SDL with made-up events and virtual joysticks, lets the window draw a frame so that the
 * host collects them, and checks what the game's InputState or the run makes of them. Nothing
 * pushed is seen before the next frame, so each test pushes, draws and then asks. SDL calls back
 * into static functions, which reach a test through a pointer in the joystick's user data or
 * through _duringPoll.
 */
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Engine.Device;
using Engine.Input;
using SDL;
using static SDL.SDL_EventType;
using static SDL.SDL3;

namespace Engine.Desktop.Tests;

public sealed unsafe class DeviceTests : IDisposable
{
    /// <summary>
    /// Static because the callback from SDL is, and has no test object at hand.
    /// </summary>
    private static Action? _duringPoll;

    private readonly TestApplication _game = new();
    private readonly TestWindow _window;

    public DeviceTests()
    {
        _window = new TestWindow(_game, 200, 100, drawers: []);
        _window.Draw();
    }

    private InputState Input => _game.Application.Input;

    public void Dispose()
    {
        // The window goes first, for it was built upon the game.
        _window.Dispose();
        _game.Dispose();
    }

    [Fact]
    public void Keys_mouse_and_fingers_arrive_and_are_let_go_with_the_focus()
    {
        var focus = new List<bool>();
        _game.Application.Window.FocusChanged += focus.Add;
        // The place of W with the letter Z on it, as some layouts have: IsHeld has to go by the
        // place and Strokes by the letter.
        Push(
            new()
            {
                key = new()
                {
                    type = SDL_EVENT_KEY_DOWN,
                    scancode = SDL_Scancode.SDL_SCANCODE_W,
                    key = SDL_Keycode.SDLK_Z,
                },
            }
        );
        // SDL counts y from the top and the game from the bottom: 10 down in a window 100 high is
        // 90, and a move of 4 down is -4.
        Push(
            new()
            {
                motion = new()
                {
                    type = SDL_EVENT_MOUSE_MOTION,
                    x = 30,
                    y = 10,
                    yrel = 4,
                },
            }
        );
        // Fingers come as fractions of the window: half of 200 is 100, and a quarter of 100 from
        // the top is 75 from the bottom. SDL's finger 77 becomes the game's touch 0.
        Push(
            new()
            {
                tfinger = new()
                {
                    type = SDL_EVENT_FINGER_DOWN,
                    fingerID = (SDL_FingerID)77,
                    x = 0.5f,
                    y = 0.25f,
                },
            }
        );
        _window.Draw();
        (Input.IsHeld(Key.W), Input.Strokes[0].Key).ShouldBe((true, Key.Z));
        (Input.Mouse.Position, Input.Mouse.Delta.Y).ShouldBe((new Vector2(30, 90), -4));
        Input.Touches[0].ShouldBe(new Touch(0, new(100, 75), default, TouchPhase.Began, IsSynthetic: false));

        // No key-up is pushed, so W can only be let go by the loss of the focus.
        Push(new() { type = (uint)SDL_EVENT_WINDOW_FOCUS_LOST });
        _window.Draw();

        Input.WasReleased(Key.W).ShouldBeTrue();
        focus.ShouldBe([false]);
    }

    /// <summary>
    /// A key without a place is missing from the sorted list and one with two places stands in it
    /// twice; either way it differs from the enumeration.
    /// </summary>
    [Fact]
    public void Every_key_has_exactly_one_place() =>
        Enumerable
            .Range(0, (int)SDL_Scancode.SDL_SCANCODE_COUNT)
            .Select(place => KeyTable.At((SDL_Scancode)place))
            .Where(key => key != Key.None)
            .Order()
            .ShouldBe(Enum.GetValues<Key>().Where(key => key is > Key.None and < Key.Mouse0));

    [Fact]
    public void A_gamepad_is_plugged_in_played_shaken_and_pulled_out()
    {
        // Without this SDL drops joystick events while the window lacks the focus.
        SDL_SetHint(SDL_HINT_JOYSTICK_ALLOW_BACKGROUND_EVENTS, "1"u8);
        // NoteRumble writes here through the pointer in userdata, so the variable has to outlive
        // the joystick.
        ushort lowMotor = 0;
        var gyroscope = new SDL_VirtualJoystickSensorDesc { type = SDL_SensorType.SDL_SENSOR_GYRO };
        var description = new SDL_VirtualJoystickDesc
        {
            version = (uint)sizeof(SDL_VirtualJoystickDesc),
            type = (ushort)SDL_JoystickType.SDL_JOYSTICK_TYPE_GAMEPAD,
            vendor_id = 0x0001,
            product_id = 0x1234,
            naxes = 6,
            nbuttons = 15,
            nsensors = 1,
            sensors = &gyroscope,
            userdata = (nint)(&lowMotor),
            Rumble = &NoteRumble,
        };
        var id = SDL_AttachVirtualJoystick(&description);
        Input.Gyroscope.IsEnabled = true;
        // The frame in which the host learns of the new gamepad; before it there is nothing to
        // find in Gamepads.
        _window.Draw();
        var gamepad = Input.Gamepads[^1];
        var joystick = SDL_GetJoystickFromID(id);

        SDL_SetJoystickVirtualButton(joystick, (int)SDL_GamepadButton.SDL_GAMEPAD_BUTTON_RIGHT_SHOULDER, true);
        // Up is negative for SDL and positive for the game, so this has to arrive as 1.
        SDL_SetJoystickVirtualAxis(joystick, (int)SDL_GamepadAxis.SDL_GAMEPAD_AXIS_LEFTY, -short.MaxValue);
        var radiansPerSecond = stackalloc float[] { 0, 10, 0 };
        // The times are nanoseconds. From the first reading to the second pass 0.02 seconds, which
        // at 10 radians per second make a turn of 0.2; a single reading would give no span to turn
        // through.
        SDL_SendJoystickVirtualSensorData(joystick, gyroscope.type, 1_000_000_000, radiansPerSecond, 3);
        SDL_SendJoystickVirtualSensorData(joystick, gyroscope.type, 1_020_000_000, radiansPerSecond, 3);
        gamepad.Rumble(1, 0, seconds: 30);
        _window.Draw();
        (gamepad.WasPressed(GamepadButton.RightShoulder), gamepad.LeftStick.Y, lowMotor).ShouldBe(
            (true, 1, ushort.MaxValue)
        );
        // A quaternion holds the sine of half the angle: sin(0.1), about 0.0998.
        Input.Gyroscope.Attitude.Y.ShouldBe(MathF.Sin(0.2f / 2), 0.001);
        gamepad.HardwareGuid.ToString().ShouldContain("-1234-");

        SDL_DetachVirtualJoystick(id);
        // The host has not yet heard that the gamepad is gone, and shaking it must do no harm even
        // so.
        gamepad.Rumble(1, 1, seconds: 1);
        _window.Draw();
        // Button and stick were never let go, yet the gamepad has to end up at rest.
        _window.Draw();

        (gamepad.IsConnected, gamepad.IsAnyButtonHeld, gamepad.LeftStick).ShouldBe((false, false, Vector2.Zero));
    }

    [Theory]
    [InlineData(0x045E, 0x028E, GamepadLabels.Letters)]
    [InlineData(0x057E, 0x2009, GamepadLabels.SwappedLetters)]
    [InlineData(0x054C, 0x0CE6, GamepadLabels.Shapes)]
    public void A_gamepad_brings_the_labels_of_its_maker(int vendor, int product, GamepadLabels labels)
    {
        var description = new SDL_VirtualJoystickDesc
        {
            version = (uint)sizeof(SDL_VirtualJoystickDesc),
            type = (ushort)SDL_JoystickType.SDL_JOYSTICK_TYPE_GAMEPAD,
            vendor_id = (ushort)vendor,
            product_id = (ushort)product,
            naxes = 6,
            nbuttons = 15,
        };
        var id = SDL_AttachVirtualJoystick(&description);
        _window.Draw();

        Input.Gamepads[^1].Labels.ShouldBe(labels);

        SDL_DetachVirtualJoystick(id);
    }

    [Fact]
    public void Frames_go_on_while_the_player_drags_the_window()
    {
        // SDL calls Update while it polls, which lets the test act in the middle of the host's own
        // poll.
        var description = new SDL_VirtualJoystickDesc
        {
            version = (uint)sizeof(SDL_VirtualJoystickDesc),
            type = (ushort)SDL_JoystickType.SDL_JOYSTICK_TYPE_GAMEPAD,
            Update = &CallDuringPoll,
        };
        var id = SDL_AttachVirtualJoystick(&description);
        var clock = _game.Application.Clock;
        var frames = 0;

        // The poll does not return before he lets go, but asks for a picture now and then.
        _duringPoll = () =>
        {
            // Cleared first, so that later polls find nothing to call and the frames are counted
            // only once.
            _duringPoll = null;
            var start = clock.FrameCount;
            for (var i = 0; i < 5; i++)
            {
                Push(
                    new()
                    {
                        window = new() { type = SDL_EVENT_WINDOW_EXPOSED, data1 = 1 },
                    }
                );
            }

            // Taken while the poll is still going on: each push must have run its frame before it
            // returned, or the count falls short of 5.
            frames = clock.FrameCount - start;
        };
        _window.Host.Run(new RunPlan { Seconds = 0.3 });

        frames.ShouldBe(5);
        SDL_DetachVirtualJoystick(id);
    }

    [Fact]
    public void The_game_may_take_its_time_over_a_closed_window()
    {
        var application = _game.Application;
        // The event only starts a timer. Run has to go on until that fires and then hand back its
        // 7; the 60 seconds merely bound a run that never quits.
        application.Window.CloseRequested += () =>
            application.Clock.CreateTimer(
                _ => application.Quit(7),
                null,
                TimeSpan.FromSeconds(0.05),
                Timeout.InfiniteTimeSpan
            );

        Push(new() { type = (uint)SDL_EVENT_QUIT });

        _window.Host.Run(new RunPlan { Seconds = 60 }).ShouldBe(7);
    }

    /// <summary>
    /// Called from native code through its address. No exception may leave it, and what it needs
    /// has to come in by pointer.
    /// </summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static SDLBool NoteRumble(nint lowMotor, ushort low, ushort high)
    {
        *(ushort*)lowMotor = low;
        return true;
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void CallDuringPoll(nint userData) => _duringPoll?.Invoke();

    /// <summary>
    /// SDL copies the event into its queue, so the address of the parameter need only hold during
    /// the call.
    /// </summary>
    private static void Push(SDL_Event happening) => SDL_PushEvent(&happening);
}
