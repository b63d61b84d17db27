/*
 * Reports one popup showing in two ways: a breadcrumb written at once, if there is a writer for
 * it, and an analytics event sent when `AnalyticsFacade` can be resolved. `Displayed` reports the
 * start, and `Follow` wraps the answer's task to report its end. Both go through `Write`.
 */
using Engine;
using RadazUvodarIderezi.Scripts.Analytics;
using RadazUvodarIderezi.Scripts.App;
using RadazUvodarIderezi.Scripts.Core;

namespace RadazUvodarIderezi.Scripts.UI.HUD;

/// <summary>Tells analytics of one showing. Events wait for the global scope, and keep the time at which they happened.</summary>
internal sealed class PopupReport(
    string name,
    IHaveAnalyticsId input,
    SimpleAnalyticsFacade? breadcrumbs,
    LazyResolver lazyResolver
)
{
    public void Displayed() =>
        Write(
            "POPUP_DISPLAY_",
            (analytics, time) =>
                analytics.WriteLocalPlayerEventAsync(
                    "PopupDisplayed",
                    "PopupName",
                    name,
                    "Input",
                    input,
                    localTimeUtc: time
                )
        );

    /// <summary>
    /// Passes the answer on unchanged, so the caller can await this in place of the original task.
    /// A failure is reported by its message and rethrown. A cancellation passes through with
    /// neither a complete nor an exception event.
    /// </summary>
    public async Task<T> Follow<T>(Task<T> answer)
    {
        try
        {
            var result = await answer;
            Ended("POPUP_COMPLETE_", "PopupComplete", result);
            return result;
        }
        catch (Exception exception) when (exception is not OperationCanceledException)
        {
            Ended("POPUP_EXCEPTION_", "PopupException", exception.Message);
            throw;
        }
    }

    private void Ended(string breadcrumb, string eventName, object? result) =>
        Write(
            breadcrumb,
            (analytics, time) =>
                analytics.WriteLocalPlayerEventAsync(
                    eventName,
                    "PopupName",
                    name,
                    "Result",
                    result,
                    "Input",
                    input,
                    localTimeUtc: time
                )
        );

    private void Write(string breadcrumb, Action<AnalyticsFacade, DateTime> writeEvent)
    {
        breadcrumbs?.WriteBreadcrumbEvent(breadcrumb + input.Id);
        // The time is read here, outside the callback, because the callback may run much later.
        // Reading it inside would stamp the event with the moment of resolving.
        var time = Application.Current.Clock.UtcNow;
        lazyResolver.ResolveAsync<GlobalLauncher, AnalyticsFacade>(analytics => writeEvent(analytics, time));
    }
}
