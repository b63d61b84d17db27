using Engine.Mathematics;

namespace Content.Lighting;

/// <summary>
/// Joined triangles that face about the same way, laid flat on a grid of texels whose outermost middles lie on its
/// edges. Where a grid would be no finer than the vertices, those carry the light instead.
/// </summary>
internal sealed class Chart
{
    private const int MostTexels = 1000;

    private readonly Vector3 _across;
    private readonly Vector3 _along;
    private readonly Rect _extent;

    public Chart(LevelGeometry geometry, LevelPiece piece, List<int> triangles)
    {
        (Triangles, Room) = (triangles, piece.Room);
        var first = geometry.Triangles[triangles[0]];
        Area = triangles.Sum(triangle => geometry.Triangles[triangle].Area);

        // Of the edges of its largest triangle, the one along which it fits the smallest rectangle.
        (_across, _along, _extent) = Enumerable
            .Range(0, 3)
            .Select(corner =>
                Vector3.Normalize(
                    geometry.Corner(triangles[0], corner) - geometry.Corner(triangles[0], (corner + 1) % 3)
                )
            )
            .Select(edge => Measure(geometry, edge, Vector3.Cross(first.Normal, edge)))
            .MinBy(fit => fit.Extent.Width * fit.Extent.Height);
        if (_extent.Height > _extent.Width)
        {
            (_across, _along, _extent) = Measure(geometry, _along, _across);
        }

        var density = piece.TexelsPerMetre * (first.Material.Shader == Engine.Rendering.Shaders.Glass ? 0.25f : 1);
        Spacing = Math.Max(1 / density, _extent.Width / MostTexels);
        if (triangles.Any(triangle => geometry.BoundsOf(triangle).Size.Length() > 2.5f * Spacing))
        {
            (Columns, Rows) = (CountFor(_extent.Width), CountFor(_extent.Height));
        }

        Samples = new int[Columns * Rows];
        Array.Fill(Samples, -1);
    }

    /// <summary>The largest first.</summary>
    public List<int> Triangles { get; }
    public int Room { get; }
    public float Area { get; }

    /// <summary>Metres across its narrow side.</summary>
    public float Breadth => _extent.Height;

    /// <summary>About the metres from texel to texel.</summary>
    public float Spacing { get; }
    public int Columns { get; }
    public int Rows { get; }
    public bool HasTexels => Columns > 0;

    /// <summary>For each texel its sample; -1 far from all triangles.</summary>
    public int[] Samples { get; }

    /// <summary>Of its first texel in the room's lightmap.</summary>
    public (int X, int Y) Place { get; set; }

    /// <summary>In metres, in its plane.</summary>
    public Vector2 Flatten(Vector3 point) => new(Vector3.Dot(point, _across), Vector3.Dot(point, _along));

    /// <summary>Whole numbers are the middles of texels.</summary>
    public Vector2 TexelOf(Vector3 point) =>
        Vector2.Clamp(
            (Flatten(point) - _extent.Min) / Vector2.Max(_extent.Size, new Vector2(1e-6f)),
            Vector2.Zero,
            Vector2.One
        ) * new Vector2(Columns - 1, Rows - 1);

    public Vector2 MiddleOf(int column, int row) =>
        _extent.Min + _extent.Size * new Vector2(ShareOf(column, Columns), ShareOf(row, Rows));

    private static float ShareOf(int index, int count) => count == 1 ? 0.5f : index / (count - 1f);

    private int CountFor(float metres) => metres < Spacing * 0.3f ? 1 : (int)MathF.Ceiling(metres / Spacing) + 1;

    private (Vector3 Across, Vector3 Along, Rect Extent) Measure(LevelGeometry geometry, Vector3 across, Vector3 along)
    {
        var (min, max) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
        foreach (var triangle in Triangles)
        {
            for (var corner = 0; corner < 3; corner++)
            {
                var point = geometry.Corner(triangle, corner);
                var flat = new Vector2(Vector3.Dot(point, across), Vector3.Dot(point, along));
                (min, max) = (Vector2.Min(min, flat), Vector2.Max(max, flat));
            }
        }

        return (across, along, Rect.Between(min, max));
    }
}
