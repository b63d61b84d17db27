using RadazUvodarIderezi.Scripts.Heist;
using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace Support;

/// <summary>A short cut to the yard, where three officers come one after the other.</summary>
public static class TutorialFight
{
    /// <summary>Only those come whom the objective sends, and no squads.</summary>
    public static void SkipToTheFight(this TestMatch match)
    {
        match.Host.All<SpawnPointManager>().Single().DelayedSpawnTime = float.MaxValue;
        foreach (
            var objective in match
                .Host.All<LevelObjective>()
                .OrderBy(each => each.LevelObjectiveNumber)
                .TakeWhile(each => !each.Name.StartsWith("ClearYard"))
        )
        {
            objective._eventTracker!.OnGenericGameEventTrackerValueChange(1_000_000);
        }
    }
}
