using Engine.Audio;

namespace Content.Sounds;

/// <summary>A value that changes over the seconds since a wave began.</summary>
internal delegate float Course(float time);

/// <summary>One channel of sound in the making. Its methods change it and return it, so that they can be chained.</summary>
internal sealed partial class Wave(float[] samples)
{
    public const int Rate = AudioWorld.SampleRate;
    public const float Step = 1f / Rate;

    /// <summary>The logarithm of 1000: a sound has died away once it has lost 60 decibels.</summary>
    private const float Dying = 6.9f;

    public float[] Samples { get; private set; } = samples;
    public float Seconds => Samples.Length * Step;

    public float Peak
    {
        get
        {
            var peak = 1e-12f;
            foreach (var sample in Samples)
            {
                peak = Math.Max(peak, Math.Abs(sample));
            }

            return peak;
        }
    }

    public static int Frames(double seconds) => (int)Math.Round(seconds * Rate);

    public static Wave Silence(double seconds = 0) => new(new float[Frames(seconds)]);

    /// <summary>From one value to another, most of the way within <paramref name="seconds"/>.</summary>
    public static Course Glide(float from, float to, float seconds) =>
        time => to + (from - to) * MathF.Exp(-3 * time / seconds);

    /// <summary>From one frequency to another, at an even pace to the ear.</summary>
    public static Course Sweep(float from, float to, float seconds) =>
        time => from * MathF.Pow(to / from, Math.Min(time / seconds, 1));

    public Wave Copy() => new([.. Samples]);

    public Wave Lasting(double seconds)
    {
        Resize(Frames(seconds));
        return this;
    }

    /// <summary>Keeps a moment of what comes before, for a word may begin softly.</summary>
    public Wave WithoutLeadingSilence()
    {
        const float Moment = 0.012f;
        var threshold = Peak / 60;
        var first = Array.FindIndex(Samples, sample => Math.Abs(sample) > threshold) - Frames(Moment);
        Samples = Samples[Math.Max(first, 0)..];
        return Faded(Moment, 0);
    }

    /// <summary>Mixes another in, and grows to hold it.</summary>
    public Wave Add(Wave other, float gain = 1, double at = 0)
    {
        var first = Math.Max(Frames(at), 0);
        Resize(Math.Max(Samples.Length, first + other.Samples.Length));
        var (target, source) = (Samples, other.Samples);
        for (var i = 0; i < source.Length; i++)
        {
            target[first + i] += gain * source[i];
        }

        return this;
    }

    /// <summary>Mixes another in at a given peak, whatever filters have left of it.</summary>
    public Wave Layer(Wave other, float peak, double at = 0) => Add(other, peak / other.Peak, at);

    public Wave Gain(float gain)
    {
        foreach (ref var sample in Samples.AsSpan())
        {
            sample *= gain;
        }

        return this;
    }

    public Wave Normalised(float peak = 1) => Gain(peak / Peak);

    public Wave Shaped(Course gain)
    {
        for (var i = 0; i < Samples.Length; i++)
        {
            Samples[i] *= gain(i * Step);
        }

        return this;
    }

    /// <summary>Dies away over its own length.</summary>
    public Wave Struck(float attack = 0.0004f)
    {
        var (gain, loss) = (1f, MathF.Exp(-Dying / Samples.Length));
        foreach (ref var sample in Samples.AsSpan())
        {
            sample *= gain *= loss;
        }

        return Faded(attack, Seconds / 20);
    }

    /// <summary>Rises and falls over its own length.</summary>
    public Wave Swelling(float peakAt = 0.5f) => Faded(Seconds * peakAt, Seconds * (1 - peakAt));

    public Wave Faded(float fadeIn, float fadeOut)
    {
        var (head, tail) = (Math.Min(Frames(fadeIn), Samples.Length), Math.Min(Frames(fadeOut), Samples.Length));
        for (var i = 0; i < head; i++)
        {
            Samples[i] *= Ease(i / (float)head);
        }

        for (var i = 0; i < tail; i++)
        {
            Samples[^(i + 1)] *= Ease(i / (float)tail);
        }

        return this;
    }

    /// <summary>Fades what lasts beyond a loop's period against its head, so that the two add up to no seam.</summary>
    /// <param name="period">Seconds of the loop.</param>
    /// <param name="isTone">It repeats within the period, so that head and tail are in phase; noise never is.</param>
    public Wave Overlapping(float period, bool isTone = false)
    {
        var overlap = Samples.Length - Frames(period);
        for (var i = 0; i < overlap; i++)
        {
            var way = i / (float)overlap;
            Samples[i] *= isTone ? way : MathF.Sin(way * MathF.PI / 2);
            Samples[Samples.Length - overlap + i] *= isTone ? 1 - way : MathF.Cos(way * MathF.PI / 2);
        }

        return this;
    }

    /// <summary>Saturates it: 1 warms, 5 crushes. Its peak is 1 afterwards.</summary>
    public Wave Driven(float amount)
    {
        var (into, back) = (amount / Peak, 1 / MathF.Tanh(amount));
        foreach (ref var sample in Samples.AsSpan())
        {
            sample = MathF.Tanh(sample * into) * back;
        }

        return this;
    }

    /// <summary>Bends what is higher than a peak back under it, and hardly touches the rest.</summary>
    public Wave Rounded(float peak)
    {
        foreach (ref var sample in Samples.AsSpan())
        {
            sample = peak * MathF.Tanh(sample / peak);
        }

        return this;
    }

    private static float Ease(float way) => way * way * (3 - 2 * way);

    private void Resize(int frames)
    {
        var resized = Samples;
        Array.Resize(ref resized, frames);
        Samples = resized;
    }
}
