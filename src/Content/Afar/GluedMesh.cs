using Engine.Rendering;

namespace Content.Afar;

/// <summary>
/// A mesh that loses triangles while textures and baked light lie on it as they did: what is left has some of its own
/// vertices, as if a sheet of paper were glued on with each of its faces.
/// </summary>
internal sealed class GluedMesh
{
    /// <summary>In place of the points of a triangle that is gone.</summary>
    public const int Gone = -1;

    private readonly Mesh _mesh;
    private readonly List<Vector3> _points = [];
    private readonly int[] _corners;

    /// <summary>For each vertex the sheet that it is on: triangles that share vertices are on the same.</summary>
    private readonly int[] _sheets;

    /// <summary>The vertex that has a sheet's looks at a point.</summary>
    private readonly Dictionary<(int Point, int Sheet), int> _looks = [];
    private readonly OrderedDictionary<(int Point, int Looks), int> _vertices = [];

    public GluedMesh(Mesh mesh)
    {
        (_mesh, _sheets, _corners) = (mesh, SheetsOf(mesh), new int[mesh.Indices.Length]);
        var known = new Dictionary<Vector3, int>();
        foreach (var (corner, vertex) in mesh.Indices.Index())
        {
            var place = Vector3.Round(mesh.Positions[vertex] * 1e4f) / 10;
            if (!known.TryGetValue(place, out var point))
            {
                known[place] = point = _points.Count;
                _points.Add(place);
            }

            _corners[corner] = point;
            _looks.TryAdd((point, _sheets[vertex]), vertex);
        }
    }

    /// <summary>For each corner its point, before anything is gone.</summary>
    public IReadOnlyList<int> Corners => _corners;

    public Vector3 PlaceOf(int point) => _points[point] / 1000;

    /// <summary>The same after thinning it out by so many millimetres.</summary>
    public int[] Thin(float deviation)
    {
        int[] sheets = [.. _mesh.Indices.Select(vertex => _sheets[vertex])];
        List<int> corners = [.. _corners];
        var left = new Thinning([.. _points], corners, _ => 1, sheets).DownTo(0, deviation).ToHashSet();
        return [.. corners.Select((point, corner) => left.Contains(corner / 3) ? point : Gone)];
    }

    /// <summary>The number, in the result, of the vertex that a corner has once it has come to a point.</summary>
    public int VertexAt(int corner, int point)
    {
        var own = _mesh.Indices[corner];
        var vertex = (point, _looks.GetValueOrDefault((point, _sheets[own]), own));
        _vertices.TryAdd(vertex, _vertices.Count);
        return _vertices[vertex];
    }

    /// <summary>Has all vertices that have been asked for.</summary>
    public Mesh ToMesh(string name, List<int> indices, List<SubMesh> subMeshes) =>
        new()
        {
            Name = name,
            Positions = [.. _vertices.Keys.Select(vertex => PlaceOf(vertex.Point))],
            Normals = Pick(_mesh.Normals),
            Uvs = Pick(_mesh.Uvs),
            Colors = Pick(_mesh.Colors),
            Finishes = Pick(_mesh.Finishes),
            BakedLight = Pick(_mesh.BakedLight),
            Indices = [.. indices],
            SubMeshes = [.. subMeshes],
        };

    private static int[] SheetsOf(Mesh mesh)
    {
        var sheets = new Groups(mesh.Positions.Length);
        foreach (var corners in mesh.Indices.Chunk(3))
        {
            sheets.Join(corners);
        }

        return [.. Enumerable.Range(0, mesh.Positions.Length).Select(sheets.Of)];
    }

    private T[] Pick<T>(T[] values) => values is [] ? [] : [.. _vertices.Keys.Select(vertex => values[vertex.Looks])];
}
