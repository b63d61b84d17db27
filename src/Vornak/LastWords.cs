using System.Reflection;
using System.Runtime.CompilerServices;
using Engine.Content;
using Engine.Desktop;
using Engine.Diagnostics;
using Engine.Files;
using Services;

/// <summary>Tells the player why the game ends and what he can do, and leaves the cause in Vornak.log.</summary>
internal static class LastWords
{
    private static LogFile? _log;
    private static string _dataFolder = "";

    private static string LogPath => Path.Combine(_dataFolder, "Vornak.log");

    /// <summary>What is logged is kept from now on, and written once the folder is known to be this game's own.</summary>
    public static void Listen(EngineLog log, string dataFolder) => (_log, _dataFolder) = (new LogFile(log), dataFolder);

    public static void OpenLog() => _log?.Open(LogPath);

    public static void Tell(Exception exception)
    {
        while (exception is TargetInvocationException { InnerException: { } cause })
        {
            exception = cause;
        }

        _log?.Note(exception);
        OpenLogOfFailedStart();
        var (message, details) = exception switch
        {
            _ when IsDamage(exception) => (
                "Files of the game are damaged or missing. Unpack it anew.",
                exception.Message
            ),
            HostException or ServicesException or DataFolderException => (exception.Message, null),
            _ when _log is null => ("Vornak has run into an error and ends.", $"{exception}"),
            _ => ($"Vornak has run into an error and ends. {LogPath} tells more.", $"{exception}"),
        };
        Notice.Show(message, details, hasDisplay: !Environment.GetCommandLineArgs().Contains("--offscreen"));
    }

    public static void Close()
    {
        OpenLogOfFailedStart();
        _log?.Dispose();
    }

    /// <summary>The program cannot even begin where one of its libraries is missing.</summary>
    [ModuleInitializer]
    internal static void Await() =>
        AppDomain.CurrentDomain.UnhandledException += static (_, failure) => Tell((Exception)failure.ExceptionObject);

    private static bool IsDamage(Exception? failure) =>
        failure is ContentException or DllNotFoundException or BadImageFormatException
        || failure is FileNotFoundException { FileName: { } name } && name.Contains(", Version=")
        || (failure is not null && IsDamage(failure.InnerException));

    private static void OpenLogOfFailedStart()
    {
        if (_log is null or { IsOpen: true })
        {
            return;
        }

        try
        {
            using var claim = DataFolder.Claim(_dataFolder);
            OpenLog();
        }
        catch (DataFolderException)
        {
            // Another game has the folder, and the log there is its own.
        }
    }
}
