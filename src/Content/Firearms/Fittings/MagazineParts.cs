/*
 * Builds, once, a table of named drawing routines for what is fixed to a magazine's foot or beside
 * a chamber. The foot of a BoxMagazine scales x by Width / 24 and z by Depth / 60, so sizes for it
 * are given as on a 24 by 60 magazine: a part 27 wide comes out 33.75 wide on a magazine of 30.
 * Heights are not scaled.
 */
using static Content.Characters.Surfaces;
using static Content.Firearms.Gunsmith;

namespace Content.Firearms;

/// <summary>What hangs at the end of a magazine, or beside a chamber.</summary>
internal static class MagazineParts
{
    public static IReadOnlyDictionary<string, Fitting> All { get; } =
        new Dictionary<string, Fitting>
        {
            ["DeepMagazine"] = new(smith =>
            {
                smith.Block(Blued, new(0, -20, 0), new(27, 44, 63), 2);
                // At 27.8 against the body's 27, the ribs stand out 0.4 on each side instead of
                // vanishing inside it.
                smith.Row(Blued.Shaded(0.5f), 3, -20, -26, 26, new(27.8f, 34, 4));
                smith.Block(Brass, new(0, -45, 0), new(29, 8, 66), 2);
            }),
            ["SwiftMagazine"] = new(smith =>
            {
                var orange = Satin(0xD0642A);
                smith.Block(Polymer, new(0, -4, 0), new(28, 12, 64), 2);
                smith.Wire(orange, 3, 0, -8, -24, 0, -26, -20, 0, -34, 0, 0, -26, 20, 0, -8, 24);
                smith.Block(orange, new(0, -2, 0), new(29, 4, 65));
            }),
            ["PairedMagazine"] = new(smith =>
            {
                foreach (var x in (int[])[-30, 30])
                {
                    smith.Block(Of(0x47503F, 0.46f, 0.35f), new(x, -52, 0), new(52, 92, 92), 3);
                    smith.Block(Brass, new(x, -26, 0), new(53, 5, 93), 0.5f);
                }

                // The magazines span 4 to 56 on either side of x 0; at 116 wide, the strap goes 2
                // past both and bridges the gap of 8.
                smith.Block(Leather(0x5A341F), new(0, -56, 0), new(116, 14, 95), 1);
            }),
            ["DrumMagazine"] = new(smith =>
            {
                smith.Disc(Blued, 0, 26, 52, 46, 3);
                // The smaller a disc, the wider it is (radii 52, 36 and 12 have widths 46, 48.5
                // and 52), or the drum would swallow it.
                smith.Disc(Brass, 0, 26, 12, 52, 2);
                smith.Disc(Blued.Shaded(0.6f), 0, 26, 36, 48.5f, 1);
                smith.Block(Polymer, new(0, -2, 0), new(27, 8, 62), 2);
            }),
            ["BeltBox"] = new(smith =>
            {
                var steel = Of(0x5F6B4B, 0.42f, 0.4f);
                smith.Block(steel, new(0, -76, 0), new(96, 140, 128), 4);
                smith.Row(steel.Shaded(0.6f), 2, -84, -60, 60, new(97.5f, 100, 8));
                smith.Block(Brass, new(0, -14, 0), new(98, 6, 130), 1);
                smith.Block(Bright, new(0, -40, 65), new(24, 34, 5));
            }),
            ["ShellCarrier"] = new(smith =>
            {
                var (leather, hull) = (Leather(0x5A341F), Satin(0x2E5E3A));
                smith.Block(leather, new(-20, 0, 0), new(7, 40, 150), 2);
                // Six shells, 24 apart, with both ends included.
                for (var z = -60; z <= 60; z += 24)
                {
                    smith.Wire(hull, 9.5f, -31, -34, z, -31, 14, z);
                    smith.Wire(Brass, 10.2f, -31, 14, z, -31, 25, z);
                }

                smith.Block(leather, new(-31, -6, 0), new(22.5f, 11, 146), 2);
            }),
            ["MoonClip"] = new(smith =>
            {
                smith.Rod(Brass, 0, -3, 0, 9);
                for (var i = 0; i < 3; i++)
                {
                    // Three bars through the centre, at 0, 60 and 120 degrees, make six arms; for
                    // i = 1 the ends are near (8.5, 14.7) and (-8.5, -14.7).
                    var (sin, cos) = MathF.SinCos(i * MathF.PI / 3);
                    smith.Wire(Brass, 2.2f, 17 * cos, 17 * sin, -2, -17 * cos, -17 * sin, -2);
                }

                smith.Knob(Satin(0xD0642A), new(0, 0, -6), 5);
            }),
        };
}
