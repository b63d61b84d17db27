/*
 * Draws a line of text as solid or flat letters. Loops asks the font for glyph outlines, flattens
 * their curves into polygons and sets them side by side in the mesh's units. Text then sorts the
 * polygons into outer loops and holes by the sign of their area, gives each outer loop the holes
 * it encloses, and hands them to Extrude or Flat.
 */
using Engine.Ui;
using SkiaSharp;

namespace Content.Geometry;

internal enum Typeface
{
    Serif,
    Sans,
    Italic,
}

/// <summary>Signs cut from the outlines of installed fonts.</summary>
internal static class Lettering
{
    private const float FontSize = 256;
    private const int StepsPerCurve = 2;

    /// <summary>
    /// Each font is loaded at its first use and then kept for later signs.
    /// </summary>
    private static readonly Dictionary<Typeface, Lazy<SKTypeface>> Faces = new()
    {
        [Typeface.Serif] = Installed("NotoSerif-SemiBold.ttf", "fonts-noto-extra"),
        [Typeface.Sans] = Installed("Inter-Bold.otf", "fonts-inter"),
        [Typeface.Italic] = Installed("NotoSerif-SemiBoldItalic.ttf", "fonts-noto-extra"),
    };

    /// <summary>
    /// A line read from -z, centred on x = 0 with its base line at y = 0 and its capitals <paramref name="height"/>
    /// tall. It stands <paramref name="depth"/> out from z = 0; <paramref name="spacing"/> is in heights.
    /// </summary>
    public static void Text(
        this MeshBuilder mesh,
        string text,
        float height,
        float depth = 0,
        Typeface typeface = Typeface.Serif,
        float spacing = 0.1f
    )
    {
        var loops = Loops(text, height, typeface, spacing);
        // The largest loop cannot be a hole, so its sign marks the outer loops whichever way the
        // font winds them.
        var outerSign = MathF.Sign(Outlines.Area(loops.MaxBy(loop => MathF.Abs(Outlines.Area(loop)))!));
        var isOuter = loops.ToLookup(loop => MathF.Sign(Outlines.Area(loop)) == outerSign);

        // Extrude centres its plate on z = 0; the shift puts the back there and the front at
        // -depth.
        using var _ = mesh.At(0, 0, -depth / 2);
        // In a mirrored placement the determinant is negative, and flipping x once more keeps the
        // text readable.
        using var readableInMirror = mesh.Scaled(new Vector3(MathF.Sign(mesh.Matrix.GetDeterminant()), 1, 1));
        foreach (var outline in isOuter[true])
        {
            Vector2[][] holes = [.. isOuter[false].Where(hole => Encloses(outline, hole[0]))];
            if (depth > 0)
                mesh.Extrude(outline, depth, 0, holes);
            else
                mesh.Flat(outline, 0, holes);
        }
    }

    private static Lazy<SKTypeface> Installed(string file, string package) =>
        new(() => SKTypeface.FromData(SKData.CreateCopy(FontFace.FromSystem(file, package).Data)));

    private static List<Vector2[]> Loops(string text, float height, Typeface typeface, float spacing)
    {
        using var font = new SKFont(Faces[typeface].Value, FontSize) { Hinting = SKFontHinting.None };
        var scale = height / font.Metrics.CapHeight;
        var glyphs = font.GetGlyphs(text);
        var widths = font.GetGlyphWidths(glyphs);
        // Half the line lies left of zero: widths of 0.2 and 0.3 with a gap of 0.05 make 0.55, so
        // the pen starts at -0.275 and the second glyph at -0.025.
        var pen = -(widths.Sum() * scale + (glyphs.Length - 1) * spacing * height) / 2;
        var loops = new List<Vector2[]>();
        foreach (var (glyph, width) in glyphs.Zip(widths))
        {
            using var path = font.GetGlyphPath(glyph);
            foreach (var loop in Flatten(path))
                loops.Add([.. loop.Select(point => new Vector2(pen + point.X * scale, -point.Y * scale))]);
            pen += width * scale + spacing * height;
        }

        return loops;
    }

    private static List<List<Vector2>> Flatten(SKPath path)
    {
        var loops = new List<List<Vector2>>();
        var controls = new SKPoint[4];
        using var segments = path.CreateRawIterator();
        for (var verb = segments.Next(controls); verb != SKPathVerb.Done; verb = segments.Next(controls))
        {
            // The buffer holds four points whatever the verb; curves other than cubics use only
            // the first three.
            var points = Array.ConvertAll(controls, point => new Vector2(point.X, point.Y));
            if (verb == SKPathVerb.Move)
                loops.Add([points[0]]);
            else if (verb == SKPathVerb.Line)
                loops[^1].Add(points[1]);
            else if (verb != SKPathVerb.Close)
                loops[^1]
                    .AddRange(
                        verb == SKPathVerb.Cubic ? Curve(points, StepsPerCurve + 1) : Curve(points[..3], StepsPerCurve)
                    );
        }

        return loops.FindAll(loop => loop.Count > 2);
    }

    /// <summary>
    /// The first sample is dropped because the loop already ends at that point.
    /// </summary>
    private static Vector2[] Curve(Vector2[] controls, int steps) =>
        Paths.Sample(steps, t => OnCurve(controls, t))[1..];

    /// <summary>
    /// Blends neighbouring controls until one is left: (0,0), (1,2), (2,0) at 0.5 become (0.5,1),
    /// (1.5,1), then (1,1).
    /// </summary>
    private static Vector2 OnCurve(Vector2[] controls, float t) =>
        controls is [var only] ? only : Vector2.Lerp(OnCurve(controls[..^1], t), OnCurve(controls[1..], t), t);

    /// <summary>
    /// Counts the edges crossed on the way from the point towards +x; an odd count means inside.
    /// Level edges fail the first test, so the division never meets a zero height.
    /// </summary>
    private static bool Encloses(Vector2[] outline, Vector2 point) =>
        outline
            .Zip(
                [.. outline[1..], outline[0]],
                (a, b) =>
                    a.Y > point.Y != b.Y > point.Y && point.X < float.Lerp(a.X, b.X, (point.Y - a.Y) / (b.Y - a.Y))
            )
            .Count(crosses => crosses) % 2
        == 1;
}
