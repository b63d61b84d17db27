using Engine.Audio;
using Engine.Content;
using Engine.Injection;
using Engine.Net;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Match;

namespace RadazUvodarIderezi.Scripts.Heist;

/// <summary>Rings a bell for a while, and makes the heist a loud one for good.</summary>
public sealed class RingAlarmOnTrigger : SimulationBehaviour, ITriggerable
{
    /// <summary>The sound of the bell, which loops.</summary>
    [Serialized]
    internal AudioSource _bell = null!;

    [Serialized]
    internal float _seconds;

    [Inject]
    private Locator<MatchMode> _matchModeLocator = null!;

    public void Trigger()
    {
        _bell.Play();
        _bell.SetScheduledEndTime(Application.Audio.Time + _seconds);
        if (HasStateAuthority && _matchModeLocator.TryGetInstance(out var mode))
        {
            mode.SceneObject.Require<GlobalHeistAlertness>().LoudMode = true;
        }
    }
}
