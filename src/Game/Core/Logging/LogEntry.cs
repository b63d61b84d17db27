using Microsoft.Extensions.Logging;

namespace RadazUvodarIderezi.Scripts.App;

/// <summary>One log call, with its text rendered: whatever it named may have changed by the time that a sink looks.</summary>
public sealed record LogEntry(
    LogLevel Level,
    string Category,
    DateTimeOffset Timestamp,
    string Message,
    Exception? Exception,
    object? Payload
);
