/*
 * Writes the music of waiting: an intro, a sixteen-bar band and two solo layers to go over it.
 * Each method gets a Score and adds Parts to it. Bars count from 0 in each score, and since Loop
 * mixes one soloist over the band, their bar numbers must agree. Band and soloists take their
 * harmony from Climb.
 */
using static Content.Sounds.Instruments;

namespace Content.Sounds;

internal static partial class HeistMusic
{
    /// <summary>
    /// Eight chords at two bars each fill the sixteen bars. Each needs four notes, because the
    /// Pulse rhythms pick them by the digits 1 to 4.
    /// </summary>
    private static readonly string[] Climb =
    [
        "D3 F3 A3 D4",
        "Eb3 G3 Bb3 Eb4",
        "F3 A3 D4 F4",
        "G3 Bb3 D4 G4",
        "A3 D4 F4 A4",
        "Bb3 Eb4 G4 Bb4",
        "B3 D4 F4 G#4",
        "C#4 E4 G4 Bb4",
    ];

    private static void AnticipationIntro(Score score)
    {
        score.Part(-23, pan: 0.5f, wet: 0.6f).Play(Brass, 0, "D2+D3+A3+Eb4:3 -");
        score.Part(-24, wet: 0.4f).Beat(Drums.LowTom, 0, 2, "X.....x......... ........x..x..x.");
        score.Part(-27).Play(SynthBass, 1, "D2:.5 D2:.5 D2:.5 D2:.5 D2:.5 D2:.5 D2:.5 D2:.5");
        score.Part(-34, wet: 0.4f).Rise(0, 2);
    }

    /// <summary>The police gather: chords climb over a bass that will not leave its note.</summary>
    private static void Anticipation(Score score)
    {
        // Doubles each chord so that a rhythm still takes one bar. With barsEach: 2 instead, its
        // sixteen steps would stretch over two bars and run at half speed.
        string[] barByBar = [.. Climb.SelectMany(chord => new[] { chord, chord })];
        // Sixteen zeros: Riff plays its figure once for each entry, here unmoved.
        var pedal = new int[16];
        score
            .Part(-27.5f)
            .Riff(
                SynthBass,
                0,
                "D2:.5 D2:.25 D2:.25 D2:.5 D2:.25 D2:.25 D2:.5 D2:.25 D2:.25 D3:.25 D2:.25 D2:.5",
                pedal
            );
        Pad(
            score,
            -30,
            (strings, by) =>
                strings
                    .Comp(Strings, 0, Climb[..4], Theme.Held, by, force: 0.75f, barsEach: 2)
                    .Comp(Strings, 8, Climb[4..], Theme.Held, by, barsEach: 2)
        );
        score
            .Part(-28, pan: -0.6f, wet: 0.3f, echo: 0.5f)
            .Comp(Pulse, 0, barByBar[..8], "1..3..4.1..3..4.", by: 12)
            .Comp(Pulse, 8, barByBar[8..], "1341341413413424");
        score.Part(-28).Beat(Drums.Kick, 0, 16, "X...x...X...x...");
        score
            .Part(-28, pan: -0.2f, wet: 0.35f)
            .Beat(Drums.LowTom, 0, 16, "X.....x......... ......x...x..o..")
            .Beat(Drums.HighTom, 0, 16, "...........x..o. ...x..........xo");
        // The four snare rhythms take one bar each, 12 to 15, and thicken towards the turn of the
        // loop.
        score
            .Part(-31, pan: 0.1f, wet: 0.3f)
            .Beat(Drums.Rim, 0, 12, "....x.......x...")
            .Beat(Drums.Snare, 12, 4, "o.o.x.o.o.oox.o. o.o.x.o.o.oox.oo xoooxoooxoooxoxo xoxoxxxxXxXxXXXX");
        score.Part(-32, pan: 0.55f).Beat(Drums.Hat, 0, 16, "xoXoxoXoxoXoxoXo");
        score.Part(-32, pan: -0.4f, wet: 0.5f).Rise(14, 2).Beat(Drums.Crash, 0, 1, OnTheOne);
    }

    /// <summary>
    /// With two bars to a chord a step is half a beat, so the stabs fall on beats 0 and 1.5.
    /// </summary>
    private static void AnticipationTune(Score score) =>
        score
            .Part(-26, pan: 0.6f, wet: 0.6f)
            .Play(Brass, 4, "- A2:.5 D3:.5 F3 E3:.5 D3:.5 | G#2:.5 A2:2.5 -")
            .Comp(Brass, 8, Climb[4..], "x-.x-...........", by: -12, force: 0.5f, barsEach: 2);

    private static void AnticipationSolo(Score score) =>
        score
            .Part(-26, pan: -0.6f, wet: 0.6f, echo: 0.4f)
            .Play(Guitar, 2, "D3 Eb3:2 D3 | A2:3 -")
            .Play(Guitar, 6, "F3 G#3:2 A3 | D3:3 -")
            .Comp(Guitar, 8, Climb[4..], "x--.x--.x--.x-x-", by: -12, force: 0.7f, barsEach: 2);
}
