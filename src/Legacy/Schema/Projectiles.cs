using Legacy.Network;

namespace Legacy.Schema;

// One line for each property; the formatter would break each in two.
// csharpier-ignore-start

[State(67)]
public interface IB_ProjectileStateSimple : IState
{
    [Snap(2)] SharedTransform Transform { get; }
    bool Hit { get; set; }
}

[State(68)]
public interface IB_ProjectilePhysicsState : IB_ProjectileState
{
    [Range(-100, 100, 10), Priority(5)] Vector3 Velocity { get; set; }
}

[State(76), BornPacked]
public interface IB_ProjectileState : IState
{
    [Range(-1024, 1024, 500), Priority(5)] Vector3 Position { get; set; }
    [Range(-1, 1, 100)] Quaternion Rotation { get; set; }
    [Range(0, 204, 10), Priority(3)] float Speed { get; set; }
    bool Hit { get; set; }
}
// csharpier-ignore-end
