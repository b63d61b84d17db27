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
    public static Wave Ringing(params IEnumerable<Mode> modes)
    {
        Mode[] audible = [.. modes.Where(mode => mode.Hertz < 0.4f * Rate)];
        var wave = Silence(audible.Max(mode => mode.Seconds));
        foreach (var (index, mode) in audible.Index())
        {
            var turn = Complex.FromPolarCoordinates(
                Math.Exp(-Dying / (mode.Seconds * Rate)),
                Math.Tau * mode.Hertz / Rate
            );
            Complex state = index % 2 == 0 ? mode.Gain : -mode.Gain;
            foreach (ref var sample in wave.Samples.AsSpan(0, Frames(mode.Seconds)))
            {
                sample += (float)state.Imaginary;
                state *= turn;
            }
        }

        return wave;
    }

    /// <summary>A falling tone: the weight in a drum, a shot or a footfall.</summary>
    public static Wave Thump(float seconds, float from, float to) =>
        Sine(seconds, Glide(from, to, seconds / 4)).Struck(0.001f);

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
