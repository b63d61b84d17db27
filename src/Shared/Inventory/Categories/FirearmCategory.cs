/*
 * Numbers firearm kinds by order, from Assault 0 to Disabled 6.
 */
namespace RadazUvodarIderezi.Shared.Inventory;

public enum FirearmCategory
{
    Assault,
    Smg,
    Shotgun,
    Lmg,
    Sniper,
    Pistol,
    Disabled,
}
