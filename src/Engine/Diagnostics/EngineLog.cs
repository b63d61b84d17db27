using System.Text.RegularExpressions;
using Engine.Scenes;

namespace Engine.Diagnostics;

/// <summary>An application's console. Any thread may write; it keeps nothing and tells whoever listens.</summary>
public sealed partial class EngineLog
{
    /// <summary>Raised for every line, on the thread that wrote it.</summary>
    public event Action<LogLine>? Written;

    /// <summary>A log that prints to the terminal, without colour markup: failures to its error stream.</summary>
    public static EngineLog ToTerminal(LogKind least = LogKind.Plain)
    {
        var log = new EngineLog();
        log.Written += line =>
        {
            if (line.Kind >= least)
            {
                (line.IsFailure ? Console.Error : Console.Out).WriteLine(WithoutColours(line));
            }
        };
        return log;
    }

    public void Info(string message, EngineObject? context = null) =>
        Written?.Invoke(new LogLine(LogKind.Plain, message, null, context));

    public void Warning(string message, EngineObject? context = null) =>
        Written?.Invoke(new LogLine(LogKind.Warning, message, null, context));

    public void Error(string message, EngineObject? context = null) =>
        Written?.Invoke(new LogLine(LogKind.Error, message, null, context));

    public void Error(string message, Exception cause, EngineObject? context = null) =>
        Written?.Invoke(new LogLine(LogKind.Error, message, cause, context));

    public void Exception(Exception exception, EngineObject? context = null) =>
        Written?.Invoke(
            new LogLine(LogKind.Exception, $"{exception.GetType().Name}: {exception.Message}", exception, context)
        );

    /// <summary>Runs somebody else's code; what it throws is logged instead of stopping the caller.</summary>
    public void Guard(Action work, EngineObject? context = null)
    {
        try
        {
            work();
        }
        catch (Exception exception)
        {
            Exception(exception, context);
        }
    }

    internal static string WithoutColours(LogLine line) => ColourTags().Replace($"{line}", "");

    [GeneratedRegex("</?color(=\\w+)?>")]
    private static partial Regex ColourTags();
}
