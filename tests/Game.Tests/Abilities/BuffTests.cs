/*
 * Checks how buffs are added, refreshed, triggered, sent to clients and removed, mostly in a bare
 * Arena instead of a full match. Tests compose a template with Of, pass it to With so that the
 * session has it before the Arena is built, and then apply it through UpdateOrAddBuff on a
 * character's BuffReceiver. Blows and passing time drive the buff, and the result is read from
 * health, stack counts, speed or the receiver's list. Source stands in for whoever hands out a
 * buff and counts how many of them have ended.
 */
using Engine.Content;
using Engine.Net;
using Game.Tests.Combat;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;
using RadazUvodarIderezi.Scripts.Simulation.Stats;
using static RadazUvodarIderezi.Scripts.Simulation.Stats.BuffActivationTimingType;
using static RadazUvodarIderezi.Scripts.Simulation.Stats.BuffValueScalingType;

namespace Game.Tests.Abilities;

public sealed class BuffTests
{
    /// <summary>
    /// With 200 at most, a hero brought down to 100 has room to gain or lose 40 without reaching
    /// either end of the scale.
    /// </summary>
    private static readonly HitPointStats Sturdy = new() { MaxHealth = 200 };

    [Fact]
    public void A_source_refreshes_its_own_buff_and_all_end_with_their_bearer()
    {
        var haste = Of("Haste", new DurationBuffRemoveCondition { Duration = 5 });
        using var arena = new Arena(With(haste), new Puppet(), new FixedLoadout(), new BuffReceiver());
        var (hero, source, other) = (arena.Enter(), new Source(901), new Source(902));
        var bearer = hero.SceneObject.Require<BuffReceiver>();

        var first = bearer.UpdateOrAddBuff(haste, 2, source, null);
        // The same template from another source does not refresh the first buff but stands beside
        // it under its own id.
        bearer.UpdateOrAddBuff(haste, 0, other, null).BuffId.ShouldNotBe(first.BuffId);
        arena.Session.Pass(3);
        // At 3 s the first source applies its buff again: the same instance comes back, its five
        // seconds start anew, and it keeps level 2 although 7 is passed.
        bearer.UpdateOrAddBuff(haste, 7, source, null).ShouldBe(first);
        first.Level.ShouldBe(2);
        arena.Session.Pass(2.5f);

        // Now 5.5 s have passed. The other source's buff ran out at 5 s, while the refreshed one
        // lasts until 8 s.
        bearer.GetBuffs().ShouldBe([first]);
        (source.Ended, other.Ended).ShouldBe((0, 1));
        // 2.5 of the 5 seconds have gone since the refresh, not 5.5 since the buff was first
        // added.
        first.GetProgress().ShouldBe(0.5f, 0.01f);

        hero.Strike(hero, 10_000);
        // Completing the death strips the buffs at once; no time passes before the list is read.
        hero.Receiver.CompleteOnDeath();
        bearer.GetBuffs().ShouldBeEmpty();
        source.Ended.ShouldBe(1);
        // The buff objects have to leave the runner as well, not just the bearer's list.
        arena.Session.Host.Runner.GetAllBehaviours(new List<Buff>()).ShouldBeEmpty();
    }

    /// <summary>
    /// The trigger value is the 40 damage of a blow. PerTriggerValue multiplies it, so 0.5 gives
    /// 20, and the inverted form takes it away; Flat ignores it and gives 7. PerStack multiplies
    /// the stack count, which nothing here raises, so 3 gives 0.
    /// </summary>
    [Theory]
    [InlineData(1, PerTriggerValue, 40)]
    [InlineData(1, PerTriggerValueInverted, -40)]
    [InlineData(0.5f, PerTriggerValue, 20)]
    [InlineData(7, Flat, 7)]
    [InlineData(3, PerStack, 0)]
    public void What_the_bearer_deals_can_feed_him(float amount, BuffValueScalingType scaling, int gain)
    {
        var leech = Of(
            "Leech",
            new EventListenerBuffComponent
            {
                _validEventType = InternalBuffEventType.DamageDealt,
                _triggerCooldown = 2,
            },
            new HealthValueChangeBuffComponent
            {
                _perLevelChangeAmounts = [0, amount],
                _valueScalingType = scaling,
                _activationTiming = PerTrigger,
            }
        );
        using var arena = new Arena(
            With(leech),
            new Puppet(),
            new FixedLoadout { HitPoints = Sturdy },
            new BuffReceiver()
        );
        var (hero, victim) = (arena.Enter(), arena.Spawn(null, new(3, 0, 0)));
        arena.Session.Pass(0.1f);
        hero.Vitals.RestoreOrRemoveHitPoints(-100);
        // Level 9 lies beyond the two entries of _perLevelChangeAmounts. The expected gains come
        // from the last entry, so a level that is too high uses the end of the table.
        hero.SceneObject.Require<BuffReceiver>().UpdateOrAddBuff(leech, 9, null, null);

        // Both blows fall within the two seconds of _triggerCooldown, so only one feeds the hero:
        // he gains 40, not 80.
        hero.Strike(victim, 40);
        hero.Strike(victim, 40);
        arena.Session.Step();

        hero.Health.ShouldBe(100 + gain);
    }

    [Fact]
    public void A_blow_can_set_fire_to_its_victim_in_the_name_of_the_one_who_dealt_it()
    {
        // Burns once a second for half its stack count, so the strength of the fire lies in its
        // stacks and not in its level.
        var fire = Of(
            "Fire",
            new DealDamageBuffComponent
            {
                _perLevelDamageAmounts = [0.5f],
                _valueScalingType = PerStack,
                _activationTiming = PerInterval,
            },
            new TimedIntervalBuffComponent { _intervalDuration = 1 }
        );
        // Whenever its bearer deals damage, the torch puts the fire on the one who was struck and
        // hands over the damage as the stack count.
        var torch = Of(
            "Torch",
            new EventListenerBuffComponent { _validEventType = InternalBuffEventType.DamageDealt },
            new TriggeredBuffApplierBuffComponent
            {
                _buffTemplate = fire,
                _targetingType = BuffTargetingType.TriggeringBuffReceiver,
                _trackedBuffReceiverType = BuffTargetingType.TargetBuffReceiver,
                _setStackCountToTriggerValue = true,
            }
        );
        using var arena = new Arena(
            With(fire, torch),
            new Puppet(),
            new FixedLoadout { HitPoints = Sturdy },
            new BuffReceiver()
        );
        var (hero, victim) = (arena.Enter(), arena.Spawn(null, new(3, 0, 0)));
        arena.Session.Pass(0.1f);
        hero.SceneObject.Require<BuffReceiver>().UpdateOrAddBuff(torch, 0, null, null);

        hero.Strike(victim, 41);
        // Long enough for one interval of the fire and too short for a second. 41 stacks times 0.5
        // is 20.5, which costs the victim 20 whole points.
        arena.Session.Pass(1.1f);

        var burning = victim.SceneObject.Require<BuffReceiver>().GetBuffs().ShouldHaveSingleItem();
        victim.Health.ShouldBe(200 - 41 - 20);
        victim.Receiver.LastDamageDealer.ShouldBe(hero.Dealer);

        // The fire's own damage is damage dealt, and feeds it.
        burning.StackCount.ShouldBe(41 + 20);
        // Taking 100 from 61 stops at 0 instead of going below, and the highest count remembers
        // the 61.
        burning.ChangeStackCountFlat(100, BuffValueChangeType.Decrease, triggerOnChanged: false);
        (burning.StackCount, burning.HighestStackCount).ShouldBe((0, 61));
    }

    [Theory]
    [InlineData(PerInterval)]
    [InlineData(PerTrigger)]
    public void What_kills_its_bearer_does_nothing_more(BuffActivationTimingType timing)
    {
        // Death and the stack change share one timing, so the buff is removed by one of its own
        // components while another is due in the same round.
        var wound = Of(
            "Wound",
            new Death { _activationTiming = timing },
            new StackCountFlatChangeBuffComponent { _perLevelChangeAmounts = [1], _activationTiming = timing },
            new TimedIntervalBuffComponent { _intervalDuration = 1 },
            new EventListenerBuffComponent { _validEventType = InternalBuffEventType.DamageReceived }
        );
        using var arena = new Arena(With(wound), new Puppet(), new FixedLoadout(), new BuffReceiver());
        var hero = arena.Enter();
        var bearer = hero.SceneObject.Require<BuffReceiver>();

        // With PerTrigger this event, raised by hand, kills the bearer. With PerInterval it does
        // not, and the one-second timer does so during the wait that follows.
        bearer
            .UpdateOrAddBuff(wound, 0, null, null)
            .TriggerInternalEvent(1, bearer.Object.Id, InternalBuffEventType.DamageReceived);
        arena.Session.Pass(1.1f);

        bearer.GetBuffs().ShouldBeEmpty();
    }

    [Fact]
    public void A_client_knows_the_buffs_of_his_character_and_runs_faster_with_them()
    {
        var haste = Of(
            "Haste",
            Faster(),
            new DurationBuffRemoveCondition { Duration = 2 },
            new DamageBlockerBuffComponent { _blockPercentage = 0.3f }
        );
        // The record copy swaps the single-player mode of With for a host and one client on a poor
        // line, and keeps the templates.
        var online = With(haste) with { Mode = GameMode.Host, Clients = 1, Conditions = TestSessionOptions.PoorLine };
        using var arena = new Arena(online, new Puppet(), new FixedLoadout(), new BuffReceiver());
        var client = arena.Session.Client();
        var hero = arena.Spawn(client);
        arena.Session.Pass(0.5f);
        // The twin is the client's own copy of the hero. The buff is applied only on the host, so
        // what the twin shows has come over the line.
        var twin = client.Twin(hero);
        var speed = SpeedOf(twin);

        hero.SceneObject.Require<BuffReceiver>().UpdateOrAddBuff(haste, 0, null, null);
        arena.Session.Pass(0.5f);
        SpeedOf(twin).ShouldBe(2 * speed, 0.01f);
        twin.SceneObject.Require<BuffReceiver>().GetBuffs().Count().ShouldBe(1);
        hero.Strike(hero, 17).DamageBlocked.ShouldBe(0, "nobody harms himself");
        // 30 percent of 17 is 5.1, of which 5 whole points are blocked.
        arena.Spawn(null, new(3, 0, 0)).Strike(hero, 17).DamageBlocked.ShouldBe(5);

        // Together with the half second above, 3 s have passed, one more than the buff lasts,
        // which leaves time for the news of its end to arrive.
        arena.Session.Pass(2.5f);
        SpeedOf(twin).ShouldBe(speed, 0.01f);
        twin.SceneObject.Require<BuffReceiver>().GetBuffs().ShouldBeEmpty();

        static float SpeedOf(CharacterStateMachine character) =>
            character.SceneObject.Require<StatRegistry>().TryGetCharacterStats(out var stats) ? stats.ForwardSpeed : 0;
    }

    [Fact]
    public void Ten_buffs_on_each_of_34_characters_cost_no_memory()
    {
        // Five templates from two sources make ten buffs on a bearer, and 340 on all 34.
        Buff[] buffs =
        [
            EverySecond("Mending", new HealthValueChangeBuffComponent()),
            EverySecond("FreshPlates", new ArmorValueChangeBuffComponent()),
            EverySecond("AmmoTopUp", new AmmoValueChangeBuffComponent()),
            Of("Haste", Faster(), new DurationBuffRemoveCondition { Duration = 2 }),
            Of(
                "HoldFast",
                new DamageBlockerBuffComponent { _blockPercentage = 0.3f },
                new DurationBuffRemoveCondition { Duration = 2 }
            ),
        ];
        using var arena = new Arena(With(buffs), new Puppet(), new FixedLoadout(), new BuffReceiver());
        Source[] sources = [new(901), new(902)];
        var bearers = Enumerable
            .Range(0, 34)
            .Select(place => arena.Spawn(null, new(place * 2, 0, 0)).SceneObject.Require<BuffReceiver>())
            .ToList();
        arena.Session.Pass(1);

        Allocations.Of(PassFifthOfSecond, repeats: 50).ShouldBe(0);
        // A refresh comes every fifth of a second and the buffs last 2 s, so none may run out and
        // none may be added twice.
        bearers.ShouldAllBe(bearer => bearer.GetBuffs().Count() == 10);

        // Taking the common base class lets one helper set amount and timing for health, armour
        // and ammunition. Both are set before Of finishes the template.
        static Buff EverySecond(string name, ValueChangeBuffBase change)
        {
            (change._perLevelChangeAmounts, change._activationTiming) = ([5], PerInterval);
            return Of(name, change, new TimedIntervalBuffComponent(), new DurationBuffRemoveCondition { Duration = 2 });
        }

        // As bags and flags do for all who are near them.
        void PassFifthOfSecond()
        {
            foreach (var bearer in bearers)
            {
                foreach (var source in sources)
                {
                    foreach (var buff in buffs)
                    {
                        bearer.UpdateOrAddBuff(buff, 0, source, null);
                    }
                }
            }

            for (var tick = 0; tick < 12; tick++)
            {
                arena.Session.Host.Step();
            }
        }
    }

    /// <summary>
    /// The decimal digits are strung together: 1, 23 and 0 give 1230. The digits of the third row
    /// exceed the largest uint, 4,294,967,295, so its id is a different number, though still a
    /// fixed one.
    /// </summary>
    [Theory]
    [InlineData(1, 23, 0, 1230)]
    [InlineData(12, 345, 678, 12345678)]
    [InlineData(4_000, 4_000_000, 4_000_001, 3_421_613_131)]
    public void An_identity_is_the_digits_of_its_parts_as_long_as_they_fit(
        int asset,
        uint source,
        uint tracked,
        uint id
    ) => BuffUtils.GenerateBuffID(asset, new(source), new(tracked)).ShouldBe(id);

    private static TestSessionOptions With(params Buff[] buffs) => new() { Mode = GameMode.Single, Templates = buffs };

    /// <summary>
    /// The 1 adds the base speed once more, so a bearer runs twice as fast.
    /// </summary>
    private static StatModifiersBuffComponent Faster() =>
        new()
        {
            _characterStatsLevelModifiers =
            [
                new() { _statsPerLevel = [new(nameof(CharacterStats.ForwardSpeed), 1, 0)] },
            ],
        };

    /// <summary>
    /// FinishEditing comes after the components are attached, and the result is ready to be passed
    /// to With.
    /// </summary>
    private static Buff Of(string name, params BuffComponent[] components)
    {
        var buff = Networked.Template(name, new Buff(), components);
        buff.SceneObject.FinishEditing();
        return buff;
    }

    /// <summary>
    /// Completes its bearer's death from within its own action, and so removes the very buff that
    /// is acting.
    /// </summary>
    private sealed class Death : ActingBuffComponent
    {
        protected override void Act(int eventValue) =>
            _buff.BuffReceiver!.SceneObject.Require<DamageReceiver>().CompleteOnDeath();
    }

    /// <summary>
    /// Ended rises only when a buff is removed; a refresh leaves it alone.
    /// </summary>
    private sealed class Source(uint id) : IBuffSource
    {
        public int Ended { get; private set; }

        public NetworkId GetSourceId() => new(id);

        public NetworkId GetSourceOwnerId() => default;

        public void OnBuffRemoved(Buff buff) => Ended++;
    }
}
