/*
 * Places the fixed fittings of a cinema hall and of the room behind its screen wall, at
 * coordinates written out for this one plan. Draw and Backstage are the entries and do not depend
 * on each other; Draw calls Pilaster and Screen, Backstage calls Ropes. Each helper works from the
 * foot of a wall with -z pointing into the room, so its caller first moves and turns the builder
 * within a using scope. The OrionHouse passed in supplies the neon, the velvet and the name.
 */
using Content.Geometry;
using Content.Materials;
using Engine.Mathematics;

namespace Content.Levels;

/// <summary>A hall with its house lights up and the last title still on the screen, and the room behind its stage.</summary>
internal static class OrionHall
{
    private const float Height = 7;
    /// <summary>
    /// The hall runs along x with this z as its middle line; with HalfWidth, its side walls come to
    /// z = -9 and z = 4.
    /// </summary>
    private const float Axis = -2.5f;
    private const float HalfWidth = 6.5f;
    private const float Stage = 0.9f;

    public static void Draw(LevelBuilder level, OrionHouse house, RoomStyle style)
    {
        foreach (var x in (float[])[-20.5f, -14.2f])
            using (level.At(x, Height, Axis))
                level.Chandelier(0.7f, 0.7f, 17);
        foreach (var z in (float[])[-4.4f, 4.4f])
            using (level.At(-11, Height, Axis + z))
                level.CeilingBowl(7, drop: 1.2f);
        foreach (var x in (float[])[-24, -17.6f, -12.6f, -9.6f])
        {
            // The top meets the ceiling at 7 and the underside is at 6.6, where the pilasters
            // below both ends stop.
            level.Use(Palette.Plaster).Box(new(x, Height - 0.2f, Axis), new(0.6f, 0.4f, 2 * HalfWidth), 0.05f);
            // Side -1 gives z = -9 and yaw 180, side 1 gives z = 4 and yaw 0, so both pilasters
            // face the middle.
            foreach (var side in (int[])[-1, 1])
                using (level.At(x, 0, Axis + side * HalfWidth, yaw: 90 - 90 * side))
                    Pilaster(level, house);
        }

        using (level.At(-28, 0, Axis, yaw: -90))
            Screen(level, house, style);
        using (level.At(-19, 2.75f, -9, yaw: 180))
            level.Notice(0.8f, Palette.Glow(0x1E8A50, 1.5f), Palette.Glow(0xE8FFF0, 2), "EXIT");
        // Holds to the end of the method, so x below runs along this wall; anything placed in the
        // hall's own space has to come before it.
        using var backWall = level.At(-8.6f, 0, Axis, yaw: 90);
        foreach (var x in (float[])[-4.1f, 3.9f])
            using (level.At(x, 3.1f, 0))
                level.Notice(1.2f, Palette.Iron, Palette.Glow(0xFFD890, 3), "FOYER");
        using (level.At(0, 4.2f, -0.02f))
            level.Use(Palette.Brass).Sunrise(2);
    }

    public static void Backstage(LevelBuilder level, OrionHouse house)
    {
        foreach (var z in Paths.Spread(-9, 9, 4))
        {
            foreach (var x in (float[])[-33.4f, -30])
                using (level.At(x, 5, z))
                    level.Pendant(1.1f, 0xFFE4C4, 6);
            // Reaches from x = -35 to -28.6, with its top at 5, the height the pendants are placed
            // at.
            level.Use(Palette.Iron).Box(new(-31.8f, 4.85f, z + 1), new(6.4f, 0.3f, 0.16f));
        }

        using (level.At(-28.6f, 3.3f, -2.3f, yaw: 90))
            house.Sign(level, house.Name, 0.4f);
        using (level.At(-28.6f, 0, -2.3f, yaw: 90))
            Ropes(level);
        // The roll repeats -1, 0, 1, so neighbours never share a tilt.
        foreach (var (i, z) in Paths.Spread(-7, 7, 6).Index())
            using (level.At(-35, 2.4f, z, yaw: -90, roll: i % 3 - 1))
                level.Poster(i);
        foreach (var (z, yaw) in (List<(float, float)>)[(9, 0), (-9, 180)])
            using (level.At(-33, 2.75f, z, yaw))
                level.Notice(0.8f, Palette.Glow(0x1E8A50, 1.5f), Palette.Glow(0xE8FFF0, 2), "EXIT");
    }

    private static void Pilaster(LevelBuilder level, OrionHouse house)
    {
        level.Use(Palette.Travertine).Reeds(new Rect(-0.35f, 0, 0.7f, Height - 0.4f), 4, 0.08f);
        foreach (var side in level.BothSides())
            level.Use(Palette.Glow(house.Neon, 2.5f)).Box(new(0.4f, 4.9f, -0.02f), new(0.035f, 2.8f, 0.04f));
        // The move is outside the scaling, so 2.9 and 0.08 stay in metres while the sconce grows.
        using (level.At(0, 2.9f, -0.08f))
        using (level.Scaled(1.3f))
            level.Sconce(2.4f);
    }

    private static void Screen(LevelBuilder level, OrionHouse house, RoomStyle style)
    {
        // Backing, picture and words lie at -0.06, -0.065 and -0.075, each a little nearer the
        // seats, or the one behind would hide it.
        level.Use(Palette.Rubber).Box(new(0, 4.3f, -0.03f), new(6.6f, 3.6f, 0.06f));
        level.Use(Palette.Glow(0xB8C4D4, 1)).Picture(new(0, 4.3f, -0.065f), new(6.3f, 3.3f));
        using (level.At(0, 4, -0.075f))
            level.Use(Palette.Glow(0x202838, 1)).Text("The End", 0.62f, typeface: Typeface.Italic, spacing: 0.02f);
        level.Light(new(0, 4.2f, -1), 0xC8D8F8, 6, range: 14, radius: 0.8f, towards: new(0, -0.4f, -1), cone: 175);
        // Hangs from the ceiling down to 5.9 across the whole hall; the fixed seed starts its
        // variety from the same point on every build.
        using (level.At(0, Height - 1.1f, -2.1f))
            level.Drape(new Fit(2 * HalfWidth, 1.1f, 0.3f, style, new SeededRandom(1)), house.Velvet);
        level.Use(Palette.Brass).Box(new(0, Height - 1.1f, -2.1f), new(2 * HalfWidth, 0.09f, 0.32f), 0.02f);
        foreach (var side in level.BothSides())
        {
            level.Light(
                new(3.2f, Stage + 0.4f, -3.2f),
                Palette.WarmLight,
                4,
                range: 8,
                towards: new(0.2f, 1, 0.7f),
                cone: 130
            );
            // Position plus direction gives (0, 1.6, -3.3), so the beams from both sides cross on
            // the middle line above the row of bulbs.
            level.Light(
                new(1.5f, 3.4f, -6.5f),
                Palette.WarmLight,
                7,
                range: 8,
                towards: new(-1.5f, -1.8f, 3.2f),
                cone: 60
            );
            foreach (var x in Paths.Spread(1.3f, 3.7f, 5))
                level.Use(Palette.Glow(0xFFD090, 6)).Sphere(new(x, Stage, -3.3f), 0.05f, 6);
            using (level.At(4.9f, Stage + 2.7f, 0))
                level.Sconce(1.2f);
        }
    }

    private static void Ropes(LevelBuilder level)
    {
        level.Use(Palette.Oak).Box(new(0, 1.1f, -0.08f), new(5, 0.12f, 0.16f), 0.015f);
        foreach (var (i, x) in Paths.Spread(-2.4f, 2.4f, 12).Index())
        {
            level.Use(Palette.Plain(0xB8A078)).Tube([new(x, 0.8f, -0.12f), new(x, 5, -0.12f)], 0.014f, 4, caps: false);
            // Picks ropes 0, 3, 6 and 9; as these are even and odd in turn, their bundles sit at
            // 1.8, 2.3, 1.8 and 2.3.
            if (i % 3 == 0)
                level
                    .Use(Palette.Cloth.Tinted(0x9A8860))
                    .Ellipsoid(new(x, 1.8f + i % 2 * 0.5f, -0.13f), new(0.12f, 0.22f, 0.11f), 7);
        }
    }
}
