using Content.Geometry;
using Engine.Mathematics;
using static Content.Characters.Surfaces;

namespace Content.Characters;

/// <summary>The sleeves of a jacket with their cuffs, as their wearer sees them: smooth cloth with a few bold folds.</summary>
internal static class Sleeves
{
    /// <summary>Millimetres from the elbow, height and width, and the side that it is on: degrees from the back of the hand.</summary>
    private static readonly (float At, float Height, float Width, float Side)[] Winding =
    [
        (52, 7, 17, -30),
        (118, 5.5f, 16, 65),
        (186, 3.5f, 11, -50),
    ];

    private static readonly Vector3 IntoCrook = (Anatomy.Shoulder + Anatomy.Wrist - 2 * Anatomy.Elbow).Normalized;

    private static readonly Sculpture Right = new(Build.Broad.Sleeve.Embossed(Folds), 3, 2200);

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
            for (var button = 0; button < 3; button++)
            {
                // Towards the thumb and the palm, where the wearer sees them.
                using var place = mesh.At(new Vector3(-28, -34 - 11 * button, 28), yaw: -45, pitch: 90);
                mesh.Use(Gloss(0x0E0E10)).Lathe(Outlines.Of(4.4f, -2, 4.4f, 1, 3, 2.4f, 0, 1.6f), 8, 60);
            }
        }
    }

    /// <summary>How far the cloth stands out: steep towards the hand, soft towards the elbow.</summary>
    private static float Folds(Vector3 point)
    {
        var local = Anatomy.Hand.InverseTransformPoint(point / 1000) * 1000;
        var (along, side) = (local.Z + 1000 * Anatomy.Forearm, float.RadiansToDegrees(MathF.Atan2(local.X, local.Y)));
        var height = 0f;
        foreach (var fold in Winding)
        {
            var aside = Scalars.DeltaAngle(fold.Side, side);
            var past = along - fold.At - 0.24f * aside;
            height += fold.Height * Crest(past, fold.Width) * Scalars.SmoothStep(100, 20, Math.Abs(aside));
        }

        var inside = Vector3.Dot((point / 1000 - Anatomy.Elbow).Normalized, IntoCrook);
        var crook = 7 * Crest(along - 16, 16) + 6 * Crest(along + 18, 15);
        return height + crook * Scalars.SmoothStep(0.2f, 0.8f, inside);
    }

    private static float Crest(float past, float width) =>
        past > 0 ? Scalars.SmoothStep(0.6f * width, 0, past) : Scalars.SmoothStep(-1.5f * width, 0, past);

    /// <summary>Soft light shows no folds, so their crests are dyed paler.</summary>
    private static Color Shade(Vector3 position)
    {
        var light = 0.8f + 0.026f * Folds(position with { X = Math.Abs(position.X) } * 1000);
        return new Color(light, light, light);
    }
}
