/*
 * Pins the recoil arithmetic of FirearmStats to numbers worked out by hand, then runs the real
 * firearm sheets through it. The first tests vary one made-up Rifle, whose round values keep the
 * expected results traceable, and compare vectors through ShouldBeNear. The last test chains
 * SimulateRecoil shot by shot, feeding the aim and velocity of one shot into the next. The random
 * cache is shared within a test, and results depend on the seed and the shot index passed in.
 */
using Content.Stats;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Scripts.Simulation.Stats;

namespace Game.Tests.Stats;

public sealed class RecoilTests
{
    private static readonly FirearmStats Rifle = new()
    {
        RandomSeed = 1000,
        BulletSpread = 2,
        MinKickVelocity = new(-2, -1),
        MaxKickVelocity = new(-4, 1),
        MaxKickMultiplier = 1.5f,
        MaxKickVelocityBurstIndex = 8,
        ControlAccelerationMultiplier = 20,
        MaxControlAcceleration = 50,
        VelocityMultiplier = 0.2f,
        ReturnToZeroDuration = 0.4f,
        MinKickVisualVelocityRotation = 90,
        MaxKickVisualVelocityRotation = 90,
        MinKickVisualVelocity = 1,
        MaxKickVisualVelocity = 8,
    };

    private readonly DeterministicRandomCache _random = new();

    /// <summary>
    /// Exact draws are pinned, so a change to the seed handling or the order of draws fails here.
    /// At shot 3 the burst multiplier is 1 + 0.5 × 3/8 = 1.1875, which puts the raw kick near
    /// (-2.978, -0.385), inside the Rifle's minimum and maximum.
    /// </summary>
    [Fact]
    public void Spread_and_kick_are_the_pattern_that_every_peer_expects()
    {
        ShouldBeNear(Rifle.GetBulletSpread(_random, 3).Value, new(-0.34613f, 0.91446f));
        ShouldBeNear(Rifle.GetShotKick(_random, 3), new(-3.53610f, -0.45698f));
    }

    /// <summary>
    /// The multiplier climbs linearly from 1 to 1.5 and is clamped at both ends: shot 4 of 8 gives
    /// 1 + 0.5 × 4/8 = 1.25. With a full index of 0 there is no ramp to divide by, so shot 0 gives
    /// 1 and shot 1 already 1.5.
    /// </summary>
    [Theory]
    [InlineData(8, -1, 1)]
    [InlineData(8, 4, 1.25f)]
    [InlineData(8, 20, 1.5f)]
    [InlineData(0, 0, 1)]
    [InlineData(0, 1, 1.5f)]
    public void The_kick_grows_through_a_burst(int fullAt, int shot, float expected) =>
        (Rifle with { MaxKickVelocityBurstIndex = fullAt }).GetShotKickMultiplier(shot).ShouldBe(expected);

    /// <summary>
    /// The pull back is the aim times 20, limited to a length of 50. An aim of (0.3, 0.4) gives
    /// (-6, -8), length 10, which passes unchanged; (30, 40) would give length 1000 and is cut to
    /// (-30, -40).
    /// </summary>
    [Theory]
    [InlineData(0.3f, 0.4f, -6, -8)]
    [InlineData(30, 40, -30, -40)]
    public void A_shot_adds_its_kick_against_a_limited_pull_back(float pitch, float yaw, float pullUp, float pullAside)
    {
        var (start, velocity) = (new PitchYaw(pitch, yaw), new Vector2(1, 2));

        Rifle.SimulateRecoil(_random, start, velocity, 3, 0.1f, out var end, out var carried);

        // Distance under constant acceleration: velocity × t plus acceleration × t²/2, where t =
        // 0.1 makes the last factor 0.005.
        var step = (Rifle.GetShotKick(_random, 3) + velocity) * 0.1f + new Vector2(pullUp, pullAside) * 0.005f;
        ShouldBeNear(end.Value, start.Value + step);
        // The average velocity is step / 0.1, and the Rifle's VelocityMultiplier of 0.2 keeps a
        // fifth of it, hence step × 2.
        ShouldBeNear(carried, step * 2);
    }

    /// <summary>
    /// A speed of 100 is limited to 8 and turned by 90 degrees into yaw. Halfway along a cubic
    /// Hermite curve the starting tangent weighs 1/8, so the swing is 8 × 0.125 = 1. A zero
    /// velocity has no direction to turn and leaves the curve on the straight line.
    /// </summary>
    [Theory]
    [InlineData(100, 1)]
    [InlineData(0, 0)]
    public void The_drawn_kick_is_rolled_and_limited_in_speed(float velocity, float swing)
    {
        Rifle.InterpolateShots(
            _random,
            default,
            new(velocity, 0),
            new(2, 0),
            default,
            0,
            0.5f,
            out var curved,
            out var straight
        );

        ShouldBeNear(straight.Value, new(1, 0));
        ShouldBeNear(curved.Value, new(1, swing));
    }

    /// <summary>
    /// The last argument is the share of the aim given up per axis, so (4, 2) settles at (4 × 0, 2
    /// × 0.5) = (0, 1) after 0.4 seconds. Halfway, pitch is (4 + 0)/2 + 8 × 0.125 = 3 and yaw (2 +
    /// 1)/2 = 1.5. Negative time counts as the start.
    /// </summary>
    [Theory]
    [InlineData(-1, 4, 2)]
    [InlineData(0, 4, 2)]
    [InlineData(0.2f, 3, 1.5f)]
    [InlineData(0.4f, 0, 1)]
    public void The_aim_swings_on_and_settles(float seconds, float pitch, float yaw) =>
        ShouldBeNear(Rifle.GetReturnToZeroPitchYaw(new(4, 2), new(8, 0), seconds, new(1, 0.5f)).Value, new(pitch, yaw));

    [Fact]
    public void Over_a_whole_magazine_every_firearm_climbs_without_swinging_back_or_allocating()
    {
        foreach (var (name, entry) in FirearmSheets.All)
        {
            var (stats, highest, lowest) = (entry.Value.FirearmStats, 0f, 0f);
            Allocations
                .Of(() =>
                {
                    // Aim and velocity start afresh inside the measured action, so that a repeated
                    // run begins a new magazine instead of climbing on.
                    var (aim, velocity) = (PitchYaw.Default, Vector2.Zero);
                    for (var shot = 0; shot < stats.MagazineSize; shot++)
                    {
                        stats.SimulateRecoil(
                            _random,
                            aim,
                            velocity,
                            shot,
                            stats.FireCooldownDuration,
                            out aim,
                            out velocity
                        );
                        (highest, lowest) = (Math.Max(highest, -aim.Pitch), Math.Min(lowest, -aim.Pitch));
                    }
                })
                .ShouldBe(0);
            // Climbing is negative pitch, hence the sign change above. The lowest value starts at
            // 0, so staying at 0 proves that the aim did not dip below its starting point after
            // any shot.
            highest.ShouldBeInRange(1, 60, name);
            lowest.ShouldBe(0, name);
        }
    }

    private static void ShouldBeNear(Vector2 actual, Vector2 expected) =>
        Vector2.Distance(actual, expected).ShouldBeLessThan(1e-4f, $"{actual} should be {expected}");
}
