using Engine;
using Engine.Desktop;
using Engine.Diagnostics;
using Engine.Rendering;
using Engine.Time;

namespace Gallery;

/// <summary>Shows one entry: as pictures, which need no display, or in a window until that is closed.</summary>
internal static class Showing
{
    /// <summary>What a view of a house may cost to draw.</summary>
    private const int MostCalls = 58;
    private const int MostTriangles = 83_000;

    /// <summary>False if anything went wrong; the terminal then says what.</summary>
    public static bool Run(Entry entry, CommandLine commandLine, bool isOneOfSeveral)
    {
        var log = EngineLog.ToTerminal();
        var hasFailed = false;
        log.Written += line => hasFailed |= line.IsFailure;
        using var application = new Application(
            new()
            {
                Log = log,
                Device = commandLine.Device(null),
                RandomSeed = 1,
            }
        );
        using var visit = application.Enter();
        using var host = new DesktopHost(
            application,
            commandLine.Host with
            {
                Title = entry.Name,
                IsOffscreen = commandLine.Host.IsOffscreen || commandLine.WantsPictures,
            }
        );

        log.Guard(() => Build(entry, new Stage(application, host)));
        if (hasFailed)
        {
            Console.Error.WriteLine($"{entry.Name} could not be put on the stage.");
            return false;
        }

        var plan = commandLine.Plan(entry.At);
        var pictures = plan
            .Pictures.Select(picture => picture with { File = FileFor(entry, picture.File, isOneOfSeveral) })
            .ToList();
        hasFailed |= host.Run(plan with { Pictures = pictures, KeepsToRealTime = false }) != 0;
        var cost = application.Rendering.Statistics[RenderPass.Scene];
        pictures.ForEach(picture =>
            Console.WriteLine($"{picture.File}  {cost.DrawCalls} calls, {cost.Triangles / 1000} thousand triangles")
        );
        if (entry.IsView && (cost.DrawCalls > MostCalls || cost.Triangles > MostTriangles))
        {
            Console.Error.WriteLine(
                $"{entry.Name} costs too much: {MostCalls} calls and {MostTriangles / 1000} thousand triangles are the limit."
            );
            return false;
        }

        return !hasFailed;
    }

    private static void Build(Entry entry, Stage stage)
    {
        var building = entry.Build(stage);
        while (!building.IsCompleted && stage.Application.ExitCode is null)
        {
            Thread.Sleep(1);
            stage.Host.Step(TickLoop.Seconds, isSeen: false);
        }

        if (building.IsCompleted)
        {
            building.GetAwaiter().GetResult();
        }
    }

    private static string FileFor(Entry entry, string file, bool isOneOfSeveral)
    {
        var name = entry.Name.Replace('/', '-');
        return file.Contains('*') || !isOneOfSeveral
            ? file.Replace("*", name)
            : $"{Path.ChangeExtension(file, null)}-{name}.png";
    }
}
