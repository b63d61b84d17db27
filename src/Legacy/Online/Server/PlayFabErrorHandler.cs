/*
 * Logs a failed call's message and then the detail texts, without the keys they are filed under;
 * null details add no lines.
 */
using Engine;

namespace Legacy.Online.Server;

/// <summary>What the backend says of a call that failed.</summary>
public sealed record PlayFabError(string ErrorMessage, IReadOnlyDictionary<string, List<string>>? ErrorDetails = null);

public static class PlayFabErrorHandler
{
    public static void HandlePlayFabError(PlayFabError inError)
    {
        Application.Current.Log.Info(inError.ErrorMessage);
        foreach (var text in inError.ErrorDetails?.Values.SelectMany(texts => texts) ?? [])
        {
            Application.Current.Log.Info(text);
        }
    }
}
