/*
 * Starts one match for each difficulty and prints, for each kind of officer, the mean seconds of
 * life of somebody who stands and of somebody who runs. The kinds take their turns on the same
 * floor of the same match.
 */
using RadazUvodarIderezi.Shared.Progression;
using Support;

namespace Benchmarks;

/// <summary>How long somebody lasts in the open before three officers of each kind, standing still and running to and fro.</summary>
internal static class FairnessBenchmark
{
    private const int Minutes = 3;

    [Benchmark("fairness")]
    public static void Run()
    {
        for (var difficulty = Difficulty.Easy; difficulty <= Difficulty.Vexholm; difficulty++)
        {
            using var match = TestMatch.Start("OrionDeathMatch", options: new() { Difficulty = difficulty });
            var floor = new OpenFloor(match);
            foreach (var officer in (string[])["Constable", "Sergeant", "RiotOfficer"])
            {
                // A mean of three trials: lives of 4, 5 and 9 s give 6 s. All standing trials are
                // over before the first running one.
                var standing = Enumerable.Range(0, Minutes).Average(_ => floor.SecondsOfLife(officer, runs: false));
                var running = Enumerable.Range(0, Minutes).Average(_ => floor.SecondsOfLife(officer, runs: true));
                Figures.Print($"fairness.{difficulty}.{officer}.standing", standing, "s");
                Figures.Print($"fairness.{difficulty}.{officer}.running", running, "s");
            }
        }
    }
}
