using RadazUvodarIderezi.Shared.Inventory;

namespace RadazUvodarIderezi.Scripts.Simulation.Stats;

/// <summary>How a character moves and how it is noticed, in metres and seconds. Content names the fields as text.</summary>
public struct CharacterStats
{
    public CharacterCategory Category;
    public float ForwardSpeed;
    public float StrafeSpeed;
    public float BackwardSpeed;
    public float AccelerationRate;
    public float BrakingRate;
    public float JumpVerticalImpulse;
    public float AirborneAccelerationMultiplier;
    public float CrouchDuration;
    public float AimDownSightsDuration;
    public float SprintRecoveryDuration;

    /// <summary>The base of the hit points' stats; the modified ones are in a holder of their own.</summary>
    public HitPointStats HitPointStats;

    public float TimeToSpotMultiplier;
    public float Concealment;
    public float FootstepNoiseLevel;
    public float LandNoiseLevel;
    public int BagSize;
}
