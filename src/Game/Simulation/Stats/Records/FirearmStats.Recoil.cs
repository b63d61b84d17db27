using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace RadazUvodarIderezi.Scripts.Simulation.Stats;

// All of this depends on the seed and the shot's number alone, so that every peer works out the same pattern.
public partial struct FirearmStats
{
    /// <summary>Even along the radius and not over the disc, so that bullets gather in the middle.</summary>
    public readonly PitchYaw GetBulletSpread(DeterministicRandomCache cache, int randomIndex)
    {
        var draws = Draw(cache, randomIndex);
        var (radius, angle) = (draws.X * BulletSpread, draws.Y * 2 * MathF.PI);
        return new PitchYaw(radius * MathF.Cos(angle), radius * MathF.Sin(angle));
    }

    public readonly float GetShotKickMultiplier(int burstIndex) =>
        1 + (MaxKickMultiplier - 1) * Math.Clamp(burstIndex / (float)Math.Max(1, MaxKickVelocityBurstIndex), 0, 1);

    public readonly Vector2 GetKickRange(int burstIndex) =>
        (MaxKickVelocity - MinKickVelocity) * GetShotKickMultiplier(burstIndex);

    /// <summary>The kick of one shot, in degrees a second.</summary>
    public readonly Vector2 GetShotKick(DeterministicRandomCache cache, int burstIndex) =>
        GetShotKickMultiplier(burstIndex)
        * (MinKickVelocity + Draw(cache, burstIndex) * (MaxKickVelocity - MinKickVelocity));

    /// <summary>One shot's step of the recoil; <paramref name="deltaTime"/> must be above 0.</summary>
    public readonly void SimulateRecoil(
        DeterministicRandomCache cache,
        PitchYaw initialPitchYaw,
        Vector2 initialVelocity,
        int burstIndex,
        float deltaTime,
        out PitchYaw finalPitchYaw,
        out Vector2 finalVelocity
    )
    {
        var start = initialPitchYaw.Value;
        var control = start * -ControlAccelerationMultiplier;
        if (control.Length() > MaxControlAcceleration)
        {
            control = WithLength(control, MaxControlAcceleration);
        }

        var velocity = GetShotKick(cache, burstIndex) + initialVelocity;
        var end = start + velocity * deltaTime + control * (0.5f * deltaTime * deltaTime);
        finalPitchYaw = new PitchYaw(end);
        finalVelocity = (end - start) * VelocityMultiplier / deltaTime;
    }

    /// <summary>By how many degrees the kick that is drawn is rolled against the real one.</summary>
    public readonly void GetShotKickVisualModifiers(
        DeterministicRandomCache cache,
        int burstIndex,
        out float velocityRotation
    ) =>
        velocityRotation =
            MinKickVisualVelocityRotation
            + Draw(cache, burstIndex).X * (MaxKickVisualVelocityRotation - MinKickVisualVelocityRotation);

    /// <summary>The recoil to draw between two shots, at a <paramref name="t"/> from 0 to 1.</summary>
    public readonly void InterpolateShots(
        DeterministicRandomCache cache,
        PitchYaw startOffset,
        Vector2 startVelocity,
        PitchYaw endOffset,
        Vector2 endVelocity,
        int burstIndex,
        float t,
        out PitchYaw splineInterpolatedPitchYawOffset,
        out PitchYaw linearlyInterpolatedPitchYawOffset
    )
    {
        GetShotKickVisualModifiers(cache, burstIndex, out var roll);
        var speed = MathF.Min(MathF.Max(startVelocity.Length(), MinKickVisualVelocity), MaxKickVisualVelocity);
        var tangent = Vector2.Transform(
            WithLength(startVelocity, speed),
            Matrix3x2.CreateRotation(float.DegreesToRadians(roll))
        );
        splineInterpolatedPitchYawOffset = Sample(new(startOffset.Value, tangent, endOffset.Value, endVelocity), t);
        linearlyInterpolatedPitchYawOffset = PitchYaw.Lerp(startOffset, endOffset, t);
    }

    /// <summary>How the recoil settles after the last shot; <paramref name="strength"/> is how much of it goes, by axis.</summary>
    public readonly PitchYaw GetReturnToZeroPitchYaw(
        PitchYaw lastShotPitchYawOffset,
        Vector2 lastShotVelocity,
        float timeSinceLastShot,
        Vector2 strength
    )
    {
        if (timeSinceLastShot < 0)
        {
            return lastShotPitchYawOffset;
        }

        var start = lastShotPitchYawOffset.Value;
        var target = start * (Vector2.One - strength);
        return timeSinceLastShot >= ReturnToZeroDuration
            ? new PitchYaw(target)
            : Sample(new(start, lastShotVelocity, target, Vector2.Zero), timeSinceLastShot / ReturnToZeroDuration);
    }

    private static PitchYaw Sample(HermiteCubicSpline spline, float t) => new(spline.Sample(t).AsVector2());

    private static Vector2 WithLength(Vector2 vector, float length) =>
        vector.Length() is > 0 and var present ? vector / present * length : Vector2.Zero;

    // The top 23 bits become those of a float from 1 to 2.
    private static float Fraction(uint state) => BitConverter.UInt32BitsToSingle(0x3F800000 | (state >> 9)) - 1;

    private readonly Vector2 Draw(DeterministicRandomCache cache, int index)
    {
        var random = cache.GetRandom(RandomSeed, index);
        return new Vector2(Fraction(random.NextState()), Fraction(random.NextState()));
    }
}
