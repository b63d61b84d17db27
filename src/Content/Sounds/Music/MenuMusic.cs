/*
 * Writes the menu's theme as one loop of thirty-two bars in four sections of eight. The constants
 * hold the bass lines, replies and piano solo as text, eight bars each, and Arrange sets them at
 * bars 0, 8, 16 and 24 beside the shared tunes and chords of Theme. There is no intro and no
 * choice of soloist: a single score is mixed whole.
 */
using Content.Baking;
using RadazUvodarIderezi.Scripts.Presentation;
using static Content.Sounds.Instruments;

namespace Content.Sounds;

/// <summary>The theme as a late-night quartet plays it.</summary>
[Package("MenuMusic")]
internal static class MenuMusic
{
    /// <summary>
    /// Serves both the score and the length of the loop, which must agree or the loop would not
    /// turn on a bar line.
    /// </summary>
    private const float Tempo = 96;

    /// <summary>
    /// Ends on Eb2, a semitone above the D2 that opens Walk. Walk and BridgeWalk end on the same
    /// note, so each can lead back to D.
    /// </summary>
    private const string Stroll =
        "D2:1.5 A2:.5 D3 A2 | D2:1.5 A2:.5 F2 F#2 | G2:1.5 D3:.5 Bb2:2 | G2:1.5 E2:.5 G2 A2 | "
        + "Bb2:1.5 F2:.5 Bb1:2 | A1:1.5 E2:.5 A2 C#2 | D2:1.5 A2:.5 D3 F2 | E2 Bb2 A2 Eb2";

    private const string Walk =
        "D2 F2 A2 C3 | D3 A2 F2:.5 D2:.5 F#2 | G2 Bb2 D3 Bb2 | G2 E2 G2 A2 | "
        + "Bb2 F2 Ab2:.5 F2:.5 Bb2 | A2 G2 E2 C#2 | D2 A2 B2 F2 | E2 Bb2 A2:.5 A1:.5 Eb2";

    private const string BridgeWalk =
        "G2 A2 Bb2 B2 | C3 G2 E2 G2 | F2 A2 C3:.5 F2:.5 A2 | Bb2 A2 F2 D2 | "
        + "E2 G2 Bb2 G#2 | A2 E2 G2 A2 | Bb2 Ab2 F2 D2 | A1 C#2 E2:.5 A1:.5 Eb2";

    /// <summary>
    /// Mostly rests: short phrases that answer the tune while the guitar has it, hence the low
    /// force where they are played.
    /// </summary>
    private const string Replies =
        "-:4 | -:2 E5:.5 F5:.5 A5:.5 C6:.5 | A5:2 -:2 | -:2.5 A5:.5 G5:.5 E5:.5 | D5:2 -:2 | -:4 | -:2.5 A5:.5 B5:.5 E6:.5 | C#6:3 -";

    /// <summary>
    /// The pieces are joined by a bar line and a space at the end of each; losing one would merge
    /// two bars, which Read refuses.
    /// </summary>
    private const string Solo =
        "-:.5 A4:.5 C5:.5 E5:.5 D5:.5 A4:.5 F4:.5 G4:.5 | G#4:.25 A4:.75 F4:.5 D4:1.5 - | "
        + "-:.5 F4:.5 A4:.5 Bb4:.5 D5:.5 F5:.5 A5:.5 G5:.5 | E5:1.5 D5:.5 Bb4:.5 A4 -:.5 | "
        + "-:.5 Ab4:.5 C5:.5 D5:.5 G5 F5:.5 D5:.5 | E5:.5 F5:.25 E5:.25 C#5:.5 Bb4:.5 A4:.5 G4:.5 E4:.5 G4:.5 | "
        + "F4:.5 A4:.5 B4:.5 E5:1.5 D5 | C#5:2 -:2";

    public static Entry<SoundBankAsset> Bank { get; } =
        SoundFamily.Music.Bank(
            "MenuTheme",
            Emitters.Music,
            new Recipe("ThemeLoop", -22, Arrange).Looping(Score.SecondsOf(32, Tempo))
        );

    /// <summary>The tune on the vibraphone, again on the guitar, the bridge with strings, and a chorus for the piano.</summary>
    private static Track Arrange(Take take)
    {
        const string Comping = "x---..x-------.. ..x-----..x---..";
        const string RideBeat = "x...X.o.x...X.o. x...X.o.x.o.X...";
        // The lines are written in even halves. The swing belongs to the score, which sets the
        // time of all notes and strokes, so the parts stay together.
        var score = new Score(take, Tempo, swing: 0.65f);
        score
            .Part(-23, wet: 0.04f)
            .Play(UprightBass, 0, Stroll)
            .Play(UprightBass, 8, Walk)
            .Play(UprightBass, 16, BridgeWalk)
            .Play(UprightBass, 24, Walk);
        score
            .Part(-27, pan: -0.5f, wet: 0.3f)
            .Comp(ElectricPiano, 0, Theme.Chords, "x-------------.. x-----x-------..")
            .Comp(ElectricPiano, 8, Theme.Chords, Comping)
            .Comp(ElectricPiano, 16, Theme.BridgeChords, "x-----x-------..")
            .Comp(ElectricPiano, 24, Theme.Chords, "x-....x-........ ..x-......x---..", force: 0.7f);
        score
            .Part(-22.5f, pan: 0.55f, wet: 0.5f)
            .Play(Vibraphone, 0, Theme.Tune)
            .Play(Vibraphone, 8, Replies, force: 0.45f)
            .Play(Vibraphone, 16, Theme.Bridge);
        // The single chord is the last of the bridge, struck on step 8 of bar 23 and held for two
        // beats, up to the piano's solo.
        score
            .Part(-23, pan: -0.55f, wet: 0.5f, echo: 0.3f)
            .Play(Guitar, 8, Theme.Tune, by: -12)
            .Comp(Guitar, 23, [Theme.BridgeChords[^1]], "........x-------", force: 0.3f);
        score.Part(-24, pan: 0.3f, wet: 0.4f, echo: 0.25f).Play(ElectricPiano, 24, Solo);
        // Sets the same octave apart on two sides as HeistMusic.Pad, with levels of its own. The
        // strings enter halfway through the guitar's tune and stop when the bridge ends.
        foreach (var (pan, by, level) in new[] { (-0.7f, 0, -34), (0.7f, 12, -35) })
        {
            score
                .Part(level, pan, wet: 0.7f)
                .Comp(Strings, 12, Theme.Chords[4..], Theme.Held, by, force: 0.5f)
                .Comp(Strings, 16, Theme.BridgeChords, Theme.Held, by);
        }

        score
            .Part(-32, pan: -0.4f, wet: 0.2f)
            .Beat(Drums.Stir, 0, 32, "x...o...x...o...", force: 0.35f)
            .Beat(Drums.Brush, 0, 32, "....x.......x... ....x.....o.x... ....x.......x..o ....x.o...x.x.x.");
        // Ride and soft kick wait for bar 8, when the bass begins to walk. Their 24 bars end at
        // 32, with the loop.
        score
            .Part(-34, pan: 0.55f, wet: 0.15f)
            .Beat(Drums.Ride, 8, 24, RideBeat)
            .Beat(Drums.Hat, 0, 32, "....x.......x...");
        score.Part(-33).Beat(Drums.SoftKick, 8, 24, "x.......o....... x.....o.......o.");
        return score.Mix();
    }
}
