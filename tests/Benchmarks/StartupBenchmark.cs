/*
 * Measures how long the built program takes to show its first menu picture. Run first prepares a
 * data folder by playing a test game up to the main menu, then has Start launch the program on
 * that folder several times. Start reads the timing lines that the program prints and returns them
 * as steps, from which Run prints the figures of the median run and the end of the slowest.
 */
using System.Diagnostics;
using Content.Baking;
using RadazUvodarIderezi.Scripts.App;
using RadazUvodarIderezi.Scripts.Content;
using Support;

namespace Benchmarks;

/// <summary>Starts the program as ./play has built it and would start it, for a player who has been here before.</summary>
internal static class StartupBenchmark
{
    /// <summary>
    /// Odd, so that the sorted runs have a true middle: 5 / 2 is index 2, with two runs on either
    /// side.
    /// </summary>
    private const int Runs = 5;

    [Benchmark("startup")]
    public static void Run()
    {
        var program = Repository.PathOf("artifacts/play/Vornak.dll");
        if (!File.Exists(program))
        {
            throw new FileNotFoundException("Build the program first: ./play --help", program);
        }

        using var folder = new TemporaryFolder();
        // The game and its services are closed before the first start, so the program does not
        // share the database file with them. The folder is declared earlier and therefore outlives
        // every start.
        using (
            var services = new TestServices(options =>
                options with
                {
                    DatabaseFile = Services.VornakServices.DatabaseIn(folder.Path),
                }
            )
        )
        using (var game = new TestGame(new() { Services = services, DataFolder = folder.Path }))
        {
            game.AwaitState<MainMenusLauncher>();
            game.Application.Preferences.Save();
        }

        // The first start notes what later ones compile ahead. Of those, the median is shown.
        Start(program, folder.Path);
        // Sorted by the end of the last step, which Start guarantees to be the first picture.
        var runs = Enumerable
            .Range(0, Runs)
            .Select(_ => Start(program, folder.Path))
            .OrderBy(run => run[^1].End)
            .ToList();
        var steps = runs[Runs / 2];
        // A name may occur in several steps, whose times are then added up.
        foreach (var step in steps.GroupBy(step => step.Name))
        {
            Figures.Print($"startup.{step.Key.ToLowerInvariant()}", step.Sum(each => each.Took), "ms");
        }

        Figures.Print("startup.menu_loaded_at", steps[^1].End - steps[^1].Took, "ms");
        Figures.Print("startup.menu_shown_at", steps[^1].End, "ms");
        Figures.Print("startup.slowest_shown_at", runs[^1][^1].End, "ms");
    }

    /// <summary>The steps up to the first picture of the menus.</summary>
    private static List<(string Name, int End, int Took)> Start(string program, string dataFolder)
    {
        string[] arguments =
        [
            program,
            "--data",
            dataFolder,
            "--offscreen",
            "--size",
            "1280x720",
            "--seconds",
            "60",
            "--timings",
        ];
        using var process = Process.Start(
            new ProcessStartInfo("dotnet", arguments)
            {
                RedirectStandardOutput = true,
                RedirectStandardError = true,
                Environment = { ["GLIBC_TUNABLES"] = "glibc.malloc.hugetlb=1" },
            }
        )!;
        // Read in the background, since a full error pipe would block the program while this side
        // waits for its output.
        var errors = process.StandardError.ReadToEndAsync();
        List<(string Name, int End, int Took)> steps = [];
        while (steps is not [.., { Name: LoadTimes.FirstPicture }])
        {
            var line =
                process.StandardOutput.ReadLine()
                ?? throw new InvalidOperationException($"The menus never came. {errors.Result}");
            // Other output is skipped. A line "step Fonts 420 80" becomes a step that ended at 420
            // and took 80, so it began at 340.
            if (line.Split(' ') is ["step", var name, var end, var took])
            {
                steps.Add((name, int.Parse(end), int.Parse(took)));
            }
        }

        // The program would run on after its first picture. Waiting for its end keeps it from
        // slowing the next start or holding files in the folder.
        process.Kill();
        process.WaitForExit();
        return steps;
    }
}
