/*
 * Times the making of a navigation mesh and then the searches on it. Run bakes the office block,
 * adds the mesh to the level as a surface, and asks that surface's graph and the application's
 * navigation for paths, floods, lines and nearest points. The points come from a fixed seed, so
 * runs of the benchmark search between the same places. The last figure is about frames: how long
 * one gets when a hundred paths are started at once.
 */
using Engine.Content.Serialization;
using Engine.Mathematics;
using Engine.Navigation;
using Support;

namespace Benchmarks;

/// <summary>Baking and searching 120 furnished rooms on two storeys.</summary>
internal static class NavigationBenchmark
{
    private const int Searches = 2000;

    [Benchmark("navigation")]
    public static void Run()
    {
        using var game = new TestApplication();
        var level = OfficeBlock.Build(columns: 10, rows: 6, furniture: 1000);
        var settings = new NavigationSettings { Anchors = [new Vector3(5, 0, 5)] };
        NavigationMesh mesh = null!;
        // The first of the eight bakes also pays for compiling the code, so it is printed apart
        // from the fastest. The mesh of the last bake is the one used below.
        var bakes = Enumerable
            .Range(0, 8)
            .Select(_ => Figures.Once(() => mesh = NavigationBaker.Bake(level, settings)))
            .ToList();
        Figures.Print("navigation.bake_first", bakes[0].TotalMilliseconds, "ms");
        Figures.Print("navigation.bake", bakes.Min().TotalMilliseconds, "ms");
        Figures.Print("navigation.size", new UnitWriter().Write(mesh).Length / 1024.0, "KB");
        Figures.Time("navigation.load", () => _ = new NavigationGraph(mesh));

        var graph = level.Add(new NavigationSurface { Mesh = mesh }).Graph!;
        var (navigation, random, funnel) = (game.Application.Navigation, new SeededRandom(1), new FunnelModifier());
        // One point more than there are searches, because a path runs from point index to index +
        // 1: search 1999 ends at point 2000.
        var points = Enumerable.Range(0, Searches + 1).Select(_ => graph.RandomPoint(random)).ToArray();
        // Made into a delegate once, so that the timed searches don't allocate one apiece.
        Action<NavigationPath> pull = funnel.Apply;
        Figures.Print("navigation.nodes", graph.Nodes.Length, "nodes");
        TimeEach(
            "path",
            index => Ask<NavigationPath>(path => path.Setup(points[index].Position, points[index + 1].Position, pull))
        );
        TimeEach("flood_of_20_m", index => Ask<NavigationFlood>(flood => flood.Setup(points[index].Position, 20_000)));
        // The offset (6, 0, 8) is 10 long, as 36 + 64 = 100.
        TimeEach(
            "line_of_10_m",
            index =>
                graph.Linecast(
                    points[index].Position,
                    points[index].Position + new Vector3(6, 0, 8),
                    out _,
                    points[index].Node
                )
        );
        TimeEach("nearest_point", index => graph.FindNearest(points[index].Position));

        Figures.Print(
            "navigation.burst_of_100_paths.longest_frame",
            Enumerable.Range(0, 20).Min(_ => LongestFrameOfBurst()).TotalMilliseconds,
            "ms"
        );

        // Runs a rented search to its end at once and releases it, so the next call can rent
        // again.
        void Ask<T>(Action<T> setUp)
            where T : NavigationSearch, new()
        {
            var search = navigation.Rent<T>();
            setUp(search);
            navigation.Run(search).Release();
        }

        // Starts the hundred paths without waiting, then steps a hundred frames and returns the
        // slowest. The caller keeps the lowest of twenty such bursts, which leaves out chance
        // delays.
        TimeSpan LongestFrameOfBurst()
        {
            for (var index = 0; index < 100; index++)
            {
                navigation.Start(new NavigationPath(points[index].Position, points[index + 1].Position, pull));
            }

            return Enumerable.Range(0, 100).Max(_ => Figures.Once(() => game.Step()));
        }
    }

    private static void TimeEach(string name, Action<int> work) =>
        Figures.Time($"navigation.{name}", () => ForEach(work), per: Searches);

    private static void ForEach(Action<int> work)
    {
        for (var index = 0; index < Searches; index++)
        {
            work(index);
        }
    }
}
