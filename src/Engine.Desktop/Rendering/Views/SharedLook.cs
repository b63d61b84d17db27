using Engine.Rendering;

namespace Engine.Desktop;

/// <summary>
/// What submeshes must have in common to be drawn in one call. They may differ in what costs a pixel little: colour,
/// glow, finish and textures. Relief, gloss, mirrors and shade stay apart, so that a matte wall never pays for them.
/// </summary>
/// <param name="Alone">Shares a call only with itself, because of textures that fit into no stack.</param>
internal readonly record struct SharedLook(
    string Shader,
    bool IsDoubleSided,
    bool IsGlossy,
    float Mirror,
    float? Relief,
    bool IsGround,
    Material? Alone = null
)
{
    /// <summary>
    /// The shares of the picture below which fewer calls save more than cheap pixels do. First all is drawn as if it were
    /// polished ground, then relief and mirrors are left out, too.
    /// </summary>
    private const float SmallShare = 0.3f;
    private const float TinyShare = 0.06f;

    /// <summary>Null for a submesh that needs a call of its own.</summary>
    /// <param name="subject">Whose submesh it is.</param>
    /// <param name="subMesh">Its number.</param>
    /// <param name="share">How much of the picture the subject's room can cover.</param>
    public static SharedLook? Of(Subject subject, int subMesh, float share)
    {
        var material = subject.Materials[subMesh];
        ref readonly var surface = ref material.Surface;
        if (
            subject.Mesh is not { SubMeshCount: > 1 } mesh
            || subject.Renderer?.OverridesIfAny is not null
            || material.IsSeeThrough
        )
        {
            return null;
        }

        if (
            (surface.Albedo is { } albedo && !TextureStack.Takes(albedo))
            || (surface.SurfaceMap is { } map && !(TextureStack.Takes(map) && map.Width == surface.Albedo?.Width))
        )
        {
            return new SharedLook(
                material.Shader,
                material.IsDoubleSided,
                subject.IsGlossy(surface),
                surface.Mirror,
                surface.SurfaceMap is null ? null : surface.Bumpiness,
                IsGround: true,
                material
            );
        }

        var isGround = mesh.Clusters.Length > 0 && Array.TrueForAll(mesh.Clusters[subMesh], GeometryPainter.IsGround);
        return new SharedLook(
            material.Shader,
            material.IsDoubleSided,
            share < SmallShare || subject.IsGlossy(surface),
            share < TinyShare ? 0 : surface.Mirror,
            share < TinyShare || surface.SurfaceMap is null ? null : surface.Bumpiness,
            share < SmallShare || isGround
        );
    }
}
