/*
 * Lays gear over what Shirtsleeves draws: pockets, shoulder pieces and sleeve patches on both
 * sides, badge and radio on one, then boxes round the belt.
 */
using Content.Geometry;
using static Content.Characters.Surfaces;

namespace Content.Characters;

/// <summary>The shirt of a guard or a police officer, with badge, radio and a belt full of gear.</summary>
internal sealed record Uniform(Build Build, Paint Fabric, Paint Trim, Paint Badge) : Shirtsleeves(Build, Fabric)
{
    protected override void DrawTop(MeshBuilder mesh, Applique front)
    {
        // With a waistcoat the base swaps only its own front; the one used below still lies on the
        // shirt.
        base.DrawTop(mesh, front);
        var gear = Leather(0x151517);
        foreach (var _ in mesh.BothSides())
        {
            front.Patch(Fabric.Shaded(0.95f), 3.5f, 48, 1300, 128, 1300, 128, 1222, 116, 1210, 60, 1210, 48, 1222);
            front.Patch(Trim, 6, 46, 1316, 130, 1316, 130, 1292, 88, 1280, 46, 1292);
            front.Stud(Badge, 88, 1296, 4.5f, 7, 5);
            mesh.Use(Trim).Beam(new(78, 1446 + Build.Neck, -18), new(176, 1410 + Build.Neck, -15), new(38, 9));
            new Applique(mesh, Top.Clay, 30, yaw: 90).Oval(Trim, 3, 15, 1395, 62, 52, 6);
        }

        front.Patch(Badge, 6, -88, 1336, -70, 1352, -68, 1378, -88, 1388, -108, 1378, -106, 1352);
        front.Box(gear, 104, 1392, new(34, 52, 24));
        front.Brush(gear, 8, 7, 108, 1366, 142, 1220, 112, 1050);
        using var skin = mesh.Skinned(Skin.Harness);
        foreach (
            var (yaw, size) in ((float, Vector3)[])
                [
                    (40, new(44, 70, 34)),
                    (-42, new(58, 62, 34)),
                    (-85, new(38, 112, 36)),
                    (95, new(70, 130, 36)),
                    (165, new(70, 60, 30)),
                ]
        )
        {
            // Half the height is taken off so that each box, short or tall, hangs from 1040, the
            // belt's upper edge: one of 130 has its middle at 975.
            new Applique(mesh, Build.Trousers.Clay, 50, yaw).Box(gear, 0, 1040 - size.Y / 2, size, 6);
        }
    }
}
