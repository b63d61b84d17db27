/*
 * Loads the assets that its records name and hands them to the derived class. Start, or another
 * component through StartResourceLoading, runs LoadAllResources, which stores a holder in each
 * record, waits for it and calls ProcessLoadedResource. m_LoadingState goes from Stopped through
 * Loading to Loaded and never back. OnDestroy reaches the holders through the records and disposes
 * of them.
 */
using Engine.Async;
using Engine.Content;
using Engine.Scenes;

namespace Legacy.Streaming;

/// <summary>Brings an object the assets that its scene only names, one after another, once in its life.</summary>
public abstract class ResourceLoaderBase<T> : Component
    where T : EngineObject
{
    public enum LoadingState
    {
        Stopped = 0,
        Loading = 1,
        Loaded = 2,
    }

    public LoadingState m_LoadingState { get; private set; }

    /// <summary>Does the loader's work as a routine of another component.</summary>
    public void StartResourceLoading(Component inInstigator) => inInstigator.StartRoutine(LoadAllResources());

    /// <summary>
    /// Asked for the loading and again at the end of the object's life. Both calls must return the
    /// same record objects, or the holders stored in them would not be disposed of.
    /// </summary>
    protected abstract List<ResourcesToLoadBase> GetResourcesToLoad();

    /// <summary>
    /// Also called when nothing came, with the holder or its asset null, so an override has to
    /// allow for that.
    /// </summary>
    protected abstract void ProcessLoadedResource(ResourcesToLoadBase inResource);

    protected override void Start() => StartRoutine(LoadAllResources());

    protected override void OnDestroy() => GetResourcesToLoad().ForEach(resource => resource.ResourceHolder?.Dispose());

    private IEnumerable<Wait> LoadAllResources()
    {
        // Whoever comes first does the loading. A later caller waits until that is finished and
        // leaves without loading again.
        if (m_LoadingState != LoadingState.Stopped)
        {
            yield return Wait.While(() => m_LoadingState == LoadingState.Loading);
            yield break;
        }

        m_LoadingState = LoadingState.Loading;
        foreach (var resource in GetResourcesToLoad())
        {
            var name = resource.m_AssetBundle.Replace(AssetBundlesManager.Asset, "");
            resource.ResourceHolder = AssetBundlesManager.Instance.RequestLoadAssetBundle<T>(
                resource.m_AssetBundlePriority,
                name,
                true
            );
            yield return resource.ResourceHolder?.Arrival ?? Wait.NextFrame;
            ProcessLoadedResource(resource);
        }

        m_LoadingState = LoadingState.Loaded;
    }

    public abstract class ResourcesToLoadBase
    {
        /// <summary>With "-" for "/", and perhaps with ".asset" at its end.</summary>
        [Serialized]
        public string m_AssetBundle = "";

        [Serialized]
        public AssetBundlePriority m_AssetBundlePriority = AssetBundlePriority.SceneTexture;

        public ResourceHolder<T>? ResourceHolder { get; set; }
    }
}
