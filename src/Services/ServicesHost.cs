using System.Net;
using System.Net.Sockets;
using System.Security.Cryptography.X509Certificates;
using Engine.Files;
using Services.Chat;
using Services.Http;
using Services.Matchmaking;
using Services.Storage;
using Services.Titles;

namespace Services;

/// <summary>The running services: backend, chat, matchmaking, session directory and region pings.</summary>
public sealed class ServicesHost : IAsyncDisposable, IDisposable
{
    private readonly CancellationTokenSource _closing = new();
    private readonly IDisposable? _claim;
    private readonly X509Certificate2? _certificate;
    private readonly Socket _listener;
    private readonly ChatEndpoint _chat;
    private Database? _database;
    private Site? _site;
    private WebServer? _server;
    private PingResponder? _pings;
    private int _isDisposed;

    private ServicesHost(ServicesOptions options)
    {
        _claim = options.DatabaseFile is { } file
            ? DataFolder.Claim(Path.GetDirectoryName(Path.GetFullPath(file))!)
            : null;
        try
        {
            _certificate = options.Encrypts
                ? OwnCertificate.Open(Path.ChangeExtension(options.DatabaseFile, "pfx"))
                : null;
            _listener = WebServer.Listen(options.EndPoint);
        }
        catch
        {
            _claim?.Dispose();
            throw;
        }

        var bound = (IPEndPoint)_listener.LocalEndPoint!;
        var listensEverywhere = bound.Address.Equals(IPAddress.Any) || bound.Address.Equals(IPAddress.IPv6Any);
        var own = listensEverywhere ? new IPEndPoint(IPAddress.Loopback, bound.Port) : bound;
        Address = new(
            _certificate is null ? $"http://{own}/" : $"https://{own}/#{PinnedKey.FingerprintOf(_certificate)}"
        );
        _chat = new ChatEndpoint(options);
        Ready = Task.Run(() => OpenAsync(options));
    }

    /// <summary>Where this machine reaches the services. Requests that come before they are ready wait.</summary>
    public Uri Address { get; }

    /// <summary>Ends when requests are being answered, or with the reason why they never will be.</summary>
    public Task Ready { get; }

    /// <summary>Takes the port and the database at once, and does all that is slow in the background.</summary>
    /// <exception cref="ServicesException">Another program has the port.</exception>
    /// <exception cref="DataFolderException">Another program has the database, or its folder cannot be written to.</exception>
    public static ServicesHost Start(ServicesOptions options) => new(options);

    /// <summary>Runs an operator's errand as a call of the player with this master or entity id.</summary>
    public async Task<T> RunAsAsync<T>(string playerId, Func<Call, T> errand)
    {
        await Ready.ConfigureAwait(false);
        return await _site!
            .RunAsync(
                new Origin(IPAddress.Loopback, Address),
                call =>
                {
                    call.Player = call.Accounts.Get(playerId);
                    return errand(call);
                }
            )
            .ConfigureAwait(false);
    }

    public void Dispose() => Task.Run(() => DisposeAsync().AsTask()).GetAwaiter().GetResult();

    /// <summary>Lets the calls that are under way finish, then closes the database.</summary>
    public async ValueTask DisposeAsync()
    {
        if (Interlocked.Exchange(ref _isDisposed, 1) == 1)
        {
            return;
        }

        await _closing.CancelAsync().ConfigureAwait(false);
        await Ready.ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing);
        _pings?.Dispose();
        _chat.Close();
        if (_server is not null)
        {
            await _server.StopAsync().ConfigureAwait(false);
        }

        _chat.Dispose();
        _listener.Dispose();
        _certificate?.Dispose();
        _database?.Dispose();
        _claim?.Dispose();
    }

    private async Task OpenAsync(ServicesOptions options)
    {
        // The three slow things do not need each other, so they load side by side.
        var database = Task.Run(async () => _database = await OpenDatabaseAsync(options));
        var router = Task.Run(async () =>
        {
            var title = await ServedTitle.OpenAsync(options);
            return new Router(_site = new Site(options, await database, title, _chat.Rooms), _chat);
        });
        try
        {
            _pings = PingResponder.TryStart(options);
            _server = new WebServer(
                _listener,
                async context => await (await router).AnswerAsync(context),
                _certificate,
                options.LimitsRates
            );
            await _server.StartAsync();
        }
        finally
        {
            await ((Task)database).ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing);
        }

        await router;
    }

    private async Task<Database> OpenDatabaseAsync(ServicesOptions options)
    {
        try
        {
            return new Database(options.DatabaseFile, options.LogFailure);
        }
        catch (DamagedAccountsException damage)
        {
            var copy = new SpareCopy(options.DatabaseFile!);
            if (!await options.MayRestore(copy.FindTime()).WaitAsync(_closing.Token))
            {
                throw new ServicesException(
                    $"The accounts cannot be opened, and are left as they are. {damage.Message}",
                    damage
                );
            }

            copy.Restore();
            return new Database(options.DatabaseFile, options.LogFailure);
        }
    }
}
