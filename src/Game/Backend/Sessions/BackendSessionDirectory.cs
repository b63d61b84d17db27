using Backend;
using Engine;
using Engine.Net;

namespace RadazUvodarIderezi.Scripts.PlayFab;

/// <summary>The services' session directory, for <see cref="SessionArgs.Directory"/>. The player has to be signed in.</summary>
/// <param name="seatSecret">A host's who expects certain players, of whose <see cref="Backend.SessionModels.SeatKey"/> it is part.</param>
public sealed class BackendSessionDirectory(Application application, byte[]? seatSecret = null) : ISessionDirectory
{
    private readonly SessionDirectoryClient _client = new(application.Backend);

    /// <summary>Is not cancelled half way, since only its result can take the entry back.</summary>
    public Task<IDisposable> PublishAsync(SessionListing listing, CancellationToken cancellation) =>
        _client.PublishAsync(
            listing.Name,
            listing.Region,
            listing.Address.Port,
            listing.HostKey,
            seatSecret,
            trouble =>
                application.MainThread.Post(() =>
                    application.Log.Warning($"The session's listing could not be renewed. {trouble.Message}")
                )
        );

    public async Task<SessionListing?> FindAsync(string name, string region, CancellationToken cancellation) =>
        await _client.FindAsync(name, region, cancellation).ConfigureAwait(false) is var (address, hostKey, seatKey)
            ? new SessionListing(name, region, address, hostKey) { PlayerKey = seatKey }
            : null;
}
