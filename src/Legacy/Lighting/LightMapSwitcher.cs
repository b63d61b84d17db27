using Engine.Content;
using Engine.Rendering;
using Engine.Scenes;
using Legacy.Rooms;
using static Legacy.Rooms.LODDefs;

namespace Legacy.Lighting;

/// <summary>
/// Gives a level its cheaper bakes while the effects are below their best, and its own light after that. A bake is the
/// resource "lightmapdata/LEVEL.QUALITY"; without a fitting one the light stays as it is.
/// </summary>
public class LightMapSwitcher : Component
{
    public const string Folder = "lightmapdata/";

    /// <summary>The level's name among the bakes, in any case.</summary>
    [Serialized]
    internal string m_Path = "";

    private Lightmap[]? m_OldLightmapData;
    private LightProbe[] m_OldProbes = [];

    public void OnEffectLODChanged(LOD inLOD)
    {
        if (inLOD == LOD.Ultra)
        {
            SwitchToUltra();
        }
        else
        {
            SwitchToQuality(inLOD);
        }
    }

    public virtual void SwitchToQuality(LOD inValue)
    {
        var name = $"{m_Path}.{inValue}".ToLowerInvariant();
        if (Application.Rendering.Level is not { } level)
        {
            return;
        }

        if (Resources.Current.Load<SurfaceNormalLightmapData>(Folder + name) is not { } data || !Fits(data, level))
        {
            Application.Log.Error($"Failed to load Low Light Maps! {name}", this);
            return;
        }

        if (m_OldLightmapData is null)
        {
            (m_OldLightmapData, m_OldProbes) = (level.Lightmaps, LightProbeManipulator.Read(level));
        }

        data.m_Probes.CopySerializedSHtoEngineSH(1);
        Show(
            level,
            [
                .. level.Lightmaps.Select(
                    (_, i) =>
                        new Lightmap { Color = data.m_ColorLightmaps[i], Direction = data.m_SurfaceNormalLightmaps[i] }
                ),
            ],
            data.m_Probes.SphericalHarmonics
        );
    }

    public virtual void SwitchToUltra()
    {
        if (m_OldLightmapData is { } own && Application.Rendering.Level is { } level)
        {
            Show(level, own, m_OldProbes);
            m_OldLightmapData = null;
        }
    }

    protected override void Start()
    {
        LODManager.Instance?.OnEffectLODChanged += OnEffectLODChanged;
        if (LODManager.Instance is not null && LODManager.CurrentEffectLOD != LOD.Ultra)
        {
            SwitchToQuality(LODManager.CurrentEffectLOD);
        }
    }

    protected override void OnDestroy() => LODManager.Instance?.OnEffectLODChanged -= OnEffectLODChanged;

    private static bool Fits(SurfaceNormalLightmapData data, LevelLighting level) =>
        Math.Min(data.m_ColorLightmaps.Length, data.m_SurfaceNormalLightmaps.Length) >= level.Lightmaps.Length
        && data.m_Probes.m_SphericalHarmonics.Length == level.Rooms.Sum(room => room.Probes.Probes.Length);

    private static void Show(LevelLighting level, Lightmap[] lightmaps, LightProbe[] probes)
    {
        level.Lightmaps = lightmaps;
        LightProbeManipulator.Write(level, probes);
        LightProbeManipulator.Instance?.ReadCurrentLightProbes();
    }
}
