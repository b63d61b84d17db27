using Engine.Diagnostics;

namespace Engine.Time;

/// <summary>
/// An application's only source of time. It stands still during a frame. As a <see cref="TimeProvider"/> it gives
/// unscaled time, and its timers, which any thread may set, fire on the main thread.
/// </summary>
public sealed partial class Clock : TimeProvider
{
    private static readonly TimeSpan MostDrift = TimeSpan.FromSeconds(10);

    private readonly DateTimeOffset _startTime;
    private readonly EngineLog _log;
    private long _elapsedTicks;
    private long _sleptTicks;

    internal Clock(DateTimeOffset startTime, EngineLog log) => (_startTime, _log) = (startTime.ToUniversalTime(), log);

    /// <summary>Seconds of game time at the start of this frame.</summary>
    public float Time => (float)ExactTime;

    /// <summary><see cref="Time"/> with the digits that a long session needs.</summary>
    public double ExactTime { get; private set; }

    /// <summary>Seconds of game time that this frame lasts.</summary>
    public float DeltaTime { get; private set; }

    /// <summary>Seconds since the application started, paused or not.</summary>
    public double UnscaledTime => GetTimestamp() / (double)TimeSpan.TicksPerSecond;

    public float UnscaledDeltaTime { get; private set; }

    /// <summary>How fast game time runs; 0 pauses it.</summary>
    public float TimeScale { get; set; } = 1;

    /// <summary>The most that one frame adds to game time, so that a hitch is not followed by a flood of ticks.</summary>
    public float MaximumDeltaTime { get; set; } = float.PositiveInfinity;

    /// <summary>The number of this frame; the first is 1.</summary>
    public int FrameCount { get; private set; }

    public DateTime UtcNow => GetUtcNow().UtcDateTime;

    public override long TimestampFrequency => TimeSpan.TicksPerSecond;

    public override long GetTimestamp() => Volatile.Read(ref _elapsedTicks);

    public override DateTimeOffset GetUtcNow() => _startTime.AddTicks(GetTimestamp() + Volatile.Read(ref _sleptTicks));

    /// <summary>
    /// Takes over the machine's time of day once the two lie far apart: no frame passes while a machine sleeps. Only the
    /// time of day jumps.
    /// </summary>
    public void Follow(DateTimeOffset machine)
    {
        var difference = machine - GetUtcNow();
        if (difference.Duration() > MostDrift)
        {
            Interlocked.Add(ref _sleptTicks, difference.Ticks);
        }
    }

    internal void Advance(float seconds)
    {
        if (!float.IsFinite(seconds) || seconds < 0)
        {
            throw new ArgumentOutOfRangeException(nameof(seconds), seconds, "A frame lasts zero seconds or more.");
        }

        FrameCount++;
        UnscaledDeltaTime = seconds;
        DeltaTime = Math.Min(seconds, MaximumDeltaTime) * TimeScale;
        ExactTime += DeltaTime;
        Interlocked.Add(ref _elapsedTicks, (long)Math.Round(seconds * (double)TimeSpan.TicksPerSecond));
    }
}
