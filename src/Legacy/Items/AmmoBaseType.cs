/*
 * Numbers the kinds of ammunition; FillAmmo in CharacterInventory passes over weapons with None.
 */
namespace Legacy.Items;

public enum AmmoBaseType
{
    None = 0,
    Pistol45 = 1,
    Pistol9 = 2,
    Rifle556 = 3,
    Rifle762 = 4,
    Shotgun12 = 5,
    Revolver38 = 6,
    Revolver44 = 7,
    Explosive = 8,
    Paralyser = 9,
    MaxAmmoCounter = 10,
}
