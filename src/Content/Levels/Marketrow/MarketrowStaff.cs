using Content.Geometry;
using Content.Materials;
using Engine.Mathematics;

namespace Content.Levels;

/// <summary>The rooms that no customer sees. They are plain, and each has one thing that somebody left there.</summary>
internal static class MarketrowStaff
{
    public static void Draw(LevelBuilder level, PlanRoom room)
    {
        Light(level, room);
        Action<LevelBuilder, PlanRoom> dress = room.Id switch
        {
            "washroom" => Washroom,
            "stairhall" => StaffStair,
            "security" => CameraRoom,
            "passwest" => (_, _) => Signpost(level, room, -6.2f, "COUNTING", pointsWest: true),
            "passeast" => (_, _) => Signpost(level, room, 6.2f, "ARCHIVE", pointsWest: false),
            "archive" => Archive,
            "plant" => BoilerRoom,
            "kitchen" => Kitchen,
            "upper" => UpperHall,
            "exchange" => Exchange,
            _ => (_, _) => { },
        };
        dress(level, room);
    }

    private static void Light(LevelBuilder level, PlanRoom room)
    {
        var (area, height) = (room.Area, room.Height);
        if (room.Id is "security" or "plant" or "archive")
            return;

        foreach (var x in Paths.Spread(area.X, area.Max.X, Math.Max(1, (int)MathF.Round(area.Width / 4.4f))))
        foreach (var z in Paths.Spread(area.Y, area.Max.Y, Math.Max(1, (int)MathF.Round(area.Height / 4.4f))))
            using (level.Under(room, x, z))
                if (height > 5)
                    level.Pendant(2.6f, Palette.WarmLight, 9);
                else
                    level.CeilingBowl(2.6f);
    }

    private static void Washroom(LevelBuilder level, PlanRoom room)
    {
        using var hook = level.OnWall(room, Side.North, -11.4f, 1.75f);
        level.Use(Palette.Brass).Box(new(0, 0, -0.05f), new(0.4f, 0.05f, 0.08f), 0.01f);
        using var coat = level.At(0, -0.02f, -0.1f);
        level.Coat(0x8A6A44);
    }

    private static void StaffStair(LevelBuilder level, PlanRoom room)
    {
        var landing = room.Floor + 3.75f;
        level.Railing(new(-10.2f, room.Floor + 0.1f, 6.84f), new(-15.9f, landing, 6.84f));
        level.Railing(new(-15.86f, landing, 6.84f), new(-15.86f, landing, 11.4f));
        using (level.OnWall(room, Side.West, 8.8f, 4.7f))
            level.NightPanes(new Rect(-1.5f, 0, 3, 1.9f), 0x34507C, 5, 3, Palette.Walnut);
        using (level.In(room, -16.7f, 8.9f, yaw: 90))
            level.Bicycle(0x2C5A44);
        using (level.OnWall(room, Side.North, -10.4f, 1.7f))
            level.Notice(0.9f, Palette.Paper, Palette.Iron, "ROTA", "MON  BRAM", "TUE  BRAM", "WED  NOT BRAM");
        using (level.OnWall(room, Side.East, 8, 1.8f))
            level.Poster(2);
    }

    private static void CameraRoom(LevelBuilder level, PlanRoom room)
    {
        using (level.In(room, -15, 13.6f, yaw: 185))
            level.SwivelChair(Palette.Cloth);
        using (level.OnWall(room, Side.North, -13, 1.8f))
            level.Notice(1, Palette.Plain(0x1C2430), Palette.Plain(0xB8C8D8), "OPENS WITH PATIENCE", "FIVE LETTERS");
        using (level.Under(room, -13.4f, 15.4f))
            level.StripLight(0.6f, 0x9CC8F0, 0.6f);
    }

    private static void Signpost(LevelBuilder level, PlanRoom room, float x, string words, bool pointsWest)
    {
        using var sign = level.OnWall(room, Side.South, x, 2);
        level.Use(Palette.Plain(0x2E5068)).Text(words, 0.2f, 0.005f, Typeface.Sans, 0.2f);
        using var arrow = level.At(pointsWest ? 1.2f : -1.2f, 0.1f, -0.004f, roll: pointsWest ? 0 : 180);
        level.Flat(Outlines.Of(0, -0.04f, 0.3f, -0.04f, 0.3f, -0.12f, 0.5f, 0, 0.3f, 0.12f, 0.3f, 0.04f, 0, 0.04f));
    }

    private static void Archive(LevelBuilder level, PlanRoom room)
    {
        foreach (var x in (float[])[4.6f, 7.9f, 10.9f, 14.6f])
            using (level.Under(room, x, 23.4f))
                level.Pendant(0.6f, 0xFFE4C0, 5);
        using (level.In(room, 15.6f, 21.6f, 0.85f))
            level.DeskLamp(0.5f);
        foreach (var (i, z) in ((float[])[21, 23.4f, 25.8f]).Index())
            using (level.OnWall(room, Side.East, z))
                level.Bookcase(2.2f, 2.5f, 30 + i);
        using (level.In(room, 4.2f, 26.3f))
        {
            var pile = new Fit(
                1.4f,
                1,
                0.9f,
                new(Palette.Oak, Surface.Wood, Palette.Oak, Palette.Oak, Palette.Oak),
                new SeededRandom(5)
            );
            level.Stack(pile, new(0.6f, 0.42f, 0.6f), level.Carton);
            level.Solid(pile.Min, pile.Max, Surface.Wood);
        }
    }

    private static void BoilerRoom(LevelBuilder level, PlanRoom room)
    {
        foreach (var (x, z) in (List<(float, float)>)[(9.4f, 28.8f), (14.6f, 29), (14.6f, 35), (9, 34.4f)])
            using (level.Under(room, x, z))
                level.Pendant(0.4f, 0xFFB070, 9);
        foreach (var (z, radius) in (List<(float, float)>)[(29.2f, 0.14f), (29.6f, 0.1f), (34.6f, 0.12f)])
            level
                .Use(Palette.Plain(0x8A3A2C, 0.4f))
                .Cylinder(new(6.2f, room.Floor + 3, z), new(17.2f, room.Floor + 3, z), radius, 8);
        using (level.OnWall(room, Side.West, 33, 1.8f))
            level.Notice(1, Palette.Plain(0xE0B040), Palette.Rubber, "HOT", "ALL OF IT");
    }

    private static void Kitchen(LevelBuilder level, PlanRoom room)
    {
        using (level.In(room, -13.4f, 14.2f, 0.85f))
        {
            level.Use(Palette.Plain(0xF0D8D0, 0.5f)).Cylinder(default, new(0, 0.12f, 0), 0.16f, 16, 0.02f);
            level.Use(Palette.Plain(0xC84A5A, 0.4f)).Torus(new(0, 0.12f, 0), 0.13f, 0.015f, 16, 5);
            level.Use(Palette.Glow(0xFFD080, 6)).Sphere(new(0, 0.2f, 0), 0.012f, 6);
        }

        foreach (var (x, z, yaw) in (List<(float, float, float)>)[(-14, 13.1f, 175), (-12.9f, 15.3f, 10)])
            using (level.In(room, x, z, yaw: yaw))
                level.SwivelChair(Palette.Cloth.Tinted(0x6A5A4A));
        using (level.OnWall(room, Side.East, 14.4f, 1.7f))
            level.Notice(1.1f, Palette.Paper, Palette.Iron, "YOUR MOTHER", "DOES NOT WORK HERE", "YOUR CUPS DO");
    }

    private static void UpperHall(LevelBuilder level, PlanRoom room)
    {
        foreach (var (i, x) in ((float[])[-13.6f, -6, 5, 8.8f, 15]).Index())
            using (level.OnWall(room, Side.North, x, 1.8f))
                level.Painting(1.1f, 0.8f, i);
        using (level.In(room, 0, 18.3f))
            level.Rug(1.1f, 1.6f);
    }

    private static void Exchange(LevelBuilder level, PlanRoom room)
    {
        using (level.In(room, 15.2f, 21.4f, 0.85f))
            level.Telephone();
        using (level.OnWall(room, Side.East, 24, 1.8f))
            level.Notice(1.1f, Palette.Plain(0x1C2430), Palette.Plain(0xB8C8D8), "LINE 4", "LISTENS");
    }
}
