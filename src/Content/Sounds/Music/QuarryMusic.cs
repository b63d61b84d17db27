/*
 * Scores four moods of a piece in D minor, each as an intro, a body and a song. Moods hands the
 * methods to HeistMusic.Moods; each takes a Score and only adds parts to it, so they share nothing
 * but the constant tunes, figures and chords. The bodies repeat one eight-bar harmony, kept both
 * as Chords and as Roots, for 16 bars or, in stealth and assault, for 32. The songs count bars as
 * their bodies do, so a change to the harmony's length or order touches the tunes too.
 */
using static Content.Sounds.HeistMusic;
using static Content.Sounds.Instruments;

namespace Content.Sounds;

/// <summary>The moods of a night in the quarry: hammers, deep strings and a song that miners could have sung.</summary>
internal static class QuarryMusic
{
    /// <summary>
    /// Eight bars of four beats, one for each of Chords, so the tune fits wherever the harmony
    /// starts anew. A note without a length lasts one beat: D4:2 F4 E4 is 2 + 1 + 1.
    /// </summary>
    private const string Song =
        "D4:2 F4 E4 | D4:3 A3 | D4 F4 G4 F4 | G4:3 E4 | A4:2 G4 F4 | C5:2 A4:2 | Bb4:1.5 G4:.5 Eb4:2 | E4 C#4 A3:2";

    /// <summary>
    /// Fits the same eight chords as Song, so the two can follow each other or sound together, as
    /// from bar 24 of AssaultSong.
    /// </summary>
    private const string Reply =
        "A4:2 C5 A4 | G4:3 F4 | G4 Bb4 A4 G4 | A4:4 | D5:2 C5 A4 | C5:1.5 Bb4:.5 A4:2 | G4:1.5 Bb4:.5 Eb5:2 | D5 C#5 E5:2";

    /// <summary>
    /// One bar written on D, which Riff moves by one root after another. Its lengths must fill four
    /// beats: .75 + .25 + .5 + .5, twice.
    /// </summary>
    private const string Hammer = "D2:.75 D2:.25 D2:.5 -:.5 D2:.75 D2:.25 D2:.5 -:.5";
    private const string Boots = "D2:2 D2:1.5 C2:.5";

    /// <summary>Dm, Dm, Bb, C, Dm, F, Eb, A7.</summary>
    private static readonly string[] Chords =
    [
        "D3 F3 A3 D4",
        "D3 F3 A3 D4",
        "D3 F3 Bb3 D4",
        "E3 G3 C4 E4",
        "D3 F3 A3 D4",
        "F3 A3 C4 F4",
        "Eb3 G3 Bb3 Eb4",
        "E3 G3 C#4 E4",
    ];

    /// <summary>
    /// Semitones from D, in step with Chords: -4 is Bb, 3 is F, -5 is A. A change to one list needs
    /// the same change in the other.
    /// </summary>
    private static readonly int[] Roots = [0, 0, -4, -2, 0, 3, 1, -5];

    public static Recipe[] Moods =>
        HeistMusic.Moods(
            "Quarry",
            assault: new(AssaultIntro, Assault, AssaultSong),
            stealth: new(StealthIntro, Stealth, StealthSong),
            control: new(ControlIntro, Control, ControlSong),
            anticipation: new(AnticipationIntro, Anticipation, AnticipationSong)
        );

    private static void StealthIntro(Score score)
    {
        score.Part(-27, wet: 0.6f).Play(Strings, 0, "D2+A2:4 | D2+A2:3.5 -:.5");
        score.Part(-26, pan: 0.3f, wet: 0.7f, echo: 0.4f).Play(Guitar, 0, "D3:2 A3:2 | F3:2 E3:2");
    }

    /// <summary>Half a mountain overhead, and drops that fall into the dark. No drums here either.</summary>
    private static void Stealth(Score score)
    {
        var bass = score.Part(-25, wet: 0.15f);
        // Each root lasts two bars here, so eight roots taken twice fill 32 bars; i = 9 starts at
        // bar 18. The strings and the vibraphone keep up through barsEach: 2.
        foreach (var (i, root) in Roots.Concat(Roots).Index())
        {
            bass.Play(UprightBass, 2 * i, "D2:3 -:.5 A1:.5 | D2:2 -:2", root);
        }

        Pad(
            score,
            -32,
            (strings, by) => strings.Comp(Strings, 0, [.. Chords, .. Chords], Theme.Held, by - 12, barsEach: 2)
        );
        score
            .Part(-32, pan: 0.55f, wet: 0.7f, echo: 0.6f)
            .Comp(
                Vibraphone,
                0,
                [.. Chords, .. Chords],
                "4.......3....... ......4.......2. ..3............4",
                by: 12,
                barsEach: 2
            );
    }

    /// <summary>
    /// Three phrases of five bars over chords of two. The last enters at bar 27 so that its Eb3
    /// meets the Eb chord at bar 28, and its C#3 and A2 fall on the closing A7 in bars 30 and 31.
    /// </summary>
    private static void StealthSong(Score score) =>
        score
            .Part(-27, pan: -0.35f, wet: 0.7f, echo: 0.35f)
            .Play(Guitar, 4, "D3:2 F3 E3 | D3:4 | -:4 | G3:2 E3:2 | A3:4")
            .Play(Guitar, 16, "A3:2 C4 A3 | G3:4 | -:4 | F3:2 G3:2 | A3:4")
            .Play(Guitar, 27, "Bb3:2 G3:2 | Eb3:4 | -:4 | E3:2 C#3:2 | A2:4");

    private static void AnticipationIntro(Score score)
    {
        score.Part(-24, wet: 0.5f).Beat(Drums.Anvil, 0, 2, "X.......x....... X.......x...x.x.");
        // Ends on Eb, a semitone above the D minor that opens the body, and leaves the last beat
        // empty.
        score.Part(-24, pan: 0.4f, wet: 0.6f).Play(Brass, 0, "D2+A2+D3:3 - | Eb2+Bb2+Eb3:3 -");
        score.Part(-26, wet: 0.4f).Beat(Drums.LowTom, 0, 2, "X.....xxX.....xx");
    }

    /// <summary>The shift walks in: boots, hammers, and one more voice every four bars.</summary>
    private static void Anticipation(Score score)
    {
        score.Part(-25).Riff(SynthBass, 0, Boots, [.. Roots, .. Roots]);
        Pad(
            score,
            -29,
            (strings, by) =>
                strings
                    .Comp(Strings, 0, Chords, Theme.Held, by - 12, force: 0.8f)
                    .Comp(Strings, 8, Chords, "x---x---x---x---", by - 12)
        );
        // The third line enters at bar 12, halfway through the second pass of the harmony, and so
        // takes Chords[4..]; the whole list would start from the wrong chord and run on to bar 20.
        score
            .Part(-28, pan: -0.5f, wet: 0.3f, echo: 0.4f)
            .Comp(Pulse, 0, Chords, "1...1...1...3...", by: -12)
            .Comp(Pulse, 8, Chords, "1.1.1.1.1.1.3.2.", by: -12)
            .Comp(Pulse, 12, Chords[4..], "..4...4...4...43");
        score
            .Part(-26, wet: 0.35f)
            .Beat(Drums.LowTom, 0, 16, "X.......X....... X.......X.....xx")
            .Beat(Drums.HighTom, 0, 8, "............x.x.")
            .Beat(Drums.HighTom, 8, 8, "....x..x....x.x.");
        score.Part(-32, pan: -0.4f).Beat(Drums.Hat, 0, 16, "x.o.x.o.x.o.x.o.");
        score.Part(-29, pan: 0.45f, wet: 0.5f).Beat(Drums.Anvil, 0, 16, "....x.......x...");
        score.Part(-29, wet: 0.3f).Beat(Drums.Snare, 14, 2, "o.o.x.o.o.oox.oo xoxoxxxxXxXxXXXX").Rise(14, 2);
    }

    /// <summary>
    /// Holds the tune back for eight bars, so that it ends with the body at bar 16, and sets it an
    /// octave lower.
    /// </summary>
    private static void AnticipationSong(Score score) =>
        score.Part(-25, pan: 0.5f, wet: 0.6f, echo: 0.2f).Play(Brass, 8, Song, by: -12, force: 0.7f);

    private static void AssaultIntro(Score score)
    {
        score.Part(-21.5f, pan: 0.4f, wet: 0.45f).Play(Brass, 0, "D2+A2+D3+F3:2 F2+C3+F3+A3:2 | Eb2+Bb2+Eb3+G3:3 -");
        score.Part(-23).Play(SynthBass, 0, "D2:2 F2:2 | Eb2:3 -");
        score.Part(-23).Beat(Drums.Kick, 0, 2, "X.......X....... X...x...X...X.X.");
        score.Part(-24, wet: 0.4f).Beat(Drums.Anvil, 0, 2, "X.......X....... X.......X.x.X.x.");
        score.Part(-26, wet: 0.25f).Beat(Drums.Snare, 1, 1, "xoxoxoxoxxxxXXX.");
    }

    /// <summary>Eight bars each: the hammers, the song, its reply over a bare beat, and both at once.</summary>
    private static void Assault(Score score)
    {
        string[] chords = [.. Chords, .. Chords, .. Chords, .. Chords];
        score.Part(-23.5f).Riff(SynthBass, 0, Hammer, [.. Roots, .. Roots, .. Roots, .. Roots]);
        // Two passes of Roots end at bar 16 and the next begins at 24. The brass chords leave the
        // same gap, which bares the beat in between.
        score
            .Part(-25.5f, pan: -0.65f, wet: 0.2f)
            .Riff(Guitar, 0, Hammer, [.. Roots, .. Roots], by: 12, force: 0.8f)
            .Riff(Guitar, 24, Hammer, Roots, by: 12);
        score
            .Part(-25, pan: 0.6f, wet: 0.4f)
            .Comp(Brass, 0, chords[..16], "x---........x--- x---....x---....", by: -12)
            .Comp(Brass, 24, Chords, "x-------x-------");
        Pad(
            score,
            -31,
            (strings, by) =>
                strings
                    .Comp(Strings, 8, Chords, Theme.Held, by)
                    .Comp(Strings, 16, [.. Chords, .. Chords], "x-x-x-x-x-x-x-x-", by - 12)
        );
        score
            .Part(-24)
            .Beat(Drums.Kick, 0, 16, "X..x....X..x.... X..x....X..x..x.")
            .Beat(Drums.Kick, 16, 8, "X.......X.......")
            .Beat(Drums.Kick, 24, 8, "X..xX..xX..xX..x");
        // The first pattern stops after 15 bars to leave bar 15 to the fill. Bars 16 to 21 have no
        // snare; the roll in 22 and 23 leads to bar 24, where the accents move from the third beat
        // to the second and fourth.
        score
            .Part(-24.5f, wet: 0.25f)
            .Beat(Drums.Snare, 0, 15, "........X....... ........X.....oo")
            .Beat(Drums.Snare, 15, 1, "....X...X.x.XXXX")
            .Beat(Drums.Snare, 22, 2, "xoxoxoxoxoxoxoxo xxxxXxXxXXXXXXXX", force: 0.8f)
            .Beat(Drums.Snare, 24, 8, "....X..o....X..o");
        score
            .Part(-27, pan: 0.35f, wet: 0.35f)
            .Beat(Drums.Anvil, 0, 16, "....x.......x... ....x.......x.x.")
            .Beat(Drums.Anvil, 16, 16, "x.......x.......");
        score
            .Part(-27, pan: -0.2f, wet: 0.3f)
            .Beat(Drums.LowTom, 16, 8, "X.x...X.x.....xx")
            .Beat(Drums.HighTom, 16, 8, "...x.....x..x...");
        score.Part(-30, pan: 0.55f, wet: 0.05f).Beat(Drums.Hat, 0, 32, "X.x.X.x.X.x.X.xo");
        var crash = score.Part(-29, pan: -0.5f, wet: 0.4f);
        foreach (var bar in new[] { 0, 8, 16, 24 })
        {
            crash.Beat(Drums.Crash, bar, 1, OnTheOne);
        }
    }

    private static void AssaultSong(Score score)
    {
        // The brass rests in bars 16 to 23, where the guitar has the reply. These four lines are
        // one part and get one gain in Score.Mix, so force is what keeps the lower octave and the
        // reply behind the tune.
        score
            .Part(-22.5f, pan: 0.35f, wet: 0.5f, echo: 0.2f)
            .Play(Brass, 8, Song)
            .Play(Brass, 8, Song, by: -12, force: 0.8f)
            .Play(Brass, 24, Song)
            .Play(Brass, 24, Reply, force: 0.8f);
        score.Part(-23, pan: -0.45f, wet: 0.5f, echo: 0.3f).Play(Guitar, 16, Reply);
    }

    private static void ControlIntro(Score score)
    {
        // The second bar is an A7, which leads back to the D minor of the body; the bass steps up
        // through C#2 to the same end.
        score.Part(-24, pan: -0.4f, wet: 0.7f, echo: 0.4f).Play(Guitar, 0, "D3+A3+D4+F4:4 | E3+A3+C#4+G4:4");
        score.Part(-25).Play(SynthBass, 0, "D2:4 | A1:3 C#2");
        score.Part(-27, wet: 0.5f).Beat(Drums.Anvil, 0, 2, "X............... x.......x.......");
    }

    /// <summary>They put the hammers down. Somebody hums.</summary>
    private static void Control(Score score)
    {
        score.Part(-24).Riff(UprightBass, 0, "D2:2 -:1 A1:.5 C2:.5", [.. Roots, .. Roots]);
        score
            .Part(-27, pan: -0.5f, wet: 0.45f, echo: 0.35f)
            .Comp(Guitar, 0, [.. Chords, .. Chords], "1.2.3.4.3.2.3.2. 1.2.3.4.x-------", force: 0.7f);
        Pad(score, -33, (strings, by) => strings.Comp(Strings, 0, [.. Chords, .. Chords], Theme.Held, by - 12));
        score.Part(-26).Beat(Drums.SoftKick, 0, 16, "X.......x.......");
        score.Part(-33, pan: 0.55f).Beat(Drums.Brush, 0, 16, "....x.......x.o.");
        score
            .Part(-30, pan: 0.4f, wet: 0.4f)
            .Beat(Drums.Rim, 0, 16, "........x.......")
            .Beat(Drums.Anvil, 8, 8, "............o...", force: 0.6f);
    }

    private static void ControlSong(Score score)
    {
        // Tune and reply take eight of the 16 bars each, so here they never overlap.
        score.Part(-25, pan: 0.45f, wet: 0.6f, echo: 0.3f).Play(Vibraphone, 0, Song, by: 12);
        score.Part(-26, pan: 0.2f, wet: 0.7f).Play(Strings, 8, Reply, by: -12);
    }
}
