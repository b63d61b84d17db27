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
    public void The_tutorial_ends_with_its_objectives_or_a_death_and_is_then_behind_the_player(
        MatchOutcome outcome,
        int cash,
        int safes
    )
    {
        using var match = TestMatch.Start("TutorialMatch");
        var player = match.Host;
        player.Global.Resolve<GlobalModel>().TutorialMilestoneState.CompletedMilestones.Clear();
        var (cashBefore, safesBefore) = (match.CashOf(player), Safes());
        match.Pass(5);
        match.Mode.CurrentState.ShouldBe(MatchMode.State.InProgress);

        if (outcome == MatchOutcome.Victory)
        {
            Complete(player.All<LevelObjective>());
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

    [Theory]
    [InlineData(false, 1)]
    [InlineData(true, 3)]
    public void Overtime_is_given_once_and_only_on_the_last_objective(bool isOnTheLast, int seconds)
    {
        using var match = TestMatch.Start("TutorialMatch");
        var timer = match.Rule<MatchTimer>();
        var objectives = match.Host.All<LevelObjective>().OrderBy(each => each.LevelObjectiveNumber).ToList();
        var left = isOnTheLast ? 1 : 2;
        Complete(objectives.SkipLast(left));
        match.Until(() => objectives[^left].IsCurrentObjective.Value, seconds: 5);
        (timer.CurrentTime, timer._limit, timer._overtimeSeconds) = (0, 1, 2);

        match.Until(() => match.Mode.CurrentState == MatchMode.State.DisplayingResults, seconds: 10);

        (timer.CurrentTime, timer.GetSimulationOutput().OvertimeActivated).ShouldBe((seconds, isOnTheLast));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_heist_with_assaults_is_not_stealthy_even_if_nobody_raised_the_alarm(bool hasAssaults)
    {
        using var match = TestMatch.Start("TutorialMatch");
        match.Rule<PhaseManager>().LoudModeStarted = hasAssaults;
        match.Host.All<SoundAlarmOnTrigger>().Single().SceneObject.Require<TriggerOnObjectiveComplete>()._triggerDelay =
            1000;

        Complete(match.Host.All<LevelObjective>());

        match.AwaitEnd()[0].MatchResults.StealthCompletion.ShouldBe(!hasAssaults);
    }

    /// <summary>The last one, in which the van drives off, only takes its time.</summary>
    private static void Complete(IEnumerable<LevelObjective> objectives)
    {
        foreach (var objective in objectives)
        {
            objective._eventTracker?.OnGenericGameEventTrackerValueChange(1000);
        }
    }
}
