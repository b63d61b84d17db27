/*
 * Builds two sound banks for the street, one for the van and one for the police, by synthesis
 * alone. A recipe pairs a name and a level in decibels with a function that turns a take into a
 * wave. Both banks draw on the same private builders: the engine and the tyre squeal serve the van
 * leaving as well as the police car arriving. The builders hold no state, so their order does not
 * matter.
 */
using Content.Baking;
using RadazUvodarIderezi.Scripts.Presentation;

namespace Content.Sounds;

/// <summary>What waits in the street: the van that takes the crew home, and those who would rather it did not.</summary>
[Package("StreetSounds")]
internal static class StreetSounds
{
    /// <summary>
    /// The loop and the departure share this pitch, so the van pulls away from the note it idled
    /// on. It also gives 58 whole turns in the two-second loop; a value that leaves a fraction of a
    /// turn would put the seam out of step.
    /// </summary>
    private const float IdleHertz = 29;

    /// <summary>
    /// The departure multiplies the idle pitch by a sum of ramps. It starts at 1, climbs to 3.74 at
    /// 1.7 s (about 108 Hz), loses 0.9 within a third of a second as if changing gear (about 84
    /// Hz), then creeps up to 3.5 at 5 s. The idle take is a quarter second longer than its loop,
    /// to leave something to overlap.
    /// </summary>
    public static Entry<SoundBankAsset> Van { get; } =
        SoundFamily.Effects.Bank(
            "VanSounds",
            Emitters.Far,
            new Recipe("VanIdleLoop", -33, take => Engine(take, 2.25f, _ => IdleHertz).Overlapping(2, isTone: true))
            {
                Rate = Recipe.LowRate,
            }.Looping(2),
            new(
                "VanDoorClose",
                -24,
                take => Sliding(take).Layer(take.Knock(70, 0.35f), 1.6f, 0.8f).Layer(take.Latch(), 0.8f, 0.82f)
            )
            {
                Peak = -8,
            },
            new(
                "VanLeaves",
                -24,
                take =>
                    Room.Hall.Behind(
                        Engine(
                                take,
                                5,
                                time =>
                                    IdleHertz
                                    * (
                                        1
                                        + 2.4f * MathF.Min(time / 1.6f, 1)
                                        - 0.9f * MathF.Min(MathF.Max(time - 1.7f, 0) * 3, 1)
                                        + 0.2f * time
                                    )
                            )
                            .Normalised()
                            .Layer(Squeal(take, 0.7f), 0.35f, 0.25f)
                            .Faded(0.05f, 3.2f),
                        0.2f
                    )
            )
            {
                Rate = Recipe.LowRate,
            },
            new("Horn", -22, _ => Room.Hall.Behind(Blast(0.22f).Add(Blast(0.5f), at: 0.34f), 0.3f))
        );

    /// <summary>
    /// The arriving car is timed by hand: the engine ends at 1.6 s, and the two knocks at 1.7 and
    /// 2.05 s follow as doors. Lengthen the engine and they fall into it.
    /// </summary>
    public static Entry<SoundBankAsset> Police { get; } =
        SoundFamily.Effects.Bank(
            "PoliceSounds",
            Emitters.Far,
            new("SirenArrives", -24, take => Room.Hall.Behind(Wailing(take, 7, passing: 0.75f), 0.6f))
            {
                Rate = Recipe.LowRate,
            },
            new(
                "Whoop",
                -24,
                _ =>
                    Room.Hall.Behind(
                        Wave.Saw(0.7f, Wave.Sweep(500, 1500, 0.55f)).BandPass(1100, 1).Faded(0.02f, 0.1f),
                        0.5f
                    )
            )
            {
                Rate = Recipe.LowRate,
            },
            new(
                "CarArrives",
                -25,
                take =>
                    Squeal(take, 0.9f)
                        .Normalised(0.5f)
                        .Layer(Engine(take, 1.6f, Wave.Glide(75, 30, 1)).Faded(0.02f, 0.4f), 0.9f)
                        .Layer(take.Knock(85, 0.25f), 0.9f, 1.7f)
                        .Layer(take.Knock(80, 0.25f), 0.8f, 2.05f),
                Takes: 2
            )
            {
                Rate = Recipe.LowRate,
                Peak = -8,
            }
        );

    /// <summary>A diesel: two strokes of each turn are heard, none quite like the last.</summary>
    private static Wave Engine(Take take, float seconds, Course hertz) =>
        Wave.Saw(seconds, hertz)
            .LowPass(260)
            .Add(Wave.Saw(seconds, time => 2 * hertz(time)).LowPass(700), 0.5f)
            .Add(take.Noise(seconds).LowPass(900).Shaped(time => 0.4f + 0.3f * float.SinPi(4 * hertz(0) * time)), 0.12f)
            .Driven(1.6f);

    /// <summary>
    /// The band at 1900 Hz lies about the second harmonic of a saw that wanders between 840 and 980
    /// Hz, so the overtone outweighs the fundamental and the tyre sounds shrill.
    /// </summary>
    private static Wave Squeal(Take take, float seconds) =>
        Wave.Saw(seconds, take.Wander(840, 980, 9))
            .BandPass(1900, 3)
            .Layer(take.Noise(seconds).BandPass(1400, 1), 0.5f)
            .Swelling(0.4f);

    /// <summary>
    /// The scrape runs from 0.08 to 0.83 s. The van's closing knock and latch, at 0.8 and 0.82 s,
    /// are set to meet its end, so change these times together.
    /// </summary>
    private static Wave Sliding(Take take) =>
        take.Latch()
            .Layer(take.Scrape(0.75f, 300, 900), 0.7f, 0.08f)
            .Layer(take.Noise(0.7f).LowPass(240).Swelling(0.5f), 0.6f, 0.1f);

    /// <summary>
    /// Two saws a little over a minor third apart make the two-tone horn.
    /// </summary>
    private static Wave Blast(float seconds) =>
        Wave.Saw(seconds, 415).Add(Wave.Saw(seconds, 494)).BandPass(900, 0.6f).Faded(0.015f, 0.05f);

    /// <summary>It passes after a share of its way, and sounds lower from then on.</summary>
    private static Wave Wailing(Take take, float seconds, float passing)
    {
        // For seven seconds and a share of 0.75 this is 5.25 s. The pitch drop and the loudest
        // moment both hang on it, so they cannot drift apart.
        var passes = passing * seconds;
        // The wail swings between 620 and 1280 Hz every 2.8 s, raised by 3% before the passing and
        // lowered by 3% after it. The later shaping peaks at 1 there, from about 0.05 at the
        // start, and falls to about 0.33 at the end.
        return Wave.Saw(seconds, time => (950 - 330 * float.CosPi(time / 1.4f)) * (time < passes ? 1.03f : 0.97f))
            .BandPass(1200, 1.1f)
            .Layer(take.Noise(seconds).LowPass(300), 0.2f)
            .Shaped(time => 1 / (1 + (time - passes) * (time - passes) / 1.5f))
            .Faded(0.01f, 0.4f);
    }
}
