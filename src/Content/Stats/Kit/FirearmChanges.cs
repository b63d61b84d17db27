/*
 * Names changes to FirearmStats for tables and sheets to join with +. Most methods go through
 * Share and take a fraction of the base value; the last four go through Plus and take an amount in
 * the field's own unit. Fields that form a pair, such as near and far damage, change together.
 */
using RadazUvodarIderezi.Scripts.Simulation.Stats;
using static Content.Stats.Change<RadazUvodarIderezi.Scripts.Simulation.Stats.FirearmStats>;
using Change = Content.Stats.Change<RadazUvodarIderezi.Scripts.Simulation.Stats.FirearmStats>;

namespace Content.Stats;

/// <summary>The words in which attachments, levels, stances and skills change a firearm.</summary>
internal static class FirearmChanges
{
    /// <summary>
    /// One fraction for both ends keeps their proportion: 0.03 adds 1.02 to the Drover's 34 and
    /// 0.69 to its 23.
    /// </summary>
    public static Change Damage(float share) =>
        Share(share, nameof(FirearmStats.MaxDamage), nameof(FirearmStats.MinDamage));

    public static Change Reach(float share) =>
        Share(share, nameof(FirearmStats.DamageFalloffStartRange), nameof(FirearmStats.DamageFalloffEndRange));

    /// <summary>
    /// Scaling both limits also narrows the range between them: -0.06 turns the Drover's upward
    /// 4.05 to 6.75 into 3.807 to 6.345.
    /// </summary>
    public static Change Kick(float share) =>
        Share(share, nameof(FirearmStats.MinKickVelocity), nameof(FirearmStats.MaxKickVelocity));

    public static Change Climb(float share) => Share(share, nameof(FirearmStats.MaxKickMultiplier));

    public static Change Settling(float share) => Share(share, nameof(FirearmStats.ReturnToZeroDuration));

    public static Change Sway(float share) =>
        Share(share, nameof(FirearmStats.PitchSwayAmplitude), nameof(FirearmStats.YawSwayAmplitude));

    public static Change Spread(float share) => Share(share, nameof(FirearmStats.BulletSpread));

    public static Change Draw(float share) =>
        Share(share, nameof(FirearmStats.EquipDuration), nameof(FirearmStats.UnequipDuration));

    public static Change Reload(float share) => Share(share, nameof(FirearmStats.ReloadDuration));

    public static Change Cycle(float share) => Share(share, nameof(FirearmStats.FireCooldownDuration));

    public static Change Pause(float share) => Share(share, nameof(FirearmStats.ReFireCooldownDuration));

    public static Change Noise(float share) => Share(share, nameof(FirearmStats.NoiseLevel));

    /// <summary>
    /// A tenth is 3 rounds for a magazine of 30 but 10 for one of 100, whereas Rounds(3) adds 3 to
    /// either.
    /// </summary>
    public static Change Magazine(float share) => Share(share, nameof(FirearmStats.MagazineSize));

    public static Change Reserve(float share) => Share(share, nameof(FirearmStats.InventorySize));

    public static Change HeadshotShare(float share) => Share(share, nameof(FirearmStats.HeadshotDamageMultiplier));

    public static Change Rounds(int more) => Plus(more, nameof(FirearmStats.MagazineSize));

    public static Change Zoom(float more) => Plus(more, nameof(FirearmStats.MainCameraADSZoomMultiplier));

    /// <summary>
    /// On the Clerk's multiplier of 2.6, 0.2 gives 2.8 here, but 3.12 through HeadshotShare.
    /// </summary>
    public static Change Headshot(float more) => Plus(more, nameof(FirearmStats.HeadshotDamageMultiplier));

    public static Change LuckyHits(float chance) => Plus(chance, nameof(FirearmStats.CriticalChance));
}
