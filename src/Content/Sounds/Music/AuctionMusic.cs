/*
 * Writes the music of the auction in four moods, each made of an intro, a body and a tune, and
 * hands them to HeistMusic to be turned into recipes. Every one of these methods only adds parts
 * to the score it is given, counting bars from 0. Body and tune are written separately but share
 * bar numbers and harmony, so a change to the order of sections in one must be made in the other.
 * Melodies, chords and roots come in matching sets of eight bars.
 */
using static Content.Sounds.HeistMusic;
using static Content.Sounds.Instruments;

namespace Content.Sounds;

/// <summary>The moods of a robbed auction: a tango, for people who never ask what anything costs.</summary>
internal static class AuctionMusic
{
    /// <summary>
    /// Eight bars of four beats, written over Chords. The Ab in the fifth bar belongs to the Bb7
    /// there, so the tune does not fit over the bridge.
    /// </summary>
    private const string Tune =
        "D5:.5 C#5:.5 D5:.5 E5:.5 F5:1.5 E5:.5 | D5 A4 F4:2 | E5:.5 D5:.5 E5:.5 F5:.5 G5:1.5 F5:.5 | E5:3 - | "
        + "F5:.5 E5:.5 F5:.5 G5:.5 Ab5:1.5 F5:.5 | G5:.5 E5:.5 C#5:.5 Bb4:.5 A4:2 | "
        + "F5:.5 E5:.5 D5:.5 C#5:.5 D5 A4 | C#5:2 E5 -";

    /// <summary>
    /// Goes with BridgeChords in the same way: the G# in its seventh bar is the third of E7.
    /// </summary>
    private const string Bridge =
        "A5:1.5 G5:.5 F5 C5 | E5:1.5 G5:.5 Bb5:2 | A5:1.5 C6:.5 Bb5:.5 A5:.5 G5:.5 F5:.5 | A5:3 - | "
        + "G5:1.5 A5:.5 Bb5 G5 | F5:1.5 E5:.5 D5:2 | E5:.5 D5:.5 B4:.5 D5:.5 G#5:2 | A5 G5:.5 E5:.5 C#5:2";

    /// <summary>
    /// One bar on D, moved by a number of semitones for other roots. It holds only root, fifth and
    /// octave, so the same figure suits minor, major and seventh chords.
    /// </summary>
    private const string Habanera = "D2:1.5 A2:.5 D3 A2";
    /// <summary>
    /// Root, fifth and octave again, for the same reason; the dotted start comes twice in the bar.
    /// </summary>
    private const string March = "D2:.75 D2:.25 A2:.5 D3:.5 D2:.75 D2:.25 A2:.5 D3:.5";
    /// <summary>
    /// Sixteen steps to the bar, struck at 0, 3, 6, 8, 11 and 14: three, three and two, twice over.
    /// </summary>
    private const string ThreeThreeTwo = "x--x--x-x--x--x-";

    /// <summary>Dm6, Dm9, Gm6, A7, Bb7, A7, Dm6, A7, without their roots.</summary>
    private static readonly string[] Chords =
    [
        "F3 A3 B3 D4",
        "F3 A3 D4 E4",
        "G3 Bb3 D4 E4",
        "G3 Bb3 C#4 E4",
        "F3 Ab3 Bb3 D4",
        "G3 A3 C#4 E4",
        "F3 A3 B3 D4",
        "G3 Bb3 C#4 E4",
    ];

    /// <summary>F, C7, F, Dm, Gm, Dm, E7, A7.</summary>
    private static readonly string[] BridgeChords =
    [
        "F3 A3 C4 F4",
        "E3 G3 Bb3 C4",
        "F3 A3 C4 F4",
        "F3 A3 D4 F4",
        "G3 Bb3 D4 G4",
        "F3 A3 D4 F4",
        "E3 G#3 B3 D4",
        "C#3 G3 A3 E4",
    ];

    /// <summary>
    /// Semitones from D, one for each of Chords: 5 is G, -5 the A below, -4 the Bb below. The
    /// chords are written without roots, so the bass has to supply them in this order.
    /// </summary>
    private static readonly int[] Roots = [0, 0, 5, -5, -4, -5, 0, -5];
    /// <summary>
    /// The same for BridgeChords: 3 is F, -2 is C and 2 is E.
    /// </summary>
    private static readonly int[] BridgeRoots = [3, -2, 3, 0, 5, 0, 2, -5];

    /// <summary>
    /// Builds the recipes anew each time it is read.
    /// </summary>
    public static Recipe[] Moods =>
        HeistMusic.Moods(
            "Auction",
            assault: new(AssaultIntro, Assault, AssaultTune),
            stealth: new(StealthIntro, Stealth, StealthTune),
            control: new(ControlIntro, Control, ControlTune),
            anticipation: new(AnticipationIntro, Anticipation, AnticipationTune)
        );

    private static void StealthIntro(Score score)
    {
        score.Part(-25).Play(UprightBass, 0, "D2:1.5 A2:.5 D3 A2 | D2:1.5 A2:.5 C#3 A2");
        // The digits pick single notes of the chord, here on the off-beats between the bass notes.
        score.Part(-28, pan: -0.4f, wet: 0.4f).Comp(Pizzicato, 0, ["D4 F4 A4 D5", "C#4 E4 G4 A4"], "..1...3...4...3.");
    }

    /// <summary>Plucked and bowed, without drums: the players listen for footsteps.</summary>
    private static void Stealth(Score score)
    {
        var bass = score.Part(-25, wet: 0.08f);
        // Sixteen roots at two bars each fill 32 bars, to match the chords below, which also last
        // two bars each. The third root, 5, starts at bar 4 on G.
        foreach (var (i, root) in Roots.Concat(Roots).Index())
        {
            // The second bar stops after one note and leaves two and a half beats empty.
            bass.Play(UprightBass, 2 * i, $"{Habanera} | D2:1.5 -:2.5", root);
        }

        // The callback has to pass on the shift it receives, or the pad's voices would not be
        // moved as Pad asks.
        Pad(score, -35, (strings, by) => strings.Comp(Strings, 0, [.. Chords, .. Chords], Theme.Held, by, barsEach: 2));
        score
            .Part(-30, pan: -0.45f, wet: 0.35f, echo: 0.3f)
            .Comp(Pizzicato, 0, [.. Chords, .. Chords], "..1.3...4.3..... ..1.3.4...2.3...", barsEach: 2);
    }

    private static void StealthTune(Score score)
    {
        // The second phrase comes 16 bars after the first, where the chords repeat, and ends on
        // C#, the third of A7.
        score
            .Part(-27, pan: 0.4f, wet: 0.6f, echo: 0.3f)
            .Play(ElectricPiano, 4, "D5:1.5 C#5:.5 D5 F5 | E5:4 | -:2 D5 Bb4 | A4:4")
            .Play(ElectricPiano, 20, "D5:1.5 C#5:.5 D5 F5 | G5:4 | -:2 F5 E5 | C#5:4");
        // It answers at bars 11 and 28, where the piano is silent.
        score
            .Part(-28, pan: -0.2f, wet: 0.7f, echo: 0.3f)
            .Play(Vibraphone, 11, "-:2 Ab5 F5 | E5:4")
            .Play(Vibraphone, 28, "A5:1.5 G5:.5 F5 E5 | D5:4");
    }

    private static void AnticipationIntro(Score score)
    {
        // The bows strike three-three-two in sixteenths, while bass and tom play the same grouping
        // at half the speed.
        score.Part(-24, pan: -0.5f, wet: 0.4f).Comp(Strings, 0, ["D3 A3 D4 F4", "C#3 A3 C#4 G4"], ThreeThreeTwo);
        score.Part(-25).Play(SynthBass, 0, "D2:1.5 D2:1.5 D2 | A1:1.5 A1:1.5 A1");
        score.Part(-27, wet: 0.3f).Beat(Drums.LowTom, 0, 2, "X.....X.....X... X.....X.....X.xx");
    }

    /// <summary>The dancers take their places: bows beat the rhythm, and the drum roll grows.</summary>
    private static void Anticipation(Score score)
    {
        score.Part(-26).Riff(SynthBass, 0, March, [.. Roots, .. Roots]);
        // The second eight bars repeat the first an octave higher, as the tune enters.
        score
            .Part(-27, pan: -0.6f, wet: 0.35f)
            .Comp(Strings, 0, Chords, ThreeThreeTwo, force: 0.7f)
            .Comp(Strings, 8, Chords, ThreeThreeTwo, by: 12);
        score.Part(-29, pan: 0.6f, wet: 0.3f, echo: 0.3f).Comp(Pulse, 0, [.. Chords, .. Chords], "1.3.4.3.1.3.4.3.");
        // The high tom joins halfway and strikes between the strokes of the low one.
        score
            .Part(-27, wet: 0.3f)
            .Beat(Drums.LowTom, 0, 16, "X.....X.....X...")
            .Beat(Drums.HighTom, 8, 8, "...x.....x....xo");
        // The snare takes over the rim's rhythm at bar 12, then fills up: 6, 7, 16 and 16 strokes
        // to the bar, the last with growing accents.
        score
            .Part(-30, pan: 0.2f, wet: 0.25f)
            .Beat(Drums.Rim, 0, 12, "x..x..x.x..x..x.")
            .Beat(Drums.Snare, 12, 4, "x..x..x.x..x..x. x..x..x.x..x..xo xoxxoxxoxoxxoxxo xxxxxxxxXxXxXXXX");
        // The rise fills bars 14 and 15 and so ends with the body.
        score.Part(-32, pan: -0.4f, wet: 0.5f).Beat(Drums.Crash, 0, 1, OnTheOne).Rise(14, 2);
    }

    /// <summary>
    /// A short call at bar 4, then the whole tune from bar 8, an octave down.
    /// </summary>
    private static void AnticipationTune(Score score) =>
        score
            .Part(-25, pan: 0.55f, wet: 0.5f, echo: 0.3f)
            .Play(Guitar, 4, "D4:.5 C#4:.5 D4:.5 F4:.5 E4:2 | C#4:3 -")
            .Play(Guitar, 8, Tune, by: -12, force: 0.8f);

    private static void AssaultIntro(Score score)
    {
        // Notes joined by a plus sound together. Brass, bass, kick and snare share the same three
        // accents in the first bar.
        score
            .Part(-22, pan: 0.5f, wet: 0.4f)
            .Play(Brass, 0, "D3+A3+D4+F4:1.5 C#3+A3+C#4+E4:1.5 D3+A3+D4+F4 | A2+G3+C#4+E4:3 -");
        score.Part(-23).Play(SynthBass, 0, "D2:1.5 C#2:1.5 D2 | A1:3 -");
        score.Part(-23).Beat(Drums.Kick, 0, 2, "X.....X.....X... X...x...x...x...");
        // The roll breaks off two steps before the end, which leaves a small gap before the body
        // comes in.
        score.Part(-25, wet: 0.25f).Beat(Drums.Snare, 0, 2, "X.....X.....X..o xoxoxxxxXxXXXX..");
        score.Part(-28, pan: -0.5f, wet: 0.4f).Beat(Drums.Crash, 0, 1, OnTheOne);
    }

    /// <summary>Eight bars each: the march, the tune, a bridge in the major, and the tune with everybody.</summary>
    private static void Assault(Score score)
    {
        // The order of sections, eight bars each. The bass roots below must be listed in the same
        // order.
        string[] chords = [.. Chords, .. Chords, .. BridgeChords, .. Chords];
        score.Part(-24).Riff(SynthBass, 0, March, [.. Roots, .. Roots, .. BridgeRoots, .. Roots]);
        score
            .Part(-25.5f, pan: -0.65f, wet: 0.25f)
            .Comp(Guitar, 0, chords, "x..x..x.x..x..x. x..x..x.x.x.x...", force: 0.6f);
        // The brass chords leave out bars 8 to 15, where the brass has the tune, and return an
        // octave higher for the last eight.
        score
            .Part(-25, pan: 0.65f, wet: 0.4f)
            .Comp(Brass, 0, Chords, "x-....x-........ x-....x-....x---")
            .Comp(Brass, 16, BridgeChords, "x-----------.... x-----------x---", force: 0.7f)
            .Comp(Brass, 24, Chords, "x-....x-....x-..", by: 12, force: 0.7f);
        // The strings hold their chords under the first tune, take up the three-three-two in the
        // bridge, and are silent in the outer sections.
        Pad(
            score,
            -32,
            (strings, by) =>
                strings.Comp(Strings, 8, Chords, Theme.Held, by).Comp(Strings, 16, BridgeChords, ThreeThreeTwo, by)
        );
        score
            .Part(-24)
            .Beat(Drums.Kick, 0, 16, "X.....X.....X... X.....X.....X.x.")
            .Beat(Drums.Kick, 16, 16, "X..x..X..x..X...");
        // The pattern stops after 31 bars so that the last bar is left to the fill.
        score
            .Part(-25, wet: 0.22f)
            .Beat(Drums.Snare, 0, 31, "....X..o....X.oo ....X..o..o.X..o")
            .Beat(Drums.Snare, 31, 1, "....X..oX.xxX.XX");
        score
            .Part(-29, pan: 0.55f, wet: 0.05f)
            .Beat(Drums.Hat, 0, 16, "XoxXoxXoXoxXoxXo")
            .Beat(Drums.Ride, 16, 16, "x..x..x.x..x..x.");
        var crash = score.Part(-29, pan: -0.55f, wet: 0.4f);
        // The first bar of each section.
        foreach (var bar in new[] { 0, 8, 16, 24 })
        {
            crash.Beat(Drums.Crash, bar, 1, OnTheOne);
        }
    }

    private static void AssaultTune(Score score)
    {
        // The first eight bars have no tune, and the last eight have it in octaves.
        score
            .Part(-22.5f, pan: 0.4f, wet: 0.45f, echo: 0.25f)
            .Play(Brass, 8, Tune)
            .Play(Guitar, 16, Bridge, by: -12)
            .Play(Brass, 24, Tune)
            .Play(Brass, 24, Tune, by: -12, force: 0.8f);
        // A short figure in the bars before the tune enters.
        score.Part(-26, pan: -0.5f, wet: 0.5f).Play(Vibraphone, 0, "-:4 | -:2 A5:.5 F5:.5 E5:.5 D5:.5 | C#5:3 - | -:4");
    }

    private static void ControlIntro(Score score)
    {
        score.Part(-24).Play(UprightBass, 0, "D2:1.5 A2:.5 D3 A2 | A1:2 C#2 E2");
        score
            .Part(-24, pan: -0.5f, wet: 0.6f, echo: 0.3f)
            .Play(ElectricPiano, 0, "F3+A3+B3+D4:4 | G3+Bb3+C#4+E4:3.5 -:.5");
        score.Part(-28, pan: 0.4f, wet: 0.3f).Beat(Drums.Brush, 0, 2, "....x.......x..x");
    }

    /// <summary>The band sits down, and the piano goes on alone with the bass and a brush.</summary>
    private static void Control(Score score)
    {
        // The bridge comes first here, unlike in the assault; piano and melody follow the same
        // order.
        score.Part(-23.5f).Riff(UprightBass, 0, Habanera, [.. BridgeRoots, .. Roots]);
        score
            .Part(-26, pan: -0.5f, wet: 0.35f, echo: 0.25f)
            .Comp(ElectricPiano, 0, [.. BridgeChords, .. Chords], "..x-..x-..x-..x- ..x-..x-x-----..");
        // Strings and rim wait for the second half, when the minor chords return.
        Pad(score, -35, (strings, by) => strings.Comp(Strings, 8, Chords, Theme.Held, by));
        score.Part(-27).Beat(Drums.SoftKick, 0, 16, "X.....x.x....... X.....x.x...x...");
        score
            .Part(-29, pan: 0.3f, wet: 0.25f)
            .Beat(Drums.Brush, 0, 16, "....x..o....x... ....x..o....x.oo")
            .Beat(Drums.Rim, 8, 8, "x.....x.........", force: 0.5f);
    }

    private static void ControlTune(Score score)
    {
        // Vibraphone and guitar take turns of eight bars, both an octave below the written pitch.
        score.Part(-25, pan: 0.5f, wet: 0.6f, echo: 0.35f).Play(Vibraphone, 0, Bridge, by: -12);
        score.Part(-25.5f, pan: -0.3f, wet: 0.5f, echo: 0.35f).Play(Guitar, 8, Tune, by: -12);
    }
}
