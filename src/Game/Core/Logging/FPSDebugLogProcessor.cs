/*
 * Filters each entry, puts the prefix before its message and picks the console method by level. It
 * writes within Post and buffers nothing, so disposal has nothing to flush.
 */
using Engine.Diagnostics;
using Engine.Scenes;
using Microsoft.Extensions.Logging;

namespace RadazUvodarIderezi.Scripts.App;

/// <summary>Writes entries to the engine's console.</summary>
public sealed class FPSDebugLogProcessor(EngineLog console) : IAsyncLogProcessor
{
    /// <summary>Which entries are written; all by default.</summary>
    public Func<LogEntry, bool> Filter { get; init; } = static _ => true;

    public Func<LogEntry, string> Prefix { get; init; } = static _ => "";

    public void Post(LogEntry entry)
    {
        // None ranks above Critical, so without this check it would be written as an error.
        if (entry.Level == LogLevel.None || !Filter(entry))
        {
            return;
        }

        var text = Prefix(entry) + entry.Message;
        // The object is either the payload itself or the one that an EngineContextException
        // carries; otherwise it is null.
        var context = entry.Payload as EngineObject ?? (entry.Payload as EngineContextException)?.Context;
        if (entry.Level <= LogLevel.Information)
        {
            console.Info(text);
        }
        else if (entry.Level == LogLevel.Warning)
        {
            console.Warning(text, context);
        }
        else
        {
            // The entry's own exception wins over one passed as payload.
            var exception = entry.Exception ?? entry.Payload as Exception;
            console.Error(exception is null ? text : $"{text}:\n\n{exception}\n\n------------\n\n", context);
        }
    }

    public ValueTask DisposeAsync() => ValueTask.CompletedTask;
}
