/*
 * Checks that a log file includes messages from before Open, keeps the previous run's file, and
 * stops growing at its limit.
 */
using Engine.Diagnostics;

namespace Engine.Tests.Diagnostics;

public sealed class LogFileTests
{
    [Fact]
    public void It_has_what_came_before_it_was_opened_keeps_the_run_before_and_stops_in_time()
    {
        using var folder = new TemporaryFolder();
        var path = Path.Combine(folder.Path, "Game.log");
        Run("first run");

        Run("second run", "opened", new string('x', 300), "too much");

        File.ReadAllText(path + LogFile.PreviousEnding).ShouldContain("first run");
        var lines = File.ReadAllLines(path);
        lines.Length.ShouldBe(3);
        lines[0].ShouldEndWith("Warning: second run");
        lines[1].ShouldEndWith("opened");
        lines[2].ShouldContain("full");

        void Run(string early, params string[] later)
        {
            var log = new EngineLog();
            // With 200 as the limit, the 300 letters do not fit: a line saying that the file is
            // full takes their place, and "too much" leaves no trace.
            using var file = new LogFile(log, maxLength: 200);
            log.Warning($"<color=red>{early}</color>");
            file.Open(path);
            Array.ForEach(later, line => log.Info(line));
        }
    }
}
