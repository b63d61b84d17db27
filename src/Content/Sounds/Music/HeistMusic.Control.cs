/*
 * Writes the lull: a two-bar intro, a sixteen-bar band and two solo layers. The band plays the
 * bridge first, in bars 0 to 7, and the theme from bar 8, the reverse of the assault. Both
 * soloists follow that order and trade roles: the one that leads the bridge on vibraphone hands
 * the tune to the guitar, and the other does the opposite.
 */
using static Content.Sounds.Instruments;

namespace Content.Sounds;

internal static partial class HeistMusic
{
    private static void ControlIntro(Score score)
    {
        score.Part(-24).Play(SynthBass, 0, "D2:4 | A1:2 D2 F#2");
        score
            .Part(-24, pan: -0.55f, wet: 0.7f, echo: 0.4f)
            .Play(Guitar, 0, "D3+A3+F4+E5:4 | G3+C4+E4:2 A3+C4+F#4:1.5 -:.5");
        score.Part(-27, pan: 0.5f, wet: 0.4f).Beat(Drums.Crash, 0, 1, OnTheOne);
        // The snare waits until step 8 of the second bar, then leads into the loop.
        score
            .Part(-26, wet: 0.15f)
            .Beat(Drums.Kick, 0, 1, OnTheOne)
            .Beat(Drums.Snare, 1, 1, "........o.o.x.xo", force: 0.7f);
    }

    /// <summary>The lull between assaults: the bridge and then the tune over a heavy half-time beat.</summary>
    private static void Control(Score score)
    {
        const string Figure = "D2:1.25 -:.25 D2:.5 -:.5 D3:.25 -:.25 D2:.75 -:.25";
        // These roots must stand in the same order as the piano's chords below, or bass and
        // harmony part ways.
        score.Part(-23).Riff(UprightBass, 0, Figure, [.. Theme.BridgeRoots, .. Theme.Roots]);
        score
            .Part(-27, pan: -0.5f, wet: 0.4f, echo: 0.3f)
            .Comp(ElectricPiano, 0, [.. Theme.BridgeChords, .. Theme.Chords], "x-----x---...... x-----....x-..x-");
        Pad(score, -35, (strings, by) => strings.Comp(Strings, 0, Theme.BridgeChords, Theme.Held, by));
        score.Part(-25).Beat(Drums.Kick, 0, 16, "X.....x...x..... X..o..x.......o.");
        // The main stroke is on step 8, once a bar, which makes the beat feel half as fast at the
        // same tempo.
        score
            .Part(-28, wet: 0.35f)
            .Beat(Drums.Snare, 0, 16, "........X....... ........X....o.. ........X....... .....o..X..o.xo.");
        // The closed hat falls silent after step 12 of the second bar, so the open one on step 14
        // rings alone.
        score
            .Part(-33, pan: 0.55f, wet: 0.1f)
            .Beat(Drums.Hat, 0, 16, "X.x.X.xoX.x.X.x. X.x.X.xoX.xoX...")
            .Beat(Drums.OpenHat, 0, 16, "................ ..............x.");
        score.Part(-37, pan: -0.5f, wet: 0.3f).Beat(Drums.Rim, 8, 8, "...x.......x..x.");
    }

    private static void ControlTune(Score score)
    {
        score.Part(-25, pan: 0.6f, wet: 0.6f, echo: 0.35f).Play(Vibraphone, 0, Theme.Bridge);
        score.Part(-25, pan: -0.6f, wet: 0.5f, echo: 0.4f).Play(Guitar, 8, Theme.Tune, by: -12);
    }

    private static void ControlSolo(Score score)
    {
        score.Part(-25, pan: -0.6f, wet: 0.5f, echo: 0.4f).Play(Guitar, 0, Theme.BridgeSolo, by: -12);
        score.Part(-25, pan: 0.6f, wet: 0.6f, echo: 0.35f).Play(Vibraphone, 8, Theme.Solo);
    }
}
