/*
 * Declares the networked states of placed devices and of a target object: the sentry gun, trip
 * mine and sensor extend IB_ProjectileStateSimple and so carry its Transform and Hit beside their
 * own values, while IB_TargetObject extends IState directly and has neither.
 */
using Legacy.Network;
using static Legacy.Network.RangeAttribute;

namespace Legacy.Schema;

// One line for each property; the formatter would break each in two.
// csharpier-ignore-start

[State(73)]
public interface IB_SentryGunState : IB_ProjectileStateSimple
{
    [Snap(10)] Quaternion MuzzleRotation { get; set; }
    [Range(0, 2048, 10)] float MaxHP { get; set; }
    /// <summary>
    /// The range reaches down to -1 here, while MaxHP of the gun starts at 0.
    /// </summary>
    [Range(-1, 2048, 10)] float ActualHP { get; set; }
    bool IsShooting { get; set; }
    bool IsDeath { get; set; }
    bool HasAmmo { get; set; }
}

[State(74)]
public interface IB_TripMineState : IB_ProjectileStateSimple
{
    bool IsDeath { get; set; }
}

[State(83)]
public interface IB_TargetObject : IState
{
    [Range(0, 3), To(Peers.Controller)] int State { get; set; }
    [Range(-1, 2, Thousandths), To(Peers.Controller), Snap(10)] float Progress { get; set; }
    [Range(0, 7), To(Peers.Controller)] int TargetKind { get; set; }
}

[State(86)]
public interface IB_SensorState : IB_ProjectileStateSimple
{
    bool IsDeath { get; set; }
    [Range(-1, 2048, 10)] float ActualHP { get; set; }
    [Range(-1, 2048, 10)] float MaxHP { get; set; }
}
// csharpier-ignore-end
