/*
 * Draws attachments for their tiles alone, such as barrels, ammunition, stocks, a laser and a
 * sling. The values are bare drawing routines and not Fittings, so they carry no line of sight.
 * Barrel, Cartridges and Stock draw the common shapes, and some entries then add details whose
 * numbers must fit what the helper drew. A name set twice in the table would silently keep the
 * later routine.
 */
using Content.Geometry;
using static Content.Characters.Surfaces;
using static Content.Firearms.Gunsmith;

namespace Content.Firearms;

/// <summary>Attachments that a firearm does not show, as they lie on the bench: only their tiles need them.</summary>
internal static class Spares
{
    public static IReadOnlyDictionary<string, Action<Gunsmith>> All { get; } =
        new Dictionary<string, Action<Gunsmith>>
        {
            ["LongBarrel"] = smith => Barrel(smith, Blued, 420, 11),
            ["ShortBarrel"] = smith => Barrel(smith, Blued, 170, 12),
            ["HeavyBarrel"] = smith => Barrel(smith, Polymer, 320, 19),
            ["FlutedBarrel"] = smith =>
            {
                Barrel(smith, Bright, 320, 14);
                // The barrel is 28 across, so at 29 the dark bars show 0.5 on each side; if the
                // radius of 14 changes, this width must follow.
                smith.Row(Blued.Shaded(0.5f), 6, 0, 60, 300, new(29, 5, 26));
            },
            ["CleanBore"] = smith =>
            {
                Barrel(smith, Bright, 320, 12);
                smith.Hoops(Brass, 3, 0, 60, 300, 13.5f, 5);
            },
            ["SawnBarrel"] = smith =>
            {
                smith.Octagon(Blued, 0, 0, 120, 17);
                smith.Rod(Bright, 0, 120, 122, 16);
                smith.Bore(new(0, 0, 122.4f), 11);
            },
            ["HardCore"] = smith => Cartridges(smith, Brass, Of(0x2B2D33, 0.3f, 0.7f), 62, 20),
            ["SoftPoint"] = smith => Cartridges(smith, Brass, Of(0x8C8F96, 0.6f), 52, 14),
            ["MatchGrade"] = smith => Cartridges(smith, Bright, Copper, 66, 24),
            ["LightLoad"] = smith => Cartridges(smith, Brass, Copper, 40, 14),
            ["HeavyShot"] = smith =>
            {
                for (var i = 0; i < 3; i++)
                {
                    smith.Upright(Satin(0x8E1E1B), 34 * i, 14, 62, 13);
                    smith.Upright(Brass, 34 * i, 0, 16, 14);
                }
            },
            ["StripLaser"] = smith =>
            {
                smith.Block(Polymer, new(0, 0, 0), new(24, 22, 76), 3);
                smith.Block(Blued, new(0, -14, 0), new(20, 8, 60));
                smith.Rod(Brass, 0, 36, 44, 8);
                smith.Rod(Glowing(0xFF2A1A), 0, 43, 45, 4);
                smith.Rod(Glowing(0xFF2A1A, 0.4f), 0, 45, 190, 0.9f);
            },
            ["SteadyWheel"] = smith =>
            {
                smith.Disc(Blued, 0, 0, 40, 14);
                smith.Disc(Brass, 0, 0, 31, 17);
                smith.Disc(Blued.Shaded(0.6f), 0, 0, 24, 19);
                smith.Disc(Bright, 0, 0, 7, 24);
            },
            ["QuickSling"] = smith =>
            {
                smith.Wire(
                    Leather(0x5A341F),
                    6,
                    0,
                    20,
                    -130,
                    0,
                    -26,
                    -90,
                    0,
                    -48,
                    -20,
                    0,
                    -44,
                    50,
                    0,
                    -18,
                    110,
                    0,
                    20,
                    140
                );
                // Starts at the strap's own rear end. The next wire does the same in front, with
                // its z offsets mirrored: -8, 6 and 12 become 8, -6 and -12.
                smith.Wire(Brass, 3, 0, 20, -130, 0, 34, -138, 0, 40, -124, 0, 26, -118);
                smith.Wire(Brass, 3, 0, 20, 140, 0, 34, 148, 0, 40, 134, 0, 26, 128);
            },
            ["RangeCard"] = smith =>
            {
                smith.Plate(Cloth(0xE2D8BC), 2, 0, -60, -40, 60, -40, 60, 40, -60, 40);
                // Five lines, at -28, -16, -4, 8 and 20; being 3 thick on a card of 2, they stand
                // out 0.5 on both faces.
                for (var y = -28; y <= 20; y += 12)
                {
                    smith.Block(Cloth(0x33363B), new(0, y, -10), new(3, 2, 76), 0);
                    smith.Block(Cloth(0xA83A32), new(0, y, 44), new(3, 3, 14), 0);
                }

                smith.Block(Brass, new(0, 38, 0), new(5, 8, 40));
            },
            ["WireStock"] = smith =>
            {
                // One wire bent into a frame. Its ends, at y 20 and 0, both vanish into the rod
                // drawn next, which covers y -5 to 25.
                smith.Wire(Bright, 4, 0, 20, 0, 0, 20, -200, 0, -70, -204, 0, -70, -186, 0, 0, -60, 0, 0, 0);
                smith.Rod(Blued, 10, -6, 22, 15);
            },
            ["OakStock"] = smith => Stock(smith, Satin(0x9A6A38), Brass),
            ["PaddedStock"] = smith =>
            {
                Stock(smith, Polymer, Leather(0x5A341F));
                smith.Carved(Leather(0x5A341F), 44, -66, 44, -66, 22, -170, 20, -176, 46);
            },
            ["StubStock"] = smith =>
            {
                smith.Rod(Blued, 10, -40, 22, 15);
                smith.Carved(Polymer, 40, -36, 36, -36, -54, -64, -60, -64, 36);
            },
            ["BraceStock"] = smith =>
            {
                smith.Wire(Blued, 7, 0, 24, 10, 0, 26, -200);
                smith.Wire(Blued, 6, 0, 0, 10, 0, -66, -200);
                smith.Wire(Brass, 4, 0, 24, -110, 0, -36, -120);
                // Begins at -194, so the struts, which end at -200, are sunk 6 into the plate.
                smith.Carved(Polymer, 40, -194, 40, -194, -80, -218, -84, -218, 40);
            },
        };

    /// <summary>
    /// The length is where the muzzle lies, measured from the back of the collar, not how much is
    /// seen: with 170, the barrel runs from 24 to 170 and shows from 30. It must exceed 30, or the
    /// collar covers it all.
    /// </summary>
    private static void Barrel(Gunsmith smith, Paint paint, float length, float radius)
    {
        smith.Barrel(paint, 0, 24, length, radius);
        smith.Rod(Blued.Shaded(0.7f), 0, 0, 30, radius + 4);
        smith.Hoops(Blued.Shaded(0.4f), 4, 0, 4, 26, radius + 4.6f, 2);
    }

    /// <summary>
    /// Three rounds stand 24 apart. The height is the top of the case and the tip is added to it,
    /// so 62 and 20 give a round of 82. The case starts at 3, inside the rim that ends at 4, which
    /// leaves no gap.
    /// </summary>
    private static void Cartridges(Gunsmith smith, Paint cartridge, Paint bullet, float height, float tip)
    {
        for (var i = 0; i < 3; i++)
        {
            smith.Upright(cartridge, 24 * i, 0, 4, 9);
            smith.Upright(cartridge, 24 * i, 3, height, 8.2f);
            smith.Upright(bullet, 24 * i, height, height + tip, 6.6f, 1);
        }
    }

    private static void Stock(Gunsmith smith, Paint wood, Paint cap)
    {
        smith.Rod(Blued, 10, -6, 22, 15);
        smith.Carved(wood, 38, 0, 30, 0, -10, -70, -20, -150, -66, -206, -80, -206, 30, -90, 36);
        // Overlaps the wood by 4, from -202 to -206, and is 2 wider, so no seam opens between
        // them.
        smith.Carved(cap, 40, -202, 32, -202, -82, -216, -84, -216, 32);
    }
}
