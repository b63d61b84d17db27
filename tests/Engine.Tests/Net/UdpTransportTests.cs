using System.Net;
using System.Net.Sockets;
using Engine.Net;

namespace Engine.Tests.Net;

[CollectionDefinition(nameof(UdpTransportTests), DisableParallelization = true)]
[Collection(nameof(UdpTransportTests))]
public sealed class UdpTransportTests
{
    private readonly UdpNetwork _network = new();

    [Fact]
    public void A_busy_host_keeps_only_a_share_of_a_flood_says_nothing_of_noise_and_hears_the_others()
    {
        var (console, said) = (Console.Out, new StringWriter());
        using var host = _network.Listen(0);
        using var flooder = Join(host, out var fromFlooder);
        using var honest = Join(host, out var fromHonest);
        using var stranger = new UdpClient();
        Console.SetOut(said);
        try
        {
            for (var noise = 0; noise < 32; noise++)
            {
                stranger.Send([(byte)noise], new IPEndPoint(IPAddress.Loopback, host.LocalAddress.Port));
            }

            var packet = new byte[ITransport.MostUnreliableBytes];
            for (var i = 0; i < 2000; i++)
            {
                flooder.Send(fromFlooder, packet, isReliable: true);
            }

            Await(flooder, happening => happening.Kind == TransportEventKind.Disconnected, flooder.Flush);
            honest.Send(fromHonest, "Hello"u8, isReliable: true);
        }
        finally
        {
            Console.SetOut(console);
        }

        var kept = 0;
        Await(
            host,
            happening =>
            {
                kept += happening.Packet.Length;
                return happening.Packet.Span.SequenceEqual("Hello"u8);
            }
        );
        kept.ShouldBeLessThan(600_000);
        said.ToString().ShouldBeEmpty();
    }

    private static TransportEvent Await(
        ITransport transport,
        Func<TransportEvent, bool> isAwaited,
        Action? meanwhile = null
    )
    {
        TransportEvent last = default;
        SpinWait.SpinUntil(HasCome, TimeSpan.FromSeconds(30)).ShouldBeTrue();
        return last;

        bool HasCome()
        {
            meanwhile?.Invoke();
            while (transport.TryReceive(out last))
            {
                if (isAwaited(last))
                {
                    return true;
                }
            }

            return false;
        }
    }

    private ITransport Join(ITransport host, out int connection)
    {
        var client = _network.Connect(host.LocalAddress);
        connection = Await(client, happening => happening.Kind == TransportEventKind.Connected).Connection;
        return client;
    }
}
