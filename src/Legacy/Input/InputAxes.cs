using Engine.Input;

namespace Legacy.Input;

/// <summary>The axes that bindings call by name, each from -1 to 1.</summary>
public static class InputAxes
{
    /// <summary>A stick at rest wanders less than this.</summary>
    private const float Rest = 0.2f;

    private static readonly Dictionary<string, Func<InputState, float>> Axes = new()
    {
        ["Mouse ScrollWheel"] = input => input.Mouse.Wheel.Y,
        ["Cancel"] = input => input.IsHeld(Key.Escape) || input.IsHeld(GamepadButton.East) ? 1 : 0,
        ["LeftStickX"] = input => Read(input, GamepadAxis.LeftX),
        ["LeftStickY"] = input => Read(input, GamepadAxis.LeftY),
        ["RightStickX"] = input => Read(input, GamepadAxis.RightX),
        ["RightStickY"] = input => Read(input, GamepadAxis.RightY),
        ["LeftTrigger"] = input => Read(input, GamepadAxis.LeftTrigger),
        ["RightTrigger"] = input => Read(input, GamepadAxis.RightTrigger),
    };

    /// <summary>0 for a name that no axis has.</summary>
    public static float Read(InputState input, string name) => Axes.TryGetValue(name, out var axis) ? axis(input) : 0;

    private static float Read(InputState input, GamepadAxis axis)
    {
        var strongest = 0f;
        foreach (var gamepad in input.Gamepads)
        {
            strongest = MathF.MaxMagnitude(strongest, gamepad[axis]);
        }

        return MathF.Abs(strongest) < Rest ? 0 : strongest;
    }
}
