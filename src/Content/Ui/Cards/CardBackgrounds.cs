using Engine.Ui;
using static Content.Ui.Sketch;

namespace Content.Ui;

/// <summary>What lies behind players' portraits: a place in the city each.</summary>
internal static class CardBackgrounds
{
    public static IReadOnlyDictionary<string, VectorSprite> All { get; } =
        new Dictionary<string, VectorSprite>
        {
            ["Street"] = Of(
                0x1B2A41,
                Fill("M0 42V16h14v6h12V10h16v12h10V6h18v14h12v-6h14v28z", 0x111927),
                Fill(
                    Each(
                        [(5, 21), (9, 28), (29, 15), (35, 21), (29, 27), (56, 12), (62, 18), (56, 24), (86, 20)],
                        at => Box(at.Item1, at.Item2, 3, 3.5)
                    ),
                    Brass
                ),
                Fill(Box(0, 42, 96, 12), 0x2A303A),
                Line("M4 48h12M28 48h12M52 48h12M76 48h12", 0x8E99A8, 1)
            ),
            ["Harbour"] = Of(
                0x2B4A66,
                Fill(Disc(72, 20, 8), Brass),
                Line("M14 36V8h26l-26 8M32 8v12", 0x16243A, 1.8f),
                Fill(Box(0, 36, 96, 18), 0x16324A),
                Fill("M40 30h40l-7 10H46z", Scarlet),
                Fill(Box(46, 24, 9, 6) + Box(57, 24, 9, 6), 0x6FB7B0),
                Line("M6 44h16M30 49h20M62 45h22", 0x3A6A8A, 1)
            ),
            ["Marble"] = Of(
                0xDDD8CE,
                Line("M0 12c20 4 26 20 50 18s30 12 46 8M18 0c4 14 22 12 26 28s14 12 18 26", 0xA9A39A, 1.2f),
                Line("M60 0c-4 12 14 16 12 28M4 40c12 2 16 8 18 14M76 38c4 6 10 6 12 16", 0xC2B9AC, 0.8f)
            ),
            ["Rooftops"] = Of(
                0x3A2A4A,
                Fill(Disc(76, 13, 6), Bone),
                Fill("M0 54V34l12-10 14 12V22h5v8l13-10 18 16 12-9 22 17v10z", 0x1B1426),
                Fill(Box(10, 34, 4, 5) + Box(42, 33, 4, 5) + Box(74, 37, 4, 5), Brass),
                Line("M54 25V14M50 17h8M51 20h6", 0x1B1426, 1)
            ),
            ["Archive"] = Of(0x2A2118, Books(4, 0), Books(21, 2), Books(38, 4), Fill(Shelves(), 0x5A3A22)),
            ["Runway"] = Of(
                0x141A24,
                Fill("M41 12h14l31 42H10z", 0x2C3542),
                Fill("M47.3 15h1.400l.5 5h-2.400zM46.5 25h3l.8 8h-4.600zM45 39h6l1.5 15h-9z", Bone),
                Fill(Each([(38, 14), (32, 22), (24, 33), (13, 48)], at => Disc(at.Item1, at.Item2, 1.2)), 0x2EE6C5),
                Fill(Each([(58, 14), (64, 22), (72, 33), (83, 48)], at => Disc(at.Item1, at.Item2, 1.2)), 0x2EE6C5)
            ),
            ["Rain"] = Of(
                0x22313F,
                Line(
                    Each(
                        from row in Enumerable.Range(0, 6)
                        from column in Enumerable.Range(0, 12)
                        select (X: (column * 8) + (row * 5 % 8), Y: row * 9),
                        at => $"M{at.X + 2} {at.Y}l-2 6"
                    ),
                    0x6F8FA8,
                    0.8f
                ),
                Fill("M10 50c8-4 24-4 32 0-8 4-24 4-32 0zM56 48c6-3 18-3 24 0-6 3-18 3-24 0z", 0x3A5468)
            ),
            ["Vault"] = Of(
                0x2B313B,
                Fill(Disc(48, 27, 23), 0x596473),
                Fill(Disc(48, 27, 19), Steel),
                Fill(
                    Each(
                        Enumerable.Range(0, 12).Select(index => index * Math.PI / 6),
                        turn => Disc(48 + (21 * Math.Cos(turn)), 27 + (21 * Math.Sin(turn)), 1.1)
                    ),
                    Ink
                ),
                Line("M48 16v22M38.5 21.500l19 11M57.5 21.500l-19 11", Ink, 2),
                Fill(Disc(48, 27, 4.5), Brass)
            ),
            ["Stairwell"] = Of(
                0x3A3F4A,
                Fill("M0 54V46h14v-7h14v-7h14v-7h14v-7h14v-7h14V4h12v50z", 0x23272F),
                Line("M7 32L89 -9M7 46V32M21 39V25M35 32V18M49 25V11M63 18V4", Brass, 1.4f)
            ),
            ["Kitchen"] = Of(
                0x3E625C,
                Line("M0 9h96M0 18h96M0 27h96M12 0v36M28 0v36M44 0v36M60 0v36M76 0v36M92 0v36", 0x335049, 0.8f),
                Fill(Box(0, 36, 96, 18), 0x5A3A22),
                Fill(Box(0, 36, 96, 3), Bone),
                Line("M10 8h46M18 8v6M34 8v6M50 8v6", Ink, 1.2f),
                Fill(Disc(18, 18, 5) + Disc(34, 19, 6) + Disc(50, 17, 4), 0xB5683A),
                Fill("M68 36V26h16v10z", Scarlet)
            ),
        };

    private static VectorSprite Of(uint ground, params VectorPath[] paths) =>
        new() { Grid = new(96, 54), Paths = [Fill(Box(0, 0, 96, 54), ground), .. paths] };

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
