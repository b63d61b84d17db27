/*
 * Draws the lock: pools with copings and chains, the barge, the gate towers and balance beams, the
 * decks over the gates and the lanterns. Draw dresses the room itself and repeats one half with a
 * half turn; Pool, Barge, Tower and Balance are called on their own, each with the fit of one
 * solid from the plan. Roof is shared by Tower and the lock-keeper's house. Flanks moves the frame
 * from side to side, so a side is described once, in coordinates where negative z points outward.
 */
using Content.Geometry;
using Content.Materials;
using Engine.Mathematics;

namespace Content.Levels;

/// <summary>Two pools between stone copings, the decks over their gates, and a barge that has not moved for years.</summary>
internal static class LockgateLock
{
    /// <summary>
    /// Below the ground at zero, so the water shows only where LockgateDressing.Dig has opened a
    /// well in the floor.
    /// </summary>
    private const float WaterLevel = -0.15f;

    private static readonly Paint Stone = Palette.Limestone.Tinted(0xB4AC9C);
    private static readonly Paint Oak = Palette.Oak.Tinted(0x9A7450);

    public static void Draw(LevelBuilder level, PlanRoom room)
    {
        foreach (var _ in level.Around(2))
        {
            Deck(level);
            foreach (var x in (float[])[-5.2f, 5.2f])
                using (level.At(x, 0, 10))
                    Lantern(level);
        }
    }

    /// <summary>Water, a little below the quay, behind white posts with a chain.</summary>
    public static void Pool(LevelBuilder level, Fit fit)
    {
        // The solid fills the pool up to the fit's height, and a boundary carries on from there to
        // 3, so that nobody gets over the chain into the water.
        level.Solid(fit.Min, fit.Max, Surface.Concrete);
        level.Boundary(fit.Min with { Y = fit.Height }, fit.Max with { Y = 3 });
        level
            .Use(Palette.Water)
            .Face(
                Vector3.UnitY,
                new(fit.Min.X, WaterLevel, fit.Min.Z),
                new(fit.Max.X, WaterLevel, fit.Min.Z),
                new(fit.Max.X, WaterLevel, fit.Max.Z),
                new(fit.Min.X, WaterLevel, fit.Max.Z)
            );
        foreach (var (width, _) in level.Flanks(fit.Width, fit.Depth))
        {
            level.Use(Stone).Block(new(-width / 2, -0.3f, 0), new(width / 2, 0.1f, 0.42f), 0.02f);
            // About one post per 1.4: a side of 7 gets 5. Each side needs at least one, because
            // the slice posts[1..] below fails when there are none.
            var posts = Paths.Spread(-width / 2, width / 2, (int)MathF.Round(width / 1.4f));
            foreach (var x in posts)
            {
                using var post = level.At(x, 0, 0.2f);
                level
                    .Use(Palette.Plain(0xD8D4C8, 0.5f))
                    .Lathe(Outlines.Of(0.07f, 0.1f, 0.055f, 0.42f, 0.08f, 0.45f, 0.07f, 0.52f, 0, 0.55f), 8);
            }

            // Each post is paired with the next, so 5 posts carry 4 chains and none goes round a
            // corner. The parabola hangs from 0.44 at the posts to 0.29 halfway, as 0.6 * 0.5 *
            // 0.5 is 0.15.
            foreach (var (from, to) in posts.Zip(posts[1..]))
                level
                    .Use(Palette.Iron)
                    .Tube(
                        Paths.Sample(5, t => new Vector3(float.Lerp(from, to, t), 0.44f - 0.6f * t * (1 - t), 0.2f)),
                        0.014f,
                        4,
                        caps: false
                    );
        }
    }

    /// <summary>PATIENCE, all her lamps lit, her length along x.</summary>
    public static void Barge(LevelBuilder level, Fit fit)
    {
        var (min, max) = (fit.Min + new Vector3(0.08f, 0, 0.08f), fit.Max - new Vector3(0.08f, 0, 0.08f));
        // Hull, rail and cabin each begin 0.02 under the top of the part below, so that no gap
        // shows between them.
        level.Use(Palette.Plain(0x16181C, 0.35f)).Block(min with { Y = -0.3f }, max with { Y = 0.72f }, 0.12f);
        level.Use(Palette.Plain(0xD8CCB0, 0.45f)).Block(min with { Y = 0.7f }, max with { Y = 0.86f }, 0.05f);
        var cabin = Palette.Plain(0x1E4A38, 0.35f);
        var inset = new Vector3(0.28f, 0, 0.22f);
        level.Use(cabin).Block(min with { Y = 0.84f } + inset, max with { Y = fit.Height - 0.28f } - inset, 0.03f);
        level
            .Use(Palette.Plain(0xD8CCB0, 0.5f))
            .Block(
                min with { Y = fit.Height - 0.3f } + inset * 0.4f,
                max with { Y = fit.Height - 0.16f } - inset * 0.4f,
                0.05f
            );
        // Twice the 0.08 margin plus twice the inset makes 0.72 along x and 0.6 along z. This sets
        // the frames on the cabin's walls, so a change of inset must be followed here.
        foreach (var (width, face) in level.Flanks(fit.Width - 0.72f, fit.Depth - 0.6f))
        {
            // Even faces run along x: they get three windows and the name, the ends two windows.
            var isLong = face % 2 == 0;
            foreach (var x in Paths.Spread(-width / 2 + 0.1f, width / 2 - 0.1f, isLong ? 3 : 2))
            {
                var area = new Rect(x - 0.42f, 1.4f, 0.84f, 0.68f);
                level.Use(Palette.Glow(0xFFC880, 1.7f)).Picture(new(x, 1.74f, -0.015f), new(0.84f, 0.68f));
                using (level.At(0, 0, -0.02f))
                {
                    level.Use(Palette.Brass).Frame(area, 0.06f);
                    level.Picture(new(x, 1.74f, 0), new(0.03f, 0.68f));
                }

                level.Use(Palette.Velvet).Picture(new(x - 0.36f, 1.74f, -0.02f), new(0.12f, 0.68f));
                level.Picture(new(x + 0.36f, 1.74f, -0.02f), new(0.12f, 0.68f));
                level.Light(new(x, 1.7f, -0.7f), 0xFFC080, 1.1f, range: 6, radius: 0.3f);
            }

            if (isLong)
                using (level.At(0, 1.02f, -0.01f))
                    level.Use(Palette.Plain(0xE8DCB8)).Text("PATIENCE", 0.24f, 0.01f, spacing: 0.4f);
        }

        level
            .Use(Palette.Iron)
            .Cylinder(
                new(fit.Min.X + 1, fit.Height - 0.2f, 0.4f),
                new(fit.Min.X + 1, fit.Height + 0.6f, 0.4f),
                0.1f,
                10
            );
        level
            .Use(Palette.Brass)
            .Cylinder(
                new(fit.Min.X + 1, fit.Height + 0.4f, 0.4f),
                new(fit.Min.X + 1, fit.Height + 0.46f, 0.4f),
                0.115f,
                10
            );
    }

    /// <summary>Where the sluices are wound, under a slate cap.</summary>
    public static void Tower(LevelBuilder level, Fit fit)
    {
        level.Use(Palette.Ashlar.Tinted(0xC4BAA4)).Block(fit.Min with { Y = -0.3f }, fit.Max, 0.03f);
        level
            .Use(Stone)
            .Block(
                fit.Min with { Y = fit.Height - 0.24f } - new Vector3(0.12f, 0, 0.12f),
                fit.Max + new Vector3(0.12f, 0, 0.12f),
                0.04f
            );
        // The roof stands out 0.15 on each side and so covers the cornice, which stands out 0.12.
        Roof(level, fit.Width + 0.3f, fit.Depth + 0.3f, fit.Height, 1.1f);
        foreach (var (width, face) in level.Flanks(fit.Width, fit.Depth))
        {
            foreach (var side in level.BothSides())
                level
                    .Use(Palette.Iron)
                    .Block(new(width * 0.36f, 0, -0.1f), new(width * 0.36f + 0.16f, fit.Height - 0.3f, 0), 0.02f);
            using (level.At(0, 2.35f, 0))
                level.Sconce(0.9f);
            using (level.At(0, 1.55f, 0))
                level.Notice(1.4f, Palette.Plain(0x2E5048), Palette.Paper, "LOCK 9", "NO BATHING");
        }
    }

    /// <summary>The arm that swings a gate, white at its end.</summary>
    public static void Balance(LevelBuilder level, Fit fit)
    {
        level.Use(Palette.Plain(0x1C1E22, 0.5f)).Block(fit.Min with { Y = fit.Height - 0.32f }, fit.Max, 0.04f);
        // The white cap stands 0.005 proud of the beam, so that the two surfaces don't flicker
        // into each other.
        foreach (var _ in level.BothSides())
            level
                .Use(Palette.Plain(0xE0DCD0, 0.5f))
                .Block(
                    new(fit.Max.X - 0.5f, fit.Height - 0.33f, fit.Min.Z - 0.005f),
                    fit.Max + new Vector3(0.005f, 0.005f, 0.005f),
                    0.04f
                );
        level
            .Use(Oak.Shaded(0.6f))
            .Block(new(-0.12f, 0, fit.Min.Z + 0.04f), new(0.12f, fit.Height - 0.3f, fit.Max.Z - 0.04f), 0.02f);
    }

    /// <summary>A hipped roof over a rectangle about the origin.</summary>
    public static void Roof(LevelBuilder level, float width, float depth, float eaves, float rise)
    {
        var (x, z) = (width / 2, depth / 2);
        // With the ridge ending x - z from the middle, the hips run in as far as the sides do and
        // have the same slope: 4.8 and 3.6 give 1.2. This needs width to be the longer side. A
        // square would give 0, and the 0.05 keeps the ridge a line, so that the long faces have
        // four distinct corners.
        var ridge = MathF.Max(0.05f, x - z);
        level.Use(Palette.Plain(0x3A3E46, 0.7f));
        foreach (var _ in level.Around(2))
        {
            level.Face(
                new(0, 1, -1),
                new(-x, eaves, -z),
                new(x, eaves, -z),
                new(ridge, eaves + rise, 0),
                new(-ridge, eaves + rise, 0)
            );
            level.Face(new(1, 1, 0), new(x, eaves, -z), new(x, eaves, z), new(ridge, eaves + rise, 0));
        }

        level.Face(-Vector3.UnitY, new(-x, eaves, -z), new(x, eaves, -z), new(x, eaves, z), new(-x, eaves, z));
    }

    private static void Deck(LevelBuilder level)
    {
        var planks = 34;
        // i * 7 % 5 goes 0, 2, 4, 1, 3 and starts again, so neighbours differ, with shades from
        // 0.85 to 1.13, and the deck looks the same in each build.
        foreach (var (i, x) in Paths.Spread(-4, 4, planks).Index())
            level
                .Use(Oak.Shaded(0.85f + 0.07f * (i * 7 % 5)))
                .Block(new(x - 0.11f, 0, 8.62f), new(x + 0.11f, 0.045f, 11.38f));
        foreach (var z in (float[])[8.72f, 11.28f])
            level.Use(Palette.Iron).Block(new(-4, 0, z - 0.07f), new(4, 0.07f, z + 0.07f), 0.015f);
    }

    private static void Lantern(LevelBuilder level)
    {
        level
            .Use(Palette.Iron)
            .Lathe(Outlines.Of(0.12f, 0, 0.1f, 0.2f, 0.045f, 0.3f, 0.04f, 2.5f, 0.09f, 2.55f, 0, 2.6f), 8);
        // Only a slim post up to 2.6 is solid; the wider foot and the glass have no solid of their
        // own.
        level.Solid(new(-0.06f, 0, -0.06f), new(0.06f, 2.6f, 0.06f), Surface.Metal);
        // The light at 2.75 stands within the glass, so glass and cap are drawn without shadows,
        // while the post, drawn before, is left out of this.
        using var lamp = level.Shadowless();
        level.Use(Palette.Glow(0xFFDCB4, 6)).Lathe(Outlines.Of(0, 2.6f, 0.09f, 2.6f, 0.16f, 2.95f), 6, faceted: true);
        level.Use(Palette.Iron).Lathe(Outlines.Of(0, 2.95f, 0.2f, 2.95f, 0.05f, 3.1f, 0, 3.2f), 6, faceted: true);
        level.Light(new(0, 2.75f, 0), 0xFFDCB4, 6, range: 11, radius: 0.2f, halo: 0.9f);
    }
}
