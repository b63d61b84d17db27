/*
 * Starts the services on a database file, signs in 32 players and measures how many calls they get
 * through and how long the slowest take. Hammer lets the players send one kind of request for five
 * seconds, and Report turns the durations into a rate and a 99th percentile. Siege then runs with
 * services of its own.
 */
using System.Diagnostics;
using Backend;
using Backend.ClientModels;
using Backend.CloudScriptModels;
using Backend.DataModels;
using Support;

namespace Benchmarks;

/// <summary>The services with the game's title on a real disk, and the players in the same process.</summary>
internal static class ServicesBenchmark
{
    private const int Players = 32;
    private static readonly TimeSpan Duration = TimeSpan.FromSeconds(5);

    [Benchmark("services")]
    public static void Run()
    {
        using var folder = new TemporaryFolder();
        var start = Stopwatch.GetTimestamp();
        // Declared after the folder, so the services are disposed before their database file is
        // deleted.
        using var services = new TestServices(options => options with { DatabaseFile = folder["services.db"] });
        Figures.Print("services_start", Stopwatch.GetElapsedTime(start).TotalMilliseconds, "ms");
        services.SignIn();
        // Counts from the same start as the figure above and therefore includes it.
        Figures.Print("services_start_to_first_login", Stopwatch.GetElapsedTime(start).TotalMilliseconds, "ms");

        var players = Enumerable.Range(0, Players).Select(_ => services.SignIn().Connection).ToList();
        var save = new SetObjectsRequest
        {
            Objects = [new() { ObjectName = "ProfileData", EscapedDataObject = """{"Name":"Ada","Level":7}""" }],
        };
        // A first round whose result is dropped, to warm up. It also stores the object that the
        // later reads ask for.
        Hammer(players, save);
        Report("services_write", Hammer(players, save));
        Report("services_read_small", Hammer(players, new GetObjectsRequest { EscapeObject = true }));
        Report("services_read_inventory", Hammer(players, new GetUserInventoryRequest()));
        var check = new ExecuteFunctionRequest { FunctionName = "CheckInventoryRequirements" };
        Report("services_function", Hammer(players, check));
        // Includes the players, who live in this process.
        Figures.Print("services_memory", Environment.WorkingSet / 1e6, "MB");
        Siege.Run();
    }

    private static void Report(string name, List<double> milliseconds)
    {
        Figures.Print($"{name}_calls", milliseconds.Count / Duration.TotalSeconds, "1/s");
        // Needs at least one call. Of 250 calls it takes index 247, the third slowest.
        Figures.Print($"{name}_latency_p99", milliseconds.Order().ElementAt(milliseconds.Count * 99 / 100), "ms");
    }

    /// <summary>How long each call took while every player sent one after the other.</summary>
    private static List<double> Hammer<TResult>(List<BackendConnection> players, IRequest<TResult> request)
        where TResult : class
    {
        var clock = Stopwatch.StartNew();
        return [.. Task.WhenAll(players.Select(CallAgainAndAgainAsync)).Result.SelectMany(times => times)];

        async Task<List<double>> CallAgainAndAgainAsync(BackendConnection player)
        {
            var times = new List<double>();
            // Notes the time of sending and checks it in one go. A call sent just before the end
            // is still awaited and counted.
            while (clock.Elapsed is var sent && sent < Duration)
            {
                await player.CallAsync(request);
                times.Add((clock.Elapsed - sent).TotalMilliseconds);
            }

            return times;
        }
    }
}
