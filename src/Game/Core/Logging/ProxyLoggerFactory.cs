using Engine;
using Microsoft.Extensions.Logging;

namespace RadazUvodarIderezi.Scripts.App;

/// <summary>Makes the loggers of the game. Each hands every entry to all sinks, which end with the factory.</summary>
public sealed class ProxyLoggerFactory(IReadOnlyList<IAsyncLogProcessor> processors) : ILoggerFactory
{
    /// <summary>Marks the console lines that the game wrote itself, which must not be fed back into the logger.</summary>
    public const string DoNotForwardPrefix = "!>";

    private const string PrefixFormat = DoNotForwardPrefix + " {0} [{1}] ";

    private static readonly string[] LevelTags =
    [
        "[<color=grey>TRACE</color>]",
        "[<color=white>DEBUG</color>] ",
        "[<color=cyan>INFO</color>] ",
        "[<color=yellow>WARN</color>] ",
        "[<color=orange>ERR</color>] ",
        "[<color=red>CRIT</color>] ",
        "[<color=black>NONE</color>] ",
    ];

    private readonly ILoggerFactory _loggerFactory = Create(processors);

    /// <summary>What stands before a message on the console.</summary>
    public static string PrefixOf(LogEntry entry) =>
        string.Format(PrefixFormat, LevelTags[(int)entry.Level], entry.Category);

    public ILogger CreateLogger(string categoryName) => _loggerFactory.CreateLogger(categoryName);

    public void AddProvider(ILoggerProvider provider) => _loggerFactory.AddProvider(provider);

    public void Dispose() => _loggerFactory.Dispose();

    private static LoggerFactory Create(IReadOnlyList<IAsyncLogProcessor> processors)
    {
        var factory = new LoggerFactory([], new LoggerFilterOptions { MinLevel = LogLevel.Trace });
        foreach (var processor in processors)
        {
            factory.AddProvider(new ProcessorLoggerProvider(processor, Application.Current.Clock));
        }

        return factory;
    }
}
