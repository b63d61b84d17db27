/*
 * Opens gamepads when SDL announces them, passes their buttons, axes and gyroscope readings to the
 * input feed, and hands the application's wishes back to the hardware. The table of plugged pads
 * ties both directions together: Handle fills and empties it, and input from a pad that is not in
 * it is ignored. GrantRequests walks the same table after each step of the application to start
 * rumbles and switch sensors.
 */
using Engine.Diagnostics;
using Engine.Input;
using SDL;
using static SDL.SDL_EventType;
using static SDL.SDL3;

namespace Engine.Desktop;

/// <summary>Feeds gamepads to the application as they come and go, and runs their motors and gyroscopes.</summary>
internal sealed unsafe class DesktopGamepads
{
    /// <summary>
    /// In seconds. Readings further apart than this are not turned into a rotation.
    /// </summary>
    private const float LongestSensorGap = 0.05f;

    /// <summary>In the order of SDL's numbers; paddles and touch pads come later and are left out.</summary>
    private static readonly GamepadButton[] Buttons =
    [
        GamepadButton.South,
        GamepadButton.East,
        GamepadButton.West,
        GamepadButton.North,
        GamepadButton.Back,
        GamepadButton.Guide,
        GamepadButton.Start,
        GamepadButton.LeftStick,
        GamepadButton.RightStick,
        GamepadButton.LeftShoulder,
        GamepadButton.RightShoulder,
        GamepadButton.DpadUp,
        GamepadButton.DpadDown,
        GamepadButton.DpadLeft,
        GamepadButton.DpadRight,
    ];

    private readonly InputState _input;
    private readonly EngineLog _log;
    private readonly Dictionary<SDL_JoystickID, Plugged> _plugged = [];

    public DesktopGamepads(InputState input, EngineLog log)
    {
        (_input, _log) = (input, log);
        // A failure is not fatal: the table of pads just stays empty, and GrantRequests then has
        // nothing to do.
        if (!SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_GAMEPAD))
        {
            log.Warning($"Gamepads cannot be used ({SDL_GetError()}); keyboard and mouse still work.");
        }
    }

    public void Handle(in SDL_Event happening)
    {
        switch (happening.Type)
        {
            // A pad that is already open is not opened twice, which would connect it to the
            // application a second time.
            case SDL_EVENT_GAMEPAD_ADDED when !_plugged.ContainsKey(happening.gdevice.which):
                Open(happening.gdevice.which);
                break;
            // Taking the pad out of the table is also the test, so its handle is closed once, and
            // a pad that could not be opened is passed over.
            case SDL_EVENT_GAMEPAD_REMOVED when _plugged.Remove(happening.gdevice.which, out var pad):
                SDL_CloseGamepad(pad.Handle);
                _input.Feed.Disconnect(pad.Gamepad);
                break;
            // The pattern does not match null, so a button that Find does not know is dropped
            // here.
            case SDL_EVENT_GAMEPAD_BUTTON_DOWN when Find(happening.gbutton) is var (gamepad, button):
                _input.Feed.Press(gamepad, button);
                break;
            case SDL_EVENT_GAMEPAD_BUTTON_UP when Find(happening.gbutton) is var (gamepad, button):
                _input.Feed.Release(gamepad, button);
                break;
            case SDL_EVENT_GAMEPAD_AXIS_MOTION when _plugged.TryGetValue(happening.gaxis.which, out var pad):
                // The number is cast as it is, so GamepadAxis must keep SDL's order.
                var axis = (GamepadAxis)happening.gaxis.axis;
                // Dividing by 32767 makes the far end, -32768, come out slightly beyond -1. SDL's
                // sticks count downwards as positive, so the vertical axes are turned round.
                var tilt = happening.gaxis.value / (float)short.MaxValue;
                _input.Feed.Tilt(pad.Gamepad, axis, axis is GamepadAxis.LeftY or GamepadAxis.RightY ? -tilt : tilt);
                break;
            case SDL_EVENT_GAMEPAD_SENSOR_UPDATE when _plugged.TryGetValue(happening.gsensor.which, out var pad):
                Turn(pad, happening.gsensor);
                break;
        }
    }

    public void GrantRequests()
    {
        var isGyroscopeWanted = _input.Gyroscope.IsEnabled;
        foreach (var pad in _plugged.Values)
        {
            if (pad.Gamepad.PendingRumble is var (low, high, seconds))
            {
                // Cleared so that one request starts one rumble and not another in every frame.
                pad.Gamepad.PendingRumble = null;

                // To SDL a rumble of no length is one without end.
                var milliseconds = (uint)Math.Max(seconds * 1000, 1);
                // Strengths are expected from 0 to 1; 0.5 becomes 32767. A length of 0.25 seconds
                // gives 250 milliseconds, and 0 gives 1.
                SDL_RumbleGamepad(
                    pad.Handle,
                    (ushort)(low * ushort.MaxValue),
                    (ushort)(high * ushort.MaxValue),
                    milliseconds
                );
            }

            if (pad.Gamepad.HasGyroscope && pad.IsSensing != isGyroscopeWanted)
            {
                pad.IsSensing = isGyroscopeWanted;
                SDL_SetGamepadSensorEnabled(pad.Handle, SDL_SensorType.SDL_SENSOR_GYRO, pad.IsSensing);
            }

            // At most one gyroscope stays on: after the first sensing pad the wish counts as met,
            // and later pads are switched off. If that pad is unplugged, the next one with a
            // gyroscope takes over at the following call.
            isGyroscopeWanted &= !pad.IsSensing;
        }
    }

    /// <summary>
    /// SDL's button number is the index into Buttons. Null stands for a number past its end or a
    /// pad that is not open.
    /// </summary>
    private (Gamepad, GamepadButton)? Find(in SDL_GamepadButtonEvent press) =>
        press.button < Buttons.Length && _plugged.TryGetValue(press.which, out var pad)
            ? (pad.Gamepad, Buttons[press.button])
            : null;

    private void Open(SDL_JoystickID id)
    {
        var handle = SDL_OpenGamepad(id);
        if (handle == null)
        {
            _log.Warning($"A gamepad was plugged in but does not answer: {SDL_GetError()}");
            return;
        }

        // SDL's own identifier differs between cable and radio, and with the firmware.
        var model = new Guid(0u, SDL_GetGamepadVendor(handle), SDL_GetGamepadProduct(handle), 0, 0, 0, 0, 0, 0, 0, 0);
        var hasGyroscope = SDL_GamepadHasSensor(handle, SDL_SensorType.SDL_SENSOR_GYRO);
        // The label on the lowest button tells the families apart: B there means swapped letters,
        // a cross means shapes. Whatever else is reported counts as ordinary letters.
        var labels = SDL_GetGamepadButtonLabel(handle, SDL_GamepadButton.SDL_GAMEPAD_BUTTON_SOUTH) switch
        {
            SDL_GamepadButtonLabel.SDL_GAMEPAD_BUTTON_LABEL_B => GamepadLabels.SwappedLetters,
            SDL_GamepadButtonLabel.SDL_GAMEPAD_BUTTON_LABEL_CROSS => GamepadLabels.Shapes,
            _ => GamepadLabels.Letters,
        };
        var gamepad = _input.Feed.Connect(SDL_GetGamepadName(handle) ?? "Gamepad", model, hasGyroscope, labels);
        _plugged[id] = new Plugged(gamepad, handle);
    }

    private void Turn(Plugged pad, SDL_GamepadSensorEvent reading)
    {
        // The gyroscope reports a speed in radians per second, so speed times elapsed time is the
        // angle turned: 2 radians per second over 4 milliseconds make 0.008.
        var seconds = (reading.sensor_timestamp - pad.LastReadingNanoseconds) / 1e9f;
        // Noted even if the reading is then dropped. The first one after a pause has too long a
        // gap, but gives the next its starting point.
        pad.LastReadingNanoseconds = reading.sensor_timestamp;
        if (seconds <= LongestSensorGap)
        {
            _input.Feed.Turn(new Vector3(reading.data[0], reading.data[1], reading.data[2]) * seconds);
        }
    }

    /// <summary>
    /// What is kept for an open pad. The handle is valid until the pad's removal closes it, and the
    /// timestamp starts at 0, before any reading.
    /// </summary>
    private sealed class Plugged(Gamepad gamepad, SDL_Gamepad* handle)
    {
        public Gamepad Gamepad { get; } = gamepad;
        public SDL_Gamepad* Handle { get; } = handle;
        public bool IsSensing { get; set; }
        public ulong LastReadingNanoseconds { get; set; }
    }
}
