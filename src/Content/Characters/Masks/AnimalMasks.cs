/*
 * Models animal masks into a mesh builder, one method to a mask. Most of them add and carve clay
 * on the shared Blank, turn it into a sculpture with Cast, and call Wear, which draws strap and
 * form and returns the applique that paints eyes and markings on the surface. Forms are described
 * for one half only, since Cast mirrors them, and paired details are drawn inside BothSides.
 * Details on the middle line are drawn once, outside that loop. PaperFox goes without clay and
 * builds its faces from corner points, so it calls Strap itself.
 */
using Content.Geometry;
using static Content.Characters.Clay;
using static Content.Characters.MaskForms;
using static Content.Characters.Surfaces;

namespace Content.Characters;

/// <summary>Masks of beasts and birds.</summary>
internal static class AnimalMasks
{
    /// <summary>Red lacquer, with a door knocker through its nose.</summary>
    public static void Bull(MeshBuilder mesh)
    {
        // Carve comes last so that no later lump fills the nostril. Its centre at x 21, y 28 is
        // repeated by the dark oval painted below, and the two have to move together.
        var form = Blank
            .Add(Slab(new(0, 22, 116), new(80, 58, 66), 24), 22)
            .Add(Limb(new(0, 110, 96), 20, new(0, 44, 122), 22), 12)
            .Add(Limb(new(16, 100, 108), 10, new(62, 120, 74), 12), 8)
            .Add(Egg(default, new(30, 14, 9)).At(100, 112, 36, roll: -12), 6)
            .Carve(Egg(new(21, 28, 150), new(10, 12, 14)), 5);
        var on = mesh.Wear(Cast(form), Gloss(0x7E1A1C));
        foreach (var _ in mesh.BothSides())
        {
            // The brass almond goes under the dark one: it is 3 larger and lifted by 1.6, while
            // the hole keeps the default lift of 2.4. A slant of 0.3 puts the outer corner at 85 +
            // 18 * 0.3 = 90.4 and the inner one at 85 - 17 * 0.3 = 79.9.
            on.Eye(0.3f, 6, Brass, grown: 3, lift: 1.6f);
            on.Eye(0.3f, 6);
            on.Oval(Hole, 1.5f, 21, 28, 15, 18);
            on.Brush(Brass, 1.6f, 6, 44, 66, 58, 44, 54, 14);
            var horn = Paths.Smooth(Paths.Through(52, 154, 52, 100, 164, 56, 128, 200, 70, 116, 250, 92), 3);
            // The mixed curve keeps the horn stout for longer than a straight taper would: halfway
            // along, the blend is 0.375 and the radius about 13.7, not 11.25.
            mesh.Use(Satin(0xEDE0C0)).Tube(horn, way => float.Lerp(21, 1.5f, way * way * 0.5f + way * 0.5f), 8);
            mesh.Use(Brass).Cylinder(new(68, 155, 52), new(77, 157, 53), 22, 8);
        }

        on.Patch(Brass, 2, 0, 118, 14, 146, 0, 176, -14, 146);
        // Moves the builder's frame until the method ends, so the torus at the default origin
        // lands at the nose. Anything drawn after this line would be moved and tilted too.
        using var ring = mesh.At(0, 2, 150, pitch: 84);
        mesh.Use(Brass).Torus(default, 23, 4.5f, 14, 5);
    }

    public static void Boar(MeshBuilder mesh)
    {
        // The snout's limb would end in a dome reaching z 189; Where cuts it flat at 158 to make
        // room for the painted disc. The ear is carved before it is added, so the hollow is cut
        // from the ear alone and not from the head.
        var form = Blank
            .Add(Egg(new(48, 30, 76), new(36, 38, 36)), 14)
            .Add(
                Limb(new(0, 62, 96), 30, new(0, 42, 160), 29).Stretched(1.15f, 1, 1).Where(point => point.Z - 158, 6),
                16
            )
            .Add(Limb(new(14, 104, 104), 9, new(56, 112, 80), 10), 10)
            .Add(Limb(new(56, 160, 52), 27, new(92, 214, 72), 5).Carve(Egg(new(70, 178, 84), new(16, 24, 20)), 5), 8);
        var on = mesh.Wear(Cast(form), Gloss(0xE9B9A8));
        on.Oval(Satin(0xC9786E), 1.5f, 0, 42, 56, 46, 12);
        on.Brush(Cloth(0x4A1C1C), 1.8f, 5, -46, 12, -24, -6, 0, -10, 24, -6, 46, 12);
        foreach (var _ in mesh.BothSides())
        {
            on.Eye(0.22f, 7);
            // Lifted by 2.6 to lie above the snout's disc, which is at 1.5.
            on.Oval(Hole, 2.6f, 12, 42, 11, 20, 8);
            on.Brush(Cloth(0x4A1C1C), 1.8f, 8, 12, 102, 36, 114, 60, 116);
            mesh.Use(Brass)
                .Tube(
                    Paths.Smooth(Paths.Through(38, 2, 102, 54, 14, 128, 60, 52, 138), 3),
                    way => float.Lerp(9, 1, way),
                    6
                );
        }
    }

    /// <summary>Hears through walls; one ear is never quite up.</summary>
    public static void Hare(MeshBuilder mesh)
    {
        // The last slab is a single tooth at x 9; Cast mirrors it into a pair.
        var form = Blank
            .Add(Egg(new(26, 34, 104), new(32, 28, 30)), 14)
            .Add(Limb(new(0, 100, 102), 14, new(0, 46, 134), 15), 14)
            .Add(Limb(new(12, 108, 104), 8, new(58, 118, 78), 9), 10)
            .Add(Slab(new(9, -10, 116), new(17, 30, 10), 3), 2);
        var (fur, lining, ink) = (Satin(0xEFE3CC), Satin(0xC9745A), Cloth(0x3A2420));
        var on = mesh.Wear(Cast(form), fur);
        on.Patch(lining, 2, -13, 54, 0, 42, 13, 54, 0, 58);
        on.Line(ink, 1.8f, 3.5f, 0, 43, 0, 22);
        on.Brush(ink, 1.8f, 5, -40, 16, -20, 10, 0, 22, 20, 10, 40, 16);
        foreach (var side in mesh.BothSides())
        {
            on.Eye(0.12f, 9, Brass, grown: 2.5f);
            on.Eye(0.12f, 9, lift: 3);
            // The two ears differ, so the path depends on the side: one climbs steadily to y 424,
            // the other turns over near y 320 and drops back to 252.
            var ear =
                side > 0
                    ? Paths.Through(36, 166, 46, 44, 250, 26, 60, 340, 18, 66, 424, 30)
                    : Paths.Through(36, 166, 46, 50, 252, 30, 70, 318, 44, 118, 322, 74, 152, 252, 88);
            var path = Paths.Smooth(ear, 3);
            // Full width, about 36 at the root, 64 near the middle and 33 at the tip. The sine's
            // argument stays between 0.08 and 0.94, which keeps it positive; a negative base under
            // the power of 0.8 would give NaN.
            float Width(float way) => 22 + 42 * MathF.Pow(float.SinPi(0.08f + 0.86f * way), 0.8f);
            mesh.Use(fur).Sweep(path, way => Outlines.Oval(Width(way), 20, 8), Vector3.UnitZ);
            // The lining leaves out the path's first and last points, so it stops short of both
            // ends of the ear. Moved 8 forward with half a thickness of 6, it reaches 14 where the
            // ear stands upright, past the ear's own 10.
            mesh.Use(lining)
                .Sweep(
                    Array.ConvertAll(path[1..^1], at => at + new Vector3(0, 0, 8)),
                    way => Outlines.Oval(0.6f * Width(way), 12, 6),
                    Vector3.UnitZ
                );
        }
    }

    /// <summary>Hewn from a harbour wall, with the salt still on it.</summary>
    public static void SaltLion(MeshBuilder mesh)
    {
        // Thirteen locks round the mane, each rising from 0 to 13. Abs makes the value equal for x
        // and -x, so the mane needs no mirroring, and it also joins the two ends of Atan2's range
        // below the chin, where both give the full 13.
        static float Locks(Vector3 point) => 13 * MathF.Abs(MathF.Sin(6.5f * MathF.Atan2(point.X, point.Y - 70)));
        var mane = Egg(new(0, 90, 26), new(110, 138, 56)).Embossed(Locks).Where(point => 4 - point.Z);
        // Drawn directly and not through Cast, because the mane has its own cut at z 4, further
        // back than the face's at 20.
        new Sculpture(mane, 6, 420) { Crease = 40 }.Draw(mesh, Of(0x9A8A76, 0.9f));
        var form = Blank
            .Add(Egg(new(66, 168, 50), new(24, 26, 14)), 6)
            .Add(Limb(new(0, 108, 104), 19, new(0, 44, 138), 23), 8)
            .Add(Egg(new(21, 22, 122), new(24, 21, 27)), 6)
            .Add(Limb(new(14, 112, 108), 11, new(58, 126, 84), 13), 6)
            .Add(Egg(new(0, -20, 108), new(22, 16, 18)), 6)
            .Carve(Egg(new(0, 0, 146), new(26, 7, 30)), 3);
        var on = mesh.Wear(Cast(form, 760), Of(0xD8D2C4, 0.85f));
        var worn = Cloth(0x6A5E50);
        on.Patch(worn, 1.8f, -20, 60, -9, 42, 9, 42, 20, 60, 0, 64);
        on.Line(worn, 1.6f, 4, 0, 42, 0, 20);
        foreach (var _ in mesh.BothSides())
        {
            on.Eye(0.3f, 7);
            Array.ForEach([34f, 22, 10], y => on.Oval(worn, 1.6f, 22 + y / 4, y, 5, 5, 5));
        }
    }

    public static void PaperFox(MeshBuilder mesh)
    {
        var (white, rust) = (Cloth(0xF2ECDD), Cloth(0xD9601F));
        // Neighbouring folds share these named corners, so moving one moves each fold that meets
        // there and opens no gap. The five in this group have x 0 and must keep it, or the
        // mirrored halves would part along the middle.
        Vector3 brow = new(0, 112, 120),
            crown = new(0, 192, 74),
            bridge = new(0, 78, 132),
            nose = new(0, 26, 196),
            chin = new(0, -46, 100);
        Vector3 inner = new(16, 80, 120),
            outer = new(62, 100, 92),
            lid = new(34, 100, 112),
            under = new(42, 74, 108),
            snout = new(13, 18, 186);
        Vector3 temple = new(90, 128, 24),
            horn = new(34, 180, 76),
            ear = new(86, 262, 48),
            hollow = new(66, 172, 52),
            root = new(82, 140, 70);
        Vector3 cheek = new(112, 40, 30),
            jowl = new(44, 24, 116),
            jaw = new(58, -22, 30),
            back = new(30, 196, 20);
        (Paint Paint, Vector3[] Corners)[] folds =
        [
            (rust, [brow, crown, horn]),
            (rust, [brow, horn, lid]),
            (rust, [lid, horn, root]),
            (rust, [lid, root, outer]),
            (rust, [brow, lid, inner]),
            (rust, [brow, inner, bridge]),
            (rust, [bridge, inner, snout]),
            (rust, [bridge, snout, nose]),
            (rust, [inner, under, snout]),
            (rust, [outer, root, temple]),
            (rust, [outer, temple, cheek]),
            (rust, [outer, cheek, under]),
            (rust, [root, ear, temple]),
            (rust, [horn, back, ear]),
            (rust, [crown, back, horn]),
            (rust, [back, temple, ear]),
            (rust, [crown, back with { X = 0 }, back]),
            (Cloth(0x2B1A14), [horn, ear, hollow]),
            (white, [hollow, ear, root]),
            (white, [horn, hollow, root]),
            (Hole, [inner, lid, outer]),
            (Hole, [inner, outer, under]),
            (white, [under, jowl, snout]),
            (white, [under, cheek, jowl]),
            (white, [jowl, cheek, jaw]),
            (white, [jowl, jaw, chin]),
            (white, [jowl, chin, snout]),
            (white, [snout, chin, nose]),
        ];
        foreach (var _ in mesh.BothSides())
        foreach (var (paint, corners) in folds)
        {
            // Each fold is entered twice with the same corners and opposite vectors.
            mesh.Use(paint).Face(Vector3.UnitY, corners);
            mesh.Face(-Vector3.UnitY, corners);
        }

        mesh.Strap();
        mesh.Use(Gloss(0x141010)).Ellipsoid(nose - new Vector3(0, 1, 4), new(14, 10, 11), 6);
    }

    public static void BrassOwl(MeshBuilder mesh)
    {
        // The order matters: the eye bowls are carved out of the added discs, and only then come
        // brow and beak, which the carving would otherwise cut into. A chain's numbers go in
        // fours, a point and its radius.
        var form = Blank
            .Add(Egg(new(38, 86, 82), new(50, 52, 34)), 6)
            .Carve(Egg(new(40, 86, 134), new(44, 44, 32)), 4)
            .Add(Chain(4, 100, 118, 7, 40, 136, 104, 11, 96, 196, 66, 3), 6)
            .Add(Chain(0, 78, 114, 12, 0, 56, 136, 11, 0, 24, 136, 2), 4);
        var on = mesh.Wear(Cast(form, 700), Brass);
        var tarnish = Metal(0x6B4A1E, 0.5f);
        foreach (var _ in mesh.BothSides())
        {
            // Three discs make the eye, each smaller and lifted higher than the last: 52 at 1.4,
            // 38 at 2.1 and 23 at 2.8. With equal lifts they would lie in one another's surface.
            on.Oval(tarnish, 1.4f, 39, 86, 52, 52, 14);
            on.Oval(Glowing(0xFFB02E, 0.25f), 2.1f, 38, 86, 38, 38, 14);
            on.Oval(Hole, 2.8f, 37, 86, 23, 23, 12);
            foreach (
                var (x, y) in ((float, float)[])
                    [(24, 20), (48, 22), (12, -2), (36, 0), (0, -22), (22, -20), (0, 150), (20, 164)]
            )
            {
                on.Brush(tarnish, 1.6f, 4, x - 10, y + 6, x, y - 5, x + 10, y + 6);
            }
        }
    }

    public static void InkHeron(MeshBuilder mesh)
    {
        var on = mesh.Wear(Cast(Blank.Add(Limb(new(0, 66, 100), 26, new(0, 58, 124), 20), 18), 420), Satin(0xF1EEE6));
        var ink = Satin(0x101219);
        // The beak narrows along its path, but 1.03 in place of 1 leaves a tip about 1.4 wide, so
        // the last outline doesn't shrink to a point. The plumes below do the same with 1.05.
        mesh.Use(ink)
            .Sweep(
                Paths.Smooth(Paths.Through(0, 62, 116, 0, 44, 200, 0, -4, 300), 3),
                way => Outlines.Oval(46 * (1.03f - way), 56 * (1.03f - way), 4)
            );
        on.Oval(Satin(0xC2272D), 1.6f, 0, 150, 30, 30, 12);
        foreach (var _ in mesh.BothSides())
        {
            on.Brush(ink, 1.5f, 30, 14, 72, 40, 90, 64, 118, 70, 148);
            on.Eye(0.35f, 5, Glowing(0xF0C040, 0.1f), grown: 1.5f, lift: 2.2f);
            on.Eye(0.35f, 4.5f, lift: 2.9f);
            mesh.Use(ink)
                .Tube(
                    Paths.Smooth(Paths.Through(68, 140, 56, 82, 184, 10, 74, 200, -70), 3),
                    way => 9 * (1.05f - way),
                    4
                );
        }
    }
}
