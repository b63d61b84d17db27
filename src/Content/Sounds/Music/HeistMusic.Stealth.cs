/*
 * Writes the quiet mood: a two-bar intro, a thirty-two-bar band and a single tune, so its loop has
 * one take. The band gives each chord two bars and goes through the theme twice, growing fuller on
 * the way. The tune leaves long gaps and passes from vibraphone to guitar at bar 16 and back at
 * 25.
 */
using static Content.Sounds.Instruments;

namespace Content.Sounds;

internal static partial class HeistMusic
{
    private static void StealthIntro(Score score)
    {
        score.Part(-25).Play(UprightBass, 0, "D2:4 | -:2 A1 C#2");
        score.Part(-26, pan: 0.3f, wet: 0.7f, echo: 0.3f).Play(Vibraphone, 0, "D4+F4+A4+E5:4");
        score.Part(-33, wet: 0.7f).Play(Strings, 0, "D3+A3:4 | D3+A3:2.5 -:1.5");
    }

    /// <summary>The theme's chords at half their pace, on tiptoe. No drums: the players listen for footsteps.</summary>
    private static void Stealth(Score score)
    {
        const string Tiptoe = "D2:.75 -:.75 D2:.5 - A2:.5 -:.5 | C3:.5 D3:.5 -:1.5 A2:.5 G#2:.25 A2:.25 -:.5";
        var bass = score.Part(-24, wet: 0.08f);
        // Each root gets a two-bar figure, hence 2 * i: root 3 starts in bar 6 and, being odd,
        // plays Tiptoe.
        foreach (var (i, root) in Theme.Roots.Concat(Theme.Roots).Index())
        {
            bass.Play(UprightBass, 2 * i, i % 2 == 1 ? Tiptoe : "D2:1.5 D2:.5 -:2 | -:1.5 A1:.5 C2:.5 D2:.5 -", root);
        }

        // Pad passes 0 for the left side and 12 for the right, and the code tells them apart by
        // that. The left plays throughout, while the right joins at bar 16 for the second pass
        // only.
        Pad(
            score,
            -35,
            (strings, by) =>
                strings.Comp(
                    Strings,
                    by == 0 ? 0 : 16,
                    by == 0 ? [.. Theme.Chords, .. Theme.Chords] : Theme.Chords,
                    Theme.Held,
                    by,
                    barsEach: 2
                )
        );
        // Four chords of two bars end at bar 8, where the busier rhythms take over with the fifth
        // chord.
        score
            .Part(-30, pan: -0.4f, wet: 0.35f, echo: 0.35f)
            .Comp(Pizzicato, 0, Theme.Chords[..4], "1..3..4.....2... 1..3..4...3.2...", barsEach: 2)
            .Comp(
                Pizzicato,
                8,
                [.. Theme.Chords[4..], .. Theme.Chords],
                "1.31.4.31.31.42. 1.31.4.31.4.32..",
                barsEach: 2
            );
        score.Part(-45, pan: 0.6f, wet: 0.3f).Beat(Drums.Tick, 0, 32, "x...o...x...o...");
    }

    private static void StealthTune(Score score)
    {
        score
            .Part(-27, pan: 0.35f, wet: 0.7f, echo: 0.3f)
            .Play(Vibraphone, 2, Theme.Call)
            .Play(Vibraphone, 6, Theme.Answer)
            .Play(Vibraphone, 9, "-:2 Ab5 G5 | E5:4 | -:2 C#5 Bb4 | A4:4")
            .Play(Vibraphone, 25, "-:2 F5 D5 | C#5:4 | -:2 E5 G5 | F5:2 E5:2 | D5:4");
        score
            .Part(-28, pan: -0.3f, wet: 0.7f, echo: 0.3f)
            .Play(Guitar, 16, "-:2 A3 D4 | F4:2 E4 D4 | G#3 A3:3 | -:4 | -:2 Bb3 D4 | A4:2 G4 F4 | C#4 D4:3 | E4:3 -");
    }
}
