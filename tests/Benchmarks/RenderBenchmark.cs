/*
 * Measures what drawing costs, pass by pass, in the bank's lobby at three qualities and from set
 * viewpoints in the planned levels. Both benchmarks build a scene with a camera and hand its
 * window to Measure. That draws until nothing is left to warm up, times several frames and prints
 * the quickest cost of each pass and their sum. The lobby also shows what a newly added light
 * costs and what a frame allocates.
 */
using Content.Characters;
using Content.Levels;
using Content.Looks;
using Engine.Mathematics;
using Engine.Rendering;
using Support;

namespace Benchmarks;

public static class RenderBenchmark
{
    private const int TimedFrames = 9;

    /// <summary>The bank's lobby with four people at 1280x720, pass by pass, at each quality.</summary>
    [Benchmark("render")]
    public static void Run()
    {
        using var game = new TestApplication();
        using var window = new TestWindow(game, 1280, 720);
        var bank = game.Application.Scenes.Active.Add(Bank.Level.Value.Clone());
        var people = new[] { People.Guard, People.Customers[0], People.Clerk, People.Clerk };
        // People and posts are paired by position, so the two lists must keep the same order and
        // length; Zip would silently drop a surplus.
        foreach (var (person, post) in people.Zip(["Guard", "Customer0", "Customer1", "Clerk2"]))
        {
            person.Value.Instantiate(null, bank.Find("Posts")!.Find(post)!.Transform.Pose);
        }

        var eye = game.Create("Camera");
        eye.Transform.Pose = bank.Find("Views")!.Find("Lobby")!.Transform.Pose;
        eye.Add(new Camera { FieldOfView = 64 });
        eye.Add(PictureLooks.Night());

        var world = game.Application.Rendering;
        // Only High uses multisampling. Each change of quality comes before Measure, whose warm-up
        // takes up the cost of the switch.
        foreach (
            var (level, samples) in new[] { (QualityLevel.High, 4), (QualityLevel.Medium, 0), (QualityLevel.Low, 0) }
        )
        {
            (world.Quality.Level, world.Quality.Multisampling) = (level, samples);
            Measure($"render.lobby.{level}".ToLowerInvariant(), window, world.Statistics);
            if (level == QualityLevel.High)
            {
                // The scene is already warm here, so the gap between the first and second picture
                // is the one-time cost of a new light.
                var flash = eye.Add(new Light { Intensity = 20, Range = 8 });
                Figures.Print(
                    "render.flash.first_frame",
                    Figures.Once(() => window.TakePicture()).TotalMilliseconds,
                    "ms"
                );
                Figures.Print(
                    "render.flash.second_frame",
                    Figures.Once(() => window.TakePicture()).TotalMilliseconds,
                    "ms"
                );
                // Removed at once, or Medium and Low would be measured with the extra light.
                flash.DestroyImmediate();
            }
        }

        // Taken after the loop, hence at Low quality; three frames are drawn and the total is
        // divided by three.
        Figures.Print("render.frame.allocated", Allocations.Of(window.Draw, repeats: 3) / 3.0, "B");
    }

    [Benchmark("levels")]
    public static void PlannedLevels()
    {
        (string Name, Func<LevelBuilder> Draw, Vector3 Eye, float Yaw)[] places =
        [
            ("street", Tutorial.Draw, new(2, 1.65f, -7.6f), 10),
            ("shop", Tutorial.Draw, new(2, 1.95f, 1), 38),
            ("yard", Tutorial.Draw, new(14, 1.8f, 20), 270),
            ("foyer", Orion.Draw, new(6.6f, 1.95f, -2.4f), 290),
            ("hall", Orion.Draw, new(26.8f, 2.85f, 1), 275),
            ("trust.front", Marketrow.Draw, new(1.4f, 1.6f, -14.6f), 355),
            ("trust.hall", Marketrow.Draw, new(-0.4f, 2.1f, 1.6f), 0),
            ("trust.vault", Marketrow.Draw, new(-0.8f, 2.1f, 21.8f), 10),
            ("auction.front", Cornerhold.Draw, new(-8.6f, 1.7f, -9.4f), 50),
            ("auction.sale", Cornerhold.Draw, new(16, 2, 8), 10),
            ("quarry.yard", Granitevault.Draw, new(8, 1.7f, -15), 50),
            ("quarry.nave", Granitevault.Draw, new(21, -5.2f, 37.4f), 30),
            ("lock.quay", Lockgate.Draw, new(-24, 1.7f, 3), 98),
        ];
        // Each place gets its own application and window, so nothing warmed up for one viewpoint
        // helps the next, even within the same level.
        foreach (var (name, draw, at, yaw) in places)
        {
            using var game = new TestApplication();
            using var window = new TestWindow(game, 640, 360);
            game.Application.Scenes.Active.Add(draw().Bake());
            var eye = game.Create("Camera");
            eye.Transform.Pose = new(at, Quaternion.Euler(0, yaw));
            eye.Add(new Camera { FieldOfView = 64 });
            eye.Add(PictureLooks.Night());
            Measure($"levels.{name}", window, game.Application.Rendering.Statistics);
        }
    }

    /// <summary>Of each pass, the quickest of several frames.</summary>
    private static void Measure(string name, TestWindow window, RenderStatistics statistics)
    {
        var passes = Enum.GetValues<RenderPass>();
        // The statistics describe the last frame drawn, so at least one has to be drawn before
        // they can be asked.
        do
        {
            window.Draw();
        } while (statistics[RenderPass.WarmUp].DrawCalls > 0);

        statistics.IsTiming = true;
        // ToList draws the frames here and once. Left lazy, they would be drawn after timing is
        // switched off, and again for each pass.
        var frames = Enumerable
            .Range(0, TimedFrames)
            .Select(_ =>
            {
                window.Draw();
                return Array.ConvertAll(passes, pass => statistics[pass]);
            })
            .ToList();
        statistics.IsTiming = false;

        // Indexing by the pass requires enum values that run from 0 without gaps. MinBy keeps the
        // whole cost, so the draws and triangles belong to the same frame as the time.
        var best = Array.ConvertAll(passes, pass => frames.Select(frame => frame[(int)pass]).MinBy(cost => cost.Time));
        foreach (var (pass, cost) in passes.Zip(best))
        {
            Print($"{name}.{pass}".ToLowerInvariant(), cost);
        }

        // The quickest passes may come from different frames, so the sum can beat every real one:
        // frames of 2 + 5 and 3 + 4 ms give 2 + 4 = 6 ms.
        Print(
            name,
            new PassCost(
                best.Sum(cost => cost.DrawCalls),
                best.Sum(cost => cost.Triangles),
                new TimeSpan(best.Sum(cost => cost.Time.Ticks))
            )
        );
    }

    private static void Print(string name, PassCost cost)
    {
        Figures.Print($"{name}.time", cost.Time.TotalMilliseconds, "ms");
        // A pass that drew nothing still prints its time, but no counts.
        if (cost.DrawCalls > 0)
        {
            Figures.Print($"{name}.draws", cost.DrawCalls, "calls");
            Figures.Print($"{name}.triangles", cost.Triangles, "triangles");
        }
    }
}
