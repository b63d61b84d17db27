/*
 * Puts a relay on loopback into each connection a client opens, while a listening host uses the
 * real network directly. One thread receives, stamps and queues the datagrams of both directions,
 * a second sends each on when its delay is over, and the client connects to the relay as if it
 * were the host.
 */
using System.Collections.Concurrent;
using System.Diagnostics;
using System.Net;
using System.Net.Sockets;
using Engine.Net;

namespace Benchmarks;

/// <summary>Real sockets, with a relay between a client and its host that holds every datagram back.</summary>
/// <param name="delay">In each direction.</param>
internal sealed class SlowLine(TimeSpan delay) : INetwork
{
    private readonly UdpNetwork _network = new();
    private volatile bool _isCut;

    /// <summary>From now on it carries nothing, and tells nobody.</summary>
    public void Cut() => _isCut = true;

    public ITransport Listen(int port, string password = "") => _network.Listen(port, password);

    public ITransport Connect(IPEndPoint host, string password = "")
    {
        var relay = new UdpClient(new IPEndPoint(IPAddress.Loopback, 0));
        var held = new BlockingCollection<(long Since, byte[] Datagram, IPEndPoint To)>();
        Spin(() =>
        {
            for (IPEndPoint? from = null, client = null; ; )
            {
                var datagram = relay.Receive(ref from);
                // The host hears of the relay only through what it passes on, so the first sender
                // is the client.
                client ??= from;
                held.Add((Stopwatch.GetTimestamp(), datagram, from.Equals(client) ? host : client));
            }
        });
        Spin(() =>
        {
            foreach (var (since, datagram, to) in held.GetConsumingEnumerable())
            {
                // At a delay of 50 ms, a datagram queued 20 ms ago waits 30 more. A late one waits
                // 0, as a negative time would throw or wait for ever.
                Thread.Sleep(Math.Max(0, (int)Math.Round((delay - Stopwatch.GetElapsedTime(since)).TotalMilliseconds)));
                // Asked after the wait, so that a cut also swallows what was already held.
                if (!_isCut)
                {
                    relay.Send(datagram, to);
                }
            }
        });
        return _network.Connect((IPEndPoint)relay.Client.LocalEndPoint!, password);
    }

    private static void Spin(ThreadStart work) => new Thread(work) { IsBackground = true }.Start();
}
