using Content.Geometry;
using Engine.Mathematics;

namespace Content.Levels;

/// <summary>A rectangle with holes in it: a wall, a floor or a ceiling, seen from -z.</summary>
internal sealed record Panel(Rect Area, IReadOnlyList<Rect> Holes)
{
    public float Left => Area.X;
    public float Right => Area.Max.X;

    /// <summary>The strip of it between two heights.</summary>
    public Panel Between(float bottom, float top) =>
        this with
        {
            Area = new Rect(Left, bottom, Area.Width, top - bottom),
        };

    /// <summary>The stretches of it that no hole touches at any height.</summary>
    public IEnumerable<(float From, float To)> Stretches()
    {
        var from = Left;
        foreach (var hole in Holes.Where(Cuts).OrderBy(hole => hole.X))
        {
            if (hole.X > from)
                yield return (from, hole.X);
            from = MathF.Max(from, hole.Max.X);
        }

        if (from < Right)
            yield return (from, Right);
    }

    /// <summary>Few rectangles that together cover it.</summary>
    public IEnumerable<Rect> Rectangles()
    {
        var xs = Lines(0);
        foreach (var (left, right) in xs.Zip(xs[1..]))
        {
            // Seen on its side, a column's unbroken runs are stretches.
            var column = new Panel(
                new Rect(Area.Y, left, Area.Height, right - left),
                [.. Holes.Select(hole => new Rect(hole.Y, hole.X, hole.Height, hole.Width))]
            );
            foreach (var (bottom, top) in column.Stretches())
                yield return Rect.Between(new(left, bottom), new(right, top));
        }
    }

    /// <summary>Draws it as one grid, so that no crack can open between its parts.</summary>
    public void Draw(MeshBuilder mesh, float z = 0)
    {
        var (xs, ys) = (Lines(0), Lines(1));
        var vertices = new Dictionary<Vector2, int>();
        foreach (var (left, right) in xs.Zip(xs[1..]))
        foreach (var (bottom, top) in ys.Zip(ys[1..]))
            if (!Holes.Any(hole => hole.Contains(new Vector2(left + right, bottom + top) / 2)))
                mesh.Quad(Corner(left, bottom), Corner(right, bottom), Corner(right, top), Corner(left, top));

        int Corner(float x, float y)
        {
            if (!vertices.TryGetValue(new(x, y), out var index))
                vertices[new(x, y)] = index = mesh.Vertex(new(x, y, z), -Vector3.UnitZ, new(x, y));
            return index;
        }
    }

    private bool Cuts(Rect hole) => hole.Expanded(-0.002f).Overlaps(Area);

    private float[] Lines(int axis) =>
        [
            .. Holes
                .Where(Cuts)
                .Select(Area.Intersection)
                .Prepend(Area)
                .SelectMany(rect => (float[])[rect.Min[axis], rect.Max[axis]])
                .DistinctBy(line => MathF.Round(line, 3))
                .Order(),
        ];
}
