using System.Runtime.InteropServices;
using Engine.Rendering;

namespace Engine.Desktop;

/// <summary>Submeshes of a subject that look alike enough for one draw call.</summary>
/// <param name="Subject">Whose they are.</param>
/// <param name="Mesh">The subject's own or a simpler one; null for quads.</param>
/// <param name="SubMeshes">Several only if they are solid.</param>
/// <param name="Look">What they have in common; null if they could share a call with no others.</param>
internal readonly record struct DrawItem(Subject Subject, Mesh? Mesh, SubMeshSet SubMeshes, SharedLook? Look)
{
    /// <summary>That of the first submesh; the others' need the same shader and state.</summary>
    public Material Material => Subject.Materials[SubMeshes.First];

    /// <summary>How many like it fit into one draw call.</summary>
    public int MostInstances =>
        Subject switch
        {
            { Renderer: null or { OverridesIfAny: not null } } or { Lightmap: not null } => 1,
            _ when Mesh is { Clusters.Length: > 0 } => 1,
            { Skin: { } skin } => Math.Min(
                GeometryPainter.MostBones / skin.Bones.Length,
                GeometryPainter.MostInstances
            ),
            _ => GeometryPainter.MostInstances,
        };

    /// <summary>Whether the two are parts of one figure, whose bones move both.</summary>
    public bool IsWornWith(in DrawItem other) =>
        Subject.Skin is { Skeleton: { } skeleton, OverridesIfAny: null }
        && other.Subject.Skin is { OverridesIfAny: null } skin
        && skin.Skeleton == skeleton
        && Subject.Layer == other.Subject.Layer
        && Subject.Materials.AsSpan().SequenceEqual(other.Subject.Materials, ReferenceEqualityComparer.Instance)
        && MemoryMarshal
            .AsBytes<Matrix4x4>(Mesh!.BindPoses)
            .SequenceEqual(MemoryMarshal.AsBytes<Matrix4x4>(other.Mesh!.BindPoses));

    /// <summary>Whether the two can be instances in one draw call.</summary>
    public bool Joins(in DrawItem other) =>
        (Mesh, SubMeshes, Subject.Layer) == (other.Mesh, other.SubMeshes, other.Subject.Layer)
        && MostInstances == other.MostInstances
        && Subject.Materials.AsSpan().SequenceEqual(other.Subject.Materials, ReferenceEqualityComparer.Instance)
        && Subject.IsTurnedInsideOut == other.Subject.IsTurnedInsideOut
        && (
            Mesh is null
                // Lit quads are told apart by their probes, and one call has only one.
                ? Material.Shader is Shaders.Additive or Shaders.Transparent
                : Subject.Room == other.Subject.Room && Subject.Skin?.Bones.Length == other.Subject.Skin?.Bones.Length
        );
}
