/*
 * Collects log messages as plain text for tests to compare. It is its own factory, so the lines of
 * all categories end up in one list in the order they were written.
 */
using Microsoft.Extensions.Logging;

namespace Shared.Tests;

internal sealed class RecordingLog : ILogger, ILoggerFactory
{
    public List<string> Lines { get; } = [];

    /// <summary>
    /// Level, category and event id are dropped; an exception shows only if the formatter includes
    /// it.
    /// </summary>
    public void Log<TState>(
        LogLevel logLevel,
        EventId eventId,
        TState state,
        Exception? exception,
        Func<TState, Exception?, string> formatter
    ) => Lines.Add(formatter(state, exception));

    public bool IsEnabled(LogLevel logLevel) => true;

    public IDisposable? BeginScope<TState>(TState state)
        where TState : notnull => null;

    public ILogger CreateLogger(string categoryName) => this;

    public void AddProvider(ILoggerProvider provider) { }

    public void Dispose() { }
}
