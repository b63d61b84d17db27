/*
 * Checks how damage mitigators cut down hits that follow each other quickly, and how a beginner is
 * kept alive in a heist. The first test calls the mitigators directly with made-up times and
 * amounts. The second puts one into an Arena, where it acts on real strikes.
 */
using RadazUvodarIderezi.Scripts.Simulation.Firearm;
using RadazUvodarIderezi.Shared.Match;

namespace Game.Tests.Combat;

public sealed class MitigatorTests
{
    /// <summary>
    /// The hits of a row go to one mitigator in order of time, and each result depends on those
    /// before. With ConsistentDamageMitigator 10 passes whole, 15 shortly after passes only the 5
    /// above it, the next 15 nothing, and 15 at 10.7 is whole again.
    /// </summary>
    public static TheoryData<IDamageMitigator, (float Time, int Amount, int Left)[]> Bursts =>
        new()
        {
            { new Vornak2DamageMitigator(), [(10, 20, 20), (10.39f, 20, 0), (10.41f, 20, 20), (10.5f, 21, 21)] },
            {
                new Vornak2ReducedDamageMitigator(),
                [(10, 12, 12), (10.1f, 12, 2), (10.2f, 4, 0), (10.3f, 13, 13), (10.6f, 12, 2)]
            },
            { new ConsistentDamageMitigator(), [(10, 10, 10), (10.2f, 15, 5), (10.5f, 15, 0), (10.7f, 15, 15)] },
            { new DpsDamageMitigator(), [(10, 25, 25), (10.3f, 25, 0), (10.4f, 40, 15), (10.9f, 30, 30)] },
        };

    [Theory]
    [MemberData(nameof(Bursts))]
    public void A_burst_hurts_less_than_its_rounds(
        IDamageMitigator mitigator,
        (float Time, int Amount, int Left)[] hits
    ) =>
        hits.Select(hit => mitigator.GetMitigatedDamageAmount(hit.Amount, hit.Time))
            .ShouldBe(hits.Select(hit => hit.Left));

    /// <summary>
    /// In a heist a hit of 10 at 5 health leaves 40, as if he had been raised to 50 just before it.
    /// In the other mode the same hit at 10 health ends at 0.
    /// </summary>
    [Theory]
    [InlineData(MatchModeCategory.Heist, 5, 40)]
    [InlineData(MatchModeCategory.TeamDeathMatch, 10, 0)]
    public void A_beginner_gets_health_before_the_hit_that_would_end_his_heist(
        MatchModeCategory mode,
        int health,
        int left
    )
    {
        using var arena = new Arena(
            new Puppet(),
            new FixedLoadout { HitPoints = new() { MaxHealth = 100 } },
            new TutorialDamageMitigator()
        );
        arena.Match._matchModeCategory = mode;
        var (officer, beginner) = (arena.Spawn(null, new(0, 0, -1)), arena.Enter());
        // Brings him down to the health of the case: 95 of 100 for 5 left.
        officer.Strike(beginner, 100 - health);
        arena.Session.Pass(1);

        officer.Strike(beginner, 10);
        arena.Session.Step();

        beginner.Health.ShouldBe(left);
    }
}
