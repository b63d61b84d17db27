using Engine.Content;
using Engine.Rendering;

namespace Legacy.Lighting;

/// <summary>One lightmap of a region: who is lit by it, and what it looks like in each version.</summary>
public sealed class LightMapVersionInfo
{
    [Serialized]
    public List<MeshRenderer> m_MeshRenderers = [];

    [Serialized]
    public List<LightMapTextures> m_LightMapVersions = [];

    public sealed class LightMapTextures
    {
        /// <summary>Its place among the weights of the mixing shader.</summary>
        [Serialized]
        public int m_BlendingIndex;

        /// <summary>How much light there is.</summary>
        [Serialized]
        public Texture? m_LightMapFar;

        /// <summary>Where it comes from.</summary>
        [Serialized]
        public Texture? m_LightMapNear;
    }
}
