using Engine.Injection;
using RadazUvodarIderezi.Scripts.Heist;
using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace RadazUvodarIderezi.Scripts.Match;

/// <summary>The crew wins if it has done all its objectives; otherwise nobody does.</summary>
public sealed class PopulateHeistWinningTeams : ResultsRule
{
    [Inject]
    private LevelObjectiveDirector _levelObjectiveDirector = null!;

    protected override void Populate(MatchResults results)
    {
        if (_levelObjectiveDirector.CheckObjectivesComplete())
        {
            results.WinningTeams.Add(NetworkTeamId.Heisters);
        }
    }
}
