/*
 * Draws the portraits of players' cards, each a single figure or object on a square grid of 64.
 * Every picture goes through On, which lays down a ground colour that darkens to ink and a round
 * glow before the object's own paths. Those paths are listed from back to front, so shading,
 * highlights and small details follow the shape that they lie on. Most shapes are path data
 * written by hand, with discs and boxes from the shared sketch helpers for the simple ones.
 * CardPieces offers the result under ids such as Portrait_Doorman.
 */
using Engine.Ui;
using static Content.Ui.Sketch;

namespace Content.Ui;

/// <summary>The portraits of players' cards: an object each, in the light of a lamp.</summary>
internal static class CardPortraits
{
    /// <summary>
    /// Also fixes the middle at 32, which the drawings and the glow use as a plain number; another
    /// size would need all of them redrawn.
    /// </summary>
    private const int Size = 64;

    /// <summary>
    /// Shapes often repeat each other's numbers, so moving one means moving its partners. The
    /// shadow on the doorman's face runs from y 26 to y 48, the height of the disc at 37 with a
    /// radius of 11. The pocketwatch's four marks lie 13 from its centre at (32, 36), inside the
    /// face of 15.5. The ladder's rungs widen from 21 to 26 as its rails spread. The thimble's 12
    /// dots stand in four rows 5 apart, with every second row moved right by 1: x is 28, 32 and 36,
    /// then 29, 33 and 37.
    /// </summary>
    public static IReadOnlyDictionary<string, VectorSprite> All { get; } =
        new Dictionary<string, VectorSprite>
        {
            ["Doorman"] = On(
                0x2B3550,
                Fill("M8 64c0-12 10-16 24-16s24 4 24 16z", Wine),
                Fill("M32 48c14 0 24 4 24 16H38z", 0x6E1A24),
                Fill("M26 48h12l-6 9z", Bone),
                Fill(Disc(32, 37, 11), 0xD9A98A),
                Fill("M32 26a11 11 0 0 1 0 22c5-5 6-16 0-22z", 0xBD8A6C),
                Fill(Disc(27.5, 36, 1.2) + Disc(36.5, 36, 1.2), Ink),
                Fill("M18 27c1-12 27-12 28 0l-1 4H19z", Wine),
                Fill("M18 30h28c-1 5-27 5-28 0z", Ink),
                Fill(Disc(32, 23, 2.6) + Disc(32, 55, 1.5) + Disc(32, 60, 1.5), Brass),
                Fill("M25 42c3-3 5-2 7 0 2-2 4-3 7 0-3 3-5 2-7 1-2 1-4 2-7-1z", Ink)
            ),
            ["Keyhole"] = On(
                0x3A2E1E,
                Fill("M24 8h16l4 5v38l-4 5H24l-4-5V13z", Brass),
                Fill(Disc(32, 26, 6), Ink),
                Fill("M29.5 30h5l3.5 15H26z", Ink),
                Fill(Disc(32, 13, 1.4) + Disc(32, 51, 1.4), 0x7A5A22)
            ),
            ["Matchbox"] = On(
                0x1E3A3A,
                Fill(Box(11, 27, 36, 22), Scarlet),
                Fill(Box(11, 44, 36, 5), 0x4A2A1E),
                Fill(Disc(29, 35, 5.5), Bone),
                Line("M38 23L53 10", Bone, 3),
                Fill(Disc(53, 10, 3.4), Scarlet)
            ),
            ["Sparrow"] = On(
                0x2F4A5E,
                Line("M30 45v10M36 44v11", Ink),
                Fill("M17 35L4 46l15-2z", 0x5B4638),
                Fill("M13 38c4-14 18-18 29-15 7 1 8 6 13 8-5 1-6 2-7 6-3 11-21 14-35 1z", 0x94775F),
                Fill("M23 42c9 3 17 1 23-6-1 9-14 12-23 6z", Bone),
                Fill("M18 35c8-7 17-6 21 0-6 6-14 6-21 0z", 0x5B4638),
                Fill(Disc(45, 28, 1.7), Ink)
            ),
            ["Teacup"] = On(
                0x4A2E3A,
                Line("M43 32c10-2 9 11-3 9", Bone, 3),
                Fill("M13 28h31c0 13-5 20-15 20s-16-7-16-20z", Bone),
                Fill("M9 50h40l-4 4H13z", 0x6FB7B0),
                Line("M23 22c-3-4 3-5 0-10M33 22c-3-4 3-5 0-10", 0xB99AA6)
            ),
            ["Compass"] = On(
                0x1E2E4A,
                Fill(Disc(32, 32, 21), Brass),
                Fill(Disc(32, 32, 17), Bone),
                Fill("M41 18L35 34l-6-4z", Scarlet),
                Fill("M23 46l6-16 6 4z", 0x2B8FB0),
                Fill(Disc(32, 32, 1.8), Ink)
            ),
            ["Umbrella"] = On(
                0x2A3A34,
                Line("M32 8v42c0 7-9 7-9 0", Brass, 2.4f),
                Fill(
                    "M9 35C11 18 22 12 32 12s21 6 23 23c-4-4-8-4-12 0-4-4-7-4-11 0-4-4-7-4-11 0-4-4-8-4-12 0z",
                    0x2E7A86
                ),
                Line("M32 12c-6 6-10 14-11 22M32 12c6 6 10 14 11 22", 0x1D545D, 1)
            ),
            ["Violin"] = On(
                0x3A1F2A,
                Fill(Disc(32, 45, 11), Wood),
                Fill(Disc(32, 30, 8.5), Wood),
                Fill(Box(30, 5, 4, 30), Ink),
                Line("M31.2 8v42M32.8 8v42", Bone, 0.5f),
                Line("M26 39c-2 3 1 5-1 8M38 39c2 3-1 5 1 8", Ink, 1.2f)
            ),
            ["Anchor"] = On(
                0x16324A,
                Line("M32 18v34M22 26h20M13 38c1 10 10 14 19 14s18-4 19-14", Bone, 4),
                Line(Disc(32, 13, 4), Bone, 3)
            ),
            ["Thimble"] = On(
                0x3A3550,
                Fill("M21 46l5-26c2-7 10-7 12 0l5 26z", 0xB9C2CE),
                Fill(
                    Each(
                        from row in Enumerable.Range(0, 4)
                        from column in Enumerable.Range(0, 3)
                        select (X: 28 + (column * 4) + (row % 2), Y: 21 + (row * 5)),
                        dot => Disc(dot.X, dot.Y, 0.9)
                    ),
                    0x6D7887
                ),
                Fill(Box(19, 44, 26, 6), Steel)
            ),
            ["Candle"] = On(
                0x2A1F3A,
                Fill(Disc(32, 18, 13), 0x4A3550),
                Fill(Box(26, 28, 12, 26), Bone),
                Fill("M32 8c6 8 6 14 0 17-6-3-6-9 0-17z", Brass),
                Fill("M32 15c3 4 3 7 0 9-3-2-3-5 0-9z", Bone),
                Fill("M15 54h34l-5 4H20z", Brass)
            ),
            ["Metronome"] = On(
                0x2F2A3A,
                Fill("M25 8h14l9 44H16z", Wood),
                Fill("M28 14h8l5 29H23z", Bone),
                Line("M32 43l9-29", Ink),
                Fill("M35.5 21l6 2-2 5-6-2z", Brass),
                Fill(Box(14, 50, 36, 6), 0x5A2E18)
            ),
            ["Kettle"] = On(
                0x1F3A2E,
                Line("M18 30C13 8 51 8 46 30", Ink, 3),
                Fill("M45 38l13-11-2 9-9 11z", Scarlet),
                Fill("M15 51c-3-16 5-25 17-25s20 9 17 25z", Scarlet),
                Fill("M25 27c0-6 14-6 14 0z", Wine),
                Fill(Disc(32, 21, 2), Brass)
            ),
            ["Chessman"] = On(
                0x3B3F4C,
                Fill("M28 26h8l5 21H23z", Bone),
                Fill(Disc(32, 19, 7.5), Bone),
                Fill(Box(25, 26, 14, 3), 0xCFC4AC),
                Fill("M21 46h22l3 8H18z", Bone)
            ),
            ["Ladder"] = On(
                0x24405A,
                Line("M21.5 16h21M21 24h22M20.4 32h23.400M19.7 40h24.800M19 48h26", Brass, 2.4f),
                Line("M22 8L18 57M42 8l4 49", Brass, 3)
            ),
            ["Pocketwatch"] = On(
                0x40301A,
                Line("M32 12c2-9 16-8 20 2", Brass, 1.4f),
                Fill(Box(29, 12, 6, 6), Brass),
                Fill(Disc(32, 36, 19), Brass),
                Fill(Disc(32, 36, 15.5), Bone),
                Line("M32 36V25M32 36l7 4", Ink),
                Fill(Disc(32, 23, 0.9) + Disc(45, 36, 0.9) + Disc(32, 49, 0.9) + Disc(19, 36, 0.9), Ink)
            ),
        };

    /// <summary>
    /// The order matters: the wash fills the grid from top to foot, the glow lies on it with its
    /// centre in the middle and a radius of 32 that just touches the edges, and the object comes
    /// last. So the light shows around the object and does not tint it, unlike in some of the
    /// backgrounds, where a glow is painted at the end. Only the ground colour differs between
    /// portraits; the ink at the foot and the lamp's colour are shared, which makes the set look
    /// alike.
    /// </summary>
    private static VectorSprite On(uint ground, params VectorPath[] paths) =>
        new()
        {
            Grid = new(Size),
            Paths = [.. Wash(Size, 0, Size, ground, Ink), .. Glow(32, 32, 32, Lamplight), .. paths],
        };
}
