using Content.Geometry;
using static Content.Characters.Clay;

namespace Content.Characters;

/// <summary>What masks are made from, in millimetres from the head's bone. Every skull fits behind the blank.</summary>
internal static class MaskForms
{
    public static Clay Blank { get; } =
        Trunk(
                0.12f,
                (-44, 18, 92, 40),
                (-26, 46, 108, 0),
                (10, 68, 115, -30),
                (55, 82, 116, -50),
                (100, 86, 111, -60),
                (145, 80, 102, -55),
                (178, 58, 82, -30),
                (193, 26, 58, 10)
            )
            .Add(Limb(new(0, 92, 100), 6, new(0, 55, 113), 11), 14);

    /// <summary>The blank with a brow, cheeks, a nose and lips.</summary>
    public static Clay Visage { get; } =
        Blank
            .Add(Limb(new(10, 108, 104), 8, new(54, 110, 80), 8), 12)
            .Add(Egg(new(46, 54, 82), new(22, 18, 20)), 12)
            .Add(Limb(new(0, 98, 106), 5, new(0, 54, 124), 8), 6)
            .Add(Ball(new(11, 49, 113), 7), 5)
            .Add(Egg(new(0, 15, 111), new(22, 9, 9)), 5)
            .Add(Egg(new(0, -22, 96), new(22, 16, 16)), 10)
            .Carve(Egg(new(33, 86, 112), new(22, 12, 14)), 9);

    private static readonly Vector2[] Inside = Outlines.Of(
        -26,
        -34,
        -60,
        8,
        -80,
        55,
        -84,
        100,
        -78,
        145,
        -56,
        178,
        -24,
        192,
        24,
        192,
        56,
        178,
        78,
        145,
        84,
        100,
        80,
        55,
        60,
        8,
        26,
        -34
    );

    /// <summary>Mirrors a form and cuts it off in front of the ears.</summary>
    public static Sculpture Cast(Clay form, int triangles = 620, float crease = 62) =>
        new(form.Mirrored().Where(point => 20 - point.Z), 3.6f, triangles) { Crease = crease };

    /// <summary>Draws the form with a strap round the head, and gives the means to paint it.</summary>
    public static Applique Wear(this MeshBuilder mesh, Sculpture form, Paint paint)
    {
        mesh.Strap();
        form.Draw(mesh, paint);
        return new Applique(mesh, form.Clay, 14);
    }

    /// <summary>Also the dark inside, which its wearer sees for a moment.</summary>
    public static void Strap(this MeshBuilder mesh)
    {
        mesh.Use(Surfaces.Hole).Flat(Inside, 19);
        var strap = Paths
            .Sample(10, way => Outlines.Direction(20 - 220 * way))
            .Select(way => new Vector3(way.X * 84, 112 + 6 * way.Y, way.Y * 106 - 3));
        mesh.Use(Surfaces.Cloth(0x121214)).Sweep([.. strap], _ => Outlines.Rectangle(4, 16), caps: false);
    }

    /// <summary>The right eye's hole; a positive slant looks fierce, a negative one sad.</summary>
    public static void Eye(
        this Applique on,
        float slant = 0,
        float height = 8,
        Paint? paint = null,
        float grown = 0,
        float lift = 2.4f
    )
    {
        var almond = Outlines.Of(-17, 0, -9, -0.8f, 2, -1, 11, -0.6f, 18, 0, 10, 0.8f, -1, 1, -10, 0.75f);
        Vector2 Place(Vector2 point) =>
            new(33 + point.X * (1 + grown / 17), 85 + point.Y * (height + grown) + point.X * slant);
        on.Patch(paint ?? Surfaces.Hole, lift, Array.ConvertAll(almond, Place));
    }
}
