using Content.Baking;
using RadazUvodarIderezi.Scripts.Presentation;

namespace Content.Sounds;

/// <summary>The banks of the firearms, by their names: shots, and the handling that their animations call for.</summary>
[Package("FirearmSounds")]
internal static class FirearmSounds
{
    private const float HandlingLevel = -31;
    private const float HandlingPeak = -12;
    private const float SuppressedBy = 5;

    /// <summary>One's own deafens a little; that of another must leave room for what he says.</summary>
    private const float OthersQuieterBy = 3.5f;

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
    };

    /// <summary>In one's own hands: flat, with the room all round.</summary>
    public static IReadOnlyDictionary<string, Entry<SoundBankAsset>> Own { get; } =
        Shots.ToDictionary(
            each => each.Key,
            each =>
                Recipe.Bank(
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
                Recipe.Bank(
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

    private static Recipe[] Firing(Gunshot shot, Func<Wave, float, Track> inRoom) =>
        [
            new("Fire", shot.Level, take => inRoom(shot.Open(take), 0.5f), Takes: 4) { Peak = -2.5f },
            new("FireSuppressed", shot.Level - SuppressedBy, take => inRoom(shot.Suppressed(take), 0.15f), Takes: 3)
            {
                Peak = -8,
            },
        ];

    private static IEnumerable<Recipe> Handling(float pitch, int takes)
    {
        Recipe Move(string name, float louder, Func<Take, Wave> make) =>
            new(name, HandlingLevel + louder, take => Room.Small.Behind(make(take), 0.18f), takes)
            {
                Peak = HandlingPeak,
            };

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
        var wave = take.Clack(2 * pitch, 0.02f).Normalised(0.3f);
        var (hertz, at, flight) = (take.Near(2.2f * pitch, 0.12f), take.Near(0.4f), take.Near(0.13f, 0.2f));
        for (var peak = 1f; peak > 0.15f; peak *= 0.58f, at += flight, flight *= 0.62f)
        {
            wave.Layer(take.Clang(hertz, 0.14f), peak, at);
        }

        return wave;
    }
}
