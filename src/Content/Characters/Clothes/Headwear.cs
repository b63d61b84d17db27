/*
 * Makes hats, helmets, goggles and glasses for a head. Methods that take a paint return an action,
 * which draws once it is given a mesh; those with fixed colours draw directly. Shells are either
 * static sculptures shared by all wearers or lofts through ovals from Ring, and details on a
 * sculpted shell go through an Applique made from the clay of that shell. Where keeps the clay at
 * which its function is negative. Inside BothSides, parts are written for the positive side.
 */
using Content.Geometry;
using static Content.Characters.Clay;
using static Content.Characters.Surfaces;

namespace Content.Characters;

/// <summary>What a <see cref="Face"/> can wear, in millimetres from the head's bone.</summary>
internal static class Headwear
{
    /// <summary>
    /// The lower edge depends on z: 92 in the middle, 118 from about z = 47 forwards and 62 from
    /// about z = -55 backwards, so the face stays free and the back is covered. The side slabs are
    /// added after this cut, which would otherwise trim them.
    /// </summary>
    private static readonly Sculpture HelmetShell = new(
        Egg(new(0, 122, -4), new(97, 98, 118))
            .Where(point => Math.Clamp(92 + 0.55f * point.Z, 62, 118) - point.Y, 5)
            .Add(Slab(new(86, 76, -2), new(32, 72, 58), 14).Mirrored(), 3),
        5,
        380
    );

    /// <summary>Down to the jaw, with a slit to see through.</summary>
    private static readonly Sculpture Bucket = new(
        Egg(new(0, 116, -4), new(106, 106, 126))
            .Add(Slab(new(0, 40, 52), new(176, 150, 156), 52), 10)
            .Add(Slab(new(0, 132, 92), new(168, 22, 74), 10), 6)
            .Where(point => Math.Min(60 - point.Y, 8 - point.Z))
            .Where(point => -30 - point.Y),
        6,
        460
    );

    /// <summary>
    /// The edge dips towards the front: 108 at z = 100 and 128 at z = -100.
    /// </summary>
    private static readonly Sculpture Beanie = new(
        Egg(new(0, 118, -4), new(86, 98, 108)).Where(point => 118 - 0.1f * point.Z - point.Y, 3),
        6,
        160
    );

    /// <summary>
    /// Math.Max asks for both conditions, which leaves a strip from height 65 to 115 in front of z
    /// = 36. The carved egg notches its lower edge in the middle.
    /// </summary>
    private static readonly Sculpture Goggles = new(
        Egg(new(0, 88, 8), new(90, 150, 108))
            .Where(point => Math.Max(Math.Abs(point.Y - 90) - 25, 36 - point.Z), 8)
            .Carve(Egg(new(0, 58, 112), new(20, 24, 40)), 6),
        4,
        160
    );

    /// <summary>
    /// Cut off at 112, just under the upper edge of the goggles at 115, so that they cover its rim
    /// in front.
    /// </summary>
    private static readonly Sculpture Hood = new(
        Skulls.Square.Clay.Grown(4).Add(Egg(new(0, 36, 60), new(48, 54, 58)), 14).Where(point => point.Y - 112),
        6,
        300
    );

    private static readonly Sculpture Crown = new(
        Trunk(0, (138, 87, 101, -108), (200, 78, 92, -98), (238, 66, 82, -86))
            .Carve(Egg(new(0, 250, 0), new(36, 30, 74)), 18)
            .Carve(Egg(new(68, 222, 62), new(26, 34, 36)).Mirrored(), 14),
        6,
        200
    );

    public static Action<MeshBuilder> PeakedCap(Paint cloth, Paint badge) =>
        mesh =>
        {
            // The band reaches up to 160 while the cloth above starts at 158, so the overlap
            // leaves no gap between them.
            mesh.Use(Cloth(0x101114)).Loft([Ring(168, 208, 128, 0.08f), Ring(172, 210, 160, 0.08f)]);
            mesh.Use(cloth)
                .Loft(
                    [
                        Ring(172, 210, 158, 0.08f),
                        Ring(222, 256, 198, 0.2f),
                        Ring(214, 248, 208, 0.2f),
                        Ring(110, 130, 218, 0.16f),
                    ],
                    crease: 50
                );
            Vector3 Peak(float round, float outwards)
            {
                var way = Outlines.Direction(15 + 150 * round);
                // The reach is 0 at both ends, where the peak closes onto the band, and greatest
                // in the middle. At round = 0.5 and outwards = 1 it is 56, and the point is (0,
                // 112.5, 156).
                var reach = outwards * 56 * float.SinPi(round);
                return new Vector3(way.X * 84, 128 + 8 * way.Y - 0.42f * reach, way.Y * 103 - 3 + reach);
            }

            mesh.Use(Gloss(0x0C0C0E)).Sheet(8, 2, Peak, twoSided: true);
            mesh.Use(badge).Tube(Paths.Sample(8, round => Peak(round, 0.06f) + new Vector3(0, 9, 0)), 3, 4);
            using var _ = mesh.At(0, 186, 114, pitch: 22);
            mesh.Extrude(Outlines.Of(0, -19, 15, -6, 15, 12, 0, 18, -15, 12, -15, -6), 6, 2);
        };

    public static Action<MeshBuilder> Trilby(Paint felt) =>
        mesh =>
        {
            // The foot of the crown has a half width of 87 and the hole in the brim one of 85, so
            // the brim begins inside the felt and can go without caps.
            Crown.Draw(mesh, felt);
            mesh.Use(felt)
                .Loft(
                    [
                        Ring(170, 206, 138, 0),
                        Ring(256, 300, 138, -0.08f),
                        Ring(256, 300, 143, -0.08f),
                        Ring(170, 206, 146, 0),
                    ],
                    caps: false
                );
            mesh.Use(Satin(0x1A1715)).Loft([Ring(180, 216, 144, 0), Ring(173, 209, 170, 0)], caps: false);
        };

    public static void Helmet(MeshBuilder mesh)
    {
        HelmetShell.Draw(mesh, Satin(0x2B323C));
        new Applique(mesh, HelmetShell.Clay, 30).Box(Metal(0x3A3D42), 0, 158, new(38, 42, 16));
    }

    /// <summary>A helmet with a steel visor.</summary>
    public static void PlatedHelmet(MeshBuilder mesh)
    {
        var steel = Of(0x353B30, 0.5f, 0.2f);
        // Above 60 the shell goes all round; below that, down to -30, just the part in front of z
        // = 8 is left to guard the jaw.
        Bucket.Draw(mesh, steel);
        var face = new Applique(mesh, Bucket.Clay, 24);
        // The outline is given as pairs of x and height. Its lower edge rises from 82 to 90 in the
        // middle.
        face.Patch(Of(0xE08A2C, 0.2f, 0.7f, 0.06f), 3, -68, 108, 68, 108, 64, 86, 12, 82, 0, 90, -12, 82, -64, 86);
        foreach (var _ in mesh.BothSides())
        {
            face.Stud(Metal(0x6A6E66), 66, 34, 7, 2);
            face.Line(Hole, 2, 5, 14, 30, 44, 34);
            face.Line(Hole, 2, 5, 14, 14, 40, 18);
        }
    }

    /// <summary>A miner's, with a brim all round and a lamp in front.</summary>
    public static Action<MeshBuilder> PitHelmet(Paint shell) =>
        mesh =>
        {
            mesh.Use(shell)
                .Loft(
                    [
                        Ring(214, 262, 130, -0.05f),
                        Ring(216, 264, 136, -0.05f),
                        Ring(186, 226, 146, 0),
                        Ring(176, 214, 186, 0),
                        Ring(138, 172, 222, 0),
                        Ring(70, 92, 238, 0),
                    ],
                    crease: 40
                );
            mesh.Use(shell.Shaded(0.8f)).Box(new(0, 226, -3), new(16, 24, 176), 6);
            mesh.Use(Leather(0x1C1814)).Box(new(0, 176, 108), new(46, 44, 12), 4);
            mesh.Use(Metal(0x8A8E92)).Cylinder(new(0, 178, 110), new(0, 178, 132), 22, 12, 3);
            // Begins 2 mm inside the housing, which ends at z = 132, and is 5 mm smaller in
            // radius, so it sits within the rim.
            mesh.Use(Gloss(0xFFF0C8)).Cylinder(new(0, 178, 130), new(0, 178, 135), 17, 12);
        };

    /// <summary>A soft cap with a short peak.</summary>
    public static Action<MeshBuilder> Cap(Paint cloth) =>
        mesh =>
        {
            Beanie.Draw(mesh, cloth);
            Vector3 Peak(float round, float outwards)
            {
                var way = Outlines.Direction(25 + 130 * round);
                // The root makes the peak fuller near its corners than the sine alone. SinPi gives
                // exactly 0 at 1, whereas the sine of a rounded π can fall just below zero, and
                // its root would be NaN.
                var reach = outwards * 62 * MathF.Sqrt(float.SinPi(round));
                return new Vector3(way.X * 84, 122 - 0.25f * reach, way.Y * 104 - 4 + reach);
            }

            mesh.Use(cloth.Shaded(0.8f)).Sheet(8, 2, Peak, twoSided: true);
        };

    /// <summary>The same under ear muffs.</summary>
    public static Action<MeshBuilder> CapAndMuffs(Paint cloth) =>
        mesh =>
        {
            // Cap only returns an action; the second pair of brackets runs it.
            Cap(cloth)(mesh);
            // The arc goes from x = 102 over a height of 222 to x = -102. The muffs span 78 to 112
            // on each side and so hide its ends.
            mesh.Use(Satin(0x17181B))
                .Tube(
                    Paths.Sample(8, way => new Vector3(102 * float.CosPi(way), 76 + 146 * float.SinPi(way), -12)),
                    6,
                    5
                );
            foreach (var _ in mesh.BothSides())
            {
                mesh.Use(Satin(0xC2401E)).Cylinder(new(78, 72, -8), new(112, 72, -10), 33, 10, 6);
            }
        };

    public static void HoodAndGoggles(MeshBuilder mesh)
    {
        // The head skin holds for the hood alone; the goggles are drawn with whatever skin the
        // caller has set.
        using (mesh.Skinned(Skin.Head))
        {
            Hood.Draw(mesh, Cloth(0x1D2026));
        }

        Goggles.Draw(mesh, Satin(0x14161A), under: Skulls.Cranium);
        new Applique(mesh, Goggles.Clay, 22).Patch(
            Of(0xE08A2C, 0.2f, 0.7f, 0.06f),
            2,
            -68,
            104,
            68,
            104,
            66,
            78,
            26,
            74,
            0,
            90,
            -26,
            74,
            -66,
            78
        );
    }

    public static void Glasses(MeshBuilder mesh)
    {
        mesh.Use(Gloss(0x2A1C14));
        foreach (var _ in mesh.BothSides())
        {
            var rim = Outlines.Standing(Outlines.Moved(Outlines.Oval(46, 32, 10, 2.8f), 32, Skulls.EyeY), 98);
            // The first point is repeated to close the rim. The bridge drawn next starts at x = 0,
            // where the halves from both sides meet.
            mesh.Tube([.. rim, rim[0]], 1.9f, 3, caps: false);
            mesh.Tube(Paths.Through(0, 91, 100, 10, 89, 98), 1.9f, 3, caps: false);
            mesh.Tube(Paths.Through(55, 89, 98, 72, 91, 80, 80, 96, 0), 1.9f, 3, caps: false);
        }
    }

    /// <summary>
    /// Lays the oval flat: its second axis becomes z, moved back by 3, and the height changes with
    /// it by the tilt. A negative tilt lowers the front, so Ring(256, 300, 138, -0.08f) is at 126
    /// in front and 150 behind.
    /// </summary>
    private static Vector3[] Ring(float width, float depth, float y, float tilt) =>
        Array.ConvertAll(Outlines.Oval(width, depth), point => new Vector3(point.X, y + tilt * point.Y, point.Y - 3));
}
