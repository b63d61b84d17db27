/*
 * Decides where each guard goes next and remembers the route he took. GetNextWaypointForGuard
 * picks the nearest reachable waypoint first and later draws a path from the last one on his
 * route; Reserve claims the choice and records it. After a later pick UpdateSubZoneInfo may mark
 * him for another part of the level, GetForcedWaypointForAgent then hands out that target, and
 * UnregisterForcedAgent ends the journey. OnWaypointsInitialized has to supply the waypoints, and
 * AddAgent the guard, before he asks for one.
 */
using Engine;

namespace RadazUvodarIderezi.Scripts.Ai;

/// <summary>
/// Leads the guards round the waypoints. One who has seen all of his part of the level is sent to a part where nobody
/// has been of late.
/// </summary>
public sealed class GuardpointController
{
    public enum GuardAction
    {
        StopAndLook = 0,
        WalkThrough = 1,
        Stationary = 2,
    }

    private const int LongestRoute = 10;
    private const int Forgotten = 5;

    private readonly Application _application = Application.Current;
    private readonly List<Waypoint> _waypoints = [];
    private readonly List<AiAgent> _guardAgents = [];
    /// <summary>
    /// Oldest first. The last entry is the waypoint he has or last had, and the next one is drawn
    /// from there.
    /// </summary>
    private readonly Dictionary<AiAgent, List<Waypoint>> _visitedWaypoints = [];
    private readonly Dictionary<int, SubZoneInfo> _subZoneInfoLookup = [];
    /// <summary>
    /// The target of each guard who is being sent. UpdateSubZoneInfo adds an entry as it sets the
    /// flag on the target's part, and UnregisterForcedAgent undoes both.
    /// </summary>
    private readonly Dictionary<AiAgent, Waypoint> _forcedAgents = [];
    private readonly ReachableGround _reach = new();

    /// <summary>Of a guard who comes back, the route is kept.</summary>
    public void AddAgent(AiAgent agent)
    {
        _guardAgents.Add(agent);
        // The capacity of 11 is the most that Reserve lets a route hold, so the list need not
        // grow.
        _visitedWaypoints.TryAdd(agent, new(LongestRoute + 1));
    }

    public void RemoveAgent(AiAgent agent)
    {
        _guardAgents.Remove(agent);
        UnregisterForcedAgent(agent);
        // The last waypoint on his route may have been released and taken by another guard since,
        // and must not be taken from that one.
        if (GetLastVisitedWaypointForGuard(agent) is { } waypoint && waypoint.AttractedGuardAgent == agent)
        {
            waypoint.RepulseGuardAgent();
        }
    }

    /// <summary>His body may come back as somebody else, who begins a round of his own.</summary>
    public void ForgetAgent(AiAgent agent)
    {
        // Comes first because it needs the route to find the waypoint that he still holds.
        RemoveAgent(agent);
        _visitedWaypoints.Remove(agent);
    }

    public void OnWaypointsInitialized(IReadOnlyList<Waypoint> activeWaypoints)
    {
        // Both are emptied first, so that a second call neither doubles the waypoints nor throws
        // on a zone that is already in the lookup.
        _waypoints.Clear();
        _subZoneInfoLookup.Clear();
        _waypoints.AddRange(activeWaypoints);
        foreach (var zone in activeWaypoints.GroupBy(static waypoint => waypoint.SubZoneId))
        {
            _subZoneInfoLookup.Add(zone.Key, new([.. zone]));
        }
    }

    public List<Waypoint>? GetVisitedWaypointsForGuard(AiAgent agent) => _visitedWaypoints.GetValueOrDefault(agent);

    public Waypoint? GetLastVisitedWaypointForGuard(AiAgent agent) =>
        GetVisitedWaypointsForGuard(agent) is [.., var last] ? last : null;

    /// <summary>The nearest one to begin with, and then from neighbour to neighbour. Null if there is none for him now.</summary>
    public Waypoint? GetNextWaypointForGuard(AiAgent agent)
    {
        if (GetLastVisitedWaypointForGuard(agent) is not { } current)
        {
            // If nothing is free and reachable this is null. Reserve then adds nothing to the
            // route, and the next call searches for the nearest again.
            var first = GetSpawnWaypoint(agent);
            Reserve(first, agent);
            return first;
        }

        // Where there are no neighbours he stays. While he still holds the waypoint, Reserve is
        // refused and the route does not grow.
        var destination = current.HasNoNeighbours ? current : GetPathlineDestination(agent, current);
        if (destination is not null)
        {
            Reserve(destination, agent);
            UpdateSubZoneInfo(agent, destination);
        }

        return destination;
    }

    public GuardAction GetGuardAction(Waypoint waypoint)
    {
        var (isKnot, isStop) = (
            waypoint.WaypointType.HasFlag(Waypoint.Type.Knot),
            waypoint.WaypointType.HasFlag(Waypoint.Type.Stop)
        );
        // The two flags can be set together. With neither of them, or with nowhere to go on to, he
        // stays put.
        if (waypoint.HasNoNeighbours || !(isKnot || isStop))
        {
            return GuardAction.Stationary;
        }

        // A Knot alone is walked through and a Stop alone is looked from; the random draw is made
        // only when both are set.
        return isKnot && (!isStop || _application.Random.Range(0, 2) == 0)
            ? GuardAction.WalkThrough
            : GuardAction.StopAndLook;
    }

    /// <summary>Whether he is on his way to another part of the level.</summary>
    public bool IsAgentForced(AiAgent agent) => _forcedAgents.ContainsKey(agent);

    public Waypoint? GetForcedWaypointForAgent(AiAgent agent)
    {
        if (_forcedAgents.TryGetValue(agent, out var waypoint))
        {
            // May be called repeatedly: once he holds the waypoint, the reservation is refused and
            // his route stays as it is.
            Reserve(waypoint, agent);
        }

        return waypoint;
    }

    /// <summary>He has arrived.</summary>
    public void UnregisterForcedAgent(AiAgent agent)
    {
        // Does nothing for a guard who is not being sent, so RemoveAgent and TurnBack can call it
        // without asking first.
        if (_forcedAgents.Remove(agent, out var waypoint))
        {
            _subZoneInfoLookup[waypoint.SubZoneId].HasForcedGuardOnRoute = false;
        }
    }

    /// <summary>He cannot get to the waypoint that he has, and goes on from where he was before.</summary>
    public void TurnBack(AiAgent agent)
    {
        UnregisterForcedAgent(agent);
        if (GetVisitedWaypointsForGuard(agent) is [.., var last] route && last.AttractedGuardAgent == agent)
        {
            last.RepulseGuardAgent();
            // Makes the waypoint before it the last again, from which the next path is drawn. If
            // the route is now empty, the next search starts from where he stands.
            route.RemoveAt(route.Count - 1);
        }
    }

    private Waypoint? GetSpawnWaypoint(AiAgent agent)
    {
        _reach.Survey(agent);
        var (nearest, least, place) = (default(Waypoint), float.MaxValue, agent.Transform.Position);
        foreach (var waypoint in _waypoints)
        {
            var distance = Vector3.DistanceSquared(waypoint.Transform.Position, place);
            // Squared distances order the waypoints just as true ones would. The reach is asked
            // last, only for a free waypoint nearer than the best so far.
            if (waypoint.AvailableForAI && distance < least && _reach.Contains(agent, waypoint.Transform.Position))
            {
                (nearest, least) = (waypoint, distance);
            }
        }

        return nearest;
    }

    private Waypoint? GetPathlineDestination(AiAgent agent, Waypoint current)
    {
        var mayLeave = agent.AiConfigAsset.AiConfig.CanLeaveSubZoneViaWaypointPaths;
        var (total, sum) = (0f, 0f);
        foreach (var line in current.Pathlines)
        {
            // Counts just the lines that the second loop does not skip, so that the draw falls
            // within their sum.
            total += mayLeave || line.StaysInSubZone ? line.ProbabilityChunk : 0;
        }

        var draw = _application.Random.Range(0, total);
        foreach (var line in current.Pathlines)
        {
            if (!mayLeave && !line.StaysInSubZone)
            {
                continue;
            }

            sum += line.ProbabilityChunk;
            // With chunks of 0.5, 0.25 and 0.25, a draw of 0.6 passes the first line (0.5) and
            // takes the second (0.75). If that end is taken, the condition still holds for the
            // lines after it, so the next free one is used; if there is none, the result is null.
            if (draw <= sum && line.End.AvailableForAI)
            {
                // This writes to the very list that is being looped over, so the return must
                // follow at once: another step of the loop would throw. Of two lines at 0.5 each,
                // the one taken drops to 0.25 and the other rises to 0.75.
                current.RedistributeProbability(line.End);
                return line.End;
            }
        }

        return null;
    }

    private void Reserve(Waypoint? waypoint, AiAgent agent)
    {
        // Throws for a guard who was never added or has been forgotten.
        var route = _visitedWaypoints[agent];
        // Checked before adding: a route of 11 loses its 5 oldest entries and goes on with 6, or 7
        // after the new one.
        if (route.Count > LongestRoute)
        {
            route.RemoveRange(0, Forgotten);
        }

        // Only a waypoint that he really got enters the route; null and one that is already held
        // are passed over.
        if (waypoint?.AttractGuardAgent(agent) == true)
        {
            route.Add(waypoint);
        }
    }

    /// <summary>Sends a guard who may leave, and has nothing new to see here, to a part that is neglected and open to him.</summary>
    private void UpdateSubZoneInfo(AiAgent agent, Waypoint destination)
    {
        var subZone = _subZoneInfoLookup[destination.SubZoneId];
        // Visits by any guard count, not only his own. A waypoint gets its stamp on release, so
        // the destination just reserved counts only if somebody has left it before.
        if (!agent.AiConfigAsset.AiConfig.CanLeaveSubZone || IsAgentForced(agent) || !subZone.AreAllVisited)
        {
            return;
        }

        var hasSurveyed = false;
        foreach (var other in _subZoneInfoLookup.Values)
        {
            if (other.HasForcedGuardOnRoute || other.HasBeenVisitedRecently)
            {
                continue;
            }

            // One survey serves the whole loop, and none is made when every part is ruled out by
            // the test above.
            if (!hasSurveyed)
            {
                hasSurveyed = true;
                _reach.Survey(agent);
            }

            if (
                other.Waypoints.Find(waypoint =>
                    waypoint.AvailableForAI && _reach.Contains(agent, waypoint.Transform.Position)
                ) is
                { } target
            )
            {
                // This only notes the journey. The target is not reserved until
                // GetForcedWaypointForAgent is called, and the destination already chosen still
                // stands.
                other.HasForcedGuardOnRoute = true;
                _forcedAgents.Add(agent, target);
                return;
            }
        }
    }

    private sealed class SubZoneInfo(List<Waypoint> waypoints)
    {
        public bool HasForcedGuardOnRoute { get; set; }
        public List<Waypoint> Waypoints => waypoints;
        public bool AreAllVisited => waypoints.TrueForAll(static waypoint => waypoint.HasBeenVisited);
        public bool HasBeenVisitedRecently => waypoints.Exists(static waypoint => waypoint.HasBeenVisitedRecently);
    }
}
