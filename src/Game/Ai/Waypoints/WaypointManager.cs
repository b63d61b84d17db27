using Engine;
using RadazUvodarIderezi.Shared.Progression;

namespace RadazUvodarIderezi.Scripts.Ai;

/// <summary>Chooses the waypoints of a match, and switches some of them during it.</summary>
public sealed class WaypointManager(GuardpointController guardpointController)
{
    private readonly Application _application = Application.Current;
    private readonly List<Waypoint> _activeWaypoints = [];
    private readonly List<Waypoint> _dynamicWaypoints = [];
    private readonly Dictionary<UpdateDynamicWaypointsOnTrigger, List<Waypoint>> _triggerCache = [];

    public IReadOnlyList<Waypoint> ActiveWaypoints => _activeWaypoints;

    public Task InitializeActiveWaypoints(Difficulty difficulty)
    {
        foreach (var waypoint in _application.Scenes.FindAll<Waypoint>())
        {
            if (waypoint.SceneObject.GetInParents<WaypointParent>()?.IsUsedOn(difficulty) == false)
            {
                waypoint.SceneObject.IsActive = false;
                continue;
            }

            _activeWaypoints.Add(waypoint);
            if (waypoint.IsDynamic)
            {
                _dynamicWaypoints.Add(waypoint);
            }
        }

        guardpointController.OnWaypointsInitialized(_activeWaypoints);
        return Task.CompletedTask;
    }

    /// <summary>Has a trigger switch the dynamic waypoints that are near it by now.</summary>
    public void AddWaypointTrigger(UpdateDynamicWaypointsOnTrigger trigger, float radius) =>
        _triggerCache[trigger] = _dynamicWaypoints.FindAll(waypoint =>
            Vector3.Distance(waypoint.Transform.Position, trigger.Origin) <= radius
        );

    public void DynamicWaypointToggled(UpdateDynamicWaypointsOnTrigger trigger, bool enable) =>
        _triggerCache[trigger].ForEach(waypoint => waypoint.ToggleActiveForUse(enable));
}
