using Engine.Time;

namespace Engine.Async;

/// <summary>What a <see cref="Routine"/> yields to say when it goes on.</summary>
public readonly struct Wait
{
    private readonly int _frame;
    private readonly double _time;
    private readonly object? _awaited;

    private Wait(int frame = 0, double time = 0, object? awaited = null) =>
        (_frame, _time, _awaited) = (frame, time, awaited);

    public static Wait NextFrame => Frames(1);

    public static Wait Frames(int count) => new(frame: Application.Current.Clock.FrameCount + count);

    /// <summary>Waits for game time to pass.</summary>
    public static Wait Seconds(float seconds) => new(time: Application.Current.Clock.ExactTime + seconds);

    /// <summary>Waits for another routine to end or be stopped.</summary>
    public static Wait For(Routine routine) => new(awaited: routine);

    /// <summary>Waits for a task to end, however it does.</summary>
    public static Wait For(Task task) => new(awaited: task);

    public static Wait While(Func<bool> keepWaiting) => new(awaited: keepWaiting);

    internal bool IsOver(Clock clock) =>
        _awaited switch
        {
            Routine routine => !routine.IsRunning,
            Task task => task.IsCompleted,
            Func<bool> keepWaiting => !keepWaiting(),
            _ => clock.FrameCount >= _frame && clock.ExactTime >= _time,
        };
}
