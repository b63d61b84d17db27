using System.Diagnostics;
using System.Net;
using Backend;
using Engine;
using Engine.Net;
using Legacy.Arcade.Match;
using Legacy.Online;
using Legacy.Server;

namespace Legacy.Tests.Online;

/// <summary>Two programs as they run at home: over the machine's own network, encrypted, each with a clock of its own.</summary>
public sealed class OnlineMatchTests
{
    [Fact]
    public async Task A_stranger_is_sent_to_the_server_plays_and_is_told_of_its_end()
    {
        await using var office = await OfficeHost.StartAsync(
            new Office("golden", TimeProvider.System),
            new(IPAddress.Loopback, 0),
            "127.0.0.1"
        );
        using var server = new Application(new ApplicationOptions { RandomSeed = 1 });
        using var client = new Application(new ApplicationOptions { RandomSeed = 2 });
        ArcadeServerPackage package;
        using (server.Enter())
        {
            ArcadeOnline.GoBy(office.Address, PinnedKey.Check(() => office.Address));
            var settings = new ServerSettingsData
            {
                TitleId = ArcadeOnline.Title,
                GameMode = ArcadeOnline.GameMode,
                ServerHostRegion = ArcadeOnline.Region,
                TitleSecretKey = "golden",
                ServerIPv4 = "127.0.0.1",
                ServerHostPort = FreePort(),
            };
            package = server
                .Scenes.Active.Add(ArcadeServerPackage.BuildScene(settings, new UdpNetwork()))
                .Require<ArcadeServerPackage>();
        }

        OnlineMatch match;
        using (client.Enter())
        {
            ArcadeOnline.GoBy(office.Address, PinnedKey.Check(() => office.Address));
            match = client.Scenes.Persistent.Add(OnlineMatch.Build("ann")).Require<OnlineMatch>();
        }

        RunUntil(() => match.Guest is { Phase: MatchPhase.Lobby, Seats: [{ Name: "ann" }, ..] });

        using (server.Enter())
        {
            package.End();
        }

        RunUntil(() => package.HasEnded && match.Guest!.Phase == MatchPhase.Gone);
        new Office("golden", TimeProvider.System)
            .Ask("POST", "/v1/Arcade/lobby", null, "silver", "{}")
            .Code.ShouldBe(401);

        void RunUntil(Func<bool> condition)
        {
            for (var start = Stopwatch.GetTimestamp(); !condition(); Thread.Sleep(2))
            {
                Stopwatch.GetElapsedTime(start).ShouldBeLessThan(Machine.Patience);
                server.Step(1 / 60f);
                client.Step(1 / 60f);
            }
        }
    }

    private static ushort FreePort()
    {
        using var probe = new UdpNetwork().Listen(0);
        return (ushort)probe.LocalAddress.Port;
    }
}
