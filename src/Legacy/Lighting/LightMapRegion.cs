using Engine.Content;
using Engine.Rendering;
using Engine.Scenes;

namespace Legacy.Lighting;

/// <summary>
/// A part of a level whose light has been baked several times, with other lamps lit. It shows one of these versions, or
/// a mix: to fade from one to another, lower the weight of the first while that of the second rises.
/// </summary>
public sealed partial class LightMapRegion : Component
{
    [Serialized]
    internal List<LightHolder> m_LightGroups = [];

    /// <summary>Found by their places in this list.</summary>
    [Serialized]
    internal List<LightMapVersionDefinition> m_LightMapVersionDefinitions = [];

    /// <summary>One for each lightmap that the region's renderers share.</summary>
    [Serialized]
    internal List<LightMapVersionInfo> m_BuiltLightMapVersions = [];

    [Serialized]
    internal List<LightProbeInfoVersions> m_BuiltLightProbeVersions = [];

    private readonly List<List<LightBlendingInfo>> m_LightVersions = [];
    private readonly List<List<RendererBlendingInfo>> m_RendererVersions = [];
    private readonly List<MaterialInfo> m_LightVaneMaterials = [];
    private bool m_IsStarted;

    /// <summary>Does nothing before the region has woken.</summary>
    public void SetVersion(int inIndex)
    {
        if (!m_IsStarted)
        {
            return;
        }

        LightMapManipulator.SetVersion(inIndex, m_LightVaneMaterials, m_BuiltLightMapVersions);
        foreach (var (light, intensity, isLit) in m_LightVersions[inIndex])
        {
            Light(light, intensity, isLit ? 1 : 0, isLit);
        }

        foreach (var (renderer, isShown) in m_RendererVersions[inIndex])
        {
            renderer.Enabled = isShown;
        }
    }

    /// <summary>Leaves alone what is dark in this version, and all renderers.</summary>
    /// <inheritdoc cref="SetVersion"/>
    public void SetWeight(int inIndex, float inWeight)
    {
        if (!m_IsStarted)
        {
            return;
        }

        LightMapManipulator.SetWeight(inIndex, inWeight, m_LightVaneMaterials, m_BuiltLightMapVersions);
        foreach (var (light, intensity, isLit) in m_LightVersions[inIndex])
        {
            if (isLit)
            {
                Light(light, intensity, inWeight, intensity * inWeight > 0);
            }
        }
    }

    protected override void Awake()
    {
        List<int> blended = [.. GetBlendingLightVersions()];
        foreach (var info in m_BuiltLightMapVersions)
        {
            m_LightVaneMaterials.AddRange(LightMapManipulator.ReplaceMaterialsAndReturnNew(info, blended));
        }

        var (lights, renderers) = (GetAllLightsWithFlare(), GetAllMeshRenderers());
        foreach (var definition in m_LightMapVersionDefinitions)
        {
            m_LightVersions.Add(CreateLightBlendingInfo(definition, lights));
            m_RendererVersions.Add(CreateRendererBlendingInfo(definition, renderers));
        }

        PrepareLightProbes();
        m_IsStarted = true;
    }

    /// <summary>A flare fades with its lamp.</summary>
    private static void Light(Light light, float full, float share, bool isLit)
    {
        (light.Intensity, light.Enabled) = (full * share, isLit);
        if (light.SceneObject.Get<HaloRenderer>() is { SharedMaterial: { } glow } flare)
        {
            flare.Enabled = isLit;
            flare.Overrides.SetColor(Material.ColorName, glow.Color.WithAlpha(glow.Color.A * share));
        }
    }

    /// <summary>The light of a lamp without a flare that has been baked is in the lightmaps alone.</summary>
    private static bool IsControlled(Light light) =>
        !light.IsBaked || light.SceneObject.Get<HaloRenderer>() is not null;

    private IEnumerable<int> GetBlendingLightVersions() =>
        m_LightMapVersionDefinitions.Index().Where(entry => entry.Item.m_WantBlendThis).Select(entry => entry.Index);

    private IEnumerable<LightHolder> GroupsOf(LightMapVersionDefinition definition) =>
        definition.m_LightGroupCombination.Select(group => m_LightGroups[group]);

    private List<Light> GetAllLightsWithFlare() =>
        [
            .. m_LightMapVersionDefinitions
                .SelectMany(GroupsOf)
                .SelectMany(group => group.m_Lights)
                .Where(IsControlled)
                .Distinct(),
        ];

    private List<MeshRenderer> GetAllMeshRenderers() =>
        [
            .. m_LightMapVersionDefinitions
                .SelectMany(GroupsOf)
                .SelectMany(group => group.m_Renderers)
                .Where(renderer => renderer.Enabled)
                .Distinct(),
        ];

    private List<LightBlendingInfo> CreateLightBlendingInfo(LightMapVersionDefinition definition, List<Light> all)
    {
        var lit = GroupsOf(definition).SelectMany(group => group.m_Lights).ToHashSet();
        return all.ConvertAll(light => new LightBlendingInfo(light, light.Intensity, lit.Contains(light)));
    }

    private List<RendererBlendingInfo> CreateRendererBlendingInfo(
        LightMapVersionDefinition definition,
        List<MeshRenderer> all
    )
    {
        var shown = GroupsOf(definition).SelectMany(group => group.m_Renderers).ToHashSet();
        return all.ConvertAll(renderer => new RendererBlendingInfo(renderer, shown.Contains(renderer)));
    }

    private void PrepareLightProbes()
    {
        foreach (var version in m_BuiltLightProbeVersions.SelectMany(probes => probes.m_Versions))
        {
            version.CopySerializedSHtoEngineSH(1);
        }
    }

    /// <summary>Lamps that are switched together, with what is seen only while they are lit.</summary>
    public sealed class LightHolder
    {
        [Serialized]
        public List<Light> m_Lights = [];

        [Serialized]
        public List<MeshRenderer> m_Renderers = [];
    }

    public sealed class LightMapVersionDefinition
    {
        /// <summary>Whether it takes part in mixes.</summary>
        [Serialized]
        public bool m_WantBlendThis;

        /// <summary>The places of the groups that are lit.</summary>
        [Serialized]
        public List<int> m_LightGroupCombination = [];
    }

    private readonly record struct LightBlendingInfo(Light m_Light, float m_OriginalIntensity, bool m_Enabled);

    private readonly record struct RendererBlendingInfo(MeshRenderer m_Renderer, bool m_Enabled);
}
