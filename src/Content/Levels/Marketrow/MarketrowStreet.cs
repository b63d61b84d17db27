/*
 * Draws what lies outside the bank: road and pavements, the bank's front, the neighbouring houses,
 * the two side lanes, skyline and rain. Draw is the way in and calls Road and Neighbours, while
 * HolesOf fetches the front's windows from the level's plan, so that the facade follows the plan.
 * The constants fix one layout for all of them, with the bank's side at z = 0 and the road towards
 * negative z. Placements opened with using hold only for their own block, and each later position
 * counts from the one that is open.
 */
using Content.Geometry;
using Content.Materials;
using Engine.Mathematics;

namespace Content.Levels;

/// <summary>The street, drawn as one piece with both of its corners, so that a look at the bank costs few calls.</summary>
internal static class MarketrowStreet
{
    /// <summary>
    /// From here to FarKerb the road is 9.2 wide, and the far pavement takes another 3.4 up to
    /// FarHouses.
    /// </summary>
    private const float NearKerb = -3.4f;
    private const float FarKerb = -12.6f;
    private const float FarHouses = -16;
    /// <summary>
    /// The side lanes lie between Corner and End, 8 wide, and are closed off at StreetEnd.
    /// </summary>
    private const float Corner = 32;
    private const float End = 40;
    private const float StreetEnd = 12;

    public static void Draw(LevelBuilder level, PlanRoom room)
    {
        Road(level);
        // The prefix "front w" leaves out the opening called "front", which is passed on its own
        // just before.
        BankFront.Draw(
            level,
            Marketrow.Plan.Opening("front").Hole,
            HolesOf(static each => each.Id.StartsWith("front w")),
            HolesOf(static each => each.Id.StartsWith("study w")),
            HolesOf(static each => each.Kind == OpeningKind.Sash),
            wingEnd: 17.8f
        );
        // The detail setting ends with this statement, so skyline and rain are drawn without it.
        using (level.Detailed(0.4f))
            Neighbours(level);
        level.Skyline(0, 360);
        level.Rain(new Bounds(new(-Corner, 0, FarHouses + 1.4f), new(Corner, 9, -3.2f)));
    }

    /// <summary>
    /// Keeps the plan's order and gives an empty array when no opening fits.
    /// </summary>
    private static Opening[] HolesOf(Func<PlanOpening, bool> counts) =>
        [.. Marketrow.Plan.Openings.Where(counts).Select(each => each.Hole)];

    private static void Road(LevelBuilder level)
    {
        level.Use(Palette.Limestone.Shaded(0.75f));
        // The sign in way points from the road to the pavement, so one line serves both kerbs: the
        // near one spans z from -3.41 to -3.15, the far one from -12.59 to -12.85. Their tops
        // stand 0.002 above the pavement's 0.15, which keeps the two surfaces out of one plane.
        foreach (var (kerb, way, end) in (List<(float, float, float)>)[(NearKerb, 1, Corner), (FarKerb, -1, End)])
            level.Block(new(-end, 0, kerb - 0.01f * way), new(end, 0.152f, kerb + 0.25f * way), 0.01f);
        foreach (var _ in level.BothSides())
            level.Block(new(Corner - 0.25f, 0, NearKerb), new(Corner + 0.01f, 0.152f, 0), 0.01f);
        foreach (var x in Paths.Spread(-Corner, Corner, 13))
            level.RoadPaint(new Rect(x - 1.3f, -8.1f, 2.6f, 0.14f));
        using (level.At(1.5f, 0, -7))
            level.Manhole();

        // Holds until the method ends, so a height of 0 below means the top of the pavement.
        // Whatever belongs on the road itself has to be drawn before this line.
        using var onPavement = level.At(0, 0.15f, 0);
        foreach (
            var (x, z) in (List<(float, float)>)
                [
                    (-26, -2.8f),
                    (-13.4f, -2.8f),
                    (13.4f, -2.8f),
                    (26, -2.8f),
                    (-18, -13.2f),
                    (-6.4f, -13.2f),
                    (6.4f, -13.2f),
                    (18, -13.2f),
                ]
        )
            using (level.At(x, 0, z))
                level.StreetLamp();
        foreach (var x in (float[])[-4.2f, -2.6f, 2.6f, 4.2f])
            using (level.At(x, 0, -2.9f))
                level.Bollard();
        using (level.At(11, 0, -2.9f))
            level.Hydrant();
        using (level.At(-11, 0, -2.7f))
            level.LitterBin();
    }

    private static void Neighbours(LevelBuilder level)
    {
        var (red, brown, grey) = (
            Palette.Brick.Tinted(0x8A5448),
            Palette.Brick.Tinted(0x7A6A5C),
            Palette.Ashlar.Tinted(0x8A8C90)
        );
        // The seed comes from the start, cut to a whole number: 5 - 32 = -27 on the left and 5 +
        // 21 = 26 on the right.
        foreach (
            var (from, width, shop) in (List<(float, float, ShopFront)>)
                [
                    (-Corner, 8.6f, new("Tailor", 0x70B8FF, 0x28385A)),
                    (21.8f, 10.2f, new("Café Marlowe", 0xFFB050, 0x1E4A3C)),
                ]
        )
            level.Terrace(from, [(width, 3, from < 0 ? brown : red, shop)], seed: 5 + (int)from);

        // The houses end a little before the lanes' own walls.
        foreach (var x in (float[])[-23.31f, 21.71f])
            level.Use(Palette.Limestone.Shaded(0.7f)).Box(new(x, 7, 0), new(0.26f, 14, 0.16f), 0.02f);

        using (level.At(0, 0, FarHouses, yaw: 180))
        {
            // Under the half turn this row starts at x = 40 in the street and runs towards -40.
            // The widths add up to 80, twice End, so a wider house needs a narrower one elsewhere.
            level.Terrace(
                -End,
                [
                    (17, 4, red, null),
                    (13, 3, brown, new("Noodles", 0xFF7040, 0x7A2630)),
                    (20, 3, grey, new("Kino Orion", 0xFFB040, 0x7A4A1E)),
                    (13, 4, red, null),
                    (17, 3, brown, null),
                ],
                seed: 11
            );
            // The half turn applies here as well: -11.6 comes out at x = 11.6 in the street.
            using (level.At(-11.6f, 5.4f, 0))
                level.BladeSign("HOTEL", 0xFF4A78);
        }

        // Positions are written for one side only, and side goes into the seeds so that the two
        // lanes do not share them.
        foreach (var side in level.BothSides())
        {
            using (level.At(End, 0, -2, yaw: 90))
                level.Terrace(-30, [(14, 3, grey, null), (16, 4, brown, null), (18, 3, red, null)], seed: 21 + side);
            using (level.At((Corner + End) / 2, 0, StreetEnd))
                level.RoadBlock(End - Corner);
            using (level.At(Corner + 0.6f, 0, 6))
                level.StreetLamp();
            using (level.At(Corner, 0, 20, yaw: -90))
                level.House(20, 6, 3, grey, 51 + side);
            level.Floor(Rect.Between(new(Corner, StreetEnd), new(End, 30)), 0, Palette.Asphalt, Surface.Concrete);
            level.Floor(
                Rect.Between(new(Corner, FarHouses), new(End, FarKerb)),
                0.15f,
                Palette.Paving,
                Surface.Concrete
            );
            // At 16 wide, the house is twice as wide as the lane it closes, which leaves no gap at
            // its edges.
            using (level.At((Corner + End) / 2, 0, 30))
                level.House(End - Corner + 8, 8, 3, brown, 31 + side);
        }
    }
}
