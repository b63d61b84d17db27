using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Game.Tests.Purchases;

/// <summary>A line to the services that breaks after they have served a chosen call, and before its answer arrives.</summary>
internal sealed class LossyLine : IDisposable
{
    private readonly TcpListener _listener = new(IPAddress.Loopback, 0);
    private readonly int _servicesPort;
    private readonly string _lostCall;
    private int _losses;

    /// <param name="services">Where it leads.</param>
    /// <param name="lostCall">The operation or function.</param>
    /// <param name="losses">How many of its answers get lost.</param>
    public LossyLine(Uri services, string lostCall, int losses = 1)
    {
        (_servicesPort, _lostCall, _losses) = (services.Port, lostCall, losses);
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
            var services = new TcpClient("127.0.0.1", _servicesPort).GetStream();
            var isLost = false;
            Start(() =>
                Carry(
                    game,
                    services,
                    part =>
                        isLost |=
                            Encoding.UTF8.GetString(part).Contains(_lostCall) && Interlocked.Decrement(ref _losses) >= 0
                )
            );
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
