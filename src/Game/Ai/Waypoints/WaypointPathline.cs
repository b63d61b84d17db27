namespace RadazUvodarIderezi.Scripts.Ai;

/// <summary>A way from one waypoint to another, and the weight with which it is chosen.</summary>
public readonly record struct WaypointPathline(Waypoint Start, Waypoint End, float ProbabilityChunk)
{
    public bool StaysInSubZone => Start.SubZoneId == End.SubZoneId;
}
