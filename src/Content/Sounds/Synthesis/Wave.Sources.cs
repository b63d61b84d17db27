namespace Content.Sounds;

/// <summary>One way in which a struck thing rings, and for how many seconds.</summary>
internal readonly record struct Mode(float Hertz, float Seconds, float Gain = 1);

internal sealed partial class Wave
{
    public static Wave Sine(float seconds, float hertz) => Sine(seconds, _ => hertz);

    public static Wave Sine(float seconds, Course hertz) =>
        Oscillating(seconds, hertz, 0, (phase, _) => MathF.Sin(MathF.Tau * phase));

    public static Wave Saw(float seconds, float hertz, float phase = 0.5f) => Saw(seconds, _ => hertz, phase);

    public static Wave Saw(float seconds, Course hertz, float phase = 0.5f) => Oscillating(seconds, hertz, phase, Ramp);

    public static Wave Square(float seconds, float hertz) =>
        Oscillating(seconds, _ => hertz, 0.25f, (phase, step) => Ramp(phase, step) - Ramp((phase + 0.5f) % 1, step));

    /// <summary>A sine whose phase another, <paramref name="ratio"/> times as high, shakes by so many radians.</summary>
    public static Wave Modulated(float seconds, float hertz, float ratio, Course depth)
    {
        var wave = Sine(seconds, hertz * ratio).Shaped(depth);
        for (var i = 0; i < wave.Samples.Length; i++)
        {
            wave.Samples[i] = MathF.Sin(MathF.Tau * (float)((double)i * hertz / Rate % 1) + wave.Samples[i]);
        }

        return wave;
    }

    /// <summary>A struck bar, plate or string.</summary>
    public static Wave Ringing(params IEnumerable<Mode> modes) => RingingFor(float.MaxValue, modes);

    /// <inheritdoc cref="Ringing(IEnumerable{Mode})"/>
    /// <param name="held">Seconds after which nobody listens any more.</param>
    /// <param name="modes">All at once.</param>
    public static Wave RingingFor(float held, params IEnumerable<Mode> modes)
    {
        Mode[] audible = [.. modes.Where(mode => mode.Hertz < 0.4f * Rate).OrderByDescending(mode => mode.Seconds)];
        var wave = Silence(Math.Min(held, audible[0].Seconds));
        for (var first = 0; first < audible.Length; first += Vector<double>.Count)
        {
            wave.Ring(audible.AsSpan(first, Math.Min(Vector<double>.Count, audible.Length - first)));
        }

        return wave;
    }

    /// <summary>A falling tone: the weight in a drum, a shot or a footfall.</summary>
    public static Wave Thump(float seconds, float from, float to) =>
        Sine(seconds, Glide(from, to, seconds / 4)).Struck(0.001f);

    /// <summary>Adds some modes at once, all for as long as the first of them.</summary>
    private void Ring(ReadOnlySpan<Mode> modes)
    {
        Span<double> state = stackalloc double[Vector<double>.Count];
        Span<double> cosine = stackalloc double[Vector<double>.Count];
        Span<double> sine = stackalloc double[Vector<double>.Count];
        for (var i = 0; i < modes.Length; i++)
        {
            var turn = Complex.FromPolarCoordinates(
                Math.Exp(-Dying / (modes[i].Seconds * Rate)),
                Math.Tau * modes[i].Hertz / Rate
            );
            state[i] = i % 2 == 0 ? modes[i].Gain : -modes[i].Gain;
            (cosine[i], sine[i]) = (turn.Real, turn.Imaginary);
        }

        var (real, imaginary) = (new Vector<double>(state), Vector<double>.Zero);
        var (across, along) = (new Vector<double>(cosine), new Vector<double>(sine));
        foreach (ref var sample in Samples.AsSpan(0, Math.Min(Frames(modes[0].Seconds), Samples.Length)))
        {
            sample += (float)Vector.Sum(imaginary);
            (real, imaginary) = (real * across - imaginary * along, real * along + imaginary * across);
        }
    }

    /// <summary>A saw's ramp with its edge rounded, so that its overtones don't fold back.</summary>
    private static float Ramp(float phase, float step)
    {
        var edge =
            phase < step ? -(1 - phase / step) * (1 - phase / step)
            : phase > 1 - step ? (1 + (phase - 1) / step) * (1 + (phase - 1) / step)
            : 0;
        return 2 * phase - 1 - edge;
    }

    private static Wave Oscillating(float seconds, Course hertz, double phase, Func<float, float, float> shape)
    {
        var wave = Silence(seconds);
        var step = 0.0;
        for (var i = 0; i < wave.Samples.Length; i++)
        {
            step = i % ControlFrames == 0 ? hertz(i * Step) / (double)Rate : step;
            wave.Samples[i] = shape((float)phase, (float)step);
            phase += step;
            phase -= phase >= 1 ? 1 : 0;
        }

        return wave;
    }
}
