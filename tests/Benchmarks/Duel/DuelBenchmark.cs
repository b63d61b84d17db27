using System.Diagnostics;
using System.Text.Json;
using RadazUvodarIderezi.Scripts.Match;
using Support;

namespace Benchmarks;

/// <summary>
/// A host and two clients in three processes, over UDP with a round trip of 100 ms. They play a death match to its end,
/// then another in which one of them is cut off. It fails if they disagree, or if anybody does not reach the menus.
/// </summary>
internal static class DuelBenchmark
{
    // Each peer poses the limbs by itself, so a graze may differ; and on a busy machine a tick's input can come too late.
    private const double LeastShareOfHitsCounted = 0.8;
    private static readonly TimeSpan FillTime = TimeSpan.FromSeconds(5);

    [Benchmark("duel")]
    public static void Run()
    {
        using var services = new TestServices(usual => usual with { MatchFillTime = FillTime });
        var start = new ProcessStartInfo(
            Path.Combine(AppContext.BaseDirectory, "Benchmarks"),
            [DuelPlayer.Argument, $"{services.Address}"]
        )
        {
            RedirectStandardOutput = true,
        };
        var players = Enumerable.Range(0, 3).Select(_ => Process.Start(start)!).ToList();
        try
        {
            Match(services, players);
            Judge([
                .. players
                    .Select(player => JsonSerializer.Deserialize<DuelReport>(Hear(player))!)
                    .OrderBy(report => report.Role),
            ]);

            Match(services, players);
            Figures.Print("duel.cut_noticed_by_all_after", players.Max(player => double.Parse(Hear(player))), "s");
            players.ForEach(player => player.WaitForExit());
            Demand(players.TrueForAll(player => player.ExitCode == 0), "everybody is back in the menus");
        }
        finally
        {
            players.ForEach(player => player.Kill());
        }
    }

    private static void Match(TestServices services, List<Process> players)
    {
        Demand(players.TrueForAll(player => Hear(player) == DuelPlayer.HasQueued), "everybody queues");
        services.Pass(FillTime);
    }

    private static void Judge(DuelReport[] reports)
    {
        var (host, shooter) = (reports[(int)DuelRole.Host], reports[(int)DuelRole.Shooter]);
        var counted = shooter.Hits.Count(seen => host.Hits.Exists(hit => hit.Tick == seen.Tick));
        Figures.Print("duel.round_trip", 1000 * shooter.RoundTrip, "ms");
        Figures.Print("duel.hits_seen_by_shooter", shooter.Hits.Count, "hits");
        Figures.Print("duel.of_those_counted_in_the_same_tick", counted, "hits");
        Figures.Print("duel.hits_counted_by_host", host.Hits.Count, "hits");
        Figures.Print("duel.runner_past_the_impact_on_host", host.Hits.Average(hit => hit.Lead), "m");

        Demand(counted >= LeastShareOfHitsCounted * shooter.Hits.Count, "hits count where the shooter saw them");
        foreach (var (role, _, _, deaths, result) in reports)
        {
            Demand(
                deaths.SequenceEqual(Enumerable.Repeat(DuelRole.Runner, DuelPlayer.Kills)),
                $"the {role} sees every kill"
            );
            Demand(result.Scores is [0, DuelPlayer.Kills, 0], $"the {role} sees the scores");
            Demand(
                result.Outcome == (role == DuelRole.Shooter ? MatchOutcome.Victory : MatchOutcome.Defeat),
                $"the {role} is told who has won"
            );
        }
    }

    private static string Hear(Process player) =>
        player.StandardOutput.ReadLine() ?? throw new EndOfStreamException("A player's process has ended early.");

    private static void Demand(bool holds, string claim)
    {
        if (!holds)
        {
            throw new InvalidOperationException($"It is not true that {claim}.");
        }
    }
}
