using RadazUvodarIderezi.Shared.Inventory;

namespace RadazUvodarIderezi.Scripts.Simulation.Stats;

/// <summary>How a character moves and how it is noticed, in metres and seconds. Content names the fields as text.</summary>
public struct CharacterStats
{
    /// <summary>Of his own speed: what is left to one who crouches, aims and carries all at once.</summary>
    private const float LeastShareOfSpeed = 0.2f;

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

    /// <summary>Slowing adds up, and would bring him to a stand.</summary>
    internal void KeepMoving(in CharacterStats unhindered)
    {
        ForwardSpeed = Math.Max(ForwardSpeed, LeastShareOfSpeed * unhindered.ForwardSpeed);
        StrafeSpeed = Math.Max(StrafeSpeed, LeastShareOfSpeed * unhindered.StrafeSpeed);
        BackwardSpeed = Math.Max(BackwardSpeed, LeastShareOfSpeed * unhindered.BackwardSpeed);
    }
}
