using Content.Geometry;
using Engine.Mathematics;
using static Content.Characters.Surfaces;

namespace Content.Characters;

/// <summary>The sleeves of a jacket with their cuffs, as their wearer sees them.</summary>
internal static class Sleeves
{
    private static readonly Sculpture Right = new(
        Build.Broad.Sleeve.Embossed(point =>
            Fold((point.X - point.Y) / 30 + 1.4f * MathF.Sin(point.Z / 24 + point.X / 60))
                * Scalars.SmoothStep(0.05f, 0.13f, Vector3.Distance(point / 1000, Anatomy.Wrist))
            - 1.5f
        ),
        3.5f,
        1300
    );

    public static void Draw(MeshBuilder mesh, Paint cloth)
    {
        foreach (var side in mesh.BothSides())
        {
            using var skin = mesh.Skinned(Skin.Sleeves);
            using (mesh.Millimetres())
            {
                Right.Draw(mesh, cloth);
            }

            // The cuff turns with the wrist, so that its link stays beside the thumb.
            using var wrist = mesh.OnBone(Bone.Of(side, Limb.Wrist));
            using var scale = mesh.Millimetres(Anatomy.Hand * new Pose(Vector3.Zero, Quaternion.Euler(90, 0)));
            mesh.Use(cloth).Lathe(Outlines.Of(37, -64, 40.5f, -54, 39, -31, 37.5f, -28, 34, -28), 20, 70);
            mesh.Use(Linen).Lathe(Outlines.Of(35, -44, 35.5f, -12, 34.5f, -10, 32, -10, 31, -12, 20, -30), 20, 70);
            mesh.Use(Brass).Cylinder(new(-33, -19, 0), new(-38, -19, 0), 4.5f, 10, 1);
        }
    }

    /// <summary>Narrow ridges between wide hollows.</summary>
    private static float Fold(float across) => 3.5f * MathF.Pow(MathF.Sin(across), 8);
}
