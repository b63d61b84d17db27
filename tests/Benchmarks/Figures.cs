using System.Diagnostics;
using Support;

namespace Benchmarks;

/// <summary>Measures, and prints lines of the form <c>name value unit</c>.</summary>
internal static class Figures
{
    private const int Rounds = 15;
    private static readonly TimeSpan WarmUp = TimeSpan.FromSeconds(1);

    public static void Print(string name, double value, string unit) =>
        Console.WriteLine($"{name} {value:0.###} {unit}");

    /// <summary>Prints the time and the allocations of one call of <paramref name="work"/>, once it is warm.</summary>
    /// <param name="name">Names the figure.</param>
    /// <param name="work">Is called many times.</param>
    /// <param name="per">How many of the things that are measured one call does.</param>
    public static void Time(string name, Action work, int per = 1)
    {
        var calls = 0;
        for (var start = Stopwatch.GetTimestamp(); Stopwatch.GetElapsedTime(start) < WarmUp; calls++)
        {
            work();
        }

        var repeats = Math.Max(1, calls / (2 * Rounds));
        var rounds = Enumerable.Range(0, Rounds).Select(_ => Once(() => Repeat(work, repeats))).Order().ToList();
        Print(name, rounds[Rounds / 2].TotalMicroseconds / repeats / per, "us");
        Print($"{name}.allocated", Allocations.Of(work, Math.Min(repeats, 100)) / (double)per, "bytes");
    }

    public static TimeSpan Once(Action work)
    {
        var start = Stopwatch.GetTimestamp();
        work();
        return Stopwatch.GetElapsedTime(start);
    }

    private static void Repeat(Action work, int times)
    {
        for (var i = 0; i < times; i++)
        {
            work();
        }
    }
}
