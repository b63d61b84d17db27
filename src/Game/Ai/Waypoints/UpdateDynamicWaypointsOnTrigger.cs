/*
 * Switches the dynamic waypoints around a point on or off, some time after being triggered. Start
 * registers the radius with the WaypointManager, which looks it up when the switch is made,
 * Trigger sets the time at which it is due, and Tick carries it out where this object has state
 * authority.
 */
using Engine.Content;
using Engine.Injection;
using Engine.Net;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Heist;

namespace RadazUvodarIderezi.Scripts.Ai;

/// <summary>Opens or closes part of the guards' rounds a while after it is triggered.</summary>
public sealed class UpdateDynamicWaypointsOnTrigger : SimulationBehaviour, ITriggerable
{
    private const float Never = -1;

    [Serialized]
    internal float _delay;

    [Serialized]
    internal float _triggerRadius = 1;

    [Serialized]
    internal bool _enableWaypoints;

    [Inject]
    private WaypointManager _waypointManager = null!;

    private float _timeToUpdate = Never;

    /// <summary>In place of where it stands itself.</summary>
    [field: Serialized]
    public Transform? RadiusOriginOverride { get; init; }

    internal Vector3 Origin => (RadiusOriginOverride ?? Transform).Position;

    /// <summary>
    /// Triggering again before the time has come starts the delay anew.
    /// </summary>
    public void Trigger() => _timeToUpdate = Runner.SimulationTime + _delay;

    protected override void Start() => _waypointManager.AddWaypointTrigger(this, _triggerRadius);

    protected override void Tick()
    {
        if (HasStateAuthority && _timeToUpdate != Never && Runner.SimulationTime >= _timeToUpdate)
        {
            // Cleared so that one trigger switches the waypoints once and not on each later tick.
            _timeToUpdate = Never;
            _waypointManager.DynamicWaypointToggled(this, _enableWaypoints);
        }
    }
}
