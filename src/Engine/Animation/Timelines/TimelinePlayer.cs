using Engine.Content;
using Engine.Scenes;

namespace Engine.Animation;

/// <summary>Plays an authored sequence of tracks once, or shows any moment of it.</summary>
[FrameOrder(90)]
public sealed class TimelinePlayer : Component
{
    [Serialized]
    internal TimelineTrack[] _tracks = [];

    private double _lastReading;

    /// <summary>Seconds from the start. Setting it is a jump, which shows at the next evaluation.</summary>
    public float Time { get; set; }

    /// <summary>Until the last track ends.</summary>
    public float Duration
    {
        get
        {
            var duration = 0f;
            foreach (var track in _tracks)
            {
                duration = Math.Max(duration, track._start + track._duration);
            }

            return duration;
        }
    }

    public bool IsPlaying { get; private set; }

    /// <summary>The seconds that it runs by, such as those of the audio clock; the game's if null.</summary>
    public Func<double>? TimeBase
    {
        get;
        set
        {
            field = value;
            _lastReading = Reading;
        }
    }

    private double Reading => TimeBase?.Invoke() ?? Clock.ExactTime;

    /// <summary>Runs on from <see cref="Time"/> to the end.</summary>
    public void Play()
    {
        (IsPlaying, _lastReading) = (true, Reading);
        Evaluate();
    }

    /// <summary>Leaves things as they are shown, and rewinds.</summary>
    public void Stop() => (IsPlaying, Time) = (false, 0);

    /// <summary>Shows the moment at <see cref="Time"/>.</summary>
    public void Evaluate()
    {
        foreach (var track in _tracks)
        {
            track.Show(Time - track._start);
        }
    }

    protected override void LateUpdate()
    {
        if (!IsPlaying)
        {
            return;
        }

        var (before, reading) = (Time, Reading);
        Time += (float)(reading - _lastReading);
        _lastReading = reading;
        foreach (var track in _tracks)
        {
            if (before <= track._start && track._start < Time)
            {
                track.Begin();
            }
        }

        IsPlaying = Time <= Duration;
        Time = Math.Min(Time, Duration);
        Evaluate();
    }
}
