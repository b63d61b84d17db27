/*
 * Plays short phrases of one or two bars at a fixed tempo, each on a new Score that is mixed at
 * once into a Track. Objective and Defeat place their own parts, while the others pass brass, bass
 * and a drum pattern to Tutti. Notes count in beats and drum patterns in sixteenths, so both must
 * be changed together.
 */
using static Content.Sounds.Instruments;

namespace Content.Sounds;

/// <summary>A bar or two by the band, for the turns of a match.</summary>
internal static class Stingers
{
    private const float Tempo = 128;

    public static Track Objective(Take take)
    {
        var score = new Score(take, Tempo);
        score.Part(-22, pan: 0.2f, wet: 0.5f).Play(Vibraphone, 0, "A4:.25 D5:.25 F5:.25 A4+E5+A5:1.25 -:2");
        // The D2 comes after .75 beats, just when the three quick notes above have led to their
        // chord.
        score.Part(-26).Play(UprightBass, 0, "A1:.75 D2:1.25 -:2");
        return score.Mix();
    }

    public static Track Escalation(Take take) =>
        Tutti(take, "D3+A3+D4:.75 Eb3+Bb3+Eb4:.75 F3+B3+D4+G#4:2 -:.5", "D2:.75 Eb2:.75 D2:2 -:.5", "x..x..X.........");

    public static Track End(Take take) =>
        Tutti(take, "G3+C#4+F4+A4:.5 -:.25 F3+A3+D4+E4+A4:2.25 -", "A1:.5 -:.25 D2:2.25 -", "x..X............");

    /// <summary>The only time that the theme ends in the major.</summary>
    public static Track Victory(Take take) =>
        Tutti(
            take,
            "A3+A4:.5 D4+D5:.5 F4+Bb4+F5 E4+G4+C5+E5:.75 G4+C5+G5:.75 -:.5 | F#4+B4+E5+A5:3.5 -:.5",
            "D2 Bb1 C2:1.5 -:.5 | D2:3.5 -:.5",
            "x...x...x..x.oxx X..............."
        );

    public static Track Defeat(Take take)
    {
        var score = new Score(take, Tempo);
        score.Part(-22, wet: 0.7f, echo: 0.2f).Play(Guitar, 0, "F4 E4 D4 G#3 | D3+A3:4");
        score.Part(-26, wet: 0.7f).Play(Strings, 0, "Bb2+F3+D4:2 A2+G3+C#4:2 | D2+A2+F3:4");
        score.Part(-25, wet: 0.5f).Beat(Drums.LowTom, 0, 2, "x............... X...............");
        return score.Mix();
    }

    /// <summary>Brass, bass and drums on the same beats, with a cymbal on the hard one.</summary>
    private static Track Tutti(Take take, string brass, string bass, string beats)
    {
        var score = new Score(take, Tempo);
        // Each group between spaces is one bar, so single spaces may stand only between bars.
        var bars = beats.Split(' ').Length;
        score.Part(-21, wet: 0.45f).Play(Brass, 0, brass);
        score.Part(-25).Play(UprightBass, 0, bass);
        score.Part(-25, wet: 0.3f).Beat(Drums.LowTom, 0, bars, beats).Beat(Drums.Snare, 0, bars, beats, force: 0.6f);
        // Only the capital X is left for the cymbal: x..x..X... strikes it once, on step 6, or 1.5
        // beats in. Without an X the part would be silent and its gain infinite.
        score.Part(-31, pan: 0.3f, wet: 0.3f).Beat(Drums.Crash, 0, bars, beats.Replace('x', '.').Replace('o', '.'));
        return score.Mix();
    }
}
