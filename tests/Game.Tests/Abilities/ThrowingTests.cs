/*
 * Throws grenades, knives and flashes, and checks what they do on each side of the line. Player
 * tests hand out a throwable with Equip, put people in position with Place, aim with LookAt and
 * hold the Special action. Officer tests run in the Tutorial, where the officer's behaviour tree
 * is replaced by a small one that does only what the test needs. Results arrive after a flight, a
 * fuse or a trip over the line, so Until waits for them and fails if they take too long.
 */
using Engine.Behaviours;
using Engine.Content;
using Engine.Input;
using Engine.Net;
using Engine.Scenes;
using Game.Tests.Ai;
using RadazUvodarIderezi.Scripts.Ai;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Heist;
using RadazUvodarIderezi.Scripts.Simulation;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;
using RadazUvodarIderezi.Scripts.Simulation.Stats;
using RadazUvodarIderezi.Scripts.UI.HUD;
using static Engine.Behaviours.Trees;

namespace Game.Tests.Abilities;

public sealed class ThrowingTests
{
    [Fact]
    public void At_120_ms_all_agree_on_whom_a_grenade_hurt_and_there_is_only_one_for_each_pin()
    {
        using var match = TestMatch.Start("OrionDeathMatch", players: 2, new() { Line = new(Delay: 0.06, Loss: 0.05) });
        var (victim, thrower) = (match.Host, match.Player(2));
        match.Equip(thrower, "Tavrin", "ShrapnelTin");
        match.Place(victim, new(4, 0.35f, -2.5f));
        match.Place(thrower, new(-4, 0.35f, -2.5f));
        thrower.LookAt(new Vector3(0, 0.35f, -2.5f));
        var uses = new GenericGameEventTracker(GenericGameEventVariant.UseAbility).Build(new(new AssetLookup()));
        // Subscribed on the host's copy of the thrower before the first throw, so that it counts
        // all of them.
        match.Host.Sees(thrower).Require<GameEventRoot>().Subscribe(uses);

        thrower.Hold(InputActionId.Action.Special, 1);
        // Exactly one tin on each side: a second one anywhere would mean that a single pin had
        // produced two.
        match.Until(() => match.Players.All(player => player.All<SpawnAndApplyLevelOnTrigger>().Count == 1));
        foreach (var player in match.Players)
        {
            var tin = player.All<SpawnAndApplyLevelOnTrigger>()[0];
            tin.Level.ShouldBe(0);
            // Each side has its own objects, so the tin a player sees is compared with the thrower
            // as that same player sees him.
            tin.SceneObject.Require<TeamOwner>().Team.ShouldBe(player.Sees(thrower).Require<TeamOwner>().Team);
            tin._damageDealerProxy!.DamageDealer.ShouldBe(player.Sees(thrower).Require<DamageDealer>());
        }

        var vitals = victim.Hero.Require<HitPoints>().GetModel();
        var armour = vitals.CurrentArmour.Value;
        List<int> told = [];
        match.Until(
            () =>
            {
                // The thrower's output is read at every check, and the hits that show a damage
                // number are gathered until there is one.
                var hits = thrower.Hero.Require<DamageDealer>().GetSimulationOutput().DealDamageResults;
                told.AddRange(hits.Where(hit => hit.ShowDamageNumbers).Select(hit => hit.DamageDealt));
                return told.Count > 0;
            },
            seconds: 5
        );

        // One entry, equal to the armour the victim has lost on the host; a hit reported twice
        // would make the list too long.
        told.ShouldBe([armour - vitals.CurrentArmour.Value], "who threw it is told what it has done");
        match.Pass(0.3f);
        thrower.Sees(victim).Require<HitPoints>().GetModel().CurrentArmour.Value.ShouldBe(vitals.CurrentArmour.Value);

        // This throw uses up his last tin. The third press below must do nothing, which is why the
        // uses stay at 2.
        thrower.Hold(InputActionId.Action.Special, 1);
        match.Pass(4);
        thrower.Hold(InputActionId.Action.Special, 1);
        thrower.State.ShouldBe(CharacterState.Ready, "he has none left");
        uses.Value.ShouldBe(2);
        match.Pass(0.5f);
        match.Host.All<SpawnAndApplyLevelOnTrigger>().ShouldBeEmpty();
        AbilitiesOf(thrower)._throwableCasterPresenter._quantityRemainingText.Value.ShouldBe("0");
    }

    [Fact]
    public void A_kerb_saves_nobody_from_a_blast_but_a_wall_does_and_each_looks_as_wide_as_it_reaches()
    {
        using var match = TestMatch.Start("OrionDeathMatch");
        var (victim, centre) = (match.Host, new Vector3(0, 0.15f, -2.5f));
        var blast = match.Host.Application.Content.Load<NetworkObject>("Abilities/ShrapnelBlast").Value;
        // A kerb 0.3 high that begins between the blast and the victim. He stands on top of it,
        // while the centre, at 0.15, lies below its edge.
        victim.Do(() => Blockout.Block(1.5f, 0, -4, 5, 0.3f, -1));
        match.Place(victim, new(2.5f, 0.31f, -2.5f));
        var vitals = victim.Hero.Require<HitPoints>();

        Blow();
        vitals.NormalizedArmor.ShouldBeLessThan(0.5f);

        // The wall stands at x 1 to 1.2, between the blast at 0 and the victim at 2.5, and is far
        // taller than he is.
        victim.Do(() => Blockout.Block(1, 0, -5, 1.2f, 4, 0));
        // Back to full, so that a value of 1 after the second blast means that nothing reached
        // him.
        vitals.Reset();
        match.Pass(4);
        Blow();
        vitals.NormalizedArmor.ShouldBe(1);

        void Blow()
        {
            // The level is applied before the blast is spawned, since its size is checked straight
            // afterwards, with no time passed.
            var made = match.Host.Runner.Spawn(blast, centre, beforeSpawned: Level)!;
            made.Transform.LocalScale.X.ShouldBe(0.6f, 0.01f);
            match.Pass(0.2f);
        }

        static void Level(NetworkObject made) => made.SceneObject.Require<Explosion>().ApplyLevelModifiers(0);
    }

    [Fact]
    public void A_knife_sticks_where_it_strikes_also_in_a_contest_where_nobody_listens()
    {
        using var match = TestMatch.Start("OrionDeathMatch");
        match.Equip(match.Host, "Tavrin", "CobbleKnife");
        // Aims half a metre below his own feet and three metres ahead, so that the knife meets the
        // floor close by.
        match.Host.LookAt(match.Host.Position + new Vector3(3, -0.5f, 0));

        match.Host.Hold(InputActionId.Action.Special, 1);

        // The pattern asks for exactly one knife, and for that one to be stuck.
        match.Until(() => match.Host.All<ProjectileDamage>() is [{ IsStuck: true }], seconds: 3);
    }

    [Fact]
    public void A_knife_drops_out_of_whom_it_has_killed_and_lies_there_when_he_is_back()
    {
        using var match = TestMatch.Start("OrionDeathMatch", players: 2);
        var (thrower, victim) = (match.Host, match.Player(2));
        var vitals = thrower.Sees(victim).Require<HitPoints>();
        match.Equip(thrower, "Tavrin", "CobbleKnife");
        match.Place(thrower, new(-5, 0.35f, -2.5f));
        match.Place(victim, new(-2, 0.35f, -2.5f));
        // His invulnerability has to be over before he is weakened and struck.
        match.Until(() => !vitals.IsInvulnerable, seconds: 5);
        // Without armour and with 100 hit points fewer, he dies of a single knife.
        vitals.RestoreOrRemoveArmor(-1000);
        vitals.RestoreOrRemoveHitPoints(-100);

        thrower.LookAt(victim).Hold(InputActionId.Action.Special, 1);
        match.Until(() => victim.State == CharacterState.Dead, seconds: 3);
        match.Until(() => victim.State == CharacterState.Ready, seconds: 10);

        match.Pass(1);
        // Single also fails if the knife has vanished or there are two. The thrower's feet give
        // the height of the floor.
        var knife = thrower.All<ProjectileDamage>().Single().Transform.Position;
        (knife.Y - thrower.Position.Y).ShouldBeLessThan(0.3f, "on the floor, neither in the air nor in him");
    }

    [Fact]
    public void A_flash_whites_out_the_screen_of_him_who_looks_at_it()
    {
        using var match = TestMatch.Start("OrionDeathMatch", players: 2, new() { Line = new(Delay: 0.06, Loss: 0.05) });
        var (victim, thrower) = (match.Player(2), match.Host);
        match.Equip(thrower, "Tavrin", "FlashTin");
        match.Place(victim, new(4, 0.35f, -2.5f));
        match.Place(thrower, new(-4, 0.35f, -2.5f));
        // The victim faces the thrower, so the tin that lands between them is in his view.
        victim.LookAt(thrower);
        thrower.LookAt(new Vector3(0, 0.35f, -2.5f));
        thrower.Hold(InputActionId.Action.Special, 1);
        // The thrower turns his back once the tin has left his hand, so his own screen must whiten
        // less than the victim's.
        thrower.LookAt(thrower.Position - Vector3.UnitX * 3);

        match.Until(() => WhiteOf(victim) > 0.9f, seconds: 5);
        WhiteOf(thrower).ShouldBeLessThan(WhiteOf(victim));
        // The white has to fade away completely, not just grow weaker.
        match.Until(() => WhiteOf(victim) == 0, seconds: 10);

        static float WhiteOf(MatchPlayer player) => AbilitiesOf(player)._flashEffect._flashEffectImage.Alpha;
    }

    [Fact]
    public void An_officer_who_looks_into_a_flash_does_nothing_for_a_while_and_then_goes_on()
    {
        using var match = TestMatch.Start("Tutorial");
        var (player, place) = (match.Host, new Vector3(12, 0.2f, 17));
        match.Equip(player, "Benvar", "FlashTin");
        match.Place(player, new(5, 0.35f, 17));
        player.LookAt(place);
        var officer = match.Spawn("Constable", place).SceneObject;
        // He must be seen working first, or his stillness after the flash would prove nothing.
        match.Until(() => IsWorking(officer), seconds: 6);

        player.Hold(InputActionId.Action.Special, 0.8f);
        match.Until(() => match.Host.All<Explosion>().Count == 1, seconds: 5);

        // He has turned his back on it by then, which spares him most of it.
        match.Pass(0.7f);
        (IsWorking(officer), officer.Require<CharacterStance>().IsCrouching).ShouldBe((false, true));

        match.Until(() => IsWorking(officer), seconds: 6);

        // Working means that his input asks for a shot, a step or a turn; an officer who is
        // stunned asks for none of them.
        static bool IsWorking(SceneObject officer)
        {
            var input = officer.Require<CharacterInput>().AccumulatedInput;
            return input.DesiresFiring || input.DesiredMovementFraction != default || input.AimDelta != default;
        }
    }

    [Fact]
    public void A_riot_officer_throws_a_flash_to_where_he_last_saw_somebody_unless_a_friend_is_there()
    {
        using var match = TestMatch.Start("Tutorial");
        var player = match.Host;
        match.Place(player, new(4, 0.35f, 17));
        var officer = match.Spawn("RiotOfficer", new(14, 0.2f, 17));
        officer.SceneObject.Require<NetworkCharacter>().Controller.SetLookRotation(0, -90);
        var target = player.Hero.Require<AiAgent>();
        // Selector goes on to the half-second wait when the throw fails, and Repeat then tries
        // again, so he keeps checking until the way is clear.
        officer
            .SceneObject.Require<BehaviourTreeOwner>()
            .Switch(BehaviourTree.Of("Test", Repeat(Selector(new ThrowGrenade { Target = target }, Wait(0.5f)))));
        // Stands about 2.2 m from the player, and his long wait keeps him there for the whole
        // test.
        var friend = match.Think(new(5, 0.2f, 19), Wait(1000));

        match.Pass(5);
        match.Host.All<SpawnAndApplyLevelOnTrigger>().ShouldBeEmpty();

        // The officer's tree has not changed, so the friend's absence is what lets him throw now.
        match.Host.Runner.Despawn(friend.Object);
        match.Until(() => match.Host.All<Explosion>().Count == 1, seconds: 8);
        var blast = match.Host.All<Explosion>()[0].Transform.Position;
        Vector3.Distance(blast, player.Position).ShouldBeLessThan(4);
        match.Until(() => player.Hero.Require<StunEffect>().GetSimulationOutput().FlashDuration > 1, seconds: 0.2f);
    }

    /// <summary>
    /// Interrupted while still charging, he has used no tin; interrupted once he is casting, he has
    /// used one.
    /// </summary>
    [Theory]
    [InlineData(false, 1)]
    [InlineData(true, 0)]
    public void An_officer_throws_once_and_puts_the_tin_away_if_he_is_kept_from_it(bool isInterrupted, int thrown)
    {
        using var match = TestMatch.Start("Tutorial");
        var player = match.Host;
        match.Place(player, new(4, 0.35f, 17));
        var officer = match.Spawn("RiotOfficer", new(14, 0.2f, 17));
        officer.SceneObject.Require<NetworkCharacter>().Controller.SetLookRotation(0, -90);
        var target = player.Hero.Require<AiAgent>();
        var (mind, state, tins) = (
            officer.SceneObject.Require<BehaviourTreeOwner>(),
            officer.SceneObject.Require<CharacterStateMachine>(),
            officer.SceneObject.Require<ThrowableAbilityCaster>()
        );
        mind.Switch(BehaviourTree.Of("Throw", Repeat(Selector(new ThrowGrenade { Target = target }, Wait(0.5f)))));
        // The state in which his tree is taken away: charging comes before the tin has left him,
        // casting is the throw itself.
        var last = isInterrupted ? CharacterState.ChargingAbility : CharacterState.CastingAbility;
        match.Until(() => state.CurrentState == last, seconds: 8);

        // The new tree only aims, so a later throw could come only from something left over from
        // the old one.
        mind.Switch(
            BehaviourTree.Of(
                "Aim",
                new AimAt
                {
                    Target = target,
                    MinDuration = -1f,
                    MaxDuration = -1f,
                }
            )
        );

        // Whether or not he has thrown, he must have come back to Ready and not be stuck with a
        // tin in his hand.
        match.Pass(6);
        (tins.NumberOfTimesUsed, state.CurrentState).ShouldBe((thrown, CharacterState.Ready));
    }

    [Fact]
    public void Whoever_falls_while_he_aims_lowers_his_sights()
    {
        using var match = TestMatch.Start("OrionDeathMatch");
        var (player, stance) = (match.Host, match.Host.Hero.Require<CharacterStance>());
        // Looks up the key that is bound to Aim, so the test still works when the default binding
        // changes.
        var aim = (Key)player.Application.Controls.KeyboardMap.BindingsOf(InputActionId.Action.Aim)[0].Control.Number;
        player.Application.Input.Feed.Press(aim);
        match.Until(() => stance.IsAimingDownSights, seconds: 2);

        // The key is never released, so the sights have to come down because of the death itself.
        player.Die();

        match.Pass(1);
        stance.AimDownSightsFraction.ShouldBe(0);
    }

    /// <summary>
    /// Goes through the player's own scope, so it gives the view on his screen and not the one on
    /// the host's.
    /// </summary>
    private static AbilitiesView AbilitiesOf(MatchPlayer player) =>
        player.Scope.Resolve<HUDCharacterPresenter>().SceneObject.Require<AbilitiesView>();
}
