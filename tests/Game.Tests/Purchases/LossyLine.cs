using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Game.Tests.Purchases;

/// <summary>A line to the services that breaks after they have served some calls, and before their answers arrive.</summary>
internal sealed class LossyLine : IDisposable
{
    private readonly TcpListener _listener;
    private readonly Uri _services;
    private readonly Func<string, bool> _loses;

    /// <param name="services">Where it leads.</param>
    /// <param name="lostCall">The operation or function.</param>
    /// <param name="losses">How many of its answers get lost.</param>
    public LossyLine(Uri services, string lostCall, int losses = 1)
        : this(services, call => call.Contains(lostCall) && Interlocked.Decrement(ref losses) >= 0) { }

    /// <param name="services">Where it leads.</param>
    /// <param name="loses">Is asked for each part of a call, on any thread, and may take its time.</param>
    public LossyLine(Uri services, Func<string, bool> loses)
    {
        (_services, _loses) = (services, loses);
        _listener = new(IPAddress.Parse(services.Host), 0);
        _listener.Start();
        Address = new UriBuilder(services) { Port = ((IPEndPoint)_listener.LocalEndpoint).Port }.Uri;
        Start(Accept);
    }

    public Uri Address { get; }

    public void Dispose() => _listener.Dispose();

    private static void Start(Action work) =>
        new Thread(() =>
        {
            try
            {
                work();
            }
            catch (Exception exception) when (exception is IOException or SocketException or InvalidOperationException)
            {
                // One of the two ends is gone, or the whole line.
            }
        })
        {
            IsBackground = true,
        }.Start();

    private void Accept()
    {
        while (true)
        {
            var game = _listener.AcceptTcpClient().GetStream();
            var services = new TcpClient(_services.Host, _services.Port).GetStream();
            var isLost = false;
            Start(() => Carry(game, services, part => isLost |= _loses(Encoding.UTF8.GetString(part))));
            Start(() =>
                Carry(
                    services,
                    game,
                    _ =>
                    {
                        if (isLost)
                        {
                            game.Close();
                        }
                    }
                )
            );
        }
    }

    private static void Carry(NetworkStream from, NetworkStream to, Action<byte[]> inspect)
    {
        var buffer = new byte[1 << 16];
        while (from.Read(buffer) is > 0 and var count)
        {
            inspect(buffer[..count]);
            to.Write(buffer, 0, count);
        }

        to.Close();
    }
}
