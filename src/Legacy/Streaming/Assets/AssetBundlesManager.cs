using Engine.Async;
using Engine.Scenes;

namespace Legacy.Streaming;

/// <summary>The highest is loaded first.</summary>
public enum AssetBundlePriority
{
    ImportantTextures = 2000,
    SceneLightmap = 1500,
    PlayerFPV = 1000,
    Player3PV = 900,
    AI = 800,
    SceneTexture = 500,
    SceneAudio = 400,
    HUDStatsTexture = 300,
}

/// <summary>Takes requests for assets, and has them loaded one at a time.</summary>
public sealed class AssetBundlesManager : Component
{
    public const string Asset = ".asset";

    private const float SecondsPerLoad = 10;

    private readonly List<QueueItem> m_PriorityQueue = [];
    private readonly TimedObjectNotCompensate m_TimedObjectNotCompensate = new();
    private bool m_IsLoadingRunning;

    public static AssetBundlesManager Instance => Living<AssetBundlesManager>.Instance;

    /// <param name="inPriority">For all who want the same, the highest counts.</param>
    /// <param name="inPath">With "-" for "/" if it came with the program; in any case if it is a bundle.</param>
    /// <param name="inUseResources">Whether it came with the program.</param>
    /// <returns>Null if the same path is in use as an asset of another type.</returns>
    public ResourceHolder<T>? RequestLoadAssetBundle<T>(
        AssetBundlePriority inPriority,
        string inPath,
        bool inUseResources
    )
        where T : EngineObject
    {
        var path = inUseResources ? inPath.Replace('-', '/') : inPath.ToLowerInvariant();
        var holder = ResourceManager.Instance.CreateAssetBundleLoadRequest<T>(path, inUseResources);
        if (m_PriorityQueue.Find(item => item.m_ResourceHolder?.m_ResourcePath == path) is not { } queued)
        {
            m_PriorityQueue.Add(new() { m_Priority = (int)inPriority, m_ResourceHolder = holder });
        }
        else
        {
            queued.m_Priority = Math.Max(queued.m_Priority, (int)inPriority);
        }

        if (!m_IsLoadingRunning)
        {
            StartRoutine(MainLoadingLoop());
        }

        return holder;
    }

    private IEnumerable<Wait> MainLoadingLoop()
    {
        m_IsLoadingRunning = true;
        yield return Wait.NextFrame;
        while (m_PriorityQueue.MaxBy(item => item.m_Priority) is { } next)
        {
            ResourceManager.Instance.StartAssetBundleLoading(next.m_ResourceHolder);
            m_TimedObjectNotCompensate.RestartTime(SecondsPerLoad);
            yield return Wait.While(() =>
                next.m_ResourceHolder is { isDone: false } && Clock.Time < m_TimedObjectNotCompensate
            );
            m_PriorityQueue.Remove(next);
        }

        m_IsLoadingRunning = false;
    }

    private sealed class QueueItem
    {
        public int m_Priority;
        public ResourceHolderBase? m_ResourceHolder;
    }
}
