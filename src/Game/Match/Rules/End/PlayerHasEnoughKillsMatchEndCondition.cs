/*
 * Reports the match as ended once a single damage dealer has the minimum of kills. Dealers are not
 * added up: with a minimum of 10, kills of 6 and 5 do not end it.
 */
using Engine.Content;
using Engine.Net;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;

namespace RadazUvodarIderezi.Scripts.Match;

public sealed class PlayerHasEnoughKillsMatchEndCondition : SimulationBehaviour, IMatchEndedCondition
{
    [Serialized]
    internal int _minimumKills;

    private readonly List<DamageDealer> _dealers = [];

    public bool CheckMatchEnded()
    {
        _dealers.Clear();
        foreach (var dealer in Runner.GetAllBehaviours(_dealers))
        {
            if (dealer.NumKills >= _minimumKills)
            {
                return true;
            }
        }

        return false;
    }
}
