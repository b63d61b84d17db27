/*
 * Reduces a FirearmStats to the single numbers that the rows show. Damage per second builds on
 * damage and reload, while fire rate and recoil share SecondsBetweenShots. Results are raw: for
 * reload, recoil and spread less is better, and it is the scales that turn this round, not the
 * formulas.
 */
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Scripts.Simulation.Stats;

namespace RadazUvodarIderezi.Scripts.Loadouts;

// What a player reads of a firearm.
public sealed partial class FirearmSimplifiedStatsFactory
{
    public static int GetSimplifiedDamage(in FirearmStats stats) => stats.MaxDamage * stats.BulletsPerShot;

    /// <summary>Over a whole magazine and its reload.</summary>
    public static float GetSimplifiedDamagePerSecond(in FirearmStats stats) =>
        GetSimplifiedDamage(stats)
        * stats.MagazineSize
        / (GetSimplifiedReload(stats) + stats.FireCooldownDuration * stats.MagazineSize);

    /// <summary>Rounds a minute.</summary>
    public static float GetSimplifiedFireRate(in FirearmStats stats) => 60 / SecondsBetweenShots(stats);

    /// <summary>
    /// A firearm loaded round by round pays ReloadDuration for each round of the magazine, but
    /// enters and leaves the reload once: 8 rounds of 0.5 with 0.4 and 0.6 around them take 5
    /// seconds.
    /// </summary>
    public static float GetSimplifiedReload(in FirearmStats stats) =>
        stats.ReloadDuration * (stats.SingleRoundReload ? stats.MagazineSize : 1)
        + stats.ReloadEnterDuration
        + stats.ReloadExitDuration;

    /// <summary>How far the aim travels in a second while a whole magazine is fired, in degrees.</summary>
    public static float GetSimplifiedRecoil(DeterministicRandomCache randomCache, in FirearmStats stats)
    {
        // Offset and velocity carry over from shot to shot, so the shots must be simulated in
        // order.
        var (offset, velocity, way) = (PitchYaw.Default, Vector2.Zero, 0f);
        var seconds = SecondsBetweenShots(stats);
        for (var shot = 0; shot < stats.BaseMagazineSize; shot++)
        {
            var before = offset;
            stats.SimulateRecoil(randomCache, before, velocity, shot, seconds, out offset, out velocity);
            // Adds up the path and not the final offset: one degree up and one back count as two.
            way += Vector2.Distance(before.Value, offset.Value);
        }

        return way / (seconds * stats.BaseMagazineSize);
    }

    public static float GetSimplifiedRange(in FirearmStats stats) => stats.DamageFalloffStartRange;

    public static float GetSimplifiedMagazine(in FirearmStats stats) => stats.MagazineSize;

    public static float GetSimplifiedInventorySize(in FirearmStats stats) => stats.InventorySize;

    public static float GetSimplifiedInaccuracy(in FirearmStats stats) => stats.BulletSpread;

    public static float PercentageToValue(float share) => 100 * Math.Clamp(share, 0, 1);

    /// <summary>
    /// The extra cooldown counts only where a burst is a single shot: 0.1 + 0.05 gives 0.15
    /// seconds, or 400 rounds a minute.
    /// </summary>
    private static float SecondsBetweenShots(in FirearmStats stats) =>
        stats.FireCooldownDuration + (stats.MaxBurstCount == 1 ? stats.ReFireCooldownDuration : 0);
}
