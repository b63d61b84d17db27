using Engine.Content;
using Engine.Mathematics;
using Engine.Rendering;
using Engine.Scenes;

namespace Legacy.Lighting;

/// <summary>A box in which lightmaps are baked at another resolution.</summary>
public sealed class LightMapResolutionOverride : Component
{
    [Serialized]
    public float m_Resolution = 2;

    /// <summary>Negative leaves it as it is.</summary>
    [Serialized]
    public float m_OverrideBackfaceTolerance = -1;

    [Serialized]
    internal bool m_DrawGizmo;

    public bool HasRendererInside(MeshRenderer inMeshRenderer) =>
        inMeshRenderer.Bounds.Intersects(Bounds.Around(Transform.Position, Transform.LossyScale));
}
