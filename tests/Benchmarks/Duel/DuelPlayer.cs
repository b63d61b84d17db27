/*
 * Plays one of the three parts in a duel: a match fought to its end, then one in which the
 * runner's line is cut. All three processes run the same code and differ only by the role that
 * Duellist finds inside the match. Standard output is the channel to DuelBenchmark, which reads it
 * line by line: queued, report, queued, seconds. Another line in between, or a different order,
 * would be taken for the wrong answer. Waiting goes through Until, which also keeps the game
 * running.
 */
using System.Diagnostics;
using System.Text.Json;
using BackendData;
using Engine.Injection;
using Engine.Net;
using Engine.Time;
using RadazUvodarIderezi.Scripts.App;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.PlayFab;
using RadazUvodarIderezi.Scripts.UI;
using Support;

namespace Benchmarks;

/// <summary>One process of the <see cref="DuelBenchmark"/>: a whole game without a window, on the wall clock.</summary>
internal sealed class DuelPlayer(TestGame game)
{
    public const string Argument = "--duel-player";
    public const string HasQueued = "queued";
    public const int Kills = 3;

    /// <summary>
    /// LoseTheRunner waits for this text on the screen, so a change of wording in the game ends
    /// there in a time-out.
    /// </summary>
    private const string Popup = "The match broke off";
    private static readonly TimeSpan Patience = TimeSpan.FromMinutes(2);

    private readonly SlowLine _line = new(TimeSpan.FromMilliseconds(50));

    public static void Run(Uri services)
    {
        using var game = new TestGame(new() { ServicesAddress = services });
        new DuelPlayer(game).PlayBothMatches();
    }

    private void PlayBothMatches()
    {
        // Set before the first match is entered, and kept in a field so that LoseTheRunner can cut
        // it later.
        game.Application.Facility<SessionNetwork>().Network = _line;
        Duel();
        LoseTheRunner();
    }

    private void Duel()
    {
        var (match, mode) = EnterMatch();
        mode.SceneObject.Require<PlayerHasEnoughKillsMatchEndCondition>()._minimumKills = Kills;
        var (session, duellist, roundTrips) = (match.Resolve<NetworkRunner>(), new Duellist(match), new List<double>());
        // The condition does the work of each frame as well: it plays, notes a round trip, and
        // ends the wait once there is a result.
        Until(() =>
        {
            duellist.Play();
            roundTrips.Add(session.GetPlayerRtt(session.LocalPlayer));
            return duellist.Result is not null;
        });
        // The report goes out only from the menus, so a player who is stuck in the match never
        // sends one.
        AwaitMenus();
        var roundTrip = roundTrips.Order().ElementAt(roundTrips.Count / 2);
        Console.WriteLine(
            JsonSerializer.Serialize(
                new DuelReport(duellist.Role, roundTrip, duellist.Hits, duellist.Deaths, duellist.Result!)
            )
        );
    }

    /// <summary>Tells the seconds until this player has noticed.</summary>
    private void LoseTheRunner()
    {
        var (match, mode) = EnterMatch();
        var (session, role, start) = (
            match.Resolve<NetworkRunner>(),
            new Duellist(match).Role,
            Stopwatch.GetTimestamp()
        );
        if (role == DuelRole.Runner)
        {
            _line.Cut();
            Until(() => game.Screen.ShownTexts.Contains(Popup));
            Console.WriteLine(Stopwatch.GetElapsedTime(start).TotalSeconds);
            game.Frames.Pass(0.5f);
            game.Screen.Click("OK");
            game.Frames.TakeErrors();
        }
        else
        {
            // Three heroes were there when EnterMatch returned, so a count of two means that the
            // runner's loss has been noticed.
            Until(() => HeroesIn(session) == 2);
            Console.WriteLine(Stopwatch.GetElapsedTime(start).TotalSeconds);

            // The host sees his last guest out.
            Until(() => role != DuelRole.Host || HeroesIn(session) == 1);
            // The shooter leaves as soon as the runner is gone, the host only once he is alone;
            // otherwise he would end the session while the shooter still waits in it.
            mode.ForceExitMatch(new QuitMatchException());
        }

        AwaitMenus();
    }

    private (Scope Match, MatchMode Mode) EnterMatch()
    {
        var menus = game.AwaitState<MainMenusLauncher>();
        var quick = menus.Resolve<QuickMatch>();
        var ticket = game.Await(
            quick.Enqueue(Queues.OrionDeathMatch, QuickMatch.FirstDifficultyOf(Queues.OrionDeathMatch))
        );
        // Must follow the finished Enqueue: the benchmark lets the fill time pass once it has this
        // line from all three, and whoever was not queued by then could miss the match.
        Console.WriteLine(HasQueued);
        var finding = quick.AwaitMatch(Queues.OrionDeathMatch, ticket);
        // Polled rather than awaited, because the game has to be stepped meanwhile. Result then
        // returns at once, or throws if the search has failed.
        Until(() => finding.IsCompleted);
        menus.Resolve<MainMenusLauncher>().LaunchMatch(finding.Result);

        var match = AwaitState<IGlobalStateLauncher<MatchOutput>>();
        var session = match.Resolve<NetworkRunner>();
        var mode = session.GetAllBehaviours(new List<MatchMode>()).Single();
        Until(() => mode.MatchStatePermitsMovement && HeroesIn(session) == 3);
        return (match, mode);
    }

    private static int HeroesIn(NetworkRunner session) =>
        session.GetAllBehaviours(new List<PlayFabDataBehaviour>()).Count;

    private void AwaitMenus()
    {
        var loading = AwaitState<MainMenusLauncher>().Resolve<LoadingPresenterManager>();
        Until(() => !loading.IsSplashShown);
    }

    private Scope AwaitState<TLauncher>()
    {
        Scope? state = null;
        var states = game.Bootstrap!.Container.Resolve<LazyResolver>();
        Until(() => states.TryResolve<TLauncher, Scope>(out state));
        return state!;
    }

    /// <summary>
    /// Steps the game in real time until the condition holds, and throws with the end of the log
    /// after two minutes. The condition is tested before each step, so one that already holds costs
    /// no frame.
    /// </summary>
    private void Until(Func<bool> condition)
    {
        var start = Stopwatch.GetTimestamp();
        for (var last = start; !condition(); )
        {
            if (Stopwatch.GetElapsedTime(start) > Patience)
            {
                throw new TimeoutException(
                    $"Still waiting. The log:\n{string.Join('\n', game.Frames.Log.TakeLast(20))}"
                );
            }

            // Sleeps for what is left of a tick: if 5 ms of 16.7 have gone, 11 remain. A frame
            // that took too long gives 0, as a negative time is not allowed.
            Thread.Sleep(
                Math.Max(0, (int)(1000 * TickLoop.Seconds - Stopwatch.GetElapsedTime(last).TotalMilliseconds))
            );
            // The old value of last is passed before the assignment in the second argument
            // replaces it, so this is the full time since the previous frame, sleep included.
            var frame = Stopwatch.GetElapsedTime(last, last = Stopwatch.GetTimestamp());
            game.Application.Step((float)frame.TotalSeconds);
        }
    }
}

/// <summary>What one player has seen of the duel. The round trip is in seconds.</summary>
internal sealed record DuelReport(
    DuelRole Role,
    double RoundTrip,
    List<DuelHit> Hits,
    List<DuelRole> Deaths,
    DuelResult Result
);
