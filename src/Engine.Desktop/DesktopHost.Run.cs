using System.Diagnostics;
using Engine.Content;
using Engine.Device;
using Engine.Rendering;
using Engine.Time;

namespace Engine.Desktop;

public sealed partial class DesktopHost
{
    /// <summary>Frames drawn before a picture, for what builds on the frame before, such as frosted glass.</summary>
    private const int FramesToSettle = 1;

    /// <summary>The limit lies a little above the display's rate, so that the display sets the pace if it can.</summary>
    private const float DisplayHeadroom = 1.02f;

    private const float HighestFrameRate = 1000;

    /// <summary>Between two pictures of a loading screen, so that most of the time is left for loading.</summary>
    private static readonly TimeSpan LoadingPause = TimeSpan.FromMilliseconds(33);

    /// <summary>Runs frames until the application quits or the plan is fulfilled; gives the process's exit code.</summary>
    public int Run(RunPlan plan)
    {
        var pictures = new Queue<PictureRequest>(plan.Pictures.OrderBy(picture => picture.Seconds));
        var hasFixedSteps = pictures.Count > 0;
        var end = plan.Seconds ?? (hasFixedSteps ? 0 : double.PositiveInfinity);
        var pacer = new FramePacer();
        var start = _application.Clock.UnscaledTime;

        // Half a step more, so that the frame that ends at a moment counts as having reached it.
        double Reached() => _application.Clock.UnscaledTime - start + TickLoop.Seconds / 2;
        void StepInTime()
        {
            _application.Clock.Follow(DateTimeOffset.UtcNow);
            StepFreely(pacer.Wait(FrameRateLimit()), mayRest: plan.Seconds is null);
        }

        _frameWithinPoll = hasFixedSteps ? null : StepInTime;
        while (_application.ExitCode is null && (pictures.Count > 0 || Reached() < end))
        {
            if (!hasFixedSteps)
            {
                LoadUnseen(pacer);
                StepInTime();
                continue;
            }

            // Minutes would pass in the time of one read, and the picture show what no player sees.
            if (plan.KeepsToRealTime || _application.Content.PendingLoads > 0)
            {
                pacer.Wait(TickLoop.Rate);
            }

            var drawnUntil = Reached() + (FramesToSettle + 1) * TickLoop.Seconds;
            Step(
                TickLoop.Seconds,
                !_window.IsOffscreen || (pictures.TryPeek(out var next) && next.Seconds <= drawnUntil)
            );
            while (pictures.TryPeek(out var due) && due.Seconds <= Reached())
            {
                Save(pictures.Dequeue().File);
            }
        }

        foreach (var missed in pictures)
        {
            _application.Log.Error($"{missed.File} was not taken: the program ended before second {missed.Seconds}.");
        }

        _application.Quit();
        return pictures.Count > 0 && _application.ExitCode == 0 ? 1 : _application.ExitCode!.Value;
    }

    /// <summary>A load is a chain of questions and answers. Behind its screen none waits for the next frame that is seen.</summary>
    private void LoadUnseen(FramePacer pacer)
    {
        var start = Stopwatch.GetTimestamp();
        while (
            _application is { Rendering: { IsScreenCovered: true, IsPictureDue: false }, ExitCode: null }
            && LoadingPause - Stopwatch.GetElapsedTime(start) is { Ticks: > 0 } left
            && _application.MainThread.AwaitWork(left)
        )
        {
            Step(pacer.Lap(), isSeen: false);
        }
    }

    private void StepFreely(float seconds, bool mayRest)
    {
        var window = _application.Window;
        if (mayRest && !window.HasFocus && !_application.Device.RunsInBackground)
        {
            TakeEvents();
            return;
        }

        Step(seconds, isSeen: !window.IsPaused);
    }

    private float FrameRateLimit()
    {
        var isDisplayBound =
            _application.Window is { WaitsForDisplay: true } or { IsPaused: true } || _window.IsOffscreen;
        var ceiling = isDisplayBound ? _window.RefreshRate * DisplayHeadroom : HighestFrameRate;
        return
            _application.Device.TargetFrameRate is > 0 and int target
            && target * DisplayHeadroom * DisplayHeadroom < ceiling
            ? target
            : ceiling;
    }

    private void Save(string file)
    {
        try
        {
            TakePicture().SavePng(file);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            throw new HostException($"The picture {file} could not be written: {exception.Message}", exception);
        }
    }
}
