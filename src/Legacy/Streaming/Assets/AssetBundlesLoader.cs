/*
 * Runs one load as a routine: the request goes out, Until waits for it or for the time limit, and
 * the callback then gets an asset or null. A timeout, a reported error and a bundle without a
 * fitting asset all end in null, so whoever waits on the callback is released in these cases too.
 */
using Engine;
using Engine.Async;

namespace Legacy.Streaming;

/// <summary>Loads one asset and hands it over, or nothing after ten seconds.</summary>
public static class AssetBundlesLoader
{
    private const float SecondsToLoad = 10;

    /// <summary>The first asset of that type in a bundle of the packaged content.</summary>
    public static IEnumerable<Wait> LoadAssetBundle<T>(string inName, Action<T?>? inCallback)
        where T : class
    {
        var log = Application.Current.Log;
        // In an iterator this check runs at the first step of the routine, not at the call.
        if (inCallback is null)
        {
            log.Error($"Invalid {inName}");
            yield break;
        }

        var path = AssetBundlesListManager.GetFullAssetPath(inName);
        using var request = PackagedContent.Current.Request(path);
        yield return Until(() => request.IsDone);
        // Until also ends at the time limit, so this test is what tells a finished request from a
        // late one.
        if (!request.IsDone)
        {
            log.Error($"Asset loading timed out: {path}");
            inCallback(null);
        }
        else if (request.Error.Length > 0)
        {
            log.Error($"Can't load Asset (WWW error): {path}\n{request.Error}");
            inCallback(null);
        }
        else if (request.LoadAll<T>() is [var first, ..])
        {
            // The request is disposed only when the routine ends, so it is still open while the
            // callback runs.
            inCallback(first);
        }
        else
        {
            log.Error($"Invalid type of asset bundle! {inName}");
            inCallback(null);
        }
    }

    /// <summary>An asset that came with the program.</summary>
    public static IEnumerable<Wait> LoadResource<T>(string inPath, Action<T?>? inCallback)
        where T : class
    {
        var log = Application.Current.Log;
        if (inCallback is null)
        {
            log.Error($"Invalid {inPath}");
            yield break;
        }

        var loading = Resources.Current.LoadAsync<T>(inPath);
        yield return Until(() => loading.IsCompleted);
        if (!loading.IsCompleted)
        {
            log.Error($"Asset loading timed out: {inPath}");
        }

        // A failed load gives null here just as a late one does; Result is read only after
        // success.
        inCallback(loading.IsCompletedSuccessfully ? loading.Result : null);
    }

    private static Wait Until(Func<bool> isDone)
    {
        var time = new TimedObjectNotCompensate(SecondsToLoad);
        return Wait.While(() => !isDone() && Application.Current.Clock.Time < time);
    }
}
