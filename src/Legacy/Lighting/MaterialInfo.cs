/*
 * Copies a material, turns the copy to the mixing shader and fills its texture slots.
 * LightMapManipulator then turns it back to show one version alone, and forth again before it sets
 * a weight.
 */
using Engine.Rendering;

namespace Legacy.Lighting;

/// <summary>A copy of a material that can be drawn under a mix of lightmaps, or as the first was.</summary>
public sealed class MaterialInfo
{
    private static readonly string[] LightMaps = Slots("_LightMap");
    private static readonly string[] Weights = Slots("_Weight");

    public MaterialInfo(
        string? inNewShader,
        Material inMaterial,
        IReadOnlyList<LightMapVersionInfo.LightMapTextures> inLightMaps
    )
    {
        (m_NewMaterial, m_OldShader, m_NewShader) = (inMaterial.Copy(), inMaterial.Shader, inNewShader);
        m_LightMapVersions = inLightMaps;
        if (inNewShader is not null)
        {
            SwitchToNewShader();
        }

        // A texture's slot is its place in this list, whereas weights go by m_BlendingIndex, so
        // the two must agree: if versions 0 and 2 are mixed, version 2 fills _LightMap1 and needs
        // index 1.
        foreach (var (i, textures) in inLightMaps.Index())
        {
            m_NewMaterial.Properties.SetTexture(LightMaps[i], textures.m_LightMapFar);
        }
    }

    public Material m_NewMaterial { get; }
    public string m_OldShader { get; }
    public string? m_NewShader { get; }
    public IReadOnlyList<LightMapVersionInfo.LightMapTextures> m_LightMapVersions { get; }
    public bool m_SwitchedToNewShader { get; private set; }

    /// <summary>
    /// Needs a shader in m_NewShader; ReplaceMaterialsAndReturnNew makes no info without one.
    /// </summary>
    public void SwitchToNewShader() => (m_NewMaterial.Shader, m_SwitchedToNewShader) = (m_NewShader!, true);

    public void SwitchToOldShader() => (m_NewMaterial.Shader, m_SwitchedToNewShader) = (m_OldShader, false);

    public void SetWeight(int inSlot, float inWeight) => m_NewMaterial.Properties.SetFloat(Weights[inSlot], inWeight);

    /// <summary>
    /// With five versions, "_Weight" gives _Weight0 to _Weight4; a higher slot throws.
    /// </summary>
    private static string[] Slots(string name) =>
        [.. Enumerable.Range(0, LightMapManipulator.MAX_LIGHTMAP_VERSIONS).Select(slot => name + slot)];
}
