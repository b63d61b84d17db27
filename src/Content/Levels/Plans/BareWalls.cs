using Content.Geometry;
using Engine.Mathematics;

namespace Content.Levels;

/// <summary>
/// Fills walls and ceilings that are still bare once a planned room has been dressed. It goes by what was drawn there, so a
/// door, a picture or a cupboard keeps its place.
/// </summary>
internal static class BareWalls
{
    private const float Reach = 0.4f;
    private const float Margin = 0.12f;
    private const float EyeLevel = 1;

    /// <summary>What is painted on a wall lies this far before it.</summary>
    private const float Flat = 0.004f;

    /// <param name="things">Hung in turn, so that none is beside its like.</param>
    /// <param name="drawn">The box of each triangle that is in the way, in the level's space.</param>
    /// <param name="taken">Points, in the level's space, where something will be put later.</param>
    /// <param name="heightOf">Of each wall.</param>
    public static void Hang(
        this LevelBuilder level,
        PlanRoom room,
        RoomStyle style,
        WallThing[] things,
        List<Bounds> drawn,
        Vector3[] taken,
        Func<Side, float> heightOf
    )
    {
        var random = new SeededRandom((int)(room.Bounds.Min.X * 31 + room.Bounds.Min.Z * 17));
        var next = random.Range(0, things.Length);
        var hung = new HashSet<WallThing>();
        foreach (var (side, foot, width) in room.Walls)
        {
            var height = heightOf(side);
            using var atWall = level.At(foot);
            var wall = Placed(level, new(-width / 2, 0, -Reach), new(width / 2, room.Height, -Flat));
            Bounds[] near = [.. drawn.Where(wall.Intersects)];
            foreach (var (from, to) in level.PanelAt(new Rect(-width / 2, 0.02f, width, 2.4f)).Stretches())
                for (var x = from + 0.3f; x < to - 0.3f; )
                {
                    var thing = Enumerable
                        .Range(next, things.Length)
                        .Select(i => things[i % things.Length])
                        .FirstOrDefault(each =>
                            each.High < height && x + each.Width < to - 0.25f && IsFree(each, x + each.Width / 2)
                        );
                    if (thing is null)
                    {
                        x += 0.2f;
                        continue;
                    }

                    var middle = x + thing.Width / 2;
                    Put(thing, middle);
                    next = Array.IndexOf(things, thing) + 1;

                    // Something low leaves the wall above it bare, where one looks.
                    if (
                        thing.High < EyeLevel
                        && Enumerable
                            .Range(next, things.Length)
                            .Select(i => things[i % things.Length])
                            .FirstOrDefault(each =>
                                each.Low > thing.High
                                && each.High < height
                                && MathF.Max(from - middle, middle - to) < -0.25f - each.Width / 2
                                && IsFree(each, middle)
                            )
                            is { } above
                    )
                        Put(above, middle);
                    x += thing.Width + random.Range(0.5f, 1.5f);
                }

            void Put(WallThing thing, float x)
            {
                hung.Add(thing);
                using var _ = level.At(x, 0, 0);
                thing.Draw(level, new Fit(thing.Width, height, Reach, style, random));
            }

            bool IsFree(WallThing thing, float x)
            {
                if (thing.IsSingle && hung.Contains(thing))
                    return false;

                var half = thing.Width / 2 + Margin;
                var box = Placed(level, new(x - half, thing.Low, -Reach), new(x + half, thing.High, -Flat));
                var around = Placed(level, new(x - half - 0.3f, thing.Low, -Reach), new(x + half + 0.3f, 3, 0.1f));
                return !Array.Exists(near, box.Intersects) && !Array.Exists(taken, around.Contains);
            }
        }
    }

    /// <summary>Beams across the shorter way, clear of lamps and stairwells.</summary>
    public static void Span(this LevelBuilder level, PlanRoom room, Beams beams, List<Bounds> drawn)
    {
        var size = room.Bounds.Size;
        var isAlongZ = size.X > size.Z;
        var (length, span) = isAlongZ ? (size.X, size.Z) : (size.Z, size.X);
        using var ceiling = level.At(room.Bounds.Center with { Y = room.Bounds.Max.Y }, yaw: isAlongZ ? 90 : 0);
        using var lying = level.At(default, pitch: -90);
        var (half, count) = (beams.Width / 2, (int)MathF.Round(length / beams.Spacing));
        for (var i = 1; i < count; i++)
        {
            var middle = length * (i / (float)count - 0.5f);
            var free = ((float[])[0, 0.35f, -0.35f, 0.7f, -0.7f])
                .Select(aside => middle + aside)
                .Where(IsFree)
                .ToList();
            if (free is [var y, ..])
                foreach (var (from, to) in level.PanelAt(new Rect(-span / 2, y - half, span, beams.Width)).Stretches())
                    level.Use(beams.Paint).Block(new(from, y - half, -beams.Depth), new(to, y + half, 0), 0.012f);
        }

        bool IsFree(float y)
        {
            var reach = half + 0.1f;
            var box = Placed(level, new(-span / 2 + 0.3f, y - reach, -0.3f), new(span / 2 - 0.3f, y + reach, -Flat));
            return !drawn.Exists(box.Intersects);
        }
    }

    private static Bounds Placed(LevelBuilder level, Vector3 from, Vector3 to) =>
        new Bounds(Vector3.Min(from, to), Vector3.Max(from, to)).Transformed(level.Matrix);
}
