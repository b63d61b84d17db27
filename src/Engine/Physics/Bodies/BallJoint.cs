using Engine.Content;
using Jitter2;
using Jitter2.Dynamics.Constraints;

namespace Engine.Physics;

/// <summary>A shoulder or a hip: its axis, which runs along the limb, leans to all sides and twists a little.</summary>
public sealed class BallJoint : Joint
{
    /// <summary>Degrees to any side.</summary>
    [field: Serialized]
    public float Swing { get; init; } = 45;

    /// <summary>Degrees either way.</summary>
    [field: Serialized]
    public float Twist { get; init; } = 20;

    private protected override void Limit(World solver, Vector3 axis)
    {
        Create<ConeLimit>(solver).Initialize(axis, AngularLimit.FromDegree(0, Swing));
        Create<TwistAngle>(solver).Initialize(axis, axis, AngularLimit.FromDegree(-Twist, Twist));
    }
}
