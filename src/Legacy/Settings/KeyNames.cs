/*
 * Turns keys into the names used in files and back. Of and Parse mirror each other, so a change to
 * the pattern of one needs the same change in the other.
 */
using System.Globalization;
using Engine.Input;

namespace Legacy.Settings;

/// <summary>The names by which files know keys: "W", "Mouse0", and for gamepads "JoystickButton3" or "Joystick2Button3".</summary>
public static class KeyNames
{
    /// <summary>
    /// Gamepad keys lie in blocks of this size, counted from JoystickButton0.
    /// </summary>
    public const int ButtonsPerJoystick = 20;

    private const string Joystick = "Joystick";
    private const string Button = "Button";

    public static string Of(Key key)
    {
        if (key < Key.JoystickButton0)
        {
            return key.ToString();
        }

        // An offset of 43 gives joystick 2 and button 3, thus "Joystick2Button3"; an offset of 3
        // gives joystick 0, whose number is left out: "JoystickButton3".
        var (joystick, button) = Math.DivRem(key - Key.JoystickButton0, ButtonsPerJoystick);
        return $"{Joystick}{(joystick == 0 ? "" : joystick)}{Button}{button}";
    }

    /// <summary>None for a name that no key has.</summary>
    public static Key Parse(string? name)
    {
        // Null also takes this branch, fails to parse and becomes None.
        if (name?.StartsWith(Joystick, StringComparison.Ordinal) != true)
        {
            return Enum.TryParse<Key>(name, out var key) ? key : Key.None;
        }

        // "Joystick2Button3" splits into "2" and "3", "JoystickButton3" into "" and "3", where the
        // empty part counts as 0. A button of 20 or more is refused, as it would land in the next
        // joystick's block.
        var parts = name[Joystick.Length..].Split(Button);
        return
            parts.Length == 2
            && TryParse(parts[0].Length == 0 ? "0" : parts[0], out var joystick)
            && TryParse(parts[1], out var button)
            && button < ButtonsPerJoystick
            ? Key.JoystickButton0 + joystick * ButtonsPerJoystick + button
            : Key.None;
    }

    /// <summary>
    /// NumberStyles.None admits digits only, no sign or blanks, and the limit of 100 keeps the sum
    /// in Parse from overflowing.
    /// </summary>
    private static bool TryParse(string text, out int number) =>
        int.TryParse(text, NumberStyles.None, CultureInfo.InvariantCulture, out number) && number < 100;
}
