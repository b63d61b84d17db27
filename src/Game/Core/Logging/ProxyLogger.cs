using Microsoft.Extensions.Logging;

namespace RadazUvodarIderezi.Scripts.App;

/// <summary>The logger that every service gets. It passes on all levels; only <see cref="IsEnabled"/> has a minimum.</summary>
public sealed class ProxyLogger(ILoggerFactory loggerFactory, LoggerConfigTitleData loggerConfigTitleData) : ILogger
{
    private readonly ILogger _logger = loggerFactory.CreateLogger("Global");

    public void Log<TState>(
        LogLevel logLevel,
        EventId eventId,
        TState state,
        Exception? exception,
        Func<TState, Exception?, string> formatter
    ) => _logger.Log(logLevel, eventId, state, exception, formatter);

    public IDisposable? BeginScope<TState>(TState state)
        where TState : notnull => _logger.BeginScope(state);

    public bool IsEnabled(LogLevel logLevel) => logLevel >= loggerConfigTitleData.GetLocalMinimumLogLevel();
}
