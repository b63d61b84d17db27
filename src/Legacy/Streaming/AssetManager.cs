/*
 * Finds the file for a category, name and quality, and queues one request for it. Request picks
 * the file, and AddLoadRequest joins a queued request, answers from a loaded one or creates a new
 * one with its dependencies ahead of it. The first in the queue starts at once; after that each
 * end, reported to OnLoadingRequestFinished, starts the next. Separately, _opened tracks who uses
 * each open bundle, through Open, Keep and LetGo, and closes it after the last user.
 */
using Engine.Async;
using Engine.Content;
using Engine.Scenes;
using Legacy.Rooms;
using static Legacy.Streaming.AssetManagerData;

namespace Legacy.Streaming;

/// <summary>
/// Loads assets by category, name and quality: strictly one after another, the most urgent first, and each file once for
/// all who want it.
/// </summary>
public sealed class AssetManager : ComponentSingleton<AssetManager>
{
    [Serialized]
    public AssetManagerData m_AssetManagerData = null!;

    /// <summary>By priority; the first is the next, unless it is loading already.</summary>
    private readonly List<AssetLoadRequestBase> m_LoadRequests = [];

    /// <summary>What others that wait depend on.</summary>
    private readonly List<AssetLoadRequestBase> m_LoadedRequests = [];

    /// <summary>By path. Whoever was given an asset may keep it, and the packages destroy what nobody holds.</summary>
    private readonly Dictionary<string, Opened> _opened = [];

    /// <summary>Hears of what was loaded, or null if that failed.</summary>
    public delegate void OnLoadingFinished<in T>(T? inObject)
        where T : class;

    private static AssetManager Current =>
        Instance ?? throw new InvalidOperationException("AssetManager singleton is not created yet!");

    public static void GetAssetFromAssetBundle<T>(
        AssetType inAssetType,
        string inAssetName,
        LODDefs.LOD inQuality,
        Priority inPriority,
        OnLoadingFinished<T>? inLoadingFinishedDelegate = null
    )
        where T : class =>
        Current.Request(
            EngineAssetType.AssetBundle,
            inAssetType,
            FindHolder(ListOf(Current.m_AssetManagerData.m_AllAssetBundlesList, inAssetType), inAssetType, inAssetName),
            inQuality,
            inPriority,
            inLoadingFinishedDelegate
        );

    public static void GetAssetFromResource<T>(
        AssetType inAssetType,
        string inAssetName,
        LODDefs.LOD inQuality,
        Priority inPriority,
        OnLoadingFinished<T>? inLoadingFinishedDelegate = null
    )
        where T : class =>
        Current.Request(
            EngineAssetType.Resource,
            inAssetType,
            FindHolder(ListOf(Current.m_AssetManagerData.m_AllResourcesList, inAssetType), inAssetType, inAssetName),
            inQuality,
            inPriority,
            inLoadingFinishedDelegate
        );

    /// <summary>
    /// A category without a list gives false here, whereas a request for it throws in ListOf.
    /// </summary>
    public static bool IsAssetBundleAvailable(AssetType inAssetType, string inAssetName) =>
        Has(Current.m_AssetManagerData.m_AllAssetBundlesList[(int)inAssetType]?.m_AssetHolderList, inAssetName);

    public static bool IsResourceAvailable(AssetType inAssetType, string inAssetName) =>
        Has(Current.m_AssetManagerData.m_AllResourcesList[(int)inAssetType]?.m_AssetHolderList, inAssetName);

    /// <summary>The place of the best file that is no better than asked for; 0 also where there is none.</summary>
    public static int GetAssetFileIndexByQuality(AssetFileHolder[] inAssetFiles, LODDefs.LOD inQuality)
    {
        // Levels count from 1 and places from 0. A level of value 3 looks at place 2, then 1, then
        // 0, and stops at the first that names a file. The level must lie between 1 and the length
        // of the array.
        var index = (int)inQuality - 1;
        while (string.IsNullOrEmpty(inAssetFiles[index].m_AssetFile) && index > 0)
        {
            index--;
        }

        return index;
    }

    internal async Task<AssetBundle> Open(string path, object user)
    {
        // A bundle that is still open is shared, even when its earlier request has long ended.
        if (_opened.TryGetValue(path, out var opened))
        {
            opened.Users.Add(user);
            return opened.Bundle.Value;
        }

        var bundle = await AssetBundle.OpenAsync(path);
        // The manager may have been destroyed during the await. Its OnDestroy has then emptied the
        // table already, and nobody else would close this bundle.
        if (!this.IsAlive())
        {
            bundle.Dispose();
            throw new OperationCanceledException($"The asset manager is gone before '{path}' was open.");
        }

        // Add throws for a path that is already present, so two openings of one path must not
        // overlap.
        _opened.Add(path, new(bundle) { Users = { user } });
        return bundle.Value;
    }

    /// <summary>Somebody is given an asset of a file.</summary>
    internal void Keep(string path, object? user)
    {
        if (_opened.TryGetValue(path, out var opened))
        {
            // A listener without a target cannot let go later, so the manager itself becomes the
            // user and the file stays until OnDestroy. Users form a set: somebody given the same
            // file twice counts once, and lets go once.
            opened.Users.Add(user ?? this);
            opened.IsGiven = true;
        }
    }

    /// <summary>
    /// Somebody uses nothing any more of what he was given. A file goes with the last of its users; one that was only
    /// needed by others stays.
    /// </summary>
    internal void LetGo(object user)
    {
        // The search goes on after a hit, since one user may hold several files. Removing entries
        // during the enumeration is allowed for a Dictionary in modern .NET; adding would break
        // it.
        foreach (var (path, opened) in _opened)
        {
            if (opened.Users.Remove(user) && opened is { IsGiven: true, Users.Count: 0 })
            {
                _opened.Remove(path);
                opened.Bundle.Dispose();
            }
        }
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        foreach (var opened in _opened.Values)
        {
            opened.Bundle.Dispose();
        }

        _opened.Clear();
    }

    private static T ListOf<T>(List<T?> lists, AssetType type)
        where T : class =>
        lists[(int)type] ?? throw new InvalidOperationException($"Cant find {typeof(T).Name} for Asset Type: {type}");

    private static AssetHolder FindHolder<T>(AssetHolderList<T> list, AssetType type, string name)
        where T : AssetHolder =>
        list.m_AssetHolderList.Find(holder => holder.m_AssetName == name)
        ?? throw new InvalidOperationException($"Cant find AssetHolder for Asset Name: {name}[{type}]");

    private static bool Has<T>(List<T>? holders, string name)
        where T : AssetHolder => holders?.Exists(holder => holder.m_AssetName == name) ?? false;

    private void Request<T>(
        EngineAssetType source,
        AssetType type,
        AssetHolder holder,
        LODDefs.LOD quality,
        Priority priority,
        OnLoadingFinished<T>? finished
    )
        where T : class
    {
        // Place 0 is also the answer when no file fits, so its name may still be null. The
        // listener then hears null during this very call, without a request.
        var file = holder.m_AssetFiles[GetAssetFileIndexByQuality(holder.m_AssetFiles, quality)];
        if (file.m_AssetFile is { } name)
        {
            AddLoadRequest(source, type, name, file.m_Dependencies, priority, finished);
        }
        else
        {
            finished?.Invoke(null);
        }
    }

    private AssetLoadRequest<T> AddLoadRequest<T>(
        EngineAssetType source,
        AssetType type,
        string fileName,
        List<Dependency> dependencies,
        Priority priority,
        OnLoadingFinished<T>? finished
    )
        where T : class
    {
        // The queue is searched by file name alone, so whoever joins has to ask for the same T, or
        // the cast throws.
        if (m_LoadRequests.Find(request => request.AssetFileName == fileName) is { } queued)
        {
            var same = (AssetLoadRequest<T>)queued;
            same.AddLoadingFinishedListener(finished);
            return same;
        }

        return TryToFindInLoadedRequestsAndFireEvent(fileName, finished)
            ?? CreateNewRequest(source, type, fileName, dependencies, priority, finished);
    }

    private AssetLoadRequest<T>? TryToFindInLoadedRequestsAndFireEvent<T>(
        string fileName,
        OnLoadingFinished<T>? finished
    )
        where T : class
    {
        // Finds files that have loaded but are still needed by waiting requests. The listener is
        // called immediately, not in a later frame, and an exception in it is only logged, so the
        // file is not requested again.
        var loaded = m_LoadedRequests.OfType<AssetLoadRequest<T>>().FirstOrDefault(it => it.AssetFileName == fileName);
        try
        {
            if (loaded is not null)
            {
                Keep(loaded.FullAssetPath, finished?.Target);
                finished?.Invoke(loaded.Object);
            }
        }
        catch (Exception exception)
        {
            Application.Log.Error($"Error while calling OnFinishedDelegate:\n{exception.Message}", this);
        }

        return loaded;
    }

    private AssetLoadRequest<T> CreateNewRequest<T>(
        EngineAssetType source,
        AssetType type,
        string fileName,
        List<Dependency> dependencies,
        Priority priority,
        OnLoadingFinished<T>? finished
    )
        where T : class
    {
        // Dependencies enter the queue before the request itself. AddRequest puts equals behind
        // one another, so they also load before it.
        var needed = source == EngineAssetType.Resource ? [] : LoadDependencies(dependencies, priority);
        var request = new AssetLoadRequest<T>(
            source,
            type,
            fileName,
            this,
            priority,
            finished,
            OnLoadingRequestFinished
        );
        // Has to come before StartLoading, which checks that all dependencies have loaded.
        request.AddDependencies(needed);
        AddRequest(request);
        // Alone in the queue means that nothing is loading. Otherwise the end of the running
        // request starts the next.
        if (m_LoadRequests.Count == 1)
        {
            request.StartLoading();
        }

        return request;
    }

    private List<AssetLoadRequestBase> LoadDependencies(List<Dependency> dependencies, Priority priority)
    {
        List<AssetLoadRequestBase> requests = [];
        foreach (var dependency in dependencies)
        {
            // The empty list means that a dependency's own dependencies are not looked up; only
            // those named by the asset are queued.
            var request = AddLoadRequest<EngineObject>(
                EngineAssetType.AssetBundle,
                dependency.m_AssetType,
                dependency.m_AssetName,
                [],
                priority,
                null
            );
            // Remove fails for a request that has already loaded, which then needs no better
            // place.
            if (request.Priority > priority && m_LoadRequests.Remove(request))
            {
                // It was wanted less urgently before, and would load too late.
                request.Priority = priority;
                AddRequest(request);
            }

            requests.Add(request);
        }

        return requests;
    }

    private void AddRequest(AssetLoadRequestBase request)
    {
        // A lower value is more urgent. With 0, 1, 1, 2 waiting, a new 1 goes to place 3, behind
        // its equals.
        var place = m_LoadRequests.FindIndex(other => other.Priority > request.Priority);
        m_LoadRequests.Insert(place < 0 ? m_LoadRequests.Count : place, request);
    }

    private void OnLoadingRequestFinished(string inFileName, bool inSuccess)
    {
        // Clears out dependencies whose last dependent has just released them.
        m_LoadedRequests.RemoveAll(request => request.RefCount < 1);
        // Searched by name, because a more urgent request may have been placed before the one that
        // was loading.
        if (m_LoadRequests.Find(request => request.AssetFileName == inFileName) is { } ended)
        {
            m_LoadRequests.Remove(ended);
            if (ended.RefCount > 0)
            {
                // With two dependents RefCount begins at 3 and is 2 after its own loading, so the
                // request is kept here until both have ended.
                m_LoadedRequests.Add(ended);
            }
        }
        else
        {
            Application.Log.Error($"Invalid request name: {inFileName}", this);
        }

        if (m_LoadRequests.Count > 0)
        {
            StartRoutine(StartLoadingOneFrameDelayed());
        }
    }

    private IEnumerable<Wait> StartLoadingOneFrameDelayed()
    {
        yield return Wait.NextFrame;
        // The first is chosen after the wait, so a more urgent request that arrived in that frame
        // goes ahead.
        m_LoadRequests[0].StartLoading();
    }

    private sealed record Opened(ContentHandle<AssetBundle> Bundle)
    {
        public HashSet<object> Users { get; } = [];
        /// <summary>
        /// False while only requests have used the file. LetGo then leaves it open, even without
        /// users, for others that may need it.
        /// </summary>
        public bool IsGiven { get; set; }
    }
}
