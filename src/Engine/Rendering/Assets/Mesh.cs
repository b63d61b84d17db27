using Engine.Content;
using Engine.Mathematics;

namespace Engine.Rendering;

/// <summary>A run of indices that is drawn with one material.</summary>
public readonly record struct SubMesh(int FirstIndex, int IndexCount);

/// <summary>
/// Triangles. The front of a triangle (a, b, c) is where <c>Cross(b - a, c - a)</c> points: clockwise as one sees it.
/// Every vertex array but the positions and normals may be empty. Call <see cref="MarkChanged"/> after changing a
/// mesh that has been used.
/// </summary>
public sealed class Mesh : DataAsset
{
    private Bounds[]? _subMeshBounds;
    private Bounds[]? _boneBounds;
    private Bounds? _bounds;

    [field: Serialized]
    public Vector3[] Positions { get; set; } = [];

    [field: Serialized]
    public Vector3[] Normals { get; set; } = [];

    /// <summary>(0, 0) is a texture's top left corner, (1, 1) its bottom right one.</summary>
    [field: Serialized]
    public Vector2[] Uvs { get; set; } = [];

    /// <summary>sRGB; multiplies the material's colour, opacity and emission.</summary>
    [field: Serialized]
    public Color32[] Colors { get; set; } = [];

    [field: Serialized]
    public VertexFinish[] Finishes { get; set; } = [];

    [field: Serialized]
    public BoneWeights[] BoneWeights { get; set; } = [];

    /// <summary>For each bone, from the mesh's space into that of the bone at rest.</summary>
    [field: Serialized]
    public Matrix4x4[] BindPoses { get; set; } = [];

    /// <summary>Written by the light baker.</summary>
    [field: Serialized]
    public BakedVertex[] BakedLight { get; set; } = [];

    [field: Serialized]
    public int[] Indices { get; set; } = [];

    /// <summary>One for each of a renderer's materials; none means one run of all indices.</summary>
    [field: Serialized]
    public SubMesh[] SubMeshes { get; set; } = [];

    /// <summary>For each submesh, its triangles in runs that are culled one by one; only baked levels have them.</summary>
    [field: Serialized]
    public MeshCluster[][] Clusters { get; set; } = [];

    /// <summary>The same with fewer triangles, drawn in its place where it is small in the picture; that may have one, too.</summary>
    [field: Serialized]
    public Mesh? FromAfar { get; set; }

    /// <summary>Metres by which its surface may lie beside that of the mesh whose place it takes from afar.</summary>
    [field: Serialized]
    public float Deviation { get; set; }

    public int SubMeshCount => Math.Max(1, SubMeshes.Length);
    public int TriangleCount => Indices.Length / 3;
    public int Version { get; private set; }

    public Bounds Bounds => _bounds ??= Positions.Aggregate(Bounds.Empty, (bounds, point) => bounds.Including(point));

    /// <summary>For each bone, the box in its own space around the vertices that it moves.</summary>
    internal Bounds[] BoneBounds => _boneBounds ??= MeasureBones();

    public SubMesh GetSubMesh(int index) => SubMeshes.Length == 0 ? new SubMesh(0, Indices.Length) : SubMeshes[index];

    public Bounds GetSubMeshBounds(int index) => (_subMeshBounds ??= MeasureSubMeshes())[index];

    public void MarkChanged()
    {
        Version++;
        (_bounds, _subMeshBounds, _boneBounds) = (null, null, null);
    }

    private Bounds[] MeasureSubMeshes()
    {
        var boxes = new Bounds[SubMeshCount];
        for (var i = 0; i < boxes.Length; i++)
        {
            var (first, count) = GetSubMesh(i);
            boxes[i] = Bounds.Empty;
            foreach (var index in Indices.AsSpan(first, count))
            {
                boxes[i] = boxes[i].Including(Positions[index]);
            }
        }

        return boxes;
    }

    private Bounds[] MeasureBones()
    {
        var boxes = new Bounds[BindPoses.Length];
        Array.Fill(boxes, Bounds.Empty);
        for (var vertex = 0; vertex < BoneWeights.Length; vertex++)
        {
            for (var slot = 0; slot < 4; slot++)
            {
                if (BoneWeights[vertex].Weights[slot] > 0)
                {
                    var bone = BoneWeights[vertex].Bone(slot);
                    boxes[bone] = boxes[bone].Including(Vector3.Transform(Positions[vertex], BindPoses[bone]));
                }
            }
        }

        return boxes;
    }
}
