/*
 * Reports the match as ended while the runner lists no active players.
 */
using Engine.Net;

namespace RadazUvodarIderezi.Scripts.Match;

public sealed class NoConnectedPlayersMatchEndCondition : SimulationBehaviour, IMatchEndedCondition
{
    public bool CheckMatchEnded() => Runner.ActivePlayers.IsEmpty;
}
