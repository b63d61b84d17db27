/*
 * Plays every queue that is not a heist at two levels of skill, several evenings each, and prints
 * the averages beside the marks they should meet. Run lists the combinations, plays them in
 * parallel, gathers the figures by queue and skill, and only then writes the tables, so the
 * parallel work cannot mix up the output.
 */
using BackendData;
using Crews;

namespace Benchmarks;

/// <summary>
/// What contests against bots give to a lone player of low and of middling skill, beside what they should: a table for each
/// queue.
/// </summary>
internal static class ContestBenchmark
{
    private const int Evenings = 8;

    /// <summary>
    /// A yes or no becomes 100 or 0, so that its average is a percentage: 2 wins in 8 evenings give
    /// 25. The mark is only printed; nothing is compared with it.
    /// </summary>
    private static readonly (string Name, Func<ContestFigures, double> Of, string Mark)[] Rows =
    [
        ("won, %", match => match.IsWon ? 100 : 0, "25 and 50"),
        ("decided, %", match => match.IsDecided ? 100 : 0, "90 or more"),
        ("turned in the last minute, %", match => match.IsLateTurn ? 100 : 0, "20"),
        ("rank by kills", match => match.Rank, "not always 8"),
        ("kills ahead of the last", match => match.AheadOfLast, "-4 or more"),
        ("best bot's kills", match => match.BestBot, "at most twice the next"),
        ("median bot's kills", match => match.MedianBot, ""),
        ("in play, %", match => 100 * match.InPlay, "85 or more"),
        ("fights within 15 s, %", match => 100 * match.FoughtSoon, "90 or more"),
        ("falls within 5 s, %", match => 100 * match.FellSoon, "1 or less"),
        ("cash carried, %", match => 100 * match.CashCarried, "60 or more, for cash"),
    ];

    [Benchmark("contests")]
    public static void Run()
    {
        // Half the processors, but at least one, since a single core would give 0, which
        // WithDegreeOfParallelism rejects.
        var matches = (
            from queue in Queues.All
            where queue is { IsHeist: false }
            from skill in (Skill[])[Skill.Low, Skill.Middle]
            from evening in Enumerable.Range(1, Evenings)
            select (Queue: queue.Name, Skill: skill, Evening: evening)
        )
            .AsParallel()
            .WithDegreeOfParallelism(Math.Max(1, Environment.ProcessorCount / 2))
            .Select(match => (match.Queue, match.Skill, Figures: Contest.Play(match.Queue, match.Skill, match.Evening)))
            .ToLookup(match => (match.Queue, match.Skill), match => match.Figures);
        // Parallel matches finish in no fixed order, so the queues are sorted to keep the tables
        // in the same order every time.
        foreach (var queue in matches.Select(match => match.Key.Queue).Distinct().Order())
        {
            Console.WriteLine($"\n{queue, -30}{"low", 8}{"middle", 8}   mark");
            foreach (var (name, of, mark) in Rows)
            {
                var (low, middle) = (
                    matches[(queue, Skill.Low)].Average(of),
                    matches[(queue, Skill.Middle)].Average(of)
                );
                Console.WriteLine($"{name, -30}{low, 8:0.#}{middle, 8:0.#}   {mark}");
            }
        }
    }
}
