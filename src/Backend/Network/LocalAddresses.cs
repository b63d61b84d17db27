using System.Net;
using System.Net.NetworkInformation;
using System.Net.Sockets;

namespace Backend;

public static class LocalAddresses
{
    /// <summary>This machine's IPv4 addresses on its networks; those that lead to a router first.</summary>
    public static List<IPAddress> Find()
    {
        try
        {
            return
            [
                .. NetworkInterface
                    .GetAllNetworkInterfaces()
                    .Where(adapter => adapter.OperationalStatus != OperationalStatus.Down)
                    .Select(adapter => adapter.GetIPProperties())
                    .OrderBy(network => network.GatewayAddresses.Count == 0)
                    .SelectMany(network => network.UnicastAddresses, (_, own) => own.Address)
                    .Where(address =>
                        address.AddressFamily == AddressFamily.InterNetwork && !IPAddress.IsLoopback(address)
                    ),
            ];
        }
        catch (NetworkInformationException)
        {
            // Sandboxes hide the adapters. The address that the services see is then all there is.
            return [];
        }
    }

    /// <summary>The address of a host name, IPv4 if it has one.</summary>
    internal static async Task<IPAddress> ResolveAsync(string host, CancellationToken cancellation) =>
        (await Dns.GetHostAddressesAsync(host, cancellation).ConfigureAwait(false)).MinBy(address =>
            address.AddressFamily != AddressFamily.InterNetwork
        ) ?? throw new SocketException((int)SocketError.HostNotFound);
}
