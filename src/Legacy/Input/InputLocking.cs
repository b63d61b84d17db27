/*
 * Keeps, for each group of actions, a list of the components that lock it and an observable flag
 * that turns true again once an unlock leaves the list empty. A public lock or unlock call passes
 * its group's list, flag and switching method to the private Lock or Unlock, which updates the
 * list first and the actions after it. Switching an action sets m_IsEnabled on its holder and,
 * except in the variants that do not hide, Enabled on its on-screen button. The holders come from
 * the manager's own list, so its next update obeys the change.
 */
using Engine.Scenes;
using Legacy.Input.TouchControls;
using Legacy.Settings;
using static Legacy.Settings.ActionControlType;

namespace Legacy.Input;

/// <summary>
/// Lets any component switch groups of actions off, together with their controls on the screen. A group comes back when
/// the last who has locked it lets go. Groups share actions: what an action is, the last call that touched it says.
/// </summary>
public sealed class InputLocking(
    List<InputDefs.ButtonHolder> inButtons,
    JoyStickBase? inJoystickLeft,
    JoyStickBase? inJoystickRight
)
{
    /// <summary>
    /// LockShooting switches all of these, and Reload, Aim and the two SwitchWeapon actions also
    /// belong to groups of their own. Explosion is not among them: it belongs to LockExplosives.
    /// </summary>
    private static readonly ActionControlType[] Weapons =
    [
        Fire,
        Fire2,
        Reload,
        Aim,
        SwitchWeaponPrev,
        SwitchWeaponNext,
        WeaponExplosives,
        WeaponParalyzer,
        WeaponPrimary,
        WeaponSecondary,
        Panic,
    ];

    /// <summary>
    /// The flags report whether a group is locked; they do not themselves stop a button.
    /// InputManager.HandleButton reads the holder's m_IsEnabled, which the Enable methods set.
    /// </summary>
    public readonly SmartValueStruct<bool> m_MovingEnabled = new(true);
    public readonly SmartValueStruct<bool> m_LookingEnabled = new(true);
    public readonly SmartValueStruct<bool> m_UsingEnabled = new(true);
    public readonly SmartValueStruct<bool> m_ShootingEnabled = new(true);
    public readonly SmartValueStruct<bool> m_ExplosivesEnabled = new(true);
    public readonly SmartValueStruct<bool> m_SwitchWeaponEnabled = new(true);
    public readonly SmartValueStruct<bool> m_ReloadWeaponEnabled = new(true);
    public readonly SmartValueStruct<bool> m_AbilityEnabled = new(true);
    public readonly SmartValueStruct<bool> m_MenuEnabled = new(true);
    public readonly SmartValueStruct<bool> m_SideMenuEnabled = new(true);
    public readonly SmartValueStruct<bool> m_JumpEnabled = new(true);
    public readonly SmartValueStruct<bool> m_CrouchEnabled = new(true);
    public readonly SmartValueStruct<bool> m_AimEnabled = new(true);

    /// <summary>
    /// Holds a component once however often it locks, so these lists count lockers, not calls.
    /// </summary>
    private readonly List<Component> m_MovingLockedBy = [];
    private readonly List<Component> m_LookingLockedBy = [];
    private readonly List<Component> m_UsingLockedBy = [];
    private readonly List<Component> m_ShootingLockedBy = [];
    private readonly List<Component> m_ExplosivesLockedBy = [];
    private readonly List<Component> m_SwitchWeaponLockedBy = [];
    private readonly List<Component> m_ReloadWeaponLockedBy = [];
    private readonly List<Component> m_AbilityLockedBy = [];
    private readonly List<Component> m_MenuLockedBy = [];
    private readonly List<Component> m_SideMenuLockedBy = [];
    private readonly List<Component> m_JumpLockedBy = [];
    private readonly List<Component> m_CrouchLockedBy = [];
    private readonly List<Component> m_AimLockedBy = [];

    /// <summary>
    /// A second lock by the same component adds nothing, so a single unlock undoes any number of
    /// its locks.
    /// </summary>
    public static void HandleLock(Component inLockingBy, List<Component> inOutLocks, SmartValue<bool> inOutEnabled)
    {
        if (!inOutLocks.Contains(inLockingBy))
        {
            inOutLocks.Add(inLockingBy);
            inOutEnabled.Value = false;
        }
    }

    /// <summary>Also forgets those who were destroyed before they could let go.</summary>
    public static void HandleUnlock(Component inLockedBy, List<Component> inOutLocks, SmartValue<bool> inOutEnabled)
    {
        inOutLocks.Remove(inLockedBy);
        // A destroyed locker frees the group only when somebody next unlocks it. With A and B in
        // the list and B destroyed, the flag stays false until A's unlock removes both and the
        // count is 0.
        inOutLocks.RemoveAll(component => !component.IsAlive());
        inOutEnabled.Value = inOutLocks.Count == 0;
    }

    public void LockMoving(Component inLockingBy)
    {
        Lock(inLockingBy, m_MovingLockedBy, m_MovingEnabled, EnableMovementButtons);
        // The stick's object is made inactive on top of the stick being disabled;
        // EnableMovementButtons alone leaves the object active.
        ShowLeftStick(false);
    }

    public void UnlockMoving(Component inLockedBy)
    {
        Unlock(inLockedBy, m_MovingLockedBy, m_MovingEnabled, EnableMovementButtons);
        ShowLeftStick(true);
    }

    public void LockLooking(Component inLockingBy) =>
        Lock(inLockingBy, m_LookingLockedBy, m_LookingEnabled, EnableLookingButtons);

    public void UnlockLooking(Component inLockedBy) =>
        Unlock(inLockedBy, m_LookingLockedBy, m_LookingEnabled, EnableLookingButtons);

    public void LockUsing(Component inLockingBy) =>
        Lock(inLockingBy, m_UsingLockedBy, m_UsingEnabled, EnableInteractionButtons);

    public void UnlockUsing(Component inLockedBy) =>
        Unlock(inLockedBy, m_UsingLockedBy, m_UsingEnabled, EnableInteractionButtons);

    public void LockShooting(Component inLockingBy) =>
        Lock(inLockingBy, m_ShootingLockedBy, m_ShootingEnabled, EnableWeaponsButton);

    public void UnlockShooting(Component inLockedBy) =>
        Unlock(inLockedBy, m_ShootingLockedBy, m_ShootingEnabled, EnableWeaponsButton);

    /// <summary>
    /// Shares list and flag with LockShooting, so a component that calls both still has one entry.
    /// </summary>
    public void LockShootingWithoutHidingButtons(Component inLockingBy) =>
        Lock(inLockingBy, m_ShootingLockedBy, m_ShootingEnabled, EnableWeaponsButtonWithoutHidingButtons);

    /// <summary>
    /// Sets only the holders' m_IsEnabled. A lock made by LockShooting needs UnlockShooting,
    /// because this one would leave the on-screen buttons disabled, and InputManager.HandleButton
    /// counts an action with a disabled button as not pressed.
    /// </summary>
    public void UnlockShootingWithoutHidingButtons(Component inLockedBy) =>
        Unlock(inLockedBy, m_ShootingLockedBy, m_ShootingEnabled, EnableWeaponsButtonWithoutHidingButtons);

    public void LockExplosives(Component inLockingBy) =>
        Lock(inLockingBy, m_ExplosivesLockedBy, m_ExplosivesEnabled, EnableExplosiveButton);

    public void UnlockExplosives(Component inLockedBy) =>
        Unlock(inLockedBy, m_ExplosivesLockedBy, m_ExplosivesEnabled, EnableExplosiveButton);

    public void LockCrouch(Component inLockingBy) =>
        Lock(inLockingBy, m_CrouchLockedBy, m_CrouchEnabled, EnableCrouchButton);

    public void UnlockCrouch(Component inLockedBy) =>
        Unlock(inLockedBy, m_CrouchLockedBy, m_CrouchEnabled, EnableCrouchButton);

    /// <summary>
    /// Aim is in Weapons too: if one component holds this lock and another gives back the last
    /// shooting lock, the action is enabled again while m_AimEnabled stays false.
    /// </summary>
    public void LockAim(Component inLockingBy) => Lock(inLockingBy, m_AimLockedBy, m_AimEnabled, EnableAimButton);

    public void UnlockAim(Component inLockedBy) => Unlock(inLockedBy, m_AimLockedBy, m_AimEnabled, EnableAimButton);

    public void LockSwitchWeapon(Component inLockingBy) =>
        Lock(inLockingBy, m_SwitchWeaponLockedBy, m_SwitchWeaponEnabled, EnableSwitchWeaponButton);

    public void UnlockSwitchWeapon(Component inLockedBy) =>
        Unlock(inLockedBy, m_SwitchWeaponLockedBy, m_SwitchWeaponEnabled, EnableSwitchWeaponButton);

    public void LockReloadWeapon(Component inLockingBy) =>
        Lock(inLockingBy, m_ReloadWeaponLockedBy, m_ReloadWeaponEnabled, EnableReloadWeaponButton);

    public void UnlockReloadWeapon(Component inLockedBy) =>
        Unlock(inLockedBy, m_ReloadWeaponLockedBy, m_ReloadWeaponEnabled, EnableReloadWeaponButton);

    public void LockAbility(Component inLockingBy) =>
        Lock(inLockingBy, m_AbilityLockedBy, m_AbilityEnabled, EnableAbilityButton);

    public void UnlockAbility(Component inLockedBy) =>
        Unlock(inLockedBy, m_AbilityLockedBy, m_AbilityEnabled, EnableAbilityButton);

    /// <summary>
    /// Works on the same list and flag as LockAbility, so listeners of m_AbilityEnabled cannot tell
    /// the two apart.
    /// </summary>
    public void LockAbilityWithoutHidingButtons(Component inLockingBy) =>
        Lock(inLockingBy, m_AbilityLockedBy, m_AbilityEnabled, EnableAbilityButtonWithoutHidingButtons);

    public void UnlockAbilityWithoutHidingButtons(Component inLockedBy) =>
        Unlock(inLockedBy, m_AbilityLockedBy, m_AbilityEnabled, EnableAbilityButtonWithoutHidingButtons);

    public void LockMenu(Component inLockingBy) => Lock(inLockingBy, m_MenuLockedBy, m_MenuEnabled, EnableMenuButton);

    public void UnlockMenu(Component inLockedBy) => Unlock(inLockedBy, m_MenuLockedBy, m_MenuEnabled, EnableMenuButton);

    public void LockSideMenu(Component inLockingBy) =>
        Lock(inLockingBy, m_SideMenuLockedBy, m_SideMenuEnabled, EnableSideMenuButton);

    public void UnlockSideMenu(Component inLockedBy) =>
        Unlock(inLockedBy, m_SideMenuLockedBy, m_SideMenuEnabled, EnableSideMenuButton);

    public void LockJump(Component inLockingBy) => Lock(inLockingBy, m_JumpLockedBy, m_JumpEnabled, EnableJumpButton);

    public void UnlockJump(Component inLockedBy) => Unlock(inLockedBy, m_JumpLockedBy, m_JumpEnabled, EnableJumpButton);

    /// <summary>
    /// Lock and Unlock call this, and it is also open to callers who want to switch the controls
    /// without taking a lock. Such a change lasts until the next call that touches the same
    /// controls.
    /// </summary>
    public void EnableMovementButtons(bool inEnable)
    {
        EnableStick(inJoystickLeft, inEnable);
        Enable(inEnable, Sprint, Jump);
    }

    public void EnableLookingButtons(bool inEnable)
    {
        EnableStick(inJoystickRight, inEnable);
        Enable(inEnable, Turn180Left, Turn180Right);
    }

    public void EnableInteractionButtons(bool inEnable) =>
        Enable(inEnable, UseInteraction, ObjectiveHelper, Flashlight);

    public void EnableWeaponsButton(bool inEnable) => Enable(inEnable, Weapons);

    /// <summary>
    /// Leaves the on-screen buttons enabled while InputManager.HandleButton skips their holders,
    /// unless HandleButtonsEvenIfDisabled is set.
    /// </summary>
    public void EnableWeaponsButtonWithoutHidingButtons(bool inEnable) =>
        Array.ForEach(Weapons, type => EnableButtonWithoutHidingButtons(type, inEnable));

    public void EnableExplosiveButton(bool inEnable) => Enable(inEnable, Explosion);

    public void EnableCrouchButton(bool inEnable) => Enable(inEnable, Crouch);

    public void EnableAimButton(bool inEnable) => Enable(inEnable, Aim);

    public void EnableSwitchWeaponButton(bool inEnable) => Enable(inEnable, SwitchWeaponNext, SwitchWeaponPrev);

    public void EnableReloadWeaponButton(bool inEnable) => Enable(inEnable, Reload);

    public void EnableAbilityButton(bool inEnable) => Enable(inEnable, SpecialAbility, SpecialAbility2);

    public void EnableAbilityButtonWithoutHidingButtons(bool inEnable)
    {
        EnableButtonWithoutHidingButtons(SpecialAbility, inEnable);
        EnableButtonWithoutHidingButtons(SpecialAbility2, inEnable);
    }

    public void EnableMenuButton(bool inEnable) => Enable(inEnable, Menu);

    public void EnableSideMenuButton(bool inEnable) => Enable(inEnable, SideMenu);

    public void EnableJumpButton(bool inEnable) => Enable(inEnable, Jump);

    /// <summary>
    /// No lock list stands behind Exit: it takes the value of the last call.
    /// </summary>
    public void EnableExitButton(bool inEnable) => Enable(inEnable, Exit);

    /// <summary>Switches an action and its button on the screen.</summary>
    public void EnableButton(ActionControlType inType, bool inEnable)
    {
        // Set apart from the button, because an action without one on the screen must still be
        // switched for keys and gamepads.
        EnableButtonWithoutHidingButtons(inType, inEnable);
        if (Find(inType)?.m_Button.OrNull() is { } button)
        {
            button.Enabled = inEnable;
        }
    }

    public void EnableButtonWithoutHidingButtons(ActionControlType inType, bool inEnable)
    {
        // An action without a holder is passed over in silence.
        if (Find(inType) is { } holder)
        {
            holder.m_IsEnabled = inEnable;
        }
    }

    /// <summary>Whether the action's button on the screen is enabled; false if it has none.</summary>
    public bool IsButtonEnabled(ActionControlType inType) => Find(inType)?.m_Button.OrNull()?.Enabled == true;

    private static void Lock(
        Component by,
        List<Component> locks,
        SmartValue<bool> isEnabled,
        Action<bool> enableButtons
    )
    {
        HandleLock(by, locks, isEnabled);
        // Runs on a repeated lock too, which switches off again what another group's unlock has
        // enabled meanwhile.
        enableButtons(false);
    }

    private static void Unlock(
        Component by,
        List<Component> locks,
        SmartValue<bool> isEnabled,
        Action<bool> enableButtons
    )
    {
        HandleUnlock(by, locks, isEnabled);
        // Passes on the flag, not true: while another component still holds the group, the actions
        // are switched off once more.
        enableButtons(isEnabled.Value);
    }

    /// <summary>
    /// Without a living stick nothing happens, so the locks also work where no stick was given.
    /// </summary>
    private static void EnableStick(JoyStickBase? stick, bool isEnabled)
    {
        if (stick.IsAlive())
        {
            stick.Enabled = isEnabled;
        }
    }

    private void ShowLeftStick(bool isShown)
    {
        if (inJoystickLeft.IsAlive())
        {
            inJoystickLeft.SceneObject.IsActive = isShown;
        }
    }

    private void Enable(bool isEnabled, params ReadOnlySpan<ActionControlType> types)
    {
        foreach (var type in types)
        {
            EnableButton(type, isEnabled);
        }
    }

    /// <summary>
    /// Searches the list shared with the manager at each call, so it finds nothing once the manager
    /// has cleared it. With two holders of one type only the first is found.
    /// </summary>
    private InputDefs.ButtonHolder? Find(ActionControlType type) =>
        inButtons.Find(holder => holder.m_ButtonType == type);
}
