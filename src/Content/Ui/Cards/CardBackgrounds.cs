/*
 * Draws the backgrounds of players' cards as vector pictures on a grid of 96 by 54, with y growing
 * downwards. Each scene is a gradient over the whole grid followed by paths in painting order, so
 * a later path covers an earlier one. Moon, Stars, Houses and Ripples produce the parts that
 * recur, and the rest is path data written by hand. The random parts take a fixed seed, so a scene
 * comes out the same each time it is built on the same runtime. CardPieces turns the keys into ids
 * by putting the category in front.
 */
using Engine.Ui;
using static Content.Ui.Sketch;

namespace Content.Ui;

/// <summary>What lies behind players' portraits: a place in the city each.</summary>
internal static class CardBackgrounds
{
    /// <summary>
    /// The path data in the scenes is written for this size and does not scale with it, so changing
    /// either constant alone would leave the drawings behind.
    /// </summary>
    private const int Width = 96;
    private const int Height = 54;

    /// <summary>
    /// Some numbers in a scene must move together. In Street the front houses stand at 44 and are
    /// at least 9 high, so they reach 35 and hide the feet of the row behind at 40. In Harbour the
    /// sun reaches down to 37, and the water, painted later from 34, cuts it off at the horizon;
    /// the ripples centre on its x of 66. In Stairwell the rail rises 41 over 82, the same slope as
    /// steps of 7 by 14, so each post of 14 meets it. The key Street is also named by the fallback
    /// in CardPieces.
    /// </summary>
    public static IReadOnlyDictionary<string, VectorSprite> All { get; } =
        new Dictionary<string, VectorSprite>
        {
            ["Street"] = Of(
                (0x0B1730, 0x6B5A7C),
                [
                    .. Moon(76, 10, 4, Bone),
                    .. Houses(seed: 11, foot: 40, low: 12, high: 30, pane: 0.7, wall: 0x2C3556, light: 0xE8B87A),
                    .. Houses(seed: 4, foot: 44, low: 9, high: 21, pane: 1.3, wall: 0x10182C, light: Lamplight),
                    .. Wash(Width, 44, Height, 0x2A3145, 0x121724),
                    .. Glow(14, 36, 7, Lamplight),
                    .. Glow(48, 36, 7, Lamplight),
                    .. Glow(82, 36, 7, Lamplight),
                    Line("M14 46V36M48 46V36M82 46V36", 0x070B14, 0.8f),
                    Fill(Disc(14, 35.5, 1) + Disc(48, 35.5, 1) + Disc(82, 35.5, 1), 0xFFF0C8),
                    Line("M4 50h10M24 50h10M44 50h10M64 50h10M84 50h10", 0x9AA3B8, 0.7f),
                ]
            ),
            ["Harbour"] = Of(
                (0x2B3F74, 0xFFA25E),
                [
                    .. Glow(66, 31, 15, 0xFFE0A0),
                    Fill(Disc(66, 31, 6), 0xFFEFC2),
                    .. Houses(seed: 23, foot: 34, low: 3, high: 13, pane: 0.6, wall: 0x6A4A68, light: 0xFFD79A),
                    .. Wash(Width, 34, Height, 0xC9735A, 0x1B2B52),
                    .. Ripples(seed: 5, top: 35, around: 66, color: 0xFFE3AE),
                    Line("M10 38V9M10 12h25M10 12l-6 3M10 9l18 3M31 12v11M7 38l3-9 3 9", 0x1A1E38, 1.3f),
                    Fill(Box(28, 23, 6, 3.5) + Box(0, 37, 20, 3), 0x1A1E38),
                    Fill("M40 39h34l-4 7H45z", 0x8F2630),
                    Fill(Box(45, 34, 7, 5) + Box(53, 36, 7, 3) + Box(61, 35, 7, 4), 0x232A48),
                    Fill(Box(46, 35, 1.6, 1.4) + Box(48.6, 35, 1.6, 1.4), Lamplight),
                ]
            ),
            ["Marble"] = Of(
                (0xF4F0E8, 0xB9B0A4),
                Line("M0 12c20 4 26 20 50 18s30 12 46 8M18 0c4 14 22 12 26 28s14 12 18 26", 0x9A9086, 1.2f),
                Line("M60 0c-4 12 14 16 12 28M4 40c12 2 16 8 18 14M76 38c4 6 10 6 12 16", 0xC2B9AC, 0.8f),
                Line("M0 13c20 4 26 20 50 18s30 12 46 8M61 0c-4 12 14 16 12 28", 0xC99B45, 0.4f)
            ),
            ["Rooftops"] = Of(
                (0x140F2E, 0x7A4A86),
                [
                    .. Stars(seed: 3),
                    .. Moon(70, 17, 9, 0xFBEBD0),
                    .. Houses(seed: 31, foot: 46, low: 8, high: 22, pane: 0.6, wall: 0x3E2A5C, light: 0xF2B8A0),
                    Fill("M0 54V38l13-9 13 9v-3h4v-6h4v9l15-8 16 10 2-1v-7h5v9l13-8 11 8v13z", 0x120C22),
                    Fill(Box(10, 38, 2.4, 3.4) + Box(13.4, 38, 2.4, 3.4), Lamplight),
                    Fill(Box(47, 39, 2, 3) + Box(50, 39, 2, 3) + Box(82, 41, 4, 3), 0xF2A35E),
                    Line("M88 35V25M84.5 27h7M86 29.5h4M32 29c-2-3 3-4 0-8", 0x120C22, 0.7f),
                ]
            ),
            ["Archive"] = Of(
                (0x4A3420, 0x1A120C),
                [Books(4, 0), Books(21, 2), Books(38, 4), Fill(Shelves(), 0x7A4E2C), .. Glow(48, 27, 27, Lamplight)]
            ),
            ["Runway"] = Of(
                (0x0D1A3A, 0xE58A6A),
                [
                    .. Stars(seed: 8),
                    .. Houses(seed: 17, foot: 25, low: 1.5, high: 6, pane: 0.5, wall: 0x3A2F52, light: Lamplight),
                    Fill("M78 25l1-13h-2.5l1-4h6l1 4H82l1 13z", 0x2A2440),
                    Fill(Box(78, 9, 5, 1.4), 0x9BE8DA),
                    .. Wash(Width, 25, Height, 0x2B2E48, 0x10141F),
                    Fill("M42 25h12l31 29H11z", 0x3A4058),
                    Fill("M47.5 27h1l.4 3h-1.8zM46.8 33h2.4l.7 5h-3.8zM45.5 42h5l1.5 12h-8z", Bone),
                    Fill(Each([(40, 26), (35, 31), (27, 39), (15, 50)], at => Disc(at.Item1, at.Item2, 0.9)), 0x6FFFE6),
                    Fill(Each([(56, 26), (61, 31), (69, 39), (81, 50)], at => Disc(at.Item1, at.Item2, 0.9)), 0x6FFFE6),
                    Fill("M14 15l14-3 5-5h2l-2 5 5-1 2-3h1l-1 4-11 4-8 6h-2l3-5-7 1z", 0xE9E4EE),
                ]
            ),
            ["Rain"] = Of(
                (0x1B2B38, 0x6C8C94),
                [
                    .. Houses(seed: 41, foot: 40, low: 14, high: 34, pane: 0.8, wall: 0x3B5461, light: 0xB9D6CE),
                    .. Houses(seed: 44, foot: 42, low: 6, high: 18, pane: 1.1, wall: 0x1D2F3A, light: 0xFFD58C),
                    .. Wash(Width, 42, Height, 0x34505C, 0x13212B),
                    .. Ripples(seed: 9, top: 43, around: 48, color: 0xFFD58C),
                    Line(
                        Each(
                            from row in Enumerable.Range(0, 6)
                            from column in Enumerable.Range(0, 12)
                            select (X: (column * 8) + (row * 5 % 8), Y: row * 9),
                            at => $"M{at.X + 2} {at.Y}l-2 6"
                        ),
                        0x9FBCC8,
                        0.35f
                    ),
                ]
            ),
            ["Vault"] = Of(
                (0x49525F, 0x14181F),
                [
                    Fill(Disc(48, 27, 24), 0x1A1F27),
                    Fill(Disc(48, 27, 23), 0x6B7686),
                    Fill(Disc(48, 27, 19), Steel),
                    Fill(Disc(47, 25.5, 16), 0xA9B4C2),
                    Fill(
                        Each(
                            Enumerable.Range(0, 12).Select(index => index * Math.PI / 6),
                            turn => Disc(48 + (21 * Math.Cos(turn)), 27 + (21 * Math.Sin(turn)), 1.1)
                        ),
                        Ink
                    ),
                    Line("M48 16v22M38.5 21.5l19 11M57.5 21.5l-19 11", Ink, 2),
                    Fill(Disc(48, 27, 4.5), Brass),
                    .. Glow(48, 27, 26, Lamplight),
                ]
            ),
            ["Stairwell"] = Of(
                (0x5A6274, 0x262B36),
                [
                    Fill(Box(9, 5, 18, 17), 0x1A2036),
                    .. Moon(21, 10, 2.4, Bone),
                    Line("M18 5v17M9 13.5h18", 0x7E879A, 0.8f),
                    Fill("M0 54V46h14v-7h14v-7h14v-7h14v-7h14v-7h14V4h12v50z", 0x171B23),
                    Line("M0 46h14v-7h14v-7h14v-7h14v-7h14v-7h14V4h12", 0x8A93A6, 0.6f),
                    Line("M7 32L89 -9M7 46V32M21 39V25M35 32V18M49 25V11M63 18V4", Brass, 1.2f),
                    .. Glow(80, 26, 16, Lamplight),
                ]
            ),
            ["Kitchen"] = Of(
                (0x5B8A80, 0x2C4A45),
                [
                    Line("M0 9h96M0 18h96M0 27h96M12 0v36M28 0v36M44 0v36M60 0v36M76 0v36M92 0v36", 0x3B625A, 0.6f),
                    Fill(Box(0, 36, 96, 18), 0x5A3A22),
                    Fill(Box(0, 36, 96, 2.4), Bone),
                    Line("M18 40v14M42 40v14M66 40v14", 0x3F2716, 0.7f),
                    Line("M10 8h46M18 8v6M34 8v6M50 8v6", Ink, 1),
                    Fill(Disc(18, 18, 5) + Disc(34, 19, 6) + Disc(50, 17, 4), 0xB5683A),
                    Fill(Disc(16.5, 16.5, 1.5) + Disc(32, 17, 2) + Disc(49, 16, 1), 0xF0B98A),
                    Fill("M68 36V26h16v10z", Scarlet),
                    Fill(Box(66, 25, 20, 1.6) + Box(75, 23, 2, 2), Wine),
                    .. Glow(76, 17, 17, Lamplight),
                ]
            ),
        };

    /// <summary>
    /// The ground is always the first path and spans the full height, so a scene needs no backdrop
    /// of its own, and whatever it adds lies on top.
    /// </summary>
    private static VectorSprite Of((uint Top, uint Foot) ground, params VectorPath[] paths) =>
        new() { Grid = new(Width, Height), Paths = [.. Wash(Width, 0, Height, ground.Top, ground.Foot), .. paths] };

    /// <summary>
    /// Everything scales with the radius, so one drawing serves all sizes. With a radius of 9 at
    /// (70, 17) the glow reaches 16.65, and the first, smaller spot lies at (67.3, 15.2) with a
    /// radius of 2.16. The glow comes first so that the disc stays crisp.
    /// </summary>
    private static IEnumerable<VectorPath> Moon(double x, double y, double radius, uint color) =>
        [
            .. Glow(x, y, radius * 1.85, color),
            Fill(Disc(x, y, radius), color),
            Faint(Disc(x - (radius * 0.3), y - (radius * 0.2), radius * 0.24), 0x6A6078, 0.25f),
            Faint(Disc(x + (radius * 0.3), y + (radius * 0.35), radius * 0.32), 0x6A6078, 0.2f),
        ];

    /// <summary>
    /// All 30 stars form one path with one opacity. Their y stays below 22, which keeps them in the
    /// upper part of the sky, and their radius lies between 0.12 and 0.32.
    /// </summary>
    private static VectorPath[] Stars(int seed)
    {
        var dice = new Random(seed);
        return
        [
            Faint(
                Each(
                    Enumerable.Range(0, 30),
                    _ => Disc(dice.NextDouble() * Width, dice.NextDouble() * 22, 0.12 + (dice.NextDouble() * 0.2))
                ),
                Bone,
                0.8f
            ),
        ];
    }

    /// <summary>A row of houses from one edge to the other, in some of whose windows there is light.</summary>
    private static VectorPath[] Houses(
        int seed,
        double foot,
        double low,
        double high,
        double pane,
        uint wall,
        uint light
    )
    {
        // Every draw below comes from this one sequence, so the order and number of draws are part
        // of the picture. Another pane size, for example, changes how many windows are drawn for,
        // and with that the shape of all later houses in the row.
        var dice = new Random(seed);
        var (walls, lit, dim) = ("", "", "");
        // Starts up to 4 left of the edge, so that the first house can be cut off, and goes on
        // until a house begins at or past 96. Since each begins where the last one ended, the row
        // has no gaps; its last house can reach as far as 107.
        for (double x = -dice.Next(5), width; x < Width; x += width)
        {
            width = dice.Next(6, 13);
            // The height falls between low and high. With a foot of 40, a low of 12 and a high of
            // 30, roofs lie between y 10 and y 28.
            var top = foot - low - (dice.NextDouble() * (high - low));
            walls += Box(x, top, width, foot - top);
            // One house in four, on average, gets a thin mast a fifth of the greatest height, one
            // in four a flat block half its width, and the others a bare roof. These join the
            // walls' path and so share their colour.
            walls += dice.Next(4) switch
            {
                0 => Box(x + (width / 2), top - (high / 5), 0.4, high / 5),
                1 => Box(x + (width / 4), top - 1.5, width / 2, 1.5),
                _ => "",
            };

            // Each house has panes and storeys of its own.
            var (across, tall) = (pane * (0.8 + (dice.NextDouble() * 0.7)), pane * (1 + dice.NextDouble()));
            // Steps by twice the pane's height, which leaves a gap as tall as the pane. The test
            // on the lower edge drops a storey that would run into the ground.
            for (var y = top + 1.2; y + tall < foot; y += tall * 2)
            {
                // Columns work the same way across: one pane, then a gap as wide. The margin of
                // 0.4 keeps the last pane off the right wall.
                for (var at = x + across; at + across < x + width - 0.4; at += across * 2)
                {
                    // Drawn for every window, whether or not it is painted. About three in ten are
                    // lit, three in ten are dim, and the remaining four show only the wall.
                    var chance = dice.NextDouble();
                    lit += chance < 0.3 ? Box(at, y, across, tall) : "";
                    dim += chance is > 0.3 and < 0.6 ? Box(at, y, across, tall) : "";
                }
            }
        }

        // The whole row becomes just three paths, however many houses it has. The walls come
        // first, since they would otherwise cover the windows.
        return [Fill(walls, wall), Faint(dim, light, 0.22f), Fill(lit, light)];
    }

    /// <summary>Light on water, the narrower the nearer to its source.</summary>
    private static VectorPath[] Ripples(int seed, double top, double around, uint color)
    {
        var dice = new Random(seed);
        return
        [
            Faint(
                Each(
                    Enumerable.Range(0, 40),
                    index =>
                    {
                        // Index 0 lies at the top and the depth grows evenly from there. With a
                        // top of 35, each of the 40 ripples is 0.475 below the one before, and the
                        // last is at a depth of about 18.5.
                        var (depth, length) = (index * (Height - top) / 40, 2 + (dice.NextDouble() * 8));
                        // Gives the widening: the centre strays by at most 4 either way at the
                        // top, and by about 32 at a depth of 18.5.
                        var spread = (dice.NextDouble() - 0.5) * (8 + (depth * 3));
                        return Box(around + spread - (length / 2), top + depth, length, 0.25);
                    }
                ),
                color,
                0.6f
            ),
        ];
    }

    /// <summary>
    /// The boards' tops at 16, 33 and 50 match the rows of books, which start at 4, 21 and 38. A
    /// book is lowered by the same 0 to 3 by which it is shortened, so it always ends 12 below its
    /// row's start, on the board. One call of Books fills a whole shelf in one colour, and its
    /// shift both picks that colour and moves the gaps: a shift of 2 leaves out books 5, 12 and 19.
    /// </summary>
    private static string Shelves() => Box(0, 16, 96, 2) + Box(0, 33, 96, 2) + Box(0, 50, 96, 2);

    /// <summary>Every third of a shelf's books, in one colour of three.</summary>
    private static VectorPath Books(int top, int shift) =>
        Fill(
            Each(
                Enumerable.Range(0, 22).Where(index => (index + shift) % 7 != 0),
                index => Box(2 + (index * 4.2), top + (index * 5 % 4), 3.4, 12 - (index * 5 % 4))
            ),
            shift switch
            {
                0 => Wine,
                2 => 0x2E5A4A,
                _ => 0x3A4A72,
            }
        );
}
