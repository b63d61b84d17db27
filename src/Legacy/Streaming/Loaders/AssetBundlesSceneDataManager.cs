/*
 * Loads a scene's lightmaps, textures and sounds from bundles and puts them in place. The
 * serialized records name a bundle and the targets of its asset. LoadAssetBundles runs three
 * routines in turn, and each takes its records one by one: Request asks for the bundle, the
 * routine waits for its arrival, and Keep hands out the asset or gives a failed holder back.
 * m_Resources owns the holders meanwhile, and OnDestroy disposes of them.
 */
using Engine.Async;
using Engine.Audio;
using Engine.Content;
using Engine.Rendering;
using Engine.Scenes;
using Legacy.Settings;

namespace Legacy.Streaming;

/// <summary>The bundle of an asset that a scene leaves out.</summary>
public abstract class BaseDataHolder
{
    [Serialized]
    public string m_BundleName = "";
}

public sealed class TextureBundleDataHolder : BaseDataHolder
{
    [Serialized]
    public bool m_IsNormalMap;

    /// <summary>
    /// One texture may serve several materials, under a different property in each.
    /// </summary>
    [Serialized]
    public List<MaterialAndShaderInfoHolder> m_MaterialAndShaderInfo = [];
}

public sealed class MaterialAndShaderInfoHolder
{
    [Serialized]
    public Material m_Material = null!;

    [Serialized]
    public string m_PropertyName = "";
}

public sealed class LightmapBundleDataHolder : BaseDataHolder
{
    /// <summary>
    /// Place in the level's lightmap array. The default of -1 is out of range, so a record left
    /// unset is logged and skipped.
    /// </summary>
    [Serialized]
    public int m_LightmapIndex = -1;

    [Serialized]
    public bool m_IsDirectional;
}

public sealed class AudioSourceDataHolder : BaseDataHolder
{
    [Serialized]
    public List<AudioSource> m_AudioSource = [];
}

/// <summary>Brings a scene its lightmaps, textures and sounds, and keeps them as long as it lives.</summary>
public sealed class AssetBundlesSceneDataManager : ComponentSingleton<AssetBundlesSceneDataManager>
{
    [Serialized]
    internal List<TextureBundleDataHolder> m_TextureBundles = [];

    [Serialized]
    internal List<LightmapBundleDataHolder> m_LightmapBundles = [];

    [Serialized]
    internal List<AudioSourceDataHolder> m_AudioClipBundles = [];

    private readonly List<ResourceHolderBase> m_Resources = [];

    /// <summary>
    /// True once all three routines are over, whether or not the bundles came; failures show just
    /// in the log.
    /// </summary>
    public bool m_IsLoaded { get; private set; }

    protected override void Start() => StartRoutine(LoadAssetBundles());

    protected override void OnDestroy()
    {
        base.OnDestroy();
        m_Resources.ForEach(holder => holder.Dispose());
        m_Resources.Clear();
    }

    private IEnumerable<Wait> LoadAssetBundles()
    {
        yield return Wait.NextFrame;
        yield return Wait.While(() => !PackagedContent.Current.IsReady);
        // Read once for lightmaps and textures alike, so a change of the setting during the
        // loading doesn't leave the scene half in one quality and half in the other.
        var isHighQuality = VideoSettings.Current.m_Shaders.Value >= ShaderQuality.High;
        yield return Wait.For(StartRoutine(LoadLightmaps(isHighQuality)));
        yield return Wait.For(StartRoutine(LoadTextures(isHighQuality)));
        yield return Wait.For(StartRoutine(LoadAudioClips()));
        m_IsLoaded = true;
    }

    /// <summary>Without the directional maps, baked light simply has no direction.</summary>
    private IEnumerable<Wait> LoadLightmaps(bool isHighQuality)
    {
        // Directional records are not loaded below high quality, so directions that the level
        // already has are taken out too. A scene without lightmap records keeps its lightmaps
        // untouched.
        if (!isHighQuality && m_LightmapBundles.Count > 0 && Application.Rendering.Level is { } flat)
        {
            flat.Lightmaps = [.. flat.Lightmaps.Select(lightmap => new Lightmap { Color = lightmap.Color })];
        }

        foreach (var record in m_LightmapBundles.Where(record => isHighQuality || !record.m_IsDirectional))
        {
            var holder = Request<Texture>(AssetBundlePriority.SceneLightmap, record);
            // There may be no holder at all; the routine then waits one frame and lets Keep log
            // the failure.
            yield return holder?.Arrival ?? Wait.NextFrame;
            // Keep is asked first, so a failed load is logged even without a level. A texture that
            // came while there is no level stays in m_Resources until OnDestroy.
            if (Keep(holder, record) is not { } texture || Application.Rendering.Level is not { } level)
            {
                continue;
            }

            if (record.m_LightmapIndex < 0 || record.m_LightmapIndex >= level.Lightmaps.Length)
            {
                Application.Log.Error($"There is no lightmap {record.m_LightmapIndex} for {record.m_BundleName}", this);
                continue;
            }

            // Just one half of the entry is replaced and the other is carried over. A color record
            // and a directional record for index 2 therefore complete each other, in whichever
            // order they come.
            var old = level.Lightmaps[record.m_LightmapIndex];
            var lightmaps = level.Lightmaps.ToArray();
            lightmaps[record.m_LightmapIndex] = record.m_IsDirectional
                ? new Lightmap { Color = old.Color, Direction = texture }
                : new Lightmap { Color = texture, Direction = old.Direction };
            level.Lightmaps = lightmaps;
        }
    }

    private IEnumerable<Wait> LoadTextures(bool isHighQuality)
    {
        // Below high quality the normal maps are left out, and the materials keep what they have
        // under those properties.
        foreach (var record in m_TextureBundles.Where(record => isHighQuality || !record.m_IsNormalMap))
        {
            var holder = Request<Texture>(AssetBundlePriority.SceneTexture, record);
            yield return holder?.Arrival ?? Wait.NextFrame;
            if (Keep(holder, record) is { } texture)
            {
                record.m_MaterialAndShaderInfo.ForEach(target =>
                    target.m_Material.Properties.SetTexture(target.m_PropertyName, texture)
                );
            }
        }
    }

    private IEnumerable<Wait> LoadAudioClips()
    {
        foreach (var record in m_AudioClipBundles)
        {
            Application.Log.Info(record.m_BundleName);
            var holder = Request<AudioClip>(AssetBundlePriority.SceneTexture, record);
            yield return holder?.Arrival ?? Wait.NextFrame;
            if (Keep(holder, record) is not { } clip)
            {
                continue;
            }

            Application.Log.Info($"{clip}");
            foreach (var source in record.m_AudioSource)
            {
                source.Clip = clip;
                // The clip comes long after the scene has begun, so a source meant to play on
                // awake has to be started here by hand. The others just get their clip and wait to
                // be played.
                if (source.PlayOnAwake)
                {
                    source.Play();
                }
            }
        }
    }

    /// <summary>Already among those that are given back, should the scene end before it has come.</summary>
    private ResourceHolder<T>? Request<T>(AssetBundlePriority priority, BaseDataHolder record)
        where T : EngineObject
    {
        var holder = AssetBundlesManager.Instance.RequestLoadAssetBundle<T>(priority, record.m_BundleName, false);
        if (holder is not null)
        {
            m_Resources.Add(holder);
        }

        return holder;
    }

    private T? Keep<T>(ResourceHolder<T>? holder, BaseDataHolder record)
        where T : EngineObject
    {
        if (holder?.asset is { } asset)
        {
            return asset;
        }

        Application.Log.Error($"Failed to load resource: {record.m_BundleName}");
        if (holder is not null)
        {
            // Taken off the list before it is disposed of, so that OnDestroy doesn't dispose of it
            // a second time.
            m_Resources.Remove(holder);
            holder.Dispose();
        }

        return null;
    }
}
