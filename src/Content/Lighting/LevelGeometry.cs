/*
 * Flattens a plan's pieces into shared arrays of world-space vertices and triangles, which the
 * rest of the bake addresses by index. For each piece the constructor first adds its vertices,
 * then the triangles that refer to them, then a record of the run of triangles it produced. Colour
 * is averaged per texture while triangles are made, and those averages are kept so that EmissionAt
 * can later put the detail back. After construction nothing here changes the arrays or the
 * averages.
 */
using Engine.Mathematics;
using Engine.Rendering;

namespace Content.Lighting;

internal readonly record struct LevelVertex(
    Vector3 Position,
    Vector3 Normal,
    Vector2 Uv,
    Color32 Color,
    VertexFinish Finish
);

/// <summary>A triangle of the level, with the share of light that it passes on and the light that it gives off.</summary>
internal readonly record struct LevelTriangle(
    int A,
    int B,
    int C,
    Vector3 Normal,
    float Area,
    Material Material,
    Vector3 Albedo,
    Vector3 Emission,
    bool CastsShadows
)
{
    public int this[int corner] =>
        corner == 0 ? A
        : corner == 1 ? B
        : C;
}

/// <summary>The triangles that came from one piece.</summary>
internal readonly record struct LevelPiece(int Room, int FirstTriangle, int TriangleCount, float TexelsPerMetre);

/// <summary>All pieces of a plan as one heap of triangles in world space.</summary>
internal sealed class LevelGeometry
{
    /// <summary>
    /// Filled through MeanColorOf during construction and only read afterwards; EmissionAt counts
    /// on an entry for each texture with pixels that a triangle uses.
    /// </summary>
    private readonly Dictionary<Texture, Vector3> _meanColors = [];

    public LevelGeometry(LightingPlan plan, BakeQuality quality)
    {
        var (vertices, triangles) = (new List<LevelVertex>(), new List<LevelTriangle>());
        foreach (var (index, room) in plan.Rooms.Index())
        {
            foreach (var piece in room.Pieces)
            {
                // Taken before the piece adds anything, so its triangles are the unbroken run from
                // here; the count may be zero if all of them are degenerate.
                var first = triangles.Count;
                AddTriangles(piece, AddVertices(piece, vertices), vertices, triangles);
                Pieces.Add(
                    new LevelPiece(
                        index,
                        first,
                        triangles.Count - first,
                        room.TexelsPerMetre * piece.Detail * quality.Density
                    )
                );
            }
        }

        (Vertices, Triangles) = ([.. vertices], [.. triangles]);
    }

    public LevelVertex[] Vertices { get; }
    public LevelTriangle[] Triangles { get; }
    public List<LevelPiece> Pieces { get; } = [];

    public Vector3 Corner(int triangle, int corner) => Vertices[Triangles[triangle][corner]].Position;

    public Vector3 CenterOf(int triangle) => (Corner(triangle, 0) + Corner(triangle, 1) + Corner(triangle, 2)) / 3;

    public Bounds BoundsOf(int triangle) =>
        Bounds.Empty.Including(Corner(triangle, 0)).Including(Corner(triangle, 1)).Including(Corner(triangle, 2));

    public Face FaceOf(int triangle) => new(BoundsOf(triangle), CenterOf(triangle), Triangles[triangle].Normal);

    /// <summary>The light given off at a point of a triangle, with its texture read there instead of averaged.</summary>
    public Vector3 EmissionAt(int index, Vector2 weights)
    {
        var triangle = Triangles[index];
        var surface = triangle.Material.Surface;
        if (triangle.Emission == Vector3.Zero || surface.Albedo is not { Pixels.Length: > 0 } texture)
        {
            return triangle.Emission;
        }

        // The weights X and Y belong to B and C, and A gets the rest: (0.2, 0.3) leaves it 0.5.
        var uv =
            Vertices[triangle.A].Uv * (1 - weights.X - weights.Y)
            + Vertices[triangle.B].Uv * weights.X
            + Vertices[triangle.C].Uv * weights.Y;
        uv = uv * surface.Tiling.AsVector2() + new Vector2(surface.Tiling.Z, surface.Tiling.W);
        // Wraps the coordinate into one repeat and cuts down to a texel: 1.25 becomes 0.25, which
        // is column 16 in a texture 65 wide.
        var texel = texture[
            (int)(Scalars.Repeat(uv.X, 1) * (texture.Width - 1)),
            (int)(Scalars.Repeat(uv.Y, 1) * (texture.Height - 1))
        ];
        // The emission already holds the texture's mean, so dividing by it leaves the texel in its
        // place. With a mean of 0.25, a texel of 0.5 shines twice as bright as the triangle's
        // average.
        return triangle.Emission * texel.ToColor().Linear / _meanColors[texture];
    }

    private static int AddVertices(StaticPiece piece, List<LevelVertex> vertices)
    {
        var (mesh, first) = (piece.Mesh, vertices.Count);
        Matrix4x4.Invert(piece.Placement, out var inverse);
        // Normals need the inverse transpose to stay upright on a surface that is scaled unevenly:
        // stretched to double along X, (1, 1, 0) must turn towards (0.5, 1, 0).
        var forNormals = Matrix4x4.Transpose(inverse);
        for (var i = 0; i < mesh.Positions.Length; i++)
        {
            vertices.Add(
                new LevelVertex(
                    Vector3.Transform(mesh.Positions[i], piece.Placement),
                    Vector3.TransformNormal(mesh.Normals[i], forNormals).Normalized,
                    mesh.Uvs.Length > 0 ? mesh.Uvs[i] : default,
                    mesh.Colors.Length > 0 ? mesh.Colors[i] : Color32.White,
                    mesh.Finishes.Length > 0 ? mesh.Finishes[i] : VertexFinish.Neutral
                )
            );
        }

        // Mesh indices start at zero for each piece, so AddTriangles adds this to them.
        return first;
    }

    private void AddTriangles(
        StaticPiece piece,
        int firstVertex,
        List<LevelVertex> vertices,
        List<LevelTriangle> triangles
    )
    {
        // A mirrored placement reverses the winding; swapping two corners keeps the face normal on
        // the outer side.
        var (second, third) = piece.Placement.GetDeterminant() < 0 ? (2, 1) : (1, 2);
        for (var subMesh = 0; subMesh < Math.Min(piece.Mesh.SubMeshCount, piece.Materials.Length); subMesh++)
        {
            var material = piece.Materials[subMesh];
            var surface = material.Surface;
            var mean = MeanColorOf(surface.Albedo);
            var casts = piece.CastsShadows && !material.IsSeeThrough && material.Shader != Shaders.Cutout;
            var (first, count) = piece.Mesh.GetSubMesh(subMesh);
            var indices = piece.Mesh.Indices.AsSpan(first, count);
            for (var i = 0; i < count; i += 3)
            {
                var (a, b, c) = (
                    firstVertex + indices[i],
                    firstVertex + indices[i + second],
                    firstVertex + indices[i + third]
                );
                var cross = Vector3.Cross(
                    vertices[b].Position - vertices[a].Position,
                    vertices[c].Position - vertices[a].Position
                );
                // The cross product is twice the triangle's area in length. Slivers are dropped,
                // and so is a length that is not a number, as the division below needs a real one.
                if (cross.Length() is not (> 1e-10f and var doubleArea))
                {
                    continue;
                }

                var tint = mean * vertices[a].Color.ToColor().Linear;
                // Colour and glow come from corner a alone. An unlit material passes on no light:
                // what would be its albedo is given off instead.
                var (albedo, emission) = (
                    tint * surface.Color.AsVector3(),
                    tint * surface.Emission * vertices[a].Finish.Glow
                );
                (albedo, emission) =
                    material.Shader == Shaders.Unlit ? (Vector3.Zero, emission + albedo) : (albedo, emission);
                triangles.Add(
                    new LevelTriangle(a, b, c, cross / doubleArea, doubleArea / 2, material, albedo, emission, casts)
                );
            }
        }
    }

    private Vector3 MeanColorOf(Texture? texture)
    {
        const int Stride = 7;
        if (texture is not { Pixels.Length: > 0 })
        {
            return Vector3.One;
        }

        if (!_meanColors.TryGetValue(texture, out var mean))
        {
            // Every seventh pixel is enough for a mean. Index 0 is always among them, so the count
            // is not zero.
            var picked = texture.Pixels.Where((_, index) => index % Stride == 0).ToList();
            mean = picked.Aggregate(Vector3.Zero, (sum, pixel) => sum + pixel.ToColor().Linear) / picked.Count;
            // The small addition keeps a black texture's mean from being a zero divisor in
            // EmissionAt; the same raised value is stored and returned.
            _meanColors[texture] = mean += new Vector3(1e-5f);
        }

        return mean;
    }
}
