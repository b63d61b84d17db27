/*
 * Builds six garments for display, looked up by name in All, whose entries draw only when called
 * with a mesh. Each drawing method first calls Body for the sleeveless trunk, then sets flat
 * pieces and boxes before it at depths counted from Front, so that a larger offset lies further
 * out. What is drawn inside BothSides appears twice, mirrored, and the rest once. The coordinates
 * are millimetres and no scale is opened here, so the caller has to provide it.
 */
using Content.Geometry;
using static Content.Characters.Surfaces;

namespace Content.Characters;

/// <summary>Body armour as it hangs in a wardrobe. Worn, it is under the jacket. In millimetres, above the hips.</summary>
internal static class Vests
{
    /// <summary>
    /// Half the depth of 236 that Body gives its top ring, thus the front of the chest with no
    /// thickness; padding moves the surface out to Front + thickness.
    /// </summary>
    private const float Front = 118;

    public static IReadOnlyDictionary<string, Action<MeshBuilder>> All { get; } =
        new Dictionary<string, Action<MeshBuilder>>
        {
            ["Suit"] = DrawSuit,
            ["HarbourVest"] = DrawHarbour,
            ["CourierVest"] = DrawCourier,
            ["LatticeVest"] = DrawLattice,
            ["FoundryPlate"] = DrawFoundry,
            ["VaultShell"] = DrawVault,
        };

    private static void DrawSuit(MeshBuilder mesh)
    {
        var (cloth, lining) = (Cloth(0x2B3550), Satin(0x9A2A38));
        Body(mesh, cloth, lining, thickness: 0);
        mesh.Use(Linen).ExtrudeFront(Front + 2, 6, -48, 440, 48, 440, 0, 170);
        mesh.Use(lining).ExtrudeFront(Front + 6, 5, -12, 424, 12, 424, 17, 230, 0, 196, -17, 230);
        foreach (var _ in mesh.BothSides())
        {
            mesh.Use(cloth.Shaded(1.35f)).ExtrudeFront(Front + 8, 7, 46, 446, 92, 420, 78, 330, 4, 160, 10, 210);
        }

        Buttons(mesh, Brass, 12, 150, 60);
        mesh.Use(lining).ExtrudeFront(Front + 6, 5, 84, 300, 122, 306, 116, 330, 100, 318, 90, 328);
    }

    private static void DrawHarbour(MeshBuilder mesh)
    {
        var (canvas, navy) = (Cloth(0xC8672A), Cloth(0x22304A));
        Body(mesh, navy, navy.Shaded(0.5f), thickness: 12);
        // Rows lie 88 apart and the pads are 78 high, which leaves gaps of 10. The three straps,
        // at 100, 192 and 284, reach further out than the pads and so run across them.
        for (var row = 0; row < 4; row++)
        {
            foreach (var _ in mesh.BothSides())
            {
                mesh.Use(canvas).Box(new(78, 62 + 88 * row, Front + 14), new(126, 78, 44), 16);
            }
        }

        for (var row = 0; row < 3; row++)
        {
            mesh.Use(navy).Box(new(0, 100 + 92 * row, Front + 30), new(320, 18, 24), 4);
            mesh.Use(Brass).Box(new(0, 100 + 92 * row, Front + 44), new(44, 30, 8), 3);
            mesh.Use(Hole).Box(new(0, 100 + 92 * row, Front + 48), new(24, 12, 4));
        }
    }

    private static void DrawCourier(MeshBuilder mesh)
    {
        var (cream, leather) = (Cloth(0xD9CBA8), Leather(0x6E3F22));
        Body(mesh, cream, cream.Shaded(0.5f), thickness: 2);
        mesh.Use(leather).ExtrudeFront(Front + 8, 10, -150, 372, -112, 406, 150, 72, 132, 36);
        mesh.Use(leather.Shaded(0.8f)).Box(new(86, 92, Front + 18), new(122, 96, 36), 10);
        mesh.Use(leather).Box(new(86, 116, Front + 34), new(126, 50, 14), 5);
        mesh.Use(Brass).Box(new(86, 92, Front + 42), new(20, 20, 6), 2);
        Buttons(mesh, leather, 9, 60, 68, 5);
    }

    private static void DrawLattice(MeshBuilder mesh)
    {
        var (felt, brass) = (Cloth(0x2B2D33), Metal(0xB98A3E, 0.4f));
        Body(mesh, felt, felt.Shaded(0.6f), thickness: 8);
        // Seven slats lean one way and their mirror images the other, which makes the lattice.
        // Clamping trims them to 150 either side: for i = -3 both lower corners, -256 and -238,
        // fall on -150, so that slat ends in a point, while its top keeps -116 and -134.
        for (var i = -3; i <= 3; i++)
        {
            foreach (var _ in mesh.BothSides())
            {
                // For negative odd numbers i & 1 is still 1, where i % 2 would give -1, so the odd
                // slats all lie 3 further out.
                mesh.Use(i % 2 == 0 ? brass : Silver)
                    .ExtrudeFront(
                        Front + 14 + 3 * (i & 1),
                        5,
                        Math.Clamp(-70 + 62 * i, -150, 150),
                        40,
                        Math.Clamp(-52 + 62 * i, -150, 150),
                        40,
                        Math.Clamp(70 + 62 * i, -150, 150),
                        330,
                        Math.Clamp(52 + 62 * i, -150, 150),
                        330
                    );
            }
        }

        mesh.Use(Leather(0x40261A)).Box(new(0, 36, Front + 14), new(318, 26, 26), 6);
        // Still in the leather chosen for the lower bar, as Use holds until its next call.
        mesh.Box(new(0, 334, Front + 14), new(318, 22, 26), 6);
    }

    private static void DrawFoundry(MeshBuilder mesh)
    {
        var (iron, leather) = (Of(0x5D5A58, 0.5f, 0.6f), Leather(0x4A2A1A));
        Body(mesh, leather, leather.Shaded(0.5f), thickness: 14);
        mesh.Use(iron)
            .ExtrudeFront(
                Front + 30,
                34,
                -142,
                60,
                142,
                60,
                158,
                300,
                112,
                398,
                56,
                372,
                -56,
                372,
                -112,
                398,
                -158,
                300
            );
        mesh.Use(iron.Shaded(1.25f)).ExtrudeFront(Front + 50, 14, -10, 76, 10, 76, 14, 360, -14, 360);
        foreach (var _ in mesh.BothSides())
        {
            // Five rivets a side, at 84, 136, 188, 240 and 292; a sixth at 344 would overhang the
            // plate's slanting edge.
            for (var y = 84; y < 300; y += 52)
            {
                mesh.Use(Brass).Sphere(new(132, y, Front + 46), 8, 8);
            }

            mesh.Use(iron.Shaded(0.8f)).Box(new(84, 26, Front + 16), new(112, 48, 34), 8);
        }
    }

    private static void DrawVault(MeshBuilder mesh)
    {
        var (steel, brass) = (Of(0x8C939C, 0.34f, 0.75f), Metal(0xD9A94E, 0.3f));
        Body(mesh, Cloth(0x23262C), Hole, thickness: 18);
        mesh.Use(steel)
            .ExtrudeFront(
                Front + 38,
                48,
                -160,
                20,
                160,
                20,
                172,
                310,
                124,
                412,
                60,
                384,
                -60,
                384,
                -124,
                412,
                -172,
                310
            );
        // Pitched by 90, local y points out of the chest, so the parts of the wheel are stacked by
        // y: back disc to 8, inner disc to 18, hub to 42.
        using (mesh.At(0, 204, Front + 62, pitch: 90))
        {
            mesh.Use(steel.Shaded(0.7f)).Cylinder(new(0, -6, 0), new(0, 8, 0), 116, 32, 4);
            mesh.Use(brass).Torus(new(0, 10, 0), 112, 6, 32);
            mesh.Use(steel).Cylinder(new(0, 4, 0), new(0, 18, 0), 84, 32, 4);
            mesh.Use(brass).Torus(new(0, 34, 0), 54, 6, 24);
            foreach (var _ in mesh.Around(5))
            {
                // Each spoke ends at 54, the radius of the ring at the same height.
                mesh.Use(brass).Beam(new(0, 34, 0), new(0, 34, 54), new(9, 9), 2);
                mesh.Use(steel.Shaded(1.2f)).Cylinder(new(0, 12, 98), new(0, 22, 98), 8, 10, 2);
            }

            mesh.Use(brass).Cylinder(new(0, 14, 0), new(0, 42, 0), 16, 16, 3);
        }
    }

    /// <summary>Without sleeves: up to the armpits all round, and over the shoulders in two straps.</summary>
    private static void Body(MeshBuilder mesh, Paint outside, Paint inside, float thickness)
    {
        // Thickness counts twice because it is added on either side: 12 turns a width of 322 into
        // 346.
        Vector3[] Ring(float y, float width, float depth) =>
            Outlines.Lying(Outlines.Oval(width + 2 * thickness, depth + 2 * thickness, 28, 2.5f), y);
        mesh.Use(outside)
            .Loft([Ring(0, 322, 216), Ring(90, 316, 214), Ring(210, 344, 230), Ring(300, 360, 236)], caps: false);
        // The inside is only a shallow piece one millimetre high, just under the rim at 300 and
        // narrower than it.
        mesh.Use(inside).Loft([Ring(298, 356, 232), Ring(299, 350, 226)]);
        foreach (var _ in mesh.BothSides())
        {
            // The strap starts and ends at 292, below the rim at 300, so that no gap opens where
            // it joins the trunk in front and behind.
            mesh.Use(outside)
                .Sweep(
                    Paths.Smooth(
                        Paths.Through(
                            118,
                            292,
                            Front - 6,
                            120,
                            380,
                            Front - 14,
                            112,
                            440,
                            46,
                            108,
                            452,
                            0,
                            112,
                            436,
                            -50,
                            120,
                            370,
                            14 - Front,
                            118,
                            292,
                            6 - Front
                        )
                    ),
                    _ => Outlines.Oval(64, 12 + thickness, 12, 3),
                    Vector3.UnitZ
                );
        }

        // Fills the chest between the straps, likewise starting below the rim, and dips to 340 at
        // the neck.
        mesh.Use(outside)
            .ExtrudeFront(Front - 4, 14 + thickness, -120, 280, 120, 280, 96, 372, 56, 352, 0, 340, -56, 352, -96, 372);
    }

    private static void Buttons(MeshBuilder mesh, Paint paint, float radius, float from, float step, int count = 2)
    {
        for (var i = 0; i < count; i++)
        {
            // The first button lies 40 below from: the suit's 150 and 60 give 110 and 170, while
            // the courier's 60 and 68 run from 20 to 292.
            mesh.Use(paint).Sphere(new(0, from - 40 + step * i, Front + 4), radius, 10);
        }
    }

    /// <summary>A flat piece at that depth, its outline given as seen by whoever stands before it.</summary>
    private static void ExtrudeFront(this MeshBuilder mesh, float z, float thickness, params float[] outline)
    {
        using var _ = mesh.At(0, 0, z);
        // The last argument is held to a third of the thickness, so thin pieces get less: 5 gives
        // 1.67, and from 9 upwards it stays at 3.
        mesh.Extrude(Outlines.Of(outline), thickness, Math.Min(3, thickness / 3));
    }
}
