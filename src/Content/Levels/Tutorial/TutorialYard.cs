/*
 * Draws the yard, with x running east and z north, and then the houses and skyline beyond its
 * walls. Draw moves the builder's frame to each side in turn and lets the helpers draw from there.
 * The builder is shared and keeps state: At holds until its using ends, and a material set by Use
 * holds for later shapes, so calls cannot be reordered freely.
 */
using Content.Geometry;
using Content.Materials;
using Engine.Mathematics;

namespace Content.Levels;

/// <summary>The yard: warm at the van, cold at the lane from which the police come.</summary>
internal static class TutorialYard
{
    private const float West = -5.4f;
    private const float East = 22;
    private const float South = 15.6f;
    private const float North = 25.4f;

    public static void Draw(LevelBuilder level)
    {
        using (level.At(0, 0, South, yaw: 180))
            BackOfTheHouse(level);
        Walls(level);
        using (level.At(11.6f, 0, 18))
            level.Manhole();
        // Lines from -0.1 to 0 and from 2.8 to 2.9 leave a bay 2.8 wide, whose middle is 1.4,
        // TutorialVan.Lane. The stroke below closes its south end; the end at the gate stays open.
        foreach (var x in (float[])[-0.1f, 2.8f])
            level.RoadPaint(new Rect(x, 17.6f, 0.1f, 7.4f), 0xC8A040);
        level.RoadPaint(new Rect(0, 17.6f, 2.8f, 0.1f), 0xC8A040);
        Bulbs(level, new(-3, 4.6f, South), new(5, 3.3f, North));
        Bulbs(level, new(12, 4.6f, South), new(5, 3.3f, North));
        Bulbs(level, new(12, 4.6f, South), new(18, 3.3f, North));
        level.Rain(new Bounds(new(West, 0, South + 0.8f), new(East, 9, North)));

        using (level.Detailed(0.25f))
        {
            var (brown, grey) = (Palette.Brick.Tinted(0x7A6A5C), Palette.Ashlar.Tinted(0x8A8C90));
            using (level.At(0, 0, North + 5))
                level.Terrace(
                    -20,
                    [(17, 3, grey, null), (14, 2, brown, null), (12, 4, Palette.Brick, null), (14, 2, grey, null)],
                    seed: 51
                );
            using (level.At(West - 0.6f, 0, 19.5f, yaw: -90))
                level.House(15, 8, 2, brown, 57);
            using (level.At(East + 4, 0, 20, yaw: 90))
                level.House(17, 8, 3, brown, 58);
        }

        level.Skyline(12, 168);
    }

    /// <summary>Seen from the yard, so that x runs west.</summary>
    private static void BackOfTheHouse(LevelBuilder level)
    {
        // The half turn in Draw swaps the signs: the yard's west edge at -5.4 is 5.4 here, and its
        // east edge at 22 is -22, hence -East comes first.
        level.UpperWindows(-East, -West, TutorialDressing.EavesHeight);
        level.Use(Palette.Brick).Block(new(-East - 4, 0, 0), new(-East, TutorialDressing.EavesHeight, 1));
        level.Block(new(-West, 0, 0), new(1 - West, TutorialDressing.EavesHeight, 1));
        foreach (var x in (float[])[-17.2f, -8, 4.9f])
            using (level.At(x, 0, 0))
                level.Downpipe(TutorialDressing.EavesHeight);
        foreach (
            var (x, color) in (List<(float, uint)>)
                [(-4.6f, 0xFFC890), (0.5f, 0xFFC890), (-12, Palette.ColdLight), (-19.6f, Palette.ColdLight)]
        )
            using (level.At(x, 3.7f, 0))
                level.YardLamp(color, 10);
        using (level.At(-6.7f, 1.9f, 0))
            level.Notice(1.2f, Palette.Paper, Palette.Plain(0x1C4034), "LANTERN LOANS", "GOODS ONLY");
    }

    private static void Walls(LevelBuilder level)
    {
        const float Top = TutorialDressing.YardWallHeight;
        level
            .Use(Palette.Limestone.Shaded(0.6f))
            .Block(new(West - 0.4f, Top, North - 0.08f), new(East + 0.4f, Top + 0.14f, North + 0.4f), 0.02f);
        // Still in the limestone set above. They run from South to North - 0.08, where the coping
        // of the north wall begins, so the tops meet without overlapping.
        foreach (var x in (float[])[West - 0.16f, East + 0.16f])
            level.Box(
                new(x, Top + 0.07f, (South + North - 0.08f) / 2),
                new(0.48f, 0.14f, North - South - 0.08f),
                0.02f
            );
        foreach (var x in (float[])[-2.6f, 5, 9.4f, 13.8f])
            level
                .Use(Palette.Brick.Tinted(0x9A8070))
                .SolidBlock(new(x - 0.3f, 0, North - 0.16f), new(x + 0.3f, Top, North), Surface.Concrete);

        using (level.At(TutorialVan.Lane, 0, North))
            TutorialVan.Gateway(level);
        using (level.At(20.4f, 0, North))
            level.PlankGate(2, 2.6f, 0x4A5A6A);
        // Rolls of -1.5, -0.5, 0.5 and 1.5 keep the posters from hanging dead straight.
        foreach (var (i, x) in ((float[])[6.4f, 7.55f, 11.2f, 16]).Index())
            using (level.At(x, 1.7f, North, roll: i - 1.5f))
                level.Poster(i + 2);
        foreach (
            var (x, color) in (List<(float, uint)>)
                [(-2.6f, 0xFFC890), (9.4f, 0xFFC890), (16.4f, Palette.ColdLight), (20.4f, Palette.ColdLight)]
        )
            using (level.At(x, Top - 0.1f, North))
                level.YardLamp(color, 8);
    }

    private static void Bulbs(LevelBuilder level, Vector3 from, Vector3 to)
    {
        using var body = level.Shadowless();
        // The last term is the sag: nothing at the ends and most at the middle, 2.2 * 0.25 = 0.55,
        // so a wire from 4.6 to 3.3 hangs at 3.4 there.
        var wire = Paths.Sample(
            12,
            along => Vector3.Lerp(from, to, along) - new Vector3(0, 2.2f * along * (1 - along), 0)
        );
        level.Use(Palette.Rubber).Tube(wire, 0.008f, 3);
        // Without its two ends, where the wire is fastened.
        foreach (var (i, point) in wire[1..^1].Index())
        {
            level.Use(Palette.Glow(0xFFD090, 7)).Sphere(point - new Vector3(0, 0.05f, 0), 0.045f, 6);
            // Only indices 1, 5, 9 and so on add a light; the other bulbs merely glow.
            if (i % 4 == 1)
                level.Light(point - new Vector3(0, 0.05f, 0), 0xFFDCB8, 3.6f, range: 9, halo: 0.4f);
        }
    }
}
