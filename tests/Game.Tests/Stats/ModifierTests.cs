/*
 * Pins the arithmetic by which modifiers, levels and skills change a struct of stats. Modifiers
 * name a field, are gathered with a weight in a collection and are applied to a copy of the base
 * figures. Levels and skills are built on such modifiers and add the question of which of them
 * count. Wrong names and modifiers without a field must throw and leave the stats as they were.
 */
using Content.Stats;
using RadazUvodarIderezi.Scripts.Simulation.Stats;

namespace Game.Tests.Stats;

public sealed class ModifierTests
{
    /// <summary>
    /// An eighth more brings both damages to a half, 22.5 and 31.5, and the expected 22 and 32 show
    /// that halves go to the even number.
    /// </summary>
    private static readonly FirearmStats Base = new()
    {
        MaxDamage = 20,
        MinDamage = 28,
        MagazineSize = 30,
        BaseMagazineSize = 10,
        BulletSpread = 10,
        MinKickVelocity = new(2, -4),
        SingleRoundReload = true,
        ADSFlatness = 10,
    };

    /// <summary>
    /// The result is base × (1 + sum of fraction × weight) + sum of amount × weight. The factor
    /// stops at 0 before the amounts are added: two of -0.75 with amounts 1 and 2 give 3, not -2.
    /// Weights of zero, below zero or NaN are ignored. Rounding comes after summing: 20 × 1.04
    /// gives 21, though each 0.02 alone would round back to 20. Bytes stop at 0 and 255.
    /// </summary>
    public static TheoryData<string, (float Fraction, float Amount, float Weight)[], object> Sums =>
        new()
        {
            { "BulletSpread", [(0.5f, 1, 1)], 16f },
            { "BulletSpread", [(-1.5f, 0, 1)], 0f },
            { "BulletSpread", [(-0.75f, 1, 1), (-0.75f, 2, 1)], 3f },
            { "BulletSpread", [(0.1f, 1, 1), (0.2f, 4, 0.5f)], 15f },
            { "BulletSpread", [(1, 1, 0), (1, 1, -1), (1, 1, float.NaN)], 10f },
            { "ADSFlatness", [(0.5f, 2, 0.25f), (0.5f, 2, 0.75f)], 17f },
            { "MaxDamage", [(0.125f, 0, 1)], 22 },
            { "MinDamage", [(0.125f, 0, 1)], 32 },
            { "MaxDamage", [(0.02f, 0, 1), (0.02f, 0, 1)], 21 },
            { "MagazineSize", [(0, 300, 1)], (byte)255 },
            { "BaseMagazineSize", [(-1, -5, 1)], (byte)0 },
            { "MinKickVelocity", [(0.5f, 1, 1)], new Vector2(4, -5) },
        };

    [Theory]
    [MemberData(nameof(Sums))]
    public void Modifiers_are_summed_then_rounded_and_touch_only_their_field(
        string name,
        (float Fraction, float Amount, float Weight)[] sources,
        object expected
    )
    {
        var sum = new StatModifierCollection<FirearmStats>();
        foreach (var (fraction, amount, weight) in sources)
        {
            sum.AddStatModifiers([new(name, fraction, amount)], weight);
        }

        var stats = Base;
        sum.ApplyStats(stats, out stats);

        // Goes through the public fields, so a write that spills into a neighbour is noticed.
        // Values are compared boxed, which is why the expected ones carry casts to byte.
        foreach (var field in typeof(FirearmStats).GetFields())
        {
            field.GetValue(stats).ShouldBe(field.Name == name ? expected : field.GetValue(Base), field.Name);
        }
    }

    [Theory]
    [InlineData("forwardSpeed", "Unknown field 'forwardSpeed' on type")]
    [InlineData("Category", "Unsupported type: ")]
    [InlineData("HitPointStats", "Unsupported type: ")]
    public void Content_that_names_no_number_is_refused_when_it_is_validated(string name, string message)
    {
        // The first name fails by its small letter alone, as fields are matched by case. The other
        // two exist but are of types that cannot be modified.
        var asset = new CharacterStatsModifiersAsset { _statModifierConfigs = [new(name, 1)] };

        Should.Throw<InvalidOperationException>(asset.OnValidate).Message.ShouldStartWith(message);
    }

    [Fact]
    public void A_modifier_without_a_field_writes_nothing()
    {
        var stats = Base;
        var placeless = new StatModifier<FirearmStats>(StatModifier<FirearmStats>.FieldType.Int, default, 1, 1);

        Should.Throw<ArgumentOutOfRangeException>(() =>
            default(StatModifier<FirearmStats>).ModifyStat(Base, ref stats)
        );
        Should.Throw<InvalidOperationException>(() => placeless.ModifyStat(Base, ref stats));
        stats.ToString().ShouldBe(Base.ToString());
        // Shows that the text really contains the figures, without which the comparison above
        // would prove nothing.
        stats.ToString().ShouldContain("\"MaxDamage\": 20");
    }

    [Theory]
    [InlineData(int.MinValue, 0)]
    [InlineData(-1, 0)]
    [InlineData(0, 1)]
    [InlineData(2, 111)]
    [InlineData(int.MaxValue, 111)]
    public void A_level_has_the_gains_of_all_below_it_and_any_number_that_a_peer_sends_is_safe(int level, int expected)
    {
        // Gains of 1, 10 and 100 let the sum tell which levels counted: level 0 gives 1, level 2
        // gives 111. Below 0 none count, and past the end all three do.
        LevelStats<FirearmStats>[] levels = [Gain(1), Gain(10), Gain(100)];
        var firearm = new FirearmStatsAsset { _firearmStatsPerLevel = new() { _levelStats = levels } };

        LevelStatsUtil.ApplyLevelStatModifiers(default, firearm.GetLevelStats(level), level, out FirearmStats stats);

        stats.MaxDamage.ShouldBe(expected);

        static LevelStats<FirearmStats> Gain(int damage) => new() { _statsPerLevel = [new("MaxDamage", 0, damage)] };
    }

    [Fact]
    public void A_skill_counts_by_its_bit_twice_if_aced_and_not_at_all_if_only_aced()
    {
        // A skill's bit is its place in the tree's list. In the first mask it counts once, in both
        // twice, and in the second alone not at all, as with broadShoulders. Bit 63 has no skill
        // and is ignored.
        const ulong thickCoat = 1 << 0,
            broadShoulders = 1 << 2,
            deepPockets = 1 << 4,
            beyondTheTree = 1ul << 63;
        var skills = new ChosenSkills(
            SkillTrees.All["Enforcer"].Value,
            thickCoat | deepPockets | beyondTheTree,
            deepPockets | broadShoulders
        );

        var body = skills.ApplyTo(CharacterSheets.All["Tavrin"].Value.CharacterStats).HitPointStats;

        (body.MaxArmour, body.MaxHealth).ShouldBe((68, 230));
        skills.ApplyTo(FirearmSheets.All["Drover"].Value.FirearmStats).InventorySize.ShouldBe(168);
    }
}
