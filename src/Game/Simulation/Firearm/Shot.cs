using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace RadazUvodarIderezi.Scripts.Simulation.Firearm;

/// <summary>One round, with its recoil as it leaves and as its cooldown ends. The bullets are aimed by the first.</summary>
public readonly record struct Shot(
    PitchYaw StartPitchYaw,
    PitchYaw EndPitchYaw,
    Vector2 StartPitchYawVelocity,
    Vector2 EndPitchYawVelocity,
    float FireTime,
    byte BurstIndex,
    byte TickShotIndex
)
{
    public override string ToString() =>
        $"{nameof(StartPitchYaw)}: {StartPitchYaw}, {nameof(EndPitchYaw)}: {EndPitchYaw}, "
        + $"{nameof(StartPitchYawVelocity)}: {StartPitchYawVelocity}, {nameof(EndPitchYawVelocity)}: {EndPitchYawVelocity}, "
        + $"{nameof(FireTime)}: {FireTime}, {nameof(BurstIndex)}: {BurstIndex}, {nameof(TickShotIndex)}: {TickShotIndex}";
}
