/*
 * Keeps a character's weapons in three places: slots at hand by category, two pickup slots, and a
 * storage for the rest. ReplaceWeapon takes a weapon out of the storage into its slot and sends
 * the former one back, so that a weapon is not in both. The pickup slots are set directly through
 * their properties, and GetWeapon searches them first.
 */
using Engine;

namespace Legacy.Items;

/// <summary>A weapon at hand for each size, two that were picked up, and the rest.</summary>
public sealed class CharacterInventory
{
    /// <summary>
    /// GetWeaponSlot uses the category's number as the index here, so the enum must run from 0
    /// without gaps.
    /// </summary>
    private readonly WeaponSlot[] m_WeaponSlots =
    [
        .. Enum.GetValues<WeaponDefs.WeaponSlot>().Select(_ => new WeaponSlot()),
    ];
    private readonly WeaponSlot m_PickupWeaponBigSlot = new();
    private readonly WeaponSlot m_PickupWeaponSmallSlot = new();

    public WeaponStorage m_WeaponStorage { get; } = new();

    public WeaponItem? PickupWeaponBig
    {
        get => m_PickupWeaponBigSlot.Weapon;
        set => m_PickupWeaponBigSlot.Weapon = value;
    }

    public WeaponItem? PickupWeaponSmall
    {
        get => m_PickupWeaponSmallSlot.Weapon;
        set => m_PickupWeaponSmallSlot.Weapon = value;
    }

    /// <summary>Null for <see cref="WeaponDefs.WeaponSlot.HandAnimation"/>, into which nothing is put.</summary>
    public WeaponSlot? GetWeaponSlot(WeaponDefs.WeaponSlot inCategory) =>
        inCategory is >= 0 and < WeaponDefs.WeaponSlot.HandAnimation ? m_WeaponSlots[(int)inCategory] : null;

    /// <summary>What was picked up comes first, then what is at hand, then the rest.</summary>
    public WeaponItem? GetWeapon(WeaponDefs.WeaponID inId, bool onlyEquipped)
    {
        foreach (
            var slot in (ReadOnlySpan<WeaponSlot>)[m_PickupWeaponBigSlot, m_PickupWeaponSmallSlot, .. m_WeaponSlots]
        )
        {
            if (slot.Weapon?.WeaponID == inId)
            {
                return slot.Weapon;
            }
        }

        return onlyEquipped ? null : m_WeaponStorage.GetWeapon(inId);
    }

    public void AddWeapon(WeaponItem item, bool forcePickup)
    {
        if (forcePickup)
        {
            // Despite the flag's name, the weapon goes into the slot of its category, not into a
            // pickup slot.
            ReplaceWeapon(item);
        }
        else
        {
            m_WeaponStorage.StoreItem(item);
        }
    }

    /// <summary>Takes a weapon to hand; the one that it replaces is stored.</summary>
    public void ReplaceWeapon(WeaponItem? item)
    {
        // The search covers the pickup slots too, so a weapon found there is also left where it
        // is.
        if (item is null || GetWeapon(item.WeaponID, onlyEquipped: true) == item)
        {
            return;
        }

        if (GetWeaponSlot(item.Category) is not { } slot)
        {
            Application.Current.Log.Error($"Wrong slot for weapon {item.WeaponID}");
            return;
        }

        // Nothing moves until a slot is found, so a weapon of a wrong category stays where it was.
        m_WeaponStorage.RemoveItem(item);
        if (slot.Weapon is { } replaced)
        {
            m_WeaponStorage.StoreItem(replaced);
        }

        slot.Weapon = item;
    }

    /// <summary>
    /// Weapons in the pickup slots and in the storage are not refilled.
    /// </summary>
    public void FillAmmo()
    {
        foreach (var slot in m_WeaponSlots)
        {
            if (slot.Weapon is { AmmoType: not AmmoBaseType.None } weapon)
            {
                weapon.RefillAmmo();
            }
        }
    }

    public void Reset()
    {
        Array.ForEach(m_WeaponSlots, slot => slot.Reset());
        m_WeaponStorage.Reset();
        ResetPickups();
    }

    public void ResetPickups()
    {
        m_PickupWeaponBigSlot.Reset();
        m_PickupWeaponSmallSlot.Reset();
    }
}
