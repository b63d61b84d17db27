using System.Net;
using System.Runtime.InteropServices;
using Engine.Files;
using Newtonsoft.Json;
using Services.Accounts;

namespace Services;

/// <summary>The services on their own, for several machines to play together.</summary>
internal static partial class Program
{
    private const int UsualPort = 5080;

    private const string Help = """
        Services [options]
          --listen 0.0.0.0:5080   the address and port to listen at
          --encrypt yes           no speaks plain HTTP, for behind a proxy that encrypts
          --data FOLDER           where the accounts are kept
          --title FOLDER          files that replace the title's, such as TitleData/MaintenanceTitleData.json, also as it runs
          --restore no            yes goes on with the last copy of the accounts where they are damaged
          --fill-seconds 45       how long a match waits for more players; by itself, as long as its queue says
          --limit-rates yes       no lets one address call as often as it likes, as a proxy or a load test must
          --free-gold no          yes lets players fetch gold from the local store, which takes no money
          --google FILE           offer this sign-in; the file is JSON with Issuer, ClientId, KeysUrl, TokenUrl, ClientSecret
          --apple FILE            likewise, without the last two
        With VORNAK_OPERATOR_KEY in the environment, whoever knows that key can send gifts.
        """;

    private static async Task<int> Main(string[] arguments)
    {
        if (arguments is ["--help" or "-h"])
        {
            Console.WriteLine(Help);
            return 0;
        }

        try
        {
            var options = arguments.Chunk(2).Aggregate(Usual(), With);
            var ended = new TaskCompletionSource(TaskCreationOptions.RunContinuationsAsynchronously);
            using var interruption = PosixSignalRegistration.Create(PosixSignal.SIGINT, End);
            using var termination = PosixSignalRegistration.Create(PosixSignal.SIGTERM, End);
            await using var host = ServicesHost.Start(options);
            await host.Ready;
            Announce(options, host.Address);
            await ended.Task;
            return 0;

            void End(PosixSignalContext signal) => signal.Cancel = ended.TrySetResult();
        }
        catch (Exception problem) when (problem is ServicesException or DataFolderException)
        {
            Console.Error.WriteLine(problem.Message);
            AwaitReader();
            return 1;
        }
    }

    /// <summary>On Windows, the console that a double click opens closes with the program, before anybody has read it.</summary>
    private static void AwaitReader()
    {
        if (OperatingSystem.IsWindows() && !Console.IsInputRedirected && GetConsoleProcessList(new uint[1], 1) == 1)
        {
            Console.Error.WriteLine("Press any key to close this window.");
            Console.ReadKey(intercept: true);
        }
    }

    [LibraryImport("kernel32.dll")]
    private static partial uint GetConsoleProcessList([Out] uint[] processes, uint size);

    private static ServicesOptions Usual()
    {
        var userFolder = Environment.GetFolderPath(
            Environment.SpecialFolder.LocalApplicationData,
            Environment.SpecialFolderOption.DoNotVerify
        );
        return VornakServices.Options(Path.Combine(userFolder, "Vornak", "Server")) with
        {
            EndPoint = new(IPAddress.Any, UsualPort),
            MatchFillTime = null,
            Encrypts = true,
            LimitsRates = true,
            TrustsLocalStore = false,
            TrustsMatches = false,
            MayRestore = DescribeCopy,
            OperatorKey = Environment.GetEnvironmentVariable("VORNAK_OPERATOR_KEY"),
        };
    }

    private static Task<bool> DescribeCopy(DateTime? madeAt)
    {
        Console.Error.WriteLine(
            madeAt is { } time
                ? $"There is a copy of the accounts from {time.ToLocalTime():yyyy-MM-dd HH:mm}. --restore yes goes on with it."
                : "There is no copy of the accounts. --restore yes starts without any."
        );
        return Task.FromResult(false);
    }

    private static ServicesOptions With(ServicesOptions options, string[] option) =>
        option switch
        {
            ["--listen", var text] when IPEndPoint.TryParse(text, out var endPoint) => options with
            {
                EndPoint = endPoint,
            },
            ["--data", [_, ..] folder] => options with { DatabaseFile = VornakServices.DatabaseIn(folder) },
            ["--title", [_, ..] folder] => options with { TitleFolder = Path.GetFullPath(folder) },
            ["--restore", ("yes" or "no") and var answer] => options with
            {
                MayRestore = _ => Task.FromResult(answer == "yes"),
            },
            ["--fill-seconds", var text] when ushort.TryParse(text, out var seconds) => options with
            {
                MatchFillTime = TimeSpan.FromSeconds(seconds),
            },
            ["--encrypt", ("yes" or "no") and var answer] => options with { Encrypts = answer == "yes" },
            ["--limit-rates", ("yes" or "no") and var answer] => options with { LimitsRates = answer == "yes" },
            ["--free-gold", ("yes" or "no") and var answer] => options with { TrustsLocalStore = answer == "yes" },
            ["--google", var file] => options with { Google = ReadProvider(file) },
            ["--apple", var file] => options with { Apple = ReadProvider(file) },
            _ => throw new ServicesException($"'{string.Join(' ', option)}' is not understood.\n{Help}"),
        };

    private static IdentityProvider ReadProvider(string file)
    {
        try
        {
            return
                WireJson.Read<IdentityProvider>(File.ReadAllText(file))
                    is { Issuer: not null, ClientId: not null, KeysUrl.IsAbsoluteUri: true } provider
                ? provider
                : throw new ServicesException($"{file} needs Issuer, ClientId and KeysUrl.");
        }
        catch (Exception cause) when (cause is IOException or UnauthorizedAccessException or JsonException)
        {
            // The reason could quote the secret.
            throw new ServicesException($"{file} cannot be read as JSON.", cause);
        }
    }

    /// <summary>What starts the game in the players' folder that has these services too, or else in a working copy.</summary>
    private static string NameOfGame() =>
        !File.Exists(Path.Combine(AppContext.BaseDirectory, "Vornak.dll")) ? "./play"
        : OperatingSystem.IsWindows() ? "Vornak.exe"
        : OperatingSystem.IsMacOS() ? "open Vornak.app --args"
        : "./Vornak";

    private static void Announce(ServicesOptions options, Uri own)
    {
        var game = NameOfGame();
        Console.WriteLine($"On this machine:  {game} --services {own}");
        foreach (var address in options.EndPoint.Address.Equals(IPAddress.Any) ? LocalAddresses.Find() : [])
        {
            Console.WriteLine(
                $"From others:      {game} --services {own.Scheme}://{address}:{own.Port}/{own.Fragment}"
            );
        }

        Console.WriteLine(
            $"They need TCP port {own.Port} and UDP port {options.PingPort}. "
                + (
                    options.Encrypts
                        ? "Pass the address on whole: its end proves who answers."
                        : "The connection is not encrypted."
                )
        );
        Console.WriteLine(
            $"The accounts are in {options.DatabaseFile}: players start anew here, and keep what they have elsewhere."
        );
        Console.WriteLine("Ctrl+C ends the services.");
    }
}
