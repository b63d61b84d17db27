using Content.Geometry;
using Engine.Mathematics;
using static Content.Characters.Surfaces;

namespace Content.Characters;

/// <summary>The sleeves of a jacket with their cuffs, as their wearer sees them.</summary>
internal static class Sleeves
{
    private const float FoldHeight = 7;

    private static readonly Sculpture Right = new(
        Build.Broad.Sleeve.Embossed(point => FoldHeight * Folds(point) - 2.5f),
        3,
        2200
    );

    public static void Draw(MeshBuilder mesh, Paint cloth)
    {
        foreach (var side in mesh.BothSides())
        {
            using var skin = mesh.Skinned(Skin.Sleeves);
            using (mesh.Tinted(Shade))
            using (mesh.Millimetres())
            {
                Right.Draw(mesh, cloth);
            }

            // The cuff turns with the wrist, so that its link stays beside the thumb.
            using var wrist = mesh.OnBone(Bone.Of(side, Limb.Wrist));
            using var scale = mesh.Millimetres(Anatomy.Hand * new Pose(Vector3.Zero, Quaternion.Euler(90, 0)));
            mesh.Use(cloth.Shaded(0.85f)).Lathe(Outlines.Of(37, -64, 40.5f, -54, 39, -31, 37.5f, -28, 34, -28), 20, 70);
            mesh.Use(Linen).Lathe(Outlines.Of(35, -44, 35.5f, -12, 34.5f, -10, 32, -10, 31, -12, 20, -30), 20, 70);
            mesh.Use(Brass).Cylinder(new(-33, -19, 0), new(-38, -19, 0), 4.5f, 10, 1);
        }
    }

    /// <summary>From 0 to 1: narrow ridges between wide hollows, which come and go around the arm.</summary>
    private static float Folds(Vector3 point)
    {
        var along = (point.X - point.Y) / 24;
        var ridge = MathF.Pow(MathF.Sin(along + 1.1f * MathF.Sin(point.Z / 22 + point.X / 60)), 4);
        var strength = 0.65f + 0.35f * MathF.Sin(point.Z / 17 + 1.7f * along);
        return ridge * strength * Scalars.SmoothStep(0.05f, 0.09f, Vector3.Distance(point / 1000, Anatomy.Wrist));
    }

    /// <summary>Soft light shows no folds, so their hollows are dyed darker.</summary>
    private static Color Shade(Vector3 position)
    {
        var light = 0.78f + 0.45f * Folds(position with { X = Math.Abs(position.X) } * 1000);
        return new Color(light, light, light);
    }
}
