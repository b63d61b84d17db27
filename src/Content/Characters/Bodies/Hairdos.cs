using Engine.Mathematics;
using static Content.Characters.Clay;

namespace Content.Characters;

/// <summary>Hair, in millimetres from the head's bone.</summary>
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
        (0, 154),
        (25, 146),
        (50, 120),
        (76, 92),
        (104, 98),
        (122, 56),
        (180, 36)
    );

    public static Sculpture Cropped { get; } = Hair(Scalp(5, ShortLine), 300);

    public static Sculpture Parted { get; } =
        Hair(
            Scalp(7, ShortLine)
                .Add(Egg(default, new(58, 30, 82)).At(-12, 184, 12, pitch: 2, roll: 6), 12)
                .Add(Limb(new(26, 176, 66), 18, new(-42, 168, 60), 17), 10)
                .Carve(Chain(42, 182, 66, 2, 46, 198, 20, 3, 42, 192, -40, 1), 6),
            460
        );

    public static Sculpture Slicked { get; } =
        Hair(Scalp(7, LongLine).Add(Egg(new(0, 166, -14), new(60, 44, 88)), 12), 380);

    public static Sculpture Receding { get; } =
        Hair(Scalp(8, ShortLine).Where(point => point.Y + 0.62f * point.Z - 128, 6), 300);

    public static Sculpture Curly { get; } =
        Hair(
            Scalp(9, ShortLine)
                .Add(Egg(new(0, 142, -22), new(102, 88, 104)).Carve(Egg(new(0, 60, 70), new(110, 96, 100)), 10), 10)
                .Embossed(point => 4 * MathF.Sin(point.X / 8) * MathF.Sin(point.Y / 8) * MathF.Sin(point.Z / 8)),
            700
        );

    public static Sculpture Bun { get; } =
        Hair(Scalp(9, LongLine).Add(Egg(new(0, 150, -112), new(40, 38, 34)), 6), 460);

    public static Sculpture Ponytail { get; } =
        Hair(
            Scalp(8, LongLine).Add(Chain(0, 140, -100, 16, 0, 132, -132, 24, 0, 70, -140, 25, 0, -20, -118, 8), 6),
            460
        );

    public static Sculpture Bob { get; } =
        Hair(
            Egg(new(0, 116, -4), new(88, 96, 108))
                .Add(Egg(new(0, 52, -14), new(94, 84, 92)), 24)
                .Where(point => -4 - 0.15f * point.Z - point.Y, 14)
                .Carve(Egg(default, new(68, 118, 108)).At(4, 34, 84, roll: -7), 8)
                .Embossed(point => 1.6f * MathF.Sin(15 * MathF.Atan2(point.X, point.Z))),
            560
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

    private static Clay Scalp(float thickness, Curve line) =>
        Skulls
            .Cranium.Add(Egg(new(0, 72, -14), new(68, 62, 66)), 12)
            .Grown(thickness)
            .Where(
                point =>
                    0.7f * (line.Evaluate(float.RadiansToDegrees(MathF.Atan2(Math.Abs(point.X), point.Z))) - point.Y),
                5
            );

    private static Sculpture Hair(Clay clay, int triangles) => new(clay, 4.5f, triangles) { Crease = 70 };
}
