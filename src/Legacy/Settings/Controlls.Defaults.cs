/*
 * Builds the touch controls and key bindings that exist before any layout or profile is loaded.
 * The Touch and Game helpers turn each row into a descriptor, and the constructor of Controlls
 * indexes both lists by action. An action may therefore stand only once in a list, or ToDictionary
 * throws. Loading fills descriptors that are already here and creates none, so a new action needs
 * a row before a file can bind it.
 */
using Engine.Input;
using static Legacy.Settings.ActionControlType;

namespace Legacy.Settings;

// What there is to steer with before any file has been read.
public sealed partial class Controlls
{
    /// <summary>
    /// These three become the m_LocalizedGroup of the game controls.
    /// </summary>
    private const string Movement = "Buttons_Movement";
    private const string Actions = "Buttons_Actions";
    private const string Misc = "Buttons_Misc";
    /// <summary>
    /// The name begins with "Mouse", which is why GameControlDescriptor still reports this axis
    /// while controllers are switched off. Next and previous weapon share it with multipliers 1 and
    /// -1, so the sign of its value decides between them.
    /// </summary>
    private const string Wheel = "Mouse ScrollWheel";

    // csharpier-ignore
    private static List<TouchControlDescriptor> CreateTouchControls() =>
    [
        Touch(MoveJoystick, "JoystickBackground", isHidden: true),
        Touch(Fire, "Shoot"),
        Touch(Fire2, "Shoot"),
        Touch(Reload, "Reload"),
        Touch(SwitchWeaponNext, "SwitchWeaponPanel", isResizable: false),
        Touch(SwitchWeaponPrev, "SwitchWeapon", isHidden: true),
        Touch(SpecialAbility, "AbilityFull"),
        Touch(UseInteraction, "interaction", isHidden: true),
        Touch(Turn180Left, "turnLeft", isHidden: true),
        Touch(Turn180Right, "turnRight", isHidden: true),
        Touch(Menu, "leftHUD/pause", isHidden: true),
        Touch(Exit, "exit", isHidden: true),
        Touch(Panic, "melee", isHidden: true),
        Touch(Flashlight, "flashlight", isHidden: true),
        Touch(Sprint, "sprint", isHidden: true),
        Touch(ObjectiveHelper, "leftHUD/help", isHidden: true),
        Touch(Explosion, "FragGrenade"),
        Touch(Jump, "Jump"),
        Touch(Aim, "Aim"),
        Touch(Crouch, "Crouch"),
        Touch(MuteMic, "MuteMic", isResizable: false),
        Touch(MuteChat, "MuteChat", isResizable: false),
        Touch(Objectives, "Objectives", isResizable: false),
        Touch(InGameSettings, "Settings", isResizable: false),
        Touch(LogPanel, "LogPanel", isResizable: false),
        Touch(CrewPanel, "CrewPanel", isResizable: false),
    ];

    // csharpier-ignore
    private static List<GameControlDescriptor> CreateGameControls() =>
    [
        Game(MoveForward, Movement, Key.W, -1),
        Game(MoveBackward, Movement, Key.S, 1),
        Game(MoveLeft, Movement, Key.A, 1),
        Game(MoveRight, Movement, Key.D, -1),
        Game(AimUp, Movement, Key.None, -1),
        Game(AimDown, Movement, Key.None, 1),
        Game(AimLeft, Movement, Key.None, 1),
        Game(AimRight, Movement, Key.None, -1),
        Game(Fire, Actions, Key.Mouse0, -1),
        Game(Fire2, Actions, Key.Mouse0, -1),
        Game(Aim, Actions, Key.Mouse1),
        Game(Reload, Actions, Key.R, 1),
        Game(SwitchWeaponPrev, Actions, Key.None, secondAxis: Wheel, secondMultiplier: -1),
        Game(SwitchWeaponNext, Actions, Key.None, secondAxis: Wheel, secondMultiplier: 1),
        Game(SpecialAbility, Actions, Key.T),
        Game(UseInteraction, Actions),
        Game(Turn180Left, Movement, Key.Q, isHidden: true),
        Game(Turn180Right, Movement, Key.E, isHidden: true),
        Game(Menu, Misc),
        Game(Exit, Misc, isHidden: true),
        Game(Panic, Actions, isHidden: true),
        Game(ObjectiveHelper, Misc),
        Game(Explosion, Actions, Key.G),
        Game(Flashlight, Actions),
        Game(Crouch, Movement, Key.C),
        Game(WeaponParalyzer, Actions, isHidden: true),
        Game(WeaponSecondary, Actions, isHidden: true),
        Game(WeaponPrimary, Actions, isHidden: true),
        Game(WeaponExplosives, Actions, isHidden: true),
        Game(MoveJoystick, Movement, isHidden: true),
        Game(AimJoystick, Movement, isHidden: true),
        Game(SpecialAbility2, Actions),
        Game(Sprint, Movement, Key.LeftShift),
        Game(SideMenu, Actions),
        Game(Jump, Movement, Key.Space),
    ];

    /// <summary>
    /// Both fire actions share one label: Fire and Fire2 give "Input_Fire", while Reload gives
    /// "Input_Reload".
    /// </summary>
    private static string LabelOf(ActionControlType type) => $"Input_{(type == Fire2 ? Fire : type)}";

    /// <summary>
    /// A hidden control is still registered, so layouts can place it and saving writes it; only its
    /// m_HiddenFromConfig flag differs.
    /// </summary>
    private static TouchControlDescriptor Touch(
        ActionControlType type,
        string sprite,
        bool isResizable = true,
        bool isHidden = false
    ) => new(type, LabelOf(type), sprite, isResizable) { m_HiddenFromConfig = isHidden };

    /// <summary>
    /// The key goes into the second slot, that of keyboard and mouse, while multiplier belongs to
    /// the first slot, whose axis is not named here. MoveForward thus gets W in slot two and -1 in
    /// slot one. Since LoadSettings replaces all of these values, they last only for actions that
    /// no loaded file names. TranslateCode runs here too, so on a console the Mouse0 of Fire
    /// becomes None.
    /// </summary>
    private static GameControlDescriptor Game(
        ActionControlType type,
        string group,
        Key key = Key.None,
        int multiplier = 0,
        string? secondAxis = null,
        int secondMultiplier = 0,
        bool isHidden = false
    ) =>
        new(type, LabelOf(type), group)
        {
            m_KeyCode2 = GameControlDescriptor.TranslateCode(key),
            m_JoyStickAxisMultiplier = multiplier,
            m_JoystickAxis2 = secondAxis,
            m_JoyStickAxisMultiplier2 = secondMultiplier,
            m_HiddenFromConfig = isHidden,
        };
}
