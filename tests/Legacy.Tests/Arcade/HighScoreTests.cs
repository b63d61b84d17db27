using Engine.Device;
using Legacy.Arcade;

namespace Legacy.Tests.Arcade;

public sealed class HighScoreTests
{
    [Fact]
    public void Scores_outlast_a_restart_and_a_damaged_file()
    {
        using var folder = new TemporaryFolder();
        using (var test = Open(folder, out var table))
        {
            table.Enter("ZOË", 9500);
            table.Enter("MAX", 10);
        }

        using (var test = Open(folder, out var table))
        {
            table.Scores.Select(score => score.Name).ShouldBe(["ZOË", "ANN", "BEA", "CAL", "DOT", "EVE"]);
        }

        File.WriteAllText(Path.Combine(folder.Path, "scores.data"), "900000 points for me");
        using (var test = Open(folder, out var table))
        {
            table.Scores[0].Name.ShouldBe("ANN");
            test.TakeErrors().ShouldNotBeEmpty();
        }
    }

    private static TestApplication Open(TemporaryFolder folder, out HighScoreTable table)
    {
        var test = new TestApplication(new() { Device = new DeviceInfo { DataFolder = folder.Path } });
        var corner = Corner.Of(HighScoreTable.HighScoreMachine).Build();
        table = test.Application.Scenes.Active.Add(corner).Require<HighScoreTable>();
        test.Step();
        return test;
    }
}
