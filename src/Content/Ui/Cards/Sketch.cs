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

    public static VectorPath Fill(string outline, uint color) => new(outline) { Color = Color.Hex(color) };

    public static VectorPath Line(string path, uint color, float width = 1.6f) =>
        new(path, width) { Color = Color.Hex(color) };

    public static string Disc(double x, double y, double radius) =>
        FormattableString.Invariant(
            $"M{x - radius} {y}a{radius} {radius} 0 1 0 {2 * radius} 0a{radius} {radius} 0 1 0 {-2 * radius} 0z"
        );

    public static string Box(double x, double y, double width, double height) =>
        FormattableString.Invariant($"M{x} {y}h{width}v{height}h{-width}z");

    /// <summary>The same outline at many places.</summary>
    public static string Each<T>(IEnumerable<T> places, Func<T, string> outline) =>
        string.Concat(places.Select(outline));
}
