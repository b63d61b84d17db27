using Engine.Mathematics;
using Engine.Rendering;

namespace Content.Afar;

/// <summary>Makes what takes a mesh's place where it is small in the picture: the same shape and colours in fewer triangles.</summary>
internal sealed class FarMesh
{
    /// <summary>A step has to save this share of the triangles, or it is not worth its memory.</summary>
    private const float LeastGain = 0.3f;

    /// <summary>Of each step, in millimetres.</summary>
    private static readonly float[] Deviations = [2.5f, 5, 12, 30];

    private readonly Mesh _mesh;
    private readonly float _deviation;
    private readonly List<Vector3> _points = [];

    /// <summary>One vertex of the mesh for each point.</summary>
    private readonly List<int> _beginnings = [];

    /// <summary>The point of each triangle's corner, and the vertex that still gives it its looks.</summary>
    private readonly List<int> _corners = [];
    private readonly List<int> _vertices = [];

    private FarMesh(Mesh mesh, float deviation)
    {
        (_mesh, _deviation) = (mesh, deviation);
        Weld();
        PartLayers();
    }

    /// <summary>Gives a mesh of one material its stand-ins, each simpler than the one before.</summary>
    /// <param name="mesh">In metres.</param>
    /// <param name="care">Above 1 where they must come closer to it, as in a face; places are in millimetres.</param>
    public static void AddTo(Mesh mesh, Func<Vector3, float> care)
    {
        var last = mesh;
        foreach (var deviation in Deviations)
        {
            var simpler = new FarMesh(mesh, deviation).Build(care);
            if (simpler.TriangleCount <= last.TriangleCount * (1 - LeastGain))
            {
                last = last.FromAfar = simpler;
            }
        }
    }

    /// <summary>Joins vertices that differ in colour or normal only, so that no cracks open between them.</summary>
    private void Weld()
    {
        var known = new Dictionary<Vector3, int>();
        foreach (var vertex in _mesh.Indices)
        {
            var point = Vector3.Round(_mesh.Positions[vertex] * 1e5f) / 100;
            if (!known.TryGetValue(point, out var index))
            {
                known[point] = index = _points.Count;
                _points.Add(point);
                _beginnings.Add(vertex);
            }

            _corners.Add(index);
            _vertices.Add(vertex);
        }
    }

    /// <summary>
    /// Leaves out what others cover, and lifts what lies upon others: a coarse shirt would else stick through its waistcoat.
    /// </summary>
    private void PartLayers()
    {
        var layers = new Layers(_points, _corners, AreWornTogether);
        var normals = new Vector3[_points.Count];
        for (var corner = 0; corner < _corners.Count; corner++)
        {
            normals[_corners[corner]] += _mesh.Normals[_vertices[corner]];
        }

        var isCovered = new bool[_points.Count];
        var lifted = new Vector3[_points.Count];
        for (var point = 0; point < _points.Count; point++)
        {
            var normal = normals[point].Normalized;
            isCovered[point] = layers.AreAbove(point, normal, margin: 1.4f * _deviation);
            lifted[point] = _points[point] + 0.8f * _deviation * layers.CountBelow(point, normal) * normal;
        }

        for (var corner = _corners.Count - 3; corner >= 0; corner -= 3)
        {
            if (_corners.GetRange(corner, 3).TrueForAll(point => isCovered[point]))
            {
                _corners.RemoveRange(corner, 3);
                _vertices.RemoveRange(corner, 3);
            }
        }

        for (var point = 0; point < _points.Count; point++)
        {
            _points[point] = lifted[point];
        }
    }

    /// <summary>Whether bones move both alike, so that what covers the other at rest always does.</summary>
    private bool AreWornTogether(int point, int other)
    {
        if (_mesh.BoneWeights is not { Length: > 0 } weights)
        {
            return true;
        }

        var (one, second, shared) = (weights[_beginnings[point]], weights[_beginnings[other]], 0f);
        for (var i = 0; i < 4; i++)
        for (var j = 0; j < 4; j++)
        {
            shared += one.Bone(i) == second.Bone(j) ? Math.Min(one.Weights[i], second.Weights[j]) : 0;
        }

        return shared > 0.4f;
    }

    private Mesh Build(Func<Vector3, float> care)
    {
        var thinning = new Thinning(_points, _corners, care);
        int[] corners = [.. thinning.DownTo(0, _deviation).SelectMany(triangle => Enumerable.Range(3 * triangle, 3))];
        var cornersAt = corners.ToLookup(corner => _corners[corner]);
        var blended = Array.ConvertAll(corners, corner => Blend(corner, cornersAt[_corners[corner]]));
        var vertices = blended.Distinct().ToArray();
        var indices = vertices.Index().ToDictionary(vertex => vertex.Item, vertex => vertex.Index);
        return new Mesh
        {
            Name = $"{_mesh.Name} from afar",
            Deviation = _deviation / 1000,
            Positions = Array.ConvertAll(vertices, vertex => _points[vertex.Point] / 1000),
            Normals = Array.ConvertAll(vertices, vertex => vertex.Normal),
            Colors = Array.ConvertAll(vertices, vertex => vertex.Color),
            Finishes = Array.ConvertAll(vertices, vertex => vertex.Finish),
            BoneWeights = _mesh.BoneWeights is []
                ? []
                : Array.ConvertAll(
                    vertices,
                    vertex => _mesh.BoneWeights[_beginnings[thinning.NearestTo(vertex.Point)]]
                ),
            BindPoses = _mesh.BindPoses,
            Indices = Array.ConvertAll(blended, vertex => indices[vertex]),
        };
    }

    /// <summary>Gives a corner the mean of those at its point that look like it, so that edges and borders stay sharp.</summary>
    private Vertex Blend(int corner, IEnumerable<int> neighbours)
    {
        var own = _vertices[corner];
        var (normal, color, finish, count) = (Vector3.Zero, Vector4.Zero, Vector4.Zero, 0);
        foreach (var other in neighbours.Select(neighbour => _vertices[neighbour]).Where(other => AreAlike(own, other)))
        {
            normal += _mesh.Normals[other];
            color += _mesh.Colors[other].ToVector();
            finish += _mesh.Finishes[other].Packed.ToVector();
            count++;
        }

        return new Vertex(
            _corners[corner],
            normal.Normalized,
            Color32.From(color / count),
            new VertexFinish(Color32.From(finish / count))
        );
    }

    private bool AreAlike(int one, int other) =>
        Vector3.Dot(_mesh.Normals[one], _mesh.Normals[other]) > 0.3f
        && Vector4.Distance(_mesh.Colors[one].ToVector(), _mesh.Colors[other].ToVector()) < 0.3f;

    private readonly record struct Vertex(int Point, Vector3 Normal, Color32 Color, VertexFinish Finish);
}
