/*
 * Simulates a whole magazine's recoil in the constructor and afterwards only reads from it. Each
 * point holds the offset and velocity at the end of a round's cooldown, and the velocity it began
 * with. GetBakedShots pairs a round with the one before, and InterpolateShots uses that pair to
 * give the offsets within a round.
 */
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Scripts.Simulation.Stats;

namespace RadazUvodarIderezi.Scripts.Simulation.Firearm;

/// <summary>A firearm's recoil pattern, worked out once: a point for each round of a magazine.</summary>
public sealed class BakedFirearmStats
{
    private readonly DeterministicRandomCache _randomCache;
    private readonly BakedShot[] _bakedShots;

    public BakedFirearmStats(
        DeterministicRandomCache randomCache,
        in FirearmStats firearmStats,
        float magazineSizeMultiplier = 1
    )
    {
        (_randomCache, FirearmStats) = (randomCache, firearmStats);
        // A half is rounded to the even number: 15 rounds times 1.5 make 22.5, hence 22 points.
        _bakedShots = new BakedShot[(int)MathF.Round(firearmStats.BaseMagazineSize * magazineSizeMultiplier)];
        // Has to go upwards, as each round starts from the point stored just before it.
        for (var round = 0; round < Length; round++)
        {
            // Round 0 asks for -1 and so starts from rest.
            var (offset, _, velocity) = GetBakedShot(round - 1);
            firearmStats.SimulateRecoil(
                randomCache,
                offset,
                velocity,
                round,
                firearmStats.FireCooldownDuration,
                out var end,
                out var endVelocity
            );
            // The start velocity equals the end velocity of the previous point.
            _bakedShots[round] = new(end, velocity, endVelocity);
        }
    }

    public FirearmStats FirearmStats { get; }
    public int Length => _bakedShots.Length;

    /// <summary>Rest before the first round; the last point beyond a magazine.</summary>
    public BakedShot GetBakedShot(int index) =>
        index < 0 || Length == 0 ? default : _bakedShots[Math.Min(index, Length - 1)];

    /// <summary>
    /// For round 0 the previous one is rest. Past the magazine both are the last point: with 30
    /// points, index 30 gives point 29 twice, and the pattern climbs no further.
    /// </summary>
    public void GetBakedShots(int burstIndex, out BakedShot previous, out BakedShot current) =>
        (previous, current) = (GetBakedShot(burstIndex - 1), GetBakedShot(burstIndex));

    /// <summary>
    /// Here t is the fraction of the round at burstIndex, between the previous point and its own.
    /// </summary>
    public void InterpolateShots(int burstIndex, float t, out PitchYaw spline, out PitchYaw linear)
    {
        GetBakedShots(burstIndex, out var previous, out var current);
        FirearmStats.InterpolateShots(
            _randomCache,
            previous.PitchYawEndOffset,
            current.PitchYawStartVelocity,
            current.PitchYawEndOffset,
            current.PitchYawEndVelocity,
            burstIndex,
            t,
            out spline,
            out linear
        );
    }

    public readonly record struct BakedShot(
        PitchYaw PitchYawEndOffset,
        Vector2 PitchYawStartVelocity,
        Vector2 PitchYawEndVelocity
    )
    {
        public override string ToString() =>
            $"{nameof(PitchYawEndOffset)}: {PitchYawEndOffset}, {nameof(PitchYawStartVelocity)}: {PitchYawStartVelocity}, "
            + $"{nameof(PitchYawEndVelocity)}: {PitchYawEndVelocity}";
    }
}
