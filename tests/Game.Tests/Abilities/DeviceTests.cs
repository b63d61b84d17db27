/*
 * Lets players set up devices with the Special action and use their heister's Ability, then checks
 * what comes of it. Begin provides the usual match: the host is the enemy in the east, and the
 * second player, a client on a lossy line, stands in the west. The helpers Equip, Place and OnHost
 * change a character on the host, which has the say, while key presses start at the client. Both
 * take time to cross the line, so the tests wait with Pass or Until before they read a result. For
 * a client, player.Hero is his own copy and match.Host.Sees(player) the host's.
 */
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Simulation;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;
using RadazUvodarIderezi.Scripts.Simulation.Stats;

namespace Game.Tests.Abilities;

public sealed class DeviceTests
{
    private static readonly Vector3 West = new(-4, 0.35f, -2.5f);
    private static readonly Vector3 East = new(4, 0.35f, -2.5f);

    [Fact]
    public void Whoever_comes_to_a_bag_gets_what_he_lacks()
    {
        // Each row names a bag, how the player loses what it restores, and how much he has left.
        using var match = Begin(out var player, out _);
        (string Bag, Action<SceneObject> Lose, Func<SceneObject, int> Left)[] bags =
        [
            (
                "AmmoSatchel",
                hero => hero.Require<Loadout>().RestoreOrRemoveAmmo(-50),
                hero => hero.Require<Loadout>().AmmoInInventory
            ),
            (
                "MedicSatchel",
                hero => hero.Require<HitPoints>().RestoreOrRemoveHitPoints(-90),
                hero => hero.Require<HitPoints>().GetModel().CurrentHealth.Value
            ),
            (
                "PlateSatchel",
                hero => hero.Require<HitPoints>().RestoreOrRemoveArmor(-90),
                hero => hero.Require<HitPoints>().GetModel().CurrentArmour.Value
            ),
        ];
        foreach (var (index, (bag, lose, left)) in bags.Index())
        {
            match.Equip(player, "Tavrin", bag);
            player.LookAt(player.Position + new Vector3(2, 0, 0));
            match.OnHost(player, lose);
            // The loss happens on the host but is read from the player's own copy, so it needs
            // time to arrive before it can serve as the starting value.
            match.Pass(0.2f);
            var before = left(player.Hero);

            player.Hold(InputActionId.Action.Special, 1);
            match.Pass(3.5f);

            left(player.Hero).ShouldBeGreaterThan(before, bag);
            // The icons add up over the loop, 1, 2, then 3: the buffs of the earlier bags must
            // still be on him when the next one is tried.
            player.Hero.Require<BuffReceiver>().GetModel().BuffSpriteDatas.Count.ShouldBe(index + 1);
        }
    }

    [Fact]
    public void Each_heister_does_what_he_alone_can_do_and_not_again_before_his_time()
    {
        // Works looks at the host's copy of the caster and at the enemy, and tells whether the
        // ability has taken effect on whichever of them it concerns.
        using var match = Begin(out var player, out var victim);
        (string Heister, Func<SceneObject, SceneObject, bool> Works)[] abilities =
        [
            (
                "Tavrin",
                (hero, _) => hero.Require<BuffReceiver>().GetBuffs().Any(buff => buff.Has<DamageBlockerBuffComponent>())
            ),
            (
                "Oskel",
                (hero, _) => hero.Require<FirearmSimulator>().BulletDamageEffects == BulletDamageEffects.ArmorPiercing
            ),
            ("Benvar", (hero, _) => !hero.Require<Spottable>().IsSpottable),
            ("Ludrik", (_, enemy) => enemy.Require<Respawner>().IsHacked),
            (
                "Pemmer",
                (hero, _) => hero.Require<BuffReceiver>().GetBuffs().Any(buff => buff.IsBuffType(BuffType.HealthChange))
            ),
            (
                "Sarrow",
                (hero, _) => hero.Require<BuffReceiver>().GetBuffs().Any(buff => buff.IsBuffType(BuffType.StatChange))
            ),
            ("Quenby", (_, enemy) => enemy.Require<Spottable>().Spotted),
            (
                "Ithel",
                (_, enemy) => enemy.Require<DamageReceiver>().LastDamageDealer?.SceneObject == match.Host.Sees(player)
            ),
        ];
        foreach (var (heister, works) in abilities)
        {
            match.Equip(player, heister, "FlashTin");
            player.LookAt(player.Position + new Vector3(2, 0, 0));
            // The same two characters serve the whole loop, so this makes sure that no effect of
            // an earlier heister passes for this one's.
            works(match.Host.Sees(player), victim.Hero).ShouldBeFalse(heister);

            player.Hold(InputActionId.Action.Ability, 1);
            match.Until(() => works(match.Host.Sees(player), victim.Hero), seconds: 8);
            match.Pass(0.2f);

            player.Hero.Require<ClassAbilityCaster>().GetRenderOutput().IsActive.ShouldBeTrue();
            // A second press while the ability is still active must leave him Ready instead of
            // starting another cast.
            player.Hold(InputActionId.Action.Ability, 0.7f);
            player.State.ShouldBe(CharacterState.Ready);
        }
    }

    [Fact]
    public void Special_rounds_are_ordinary_again_in_the_next_life()
    {
        using var match = Begin(out var player, out _);
        match.Equip(player, "Oskel", "FlashTin");
        // Both are taken once and read again after the respawn, so the test relies on the
        // character object outliving the death.
        var (hero, rounds) = (match.Host.Sees(player), match.Host.Sees(player).Require<FirearmSimulator>());
        player.Hold(InputActionId.Action.Ability, 1);
        match.Until(() => rounds.BulletDamageEffects == BulletDamageEffects.ArmorPiercing, seconds: 8);

        player.TakeDamage(100_000);
        // Dead has to be seen first. He is still Ready when the blow is dealt, so waiting for
        // Ready alone could end at once.
        match.Until(() => player.State == CharacterState.Dead, seconds: 3);
        match.Until(() => player.State == CharacterState.Ready, seconds: 15);

        rounds.BulletDamageEffects.ShouldBe(BulletDamageEffects.None);
        hero.Require<ClassAbilityCaster>().GetRenderOutput().IsActive.ShouldBeFalse();
    }

    [Fact]
    public void Wherever_a_client_looks_his_device_stands_within_his_reach_and_the_dead_set_up_nothing()
    {
        using var match = Begin(out var player, out _);
        match.Equip(player, "Tavrin", "AmmoSatchel");
        // He looks far away and steeply upwards, where no device could be put within reach.
        player.LookAt(player.Position + new Vector3(20, 30, 0));

        player.Hold(InputActionId.Action.Special, 1);
        match.Until(() => match.Host.All<AbilityDeployable>().Count == 1, seconds: 2);
        var device = match.Host.All<AbilityDeployable>()[0].Transform.Position;
        Vector3.Distance(device, player.Position).ShouldBeLessThan(1.5f);

        player.TakeDamage(100_000);
        match.Until(() => player.State == CharacterState.Dead, seconds: 2);
        player.Hold(InputActionId.Action.Special, 1).Hold(InputActionId.Action.Ability, 1);
        match.Pass(0.3f);
        // Still the one device from before his death, so the Special he held while dead added
        // none.
        match.Host.All<AbilityDeployable>().Count.ShouldBe(1);
        match.Host.Sees(player).Require<ClassAbilityCaster>().HasCast.ShouldBeFalse();
    }

    [Fact]
    public void What_somebody_has_set_up_outlives_him_and_harms_as_before()
    {
        // Victim and leaver need a third player beside them, so this test starts its own match
        // instead of using Begin.
        using var match = TestMatch.Start("OrionDeathMatch", players: 3);
        var (victim, leaver, heir) = (match.Host, match.Player(2), match.Player(3));
        match.Place(victim, East);
        match.Place(heir, new(-4, 0.35f, 8));
        match.Place(leaver, West);
        match.Equip(leaver, "Tavrin", "TripCharge");
        leaver.LookAt(West + new Vector3(2, 0, 0));
        leaver.Hold(InputActionId.Action.Special, 1);
        match.Until(() => match.Host.All<RadiusTriggerAbility>().Count == 1, seconds: 2);
        var charge = match.Host.All<RadiusTriggerAbility>()[0].Transform.Position;

        leaver.PullThePlug();
        // The host gets up to 30 s to notice that the line is dead. Two Respawners left means that
        // the leaver's character is gone.
        match.Until(() => match.Host.All<Respawner>().Count == 2, seconds: 30);
        var vitals = victim.Hero.Require<HitPoints>();
        // Full armour before the step towards the charge shows that the loss afterwards is the
        // charge's doing.
        vitals.NormalizedArmor.ShouldBe(1);
        match.Place(victim, charge + new Vector3(1.2f, 0.1f, 0));
        match.Until(() => vitals.NormalizedArmor < 1, seconds: 3);

        // The one who set up the charge no longer exists, so the damage counts for nobody.
        victim.Hero.Require<DamageReceiver>().LastDamageDealer.ShouldBeNull();
    }

    [Fact]
    public void An_ability_tears_down_what_it_has_set_up_and_nothing_that_a_pool_has_made_of_it()
    {
        using var match = Begin(out var player, out var other);
        var first = SetUp(other, abilitySeconds: 5);
        // Despawning the device by hand returns it to the pool while the ability that made it
        // still has most of its 5 s to run.
        match.Host.Do(() =>
        {
            match.Host.Runner.Despawn(first.Object);
            return true;
        });

        var second = SetUp(player, abilitySeconds: 300);
        // Without this the test would prove nothing: only if the pool hands out the same object
        // can the first ability hit the wrong one.
        second.ShouldBeSameAs(first);
        // Goes past the 5 s of the first ability but stays far within the 300 s of the second.
        match.Pass(6);

        (second.HasValidObject(), second.IsActive).ShouldBe((true, true));

        AbilityDeployable SetUp(MatchPlayer owner, float abilitySeconds)
        {
            match.Equip(owner, "Tavrin", "AmmoSatchel");
            // Equip hands out a new loadout, so the duration is set after it and before the throw
            // that uses it.
            match.OnHost(owner, hero => AbilityOf(hero)._duration = abilitySeconds);
            owner.LookAt(owner.Position + new Vector3(2, 0, 0));
            owner.Hold(InputActionId.Action.Special, 1);
            match.Until(() => match.Host.All<AbilityDeployable>().Count == 1, seconds: 2);
            return match.Host.All<AbilityDeployable>()[0];
        }

        // The caster holds only the id of its ability object, and the host's runner finds the
        // behaviour behind it.
        DeployAbility AbilityOf(SceneObject hero) =>
            match.Host.Runner.FindBehaviour<DeployAbility>(hero.Require<ThrowableAbilityCaster>().AbilityObject)!;
    }

    [Fact]
    public void Without_a_round_there_is_nothing_to_harden_and_nothing_to_wait_for()
    {
        using var match = Begin(out var player, out _);
        match.Equip(player, "Oskel", "FlashTin");
        // Takes the rounds in his inventory and then clears Ammunition, so that he has none left
        // at all.
        match.OnHost(
            player,
            hero =>
            {
                hero.Require<Loadout>().RestoreOrRemoveAmmo(-10_000);
                IFirearmSupply supply = hero.Require<Loadout>();
                supply.Ammunition = default;
            }
        );
        match.Pass(0.2f);

        player.Hold(InputActionId.Action.Ability, 0.5f);
        match.Pass(0.5f);

        var hero = match.Host.Sees(player);
        hero.Require<FirearmSimulator>().BulletDamageEffects.ShouldBe(BulletDamageEffects.None);
        // Equip has set this to 0, and it stays there only if no cooldown has begun.
        hero.Require<ClassAbilityCaster>().CooldownEndTime.ShouldBe(0);
    }

    [Fact]
    public void Who_is_hit_out_of_nowhere_goes_on_bleeding_for_a_while()
    {
        using var match = Begin(out var player, out var victim);
        match.Equip(player, "Benvar", "FlashTin");
        player.Hold(InputActionId.Action.Ability, 0.3f);
        var vitals = victim.Hero.Require<HitPoints>().GetModel();

        victim.TakeDamage(100, from: player);
        match.Pass(0.2f);
        // Measured after the blow itself has landed, so that the range below covers the bleeding
        // alone.
        var struck = vitals.CurrentArmour.Value;
        match.Pass(2.2f);
        vitals.CurrentArmour.Value.ShouldBeInRange(struck - 25, struck - 10);

        match.Until(() => !victim.Hero.Require<BuffReceiver>().GetBuffs().Any(), seconds: 15);
    }

    private static TestMatch Begin(out MatchPlayer player, out MatchPlayer enemy)
    {
        // A delay of 0.06 s each way makes 120 ms there and back, and one packet in twenty is
        // lost.
        var match = TestMatch.Start("OrionDeathMatch", players: 2, new() { Line = new(Delay: 0.06, Loss: 0.05) });
        (enemy, player) = (match.Host, match.Player(2));
        match.Place(player, West);
        match.Place(enemy, East);
        return match;
    }
}
