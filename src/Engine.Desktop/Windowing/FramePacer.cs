using static SDL.SDL3;

namespace Engine.Desktop;

/// <summary>Spaces frames evenly in real time. A late frame is not made up for by hurried ones.</summary>
internal sealed class FramePacer
{
    private const double NanosecondsPerSecond = 1e9;

    private ulong _lastFrame = SDL_GetTicksNS();
    private ulong _lastDue = SDL_GetTicksNS();

    /// <summary>Until the next frame is due; none if it is late.</summary>
    public TimeSpan TimeLeft(float framesPerSecond)
    {
        var (now, due) = (SDL_GetTicksNS(), NextDue(framesPerSecond));
        return due > now ? TimeSpan.FromMicroseconds((due - now) / 1000) : TimeSpan.Zero;
    }

    /// <summary>Sleeps until the next frame is due, and tells the seconds since the last.</summary>
    public float Wait(float framesPerSecond)
    {
        var now = SDL_GetTicksNS();
        _lastDue = Math.Max(now, NextDue(framesPerSecond));
        if (_lastDue > now)
        {
            SDL_DelayNS(_lastDue - now);
        }

        return Lap();
    }

    /// <summary>The seconds since the last frame, for one that nobody has waited for.</summary>
    public float Lap()
    {
        var now = SDL_GetTicksNS();
        var seconds = (now - _lastFrame) / NanosecondsPerSecond;
        _lastFrame = now;
        return (float)seconds;
    }

    private ulong NextDue(float framesPerSecond) => _lastDue + (ulong)(NanosecondsPerSecond / framesPerSecond);
}
