/*
 * Records at start-up which build is running and how it was started, and notes the shutdown.
 * PlayFabServerStartupSignal runs Execute, which announces itself through LogSignal and then dumps
 * the revision, the schema hash and the command line. Those dumps write straight to the program's
 * log, so they don't reach LogEntries or the custom file. AssignRandomMap stands apart from that
 * path and sets LevelToLoad.
 */
using Engine;
using Engine.Injection;
using Legacy.Online.Signals;

namespace Legacy.Online.Server;

/// <summary>Writes to the log which server this is.</summary>
public sealed class PlayFabServerStartupCommand : Command
{
    /// <summary>
    /// Matched anywhere in an option's name and in any case, so "-TitleSecretKey" counts, and
    /// "-keyboard" does too.
    /// </summary>
    private static readonly string[] SecretWords = ["key", "secret", "ticket", "token", "password"];

    [Inject]
    public ServerSettingsData ServerSettingsData { get; set; } = null!;

    [Inject]
    public PlayFabServerStartupCompleteSignal OnCompleteSignal { get; set; } = null!;

    [Inject]
    public LogSignal Logger { get; set; } = null!;

    public static void DumpLegacyNetHashToLog()
    {
        var hash = LegacyNetHashLoader.LoadHashFromResource();
        Application.Current.Log.Info(hash.Length == 0 ? "The network schema has no hash." : $"Network schema: {hash}");
    }

    /// <summary>Without what was given to options that are named after a secret.</summary>
    public static void DumpCommandLine()
    {
        // Works on a copy, so the masking doesn't alter the device's own command line.
        var words = Application.Current.Device.CommandLine.ToArray();
        for (var place = 0; place < words.Length; place++)
        {
            var name = words[place].Split('=')[0];
            if (
                !name.StartsWith('-')
                || !Array.Exists(SecretWords, word => name.Contains(word, StringComparison.OrdinalIgnoreCase))
            )
            {
                continue;
            }

            // A shorter name means that the word holds a "=": "-token=abc" becomes "-token=***".
            if (name.Length < words[place].Length)
            {
                words[place] = $"{name}=***";
            }
            else if (place + 1 < words.Length)
            {
                // The value is the next word: "-token abc" becomes "-token ***". The increment
                // also keeps the loop from reading the masked word as an option.
                words[++place] = "***";
            }
        }

        Application.Current.Log.Info($"Application command line: {string.Join(' ', words)}");
    }

    public override void Execute()
    {
        Logger.Dispatch(LoggerTypes.Info, "PlayFab Server Startup Command");
        DumpRevisionToLog();
        DumpLegacyNetHashToLog();
        DumpCommandLine();
    }

    public void DumpRevisionToLog()
    {
        var log = Application.Current.Log;
        try
        {
            // Without the resource nothing is logged, and a failed read is only noted, so neither
            // stops the start-up.
            if (Resources.Current.LoadText("SVNRevision") is { } revision)
            {
                log.Info($"SVN revision: {revision.Trim()}");
            }
        }
        catch (IOException exception)
        {
            log.Error($"SVN revision retrieval failed.\n{exception.Message}");
        }
    }

    /// <summary>Draws from the rotation, by the time of day.</summary>
    public void AssignRandomMap()
    {
        // Counts from the year 1, so it is about 6.4e13 and far too large for an int; the
        // unchecked cast below keeps the low 32 bits as the seed.
        var milliseconds = Application.Current.Clock.GetLocalNow().Ticks / TimeSpan.TicksPerMillisecond;
        var maps = ServerSettingsData.MapRotationNames;
        var random = Application.Current.Random;
        // Reseeds the application's shared generator, so later draws by others follow from this
        // seed too.
        random.Seed(unchecked((int)milliseconds));
        ServerSettingsData.LevelToLoad = maps[random.Range(0, maps.Count)].MapName;
    }
}

/// <summary>Notes the end. What ends with the server is ended by those who listen to its signal.</summary>
public sealed class PlayFabServerShutdownCommand : Command
{
    [Inject]
    public LogSignal Logger { get; set; } = null!;

    public override void Execute() => Logger.Dispatch(LoggerTypes.Info, "PlayFab Server Shutdown Command");
}
