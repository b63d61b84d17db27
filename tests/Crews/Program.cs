using System.Diagnostics;
using BackendData;
using Crews;
using RadazUvodarIderezi.Shared.Progression;
using Support;

const string Draws = "draws";
const int Seeds = 20;

switch (args)
{
    case []:
        return Start(
            from job in Job.All
            from way in (string[])["unseen", "loud"]
            from level in (string[])["Easy", "Hard"]
            select (string[])[job.Queue, way, level]
        );
    case [Draws]:
        return Start(
            from queue in Queues.All
            where queue.IsHeist && queue.Name != Queues.Tutorial
            from contract in queue.Contracts
            select (string[])[Draws, queue.Name, $"{contract.Difficulty}"]
        );
    case [Draws, var name, var level]:
        return LookRound(name, Enum.Parse<Difficulty>(level));
    case [var name, var way, var level, .. var rest]:
        return Rob(name, way == "unseen", Enum.Parse<Difficulty>(level), rest is [var seed] ? int.Parse(seed) : 1);
    default:
        Console.Error.WriteLine("Usage: Crews [draws | HEIST unseen|loud DIFFICULTY [SEED]]");
        return 2;
}

// Each in a process of its own, and half the machine for all of them.
static int Start(IEnumerable<string[]> runs)
{
    var exitCode = 0;
    Parallel.ForEach(
        runs,
        new() { MaxDegreeOfParallelism = Math.Max(1, Environment.ProcessorCount / 2) },
        run =>
        {
            using var process = Process.Start(
                new ProcessStartInfo(Environment.ProcessPath!, run) { RedirectStandardError = true }
            )!;
            process.StandardError.ReadToEnd();
            process.WaitForExit();
            Interlocked.Or(ref exitCode, process.ExitCode);
        }
    );
    return exitCode;
}

static int Rob(string name, bool isUnseen, Difficulty difficulty, int seed)
{
    var title = $"{name}, {(isUnseen ? "unseen" : "loud")}, {difficulty}, seed {seed}";
    try
    {
        var job = Job.All.Single(job => job.Queue == name);
        var outcome = job.Do(isUnseen, difficulty, seed, Console.Error.WriteLine);
        Console.WriteLine(
            $"{title}: {outcome.Minutes:0.0} minutes, {outcome.Falls} falls, never below {outcome.LeastHealth} health"
        );
        return 0;
    }
    catch (HeistFailed failure)
    {
        Console.WriteLine($"{title}: FAILED, {failure.Message}");
        return 1;
    }
}

static int LookRound(string name, Difficulty difficulty)
{
    using var match = TestMatch.Gather(name, options: new() { Difficulty = difficulty });
    match.OpenContracts(match.Host);
    match.Launch();
    var faults = Survey.FaultsOf(match, difficulty, Seeds).ToList();
    Console.WriteLine($"{name}, {difficulty}: {Seeds} draws, {faults.Count} faults");
    faults.ForEach(Console.WriteLine);
    return faults.Count > 0 ? 1 : 0;
}
