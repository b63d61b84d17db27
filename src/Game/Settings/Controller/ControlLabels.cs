/*
 * Turns a Control into text for the player: keys go through OfKey, gamepad buttons through KeyCap,
 * and the rest by comparison with known controls, ending at the control's own name.
 */
using Engine;
using Engine.Input;
using RadazUvodarIderezi.Scripts.Localisation;
using RadazUvodarIderezi.Scripts.UI.Kit;

namespace RadazUvodarIderezi.Scripts.PlayerSettings;

/// <summary>
/// A trigger can arrive as a button or as an axis, and both give the same label because the axis
/// arms borrow the button's name.
/// </summary>
public static class ControlLabels
{
    /// <summary>What the player calls a key or button: what is printed on it, or its name in their language.</summary>
    public static ILocaliser Localise(this Control control) =>
        control switch
        {
            { Kind: ControlKind.Key } => OfKey((Key)control.Number),
            { Kind: ControlKind.GamepadButton } => Localiser.Verbatim(KeyCap.NameOf((GamepadButton)control.Number)),
            _ when control == GamepadAxis.LeftTrigger => Localiser.Verbatim(KeyCap.NameOf(GamepadButton.LeftTrigger)),
            _ when control == GamepadAxis.RightTrigger => Localiser.Verbatim(KeyCap.NameOf(GamepadButton.RightTrigger)),
            _ when control == Control.WheelUp => "CONTROL_WHEEL_UP".Localise(),
            _ when control == Control.WheelDown => "CONTROL_WHEEL_DOWN".Localise(),
            _ => Localiser.Verbatim(control.Name),
        };

    /// <summary>
    /// Keys named here never consult the input's KeyLabels; the others prefer that label and fall
    /// back to KeyCap. Mouse buttons count from 1, so with consecutive enum members Mouse2 reads as
    /// 3 and Mouse4 as 5.
    /// </summary>
    private static ILocaliser OfKey(Key key) =>
        key switch
        {
            Key.Space => "CONTROL_SPACE".Localise(),
            Key.Mouse0 => "CONTROL_MOUSE_LEFT".Localise(),
            Key.Mouse1 => "CONTROL_MOUSE_RIGHT".Localise(),
            >= Key.Mouse2 and <= Key.Mouse4 => "CONTROL_MOUSE_BUTTON".LocaliseFormat(key - Key.Mouse0 + 1),
            Key.LeftControl => "CONTROL_LEFT".LocaliseFormat("CONTROL_CTRL".Localise()),
            Key.RightControl => "CONTROL_RIGHT".LocaliseFormat("CONTROL_CTRL".Localise()),
            Key.LeftShift or Key.LeftAlt => "CONTROL_LEFT".LocaliseFormat(KeyCap.NameOf(key)),
            Key.RightShift or Key.RightAlt => "CONTROL_RIGHT".LocaliseFormat(KeyCap.NameOf(key)),
            _ => Localiser.Verbatim(Application.Current.Input.KeyLabels.GetValueOrDefault(key) ?? KeyCap.NameOf(key)),
        };
}
