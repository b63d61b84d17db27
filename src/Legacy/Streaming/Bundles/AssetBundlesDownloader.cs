/*
 * Fetches what the cache lacks in up to three passes: the pictures for the hints, then the missing
 * bundles with several workers, then one by one those that failed. Work is ended by numbers, not
 * by stopping routines: _run tells a newer download from an older one, and m_RoutineID does so for
 * workers. Each routine compares its own copy after a wait and leaves if it is outdated. m_IsError
 * ends the workers as well, and completion is reported only without it.
 */
using Engine.Async;
using Engine.Content;
using Engine.Rendering;
using Engine.Scenes;
using Engine.Ui;
using Legacy.Texts;
using static Legacy.Streaming.AssetBundlesList;

namespace Legacy.Streaming;

/// <summary>Copies every bundle of the list into the cache, with hints on the screen meanwhile.</summary>
public sealed partial class AssetBundlesDownloader : ComponentSingleton<AssetBundlesDownloader>
{
    /// <summary>
    /// Counted from 0 in the last pass: failures at 0 to 3 are tried again and one at 4 gives up,
    /// so a bundle gets five tries there.
    /// </summary>
    public const int NumberOfRetries = 4;

    private const int Workers = 4;
    /// <summary>
    /// Below the retry numbers, which start at 0, so that a failure in this pass is put off instead
    /// of repeated.
    /// </summary>
    private const int FirstPass = -1;
    private const float SecondsPerBundle = 30;

    [Serialized]
    internal MeshRenderer? m_Renderer;

    [Serialized]
    internal Text m_SizeText = null!;

    [Serialized]
    internal SceneObject? m_DownloadingTextGO;

    [Serialized]
    internal SceneObject m_PreparingTextGO = null!;

    [Serialized]
    internal UiABTutorialScreens m_UiABTutorialScreens = null!;

    [Serialized]
    internal SceneObject[] m_GOToActivate = [];

    [Serialized]
    internal Image m_Image = null!;

    [Serialized]
    internal Camera m_BGCamera = null!;

    [Serialized]
    internal Sprite? exclamationMarkSquareBubbleIcon;

    /// <summary>
    /// Filled by the first passes and emptied by the last, which adds nothing to it.
    /// </summary>
    private readonly Queue<AssetBundleHolder> m_ErrorQueue = [];
    private Action m_OnComplete = () => { };
    /// <summary>
    /// Bundles fetched so far, for the percentage; a float, so the division keeps its fraction
    /// until the cast.
    /// </summary>
    private float m_Sum;
    private bool m_IsError;
    private int m_TotalSum;
    private int m_RoutineID;
    /// <summary>
    /// Workers that have run out of bundles, not bundles.
    /// </summary>
    private int m_FinishedCount;
    private string m_Mb = " MB";
    /// <summary>
    /// While set, fetched bundles leave the percentage alone.
    /// </summary>
    private bool m_IsTutorial;
    private int _run;

    public static float GetTotalSum(Queue<AssetBundleHolder> inQueue) => inQueue.Count;

    /// <summary>Makes the screen ready and reports at once; the download is started by itself.</summary>
    public void SetupStart(Action inOnComplete)
    {
        ResetInit();
        (m_Mb, m_OnComplete) = (" %", inOnComplete);
        // The callback is called here and again after a completed download, so it has to bear more
        // than one call.
        HandleEverythingReady();
    }

    /// <summary>A run that is still under way ends without a word.</summary>
    public void StartDownloadAndCache() => StartRoutine(DownloadAndCache(++_run));

    /// <summary>
    /// The version is part of the question, so a bundle cached under another version counts as
    /// missing. The list must be loaded before.
    /// </summary>
    private static Queue<AssetBundleHolder> GetDownloadQueue() =>
        new(
            AssetBundlesListManager.m_AssetBundlesList!.m_AssetBundleHolders.Where(holder =>
                !PackagedContent.Current.IsCached(
                    AssetBundlesListManager.GetFullAssetPath(holder.m_Name),
                    AssetBundlesListManager.GetVersion(holder.m_Name)
                )
            )
        );

    private void HandleEverythingReady()
    {
        Application.Log.Info("--- Asset bundles downloaded successfully");
        m_OnComplete();
    }

    private void ResetInit()
    {
        m_SizeText.Value = TextBase.GetRaw("Loading") ?? "";
        (m_Sum, m_FinishedCount, m_IsError) = (0, 0, false);
    }

    private IEnumerable<Wait> DownloadAndCache(int run)
    {
        ResetInit();
        // Workers of an earlier run now hold an old number and leave without being counted.
        m_RoutineID++;
        if (!AssetBundlesListManager.Init())
        {
            yield break;
        }

        yield return Wait.For(StartRoutine(AssetBundlesListManager.LoadBundleList()));
        if (AssetBundlesListManager.m_AssetBundlesList is null)
        {
            Application.Log.Error("AssetBundlesList == null");
            yield break;
        }

        yield return Wait.While(() => !PackagedContent.Current.IsReady);
        // Taken before the pictures are fetched, so those that are in the list stay in the queue
        // and count towards the total.
        var queue = GetDownloadQueue();
        if (run == _run && queue.Count > 0)
        {
            (m_TotalSum, m_IsTutorial) = (queue.Count, true);
            yield return Wait.For(StartRoutine(DownloadBundles(GetTutorialDownloadQueue(), Workers, FirstPass, run)));
            Array.ForEach(m_GOToActivate, shown => shown.IsActive = true);
            yield return Wait.Seconds(1);
            // A newer run may have begun during the wait, and the screen then belongs to it.
            if (run != _run)
            {
                yield break;
            }

            m_UiABTutorialScreens.StartShowingHints();
            m_Image.SceneObject.IsActive = false;
            m_BGCamera.SceneObject.IsActive = true;
            m_IsTutorial = false;
            m_PreparingTextGO.IsActive = true;
            m_SizeText.Value = $"0{m_Mb}";
            yield return Wait.For(StartRoutine(DownloadBundles(queue, Workers, FirstPass, run)));
        }

        if (run == _run && m_ErrorQueue.Count > 0)
        {
            Application.Log.Error($"m_ErrorQueue.Count: {m_ErrorQueue.Count}");
            // One worker and a retry number from 0: each bundle is now repeated until it succeeds
            // or its tries are used up.
            yield return Wait.For(StartRoutine(DownloadBundles(m_ErrorQueue, 1, 0, run)));
        }

        if (run == _run && !m_IsError)
        {
            HandleEverythingReady();
        }
    }

    private IEnumerable<Wait> DownloadBundles(Queue<AssetBundleHolder> queue, int workers, int retry, int run)
    {
        if (run != _run)
        {
            yield break;
        }

        // Each pass waits for its own workers, so the count has to start at zero before they do.
        m_FinishedCount = 0;
        for (var worker = 0; worker < workers; worker++)
        {
            // Each worker gets the present number as a copy; raising the field later is what makes
            // it leave.
            StartRoutine(LoadBundlesQueue(queue, m_RoutineID, retry));
        }

        yield return Wait.While(() => run == _run && !m_IsError && m_FinishedCount < workers);
        if (run == _run && m_IsError)
        {
            // Ends the workers that still wait for a request. A superseded run must not do this,
            // because the number then belongs to the workers of the newer one.
            m_RoutineID++;
        }
    }

    private IEnumerable<Wait> LoadBundlesQueue(Queue<AssetBundleHolder> queue, int routine, int retry)
    {
        // The dequeue comes last, so a worker that is to stop takes no bundle out.
        while (!m_IsError && routine == m_RoutineID && queue.TryDequeue(out var bundle))
        {
            yield return Wait.For(StartRoutine(LoadBundle(bundle, routine, retry)));
        }

        // A worker that was stopped must not count, or it would shorten the wait of a newer pass.
        if (!m_IsError && routine == m_RoutineID)
        {
            m_FinishedCount++;
        }
    }

    private IEnumerable<Wait> LoadBundle(AssetBundleHolder bundle, int routine, int retry)
    {
        var path = AssetBundlesListManager.GetFullAssetPath(bundle.m_Name);
        for (; !m_IsError && routine == m_RoutineID; retry++)
        {
            using var request = PackagedContent.Current.CacheOrDownload(
                path,
                AssetBundlesListManager.GetVersion(bundle.m_Name)
            );
            var time = new TimedObjectNotCompensate(SecondsPerBundle);
            yield return Wait.While(() => !request.IsDone && Clock.Time < time);
            // Comes before the result is looked at, so an outdated worker neither counts a bundle
            // nor shows an error.
            if (routine != m_RoutineID)
            {
                yield break;
            }

            if (!request.IsDone)
            {
                Application.Log.Error($"Download timed out. {path}");
                // A timeout is not put off or tried again: even in the first pass it fails the
                // whole download.
                Fail(TextBase.GetRaw(AssetBundlesDownloaderError.StrPrelobbyBadConnection), null);
                yield break;
            }

            if (HandleDownloaded(request, retry, path, bundle))
            {
                yield break;
            }
        }
    }

    /// <summary>False if it should be tried again at once.</summary>
    private bool HandleDownloaded(BundleRequest request, int retry, string path, AssetBundleHolder bundle)
    {
        // True means that the worker is done with the bundle, be it fetched, put off or given up.
        if (request.Error.Length == 0)
        {
            if (!m_IsTutorial)
            {
                // 5 of 40 show 12 %. The cap is needed because a picture that failed in the first
                // pass can be fetched with the queue and again from the error queue: 11 of 10
                // would show 110 %.
                m_Sum++;

                // Pictures of the hints that came only now count, too.
                m_SizeText.Value = $"{(int)Math.Min(m_Sum * 100 / m_TotalSum, 100)}{m_Mb}";
            }

            return true;
        }

        if (retry == FirstPass)
        {
            // The worker goes on with the next bundle, so one failure doesn't hold up the pass.
            m_ErrorQueue.Enqueue(bundle);
            return true;
        }

        if (retry < NumberOfRetries)
        {
            Application.Log.Error($"Will RETRY, WWW download had an error: {request.Error}{path}");
            return false;
        }

        var message = $"WWW download had an error: {request.Error}";
        Application.Log.Error($"{message} {path}");
        Fail(message, TextBase.GetRaw("Notification_DownloadError"));
        return true;
    }

    private void Fail(string? message, string? title)
    {
        // Stops the workers and the waits that watch this flag; ResetInit clears it at the next
        // attempt.
        m_IsError = true;
        AssetBundlesDownloaderError.PerformError(message, title);
    }

    /// <summary>Shows the first texture of a bundle, to see that the bundle is good.</summary>
    private bool TestFillMaterial(BundleRequest request)
    {
        if (request.LoadAll<Texture>() is not [var texture, ..])
        {
            Application.Log.Error("Invalid type of asset bundle! ");
            return false;
        }

        m_Renderer!.SharedMaterials[0].Properties.SetTexture(Material.AlbedoName, texture);
        return true;
    }
}
