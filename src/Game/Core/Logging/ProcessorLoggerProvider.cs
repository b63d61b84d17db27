using Microsoft.Extensions.Logging;

namespace RadazUvodarIderezi.Scripts.App;

/// <summary>Makes loggers that turn each call into an entry for one sink. Disposing it disposes the sink.</summary>
internal sealed class ProcessorLoggerProvider(IAsyncLogProcessor processor, TimeProvider clock) : ILoggerProvider
{
    public ILogger CreateLogger(string categoryName) => new Logger(categoryName, processor, clock);

    // A sink only marks itself here and finishes in the background, holding back the quit if it has to.
    public void Dispose() => processor.DisposeAsync().AsTask().GetAwaiter().GetResult();

    private sealed class Logger(string category, IAsyncLogProcessor processor, TimeProvider clock) : ILogger
    {
        public void Log<TState>(
            LogLevel logLevel,
            EventId eventId,
            TState state,
            Exception? exception,
            Func<TState, Exception?, string> formatter
        )
        {
            var payload = (state as PayloadLogging.State)?.Payload;
            processor.Post(
                new LogEntry(logLevel, category, clock.GetUtcNow(), formatter(state, exception), exception, payload)
            );
        }

        public bool IsEnabled(LogLevel logLevel) => logLevel != LogLevel.None;

        public IDisposable? BeginScope<TState>(TState state)
            where TState : notnull => null;
    }
}
