using Engine.Content;
using Engine.Rendering;
using Engine.Scenes;

namespace Legacy.Lighting;

/// <summary>
/// Knows the shaders that mix lightmaps, and shows a <see cref="LightMapRegion"/> in one of its versions or in a mix.
/// It has to wake before the regions that are mixed.
/// </summary>
public sealed class LightMapManipulator : ComponentSingleton<LightMapManipulator>
{
    public const int MAX_LIGHTMAP_VERSIONS = 5;

    [Serialized]
    internal List<ShaderHolder> m_Shaders = [];

    /// <summary>Gives the renderers copies of their materials, which it answers. Whoever shared one still does.</summary>
    public static List<MaterialInfo> ReplaceMaterialsAndReturnNew(
        LightMapVersionInfo inLightMapInfo,
        IReadOnlyList<int> inWantBlendIndicies
    )
    {
        Dictionary<Material, MaterialInfo> replaced = [];
        if (inWantBlendIndicies.Count == 0)
        {
            return [];
        }

        var lightMaps = inWantBlendIndicies.Select(index => inLightMapInfo.m_LightMapVersions[index]).ToList();
        var log = Engine.Application.Current.Log;
        foreach (var renderer in inLightMapInfo.m_MeshRenderers)
        {
            if (!renderer.IsAlive())
            {
                log.Error("Invalid MeshRenderer [NULL]");
                continue;
            }

            if (renderer.SharedMaterial is not { } material)
            {
                continue;
            }

            if (!replaced.TryGetValue(material, out var info))
            {
                if (FindNewShaderFor(material, lightMaps.Count) is not { } shader)
                {
                    var path = renderer.Transform.GetPath();
                    log.Error($"[{path}]Can't find LightVane Shader in SHADER_MAP: {material.Shader}", renderer);
                    continue;
                }

                replaced[material] = info = new MaterialInfo(shader, material, lightMaps);
            }

            renderer.SharedMaterial = info.m_NewMaterial;
        }

        return [.. replaced.Values];
    }

    /// <summary>The shader that mixes so many lightmaps in place of a material's own, or null.</summary>
    public static string? FindNewShaderFor(Material? inMaterial, int inLightMaps)
    {
        if (
            inMaterial is null
            || Instance?.m_Shaders.Find(entry => entry.m_SourceShaders.Contains(inMaterial.Shader)) is not { } holder
            || holder.m_LightVaneShaders.Length < inLightMaps
        )
        {
            return null;
        }

        var found = holder.m_LightVaneShaders[inLightMaps - 1];
        if (found is null)
        {
            Instance.Application.Log.Error($"LightVane Shader is NULL! - {inMaterial.Shader}", Instance);
        }

        return found;
    }

    /// <summary>Mixes one version in, from 0 for not at all to 1. The others keep their weights.</summary>
    public static void SetWeight(
        int inIndex,
        float inWeight,
        List<MaterialInfo> inMaterialInfo,
        List<LightMapVersionInfo> inLightMapVersionInfo
    )
    {
        var slot = inLightMapVersionInfo[0].m_LightMapVersions[inIndex].m_BlendingIndex;
        foreach (var material in inMaterialInfo)
        {
            if (!material.m_SwitchedToNewShader)
            {
                material.SwitchToNewShader();
            }

            material.SetWeight(slot, inWeight);
        }
    }

    /// <summary>Shows one version alone, as the level's own lightmaps.</summary>
    public static void SetVersion(
        int inIndex,
        List<MaterialInfo> inMaterialInfo,
        List<LightMapVersionInfo> inLightMapVersionInfo
    )
    {
        foreach (var material in inMaterialInfo)
        {
            if (material.m_SwitchedToNewShader)
            {
                material.SwitchToOldShader();
            }
        }

        if (Engine.Application.Current.Rendering.Level is not { } level)
        {
            return;
        }

        Lightmap[] table = [.. level.Lightmaps];
        foreach (var info in inLightMapVersionInfo)
        {
            var version = info.m_LightMapVersions[inIndex];
            table[info.m_MeshRenderers[0].LightmapIndex] = new()
            {
                Color = version.m_LightMapFar,
                Direction = version.m_LightMapNear,
            };
        }

        level.Lightmaps = table;
    }
}
