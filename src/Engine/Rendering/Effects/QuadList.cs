using System.Runtime.InteropServices;
using Engine.Mathematics;

namespace Engine.Rendering;

internal readonly record struct QuadVertex(Vector3 Position, Vector2 Uv, Color32 Color);

/// <summary>A point of a strip: its place, width and colour, and how far along the texture it is.</summary>
internal readonly record struct StripPoint(Vector3 Position, float Width, Color Color, float Along);

/// <summary>Quads in world space that turn towards one camera; four vertices each.</summary>
internal sealed class QuadList
{
    private readonly List<QuadVertex> _vertices = [];

    public Pose Camera { get; private set; }
    public ReadOnlySpan<QuadVertex> Vertices => CollectionsMarshal.AsSpan(_vertices);

    public void Begin(Pose camera)
    {
        Camera = camera;
        _vertices.Clear();
    }

    /// <summary>A quad that reaches as far as <paramref name="right"/> and <paramref name="up"/> from its middle.</summary>
    public void Add(Vector3 center, Vector3 right, Vector3 up, Color32 color, Rect uv)
    {
        _vertices.Add(new QuadVertex(center - right + up, uv.Min, color));
        _vertices.Add(new QuadVertex(center + right + up, new Vector2(uv.Max.X, uv.Y), color));
        _vertices.Add(new QuadVertex(center + right - up, uv.Max, color));
        _vertices.Add(new QuadVertex(center - right - up, new Vector2(uv.X, uv.Max.Y), color));
    }

    /// <summary>The direction in which something that runs along <paramref name="heading"/> looks wide.</summary>
    public Vector3 Across(Vector3 position, Vector3 heading) =>
        Vector3.Cross(heading, position - Camera.Position).Normalized;

    /// <summary>A ribbon without gaps at its bends.</summary>
    public void AddStrip(ReadOnlySpan<StripPoint> points)
    {
        QuadVertex left = default,
            right = default;
        for (var i = 0; i < points.Length; i++)
        {
            var (position, width, color, along) = points[i];
            var heading = points[Math.Min(i + 1, points.Length - 1)].Position - points[Math.Max(i - 1, 0)].Position;
            var side = Across(position, heading) * (width / 2);
            var nextLeft = new QuadVertex(position + side, new Vector2(along, 0), color);
            var nextRight = new QuadVertex(position - side, new Vector2(along, 1), color);
            if (i > 0)
            {
                _vertices.AddRange(left, nextLeft, nextRight, right);
            }

            (left, right) = (nextLeft, nextRight);
        }
    }
}
