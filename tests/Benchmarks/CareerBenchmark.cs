using BackendData;
using Careers;
using Services.Functions;

namespace Benchmarks;

internal static class CareerBenchmark
{
    /// <summary>The economy's targets, from the medians of enough accounts to tune the tables by.</summary>
    [Benchmark("careers")]
    public static void Careers()
    {
        var targets = CareerTargets.Measure(new EconomyRules(TitleFiles.Create("VORNAK")), accountsPerHabit: 41);
        foreach (var target in targets)
        {
            Figures.Print($"careers.{target.Name}", target.Found, target.Unit);
        }

        Figures.Print("careers.missed", targets.Count(target => !target.IsMet), "targets");
    }
}
