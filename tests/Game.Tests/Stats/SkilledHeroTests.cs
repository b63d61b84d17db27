/*
 * Checks that skills chosen in a loadout change the hero's armour and reserve ammunition, and that
 * both fall back once a loadout without skills replaces it.
 */
using Engine.Content;
using Game.Tests.Teams;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Loadouts;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Scripts.Simulation.Stats;

namespace Game.Tests.Stats;

public sealed class SkilledHeroTests
{
    [Fact]
    public void Skills_reach_the_body_and_the_ammunition_and_leave_with_the_loadout()
    {
        const ulong thickCoat = 1 << 0,
            deepPockets = 1 << 4;
        // The carrier is a bare object with a Loadout and a StatRegistry, so the numbers come from
        // the blueprint and not from a full hero.
        using var match = new Proving();
        var template = Networked.Template("Carrier", new Loadout(), new StatRegistry());
        match.Templates.Add(template.SceneObject.FinishEditing().Require<Loadout>());
        match.Open((3, 1));
        var (scope, loadout) = (match.Host.Scope, match.Host.Runner.Spawn(template)!);
        var tavrin = new LoadoutModel();
        tavrin.Copy(scope.Resolve<AILoadoutPresets>().AIPresets[0]);
        loadout.Respawn();

        With(skills: thickCoat | deepPockets, aced: thickCoat).ShouldBe((76, 159));
        With(skills: 0, aced: 0).ShouldBe((60, 150));

        (int Armour, int Rounds) With(ulong skills, ulong aced)
        {
            // Skills are bits of the first flag block, here bits 0 and 4. The same model is
            // rewritten on both calls, so the flags must be set before the blueprint is built, and
            // two steps pass before the results are read.
            tavrin.CharacterLoadout.Skills.SetFirstBlockFlagValue(skills);
            tavrin.CharacterLoadout.AcedSkills.SetFirstBlockFlagValue(aced);
            loadout.SetLoadoutBlueprint(tavrin.ToLoadoutBlueprint(scope.Resolve<AssetLookup>()));
            match.Step(2);
            loadout.SceneObject.Require<StatRegistry>().TryGetHitPointStats(out var body);
            return (body.MaxArmour, loadout.AmmoInInventory);
        }
    }
}
