using Engine.Async;
using Engine.Content;
using Engine.Injection;
using Engine.Net;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Match;

namespace RadazUvodarIderezi.Scripts.Heist;

/// <summary>An alarm: the whole house is alerted at once.</summary>
public sealed class SoundAlarmOnTrigger : SimulationBehaviour, ITriggerable
{
    [AutoGet]
    internal AlertMessage _alertMessage = null!;

    [Inject]
    private Locator<MatchMode> _matchModeLocator = null!;

    private GlobalHeistAlertness? _globalHeistAlertness;

    public void Trigger()
    {
        if (this.HasValidObject() && HasStateAuthority)
        {
            _globalHeistAlertness?.AlertEveryone(_alertMessage, Transform.Position);
        }
    }

    protected override void Spawned() => FindAlertnessAsync().Forget();

    private async Task FindAlertnessAsync() =>
        _globalHeistAlertness = (await _matchModeLocator.ToTask()).SceneObject.Get<GlobalHeistAlertness>();
}
