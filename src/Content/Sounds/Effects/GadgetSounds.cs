/*
 * Builds the banks for things that are handled, thrown, set up or switched on, and for the help
 * they give. Recipes layer short noises and chimes, with Swish, Tin, Bag and Chord for the shapes
 * that recur. ChargeBeeps is public, so that other code can keep time with the sound of that name,
 * which is computed from it. One beep at 0 s starts it, six follow from 0.5 to 3 s and fourteen
 * from 3.14 to 5 s. Counting from 1 in each row keeps the beep at 3 s from sounding twice.
 */
using Content.Baking;
using RadazUvodarIderezi.Scripts.Presentation;

namespace Content.Sounds;

/// <summary>What people carry, throw, set up and switch on. Abilities and throwables are named as in the catalogue.</summary>
[Package("HeistSounds")]
internal static class GadgetSounds
{
    /// <summary>
    /// Recipe.Capped gets this ceiling for handling, thrown things, placed things and buffs, so one
    /// change here reaches four banks. Abilities are not passed through it and are governed by
    /// their own levels alone. The number beside each name is separate: it sets how loud that sound
    /// is, as with -37 for Pocket and -28 for BodyFall, while the ceiling holds back short, hard
    /// clicks. FirearmSounds has a constant of the same name and value, which does not follow this
    /// one.
    /// </summary>
    private const float HandlingPeak = -12;

    /// <summary>From when and for how long a charge that has been set beeps, and how often in a second.</summary>
    public static readonly (float From, float Seconds, float Rate)[] ChargeBeeps = [(0, 3, 2), (3, 2, 7)];

    /// <summary>In the hands.</summary>
    public static Entry<SoundBankAsset> Handling { get; } =
        SoundFamily.Effects.Bank(
            "HandlingSounds",
            Emitters.Near,
            Recipe.Capped(
                HandlingPeak,
                new(
                    "GrenadePin",
                    -31,
                    take => take.Clack(2100).Normalised().Layer(take.Clang(2600, 0.3f), 0.6f, 0.09f),
                    Takes: 2
                ),
                new(
                    "Grip",
                    -35,
                    take => take.Rustle(0.16f).Normalised().Layer(take.Knock(240, 0.06f), 0.5f, 0.05f),
                    Takes: 2
                ),
                new("Throw", -30, take => Swish(take, 0.32f, 1500), Takes: 3),
                new("KnifeThrow", -32, take => Swish(take, 0.2f, 3600).Layer(take.Clang(3900, 0.15f), 0.1f), Takes: 2),
                new("CableTie", -31, take => take.Ratchet(0.2f, 240, 3400), Takes: 2),
                new("Pocket", -37, take => take.Rustle(0.22f), Takes: 3),
                new("Swipe", -33, take => take.Scrape(0.24f, 2600, 3900), Takes: 2),
                new(
                    "Paper",
                    -36,
                    take => take.Rustle(0.16f).Normalised().Layer(take.Knock(160, 0.05f), 0.3f, 0.04f),
                    Takes: 4
                ),
                new(
                    "Bar",
                    -31,
                    take => take.Clang(take.Near(950), 0.22f).Layer(take.Knock(150, 0.12f), 0.9f, 0.02f),
                    Takes: 3
                ),
                new("Trinket", -35, take => take.Scatter(5, 0.16f, 3600, 0.1f), Takes: 3),
                new(
                    "Press",
                    -29,
                    take => take.Knock(140, 0.12f).Normalised().Layer(take.Clack(900), 0.6f, 0.01f),
                    Takes: 2
                ),
                // Of a mask, tight about the head.
                new("Strap", -31, take => take.Rustle(0.12f).Layer(take.Clack(900), 0.6f)),
                new("Ratchet", -32, take => take.Ratchet(0.24f, 60, 2600), Takes: 2),
                new("Tap", -34, take => take.Clack(2300, 0.03f), Takes: 3),
                new(
                    "BodyFall",
                    -28,
                    take =>
                        take.Knock(75, 0.26f)
                            .Normalised()
                            .Layer(take.Knock(110, 0.16f), 0.55f, take.Near(0.17f, 0.3f))
                            .Layer(take.Rustle(0.4f), 0.2f),
                    Takes: 3
                )
            )
        );

    /// <summary>As it strikes something, or goes on by itself.</summary>
    public static Entry<SoundBankAsset> Thrown { get; } =
        SoundFamily.Effects.Bank(
            "ThrownSounds",
            Emitters.Middle,
            Recipe.Capped(
                HandlingPeak,
                new(
                    "ShrapnelTin",
                    -28,
                    take => Tin(take, 560).Layer(take.Scatter(5, 0.07f, 1900, 0.04f), 0.5f),
                    Takes: 4
                ),
                new("FlashTin", -29, take => Tin(take, 1150), Takes: 4),
                new(
                    "CobbleKnife",
                    -28,
                    take => take.Knock(210, 0.12f).Normalised().Layer(take.Clang(2700, 0.25f), 0.45f),
                    Takes: 2
                )
            )
        );

    /// <summary>Being set up, each under the name of its ability; and what it does later.</summary>
    public static Entry<SoundBankAsset> Placed { get; } =
        SoundFamily.Effects.Bank(
            "PlacedSounds",
            Emitters.Middle,
            Recipe.Capped(
                HandlingPeak,
                new("AmmoSatchel", -27, take => Bag(take).Layer(take.Scatter(14, 0.3f, 2300, 0.07f), 0.6f, 0.12f)),
                new("MedicSatchel", -28, take => Bag(take).Layer(take.Ratchet(0.3f, 150, 2500), 0.5f, 0.2f)),
                new(
                    "PlateSatchel",
                    -27,
                    take =>
                        Bag(take).Layer(take.Clang(420, 0.22f), 0.6f, 0.14f).Layer(take.Clang(510, 0.2f), 0.5f, 0.27f)
                ),
                new(
                    "FieldKitchen",
                    -27,
                    take =>
                        Bag(take)
                            .Layer(take.Clang(760, 0.5f), 0.6f, 0.15f)
                            .Layer(take.Clack(2200, 0.03f), 0.4f, 0.5f)
                            .Layer(take.Noise(0.8f).LowPass(700).Faded(0.05f, 0.6f), 0.5f, 0.52f)
                ),
                new(
                    "RallyFlag",
                    -26,
                    take =>
                        take.Knock(95, 0.25f)
                            .Normalised()
                            .Layer(take.Clang(680, 0.35f), 0.4f)
                            .Layer(
                                take.Noise(0.9f).Shaped(take.Wander(0, 1, 13)).BandPass(520, 0.7f).Swelling(0.2f),
                                0.7f,
                                0.15f
                            )
                ),
                new(
                    "ListeningPin",
                    -31,
                    take => take.Clack(1700, 0.04f).Normalised().Layer(Foley.Chimes("D6 A6", 0.09f, 0.2f), 0.5f, 0.15f)
                ),
                new(
                    "ListeningPost",
                    -28,
                    take =>
                        take.Latch()
                            .Layer(take.Scrape(0.3f, 500, 1600), 0.5f, 0.1f)
                            .Layer(take.Latch(), 0.8f, 0.4f)
                            .Layer(Foley.Chimes("D6 A6 D7", 0.09f, 0.25f), 0.5f, 0.6f)
                ),
                new(
                    "TripCharge",
                    -29,
                    take =>
                        take.Latch()
                            .Layer(take.Ratchet(0.25f, 90, 2600), 0.4f, 0.12f)
                            .Layer(Foley.Beep(1760, 0.05f), 0.25f, 0.5f)
                ),
                new(
                    "DoorWarden",
                    -26,
                    take =>
                        take.Knock(110, 0.2f)
                            .Normalised()
                            .Layer(take.Latch(), 0.7f, 0.14f)
                            .Layer(Foley.Motor(0.7f, Wave.Glide(60, 190, 0.5f)).Swelling(0.3f), 0.45f, 0.25f)
                            .Layer(take.Latch(), 0.9f, 0.9f)
                            .Layer(Foley.Chimes("A5 D6", 0.08f, 0.2f), 0.4f, 1.05f)
                ),
                new("SensorPing", -33, _ => Foley.Chime(1760, 0.18f).Add(Foley.Chime(2349, 0.12f), 0.5f, 0.07f)),
                new(
                    "TripBeep",
                    -25,
                    _ =>
                        Foley
                            .Beep(2349, 0.05f)
                            .Add(Foley.Beep(2349, 0.05f), at: 0.09f)
                            .Add(Foley.Beep(2349, 0.12f), at: 0.18f)
                ),
                new(
                    "ChargeBeeps",
                    -24,
                    _ =>
                        ChargeBeeps
                            .SelectMany(row =>
                                Enumerable
                                    .Range(1, (int)(row.Seconds * row.Rate))
                                    .Select(beep => row.From + beep / row.Rate)
                            )
                            .Aggregate(Foley.Beep(2093, 0.05f), (all, at) => all.Add(Foley.Beep(2093, 0.05f), at: at))
                ),
                new(
                    "SentryDown",
                    -25,
                    take =>
                        Foley
                            .Motor(0.9f, Wave.Glide(170, 25, 0.8f))
                            .Faded(0.01f, 0.7f)
                            .Normalised(0.6f)
                            .Layer(take.Clang(330, 0.4f), 1)
                            .Layer(take.Crackle(0.7f, 90).Struck().BandPass(2600, 1), 0.5f, 0.05f)
                ),
                new Recipe(
                    "KitchenLoop",
                    -38,
                    take =>
                        take.Noise(4.25f)
                            .LowPass(500)
                            .Overlapping(4)
                            .Normalised(0.4f)
                            .Layer(take.Crackle(4, 26).BandPass(480, 4).Shaped(take.Wander(0.3f, 1, 3)), 0.9f)
                )
                {
                    // Little is lost at a low rate, since the hiss is cut at 500 Hz and the
                    // bubbling lies around 480 Hz. The rate is set in the initialiser, so the
                    // recipe already has it when Looping is called. The type is written out
                    // because a bare new(...) has no target type when a method is called on it.
                    // The length of 4 s stands in Overlapping, Crackle and Looping alike, and the
                    // noise is a quarter of a second longer to feed the overlap, so all of them
                    // must change together.
                    Rate = Recipe.LowRate,
                }.Looping(4)
            )
        );

    /// <summary>Abilities that are in nobody's hand, as they begin, and as any of them ends.</summary>
    public static Entry<SoundBankAsset> Abilities { get; } =
        SoundFamily.Effects.Bank(
            "AbilitySounds",
            Emitters.Middle,
            new(
                "HoldFast",
                -25,
                take =>
                    Room.Lobby.Behind(
                        take.Knock(60, 0.4f).Normalised().Layer(Chord("D3 A3 D4", 0.9f), 0.7f, 0.03f),
                        0.3f
                    )
            ),
            new(
                "HardRounds",
                -26,
                take =>
                    Room.Small.Behind(
                        take.Clack(700, 0.12f)
                            .Normalised()
                            .Layer(take.Clang(1175, 0.7f), 0.8f, 0.06f)
                            .Layer(take.Clang(1760, 0.5f), 0.5f, 0.16f),
                        0.3f
                    )
            ),
            new(
                "SoftSoles",
                -31,
                take =>
                    Room.Lobby.Behind(
                        take.Noise(0.9f)
                            .BandPass(Wave.Sweep(2600, 500, 0.9f), 1.5f)
                            .Swelling(0.25f)
                            .Normalised(0.6f)
                            .Layer(Chord("A4 E5", 0.6f), 0.5f, 0.1f),
                        0.4f
                    )
            ),
            new(
                "DeadAir",
                -25,
                take =>
                    Foley
                        .Beep(1760, 0.06f)
                        .Normalised(0.4f)
                        .Layer(
                            take.Noise(1.4f)
                                .BandPass(Wave.Sweep(3500, 700, 1.2f), 1)
                                .Shaped(take.Wander(0, 1, 35))
                                .Faded(0.01f, 0.9f),
                            1,
                            0.08f
                        )
                        .Layer(Wave.Sine(0.9f, Wave.Sweep(1400, 90, 0.8f)).Faded(0.01f, 0.5f), 0.5f, 0.1f)
            ),
            new("Ended", -32, _ => Chord("D5 A4", 0.35f)),
            new("Ready", -30, _ => Foley.Chimes("A5 E6", 0.08f, 0.35f)) { Emitter = Emitters.Own }
        );

    /// <summary>What somebody hears who is being helped by a device.</summary>
    public static Entry<SoundBankAsset> Buffs { get; } =
        SoundFamily.Effects.Bank(
            "BuffSounds",
            Emitters.Own,
            Recipe.Capped(
                HandlingPeak,
                new(
                    "Mending",
                    -33,
                    take => take.Rustle(0.3f).Normalised(0.5f).Layer(Chord("F5 A5", 0.35f), 0.6f, 0.1f),
                    Takes: 2
                ),
                new(
                    "AmmoTopUp",
                    -32,
                    take => take.Scatter(6, 0.16f, 2100, 0.06f).Layer(take.Clack(900, 0.05f), 0.8f, 0.15f),
                    Takes: 2
                ),
                new(
                    "FreshPlates",
                    -31,
                    take => take.Clack(520, 0.12f).Normalised().Layer(take.Rustle(0.25f), 0.4f, 0.05f),
                    Takes: 2
                ),
                new("InTime", -31, take => Drums.SoftKick(take).Layer(Chord("D4 A4 D5", 0.5f), 0.6f))
            )
        );

    /// <summary>
    /// The band climbs from half the given frequency to the whole of it during the first 0.6 of the
    /// time, and the loudness peaks at that same point, so the swish is highest just when it is
    /// loudest. Throw, with 0.32 s and 1500, rises from 750 to 1500 Hz in 0.19 s; the knife, with
    /// 0.2 s and 3600, needs 0.12 s from 1800 to 3600 Hz. The sweep takes seconds and the swell
    /// takes a fraction, so both uses of 0.6 must be changed together or the two peaks drift apart.
    /// </summary>
    private static Wave Swish(Take take, float seconds, float hertz) =>
        take.Noise(seconds).BandPass(Wave.Sweep(0.5f * hertz, hertz, 0.6f * seconds), 1.4f).Swelling(0.6f);

    /// <summary>
    /// Near moves the pitch a little for each take, so that the four takes of a tin do not ring
    /// alike. The knock stays at 200 Hz, which gives both tins the same weight and leaves the clack
    /// to tell them apart: around 560 Hz for the shrapnel tin and 1150 Hz for the flash tin. The
    /// shrapnel tin also gets a scatter of small parts on top, layered by its own recipe and not
    /// here.
    /// </summary>
    private static Wave Tin(Take take, float hertz) =>
        take.Clack(take.Near(hertz), 0.14f).Layer(take.Knock(200, 0.08f), 0.9f);

    /// <summary>
    /// The common start of the three satchels and the field kitchen: a thud with cloth over it, and
    /// a latch after 0.1 s. Their recipes lay the contents on top from 0.12 s onwards, so the bag
    /// is heard to land and open first; a later latch here would collide with them. The thud is
    /// normalised before the rest is added, so the callers' gains are measured against a known
    /// peak, and a change of balance here shifts all four sounds.
    /// </summary>
    private static Wave Bag(Take take) =>
        take.Knock(100, 0.2f).Normalised().Layer(take.Rustle(0.3f), 0.4f).Layer(take.Latch(), 0.4f, 0.1f);

    /// <summary>
    /// The notes start only 0.02 s apart, so three of them begin at 0, 0.02 and 0.04 s and are
    /// heard as one lightly strummed chord. Ready and the listening devices call Foley.Chimes
    /// directly with 0.08 or 0.09 s, where the notes should be heard one after another. The order
    /// in the text is the order of the strum, so Ended falls from D5 to A4. The notes are plain
    /// text, which the compiler cannot check.
    /// </summary>
    private static Wave Chord(string notes, float ring) => Foley.Chimes(notes, 0.02f, ring);
}
