using System.Net;

namespace Engine.Net;

/// <summary>The machine's own network.</summary>
public sealed class UdpNetwork : INetwork
{
    public ITransport Listen(int port) => new UdpTransport(port, acceptsClients: true);

    public ITransport Connect(IPEndPoint host)
    {
        var transport = new UdpTransport(0, acceptsClients: false);
        transport.Connect(host.Address.Equals(IPAddress.Any) ? new IPEndPoint(IPAddress.Loopback, host.Port) : host);
        return transport;
    }
}
