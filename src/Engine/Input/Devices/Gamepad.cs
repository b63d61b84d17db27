namespace Engine.Input;

/// <summary>How hard a gamepad's two motors are to run, 0 to 1, and for how long.</summary>
public readonly record struct Rumble(float Low, float High, float Seconds);

/// <summary>What a gamepad's maker has printed on its buttons.</summary>
public enum GamepadLabels
{
    /// <summary>A below, B on the right.</summary>
    Letters,

    /// <summary>B below, A on the right.</summary>
    SwappedLetters,

    /// <summary>A cross below, a circle on the right.</summary>
    Shapes,
}

/// <summary>One gamepad from the moment it is plugged in; once pulled out it reads as untouched.</summary>
public sealed class Gamepad
{
    private readonly float[] _axes = new float[Enum.GetValues<GamepadAxis>().Length];

    internal Gamepad(int id, string name, Guid hardwareGuid, bool hasGyroscope, GamepadLabels labels) =>
        (Id, Name, HardwareGuid, HasGyroscope, Labels) = (id, name, hardwareGuid, hasGyroscope, labels);

    /// <summary>Never given to another gamepad of this application.</summary>
    public int Id { get; }

    public string Name { get; }

    /// <summary>The same for all gamepads of one model.</summary>
    public Guid HardwareGuid { get; }

    public bool HasGyroscope { get; }
    public GamepadLabels Labels { get; }
    public bool IsConnected { get; internal set; }

    /// <summary>The last rumble that was asked for, until the host passes it on.</summary>
    public Rumble? PendingRumble { get; internal set; }

    public Vector2 LeftStick => new(this[GamepadAxis.LeftX], this[GamepadAxis.LeftY]);
    public Vector2 RightStick => new(this[GamepadAxis.RightX], this[GamepadAxis.RightY]);
    public bool IsAnyButtonHeld => Buttons.IsAnyHeld;

    internal ButtonBank Buttons { get; } = new(Enum.GetValues<GamepadButton>().Length);

    /// <summary>As the device tells it, without a dead zone.</summary>
    public float this[GamepadAxis axis]
    {
        get => _axes[(int)axis];
        internal set => _axes[(int)axis] = value;
    }

    public bool IsHeld(GamepadButton button) => Buttons.IsHeld((int)button);

    public bool WasPressed(GamepadButton button) => Buttons.WasPressed((int)button);

    public bool WasReleased(GamepadButton button) => Buttons.WasReleased((int)button);

    /// <summary>Runs the motors in place of any rumble under way.</summary>
    public void Rumble(float low, float high, float seconds) =>
        PendingRumble = new Rumble(Math.Clamp(low, 0, 1), Math.Clamp(high, 0, 1), Math.Max(seconds, 0));

    internal bool TryLetGo()
    {
        Array.Clear(_axes);
        return Buttons.TryReleaseAll();
    }
}
