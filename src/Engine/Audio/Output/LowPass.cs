namespace Engine.Audio;

/// <summary>Takes the treble out of a sound, 12 decibels an octave: from 20 kHz on at muffling 0, from 300 Hz on at 1.</summary>
internal struct LowPass
{
    private const float OpenHertz = 20_000;
    private const float OctavesToClosed = 6;
    private const float Unnoticeable = 0.05f;

    /// <summary>Keeps a dying filter away from the tiny numbers that processors are slow with.</summary>
    private const float Floor = 1e-10f;

    private float _first;
    private float _second;

    public void Apply(Span<float> samples, float muffling)
    {
        if (muffling < Unnoticeable)
        {
            _first = _second = samples[^1];
            return;
        }

        var hertz = OpenHertz * float.Exp2(-OctavesToClosed * Math.Min(muffling, 1));
        var keep = MathF.Exp(-MathF.Tau * hertz / AudioWorld.SampleRate);
        var take = 1 - keep;
        var (first, second) = (_first, _second);
        foreach (ref var sample in samples)
        {
            first = float.MultiplyAddEstimate(first, keep, sample * take + Floor);
            sample = second = float.MultiplyAddEstimate(second, keep, first * take);
        }

        (_first, _second) = (first, second);
    }
}
