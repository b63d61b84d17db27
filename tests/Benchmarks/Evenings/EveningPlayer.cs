/*
 * Plays the steps of an evening round and round until the process is killed. Before each step the
 * diary notes its index, the clock and the estate before and after it. The next process on the
 * same folder compares what it finds with both, and then repeats that step or goes on to the one
 * after.
 */
using System.Text.Json;
using RadazUvodarIderezi.Scripts.App;
using RadazUvodarIderezi.Scripts.UI;
using Services;
using Support;

namespace Benchmarks;

/// <summary>One process of the evening. It goes on where the last was killed, if the account is as that one left it.</summary>
internal static class EveningPlayer
{
    public const string Argument = "--evening-in";
    public const string AllIsThere = "All is there";

    public static void Run(string folder)
    {
        var diary = Path.Combine(folder, "diary.json");
        var last = File.Exists(diary) ? JsonSerializer.Deserialize<Entry>(File.ReadAllText(diary)) : null;
        var services = new TestServices(usual => usual with { DatabaseFile = VornakServices.DatabaseIn(folder) });
        services.Now = last?.Now ?? services.Now;
        var game = new TestGame(new() { Services = services, DataFolder = folder });
        var menus = game.AwaitState<MainMenusLauncher>();
        var splash = menus.Resolve<LoadingPresenterManager>();
        game.Until(() => !splash.IsSplashShown);
        var evening = new Evening(game, menus);
        evening.SettleIn();

        var found = evening.Estate;
        // A kill can fall before or after the step took effect, so either estate will do.
        if (last is not null && found != last.Before && found != last.After)
        {
            Console.WriteLine(
                $"{Evening.Steps[last.Step].Name} should have left {last.Before} or {last.After}, not {found}"
            );
            return;
        }

        // If step 4 was noted, finding its Before means doing 4 again, and finding its After means
        // 5 is next. Where both are equal, the step is repeated.
        var step =
            last is null ? 0
            : found == last.Before ? last.Step
            : last.Step + 1;
        Console.WriteLine($"{AllIsThere}: {found}, next is {Evening.Steps[step % Evening.Steps.Count].Name}");
        for (; ; step++)
        {
            var next = Evening.Steps[step %= Evening.Steps.Count];
            // Written aside and then moved over the diary, so that a kill during the writing
            // leaves the last entry whole. The entry must be in place before the step begins, or
            // the next start could not judge it.
            File.WriteAllText(
                diary + ".new",
                JsonSerializer.Serialize(new Entry(step, services.Now, evening.Estate, next.Expect(evening)))
            );
            File.Move(diary + ".new", diary, overwrite: true);
            next.Do(evening);
        }
    }

    /// <param name="Before">What the account amounted to.</param>
    /// <param name="After">What it amounts to once the step is done.</param>
    private sealed record Entry(int Step, DateTime Now, Estate Before, Estate After);
}
