/*
 * Follows one asset through its states: Initialized, Loading, Loaded, Released. A running load is
 * not stopped when the asset is released; the state becomes Unloading, and the record drops the
 * result when it comes, unless ForceLoading or LoadAssetBundle has set it back to Loading. Holders
 * that wait are told through callbacks, which are used once.
 */
using Engine;
using Engine.Scenes;

namespace Legacy.Streaming;

/// <summary>An asset that several may have asked for, and how many have.</summary>
public abstract class ResourceReferencesHolderBase(string inPath)
{
    public readonly string m_AssetBundlePath = inPath;
    public int m_References;

    public enum State
    {
        Initialized = 0,
        Loading = 1,
        Loaded = 2,
        Unloading = 3,
        Released = 4,
    }

    public State m_State { get; protected set; }

    public EngineObject? m_ResourceObject { get; protected set; }

    /// <summary>
    /// Unloading has to stay: its routine still reports to this record, and a new request for the
    /// path can take over that load.
    /// </summary>
    public bool CanBeRemoved => m_State == State.Released;

    public bool IsFinishedLoading => m_State is State.Loaded or State.Unloading or State.Released;

    /// <summary>Keeps a load that was to be thrown away when it is done.</summary>
    public void ForceLoading()
    {
        if (m_State == State.Unloading)
        {
            m_State = State.Loading;
        }
    }

    public abstract void LoadAssetBundle(Component inOwner);

    public abstract void ForceRelease();
}

/// <inheritdoc/>
public sealed class ResourceReferencesHolder<T>(string inPath, bool inUseResources)
    : ResourceReferencesHolderBase(inPath)
    where T : EngineObject
{
    private readonly List<Action<T?>> m_CallbacksForResourceHolders = [];
    private readonly bool m_UseResources = inUseResources;

    public T? m_ResourceObjectTyped { get; private set; }

    public void AddCallback(Action<T?> inCallback) => m_CallbacksForResourceHolders.Add(inCallback);

    public override void LoadAssetBundle(Component inOwner)
    {
        var old = m_State;
        if (old is State.Loading or State.Loaded)
        {
            return;
        }

        m_State = State.Loading;
        // From Unloading the first routine is still running and will call OnLoadingFinished, so a
        // second one would load the asset twice.
        if (old != State.Unloading)
        {
            inOwner.StartRoutine(
                m_UseResources
                    ? AssetBundlesLoader.LoadResource<T>(m_AssetBundlePath, OnLoadingFinished)
                    : AssetBundlesLoader.LoadAssetBundle<T>(m_AssetBundlePath, OnLoadingFinished)
            );
        }
    }

    public override void ForceRelease()
    {
        // What came with the program stays with it.
        if (!m_UseResources)
        {
            m_ResourceObjectTyped?.Destroy();
        }

        (m_ResourceObject, m_ResourceObjectTyped) = (null, null);
        // While loading there is no asset to drop yet, so only the state notes the wish. Unloading
        // and Released stay as they are, which makes a repeated call harmless.
        m_State = m_State switch
        {
            State.Initialized or State.Loaded => State.Released,
            State.Loading => State.Unloading,
            _ => m_State,
        };
    }

    private void OnLoadingFinished(T? asset)
    {
        if (m_State is State.Unloading or State.Released)
        {
            // ForceRelease leaves Unloading unchanged; only by way of Initialized does it arrive
            // at Released, which lets the record be removed.
            m_State = State.Initialized;
            ForceRelease();
        }
        else
        {
            if (asset is null)
            {
                Application.Current.Log.Error($"Failed to load asset at path: {m_AssetBundlePath}");
            }

            // Also after a failure: the record then counts as finished, with null as its asset.
            m_State = State.Loaded;
            (m_ResourceObject, m_ResourceObjectTyped) = (asset, asset);
        }

        InvokeCallbacks(asset);
    }

    private void InvokeCallbacks(T? asset)
    {
        // Goes through a copy, because a callback that adds another would break the enumeration.
        foreach (var callback in m_CallbacksForResourceHolders.ToArray())
        {
            // A callback that throws, as SetResource does when an asset is already set, must not
            // keep the others from theirs.
            try
            {
                callback(asset);
            }
            catch (Exception exception)
            {
                Application.Current.Log.Error($"Failed to calling callback!\n{exception}");
            }
        }

        // A later load must not call the same holders again.
        m_CallbacksForResourceHolders.Clear();
    }
}
