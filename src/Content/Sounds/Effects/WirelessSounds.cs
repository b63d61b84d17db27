/*
 * Makes the sounds of a wireless set: switching on, a looping dance tune, and switching off. The
 * tune is written as parts on a score, mixed, folded to one channel and filtered down to a small
 * loudspeaker. The parts and the loop length share one tempo and one bar count.
 */
using Content.Baking;
using RadazUvodarIderezi.Scripts.Presentation;
using static Content.Sounds.Instruments;

namespace Content.Sounds;

/// <summary>A dance band that never tires, from a set on somebody's desk.</summary>
[Package("HeistSounds")]
internal static class WirelessSounds
{
    /// <summary>
    /// Eight bars of four beats last about 13.9 s at this tempo; the score and the loop length must
    /// both use it, or the seam falls off the beat.
    /// </summary>
    private const float Tempo = 138;
    /// <summary>
    /// Tune, chords and bass are written out for eight bars, so a change here means rewriting them
    /// too.
    /// </summary>
    private const int Bars = 8;

    /// <summary>
    /// Bars are parted by strokes and add up to four beats. A note without a number lasts one beat,
    /// and a dash is a rest.
    /// </summary>
    private const string Tune =
        "A4:1.5 C5:.5 D5 C5 | A4:1.5 F4:.5 D4:2 | Bb4:1.5 D5:.5 F5 D5 | C5:3 - | "
        + "A4:1.5 C5:.5 F5 E5 | D5:1.5 C5:.5 A4:2 | G4:.5 A4:.5 Bb4 D5 E5 | F5:3 -";

    /// <summary>F6, Dm7, Gm7, C7, F6, D7, Gm7, C7.</summary>
    private static readonly string[] Chords =
    [
        "A3 C4 D4 F4",
        "F3 A3 C4 D4",
        "F3 G3 Bb3 D4",
        "E3 G3 Bb3 C4",
        "A3 C4 D4 F4",
        "F#3 A3 C4 D4",
        "F3 G3 Bb3 D4",
        "E3 G3 Bb3 C4",
    ];

    public static Entry<SoundBankAsset> Bank { get; } =
        SoundFamily.Effects.Bank(
            nameof(WirelessSounds),
            Emitters.Middle,
            new("WirelessOn", -30, take => take.Latch().Normalised().Layer(Searching(take), 0.5f, 0.08f)),
            new Recipe("WirelessLoop", -27, Band) { Rate = Recipe.LowRate }.Looping(Score.SecondsOf(Bars, Tempo)),
            new("WirelessOff", -31, take => take.Latch())
        );

    private static Track Band(Take take)
    {
        // The parts share this score, and so the same swing.
        var score = new Score(take, Tempo, swing: 0.62f);
        score.Part(-20).Play(Brass, 0, Tune);
        score.Part(-27).Comp(Guitar, 0, Chords, "x...x...x...x.x.");
        score
            .Part(-24)
            .Play(UprightBass, 0, "F2 C2 F2 A2 | D2 A2 D2 F2 | G2 D2 G2 Bb2 | C2 G2 C2 E2")
            .Play(UprightBass, 4, "F2 A2 C3 A2 | D2 F#2 A2 D2 | G2 Bb2 D2 G2 | C2 E2 G2 C2");
        // The capitals fall on the second and fourth beats.
        score.Part(-30).Beat(Drums.Brush, 0, Bars, "x...X..ox...X.o.");
        // Mixing comes after the last part, since it gathers what has been written so far.
        var ears = score.Mix().Channels;
        // The drive comes last, so it distorts only what the narrow band lets through.
        return ears[0].Add(ears[1]).HighPass(380).Brightened(1500, 1.8f).LowPass(3600).Driven(1.5f);
    }

    /// <summary>Between two stations.</summary>
    private static Wave Searching(Take take) =>
        take.Noise(0.9f)
            .BandPass(1700, 0.8f)
            .Layer(Wave.Sine(0.9f, Wave.Sweep(2600, 500, 0.7f)).Faded(0.1f, 0.3f), 0.25f)
            .Faded(0.05f, 0.25f);
}
