using Engine.Behaviours;
using Engine.Content;
using Engine.Net;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;

namespace RadazUvodarIderezi.Scripts.Ai;

/// <summary>Has a character drop what he is doing for a moment when a hit goes through his armour, now and then.</summary>
public sealed class AiHitReactions : SimulationBehaviour
{
    [AutoGet]
    internal BehaviourTreeOwner _behaviourTreeOwner = null!;

    [AutoGet]
    internal AiAgent _agent = null!;

    [AutoGet]
    internal HitPoints _hitPoints = null!;

    [Serialized]
    internal float _secondsBetweenHitReactions = 15;

    [Serialized]
    internal float _secondsOfInterruption = 1;

    private double _nextTimeAllowedForReacton = -1;
    private double _timeToResume = double.MaxValue;

    protected override void Despawned() => (_nextTimeAllowedForReacton, _timeToResume) = (-1, double.MaxValue);

    protected override void Update()
    {
        if (!HasStateAuthority || !_agent.HasValidObject() || _agent.Status is not { } status)
        {
            return;
        }

        var now = Application.Clock.Time;
        if (!_behaviourTreeOwner.IsPaused && now > _nextTimeAllowedForReacton && status.HasTakenHealthDamageRecently)
        {
            _behaviourTreeOwner.Pause();
            _nextTimeAllowedForReacton = now + _secondsBetweenHitReactions;
            _timeToResume = now + _secondsOfInterruption;
        }
        // The status may be a tick old, and would wake one who has just died.
        else if (_behaviourTreeOwner.IsPaused && now > _timeToResume && _hitPoints.IsAliveAndNotDowned)
        {
            _behaviourTreeOwner.Resume();
            _timeToResume = double.MaxValue;
        }
    }
}
