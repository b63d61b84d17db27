using System.Text.Json.Nodes;
using Engine.Mathematics;

namespace Content.Levels;

/// <summary>One reading of a plan: as it is drawn, or turned by half about a point.</summary>
internal readonly record struct PlanHalf(Vector3? Pivot)
{
    public bool IsTurned => Pivot is not null;

    public string Id(JsonNode item) => item.Word("id") + (IsTurned ? "*" : "");

    public float Heading(float drawn) => IsTurned ? (drawn + 180) % 360 : drawn;

    public Vector3 Point(float x, float y, float z) =>
        Pivot is { } pivot ? new(2 * pivot.X - x, y, 2 * pivot.Z - z) : new(x, y, z);

    /// <summary>From the first four numbers: west, south, east and north.</summary>
    public Bounds Box(float[] sides, float bottom, float top) =>
        Bounds.Empty.Including(Point(sides[0], bottom, sides[1])).Including(Point(sides[2], top, sides[3]));
}
