using Engine.Content;
using Engine.Injection;
using Engine.Net;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Heist;

namespace RadazUvodarIderezi.Scripts.Match;

/// <summary>Fires on the authority as soon as the match is in progress: for what has happened before anybody came.</summary>
public sealed class TriggerOnMatchStart : SimulationBehaviour
{
    [AutoGet]
    internal TriggerBehaviour _triggerBehaviour = null!;

    [Inject]
    private Locator<MatchMode> _matchModeLocator = null!;

    protected override void Tick()
    {
        if (
            HasStateAuthority
            && !_triggerBehaviour.Triggered
            && _matchModeLocator.TryGetInstance(out var mode)
            && mode.CurrentState == MatchMode.State.InProgress
        )
        {
            _triggerBehaviour.Trigger();
        }
    }
}
