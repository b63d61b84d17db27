using Engine;
using Microsoft.Extensions.Logging;
using RadazUvodarIderezi.Scripts.App;

namespace RadazUvodarIderezi.Scripts.Core;

/// <summary>Logs, when it is disposed, how many seconds of the application's clock have passed since it was made.</summary>
public sealed class ScopedDurationLogger(string name, ILogger logger) : IDisposable
{
    private readonly TimeProvider _clock = Application.Current.Clock;
    private readonly long _start = Application.Current.Clock.GetTimestamp();

    public void Dispose()
    {
        var seconds = _clock.GetElapsedTime(_start).TotalSeconds;
        logger.LogWithPayload(LogLevel.Information, seconds, $"ScopeDuration: {name}, duration: {seconds}");
    }
}
