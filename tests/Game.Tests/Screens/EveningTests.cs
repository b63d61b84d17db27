/*
 * Plays the steps of an evening three times over in one running game. Each step foretells the
 * estate, and the estate must match at once and again after a refresh of the inventory.
 */
using Game.Tests.App;
using RadazUvodarIderezi.Scripts.PlayFab;

namespace Game.Tests.Screens;

public sealed class EveningTests
{
    private const int Matches = 3;

    [Fact]
    public void An_evening_of_matches_safes_upgrades_and_purchases_leaves_at_each_step_what_the_services_hold()
    {
        using var game = new TestGame();
        var menus = game.AwaitMainMenu();
        var inventory = menus.Resolve<PlayFabInventoryFacade>();
        var evening = new Evening(game, menus);
        foreach (var step in Enumerable.Repeat(Evening.Steps, Matches).SelectMany(steps => steps))
        {
            // Taken before the step runs, since it is reckoned from the evening as it stands then.
            var expected = step.Expect(evening);
            step.Do(evening);
            evening.Estate.ShouldBe(expected, step.Name);
            game.Await(inventory.RefreshInventory());
            evening.Estate.ShouldBe(expected, $"{step.Name}, as the services see it");
        }
    }
}
