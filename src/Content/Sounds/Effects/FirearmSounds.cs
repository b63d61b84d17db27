/*
 * Turns one table of gunshot settings into two sound banks for each firearm: one for the player's
 * own hands and one for somebody else's. Both are built when the class is first used, by walking
 * through Shots and joining the recipes of Firing and Handling. Firing renders the open and the
 * suppressed shot through a room that the caller chooses, and Handling renders the mechanical
 * noises, tuned by the pitch of the weapon's action. Others then lowers its shots and gives them
 * other emitters, but leaves the handling as it is.
 */
using Content.Baking;
using RadazUvodarIderezi.Scripts.Presentation;

namespace Content.Sounds;

/// <summary>The banks of the firearms, by their names: shots, and the handling that their animations call for.</summary>
[Package("FirearmSounds")]
internal static class FirearmSounds
{
    /// <summary>
    /// The base that each handling noise shifts by a few steps: Draw ends at -34, ActionForward at
    /// -29 and Eject at -43. It is the same for all weapons, whatever the level of their shots.
    /// </summary>
    private const float HandlingLevel = -31;
    /// <summary>
    /// One ceiling for all handling, however a move is shifted in level. It lies well below the
    /// -2.5 of an open shot, so that a hard click cannot stand out like one.
    /// </summary>
    private const float HandlingPeak = -12;
    /// <summary>
    /// Taken from the weapon's own level, so a loud weapon stays louder than a quiet one when both
    /// are suppressed. Drover goes from -23.5 to -28.5, and in another's hands to -32.
    /// </summary>
    private const float SuppressedBy = 5;

    /// <summary>One's own deafens a little; that of another must leave room for what he says.</summary>
    private const float OthersQuieterBy = 3.5f;

    /// <summary>
    /// This must stay above Own and Others, because static initialisers run from top to bottom and
    /// both read it; below them it would still be null. Each key becomes part of two bank names, as
    /// Drover gives DroverOwnSounds and DroverSounds, so renaming a key renames both. A key entered
    /// twice would not fail: the later entry would silently replace the earlier one. The pitch in
    /// Action also tunes the handling noises, so changing it alters much more than the shot.
    /// </summary>
    private static readonly Dictionary<string, Gunshot> Shots = new()
    {
        ["Drover"] = new()
        {
            Level = -23.5f,
            Snap = (2600, 1.2f),
            Blast = (0.26f, 7000, 900),
            Bark = (400, 9),
            Ring = (1350, 7),
            Thump = (58, 0.24f, 0.9f),
            Tail = (1.3f, 1400, 0.22f),
            Action = (1250, 0.1f),
        },
        ["Tinker"] = new()
        {
            Level = -26,
            Snap = (4200, 0.8f),
            Blast = (0.12f, 8000, 1700),
            Bark = (1000, 11),
            Ring = (2000, 7),
            Thump = (105, 0.09f, 0.35f),
            Tail = (0.8f, 2000, 0.16f),
            Action = (1900, 0.26f),
        },
        ["Stoker"] = new()
        {
            Level = -20,
            Snap = (1200, 0.7f),
            Blast = (0.5f, 4200, 420),
            Bark = (210, 10),
            Ring = (520, 5),
            Thump = (44, 0.42f, 1.1f),
            Tail = (2.1f, 800, 0.3f),
            Action = (900, 0.06f),
        },
        ["Porter"] = new()
        {
            Level = -23,
            Snap = (1800, 1),
            Blast = (0.17f, 5200, 700),
            Bark = (700, 13),
            Ring = (330, 5),
            Thump = (86, 0.15f, 0.7f),
            Tail = (1, 1100, 0.18f),
            Action = (1500, 0.14f),
        },
        ["Clerk"] = new()
        {
            Level = -24.5f,
            Snap = (5500, 1.3f),
            Blast = (0.09f, 12_000, 3200),
            Bark = (1800, 9),
            Ring = (3600, 8),
            Thump = (140, 0.06f, 0.2f),
            Tail = (0.8f, 3000, 0.15f),
            Action = (2600, 0.2f),
        },
        ["Weaver"] = new()
        {
            Level = -24,
            Snap = (3200, 1.1f),
            Blast = (0.2f, 7600, 1300),
            Bark = (560, 10),
            Ring = (1700, 8),
            Thump = (70, 0.18f, 0.75f),
            Tail = (1.1f, 1700, 0.2f),
            Action = (1700, 0.16f),
        },
        ["Milliner"] = new()
        {
            Level = -26,
            Snap = (4800, 0.7f),
            Blast = (0.12f, 9000, 2200),
            Bark = (1400, 8),
            Ring = (2900, 7),
            Thump = (95, 0.1f, 0.3f),
            Tail = (0.7f, 2400, 0.14f),
            Action = (2200, 0.22f),
        },
        ["Chandler"] = new()
        {
            Level = -21.5f,
            Snap = (1700, 1.3f),
            Blast = (0.38f, 5600, 620),
            Bark = (290, 10),
            Ring = (880, 6),
            Thump = (48, 0.34f, 1.1f),
            Tail = (1.9f, 1000, 0.28f),
            Action = (980, 0.1f),
        },
        ["Hatter"] = new()
        {
            Level = -26.5f,
            Snap = (3900, 0.9f),
            Blast = (0.09f, 8600, 2100),
            Bark = (1250, 12),
            Ring = (2500, 8),
            Thump = (120, 0.07f, 0.3f),
            Tail = (0.7f, 2300, 0.14f),
            Action = (2300, 0.3f),
        },
        ["Usher"] = new()
        {
            Level = -26,
            Snap = (5200, 0.6f),
            Blast = (0.1f, 9500, 2600),
            Bark = (1600, 7),
            Ring = (3300, 6),
            Thump = (110, 0.08f, 0.25f),
            Tail = (0.6f, 2600, 0.12f),
            Action = (2500, 0.26f),
        },
        ["Brewer"] = new()
        {
            Level = -21,
            Snap = (1500, 0.8f),
            Blast = (0.4f, 4600, 520),
            Bark = (260, 11),
            Ring = (640, 7),
            Thump = (52, 0.34f, 1),
            Tail = (1.7f, 900, 0.26f),
            Action = (760, 0.16f),
        },
        ["Mason"] = new()
        {
            Level = -19.5f,
            Snap = (950, 1.1f),
            Blast = (0.6f, 3600, 340),
            Bark = (170, 11),
            Ring = (430, 6),
            Thump = (38, 0.5f, 1.25f),
            Tail = (2.4f, 650, 0.32f),
            Action = (800, 0.05f),
        },
        ["Drayman"] = new()
        {
            Level = -24,
            Snap = (2200, 1),
            Blast = (0.22f, 6400, 1000),
            Bark = (480, 11),
            Ring = (1100, 8),
            Thump = (64, 0.2f, 0.85f),
            Tail = (1.2f, 1300, 0.2f),
            Action = (1050, 0.24f),
        },
        ["Bellman"] = new()
        {
            Level = -22,
            Snap = (1600, 1.2f),
            Blast = (0.34f, 5200, 700),
            Bark = (330, 10),
            Ring = (1480, 12),
            Thump = (50, 0.3f, 1.05f),
            Tail = (1.9f, 1150, 0.28f),
            Action = (860, 0.18f),
        },
        ["Verger"] = new()
        {
            Level = -19,
            Snap = (2000, 1.6f),
            Blast = (0.5f, 5000, 460),
            Bark = (230, 9),
            Ring = (760, 5),
            Thump = (42, 0.46f, 1.2f),
            Tail = (2.8f, 900, 0.36f),
            Action = (1150, 0.04f),
        },
        ["Lamplighter"] = new()
        {
            Level = -20.5f,
            Snap = (2700, 1.5f),
            Blast = (0.36f, 6200, 720),
            Bark = (350, 9),
            Ring = (1180, 7),
            Thump = (50, 0.32f, 1),
            Tail = (2.3f, 1200, 0.32f),
            Action = (1350, 0.08f),
        },
        ["Auctioneer"] = new()
        {
            Level = -20,
            Snap = (1400, 1.4f),
            Blast = (0.32f, 4400, 560),
            Bark = (420, 13),
            Ring = (940, 7),
            Thump = (58, 0.28f, 1.05f),
            Tail = (1.7f, 900, 0.28f),
            Action = (1200, 0.05f),
        },
        ["Piper"] = new()
        {
            Level = -26,
            Snap = (4400, 1),
            Blast = (0.08f, 8800, 2300),
            Bark = (1350, 11),
            Ring = (2200, 10),
            Thump = (125, 0.07f, 0.3f),
            Tail = (0.7f, 2200, 0.14f),
            Action = (2700, 0.28f),
        },
    };

    /// <summary>In one's own hands: flat, with the room all round.</summary>
    public static IReadOnlyDictionary<string, Entry<SoundBankAsset>> Own { get; } =
        Shots.ToDictionary(
            each => each.Key,
            each =>
                SoundFamily.Effects.Bank(
                    $"{each.Key}OwnSounds",
                    Emitters.Own,
                    [
                        .. Firing(each.Value, (shot, wet) => Room.Lobby.Around(shot, wet)),
                        .. Handling(each.Value.Action.Hertz, takes: 2),
                    ]
                )
        );

    /// <summary>In another's hands.</summary>
    public static IReadOnlyDictionary<string, Entry<SoundBankAsset>> Others { get; } =
        Shots.ToDictionary(
            each => each.Key,
            each =>
                SoundFamily.Effects.Bank(
                    $"{each.Key}Sounds",
                    Emitters.Near,
                    [
                        .. Firing(each.Value, (shot, wet) => Room.Lobby.Behind(shot.HighPass(90), 1.6f * wet))
                            .Select(recipe =>
                                recipe with
                                {
                                    Level = recipe.Level - OthersQuieterBy,
                                    Peak = recipe.Peak - OthersQuieterBy,
                                    Emitter = recipe.Name == "Fire" ? Emitters.Far : Emitters.Middle,
                                }
                            ),
                        .. Handling(each.Value.Action.Hertz, takes: 1),
                    ]
                )
        );

    /// <summary>
    /// The caller's room decides how the shot is placed, and the second argument is how much of the
    /// room is heard: 0.5 for an open shot and 0.15 for a suppressed one, which Others raises to
    /// 0.8 and 0.24. Others also compares the name with "Fire" to choose the far emitter. If that
    /// name changed here alone, the open shot would silently fall back to the middle one.
    /// </summary>
    private static Recipe[] Firing(Gunshot shot, Func<Wave, float, Track> inRoom) =>
        [
            new("Fire", shot.Level, take => inRoom(shot.Open(take), 0.5f), Takes: 4) { Peak = -2.5f },
            new("FireSuppressed", shot.Level - SuppressedBy, take => inRoom(shot.Suppressed(take), 0.15f), Takes: 3)
            {
                // The ceiling drops by 5.5 where the level drops by 5, so the suppressed shot
                // loses its sharp crack along with its loudness.
                Peak = -8,
            },
        ];

    /// <summary>
    /// Metal parts are multiples of the pitch, while cloth and dull knocks keep fixed frequencies,
    /// so weapons differ in their mechanism and not in the hand that holds them. With a pitch of
    /// 1250 the clack in Draw lies at 875 Hz, and with 2500 at 1750 Hz. Two takes give eighteen
    /// variants in all, since Eject doubles its own.
    /// </summary>
    private static IEnumerable<Recipe> Handling(float pitch, int takes)
    {
        // Applies the shared base level, ceiling and small room, so that an entry below states
        // only its name, its shift in level and its dry sound.
        Recipe Move(string name, float louder, Func<Take, Wave> make) =>
            new(name, HandlingLevel + louder, take => Room.Small.Behind(make(take), 0.18f), takes)
            {
                Peak = HandlingPeak,
            };

        // Most entries set the peak of their first noise and then layer the rest at gains relative
        // to it, so moving Normalised to the end would change the balance. The order in time tells
        // the movement: in ActionBack a click frees the part, a rising scrape follows and a clack
        // at 0.075 s stops it. ActionForward reverses the scrape and ends on a deeper clack.
        return
        [
            Move(
                "Draw",
                -3,
                take =>
                    take.Rustle(0.3f)
                        .Normalised(0.25f)
                        .Layer(take.Clack(0.7f * pitch), 0.5f, 0.13f)
                        .Layer(take.Knock(210, 0.08f), 0.7f, 0.22f)
            ),
            Move(
                "MagazineOut",
                -1,
                take =>
                    take.Clack(1.5f * pitch, 0.03f)
                        .Normalised(0.7f)
                        .Layer(take.Scrape(0.15f, 1.8f * pitch, pitch), 0.22f, 0.02f)
                        .Layer(take.Clack(0.5f * pitch), 0.4f, 0.14f)
            ),
            Move(
                "MagazineIn",
                1,
                take =>
                    take.Scrape(0.06f, pitch, 1.7f * pitch)
                        .Normalised(0.3f)
                        .Layer(take.Knock(190, 0.1f), 0.55f, 0.05f)
                        .Layer(take.Clack(0.9f * pitch), 1, 0.055f)
            ),
            Move(
                "ShellIn",
                -1,
                take =>
                    take.Clack(1.6f * pitch, 0.03f)
                        .Normalised(0.4f)
                        .Layer(take.Scrape(0.08f, pitch, 2 * pitch), 0.3f)
                        .Layer(take.Knock(330, 0.09f), 0.9f, 0.075f)
                        .Layer(take.Clack(1.2f * pitch), 0.6f, 0.085f)
            ),
            Move(
                "ActionBack",
                0,
                take =>
                    take.Clack(1.3f * pitch, 0.03f)
                        .Normalised(0.5f)
                        .Layer(take.Scrape(0.09f, pitch, 2.4f * pitch), 0.28f)
                        .Layer(take.Clack(pitch), 0.9f, 0.075f)
            ),
            Move(
                "ActionForward",
                2,
                take =>
                    take.Scrape(0.04f, 2.2f * pitch, pitch)
                        .Normalised(0.4f)
                        .Layer(take.Clack(0.75f * pitch, 0.11f), 1, 0.03f)
                        .Layer(take.Knock(170, 0.09f), 0.4f, 0.03f)
            ),
            Move("DryFire", -4, take => take.Clack(1.6f * pitch, 0.035f)),
            Move("Eject", -12, take => SpentCase(take, pitch)) with
            {
                Takes = 2 * takes,
            },
        ];
    }

    /// <summary>It leaves the port, and bounces on the floor a moment later.</summary>
    private static Wave SpentCase(Take take, float pitch)
    {
        // The quiet click of leaving the port is the base wave, and the bounces are layered onto
        // it in place.
        var wave = take.Clack(2 * pitch, 0.02f).Normalised(0.3f);
        // The pitch is drawn once, outside the loop, so that all bounces sound like the same case.
        // The first lands after about 0.4 s, and the flight after it lasts about 0.13 s.
        var (hertz, at, flight) = (take.Near(2.2f * pitch, 0.12f), take.Near(0.4f), take.Near(0.13f, 0.2f));
        // Four bounces are heard, with peaks of 1, 0.58, 0.34 and 0.2, because the next would be
        // 0.11 and ends the loop. With the middle values they fall at 0.4, 0.53, 0.61 and 0.66 s.
        // The time moves on before the flight shrinks, so the first gap has its full length; the
        // other order would shorten it to 0.08 s.
        for (var peak = 1f; peak > 0.15f; peak *= 0.58f, at += flight, flight *= 0.62f)
        {
            wave.Layer(take.Clang(hertz, 0.14f), peak, at);
        }

        return wave;
    }
}
