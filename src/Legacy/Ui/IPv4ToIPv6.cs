using System.Net;
using System.Net.Sockets;

namespace Legacy.Ui;

/// <summary>For platforms that reach older addresses by newer ones only. Elsewhere there is nothing to turn.</summary>
public static class IPv4ToIPv6
{
    /// <summary>The address that leads to an older one, or else the one that stands for any.</summary>
    public static IPAddress GetIPv64(string inAddress) =>
        IPAddress.TryParse(inAddress, out var older)
        && older.AddressFamily == AddressFamily.InterNetwork
        && IPAddress.TryParse(getIPv6(inAddress), out var newer)
        && newer.AddressFamily == AddressFamily.InterNetworkV6
            ? newer
            : IPAddress.Any;

    public static string getIPv6(string inHost) => inHost;
}
