/*
 * Tests the UDP transport over real loopback sockets against floods, noise and one address that
 * asks for many places. Plain UdpClients play the strangers, while honest peers connect through
 * the same UdpNetwork as the host. Join opens a connection, and Await polls a transport for its
 * events until the awaited one comes or patience runs out. The sockets run in real time, so no
 * game has to be stepped.
 */
using System.Net;
using System.Net.Sockets;
using Engine.Net;

namespace Engine.Tests.Net;

/// <summary>
/// The tests replace Console.Out and count the allocated bytes of the whole process, so tests
/// running at the same time would spoil the results.
/// </summary>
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
            // The host's events are not read during the flood, so whatever it keeps piles up.
            for (var i = 0; i < 2000; i++)
            {
                flooder.Send(fromFlooder, packet, isReliable: true);
            }

            // The flooder itself must learn that it has been cut off. Flush runs on each poll, so
            // that its packets go on leaving.
            Await(flooder, happening => happening.Kind == TransportEventKind.Disconnected, flooder.Flush);
            honest.Send(fromHonest, "Hello"u8, isReliable: true);
        }
        finally
        {
            // Console.Out belongs to the whole process and must come back even if the wait above
            // fails.
            Console.SetOut(console);
        }

        var kept = 0;
        // Adds up all that the host has kept until "Hello" comes, which must still get through
        // behind the flood.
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

    [Fact]
    public void One_address_cannot_take_all_the_places()
    {
        using var host = _network.Listen(0);
        // The strangers send from a second loopback address and the honest client from another, so
        // a limit for each address can tell them apart.
        var (address, greeting) = (IPAddress.Parse("127.0.0.2"), Greeting());
        var strangers = Enumerable.Range(0, 100).Select(_ => new UdpClient(new IPEndPoint(address, 0))).ToList();
        strangers.ForEach(stranger => stranger.Send(greeting, "127.0.0.1", host.LocalAddress.Port));
        // Waits until a stranger has really got in, so that the honest client comes to a host that
        // is already under siege.
        Await(host, happening => happening.Kind == TransportEventKind.Connected);

        using var honest = _network.Connect(host.LocalAddress);

        // Accepts whatever event comes first, so a refusal before the connection would fail the
        // test.
        Await(honest, happening => true).Kind.ShouldBe(TransportEventKind.Connected);
        strangers.ForEach(stranger => stranger.Dispose());
    }

    [Fact]
    public void Noise_from_strangers_is_dropped_before_anything_is_made_of_it()
    {
        const int datagrams = 20_000;
        using var host = _network.Listen(0);
        using var stranger = new UdpClient();
        stranger.Connect(IPAddress.Loopback, host.LocalAddress.Port);
        var noise = new byte[1000];
        // Sent before the count begins, so that what is allocated once at the first datagram is
        // left out.
        stranger.Send(noise);

        // Counts all threads, the sender's included. The limit of 150 bytes is far below the 1000
        // of a datagram, so copying each one would break it.
        var before = GC.GetTotalAllocatedBytes(precise: true);
        for (var sent = 0; sent < datagrams; sent++)
        {
            stranger.Send(noise);
        }

        (GC.GetTotalAllocatedBytes(precise: true) - before).ShouldBeLessThan(150 * datagrams);
    }

    /// <summary>The first packet of a client, which serves any other as well.</summary>
    private byte[] Greeting()
    {
        // A bare socket takes the host's place and catches the first datagram that the client
        // sends.
        using var listener = new UdpClient(new IPEndPoint(IPAddress.Loopback, 0));
        using var client = _network.Connect((IPEndPoint)listener.Client.LocalEndPoint!);
        var anyone = new IPEndPoint(IPAddress.Any, 0);
        return listener.Receive(ref anyone);
    }

    /// <summary>
    /// Drops the events that come before the awaited one and leaves later ones in the transport for
    /// the next call. The optional action runs before each poll.
    /// </summary>
    private static TransportEvent Await(
        ITransport transport,
        Func<TransportEvent, bool> isAwaited,
        Action? meanwhile = null
    )
    {
        TransportEvent last = default;
        SpinWait.SpinUntil(HasCome, Machine.Patience).ShouldBeTrue();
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

    /// <summary>
    /// Returns the number by which the client knows its connection, which Send needs. The host's
    /// events are not read meanwhile, so they are still waiting for the test.
    /// </summary>
    private ITransport Join(ITransport host, out int connection)
    {
        var client = _network.Connect(host.LocalAddress);
        connection = Await(client, happening => happening.Kind == TransportEventKind.Connected).Connection;
        return client;
    }
}
