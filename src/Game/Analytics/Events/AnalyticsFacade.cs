/*
 * Turns named values into analytics events and sends them to each endpoint in turn. The overloads
 * that take names and values pass through WriteLocal, WriteTitle or WriteFor to Write, which finds
 * the time, fills a pooled dictionary and hands it to FanOut for sending with retries. Their tasks
 * are let go with Forget, whereas the overloads that take a ready body return a task to await.
 * Title events pass through WriteTitle only while _sendTitleEvents is set.
 */
using Engine;
using Engine.Async;
using Engine.Injection;
using Microsoft.Extensions.Logging;
using Newtonsoft.Json;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.PlayFab;

namespace RadazUvodarIderezi.Scripts.Analytics;

/// <summary>Writes named events with up to four values, stamped by the backend's clock. No call waits, and none fails.</summary>
public sealed partial class AnalyticsFacade(
    PlayFabTimeFacade playFabTimeFacade,
    JsonSerializer jsonSerializer,
    IReadOnlyList<IAnalyticsEndpoint> analyticsEndpoints,
    ILogger logger,
    AuthFacade authFacade,
    ObjectPoolRoot objectPoolRoot,
    Scope scope,
    IConnectionPopups popups
)
{
    public const int MaxRetries = 3;

    private readonly CollectionPool<Dictionary<string, object?>, KeyValuePair<string, object?>> _bodies =
        objectPoolRoot.GetCollectionPool<Dictionary<string, object?>, KeyValuePair<string, object?>>();
    private readonly EventBodyWriter _bodyWriter = new(jsonSerializer, logger);
    private readonly CancellationToken _ending = scope.Ending;
    private bool _sendTitleEvents;

    /// <summary>Lets title events through while this device is the authority of a match.</summary>
    public void EnableSendingTitleEvents()
    {
        // The switch does not count its calls: enabling twice logs an error, and a single
        // disabling still turns it off.
        if (_sendTitleEvents)
        {
            logger.LogError("Sending title events already enabled");
        }

        _sendTitleEvents = true;
    }

    public void DisableSendingTitleEvents()
    {
        if (!_sendTitleEvents)
        {
            logger.LogError("Sending title events already disabled");
        }

        _sendTitleEvents = false;
    }

    /// <summary>Writes to one endpoint after the other; one that fails for good ends it.</summary>
    public Task WriteLocalPlayerEventAsync(string eventName, DateTime timestamp, Dictionary<string, object?> body) =>
        FanOut(endpoint => endpoint.WriteLocalPlayerEvent(eventName, timestamp, body));

    /// <summary>Writes to one endpoint after the other, whether title events are switched on or not.</summary>
    public Task WriteTitleEventAsync(string eventName, DateTime timestamp, Dictionary<string, object?> body) =>
        FanOut(endpoint => endpoint.WriteTitleEvent(eventName, timestamp, body));

    /// <summary>
    /// The delegate type that Write expects selects the overload that takes a timestamp and a body,
    /// not the one with names and values.
    /// </summary>
    private void WriteLocal(string eventName, DateTime? localTimeUtc, params (string?, object?)[] pairs) =>
        Write(WriteLocalPlayerEventAsync, eventName, localTimeUtc, pairs).Forget();

    private void WriteTitle(string eventName, DateTime? localTimeUtc, params (string?, object?)[] pairs)
    {
        // Looked at when the event is raised, so events already on their way are still sent after
        // a switch-off.
        if (!_sendTitleEvents)
        {
            logger.LogTrace("Skipping sending title event: {0}", eventName);
            return;
        }

        Write(WriteTitleEventAsync, eventName, localTimeUtc, pairs).Forget();
    }

    private async Task WriteFor(
        string playFabId,
        string eventName,
        DateTime? localTimeUtc,
        params (string?, object?)[] pairs
    )
    {
        // May wait for the sign-in. An event without a time of its own is stamped only after that,
        // so pass localTimeUtc where the moment matters.
        if ((await authFacade.EnsureAuthenticated()).PlayFabId == playFabId)
        {
            WriteLocal(eventName, localTimeUtc, pairs);
        }
    }

    private async Task Write(
        Func<string, DateTime, Dictionary<string, object?>, Task> send,
        string eventName,
        DateTime? localTimeUtc,
        (string?, object?)[] pairs
    )
    {
        var timestamp = await GetTimestamp(localTimeUtc);
        // Taken only once the time is known, so a failure in getting it leaves no dictionary to
        // give back.
        var body = _bodies.Acquire();
        try
        {
            foreach (var (name, payload) in pairs)
            {
                // Drops the pairs that the caller left out. A null value under a given name still
                // goes to the writer.
                if (name is not null)
                {
                    _bodyWriter.AddToBody(body, name, payload);
                }
            }

            await send(eventName, timestamp, body);
        }
        finally
        {
            // Must wait until sending is over, since the endpoints and their retries read this
            // same dictionary. An endpoint may not keep it beyond its own task.
            _bodies.Release(body);
        }
    }

    /// <summary>
    /// Only the difference between two readings of the device's clock is used, so a clock that is
    /// wrong by an hour does no harm. An event from 10 seconds ago, with the backend at 12:00:00,
    /// gets 11:59:50. Without a local time the difference is null and becomes zero.
    /// </summary>
    private async Task<DateTime> GetTimestamp(DateTime? localTimeUtc) =>
        await playFabTimeFacade.GetCurrentTime() + (localTimeUtc - Application.Current.Clock.UtcNow ?? TimeSpan.Zero);

    private async Task FanOut(Func<IAnalyticsEndpoint, Task> write)
    {
        foreach (var endpoint in analyticsEndpoints)
        {
            await RequestUtils.RetryTask(Attempt, popups, maxAttempts: MaxRetries, cancellation: _ending);

            // The result is true whenever the write returns, so a failed attempt shows only as an
            // exception.
            async Task<bool> Attempt()
            {
                await write(endpoint);
                return true;
            }
        }
    }
}
