namespace Engine.Audio;

/// <summary>One sound on the audio thread. Every change of its volume is a short ramp, so that nothing clicks.</summary>
internal sealed class Voice
{
    private const int RampFrames = AudioRenderer.BlockFrames;

    /// <summary>The fade that leads up to a scheduled end: a millisecond.</summary>
    private const int CutFrames = 48;

    /// <summary>The main thread reckons a little ahead of a voice that began late, and dismisses it this much early.</summary>
    private const int LongestLagFrames = 1024;

    private readonly LowPass[] _filters = new LowPass[2];
    private VoiceOrder _order;
    private long _start;
    private double _cursor;
    private Vector2 _gains;
    private Vector2 _slope;
    private int _rampLeft;
    private bool _isFadingOut;

    public bool IsDismissed { get; private set; }
    public bool HasEnded { get; private set; }

    /// <summary>Frames of output until the clip runs out.</summary>
    private double FramesLeft =>
        _order.Loops ? double.PositiveInfinity : Math.Ceiling((_order.Clip.Frames - _cursor) / _order.Step);

    public void Begin(in VoiceOrder order, long now)
    {
        (_order, _start) = (order, order.Start);
        (IsDismissed, HasEnded, _isFadingOut) = (false, false, false);
        Array.Clear(_filters);
        _cursor = order.Offset + (order.KeepsTime ? Math.Max(now - order.Start, 0) * order.Step : 0);
        _cursor = order.Loops ? _cursor % order.Clip.Frames : _cursor;

        // A clip's own attack is left as it is; only one that joins in half-way is faded in.
        _gains = _cursor > 0 ? Vector2.Zero : order.Gains;
        RampTo(order.Gains, RampFrames);
    }

    public void Follow(in VoiceOrder order)
    {
        var hasNewGains = order.Gains != _order.Gains;
        _order = order;
        if (hasNewGains && !_isFadingOut)
        {
            _gains = _cursor > 0 ? _gains : order.Gains;
            RampTo(order.Gains, RampFrames);
        }
    }

    public void Dismiss(long now)
    {
        HasEnded |= _start >= now;
        if (!IsDismissed && !_isFadingOut && FramesLeft > LongestLagFrames)
        {
            FadeOut(RampFrames);
        }

        IsDismissed = true;
    }

    public void Clear() => _order = default;

    public void Mix(MixBlock block, long now, int frames)
    {
        for (var done = (int)Math.Clamp(_start - now, 0, frames); done < frames && !HasEnded; )
        {
            var count = FramesUntilSomethingChanges(now + done, frames - done);
            HasEnded = count <= 0;
            if (!HasEnded)
            {
                Play(block, done, count);
                done += count;
            }
        }
    }

    private int FramesUntilSomethingChanges(long now, int most)
    {
        var untilEnd = _order.End - now;
        var framesLeft = FramesLeft;

        // A clip that runs out just when it is to end joins its successor without a dip.
        var isCut = !_isFadingOut && framesLeft > untilEnd + 1.0;
        if (isCut && untilEnd <= CutFrames)
        {
            // An end that was ordered too late is faded all the same.
            FadeOut(untilEnd > 0 || now <= _start ? (int)Math.Max(untilEnd, 0) : CutFrames);
        }

        var limit = _isFadingOut ? _rampLeft : untilEnd - (isCut ? CutFrames : 0);
        limit = _rampLeft > 0 ? Math.Min(limit, _rampLeft) : limit;
        return framesLeft > 0 ? (int)Math.Min(Math.Min(limit, most), framesLeft) : 0;
    }

    private void Play(MixBlock block, int first, int count)
    {
        var clip = _order.Clip;
        var samples = block.Scratch.AsSpan(0, count);
        var (gains, slope) = (_gains * clip._step, _slope * clip._step);
        for (var ear = 0; ear < 2; ear++)
        {
            if (ear < clip.Channels)
            {
                Resampler.Read(clip.Channel(ear), _cursor, _order.Step, _order.Loops, samples);
                _filters[ear].Apply(samples, _order.Muffling);
            }

            MixBlock.Add(samples, (ear == 0 ? block.Left : block.Right).AsSpan(first, count), gains[ear], slope[ear]);
        }

        _cursor += count * _order.Step;
        _cursor = _order.Loops && _cursor >= clip.Frames ? _cursor % clip.Frames : _cursor;
        _gains += _slope * count;
        _rampLeft = Math.Max(_rampLeft - count, 0);
        _slope = _rampLeft > 0 ? _slope : Vector2.Zero;
    }

    private void FadeOut(int frames)
    {
        _isFadingOut = true;
        RampTo(Vector2.Zero, frames);
    }

    private void RampTo(Vector2 gains, int frames) =>
        (_slope, _rampLeft) = ((gains - _gains) / Math.Max(frames, 1), frames);
}
