using Engine.Content;
using Engine.Net;
using RadazUvodarIderezi.Scripts.Core;

namespace RadazUvodarIderezi.Scripts.Heist;

/// <summary>
/// Makes the objective beside it count the seconds for which it has been the current one. A game event that it is told of
/// ends the rest of them.
/// </summary>
public sealed partial class LevelObjectiveTimer : NetworkBehaviour, IHandleNetworkValueChanges
{
    [AutoGet]
    internal LevelObjective _levelObjective = null!;

    private Throttler _throttler = new(period: 1);

    [Networked(nameof(OnSecondPassed))]
    public partial int NumberOfSecondsPast { get; private set; }

    public void OnNetworkValueChanged(NetworkedGenericGameEventTracker tracker)
    {
        if (HasStateAuthority && _levelObjective.Active)
        {
            NumberOfSecondsPast = _levelObjective.GetModel().AmountToComplete.Value;
        }
    }

    protected override void Spawned() => _throttler.Reset();

    protected override void Tick()
    {
        if (HasStateAuthority && _levelObjective.Active && _throttler.TryTick(Runner.DeltaTime))
        {
            NumberOfSecondsPast++;
        }
    }

    private void OnSecondPassed() => _levelObjective.UpdateTimer(NumberOfSecondsPast);
}
