/*
 * Loads the content of the game's packages at once while stepping the application, and prints the
 * total size, the total time and the longest frame on the way.
 */
using Engine;
using Engine.Content;
using Engine.Scenes;
using Engine.Time;

namespace Benchmarks;

/// <summary>What the game's own packages weigh, and how long a fresh process takes to load all that is in them.</summary>
internal static class PackageBenchmarks
{
    [Benchmark("packages")]
    public static void Run()
    {
        using var application = new Application();
        using var visit = application.Enter();
        var store = application.Content;
        var longestFrame = TimeSpan.Zero;
        var time = Figures.Once(() =>
        {
            var loading = LoadEverything(store);
            // The application is stepped until the loading is done, so that the loads can go on
            // and their effect on frames is seen.
            while (!loading.IsCompleted)
            {
                var frame = Figures.Once(() => application.Step(TickLoop.Seconds));
                longestFrame = frame > longestFrame ? frame : longestFrame;
            }

            // A failed load also ends the loop; this throws its exception here, before any figure
            // is printed.
            loading.GetAwaiter().GetResult();
        });
        Figures.Print("packages_size", store.Catalogue.Packages.Sum(package => package.Size) / 1e6, "MB");
        Figures.Print("packages_load_everything", time.TotalMilliseconds, "ms");
        Figures.Print("packages_longest_frame", longestFrame.TotalMilliseconds, "ms");
    }

    private static async Task LoadEverything(ContentStore store)
    {
        await store.InitialiseAsync();
        // The catalogue's entries are read only once the store is initialised, and then loaded
        // side by side.
        await Task.WhenAll(store.Catalogue.Entries.Select(entry => store.LoadAsync<EngineObject>(entry.Address)));
    }
}
