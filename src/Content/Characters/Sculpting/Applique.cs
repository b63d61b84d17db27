using Content.Geometry;
using Engine.Mathematics;

namespace Content.Characters;

/// <summary>Lays flat drawings onto a solid: lapels, pockets, eyes, paint. Drawings are in x and y as seen along z.</summary>
/// <param name="mesh">Is drawn into.</param>
/// <param name="clay">What the drawings lie on.</param>
/// <param name="step">The longest edge, in millimetres, that still follows the surface well enough.</param>
/// <param name="yaw">From where the solid is seen: 0 for its front, 90 for its right, 180 for its back.</param>
internal sealed class Applique(MeshBuilder mesh, Clay clay, float step, float yaw = 0)
{
    private const float ThinnestWithRim = 3;

    private readonly Pose _view = new(Vector3.Zero, Quaternion.Euler(0, yaw));

    /// <summary>Stretches the places of all drawings sideways, so that one fits thin and broad alike.</summary>
    public float Breadth { get; init; } = 1;

    /// <summary>A place on the surface with z pointing out of it, for a button or a badge.</summary>
    public Pose At(float x, float y, float lift = 0)
    {
        var point = clay.Hit(_view.TransformPoint(new Vector3(x * Breadth, y, 400)), -_view.Forward);
        var normal = clay.NormalAt(point, step / 4);
        return new Pose(point + normal * lift, Quaternion.LookRotation(normal));
    }

    /// <summary>A polygon from a run of numbers, x and y, raised off the surface; one that is raised far has a rim.</summary>
    public void Patch(Paint paint, float lift, params float[] outline) => Patch(paint, lift, Outlines.Of(outline));

    public void Patch(Paint paint, float lift, Vector2[] outline)
    {
        outline = Outlines.Wound(outline, counterClockwise: true);
        var drawn = new Dictionary<Vector2, int>();
        mesh.Use(paint);
        foreach (var corners in Triangulation.Of([outline]).Chunk(3))
        {
            Fill(outline[corners[0]], outline[corners[1]], outline[corners[2]]);
        }

        mesh.Use(paint.Shaded(0.7f));
        for (var i = 0; lift >= ThinnestWithRim && i < outline.Length; i++)
        {
            Rim(outline[i], outline[(i + 1) % outline.Length], lift);
        }

        void Fill(Vector2 a, Vector2 b, Vector2 c)
        {
            var longest = (a - b).Length();
            if ((b - c).Length() > longest || (c - a).Length() > longest)
            {
                Fill(b, c, a);
            }
            else if (longest > step)
            {
                Fill(a, (a + b) / 2, c);
                Fill((a + b) / 2, b, c);
            }
            else
            {
                mesh.Triangle(IndexOf(a), IndexOf(b), IndexOf(c));
            }
        }

        int IndexOf(Vector2 point)
        {
            if (!drawn.TryGetValue(point, out var index))
            {
                var place = At(point.X, point.Y, lift);
                drawn[point] = index = mesh.Vertex(place.Position, place.Forward, Vector2.Zero);
            }

            return index;
        }
    }

    public void Oval(Paint paint, float lift, float x, float y, float width, float height, int sides = 10) =>
        Patch(paint, lift, Outlines.Moved(Outlines.Oval(width, height, sides), x, y));

    /// <summary>A line of even width through a run of points, x and y.</summary>
    public void Line(Paint paint, float lift, float width, params float[] through) =>
        Stroke(paint, lift, Outlines.Of(through), _ => width);

    /// <summary>A curved brush stroke through a run of points, widest in its middle.</summary>
    public void Brush(Paint paint, float lift, float width, params float[] through)
    {
        var curve = Paths.Smooth([.. Outlines.Of(through).Select(point => new Vector3(point, 0))], 2);
        Stroke(
            paint,
            lift,
            [.. curve.Select(point => point.AsVector2())],
            way => width * (0.15f + 0.85f * MathF.Sqrt(Math.Abs(float.SinPi(way))))
        );
    }

    /// <summary>A low dome, such as a button.</summary>
    public void Stud(Paint paint, float x, float y, float radius, float lift = 0, int sides = 7)
    {
        using var _ = mesh.At(At(x, y, lift) * new Pose(Vector3.Zero, Quaternion.Euler(90, 0)));
        mesh.Use(paint).Lathe([new(radius, -2), new(0.8f * radius, 0.35f * radius), new(0, 0.5f * radius)], sides, 80);
    }

    /// <summary>A box that stands out of the surface, such as a pouch.</summary>
    public void Box(Paint paint, float x, float y, Vector3 size, float lift = 0)
    {
        using var _ = mesh.At(At(x, y, lift));
        mesh.Use(paint).Box(new Vector3(0, 0, size.Z / 2 - 3), size, size.Z > 15 ? 5 : 0);
    }

    /// <summary>A band right round the solid at a height: a belt, a hatband.</summary>
    public void Band(Paint paint, float bottom, float top, float lift, int sides = 18)
    {
        Vector3[] Ring(float y, float raised) =>
            Paths.Sample(sides, way => new Applique(mesh, clay, step, 360 * way).At(0, y, raised).Position)[..^1];
        mesh.Use(paint).Loft([Ring(bottom, -2), Ring(bottom, lift), Ring(top, lift), Ring(top, -2)], caps: false);
    }

    private void Stroke(Paint paint, float lift, Vector2[] path, Func<float, float> width)
    {
        Vector2 Edge(int i, int side) =>
            path[i]
            + Outlines.RightOf(path[Math.Min(i + 1, path.Length - 1)] - path[Math.Max(i - 1, 0)])
                * (side * width(i / (path.Length - 1f)) / 2);
        var steps = Enumerable.Range(0, path.Length);
        Patch(paint, lift, [.. steps.Select(i => Edge(i, 1)), .. steps.Reverse().Select(i => Edge(i, -1))]);
    }

    private void Rim(Vector2 from, Vector2 to, float lift)
    {
        if ((from - to).Length() > step)
        {
            Rim(from, (from + to) / 2, lift);
            Rim((from + to) / 2, to, lift);
            return;
        }

        var (start, end) = (At(from.X, from.Y, lift), At(to.X, to.Y, lift));
        var outwards = _view.TransformDirection(new Vector3(Outlines.RightOf(to - from), 0));
        Vector3 Foot(Pose top) => top.Position - top.Forward * (lift + 2);
        mesh.Face(outwards, start.Position, end.Position, Foot(end), Foot(start));
    }
}
