/*
 * Builds elaborate masks in two ways. Jackpot is assembled from solids in front of a strap, while
 * the others put on a cast head with Wear and lay patches, ovals, strokes and eyes on its surface
 * through the object that Wear returns. SunKing adds free solids around the head as well. Repeated
 * parts come from loops that work out position, angle and paint from a counter, so counts and step
 * sizes must fit each other.
 */
using Content.Geometry;
using static Content.Characters.MaskForms;
using static Content.Characters.Surfaces;

namespace Content.Characters;

/// <summary>Masks that cost hours of work, and look it.</summary>
internal static class TreasureMasks
{
    private static Paint Gold => Metal(0xF2BE55, 0.26f);

    /// <summary>Covered in little mirrors, of which some catch the lights of the floor.</summary>
    public static void MirrorBall(MeshBuilder mesh)
    {
        const float Tile = 12.5f;
        var on = mesh.Wear(Cast(Blank, 420), Metal(0x3A3E48, 0.5f));
        Paint[] mirrors =
        [
            Metal(0xEEF2F8, 0.08f),
            Metal(0xAEB8C8, 0.1f),
            Metal(0xD8DEE8, 0.06f),
            Metal(0x8C96AA, 0.12f),
            Glowing(0xFF7CC8, 0.22f),
            Metal(0xF6F2FF, 0.08f),
            Metal(0xB8C2D2, 0.1f),
            Glowing(0x7CE0FF, 0.22f),
            Metal(0xC8D0DE, 0.08f),
        ];
        var next = 0;
        for (var y = -26f; y < 186; y += Tile)
        {
            // Half the width at this height, taken from an ellipse: 86 at y = 85 and about 45 in
            // the lowest row. The root needs y to be within 130 of 85, which the rows from -26 to
            // 174 are.
            var reach = 86 * MathF.Sqrt(1 - MathF.Pow((y - 85) / 130, 2));
            // The tiles span 2.7 radians, so their count follows the width: 18 at y = 86.5 but 9
            // at y = -26. It must not reach zero, because Across divides by it.
            var count = (int)(reach * 2.7f / Tile);
            for (var i = 0; i < count; i++)
            {
                // Leaves 6 per cent of a tile free at either side, where the dark base shows as a
                // joint.
                var (left, right) = (Across(i + 0.06f), Across(i + 0.94f));
                // Multiplying by 7 modulo 13 scatters the paints: the first tiles take 0, 7, 1, 8,
                // 2 and 0. In 13 tiles the indices 0 to 3 come up twice, the two glowing paints
                // once each. The counter also advances for tiles that are left out below, so the
                // eyes do not shift the pattern.
                var paint = mirrors[next++ * 7 % 13 % mirrors.Length];
                // Leaves out tiles whose middle is 12 to 54 from the centre line in a row within
                // 10 of y = 85, to keep the eyes free. That is the row at 86.5 alone; its
                // neighbours at 74 and 99 are 11 and 14 away.
                if (Math.Abs(Math.Abs((left + right) / 2) - 33) > 21 || Math.Abs(y - 85) > 10)
                {
                    on.Patch(paint, 2.4f, Outlines.Rectangle(left, y - 0.44f * Tile, right, y + 0.44f * Tile));
                }
            }

            // Tile 0 lies at -1.35 radians and the last edge at 1.35; the sine makes tiles
            // narrower towards the sides, as on a round body.
            float Across(float tile) => reach * MathF.Sin((tile / count - 0.5f) * 2.7f);
        }

        foreach (var _ in mesh.BothSides())
        {
            on.Eye(0.1f, 8, lift: 2.8f);
        }
    }

    /// <summary>Three sevens. It pays when it likes.</summary>
    public static void Jackpot(MeshBuilder mesh)
    {
        mesh.Strap();
        var (red, ivory) = (Gloss(0xB0122A), Satin(0xF6F0DE));
        var body = Outlines.Of(-98, -54, 98, -54, 98, 150, 70, 206, -70, 206, -98, 150);
        using (mesh.At(0, 0, 76))
        {
            mesh.Use(red).Extrude(body, 100, 10);
        }

        using var front = mesh.At(0, 0, 127);
        mesh.Use(Gold).Extrude(Outlines.Rectangle(-88, 118, 88, 180), 8, 3);
        mesh.Extrude(Outlines.Rectangle(-88, 46, 88, 108), 8, 3);
        mesh.Extrude(Outlines.Rectangle(-64, -40, 64, 26), 8, 3);
        mesh.Use(Hole).Extrude(Outlines.Rectangle(-54, -30, 54, 16), 10);
        foreach (var x in (float[])[-56, 0, 56])
        {
            mesh.Use(ivory).Extrude(Outlines.Rectangle(x - 25, 125, x + 25, 173), 11, 1);
            mesh.Use(Glowing(0xFF3A2E, 0.35f))
                .Extrude(
                    Outlines.Moved(Outlines.Of(-15, 18, 15, 18, 15, 11, 1, -19, -9, -19, 5, 9, -15, 9), x, 149),
                    14,
                    1
                );
        }

        foreach (var _ in mesh.BothSides())
        {
            mesh.Use(ivory).Extrude(Outlines.Rectangle(4, 53, 80, 101), 11, 1);
            mesh.Use(Hole).Extrude(Outlines.Moved(Outlines.Oval(40, 22, 12), 38, 78), 13);
        }

        // The different moduli keep height and tilt from repeating together: coin 4 lies at x =
        // 14, y = -19 with pitch 60 and roll 80. The steps of 14 run from -42 to 42 and stay
        // inside the mouth, which ends at 54.
        for (var coin = 0; coin < 7; coin++)
        {
            using var fallen = mesh.At(
                -42 + 14 * coin,
                -24 + 5 * (coin % 3),
                8,
                pitch: 60 + 9 * (coin % 4),
                roll: 20 * coin
            );
            mesh.Use(Gold).Cylinder(new(0, -2, 0), new(0, 2, 0), 12, 10, 1);
        }

        // Still in the place of the front, so z = -50 means 77 for the whole mask, beside the
        // case. Outside the loop over BothSides, the lever appears once.
        mesh.Use(Silver).Tube(Paths.Smooth(Paths.Through(96, 30, -50, 128, 40, -46, 132, 150, -30), 3), 6, 6);
        mesh.Use(red).Sphere(new(132, 158, -29), 16, 10);
    }

    /// <summary>Coloured glass between lead, lit from within.</summary>
    public static void RoseWindow(MeshBuilder mesh)
    {
        var on = mesh.Wear(Cast(Blank, 520), Metal(0x15161C, 0.5f));
        uint[] panes = [0xD8203A, 0x2456D8, 0xF0A81E, 0x16915A, 0x7A34C8, 0x1EA8C8];
        var middle = new Vector2(0, 138);
        for (var petal = 0; petal < 12; petal++)
        {
            // A turn is a fraction of the petal's 30 degrees. Corners keep 0.08 away from the
            // border at reach 15 and 0.04 at reach 30, which leaves a strip of lead about 1.3 wide
            // at both.
            Vector2 At(float turn, float reach) => middle + Outlines.Direction(30 * (petal + turn)) * reach;
            on.Patch(Lit(petal), 2, [At(0.08f, 15), At(0.04f, 30), At(0.5f, 40), At(0.96f, 30), At(0.92f, 15)]);
        }

        on.Oval(Lit(2), 2, middle.X, middle.Y, 24, 24, 12);
        on.Patch(Lit(0), 2, -8, 92, 8, 92, 13, 42, 0, 32, -13, 42);
        on.Patch(Lit(1), 2, -30, 22, 0, 12, 30, 22, 24, 2, 0, -6, -24, 2);
        on.Patch(Lit(2), 2, -22, -4, 0, -12, 22, -4, 14, -30, -14, -30);
        foreach (var _ in mesh.BothSides())
        {
            on.Patch(Lit(3), 2, 13, 92, 34, 101, 56, 97, 64, 108, 46, 120, 24, 104);
            on.Patch(Lit(4), 2, 60, 92, 72, 104, 78, 76, 72, 54, 62, 72);
            on.Patch(Lit(5), 2, 15, 70, 34, 70, 34, 46, 18, 42);
            on.Patch(Lit(2), 2, 38, 70, 58, 70, 68, 48, 38, 44);
            on.Patch(Lit(1), 2, 20, 36, 38, 40, 36, 16, 34, 26);
            on.Patch(Lit(0), 2, 42, 39, 66, 42, 58, 12, 40, 2);
            on.Eye(0.12f, 8, lift: 2.6f);
        }

        // Wraps the number, so the twelve petals go through the six colours twice and no two
        // neighbours match.
        Paint Lit(int pane) => Of(panes[pane % panes.Length], 0.12f, glow: 0.22f);
    }

    /// <summary>A face of few large facets.</summary>
    public static void CutDiamond(MeshBuilder mesh)
    {
        var on = mesh.Wear(Cast(Visage.Grown(5), 120, crease: 0), Of(0xD4F0FF, 0.05f, 0.55f, 0.03f));
        var (deep, spark) = (Of(0x1C4E78, 0.08f, 0.5f), Glowing(0xFFFFFF, 0.6f));
        foreach (var side in mesh.BothSides())
        {
            on.Eye(0.22f, 8, deep, grown: 3, lift: 3);
            on.Eye(0.22f, 7, lift: 4);
            // The side shifts the stars, so the halves are no mirror images: 1 gives x = 58 and
            // 30, -1 gives 42 and 58.
            foreach (var (x, y, size) in ((float, float, float)[])[(50 + 8 * side, 132, 13), (44 - 14 * side, 30, 9)])
            {
                // Even corners reach the full size and odd ones a sixth of it, which makes a star
                // of four points.
                on.Patch(
                    spark,
                    4,
                    [
                        .. Enumerable
                            .Range(0, 8)
                            .Select(i =>
                                new Vector2(x, y) + Outlines.Direction(45 * i) * (i % 2 == 0 ? size : size / 6)
                            ),
                    ]
                );
            }
        }
    }

    /// <summary>Gold, lapis, and rays all round.</summary>
    public static void SunKing(MeshBuilder mesh)
    {
        var on = mesh.Wear(Cast(Visage, 700, 75), Gold);
        var (lapis, dark) = (Gloss(0x1B2F8C), Metal(0x8A5A1A, 0.4f));
        on.Oval(lapis, 1.8f, 0, 146, 24, 30, 12);
        on.Brush(dark, 1.6f, 4, -22, 15, 0, 13, 22, 15);
        foreach (var _ in mesh.BothSides())
        {
            on.Eye(0.05f, 8, lapis, grown: 3, lift: 1.8f);
            on.Eye(0.05f, 7, lift: 2.6f);
            on.Brush(lapis, 1.8f, 6, 10, 108, 34, 116, 62, 106);
            on.Brush(dark, 1.6f, 4, 44, 56, 52, 30, 44, 6);
        }

        for (var ray = 0; ray < 20; ray++)
        {
            // Twenty steps of 18 degrees close the circle. An odd number of rays would put two
            // long ones side by side at the top.
            using var turned = mesh.At(new Vector3(0, 80, 18), roll: 18 * ray);
            var isLong = ray % 2 == 0;
            mesh.Use(isLong ? Gold : dark)
                .Extrude(Outlines.Of(-13, 84, 13, 84, 3, isLong ? 176 : 142, -3, isLong ? 176 : 142), 7, 2);
        }
    }
}
