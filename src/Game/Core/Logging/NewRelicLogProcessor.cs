/*
 * Turns posted log entries into HTTP requests. Post only writes to an unbounded queue, so callers
 * do not wait for the network. One background loop, started by the constructor, reads the queue,
 * waits for the minimum level, drops entries below it or held back by the deduplicator, and posts
 * the rest in turn. Disposal closes the queue and releases the wait for the level, after which the
 * loop runs dry and PreventingQuit turns false. Without an endpoint the queue is closed from the
 * start and no loop runs.
 */
using System.Globalization;
using System.Net;
using System.Threading.Channels;
using Engine;
using Engine.Async;
using Engine.Diagnostics;
using Microsoft.Extensions.Logging;

namespace RadazUvodarIderezi.Scripts.App;

/// <summary>
/// Ships entries to the log-ingest service from the thread pool, one request at a time. Once it is disposed it ships
/// what is still queued, and holds back the quit until that is done.
/// </summary>
public sealed class NewRelicLogProcessor : IAsyncLogProcessor, IPreventQuitting
{
    private const int MostAttempts = 5;
    private const double LongestPauseSeconds = 3600;

    private readonly Channel<LogEntry> _logQueue = Channel.CreateUnbounded<LogEntry>(new() { SingleReader = true });
    private readonly LogDeduplicator _logDeduplicator = new(128);
    private readonly EngineLog _console = Application.Current.Log;
    private readonly LogAttributesSource _logAttributesSource;
    private readonly LoggerConfigTitleData _loggerConfigTitleData;
    private readonly RemoteLogSettings _settings;
    private readonly Task _drain = Task.CompletedTask;
    /// <summary>
    /// Completed unless the service has asked for a pause. Only the drain loop touches it, so it
    /// needs no lock.
    /// </summary>
    private Task _throttle = Task.CompletedTask;

    public NewRelicLogProcessor(
        LogAttributesSource logAttributesSource,
        LoggerConfigTitleData loggerConfigTitleData,
        RemoteLogSettings settings
    )
    {
        (_logAttributesSource, _loggerConfigTitleData, _settings) = (
            logAttributesSource,
            loggerConfigTitleData,
            settings
        );
        if (settings.LogEndpoint is null)
        {
            // With the queue closed, later posts are refused and entries do not pile up with
            // nobody to read them.
            _logQueue.Writer.Complete();
            return;
        }

        // Comes after the fields are set, since the loop uses them at once from another thread.
        _drain = Task.Run(ProcessLogsAsync);
        _drain.Forget(_console);
    }

    public bool PreventingQuit => !_drain.IsCompleted;

    /// <summary>
    /// TryWrite returns false once the queue is closed, so an entry posted after disposal is
    /// dropped without an exception.
    /// </summary>
    public void Post(LogEntry entry) => _logQueue.Writer.TryWrite(entry);

    public ValueTask DisposeAsync()
    {
        _logQueue.Writer.TryComplete();

        // Before the title data, as when the terms are declined, the drain would wait for a level that nobody decides.
        _loggerConfigTitleData.UnblockRemoteLogging();
        return ValueTask.CompletedTask;
    }

    /// <summary>
    /// Reads the header as a number of seconds: "120" gives two minutes and "7200" is cut to one
    /// hour. A date, a negative number or a missing header gives null, which the caller takes as no
    /// request to wait.
    /// </summary>
    private static TimeSpan? PauseAskedBy(HttpResponseMessage response) =>
        response.Headers.NonValidated.TryGetValues("Retry-After", out var values)
        && double.TryParse(values.First(), NumberStyles.Float, CultureInfo.InvariantCulture, out var seconds)
        && seconds >= 0
            ? TimeSpan.FromSeconds(Math.Min(seconds, LongestPauseSeconds))
            : null;

    private async Task ProcessLogsAsync()
    {
        // A redirect is not followed but comes back as an unsuccessful status, so the key goes to
        // the configured endpoint alone.
        using var client = new HttpClient(new SocketsHttpHandler { AllowAutoRedirect = false })
        {
            Timeout = TimeSpan.FromSeconds(15),
        };
        await foreach (var entry in _logQueue.Reader.ReadAllAsync())
        {
            // Caught for each entry, so that one failure costs one record and does not end the
            // loop.
            try
            {
                await PostAsync(client, entry, await _loggerConfigTitleData.GetRemoteMinimumLogLevel());
            }
            catch (Exception exception)
            {
                // With the prefix, or each failure would queue the next.
                _console.Warning($"{ProxyLoggerFactory.DoNotForwardPrefix} A log record is lost: {exception.Message}");
            }
        }
    }

    private async Task PostAsync(HttpClient client, LogEntry entry, LogLevel minLogLevel)
    {
        if (entry.Level < minLogLevel)
        {
            return;
        }

        var head = LogRecord.StartLogContent(entry, _logAttributesSource.GetSerializedLogAttributes());
        if (!_logDeduplicator.TryLog(head, out var count, out var hash))
        {
            return;
        }

        byte[] record = [.. head, .. LogRecord.EndLogContent(entry.Timestamp, count, hash)];
        for (var attempt = 1; ; attempt++)
        {
            // Waits before the first attempt too, because the pause may come from an earlier
            // record.
            await _throttle;
            using var response = await SendAsync(client, record);
            var pause = PauseAskedBy(response);
            if (pause is not null)
            {
                Throttle(pause.Value);
            }

            if (response.IsSuccessStatusCode)
            {
                // The service may have accepted the request and still dropped the record.
                if (pause is not null)
                {
                    Post(entry);
                }

                return;
            }

            // Only an answer that names a pause is tried again, up to five attempts in all.
            // Timeouts and connection errors throw out of SendAsync and are not retried.
            if (pause is null || attempt == MostAttempts)
            {
                throw new WebException($"NewRelic POST log failed: {response.StatusCode}");
            }
        }
    }

    private async Task<HttpResponseMessage> SendAsync(HttpClient client, byte[] record)
    {
        // Built anew for each attempt, as it is disposed after the post; the bytes are reused.
        using var content = new ByteArrayContent(record);
        content.Headers.Add("Api-Key", _settings.ApiKey);
        content.Headers.ContentType = new("application/json");
        return await client.PostAsync(_settings.LogEndpoint, content);
    }

    private void Throttle(TimeSpan pause)
    {
        _throttle = Task.Delay(pause);
        _console.Warning($"{ProxyLoggerFactory.DoNotForwardPrefix} Logging throttled until {DateTime.UtcNow + pause}");
    }
}
