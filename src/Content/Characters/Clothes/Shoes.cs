/*
 * Models shoes as clay blended round a shared last, and draws the chosen pair on both sides from
 * the shape of the right foot.
 */
using Content.Geometry;
using static Content.Characters.Clay;

namespace Content.Characters;

/// <summary>Footwear, in millimetres from the ground below the right ankle.</summary>
internal static class Shoes
{
    public static Sculpture Laced { get; } = new(Last(1).Carve(Arch), 5, 150);

    public static Sculpture Court { get; } = new(Last(0.8f).Stretched(1, 0.85f, 0.92f).Carve(Arch), 5, 130);

    /// <summary>
    /// The shaft runs up to 250 but is cut level at 235, and the arch is carved last so that it
    /// also goes through the added sole.
    /// </summary>
    public static Sculpture Boots { get; } =
        new(
            Last(1.12f)
                .Add(Limb(new(0, 84, 2), 62, new(-6, 250, 3), 75).Where(point => point.Y - 235), 16)
                .Add(Slab(new(0, 11, 62), new(96, 22, 268), 10))
                .Carve(Arch),
            6,
            230
        );

    private static Clay Arch => Slab(new(0, 0, 44), new(200, 22, 56), 4);

    public static void Draw(MeshBuilder mesh, Sculpture shoe, Paint paint)
    {
        using var skin = mesh.Skinned(Skin.Legs);
        foreach (var _ in mesh.BothSides())
        {
            // The ankle without its height puts the origin on the ground, where the shapes have
            // their y of 0.
            using var scale = mesh.Millimetres(new(Anatomy.Ankle with { Y = 0 }));
            shoe.Draw(mesh, paint);
        }
    }

    /// <summary>
    /// Where keeps the points at which its function is negative, so -Y cuts off what lies below the
    /// ground and leaves a flat sole.
    /// </summary>
    private static Clay Last(float width) =>
        Limb(new(0, 20, -24), 38, new(0, 86, -6), 35)
            .Add(Limb(new(0, 52, 14), 38, new(0, 14, 128), 33), 16)
            .Add(Egg(new(0, 10, 124), new(47, 36, 88)), 14)
            .Add(Limb(new(0, 8, -20), 36, new(0, 4, 110), 40), 10)
            .Stretched(width, 1, 1)
            .Where(point => -point.Y);
}
