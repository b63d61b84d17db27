/*
 * Builds masks in the shape of objects, each drawn by one public method into the mesh it is given.
 * Diver draws the shared Bowl as its base, while the others start with Strap and then stack solids
 * in front of the face. Places opened with At or Scaled nest and last until their using ends, so
 * the meaning of a coordinate depends on which are still open. The paint set with Use also stays
 * in force for the calls that follow. Loops over BothSides and Around describe one part and have
 * it drawn for each side or turn.
 */
using Content.Geometry;
using static Content.Characters.Clay;
using static Content.Characters.Surfaces;

namespace Content.Characters;

/// <summary>Things that somebody has put on his head.</summary>
internal static class ObjectMasks
{
    /// <summary>
    /// The cut is zero at y = -58, negative above it (-58 at y = 0) and positive below (2 at y =
    /// -60), so the shape ends level there, just short of the limb's end at -60. The ring that
    /// Diver draws at y = -54 covers that edge.
    /// </summary>
    private static readonly Sculpture Bowl = new(
        Egg(new(0, 84, 4), new(108, 126, 122))
            .Add(Limb(new(0, 26, 10), 98, new(0, -60, 4), 80), 20)
            .Where(point => -58 - point.Y),
        6,
        360
    );

    /// <summary>A diver's helmet of copper, with three windows and a pipe for air that he no longer needs.</summary>
    public static void Diver(MeshBuilder mesh)
    {
        var glass = Of(0x17383C, 0.1f, 0.3f, 0.04f);
        Bowl.Draw(mesh, Metal(0xB5683A, 0.36f));
        // Stretches the ring alone; the block has to end before the windows, or they would be
        // pushed forward as well.
        using (mesh.Scaled(new Vector3(1, 1, 1.12f)))
        {
            mesh.Use(Brass).Torus(new(0, -54, 3), 78, 13, 16, 6);
        }

        foreach (var yaw in (float[])[0, 82, -82])
        {
            var size = yaw == 0 ? 1 : 0.72f;
            // The sine puts the side windows at about (±99, 84, 22), and the front one sits at (0,
            // 84, 118). Pitch 90 turns the lathe's y axis outwards, so heights in the outlines
            // below are distances out from the helmet.
            using var window = mesh.At(
                new Vector3(0, 84, 4) + new Vector3(MathF.Sin(yaw * MathF.PI / 180) * 100, 0, yaw == 0 ? 114 : 18),
                yaw,
                pitch: 90
            );
            mesh.Use(Brass)
                .Lathe(Outlines.Of(0, -6, 52 * size, -6, 50 * size, 16, 41 * size, 18, 40 * size, 6), 14, 40);
            mesh.Use(glass).Lathe(Outlines.Of(42 * size, 5, 24 * size, 11, 0, 13), 14);
            if (yaw == 0)
            {
                mesh.Use(Brass).Beam(new(-44, 17, 0), new(44, 17, 0), new(6, 6));
                mesh.Beam(new(0, 17, -44), new(0, 17, 44), new(6, 6));
            }
        }

        mesh.Use(Brass).Cylinder(new(0, 196, 4), new(0, 224, 4), 24, 10, 4);
        mesh.Cylinder(new(0, 216, 4), new(0, 216, -46), 11, 8, 3);
    }

    /// <summary>A wireless set with a pointed speaker, still tuned in.</summary>
    public static void Wireless(MeshBuilder mesh)
    {
        mesh.Strap();
        var (wood, trim) = (Gloss(0x6E3A1C), Satin(0xD8A24A));
        var gable = Outlines.Of(-96, -50, 96, -50, 96, 96, 84, 148, 56, 194, 0, 232, -56, 194, -84, 148, -96, 96);
        using (mesh.At(0, 0, 74))
        {
            mesh.Use(wood).Extrude(gable, 108, 9);
            mesh.Box(new(0, -56, 0), new(212, 18, 124), 5);
        }

        // The front of the case lies at 74 plus half its depth of 108, which is 128. One unit more
        // lays the face on the wood and not in it, so change these numbers together.
        using (mesh.At(0, 0, 129))
        {
            mesh.Use(trim).Extrude(Outlines.Of(-72, 40, 72, 40, 72, 100, 60, 142, 0, 196, -60, 142, -72, 100), 8, 3);
            foreach (var _ in mesh.BothSides())
            {
                // The depths rise from the trim's 8 to 12 and then 14, which brings the hole and
                // the glow out in front of what lies behind them.
                mesh.Use(Hole).Extrude(Outlines.Of(10, 52, 58, 52, 58, 98, 36, 136, 10, 98), 12);
                mesh.Use(Glowing(0xFFC46A, 0.3f)).Extrude(Outlines.Of(22, 78, 48, 78, 46, 88, 24, 88), 14);
                mesh.Use(trim).Cylinder(new(60, -12, 0), new(60, -12, 20), 15, 9, 3);
            }

            mesh.Use(Glowing(0xFFD890, 0.4f)).Extrude(Outlines.Arc(new(0, -30), 40, 0, 180, 8), 8, 2);
            // The needle is about 38 long, from (0, -30) to (20, 2), and so ends inside the dial's
            // radius of 40.
            mesh.Use(Hole).Beam(new(0, -30, 6), new(20, 2, 6), new(4, 4));
        }

        var mast = Paths.Through(74, 150, 40, 108, 268, 24, 146, 396, 8);
        mesh.Use(Silver).Tube(mast, way => 5.5f - 3 * way, 5);
        // Reads the place from the path itself, so the ball stays on the tip when the points
        // change.
        mesh.Sphere(mast[^1], 9, 6);
    }

    /// <summary>A metronome whose pendulum has stopped on the beat.</summary>
    public static void Metronome(MeshBuilder mesh)
    {
        mesh.Strap();
        // A rounded rectangle lying at height y, moved 72 forward. The rings share one rounding
        // and thus one number of points, which lets Loft join them corner to corner.
        Vector3[] Ring(float y, float width, float depth) =>
            Array.ConvertAll(
                Outlines.Lying(Outlines.Rounded(Outlines.Rectangle(width, depth), 12, 1), y),
                point => point + new Vector3(0, 0, 72)
            );

        var (wood, plate) = (Gloss(0x2A1216), Satin(0xEFE6D2));
        mesh.Use(wood).Loft([Ring(-56, 214, 136), Ring(-36, 214, 136), Ring(-30, 196, 118)], crease: 30);
        // The front runs back from z = 130 at y = -32 to z = 104 at y = 276, a lean of about 4.8
        // degrees. The pitch of the front below repeats that angle, so a change to these rings
        // needs a new pitch there.
        mesh.Loft([Ring(-32, 194, 116), Ring(276, 84, 64), Ring(300, 50, 36)], crease: 30);

        // On its sloping front.
        using var front = mesh.At(new Vector3(0, -30, 131), pitch: -4.8f);
        mesh.Use(plate).Extrude(Outlines.Of(-70, 14, 70, 14, 34, 286, -34, 286), 5, 2);
        foreach (var _ in mesh.BothSides())
        {
            mesh.Use(Hole).Extrude(Outlines.Moved(Outlines.Oval(34, 20, 8), 31, 112), 9);
            mesh.Use(Brass).Extrude(Outlines.Of(11, 130, 48, 146, 48, 152, 11, 138), 9, 1);
        }

        mesh.Use(Brass).Extrude(Outlines.Of(-26, 44, 26, 44, 18, 36, -18, 36), 9, 1);
        // Opened inside the place of the front, so the rod leans with the case as well as swinging
        // by 15 degrees. The weight is drawn in the same place and therefore stays on the rod.
        using var swung = mesh.At(new Vector3(0, 60, 9), roll: -15);
        mesh.Use(Silver).Beam(Vector3.Zero, new(0, 318, 0), new(6, 6));
        mesh.Use(Brass).Extrude(Outlines.Of(-22, 196, 22, 196, 30, 232, -30, 232), 18, 4);
    }

    /// <summary>Lit from seven in the evening.</summary>
    public static void StreetLamp(MeshBuilder mesh)
    {
        mesh.Strap();
        // Swapping x and y mirrors the hexagon across its diagonal. It happens to every ring
        // alike, so corner n of one ring still belongs to corner n of the next.
        Vector3[] Ring(float y, float radius) =>
            Array.ConvertAll(
                Outlines.Lying(Array.ConvertAll(Outlines.Circle(radius, 6), at => new Vector2(at.Y, at.X)), y),
                point => point + new Vector3(0, 0, 26)
            );

        var iron = Satin(0x17191C);
        var (low, high) = (Ring(-38, 84), Ring(158, 122));
        // The glass needs no caps because the iron base, with its top at -36, and the roof, from
        // 154 upwards, close it. Its radii of 80 and 117 keep it inside the bars, whose rings have
        // 84 and 122.
        mesh.Use(Glowing(0xFFB85A, 0.55f)).Loft([Ring(-36, 80), Ring(156, 117)], caps: false, crease: 20);
        mesh.Use(iron).Loft([Ring(-56, 62), Ring(-50, 90), Ring(-36, 90)], crease: 20);
        mesh.Loft([Ring(154, 128), Ring(166, 132), Ring(212, 44), Ring(224, 40), Ring(236, 16)], crease: 20);
        mesh.Sphere(new(0, 246, 26), 13, 8);
        // The 6 must match the corner count in Ring, since low and high are indexed by corner.
        for (var edge = 0; edge < 6; edge++)
        {
            mesh.Beam(low[edge], high[edge], new(9, 9));
        }

        foreach (var _ in mesh.BothSides())
        {
            using var pane = mesh.At(new Vector3(32, 84, 122), pitch: -8);
            mesh.Use(Hole).Extrude(Outlines.Oval(26, 34, 10), 8);
        }
    }

    /// <summary>The best seats in the house, with the curtain half drawn.</summary>
    public static void OperaBox(MeshBuilder mesh)
    {
        mesh.Strap();
        var (velvet, gilt) = (Cloth(0x8E1424), Metal(0xD9A94E, 0.35f));
        using (mesh.At(0, 0, 78))
        {
            mesh.Use(Cloth(0x2A070C))
                .Extrude(Outlines.Of(-92, -46, 92, -46, 92, 150, 56, 196, -56, 196, -92, 150), 90, 8);
        }

        using var front = mesh.At(0, 0, 126);
        // The last outline is the opening in the frame. Its lower edge at y = 14 is also the top
        // of the parapet drawn next, so the two heights belong together.
        mesh.Use(gilt)
            .Extrude(
                Outlines.Of(-106, -58, 106, -58, 106, 156, 64, 210, 0, 226, -64, 210, -106, 156),
                14,
                4,
                Outlines.Of(-84, 14, 84, 14, 84, 148, 50, 184, -50, 184, -84, 148)
            );
        mesh.Use(velvet).Extrude(Outlines.Of(-98, -50, 98, -50, 98, 14, -98, 14), 26, 8);
        mesh.Use(gilt).Beam(new(-102, 18, 4), new(102, 18, 4), new(30, 9), 3);
        foreach (var _ in mesh.BothSides())
        {
            for (var fold = 0; fold < 3; fold++)
            {
                // The folds start at x = 78, 58 and 38 with shades of 1.25, 1.05 and 0.85, but all
                // pass through (82, 58, 4), where the gilt tie gathers them.
                var top = 78 - 20 * fold;
                mesh.Use(velvet.Shaded(1.25f - 0.2f * fold))
                    .Tube(
                        Paths.Smooth(Paths.Through(top, 176 - 6 * fold, 0, top + 4, 110, 6, 82, 58, 4, 80, 20, 0), 2),
                        11,
                        6
                    );
            }

            mesh.Use(gilt).Cylinder(new(70, 60, 8), new(94, 56, 8), 9, 6, 2);
            mesh.Use(Glowing(0xF4E8C8, 0.15f)).Extrude(Outlines.Moved(Outlines.Oval(18, 9, 8), 24, 90), 4);
        }
    }

    /// <summary>The round door of a small vault, with its wheel for a nose.</summary>
    public static void VaultDoor(MeshBuilder mesh)
    {
        mesh.Strap();
        var (steel, dark) = (Metal(0x9AA3AC, 0.32f), Metal(0x4A525C, 0.45f));
        // Pitch 90 turns the disc to the front: local y now points out of the face and local z
        // points down. An eye at z = -14 therefore sits at height 90, and the wheel at z = 26 at
        // height 50.
        using var door = mesh.At(new Vector3(0, 76, 96), pitch: 90);
        mesh.Use(dark).Lathe(Outlines.Of(0, -70, 96, -66, 116, -30, 124, -8, 124, 4), 28, 30);
        mesh.Use(steel).Lathe(Outlines.Of(124, -6, 124, 14, 104, 20, 98, 12, 90, 12, 84, 20, 0, 24), 28, 30);
        foreach (var _ in mesh.Around(8))
        {
            mesh.Use(Brass).Cylinder(new(0, 16, 112), new(0, 24, 112), 6, 8, 2);
            mesh.Use(dark).Cylinder(new(0, -6, 118), new(0, -6, 140), 10, 8, 3);
        }

        foreach (var _ in mesh.BothSides())
        {
            mesh.Use(Brass).Cylinder(new(38, 22, -14), new(38, 30, -14), 22, 14, 3);
            mesh.Use(Hole).Cylinder(new(38, 28, -14), new(38, 31, -14), 15, 12);
        }

        mesh.Use(Brass).Cylinder(new(0, 20, 26), new(0, 54, 26), 9, 10, 2);
        // Nested in the place of the door, so that the spokes below turn around the centre of the
        // wheel and not that of the door.
        using var wheel = mesh.At(0, 50, 26);
        mesh.Torus(Vector3.Zero, 32, 5, 20, 6);
        foreach (var _ in mesh.Around(5))
        {
            mesh.Cylinder(Vector3.Zero, new(0, 0, 44), 3.6f, 6);
            mesh.Sphere(new(0, 0, 46), 6.5f, 6);
        }
    }

    /// <summary>
    /// Uses the same turned disc as VaultDoor, so y again measures the distance out of the face and
    /// a negative z lies above the centre.
    /// </summary>
    public static void SunDial(MeshBuilder mesh)
    {
        mesh.Strap();
        var (bronze, light) = (Metal(0x6F7F62, 0.5f), Metal(0xD9B45E, 0.34f));
        using var dial = mesh.At(new Vector3(0, 76, 118), pitch: 90);
        mesh.Use(bronze).Lathe(Outlines.Of(0, -86, 78, -80, 118, -16, 122, -4, 122, 6, 108, 10, 0, 6), 24, 30);
        foreach (var hour in mesh.Around(12))
        {
            // Hours divisible by three get marks 9 wide and 28 long, the others 5 by 18. Around
            // does the turning, so one position on the rim serves them all.
            mesh.Use(light).Box(new(0, 8, 92), new(hour % 3 == 0 ? 9 : 5, 5, hour % 3 == 0 ? 28 : 18));
        }

        foreach (var _ in mesh.BothSides())
        {
            mesh.Use(Hole).Cylinder(new(34, 5, -10), new(34, 9, -10), 14, 10);
        }

        // The hand that casts the shadow is its nose.
        using var upright = mesh.At(Vector3.Zero, yaw: 90);
        // The quarter turn stands the outline on edge: its x runs along the disc, its y out of the
        // face, and the 7 becomes the thickness of the blade.
        mesh.Use(light).Extrude(Outlines.Of(-44, 4, 40, 4, 34, 82), 7, 1.5f);
    }
}
