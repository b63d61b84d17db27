using RadazUvodarIderezi.Scripts.App;
using RadazUvodarIderezi.Scripts.Heist;
using RadazUvodarIderezi.Scripts.Lobby;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;
using RadazUvodarIderezi.Scripts.UI;

namespace Game.Tests.Matches;

public sealed class TutorialEndTests
{
    [Theory]
    [InlineData(MatchOutcome.Victory, 3000, 1)]
    [InlineData(MatchOutcome.Defeat, 0, 0)]
    public void The_tutorial_ends_with_its_objectives_or_a_death_and_is_then_behind_the_player(MatchOutcome outcome, int cash, int safes)
    {
        using var match = TestMatch.Start("TutorialMatch");
        var player = match.Host;
        player.Global.Resolve<GlobalModel>().TutorialMilestoneState.CompletedMilestones.Clear();
        var (cashBefore, safesBefore) = (match.CashOf(player), Safes());
        match.Pass(5);
        match.Mode.CurrentState.ShouldBe(MatchMode.State.InProgress);

        if (outcome == MatchOutcome.Victory)
        {
            player.All<LevelObjective>().ForEach(objective => objective.SceneObject.Require<NetworkedGenericGameEventTracker>().OnGenericGameEventTrackerValueChange(1000));
        }
        else
        {
            player.Hero.Require<HitPoints>().Suicide();
        }

        match.AwaitEnd()[0].LocalPlayerMatchOutcome.ShouldBe(outcome);
        (match.CashOf(player) - cashBefore, Safes() - safesBefore).ShouldBe((cash, safes));
        var milestone = player.Global.Resolve<GlobalAssetReferences>().TutorialHeistMilestone;
        player.Global.Resolve<TutorialMilestoneFacade>().IsCompleted(milestone).ShouldBeTrue();

        int Safes() => match.InventoryOf(player).Inventory.Count(item => item.ItemId == "PvE_WestEnd_Easy");
    }
}
