using Engine.Content;
using Engine.Mathematics;
using Jitter2;
using Jitter2.Dynamics.Constraints;

namespace Engine.Physics;

/// <summary>A knee or a lid: it turns about its axis only.</summary>
public sealed class HingeJoint : Joint
{
    /// <summary>Degrees, counted as <c>Quaternion.AngleAxis</c> counts them.</summary>
    [field: Serialized]
    public float MinAngle { get; init; } = -90;

    [field: Serialized]
    public float MaxAngle { get; init; } = 90;

    private protected override void Limit(World solver, Pose rest) =>
        Create<HingeAngle>(solver)
            .Initialize(rest.TransformDirection(_axis), AngularLimit.FromDegree(MinAngle, MaxAngle));
}
