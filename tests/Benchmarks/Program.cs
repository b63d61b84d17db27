/*
 * Runs benchmarks by name, or acts as one of two helper players when the first argument asks for
 * that. One name runs in this process; several names, or none for the whole set, start this
 * program again once for each.
 */
using System.Diagnostics;
using System.Reflection;
using Benchmarks;

if (args is [DuelPlayer.Argument, var services])
{
    DuelPlayer.Run(new Uri(services));
    return 0;
}

if (args is [EveningPlayer.Argument, var folder])
{
    EveningPlayer.Run(folder);
    return 0;
}

// Names must be unique, or ToDictionary throws.
var benchmarks = Assembly
    .GetExecutingAssembly()
    .GetTypes()
    .SelectMany(type => type.GetMethods(BindingFlags.Public | BindingFlags.Static))
    .Where(method => method.IsDefined(typeof(BenchmarkAttribute)))
    .ToDictionary(method => method.GetCustomAttribute<BenchmarkAttribute>()!.Name);

// Checked before anything runs, so a misspelt name costs no time.
if (args.FirstOrDefault(name => !benchmarks.ContainsKey(name)) is { } unknown)
{
    Console.Error.WriteLine($"There is no benchmark '{unknown}', only: {string.Join(", ", benchmarks.Keys.Order())}");
    return 2;
}

if (args is [var only])
{
    benchmarks[only].CreateDelegate<Action>()();
    return 0;
}

// A process for each, so that none profits from what another has warmed up.
var exitCode = 0;
foreach (var name in args.Length > 0 ? args : [.. benchmarks.Keys.Order()])
{
    using var process = Process.Start(Path.Combine(AppContext.BaseDirectory, "Benchmarks"), name);
    process.WaitForExit();
    // Stays nonzero once any child has failed: 1 and 2 give 3.
    exitCode |= process.ExitCode;
}

return exitCode;
