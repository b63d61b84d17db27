/*
 * Plays the game's own heroes through whole matches, where the other firing tests use bare puppets
 * with a fixed loadout. One test follows a kill from the trigger through bleeding out to the
 * respawn, one checks what a vest does to armour and speed, and one checks the view after a change
 * of weapon. The first two run in a Proving match and the last in a TestMatch. Both are stepped by
 * hand, and state is read from the host's components between the steps.
 */
using Game.Tests.Abilities;
using Game.Tests.Teams;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Loadouts;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.Simulation;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;

namespace Game.Tests.Combat;

public sealed class HeroTests
{
    [Fact]
    public void The_games_own_hero_shoots_another_dead_who_comes_back_whole()
    {
        using var match = new Proving(Engine.Net.GameMode.Single, new SameTeamAssigner());
        match.Open((3, 1), (4, 1));
        var (shooter, victim) = (match.Host.Hero.Require<CharacterStateMachine>(), StateOf(match.SpawnBot(4)));
        match.Pass(1);
        // Health and magazine are noted while untouched, as the measure for the damage, the
        // respawn and the baked pattern below.
        var (loadout, whole) = (shooter.SceneObject.Require<Loadout>(), victim.Health);
        var trigger = NetworkCharacterInputHelper.Default with { DesiresFiring = true };
        // The callback reads the local variable at every poll, so changing trigger further down
        // changes what the hero does. Disposing the subscription ends the input.
        using var hand = match
            .Host.Scope.Resolve<NetSessionCallbackDispatcher>()
            .Input.Subscribe(poll => poll.Input.Set(trigger));
        var (eye, full) = (shooter._characterStance, loadout.AmmoInMagazine);
        eye.GetCameraRay(default, Vector3.UnitZ, out var origin, out var ahead);
        // Puts the victim two metres along the shooter's own line of sight and down on the floor,
        // so no aiming is needed.
        victim._characterMovement._kcc.SetPosition((origin + 2 * ahead) with { Y = 0 });
        // Takes off the armour, so that the bullets go straight to his health.
        victim.Vitals.RestoreOrRemoveArmor(-1000);

        // In a heist he is spared what comes too fast.
        victim.SceneObject.Require<DpsDamageMitigator>()._maxDPS = 1e4f;

        // The second condition ends the wait if the magazine runs dry first. The checks on the
        // state below then fail.
        match.Until(() => victim.Vitals.TimeOfDeath > 0 || loadout.AmmoInMagazine == 0);
        trigger.DesiresFiring = false;
        match.Pass(1);

        whole.ShouldBeGreaterThan(0);
        loadout.AmmoInMagazine.ShouldBe(full - shooter.Gun.GetModel().ShotsFired.Value);
        // Death comes in two steps: he bleeds out first and is Dead only later. The kill and the
        // death must still be counted once each.
        victim.CurrentState.ShouldBe(CharacterState.BleedingOut);
        match.Until(() => victim.CurrentState == CharacterState.Dead);
        (victim.Receiver.NumDeaths, shooter.Dealer.NumKills).ShouldBe((1, 1));
        victim.Vitals.IsAlive.ShouldBeFalse();
        victim.Receiver.DamageDealtById.ShouldBe(loadout.GetPayload().EquippedFirearm);

        victim.Receiver.Respawner!.RequestRespawn();
        match.Pass(1);
        (victim.CurrentState, victim.Health).ShouldBe((CharacterState.Ready, whole));

        var cache = match.Host.Scope.Resolve<BakedFirearmStatsCache>();
        cache
            .TryGetBakedFirearmStatsAsync(loadout.GetRenderOutput().FirearmLoadoutBlueprints[0]!.Value, out var baked)
            .ShouldBeTrue();
        // The baked pattern has one entry for each round of a full magazine.
        baked.Length.ShouldBe(full);
    }

    /// <summary>
    /// The heavier vest slows him to 0.88 of the lighter one's speed: 3.9 * 0.88 = 3.432.
    /// </summary>
    [Theory]
    [InlineData("Suit", 190, 3.9f)]
    [InlineData("FoundryPlate", 450, 3.432f)]
    public void A_hero_comes_with_his_vest_whole_and_carries_its_weight(string vest, int armour, float speed)
    {
        using var match = new Proving(Engine.Net.GameMode.Single, new SameTeamAssigner());
        match.Open((3, 1));
        var (scope, hero) = (match.Host.Scope, match.Host.Hero.Require<Loadout>());
        var (lookup, tavrin) = (scope.Resolve<AssetLookup>(), new LoadoutModel());
        tavrin.Copy(scope.Resolve<AILoadoutPresets>().AIPresets[0]);
        var blueprint = tavrin.ToLoadoutBlueprint(lookup);
        var worn = lookup.GetAssetReference<BodyArmourAssets>(lookup.GetNetworkAssetId<BodyArmourAssets>(vest));

        // Only the vest is exchanged, so a difference in speed between the two cases comes from it
        // alone.
        hero.SetLoadoutBlueprint(
            blueprint with
            {
                BodyArmourLoadoutBlueprint = blueprint.BodyArmourLoadoutBlueprint with { BodyArmourAssets = worn },
            }
        );
        match.Step(3);

        hero._statRegistry.TryGetCharacterStats(out var body);
        body.ForwardSpeed.ShouldBe(speed, 0.001f);
        hero.SceneObject.Require<HitPoints>().GetModel().CurrentArmour.Value.ShouldBe(armour);
    }

    [Fact]
    public void A_sidearm_that_is_drawn_right_after_a_slow_shot_does_not_kick()
    {
        using var match = TestMatch.Start("OrionDeathMatch");
        var player = match.Host;
        match.Equip(player, "Tavrin", "FlashTin", firearm: "Verger");
        // One simulator serves both firearms, so the time of the last shot is still there when the
        // sidearm comes up.
        var (gun, loadout) = (player.Hero.Require<FirearmSimulator>(), player.Hero.Require<Loadout>());
        player.Press(InputActionId.Action.Fire);
        gun.GetModel().ShotsFired.Value.ShouldBe(1);
        player.Press(InputActionId.Action.SwitchWeapon);
        // The sidearm is the firearm at index 1.
        match.Until(() => loadout.EquippedFirearmIndex == 1, seconds: 2);

        for (var tick = 0; tick < 60; tick++)
        {
            match.Step();
            // A ratio above 1 means that the cooldown of the shown firearm is over. At or below 1,
            // the rifle's shot would be shown as if the sidearm had just fired.
            var shown = gun.GetSimulationOutput();
            (shown.TimeSinceLastFireStart / shown.FireCooldownDuration).ShouldBeGreaterThan(1);
        }
    }

    private static CharacterStateMachine StateOf(Loadout hero) => hero.SceneObject.Require<CharacterStateMachine>();
}
