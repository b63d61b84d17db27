/*
 * Checks the dedicated server from its launch to its shutdown, and how it keeps its own log. The
 * first test builds the server's scene against canned answers from matchmaking and a network in
 * memory, lets a guest in, and then shuts the server down by a signal. The second needs no scene:
 * it binds the signals to their commands itself and follows the entries from memory into a file.
 */
using Engine;
using Engine.Device;
using Engine.Net;
using Legacy.Arcade.Match;
using Legacy.Network;
using Legacy.Online;
using Legacy.Online.Server;
using Legacy.Online.Signals;
using Legacy.Online.Web;

namespace Legacy.Tests.Online;

public sealed class DedicatedServerTests
{
    [Fact]
    public void A_server_says_who_it_is_opens_its_lobby_and_lets_in_whom_matchmaking_sends()
    {
        // Gives secrets in both forms, as the argument after the option and behind an equals sign;
        // the log must star out both.
        var device = new DeviceInfo { CommandLine = ["server", "--title-key", "golden", "--port=7", "-token=golden"] };
        using var test = new TestApplication(new ApplicationOptions { RandomSeed = 1, Device = device });
        // Answers are prepared for five requests, the last of which is the DELETE that closes the
        // lobby.
        var service = new MatchmakingStandIn()
            .Answer(201, """{"LobbyId":"lobby-1"}""")
            .Answer(201, """{"Status":"Waiting"}""")
            .Answer(
                200,
                """{"TicketIsValid":true,"Player":{"PlayerId":"ann","Team":"1"},"Lobby":{"GameMode":"Heist"}}"""
            )
            .Answer(204)
            .Answer(204);
        WebRequests.Current.Handler = service;
        var network = new MemoryNetwork();
        var settings = new ServerSettingsData { TitleId = "T1", TitleSecretKey = "golden" };
        var scene = ArcadeServerPackage.BuildScene(settings, network.AddLine());
        // Added before the scene goes into the application, so that it is launched with the
        // server's package and gets hold of its signals.
        var operatorsDesk = scene.Add<OperatorsDesk>();
        test.Application.Scenes.Active.Add(scene);

        // A copy of the lines logged so far, since the log goes on growing.
        var lines = test.Log.Select(line => line.Message).ToList();
        lines
            .Where(line => !line.StartsWith("NMM"))
            .Take(4)
            .ShouldBe([
                "Info: Launch from MainGameServer Context.",
                "Info: PlayFab Server Startup Command",
                $"Network schema: {LegacyNetHashLoader.LoadHashFromResource()}",
                "Application command line: server --title-key *** --port=7 -token=***",
            ]);
        ServerSettingsData.MapRotationNames.Select(map => map.MapName).ShouldContain(settings.LevelToLoad);

        test.Pass(1.1f);
        (test.Application.Scenes.Active.Name, settings.LobbyId).ShouldBe(("Lobby3", "lobby-1"));

        using var client = new Application();
        ArcadeGuest guest;
        using (client.Enter())
        {
            guest = ArcadeSession.Join(
                network.AddLine(),
                scene.Require<ArcadeServerPackage>().Address!,
                "ann",
                "golden"
            );
        }

        // The network in memory has its own clock, which stepping the applications does not move,
        // so each frame advances all three.
        for (var frame = 0; frame < 60; frame++)
        {
            network.Advance(1 / 60d);
            test.Step();
            client.Step(1 / 60f);
        }

        guest.Latency.ShouldBeGreaterThan(0);

        operatorsDesk.Signals.GetInstance<PlayFabServerShutdownSignal>().Dispatch();
        // The shutdown sends its requests while frames go by, so the test waits for the fifth.
        test.StepUntil(() => service.Requests.Count == 5);
        service.Requests[^1].ShouldStartWith("DELETE /v1/T1/lobby/lobby-1");
        Session.Current.IsRunning.ShouldBeFalse();
        // The title key, the token, the secret key and the guest's ticket all share this word, so
        // one search covers them all.
        string.Join('\n', test.Log.Select(line => line.Message)).ShouldNotContain("golden");
    }

    [Fact]
    public void The_servers_own_log_waits_for_its_file()
    {
        using var test = new TestApplication();
        using var folder = new TemporaryFolder();
        // No path is set yet, so entries are kept in LogEntries for now.
        var settings = new ServerSettingsData { IsCustomLogFile = true };
        var injections = new InjectionBinder();
        injections.Bind(settings);
        var commands = new CommandBinder(injections);
        commands.Bind<LogSignal, LogSignalCommand>();
        commands.Bind<PlayFabServerShutdownSignal, PlayFabServerShutdownCommand>();
        var log = injections.GetInstance<LogSignal>();

        log.Dispatch(LoggerTypes.Info, "one");
        log.Dispatch(LoggerTypes.Warning, 2);
        settings.LogEntries.ShouldBe(["Info: one", "Warning: 2"]);
        // Setting the path writes nothing by itself; the next entry takes the waiting ones along,
        // in their order.
        settings.LogFilePath = Path.Combine(folder.Path, "server.log");
        // An exception makes two lines, its message and its stack. The stack is empty because this
        // one was never thrown.
        log.Dispatch(LoggerTypes.Error, new IOException("three"));
        log.Dispatch(LoggerTypes.Info, "four");

        settings.LogEntries.ShouldBeEmpty();
        File.ReadAllLines(settings.LogFilePath)
            .ShouldBe(["Info: one", "Warning: 2", "Status: three", "Status-Stack: ", "Info: four"]);
        test.TakeErrors().Count.ShouldBe(2);
        // The shutdown command logs through the same signal, so its line must end up last in the
        // file.
        injections.GetInstance<PlayFabServerShutdownSignal>().Dispatch();
        File.ReadAllLines(settings.LogFilePath)[^1].ShouldBe("Info: PlayFab Server Shutdown Command");
    }

    private sealed class OperatorsDesk : IocPackage
    {
        public InjectionBinder Signals { get; private set; } = null!;

        /// <summary>
        /// Keeps the binder it is given at launch, which is how the test reaches the running
        /// server's signals.
        /// </summary>
        public override void Launch(InjectionBinder inInjections) => Signals = inInjections;
    }
}
