namespace Content.Sounds;

internal sealed partial class Wave
{
    /// <summary>How often a frequency that changes is looked up anew.</summary>
    private const int ControlFrames = 8;
    private const float Flat = 0.707f;

    public Wave LowPass(float hertz, float q = Flat) => LowPass(_ => hertz, q);

    public Wave LowPass(Course hertz, float q = Flat) => Filtered(hertz, q, low: 1, band: 0, high: 0);

    public Wave HighPass(float hertz, float q = Flat) => Filtered(_ => hertz, q, low: 0, band: 0, high: 1);

    public Wave BandPass(float hertz, float q = 1) => BandPass(_ => hertz, q);

    public Wave BandPass(Course hertz, float q = 1) => Filtered(hertz, q, low: 0, band: 1, high: 0);

    /// <summary>Multiplies what lies around a frequency.</summary>
    public Wave Boosted(float hertz, float gain, float q = 1) => Filtered(_ => hertz, q, low: 1, band: gain, high: 1);

    /// <summary>Multiplies what lies above a frequency.</summary>
    public Wave Brightened(float hertz, float gain) =>
        Filtered(_ => hertz, Flat, low: 1, band: MathF.Sqrt(gain), high: gain);

    /// <summary>A state-variable filter, which stays stable however fast it is swept, and a mix of its three outputs.</summary>
    private Wave Filtered(Course hertz, float q, float low, float band, float high)
    {
        // Far below hearing, but it keeps the state from the tiny numbers that a processor is slow with.
        const float Floor = 1e-20f;

        var damping = 1 / q;
        float tuned = 0,
            tangent = 0,
            scale = 0,
            first = 0,
            second = 0;
        for (var start = 0; start < Samples.Length; start += ControlFrames)
        {
            if (hertz(start * Step) is var wanted && wanted != tuned)
            {
                tuned = wanted;
                tangent = MathF.Tan(MathF.PI * Math.Min(tuned * Step, 0.45f));
                scale = 1 / (1 + tangent * (tangent + damping));
            }

            foreach (ref var sample in Samples.AsSpan(start, Math.Min(ControlFrames, Samples.Length - start)))
            {
                var above = (sample + Floor - (damping + tangent) * first - second) * scale;
                var around = tangent * above + first;
                var below = tangent * around + second;
                (first, second) = (around + tangent * above + Floor, below + tangent * around);
                sample = low * below + band * damping * around + high * above;
            }
        }

        return this;
    }
}
