/*
 * Numbers attachment kinds by order; Disabled 8 and All 9 follow the real ones.
 */
namespace RadazUvodarIderezi.Shared.Inventory;

public enum AttachmentCategory
{
    Muzzle,
    Barrel,
    Magazine,
    Ammo,
    Sight,
    Gadget,
    Grip,
    Stock,
    Disabled,
    All,
}
