/*
 * Furnishes four rooms of the bank with things and lamps, one public method to a room, with no
 * state kept between calls. Places are given as x and z in the level's own plan, not as offsets
 * from the room. A using opens a frame on a spot of the floor, the ceiling or a wall, and what is
 * drawn before it closes is measured from there. Frames nest, so what stands on a desk goes with
 * the desk's frame. Boardroom also shrinks its frame and lets ArchitectsModel build a small bank
 * in metres inside it.
 */
using Content.Geometry;
using Content.Materials;
using Engine.Mathematics;

namespace Content.Levels;

/// <summary>Where the bank's gentlemen sit, and where its clerks do the work.</summary>
internal static class MarketrowOffices
{
    public static void Manager(LevelBuilder level, PlanRoom room)
    {
        using (level.Under(room, 13.3f, 4))
            level.CeilingBowl(4.2f, drop: 0.4f);
        // Takes the same spot as the bowl lamp, 13.3 and 4, so the two have to be moved together.
        // The director's room and the boardroom keep the same rule.
        level.Stucco(room, Palette.Plaster, (13.3f, 4));
        using (level.In(room, 13.3f, 3.8f))
            level.Rug(4.6f, 3.6f);
        using (level.OnWall(room, Side.East, 2.2f))
            level.Fireplace();
        using (level.OnWall(room, Side.East, 2.2f, 2.1f))
            level.Painting(1.3f, 0.9f, 2);
        using (level.In(room, 13.3f, 6.3f, yaw: 10))
            level.SwivelChair(Palette.Leather.Tinted(0x2C4A3A));
        foreach (var (x, yaw) in (List<(float, float)>)[(12.2f, 205), (14.4f, 155)])
            using (level.In(room, x, 3, yaw: yaw))
                level.Sofa(1, Palette.Leather);
        // The height of 0.85 has to agree with the top of the desk, or lamp, telephone and papers
        // float or sink. They are offsets from this spot: the lamp comes to x 13.92.
        using (level.In(room, 13.3f, 5.05f, 0.85f))
        {
            using (level.At(0.62f, 0, 0, yaw: 160))
                level.DeskLamp(0.45f);
            using (level.At(-0.62f, 0, 0, yaw: 200))
                level.Telephone();
            // Raised by 4 mm, so that the sheets do not share a plane with the desk top and
            // flicker.
            using (level.At(-0.1f, 0.004f, 0, yaw: 14))
                level.Papers();
        }

        // The seed only chooses between the two things and goes into no call: 2 puts the floor
        // lamp at x 10.2, any other number a globe, here at 16.6.
        foreach (var (x, seed) in (List<(float, int)>)[(10.2f, 2), (16.6f, 5)])
            using (level.In(room, x, 1.2f))
                if (seed == 2)
                    level.FloorLamp(1.4f);
                else
                    level.Globe();
        using (level.OnWall(room, Side.North, 13.35f, 2.1f))
            level.Painting(1.6f, 1, 0);
        foreach (var x in (float[])[11.6f, 14.9f])
            using (level.OnWall(room, Side.South, x, 3.1f))
                level.Curtains(1.6f, 2.9f);
    }

    public static void Clerks(LevelBuilder level, PlanRoom room)
    {
        // The index makes the four desks differ without any chance: it turns chair and monitor,
        // sets the number of ledgers and picks the untidy desk. Reordering the spots therefore
        // moves these traits to other desks.
        foreach (
            var (i, spot) in ((Vector2[])[new(12, 10.2f), new(15.2f, 10.2f), new(12, 13.4f), new(15.2f, 13.4f)]).Index()
        )
        {
            using (level.Under(room, spot.X, spot.Y))
                level.Pendant(0.7f, Palette.WarmLight, 3.4f);
            using (level.In(room, spot.X + 0.1f, spot.Y + 0.9f, yaw: 20 * i - 25))
                level.SwivelChair(Palette.Leather);
            // Stays open to the end of this pass, so monitor, lamp, ledgers and sheets are all
            // offsets from this desk, and it closes before the next desk begins.
            using var onDesk = level.In(room, spot.X, spot.Y, 0.85f);
            using (level.At(0.4f, 0, 0, yaw: 180 + 6 * i))
                level.Monitor();
            using (level.At(-0.62f, 0, 0.18f, yaw: 160))
                level.DeskLamp(0.8f);
            // Desks get 2, 3, 4 and 5 ledgers. Each is 0.042 thick on a step of 0.045, which
            // leaves 3 mm between them. The remainder makes the pile look careless: the turns are
            // 0, 6, 12, 1 and 7 degrees.
            for (var ledger = 0; ledger < 2 + i; ledger++)
                using (level.At(0.02f, 0.045f * ledger, 0.2f, yaw: 23 * ledger % 17))
                    level
                        .Use(Palette.Plain(ledger % 2 == 0 ? 0x2C4834u : 0x6A2424u, 0.6f))
                        .Box(new(0, 0.0225f, 0), new(0.22f, 0.042f, 0.3f), 0.004f);
            // Only the third desk has four sheets, in two columns and two rows; sheet 3 lies at x
            // -0.19, z 0.02, turned by 120. Each is 3 mm higher than the last, so overlapping
            // sheets never share a plane.
            foreach (var sheet in Enumerable.Range(0, i == 2 ? 4 : 1))
                using (
                    level.At(
                        -0.35f + 0.16f * (sheet % 2),
                        0.004f + 0.003f * sheet,
                        -0.1f + 0.12f * (sheet / 2),
                        yaw: 40 * sheet
                    )
                )
                    level.Papers();
        }

        // A runner lies along z unless it is turned, so 6.2 of length around z 12.1 reaches from 9
        // to 15.2 and passes under both desks of its column.
        foreach (var x in (float[])[12, 15.2f])
            using (level.In(room, x, 12.1f))
                level.Runner(2.5f, 6.2f, Palette.Cloth.Tinted(0x2A3A44), Palette.Cloth.Tinted(0x7A6A50));
        using (level.OnWall(room, Side.East, 12, 1.9f))
            level.Notice(1.3f, Palette.Paper, Palette.Plain(0x2E5068), "EMPLOYEE OF THE MONTH", "NOBODY YET");
        using (level.OnWall(room, Side.South, 13.4f, 2))
            level.Painting(1.5f, 0.9f, 1);
        using (level.OnWall(room, Side.North, 13.6f, 2.3f))
            level.Clock(0.25f);
        using (level.In(room, 16.6f, 8.8f))
            level.Palm(1.8f, 4);
    }

    public static void Director(LevelBuilder level, PlanRoom room)
    {
        using (level.Under(room, 0.3f, 23.6f))
            level.CeilingBowl(4.4f, drop: 0.3f);
        level.Stucco(room, Palette.Plaster, (0.3f, 23.6f));
        using (level.In(room, 0.3f, 23.6f))
            level.Rug(4.6f, 3.6f);
        using (level.In(room, 0.3f, 25.7f, yaw: -14))
            level.SwivelChair(Palette.Leather.Tinted(0x4A2C2C));
        using (level.In(room, 0.3f, 24.5f, 0.85f))
        {
            using (level.At(-0.9f, 0, 0, yaw: 200))
                level.DeskLamp(0.45f);
            using (level.At(0.2f, 0.004f, 0))
                level.Papers();
        }

        using (level.OnWall(room, Side.North, 0.3f, 1.9f))
        {
            // On a wall, z is 0 at its face and negative towards the room. The lamp below hangs
            // 0.8 up and 0.5 out, and its direction leads exactly back to the frame's origin,
            // where the picture hangs.
            level.Painting(1.8f, 1.1f, 2);
            level.Light(new(0, 0.8f, -0.5f), 0xFFE0B8, 2.6f, range: 4, towards: new(0, -0.8f, 0.5f), cone: 120);
        }

        foreach (var x in (float[])[-2.6f, 3])
            using (level.OnWall(room, Side.North, x, 0.7f))
            {
                level.NightPanes(new Rect(-0.5f, 0, 1, 1.8f), 0x34507C, 2, 3, Palette.Walnut);
                level.Light(new(0, 1, -0.5f), 0x88A8E8, 2.6f, range: 5, radius: 0.4f);
                // Lifts the frame by another 2, to 2.7 above the floor, for the curtains alone. It
                // has to come last, since it stays open to the end of the pass and would raise
                // panes and light too.
                using var rod = level.At(0, 2, 0);
                level.Curtains(1.1f, 2.6f);
            }

        using (level.In(room, -3.9f, 24.6f))
            level.FloorLamp(1.8f);
        using (level.In(room, 4.3f, 20.7f))
            level.Globe();
        // Stands 0.9 to the right of the desk's middle, as far as the lamp stands to the left, and
        // at the same height and depth as the desk's frame above.
        using (level.In(room, 1.2f, 24.5f, 0.85f))
        {
            level
                .Use(Palette.Plain(0x7A4A20, 0.08f))
                .Lathe(Outlines.Of(0, 0, 0.05f, 0, 0.055f, 0.13f, 0.02f, 0.18f, 0.02f, 0.23f, 0, 0.25f), 12);
            level
                .Use(Palette.Plain(0xB8C8CC, 0.06f))
                .Cylinder(new(0.14f, 0, 0.05f), new(0.14f, 0.08f, 0.05f), 0.034f, 10);
        }
        using (level.OnWall(room, Side.East, 22.4f))
            level.Bookcase(2.2f, 2.5f, 12);
        foreach (var z in (float[])[21.2f, 24.6f])
            using (level.OnWall(room, Side.West, z, 1.9f))
                level.Sconce(0.7f);
    }

    /// <summary>Four directors look down on a model of their bank.</summary>
    public static void Boardroom(LevelBuilder level, PlanRoom room)
    {
        foreach (var x in (float[])[-13.4f, -11, -8.6f])
            using (level.Under(room, x, 23.4f))
                level.CeilingBowl(2.8f, drop: 0.3f);
        level.Stucco(room, Palette.Plaster, (-13.4f, 23.4f), (-11, 23.4f), (-8.6f, 23.4f));
        // Each x gets a chair on both sides of the table, ten in all. The small turn runs -8, 0,
        // 8, -8, 0 along the row, so the chairs at z 22 stand at 172, 180, 188, 172 and 180
        // degrees.
        foreach (var (i, x) in Paths.Spread(-14, -8, 5).Index())
        foreach (var (z, yaw) in (List<(float, float)>)[(22, 180), (24.8f, 0)])
            using (level.In(room, x, z, yaw: yaw + 8 * (i % 3 - 1)))
                level.SwivelChair(Palette.Leather.Tinted(0x2C3A4A));
        // The scale opens inside the table's frame, so it shrinks the model but not the height of
        // 0.85. The board of 46 by 21 becomes about 2.07 by 0.95.
        using (level.In(room, -11, 23.4f, 0.85f))
        using (level.Scaled(0.045f))
            ArchitectsModel(level);

        foreach (var (i, x) in ((float[])[-12.9f, -11.2f, -9.5f, -7.8f]).Index())
            using (level.OnWall(room, Side.North, x, 1.95f))
            {
                level.Painting(0.85f, 1.1f, 4 + i);
                level.Light(
                    new(0, 0.75f, -0.45f),
                    0xFFE0B8,
                    1.8f,
                    range: 3.5f,
                    towards: new(0, -0.8f, 0.5f),
                    cone: 110
                );
            }
        using (level.In(room, -5.6f, 20.6f))
            level.Palm(1.8f, 9);
    }

    /// <summary>The bank between its two alleys, in metres, with a street, trees and neighbours on a board of wood.</summary>
    private static void ArchitectsModel(LevelBuilder level)
    {
        var (stone, roof) = (Palette.Plain(0xD8CCB0, 0.6f), Palette.Plain(0x5E8474, 0.5f));
        level.Use(Palette.Walnut).Box(default, new(46, 0.6f, 21), 0.1f);
        // The ground ends at z -7.2, just where the street begins. Its top is at 0.42 and the
        // street's at 0.37, which gives a kerb; the white marks rest on the street.
        level.Use(Palette.Plain(0xA8A498, 0.8f)).Box(new(0, 0.32f, 1.4f), new(45, 0.2f, 17.2f));
        level.Use(Palette.Plain(0x3C4248, 0.8f)).Box(new(0, 0.32f, -8.7f), new(45, 0.1f, 3));
        foreach (var x in Paths.Spread(-22, 22, 11))
            level.Use(Palette.Paper).Box(new(x, 0.38f, -8.7f), new(1.6f, 0.02f, 0.16f));

        // Three storeys stand on each other: each foot is the sum of the heights below, 8.4 and
        // then 10.8. Whoever changes a height has to move the feet above it.
        House(default, new(34, 8.4f, 11), stone, roof);
        House(new(0, 8.4f, 0), new(20, 2.4f, 11.4f), stone, roof);
        House(new(0, 10.8f, 0), new(4.6f, 3, 6), stone, roof);
        foreach (var (side, height) in (List<(int, float)>)[(-1, 6), (1, 7.2f)])
            House(
                new(side * 20.4f, 0, 1),
                new(3.4f, height, 9),
                Palette.Plain(0xA4644C, 0.7f),
                Palette.Plain(0x50444C)
            );

        level.Use(stone).Block(new(-10, 0.4f, -7), new(10, 0.9f, -5.5f));
        // Names no paint and goes on with the stone of the line before. The columns fill the gap
        // between the two slabs, from 0.9 to 8.
        level.Block(new(-10, 8, -7), new(10, 9.4f, -5.5f));
        foreach (var x in Paths.Spread(-10, 10, 6))
            level.Use(stone).Cylinder(new(x, 0.9f, -6.5f), new(x, 8, -6.5f), 0.45f, 8);
        foreach (var x in (float[])[-15.5f, -12.5f, 12.5f, 15.5f, -20.4f, 20.4f])
        {
            level.Use(Palette.Walnut).Cylinder(new(x, 0.4f, -6), new(x, 1.8f, -6), 0.16f, 5);
            level.Use(Palette.Plain(0x4C7A3C, 0.9f)).Ellipsoid(new(x, 2.9f, -6), new(1.15f, 1.5f, 0.95f), 7);
        }

        // The street's marks lie at z -8.7, so the cars stand 0.7 to either side of them. The
        // cabin takes the body's paint and sinks 0.1 into it.
        foreach (
            var (x, z, color) in (List<(float, float, uint)>)
                [(-13, -8, 0xB03A34), (4, -9.4f, 0x3A6A9C), (9, -9.4f, 0xD8A83C)]
        )
        {
            level.Use(Palette.Plain(color, 0.3f)).Box(new(x, 0.8f, z), new(2.6f, 0.7f, 1.1f), 0.1f);
            level.Box(new(x - 0.2f, 1.3f, z), new(1.3f, 0.5f, 0.95f), 0.1f);
        }

        // Some clerk is always still at work.
        void House(Vector3 foot, Vector3 size, Paint wall, Paint top)
        {
            using var _ = level.At(foot);
            level.Use(wall).Box(new(0, size.Y / 2, 0), size);
            level.Use(top).Box(new(0, size.Y + 0.1f, 0), new(size.X - 0.7f, 0.3f, size.Z - 0.7f));
            // Windows are counted from the size: a side of 34 gets 14 columns, and a height of 8.4
            // two rows. The least is one, or the storey of 2.4 would have no row. Lit windows
            // follow from column, height and width, five columns apart in a row, so the model
            // looks the same at each build.
            foreach (var (width, _) in level.Flanks(size.X, size.Z))
            foreach (var (i, x) in Paths.Spread(-width / 2, width / 2, Math.Max(1, (int)(width / 2.3f))).Index())
            foreach (var y in Paths.Spread(0.8f, size.Y - 0.4f, Math.Max(1, (int)(size.Y / 3))))
                level
                    .Use((i + (int)(y + width)) % 5 == 0 ? Palette.Glow(0xFFD08C, 1.4f) : Palette.Plain(0x2C4460, 0.2f))
                    .Picture(new(x, y, -0.03f), new(1, 1.7f));
        }
    }
}
