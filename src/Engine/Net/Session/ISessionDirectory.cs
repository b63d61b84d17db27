using System.Net;

namespace Engine.Net;

/// <summary>Where a session is, and the key by which its host proves itself.</summary>
/// <param name="Name">Unique in its region.</param>
/// <param name="Region">May be empty.</param>
/// <param name="Address">A host on a socket knows only its port; the directory fills in the address that it sees.</param>
/// <param name="HostKey">The host's public key. Clients talk to nobody else.</param>
public sealed record SessionListing(string Name, string Region, IPEndPoint Address, byte[] HostKey)
{
    /// <summary>By which the host knows the player who has found it, if the directory vouches for him; 16 bytes.</summary>
    public byte[]? PlayerKey { get; init; }
}

/// <summary>Finds sessions by name and region.</summary>
public interface ISessionDirectory
{
    /// <summary>Lists a session until the result is disposed. Throws if the name is taken.</summary>
    Task<IDisposable> PublishAsync(SessionListing listing, CancellationToken cancellation);

    /// <summary>Null if there is no such session.</summary>
    Task<SessionListing?> FindAsync(string name, string region, CancellationToken cancellation);
}
