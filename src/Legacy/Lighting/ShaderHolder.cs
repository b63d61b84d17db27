using Engine.Content;

namespace Legacy.Lighting;

/// <summary>Which shaders mix lightmaps in place of some ordinary ones.</summary>
public sealed class ShaderHolder
{
    [Serialized]
    public List<string> m_SourceShaders = [];

    /// <summary>The first mixes one lightmap, the next two, and so on.</summary>
    [Serialized]
    public string?[] m_LightVaneShaders = new string?[LightMapManipulator.MAX_LIGHTMAP_VERSIONS];
}
