/*
 * Handles one dispatch of LogSignal: the binder makes a new command, fills its properties and runs
 * Execute at once. The text goes to the program's log and into LogEntries, a list shared through
 * ServerSettingsData. That list is then appended to the custom file, kept until a path is set, or
 * dropped.
 */
using Engine;
using Engine.Injection;
using Legacy.Online.Signals;

namespace Legacy.Online.Server;

/// <summary>Writes a line to the program's log and, if the settings name one, to the server's own file.</summary>
public sealed class LogSignalCommand : Command
{
    [Inject]
    public LoggerTypes LoggerType { get; set; }

    /// <summary>
    /// Has to be typed object, because InjectionBinder matches the signal's payload by the exact
    /// property type.
    /// </summary>
    [Inject]
    public object Message { get; set; } = null!;

    [Inject]
    public ServerSettingsData ServerSettingsData { get; set; } = null!;

    public override void Execute()
    {
        var (log, entries) = (Application.Current.Log, ServerSettingsData.LogEntries);
        switch (LoggerType)
        {
            case LoggerTypes.Info:
                log.Info($"Info: {Message}");
                entries.Add($"Info: {Message}");
                break;
            case LoggerTypes.Warning:
                log.Warning($"Warning: {Message}");
                entries.Add($"Warning: {Message}");
                break;
            case LoggerTypes.Error:
                // An Error needs an Exception as its message; a string fails this cast before
                // anything is logged.
                var exception = (Exception)Message;
                log.Error($"Status: {exception.Message}");
                log.Error($"Status: {exception.StackTrace}");
                entries.Add($"Status: {exception.Message}");
                entries.Add($"Status-Stack: {exception.StackTrace}");
                break;
        }

        if (ServerSettingsData.IsCustomLogFile)
        {
            if (string.IsNullOrEmpty(ServerSettingsData.LogFilePath))
            {
                // They wait for a file.
                return;
            }

            File.AppendAllLines(ServerSettingsData.LogFilePath, entries);
        }

        // Comes after the append, so no line is written twice; if the append throws, the lines
        // stay for the next message.
        entries.Clear();
    }
}
