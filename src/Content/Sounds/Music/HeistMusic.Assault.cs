/*
 * Writes the fight: a two-bar intro, a thirty-two-bar band, and a tune and a solo of which each
 * take lays one over the band. The band changes every eight bars, at 8, 16 and 24, and bass,
 * guitar, brass, strings and drums all switch there, so moving one border means moving it in each
 * of them. The soloists play from 8 and from 24 and leave the break at 16 to the band.
 */
using static Content.Sounds.Instruments;

namespace Content.Sounds;

internal static partial class HeistMusic
{
    /// <summary>
    /// Its lengths add up to four beats, which Notation.Read demands of each bar. It is written on
    /// D, and Riff shifts it by semitones to the root of the bar.
    /// </summary>
    private const string AssaultRiff =
        "D2:.5 -:.25 D2:.25 D3:.25 -:.25 D2:.5 C3:.25 D3:.25 -:.25 D2:.25 G#2:.25 A2:.25 C3:.5";
    private const string Gallop = "D2:.5 D2:.25 D2:.25 D3:.5 D2:.5 D2:.5 D2:.25 D2:.25 D3:.5 D2:.5";

    private static void AssaultIntro(Score score)
    {
        // The chords of the first bar fall on beats 0, 0.75 and 1.5, which are steps 0, 3 and 6 of
        // the kick and snare rhythms below. Change one and the others must follow.
        score
            .Part(-21, pan: 0.5f, wet: 0.45f)
            .Play(Brass, 0, "D3+A3+D4+F4:.5 -:.25 D3+A3+D4+F4:.5 -:.25 Eb3+Bb3+Eb4+G4:1.5 - | A2+G3+C#4+E4+Bb4:3 -");
        score.Part(-23).Play(SynthBass, 0, "D2:.5 -:.25 D2:.5 -:.25 Eb2:1.5 - | A1:3 -");
        score.Part(-23).Beat(Drums.Kick, 0, 2, "X..X..X......... X...x...x...x...");
        score
            .Part(-25, wet: 0.25f)
            .Beat(Drums.Snare, 0, 2, "X..X..X.....o.oo xoxoxxxxXxXXXX..")
            .Beat(Drums.LowTom, 1, 1, "..............XX");
        score.Part(-27, pan: -0.5f, wet: 0.4f).Beat(Drums.Crash, 0, 1, "X.....X.........").Rise(1, 1);
    }

    /// <summary>Eight bars each: the riff with stabs, the tune, a break for drums and sequencer, the bridge with everybody.</summary>
    private static void Assault(Score score)
    {
        // The bass holds D in bars 16 to 21, moves up a semitone in bar 22 and returns in 23. The
        // brass chords from bar 20 and the last two Pulse chords make the same turn.
        score
            .Part(-24)
            .Riff(SynthBass, 0, AssaultRiff, [.. Theme.Roots, .. Theme.Roots])
            .Riff(SynthBass, 16, "D2:.75 D2:.75 D2:.5 -:1.5 C2:.5", [0, 0, 0, 0])
            .Riff(SynthBass, 20, Gallop, [0, 0, 1, 0, .. Theme.BridgeRoots]);
        score
            .Part(-26, pan: -0.7f, wet: 0.25f)
            .Riff(Guitar, 0, AssaultRiff, Theme.Roots, by: 12)
            .Comp(Guitar, 8, Theme.Chords, "..x...x..x....x.", force: 0.4f)
            .Comp(Guitar, 24, Theme.BridgeChords, "..x...x..x....x.", force: 0.4f);
        score
            .Part(-24.5f, pan: 0.65f, wet: 0.4f)
            .Comp(Brass, 0, Theme.Chords, "x-.x-........... ......x-..x---..", by: 12)
            .Play(
                Brass,
                20,
                "D4+A4+D5:.5 -:3.5 | D4+A4+D5:.5 -:.25 D4+A4+D5:.5 -:2.75 | Eb4+Bb4+Eb5:3 - | D4+F#4+C5+Eb5:3 -"
            );
        // The bar line between the two copies is needed: Read splits on it, and without it two
        // bars would run together and be refused.
        score.Part(-26, pan: -0.6f, wet: 0.6f, echo: 0.5f).Play(Guitar, 16, $"{Theme.Call} | {Theme.Call}", by: -12);
        score
            .Part(-30, pan: 0.5f, wet: 0.2f, echo: 0.35f)
            .Comp(
                Pulse,
                16,
                [.. Enumerable.Repeat("D4 F4 A4 D5", 6), "Eb4 G4 Bb4 Eb5", "D4 F#4 A4 C5"],
                "1341341413413424"
            )
            .Comp(Pulse, 24, Theme.BridgeChords, "1341341413413424", by: 12, force: 0.7f);
        // The strings rest in bars 0 to 7 and 16 to 23, so their entries mark the tune and the
        // bridge.
        Pad(
            score,
            -33,
            (strings, by) =>
                strings
                    .Comp(Strings, 8, Theme.Chords, Theme.Held, by, force: 0.7f)
                    .Comp(Strings, 24, Theme.BridgeChords, Theme.Held, by)
        );
        AssaultDrums(score);
    }

    private static void AssaultTune(Score score) =>
        score
            .Part(-22.5f, pan: 0.45f, wet: 0.5f, echo: 0.25f)
            .Play(Brass, 8, Theme.Tune)
            .Play(Brass, 8, Theme.Tune, by: -12, force: 0.8f)
            .Play(Brass, 24, Theme.Bridge)
            .Play(Guitar, 24, Theme.Bridge, by: -12, force: 0.6f);

    private static void AssaultSolo(Score score)
    {
        score
            .Part(-22.5f, pan: -0.45f, wet: 0.45f, echo: 0.3f)
            .Play(Guitar, 8, Theme.Solo)
            .Play(Guitar, 24, Theme.BridgeSolo);
        // Doubles the solo an octave lower, but under the guitar's bridge solo it keeps to the
        // plain bridge tune.
        score
            .Part(-25, pan: 0.5f, wet: 0.5f)
            .Play(Brass, 8, Theme.Solo, by: -12, force: 0.6f)
            .Play(Brass, 24, Theme.Bridge, by: -12, force: 0.8f);
    }

    private static void AssaultDrums(Score score)
    {
        const string Backbeat = "....X..o.o..X... ....X..o.o..X..o ....X..o.o..X... ....X..o..o.X.ox";
        const string Fill = "....X..oX.xxX.XX";
        var (kick, snare) = (score.Part(-24), score.Part(-24, wet: 0.22f));
        var (hats, crash) = (score.Part(-28, pan: 0.55f, wet: 0.05f), score.Part(-29, pan: -0.55f, wet: 0.4f));
        // The break at 16 is left out here and written below. Rhythms take turns from the first
        // bar of each call, so each section starts on the first pattern again.
        foreach (var bar in new[] { 0, 8, 24 })
        {
            kick.Beat(Drums.Kick, bar, 8, "X..x..x...X..... X..x....X.x...x.");
            // Seven bars run through the four backbeats and then the first three again; the fill
            // takes the eighth.
            snare.Beat(Drums.Snare, bar, 7, Backbeat).Beat(Drums.Snare, bar + 7, 1, Fill);
            hats.Beat(Drums.Hat, bar, 8, "XoxoXoxoXoxoXo..").Beat(Drums.OpenHat, bar, 8, "..............x.");
            crash.Beat(Drums.Crash, bar, 1, OnTheOne).Beat(Drums.Crash, bar + 4, 1, OnTheOne, force: 0.6f);
        }

        kick.Beat(Drums.Kick, 16, 4, "X..x..x.........").Beat(Drums.Kick, 20, 4, "X...X...X...X...");
        snare.Beat(
            Drums.Snare,
            20,
            4,
            "....X.......X... ....X.......X.oo xoxoxoxoxoxoxxxx xxxxXxXxXXXXXX..",
            force: 0.8f
        );
        hats.Beat(Drums.Hat, 16, 8, "..x...x...x...x.").Beat(Drums.Ride, 24, 8, "x...x...x...x...", force: 0.6f);
        // The rise covers bars 22 and 23 and breaks off as the crash of bar 24 lands.
        crash.Beat(Drums.Crash, 16, 1, OnTheOne).Rise(22, 2);
        // Low and high tom share no step, so together they make one line. Six bars end it at 22,
        // where the rise begins.
        score
            .Part(-26, pan: -0.15f, wet: 0.3f)
            .Beat(Drums.LowTom, 16, 6, "X.....x.x....x.. X.....x.x..x..xx")
            .Beat(Drums.HighTom, 16, 6, "...x......x.x... ...x.x....x.x...");
    }
}
