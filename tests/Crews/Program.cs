using System.Diagnostics;
using Crews;
using RadazUvodarIderezi.Shared.Progression;

// Without arguments every house is robbed, unseen and loud, at Easy and at Hard.
if (args is [var queue, var manner, var difficulty, .. var rest])
{
    try
    {
        var job = Job.All.Single(job => job.Queue == queue);
        var seed = rest is [var number] ? int.Parse(number) : 1;
        var outcome = job.Do(manner == "unseen", Enum.Parse<Difficulty>(difficulty), seed, Console.Error.WriteLine);
        Console.WriteLine($"{queue}, {manner}, {difficulty}: {outcome.Minutes:0.0} minutes, {outcome.Falls} falls");
        return 0;
    }
    catch (HeistFailed failure)
    {
        Console.WriteLine($"{queue}, {manner}, {difficulty}: FAILED, {failure.Message}");
        return 1;
    }
}

var exitCode = 0;
var runs =
    from job in Job.All
    from way in (string[])["unseen", "loud"]
    from level in (Difficulty[])[Difficulty.Easy, Difficulty.Hard]
    select (string[])[job.Queue, way, $"{level}"];
Parallel.ForEach(
    runs,
    new() { MaxDegreeOfParallelism = Math.Max(1, Environment.ProcessorCount / 2) },
    run =>
    {
        var start = new ProcessStartInfo(Environment.ProcessPath!, run) { RedirectStandardError = true };
        using var process = Process.Start(start)!;
        process.StandardError.ReadToEnd();
        process.WaitForExit();
        Interlocked.Or(ref exitCode, process.ExitCode);
    }
);
return exitCode;
