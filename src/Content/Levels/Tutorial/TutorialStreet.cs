/*
 * Builds the street as it is seen from the shop, and the outside of the shop's own house. Draw
 * goes from the road to the house, the shop's front and the neighbours, with a level of detail set
 * around several of the parts, and ends with skyline and rain. The house fronts lie on z 0 and the
 * street runs along x, with z falling towards the far side. The level's current paint is shared
 * state: a shape drawn without Use takes the paint set last.
 */
using Content.Geometry;
using Content.Materials;
using Engine.Mathematics;

namespace Content.Levels;

/// <summary>Tallow Street, closed at both ends, and the shop's front.</summary>
internal static class TutorialStreet
{
    /// <summary>
    /// West and East bound the stretch between the road blocks; WestEnd and EastEnd show how far
    /// the street is built beyond them. The kerbs and the far houses are z values, so they are
    /// negative and their widths need a change of sign.
    /// </summary>
    private const float West = -6;
    private const float East = 24;
    private const float NearKerb = -2.5f;
    private const float FarKerb = -9.3f;
    private const float FarHouses = -12;
    private const float WestEnd = -34;
    private const float EastEnd = 54;

    private static Paint Woodwork => Palette.Plain(0x1C4034, 0.35f);

    public static void Draw(LevelBuilder level)
    {
        Road(level);
        House(level);
        using (level.Detailed(1.8f))
            ShopFront(level);
        using (level.Detailed(0.3f))
            Neighbours(level);
        level.Skyline(168, 372);
        level.Rain(new Bounds(new(West - 4, 0, FarHouses + 1.4f), new(East + 4, 9, -0.8f)));
    }

    private static void Road(LevelBuilder level)
    {
        using (level.Detailed(0.6f))
        {
            // Lays asphalt only beyond the road blocks, from -34 to -6 and from 24 to 54.
            foreach (var (from, to) in (List<(float, float)>)[(WestEnd, West), (East, EastEnd)])
                level.Floor(Rect.Between(new(from, FarKerb), new(to, NearKerb)), 0, Palette.Asphalt, Surface.Concrete);
            // Turned half round, so x is mirrored: the run from -54 to 34 here covers 54 down to
            // -34 in the level. The depth is -9.3 + 12 = 2.7, from the kerb to the houses.
            using (level.At(0, 0, FarKerb, yaw: 180))
                level.Pavement(-EastEnd, -WestEnd, FarKerb - FarHouses);
        }

        using (level.At(0, 0, NearKerb))
            level.Pavement(WestEnd, EastEnd, -NearKerb);
        foreach (var x in Paths.Spread(WestEnd, EastEnd, 18))
            level.RoadPaint(new Rect(x - 1.1f, -6.2f, 2.2f, 0.13f));
        using (level.At(-1.4f, 0, -4.6f))
            level.Manhole();
        // Set at z -6 and 12 long, so each closes the street from house to house.
        foreach (var (x, yaw) in (List<(float, float)>)[(West, -90), (East, 90)])
            using (level.At(x, 0, FarHouses / 2, yaw))
                level.RoadBlock(-FarHouses);

        // Holds to the end of the method and lifts what follows by the height of the kerb; things
        // on the roadway have to be placed above it.
        using var onPavement = level.At(0, StreetFurniture.KerbHeight, 0);
        foreach (
            var (x, z) in (List<(float, float)>)
                [(-18, -2), (-3.6f, -2), (12, -2), (30, -2), (7.5f, -9.8f), (20, -9.8f), (-9, -9.8f)]
        )
            using (level.At(x, 0, z))
                level.StreetLamp();
        using (level.At(9.6f, 0, -2))
            level.Hydrant();
        using (level.At(-1.6f, 0, -0.45f))
            level.LitterBin();
    }

    private static void House(LevelBuilder level)
    {
        level.UpperWindows(West, East, TutorialDressing.EavesHeight);
        // Sets the paint that both mouldings in the loop below are drawn with.
        level.Use(Palette.Limestone.Shaded(0.7f));
        foreach (var (y, size) in (List<(float, float)>)[(4.45f, 0.22f), (TutorialDressing.EavesHeight - 0.6f, 0.65f)])
            level.Moulding(Profiles.Cornice(size), [new(West, y, 0), new(East, y, 0)], new(0, 1, 0));
        foreach (var x in (float[])[-5.7f, 11, 18.4f])
            using (level.At(x, 0, 0))
                level.Downpipe(TutorialDressing.EavesHeight - 0.6f);
        // The place also picks the poster: adding 6 and cutting off the fraction gives 1, 2, 18
        // and 19, so no two are alike.
        foreach (var x in (float[])[-4.4f, -3.2f, 12.4f, 13.6f])
            using (level.At(x, 2, 0))
                level.Poster((int)(x + 6));
        using (level.At(21.2f, 0, 0))
            level.PlankGate(3.2f, 3.1f, 0x4A5A6A);
        using (level.At(16.2f, 3.3f, 0))
            level.YardLamp(Palette.WarmLight, 3);
        using (level.At(17.35f, 1.8f, 0))
            level.Notice(0.6f, Palette.Brass, Palette.Rubber, "ORLO", "PRIVATE");
    }

    private static void ShopFront(LevelBuilder level)
    {
        var front = level.PanelAt(Rect.Between(new(-0.3f, 0), new(10.3f, 3.4f)));
        front.Draw(level.Use(Woodwork), -0.02f);
        using (level.At(0, 0, -0.02f))
            level.Fields(new Rect(4.3f, 0.25f, 4.2f, 0.75f), 1);
        // The posts at both ends and between door and window. Each is 3.35 high, just where the
        // board for the name begins, and carries its lantern on its front face at z -0.16.
        foreach (var x in (float[])[-0.1f, 3.55f, 10.1f])
        {
            using var _ = level.At(x, 0, 0);
            level.Use(Woodwork).SolidBlock(new(-0.22f, 0, -0.16f), new(0.22f, 3.35f, 0), Surface.Wood, 0.02f);
            level.Use(Palette.Brass).Box(new(0, 3.26f, -0.09f), new(0.5f, 0.07f, 0.22f), 0.01f);
            using (level.At(0, 2.35f, -0.16f))
                Lantern(level);
        }

        level.Use(Woodwork.Shaded(0.7f)).Block(new(-0.4f, 3.35f, -0.24f), new(10.4f, 4.3f, 0), 0.02f);
        level.Use(Woodwork).Block(new(-0.5f, 4.3f, -0.42f), new(10.5f, 4.44f, 0), 0.03f);
        // The board's face is at z -0.24, so the letters start 0.005 in front of it and do not
        // sink in.
        using (level.At(5, 3.57f, -0.245f))
        {
            level.Use(Palette.Glow(0xFFC870, 2.4f)).Text("LANTERN LOANS", 0.52f, 0.03f, spacing: 0.3f);
            level.Use(Palette.Brass).Frame(new Rect(-5.2f, -0.1f, 10.4f, 0.72f), 0.04f);
        }

        using (level.At(9.2f, 2, -0.02f))
            level.Notice(
                1.1f,
                Palette.Plain(0x14241E),
                Palette.Plain(0xE8C880),
                "MONEY LENT",
                "ON WATCHES",
                "RINGS & PLATE",
                "INSTRUMENTS",
                "WIRELESS SETS"
            );
        using (level.At(2, 2.98f, -0.035f))
            level.Use(Palette.Glow(0xFF6A8A, 5)).Text("Open Late", 0.2f, typeface: Typeface.Italic, spacing: 0.03f);
        level.Light(new(2, 3, -0.7f), 0xFF7A90, 0.7f, range: 5, halo: 0.6f);
        // Light falling out of the window, centred on it at x 6.4 and aimed down into the street.
        level.Light(
            new(6.4f, 2.4f, -0.4f),
            Palette.WarmLight,
            5,
            range: 10,
            radius: 0.4f,
            towards: new(0, -0.6f, -1),
            cone: 160
        );
        using (level.At(-1.3f, 4.3f, 0))
            BrassBalls(level);
    }

    private static void Lantern(LevelBuilder level)
    {
        // Covers the whole lantern, iron and glass, until the method returns, so its parts throw
        // no shadows in the light that hangs close by.
        using var body = level.Shadowless();
        level.Use(Palette.Iron).Tube([new(0, -0.2f, 0), new(0, -0.15f, -0.2f), new(0, 0, -0.22f)], 0.015f, 4);
        using var _ = level.At(0, 0, -0.22f);
        level.Lathe(Outlines.Of(0, 0.32f, 0.17f, 0.32f, 0.04f, 0.44f, 0, 0.55f), 6, faceted: true);
        // Around turns the level for each rib, so one rib is described and rib itself is not read.
        // From 0.075 to 0.135 it keeps 0.005 outside the glass, and six of them fit its six sides.
        foreach (var rib in level.Around(6))
            level.Beam(new(0.075f, 0, 0), new(0.135f, 0.32f, 0), new(0.014f));
        level.Use(Palette.Glow(0xFFB860, 4)).Lathe(Outlines.Of(0, 0, 0.07f, 0, 0.13f, 0.32f), 6, faceted: true);
        level.Light(new(0, 0.15f, -0.3f), 0xFFBC78, 2.2f, range: 9, halo: 0.7f);
    }

    /// <summary>The pawnbroker's sign, hung so that it reads from across the street.</summary>
    private static void BrassBalls(LevelBuilder level)
    {
        level.Use(Palette.Iron).Tube([default, new(0, 0, -1.5f)], 0.035f);
        // Still in the iron set above, like the crossbar after it. In the loop iron has to be set
        // again, since the ball before has left its own metal as the current paint.
        level.Tube([new(0, 0.6f, 0), new(0, 0, -1.4f)], 0.018f);
        level.Tube([new(-0.42f, 0, -1.4f), new(0.42f, 0, -1.4f)], 0.03f);
        // The middle ball hangs 0.53 lower than the outer ones, which puts its centre about 0.65
        // from theirs; with a radius of 0.27 they do not touch.
        foreach (var (x, drop) in (List<(float, float)>)[(-0.38f, 0.55f), (0, 1.08f), (0.38f, 0.55f)])
        {
            level.Use(Palette.Iron).Tube([new(x, 0, -1.4f), new(x, -drop, -1.4f)], 0.014f, 4);
            level.Use(Palette.Metal(0xF0B850, 0.28f)).Sphere(new(x, -drop, -1.4f), 0.27f, 16);
        }

        // Shines from the street side, below the balls, up and back at them.
        level.Light(new(0.4f, -1.6f, -3), 0xFFD8A0, 14, range: 7, towards: new(-0.25f, 0.55f, 1), cone: 70);
    }

    private static void Neighbours(LevelBuilder level)
    {
        var (red, brown, grey) = (
            Palette.Brick.Tinted(0x845048),
            Palette.Brick.Tinted(0x7A6A5C),
            Palette.Ashlar.Tinted(0x8A8C90)
        );
        // The widths have to fill the gap exactly: 15 + 13 = 28 from -34 to -6, and 13 + 17 = 30
        // from 24 to 54. A null stands for a house without a shop.
        level.Terrace(WestEnd, [(15, 3, brown, null), (13, 4, grey, new("Laundry", 0x70B8FF, 0x28385A))], seed: 31);
        level.Terrace(East, [(13, 4, brown, new("Noodles", 0xFF7040, 0x7A2630)), (17, 3, red, null)], seed: 35);
        using (level.At(25.4f, 5.2f, 0))
            level.BladeSign("ROOMS", 0x50A0FF);
        // Mirrored like the far pavement, so the row starts at -EastEnd. Its five widths add up to
        // 88, which is the whole street from 54 to -34.
        using (level.At(0, 0, FarHouses, yaw: 180))
            level.Terrace(
                -EastEnd,
                [
                    (28, 3, grey, null),
                    (14, 2, red, new("The Wick", 0xFFB050, 0x1E4A3C)),
                    (16, 3, brown, null),
                    (13, 2, grey, new("Barber", 0xFF4A78, 0x28385A)),
                    (17, 3, red, null),
                ],
                seed: 41
            );
        // A house 12 wide across each end, so that the view along the street is closed.
        foreach (var (x, yaw) in (List<(float, float)>)[(WestEnd, -90), (EastEnd, 90)])
            using (level.At(x, 0, FarHouses / 2, yaw))
                level.House(-FarHouses, 6, 3, brown, (int)x);
    }
}
