/*
 * Keeps one record per path, with its reference count, and gives everyone who asks a
 * ResourceHolder of their own. A holder registers itself by path when it is constructed and
 * unregisters when it is disposed. Creating a request starts no load; StartAssetBundleLoading does
 * that later, and the record then passes the asset to the waiting holders. Records without
 * references are released by the sweep or at the next request.
 */
using Engine.Async;
using Engine.Scenes;

namespace Legacy.Streaming;

/// <summary>Loads each asset once for all who ask, and lets it go after the last of them.</summary>
public sealed class ResourceManager : Component
{
    private const float SecondsBetweenSweeps = 0.5f;

    private readonly List<ResourceReferencesHolderBase> m_ResourceReferencesHolders = [];
    private bool m_WantToCheckResources;

    public static ResourceManager Instance => Living<ResourceManager>.Instance;

    internal IReadOnlyList<ResourceReferencesHolderBase> Known => m_ResourceReferencesHolders;

    /// <summary>Null, with an error, if the path is known as an asset of another type. Nothing is loaded yet.</summary>
    public ResourceHolder<T>? CreateAssetBundleLoadRequest<T>(string inPath, bool inUseResources)
        where T : EngineObject
    {
        // A finished record without references goes now, so the path gets a new one. One that is
        // still loading stays as Unloading and is found below.
        ReleaseUnusedResources();
        return FindAssetData(inPath) is { } known
            ? HandleExistingLoadAssetBundleRequest<T>(known, inPath)
            : CreateNewAssetBundleRequest<T>(inPath, inUseResources);
    }

    public void StartAssetBundleLoading(ResourceHolderBase? inResourceHolder)
    {
        if (inResourceHolder is null)
        {
            // The queue can pass null here, after a request whose path was known as another type.
            Application.Log.Error("StartAssetBundleLoading: Invalid inResourceHolder!");
        }
        else if (string.IsNullOrEmpty(inResourceHolder.m_ResourcePath))
        {
            // Without this, whoever waits for the holder would wait for a load that never starts.
            inResourceHolder.Unblock();
            Application.Log.Error("StartAssetBundleLoading: Invalid inResourceHolder path!");
        }
        else if (FindAssetData(inResourceHolder.m_ResourcePath) is { } known)
        {
            // Does nothing if the asset is loading or loaded, so several holders of a path can
            // each be started.
            known.LoadAssetBundle(this);
        }
        else
        {
            Application.Log.Error(
                "StartAssetBundleLoading: Couldn't find ResourceReferencesHolders for: "
                    + $"{inResourceHolder.m_ResourcePath}   |   {Clock.Time}"
            );
        }
    }

    protected override void Start() => StartRoutine(Sweep());

    private ResourceHolder<T> CreateNewAssetBundleRequest<T>(string path, bool useResources)
        where T : EngineObject
    {
        var known = new ResourceReferencesHolder<T>(path, useResources);
        // The record must be in the list before the holder is made, because the holder's
        // constructor calls RegisterReference, which throws for an unknown path.
        m_ResourceReferencesHolders.Add(known);
        var holder = new ResourceHolder<T>(path, RegisterReference, UnregisterReference);
        known.AddCallback(holder.SetResource);
        return holder;
    }

    private ResourceHolder<T>? HandleExistingLoadAssetBundleRequest<T>(ResourceReferencesHolderBase known, string path)
        where T : EngineObject
    {
        if (known is not ResourceReferencesHolder<T> typed)
        {
            Application.Log.Error($"Incompatible asset! {path}");
            return null;
        }

        var holder = new ResourceHolder<T>(path, RegisterReference, UnregisterReference);
        // Must come before the test below: it turns Unloading back into Loading, and Unloading
        // would count as finished.
        typed.ForceLoading();
        // A load that failed is finished too, so the new holder gets null at once instead of
        // waiting for a callback that has already been made.
        if (typed.m_ResourceObjectTyped is not null || typed.IsFinishedLoading)
        {
            holder.SetResource(typed.m_ResourceObjectTyped);
        }
        else
        {
            typed.AddCallback(holder.SetResource);
        }

        return holder;
    }

    private ResourceReferencesHolderBase? FindAssetData(string path) =>
        m_ResourceReferencesHolders.Find(known => known.m_AssetBundlePath == path);

    private void RegisterReference(string path) => Require(path, nameof(RegisterReference)).m_References++;

    /// <summary>
    /// The decrement runs even if the flag is already set, and a count above zero doesn't clear a
    /// flag set for another path.
    /// </summary>
    private void UnregisterReference(string path) =>
        m_WantToCheckResources |= --Require(path, nameof(UnregisterReference)).m_References <= 0;

    private ResourceReferencesHolderBase Require(string path, string operation) =>
        FindAssetData(path)
        ?? throw new InvalidOperationException($"{operation} failed! Cant find ResourceReferencesHolder for: {path}");

    private void ReleaseUnusedResources()
    {
        m_WantToCheckResources = false;
        m_ResourceReferencesHolders.RemoveAll(known =>
        {
            if (known.m_References > 0)
            {
                return false;
            }

            // A record whose load is still running is not removable yet; a later pass takes it
            // out.
            known.ForceRelease();
            return known.CanBeRemoved;
        });
    }

    private IEnumerable<Wait> Sweep()
    {
        while (Enabled)
        {
            if (m_WantToCheckResources)
            {
                ReleaseUnusedResources();
            }

            yield return Wait.Seconds(SecondsBetweenSweeps);
        }
    }
}
