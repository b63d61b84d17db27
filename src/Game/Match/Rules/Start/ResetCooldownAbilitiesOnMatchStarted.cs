/*
 * On the change to InProgress, gathers the runner's ClassAbilityCaster behaviours into a fresh
 * list and starts the cooldown of each; other state changes do nothing.
 */
using Engine.Net;
using RadazUvodarIderezi.Scripts.Simulation.Stats;

namespace RadazUvodarIderezi.Scripts.Match;

/// <summary>Lets no class ability be ready when play begins.</summary>
public sealed class ResetCooldownAbilitiesOnMatchStarted : SimulationBehaviour, IMatchStateChangedHandler
{
    public void OnMatchStateChanged(MatchMode.State oldState, MatchMode.State newState)
    {
        if (newState == MatchMode.State.InProgress)
        {
            Runner.GetAllBehaviours(new List<ClassAbilityCaster>()).ForEach(static caster => caster.StartCoolDown());
        }
    }
}
