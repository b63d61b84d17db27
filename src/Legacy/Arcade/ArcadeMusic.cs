/*
 * Computes the arcade's sounds from sine waves, without any recordings. Install composes each
 * entry of Pieces and registers the clip under its path in Resources, while Hum returns its clip
 * to the caller. Both write samples into an array whose end runs on into its start, so that the
 * clips can loop.
 */
using Engine.Audio;
using Engine.Mathematics;
using static Legacy.Sound.MusicManager;

namespace Legacy.Arcade;

/// <summary>What is heard in the arcade all the time: the jukebox's pieces, and a transformer behind the posters.</summary>
internal static class ArcadeMusic
{
    public const string HumBundle = "hum.asset";

    /// <summary>
    /// Sets the array lengths as well as the time in each sine, so clips must be created with the
    /// same rate.
    /// </summary>
    private const int SampleRate = 24_000;

    /// <summary>Semitones above the lowest tone.</summary>
    private static readonly int[] Scale = [0, 3, 5, 7, 10, 12, 15, 17];

    /// <summary>
    /// The last number is seconds per note: 0.5 makes a piece of 32 × 0.5 = 16 seconds, 0.125 one
    /// of 4.
    /// </summary>
    public static IReadOnlyList<(string Path, MusicType Use, Func<AudioClip> Compose)> Pieces { get; } =
    [
        ("music/closing_time", MusicType.Ambient, static () => Compose("Closing time", 1, 0.5f)),
        ("music/rainy_window", MusicType.Ambient, static () => Compose("Rainy window", 2, 0.4f)),
        ("music/last_coin", MusicType.BattleLow, static () => Compose("Last coin", 3, 0.2f)),
        ("music/high_score", MusicType.BattleHigh, static () => Compose("High score", 4, 0.125f)),
    ];

    /// <summary>Puts the pieces where loaders look for them.</summary>
    public static void Install()
    {
        foreach (var (path, _, compose) in Pieces)
        {
            Resources.Current.Add(path, compose());
        }
    }

    /// <summary>A second that joins itself.</summary>
    public static AudioClip Hum()
    {
        var samples = new float[SampleRate];
        for (var i = 0; i < samples.Length; i++)
        {
            var turns = MathF.Tau * i / SampleRate;
            // Whole numbers of cycles fit into the second, so the last sample leads into the
            // first. A factor of 100.5 would break off half-way and click.
            samples[i] =
                0.05f * MathF.Sin(100 * turns) + 0.03f * MathF.Sin(200 * turns) + 0.01f * MathF.Sin(700 * turns);
        }

        return AudioClip.Mono("Hum", samples, SampleRate);
    }

    /// <summary>Thirty-two plucked notes, the last of which rings into the first.</summary>
    private static AudioClip Compose(string name, int seed, float secondsPerNote)
    {
        const int Notes = 32;
        // A fixed seed gives the same tune on each run.
        var (random, step) = (new SeededRandom(seed), (int)(secondsPerNote * SampleRate));
        var samples = new float[Notes * step];
        for (var note = 0; note < Notes; note++)
        {
            // Every fourth note stays an octave lower, as a bass: 12 semitones give 220 Hz there
            // and 440 Hz elsewhere.
            var frequency = 110 * MathF.Pow(2, random.Pick(Scale) / 12f) * (note % 4 == 0 ? 1 : 2);
            for (var i = 0; i < 4 * step; i++)
            {
                var time = (float)i / SampleRate;
                // Rises over 1/200 second, so that the note doesn't start with a click, then dies
                // away.
                var fade = MathF.Exp(-5 * time) * MathF.Min(1, time * 200);
                // Notes last four steps and overlap, hence the adding. The remainder wraps the
                // tail of the last ones round to the beginning.
                samples[(note * step + i) % samples.Length] += 0.15f * fade * MathF.Sin(MathF.Tau * frequency * time);
            }
        }

        return AudioClip.Mono(name, samples, SampleRate);
    }
}
