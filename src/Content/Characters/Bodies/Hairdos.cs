/*
 * Models hair and beards as clay around the skull, in millimetres, and turns them into sculptures
 * that Face draws. Scalp grows a cap over the cranium and cuts it off at a hairline, while Lock
 * bends a tapering strand over the same skull and Locks joins several. A Hairdo keeps its sides
 * apart from its top, since Face leaves out the top under a hat. Static members are set in the
 * order they are written, so the hairlines and Shorn must stay above the styles that read them.
 */
using Engine.Mathematics;
using static Content.Characters.Clay;

namespace Content.Characters;

/// <summary>Hair, in the space of the head's bone. Locks are few, big and sharply parted, so that they read from afar.</summary>
internal static class Hairdos
{
    /// <summary>How far down short hair grows, by degrees from the brow round to the nape.</summary>
    private static readonly Curve ShortLine = Curve.Linear(
        (0, 152),
        (38, 154),
        (52, 128),
        (66, 112),
        (70, 74),
        (80, 74),
        (84, 104),
        (106, 104),
        (122, 52),
        (180, 30)
    );

    private static readonly Curve LongLine = Curve.Linear(
        (0, 156),
        (25, 148),
        (50, 122),
        (76, 92),
        (104, 98),
        (122, 56),
        (180, 36)
    );

    private static readonly Sculpture Shorn = Hair(Scalp(4.5f, ShortLine), 260);

    /// <summary>
    /// A flat top: of the cap and the slab, only what lies above y = 146 - 0.04 z is kept, which is
    /// 142 at z = 100 and 150 at z = -100.
    /// </summary>
    public static Hairdo Cropped { get; } =
        new(
            Shorn,
            Hair(
                Scalp(9, Curve.Linear((0, 150), (180, 140)))
                    .Add(Slab(new(0, 176, 6), new(112, 46, 142), 24), 12)
                    .Where(point => 146 - 0.04f * point.Z - point.Y, 3),
                150
            )
        )
        {
            // Has Face mix 16% of the skin's colour into the sides; the top keeps the plain hair
            // colour.
            IsShorn = true,
        };

    /// <summary>Combed over from the left, standing up in front.</summary>
    public static Hairdo Parted { get; } =
        new(
            Shorn,
            Hair(
                Locks([
                    Scalp(6, Curve.Linear((0, 150), (90, 146), (180, 120))),
                    Lock(24, (46, 54, 2), (16, 58, 13), (-16, 66, 14), (-44, 84, 8), (-64, 110, 0)),
                    Lock(23, (48, 76, 2), (16, 80, 9), (-16, 90, 10), (-42, 108, 5), (-62, 132, 0)),
                    Lock(22, (48, 100, 2), (14, 104, 7), (-28, 122, 5), (-56, 150, 0)),
                    Lock(21, (44, 124, 1), (8, 130, 4), (-24, 142, 3), (-44, 164, 0)),
                ]),
                340
            )
        )
        {
            IsShorn = true,
        };

    /// <summary>Straight back, in waves.</summary>
    public static Hairdo Slicked { get; } =
        new(
            Shorn,
            Hair(
                Locks([
                    .. new[] { -46, -16, 16, 46 }.Select(
                        (x, i) =>
                            Lock(18, (x, 54, 4), (0.9f * x, 80, 12 + 5 * (i % 2)), (0.9f * x, 118, 8), (x, 158, 0))
                    ),
                ]),
                340
            )
        )
        {
            IsShorn = true,
        };

    /// <summary>
    /// Keeps only what has y + 0.62 z below 128, which bares the forehead and the crown. The top of
    /// the head, at about y = 205 and z = -3, gives 203 and goes; the back, at y = 112 and z = -99,
    /// gives 51 and stays.
    /// </summary>
    public static Hairdo Receding { get; } =
        new(Hair(Scalp(7, ShortLine).Where(point => point.Y + 0.62f * point.Z - 128, 6), 260));

    /// <summary>Some forty balls, with none over the forehead.</summary>
    public static Hairdo Curly { get; } =
        new(Hair(Scalp(8, ShortLine), 140), new Sculpture(Curls(), 4.5f, 700) { Crease = 90 });

    public static Hairdo Bun { get; } =
        new(
            Hair(Scalp(7, LongLine), 240),
            Hair(SweptBack().Add(Egg(new(0, 168, -104), new(44, 42, 38)), 3).Add(Strand), 520)
        );

    public static Hairdo Ponytail { get; } =
        new(
            Hair(Scalp(7, LongLine), 240),
            Hair(
                SweptBack()
                    .Add(
                        Chain(0, 150, -98, 17, 0, 146, -130, 26, 4, 78, -146, 26, 10, 0, -126, 17, 14, -46, -112, 4),
                        3
                    )
                    .Add(Strand),
                540
            )
        );

    /// <summary>
    /// The hem slopes, from y = 14 at z = -80 down to -18 at z = 80, and a tilted egg opens the
    /// face. The relief repeats every 40 degrees, nine times round; with a factor that is no
    /// multiple of a half, it would not meet itself behind the head.
    /// </summary>
    public static Hairdo Bob { get; } =
        new(
            Hair(
                Egg(new(0, 116, -4), new(88, 96, 108))
                    .Add(Egg(new(0, 52, -14), new(97, 84, 94)), 24)
                    .Where(point => -2 - 0.2f * point.Z - point.Y, 6)
                    .Carve(Egg(default, new(68, 118, 108)).At(4, 34, 84, roll: -7), 6)
                    .Embossed(point => 3 * MathF.Abs(MathF.Sin(4.5f * MathF.Atan2(point.X, point.Z) + 0.4f)) - 1),
                620
            )
        );

    public static Sculpture Moustache { get; } =
        new(Chain(3, 34, 97, 5.5f, 16, 31, 92, 6, 28, 22, 83, 3).Mirrored(), 2, 70);

    /// <summary>Fits the square skull.</summary>
    public static Sculpture Beard { get; } =
        Hair(
            Skulls
                .Square.Clay.Grown(6)
                .Add(Egg(new(0, -16, 68), new(34, 26, 28)), 12)
                .Where(point => point.Y - Math.Max(40, Math.Abs(point.X) * 1.25f - 12), 5)
                .Where(point => 14 - Math.Min(point.Y, 10) * 0.8f - point.Z, 5)
                .Carve(Egg(new(0, Skulls.MouthY - 3, 96), new(24, 9, 26)), 4),
            320
        );

    /// <summary>Has come loose before each ear.</summary>
    private static Clay Strand => Chain(72, 128, 40, 6, 80, 92, 40, 5, 76, 50, 44, 1.5f).Mirrored();

    /// <summary>
    /// Six locks run from x = ±60 at the brow to ±12 near the nape, where bun or ponytail gathers
    /// them. Lifts of 6 and 10 take turns, so that neighbours stay parted.
    /// </summary>
    private static Clay SweptBack() =>
        Locks([
            .. new[] { -60, -36, -12, 12, 36, 60 }.Select(
                (x, i) => Lock(16, (x, 56, 2), (0.8f * x, 92, 6 + 4 * (i % 2)), (0.5f * x, 128, 5), (0.2f * x, 160, 6))
            ),
        ]);

    private static Clay Curls()
    {
        // Steps down a sphere from height 0.99 to -0.24, turning by the golden angle of about
        // 137.5 degrees each time, which spreads the balls evenly without rows. The filter then
        // drops those before the face, and more strictly the lower they are.
        var balls = Enumerable
            .Range(0, 46)
            .Select(i => (Height: 1 - 1.25f * (i + 0.5f) / 46, Turn: 2.39996f * i))
            .Select(at => (at.Height, Flat: MathF.Sqrt(1 - at.Height * at.Height), at.Turn))
            .Select(at => new Vector3(at.Flat * MathF.Sin(at.Turn), at.Height, at.Flat * MathF.Cos(at.Turn)))
            .Where(way => way.Y > 0.62f || way.Z < (way.Y > 0.05f ? 0.45f : -0.25f))
            .Select(way => Ball(new Vector3(0, 116, -8) + way * new Vector3(84, 92, 100), 25));
        return balls.Aggregate((all, ball) => all.Add(ball, 1.5f));
    }

    private static Clay Locks(Clay[] locks) => locks.Aggregate((all, next) => all.Add(next, 2.5f));

    /// <summary>A tapering strand over the skull: how far aside, degrees from the face over the top, and height above the skin.</summary>
    private static Clay Lock(float radius, params (float X, float Along, float Lift)[] places) =>
        Chain([
            .. places.SelectMany(
                (place, i) =>
                {
                    // Narrows the arc towards the side of the head. Beyond 78 aside the root would
                    // be of a negative number and give NaN.
                    var aside = MathF.Sqrt(1 - MathF.Pow(place.X / 78, 2));
                    var (sin, cos) = MathF.SinCos(place.Along * MathF.PI / 180);
                    var reach = aside * (1 + (place.Lift - radius * 0.35f) / 90);
                    // Follows the cranium's own ellipse, with its centre at y = 112 and z = -3 and
                    // half axes of 86 and 96. For a radius of 16, a place of (-12, 56, 2) has a
                    // reach of 0.949 and lands at y = 179.6 and z = 47.9, partly sunk into the
                    // skull.
                    var at = new Vector3(place.X, 112 + 86 * reach * sin, -3 + 96 * reach * cos);
                    // The radius shrinks to 55% at the last place, so a lock needs at least two:
                    // with one, the fraction would be 0 / 0.
                    return new[] { at.X, at.Y, at.Z, float.Lerp(radius, radius * 0.55f, i / (places.Length - 1f)) };
                }
            ),
        ]);

    /// <summary>
    /// Reads the hairline at the angle round the head, 0 at the face and 180 at the nape, and keeps
    /// what lies above it. Taking x without its sign gives both sides the same line.
    /// </summary>
    private static Clay Scalp(float thickness, Curve line) =>
        Skulls
            .Cranium.Add(Egg(new(0, 72, -14), new(68, 62, 66)), 12)
            .Grown(thickness)
            .Where(
                point =>
                    0.7f * (line.Evaluate(float.RadiansToDegrees(MathF.Atan2(Math.Abs(point.X), point.Z))) - point.Y),
                5
            );

    private static Sculpture Hair(Clay clay, int triangles) => new(clay, 4.5f, triangles) { Crease = 48 };
}
