using System.Diagnostics;
using System.Text.Json.Nodes;
using Backend;
using Engine.Net;
using Engine.Time;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.Social;
using RadazUvodarIderezi.Shared.Inventory;
using RadazUvodarIderezi.Shared.Progression;

namespace Support;

/// <summary>
/// Whole games that play one match: baked packages, real services and matchmaking, the real launch, and between them a
/// network with a clock of its own. Disposing it fails the test if any of them logged an error that was not taken.
/// </summary>
public sealed class TestMatch : IDisposable
{
    /// <summary>Whatever a match test shows has to hold with other dice too, which VORNAK_TEST_SEED throws.</summary>
    private static readonly int Seed = int.TryParse(
        Environment.GetEnvironmentVariable("VORNAK_TEST_SEED"),
        out var seed
    )
        ? seed
        : 1;

    private static readonly TimeSpan FillTime = TimeSpan.FromSeconds(5);

    private readonly Stack<IDisposable> _belongings = [];
    private readonly List<MatchPlayer> _players = [];
    private readonly TestMatchOptions _options;

    private TestMatch(TestMatchOptions options)
    {
        _options = options;
        var folder = options.StartsInMenus ? Own(new TemporaryFolder()) : null;
        Services = Own(
            new TestServices(usual =>
                usual with
                {
                    EndPoint = new(Machine.UnsharedAddress(), 0),
                    MatchFillTime = FillTime,
                    PingPort = options.StartsInMenus ? RegionPing.StandardPort : null,
                    DatabaseFile = folder?["services.db"],
                }
            )
        );
    }

    public TestServices Services { get; }

    public MemoryNetwork Network { get; } = new();

    public IReadOnlyList<MatchPlayer> Players => _players;

    /// <summary>The first player, whose game is the authority and the thread's current application.</summary>
    public MatchPlayer Host => _players[0];

    /// <summary>The authority's.</summary>
    public MatchMode Mode => Host.Mode;

    /// <summary>Runs until the countdown is over and everybody stands in the level.</summary>
    /// <param name="name">A queue, or the match configuration that it names.</param>
    public static TestMatch Start(string name, int players = 1, TestMatchOptions? options = null) =>
        Gather(name, players, options).OrDispose(match => match.Launch());

    /// <summary>Signs the players in and has them matched; none has launched yet.</summary>
    public static TestMatch Gather(string name, int players = 1, TestMatchOptions? options = null) =>
        new TestMatch(options ?? new()).OrDispose(match => match.FindEachOther(name, players));

    /// <summary>Players who have only just come to their menus, and know nothing of each other.</summary>
    public static TestMatch Meet(int players, TestMatchOptions? options = null) =>
        new TestMatch((options ?? new()) with { StartsInMenus = true }).OrDispose(match =>
        {
            for (var number = 0; number < players; number++)
            {
                match.Boot();
            }
        });

    /// <summary>Counted from 1, which is the host.</summary>
    public MatchPlayer Player(int number) => _players[number - 1];

    /// <summary>One more game, signed in and not launched. The folder of an earlier one is that machine after a restart.</summary>
    public MatchPlayer Boot(string? dataFolder = null) => Boot(dataFolder, isRestart: false);

    /// <summary>The player starts his game anew on the same machine, as he would by himself.</summary>
    public MatchPlayer Restart(MatchPlayer player) => Boot(player.Application.Device.DataFolder, isRestart: true);

    private MatchPlayer Boot(string? dataFolder, bool isRestart)
    {
        var game = Own(
            new TestGame(
                new()
                {
                    Services = Services,
                    DataFolder = dataFolder ?? Own(new TemporaryFolder()).Path,
                    Language = _options.Language,
                }
            )
        );
        var player = new MatchPlayer(this, game, Network.AddLine(_options.Line), _options.StartsInMenus, isRestart);
        if (!isRestart)
        {
            _options.Prepare?.Invoke(player);
        }

        _players.Add(player);
        Own(Host.Application.Enter());
        return player;
    }

    /// <summary>Launches these players, or all, and runs until they stand in the running match.</summary>
    public void Launch(params MatchPlayer[] players)
    {
        players = players is [] ? [.. _players] : players;
        Array.ForEach(players, Align);
        Array.ForEach(players, player => player.BeginLaunch());
        Until(() =>
            Array.Exists(players, player => player.HasFailedToLaunch)
                ? throw new InvalidOperationException($"The launch has failed.\n{Logs()}")
                : Array.TrueForAll(players, player => player.IsPlaying)
        );
        if (!_options.IsCasing)
        {
            Array.ForEach(players, player => player.PutOnMask());
        }
    }

    /// <summary>All districts and difficulties, as to one who has played for months, and money for every contract.</summary>
    public void OpenContracts(MatchPlayer player) =>
        Services.Inside(
            player.Login.PlayFabId,
            call =>
            {
                var track = call
                    .Player.Items.All()
                    .Single(item => item.ItemId == InventoryConfigConstants.PrimaryProgressionTrackId.Value);
                track.CustomData ??= [];
                var state = JsonNode.Parse(track.CustomData.GetValueOrDefault("ProgressionTrack") ?? "{}")!;
                state["Claims"] = new JsonObject { ["Blocks"] = new JsonArray(long.MaxValue, long.MaxValue) };
                track.CustomData["ProgressionTrack"] = state.ToJsonString();
                call.Player.Items.Put(track);
                call.Player.Balances.Add("CA", 100_000);
                return true;
            }
        );

    /// <summary>At full speed; what is loaded from the disk is there at once, while the backend is not waited for.</summary>
    public void Step(int ticks = 1)
    {
        for (var tick = 0; tick < ticks; tick++)
        {
            Advance(TickLoop.Seconds);
            while (_players.Exists(player => player.IsLoading))
            {
                Thread.Yield();
                Receive();
            }
        }
    }

    /// <inheritdoc cref="Step"/>
    public void Pass(float seconds) => Step((int)MathF.Round(seconds * TickLoop.Rate));

    /// <summary>Steps for at most so many seconds of the games' time, which stands while a backend or a disk is waited for.</summary>
    public void Until(Func<bool> condition, float seconds = 150)
    {
        for (var lastTick = Stopwatch.GetTimestamp(); !condition(); )
        {
            if (seconds < 0 || Stopwatch.GetElapsedTime(lastTick) > Machine.Patience)
            {
                throw new TimeoutException($"The match is still waiting.\n{Logs()}");
            }

            if (_players.Exists(player => player.IsWaiting))
            {
                Thread.Sleep(1);
                Receive();
                if (_options.StartsInMenus)
                {
                    // They may ask the backend again and again, each time after a moment of their own.
                    seconds -= Advance(0.001f);
                }
            }
            else
            {
                seconds -= Advance(TickLoop.Seconds);
                lastTick = Stopwatch.GetTimestamp();
                HearFriends();
            }
        }
    }

    /// <summary>Runs until the task is done, and throws what it threw.</summary>
    public void Await(Task task)
    {
        Until(() => task.IsCompleted);
        task.GetAwaiter().GetResult();
    }

    /// <inheritdoc cref="Await(Task)"/>
    public T Await<T>(Task<T> task)
    {
        Await((Task)task);
        return task.Result;
    }

    /// <summary>Disposes it with the match, before all that came earlier.</summary>
    public T Own<T>(T belonging)
        where T : IDisposable
    {
        _belongings.Push(belonging);
        return belonging;
    }

    public void Dispose()
    {
        if (_belongings.TryPop(out var last))
        {
            using var rest = this;
            last.Dispose();
        }
    }

    /// <summary>Contests have one difficulty, and tests play at them all.</summary>
    private static MatchConfig Offering(MatchConfig config, Difficulty difficulty)
    {
        var terms = config.LevelConfigAsset;
        return terms.LevelConfigs.Any(level => level.Difficulty == difficulty)
            ? config
            : config with
            {
                LevelConfigAsset = new()
                {
                    PhaseMusicConfig = terms.PhaseMusicConfig,
                    LevelConfigs = [terms.LevelConfigs[0] with { Difficulty = difficulty }],
                },
            };
    }

    private void FindEachOther(string name, int players)
    {
        var queue = BackendData.Queues.All.FirstOrDefault(each => each.MatchConfigId == name)?.Name ?? name;
        var difficulty = _options.Difficulty ?? QuickMatch.FirstDifficultyOf(queue);
        for (var number = 0; number < players; number++)
        {
            Boot();
        }

        if (!_options.HasBots && BackendData.Queues.Find(queue) is { } found)
        {
            Host.ChangeConfig(
                found.MatchConfigId,
                config => config with { HeroCharacterSpawnMode = HeroCharacterSpawnMode.SpawnOnDemand }
            );
        }

        if (_options.Difficulty is { } asked && BackendData.Queues.Find(queue) is { } contest)
        {
            Host.ChangeConfig(contest.MatchConfigId, config => Offering(config, asked));
        }

        if (players == 1 && !_options.IsOnline)
        {
            Host.Input = Ask(Host, quick => quick.Alone(queue, difficulty));
            return;
        }

        FindEachOther(queue, difficulty);
    }

    /// <summary>Puts all who are there into one match of a queue, which none has launched yet.</summary>
    public void FindEachOther(string queue, Difficulty difficulty = Difficulty.Easy)
    {
        var players = _players.FindAll(static player => player.IsRunning);
        var tickets = players.ConvertAll(player => Ask(player, quick => quick.Enqueue(queue, difficulty)));
        Services.Pass(FillTime);
        foreach (var (player, ticket) in players.Zip(tickets))
        {
            player.Input = Ask(player, quick => quick.AwaitMatch(queue, ticket));
        }
    }

    private T Ask<T>(MatchPlayer player, Func<QuickMatch, Task<T>> question) =>
        Await(player.Do(() => question(player.Global.Resolve<QuickMatch>())));

    private TestMatch OrDispose(Action<TestMatch> step)
    {
        try
        {
            step(this);
            return this;
        }
        catch
        {
            // The failure at hand tells more than the errors that it has left in the logs.
            _players.ForEach(player => player.Game.Frames.TakeErrors());
            Dispose();
            throw;
        }
    }

    /// <summary>
    /// However long the sign-in took, the match begins at the same time of day and with the same dice, so that it is the
    /// same match whenever and wherever the test runs.
    /// </summary>
    private void Align(MatchPlayer player)
    {
        var clock = player.Application.Clock;
        var start = Math.Ceiling(clock.ExactTime / 60) * 60;
        while (start - clock.ExactTime is > 0 and var rest)
        {
            var step = (float)rest;
            player.Application.Step(step > rest ? MathF.BitDecrement(step) : step);
        }

        player.Application.Random.Seed(_options.Seed ?? Seed);
    }

    /// <summary>Lets go on what waited for a disk or the backend, while no frame passes.</summary>
    private void Receive()
    {
        foreach (var player in _players)
        {
            using var visit = player.Application.Enter();
            player.Application.MainThread.RunPosted();
        }
    }

    /// <summary>
    /// The chat has a clock of its own, and looks for news four times a second. Minutes pass in these games meanwhile, and
    /// what friends have agreed upon would run out before they hear of it.
    /// </summary>
    private void HearFriends()
    {
        var inMenus = _players.FindAll(player => player.IsRunning && player.IsInMenus);
        if (inMenus.Count > 0)
        {
            inMenus.ForEach(player => player.Global.Resolve<ChatFacade>().ServiceClient());
            Thread.Sleep(1);
        }
    }

    private float Advance(float seconds)
    {
        Network.Advance(seconds);

        // A host keeps his match listed by the machine's clock, and its minute would be over too soon.
        if (_options.StartsInMenus && !_players.Exists(static player => player.IsRunning && player.IsLaunched))
        {
            Services.Pass(TimeSpan.FromSeconds(seconds));
        }

        foreach (var player in _players)
        {
            if (player.IsRunning)
            {
                player.Step(seconds);
            }
        }

        return seconds;
    }

    private string Logs() =>
        string.Join(
            '\n',
            _players.Select(
                (player, index) =>
                    $"Player {index + 1} sees: {string.Join(" | ", player.Game.Screen.ShownTexts)}\n"
                    + string.Join(
                        '\n',
                        player
                            .Game.Frames.Log.Where(line => line.IsFailure)
                            .Take(5)
                            .Concat(player.Game.Frames.Log.TakeLast(10))
                            .Distinct()
                    )
            )
        );
}
