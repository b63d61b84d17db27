using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace RadazUvodarIderezi.Scripts.Simulation.Firearm;

public sealed partial class AimAssistSystem
{
    /// <summary>What the player's controls and the aim assist tell each other in a frame. The lock outlasts the frame.</summary>
    public struct InputOutput
    {
        public AimAssistTarget Self;
        public float MaxDistance;
        public float AimDownSightsFraction;
        public float AimDownSightsFractionDelta;

        /// <summary>Degrees from the top to the bottom of the view, without a scope.</summary>
        public float ReferenceFieldOfView;

        /// <summary>Out: whether the crosshair is near enough to an enemy for the sights to come up by themselves.</summary>
        public bool DesireAutoAimDownSights;

        /// <summary>Out: of the chosen target, if there is one.</summary>
        public CapsuleEvaluation? ClosestCapsuleEvaluation;

        /// <summary>How far the aim turns: in as the player turned it, out as assisted.</summary>
        public PitchYaw AimDelta;
        public Component? LockedTarget;
    }

    /// <param name="DistanceToCapsule">Metres; negative behind the player.</param>
    /// <param name="ClosestPointOnCapsule">Degrees from the crosshair.</param>
    /// <param name="PitchYawVelocity">Degrees by which it moves across the view in a frame.</param>
    public readonly record struct CapsuleEvaluation(
        float DistanceToCapsule,
        Vector2 ClosestPointOnCapsule,
        Vector2 PitchYawVelocity
    );
}
