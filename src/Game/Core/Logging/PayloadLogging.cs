using Microsoft.Extensions.Logging;

namespace RadazUvodarIderezi.Scripts.App;

public static class PayloadLogging
{
    /// <summary>Logs a text with an object that remote records carry as JSON, or with the engine object that it is about.</summary>
    public static void LogWithPayload(
        this ILogger logger,
        LogLevel level,
        object? payload,
        string message,
        Exception? exception = null
    ) => logger.Log(level, default, new State(message, payload), exception, static (state, _) => state.Message);

    internal sealed record State(string Message, object? Payload);
}
