/*
 * Runs a two-player match over a delayed line, where one player throws a tin and then uses his
 * ability, and checks through an Ear on each player's application that both heard the same sounds,
 * the same number of times.
 */
using Game.Tests.Presentation;
using RadazUvodarIderezi.Scripts.Simulation;

namespace Game.Tests.Abilities;

public sealed class AbilitySoundTests
{
    [Fact]
    public void Everybody_hears_a_tin_from_its_pin_to_its_bang_and_an_ability_as_it_begins_and_ends()
    {
        using var match = TestMatch.Start("OrionDeathMatch", players: 2, new() { Line = new(Delay: 0.05) });
        var thrower = match.Player(2);
        match.Equip(thrower, "Tavrin", "ShrapnelTin");
        // ToList makes the ears now, before the pin is pulled; a lazy query would create them only
        // when first read, after the sounds.
        var ears = match.Players.Select(player => new Ear(player.Application)).ToList();

        thrower.Hold(InputActionId.Action.Special, 1);
        match.Pass(4);

        string[] story = ["GrenadePin", "Throw", "FragGrenade", "Explosion"];
        ears.ForEach(ear => story.ShouldAllBe(sound => ear.Count(sound) == 1));
        ears.ForEach(ear => ear.Count("ShrapnelTin").ShouldBeGreaterThan(0, "it strikes the floor"));

        thrower.Press(InputActionId.Action.Ability);
        match.Pass(1);
        ears.ForEach(ear => (ear.Count("HoldFast"), ear.Count("Ended")).ShouldBe((2, 0), "he says it, and it sounds"));
        match.Pass(8);
        ears.ForEach(ear => ear.Count("Ended").ShouldBe(1));
    }
}
