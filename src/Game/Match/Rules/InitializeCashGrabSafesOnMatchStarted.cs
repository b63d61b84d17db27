/*
 * Gives the same starting value, counted in thousands, to the cash-grab safes that the runner
 * finds at the moment the match turns to InProgress; 1500 means 1.5 million. A safe spawned later
 * is not filled here.
 */
using Engine.Content;
using Engine.Net;
using RadazUvodarIderezi.Scripts.Heist;

namespace RadazUvodarIderezi.Scripts.Match;

/// <summary>Fills all safes alike as the play begins.</summary>
public sealed class InitializeCashGrabSafesOnMatchStarted : SimulationBehaviour, IMatchStateChangedHandler
{
    [Serialized]
    internal float _startingCashValueInThousands = 1500;

    public void OnMatchStateChanged(MatchMode.State oldState, MatchMode.State newState)
    {
        if (newState == MatchMode.State.InProgress)
        {
            Runner
                .GetAllBehaviours(new List<CashGrabSafe>())
                .ForEach(safe => safe.Initialize(_startingCashValueInThousands));
        }
    }
}
