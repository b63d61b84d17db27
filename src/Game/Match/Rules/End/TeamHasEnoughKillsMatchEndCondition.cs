using Engine.Content;
using Engine.Net;
using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace RadazUvodarIderezi.Scripts.Match;

/// <summary>Up to a second late, and without the kills of those who have left.</summary>
public sealed class TeamHasEnoughKillsMatchEndCondition : SimulationBehaviour, IMatchEndedCondition
{
    [Serialized]
    internal int _minimumKills;

    private readonly List<TeamStats> _teams = [];

    public bool CheckMatchEnded()
    {
        _teams.Clear();
        foreach (var team in Runner.GetAllBehaviours(_teams))
        {
            if (team.GetModel().Kills.Value >= _minimumKills)
            {
                return true;
            }
        }

        return false;
    }
}
