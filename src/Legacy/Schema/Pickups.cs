using Legacy.Network;

namespace Legacy.Schema;

// One line for each property; the formatter would break each in two.
// csharpier-ignore-start

[State(82)]
public interface IB_PickupWeaponState : IB_ProjectileStateSimple
{
    Entity? Owner { get; set; }
}

[State(84)]
public interface IB_PickupHealthAmmoState : IB_ProjectileStateSimple
{
    [Range(0, 8)] int Side { get; set; }
}

[State(90)]
public interface IB_ArmorBagState : IB_ProjectileStateSimple
{
    bool IsDeath { get; set; }
}
// csharpier-ignore-end
