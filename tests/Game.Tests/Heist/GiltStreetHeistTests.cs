using Engine.Net;
using Engine.Rendering;
using Game.Tests.Ai;
using Game.Tests.Matches;
using RadazUvodarIderezi.Scripts.Heist;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Shared.Progression;
using static RadazUvodarIderezi.Scripts.Simulation.InputActionId.Action;

namespace Game.Tests.Heist;

public sealed class GiltStreetHeistTests
{
    [Fact]
    public void The_main_switch_leaves_only_the_showcases_lit_and_opens_them()
    {
        using var match = TestMatch.Gather("GiltStreetHeist", options: new() { Difficulty = Difficulty.Easy });
        match.OpenContracts(match.Host);
        match.Launch();
        var player = match.Host;
        player.All<HeistAlertnessIndicator>().ForEach(one => player.Runner.Despawn(one.Object));
        var tiara = player.All<LootItem>().Single(loot => loot.Name.StartsWith("Tiara"));
        var reach = tiara.SceneObject.Require<HitboxRoot>();
        reach.IsHitboxActive(reach.Hitboxes[0]).ShouldBeFalse();

        match.Put(player, new(7.2f, -3.5f, 14.6f));
        match.Pass(0.5f);
        player.LookAt(new Vector3(7.4f, -2.2f, 15.7f));
        match.Until(() => player.Game.Screen.ShownTexts.Contains("Pull the lever"), seconds: 5);
        player.Hold(InteractUp, 1.5f);
        match.Pass(1);

        reach.IsHitboxActive(reach.Hitboxes[0]).ShouldBeTrue();
        player.Application.Scenes.FindAll<LevelLighting>().ShouldHaveSingleItem().Name.ShouldBe("Blackout");
    }
}
