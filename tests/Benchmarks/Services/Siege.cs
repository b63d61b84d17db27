/*
 * Measures how one ordinary player is served while the services are under growing load, all over
 * loopback addresses. RunAsync first measures the player alone, then adds a crowd that waits for
 * matches, then lets a single address send costly presets, profile requests and uploads, and at
 * last opens thousands of silent connections. MeasureAsync runs one such load beside the player's
 * calls and prints latencies, the number waiting and the growth on disk. The crowd stays through
 * all later phases, until _end is cancelled.
 */
using System.Diagnostics;
using System.Net;
using System.Net.Sockets;
using System.Reflection;
using Backend.Chat;
using Backend.ClientModels;
using Backend.DataModels;
using Backend.MultiplayerModels;
using Backend.ProfilesModels;
using BackendData;
using RadazUvodarIderezi.Shared.Serialization;
using Support;

namespace Benchmarks;

/// <summary>
/// What the calls of a player in the menus take while a thousand others wait for matches in crews of three, and one address
/// does its worst. Everything stays on this machine, and ends after some seconds.
/// </summary>
internal sealed class Siege : IDisposable
{
    private const int Crews = 333;
    /// <summary>
    /// Twelve crews of three put 36 players behind each address, which spreads the crowd over 28
    /// addresses.
    /// </summary>
    private const int CrewsOfAnAddress = 12;

    /// <summary>
    /// The length of each phase, not of the whole run.
    /// </summary>
    private static readonly TimeSpan Duration = TimeSpan.FromSeconds(8);
    private static readonly IPAddress Enemy = IPAddress.Parse("127.0.0.2");

    private readonly TemporaryFolder _folder = new();
    private readonly TestServices _services;
    private readonly CancellationTokenSource _end = new();
    /// <summary>
    /// Players now asking after a ticket. Many tasks change it at once, hence the Interlocked
    /// calls.
    /// </summary>
    private int _waiting;

    /// <summary>
    /// Port 0 lets the system pick a free one, which Address then reports. The rate limits are
    /// switched on, as the phases are meant to meet them.
    /// </summary>
    private Siege() =>
        _services = new TestServices(options =>
            options with
            {
                DatabaseFile = _folder["services.db"],
                EndPoint = new(IPAddress.Any, 0),
                LimitsRates = true,
                MatchFillTime = null,
                Time = TimeProvider.System,
                TrustsMatches = false,
            }
        );

    private Uri Address => _services.Address;

    /// <summary>
    /// Counts every file directly in the folder, so also any that the database keeps beside its
    /// main one.
    /// </summary>
    private long BytesOnDisk => Directory.GetFiles(_folder.Path).Sum(file => new FileInfo(file).Length);

    public static void Run()
    {
        using var siege = new Siege();
        siege.RunAsync().GetAwaiter().GetResult();
    }

    public void Dispose()
    {
        // Stops the crews even when RunAsync has thrown; after a normal run the token is already
        // cancelled and this does nothing. The folder goes after the services, which have their
        // database in it.
        _end.Cancel();
        _services.Dispose();
        _folder.Dispose();
        _end.Dispose();
    }

    private async Task RunAsync()
    {
        // Crews set out at once when nobody else is there who could join them.
        var somebody = _services.SignIn();
        // Remains connected until RunAsync ends, so that somebody is there in every phase.
        using var chat = new ChatClient(somebody.Connection, DispatchProxy.Create<IChatListener, Silence>());
        chat.Connect(
            somebody
                .Call(new GetChatAuthenticationTokenRequest { ChatApplicationId = "vornak-chat" })
                .ChatAuthenticationToken!
        );
        // Comes from an address that neither the crews nor the enemy use, so limits per address do
        // not lump the player together with them.
        var player = await Stranger.SignInAsync(Address, IPAddress.Loopback);
        await MeasureAsync("alone", player, () => Task.CompletedTask);

        var crowd = await Task.WhenAll(Enumerable.Range(0, Crews).Select(GatherAsync));
        // Not awaited here: these tasks run until _end is cancelled.
        var waiting = Task.WhenAll(crowd.Select(WaitForMatchesAsync));
        await MeasureAsync("crowd", player, () => Task.CompletedTask);

        var enemies = new List<Stranger>();
        for (var account = 0; account < 20; account++)
        {
            enemies.Add(await Stranger.SignInAsync(Address, Enemy));
        }

        await MeasureAsync("presets", player, () => RepeatAsync(enemies, enemy => enemy.CallAsync(WrongPresets())));
        // Twenty accounts with 120,000 characters each hold 2.4 million in all, stored before the
        // next phase asks for all twenty profiles in every call.
        foreach (var enemy in enemies)
        {
            await enemy.CallAsync(Store("Ballast", new string('x', 120_000)));
        }

        var profiles = new GetEntityProfilesRequest
        {
            Entities = [.. enemies.Select(enemy => new Backend.ProfilesModels.EntityKey { Id = enemy.EntityId })],
        };
        await MeasureAsync("profiles", player, () => RepeatAsync(enemies, enemy => enemy.CallAsync(profiles)));
        await MeasureAsync("uploads", player, () => RepeatAsync(enemies, UploadAsync));
        await MeasureAsync("connections", player, OpenConnectionsAsync);
        // Has to precede the await, since the crews leave their loops only when the token is
        // cancelled.
        await _end.CancelAsync();
        await waiting;
        enemies.ForEach(enemy => enemy.Dispose());
    }

    private async Task MeasureAsync(string attack, Stranger player, Func<Task> attackAsync)
    {
        var (clock, before) = (Stopwatch.StartNew(), BytesOnDisk);
        // Started on the thread pool, so that preparing the load does not hold up the player's
        // calls.
        var attacking = Task.Run(attackAsync);
        // Lets the load build up first. The clock is already running, so about 7.5 of the 8
        // seconds are sampled.
        await Task.Delay(500);
        var (calls, connections) = (new List<double>(), new List<double>());
        while (clock.Elapsed < Duration)
        {
            // Both kinds of call go into one list, so the median and the worst are taken over the
            // two together.
            calls.Add(await TimeAsync(() => player.CallAsync(new GetUserInventoryRequest())));
            calls.Add(await TimeAsync(() => player.CallAsync(new GetObjectsRequest { EscapeObject = true })));
            connections.Add(await TimeAsync(ConnectAsync));
            await Task.Delay(20);
        }

        // Lets the load finish before the disk is measured and the next phase starts, and passes
        // on its errors.
        await attacking;
        Figures.Print($"services_besieged_{attack}_waiting", _waiting, "players");
        Figures.Print($"services_besieged_{attack}_median", calls.Order().ElementAt(calls.Count / 2), "ms");
        Figures.Print($"services_besieged_{attack}_worst", calls.Max(), "ms");
        Figures.Print($"services_besieged_{attack}_new_connection_worst", connections.Max(), "ms");
        // Growth over the whole phase, including what the crowd wrote meanwhile.
        Figures.Print($"services_besieged_{attack}_disk", (BytesOnDisk - before) / 1e6, "MB");
    }

    private static async Task<double> TimeAsync(Func<Task> act)
    {
        var start = Stopwatch.GetTimestamp();
        await act();
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }

    /// <summary>From an address that has no connection yet to the first byte of an answer.</summary>
    private async Task ConnectAsync()
    {
        using var socket = await Stranger.ConnectAsync(IPAddress.Parse("127.0.0.3"), Address.Port);
        await socket.SendAsync("GET /nothing HTTP/1.1\r\nHost: services\r\n\r\n"u8.ToArray());
        // Any answer will do, even an error for the unknown path. Zero bytes mean that the other
        // side closed the connection, which ends the run.
        if (await socket.ReceiveAsync(new byte[64]) == 0)
        {
            throw new InvalidOperationException("A newcomer was hung up on.");
        }
    }

    /// <summary>As many at once as one address may have, again and again.</summary>
    private static Task RepeatAsync(List<Stranger> enemies, Func<Stranger, Task> act)
    {
        var clock = Stopwatch.StartNew();
        // A hundred loops share the accounts by remainder: with twenty, loops 3, 23, 43, 63 and 83
        // all act for account 3. Time is checked only between acts, so the last ones run past the
        // end.
        return Task.WhenAll(
            Enumerable
                .Range(0, 100)
                .Select(async number =>
                {
                    while (clock.Elapsed < Duration)
                    {
                        await act(enemies[number % enemies.Count]);
                    }
                })
        );
    }

    private static SetObjectsRequest Store(string name, string text) =>
        new() { Objects = [new() { ObjectName = name, EscapedDataObject = text }] };

    private static SetObjectsRequest WrongPresets()
    {
        // 199 slots with a different number each, from 4095 to 4293, so that no two entries are
        // alike.
        var slots = Enumerable
            .Range(0, 199)
            .Select(slot => $$"""{ "Slot{{slot}}": { "Id": "Tavrin", "Skills": { "Blocks": [{{4095 + slot}}] } } }""");
        return Store(
            "LoadoutPresetsModel",
            GzipUtils.ZipToBase64JsonString($$"""{ "Presets": [{{string.Join(',', slots)}}] }""")
        );
    }

    private async Task UploadAsync(Stranger enemy)
    {
        var names = Enumerable.Range(0, 16).Select(number => $"File{number}").ToList();
        var begun = await enemy.CallAsync(new InitiateFileUploadsRequest { FileNames = names });
        // An answer without upload details counts as an empty list: nothing is sent, and the round
        // goes on to its last call.
        foreach (var upload in begun["data"]?["UploadDetails"] ?? new Newtonsoft.Json.Linq.JArray())
        {
            // Sixteen files of a million characters make 16 million a round, under the same names
            // each time.
            await enemy.UploadAsync($"{upload["UploadUrl"]}", new string('x', 1_000_000));
        }

        await enemy.CallAsync(new FinalizeFileUploadsRequest { FileNames = names });
    }

    /// <summary>From eighteen addresses as many as each may have, which say nothing.</summary>
    private async Task OpenConnectionsAsync()
    {
        var sockets = new List<Socket>();
        try
        {
            foreach (var address in Enumerable.Range(10, 18))
            {
                for (var number = 0; number < 256; number++)
                {
                    sockets.Add(await Stranger.ConnectAsync(IPAddress.Parse($"127.0.0.{address}"), Address.Port));
                }
            }

            // Held for the full duration once all are open, so this phase takes longer than the
            // others.
            await Task.Delay(Duration);
        }
        finally
        {
            // Closes whatever was opened, also when a later connection fails.
            sockets.ForEach(socket => socket.Dispose());
        }
    }

    private async Task<Stranger[]> GatherAsync(int number)
    {
        var address = IPAddress.Parse($"127.0.1.{1 + number / CrewsOfAnAddress}");
        return [.. await Task.WhenAll(Enumerable.Range(0, 3).Select(_ => Stranger.SignInAsync(Address, address)))];
    }

    /// <summary>As the game does: all join the leader's ticket, ask after it every eight seconds, and begin anew.</summary>
    private async Task WaitForMatchesAsync(Stranger[] crew)
    {
        var queue = Queues.All.First(queue => queue.IsHeist).Name;
        var attributes = new MatchmakingPlayerAttributes { EscapedDataObject = """{"Difficulty":"Easy"}""" };
        while (!_end.IsCancellationRequested)
        {
            // Awaited before the others join, because they need the ticket's id from the answer.
            var created = await crew[0]
                .CallAsync(
                    new CreateMatchmakingTicketRequest
                    {
                        QueueName = queue,
                        GiveUpAfterSeconds = 45,
                        Creator = new() { Attributes = attributes },
                        MembersToMatchWith =
                        [
                            .. crew[1..]
                                .Select(member => new Backend.MultiplayerModels.EntityKey { Id = member.EntityId }),
                        ],
                    }
                );
            var ticket = $"{created["data"]?["TicketId"]}";
            await Task.WhenAll(
                crew[1..]
                    .Select(member =>
                        member.CallAsync(
                            new JoinMatchmakingTicketRequest
                            {
                                QueueName = queue,
                                TicketId = ticket,
                                Member = new() { Attributes = attributes },
                            }
                        )
                    )
            );
            // A new ticket is made only after all three have stopped asking after this one.
            await Task.WhenAll(crew.Select(member => AskAsync(member, queue, ticket)));
        }

        Array.ForEach(crew, member => member.Dispose());
    }

    private async Task AskAsync(Stranger member, string queue, string ticket)
    {
        Interlocked.Increment(ref _waiting);
        while (!_end.IsCancellationRequested)
        {
            var answer = await member.CallAsync(
                new GetMatchmakingTicketRequest { QueueName = queue, TicketId = ticket }
            );
            // Any other status ends the wait, whether a match was found or the ticket was given
            // up.
            if ($"{answer["data"]?["Status"]}" is not ("WaitingForPlayers" or "WaitingForMatch"))
            {
                break;
            }

            // The empty continuation swallows the cancellation, so the loop ends by its own
            // condition and the player is still taken off the count.
            await Task.Delay(TimeSpan.FromSeconds(8), _end.Token).ContinueWith(_ => { }, TaskScheduler.Default);
        }

        Interlocked.Decrement(ref _waiting);
    }

    /// <summary>Hears nothing.</summary>
    public class Silence : DispatchProxy
    {
        /// <summary>
        /// Every call on the chat listener ends up here, so its methods need not be written out one
        /// by one.
        /// </summary>
        protected override object? Invoke(MethodInfo? targetMethod, object?[]? args) => null;
    }
}
