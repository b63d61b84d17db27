/*
 * Times the way from the menus into the tutorial level and prints how long the whole launch and
 * its slower steps took. Run launches twice, since the second launch finds code and caches that
 * the first has already warmed, and then goes on to the duel and the drawn tutorial. A launch gets
 * its own game, which is disposed before the next one starts.
 */
using System.Diagnostics;
using RadazUvodarIderezi.Scripts.App;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Match;
using Support;

namespace Benchmarks;

/// <summary>From pressing play in the menus to standing in the level, in a new process and once more; then its frames.</summary>
internal static partial class MatchBenchmark
{
    private const double ShortestStepShown = 5;

    [Benchmark("match")]
    public static void Run()
    {
        Launch("first");
        Launch("again");
        MeasureDuel();
        MeasureDrawnTutorial();
    }

    private static void Launch(string run)
    {
        using var game = new TestGame();
        var menus = game.AwaitState<MainMenusLauncher>();
        game.Frames.Pass(2);
        var input = game.Await(
            menus.Resolve<QuickMatch>().Find(GlobalStateMachine.TutorialMatchmakingQueue, isOnline: false)
        );
        List<(string Name, TimeSpan Took)> steps = [];
        // Subscribed before the launch, or the first steps would end unheard.
        game.Application.Facility<LoadTimes>().StepEnded += (step, took) => steps.Add((step, took));
        var start = Stopwatch.GetTimestamp();

        menus.Resolve<MainMenusLauncher>().LaunchMatch(input);
        game.AwaitState<IGlobalStateLauncher<MatchOutput>>();

        var total = Stopwatch.GetElapsedTime(start);
        // A step name may end more than once, so its longest run counts: runs of 3 and 7 ms print
        // 7, while 3 and 4 ms print nothing.
        foreach (
            var step in steps
                .GroupBy(step => step.Name, step => step.Took.TotalMilliseconds)
                .Where(step => step.Max() >= ShortestStepShown)
        )
        {
            Figures.Print($"match.{run}.{step.Key.ToLowerInvariant().Replace(' ', '_')}", step.Max(), "ms");
        }

        Figures.Print($"match.{run}.play_to_level", total.TotalMilliseconds, "ms");
    }
}
