/*
 * Pins the balance of the authored sheets to planned figures, so a changed sheet fails here until
 * the figures are changed too. Opponents are spawned on a stand with a difficulty, and their
 * resulting health and armour are turned into the time a firearm needs to bring them down. Armour
 * is added to a character's bare stats through With, without a stand.
 */
using Content.Stats;
using RadazUvodarIderezi.Scripts.Simulation.Stats;
using RadazUvodarIderezi.Shared.Progression;

namespace Game.Tests.Stats;

/// <summary>The figures on which prices and difficulties were planned.</summary>
public sealed class BalanceTests
{
    [Theory]
    [InlineData("PatrolOfficer", Difficulty.Easy, 92, 36, "Drover", 0.285)]
    [InlineData("PatrolOfficer", Difficulty.Hard, 122, 50, "Drover", 0.475)]
    [InlineData("PatrolOfficer", Difficulty.Hard, 122, 50, "Stoker", 0)]
    [InlineData("RiotOfficer", Difficulty.Normal, 128, 124, "Tinker", 0.56)]
    [InlineData("RiotOfficer", Difficulty.Hard, 145, 143, "Verger", 0)]
    [InlineData("PlateOfficer", Difficulty.Hard, 220, 495, "Chandler", 2.205)]
    public void An_opponent_stands_so_long_before_one_who_hits_with_every_round(
        string opponent,
        Difficulty difficulty,
        int health,
        int armour,
        string firearm,
        double seconds
    )
    {
        using var stand = new StatStand(Difficulties.Modifier());
        stand.Match.SetInstance(new(0, difficulty));
        var registry = stand.Spawn();
        // Only the base figures come from the sheet. The difficulty is applied on top, which is
        // why one officer has 92 health on Easy and 122 on Hard.
        registry
            .GetHolder<HitPointStats>()
            .SetBaseStats(CharacterSheets.All[opponent].Value.CharacterStats.HitPointStats);

        registry.TryGetHitPointStats(out var body).ShouldBeTrue();

        (body.MaxHealth, body.MaxArmour).ShouldBe((health, armour));
        var gun = FirearmSheets.All[firearm].Value.FirearmStats;
        // The cast keeps whole-number division from dropping the remainder before rounding up. The
        // first shot costs no time, so one that suffices gives 0 seconds, as Stoker does against
        // 122 + 50 = 172.
        var shots = Math.Ceiling((body.MaxHealth + body.MaxArmour) / (double)(gun.MaxDamage * gun.BulletsPerShot));
        ((shots - 1) * gun.FireCooldownDuration).ShouldBe(seconds, 0.001);
    }

    [Theory]
    [InlineData("Suit", 0, 150, 4.10f)]
    [InlineData("HarbourVest", 0, 260, 3.90f)]
    [InlineData("HarbourVest", 9, 296, 3.98f)]
    [InlineData("CourierVest", 0, 120, 4.31f)]
    [InlineData("FoundryPlate", 0, 410, 3.61f)]
    [InlineData("VaultShell", 0, 540, 3.40f)]
    public void Armour_costs_speed_but_never_all_of_it(string armour, int level, int points, float speed)
    {
        var (bare, worn) = (
            CharacterSheets.All["Pemmer"].Value.CharacterStats,
            BodyArmourSheets.All[armour].Value.BuildBodyArmourStats(level)
        );

        With(bare.HitPointStats, worn.HitPointStatsModifiers).MaxArmour.ShouldBe(points);
        // The planned speeds have two decimals, so the tolerance is just over half of the last
        // one.
        With(bare, worn.CharacterStatsModifiers).ForwardSpeed.ShouldBe(speed, 0.0051f);
        // The slowest case: armour, crouching and aiming are summed in one collection, not applied
        // in turn.
        With(
            bare,
            [
                .. worn.CharacterStatsModifiers!,
                .. Stances.Crouching.Value.StatModifiers,
                .. Stances.Aiming.Value.StatModifiers,
            ]
        )
            .ForwardSpeed.ShouldBeGreaterThan(0.75f);
    }

    private static T With<T>(T stats, StatModifier<T>[]? modifiers)
        where T : unmanaged
    {
        var sum = new StatModifierCollection<T>();
        sum.AddStatModifiers(modifiers, 1);
        sum.ApplyStats(stats, out stats);
        return stats;
    }
}
