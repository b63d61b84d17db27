using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Heist;
using RadazUvodarIderezi.Scripts.Presentation;
using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace Game.Tests.Heist;

public sealed class FindableTests
{
    [Fact]
    public void Jewels_stand_out_once_a_player_has_looked_at_them_from_near_by()
    {
        using var match = TestMatch.Start("TutorialMatch");
        var player = match.Host;
        var jewels = player.All<Findable>()[0];
        match.Pass(2);
        player.All<Findable>().ShouldAllBe(each => !each.Found);

        var spot = new SceneObject("Spot").Transform;
        spot.Position = jewels.Transform.Position + new Vector3(0, -0.5f, -0.9f);
        player.Hero.Require<CharacterMovement>().Teleport(spot);
        match.Step(2);
        player.LookAt(jewels.Transform.Position);
        match.Pass(2);

        jewels.Found.ShouldBeTrue();
        ((IOutlineSource)jewels).OutlineFacts.ShouldBe(OutlineFacts.Found | OutlineFacts.BonusLoot);
    }
}
