using Engine.Content;
using Engine.Mathematics;

namespace Engine.Physics;

/// <summary>What walking and flying have in common: from the input to a velocity, stage by stage.</summary>
public abstract class LocomotionProcessor : CharacterProcessor
{
    private protected LocomotionProcessor(float acceleration, float braking) =>
        (Acceleration, Braking) = (acceleration, braking);

    /// <summary>Metres a second for an input of length 1.</summary>
    [field: Serialized]
    public float KinematicSpeed { get; set; } = 5;

    /// <summary>Metres a second, each second, towards the wanted velocity.</summary>
    [field: Serialized]
    public float Acceleration { get; set; }

    /// <summary>The same, without input.</summary>
    [field: Serialized]
    public float Braking { get; set; }

    public sealed override void Process(CharacterStage stage, ref CharacterStep step)
    {
        ref var state = ref step.State;
        if (!IsInCharge(state))
        {
            return;
        }

        switch (stage)
        {
            case CharacterStage.SetDynamicVelocity:
                state.DynamicVelocity += state.ExternalVelocity;
                state.ExternalVelocity = Vector3.Zero;
                SetDynamicVelocity(ref step);
                break;
            case CharacterStage.SetKinematicDirection:
                step.KinematicDirection = state.InputDirection.Flat;
                break;
            case CharacterStage.SetKinematicTangent:
                step.KinematicTangent = AlongGround(step.KinematicDirection, state.GroundNormal);
                break;
            case CharacterStage.SetKinematicSpeed:
                step.KinematicSpeed = KinematicSpeed;
                break;
            case CharacterStage.SetKinematicVelocity:
                var wanted = step.KinematicTangent.Flat * step.KinematicSpeed;
                var rate = wanted == Vector3.Zero ? Braking : Acceleration;
                state.KinematicVelocity = state.KinematicVelocity.Flat.MovedTowards(wanted, rate * step.Seconds);
                step.Velocity += state.KinematicVelocity + state.DynamicVelocity;
                break;
        }
    }

    private protected abstract bool IsInCharge(in MotionState state);

    private protected abstract void SetDynamicVelocity(ref CharacterStep step);

    /// <summary>Tilted up or down only, so that a slope changes the pace but never the heading.</summary>
    private static Vector3 AlongGround(Vector3 direction, Vector3 normal) =>
        normal.Y is > 0 and < 1
            ? (direction with { Y = -Vector3.Dot(direction, normal) / normal.Y }).Normalized * direction.Length()
            : direction;
}
