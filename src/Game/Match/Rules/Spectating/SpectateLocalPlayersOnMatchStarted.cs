using Engine.Net;
using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace RadazUvodarIderezi.Scripts.Match;

/// <summary>Whoever has looked around while he waited sees through his own eyes when play begins.</summary>
public sealed class SpectateLocalPlayersOnMatchStarted : SimulationBehaviour, IMatchStateChangedHandler
{
    public void OnMatchStateChanged(MatchMode.State oldState, MatchMode.State newState)
    {
        if (newState != MatchMode.State.InProgress)
        {
            return;
        }

        foreach (var spectatable in Runner.GetAllBehaviours(new List<Spectatable>()))
        {
            if (spectatable.HasInputAuthority)
            {
                spectatable.Spectate();
            }
        }
    }
}
