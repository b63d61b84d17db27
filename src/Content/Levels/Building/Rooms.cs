using Content.Geometry;
using Content.Lighting;
using Engine.Mathematics;

namespace Content.Levels;

/// <summary>Walls, floors and ceilings, with holes wherever one of the level's openings meets them.</summary>
internal static class Rooms
{
    /// <summary>How far the solid behind a face reaches: half of a wall, the neighbour bringing the other half.</summary>
    private const float Backing = 0.3f;

    extension(LevelBuilder level)
    {
        /// <summary>Begins a room and closes it in. Declare its openings first.</summary>
        public RoomPlan Room(string name, Bounds inside, RoomStyle style)
        {
            var room = level.Begin(name, inside);
            var (center, size) = (inside.Center, inside.Size);
            var plan = Rect.Between(new(inside.Min.X, inside.Min.Z), new(inside.Max.X, inside.Max.Z));
            level.Floor(plan, inside.Min.Y, style.Floor, style.Underfoot);
            using (level.At(center with { Y = inside.Max.Y }, pitch: -90))
                level.Wall(new Rect(-size.X / 2, -size.Z / 2, size.X, size.Z), style.Ceiling);

            foreach (
                var (yaw, length, distance) in (List<(float, float, float)>)
                    [(0, size.X, size.Z), (90, size.Z, size.X), (180, size.X, size.Z), (270, size.Z, size.X)]
            )
            {
                using var turned = level.At(center with { Y = inside.Min.Y }, yaw);
                using var atWall = level.At(0, 0, distance / 2);
                level.FinishedWall(length, size.Y, style);
            }

            return room;
        }

        /// <summary>A wall at z = 0 that stands on the origin's height, with its dado and mouldings.</summary>
        public void FinishedWall(float width, float height, RoomStyle style) =>
            Finish(level, level.PanelAt(new Rect(-width / 2, 0, width, height)), style);

        /// <summary>Ground over a rectangle of (x, z).</summary>
        public void Floor(Rect plan, float height, Paint paint, Surface surface)
        {
            using var _ = level.At(0, height, 0, pitch: 90);
            level.Wall(plan, paint, surface);
        }

        /// <summary>A bare face at z = 0, seen from -z, with a solid behind it.</summary>
        public void Wall(Rect area, Paint paint, Surface surface = Surface.Concrete)
        {
            var panel = level.PanelAt(area);
            panel.Draw(level.Use(paint));
            Back(level, panel, surface);
        }

        /// <summary>Lines the inside of an opening in a wall, and gives it a sill to walk on.</summary>
        public void Reveal(Opening opening, Paint paint, Surface sill = Surface.Marble)
        {
            using var _ = level.At(opening.Sill);
            var (x, y, z) = (opening.Width / 2, opening.Height, opening.Depth / 2);
            level.Use(paint).Face(Vector3.UnitY, new(-x, 0, -z), new(x, 0, -z), new(x, 0, z), new(-x, 0, z));
            level.Face(-Vector3.UnitY, new(-x, y, -z), new(x, y, -z), new(x, y, z), new(-x, y, z));
            foreach (var side in level.BothSides())
                level.Face(-Vector3.UnitX, new(x, 0, -z), new(x, y, -z), new(x, y, z), new(x, 0, z));
            level.Solid(new(-x, -Backing, -z), new(x, 0, z), sill);
            if (z <= Backing + 0.001f)
                return;

            // A thick wall is hollow between the solids of its two faces.
            level.Solid(new(-x, y, -z), new(x, y + Backing, z), Surface.Concrete);
            foreach (var side in level.BothSides())
                level.Solid(new(x, 0, -z), new(x + Backing, y, z), Surface.Concrete);
        }

        /// <summary>A moulding along a wall at a height, broken off at its holes; the profile is (out, up).</summary>
        public void Band(Panel wall, float height, Vector2[] profile)
        {
            // It ends within the casing of a doorway.
            var cased = wall with
            {
                Holes = [.. wall.Holes.Select(hole => hole with { X = hole.X - 0.1f, Width = hole.Width + 0.2f })],
            };
            foreach (var (from, to) in cased.Between(height, height + profile.Max(point => point.Y)).Stretches())
                level.Moulding(profile, [new(from, height, 0), new(to, height, 0)], Vector3.UnitY);
        }
    }

    private static void Finish(LevelBuilder level, Panel wall, RoomStyle style)
    {
        var (height, foot) = (wall.Area.Height, style.Dado is null ? 0 : style.DadoHeight);
        wall.Between(foot, height).Draw(level.Use(style.Wall));
        Back(level, wall, Surface.Concrete);
        if (style.Dado is { } dado)
        {
            wall.Between(0, foot).Draw(level.Use(dado));
            foreach (var (from, to) in style.IsPanelled ? wall.Between(0, foot).Stretches() : [])
                level.Fields(new Rect(from, 0.18f, to - from, foot - 0.2f), 0.75f);
            level.Use(style.Trim).Band(wall, foot - 0.03f, Profiles.Rail(0.07f));
        }

        level.Use(style.Trim).Band(wall, 0, Profiles.Skirting(0.16f));
        if (style.Cornice > 0)
            level.Band(wall, height - style.Cornice, Profiles.Cornice(style.Cornice));
    }

    private static void Back(LevelBuilder level, Panel panel, Surface surface)
    {
        foreach (var part in panel.Rectangles())
            level.Solid(new Vector3(part.Min, 0), new Vector3(part.Max, Backing), surface);
    }
}
