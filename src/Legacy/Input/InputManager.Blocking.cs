/*
 * Lets a component block or free groups of the player's actions, and lets go of the input they
 * were producing. The Block methods pick the matching lock or unlock of InputLocking, run it with
 * the component as the locker, and then reset: the axes for moving and looking, the buttons for
 * the other groups. The reset follows blocking and freeing alike. While m_Locking is null, before
 * Awake and after OnDestroy, nothing is locked and nothing reset.
 */
using Engine.Scenes;
using Legacy.Settings;

namespace Legacy.Input;

// What a component may keep from the player, until it lets go.
public abstract partial class InputManager
{
    public void BlockMoving(bool inBlock, Component inLockingBy)
    {
        // The lambda returns the method, not its result; Block then calls it with the component.
        if (Block(inLockingBy, it => inBlock ? it.LockMoving : it.UnlockMoving))
        {
            // Sets both axes to 0 and tells listeners at once, so the last movement does not run
            // on: from 0.8 the value becomes 0 and the change -0.8.
            ResetMovement();
        }
    }

    public void BlockLooking(bool inBlock, Component inLockingBy)
    {
        if (Block(inLockingBy, it => inBlock ? it.LockLooking : it.UnlockLooking))
        {
            ResetLooking();
        }
    }

    public void BlockJump(bool inBlock, Component inLockingBy) =>
        BlockButtons(inLockingBy, it => inBlock ? it.LockJump : it.UnlockJump);

    public void BlockShooting(bool inBlock, Component inLockingBy) =>
        BlockButtons(inLockingBy, it => inBlock ? it.LockShooting : it.UnlockShooting);

    public void BlockShootingWithoutHidingButtons(bool inBlock, Component inLockingBy) =>
        BlockButtons(
            inLockingBy,
            it => inBlock ? it.LockShootingWithoutHidingButtons : it.UnlockShootingWithoutHidingButtons
        );

    public void BlockSwitchWeapon(bool inBlock, Component inLockingBy) =>
        BlockButtons(inLockingBy, it => inBlock ? it.LockSwitchWeapon : it.UnlockSwitchWeapon);

    public void BlockReloadWeapon(bool inBlock, Component inLockingBy) =>
        BlockButtons(inLockingBy, it => inBlock ? it.LockReloadWeapon : it.UnlockReloadWeapon);

    public void BlockExplosives(bool inBlock, Component inLockingBy) =>
        BlockButtons(inLockingBy, it => inBlock ? it.LockExplosives : it.UnlockExplosives);

    public void BlockUse(bool inBlock, Component inLockingBy) =>
        BlockButtons(inLockingBy, it => inBlock ? it.LockUsing : it.UnlockUsing);

    public void BlockSideMenu(bool inBlock, Component inLockingBy) =>
        BlockButtons(inLockingBy, it => inBlock ? it.LockSideMenu : it.UnlockSideMenu);

    public void BlockAbility(bool inBlock, Component inLockingBy) =>
        BlockButtons(inLockingBy, it => inBlock ? it.LockAbility : it.UnlockAbility);

    public void BlockAbilityWithoutHidingButtons(bool inBlock, Component inLockingBy) =>
        BlockButtons(
            inLockingBy,
            it => inBlock ? it.LockAbilityWithoutHidingButtons : it.UnlockAbilityWithoutHidingButtons
        );

    public void BlockCrouch(bool inBlock, Component inLockingBy) =>
        BlockButtons(inLockingBy, it => inBlock ? it.LockCrouch : it.UnlockCrouch);

    public void BlockAim(bool inBlock, Component inLockingBy) =>
        BlockButtons(inLockingBy, it => inBlock ? it.LockAim : it.UnlockAim);

    /// <summary>All but reloading and the menu.</summary>
    public void BlockAll(bool inBlock, Component inLockingBy)
    {
        // The order matters where groups share actions. Moving switches Jump, and shooting
        // switches Aim and the weapon changes, so the calls for those groups come later and have
        // the last word. Reload has no such call: shooting switches it, though its own lock list
        // stays untouched.
        BlockMoving(inBlock, inLockingBy);
        BlockLooking(inBlock, inLockingBy);
        BlockJump(inBlock, inLockingBy);
        BlockShooting(inBlock, inLockingBy);
        BlockSwitchWeapon(inBlock, inLockingBy);
        BlockExplosives(inBlock, inLockingBy);
        BlockUse(inBlock, inLockingBy);
        BlockSideMenu(inBlock, inLockingBy);
        BlockAbility(inBlock, inLockingBy);
        BlockCrouch(inBlock, inLockingBy);
        BlockAim(inBlock, inLockingBy);
    }

    public void EnableExitButton(bool inEnable) => m_Locking?.EnableButton(ActionControlType.Exit, inEnable);

    /// <summary>
    /// Needs m_Locking, which exists from Awake until OnDestroy; outside that time the callback is
    /// dropped without notice.
    /// </summary>
    public void RegisterForUsingEnabledEvents(SmartValue<bool>.OnValueChangedDelegate inCallback) =>
        m_Locking?.m_UsingEnabled.OnValueChanged += inCallback;

    public void UnregisterForUsingEnabledEvents(SmartValue<bool>.OnValueChangedDelegate inCallback) =>
        m_Locking?.m_UsingEnabled.OnValueChanged -= inCallback;

    /// <summary>
    /// Covers both ways of locking shooting, since they share one flag.
    /// </summary>
    public void RegisterForShootingEnabledEvents(SmartValue<bool>.OnValueChangedDelegate inCallback) =>
        m_Locking?.m_ShootingEnabled.OnValueChanged += inCallback;

    public void UnregisterForShootingEnabledEvents(SmartValue<bool>.OnValueChangedDelegate inCallback) =>
        m_Locking?.m_ShootingEnabled.OnValueChanged -= inCallback;

    /// <summary>False if there is nothing to lock.</summary>
    private bool Block(Component by, Func<InputLocking, Action<Component>> choose)
    {
        if (m_Locking is null)
        {
            return false;
        }

        choose(m_Locking)(by);
        return true;
    }

    private void BlockButtons(Component by, Func<InputLocking, Action<Component>> choose)
    {
        if (Block(by, choose))
        {
            // HandleButton skips a disabled holder and would leave it pressed, so it is released
            // here. Holders of other groups are released too: a key still held gives Ended now and
            // Began at the next update.
            ResetButtons();
        }
    }
}
