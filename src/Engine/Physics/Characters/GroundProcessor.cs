/*
 * Moves a character that stands on the ground: the base class runs the stages, and the code here
 * fades pushes and starts jumps.
 */
using Engine.Content;
using Engine.Mathematics;

namespace Engine.Physics;

/// <summary>Walking and jumping off.</summary>
public sealed class GroundProcessor() : LocomotionProcessor(acceleration: 50, braking: 40)
{
    /// <summary>Metres a second, each second, by which a push along the ground fades.</summary>
    [field: Serialized]
    public float Friction { get; set; } = 20;

    public override int Priority => 2000;

    private protected override bool IsInCharge(in MotionState state) => state.IsGrounded;

    private protected override void SetDynamicVelocity(ref CharacterStep step)
    {
        ref var state = ref step.State;
        var rise = Math.Max(0, state.DynamicVelocity.Y);
        var sliding = state.DynamicVelocity.Flat.MovedTowards(Vector3.Zero, Friction * step.Seconds);
        state.DynamicVelocity = sliding with { Y = rise } + state.JumpImpulse;
        // Leaving the ground here takes this processor out of charge, which is asked at each
        // stage, so later stages pass it by unless the state is grounded again.
        if (state.DynamicVelocity.Y > 0)
        {
            (state.IsGrounded, state.GroundNormal) = (false, Vector3.UnitY);
        }
    }
}
