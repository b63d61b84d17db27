using Engine.Rendering;

namespace Content.Geometry;

/// <summary>
/// Collects triangles by material. Shapes are extension methods (<see cref="Boxes"/>, <see cref="Lathes"/>,
/// <see cref="Lofts"/>, <see cref="Sweeps"/>, <see cref="Extrusions"/>) that draw with the current paint and placement.
/// </summary>
internal partial class MeshBuilder
{
    private readonly List<Corner> _corners = [];
    private readonly OrderedDictionary<Material, List<int>> _indices = [];

    public int VertexCount => _corners.Count;
    public int TriangleCount => _indices.Values.Sum(run => run.Count) / 3;

    /// <summary>Adds a vertex given in the current placement; texture coordinates are lengths, v running up.</summary>
    public int Vertex(Vector3 point, Vector3 normal, Vector2 uv)
    {
        var position = Vector3.Transform(point, _state.Matrix);
        var paint = _state.Paint;
        _corners.Add(
            new Corner(
                position,
                Vector3.Normalize(Vector3.TransformNormal(normal, _state.NormalMatrix)),
                new Vector2(uv.X, -uv.Y) * Scale,
                _state.Tint is { } tint ? paint.Tint * tint(position) : paint.Tint,
                paint.Finish,
                _state.Skin?.Invoke(position)
            )
        );
        return _corners.Count - 1;
    }

    /// <summary>Adds a triangle, wound so that it faces the way its normals do; one without area is left out.</summary>
    public void Triangle(int a, int b, int c)
    {
        var (first, second, third) = (_corners[a], _corners[b], _corners[c]);
        var area = Vector3.Cross(second.Position - first.Position, third.Position - first.Position);
        if (area.LengthSquared() < 1e-18f)
            return;

        var material = _state.Paint.Material ?? throw new InvalidOperationException("Use a paint before drawing.");
        if (!_indices.TryGetValue(material, out var run))
            _indices[material] = run = [];
        var agrees = Vector3.Dot(area, first.Normal + second.Normal + third.Normal) >= 0;
        run.AddRange(a, agrees ? b : c, agrees ? c : b);
    }

    public void Quad(int a, int b, int c, int d)
    {
        Triangle(a, b, c);
        Triangle(a, c, d);
    }

    /// <summary>All that was drawn. A skinned mesh still needs its bind poses; its loose vertices follow bone 0.</summary>
    public Model Build(string name)
    {
        var (indices, subMeshes) = (new List<int>(), new List<SubMesh>());
        foreach (var run in _indices.Values)
        {
            subMeshes.Add(new SubMesh(indices.Count, run.Count));
            indices.AddRange(run);
        }

        var mesh = new Mesh
        {
            Name = name,
            Positions = [.. _corners.Select(corner => corner.Position)],
            Normals = [.. _corners.Select(corner => corner.Normal)],
            Uvs = [.. _corners.Select(corner => corner.Uv)],
            Colors = [.. _corners.Select(corner => corner.Color)],
            Finishes = [.. _corners.Select(corner => corner.Finish)],
            BoneWeights = _corners.Any(corner => corner.Skin is not null)
                ? [.. _corners.Select(corner => corner.Skin ?? BoneWeights.Rigid(0))]
                : [],
            Indices = [.. indices],
            SubMeshes = [.. subMeshes],
        };
        return new Model(mesh, [.. _indices.Keys]);
    }

    /// <summary>Forgets what was drawn; placement and paint stay.</summary>
    protected void Clear()
    {
        _corners.Clear();
        _indices.Clear();
    }

    private readonly record struct Corner(
        Vector3 Position,
        Vector3 Normal,
        Vector2 Uv,
        Color32 Color,
        VertexFinish Finish,
        BoneWeights? Skin
    );
}
