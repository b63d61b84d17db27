/*
 * Describes four explosions, each as an entry with a lambda that builds its ExplosionConfig. Three
 * of them hand their base stats and two changes to Growing, which spreads the changes over the
 * levels in a cycle of three, the third level of each cycle adding nothing. WallBlast sets only
 * its base stats and has no level table.
 */
using Content.Baking;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Simulation.Stats;
using static Content.Stats.Change<RadazUvodarIderezi.Scripts.Simulation.Stats.ExplosionStats>;

namespace Content.Stats;

[Package("Stats")]
internal static class ExplosionSheets
{
    /// <summary>
    /// Levels 1, 4 and so on each add 5% of the base damage, 0.05 * 290 = 14.5, and levels 2, 5 and
    /// so on each add a flat 0.25 to the outer radius of 6.
    /// </summary>
    public static Entry<ExplosionConfig> ShrapnelBlast { get; } =
        new(() =>
            Growing(
                new()
                {
                    Force = 500,
                    InnerDamageRadius = 2,
                    OuterDamageRadius = 6,
                    MaxDamage = 290,
                },
                Share(0.05f, nameof(ExplosionStats.MaxDamage)),
                Plus(0.25f, nameof(ExplosionStats.OuterDamageRadius))
            )
        );

    /// <summary>
    /// Here the wider step moves the inner radius, not the outer: 2.5 grows by 0.2 at a time while
    /// 6.5 stays put, so the gains must not carry the inner past the outer.
    /// </summary>
    public static Entry<ExplosionConfig> TripBlast { get; } =
        new(() =>
            Growing(
                new()
                {
                    Force = 600,
                    InnerDamageRadius = 2.5f,
                    OuterDamageRadius = 6.5f,
                    MaxDamage = 330,
                },
                Share(0.04f, nameof(ExplosionStats.MaxDamage)),
                Plus(0.2f, nameof(ExplosionStats.InnerDamageRadius))
            )
        );

    /// <summary>
    /// Both gains are flat amounts: 0.3 on a concussion of 4, then 0.4 on an outer radius of 9. It
    /// sets neither Force nor MaxDamage.
    /// </summary>
    public static Entry<ExplosionConfig> FlashBurst { get; } =
        new(() =>
            Growing(
                new()
                {
                    InnerDamageRadius = 3,
                    OuterDamageRadius = 9,
                    ConcussionDuration = 4,
                },
                Plus(0.3f, nameof(ExplosionStats.ConcussionDuration)),
                Plus(0.4f, nameof(ExplosionStats.OuterDamageRadius))
            )
        );

    /// <summary>Whoever sets it has time to get away, and should.</summary>
    public static Entry<ExplosionConfig> WallBlast { get; } =
        new(() =>
            new()
            {
                ExplosionStats = new()
                {
                    Force = 700,
                    InnerDamageRadius = 1.5f,
                    OuterDamageRadius = 4,
                    MaxDamage = 260,
                },
            }
        );

    /// <summary>Of every three levels the first makes it stronger and the second wider.</summary>
    private static ExplosionConfig Growing(
        ExplosionStats stats,
        Change<ExplosionStats> stronger,
        Change<ExplosionStats> wider
    ) =>
        new()
        {
            ExplosionStats = stats,
            LevelStats = ByLevel(level =>
                (level % 3) switch
                {
                    1 => stronger,
                    2 => wider,
                    _ => null,
                }
            ),
        };
}
