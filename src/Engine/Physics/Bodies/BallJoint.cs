using Engine.Content;
using Engine.Mathematics;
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

    /// <summary>Turns the middle of the swing away from the axis at rest, in its object's space: a hip bends forwards.</summary>
    [field: Serialized]
    public Quaternion Lean { get; init; } = Quaternion.Identity;

    private protected override void Limit(World solver, Pose rest)
    {
        var (axis, middle) = (rest.TransformDirection(_axis), rest.TransformDirection(Vector3.Transform(_axis, Lean)));
        Create<ConeLimit>(solver).Initialize(middle, axis, AngularLimit.FromDegree(0, Swing));
        Create<TwistAngle>(solver).Initialize(axis, axis, AngularLimit.FromDegree(-Twist, Twist));
    }
}
