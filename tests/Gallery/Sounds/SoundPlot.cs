/*
 * Draws an audio clip as a texture, with the waveform in the first rows and the spectrogram in the
 * rest. Of reads the samples once, has Follow measure the bands in parallel, and then colours the
 * picture column by column, relative to the clip's own peak and strongest band. First ties both
 * halves to the same time axis.
 */
using Engine.Audio;
using Engine.Mathematics;
using Engine.Rendering;

namespace Gallery.Sounds;

/// <summary>A clip's waveform over its spectrogram, which runs from 40 Hz to 16 kHz in octaves and spans 70 decibels.</summary>
internal static class SoundPlot
{
    private const int Width = 900;
    private const int WaveRows = 70;
    private const int Bands = 260;

    private static readonly Gradient Heat = new(
        (0, Color.Hex(0x05070C)),
        (0.35f, Color.Hex(0x232A70)),
        (0.6f, Color.Hex(0xB0306A)),
        (0.8f, Color.Hex(0xFF9A30)),
        (1, Color.White)
    );

    public static Texture Of(AudioClip clip)
    {
        var texture = new Texture(Width, WaveRows + Bands);
        float[] samples = [.. Enumerable.Range(0, clip.Frames).Select(frame => clip[frame])];
        var levels = Enumerable
            .Range(0, Bands)
            .AsParallel()
            .AsOrdered()
            .Select(band => Follow(samples, clip.SampleRate, band))
            .ToArray();
        var (loudest, peak) = (levels.Max(band => band.Max()), samples.Max(Math.Abs));
        for (var x = 0; x < Width; x++)
        {
            // Takes at least one sample, because in a clip of fewer than 900 samples neighbouring
            // columns can start at the same one.
            var slice = samples[First(x, samples)..Math.Max(First(x + 1, samples), First(x, samples) + 1)];
            var (low, high) = (slice.Min() / peak, slice.Max() / peak);
            for (var y = 0; y < WaveRows; y++)
            {
                var value = 1 - 2f * y / WaveRows;
                texture[x, y] = Color.Hex(value >= low - 0.02f && value <= high + 0.02f ? 0x35D0C0u : 0x0B1018u);
            }

            for (var band = 0; band < Bands; band++)
            {
                // The 1e-12 keeps the logarithm finite at zero power. On the gradient 0 dB lands
                // at 1, -35 at 0.5 and -70 at 0.
                var decibels = 10 * MathF.Log10(levels[band][x] / loudest + 1e-12f);
                texture[x, WaveRows + Bands - 1 - band] = Heat.Evaluate(1 + decibels / 70);
            }
        }

        return texture;
    }

    /// <summary>
    /// The long keeps the product from overflowing, which in int would begin at about 2.39 million
    /// samples.
    /// </summary>
    private static int First(int column, float[] samples) => (int)((long)column * samples.Length / Width);

    /// <summary>The power in one band, column by column, through a window that is some periods long.</summary>
    private static float[] Follow(float[] samples, int rate, int band)
    {
        var hertz = 40 * Math.Pow(400, band / (Bands - 1.0));
        var powers = new float[Width];
        // Low bands get at least three periods, high ones at most 40. In one second at 48 kHz, 40
        // Hz gets 3600 samples and 16 kHz gets 120.
        var window = (int)Math.Min(40 * rate / hertz, Math.Max(samples.Length / 25.0, 3 * rate / hertz));
        // Bands at or above half the sample rate get an empty kernel, so their power stays zero.
        var kernel = new Vector2[hertz < rate / 2.0 ? window : 0];
        for (var i = 0; i < kernel.Length; i++)
        {
            var (sine, cosine) = Math.SinCos(Math.Tau * hertz * i / rate);
            // A Hann window divided by its length, which keeps bands with different windows
            // comparable.
            kernel[i] = (1 - float.CosPi(2f * i / window)) / window * new Vector2((float)sine, (float)cosine);
        }

        for (var x = 0; x < Width; x++)
        {
            var (first, sum) = (First(x, samples) - window / 2, Vector2.Zero);
            // The bounds skip whatever part of the window reaches past either end of the clip.
            for (var i = Math.Max(-first, 0); i < Math.Min(kernel.Length, samples.Length - first); i++)
            {
                sum += samples[first + i] * kernel[i];
            }

            powers[x] = sum.LengthSquared();
        }

        return powers;
    }
}
