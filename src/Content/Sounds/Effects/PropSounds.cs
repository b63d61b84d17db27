/*
 * Mixes the sounds of doors, glass, loot and explosions, and the ringing in the ear after them,
 * one static bank for each. Short mixes stand in the recipes; Vault and Blast hold the long ones,
 * and Blast serves both explosion banks. A mix is layered first and given its room last, by InRoom
 * or by a Room directly, so that the echo carries all its layers. Doors, glass and loot also pass
 * through Recipe.Capped, with one number for the whole group.
 */
using Content.Baking;
using RadazUvodarIderezi.Scripts.Presentation;

namespace Content.Sounds;

/// <summary>Doors, panes, loot and what explodes.</summary>
[Package("HeistSounds")]
internal static class PropSounds
{
    /// <summary>
    /// Times are chosen so that one part hands over to the next. In GateOpen the scrape and the
    /// rattle both stop at 1.3 s, and the clang at 1.25 s is the gate hitting its stop. VaultOpen
    /// takes the hall instead of the small room, and KeypadAccepted has no room at all.
    /// </summary>
    public static Entry<SoundBankAsset> Doors { get; } =
        SoundFamily.Effects.Bank(
            "DoorSounds",
            Emitters.Middle,
            Recipe.Capped(
                -12,
                new("DoorOpen", -30, take => InRoom(take.Latch().Layer(take.Creak(0.55f, 70), 0.22f, 0.15f)), Takes: 2),
                new(
                    "DoorClose",
                    -27,
                    take => InRoom(take.Knock(95, 0.3f).Normalised().Layer(take.Latch(), 0.5f, 0.015f)),
                    Takes: 2
                ),
                new(
                    "MetalDoorOpen",
                    -27,
                    take =>
                        InRoom(
                            take.Clack(520, 0.25f)
                                .Normalised()
                                .Layer(take.Clang(120, 0.7f), 0.5f)
                                .Layer(take.Creak(0.8f, 190), 0.2f, 0.2f)
                        )
                ),
                new(
                    "GateOpen",
                    -27,
                    take =>
                        InRoom(
                            take.Clack(600, 0.2f)
                                .Normalised()
                                .Layer(take.Scrape(1.3f, 500, 900), 0.35f)
                                .Layer(take.Scatter(22, 1.2f, 700, 0.12f), 0.4f, 0.1f)
                                .Layer(take.Clang(170, 0.7f), 0.9f, 1.25f)
                        )
                ),
                new(
                    "WindowOpen",
                    -27,
                    take =>
                        InRoom(
                            take.Clack(520, 0.2f)
                                .Normalised()
                                .Layer(take.Scrape(0.3f, 700, 1100), 0.25f)
                                .Layer(take.Scatter(14, 0.35f, 3300, 0.12f), 0.35f, 0.05f)
                                .Layer(take.Knock(150, 0.15f), 0.5f, 0.32f)
                        ),
                    Takes: 2
                ),
                new("VaultOpen", -21, take => Room.Hall.Behind(Vault(take), 0.4f)) { Rate = Recipe.LowRate, Peak = -6 },
                new(
                    "Unsealed",
                    -26,
                    take =>
                        InRoom(
                            Wave.Thump(0.4f, 110, 45)
                                .Normalised()
                                .Layer(take.Burst(1.6f, attack: 0.04f).BandPass(3800, 0.7f), 0.3f)
                                .Layer(take.Crackle(1.4f, 160).Struck().BandPass(2600, 0.8f), 0.25f, 0.2f)
                        )
                ),
                new(
                    "DoorBreached",
                    -21,
                    take =>
                        InRoom(
                            take.Knock(62, 0.4f)
                                .Normalised()
                                .Layer(take.Crackle(0.5f, 700).Struck().BandPass(1500, 0.9f), 0.8f, 0.02f)
                                .Layer(take.Clang(310, 0.3f), 0.35f, 0.03f)
                                .Layer(take.Knock(95, 0.3f), 0.9f, 0.34f)
                                .Layer(take.Scatter(9, 0.5f, 900, 0.08f), 0.25f, 0.1f)
                        ),
                    Takes: 2
                )
                {
                    // Four above the -12 that the bank gives to Capped. It is set before Capped
                    // sees the recipe, so it lasts only as long as Capped leaves a Peak that is
                    // already there.
                    Peak = -8,
                },
                new(
                    "KeypadAccepted",
                    -29,
                    take =>
                        Foley.Beep(1175, 0.08f).Add(Foley.Beep(1760, 0.16f), at: 0.1f).Layer(take.Latch(), 1.5f, 0.3f)
                )
            )
        );

    /// <summary>
    /// First the crack, then two showers of shards: 26 from 0.01 s for 0.35 s, and 34 higher ones
    /// from 0.32 s for 0.9 s. The second starts just before the first is over, so there is no hole
    /// between them.
    /// </summary>
    public static Entry<SoundBankAsset> Glass { get; } =
        SoundFamily.Effects.Bank(
            "GlassPaneSounds",
            Emitters.Middle,
            Recipe.Capped(
                -9,
                new Recipe(
                    "GlassBreak",
                    -23,
                    take =>
                        InRoom(
                            take.Burst(0.06f, 0.0001f)
                                .HighPass(1500)
                                .Normalised()
                                .Layer(take.Knock(240, 0.1f), 0.5f)
                                .Layer(take.Scatter(26, 0.35f, 3000, 0.16f), 0.8f, 0.01f)
                                .Layer(take.Scatter(34, 0.9f, 4300, 0.09f), 0.7f, 0.32f)
                        ),
                    Takes: 3
                )
            )
        );

    /// <summary>
    /// Handling is soft and what is handled is hard, so most mixes lay a knock, clack or ratchet
    /// over a rustle. In BagThrow the noise and the sweep of its filter both last 0.35 s; change
    /// them together, or the fall in pitch no longer fits the throw.
    /// </summary>
    public static Entry<SoundBankAsset> Loot { get; } =
        SoundFamily.Effects.Bank(
            "LootSounds",
            Emitters.Near,
            Recipe.Capped(
                -12,
                new(
                    "TakeCash",
                    -31,
                    take => take.Rustle(0.25f).Normalised(0.5f).Layer(take.Ratchet(0.22f, 55, 3000), 1, 0.03f),
                    Takes: 3
                ),
                new(
                    "TakeGold",
                    -28,
                    take => take.Clang(take.Near(950), 0.3f).Layer(take.Knock(150, 0.14f), 0.9f, 0.12f),
                    Takes: 3
                ),
                new("TakeJewels", -30, take => take.Scatter(16, 0.35f, 3300, 0.16f), Takes: 3),
                new(
                    "TakeItem",
                    -32,
                    take => take.Rustle(0.18f).Normalised(0.6f).Layer(take.Clack(1500), 0.7f, 0.07f),
                    Takes: 2
                ),
                new(
                    "BagPickUp",
                    -29,
                    take =>
                        take.Ratchet(0.28f, 170, 2300)
                            .Normalised(0.6f)
                            .Layer(take.Rustle(0.4f), 0.5f, 0.2f)
                            .Layer(take.Knock(110, 0.18f), 0.8f, 0.42f),
                    Takes: 2
                ),
                new(
                    "BagThrow",
                    -32,
                    take => take.Noise(0.35f).BandPass(Wave.Sweep(1300, 400, 0.35f), 1.2f).Swelling(0.2f),
                    Takes: 2
                ),
                new(
                    "BagLand",
                    -27,
                    take =>
                        take.Knock(85, 0.22f)
                            .Normalised()
                            .Layer(take.Rustle(0.25f), 0.3f)
                            .Layer(take.Scatter(4, 0.1f, 1400, 0.07f), 0.15f, 0.02f),
                    Takes: 3
                ),
                new(
                    "LootSecured",
                    -24,
                    take =>
                        Room.Lobby.Around(
                            take.Clack(900)
                                .Normalised(0.6f)
                                .Layer(take.Scatter(9, 0.25f, 2900, 0.2f), 0.4f, 0.05f)
                                .Layer(Foley.Chimes("A5 D6 A6", 0.07f, 1), 1, 0.05f),
                            0.3f
                        )
                )
                {
                    // The rest of the bank keeps Emitters.Near. This one also has a room mixed in,
                    // which the others do not.
                    Emitter = Emitters.Own,
                }
            )
        );

    /// <summary>
    /// Concussion names its sound "Explosion" too, so the same name works with either bank. The two
    /// differ in what they hand to Blast: 1.6 s with debris of 260 here, 0.55 s with none there.
    /// </summary>
    public static Entry<SoundBankAsset> Explosion { get; } =
        SoundFamily.Effects.Bank(
            "ExplosionSounds",
            Emitters.Far,
            new Recipe("Explosion", -15, take => Blast(take, 1.6f, 260), Takes: 3) { Peak = -4 }
        );

    /// <summary>A concussion grenade: sharper, and with nothing coming down afterwards.</summary>
    public static Entry<SoundBankAsset> Concussion { get; } =
        SoundFamily.Effects.Bank(
            "ConcussionSounds",
            Emitters.Far,
            new Recipe("Explosion", -17, take => Blast(take, 0.55f, 0), Takes: 2) { Peak = -4 }
        );

    /// <summary>
    /// Near and Noise are called inside the lambda that Track.Wide receives, so each run of it gets
    /// tones and noise of its own. Drawn outside, they would be the same every time.
    /// </summary>
    public static Entry<SoundBankAsset> Ear { get; } =
        SoundFamily.Effects.Bank(
            "EarSounds",
            Emitters.Ear,
            new Recipe(
                "Tinnitus",
                -30,
                take =>
                    Track.Wide(() =>
                        Wave.Sine(5, take.Near(3700, 0.002f))
                            .Add(Wave.Sine(5, take.Near(5560, 0.002f)), 0.15f)
                            .Layer(take.Noise(5).LowPass(110), 0.9f)
                            .Faded(0.04f, 4.2f)
                    )
            )
            {
                // Enough for tones up to 8000 Hz, half the rate; the higher of the two lies near
                // 5560 Hz.
                Rate = 16_000,
            }
        );

    /// <summary>
    /// Keeps the room and its share of 0.35 in one place for the doors and the glass.
    /// </summary>
    private static Wave InRoom(Wave wave) => Room.Small.Behind(wave, 0.35f);

    /// <summary>The wheel, four bolts, the seal, and tons of steel on a hinge.</summary>
    private static Wave Vault(Take take)
    {
        // The wheel turns for 0.9 s, and the first bolt falls at 0.85 s, just before it stops.
        var wave = take.Ratchet(0.9f, 16, 1100).Normalised(0.4f);
        for (var bolt = 0; bolt < 4; bolt++)
        {
            // Gives 0.85, 1.12, 1.39 and 1.66 s. The clacks sink with each bolt, from 380 to 305.
            // One more bolt would fall at 1.93 s, so the times after the loop would have to move
            // along.
            var at = 0.85f + 0.27f * bolt;
            wave.Layer(take.Clack(380 - 25 * bolt, 0.3f), 0.8f, at).Layer(Wave.Thump(0.35f, 130, 50), 0.7f, at);
        }

        // The seal lets go at 1.95 s, after the last bolt; the rumble of the door follows at 2 s
        // and the hinge at 2.3 s. The rumble lasts longest, until 4.6 s.
        return wave.Layer(take.Burst(1.6f, attack: 0.05f).BandPass(3200, 0.6f), 0.25f, 1.95f)
            .Layer(take.Noise(2.6f).LowPass(110).Swelling(0.35f), 0.7f, 2)
            .Layer(take.Creak(2.2f, 28), 0.15f, 2.3f);
    }

    /// <summary>
    /// The parts scale with seconds: at 1.6 the blast darkens over 0.64 s, the thump lasts 1.12 s
    /// and the rumble 3.2 s. Debris does not scale; it is always 2 s from 0.25 s on. Crackle is
    /// called even when debris is 0, so it has to accept that.
    /// </summary>
    private static Wave Blast(Take take, float seconds, float debris)
    {
        // The order matters: crack, blast, thump and rumble are driven together as one blow, and
        // the debris comes after Driven so that it stays out of the distortion.
        var blast = take.Burst(0.05f, attack: 0.0001f)
            .Normalised(0.8f)
            .Layer(take.Burst(seconds).LowPass(Wave.Glide(7000, 520, seconds / 2.5f)).Boosted(400, 2), 1.7f)
            .Layer(Wave.Thump(seconds * 0.7f, take.Near(130), 36), 0.6f)
            .Layer(take.Burst(2 * seconds, attack: 0.03f).Shaped(take.Wander(0.3f, 1, 14)).LowPass(170), 0.6f)
            .Driven(3.5f)
            .Layer(take.Crackle(2, debris).Struck(0.2f).BandPass(2200, 0.7f), 0.16f, 0.25f);
        // The hall comes last, so it answers the debris as well as the blow.
        return Room.Hall.Behind(blast, 0.45f);
    }
}
