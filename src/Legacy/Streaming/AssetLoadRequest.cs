/*
 * Loads one file as a T and hands it to all listeners. The base class starts either LoadResource
 * or StartLoadingAssetBundle as a routine; both lead to HandleLoadRequest once there is something
 * to look at, while a bundle that cannot be opened leads to HandleFailedLoading. Listeners are
 * served one per frame, then the references are released and Finish lets the manager go on. After
 * a failed opening that order is reversed.
 */
using Engine.Async;
using static Legacy.Streaming.AssetManagerData;

namespace Legacy.Streaming;

/// <inheritdoc/>
/// <typeparam name="T">What the asset has to be.</typeparam>
public sealed class AssetLoadRequest<T> : AssetLoadRequestBase
    where T : class
{
    private readonly List<AssetManager.OnLoadingFinished<T>> LoadingFinished = [];

    public AssetLoadRequest(
        EngineAssetType inLoadRequestType,
        AssetType inAssetType,
        string inAssetFileName,
        AssetManager inOwner,
        Priority inPriority,
        AssetManager.OnLoadingFinished<T>? inLoadingFinishedDelegate,
        OnLoadingRequestFinished? inOnLoadingRequestFinished
    )
        : base(inLoadRequestType, inAssetType, inAssetFileName, inOwner, inPriority, inOnLoadingRequestFinished) =>
        AddLoadingFinishedListener(inLoadingFinishedDelegate);

    public T? Object { get; private set; }

    public void AddLoadingFinishedListener(AssetManager.OnLoadingFinished<T>? inLoadingFinishedDelegate)
    {
        // Dependencies are requested without a listener, so null is normal here.
        if (inLoadingFinishedDelegate is not null)
        {
            LoadingFinished.Add(inLoadingFinishedDelegate);
        }
    }

    public override IEnumerable<Wait> LoadResource(string inFullAssetPath, AssetManager inOwner) =>
        HandleLoadRequest(Resources.Current.Load<object>(inFullAssetPath));

    public override IEnumerable<Wait> StartLoadingAssetBundle(string inFullAssetPath, AssetManager inOwner)
    {
        // This method is no iterator, so the check runs as soon as loading starts. A text such as
        // "1 vs 2" means that one of two dependencies has loaded.
        if (MissingDependencies is { } counts)
        {
            LogFailure("Dependency Error", $" | Invalid number of dependencies: {counts}");
            return HandleFailedLoading();
        }

        return OpenAndLoad(inOwner.Open(inFullAssetPath, this));
    }

    private IEnumerable<Wait> OpenAndLoad(Task<AssetBundle> opening)
    {
        // Polls the task, so that TerminateLoading can end the wait before the file is open.
        while (!opening.IsCompleted && !m_WantToStop)
        {
            yield return Wait.NextFrame;
        }

        if (opening.IsCompletedSuccessfully && !m_WantToStop)
        {
            m_AssetBundle = opening.Result;
        }
        else if (opening.Exception is { } exception)
        {
            var reason = exception.GetBaseException().Message;
            m_Owner.Application.Log.Error($"Can't load Asset (WWW error): {m_FullAssetPath}\n{reason}", m_Owner);
        }

        var rest = m_AssetBundle is null
            ? HandleFailedLoading()
            : HandleLoadRequest(m_AssetBundle.Find(GetAssetName(AssetFileName)));
        foreach (var wait in rest)
        {
            yield return wait;
        }
    }

    /// <summary>Spreads what follows a large load over some frames.</summary>
    private IEnumerable<Wait> HandleLoadRequest(object? asset)
    {
        yield return Wait.NextFrame;
        Object = asset as T;
        if (asset is null)
        {
            LogFailure("Asset is null", m_LoadRequestType == EngineAssetType.Resource ? " |  | 1" : "");
        }
        else if (Object is null)
        {
            LogFailure("Object is null", $" | Failed to cast it to T!{asset}");
        }

        yield return Wait.NextFrame;
        // Must stay in the same step as the call to the dependents below. A request that is added
        // later reads m_IsLoaded, an earlier one hears the event; a frame in between could make
        // one miss both.
        m_IsLoaded = Object is not null;
        foreach (var wait in CallLoadingFinishedToClients())
        {
            yield return wait;
        }

        // Only after the listeners are served, since each is entered as a user of the file by then
        // and keeps it open. Before Finish, because the manager decides by RefCount whether to
        // remember this request.
        RemoveDependenciesRefCount();
        RemoveRefCount();
        Finish(m_IsLoaded);
    }

    /// <summary>The next file need not wait until everybody has heard of the failure.</summary>
    private IEnumerable<Wait> HandleFailedLoading()
    {
        // No iterator either: references and queue are settled during the call, and only the
        // answers are spread over frames. After an earlier TerminateLoading the second one does
        // nothing, so Finish is not called twice.
        RemoveRefCount();
        RemoveDependenciesRefCount();
        TerminateLoading();
        return CallLoadingFinishedToClients();
    }

    /// <summary>One in each frame, also those who join while others are served.</summary>
    private IEnumerable<Wait> CallLoadingFinishedToClients()
    {
        CallLoadingDependencyFinished(Object is not null);
        while (LoadingFinished.Count > 0)
        {
            var next = LoadingFinished[0];
            // Taken out before the call, so a listener that throws is not served again and those
            // behind it still get their turn.
            LoadingFinished.RemoveAt(0);
            try
            {
                // Has to precede the call, because a listener may let go of the asset at once, and
                // that must find it among the users.
                m_Owner.Keep(m_FullAssetPath, next.Target);
                next(Object);
            }
            catch (Exception exception)
            {
                var name = (Object as Engine.Scenes.EngineObject)?.Name ?? Object?.ToString() ?? "NULL";
                m_Owner.Application.Log.Error(
                    $"Error while calling OnFinishedDelegate [{name}][{m_FullAssetPath}][{m_Owner}][{m_LoadRequestType}]:\n{exception.Message}\n{exception.StackTrace}",
                    m_Owner
                );
            }

            yield return Wait.NextFrame;
        }
    }

    private void LogFailure(string reason, string details) =>
        m_Owner.Application.Log.Error(
            $"Loading Asset Failed ({reason}): {m_FullAssetPath} | {typeof(T).Name}{details}",
            m_Owner
        );
}
