using Engine.Content;

namespace Engine.Rendering;

/// <summary>A ribbon through given points: a rope, a laser, the arc of a throw.</summary>
public sealed class LineRenderer : StripRenderer
{
    [field: Serialized]
    public List<Vector3> Points { get; set; } = [];

    /// <summary>If not, the points are given as seen from its object.</summary>
    [field: Serialized]
    public bool UsesWorldSpace { get; set; } = true;

    private protected override int PointCount => Points.Count;

    public void SetPoints(params ReadOnlySpan<Vector3> points)
    {
        Points.Clear();
        Points.AddRange(points);
    }

    private protected override Vector3 PointAt(int index) =>
        UsesWorldSpace ? Points[index] : Transform.TransformPoint(Points[index]);
}
