/*
 * Furnishes the shop and the fitting room beside it. Draw does the ceiling and floor in room
 * coordinates, then opens one scope for each wall, turned so that x runs along the wall and
 * negative z points into the room, and lets a helper fill it. OnTheCounter opens its own scope at
 * the height of the counter's top. FittingRoom is a separate entry and shares only the palette of
 * coats.
 */
using Content.Geometry;
using Content.Materials;
using Engine.Mathematics;

namespace Content.Levels;

/// <summary>The rooms that customers see. The east end of the counter stays bare: the strongroom is seen across it.</summary>
internal static class TutorialShop
{
    private const float Height = 3.6f;
    private const float CounterTop = 1.1f;

    private static readonly uint[] Coats = [0x6A2A30, 0xA88858, 0x3A4658, 0x8A8478, 0x44503C];

    public static void Draw(LevelBuilder level, RoomStyle style)
    {
        // One sequence goes through BehindTheCounter, OfficeWall and WindowWall in that order. A
        // further draw in one of them, or another order, changes what the later ones get; the
        // shelves, the coats and the ring tray have seeds of their own and stay as they are.
        var random = new SeededRandom(7);
        // Beams 0.16 deep, centred 0.08 under the ceiling so that their tops touch it. A length of
        // 7.8 about z 4.5 reaches from 0.6 to 8.4, wall to wall.
        foreach (var x in (float[])[2.5f, 5, 7.5f])
            level.Use(Palette.Walnut).Box(new(x, Height - 0.08f, 4.5f), new(0.2f, 0.16f, 7.8f), 0.02f);
        foreach (
            var (x, z) in (List<(float, float)>)
                [
                    (1.5f, 3.2f),
                    (3.8f, 3),
                    (8.4f, 2.6f),
                    (3.8f, 6.3f),
                    (6.6f, 6.3f),
                    (1.5f, 6.8f),
                    (8.8f, 6.4f),
                    (6.2f, 3.2f),
                ]
        )
            using (level.At(x, Height, z))
                level.Pendant(0.6f, Palette.WarmLight, 3.3f);
        using (level.At(5.6f, 0, 3.7f, yaw: 90))
            level.Rug(1.7f, 4.6f);

        using (level.At(0, 0, 8.4f))
            BehindTheCounter(level, random);
        using (level.At(0, 0, 0, yaw: -90))
            InstrumentWall(level, style);
        using (level.At(10, 0, 0, yaw: 90))
            OfficeWall(level, style, random);
        using (level.At(0, 0, 0.6f, yaw: 180))
            WindowWall(level, random);
        OnTheCounter(level);
    }

    public static void FittingRoom(LevelBuilder level)
    {
        using (level.At(-2.2f, 3, 2.4f))
            level.CeilingBowl(2.8f);
        using (level.At(-3.9f, 0, 4.2f))
            level.FloorLamp(1.2f);
        using (level.At(-1.9f, 0, 2.5f))
            level.Rug(1.7f, 2.6f);
        using (level.At(-5.4f, 0, 2.6f, yaw: -90))
            level.Mirror(0.86f, 1.84f);
        // The curtain's rail covers z 2.45 to 4.6 and leaves a gap towards the south.
        // TutorialStory relies on both: its hidden volume ends at the same x of -3.3, and its
        // marker stands in the gap at z 1.5.
        using (level.At(-3.3f, 1.935f, 3.3f))
            level.Use(Palette.Brass).Tube([new(0, 0, -0.85f), new(0, 0, 1.3f)], 0.03f);
        using (level.At(-0.6f, 1.9f, 1.7f, yaw: 90))
            level.Painting(1, 0.7f, 1);

        // Unredeemed coats.
        using var atWall = level.At(-1.7f, 0, 0.6f, yaw: 180);
        var random = new SeededRandom(2);
        level
            .Use(Palette.Brass)
            .Tube(
                [new(-0.95f, 1.85f, 0), new(-0.95f, 1.85f, -0.28f), new(0.95f, 1.85f, -0.28f), new(0.95f, 1.85f, 0)],
                0.015f
            );
        // One box from the floor to the rail stands for the whole row as an obstacle, 0.45 deep
        // from the wall.
        level.Solid(new(-0.9f, 0, -0.45f), new(0.9f, 1.85f, 0), Surface.Carpet);
        foreach (var (i, x) in Paths.Spread(-0.9f, 0.9f, 8).Index())
        {
            // Disposed at the end of each pass, so the coats do not add up their offsets. The
            // hook's tip, 0.12 above 1.75, comes to 1.87, just over the rail at 1.85.
            using var _ = level.At(x, 1.75f, -0.28f, yaw: random.Range(66f, 84f));
            level
                .Use(Palette.Chrome)
                .Tube(Paths.Through(0, -0.02f, 0, 0, 0.06f, 0, 0.02f, 0.115f, 0, -0.02f, 0.12f, 0), 0.005f);
            // Five colours serve eight coats: numbers 5, 6 and 7 start again with the first three.
            level.Coat(Coats[i % Coats.Length]);
        }
    }

    private static void BehindTheCounter(LevelBuilder level, SeededRandom random)
    {
        // The middle is left free for the notice at 5.5. Index comes before Where, so a clock
        // keeps its number from the full row: even ones hang at 2.75, odd ones at 2.97, whatever
        // is left out between them.
        foreach (var (i, x) in Paths.Spread(2.6f, 9.9f, 12).Index().Where(each => each.Item is < 4.4f or > 6.6f))
            using (level.At(x, 2.75f + i % 2 * 0.22f, 0))
                level.WallClock(random);
        using (level.At(5.5f, 2.85f, 0))
            level.Notice(2, Palette.Plain(0x14241E), Palette.Plain(0xE8C880), "ORLO LENDS", "NO TICKET, NO PLEDGE");
        using (level.At(5.5f, 2, -0.25f))
            level.PledgeRow(1.9f, random);
        using (level.At(8.7f, 0, 0))
            level.LongcaseClock(random);
        using (level.At(1.6f, 2.75f, 0))
            level.Notice(0.8f, Palette.Paper, Palette.Iron, "STAFF");
        foreach (var x in (float[])[3.8f, 5.5f, 7.2f])
            level.Light(new(x, 2.2f, -1.5f), Palette.WarmLight, 0.9f, range: 4, towards: new(0, -0.4f, 1), cone: 150);
    }

    /// <summary>The west wall; x runs north along it.</summary>
    private static void InstrumentWall(LevelBuilder level, RoomStyle style)
    {
        // The place is set before the scale, so x and y stay in wall coordinates. With the two
        // scopes swapped, the guitar at 7.9 with size 1.6 would move to 12.64.
        foreach (
            var (x, y, size, varnish) in (List<(float, float, float, uint)>)
                [
                    (1.1f, 2.7f, 1, 0xD89848),
                    (1.65f, 2.9f, 1, 0x9A2C20),
                    (2.2f, 2.7f, 1.05f, 0x3A2A24),
                    (4.5f, 2.75f, 1, 0xC87830),
                    (5, 2.9f, 0.6f, 0x8A4420),
                    (5.4f, 2.6f, 0.6f, 0xA85828),
                    (7.9f, 1.85f, 1.6f, 0x9A4C22),
                ]
        )
            using (level.At(x, y, 0))
            using (level.Scaled(size))
                level.Guitar(varnish);
        foreach (var x in (float[])[3.1f, 6, 6.9f])
            using (level.At(x, 2.85f, 0, roll: 90))
                level.Trumpet();
        using (level.At(6.6f, 0, 0))
            level.PledgeShelves(1.7f, 2.4f, Palette.Walnut, style, seed: 3);
    }

    /// <summary>The east wall; x runs south along it, from -8.4 to -0.6.</summary>
    private static void OfficeWall(LevelBuilder level, RoomStyle style, SeededRandom random)
    {
        using (level.At(-1.75f, 0, 0))
            level.PledgeShelves(2.1f, 2.9f, Palette.Walnut, style, seed: 5);
        using (level.At(-7.1f, 2.75f, 0))
            level.Notice(0.8f, Palette.Paper, Palette.Iron, "OFFICE");
        foreach (var x in Paths.Spread(-6.3f, -3, 3))
            using (level.At(x, 2.95f, 0))
                level.Painting(0.75f, 0.5f, random.Range(0, 4));
    }

    /// <summary>The street's wall; x runs west along it, from -10 to 0.</summary>
    private static void WindowWall(LevelBuilder level, SeededRandom random)
    {
        // Turned half round a second time, so the goods face the street and not the room. Positive
        // z leads outwards here: 0.13 puts the row at z 0.47 in the level.
        using (level.At(-6.4f, 0.8f, 0.13f, yaw: 180))
            level.PledgeRow(3.8f, random);
        foreach (var (x, varnish) in (List<(float, uint)>)[(-7.9f, 0xD89848), (-4.9f, 0x9A2C20)])
            using (level.At(x, 2.7f, 0.05f, yaw: 180))
                level.Guitar(varnish);
        foreach (var x in (float[])[-7.3f, -5.5f])
            using (level.At(x, 2.7f, 0.05f, yaw: 180))
                level.Trumpet();
        // Stands out in the street, at x 6.4 and z -1 in the level, and shines back at the goods
        // in the window.
        level.Light(new(-6.4f, 2.2f, 1.6f), Palette.WarmLight, 5, range: 4, towards: new(0, -0.3f, -1), cone: 150);
        using (level.At(-3.55f, 0, 0))
            level.LongcaseClock(random);
        foreach (var x in (float[])[-9, -0.65f])
            using (level.At(x, 2.4f, 0))
                level.WallClock(random);
    }

    private static void OnTheCounter(LevelBuilder level)
    {
        using var _ = level.At(0, CounterTop, 5.35f);
        using (level.At(5.6f, 0, 0))
            level.Till();
        using (level.At(3.3f, 0, 0, yaw: 25))
            level.Gramophone();
        using (level.At(4.9f, 0, 0.1f))
            level.DeskLamp();
        using (level.At(6.6f, 0.003f, 0, yaw: 15))
            level.Papers();
        // The last thing towards the east; the counter beyond it has to stay clear for the view of
        // the strongroom.
        using (level.At(7.6f, 0, -0.05f, yaw: -8))
            level.RingTray(new SeededRandom(1));
    }
}
