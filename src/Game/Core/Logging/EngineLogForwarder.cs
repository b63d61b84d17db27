/*
 * Subscribes to the console on construction and turns each line into a logger entry until Dispose
 * unsubscribes.
 */
using Engine;
using Engine.Diagnostics;
using Microsoft.Extensions.Logging;

namespace RadazUvodarIderezi.Scripts.App;

/// <summary>Brings what any thread writes to the engine's console into the logger.</summary>
public sealed class EngineLogForwarder : IDisposable
{
    private readonly EngineLog _console = Application.Current.Log;
    private readonly ILogger _logger;

    public EngineLogForwarder(ILoggerFactory loggerFactory)
    {
        _logger = loggerFactory.CreateLogger(nameof(EngineLogForwarder));
        _console.Written += OnLogMessageReceived;
    }

    public void Dispose() => _console.Written -= OnLogMessageReceived;

    private void OnLogMessageReceived(LogLine line)
    {
        // A logger sink that writes to this console must put the prefix first, or its lines would
        // come back here as new entries.
        if (line.Message.StartsWith(ProxyLoggerFactory.DoNotForwardPrefix, StringComparison.Ordinal))
        {
            return;
        }

        // Plain lines rank as Debug, and kinds without an arm of their own count as errors.
        var level = line.Kind switch
        {
            LogKind.Plain => LogLevel.Debug,
            LogKind.Warning => LogLevel.Warning,
            _ => LogLevel.Error,
        };
        _logger.LogWithPayload(level, line.Exception?.StackTrace, line.Message);
    }
}
