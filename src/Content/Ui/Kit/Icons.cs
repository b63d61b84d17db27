/*
 * Draws the general interface icons and holds the helpers that all icons are built with. A
 * property passes path data in SVG syntax to Line, Solid or Both, which wrap it in a named sprite.
 * Round and repeated shapes are computed as text first: O writes circles, At places a point by
 * turns and radius, and Around joins such points into a closed outline for Toothed and Pointed. O
 * and At format with the invariant culture, since a decimal comma would change what the path
 * means.
 */
using System.Runtime.CompilerServices;
using Engine.Ui;

namespace Content.Ui;

/// <summary>White icons on a grid of 24: lines for what is done, solids for what is owned or feared.</summary>
internal static partial class Icons
{
    public static VectorSprite Check { get; } = Line("M4.5 12.5l5 5 10-11", 2.6f);
    public static VectorSprite Close { get; } = Line("M6 6l12 12M18 6L6 18", 2.4f);
    public static VectorSprite Plus { get; } = Line("M12 5v14M5 12h14", 2.4f);
    public static VectorSprite Minus { get; } = Line("M5 12h14", 2.4f);
    public static VectorSprite ChevronLeft { get; } = Line("M15 5l-7 7 7 7", 2.4f);
    public static VectorSprite ChevronRight { get; } = Line("M9 5l7 7-7 7", 2.4f);
    public static VectorSprite ChevronUp { get; } = Line("M5 15l7-7 7 7", 2.4f);
    public static VectorSprite ChevronDown { get; } = Line("M5 9l7 7 7-7", 2.4f);
    public static VectorSprite Back { get; } = Line("M20 12H4M10 6l-6 6 6 6");
    public static VectorSprite Forward { get; } = Line("M4 12h16M14 6l6 6-6 6");
    public static VectorSprite Upgrade { get; } = Line("M6 12l6-6 6 6M6 19l6-6 6 6", 2.4f);
    public static VectorSprite Play { get; } = Solid("M7 4l13 8-13 8z");
    public static VectorSprite Pause { get; } = Solid("M6 4h4v16H6zM14 4h4v16h-4z");
    public static VectorSprite Menu { get; } = Line("M4 6h16M4 12h16M4 18h16");
    /// <summary>
    /// The first circle becomes "M3 12a2 2 0 1 0 4 0a2 2 0 1 0 -4 0z". It takes two half arcs
    /// because an arc that ends where it starts draws nothing.
    /// </summary>
    public static VectorSprite More { get; } = Solid(O(5, 12, 2) + O(12, 12, 2) + O(19, 12, 2));
    public static VectorSprite Search { get; } = Line(O(10.5, 10.5, 6.5) + "M15.5 15.5l5 5");
    public static VectorSprite Filter { get; } = Line("M3.5 5h17L14 13v6l-4 2v-8z");
    public static VectorSprite Sort { get; } = Line("M4 6h16M4 12h11M4 18h6");
    public static VectorSprite Refresh { get; } = Line("M19.5 14a8 8 0 1 1-1.3-7L20 9M20 4v5h-5");
    public static VectorSprite Swap { get; } = Line("M4 8h16l-4-4M20 16H4l4 4");
    public static VectorSprite Edit { get; } = Line("M4 20l1-5L16 4l4 4L9 19zM13.5 6.5l4 4");
    public static VectorSprite Copy { get; } = Line("M9 9h11v11H9zM5 15H4V4h11v1");
    public static VectorSprite Trash { get; } = Line("M4 7h16M9 7V4h6v3M6 7l1 13h10l1-13M10 11v5M14 11v5");
    public static VectorSprite Download { get; } = Line("M12 4v11M7 10l5 5 5-5M4 20h16");
    public static VectorSprite External { get; } = Line("M14 4h6v6M20 4l-9 9M18 14v6H4V6h6");
    public static VectorSprite Exit { get; } = Line("M10 4H4v16h6M9 12h12M17 8l4 4-4 4");
    public static VectorSprite Power { get; } = Line("M12 3v9M7 6.3a8 8 0 1 0 10 0");
    public static VectorSprite Home { get; } = Line("M3 11.5L12 4l9 7.5M6 10v10h4.5v-5h3v5H18V10");
    /// <summary>
    /// The hole of radius 3.4 must stay below the root radius of 7.8, or it would break through
    /// between the teeth.
    /// </summary>
    public static VectorSprite Settings { get; } = Solid(Toothed(8, 10.5, 7.8) + O(12, 12, 3.4));
    /// <summary>
    /// Each knob's y is that of its track, 7 and 17, so a track and its knob have to move together.
    /// </summary>
    public static VectorSprite Sliders { get; } = Both("M4 7h16M4 17h16", O(9, 7, 3) + O(15, 17, 3));
    public static VectorSprite Mail { get; } = Line("M3 5.5h18v13H3zM3 7l9 6.5L21 7");
    public static VectorSprite Chat { get; } = Line("M4 4.5h16v12h-9L6.5 20v-3.5H4zM8 9h8M8 12.5h5");
    public static VectorSprite Send { get; } = Solid("M3 4l19 8-19 8 2.5-7L14 12l-8.5-1z");
    public static VectorSprite Bell { get; } = Line("M4.5 17L6 14.5V10a6 6 0 0 1 12 0v4.5l1.5 2.5zM10 20.5h4");
    public static VectorSprite Document { get; } = Line("M5 3h9l5 5v13H5zM14 3v5h5M9 13h6M9 17h6");
    public static VectorSprite Clock { get; } = Line(O(12, 12, 9) + "M12 7v5l3.5 2");
    public static VectorSprite Info { get; } = Both(O(12, 12, 9) + "M12 11v5.5", O(12, 7.7, 1.3));
    public static VectorSprite Question { get; } =
        Both(O(12, 12, 9) + "M9.3 9.5a2.7 2.7 0 1 1 4.2 2.2c-1 .7-1.5 1-1.5 2", O(12, 17, 1.2));
    /// <summary>
    /// The bar and the dot of the exclamation mark run against the clockwise triangle, which makes
    /// them holes that show what lies behind.
    /// </summary>
    public static VectorSprite Warning { get; } = Solid("M12 2l11 19H1zM10.9 9l.3 6h1.6l.3-6z" + O(12, 17.6, 1.25));
    public static VectorSprite Blocked { get; } = Line(O(12, 12, 9) + "M5.7 5.7l12.6 12.6");
    public static VectorSprite Globe { get; } = Line(O(12, 12, 9) + "M3 12h18M12 3c-5 5-5 13 0 18 5-5 5-13 0-18", 1.8f);
    public static VectorSprite Signal { get; } = Solid("M3 16h3.5v4H3zM8 12h3.5v8H8zM13 8h3.5v12H13zM18 4h3.5v16H18z");
    public static VectorSprite Offline { get; } =
        Both("M2.5 9a14 14 0 0 1 19 0M6.5 13.5a8 8 0 0 1 11 0M4 3l16 18", O(12, 18, 1.8));
    public static VectorSprite Display { get; } = Line("M3 4.5h18v12H3zM8 20.5h8M12 16.5v4");
    public static VectorSprite Speaker { get; } =
        Both("M15.5 9a4.5 4.5 0 0 1 0 6M18.5 6a8.5 8.5 0 0 1 0 12", "M2.5 9h4L12 4v16l-5.5-5h-4z");
    /// <summary>
    /// The body is the same path as in Speaker, so the icon does not jump when the sound is
    /// switched; only the waves give way to a cross.
    /// </summary>
    public static VectorSprite Muted { get; } = Both("M15.5 9l6 6M21.5 9l-6 6", "M2.5 9h4L12 4v16l-5.5-5h-4z");
    public static VectorSprite Music { get; } = Both("M9 17V6l11-2v11", O(6.8, 17.3, 3.2) + O(17.8, 15.3, 3.2));
    /// <summary>
    /// The strokes of length 0.1 stand for single keys; a move without a line after it would draw
    /// nothing.
    /// </summary>
    public static VectorSprite Keyboard { get; } = Line("M2 6h20v12H2zM6 10h.1M10 10h.1M14 10h.1M18 10h.1M8 14.3h8");
    public static VectorSprite Mouse { get; } = Line("M6 9a6 6 0 0 1 12 0v6a6 6 0 0 1-12 0zM12 7v3.5");
    public static VectorSprite Gamepad { get; } =
        Solid(
            "M7 5.5h10c3 0 4.5 3 5.5 10 .5 4-3.5 4.5-6.5 0H8c-3 4.5-7 4-6.5 0 1-7 2.5-10 5.5-10zM6.7 8v1.7H5v1.6h1.7V13h1.6v-1.7H10V9.7H8.3V8z"
                + O(15.3, 11.6, 1.2)
                + O(17.8, 9.3, 1.2)
        );
    /// <summary>
    /// The head ends at 7.5 + 4.3 = 11.8 and the shoulders peak at 13.5, because a curve with both
    /// control points 10 up rises only three quarters of that.
    /// </summary>
    public static VectorSprite Person { get; } = Solid(O(12, 7.5, 4.3) + "M3.5 21c0-10 17-10 17 0z");
    public static VectorSprite AddPerson { get; } =
        Both("M19.5 7v6M16.5 10h6", O(9, 8, 4) + "M1.5 20.5c0-9 15-9 15 0z");
    public static VectorSprite Crew { get; } =
        Solid(
            O(8.5, 8, 3.8)
                + "M1.5 20c0-8.5 14-8.5 14 0z"
                + O(17, 8.8, 3)
                + "M17.5 20c0-2.5-.8-4.5-2.3-6 3.5-1 7.3 1 7.3 6z"
        );

    /// <summary>The game's sign: a keyhole in a cut plate.</summary>
    public static VectorSprite Emblem { get; } =
        Solid("M7 1.5h14.5V17L16 22.5H2.5V6zM10.6 12.3L9.5 18h5l-1.1-5.7a3 3 0 1 0-2.8 0z");

    /// <summary>The ring of a safe's dial, and the arc that runs round it while something loads.</summary>
    public static VectorSprite Dial { get; } =
        Line(
            O(12, 12, 10.5)
                + string.Concat(Enumerable.Range(0, 12).Select(i => $"M{At(i / 12.0, 6)}L{At(i / 12.0, 7.6)}")),
            1.1f
        );

    /// <summary>
    /// A quarter circle from the top to the right on the ring of Dial: same centre, same radius of
    /// 10.5. Spinner lays it over Dial, so a change to one radius needs the other. The hub is
    /// centred and looks the same at any angle.
    /// </summary>
    public static VectorSprite DialArc { get; } = Both("M12 1.5A10.5 10.5 0 0 1 22.5 12", O(12, 12, 2));

    /// <summary>
    /// The compiler fills in the name of the property whose initialiser makes the call, so a sprite
    /// is named after its property and renaming one renames the other.
    /// </summary>
    private static VectorSprite Line(string path, float width = 2, [CallerMemberName] string name = "") =>
        new() { Name = name, Paths = [new(path, width)] };

    /// <summary>
    /// A stroke width of 0 means filled. The name is passed on by hand, otherwise Line would
    /// receive "Solid" as its caller.
    /// </summary>
    private static VectorSprite Solid(string path, [CallerMemberName] string name = "") => Line(path, 0, name);

    /// <summary>
    /// The stroke is fixed at 2 and comes first in the list, the solid second. An icon that needs
    /// another width has to use Line.
    /// </summary>
    private static VectorSprite Both(string line, string solid, [CallerMemberName] string name = "") =>
        new() { Name = name, Paths = [new(line, 2), new(solid)] };

    /// <summary>A circle.</summary>
    private static string O(double x, double y, double radius) =>
        FormattableString.Invariant(
            $"M{x - radius:0.##} {y}a{radius} {radius} 0 1 0 {2 * radius} 0a{radius} {radius} 0 1 0 {-2 * radius} 0z"
        );

    /// <summary>A point around the middle, clockwise from the top.</summary>
    private static string At(double turns, double radius) =>
        FormattableString.Invariant(
            $"{12 + radius * Math.Sin(turns * Math.Tau):0.##} {12 - radius * Math.Cos(turns * Math.Tau):0.##}"
        );

    /// <summary>
    /// Each tooth takes four corners around its middle at i / teeth: 0.3 of a step to either side
    /// at the root, 0.17 at the tip. With 8 teeth a step is 45 degrees, so a tooth is 27 degrees
    /// wide below and 15.3 above. The first one points straight up.
    /// </summary>
    private static string Toothed(int teeth, double tip, double root) =>
        Around(
            teeth,
            i =>
                $"{At((i - 0.3) / teeth, root)}L{At((i - 0.17) / teeth, tip)}L{At((i + 0.17) / teeth, tip)}L{At((i + 0.3) / teeth, root)}"
        );

    /// <summary>
    /// Each tip is followed by an inner corner half a step on. The cast matters: i / points in
    /// whole numbers would be 0 for every tip and stack them all at the top.
    /// </summary>
    private static string Pointed(int points, double tip, double root) =>
        Around(points, i => $"{At((double)i / points, tip)}L{At((i + 0.5) / points, root)}");

    /// <summary>
    /// The corners of one step come without a leading L but with L between them, since the join
    /// puts one between steps. A count of 0 would leave only "Mz", a path without a point.
    /// </summary>
    private static string Around(int count, Func<int, string> corners) =>
        $"M{string.Join('L', Enumerable.Range(0, count).Select(corners))}z";
}
