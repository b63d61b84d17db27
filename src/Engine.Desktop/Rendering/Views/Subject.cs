using Engine.Mathematics;
using Engine.Rendering;

namespace Engine.Desktop;

/// <summary>One thing that a view may draw, with all that its passes need to know of it worked out once.</summary>
internal sealed class Subject
{
    /// <summary>Null for a room's stand-in.</summary>
    public Renderer? Renderer;

    /// <summary>Null for quads. From afar it may be a simpler one than that which the renderer has.</summary>
    public Mesh? Mesh;

    /// <summary>Which the renderer has.</summary>
    public Mesh? Finest;
    public Material[] Materials = [];
    public Matrix4x4 ToWorld;
    public Bounds Bounds;
    public int Layer;

    /// <summary>The room that it is a fixed part of, or -1.</summary>
    public int FixedRoom;

    /// <summary>The room that it reflects, or -1. Like the probe, it is known once it has been lit.</summary>
    public int Room;
    public Lightmap? Lightmap;
    public LightProbe Probe;
    public bool IsLit;
    public bool IsSeen;

    public bool CastsShadows => Renderer is { CastsShadows: true } && Mesh is not null;
    public bool IsTurnedInsideOut =>
        Vector3.Dot(Vector3.Cross(ToWorld.X.AsVector3(), ToWorld.Y.AsVector3()), ToWorld.Z.AsVector3()) < 0;

    public SkinnedMeshRenderer? Skin =>
        Renderer is SkinnedMeshRenderer { Bones.Length: > 0 and <= SkinnedMeshRenderer.MaximumBones } skin
        && Mesh!.BoneWeights.Length > 0
            ? skin
            : null;

    /// <summary>What may stand for its mesh where everything is blurred.</summary>
    public Mesh? Simplest
    {
        get
        {
            var mesh = Mesh;
            while (mesh?.FromAfar is { } simpler)
            {
                mesh = simpler;
            }

            return mesh;
        }
    }

    /// <summary>The baker has sorted a room's triangles by gloss; of other meshes any vertex may be polished.</summary>
    public bool IsGlossy(in Surface surface) =>
        Surface.IsGlossy(surface.Roughness, surface.Metallic)
        || surface.Mirror > 0
        || (Lightmap is null && Mesh?.Finishes.Length > 0);

    /// <summary>Lets go of assets, which could otherwise never be collected.</summary>
    public void Forget() =>
        (Renderer, Mesh, Finest, Materials, Lightmap, IsLit, IsSeen) = (null, null, null, [], null, false, false);
}
