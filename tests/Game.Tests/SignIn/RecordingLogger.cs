/*
 * Queues each log entry as one line of level, message and exception, for tests to search for
 * expected messages or for secrets that must not appear.
 */
using System.Collections.Concurrent;
using Microsoft.Extensions.Logging;

namespace Game.Tests.SignIn;

/// <summary>Hears everything, down to traces and the text of exceptions.</summary>
internal sealed class RecordingLogger : ILogger
{
    public ConcurrentQueue<string> Lines { get; } = [];

    public IDisposable? BeginScope<TState>(TState state)
        where TState : notnull => null;

    public bool IsEnabled(LogLevel logLevel) => true;

    public void Log<TState>(
        LogLevel logLevel,
        EventId eventId,
        TState state,
        Exception? exception,
        Func<TState, Exception?, string> formatter
    ) => Lines.Enqueue($"{logLevel}: {formatter(state, exception)}{exception}");

    public void ShouldKeep(params IEnumerable<string> secrets)
    {
        // An empty log holds no secrets either, so without this a logger that was never connected
        // would pass the check.
        Lines.ShouldNotBeEmpty();
        Lines.Where(line => secrets.Any(line.Contains)).ShouldBeEmpty();
    }
}
