using Engine;
using RadazUvodarIderezi.Shared.Progression;

namespace RadazUvodarIderezi.Scripts.Ai;

/// <summary>Chooses the waypoints of a match, and switches some of them during it.</summary>
public sealed class WaypointManager(GuardpointController guardpointController)
{
    private readonly Application _application = Application.Current;
    private readonly List<Waypoint> _activeWaypoints = [];
    private readonly List<Waypoint> _dynamicWaypoints = [];
    private readonly Dictionary<UpdateDynamicWaypointsOnTrigger, float> _triggers = [];

    public IReadOnlyList<Waypoint> ActiveWaypoints => _activeWaypoints;

    /// <summary>Looks for them in the level anew, and switches off those of other difficulties.</summary>
    public Task InitializeActiveWaypoints(Difficulty difficulty)
    {
        _activeWaypoints.Clear();
        _dynamicWaypoints.Clear();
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

    /// <summary>From now on the trigger switches the dynamic waypoints within so many metres. It may come before they do.</summary>
    public void AddWaypointTrigger(UpdateDynamicWaypointsOnTrigger trigger, float radius) =>
        _triggers[trigger] = radius;

    public void DynamicWaypointToggled(UpdateDynamicWaypointsOnTrigger trigger, bool enable)
    {
        foreach (var waypoint in _dynamicWaypoints)
        {
            if (Vector3.Distance(waypoint.Transform.Position, trigger.Origin) <= _triggers[trigger])
            {
                waypoint.ToggleActiveForUse(enable);
            }
        }
    }
}
