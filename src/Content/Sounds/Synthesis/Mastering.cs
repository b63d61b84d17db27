/*
 * Brings a recipe's track to its final form in a fixed order: filter, fit to length, set the level
 * under a ceiling, then resample. Finish runs these steps, and the level loop changes the samples
 * of the fitted track in place. Loops are treated as circles throughout, so that their end runs
 * into their beginning.
 */
using Engine.Audio;

namespace Content.Sounds;

/// <summary>Turns what a recipe has made into a clip: free of offset, at its length, level and rate, and never too high.</summary>
internal static class Mastering
{
    private const float Ceiling = 0.84f;
    private const float Silence = 0.002f;
    /// <summary>
    /// Must be even, as half of it pads each end, and a multiple of the vector width, as Resample
    /// reads whole vectors.
    /// </summary>
    private const int Taps = 48;
    /// <summary>
    /// The loop ends sooner once a gain keeps all channels under the ceiling. If the last round
    /// still limits, the ceiling wins and the level ends slightly low.
    /// </summary>
    private const int Rounds = 5;

    public static AudioClip Finish(Track track, Recipe recipe, string name)
    {
        var frames = recipe.Seconds is { } seconds ? Wave.Frames(seconds) : track.Channels.Max(AudibleFrames);
        // The low-pass stays under half the stored rate, 14,400 Hz for 32,000, and the fit comes
        // last so that its fade ends at zero.
        track = new Track([
            .. track.Channels.Select(channel =>
                Fit(channel.HighPass(24).LowPass(0.45f * recipe.Rate, q: 0.8f), frames, recipe.Loops)
            ),
        ]);

        // Taking a peak away takes some loudness too, which the next round gives back.
        var ceiling = recipe.Peak is { } peak ? Decibels.ToGain(peak) : Ceiling;
        for (var (round, isLimited) = (0, true); round < Rounds && isLimited; round++)
        {
            var gain = Loudness.GainTo(recipe.Level, track);
            // Max visits every channel, and so applies the gain to each; a test that stopped at
            // the first loud one would leave the other unscaled.
            isLimited = track.Channels.Max(channel => channel.Gain(gain).Peak) > ceiling;
            if (isLimited && recipe.Peak is null)
            {
                Limit(track, recipe.Loops);
            }
            else if (isLimited)
            {
                Array.ForEach(track.Channels, channel => channel.Rounded(ceiling));
            }
        }

        var stored = Array.ConvertAll(track.Channels, channel => Resample(channel.Samples, recipe.Rate, recipe.Loops));
        return stored is [var left, var right]
            ? AudioClip.Stereo(name, left, right, recipe.Rate)
            : AudioClip.Mono(name, stored[0], recipe.Rate);
    }

    private static int AudibleFrames(Wave wave)
    {
        var threshold = Silence * wave.Peak;
        // A silent wave finds nothing, which counts as -1, and still gets nearly 20 ms.
        return Array.FindLastIndex(wave.Samples, sample => Math.Abs(sample) > threshold) + Wave.Frames(0.02);
    }

    /// <summary>What rings on beyond the end of a loop is heard at its beginning.</summary>
    private static Wave Fit(Wave wave, int frames, bool loops)
    {
        var fitted = new float[frames];
        // In a loop of 2 seconds, a wave of 2.5 adds its last half second to the first.
        for (var i = 0; i < (loops ? wave.Samples.Length : Math.Min(frames, wave.Samples.Length)); i++)
        {
            fitted[i % frames] += wave.Samples[i];
        }

        return loops ? new Wave(fitted) : new Wave(fitted).Faded(0.0002f, 0.008f);
    }

    /// <summary>Turns all channels down just before a peak, and up again after it.</summary>
    private static void Limit(Track track, bool loops)
    {
        const float Attack = Wave.Step / 0.003f;
        const float Release = Wave.Step / 0.04f;
        var gains = new float[track.Channels[0].Samples.Length];
        var (first, last) = (track.Channels[0].Samples, track.Channels[^1].Samples);
        for (var i = 0; i < gains.Length; i++)
        {
            // One gain for both channels keeps the stereo image still. A sample of 1.68 gets 0.5,
            // one under the ceiling gets 1.
            gains[i] = Ceiling / Math.Max(Ceiling, Math.Max(Math.Abs(first[i]), Math.Abs(last[i])));
        }

        float falling = 1,
            rising = 1;
        // The backward pass lowers the gain ahead of a peak, the forward one lets it recover. A
        // loop needs a second lap to carry both across the seam.
        for (var lap = loops ? 2 : 1; lap > 0; lap--)
        {
            for (var i = 0; i < gains.Length; i++)
            {
                falling = gains[^(i + 1)] = Math.Min(gains[^(i + 1)], falling + Attack);
                rising = gains[i] = Math.Min(gains[i], rising + Release);
            }
        }

        foreach (var channel in track.Channels)
        {
            for (var i = 0; i < gains.Length; i++)
            {
                channel.Samples[i] *= gains[i];
            }
        }
    }

    /// <summary>To a rate whose samples lie on the wave's own or half-way between them.</summary>
    private static float[] Resample(float[] samples, int rate, bool loops)
    {
        if (rate == Wave.Rate)
        {
            return samples;
        }

        float[] padded = loops
            ? [.. samples[^(Taps / 2)..], .. samples, .. samples[..(Taps / 2)]]
            : [.. new float[Taps / 2], .. samples, .. new float[Taps / 2]];
        float[][] kernels = [Kernel(0, rate), Kernel(0.5f, rate)];
        // The step in half samples: 3 from 48,000 to 32,000. Result 1 then lies at 1.5 and takes
        // the second kernel, result 2 at 3 and takes the first.
        var halves = 2 * Wave.Rate / rate;
        var result = new float[2 * samples.Length / halves];
        for (var i = 0; i < result.Length; i++)
        {
            var (first, kernel, sum) = (i * halves / 2, kernels[i * halves % 2], Vector<float>.Zero);
            for (var tap = 0; tap < Taps; tap += Vector<float>.Count)
            {
                sum += new Vector<float>(padded, first + tap) * new Vector<float>(kernel, tap);
            }

            result[i] = Vector.Sum(sum);
        }

        return result;
    }

    /// <summary>
    /// A sinc under a raised cosine that reaches zero at the edges. Its cut-off is 0.92 of half the
    /// new rate, and x = 0 takes the limit, band, instead of 0 / 0.
    /// </summary>
    private static float[] Kernel(float offset, int rate)
    {
        var band = 0.92f * rate / Wave.Rate;
        return
        [
            .. Enumerable
                .Range(-Taps / 2, Taps)
                .Select(tap => tap - offset)
                .Select(x =>
                    (x == 0 ? band : float.SinPi(band * x) / (MathF.PI * x)) * (0.5f + 0.5f * float.CosPi(2 * x / Taps))
                ),
        ];
    }
}
