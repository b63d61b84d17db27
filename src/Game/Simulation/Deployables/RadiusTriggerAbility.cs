/*
 * Goes from waiting to a countdown by means of _triggerTime alone. While that is NotSet, Tick runs
 * the base scan; a Find that meets the wanted team type sets the time, after which Tick no longer
 * scans and calls the TriggerBehaviour when the time has come.
 */
using Engine.Content;
using Engine.Net;
using RadazUvodarIderezi.Scripts.Heist;
using RadazUvodarIderezi.Scripts.Presentation;
using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace RadazUvodarIderezi.Scripts.Simulation.Stats;

/// <summary>Goes off once, a moment after the first of those whom it waits for has come near.</summary>
public sealed class RadiusTriggerAbility : DeployableScanner
{
    private const float NotSet = -1;

    [AutoGet]
    internal TriggerBehaviour _triggerBehaviour = null!;

    [AutoGet]
    internal NoticeSound _noticeSound = null!;

    /// <summary>Seconds.</summary>
    [Serialized]
    internal float _triggerDelay = 0.5f;

    [Serialized]
    internal TeamType _targetTeamType;

    private float _triggerTime = NotSet;

    protected override void Spawned()
    {
        base.Spawned();
        // Without this, an object that spawns again would keep its old time and skip the scan.
        _triggerTime = NotSet;
    }

    protected override void Tick()
    {
        if (_triggerTime == NotSet)
        {
            base.Tick();
        }
        else if (Runner.SimulationTime >= _triggerTime)
        {
            _triggerBehaviour.Trigger();
        }
    }

    protected override bool Find(HitboxRoot found, NetworkTeamId team)
    {
        if (NetworkTeamId.IsValidTeamType(_targetTeamType, _teamOwner.Team, team))
        {
            // Found at 12 s with a delay of 0.5 s, it goes off in the first tick at or after 12.5
            // s.
            _triggerTime = Runner.SimulationTime + _triggerDelay;
            _noticeSound.Noticed++;
        }

        return _triggerTime == NotSet;
    }
}
