/*
 * Measures the time canvases take per phase of a frame and how many pixels they repaint, in the
 * menus, in a long scrolling list and in a quiet match. Run brings a game to each state and passes
 * it to Measure, which opens a window with only a CanvasDrawer, warms up and draws a fixed number
 * of frames. The long list is opened in the game that was just measured, so it has to come after
 * the plain menus.
 */
using Engine.Desktop.Painting;
using Engine.Reactive;
using Engine.Time;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.App;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Loadouts;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Shared.Inventory;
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
            OpenLongList(game);
            Measure("screens.long_list", game.Frames);
        }

        using var match = TestMatch.Start(BackendData.Queues.Tutorial);
        Measure("screens.match", match.Host.Game.Frames);
    }

    /// <summary>Hundreds of firearms, which scroll all the while.</summary>
    private static void OpenLongList(TestGame game)
    {
        // Each click waits until its target is calm, as the one before may still be changing the
        // screen.
        game.AwaitCalm("Loadout");
        game.Screen.Click("Loadout");
        game.AwaitCalm("Primary");
        game.Screen.Click("Primary");
        game.AwaitCalm("Accuracy");
        var list = game.Application.Scenes.FindAll<InventoryInstanceCollectionPresenter>()[0];
        var firearms = game.Global.Resolve<FirearmCatalogue>().AllInstances;
        // Repeats the catalogue until there are 500 entries: with 40 firearms, entry 43 shows
        // number 3. An empty catalogue would divide by zero.
        list.Bind(
            new ReactiveCollection<InventoryInstance>(
                Enumerable.Range(0, 500).Select(i => new InventoryInstance(firearms[i % firearms.Count].Config, new()))
            )
        );
        var scroll = list.SubPresenterParent.SceneObject.GetInParents<ScrollView>()!;
        // Stays registered, so the list moves during the warm-up and every measured frame.
        game.Application.Loop.On(Update, () => scroll.Offset += new Vector2(0, 10));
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

        // The pixel count is a long because 1,036 fully painted frames of 1920 x 1080 would
        // already overflow an int.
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
        // Averaged over all frames, including those that painted nothing.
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
