using Content.Geometry;
using static Content.Characters.Clay;
using static Content.Characters.Surfaces;

namespace Content.Characters;

/// <summary>Things that somebody has put on his head.</summary>
internal static class ObjectMasks
{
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
        using (mesh.Scaled(new Vector3(1, 1, 1.12f)))
        {
            mesh.Use(Brass).Torus(new(0, -54, 3), 78, 13, 16, 6);
        }

        foreach (var yaw in (float[])[0, 82, -82])
        {
            var size = yaw == 0 ? 1 : 0.72f;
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

        using (mesh.At(0, 0, 129))
        {
            mesh.Use(trim).Extrude(Outlines.Of(-72, 40, 72, 40, 72, 100, 60, 142, 0, 196, -60, 142, -72, 100), 8, 3);
            foreach (var _ in mesh.BothSides())
            {
                mesh.Use(Hole).Extrude(Outlines.Of(10, 52, 58, 52, 58, 98, 36, 136, 10, 98), 12);
                mesh.Use(Glowing(0xFFC46A, 0.3f)).Extrude(Outlines.Of(22, 78, 48, 78, 46, 88, 24, 88), 14);
                mesh.Use(trim).Cylinder(new(60, -12, 0), new(60, -12, 20), 15, 9, 3);
            }

            mesh.Use(Glowing(0xFFD890, 0.4f)).Extrude(Outlines.Arc(new(0, -30), 40, 0, 180, 8), 8, 2);
            mesh.Use(Hole).Beam(new(0, -30, 6), new(20, 2, 6), new(4, 4));
        }

        var mast = Paths.Through(74, 150, 40, 108, 268, 24, 146, 396, 8);
        mesh.Use(Silver).Tube(mast, way => 5.5f - 3 * way, 5);
        mesh.Sphere(mast[^1], 9, 6);
    }

    /// <summary>A metronome whose pendulum has stopped on the beat.</summary>
    public static void Metronome(MeshBuilder mesh)
    {
        mesh.Strap();
        Vector3[] Ring(float y, float width, float depth) =>
            Array.ConvertAll(
                Outlines.Lying(Outlines.Rounded(Outlines.Rectangle(width, depth), 12, 1), y),
                point => point + new Vector3(0, 0, 72)
            );

        var (wood, plate) = (Gloss(0x2A1216), Satin(0xEFE6D2));
        mesh.Use(wood).Loft([Ring(-56, 214, 136), Ring(-36, 214, 136), Ring(-30, 196, 118)], crease: 30);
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
        using var swung = mesh.At(new Vector3(0, 60, 9), roll: -15);
        mesh.Use(Silver).Beam(Vector3.Zero, new(0, 318, 0), new(6, 6));
        mesh.Use(Brass).Extrude(Outlines.Of(-22, 196, 22, 196, 30, 232, -30, 232), 18, 4);
    }
}
