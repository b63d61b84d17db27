using System.Diagnostics;
using System.Net;
using Backend.SessionModels;

namespace Backend;

/// <summary>Lists and finds game sessions in the services' directory, as the player who is signed in.</summary>
public sealed class SessionDirectoryClient(BackendConnection connection)
{
    /// <summary>How long an entry lasts after its host was last heard of.</summary>
    public static readonly TimeSpan EntryLifetime = TimeSpan.FromSeconds(60);

    /// <summary>How long they are asked again when no answer comes.</summary>
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(20);

    /// <summary>After the second failure, and longer after each other.</summary>
    private static readonly TimeSpan Pause = TimeSpan.FromSeconds(0.25);

    /// <summary>Lists a session, and keeps it listed until the result is disposed.</summary>
    /// <param name="name">Unique in its region.</param>
    /// <param name="region">May be empty.</param>
    /// <param name="port">The host's UDP port.</param>
    /// <param name="hostKey">The public key by which the host proves itself.</param>
    /// <param name="seatSecret">From which the services make each player's <see cref="SeatKey"/>; null if anybody may come.</param>
    /// <param name="onTrouble">Told, on any thread, when a renewal fails; the next one is tried all the same.</param>
    /// <exception cref="CallFailedException">The name is another player's, or the services do not answer.</exception>
    public async Task<IDisposable> PublishAsync(
        string name,
        string region,
        int port,
        byte[] hostKey,
        byte[]? seatSecret,
        Action<Exception> onTrouble
    )
    {
        var request = new PublishSessionRequest
        {
            Name = name,
            Region = region,
            Port = port,
            HostKey = hostKey,
            SeatSecret = seatSecret,
            LocalAddresses = [.. LocalAddresses.Find().Take(8).Select(address => address.ToString())],
        };
        await AskAsync(request, default).ConfigureAwait(false);
        var renewals = new PeriodicTimer(EntryLifetime / 4);
        _ = KeepListedAsync(request, renewals, onTrouble);
        return renewals;
    }

    /// <summary>Null if there is no such session.</summary>
    public async Task<(IPEndPoint Address, byte[] HostKey, byte[]? SeatKey)?> FindAsync(
        string name,
        string region,
        CancellationToken cancellation
    )
    {
        var found = await AskAsync(new FindSessionRequest { Name = name, Region = region }, cancellation)
            .ConfigureAwait(false);
        return found.Host is { Addresses: [var likeliest, ..], HostKey: { } key } host
            ? (
                new IPEndPoint(
                    await LocalAddresses.ResolveAsync(likeliest, cancellation).ConfigureAwait(false),
                    host.Port
                ),
                key,
                host.SeatKey
            )
            : null;
    }

    /// <summary>For what does no harm when it is done twice: one lost answer must not end a whole crew's match.</summary>
    private async Task<TResult> AskAsync<TResult>(IRequest<TResult> request, CancellationToken cancellation)
        where TResult : class
    {
        var start = Stopwatch.GetTimestamp();
        for (var failures = 0; ; await Task.Delay(failures++ * Pause, cancellation).ConfigureAwait(false))
        {
            try
            {
                return await connection.CallAsync(request).WaitAsync(cancellation).ConfigureAwait(false);
            }
            catch (CallFailedException silence)
                when (silence.Error.Error == PlayFabErrorCode.ConnectionError
                    && Stopwatch.GetElapsedTime(start) < Patience
                ) { }
        }
    }

    private async Task KeepListedAsync(
        PublishSessionRequest request,
        PeriodicTimer renewals,
        Action<Exception> onTrouble
    )
    {
        while (await renewals.WaitForNextTickAsync().ConfigureAwait(false))
        {
            await TryAsync(request, onTrouble).ConfigureAwait(false);
        }

        // An entry that cannot be withdrawn expires by itself.
        await TryAsync(new WithdrawSessionRequest { Name = request.Name, Region = request.Region }, null)
            .ConfigureAwait(false);
    }

    private async Task TryAsync(IRequest<EmptyResult> request, Action<Exception>? onTrouble)
    {
        try
        {
            await connection.CallAsync(request).ConfigureAwait(false);
        }
        catch (Exception trouble) when (trouble is CallFailedException or PlayFabException)
        {
            onTrouble?.Invoke(trouble);
        }
    }
}
