using Engine.Content;
using Engine.Scenes;
using Game.Tests.Teams;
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

    [Fact]
    public void What_an_objective_needs_gives_itself_away_when_nobody_has_found_it_in_time()
    {
        using var match = new Proving();
        var template = Networked.Template(
            "Key",
            new Findable { _revealDelayEasyDifficulty = 4, _revealDelayNonEasyDifficulty = 4 },
            [new ObjectiveOutline { _activeObjectiveIntegers = [0] }]
        );
        template.SceneObject.FinishEditing();
        match.Templates.Add(template);
        match.Open((3, 1));
        var key = match.Host.Runner.Spawn(template, new Vector3(50, 0, 0))!;

        match.Pass(3.5f);
        Facts().ShouldBe(OutlineFacts.None);
        match.Pass(1);
        Facts().ShouldBe(OutlineFacts.Found);

        OutlineFacts Facts() =>
            key.SceneObject.GetAll<IOutlineSource>().Aggregate(OutlineFacts.None, (all, one) => all | one.OutlineFacts);
    }
}
