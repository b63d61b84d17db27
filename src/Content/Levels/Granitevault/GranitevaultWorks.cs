using Content.Geometry;
using Content.Materials;
using Engine.Mathematics;

namespace Content.Levels;

/// <summary>The hall, the way down, and the church that was dug instead of built.</summary>
internal static class GranitevaultWorks
{
    public static void Hall(LevelBuilder level, PlanRoom room)
    {
        foreach (var x in Paths.Spread(10.6f, 36, 5))
        {
            foreach (var z in (float[])[4.6f, 12])
                using (level.In(room, x, z, 8.2f))
                    level.Pendant(0.8f, 0xFFE6C6, 40);
            using (level.In(room, x, 8.3f, 8.4f))
            {
                level.Use(Palette.Plain(0x46585A, 0.5f)).Box(default, new(0.25f, 0.35f, 15.4f));
                level.Box(new(0, 1.1f, 0), new(0.2f, 0.2f, 15.4f));
                for (var z = -7f; z < 7; z += 1.8f)
                    level.Beam(new(0, 0, z), new(0, 1.1f, z + 0.9f), new(0.08f, 0.08f));
            }
        }

        using (level.OnWall(room, Side.North, 23.5f))
        {
            using (level.At(0, 4.6f, 0))
                level.Use(Palette.Glow(0xFFD8A0, 1.6f)).Text("THE DEEP", 0.7f, 0.03f, spacing: 0.4f);
            using var blade = level.At(0, 7.4f, -0.06f);
            level
                .Use(Palette.Steel)
                .Flat(
                    [.. Outlines.Circle(1.5f, 96).Select((point, i) => point * (i % 4 < 2 ? 1 : 0.94f))],
                    0,
                    Outlines.Circle(0.3f, 20)
                );
        }

        using (level.OnWall(room, Side.West, 4, 2.4f))
            level.Notice(2, Palette.Plain(0x1C2C24), Palette.Paper, "DAYS WITHOUT A FALL", "211");
        foreach (var x in (float[])[22.8f, 24.2f])
            level.Use(Palette.Steel).Box(new(x, room.Floor + 0.02f, 8.3f), new(0.08f, 0.05f, 15.4f));
    }

    /// <summary>The lamps grow warmer towards its foot.</summary>
    public static void Throat(LevelBuilder level, PlanRoom room)
    {
        uint[] colors = [0xD8E4F8, 0xE8E4DC, 0xFFE6C8, 0xFFD8AC, 0xFFD09A, 0xFFC480, 0xFFB868, 0xFFB868];
        foreach (var (i, z) in Paths.Spread(18.4f, 35.6f, colors.Length).Index())
        {
            var floor = float.Lerp(0.2f, -7, Math.Clamp((z - 18) / 17, 0, 1));
            foreach (var side in (Side[])[Side.West, Side.East])
                using (level.OnWall(room, side, z, floor + 2.5f - room.Floor))
                using (level.Shadowless())
                {
                    level.Use(Palette.Iron).Box(new(0, 0, -0.06f), new(0.16f, 0.3f, 0.12f), 0.02f);
                    level.Use(Palette.Glow(colors[i], 6)).Ellipsoid(new(0, 0, -0.15f), new(0.06f, 0.1f, 0.06f), 8);
                    level.Light(new(0, 0, -0.4f), colors[i], 2 + 0.7f * i, range: 6, halo: 0.4f);
                }

            if (i % 2 == 1)
                using (level.At(23.5f, floor + 4.6f, z))
                    level.Use(Palette.Plain(0x343C42, 0.5f)).Box(default, new(7, 0.24f, 0.24f));
        }

        using (level.In(room, 23.5f, 34.4f, 3.4f))
            level.Light(default, 0xFFC070, 40, range: 12, radius: 0.5f, towards: new(0, -1, 0.2f), cone: 150);
        using (level.OnWall(room, Side.North, 23.5f, 4.1f))
            level.Notice(3.4f, Palette.Plain(0x1C2024), Palette.Plain(0xE8D8B0), "PLUG DOWN SINCE 18.40");
    }

    public static void Nave(LevelBuilder level, PlanRoom room)
    {
        foreach (var (x, z) in (List<(float, float)>)[(23.5f, 45.1f), (28.7f, 45.1f), (26.1f, 50.3f)])
            using (level.In(room, x, z, 12))
                level.Pendant(6.6f, 0xFFDCAC, 55);
        foreach (var x in (float[])[16.9f, 35.1f])
        foreach (var z in (float[])[41.9f, 48.5f])
        foreach (var side in (float[])[-1.3f, 1.3f])
            using (level.In(room, x + side, z, 0.1f))
                level.Light(
                    default,
                    0xFFC080,
                    34,
                    range: 15,
                    radius: 0.1f,
                    towards: new(-side * 0.12f, 1, 0),
                    cone: 70
                );

        // Flat arches from pillar to pillar, and walls that lean in course by course.
        using (level.In(room, 26, 0, 8.4f))
            foreach (var z in (float[])[41.9f, 48.5f])
                level
                    .Use(Palette.Granite.Shaded(1.05f))
                    .Sweep(Outlines.Standing(Structure.Arch(18.2f, 2.6f, 12), z), _ => Outlines.Rectangle(0.9f, 0.7f));
        foreach (
            var (side, along, length) in (List<(Side, float, float)>)
                [(Side.North, 26, 32), (Side.South, 26, 32), (Side.West, 45.3f, 17.4f), (Side.East, 45.3f, 17.4f)]
        )
            using (level.OnWall(room, side, along))
            {
                foreach (var (course, y) in ((float[])[4.6f, 7, 9.4f]).Index())
                    level
                        .Use(Palette.Granite.Shaded(0.95f - 0.08f * course))
                        .Block(new(-length / 2, y, -0.3f - 0.3f * course), new(length / 2, y + 2.42f, 0));
                foreach (var x in Paths.Spread(-length / 2, length / 2, (int)(length / 6)))
                    level.Light(
                        new(x, 3.2f, -0.5f),
                        0xE8D0B4,
                        side == Side.North ? 5 : 14,
                        range: 10,
                        radius: 0.3f,
                        towards: new(0, 0.7f, 1),
                        cone: 150
                    );
            }

        foreach (
            var (side, along, word, color) in (List<(Side, float, string, uint)>)
                [
                    (Side.West, 49.4f, "WET", 0x3A8890),
                    (Side.North, 26, "SKY", 0x9CC4FF),
                    (Side.East, 50, "ROAD", 0xFFB060),
                ]
        )
            using (level.OnWall(room, side, along, 3.1f))
            {
                level.Use(Palette.Glow(color, 2)).Text(word, 0.5f, typeface: Typeface.Sans, spacing: 0.2f);
                level.Light(new(0, -1.2f, -0.7f), color, 3, range: 5, radius: 0.6f);
            }
    }

    /// <summary>Offices and pumps above, tunnels below.</summary>
    public static void Room(LevelBuilder level, PlanRoom room)
    {
        var (area, isDeep) = (room.Area, room.Floor < 0);
        var color = room.Id switch
        {
            "drain" or "culvert" => 0xB8E0DCu,
            _ when isDeep => 0xFFA858u,
            _ => 0xFFE0B8u,
        };
        foreach (var x in Paths.Spread(area.X, area.Max.X, Math.Max(1, (int)MathF.Round(area.Width / 4.2f))))
        foreach (var z in Paths.Spread(area.Y, area.Max.Y, Math.Max(1, (int)MathF.Round(area.Height / 4.2f))))
            using (level.At(x, MathF.Min(room.Bounds.Max.Y, room.GroundAt(new(x, room.Floor, z)) + 3.6f), z))
                level.Pendant(0.4f, color, room.Id == "powder" ? 2 : 5);
        var (side, along, lines) = room.Id switch
        {
            "pumpwest" => (Side.West, 11f, (string[])["WEST PUMP", "THE PLUG WEIGHS 90 TONS"]),
            "pumpeast" => (Side.East, 4f, ["EAST PUMP", "BOTH, OR NOTHING"]),
            "powder" => (Side.East, 13f, ["POWDER", "NO FLAME"]),
            "shift" => (Side.East, 3f, ["WATER IN THE DRAIN", "0.9 M"]),
            "gatehouse" => (Side.West, 3f, ["ALL VISITORS", "ARE COUNTED TWICE"]),
            _ => (Side.North, 0f, []),
        };
        if (lines is not [])
            using (level.OnWall(room, side, along, 2))
                level.Notice(1.7f, Palette.Paper, Palette.Plain(0x3C4A54), lines);
    }
}
