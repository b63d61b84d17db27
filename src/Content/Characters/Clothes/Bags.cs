/*
 * Hangs a duffel bag on the back of a dressed figure, fitted to whatever clay it is given. Duffel
 * first sweeps the strap along points that Strap finds by casting rays onto the worn garment, in
 * body coordinates. It then binds to the chest bone, moves into the bag's own tilted frame and
 * draws Barrel with its brass line and bands. The strap has to come before that change of frame.
 */
using Content.Geometry;
using Engine.Mathematics;
using static Content.Characters.Surfaces;

namespace Content.Characters;

/// <summary>What the crew carries on its backs.</summary>
internal static class Bags
{
    /// <summary>
    /// The cosine raises and sinks the cloth by up to 4 mm, with one fold about every 119 mm (2π ×
    /// 19) of its length.
    /// </summary>
    private static readonly Sculpture Barrel = new(
        Clay.Slab(default, new(230, 540, 190), 78).Embossed(point => 4 * MathF.Cos(point.Y / 19)),
        12,
        260
    );

    /// <summary>A duffel slung across the back, its strap over whatever is worn.</summary>
    public static void Duffel(MeshBuilder mesh, Clay worn)
    {
        using var skin = mesh.Skinned(Skin.Harness);
        using var scale = mesh.Millimetres();
        var strap = Of(0x3B2618, 0.7f);
        mesh.Use(strap).Sweep(Strap(worn), _ => Outlines.Rectangle(38, 8), new Vector3(0, 0.6f, -0.8f));
        // Sits on the strap's front run, which passes x = -46 at a height of about 1341; if the
        // path in Strap moves, this has to follow.
        new Applique(mesh, worn, 45).Box(Brass, -46, 1345, new(44, 22, 8), 12);

        using var rigid = mesh.OnBone(Bone.Chest);
        using var slung = mesh.At(0, 1220, -212, roll: 34);
        Barrel.Draw(mesh, Cloth(0x4A5138));
        var back = new Applique(mesh, Barrel.Clay, 60, yaw: 180);
        back.Line(Brass, 5, 7, 0, -215, 0, 215);
        back.Band(strap, -134, -104, 5, 12);
        back.Band(strap, 104, 134, 5, 12);
    }

    /// <summary>From the bag over the left shoulder, down to the right hip and back to the bag.</summary>
    private static Vector3[] Strap(Clay worn)
    {
        const float lift = 7;
        Vector3 At(Vector3 from, Vector3 towards)
        {
            // The ray starts outside the body and aims inwards, so it meets the outer face of the
            // garment.
            var point = worn.Hit(from, (towards - from).Normalized);
            return point + worn.NormalAt(point, 12) * lift;
        }

        return
        [
            At(new(-90, 1400, -500), new(-90, 1400, 0)),
            At(new(-102, 1800, -200), new(-102, 1440, -50)),
            At(new(-104, 1800, 40), new(-104, 1440, -10)),
            At(new(-104, 1700, 300), new(-100, 1440, 20)),
            .. Paths.Sample(
                6,
                way => At(new(-80 + 200 * way, 1390 - 290 * way, 500), new(-80 + 200 * way, 1390 - 290 * way, 0))
            ),
            At(new(500, 1062, 200), new(0, 1072, -10)),
            At(new(500, 1046, -200), new(0, 1056, -20)),
            At(new(120, 1050, -500), new(120, 1050, 0)),
        ];
    }
}
