using System.Collections.Concurrent;
using Backend;
using Backend.ClientModels;
using BackendData;
using Engine;
using RadazUvodarIderezi.Shared.DataTransferObjects;
using Services;
using Services.Functions;
using Services.Titles;

namespace Support;

/// <summary>
/// The real services on loopback, with the game's title, the accounts in memory and a clock that the test moves.
/// Disposing them fails the test if they logged a failure that it did not take.
/// </summary>
public sealed class TestServices : IDisposable
{
    private static readonly Lazy<EconomyRules> Rules = new(() => new(TitleFiles.Create(TitleContent.StandardId)));

    private readonly ConcurrentQueue<string> _failures = [];
    private readonly TestTime _time = new();
    private readonly ServicesOptions _options;

    /// <param name="change">Changes the options, such as <c>options with { Functions = … }</c>.</param>
    public TestServices(Func<ServicesOptions, ServicesOptions>? change = null)
    {
        var options = VornakServices.Options(dataFolder: null) with
        {
            Time = _time,
            PingPort = null,
            LogFailure = (what, cause) => _failures.Enqueue($"{what} {cause}"),
        };
        _options = change?.Invoke(options) ?? options;
        Host = Start(_options);
    }

    public ServicesHost Host { get; private set; }
    public Uri Address => Host.Address;

    /// <summary>The services' clock, in UTC. It starts at the real time and stands still. Setting it makes nobody older.</summary>
    public DateTime Now
    {
        get => _time.Now;
        set => _time.Now = value;
    }

    public void Pass(TimeSpan time)
    {
        _time.Passed += time;
        Now += time;
    }

    /// <summary>Ends them and starts them again at the same address, with the accounts if those are in a file.</summary>
    public void Restart()
    {
        Host.Dispose();
        Host = Start(_options with { EndPoint = new(_options.EndPoint.Address, Address.Port) });
    }

    /// <summary>Points an application at these services, as the program and the runtime configuration would.</summary>
    public BackendConnection Serve(Application application) => Aim(BackendConnection.Of(application.MainThread));

    /// <summary>A connection that is not signed in.</summary>
    public BackendConnection Connect() => Aim(new BackendConnection());

    /// <summary>A guest who needs no application; the same device is the same account again.</summary>
    public TestPlayer SignIn(string? device = null)
    {
        var connection = Connect();
        var request = new LoginWithAndroidDeviceIDRequest
        {
            AndroidDeviceId = (device ?? Guid.NewGuid().ToString()).PadRight(16, '-'),
            CreateAccount = true,
        };
        return new TestPlayer(this, connection, connection.CallAsync(request).GetAwaiter().GetResult());
    }

    /// <summary>Reads or changes an account from inside the services, by its master or entity id.</summary>
    public T Inside<T>(string playerId, Func<Call, T> errand) =>
        Host.RunAsAsync(playerId, errand).WaitAsync(Machine.Patience).GetAwaiter().GetResult();

    /// <summary>Gives an account items and money.</summary>
    public void Grant(string playerId, params IEnumerable<(string Id, int Count)> items) =>
        AsOperator(playerId, player => player.GrantAsOperator(GiftOf(items)));

    /// <summary>Sends an account a letter with a gift.</summary>
    public void Send(string playerId, string title, string message, params IEnumerable<(string Id, int Count)> items) =>
        AsOperator(
            playerId,
            player =>
                player.GrantMessageInboxReward(
                    new()
                    {
                        Title = title,
                        Message = message,
                        GrantItemsRequest = GiftOf(items),
                    }
                )
        );

    /// <summary>The body of the last such analytics event that the player's game has written, as JSON.</summary>
    public string? LastEventOf(string playerId, string name) =>
        Inside(
            playerId,
            call =>
                call.Sql.Text(
                    $"SELECT body FROM events WHERE account = {call.Player.Key} AND name = {name} ORDER BY id DESC"
                )
        );

    /// <summary>Loses the player's searches for a match, as happens an hour after they have ended.</summary>
    public void ForgetSearchesOf(string playerId) =>
        Inside(
            playerId,
            call =>
                call.Sql.Run(
                    $"DELETE FROM tickets WHERE id IN (SELECT ticket FROM ticket_members WHERE account = {call.Player.Key})"
                )
        );

    /// <summary>The failures logged so far, which thereby count as expected.</summary>
    public List<string> TakeFailures()
    {
        var failures = _failures.ToList();
        _failures.Clear();
        return failures;
    }

    public void Dispose()
    {
        Host.Dispose();
        if (TakeFailures() is [_, ..] failures)
        {
            throw new InvalidOperationException($"The services failed:\n{string.Join('\n', failures)}");
        }
    }

    private static GrantItemsRequest GiftOf(IEnumerable<(string Id, int Count)> items) =>
        new() { Entries = [.. items.Select(item => new GrantItemsRequestEntry(item.Id, item.Count))] };

    private static ServicesHost Start(ServicesOptions options)
    {
        var host = ServicesHost.Start(options);
        try
        {
            host.Ready.WaitAsync(Machine.Patience).GetAwaiter().GetResult();
            return host;
        }
        catch
        {
            host.Dispose();
            throw;
        }
    }

    private void AsOperator<T>(string playerId, Func<PlayerEconomy, T> errand) =>
        Inside(playerId, call => errand(new PlayerEconomy(new AccountRecords(call.Player), Rules.Value, new(), Now)));

    private BackendConnection Aim(BackendConnection connection)
    {
        (connection.Address, connection.TitleId) = (Address, TitleContent.StandardId);
        return connection;
    }

    private sealed class TestTime : TimeProvider
    {
        public DateTime Now { get; set; } = DateTime.UtcNow;
        public TimeSpan Passed { get; set; }

        public override long TimestampFrequency => TimeSpan.TicksPerSecond;

        public override DateTimeOffset GetUtcNow() => Now;

        public override long GetTimestamp() => Passed.Ticks;
    }
}
