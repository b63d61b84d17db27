using Content.Geometry;
using static Content.Characters.Surfaces;

namespace Content.Characters;

/// <summary>What the crew carries on its backs.</summary>
internal static class Bags
{
    private static readonly Sculpture Barrel = new(
        Clay.Slab(default, new(230, 540, 190), 78).Embossed(point => 4 * MathF.Cos(point.Y / 19)),
        12,
        260
    );

    /// <summary>A duffel slung across the back, its strap over the jacket of that build.</summary>
    public static void Duffel(MeshBuilder mesh, Build build, Paint canvas)
    {
        using var skin = mesh.Skinned(Skin.Harness);
        using var scale = mesh.Millimetres();
        var strap = Of(0x3B2618, 0.7f);
        var front = new Applique(mesh, build.Jacket.Clay, 45);
        var waist = build == Build.Broad ? 160 : 130;
        front.Line(strap, 15, 38, -100, 1424 + build.Neck, -72, 1390, 40, 1220, waist - 14, 1090);
        front.Box(Brass, -42, 1345, new(42, 20, 8), 16);
        mesh.Use(strap);
        mesh.Sweep(
            Paths.Through(
                -100,
                1422 + build.Neck,
                40,
                -102,
                1443 + build.Neck,
                -26,
                -108,
                1462,
                -108,
                -116,
                1400,
                -160
            ),
            _ => Outlines.Rectangle(38, 8)
        );
        mesh.Sweep(
            Paths.Through(waist - 6, 1090, 66, waist + 16, 1060, -10, waist + 4, 1040, -100, 130, 1030, -170),
            _ => Outlines.Rectangle(38, 8),
            Vector3.UnitX
        );

        using var rigid = mesh.OnBone(Bone.Chest);
        using var slung = mesh.At(0, 1220, -212, roll: 34);
        Barrel.Draw(mesh, canvas);
        var back = new Applique(mesh, Barrel.Clay, 60, yaw: 180);
        back.Line(Brass, 5, 7, 0, -215, 0, 215);
        back.Band(strap, -134, -104, 5, 12);
        back.Band(strap, 104, 134, 5, 12);
    }
}
