namespace Legacy.Items;

/// <summary>Where an upgrade is fitted. Trees name the slots.</summary>
public enum WeaponUpgradeSlot
{
    Skin = 0,
    Barrel = 1,
    BarrelExt = 2,
    Boost = 3,
    Custom = 4,
    Gadget = 5,
    Magazine = 6,
    Sight = 7,
    Stock = 8,
    MaxValidCount = 9,
    Undefined = 999,
}
