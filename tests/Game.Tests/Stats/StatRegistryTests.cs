/*
 * Checks how StatRegistry combines base stats, static modifiers and dynamic sources, and when it
 * asks those sources again. Most tests spawn an object from a StatStand, set the base stats on a
 * holder and read the result through SpeedOf or HealthOf. Haste and Burden are sources placed
 * beside the registry, which picks them up without an explicit call. Results are kept within a
 * tick, so a source that changes its own mind shows up after a step, whereas changes made through
 * the holder show at once.
 */
using Content.Stats;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Simulation.Stats;
using RadazUvodarIderezi.Shared.Progression;

namespace Game.Tests.Stats;

public sealed class StatRegistryTests
{
    private static readonly CharacterStats Walker = new() { ForwardSpeed = 100 };

    /// <summary>
    /// Static and dynamic shares are summed apart and then multiplied: 100 × 1.5 × 1.1 = 165. With
    /// a weight of 2 the dynamic factor is 1.2, which gives 180.
    /// </summary>
    [Fact]
    public void Sources_are_asked_once_in_a_tick_and_act_on_top_of_the_static_modifiers()
    {
        using var stand = new StatStand(new Haste());
        var registry = stand.Spawn();
        var (holder, haste) = (registry.GetHolder<CharacterStats>(), registry.SceneObject.Require<Haste>());
        registry.TryGetCharacterStats(out _).ShouldBeFalse();

        holder.SetBaseStats(Walker);
        SpeedOf(registry).ShouldBe(110);
        holder.AddStaticStatModifiers([new("ForwardSpeed", 0.5f, 0)], 1);
        SpeedOf(registry).ShouldBe(165);

        (haste.Weight, haste.TimesAsked) = (2, 0);
        // The new weight is not seen yet, because the result of this tick is still in use.
        SpeedOf(registry).ShouldBe(165);
        stand.Session.Step();
        (SpeedOf(registry), SpeedOf(registry), haste.TimesAsked).ShouldBe((180, 180, 1));

        holder.RemoveDynamicStatModifiers(haste);
        SpeedOf(registry).ShouldBe(150);
        // Adding the same source twice counts once; a second count would give 150 × 1.4 = 210.
        holder.AddDynamicStatModifiers(haste);
        holder.AddDynamicStatModifiers(haste);
        SpeedOf(registry).ShouldBe(180);
        holder.SetBaseStats(Walker with { ForwardSpeed = 10 });
        SpeedOf(registry).ShouldBe(18);
    }

    /// <summary>
    /// The expected speeds are a fifth of the base values, 100 to 20 and 50 to 10, so the summed
    /// hindrances slow the body without stopping or reversing it.
    /// </summary>
    [Fact]
    public void Whoever_crouches_aims_and_carries_a_full_bag_in_the_heaviest_armour_still_moves()
    {
        using var stand = new StatStand(new Burden());
        var registry = stand.Spawn();

        registry.GetHolder<CharacterStats>().SetBaseStats(Walker with { BackwardSpeed = 50 });

        registry.TryGetCharacterStats(out var stats).ShouldBeTrue();
        (stats.ForwardSpeed, stats.BackwardSpeed).ShouldBe((20, 10));
    }

    [Fact]
    public void Modifiers_come_and_go_without_allocating()
    {
        using var stand = new StatStand(new Haste());
        var registry = stand.Spawn();
        // This buff is not part of the template, so it takes effect only between the add and the
        // remove of a run, and a run leaves the holder as it found it.
        var (holder, buff) = (registry.GetHolder<CharacterStats>(), new Haste());

        Allocations
            .Of(() =>
            {
                holder.SetBaseStats(Walker);
                holder.AddDynamicStatModifiers(buff);
                SpeedOf(registry);
                stand.Session.Step();
                holder.RemoveDynamicStatModifiers(buff);
                SpeedOf(registry);
            })
            .ShouldBe(0);
        // Without this check a buff that was not consulted would also pass as free of allocations.
        buff.TimesAsked.ShouldBeGreaterThanOrEqualTo(100);
    }

    /// <summary>
    /// The host raises the pace before each step, so the client predicts with an old value and
    /// repeats ticks once the new one arrives. Pacer's speed equals its pace, and a result kept
    /// from the first pass of a tick would therefore count as a stale read.
    /// </summary>
    [Fact]
    public void A_repeated_tick_does_not_get_the_result_of_the_one_that_it_corrects()
    {
        var template = Networked.Template("Runner", new Pacer(), new StatRegistry());
        using var session = TestSession.Start(1, default, template);
        var pacer = session.Host.Runner.Spawn(template, inputAuthority: session.Client().Player)!;
        session.Pass(1);

        for (var correction = 0; correction < 60; correction++)
        {
            pacer.Pace++;
            session.Step();
        }

        // Proves that ticks were repeated at all; otherwise zero stale reads would mean nothing.
        session.Client().Runner.TicksRepeated.ShouldBeGreaterThan(0);
        session.Client().Twin(pacer).StaleReads.ShouldBe(0);
    }

    [Fact]
    public void The_difficulty_counts_once_however_late_it_is_known_and_however_often_a_pool_hands_out_the_object()
    {
        using var stand = new StatStand(Difficulties.Modifier());
        var first = stand.Spawn();
        // The step after the despawn lets the pool take the object back, and the next spawn then
        // hands out the same instance.
        stand.Session.Host.Runner.Despawn(first.Object);
        stand.Session.Step();

        var second = stand.Spawn();
        second.ShouldBeSameAs(first);
        second.GetHolder<HitPointStats>().SetBaseStats(new() { MaxHealth = 100 });
        HealthOf(second).ShouldBe(100);

        // VeryHard leaves 72 of 100 health. The registry already existed when the difficulty
        // became known, so the modifier has to be applied afterwards.
        stand.Match.SetInstance(new(0, Difficulty.VeryHard));
        HealthOf(second).ShouldBe(72);

        stand.Session.Host.Runner.Despawn(second.Object);
        stand.Session.Step();
        // A reused object starts without base stats. Its health of 200 × 0.72 = 144 shows one
        // application; a modifier left over from the earlier life would give about 104.
        stand.Spawn().TryGetHitPointStats(out _).ShouldBeFalse();
        second.GetHolder<HitPointStats>().SetBaseStats(new() { MaxHealth = 200 });
        HealthOf(second).ShouldBe(144);
    }

    [Fact]
    public void A_difficulty_that_is_not_played_is_reported_and_changes_nothing()
    {
        using var stand = new StatStand(Difficulties.Modifier());
        stand.Match.SetInstance(new(0, Difficulty.Grimvale));

        var opponent = stand.Spawn();
        opponent.GetHolder<HitPointStats>().SetBaseStats(new() { MaxHealth = 100 });
        stand.Session.Step();

        HealthOf(opponent).ShouldBe(100);
        stand.Session.Host.Game.TakeErrors().ShouldHaveSingleItem();
    }

    /// <summary>
    /// Minus one stands for missing stats, which none of the expected speeds can be mistaken for.
    /// </summary>
    private static float SpeedOf(StatRegistry registry) =>
        registry.TryGetCharacterStats(out var stats) ? stats.ForwardSpeed : -1;

    private static int HealthOf(StatRegistry registry) =>
        registry.TryGetHitPointStats(out var stats) ? stats.MaxHealth : -1;

    private sealed class Haste : Component, IApplyStatModifiers<CharacterStats>
    {
        private static readonly StatModifier<CharacterStats>[] Tenth = [new("ForwardSpeed", 0.1f, 0)];

        public float Weight { get; set; } = 1;
        public int TimesAsked { get; set; }

        /// <summary>
        /// Counts its calls so that tests can tell a fresh result from a kept one; the weight
        /// scales the tenth, so 2 means 20 percent.
        /// </summary>
        public void ApplyStatModifiers(StatModifierCollection<CharacterStats> statModifierCollection)
        {
            TimesAsked++;
            statModifierCollection.AddStatModifiers(Tenth, Weight);
        }
    }

    private sealed class Burden : Component, IApplyStatModifiers<CharacterStats>
    {
        public void ApplyStatModifiers(StatModifierCollection<CharacterStats> statModifierCollection)
        {
            var armour = BodyArmourSheets.All["VaultShell"].Value.BuildBodyArmourStats(0).CharacterStatsModifiers;
            statModifierCollection.AddStatModifiers(armour, 1);
            foreach (var hindrance in new[] { Stances.Crouching, Stances.Aiming, Stances.Laden })
            {
                statModifierCollection.AddStatModifiers(hindrance.Value.StatModifiers, 1);
            }
        }
    }
}
