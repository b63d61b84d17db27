using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace RadazUvodarIderezi.Scripts.Simulation;

/// <summary>Bends the aim of its character's player towards enemies.</summary>
public interface IAimAssist
{
    /// <summary>Seconds for which a lock lasts after its target was last found visible.</summary>
    float AutoAimDownSightsHiddenTargetLockDuration { get; }

    void ApplyAimAssist(ref AimAssistExchange exchange);
}

/// <summary>What the player's controls and the aim assist tell each other in a frame. The lock outlasts the frame.</summary>
public struct AimAssistExchange
{
    public float MaxDistance;
    public float AimDownSightsFraction;
    public float AimDownSightsFractionDelta;

    /// <summary>How far the aim turns: in as the player turned it, out as assisted.</summary>
    public PitchYaw AimDelta;
    public Component? LockedTarget;

    /// <summary>Out: from the crosshair to the nearest point of the chosen target.</summary>
    public PitchYaw? ClosestPointOnCapsule;

    /// <summary>Out: metres to the chosen target.</summary>
    public float DistanceToCapsule;
}
