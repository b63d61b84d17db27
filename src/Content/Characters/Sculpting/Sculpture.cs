using Content.Afar;
using Content.Geometry;
using Engine.Mathematics;
using Engine.Rendering;

namespace Content.Characters;

/// <summary>A solid with a budget of triangles. It is meshed when first drawn, and can be drawn in any number of paints.</summary>
internal sealed class Sculpture
{
    private readonly Lazy<Corner[][]> _triangles;
    private readonly float _cell;

    /// <param name="clay">Its form.</param>
    /// <param name="cell">Millimetres of the finest detail; time grows with the square of its inverse.</param>
    /// <param name="triangles">How many are kept.</param>
    public Sculpture(Clay clay, float cell, int triangles)
    {
        (Clay, _cell) = (clay, cell);
        _triangles = new(() => Mesh(triangles));
    }

    public Clay Clay { get; }

    /// <summary>Above 1 where it deserves more of its triangles, as a face does.</summary>
    public Func<Vector3, float> Care { get; init; } = _ => 1;

    /// <summary>Edges sharper than so many degrees stay hard; 0 shows every facet.</summary>
    public float Crease { get; init; } = 58;

    /// <summary>Draws it with its hollows darkened, less what lies deep inside <paramref name="under"/>.</summary>
    public void Draw(MeshBuilder mesh, Paint paint, Clay? under = null)
    {
        var drawn = new Dictionary<Corner, int>();
        foreach (var corners in _triangles.Value)
        {
            if (under is null || corners.Any(corner => under.DistanceTo(corner.Point) > -3))
            {
                mesh.Triangle(IndexOf(corners[0]), IndexOf(corners[1]), IndexOf(corners[2]));
            }
        }

        mesh.Use(paint);

        int IndexOf(Corner corner)
        {
            if (!drawn.TryGetValue(corner, out var index))
            {
                var (finish, open) = (paint.Finish, corner.Openness);
                var shaded = paint.Shaded(float.Lerp(0.7f, 1, open));
                mesh.Use(
                    shaded with
                    {
                        Finish = new VertexFinish(finish.Roughness, finish.Metallic, open, finish.Glow),
                    }
                );
                drawn[corner] = index = mesh.Vertex(corner.Point, corner.Normal, Vector2.Zero);
            }

            return index;
        }
    }

    private Corner[][] Mesh(int budget)
    {
        var net = new SurfaceNet(Clay, _cell);
        var left = new Thinning(net.Points, net.Corners, Care).DownTo(budget);
        var triangles = Array.ConvertAll(left, triangle => net.Corners.GetRange(3 * triangle, 3).ToArray());
        var areasAt = triangles
            .SelectMany(corners => corners, (corners, at) => (at, Area: AreaOf(corners)))
            .ToLookup(pair => pair.at, pair => pair.Area);
        return Array.ConvertAll(triangles, corners => Array.ConvertAll(corners, at => CornerOf(AreaOf(corners), at)));

        Vector3 AreaOf(int[] at) =>
            Vector3.Cross(net.Points[at[1]] - net.Points[at[0]], net.Points[at[2]] - net.Points[at[0]]);

        Corner CornerOf(Vector3 own, int at)
        {
            var point = net.Points[at];
            var smooth = Clay.NormalAt(point, _cell * 0.6f);
            var joined = areasAt[at].Where(area => area.AngleTo(own) <= Crease + 0.1f).ToList();
            var normal = joined.Aggregate(Vector3.Add).Normalized;
            normal = joined.Count == areasAt[at].Count() ? (normal + smooth).Normalized : normal;
            return new Corner(point, normal == Vector3.Zero ? Vector3.UnitY : normal, OpennessAt(point, smooth));
        }
    }

    private float OpennessAt(Vector3 point, Vector3 normal)
    {
        var (near, far) = (3 * _cell, 7 * _cell);
        var free = Clay.DistanceTo(point + normal * near) / near + Clay.DistanceTo(point + normal * far) / far;
        return Math.Clamp(0.3f + free / 2, 0.35f, 1);
    }

    private readonly record struct Corner(Vector3 Point, Vector3 Normal, float Openness);
}
