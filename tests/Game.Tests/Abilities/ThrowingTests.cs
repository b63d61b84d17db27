using RadazUvodarIderezi.Scripts.Simulation;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;
using RadazUvodarIderezi.Scripts.Simulation.Stats;

namespace Game.Tests.Abilities;

public sealed class ThrowingTests
{
    private static readonly TestMatchOptions PoorLine = new() { Line = new(Delay: 0.06, Loss: 0.05) };

    [Fact]
    public void At_120_ms_a_grenade_flies_where_its_arc_was_and_all_agree_on_whom_it_hurt()
    {
        using var match = TestMatch.Start("OrionDeathMatch", players: 2, PoorLine);
        var (victim, thrower) = (match.Host, match.Player(2));
        match.Carry(thrower, "Tavrin", "ShrapnelTin");
        match.Place(victim, new(0, 0.35f, 5));
        match.Place(thrower, new(0, 0.35f, -3));
        thrower.LookAt(victim.Position);
        var vitals = victim.Hero.Require<HitPoints>().GetModel();
        var armour = vitals.CurrentArmour.Value;
        List<int> told = [];

        thrower.Hold(InputActionId.Action.Special, 1);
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
        thrower.Hero.Require<ThrowableAbilityCaster>().UsesLeft.ShouldBe(1);
        thrower.State.ShouldBe(CharacterState.Ready);
    }
}
