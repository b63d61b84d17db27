using Engine;
using Engine.Injection;
using Microsoft.Extensions.Logging;

namespace RadazUvodarIderezi.Scripts.App;

/// <summary>A logger for when the real one is not there: before the first scope is built, or after it has gone.</summary>
public static class SafeLog
{
    /// <summary>It writes to the console and outlives a reboot. Ask for it on the main thread; any may use it.</summary>
    public static ILogger GetSafeLogger() => Application.Current.Facility<Fallback>().Logger;

    public static ILogger EnsureValidLogger(ILogger? logger) => logger ?? GetSafeLogger();

    public static ILogger GetLoggerSafe(Scope resolver)
    {
        try
        {
            return resolver.Resolve<ILogger>();
        }
        catch (Exception exception)
        {
            GetSafeLogger().LogError(exception, "Failed to resolve ILogger");
            return GetSafeLogger();
        }
    }

    private sealed class Fallback
    {
        public ILogger Logger { get; } =
            new ProcessorLoggerProvider(
                new FPSDebugLogProcessor(Application.Current.Log),
                Application.Current.Clock
            ).CreateLogger(nameof(SafeLog));
    }
}
