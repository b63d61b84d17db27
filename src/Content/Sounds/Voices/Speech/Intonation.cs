namespace Content.Sounds;

/// <summary>Gives speech another pitch and melody, and leaves its words and its pace alone.</summary>
internal static class Intonation
{
    private const int Thinning = 3;
    private const int ThinRate = Wave.Rate / Thinning;
    private const int Hop = ThinRate / 200;
    private const int Window = ThinRate / 40;
    private const int ShortestPeriod = ThinRate / 330;
    private const int LongestPeriod = ThinRate / 65;

    /// <summary>How alike two periods must be to count as voice, and not as breath or hiss.</summary>
    private const float LeastLikeness = 0.5f;

    /// <summary>
    /// Cuts the voice at the beats of its folds into pieces of two periods, and lays them down again closer together
    /// or further apart.
    /// </summary>
    /// <param name="wave">Somebody who speaks.</param>
    /// <param name="pitch">Times his own.</param>
    /// <param name="range">How far the melody strays from its middle; 1 leaves it, 0 is a monotone.</param>
    public static Wave Intoned(this Wave wave, float pitch, float range)
    {
        var periods = FindPeriods(wave.Samples);
        var voiced = periods.Where(period => period > 0).Order().ToArray();
        if (voiced is [])
        {
            return wave;
        }

        var (middle, source) = (voiced[voiced.Length / 2], wave.Samples);
        var result = new float[source.Length];
        float PeriodAt(float place) => periods[Math.Min((int)(place / (Hop * Thinning)), periods.Length - 1)];

        var (mark, next) = (0f, 0f);
        while (next < source.Length)
        {
            // The mark whose piece belongs here is the last one before the place that is being filled.
            var period = PeriodAt(mark) is > 0 and var found ? found : Hop * Thinning;
            while (mark + period / 2 < next)
            {
                mark = NextBeat(source, mark, period, isVoiced: PeriodAt(mark) > 0);
                period = PeriodAt(mark) is > 0 and var later ? later : Hop * Thinning;
            }

            var step = PeriodAt(mark) > 0 ? period / (pitch * MathF.Pow(middle / period, range - 1)) : period;
            Lay(source, (int)mark, result, (int)next, (int)period, gain: step / period);
            next += step;
        }

        return new Wave(result);
    }

    /// <summary>One period on, where the wave is highest.</summary>
    private static float NextBeat(float[] samples, float mark, float period, bool isVoiced)
    {
        if (!isVoiced)
        {
            return mark + period;
        }

        var (from, to) = ((int)(mark + 0.8f * period), (int)(mark + 1.2f * period));
        var best = Math.Min(from, samples.Length - 1);
        for (var i = best; i <= Math.Min(to, samples.Length - 1); i++)
        {
            best = samples[i] > samples[best] ? i : best;
        }

        return Math.Max(best, mark + 1);
    }

    private static void Lay(float[] source, int from, float[] target, int to, int reach, float gain)
    {
        for (var i = 1 - reach; i < reach; i++)
        {
            if ((uint)(from + i) < (uint)source.Length && (uint)(to + i) < (uint)target.Length)
            {
                target[to + i] += gain * (0.5f + 0.5f * float.CosPi(i / (float)reach)) * source[from + i];
            }
        }
    }

    /// <summary>In samples, for each two hundredth of a second; 0 where there is no voice.</summary>
    private static float[] FindPeriods(float[] samples)
    {
        var thin = new float[samples.Length / Thinning + Window + LongestPeriod];
        for (var i = 0; i < samples.Length / Thinning; i++)
        {
            thin[i] = samples[i * Thinning];
        }

        var quietest = 0.02f * thin.Max() * thin.Max() * Window;
        var periods = new float[samples.Length / Thinning / Hop + 1];
        for (var i = 0; i < periods.Length; i++)
        {
            var here = thin.AsSpan(Math.Max(i * Hop - Window / 2, 0));
            var power = Dot(here, here);
            if (power > quietest)
            {
                periods[i] = Thinning * PeriodOf(here, power);
            }
        }

        // One reading that differs from both its neighbours is a mistake.
        return
        [
            .. periods.Select(
                (period, i) =>
                    i == 0 || i == periods.Length - 1
                        ? period
                        : Math.Max(
                            Math.Min(periods[i - 1], period),
                            Math.Min(Math.Max(periods[i - 1], period), periods[i + 1])
                        )
            ),
        ];
    }

    private static float PeriodOf(ReadOnlySpan<float> samples, float power)
    {
        Span<float> likeness = stackalloc float[LongestPeriod + 1];
        var best = 0f;
        for (var lag = ShortestPeriod; lag <= LongestPeriod; lag++)
        {
            var later = samples[lag..];
            likeness[lag] = Dot(samples, later) / MathF.Sqrt(power * Dot(later, later) + 1e-9f);
            best = Math.Max(best, likeness[lag]);
        }

        // Two periods are as alike as one, so the first that is nearly the best counts.
        for (var lag = ShortestPeriod + 1; best > LeastLikeness && lag < LongestPeriod; lag++)
        {
            if (
                likeness[lag] > 0.88f * best
                && likeness[lag] >= likeness[lag - 1]
                && likeness[lag] >= likeness[lag + 1]
            )
            {
                return lag;
            }
        }

        return 0;
    }

    private static float Dot(ReadOnlySpan<float> a, ReadOnlySpan<float> b)
    {
        var sum = Vector<float>.Zero;
        for (var i = 0; i < Window; i += Vector<float>.Count)
        {
            sum += new Vector<float>(a[i..]) * new Vector<float>(b[i..]);
        }

        return Vector.Sum(sum);
    }
}
