/*
 * Checks that preferences pass from one application to the next through their data folder, and
 * that a damaged or blocked file costs neither the start nor the values set since.
 */
using Engine.Diagnostics;

namespace Engine.Tests.Device;

public sealed class PreferencesTests
{
    [Fact]
    public void Preferences_outlast_the_application_and_a_damaged_file_is_kept_aside()
    {
        using var folder = new TemporaryFolder();
        Application Start() => new(new ApplicationOptions { Device = new() { DataFolder = folder.Path } });

        // Save is not called, so disposing the application must write the file, and must do so
        // before the next one starts.
        using (var first = Start())
        {
            first.Preferences.SetInt("accepted", 1);
        }

        using (var second = Start())
        {
            second.Preferences.GetInt("accepted").ShouldBe(1);
        }

        File.WriteAllText(folder["preferences.json"], "{ \"accep");
        using var third = Start();

        third.Preferences.Has("accepted").ShouldBeFalse();
        File.ReadAllText(folder["preferences.json.damaged"]).ShouldBe("{ \"accep");
    }

    [Fact]
    public void A_disk_that_refuses_the_preferences_is_a_warning_until_it_takes_them()
    {
        using var folder = new TemporaryFolder();
        // A folder in place of the file makes the first Save fail. The second succeeds without
        // another SetInt, so a failed save must leave the values waiting to be written.
        var inTheWay = Directory.CreateDirectory(folder["preferences.json/x"]);
        using var game = new TestApplication(new() { Device = new() { DataFolder = folder.Path } });
        game.Application.Preferences.SetInt("accepted", 1);

        game.Application.Preferences.Save();
        inTheWay.Parent!.Delete(recursive: true);
        game.Application.Preferences.Save();

        game.Log.ShouldHaveSingleItem().Kind.ShouldBe(LogKind.Warning);
        File.ReadAllText(folder["preferences.json"]).ShouldContain("accepted");
    }
}
