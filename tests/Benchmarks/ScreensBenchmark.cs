using Engine.Desktop.Painting;
using Engine.Time;
using RadazUvodarIderezi.Scripts.App;
using Support;
using static Engine.Time.FramePhase;

namespace Benchmarks;

/// <summary>What the canvases of a steady picture cost: the menus, and a match in which nothing happens. The level is not drawn.</summary>
internal static class ScreensBenchmark
{
    private const int Frames = 20 * TickLoop.Rate;

    [Benchmark("screens")]
    public static void Run()
    {
        using (var game = new TestGame())
        {
            game.AwaitState<MainMenusLauncher>();
            Measure("screens.menus", game.Frames);
        }

        using var match = TestMatch.Start(BackendData.Queues.Tutorial);
        Measure("screens.match", match.Host.Game.Frames);
    }

    private static void Measure(string name, TestApplication game)
    {
        using var window = new TestWindow(
            game,
            1920,
            1080,
            [(application, context) => new CanvasDrawer(application, context)]
        );
        MatchBenchmark.WarmUp(Second);

        var (painted, paintings) = (0L, 0);
        using var meter = new FrameMeter(game.Application);
        for (var frame = 0; frame < Frames; frame++)
        {
            window.Draw();
            painted += window.PaintedPixels;
            paintings += window.PaintedPixels > 0 ? 1 : 0;
        }

        meter.Print($"{name}.updates", Update, LateUpdate, Tweens);
        meter.Print($"{name}.layout", Layout);
        meter.Print($"{name}.drawing", Draw);
        meter.Print($"{name}.frame");
        Figures.Print($"{name}.painted_in", 100.0 * paintings / Frames, "% of frames");
        Figures.Print($"{name}.painted", painted / (double)Frames, "pixels a frame");

        void Second()
        {
            for (var frame = 0; frame < TickLoop.Rate; frame++)
            {
                window.Draw();
            }
        }
    }
}
