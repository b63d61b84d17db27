using System.Net;

namespace Support;

public static class Machine
{
    /// <summary>How long a test waits for other threads, sockets and disks, which a busy machine may hold up.</summary>
    public static TimeSpan Patience { get; } = TimeSpan.FromMinutes(3);

    /// <summary>
    /// An address of this machine on which nobody else listens, for what has a port that is given: another program may have
    /// that port on the usual one. macOS has no more than that.
    /// </summary>
    public static IPAddress UnsharedAddress() =>
        OperatingSystem.IsMacOS()
            ? IPAddress.Loopback
            : new([127, .. Enumerable.Range(0, 3).Select(_ => (byte)Random.Shared.Next(1, 255))]);
}
