using Engine.Mathematics;
using Engine.Ui;

namespace Content.Ui;

/// <summary>Flat drawings from outlines in the path data of SVG, y down.</summary>
internal static class Sketch
{
    public const uint Ink = 0x10141B;
    public const uint Bone = 0xF1E9D6;
    public const uint Brass = 0xE0B04E;
    public const uint Scarlet = 0xC8372F;
    public const uint Wine = 0x8F2630;
    public const uint Wood = 0x8A4A26;
    public const uint Steel = 0x8E99A8;
    public const uint Lamplight = 0xFFCF7A;

    public static VectorPath Fill(string outline, uint color) => new(outline) { Color = Color.Hex(color) };

    public static VectorPath Faint(string outline, uint color, float alpha) =>
        new(outline) { Color = Color.Hex(color, alpha) };

    public static VectorPath Line(string path, uint color, float width = 1.6f) =>
        new(path, width) { Color = Color.Hex(color) };

    public static string Disc(double x, double y, double radius) =>
        FormattableString.Invariant(
            $"M{x - radius} {y}a{radius} {radius} 0 1 0 {2 * radius} 0a{radius} {radius} 0 1 0 {-2 * radius} 0z"
        );

    public static string Box(double x, double y, double width, double height) =>
        FormattableString.Invariant($"M{x} {y}h{width}v{height}h{-width}z");

    /// <summary>One colour that passes into another from top to foot, across the whole width.</summary>
    public static IEnumerable<VectorPath> Wash(double width, double top, double foot, uint from, uint to)
    {
        const int Bands = 32;
        var tall = (foot - top) / Bands;

        // Each reaches down to the foot, or the ground would shine through between two of them.
        return Enumerable
            .Range(0, Bands)
            .Select(band => new VectorPath(Box(0, top + (band * tall), width, foot - top - (band * tall)))
            {
                Color = Color.Lerp(Color.Hex(from), Color.Hex(to), band / (Bands - 1f)),
            });
    }

    /// <summary>Light around a lamp. It has to stay within the drawing, which does not cut it off.</summary>
    public static IEnumerable<VectorPath> Glow(double x, double y, double radius, uint color) =>
        Enumerable.Range(1, 16).Select(ring => Faint(Disc(x, y, radius * ring / 16), color, 0.026f));

    /// <summary>The same outline at many places.</summary>
    public static string Each<T>(IEnumerable<T> places, Func<T, string> outline) =>
        string.Concat(places.Select(outline));
}
