using Engine.Content;
using Engine.Mathematics;

namespace Engine.Rendering;

/// <summary>Draws a rigid mesh. Neighbours with the same mesh and materials are drawn together, as instances.</summary>
public sealed class MeshRenderer : Renderer
{
    [field: Serialized]
    public Mesh? Mesh { get; set; }

    /// <summary>Its entry in the level's table of lightmaps; -1 if it is lit by probes.</summary>
    [field: Serialized]
    public int LightmapIndex { get; set; } = -1;

    /// <summary>
    /// A window to the cameras below its own: nothing that stands behind it is drawn over their picture. A camera
    /// that is not stacked leaves it out.
    /// </summary>
    [field: Serialized]
    public bool IsOpening { get; set; }

    public override Bounds Bounds =>
        Mesh?.Bounds.Transformed(Transform.LocalToWorld) ?? Bounds.Around(Transform.Position, Vector3.Zero);
}
