using Engine.Content;
using Engine.Mathematics;
using Engine.Scenes;

namespace Engine.Rendering;

/// <summary>The bones of a skeleton as they stand now; an animator is one.</summary>
public interface IPoseSource
{
    /// <summary>The object in whose space the bones are given.</summary>
    Transform Transform { get; }

    /// <summary>For each bone, from its own space into that of <see cref="Transform"/>.</summary>
    ReadOnlySpan<Matrix4x4> BoneMatrices { get; }
}

/// <summary>Draws a mesh that follows a skeleton. Several may share one, and the mesh may be swapped at any time.</summary>
public sealed class SkinnedMeshRenderer : Renderer
{
    public const int MaximumBones = 128;

    [field: Serialized]
    public Mesh? SharedMesh { get; set; }

    /// <summary>Without one, the mesh stands at rest in the space of this object.</summary>
    [field: Serialized]
    public IPoseSource? Skeleton { get; set; }

    public override Bounds Bounds
    {
        get
        {
            if (SharedMesh is not { } mesh)
            {
                return Bounds.Around(Transform.Position, Vector3.Zero);
            }

            var bones = Bones;
            if (bones.IsEmpty)
            {
                return mesh.Bounds.Transformed(Space.LocalToWorld);
            }

            var toWorld = Space.LocalToWorld;
            var bounds = Bounds.Empty;
            for (var bone = 0; bone < bones.Length; bone++)
            {
                if (mesh.BoneBounds[bone] is { IsEmpty: false } box)
                {
                    bounds = bounds.Including(box.Transformed(bones[bone] * toWorld));
                }
            }

            return bounds;
        }
    }

    internal Transform Space => Skeleton.OrNull()?.Transform ?? Transform;

    /// <summary>One matrix for each of the mesh's bind poses; none while the skeleton cannot give that many.</summary>
    internal ReadOnlySpan<Matrix4x4> Bones =>
        SharedMesh is { BindPoses.Length: var count } && Skeleton.IsAlive() && Skeleton.BoneMatrices.Length >= count
            ? Skeleton.BoneMatrices[..count]
            : [];
}
