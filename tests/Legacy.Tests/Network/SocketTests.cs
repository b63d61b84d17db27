/*
 * Lets a guest join a server over UDP on the local machine and steps both applications until the
 * guest has measured a latency, which shows that packets went both ways.
 */
using System.Diagnostics;
using System.Net;
using Engine;
using Engine.Net;
using Legacy.Arcade.Match;

namespace Legacy.Tests.Network;

public sealed class SocketTests
{
    [Fact]
    public void A_guest_is_let_in_over_real_sockets()
    {
        using var test = new TestApplication();
        var server = ArcadeSession.Open(new UdpNetwork());
        using var client = new Application();
        ArcadeGuest guest;
        using (client.Enter())
        {
            guest = ArcadeSession.Join(new UdpNetwork(), new(IPAddress.Loopback, server.Port), "ann", "ticket");
        }

        var start = Stopwatch.GetTimestamp();
        // Real sockets need real time, hence the sleep and a limit by the clock.
        while (guest.Latency == 0)
        {
            Stopwatch.GetElapsedTime(start).ShouldBeLessThan(Machine.Patience);
            Thread.Sleep(1);
            test.Step();
            client.Step(1 / 60f);
        }
    }
}
