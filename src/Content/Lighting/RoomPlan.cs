using Engine.Mathematics;
using Engine.Rendering;

namespace Content.Lighting;

/// <summary>A mesh at its place, with one material for each submesh. It needs no lightmap coordinates.</summary>
internal sealed record StaticPiece(Mesh Mesh, Material[] Materials, Matrix4x4 Placement)
{
    /// <summary>False for the body of a lamp, which would shut its own light in.</summary>
    public bool CastsShadows { get; init; } = true;

    /// <summary>Multiplies the room's density of lightmap texels; a far backdrop needs a tenth.</summary>
    public float Detail { get; init; } = 1;
}

/// <summary>A room or a street: what is seen from inside it, its side of the walls included.</summary>
internal sealed class RoomPlan(string name, Bounds bounds)
{
    public string Name => name;

    /// <summary>
    /// From wall to wall and floor to ceiling: it holds the probes, and reflections are corrected for it. Where rooms
    /// overlap, a point is in the smallest. Pieces may lie outside.
    /// </summary>
    public Bounds Bounds => bounds;
    public List<StaticPiece> Pieces { get; } = [];

    /// <summary>The height of the floor whose <see cref="Material.Mirror"/> materials show a mirror image.</summary>
    public float? MirrorHeight { get; set; }

    /// <summary>A free spot from which the room's reflection is taken; by default its middle, at eye height.</summary>
    public Vector3? ReflectionPoint { get; set; }
    public float TexelsPerMetre { get; set; } = 8;

    public void Add(Mesh mesh, params Material[] materials) =>
        Pieces.Add(new StaticPiece(mesh, materials, Matrix4x4.Identity));
}
