using Content.Geometry;
using Content.Levels;
using Content.Materials;
using Engine.Mathematics;
using Engine.Scenes;
using Legacy.Arcade;

namespace Gallery.Arcade;

/// <summary>The arcade's rooms as they look at night: dark carpet under neon, with a workshop behind it.</summary>
internal static class ArcadeHouse
{
    private const uint Pink = 0xFF3C9C;
    private const uint Cyan = 0x38D8FF;

    private static readonly RoomStyle Plush = new(
        Palette.Rug,
        Surface.Carpet,
        Palette.Plain(0x5A4A8C),
        Palette.Plain(0x242034),
        Palette.Plain(0x6A4A9C, 0.3f)
    )
    {
        Dado = Palette.Plain(0x3A3264, 0.4f),
    };

    public static readonly RoomStyle Bare = new(
        Palette.Concrete,
        Surface.Concrete,
        Palette.Brick,
        Palette.Concrete,
        Palette.DarkSteel
    );

    private static readonly RoomStyle Counting = new(
        Palette.Parquet,
        Surface.Wood,
        Palette.BluePlaster,
        Palette.Plaster,
        Palette.Walnut
    )
    {
        Dado = Palette.Walnut,
        IsPanelled = true,
    };

    public static SceneObject Bake()
    {
        var level = new LevelBuilder("Arcade");
        var doorways = ArcadePlan.Doorways.ToDictionary(doorway => doorway, doorway => level.Open(OpeningOf(doorway)));
        level.Place("PlayerStart", ArcadePlan.Start, yaw: 90);

        Enclose(level, ArcadePlan.Foyer, Plush);
        level.Doorway(doorways[ArcadePlan.Entrance], Palette.Brass);
        Foyer(level);

        Enclose(level, ArcadePlan.Hall, Plush);
        level.Doorway(doorways[ArcadePlan.HallDoor], Palette.Brass);
        Hall(level);

        Enclose(level, ArcadePlan.Office, Counting);
        level.Doorway(doorways[ArcadePlan.OfficeDoor], Palette.Walnut);
        Office(level);

        Enclose(level, ArcadePlan.Workshop, Bare);
        level.Doorway(doorways[ArcadePlan.WorkshopDoor], Palette.DarkSteel);
        Workshop(level);

        Roof(level);
        Street(level);
        return level.Bake();
    }

    private static Opening OpeningOf(ArcadeDoorway doorway)
    {
        var size = doorway.Bounds.Size;
        return new Opening(
            doorway.Bounds,
            size.Y < 1 ? Vector3.UnitY
                : size.X < size.Z ? Vector3.UnitX
                : Vector3.UnitZ
        );
    }

    private static void Enclose(LevelBuilder level, ArcadeRoom room, RoomStyle style) =>
        level.Room(room.Name, room.Bounds, style);

    private static void Foyer(LevelBuilder level)
    {
        foreach (var z in (float[])[3.5f, 10, 16.5f])
            using (level.At(3.7f, 4, z))
                level.CeilingBowl(13);
        using (level.At(7.4f, 3.2f, 10, yaw: 90))
            Neon(level, "GAMES", 0.5f, Pink);
        using (level.At(3.7f, 0, 20))
            level.Sofa(3, Palette.Velvet);
    }

    private static void Hall(LevelBuilder level)
    {
        // Tubes of two colours run the length of the ceiling.
        foreach (var (i, x) in Paths.Spread(9.5f, 20, 4).Index())
        {
            var color = i % 2 == 0 ? Pink : Cyan;
            foreach (var z in Paths.Spread(2.5f, 17.5f, 4))
            {
                using var body = level.Shadowless();
                level.Use(Palette.Glow(color, 5)).Tube([new(x, 3.9f, z - 1.6f), new(x, 3.9f, z + 1.6f)], 0.03f);
                level.Light(new(x, 3.7f, z), color, 5, range: 9, radius: 0.4f);
            }
        }

        foreach (var z in (float[])[5, 10, 15])
            using (level.At(14.7f, 4, z))
                level.Pendant(0.9f, Palette.WarmLight, 9);
        using (level.At(14.7f, 3, 20))
            Neon(level, "PLAYGROUND", 0.55f, Cyan);
    }

    private static void Office(LevelBuilder level)
    {
        using (level.At(26, 4, 3.7f))
            level.CeilingBowl(7);
        using (level.At(26.5f, 0, 5.2f))
            level.Desk();
    }

    private static void Workshop(LevelBuilder level)
    {
        foreach (var z in (float[])[10.5f, 14, 17.5f])
            using (level.At(25, 3.9f, z))
                level.StripLight(2, 0xF4F0E0, 12);
        var (foot, width, run) = ArcadePlan.Stairs;
        using (level.At(foot.X, foot.Y, foot.Z))
            level.Stairs(width, ArcadePlan.Roof.Bounds.Min.Y, run, Palette.DarkSteel, Surface.Metal);
    }

    private static void Roof(LevelBuilder level)
    {
        var inside = ArcadePlan.Roof.Bounds;
        level.Begin(ArcadePlan.Roof.Name, inside.Expanded(0.3f) with { Min = inside.Min });
        level.Floor(
            Rect.Between(new(inside.Min.X - 0.3f, inside.Min.Z - 0.3f), new(inside.Max.X + 0.3f, inside.Max.Z + 0.3f)),
            inside.Min.Y,
            Palette.Asphalt,
            Surface.Concrete
        );
        var (low, high) = (inside.Min, inside.Max with { Y = inside.Min.Y + 1 });
        level.Use(Palette.Brick);
        level.SolidBlock(low - new Vector3(0.3f, 0, 0.3f), new(low.X, high.Y, high.Z + 0.3f), Surface.Concrete);
        level.SolidBlock(new(high.X, low.Y, low.Z - 0.3f), high + new Vector3(0.3f, 0, 0.3f), Surface.Concrete);
        level.SolidBlock(new(low.X, low.Y, low.Z - 0.3f), new(high.X, high.Y, low.Z), Surface.Concrete);
        level.SolidBlock(new(low.X, low.Y, high.Z), high + new Vector3(0, 0, 0.3f), Surface.Concrete);
        using (level.At(23.2f, inside.Min.Y, 18.6f))
            level.YardLamp(0xFFD0A0, 9);
    }

    private static void Street(LevelBuilder level)
    {
        level.Begin("Street", new Bounds(new(-14, 0, -6), new(-0.6f, 12, 26)));
        level.Floor(Rect.Between(new(-14, -6), new(-0.6f, 26)), 0, Palette.Asphalt, Surface.Concrete);
        using (level.At(-0.6f, 0, 10, yaw: 90))
        {
            level.FinishedWall(32, 6, Bare);
            using (level.At(0, 3.2f, 0))
                Neon(level, "OLD ARCADE", 0.7f, Pink);
        }

        using (level.At(-6, 0, 3))
            level.Van(0x2A4C58, "NIGHT OWL", "Repairs");
        foreach (var z in (float[])[0, 18])
            using (level.At(-3.4f, 0, z, yaw: 90))
                level.StreetLamp();
    }

    /// <summary>Words in a tube's light, upwards of the origin on a wall at z = 0.</summary>
    private static void Neon(LevelBuilder level, string words, float height, uint color)
    {
        using var body = level.Shadowless();
        using (level.At(0, 0, -0.05f))
            level.Use(Palette.Glow(color, 6)).Text(words, height, typeface: Typeface.Sans, spacing: 0.15f);
        level.Light(new(0, height / 2, -0.8f), color, height * 8, range: 8, radius: 0.4f, halo: height * 2);
    }
}
