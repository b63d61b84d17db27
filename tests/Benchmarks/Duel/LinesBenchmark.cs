using BackendData;
using Engine.Net;
using Engine.Time;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;
using Support;
using static Engine.Time.FramePhase;

namespace Benchmarks;

/// <summary>
/// The same duel on the lines that people have at home, a minute on each. It fails if a shooter sees hits that do not
/// count, or if a gap in his line puts a player back.
/// </summary>
internal static class LinesBenchmark
{
    private const int SecondsToSettle = 10;
    private const int Seconds = 60;

    /// <summary>Metres.</summary>
    private const float MostPutBack = 0.5f;

    private static readonly Line[] Lines =
    [
        new("perfect", new()),
        new("60_ms", new(Delay: 0.03, Jitter: 0.005, Loss: 0.005)),
        new("100_ms", new(Delay: 0.05, Jitter: 0.03, Loss: 0.05)),
        new("200_ms", new(Delay: 0.1, Jitter: 0.02, Loss: 0.02)),
        new("gaps_of_100_ms", new(Delay: 0.03), GapTicks: 6, SecondsBetweenGaps: 2, MostHitsLost: 0.05),
        new("gaps_of_300_ms", new(Delay: 0.03), GapTicks: 18, SecondsBetweenGaps: 5, MostHitsLost: 0.05),
        new("stalls_of_1_s", new(Delay: 0.03), GapTicks: 60, SecondsBetweenGaps: 10, MostHitsLost: 0.08, IsStall: true),
    ];

    [Benchmark("lines")]
    public static void Run()
    {
        var failures = Lines.SelectMany(line => Failures(line, Play(line))).ToList();
        if (failures.Count > 0)
        {
            throw new InvalidOperationException(
                $"On these lines a fight does not feel local:\n{string.Join('\n', failures)}"
            );
        }
    }

    private static LineReport Play(Line line)
    {
        using var match = TestMatch.Start(Queues.OrionDeathMatch, players: 3);
        match.Mode.SceneObject.Require<PlayerHasEnoughKillsMatchEndCondition>()._minimumKills = int.MaxValue;
        match.Host.Application.Loop.On(
            Update,
            () =>
            {
                match.Mode.SceneObject.Require<MatchTimer>().CurrentTime = 0;
                match.Host.All<HitPoints>().ForEach(hero => hero.Reset());
            }
        );

        var duellists = match.Players.Select(player => new Duellist(player.Scope)).ToList();
        var (tick, host, shooter, runner) = (
            0,
            duellists.Find(each => each.Role == DuelRole.Host)!,
            duellists.FindIndex(each => each.Role == DuelRole.Shooter),
            duellists.FindIndex(each => each.Role == DuelRole.Runner)
        );
        var watch = new LineWatch(match.Players[shooter], match.Players[runner]);
        Pass(SecondsToSettle);
        var first = match.Players[shooter].Runner.Tick;
        watch.Begin();
        Pass(Seconds);
        var last = match.Players[shooter].Runner.Tick;
        var report = watch.End();

        // The last bullets are still on their way.
        Pass(1);
        var counted = host.Hits.Select(hit => hit.Tick).ToHashSet();
        var seen = duellists[shooter].Hits.FindAll(hit => hit.Tick > first && hit.Tick <= last);
        return report with { Seen = seen.Count, NotCounted = seen.Count(hit => !counted.Contains(hit.Tick)) };

        void Pass(int seconds)
        {
            for (var ticks = seconds * TickLoop.Rate; ticks > 0; ticks--, tick++)
            {
                // Two homes do not fail at the same moment.
                match.Players[shooter].Line.Conditions = line.At(tick);
                match.Players[runner].Line.Conditions = line.At(tick + line.SecondsBetweenGaps * TickLoop.Rate / 2);
                duellists.ForEach(each => each.Play());
                match.Step();
                watch.Note();
            }
        }
    }

    private static IEnumerable<string> Failures(Line line, LineReport report)
    {
        var name = $"lines.{line.Name}";
        Figures.Print($"{name}.hits_seen", report.Seen, "hits");
        Figures.Print($"{name}.of_those_not_counted", report.NotCounted, "hits");
        Figures.Print($"{name}.others_seen_late_by", 1000 * report.Lateness, "ms");
        Figures.Print($"{name}.put_back", report.TimesPutBack, "times");
        Figures.Print($"{name}.put_back_at_most_by", report.FurthestPutBack, "m");
        Figures.Print($"{name}.jerks_of_others", report.Jerks, "jerks");
        if (report.NotCounted > line.MostHitsLost * report.Seen)
        {
            yield return $"{line.Name}: {report.NotCounted} of {report.Seen} hits that were seen did not count.";
        }

        if (report.FurthestPutBack > MostPutBack && !line.IsStall)
        {
            yield return $"{line.Name}: a player was put back by {report.FurthestPutBack:0.00} m.";
        }
    }

    /// <param name="Name">Names its figures.</param>
    /// <param name="Usual">While it carries anything.</param>
    /// <param name="GapTicks">For how long it then loses all.</param>
    /// <param name="SecondsBetweenGaps">From the beginning of one to that of the next.</param>
    /// <param name="MostHitsLost">The share of the hits seen that need not count.</param>
    /// <param name="IsStall">So long that nobody can expect to go on as if nothing had been.</param>
    private sealed record Line(
        string Name,
        LinkConditions Usual,
        int GapTicks = 0,
        int SecondsBetweenGaps = 1,
        double MostHitsLost = 0.02,
        bool IsStall = false
    )
    {
        public LinkConditions At(int tick) =>
            tick % (SecondsBetweenGaps * TickLoop.Rate) < GapTicks ? Usual with { Loss = 1 } : Usual;
    }
}
