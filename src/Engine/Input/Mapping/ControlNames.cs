/*
 * Builds one table of controls and their names, from which the lookups in both directions and the
 * lists for each device are made. Static fields are initialized in the order they are written, so
 * the two name arrays must stay above Table, and Table above what reads it. A control that is
 * missing from the table still gets a text from Of, but cannot be found through ByName.
 */
using System.Collections.Frozen;
using System.Text.RegularExpressions;

namespace Engine.Input;

/// <summary>The name of every control. Players' stored maps hold these, so a name that has shipped stays.</summary>
internal static partial class ControlNames
{
    private static readonly string[] MouseButtons = ["Left Mouse Button", "Right Mouse Button", "Middle Mouse Button"];

    /// <summary>
    /// The position is the GamepadButton value, so inserting a name would shift those of the
    /// buttons after it.
    /// </summary>
    private static readonly string[] GamepadButtons =
    [
        "Button A",
        "Button B",
        "Button X",
        "Button Y",
        "Left Bumper",
        "Right Bumper",
        "Back",
        "Start",
        "Left Stick Button",
        "Right Stick Button",
        "Guide",
        "D-Pad Up",
        "D-Pad Down",
        "D-Pad Left",
        "D-Pad Right",
    ];

    private static readonly (Control Control, string Name)[] Table =
    [
        .. Enum.GetValues<Key>()
            .Where(key => key is not (Key.None or Key.JoystickButton0))
            .Select(key => ((Control)key, OfKey(key))),
        .. Axis(MouseAxis.X, "Mouse", "X", "Left", "Right"),
        .. Axis(MouseAxis.Y, "Mouse", "Y", "Down", "Up"),
        .. Axis(MouseAxis.Wheel, "Wheel", "Y", "Down", "Up"),
        .. GamepadButtons.Select((name, i) => ((Control)(GamepadButton)i, name)),
        (GamepadAxis.LeftTrigger, "Left Trigger"),
        (GamepadAxis.RightTrigger, "Right Trigger"),
        .. Axis(GamepadAxis.LeftX, "Left Stick", "X", "Left", "Right"),
        .. Axis(GamepadAxis.LeftY, "Left Stick", "Y", "Down", "Up"),
        .. Axis(GamepadAxis.RightX, "Right Stick", "X", "Left", "Right"),
        .. Axis(GamepadAxis.RightY, "Right Stick", "Y", "Down", "Up"),
    ];

    private static readonly FrozenDictionary<Control, string> Names = Table.ToFrozenDictionary(
        row => row.Control,
        row => row.Name
    );

    public static FrozenDictionary<string, Control> ByName { get; } =
        Table.ToFrozenDictionary(row => row.Name, row => row.Control);

    /// <summary>
    /// Indexed by the value of InputDevice. The table holds no on-screen controls, so the list for
    /// Touch is empty.
    /// </summary>
    public static Control[][] ByDevice { get; } =
    [
        .. Enum.GetValues<InputDevice>()
            .Select(device => Table.Select(row => row.Control).Where(control => control.Device == device).ToArray()),
    ];

    /// <summary>
    /// Matches the empty place between a small letter and a capital or digit: LeftShift becomes
    /// "Left Shift", while F10 stays whole.
    /// </summary>
    [GeneratedRegex("(?<=[a-z])(?=[A-Z0-9])")]
    private static partial Regex WordBoundary { get; }

    public static string Of(Control control) => Names.GetValueOrDefault(control) ?? $"{control.Kind} {control.Number}";

    /// <summary>
    /// The first mouse key past the three named ones lies 3 after Mouse0 and so becomes "Mouse
    /// Button 4".
    /// </summary>
    private static string OfKey(Key key) =>
        key switch
        {
            >= Key.Alpha0 and <= Key.Alpha9 => $"{key - Key.Alpha0}",
            >= Key.Mouse0 and <= Key.Mouse2 => MouseButtons[key - Key.Mouse0],
            > Key.Mouse2 => $"Mouse Button {key - Key.Mouse0 + 1}",
            _ => WordBoundary.Replace(key.ToString(), " "),
        };

    /// <summary>
    /// LeftY yields "Left Stick Y" for the whole axis, "Left Stick Down" for side -1 and "Left
    /// Stick Up" for side 1.
    /// </summary>
    private static (Control, string)[] Axis(Control axis, string name, string whole, string less, string more) =>
        [(axis, $"{name} {whole}"), (axis.Half(-1), $"{name} {less}"), (axis.Half(1), $"{name} {more}")];
}
