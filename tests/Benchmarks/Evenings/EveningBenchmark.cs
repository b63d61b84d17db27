using System.Diagnostics;
using Support;

namespace Benchmarks;

/// <summary>
/// An evening in the menus, in a process that holds game and services as a player's does, and that is killed again and
/// again. It fails if a start finds anything lost or doubled.
/// </summary>
internal static class EveningBenchmark
{
    private const int Kills = 10;
    private static readonly TimeSpan LongestRun = TimeSpan.FromSeconds(20);

    [Benchmark("evening")]
    public static void Run()
    {
        using var folder = new TemporaryFolder();
        for (var kill = 0; kill <= Kills; kill++)
        {
            using var player = Process.Start(
                new ProcessStartInfo(
                    Path.Combine(AppContext.BaseDirectory, "Benchmarks"),
                    [EveningPlayer.Argument, folder.Path]
                )
                {
                    RedirectStandardOutput = true,
                }
            )!;
            try
            {
                var found = player.StandardOutput.ReadLine();
                Console.WriteLine(found);
                if (found?.StartsWith(EveningPlayer.AllIsThere, StringComparison.Ordinal) != true)
                {
                    throw new InvalidOperationException($"After {kill} kills: {found}");
                }

                Thread.Sleep(Random.Shared.NextDouble() * LongestRun);
            }
            finally
            {
                player.Kill();
                player.WaitForExit();
            }
        }

        Figures.Print("evening.kills_without_a_loss", Kills, "kills");
    }
}
