using static SDL.SDL3;

namespace Engine.Desktop;

/// <summary>Spaces frames evenly in real time. A late frame is not made up for by hurried ones.</summary>
internal sealed class FramePacer
{
    private const double NanosecondsPerSecond = 1e9;

    private ulong _lastFrame = SDL_GetTicksNS();
    private ulong _lastDue = SDL_GetTicksNS();

    /// <summary>Sleeps until the next frame is due, and tells the seconds since the last.</summary>
    public float Wait(float framesPerSecond)
    {
        var now = SDL_GetTicksNS();
        _lastDue = Math.Max(now, _lastDue + (ulong)(NanosecondsPerSecond / framesPerSecond));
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
}
