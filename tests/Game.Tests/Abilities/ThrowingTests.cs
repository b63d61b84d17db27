using RadazUvodarIderezi.Scripts.Simulation;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;
using RadazUvodarIderezi.Scripts.Simulation.Stats;
using RadazUvodarIderezi.Scripts.UI.HUD;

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

        thrower.Hold(InputActionId.Action.Special, 1);
        match.Until(() => match.Players.All(player => player.All<SpawnAndApplyLevelOnTrigger>().Count == 1));
        foreach (var player in match.Players)
        {
            var tin = player.All<SpawnAndApplyLevelOnTrigger>()[0];
            tin.Level.ShouldBe(0);
            tin.SceneObject.Require<TeamOwner>().Team.ShouldBe(player.Sees(thrower).Require<TeamOwner>().Team);
            tin._damageDealerProxy!.DamageDealer.ShouldBe(player.Sees(thrower).Require<DamageDealer>());
        }

        var vitals = victim.Hero.Require<HitPoints>().GetModel();
        var armour = vitals.CurrentArmour.Value;
        List<int> told = [];
        match.Until(
            () =>
            {
                var hits = thrower.Hero.Require<DamageDealer>().GetSimulationOutput().DealDamageResults;
                told.AddRange(hits.Where(hit => hit.ShowDamageNumbers).Select(hit => hit.DamageDealt));
                return told.Count > 0;
            },
            seconds: 5
        );

        told.ShouldBe([armour - vitals.CurrentArmour.Value], "who threw it is told what it has done");
        match.Pass(0.3f);
        thrower.Sees(victim).Require<HitPoints>().GetModel().CurrentArmour.Value.ShouldBe(vitals.CurrentArmour.Value);

        thrower.Hold(InputActionId.Action.Special, 1);
        match.Pass(4);
        thrower.Hold(InputActionId.Action.Special, 1);
        thrower.State.ShouldBe(CharacterState.Ready, "he has none left");
        match.Pass(0.5f);
        match.Host.All<SpawnAndApplyLevelOnTrigger>().ShouldBeEmpty();
        AbilitiesOf(thrower)._throwableCasterPresenter._quantityRemainingText.Value.ShouldBe("0");
    }

    [Fact]
    public void A_flash_whites_out_the_screen_of_him_who_looks_at_it()
    {
        using var match = TestMatch.Start("OrionDeathMatch", players: 2, new() { Line = new(Delay: 0.06, Loss: 0.05) });
        var (victim, thrower) = (match.Player(2), match.Host);
        match.Equip(thrower, "Tavrin", "FlashTin");
        match.Place(victim, new(4, 0.35f, -2.5f));
        match.Place(thrower, new(-4, 0.35f, -2.5f));
        victim.LookAt(thrower);
        thrower.LookAt(new Vector3(0, 0.35f, -2.5f));
        thrower.Hold(InputActionId.Action.Special, 1);
        thrower.LookAt(thrower.Position - Vector3.UnitX * 3);

        match.Until(() => WhiteOf(victim) > 0.9f, seconds: 5);
        WhiteOf(thrower).ShouldBeLessThan(WhiteOf(victim));
        match.Until(() => WhiteOf(victim) == 0, seconds: 10);

        static float WhiteOf(MatchPlayer player) => AbilitiesOf(player)._flashEffect._flashEffectImage.Alpha;
    }

    private static AbilitiesView AbilitiesOf(MatchPlayer player) =>
        player.Scope.Resolve<HUDCharacterPresenter>().SceneObject.Require<AbilitiesView>();
}
