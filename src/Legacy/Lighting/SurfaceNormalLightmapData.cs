using Engine.Content;
using Engine.Rendering;

namespace Legacy.Lighting;

/// <summary>A cheaper bake of a level, with an entry for each of its lightmaps and probes.</summary>
public sealed class SurfaceNormalLightmapData : DataAsset
{
    [Serialized]
    public Texture?[] m_ColorLightmaps = [];

    [Serialized]
    public Texture?[] m_SurfaceNormalLightmaps = [];

    [Serialized]
    public ProbeVersion m_Probes = new();
}
