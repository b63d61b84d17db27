/*
 * Opens UDP transports, on a given port to listen or on one that the system picks to connect.
 */
using System.Net;

namespace Engine.Net;

/// <summary>The machine's own network.</summary>
public sealed class UdpNetwork : INetwork
{
    public ITransport Listen(int port, string password = "") => new UdpTransport(port, password);

    public ITransport Connect(IPEndPoint host, string password = "")
    {
        var transport = new UdpTransport(0, password: null);
        // Any is no address to send to, so it is taken for this machine.
        transport.Connect(
            host.Address.Equals(IPAddress.Any) ? new IPEndPoint(IPAddress.Loopback, host.Port) : host,
            password
        );
        return transport;
    }
}
