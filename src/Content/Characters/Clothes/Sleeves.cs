using Content.Geometry;
using Engine.Mathematics;
using static Content.Characters.Surfaces;

namespace Content.Characters;

/// <summary>The sleeves of a jacket with their cuffs, as their wearer sees them.</summary>
internal static class Sleeves
{
    private static readonly Sculpture Right = new(
        Build.Broad.Sleeve.Embossed(point =>
            0.6f * MathF.Sin((point.X - point.Y) / 13 + 2 * MathF.Sin(point.Z / 17 + point.X / 40))
        ),
        4.5f,
        1100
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
            mesh.Use(Linen).Lathe(Outlines.Of(35, -44, 35, -16, 34, -14, 32, -14, 31, -16, 20, -30), 20, 70);
            mesh.Use(Brass).Cylinder(new(-33, -22, 0), new(-38, -22, 0), 4.5f, 10, 1);
        }
    }
}
