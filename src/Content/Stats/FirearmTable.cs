using RadazUvodarIderezi.Scripts.Simulation.Stats;
using static Content.Stats.FirearmChanges;

namespace Content.Stats;

/// <summary>What sets each firearm apart. A rarer one does another job, not the same job better.</summary>
internal static class FirearmTable
{
    /// <summary>The length of a burst that lasts as long as the trigger is held.</summary>
    public const byte Auto = byte.MaxValue;

    /// <summary>A row's place seeds its recoil pattern, which players learn: append, never reorder.</summary>
    // csharpier-ignore
    public static IReadOnlyList<Firing> Firings { get; } =
    [
        //  name           damage      falls off  bullets  head  burst  cycle   pause  noise
        new("Drover",      (34, 23),   (24, 52),  1,       1.6f, Auto,  0.095f, 0.05f, 1),
        new("Weaver",      (40, 32),   (38, 75),  1,       1.8f, 3,     0.066f, 0.19f, 1),
        new("Milliner",    (31, 21),   (18, 42),  1,       2.1f, Auto,  0.095f, 0.05f, 0.35f),
        new("Chandler",    (78, 60),   (40, 85),  1,       1.6f, Auto,  0.245f, 0.05f, 1),
        new("Tinker",      (29, 13),   (11, 26),  1,       1.6f, Auto,  0.07f,  0.05f, 1),
        new("Hatter",      (25, 9),    (8, 18),   1,       1.6f, Auto,  0.05f,  0.05f, 1),
        new("Usher",       (27, 16),   (15, 32),  1,       2,    Auto,  0.085f, 0.05f, 0.4f),
        new("Stoker",      (35, 7),    (8, 19),   9,       1.2f, 1,     0.5f,   0.15f, 1),
        new("Brewer",      (21, 4),    (7, 16),   8,       1.2f, Auto,  0.28f,  0,     1),
        new("Mason",       (185, 110), (24, 52),  1,       1.5f, 1,     0.45f,  0.15f, 1),
        new("Drayman",     (27, 18),   (22, 52),  1,       1.6f, Auto,  0.085f, 0.05f, 1),
        new("Bellman",     (46, 34),   (30, 65),  1,       1.6f, Auto,  0.14f,  0.05f, 1.3f),
        new("Verger",      (295, 250), (70, 140), 1,       2.2f, 1,     0.9f,   0.4f,  1.4f),
        new("Lamplighter", (98, 78),   (55, 110), 1,       2,    1,     0.27f,  0.1f,  1.2f),
        new("Porter",      (34, 19),   (14, 32),  1,       1.8f, 1,     0.11f,  0.04f, 1),
        new("Clerk",       (30, 16),   (12, 26),  1,       2.6f, 1,     0.14f,  0.05f, 0.3f),
        new("Auctioneer",  (92, 52),   (18, 40),  1,       1.7f, 1,     0.27f,  0.12f, 1.2f),
        new("Piper",       (21, 9),    (7, 18),   1,       1.6f, Auto,  0.06f,  0.05f, 1),
    ];

    // csharpier-ignore
    public static IReadOnlyList<Carrying> Carryings { get; } =
    [
        //  name           rounds      reload  singly  draw   spread  kick          sway  zoom   mastery
        new("Drover",      (30, 150),  2.1f,   false,  0.5f,  1.1f,   (5.4f, 1.4f), 0.5f, 1.15f, Rounds(3)),
        new("Weaver",      (30, 135),  2.3f,   false,  0.5f,  0.7f,   (6.4f, 1),    0.5f, 1.15f, Pause(-0.08f)),
        new("Milliner",    (25, 125),  2,      false,  0.5f,  0.9f,   (4, 1),       0.5f, 1.15f, Headshot(0.15f)),
        new("Chandler",    (20, 80),   2.6f,   false,  0.75f, 1.1f,   (5.8f, 1.7f), 1,    1.15f, Kick(-0.08f)),
        new("Tinker",      (32, 192),  1.7f,   false,  0.35f, 1.7f,   (3.9f, 1.6f), 0.5f, 1.15f, Reload(-0.08f)),
        new("Hatter",      (40, 240),  2,      false,  0.35f, 2.6f,   (4, 2.6f),    0.5f, 1.15f, Rounds(5)),
        new("Usher",       (28, 140),  1.9f,   false,  0.4f,  1,      (2.9f, 1),    0.5f, 1.15f, Noise(-0.2f)),
        new("Stoker",      (7, 42),    0.45f,  true,   0.55f, 2.8f,   (4.8f, 1),    0.5f, 1.15f, Rounds(1)),
        new("Brewer",      (9, 54),    2.5f,   false,  0.6f,  3.8f,   (7.6f, 2.6f), 0.5f, 1.15f, Reload(-0.1f)),
        new("Mason",       (6, 36),    0.5f,   true,   0.6f,  0.9f,   (6.4f, 1.1f), 0.5f, 1.15f, Reach(0.1f)),
        new("Drayman",     (100, 200), 5.4f,   false,  1.1f,  3.6f,   (4.8f, 2.4f), 1,    1.15f, Rounds(20)),
        new("Bellman",     (70, 140),  6,      false,  1.2f,  3.2f,   (6.2f, 2.4f), 1,    1.15f, Spread(-0.12f)),
        new("Verger",      (5, 30),    2.9f,   false,  0.9f,  0.6f,   (3.3f, 0.6f), 1,    2.2f,  Cycle(-0.06f)),
        new("Lamplighter", (10, 60),   2.6f,   false,  0.8f,  0.7f,   (4.8f, 0.8f), 1,    1.8f,  Rounds(2)),
        new("Porter",      (15, 75),   1.5f,   false,  0.25f, 1,      (4.5f, 0.9f), 0.5f, 1.15f, Draw(-0.2f)),
        new("Clerk",       (12, 48),   1.6f,   false,  0.3f,  0.7f,   (2.5f, 0.4f), 0.5f, 1.15f, Headshot(0.2f)),
        new("Auctioneer",  (6, 36),    2.4f,   false,  0.4f,  0.6f,   (5.9f, 0.9f), 0.5f, 1.15f, Reload(-0.1f)),
        new("Piper",       (20, 120),  1.6f,   false,  0.25f, 2.2f,   (5, 2.6f),    0.5f, 1.15f, Rounds(4)),
    ];

    /// <param name="Cycle">Seconds between two shots.</param>
    /// <param name="Pause">Seconds more between two bursts.</param>
    internal sealed record Firing(
        string Name,
        (int Near, int Far) Damage,
        (float From, float To) Falloff,
        byte Bullets,
        float Head,
        byte Burst,
        float Cycle,
        float Pause,
        float Noise
    );

    /// <param name="Sway">
    /// Degrees a second by which it turns the view at the hip, where more than 1 is felt as a hand on the mouse: a heavy
    /// firearm has spread instead. Aimed, all wander about as little.
    /// </param>
    /// <param name="Mastery">What the last level adds to the gains that all firearms have.</param>
    internal sealed record Carrying(
        string Name,
        (byte Magazine, int Reserve) Rounds,
        float Reload,
        bool LoadsSingly,
        float Draw,
        float Spread,
        (float Up, float Aside) Kick,
        float Sway,
        float Zoom,
        Change<FirearmStats> Mastery
    );
}
