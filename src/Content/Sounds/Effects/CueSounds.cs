/*
 * Builds the banks for hit markers, suspicion and the course of a match, mostly from pitched tones
 * with a knock or drum beneath. Each recipe couples a name and a level with a function that
 * renders the sound from a Take. Slide, Tension and Sting supply the suspicion sounds, and the
 * gauge's bank is derived from the finished Suspicion bank, which must therefore be declared
 * before it. Countdown serves the match, whose other sounds come from Stingers.
 */
using Content.Baking;
using RadazUvodarIderezi.Scripts.Presentation;

namespace Content.Sounds;

/// <summary>What the game tells the player without words: hits, suspicion, the turns of a match.</summary>
[Package("CueSounds")]
internal static class CueSounds
{
    /// <summary>
    /// The first clack is normalised before anything is layered on it, so the later gains are
    /// relative to a known peak.
    /// </summary>
    public static Entry<SoundBankAsset> HitMarkers { get; } =
        SoundFamily.Effects.Bank(
            "HitMarkerSounds",
            Emitters.Own,
            Recipe.Capped(
                -10,
                new(
                    "HitMarkerHealth",
                    -26,
                    take => take.Clack(2300, 0.03f).Normalised().Layer(take.Knock(420, 0.06f), 0.9f),
                    Takes: 2
                ),
                new("HitMarkerArmour", -27, take => take.Clack(3100, 0.09f), Takes: 2),
                new(
                    "HitMarkerArmourBreak",
                    -22,
                    take => take.Clack(1300, 0.1f).Normalised().Layer(take.Scatter(12, 0.22f, 3300, 0.12f), 0.8f, 0.01f)
                ),
                new(
                    "HitMarkerCriticalHit",
                    -22,
                    take =>
                        Foley.Chime(2349, 0.35f).Add(Foley.Chime(3520, 0.25f), 0.5f).Layer(take.Knock(260, 0.09f), 1.2f)
                )
            )
        );

    /// <summary>From the guard or witness himself.</summary>
    public static Entry<SoundBankAsset> Suspicion { get; } =
        SoundFamily.Effects.Bank(
            "SuspicionSounds",
            Emitters.Middle,
            new(
                "SuspicionStart",
                -30,
                take => Room.Lobby.Behind(Slide(440, 622, 0.45f).Layer(Instruments.Pizzicato(take, 220, 0.3f), 1), 0.3f)
            ),
            new("SuspicionRepeat", -32, _ => Foley.Chime(1245, 0.14f).Add(Foley.Chime(880, 0.14f), 0.6f)),
            new Recipe("SuspicionLoop", -33, _ => Tension(pulses: 4)).Looping(2),
            new("SuspicionEnd", -34, _ => Room.Lobby.Behind(Slide(622, 294, 0.55f), 0.3f)),
            new("AlertedStart", -23, take => Sting(take)) { Seconds = 0.7 },
            new Recipe("AlertedLoop", -28, _ => Tension(pulses: 8)).Looping(1),
            new("Alerted", -22, take => Room.Lobby.Behind(Sting(take), 0.4f))
        );

    /// <summary>The same for the gauge of the head-up display.</summary>
    public static Entry<SoundBankAsset> SuspicionGauge { get; } =
        Suspicion.Through(Emitters.Own, "SuspicionGaugeSounds");

    /// <summary>
    /// Countdown gives a Wave, which a lambda can convert to a Track where a bare method name could
    /// not.
    /// </summary>
    public static Entry<SoundBankAsset> Match { get; } =
        SoundFamily.Effects.Bank(
            "MatchSounds",
            Emitters.Own,
            new("MatchCountdown", -24, take => Countdown(take)),
            new("MatchEscalates", -20, Stingers.Escalation),
            new("MatchEnd", -20, Stingers.End),
            new("MatchVictory", -19, Stingers.Victory),
            new("MatchDefeat", -21, Stingers.Defeat)
        );

    /// <summary>
    /// The second saw runs slightly sharp, so the pair beats: 440 against 443.5 Hz is 3.5 times a
    /// second. The pitch arrives after 0.7 of the time, and the fade takes the last half.
    /// </summary>
    private static Wave Slide(float from, float to, float seconds) =>
        Wave.Saw(seconds, Wave.Sweep(from, to, 0.7f * seconds))
            .Add(Wave.Saw(seconds, Wave.Sweep(from * 1.008f, to * 1.006f, 0.7f * seconds)))
            .LowPass(1700)
            .Faded(0.04f, seconds / 2)
            .Normalised(0.5f);

    /// <summary>A trembling tritone over a pulse.</summary>
    private static Wave Tension(int pulses)
    {
        // Pulses are counted per second, and every loop holds eight: 4 gives 2 s and 8 gives 1 s.
        // The Looping calls in Suspicion repeat these lengths and must follow. Over whole seconds
        // all four tones complete their cycles.
        var period = 8f / pulses;
        var seconds = period + 0.25f;
        return Wave.Saw(seconds, 440)
            .Add(Wave.Saw(seconds, 622))
            .Add(Wave.Saw(seconds, 625), 0.6f)
            .LowPass(1500)
            .Add(Wave.Sine(seconds, 110), 0.8f)
            .Shaped(time => 1 - 0.7f * float.CosPi(2 * pulses * time))
            .Overlapping(period, isTone: true);
    }

    /// <summary>
    /// Five notes add up to an unpredictable peak, so the chord is normalised before the drum joins
    /// it.
    /// </summary>
    private static Wave Sting(Take take) =>
        Notation
            .Chord("D4 G#4 D5 Eb5 A5")
            .Aggregate(Wave.Silence(), (wave, note) => wave.Add(Instruments.Brass(take, Notation.Hertz(note), 0.4f)))
            .Normalised()
            .Layer(Drums.Tom(take, 73), 0.9f);

    /// <summary>Five seconds are counted, and the sixth beat is the start.</summary>
    private static Wave Countdown(Take take)
    {
        var wave = Wave.Silence();
        for (var second = 0; second < 5; second++)
        {
            // Layer changes the wave in place, so its result can be dropped here. The chime grows
            // from 0.5 to 0.74 over the five beats, and the start follows at full gain.
            wave.Layer(Foley.Chime(880, 0.35f), 0.5f + 0.06f * second, second)
                .Layer(take.Knock(330, 0.07f), 0.6f, second);
        }

        return wave.Layer(Foley.Chimes("D5 A5 D6", 0, 0.9f), 1, 5).Layer(Drums.Tom(take, 73), 0.6f, 5);
    }
}
