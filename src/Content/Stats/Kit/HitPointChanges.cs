/*
 * Names changes to HitPointStats: ArmourPoints adds a flat amount, and the other methods add a
 * fraction of the base value.
 */
using RadazUvodarIderezi.Scripts.Simulation.Stats;
using static Content.Stats.Change<RadazUvodarIderezi.Scripts.Simulation.Stats.HitPointStats>;
using Change = Content.Stats.Change<RadazUvodarIderezi.Scripts.Simulation.Stats.HitPointStats>;

namespace Content.Stats;

/// <summary>The words in which armour, the difficulty and skills change hit points.</summary>
internal static class HitPointChanges
{
    /// <summary>
    /// The amount does not depend on the character: 50 adds 50 to any base, whereas OwnArmour(0.5f)
    /// adds half of that base.
    /// </summary>
    public static Change ArmourPoints(float more) => Plus(more, nameof(HitPointStats.MaxArmour));

    /// <summary>Of the character's own armour, not of what a vest adds.</summary>
    public static Change OwnArmour(float share) => Share(share, nameof(HitPointStats.MaxArmour));

    /// <summary>
    /// Delays and rates pull opposite ways: armour comes back sooner with a negative share here,
    /// but with a positive one in ArmourRate. The same goes for health.
    /// </summary>
    public static Change ArmourDelay(float share) => Share(share, nameof(HitPointStats.ArmourRechargeDelay));

    public static Change ArmourRate(float share) => Share(share, nameof(HitPointStats.ArmourRechargeRate));

    public static Change Health(float share) => Share(share, nameof(HitPointStats.MaxHealth));

    public static Change HealthDelay(float share) => Share(share, nameof(HitPointStats.HealthRechargeDelay));

    public static Change HealthRate(float share) => Share(share, nameof(HitPointStats.HealthRechargeRate));

    public static Change DownedHealth(float share) => Share(share, nameof(HitPointStats.BleedOutMaxHealth));

    /// <summary>
    /// A negative share slows the loss of health while downed.
    /// </summary>
    public static Change Bleeding(float share) => Share(share, nameof(HitPointStats.BleedOutHealthDechargeRate));
}
