using System.Runtime.InteropServices;
using Engine.Diagnostics;
using Engine.Time;

namespace Engine.Input;

public enum InputDevice
{
    KeyboardAndMouse,
    Gamepad,
    Touch,
}

/// <summary>
/// What the player's hands do in this frame. It changes only when a frame begins, and a button changes at most once
/// in a frame.
/// </summary>
public sealed partial class InputState
{
    private const int ButtonsPerGamepad = 20;

    private readonly EngineLog _log;
    private readonly ButtonBank _keys = new((int)Key.JoystickButton0);
    private readonly List<KeyStroke> _strokes = [];
    private readonly List<Gamepad> _gamepads = [];
    private readonly TouchList _touches = new();
    private readonly MouseFingers _mouseFingers;

    public InputState()
    {
        _log = Application.Current.Log;
        _mouseFingers = new MouseFingers(_touches);
        Application.Current.Loop.On(FramePhase.DeviceEvents, BeginFrame);
    }

    public event Action<Gamepad>? GamepadConnected;
    public event Action<Gamepad>? GamepadDisconnected;

    public InputFeed Feed { get; } = new();
    public Mouse Mouse { get; } = new();
    public Gyroscope Gyroscope { get; } = new();
    public TextEntry Text { get; } = new();
    public Clipboard Clipboard { get; internal set; } = new();

    /// <summary>The character that the player's layout prints on a key, as far as a host tells.</summary>
    public Dictionary<Key, string> KeyLabels { get; } = [];

    /// <summary>Those that are plugged in, the oldest first.</summary>
    public ReadOnlySpan<Gamepad> Gamepads => CollectionsMarshal.AsSpan(_gamepads);

    /// <summary>Fingers on the screen, or else the mouse standing in for them while its cursor is free.</summary>
    public ReadOnlySpan<Touch> Touches => _touches.All;

    public bool HasRealTouch => _touches.HasRealFinger;

    /// <summary>The keyboard's presses, repeats and written text of this frame, in their order.</summary>
    public ReadOnlySpan<KeyStroke> Strokes => CollectionsMarshal.AsSpan(_strokes);

    /// <summary>What the player used last, and so whose buttons a prompt should show.</summary>
    public InputDevice LastDevice { get; private set; }

    /// <summary>The gamepad that the player used last, or else the first that was plugged in.</summary>
    public Gamepad? LastGamepad { get; private set; }

    /// <summary>Whether in this frame the gamepad that the player was using was pulled out, or its battery died.</summary>
    public bool HasLostGamepad { get; private set; }

    /// <summary>Whether any key, button or finger went down in this frame.</summary>
    public bool WasAnythingPressed { get; private set; }

    public KeyModifiers Modifiers =>
        Modifier(KeyModifiers.Shift, Key.LeftShift, Key.RightShift)
        | Modifier(KeyModifiers.Control, Key.LeftControl, Key.RightControl)
        | Modifier(KeyModifiers.Control, Key.LeftCommand, Key.RightCommand)
        | Modifier(KeyModifiers.Alt, Key.LeftAlt, Key.RightAlt);

    public bool IsHeld(Key key) => Ask(key, static (bank, button) => bank.IsHeld(button));

    public bool WasPressed(Key key) => Ask(key, static (bank, button) => bank.WasPressed(button));

    public bool WasReleased(Key key) => Ask(key, static (bank, button) => bank.WasReleased(button));

    /// <summary>Whether the button went down on any gamepad.</summary>
    public bool WasPressed(GamepadButton button) => WasPressed(Key.JoystickButton0 + (int)button);

    /// <summary>Whether the button is down on any gamepad.</summary>
    public bool IsHeld(GamepadButton button) => IsHeld(Key.JoystickButton0 + (int)button);

    /// <summary>Keeps this frame's presses from whoever asks later: they have been used up.</summary>
    internal void SwallowPresses()
    {
        _keys.ForgetChanges();
        _strokes.Clear();
        _gamepads.ForEach(static gamepad => gamepad.Buttons.ForgetChanges());
        WasAnythingPressed = false;
    }

    private KeyModifiers Modifier(KeyModifiers modifier, Key left, Key right) =>
        IsHeld(left) || IsHeld(right) ? modifier : KeyModifiers.None;

    private bool Ask(Key key, Func<ButtonBank, int, bool> question)
    {
        if (key < Key.JoystickButton0)
        {
            return question(_keys, (int)key);
        }

        var (place, button) = Math.DivRem(key - Key.JoystickButton0, ButtonsPerGamepad);
        for (var i = 0; i < _gamepads.Count; i++)
        {
            if ((place == 0 || place == i + 1) && question(_gamepads[i].Buttons, button))
            {
                return true;
            }
        }

        return false;
    }
}
