using System.Globalization;

namespace Content.Sounds;

/// <summary>Notes that sound together, in semitones with 69 as A4, and when and how long in beats.</summary>
internal readonly record struct Strike(int[] Notes, float Beat, float Beats);

/// <summary>Reads music that is written as text.</summary>
internal static class Notation
{
    public const int BeatsInBar = 4;

    private const string Scale = "C.D.EF.G.A.B";

    public static float Hertz(int note) => 440 * MathF.Pow(2, (note - 69) / 12f);

    /// <summary>Notes such as "F#3 Bb3" or "F#3+Bb3".</summary>
    public static int[] Chord(string notes) =>
        Array.ConvertAll(
            notes.Split(' ', '+'),
            note =>
                Scale.IndexOf(note[0])
                + 12 * (note[^1] - '0' + 1)
                + (
                    note[1] == '#' ? 1
                    : note[1] == 'b' ? -1
                    : 0
                )
        );

    /// <summary>Bars such as "D4:1.5 F4+A4:.5 -:2 | …": a note or chord and its beats (one unless given); a dash rests.</summary>
    public static IEnumerable<Strike> Read(string bars)
    {
        foreach (var (index, bar) in bars.Split('|', StringSplitOptions.TrimEntries).Index())
        {
            var beat = 0f;
            foreach (var parts in bar.Split(' ').Select(word => word.Split(':')))
            {
                var beats = parts is [_, var given] ? float.Parse(given, CultureInfo.InvariantCulture) : 1;
                if (parts[0] != "-")
                {
                    yield return new Strike(Chord(parts[0]), index * BeatsInBar + beat, beats);
                }

                beat += beats;
            }

            if (beat != BeatsInBar)
            {
                throw new FormatException($"The bar '{bar}' has {beat} beats instead of {BeatsInBar}.");
            }
        }
    }
}
