/*
 * Waits for a connection and then initialises the application's content, sharing one task among
 * its callers. The task lives in a State facility of the current application; a caller either
 * joins the one found there or starts and stores a new one.
 */
using Engine;
using Engine.Content;

namespace RadazUvodarIderezi.Scripts.Core;

public static class ContentPackageRequestUtils
{
    /// <summary>
    /// Reads the content's catalogue, once for the application. A failure is false for the caller who began, and is
    /// thrown at those who joined; the next call begins anew.
    /// </summary>
    public static async Task<bool> InitializeContentPackages(
        IConnectionPopups? popups,
        CancellationToken cancellation = default
    )
    {
        var state = Application.Current.Facility<State>();
        // A missing, faulted or cancelled task does not match, so this caller starts over; one
        // that is running or has succeeded is joined.
        if (state.Initialisation is { IsFaulted: false, IsCanceled: false } begun)
        {
            Log(begun.IsCompleted ? "already initialized" : "already initializing");
            await begun.WaitAsync(cancellation);
            return true;
        }

        try
        {
            // Stored before it is awaited, so that callers arriving meanwhile join it. It runs
            // with this caller's popups and token, whereas a joiner's token ends only its own
            // wait.
            await (state.Initialisation = InitialiseAsync(popups, cancellation));
            return true;
        }
        catch (Exception exception) when (!cancellation.IsCancellationRequested)
        {
            Application.Current.Log.Error(Line($"failed with {exception.Message}"));
            return false;
        }
    }

    private static async Task InitialiseAsync(IConnectionPopups? popups, CancellationToken cancellation)
    {
        var wait = popups is null ? "WaitForInternetConnection" : "EnsureInternetConnectionWithPopup";
        Log(wait);
        await RequestUtils.EnsureInternetConnection(popups, cancellation: cancellation);
        Log($"{wait} completed");
        Log("InitializeAsync");
        await Application.Current.Content.InitialiseAsync();
        Log("InitializeAsync complete");
    }

    private static void Log(string text) => Application.Current.Log.Info(Line(text));

    private static string Line(string text) =>
        $"{nameof(ContentPackageRequestUtils)}.{nameof(InitializeContentPackages)} {text}";

    private sealed class State
    {
        public Task? Initialisation { get; set; }
    }
}
