/*
 * Draws the frames of players' cards on a square grid of 64, leaving the middle open for the
 * portrait. A frame is a stack of paths, later ones on top, made mostly from bands, strokes or
 * ornaments repeated along the edges, and corner pieces. Steps spaces out whatever repeats, while
 * Corners draws one corner and mirrors it through Near and Far. Numbers written into path text
 * here go through the invariant culture, because a decimal comma would break the path.
 */
using Engine.Ui;
using static Content.Ui.Sketch;

namespace Content.Ui;

/// <summary>The frames around players' portraits.</summary>
internal static class CardFrames
{
    private const int Size = 64;

    /// <summary>
    /// The key Plain is named by the fallback in CardPieces, so renaming it means changing that id
    /// as well. A key written twice would silently replace the earlier frame.
    /// </summary>
    public static IReadOnlyDictionary<string, VectorSprite> All { get; } =
        new Dictionary<string, VectorSprite>
        {
            ["Plain"] = Of(Ring(0, 3, Steel)),
            ["Rope"] = Of(Ring(0, 5, 0xB08A5A), Marks(4, 5, slant: 3, 0x6E5230)),
            ["Brass"] = Of(Ring(0, 5, Brass), Ring(4, 1, 0x7A5A22)),
            ["Tramline"] = Of(Marks(5, 7, slant: 0, 0x6B5647), Ring(1, 1.4, Steel), Ring(4.6, 1.4, Steel)),
            ["Filigree"] = Of(
                Ring(1, 1, Brass),
                Line(Corners((x, y) => Curl(x, y, 3, 15) + Curl(x, y, 6, 11)), Brass, 1.2f),
                Fill(Corners((x, y) => Disc(x(6), y(6), 1.8)), Brass)
            ),
            ["Rivet"] = Of(Ring(0, 7, 0x4A5360), Fill(Each(Along(3.5, 11.4), at => Disc(at.X, at.Y, 1.6)), 0xB9C2CE)),
            ["Laurel"] = Of(
                Ring(0, 1.4, 0x3F6B46),
                Fill(Each(Along(4, 5.6), at => Leaf(at.X, at.Y)), 0x6FA86A),
                Fill(Disc(32, 60, 3), Brass)
            ),
            ["Gold"] = Of(
                Ring(0, 6, 0xF3C24B),
                Ring(2.4, 1.2, 0xFFF0B8),
                Fill(Corners((x, y) => Disc(x(4), y(4), 4.6)), 0xF3C24B),
                Fill(Corners((x, y) => Disc(x(4), y(4), 2)), Scarlet)
            ),
            ["Cord"] = Of(
                Ring(0, 3, Wine),
                Marks(3, 3, slant: 1.6, 0xD98A80),
                Line("M6 3v14M9 3v11M58 3v14M55 3v11", Wine, 1.8f),
                Fill(Disc(7.5, 3, 3) + Disc(56.5, 3, 3), Brass)
            ),
            ["Slate"] = Of(
                Ring(0, 7, 0x2A313C),
                Ring(6, 1, 0x596473),
                Line("M0 20l7 4M40 0l4 7M64 46l-7-5", 0x596473, 1)
            ),
        };

    private static VectorSprite Of(params VectorPath[] paths) => new() { Grid = new(Size), Paths = paths };

    /// <summary>
    /// Both squares go into one path, so the band depends on the fill leaving out the inner one, as
    /// the even-odd rule does. An inset of 0 and a width of 3 give squares from 0 to 64 and from 3
    /// to 61.
    /// </summary>
    private static VectorPath Ring(double inset, double width, uint color) =>
        Fill(Square(inset) + Square(inset + width), color);

    private static string Square(double inset) => Box(inset, inset, Size - (2 * inset), Size - (2 * inset));

    /// <summary>Strokes across the frame, as of a rope's strands or a track's sleepers.</summary>
    private static VectorPath Marks(double step, double length, double slant, uint color) =>
        Line(
            Each(
                Steps(step),
                at =>
                    FormattableString.Invariant(
                        $"M{at} 0L{at + slant} {length}M{at} {Size}L{at + slant} {Size - length}M0 {at}L{length} {at + slant}M{Size} {at}L{Size - length} {at + slant}"
                    )
            ),
            color,
            1
        );

    /// <summary>
    /// Places each mark in the middle of its step and rounds the count down. A step of 4 gives 16
    /// marks from 2 to 62; a step of 5 gives 12, from 2.5 to 57.5, and leaves the last 4 units
    /// bare.
    /// </summary>
    private static IEnumerable<double> Steps(double step) =>
        Enumerable.Range(0, (int)(Size / step)).Select(index => (index + 0.5) * step);

    /// <summary>
    /// Puts each step on all four sides, then drops points that lie nearer to a corner than the
    /// inset. With an inset of 4 and a step of 5.6, the first step at 2.8 goes and ten remain,
    /// which makes 40 points.
    /// </summary>
    private static IEnumerable<(double X, double Y)> Along(double inset, double step) =>
        Steps(step)
            .SelectMany(at => new[] { (at, inset), (at, Size - inset), (inset, at), (Size - inset, at) })
            .Where(at =>
                at.Item1 >= inset && at.Item1 <= Size - inset && at.Item2 >= inset && at.Item2 <= Size - inset
            );

    /// <summary>Draws the upper left corner, and mirrors it into the others.</summary>
    private static string Corners(Func<Func<double, double>, Func<double, double>, string> corner) =>
        corner(Near, Near) + corner(Far, Near) + corner(Near, Far) + corner(Far, Far);

    private static double Near(double value) => value;

    /// <summary>
    /// Mirrors a coordinate, so 6 becomes 58. A corner drawing must pass every position through the
    /// functions it is given, or that part will stay at the upper left.
    /// </summary>
    private static double Far(double value) => Size - value;

    /// <summary>
    /// Uses absolute commands only, since a relative offset would not be mirrored. An inset of 3
    /// and a reach of 15 give a curve from (3, 15) to (3, 3) as its control point and on to (15,
    /// 3).
    /// </summary>
    private static string Curl(Func<double, double> x, Func<double, double> y, double inset, double reach) =>
        FormattableString.Invariant($"M{x(inset)} {y(reach)}Q{x(inset)} {y(inset)} {x(reach)} {y(inset)}");

    /// <summary>
    /// The relative curves run 6 right and 4 up, then the same way back, so the leaf closes on its
    /// start and is centred on the point. It is not turned to follow the side it lies on.
    /// </summary>
    private static string Leaf(double x, double y) =>
        FormattableString.Invariant($"M{x - 3} {y + 2}q1 -5 6 -4q-1 5 -6 4z");
}
