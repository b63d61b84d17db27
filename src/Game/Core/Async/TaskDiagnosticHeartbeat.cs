using Engine;
using Engine.Async;
using Microsoft.Extensions.Logging;

namespace RadazUvodarIderezi.Scripts.Core;

/// <summary>Logs each second how much work waits for the main thread: from another, so also while that one hangs.</summary>
public sealed class TaskDiagnosticHeartbeat(ILogger logger) : IDisposable
{
    private readonly Timer _timer = new(
        state => Beat(logger, (MainThread)state!),
        Application.Current.MainThread,
        TimeSpan.Zero,
        TimeSpan.FromSeconds(1)
    );

    public void Dispose() => _timer.Dispose();

    private static void Beat(ILogger logger, MainThread thread) =>
        logger.LogInformation(
            "{0}: {1}: {2}, {3}.Count: {4}",
            thread.GetType().Name,
            nameof(thread.OperationCount),
            thread.OperationCount,
            "Posted",
            thread.PostedCount
        );
}
