/*
 * Times one UDP round trip to a host. The name is resolved first, then a small datagram is sent
 * and the first one to come back stops the clock. A network failure or silence gives null, not an
 * exception.
 */
using System.Diagnostics;
using System.Net;
using System.Net.Sockets;

namespace Backend;

/// <summary>Measures the way to a region's ping server.</summary>
public static class RegionPing
{
    /// <summary>
    /// Also the default of a parameter, so callers compiled elsewhere keep the old number until
    /// they are rebuilt.
    /// </summary>
    public const int StandardPort = 3075;

    /// <summary>One round trip, in real time; null if nothing comes back within <paramref name="patience"/>.</summary>
    public static async Task<TimeSpan?> MeasureAsync(string host, TimeSpan patience, int port = StandardPort)
    {
        // One deadline for the name lookup and the reply together.
        using var deadline = new CancellationTokenSource(patience);
        try
        {
            var server = new IPEndPoint(
                await LocalAddresses.ResolveAsync(host, deadline.Token).ConfigureAwait(false),
                port
            );
            using var socket = new Socket(server.AddressFamily, SocketType.Dgram, ProtocolType.Udp);
            // Sends nothing for UDP; it fixes the peer, so that datagrams from other addresses are
            // not taken for the reply.
            socket.Connect(server);
            // Started after the lookup and the connect, so that only the round trip is counted.
            var start = Stopwatch.GetTimestamp();
            socket.Send([0xFF, 0xFF]);
            await socket.ReceiveAsync(new byte[512].AsMemory(), deadline.Token).ConfigureAwait(false);
            return Stopwatch.GetElapsedTime(start);
        }
        catch (Exception silence) when (silence is SocketException or OperationCanceledException)
        {
            // A port outside 0 to 65535 is the caller's mistake, and its
            // ArgumentOutOfRangeException is not caught here.
            return null;
        }
    }
}
