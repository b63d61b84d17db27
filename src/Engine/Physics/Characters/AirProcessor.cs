/*
 * Adds gravity to the dynamic velocity of a character off the ground, a step at a time, and limits
 * how fast it falls.
 */
using Engine.Content;

namespace Engine.Physics;

/// <summary>Falling, with a little steering.</summary>
public sealed class AirProcessor() : LocomotionProcessor(acceleration: 10, braking: 2)
{
    /// <summary>Metres a second.</summary>
    [field: Serialized]
    public float MaxFallSpeed { get; set; } = 50;

    public override int Priority => 1000;

    private protected override bool IsInCharge(in MotionState state) => !state.IsGrounded;

    private protected override void SetDynamicVelocity(ref CharacterStep step)
    {
        var velocity = step.State.DynamicVelocity + step.Gravity * step.Seconds;
        // Only the downward side is capped: at 50, -50.2 becomes -50 but 60 stays.
        step.State.DynamicVelocity = velocity with { Y = Math.Max(velocity.Y, -MaxFallSpeed) };
    }
}
