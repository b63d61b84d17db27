using Content.Geometry;
using Content.Materials;
using Engine.Mathematics;

namespace Content.Levels;

/// <summary>Brick, bare lamps and black water.</summary>
internal static class CornerholdCellar
{
    public static void Draw(LevelBuilder level, PlanRoom room)
    {
        var area = room.Area;
        var isBright = room.Id is "strongroom";
        foreach (var x in Paths.Spread(area.X, area.Max.X, Math.Max(1, (int)MathF.Round(area.Width / 4.6f))))
        foreach (var z in Paths.Spread(area.Y, area.Max.Y, Math.Max(1, (int)MathF.Round(area.Height / 5))))
            using (level.Under(room, x, z))
                if (isBright)
                    level.StripLight(0.9f, 0xFFF4E4, 7);
                else
                    level.Pendant(0.35f, 0xFFC88C, room.Id == "watergate" ? 9 : 7);
        foreach (var x in Paths.Spread(area.X, area.Max.X, Math.Max(1, (int)(area.Width / 3.8f)) + 1).Skip(1))
            using (level.In(room, x - 1.9f, room.Bounds.Center.Z, room.Height - 0.1f))
                level.Use(Palette.Brick.Tinted(0x8A7468)).Box(default, new(0.34f, 0.2f, area.Height));
        if (room.Id == "switch")
            using (level.OnWall(room, Side.East, 12.6f, 1.8f))
                level.Notice(1.2f, Palette.Plain(0xE0B040), Palette.Rubber, "MAIN SWITCH", "ASK FIRST");
        if (room.Id == "watergate")
            using (level.OnWall(room, Side.South, 18.6f, 2))
                level.Notice(1.4f, Palette.Paper, Palette.Plain(0x2E5068), "MIND THE TIDE", "IT DOES NOT MIND YOU");
    }

    public static void Barrels(LevelBuilder level, Fit fit)
    {
        foreach (var x in Paths.Spread(fit.Min.X, fit.Max.X, Math.Max(1, (int)(fit.Width / 0.75f))))
        {
            using var barrel = level.At(x, 0, fit.Random.Range(-0.08f, 0.08f));
            level
                .Use(Palette.Oak.Shaded(fit.Random.Range(0.7f, 0.95f)))
                .Lathe(
                    Outlines.Of(0, 0, 0.3f, 0, 0.37f, 0.3f, 0.39f, 0.5f, 0.37f, 0.7f, 0.3f, 1, 0, 1),
                    14,
                    crease: 40
                );
            foreach (var (y, radius) in (List<(float, float)>)[(0.2f, 0.358f), (0.8f, 0.358f)])
                level.Use(Palette.Iron).Cylinder(new(0, y, 0), new(0, y + 0.05f, 0), radius, 14);
        }
    }

    /// <summary>A rowing boat drawn up on land, its keel along x.</summary>
    public static void Skiff(LevelBuilder level, Fit fit)
    {
        Hull(level, fit.Width, fit.Depth, fit.Height * 0.7f, Palette.Oak.Tinted(0x9A6A48));
        foreach (var x in (float[])[-0.35f, 0.35f])
            level.Use(Palette.Oak).Box(new(x, fit.Height * 0.5f, 0), new(0.22f, 0.04f, fit.Depth * 0.8f));
    }

    /// <summary>Open, pointed towards +x, standing on the origin.</summary>
    public static void Hull(LevelBuilder level, float length, float width, float height, Paint paint)
    {
        level
            .Use(paint)
            .Loft([
                Ring(length * 0.78f, width * 0.5f, 0),
                Ring(length * 0.92f, width * 0.85f, height * 0.5f),
                Ring(length, width, height),
                Ring(length * 0.96f, width * 0.88f, height),
                Ring(length * 0.8f, width * 0.6f, height * 0.3f),
            ]);

        static Vector3[] Ring(float length, float width, float y) =>
            Outlines.Lying(
                Outlines.Of(
                    -length / 2,
                    -width / 2,
                    length * 0.2f,
                    -width / 2,
                    length / 2,
                    0,
                    length * 0.2f,
                    width / 2,
                    -length / 2,
                    width / 2
                ),
                y
            );
    }
}
