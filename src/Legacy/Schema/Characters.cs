/*
 * Declares the state of characters that is shared over the network, as interfaces that build on
 * each other. IB_HumanState has the pose and the vital values, IB_SoldierState adds stance and
 * weapon, and IB_PlayerState adds to that. IB_SoldierStateWithGrenade extends IB_HumanState
 * directly, so code that asks for an IB_SoldierState does not accept it. The attributes on a
 * property declare its range and how it is sent.
 */
using Legacy.Network;
using static Legacy.Network.RangeAttribute;

namespace Legacy.Schema;

// One line for each property; the formatter would break each in two.
// csharpier-ignore-start

[State(69)]
public interface IB_HumanState : IState
{
    [Range(-1024, 1024, Thousandths), Priority(10), Snap(3)] Vector3 Position { get; set; }
    [Range(-360, 360, 100), Angle, Priority(2), Snap(10)] float Yaw { get; set; }
    /// <summary>
    /// A share and not an amount: half of the health is 0.5. The SP and ESP values come as an
    /// actual and a maximum instead.
    /// </summary>
    [Range(0, 1, Thousandths)] float HPNormalized { get; set; }
    bool IsDeath { get; set; }
    /// <summary>
    /// Without a setter, so code that holds only this interface can read it but not write it; the
    /// same goes for Direction.
    /// </summary>
    [Range(-6, 6, 100), To(Peers.Proxies), Snap(10)] float Speed { get; }
    [Range(-6, 6, 100), To(Peers.Proxies), Snap(10)] float Direction { get; }
    [Range(0, 1000)] int SPActual { get; set; }
    [Range(0, 1000)] int SPMax { get; set; }
    bool IsJump { get; set; }
    [Range(-90, 90, 100), To(Peers.Proxies), Snap(10)] float Pitch { get; set; }
    [Range(0, 1000)] int ESPActual { get; set; }
    [Range(0, 1000)] int ESPMax { get; set; }
}

[State(70)]
public interface IB_SoldierState : IB_HumanState
{
    /// <summary>
    /// Crouch, Run and Aim can only be read here, while Shoot and Reload can also be set.
    /// </summary>
    [To(Peers.Proxies)] bool Crouch { get; }
    [To(Peers.Proxies)] bool Run { get; }
    [To(Peers.Proxies)] bool Shoot { get; set; }
    [To(Peers.Proxies)] bool Aim { get; }
    [To(Peers.Proxies)] bool Reload { get; set; }
    [Range(0, 127), To(Peers.Proxies)] int WeaponID { get; set; }
    [Range(-44, 44, Thousandths), To(Peers.Proxies), Snap(1)] Vector3 ShootOffset { get; set; }
    [Range(0, 10, 25), To(Peers.Proxies)] float WeaponShootHandling { get; set; }
}

[State(71)]
public interface IB_SoldierStateWithGrenade : IB_HumanState
{
    /// <summary>
    /// The eight members from here to WeaponShootHandling match those of IB_SoldierState but are
    /// members of their own, so a change there does not reach them.
    /// </summary>
    [To(Peers.Proxies)] bool Crouch { get; }
    [To(Peers.Proxies)] bool Run { get; }
    [To(Peers.Proxies)] bool Shoot { get; set; }
    [To(Peers.Proxies)] bool Aim { get; }
    [To(Peers.Proxies)] bool Reload { get; set; }
    [Range(0, 127), To(Peers.Proxies)] int WeaponID { get; set; }
    [Range(-44, 44, Thousandths), To(Peers.Proxies), Snap(1)] Vector3 ShootOffset { get; set; }
    [Range(0, 10, 25), To(Peers.Proxies)] float WeaponShootHandling { get; set; }
    [Range(0, 3)] int Grenade { get; }
}

[State(79)]
public interface IB_PlayerState : IB_SoldierState
{
    /// <summary>
    /// Adds to all that a soldier has, so a player also counts as IB_SoldierState and
    /// IB_HumanState.
    /// </summary>
    [Range(0, 15)] int POIAction { get; set; }
    bool IsCarryingBag { get; set; }
}
// csharpier-ignore-end
