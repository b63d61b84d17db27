/*
 * Models masks that keep to a human face or hide it, one method to a mask. Each method casts a
 * form or takes one of the two shared sculptures, calls Wear to draw it with its strap, and paints
 * on the applique it gets back. Marks are stacked by their lift, so whatever must stay visible,
 * above all an eye, needs a larger lift than what it crosses. Paired marks go inside BothSides,
 * whose side is positive on one half and negative on the other; marks that must not be mirrored
 * stay outside it.
 */
using Content.Geometry;
using static Content.Characters.Clay;
using static Content.Characters.MaskForms;
using static Content.Characters.Surfaces;

namespace Content.Characters;

/// <summary>Masks with a human face, or with none.</summary>
internal static class FaceMasks
{
    /// <summary>
    /// Shared by several masks, which differ only in the paint and marks they add. A change to this
    /// form or its triangle count changes them all.
    /// </summary>
    private static readonly Sculpture Portrait = Cast(Visage, 700, 75);
    private static readonly Sculpture Smooth = Cast(Blank, 420);

    public static void Harlequin(MeshBuilder mesh)
    {
        var on = mesh.Wear(Portrait, Gloss(0xF3EEE4));
        var (teal, black) = (Gloss(0x0E7C80), Gloss(0x121218));
        foreach (var side in mesh.BothSides())
        {
            // The lozenge surrounds the eye at a lift of 1.6, so the brass almond at 2.3 and the
            // hole at 2.9 both lie above it.
            on.Patch(side > 0 ? teal : black, 1.6f, 34, 28, 60, 86, 34, 156, 12, 86);
            on.Eye(0.2f, 7, Brass, grown: 2.5f, lift: 2.3f);
            on.Eye(0.2f, 7, lift: 2.9f);
            on.Stud(Brass, 34, 18, 4);
            for (var i = 0; i < 3; i++)
            {
                // Disposed at the end of each pass, so every feather starts from the mask's own
                // frame and the rolls of -12, -34 and -56 don't add up.
                using var fan = mesh.At(0, 150, 70 - 8 * i, pitch: -14, roll: -12 - 22 * i);
                // The side shifts the alternation by one: on the teal half the feathers run black,
                // teal, black, on the black half teal, black, teal.
                mesh.Use((i + (side + 1) / 2) % 2 == 0 ? teal : black)
                    .Extrude(Outlines.Of(0, 0, 16, 66 - 4 * i, 0, 104 - 8 * i, -16, 66 - 4 * i), 5, 2);
                mesh.Use(Brass).Sphere(new(0, 106 - 8 * i, 0), 5.5f, 6);
            }
        }

        on.Patch(Gloss(0xB01E32), 1.8f, -24, 20, -10, 8, 0, 6, 10, 8, 24, 20, 6, 22, 0, 19, -6, 22);
        on.Stud(Brass, 0, 166, 11);
    }

    public static void Clock(MeshBuilder mesh)
    {
        // Keeps only the egg's front, beyond z 58. The blank behind it is cut off at 70, so its
        // nose can't come through the dial, and the 12 between the two cuts lets them merge.
        var dial = Egg(new(0, 76, 62), new(112, 126, 66)).Where(point => 58 - point.Z);
        var on = mesh.Wear(Cast(dial.Add(Blank.Where(point => point.Z - 70)), 380), Gloss(0xEFE4C8));
        var ink = Satin(0x17151A);
        var rim = Outlines.Standing(Outlines.Moved(Outlines.Oval(218, 246, 24), 0, 76), 66);
        // The first point is repeated to close the ring, which is why it needs no caps.
        mesh.Use(Brass).Tube([.. rim, rim[0]], 8, 5, caps: false);
        mesh.Cylinder(new(0, 200, 66), new(0, 226, 66), 13, 8, 3);
        for (var hour = 0; hour < 12; hour++)
        {
            // The 1.13 stretches the circle to the dial's proportions, 126 to 112. Every third
            // mark is longer and wider: at hour 3 the way points straight up, and the mark runs
            // from y 76 + 1.13 * 72 = 157 to 182.
            var way = Outlines.Direction(30 * hour) * new Vector2(1, 1.13f);
            var from = hour % 3 == 0 ? 72 : 80;
            on.Line(ink, 1.6f, hour % 3 == 0 ? 8 : 4, way.X * from, 76 + way.Y * from, way.X * 94, 76 + way.Y * 94);
        }

        foreach (var _ in mesh.BothSides())
        {
            on.Oval(Brass, 1.6f, 35, 88, 40, 40, 12);
            on.Oval(Hole, 2.3f, 35, 88, 30, 30, 12);
        }

        // The hands are lifted to 4 to pass over the rings of the eyes at 1.6 and 2.3. The stud
        // covers the spot where both begin.
        on.Patch(ink, 4, 3, 52, -4, 46, 34, 8, 36, 18, 48, 6);
        on.Patch(ink, 4, -4, 53, 3, 47, -44, 0, -58, -4, -52, 8);
        on.Stud(Brass, 0, 50, 9, 4);
    }

    public static void Kintsugi(MeshBuilder mesh)
    {
        var on = mesh.Wear(Portrait, Gloss(0x1C2F55));
        var gold = Of(0xF2BE55, 0.3f, 0.7f, 0.08f);
        // Each row holds x and y in turn, so its length has to be even. A branch starts on a point
        // of the crack it leaves, as the third does at -4, 160 from the first; if one is moved,
        // the other must follow. The rows cover the whole face and are drawn without mirroring.
        float[][] cracks =
        [
            [-10, 188, -4, 160, -20, 138, -14, 116, -30, 96],
            [-36, 74, -30, 52, -46, 34, -36, 8, -44, -14],
            [-4, 160, 22, 148, 34, 124, 62, 128, 74, 116],
            [34, 124, 38, 96],
            [44, 76, 58, 58, 44, 36, 20, 28, 16, -4, -2, -18, 2, -40],
            [-46, 34, -72, 44],
            [-20, 138, -52, 146, -64, 160],
        ];
        Array.ForEach(cracks, crack => on.Line(gold, 1.8f, 3.4f, crack));
        on.Brush(Hole, 1.6f, 3, -20, 15, 0, 14, 20, 15);
        foreach (var _ in mesh.BothSides())
        {
            on.Eye(0.08f, 7, gold, grown: 1.8f, lift: 2);
            on.Eye(0.08f, 7, lift: 2.7f);
        }
    }

    public static void QuietChoir(MeshBuilder mesh)
    {
        // First a mound round the mouth, then a pit in it. The radii of 24 by 32 and 14 by 22
        // leave a lip 10 wide, and the dark oval of 25 by 40 fits inside the pit.
        var form = Visage.Add(Egg(new(0, 6, 106), new(24, 32, 16)), 6).Carve(Egg(new(0, 6, 126), new(14, 22, 16)), 4);
        var on = mesh.Wear(Cast(form, 700, 75), Flesh(0xDDD9D0));
        on.Oval(Hole, 2, 0, 6, 25, 40, 12);
        foreach (var _ in mesh.BothSides())
        {
            on.Eye(-0.32f, 8);
            on.Brush(Cloth(0x55524E), 1.6f, 5, 10, 126, 30, 112, 58, 104);
            on.Brush(Brass, 1.6f, 6, 38, 72, 42, 46, 40, 20);
        }
    }

    public static void HollowMoon(MeshBuilder mesh)
    {
        var on = mesh.Wear(Smooth, Satin(0x141A33));
        // The outer arc runs clockwise from 100 to -100 degrees and the inner one back from -80 to
        // 80, so that joined they form one outline that doesn't cross itself. At its widest the
        // crescent reaches from x 42 - 28 = 14 to 76.
        var outer = Paths.Sample(12, way => Outlines.Direction(100 - 200 * way) * new Vector2(76, 108));
        var inner = Paths.Sample(
            8,
            way => Outlines.Direction(-80 + 160 * way) * new Vector2(42, 100) - new Vector2(28, 0)
        );
        on.Patch(Of(0xE8EAF0, 0.35f, 0.4f, 0.04f), 3.5f, Outlines.Moved([.. outer, .. inner], 0, 74));
        foreach (
            var (x, y, size) in ((float, float, float)[])[(-40, 138, 11), (-58, 50, 8), (-30, 18, 10), (-16, 116, 6)]
        )
        {
            // Eight points 45 degrees apart, with every second one pulled in to a third of the
            // size, make a star of four rays.
            on.Patch(
                Glowing(0xFFE9A8, 0.3f),
                1.6f,
                [
                    .. Enumerable
                        .Range(0, 8)
                        .Select(i => new Vector2(x, y) + Outlines.Direction(45 * i) * (i % 2 == 0 ? size : size / 3)),
                ]
            );
        }

        foreach (var side in mesh.BothSides())
        {
            // On the moon's half the eye is lifted to 4.5 to clear the crescent at 3.5. The other
            // eye lies on the bare mask and glows.
            on.Eye(0, 7, side > 0 ? Hole : Glowing(0xC9D8FF, 0.2f), lift: side > 0 ? 4.5f : 2);
        }
    }

    public static void LivingSeam(MeshBuilder mesh)
    {
        // Only 70 triangles, so the faces are large and cut inside the curve; growing the blank by
        // 5 makes up for that. Marks are placed on the clay and not on these faces, hence the
        // generous lift of 2.9 below.
        var on = mesh.Wear(Cast(Blank.Grown(5), 70, crease: 0), Of(0x0B0C10, 0.14f, 0.3f));
        var light = Glowing(0x35E6D2);
        on.Line(light, 2.9f, 3, 0, 190, 0, 120, 0, 60, 0, -40);
        foreach (var _ in mesh.BothSides())
        {
            on.Brush(light, 2.9f, 5, 12, 80, 36, 86, 64, 102);
        }
    }

    /// <summary>The rain has begun.</summary>
    public static void ChalkFace(MeshBuilder mesh)
    {
        var on = mesh.Wear(Portrait, Cloth(0xF4F2EC));
        var (grey, charcoal) = (Cloth(0xA9A8A4), Cloth(0x2A2A2C));
        foreach (var side in mesh.BothSides())
        {
            on.Eye(-0.1f, 7.5f, charcoal, grown: 3, lift: 1.7f);
            on.Eye(-0.1f, 7.5f);
            // The streaks are uneven on purpose of the side: the long one runs down to y -6, the
            // short one stops at 22.
            on.Brush(charcoal, 1.6f, 7, 28, 76, 30 + 2 * side, 48, 27, side > 0 ? -6 : 22);
            on.Brush(grey, 1.5f, 6, 44, 74, 48, 44, 46, 30 - 26 * side);
        }

        on.Brush(charcoal, 1.8f, 5, -26, 18, -10, 10, 4, 12, 28, 8);
    }

    /// <summary>Behind a green eyeshade and a little window.</summary>
    public static void TicketClerk(MeshBuilder mesh)
    {
        var on = mesh.Wear(Portrait, Satin(0xD9B48A));
        var ink = Cloth(0x2A1C16);
        on.Patch(Brass, 1.8f, -30, -12, 30, -12, 30, 24, 0, 34, -30, 24);
        // Set in by 5 or 6 from the brass patch and lifted above it, which leaves the brass
        // showing as a frame. The bars, at 4, lie over both.
        on.Patch(Hole, 2.6f, -24, -7, 24, -7, 24, 21, 0, 28, -24, 21);
        Array.ForEach([-14f, 0, 14], x => on.Line(Brass, 4, 3, x, -9, x, 26));
        foreach (var _ in mesh.BothSides())
        {
            on.Eye(-0.12f, 7);
            on.Brush(ink, 1.8f, 8, 4, 42, 20, 40, 38, 30);
        }

        // A point of the eyeshade: round goes from one temple to the other, outwards from the band
        // to the edge. The reach is 0 at the temples and 86 in the middle, where the shade slopes
        // from 0, 132, 116 to about 0, 103, 202.
        Vector3 Shade(float round, float outwards)
        {
            var way = Outlines.Direction(10 + 160 * round);
            var reach = outwards * 86 * MathF.Pow(float.SinPi(round), 0.6f);
            return new Vector3(way.X * (88 + 0.2f * reach), 132 - 0.34f * reach, way.Y * 118 - 2 + reach);
        }

        mesh.Use(Of(0x1C7A4A, 0.16f, 0.1f)).Sheet(10, 2, Shade, twoSided: true);
        // Uses Shade with outwards 0, so the band follows the inner edge even if the shape is
        // changed.
        mesh.Use(Leather(0x2E1C12)).Tube(Paths.Sample(10, round => Shade(round, 0)), 6, 5);
    }

    /// <summary>A face from a security of great value, with the engraver's lines round its eyes.</summary>
    public static void BearerBond(MeshBuilder mesh)
    {
        var on = mesh.Wear(Portrait, Satin(0xDCE4CE));
        var (ink, deep, gold) = (Satin(0x2E7A5A), Satin(0x153F34), Metal(0xD9A94E, 0.34f));
        on.Oval(gold, 1.6f, 0, 150, 42, 30, 18);
        on.Oval(deep, 2.2f, 0, 150, 34, 23, 18);
        on.Line(gold, 2.9f, 3, 0, 164, 0, 136);
        // Drawn outside the loop, since a mirrored copy would cross the stroke.
        on.Line(gold, 2.9f, 3, 9, 158, -8, 155, -8, 151, 8, 149, 8, 144, -9, 142);
        foreach (var _ in mesh.BothSides())
        {
            for (var ring = 0; ring < 3; ring++)
            {
                // The middle oval has the mask's own colour, so the ink beneath it shows only as a
                // ring. Sizes shrink from 66 to 53 to 40 while the lift grows from 1.6 to 2.2, all
                // below the eye at 3.
                on.Oval(
                    ring % 2 == 0 ? ink : Satin(0xDCE4CE),
                    1.6f + 0.3f * ring,
                    33,
                    85,
                    66 - 13 * ring,
                    46 - 10 * ring,
                    16
                );
            }

            on.Eye(0.04f, 7, lift: 3);
            for (var line = 0; line < 4; line++)
            {
                on.Line(
                    ink,
                    1.6f,
                    2.2f,
                    20 + 5 * line,
                    46 - 8 * line,
                    46 + 3 * line,
                    40 - 9 * line,
                    70 - 2 * line,
                    44 - 8 * line
                );
            }

            on.Brush(deep, 1.9f, 5, 8, 112, 30, 116, 60, 106);
        }

        on.Patch(deep, 2, -20, 15, -6, 18, 0, 16, 6, 18, 20, 15, 0, 9);
    }

    /// <summary>Breath that froze on its way out.</summary>
    public static void Frostbite(MeshBuilder mesh)
    {
        var on = mesh.Wear(Cast(Visage.Grown(3), 150, crease: 0), Of(0xA9D2E6, 0.16f, 0.25f));
        var ice = Of(0xE6F6FF, 0.12f, 0.2f, 0.03f);
        foreach (var side in mesh.BothSides())
        {
            on.Eye(0.18f, 6.5f, Cloth(0x10304A), lift: 5);
            foreach (var (x, length) in ((float, float)[])[(8, 74), (22, 52), (36, 30)])
            {
                // Icicles start from a point on the surface, and the shift by side keeps the two
                // halves from matching exactly.
                var from = on.At(x + 2 * side, 8 - x / 4).Position;
                mesh.Use(ice).Cylinder(from, from + new Vector3(0, -length, 14), 8, 5, endRadius: 0.5f);
            }

            foreach (var (x, height, lean) in ((float, float, float)[])[(14, 66, 4), (38, 50, 14), (60, 34, 26)])
            {
                // The base is sunk 6 down and 8 back into the mask, so no gap shows beneath the
                // spike.
                var from = on.At(x, 170 - x / 2).Position - new Vector3(0, 6, 8);
                mesh.Use(ice).Cylinder(from, from + new Vector3(lean, height + 6 * side, -6), 11, 5, endRadius: 1);
            }
        }
    }

    /// <summary>Still water that shows whoever looks, and two drops that have just fallen.</summary>
    public static void Puddle(MeshBuilder mesh)
    {
        var on = mesh.Wear(Smooth, Of(0x9FB4C4, 0.06f, 0.95f));
        var ripple = Of(0xE4EEF6, 0.1f, 0.8f);
        foreach (var _ in mesh.BothSides())
        {
            foreach (var size in (float[])[56, 36])
            {
                on.Oval(ripple, 1.6f, 34, 86, size, 0.6f * size, 12);
                on.Oval(Of(0x6C8496, 0.08f, 0.95f), 2, 34, 86, size - 7, 0.6f * size - 6, 12);
            }

            // Above the ovals, which lie at 1.6 and 2.
            on.Eye(0, 6, lift: 3);
        }
    }

    public static void RakedLeaves(MeshBuilder mesh)
    {
        var on = mesh.Wear(Smooth, Cloth(0x4A2A16));
        uint[] colours = [0xB8481C, 0xD98A24, 0x8A2A1A, 0xC9A23A, 0x6E5A22];
        for (var i = 0; i < 34; i++)
        {
            // A sunflower's order leaves no gaps.
            var way = Outlines.Direction(137.5f * i) * MathF.Sqrt((i + 0.6f) / 34);
            var (at, turn) = (new Vector2(way.X * 84, 74 + way.Y * 112), 137.5f * i + 20 * (i % 3));
            // Leaves out a leaf whose middle falls within 20 across and 13 up or down of an eye.
            // Only the middle is tested, so a neighbour may still reach in; lifts run from 1.6 to
            // 2.95, just below the eyes at 3.
            if (Math.Abs(Math.Abs(at.X) - 33) > 20 || Math.Abs(at.Y - 86) > 13)
            {
                on.Patch(Cloth(colours[i % 5]), 1.6f + i % 4 * 0.45f, Leaf(at, turn, 21 + i % 3 * 4));
            }
        }

        foreach (var _ in mesh.BothSides())
        {
            on.Eye(0.15f, 8, lift: 3);
        }
    }

    /// <summary>
    /// Turns a unit outline by using two directions at right angles as its axes, then scales and
    /// moves it. The tip at 1.3 lies 27.3 from the middle for a size of 21.
    /// </summary>
    private static Vector2[] Leaf(Vector2 middle, float turn, float size) =>
        Array.ConvertAll(
            Outlines.Of(
                0,
                -1.2f,
                0.5f,
                -0.5f,
                0.95f,
                -0.3f,
                0.55f,
                0.2f,
                0.6f,
                0.7f,
                0,
                1.3f,
                -0.6f,
                0.7f,
                -0.55f,
                0.2f,
                -0.95f,
                -0.3f,
                -0.5f,
                -0.5f
            ),
            point => middle + size * (point.X * Outlines.Direction(turn) + point.Y * Outlines.Direction(turn + 90))
        );
}
