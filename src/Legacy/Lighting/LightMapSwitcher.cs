using Engine.Async;
using Engine.Content;
using Engine.Rendering;
using Engine.Scenes;
using Legacy.Rooms;
using Legacy.Streaming;
using static Legacy.Rooms.LODDefs;

namespace Legacy.Lighting;

/// <summary>
/// Gives a level its cheaper bakes while the effects are below their best, and its own light after that. A bake is the
/// file "lightmapdata/LEVEL.QUALITY" of the packaged content, read anew each time; without a fitting one the light stays
/// as it is. Things of the level that have brought a lightmap along keep it.
/// </summary>
public class LightMapSwitcher : Component
{
    public const string Folder = "lightmapdata";

    /// <summary>The level's name among the bakes, in any case.</summary>
    [Serialized]
    internal string m_Path = "";

    private Lightmap[]? m_OldLightmapData;
    private LightProbe[] m_OldProbes = [];
    private int _wishes;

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

    public virtual void SwitchToQuality(LOD inValue) =>
        StartRoutine(LoadLowLightmaps($"{m_Path}.{inValue}".ToLowerInvariant(), ++_wishes));

    public virtual void SwitchToUltra()
    {
        _wishes++;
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

    private IEnumerable<Wait> LoadLowLightmaps(string name, int wish)
    {
        var content = PackagedContent.Current;
        using var request = content.Request(Path.Combine(content.Folder, Folder, name));
        if (!request.IsDone)
        {
            yield return Wait.While(() => !request.IsDone);
        }

        if (wish != _wishes || Application.Rendering.Level is not { } level)
        {
            yield break;
        }

        var data = request.Error.Length == 0 ? request.LoadAll<SurfaceNormalLightmapData>().FirstOrDefault() : null;
        if (data is null || !Fits(data, level))
        {
            Application.Log.Error($"Failed to load Low Light Maps! {name}", this);
            yield break;
        }

        var count = CountOf(level);
        if (m_OldLightmapData is null)
        {
            (m_OldLightmapData, m_OldProbes) = (level.Lightmaps[..count], LightProbeManipulator.Read(level));
        }

        data.m_Probes.CopySerializedSHtoEngineSH(1);
        Show(
            level,
            [
                .. data
                    .m_ColorLightmaps.Zip(
                        data.m_SurfaceNormalLightmaps,
                        (color, direction) => new Lightmap { Color = color, Direction = direction }
                    )
                    .Take(count),
            ],
            data.m_Probes.SphericalHarmonics
        );
    }

    /// <summary>Of its own lightmaps: one for each room. Others have been added behind them.</summary>
    private static int CountOf(LevelLighting level) => Math.Min(level.Lightmaps.Length, level.Rooms.Length);

    private static bool Fits(SurfaceNormalLightmapData data, LevelLighting level) =>
        Math.Min(data.m_ColorLightmaps.Length, data.m_SurfaceNormalLightmaps.Length) >= CountOf(level)
        && data.m_Probes.m_SphericalHarmonics.Length == level.Rooms.Sum(room => room.Probes.Probes.Length);

    private static void Show(LevelLighting level, Lightmap[] lightmaps, LightProbe[] probes)
    {
        level.Lightmaps = [.. lightmaps, .. level.Lightmaps[lightmaps.Length..]];
        LightProbeManipulator.Write(level, probes);
        LightProbeManipulator.Instance?.ReadCurrentLightProbes();
    }
}
