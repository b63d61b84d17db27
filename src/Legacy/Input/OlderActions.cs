/*
 * Builds, once, the action set in which every ActionControlType becomes one engine action, and
 * binds eight of them to a gamepad. An action and its binding share only the number of the enum
 * value, which both sides cast to int. KindOf decides whether an action is an axis or a button.
 */
using Engine.Input;
using Legacy.Settings;
using static Legacy.Settings.ActionControlType;

namespace Legacy.Input;

/// <summary>
/// The older actions for the engine's own mapping, by their numbers. It brings what the settings cannot bind: the sticks
/// as axes, and the cross for menus.
/// </summary>
internal static class OlderActions
{
    public const string DefaultMap = "default";

    public static ActionSet Set { get; } =
        new(
            "Older",
            [
                .. Enum.GetValues<ActionControlType>()
                    .Select(type => new InputAction((int)type, $"{type}", $"Input_{type}", KindOf(type))),
            ],
            [
                new(
                    InputDevice.Gamepad,
                    DefaultMap,
                    DefaultMap,
                    [
                        new((int)MoveHorizontal, GamepadAxis.LeftX),
                        new((int)MoveVertical, GamepadAxis.LeftY),
                        new((int)AimHorizontal, GamepadAxis.RightX),
                        new((int)AimVertical, GamepadAxis.RightY),
                        new((int)MenuControlLeft, GamepadButton.DpadLeft),
                        new((int)MenuControlRight, GamepadButton.DpadRight),
                        new((int)MenuControlUp, GamepadButton.DpadUp),
                        new((int)MenuControlDown, GamepadButton.DpadDown),
                    ]
                ),
            ]
        );

    /// <summary>
    /// The kind must suit the bindings above: the four types bound to a GamepadAxis are axes, and
    /// everything else, bound or not, is a button, so MenuControlUp gives Button.
    /// </summary>
    private static ActionKind KindOf(ActionControlType type) =>
        type is MoveHorizontal or MoveVertical or AimHorizontal or AimVertical ? ActionKind.Axis : ActionKind.Button;
}
