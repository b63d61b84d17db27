using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace RadazUvodarIderezi.Scripts.Simulation.Firearm;

/// <summary>Gives the rounds of a tick their recoil, and keeps it between ticks. A strength is pitch, then yaw.</summary>
public interface IRecoilSimulator
{
    /// <summary>Called as a burst begins, and in every idle tick once the recoil has settled.</summary>
    void ResetPitchYawOffset(Vector2 strength);

    /// <summary>The offset to show between rounds.</summary>
    PitchYaw GetReturnToZeroPitchYaw(
        float time,
        int lastFireIndex,
        float lastFireEndTime,
        Vector2 strength,
        out PitchYaw lastShotOffset
    );

    /// <summary>The offsets at a fraction of a round of the last tick that fired.</summary>
    void InterpolateShots(
        int burstRenderIndex,
        int tickRenderIndex,
        float t,
        out PitchYaw weaponOffset,
        out PitchYaw cameraOffset
    );

    /// <summary>Adds this tick's rounds.</summary>
    void GetShots(List<Shot> shots);
}
