using Engine.Time;

namespace Engine.Async;

/// <summary>Waits on the current application's frames and clock. All resume on its main thread.</summary>
public static class Frame
{
    /// <summary>Resumes in the next frame, after its updates.</summary>
    public static Task Next(CancellationToken cancellation = default)
    {
        var clock = Application.Current.Clock;
        var frame = clock.FrameCount;

        // Behind a loading screen a frame comes as soon as there is work for it, and this is some.
        Application.Current.MainThread.Post(static () => { });
        return Until(() => clock.FrameCount > frame, cancellation);
    }

    /// <summary>Resumes when this frame has been drawn.</summary>
    public static Task End(CancellationToken cancellation = default) => At(FramePhase.EndOfFrame, cancellation);

    /// <summary>Resumes the next time that a frame comes to <paramref name="phase"/>.</summary>
    public static Task At(FramePhase phase, CancellationToken cancellation = default) =>
        Application.Current.Waits.Add(phase, static () => true, cancellation);

    /// <summary>Resumes once the condition holds. It is tested once in each frame, after the updates, and not now.</summary>
    public static Task Until(Func<bool> condition, CancellationToken cancellation = default) =>
        Application.Current.Waits.Add(FramePhase.Waits, condition, cancellation);

    /// <summary>Resumes after so much game time, which stands still while the game is paused.</summary>
    public static Task Delay(TimeSpan duration, CancellationToken cancellation = default)
    {
        var clock = Application.Current.Clock;
        var due = clock.ExactTime + duration.TotalSeconds;
        return Until(() => clock.ExactTime >= due, cancellation);
    }

    /// <summary>Resumes after so much time, paused or not.</summary>
    public static Task DelayUnscaled(TimeSpan duration, CancellationToken cancellation = default)
    {
        var clock = Application.Current.Clock;
        var start = clock.GetTimestamp();
        return Until(() => clock.GetElapsedTime(start) >= duration, cancellation);
    }
}
