using Content.Baking;
using Engine.Mathematics;
using Engine.Rendering;
using Engine.Scenes;

namespace Content.Afar;

/// <summary>
/// Makes what takes the place of a thing, or of a baked room, where it is small in the picture. Its vertices are some of
/// the mesh's own, so that textures and baked light lie on it as they did.
/// </summary>
internal sealed class FarSolid
{
    private const int LargestRun = 48;

    /// <summary>Fewer triangles, or a smaller share of them, are not worth the memory.</summary>
    private const int LeastTriangles = 200;
    private const float LeastGain = 0.2f;

    /// <summary>Of each step, in millimetres.</summary>
    private static readonly float[] OfThings = [3, 10];
    private static readonly float[] OfRooms = [12, 20];

    /// <summary>A room is judged by its near side, and most of it lies far behind that.</summary>
    private const float Depth = 0.6f;

    private readonly Mesh _mesh;
    private readonly List<int> _corners = [];
    private readonly List<Vector3> _points = [];

    /// <summary>For each vertex the sheet that it is on: triangles that share vertices are on the same.</summary>
    private readonly int[] _sheets;

    /// <summary>The vertex that has a sheet's looks at a point.</summary>
    private readonly Dictionary<(int Point, int Sheet), int> _looks = [];
    private readonly OrderedDictionary<(int Point, int Looks), int> _vertices = [];
    private readonly List<int> _indices = [];

    private FarSolid(Mesh mesh)
    {
        (_mesh, _sheets) = (mesh, SheetsOf(mesh));
        var known = new Dictionary<Vector3, int>();
        foreach (var vertex in mesh.Indices)
        {
            var point = Vector3.Round(mesh.Positions[vertex] * 1e4f) / 10;
            if (!known.TryGetValue(point, out var index))
            {
                known[point] = index = _points.Count;
                _points.Add(point);
            }

            _corners.Add(index);
            _looks.TryAdd((index, _sheets[vertex]), vertex);
        }
    }

    /// <summary>For something that moves, or at least is not part of its room.</summary>
    public static Mesh AddTo(Mesh thing)
    {
        AddTo([thing], OfThings);
        return thing;
    }

    /// <param name="lighting">Of a level, as baked.</param>
    public static void AddToRooms(SceneObject lighting) =>
        AddTo([.. lighting.GetAllInChildren<MeshRenderer>(includeInactive: true).Select(room => room.Mesh!)], OfRooms);

    private static void AddTo(Mesh[] meshes, float[] deviations)
    {
        meshes = Array.FindAll(meshes, mesh => mesh.TriangleCount >= LeastTriangles);
        if (meshes is [])
        {
            return;
        }

        var steps = BakeCache.Shared.Get(
            "FarSolid",
            ["src/Content/Afar"],
            (meshes, deviations),
            () => meshes.AsParallel().AsOrdered().Select(mesh => StepsOf(mesh, deviations)).ToArray()
        );
        foreach (var (mesh, simpler) in meshes.Zip(steps))
        {
            simpler.Aggregate(mesh, (last, next) => last.FromAfar = next);
        }
    }

    private static Mesh[] StepsOf(Mesh mesh, float[] deviations)
    {
        var (steps, triangles) = (new List<Mesh>(), mesh.TriangleCount);
        foreach (var deviation in deviations)
        {
            var simpler = new FarSolid(mesh).Build(deviation);
            if (simpler.TriangleCount <= triangles * (1 - LeastGain))
            {
                steps.Add(simpler);
                triangles = simpler.TriangleCount;
            }
        }

        return [.. steps];
    }

    private static int[] SheetsOf(Mesh mesh)
    {
        int[] sheets = [.. Enumerable.Range(0, mesh.Positions.Length)];
        foreach (var corners in mesh.Indices.Chunk(3))
        {
            var first = Find(corners[0]);
            sheets[Find(corners[1])] = first;
            sheets[Find(corners[2])] = first;
        }

        return [.. Enumerable.Range(0, sheets.Length).Select(Find)];

        int Find(int vertex)
        {
            while (sheets[vertex] != vertex)
            {
                vertex = sheets[vertex] = sheets[sheets[vertex]];
            }

            return vertex;
        }
    }

    private Mesh Build(float deviation)
    {
        int[] sheets = [.. _mesh.Indices.Select(vertex => _sheets[vertex])];
        var left = new Thinning(_points, _corners, _ => 1, sheets).DownTo(0, deviation).ToHashSet();
        var (subMeshes, clusters) = (new List<SubMesh>(), new List<MeshCluster[]>());
        for (var i = 0; i < _mesh.SubMeshCount; i++)
        {
            var start = _indices.Count;
            if (_mesh.Clusters.Length > 0)
            {
                clusters.Add([.. Join(_mesh.Clusters[i], left)]);
            }
            else
            {
                var (first, count) = _mesh.GetSubMesh(i);
                Keep(first, count, left);
            }

            subMeshes.Add(new SubMesh(start, _indices.Count - start));
        }

        return new Mesh
        {
            Name = $"{_mesh.Name} from afar",
            Deviation = deviation / 1000 * (_mesh.Clusters.Length > 0 ? Depth : 1),
            Positions = [.. _vertices.Keys.Select(vertex => _points[vertex.Point] / 1000)],
            Normals = Pick(_mesh.Normals),
            Uvs = Pick(_mesh.Uvs),
            Colors = Pick(_mesh.Colors),
            Finishes = Pick(_mesh.Finishes),
            BakedLight = Pick(_mesh.BakedLight),
            Indices = [.. _indices],
            SubMeshes = [.. subMeshes],
            Clusters = [.. clusters],
        };
    }

    private T[] Pick<T>(T[] values) => values is [] ? [] : [.. _vertices.Keys.Select(vertex => values[vertex.Looks])];

    /// <summary>Keeps what is left of a submesh, with neighbouring runs as one where they have become small.</summary>
    private IEnumerable<MeshCluster> Join(MeshCluster[] runs, HashSet<int> left)
    {
        var first = _indices.Count;
        foreach (var run in runs)
        {
            var start = _indices.Count;
            Keep(run.FirstIndex, run.IndexCount, left);
            if (start > first && _indices.Count - first > 3 * LargestRun)
            {
                yield return Describe(first, start);
                first = start;
            }
        }

        if (_indices.Count > first)
        {
            yield return Describe(first, _indices.Count);
        }
    }

    private void Keep(int first, int count, HashSet<int> left)
    {
        for (var corner = first; corner < first + count; corner++)
        {
            if (left.Contains(corner / 3))
            {
                var (point, own) = (_corners[corner], _mesh.Indices[corner]);
                var vertex = (point, _looks.GetValueOrDefault((point, _sheets[own]), own));
                _vertices.TryAdd(vertex, _vertices.Count);
                _indices.Add(_vertices[vertex]);
            }
        }
    }

    private MeshCluster Describe(int first, int end)
    {
        var (box, normals) = (Bounds.Empty, new List<Vector3>());
        for (var i = first; i < end; i += 3)
        {
            var (a, b, c) = (PointAt(i), PointAt(i + 1), PointAt(i + 2));
            box = box.Including(a).Including(b).Including(c);
            normals.Add(Vector3.Cross(b - a, c - a).Normalized);
        }

        var facing = normals.Aggregate(Bounds.Empty, (sum, normal) => sum.Including(normal)).Center.Normalized;
        var least = normals.Min(normal => Vector3.Dot(facing, normal));
        return new MeshCluster(
            first,
            end - first,
            box.Center,
            box.Extents,
            facing,
            least <= 0 ? 1 : MathF.Sqrt(Math.Max(0, 1 - least * least))
        );

        Vector3 PointAt(int index) => _points[_vertices.GetAt(_indices[index]).Key.Point] / 1000;
    }
}
