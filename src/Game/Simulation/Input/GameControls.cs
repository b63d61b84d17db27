using Engine;
using Engine.Input;
using static RadazUvodarIderezi.Scripts.Simulation.InputActionId.Action;
using Hud = RadazUvodarIderezi.Scripts.Simulation.InputActionId.CustomController.PlayerController0;

namespace RadazUvodarIderezi.Scripts.Simulation;

/// <summary>The game's actions, and the controls that a new player finds them on.</summary>
public static class GameControls
{
    public const string DefaultCategory = "Default";
    public const string DefaultLayout = "Default";
    public const string CustomLayout = "Custom";

    public const int FirstFirearm = 101;
    public const int SecondFirearm = 102;

    private const int AnyButton = 100;
    private const float DegreesPerMouseCount = 0.07f;

    /// <summary>The tilt that already walks at full speed; two keys together stay just short of the tilt that sprints.</summary>
    private const float WalkingTilt = 0.7f;

    private static readonly InputAction[] Actions =
    [
        new(LookX, nameof(LookX), "ACTION_LOOK_X", ActionKind.Axis),
        new(LookY, nameof(LookY), "ACTION_LOOK_Y", ActionKind.Axis),
        new(MoveX, nameof(MoveX), "ACTION_MOVE_X", ActionKind.Axis),
        new(MoveY, nameof(MoveY), "ACTION_MOVE_Y", ActionKind.Axis),
        new(Fire, nameof(Fire), "ACTION_FIRE"),
        new(Aim, nameof(Aim), "ACTION_AIM"),
        new(Jump, nameof(Jump), "ACTION_JUMP"),
        new(Crouch, nameof(Crouch), "ACTION_CROUCH"),
        new(Ability, nameof(Ability), "ACTION_ABILITY"),
        new(Special, nameof(Special), "ACTION_SPECIAL"),
        new(Reload, nameof(Reload), "ACTION_RELOAD"),
        new(SwitchWeapon, nameof(SwitchWeapon), "ACTION_SWITCH_WEAPON"),
        new(FirstFirearm, nameof(FirstFirearm), "ACTION_FIRST_FIREARM"),
        new(SecondFirearm, nameof(SecondFirearm), "ACTION_SECOND_FIREARM"),
        new(Sprint, nameof(Sprint), "ACTION_SPRINT"),
        new(Settings, nameof(Settings), "ACTION_SETTINGS"),
        new(FastTurnRight, nameof(FastTurnRight), "ACTION_FAST_TURN_RIGHT"),
        new(FastTurnLeft, nameof(FastTurnLeft), "ACTION_FAST_TURN_LEFT"),
        new(Scoreboard, nameof(Scoreboard), "ACTION_SCOREBOARD"),
        new(InteractUp, nameof(InteractUp), "ACTION_INTERACT_UP"),
        new(InteractLeft, nameof(InteractLeft), "ACTION_INTERACT_LEFT"),
        new(InteractRight, nameof(InteractRight), "ACTION_INTERACT_RIGHT"),
        new(InteractDown, nameof(InteractDown), "ACTION_INTERACT_DOWN"),
        new(MaskEquip, nameof(MaskEquip), "ACTION_MASK_EQUIP"),
        new(SkipBleedOut, nameof(SkipBleedOut), "ACTION_SKIP_BLEED_OUT"),
        new(AimReset, nameof(AimReset), "ACTION_AIM_RESET"),
        new(ControllerLookX, nameof(ControllerLookX), "ACTION_CONTROLLER_LOOK_X", ActionKind.Turning),
        new(ControllerLookY, nameof(ControllerLookY), "ACTION_CONTROLLER_LOOK_Y", ActionKind.Turning),
        new(AnyButton, nameof(AnyButton), "ACTION_ANY_BUTTON"),
    ];

    private static readonly Binding[] KeyboardAndMouse =
    [
        new(LookX, MouseAxis.X, DegreesPerMouseCount),
        new(LookY, MouseAxis.Y, DegreesPerMouseCount),
        new(MoveY, Key.W, WalkingTilt),
        new(MoveY, Key.S, -WalkingTilt),
        new(MoveX, Key.A, -WalkingTilt),
        new(MoveX, Key.D, WalkingTilt),
        new(Sprint, Key.LeftShift),
        new(Jump, Key.Space),
        new(Crouch, Key.LeftControl),
        new(Crouch, Key.C),
        new(Fire, Key.Mouse0),
        new(Aim, Key.Mouse1),
        new(Reload, Key.R),
        new(SwitchWeapon, Key.Q),
        new(SwitchWeapon, Control.WheelUp),
        new(SwitchWeapon, Control.WheelDown),
        new(FirstFirearm, Key.Alpha1),
        new(SecondFirearm, Key.Alpha2),
        new(Ability, Key.F),
        new(Special, Key.G),
        new(InteractUp, Key.E),
        new(InteractLeft, Key.Z),
        new(InteractDown, Key.X),
        new(InteractRight, Key.V),
        new(MaskEquip, Key.T),
        new(SkipBleedOut, Key.B),
        new(Scoreboard, Key.Tab),
        new(Settings, Key.Escape),
    ];

    private static readonly Binding[] GamepadButtons =
    [
        new(Fire, GamepadAxis.RightTrigger),
        new(Aim, GamepadAxis.LeftTrigger),
        new(Jump, GamepadButton.South),
        new(Crouch, GamepadButton.East),
        new(Reload, GamepadButton.West),
        new(SwitchWeapon, GamepadButton.North),
        new(Ability, GamepadButton.LeftShoulder),
        new(Special, GamepadButton.RightShoulder),
        new(Sprint, GamepadButton.LeftStick),
        new(AimReset, GamepadButton.RightStick),
        new(InteractUp, GamepadButton.DpadUp),
        new(InteractLeft, GamepadButton.DpadLeft),
        new(InteractRight, GamepadButton.DpadRight),
        new(InteractDown, GamepadButton.DpadDown),
        new(Scoreboard, GamepadButton.Back),
        new(Settings, GamepadButton.Start),
    ];

    private static readonly Binding[] GamepadFixtures =
    [
        new(MoveX, GamepadAxis.LeftX),
        new(MoveY, GamepadAxis.LeftY),
        new(ControllerLookX, GamepadAxis.RightX),
        new(ControllerLookY, GamepadAxis.RightY),
        new(FastTurnRight, GamepadAxis.RightX),
        new(FastTurnLeft, GamepadAxis.RightX, -1),
        // "Any" button puts the mask on, so it leaves out those with which an unmasked player still acts.
        new(AnyButton, GamepadButton.North),
        new(AnyButton, GamepadButton.West),
        new(AnyButton, GamepadButton.LeftShoulder),
        new(AnyButton, GamepadButton.RightShoulder),
        new(AnyButton, GamepadAxis.RightTrigger),
    ];

    private static readonly Binding[] OnScreen =
    [
        new(LookX, Control.OnScreen(Hud.Axis.LookX)),
        new(LookY, Control.OnScreen(Hud.Axis.LookY)),
        new(MoveX, Control.OnScreen(Hud.Axis.MoveX)),
        new(MoveY, Control.OnScreen(Hud.Axis.MoveY)),
        new(Fire, Control.OnScreen(Hud.Button.Fire)),
        new(Crouch, Control.OnScreen(Hud.Button.Crouch)),
        new(Jump, Control.OnScreen(Hud.Button.Jump)),
        new(SwitchWeapon, Control.OnScreen(Hud.Button.SwitchWeapon)),
        new(Reload, Control.OnScreen(Hud.Button.Reload)),
        new(Special, Control.OnScreen(Hud.Button.Special)),
        new(Ability, Control.OnScreen(Hud.Button.Ability)),
        new(Aim, Control.OnScreen(Hud.Button.Aim)),
        new(Sprint, Control.OnScreen(Hud.Button.Sprint)),
        new(Settings, Control.OnScreen(Hud.Button.Settings)),
        new(FastTurnRight, Control.OnScreen(Hud.Button.FastTurnRight)),
        new(FastTurnLeft, Control.OnScreen(Hud.Button.FastTurnLeft)),
        new(SkipBleedOut, Control.OnScreen(Hud.Button.SkipBleedOut)),
        new(MaskEquip, Control.OnScreen(Hud.Button.MaskEquip)),
        new(Scoreboard, Control.OnScreen(Hud.Button.Scoreboard)),
        new(InteractUp, Control.OnScreen(Hud.Button.InteractUp)),
        new(InteractLeft, Control.OnScreen(Hud.Button.InteractLeft)),
        new(InteractRight, Control.OnScreen(Hud.Button.InteractRight)),
        new(InteractDown, Control.OnScreen(Hud.Button.InteractDown)),
        new(AimReset, Control.OnScreen(Hud.Button.AimReset)),
    ];

    public static ActionSet Set { get; } =
        new(
            "Game",
            Actions,
            [
                new(InputDevice.KeyboardAndMouse, DefaultCategory, DefaultLayout, KeyboardAndMouse)
                {
                    IsUserAssignable = true,
                },
                new(InputDevice.Gamepad, DefaultCategory, CustomLayout, GamepadButtons) { IsUserAssignable = true },
                new(InputDevice.Gamepad, DefaultCategory, DefaultLayout, GamepadFixtures),
                new(InputDevice.Touch, DefaultCategory, DefaultLayout, OnScreen),
            ]
        )
        {
            NeedsLockedCursor = true,
        };

    extension(Application application)
    {
        public InputPlayer Controls => application.InputPlayer(Set);
    }

    extension(InputPlayer player)
    {
        /// <summary>The stick that moves the character. Keys tilt it for walking; the sprint control pushes it to the rim.</summary>
        public Vector2 Movement
        {
            get
            {
                var stick = new Vector2(player[MoveX].Value, player[MoveY].Value);
                return player[Sprint].IsHeld && stick != Vector2.Zero ? Vector2.Normalize(stick) : stick;
            }
        }

        /// <summary>What a prompt names for the action. A gamepad has no button of its own for the mask and for giving up.</summary>
        public Control? PromptFor(int action, InputDevice device) =>
            player.ControlFor(
                device == InputDevice.Gamepad && action is (MaskEquip or SkipBleedOut) ? AnyButton : action,
                device
            );

        /// <summary>The map of keyboard and mouse, which the player may change.</summary>
        public ControlMap KeyboardMap => player.FindMap(InputDevice.KeyboardAndMouse, DefaultCategory, DefaultLayout)!;

        /// <summary>The part of the gamepad that the player may change.</summary>
        public ControlMap GamepadMap => player.FindMap(InputDevice.Gamepad, DefaultCategory, CustomLayout)!;
    }
}
