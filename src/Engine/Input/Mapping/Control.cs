namespace Engine.Input;

public enum ControlKind
{
    Key,
    MouseAxis,
    GamepadButton,
    GamepadAxis,

    /// <summary>A button or pad that the game draws and works itself, through <see cref="InputPlayer.OnScreen"/>.</summary>
    OnScreen,
}

public enum MouseAxis
{
    X,
    Y,
    Wheel,
}

/// <summary>Something to press or move.</summary>
/// <param name="Kind">What <paramref name="Number"/> counts.</param>
/// <param name="Number">The key, button or axis.</param>
/// <param name="Side">1 or -1 for one half of an axis, which then reads positive; 0 for all of it.</param>
public readonly record struct Control(ControlKind Kind, int Number, int Side = 0)
{
    public static Control WheelUp => new(ControlKind.MouseAxis, (int)MouseAxis.Wheel, 1);
    public static Control WheelDown => new(ControlKind.MouseAxis, (int)MouseAxis.Wheel, -1);

    /// <summary>What the player is shown, and what a stored map says: "Left Shift", "Right Trigger".</summary>
    public string Name => ControlNames.Of(this);

    public InputDevice Device =>
        Kind switch
        {
            ControlKind.Key or ControlKind.MouseAxis => InputDevice.KeyboardAndMouse,
            ControlKind.OnScreen => InputDevice.Touch,
            _ => InputDevice.Gamepad,
        };

    internal bool IsOnMouse => Kind == ControlKind.MouseAxis || (Kind == ControlKind.Key && Number >= (int)Key.Mouse0);

    internal bool IsStick => Kind == ControlKind.GamepadAxis && Number < (int)GamepadAxis.LeftTrigger;

    public static implicit operator Control(Key key) => new(ControlKind.Key, (int)key);

    public static implicit operator Control(MouseAxis axis) => new(ControlKind.MouseAxis, (int)axis);

    public static implicit operator Control(GamepadButton button) => new(ControlKind.GamepadButton, (int)button);

    public static implicit operator Control(GamepadAxis axis) => new(ControlKind.GamepadAxis, (int)axis);

    /// <summary>Everything on a device that can be bound. For a gamepad that is the same list whatever its make.</summary>
    public static IReadOnlyList<Control> AllOf(InputDevice device) => ControlNames.ByDevice[(int)device];

    public static Control OnScreen(int element) => new(ControlKind.OnScreen, element);

    public Control Half(int side) => this with { Side = side };

    /// <summary>Whether one movement works both.</summary>
    public bool Overlaps(Control other) => Kind == other.Kind && Number == other.Number && Side * other.Side >= 0;

    public override string ToString() => Name;
}
