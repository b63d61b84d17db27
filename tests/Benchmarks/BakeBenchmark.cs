using System.Diagnostics;
using Support;

namespace Benchmarks;

/// <summary>The baker as the build runs it: with no packages and an empty cache, and then with nothing changed.</summary>
internal static class BakeBenchmark
{
    [Benchmark("bake")]
    public static void Run()
    {
        using var packages = new TemporaryFolder();
        using var cache = new TemporaryFolder();
        Measure("bake.cold", packages.Path, cache.Path);
        Measure("bake.unchanged", packages.Path, cache.Path);
    }

    private static void Measure(string name, string packages, string cache)
    {
        var start = new ProcessStartInfo(Path.Combine(AppContext.BaseDirectory, "Content"), [packages])
        {
            Environment = { ["VORNAK_BAKE_CACHE"] = cache },
            RedirectStandardOutput = true,
        };
        var watch = Stopwatch.StartNew();
        using var baker = Process.Start(start)!;
        var output = baker.StandardOutput.ReadToEndAsync();

        // It cannot be asked once it has ended.
        var work = TimeSpan.Zero;
        do
        {
            work = WorkOf(baker) ?? work;
        } while (!baker.WaitForExit(50));

        if (baker.ExitCode != 0)
        {
            throw new InvalidOperationException($"The baker ended with {baker.ExitCode}. {output.Result}");
        }

        Figures.Print(name, watch.Elapsed.TotalSeconds, "s");
        Figures.Print($"{name}.processor", work.TotalSeconds, "s");
    }

    private static TimeSpan? WorkOf(Process process)
    {
        try
        {
            return process.TotalProcessorTime;
        }
        catch (Exception) when (process.HasExited)
        {
            return null;
        }
    }
}
