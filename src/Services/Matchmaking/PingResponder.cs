using System.Net;
using System.Net.Sockets;

namespace Services.Matchmaking;

/// <summary>Answers region pings. The port is fixed, so all services on a machine share it and any of them answers.</summary>
internal sealed class PingResponder : IDisposable
{
    private readonly Socket _socket;

    private PingResponder(Socket socket)
    {
        _socket = socket;
        _ = AnswerAsync();
    }

    public static PingResponder? TryStart(ServicesOptions options)
    {
        if (options.PingPort is not { } port)
        {
            return null;
        }

        var socket = new Socket(options.EndPoint.AddressFamily, SocketType.Dgram, ProtocolType.Udp);
        try
        {
            socket.SetSocketOption(SocketOptionLevel.Socket, SocketOptionName.ReuseAddress, true);
            socket.Bind(new IPEndPoint(options.EndPoint.Address, port));
            return new PingResponder(socket);
        }
        catch (SocketException cause)
        {
            socket.Dispose();
            options.LogFailure(
                $"Another program has UDP port {port}. Matchmaking works only if that one answers pings.",
                cause
            );
            return null;
        }
    }

    public void Dispose() => _socket.Dispose();

    private async Task AnswerAsync()
    {
        var datagram = new byte[64];
        var anyone = _socket.LocalEndPoint!;
        while (true)
        {
            try
            {
                var received = await _socket.ReceiveFromAsync(datagram, anyone);

                // The answer is no longer than the question, and is no question itself.
                if (received.ReceivedBytes >= 2 && datagram is [0xFF, 0xFF, ..])
                {
                    datagram[0] = datagram[1] = 0;
                    await _socket.SendToAsync(datagram.AsMemory(0, received.ReceivedBytes), received.RemoteEndPoint);
                }
            }
            catch (SocketException)
            {
                // One sender is unreachable or sent too much; the others are still served.
            }
            catch (ObjectDisposedException)
            {
                return;
            }
        }
    }
}
