using Content.Levels;
using RadazUvodarIderezi.Scripts.Heist;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.Simulation;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;

namespace Game.Tests.Heist;

public sealed class TutorialStoryTests
{
    [Fact]
    public void A_newcomer_who_walks_through_the_shop_is_led_from_objective_to_objective_until_the_match_is_over()
    {
        using var match = TestMatch.Start("Tutorial");
        var (player, story) = (match.Host, match.Host.Scope.Resolve<LevelObjectiveDirector>().GetModel());
        ShouldBeAsked("OBJECTIVE_LOOK_AT_STRONGROOM");

        player.WalkTo(Content.Levels.Tutorial.Plan.Thing("look").At);
        ShouldBeAsked("OBJECTIVE_GET_BEHIND_COUNTER");

        player.WalkTo(new Vector3(7, 0.3f, 6.8f));
        ShouldBeAsked("OBJECTIVE_OPEN_OFFICE");

        player
            .WalkTo(new Vector3(8.8f, 0.3f, 7.1f))
            .LookAt(
                player
                    .All<Breakable>()
                    .MinBy(each => Vector3.Distance(each.Transform.Position, player.Position))!
                    .Transform.Position
            );
        player.Hold(InputActionId.Action.Fire, 0.4f).Hold(InputActionId.Action.Fire, 0.4f);
        ShouldBeAsked("OBJECTIVE_OPEN_YARD");

        Open("packing door", from: new(1.6f, 0.3f, 7.4f));
        Open("yard door", from: new(4.6f, 0.3f, 14));
        ShouldBeAsked("OBJECTIVE_CLEAR_YARD");

        player.WalkTo(new Vector3(4.6f, 0.15f, 16.8f)).ShootOfficers(3);
        ShouldBeAsked("OBJECTIVE_GET_TO_VAN");

        player.WalkTo(new Vector3(2, 0.15f, 18.4f));
        match.Until(() => match.Mode.CurrentState == MatchMode.State.DisplayingResults, seconds: 5);
        match.Until(() => !player.IsLaunched);

        void Open(string door, Vector3 from)
        {
            player
                .WalkTo(from)
                .LookAt(Content.Levels.Tutorial.Plan.Opening(door).Sill.Position + new Vector3(0.2f, 1.2f, 0));
            match.Pass(0.2f);
            player.Hold(InputActionId.Action.InteractUp, 0.5f);
            match.Pass(1.5f);
        }

        void ShouldBeAsked(string text)
        {
            match.Pass(0.2f);
            story.CurrentLevelObjective.Value!.Description.Value.ShouldBe(text);
        }
    }
}
