using Engine.Mathematics;

namespace Engine.Audio;

/// <summary>
/// One clip on its way from start to end, as the main thread reckons it from the audio clock. It goes on whether or
/// not a voice plays it, so nothing has to come back from the audio thread.
/// </summary>
internal sealed class Playback
{
    private const float HighestPitch = 8;
    private const float LoudestGain = 100;
    private const float Inaudible = 1e-5f;

    /// <summary>What a sound that has a voice counts more, so that two of like volume don't take turns.</summary>
    private const float IncumbentBonus = 1.3f;

    private long? _delay;
    private long _end;
    private bool _isScheduled;
    private float _volumeScale;
    private Arrival _arrival;
    private long _voiceId;

    /// <summary>Where its voice sets in. Every order repeats this, since the audio thread may never see the first.</summary>
    private (long Time, double Cursor) _entry;

    /// <summary>The frame of the audio clock at which the clip is at <see cref="Cursor"/>.</summary>
    private long _cursorTime;

    public AudioSource Source { get; private set; } = null!;
    public AudioClip Clip { get; private set; } = null!;

    /// <summary>In frames of the clip.</summary>
    public double Cursor { get; private set; }

    public bool HasVoice => _voiceId != 0;

    private bool Loops => Source.Loop && Source.Current == this;

    private double Step =>
        (Source.Pitch > 0 ? Math.Min(Source.Pitch, HighestPitch) : 0) * (double)Clip.SampleRate / AudioWorld.SampleRate;

    public void Begin(AudioSource source, AudioClip clip, float volumeScale) =>
        (Source, Clip, _volumeScale, _end, Cursor, _voiceId) = (source, clip, volumeScale, long.MaxValue, 0, 0);

    public void Clear() => (Source, Clip) = (null!, null!);

    public void StartAfter(float seconds) => (_delay, _isScheduled) = (Math.Max(ToFrames(seconds), 0), false);

    public void StartAt(double time) => (_delay, _isScheduled, _cursorTime) = (null, true, ToFrames(time));

    public void EndAt(double time) => _end = ToFrames(time);

    /// <summary>Brings it up to date; false once it is over.</summary>
    /// <param name="handover">When the sounds of this frame can begin; a delay counts from there.</param>
    /// <param name="now">The audio clock.</param>
    public bool Advance(long handover, long now)
    {
        if (_delay is { } delay)
        {
            (_cursorTime, _delay) = (handover + delay, null);
        }

        if (now > _cursorTime)
        {
            Cursor += (now - _cursorTime) * Step;
            _cursorTime = now;
        }

        if (Cursor >= Clip.Frames && Loops)
        {
            Cursor %= Clip.Frames;
        }

        return Cursor < Clip.Frames && now < _end && Source.IsActiveAndEnabled;
    }

    /// <summary>Finds how it reaches the listener. The result ranks it for a voice; null if it needs none.</summary>
    public double? Weigh(in Pose listener, AudioWorld world)
    {
        _arrival = Source.ArrivalAt(listener);
        _arrival = Source.FindBus(world) is { } bus ? _arrival.Through(bus) : _arrival;
        var gain = Math.Min(_arrival.Gain * _volumeScale, LoudestGain);

        // Asked this way round, a setting that is no number silences one sound and not the whole mix.
        if (!(gain > Inaudible && Step > 0 && float.IsFinite(_arrival.Pan + _arrival.Muffling)))
        {
            return null;
        }

        _arrival = _arrival with { Gain = gain };
        var loudness = gain * Clip._step * short.MaxValue * (HasVoice ? IncumbentBonus : 1);
        return Source.Priority + loudness / (1.0 + loudness);
    }

    public void GainVoice(long id) => (_voiceId, _entry) = (id, (_cursorTime, Cursor));

    public void LoseVoice() => _voiceId = 0;

    public VoiceOrder ToOrder() =>
        new()
        {
            Id = _voiceId,
            Clip = Clip,
            Start = _entry.Time,
            Offset = _entry.Cursor,
            KeepsTime = _isScheduled || _entry.Cursor > 0,
            End = _end,
            Step = Step,
            Loops = Loops,
            Gains = _arrival.Gain * Vector2.SquareRoot(new Vector2(1 - _arrival.Pan, 1 + _arrival.Pan)),
            Muffling = _arrival.Muffling,
        };

    private static long ToFrames(double seconds) => (long)Math.Round(seconds * AudioWorld.SampleRate);
}
