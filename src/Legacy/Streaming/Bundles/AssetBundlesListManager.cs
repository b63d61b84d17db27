/*
 * Reads the bundle list from the packaged content and answers questions about versions and paths.
 * Init takes the path prefix from the list among the resources, while LoadBundleList, run as a
 * routine, reads the list file that GetVersion later searches. Both results are kept in a facility
 * of the current application. A load that fails is reported through AssetBundlesDownloaderError
 * and leaves the held list as it was.
 */
using System.Text.Json;
using Engine;
using Engine.Async;
using Legacy.Texts;

namespace Legacy.Streaming;

/// <summary>Answers which version of a bundle is wanted, and where it lies.</summary>
public static class AssetBundlesListManager
{
    private const float SecondsToLoad = 10;

    /// <summary>Null until a list has been read.</summary>
    public static AssetBundlesList? m_AssetBundlesList
    {
        get => Held.Current.List;
        private set => Held.Current.List = value;
    }

    public static string? m_PathPrefix
    {
        get => Held.Current.PathPrefix;
        private set => Held.Current.PathPrefix = value;
    }

    /// <summary>
    /// True when the list was found among the resources; otherwise the prefix becomes null and an
    /// error is logged.
    /// </summary>
    public static bool Init() => (m_PathPrefix = GetPathPrefix()) is not null;

    public static IEnumerable<Wait> LoadBundleList()
    {
        var (log, path) = (Application.Current.Log, GetFullAssetPath(AssetBundlesList.AssetbundleslistFile));
        log.Info($"{path}   Loading...");
        using var request = PackagedContent.Current.Request(path);
        var time = new TimedObjectNotCompensate(SecondsToLoad);
        // Ends with the arrival or after 10 seconds, whichever comes first. IsDone is then asked
        // again, so a request that arrives right at the deadline still counts.
        yield return Wait.While(() => !request.IsDone && Application.Current.Clock.Time < time);
        if (!request.IsDone)
        {
            log.Error("Download timed out.");
            AssetBundlesDownloaderError.PerformError(
                TextBase.GetRaw(AssetBundlesDownloaderError.StrPrelobbyBadConnection)
            );
            yield break;
        }

        if (Parse(request, out var error) is { } list)
        {
            log.Info($"{path}   LOADED");
            m_AssetBundlesList = list;
            yield break;
        }

        var message = $"WWW download had an error: {error}";
        log.Error(message);
        AssetBundlesDownloaderError.PerformError(message, TextBase.GetRaw("Notification_DownloadError"));
    }

    /// <summary>Of the first bundle with that name; 0 for one that is not in the list.</summary>
    public static int GetVersion(string inName)
    {
        // Before a list has been read the answer is 0 as well, told apart from an unlisted bundle
        // just by the log entry.
        if (m_AssetBundlesList is { } list)
        {
            return list.m_AssetBundleHolders.Find(holder => holder.m_Name == inName)?.m_Version ?? 0;
        }

        Application.Current.Log.Error("AssetBundlesListManager::GetVersion(): AssetBundlesList is NULL! Returning 0!");
        return 0;
    }

    public static string GetFullAssetPath(string inName) => Path.Combine(PackagedContent.Current.Folder, inName);

    /// <summary>Null, with the reason, for a list that did not come or is none.</summary>
    private static AssetBundlesList? Parse(BundleRequest request, out string error)
    {
        error = request.Error;
        try
        {
            // An empty error text means that the request succeeded. A failed request keeps its own
            // reason, and text that is not valid JSON takes the reason from the exception.
            return error.Length > 0 ? null : AssetBundlesList.FromJson(request.Text);
        }
        catch (JsonException exception)
        {
            error = exception.Message;
            return null;
        }
    }

    private static string? GetPathPrefix()
    {
        if (Resources.Current.Load<AssetBundlesList>(nameof(AssetBundlesList)) is { } list)
        {
            // Title "T", build type "B" and version 3 give "T/B/3".
            return $"{list.m_PlayFabTitleID}/{list.m_BuildType}/{list.m_Version}";
        }

        Application.Current.Log.Error("AssetBundlesList == null");
        return null;
    }

    private sealed class Held
    {
        public AssetBundlesList? List;
        public string? PathPrefix;

        public static Held Current => Application.Current.Facility<Held>();
    }
}
