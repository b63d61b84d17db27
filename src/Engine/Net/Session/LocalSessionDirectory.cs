/*
 * Keeps listings in memory under name and region together, so one name may exist once per region;
 * neither operation waits or looks at its cancellation token.
 */
using System.Collections.Concurrent;
using System.Reactive.Disposables;

namespace Engine.Net;

/// <summary>A directory for the peers of one process.</summary>
public sealed class LocalSessionDirectory : ISessionDirectory
{
    private readonly ConcurrentDictionary<(string Name, string Region), SessionListing> _listings = [];

    /// <summary>
    /// TryAdd checks and adds in one step, so the loser of a race gets a faulted task. The removal
    /// runs at most once, so a repeated Dispose spares a later listing.
    /// </summary>
    public Task<IDisposable> PublishAsync(SessionListing listing, CancellationToken cancellation) =>
        _listings.TryAdd((listing.Name, listing.Region), listing)
            ? Task.FromResult(Disposable.Create(() => _listings.TryRemove((listing.Name, listing.Region), out _)))
            : Task.FromException<IDisposable>(
                new InvalidOperationException($"There is a session '{listing.Name}' in '{listing.Region}' already.")
            );

    public Task<SessionListing?> FindAsync(string name, string region, CancellationToken cancellation) =>
        Task.FromResult(_listings.GetValueOrDefault((name, region)));
}
