using Content.Geometry;
using Content.Materials;

namespace Content.Levels;

/// <summary>What hangs in rooms where people work at desks, drink tea and change their shoes.</summary>
internal static class OfficeWalls
{
    private static readonly uint[] Binders = [0x6A2424, 0x24384E, 0x2C4834, 0x8A6A40, 0x3A3A40];
    private static readonly uint[] Coats = [0x3A2A24, 0x6A5040, 0x2A2C34, 0x8A7A68, 0x4A5A48];

    public static WallThing Radiator { get; } =
        new(
            1.1f,
            0.06f,
            0.8f,
            static (level, fit) =>
            {
                level.Use(Palette.Plain(0xB8B0A0, 0.45f));
                foreach (var x in Paths.Spread(-0.5f, 0.5f, 10))
                    level.Box(new(x, 0.42f, -0.11f), new(0.075f, 0.62f, 0.12f), 0.03f);
                level.Use(Palette.Iron).Tube([new(-0.54f, 0.16f, -0.11f), new(0.56f, 0.16f, -0.11f)], 0.02f, 5);
                level.Tube([new(0.56f, 0.16f, -0.11f), new(0.56f, 0, -0.11f)], 0.018f, 5);
                level.Use(Palette.Brass).Cylinder(new(0.56f, 0.14f, -0.11f), new(0.56f, 0.24f, -0.11f), 0.03f, 8);
            }
        );

    /// <summary>Cork, with what nobody has taken down.</summary>
    public static WallThing NoticeBoard { get; } =
        new(
            1.3f,
            1.1f,
            2.05f,
            static (level, fit) =>
            {
                using var board = level.At(0, 1.58f, 0);
                level.Use(Palette.Cloth.Tinted(0xA07C50)).Box(new(0, 0, -0.012f), new(1.2f, 0.8f, 0.024f));
                level.Use(fit.Style.Trim).Frame(new(-0.6f, -0.4f, 1.2f, 0.8f), 0.05f);
                foreach (var (i, x) in Paths.Spread(-0.54f, 0.54f, 5).Index())
                foreach (var y in (float[])[0.2f, -0.18f])
                {
                    if (fit.Random.Value() < 0.2f)
                        continue;

                    using var sheet = level.At(
                        x,
                        y + fit.Random.Range(-0.03f, 0.03f),
                        0,
                        roll: fit.Random.Range(-7f, 7f)
                    );
                    level
                        .Use(Palette.Plain(fit.Random.Pick([0xE6E0D0u, 0xE6E0D0u, 0xD8C890u, 0xB8C8CCu, 0xD8B0A0u])))
                        .Picture(new(0, 0, -0.03f - 0.002f * i), new(0.17f, fit.Random.Range(0.18f, 0.27f)));
                    foreach (var line in Paths.Spread(-0.05f, 0.06f, 3))
                        level.Use(Palette.Iron).Picture(new(0, line, -0.033f - 0.002f * i), new(0.12f, 0.008f));
                    level.Use(Palette.Brass).Box(new(0, 0.08f, -0.04f), new(0.014f, 0.014f, 0.012f));
                }
            }
        );

    /// <summary>A rail of pegs with coats, a hat and a space for a late one.</summary>
    public static WallThing CoatRail { get; } =
        new(
            1.3f,
            0.5f,
            1.95f,
            static (level, fit) =>
            {
                using var rail = level.At(0, 1.78f, 0);
                level.Use(fit.Style.Trim).Box(new(0, 0, -0.015f), new(1.2f, 0.12f, 0.03f), 0.008f);
                foreach (var x in Paths.Spread(-0.55f, 0.55f, 4))
                {
                    level.Use(Palette.Brass).Tube([new(x, 0, -0.02f), new(x, 0.03f, -0.1f)], 0.012f, 5);
                    using var peg = level.At(x, 0, -0.1f);
                    var what = fit.Random.Value();
                    if (what < 0.55f)
                        level.Coat(fit.Random.Pick(Coats));
                    else if (what < 0.75f)
                        Hat(level, fit.Random.Pick(Coats));
                }
            }
        );

    public static WallThing BinderShelf { get; } =
        new(
            1.5f,
            1.45f,
            2.2f,
            static (level, fit) =>
            {
                using var shelf = level.At(0, 1.6f, 0);
                level.Use(fit.Style.Trim).Box(new(0, -0.02f, -0.14f), new(1.4f, 0.035f, 0.27f), 0.008f);
                foreach (var side in level.BothSides())
                    level
                        .Use(Palette.Iron)
                        .Beam(new(0.6f, -0.14f, -0.01f), new(0.6f, -0.03f, -0.18f), new(0.016f, 0.016f));
                for (var x = -0.66f; x < 0.6f; x += 0.085f)
                {
                    if (fit.Random.Value() < 0.15f)
                        continue;

                    using var binder = level.At(x, 0, -0.13f, roll: fit.Random.Value() < 0.1f ? -9 : 0);
                    level
                        .Use(Palette.Plain(fit.Random.Pick(Binders), 0.6f))
                        .Block(new(0, 0, -0.11f), new(0.075f, 0.31f, 0.11f), 0.004f);
                    level.Use(Palette.Paper).Picture(new(0.038f, 0.2f, -0.112f), new(0.045f, 0.1f));
                }
            }
        );

    /// <summary>The town on paper: a river, streets, and one place marked.</summary>
    public static WallThing Map { get; } =
        new(
            1.4f,
            1.05f,
            2.1f,
            static (level, fit) =>
            {
                using var middle = level.At(0, 1.6f, 0);
                level.Use(Palette.Plain(0xD8CCA8)).Picture(new(0, 0, -0.012f), new(1.3f, 0.9f));
                level
                    .Use(Palette.Plain(0x7C9CA8))
                    .Flat(
                        Outlines.Of(
                            -0.65f,
                            0.1f,
                            -0.2f,
                            0.18f,
                            0.2f,
                            -0.1f,
                            0.65f,
                            -0.05f,
                            0.65f,
                            -0.13f,
                            0.18f,
                            -0.2f,
                            -0.22f,
                            0.08f,
                            -0.65f,
                            0
                        ),
                        -0.014f
                    );
                level.Use(Palette.Plain(0x8A7458));
                foreach (var x in Paths.Spread(-0.6f, 0.6f, 9))
                    level.Picture(new(x + fit.Random.Range(-0.03f, 0.03f), 0, -0.016f), new(0.008f, 0.86f));
                foreach (var y in Paths.Spread(-0.4f, 0.4f, 6))
                    level.Picture(new(0, y, -0.016f), new(1.26f, 0.008f));
                level.Use(Palette.Plain(0x2C5A8A)).Box(new(0.21f, 0.16f, -0.02f), new(0.035f, 0.035f, 0.02f));
                level.Use(fit.Style.Trim).Frame(new(-0.65f, -0.45f, 1.3f, 0.9f), 0.05f);
            }
        )
        {
            IsSingle = true,
        };

    /// <summary>Three small frames that hang not quite in line.</summary>
    public static WallThing Photographs { get; } =
        new(
            1.3f,
            1.35f,
            2.05f,
            static (level, fit) =>
            {
                foreach (var (i, x) in ((float[])[-0.45f, 0, 0.45f]).Index())
                {
                    using var frame = level.At(x, 1.7f + 0.04f * (i % 2), 0, roll: fit.Random.Range(-2f, 2f));
                    level.Use(Palette.Plain(0xC8BCA4)).Picture(new(0, 0, -0.01f), new(0.3f, 0.38f));
                    level.Sitter(new(0, 0.01f, -0.013f), new(0.2f, 0.26f), fit.Random.Range(0, 8));
                    level.Use(Palette.Iron).Frame(new(-0.15f, -0.19f, 0.3f, 0.38f), 0.035f);
                }
            }
        );

    /// <summary>A windmill in a gilt frame.</summary>
    public static WallThing Mill { get; } =
        new(
            1.3f,
            1.3f,
            2.2f,
            static (level, _) =>
            {
                using var middle = level.At(0, 1.75f, 0);
                level.Painting(1, 0.7f, 1);
            }
        )
        {
            IsSingle = true,
        };

    /// <summary>Numbered hooks, a few of them empty.</summary>
    public static WallThing Keys { get; } =
        new(
            0.8f,
            1.25f,
            1.95f,
            static (level, fit) =>
            {
                using var cabinet = level.At(0, 1.6f, 0);
                level.Use(Palette.Plain(0x56666A, 0.4f)).Box(new(0, 0, -0.04f), new(0.7f, 0.55f, 0.08f), 0.01f);
                level.Use(Palette.Plain(0x2A3234)).Picture(new(0, 0, -0.083f), new(0.63f, 0.48f));
                foreach (var y in Paths.Spread(-0.2f, 0.24f, 3))
                foreach (var x in Paths.Spread(-0.3f, 0.3f, 6))
                {
                    level.Use(Palette.Steel).Box(new(x, y + 0.045f, -0.095f), new(0.012f, 0.012f, 0.03f));
                    if (fit.Random.Value() < 0.75f)
                        level.Use(Palette.Brass).Box(new(x, y, -0.1f), new(0.026f, 0.085f, 0.006f));
                }
            }
        )
        {
            IsSingle = true,
        };

    /// <summary>A wall telephone with a list of numbers beside it.</summary>
    public static WallThing Telephone { get; } =
        new(
            0.7f,
            1.15f,
            1.85f,
            static (level, _) =>
            {
                using var set = level.At(-0.12f, 1.5f, 0);
                level.Use(Palette.Plain(0x16181A, 0.25f)).Box(new(0, 0, -0.05f), new(0.2f, 0.28f, 0.1f), 0.02f);
                level.Tube(
                    [new(-0.13f, 0.12f, -0.09f), new(-0.15f, 0, -0.11f), new(-0.13f, -0.12f, -0.09f)],
                    0.022f,
                    6
                );
                level.Use(Palette.Brass).Cylinder(new(0.02f, 0.02f, -0.1f), new(0.02f, 0.02f, -0.108f), 0.06f, 12);
                level.Use(Palette.Paper).Picture(new(0.34f, 0.02f, -0.01f), new(0.19f, 0.28f));
                foreach (var y in Paths.Spread(-0.08f, 0.12f, 6))
                    level.Use(Palette.Iron).Picture(new(0.34f, y, -0.013f), new(0.13f, 0.008f));
            }
        );

    public static WallThing[] All => [Radiator, NoticeBoard, CoatRail, BinderShelf, Map, Photographs, Keys, Telephone];

    /// <summary>A coat that hangs from the origin, its front towards -z.</summary>
    public static void Coat(this MeshBuilder mesh, uint color)
    {
        var cloth = Palette.Cloth.Tinted(color);
        mesh.Use(cloth)
            .Loft([
                Outlines.Lying(Outlines.Oval(0.42f, 0.17f, 12), -1.12f),
                Outlines.Lying(Outlines.Oval(0.33f, 0.15f, 12), -0.5f),
                Outlines.Lying(Outlines.Oval(0.37f, 0.14f, 12), -0.2f),
                Outlines.Lying(Outlines.Oval(0.32f, 0.11f, 12), -0.1f),
                Outlines.Lying(Outlines.Oval(0.1f, 0.08f, 12), 0),
            ]);
        foreach (var side in mesh.BothSides())
        {
            mesh.Use(cloth.Shaded(0.85f))
                .Tube(
                    [
                        new(0.13f, -0.12f, 0),
                        new(0.2f, -0.22f, -0.01f),
                        new(0.235f, -0.46f, -0.02f),
                        new(0.22f, -0.74f, -0.05f),
                    ],
                    0.055f,
                    7
                );

            // Lapels, down to the first button.
            mesh.Use(cloth.Shaded(0.6f))
                .Beam(new(0.045f, -0.03f, -0.055f), new(0.012f, -0.42f, -0.082f), new(0.045f, 0.012f));
        }

        mesh.Use(cloth.Shaded(0.45f)).Beam(new(0, -0.42f, -0.08f), new(0, -1.1f, -0.09f), new(0.01f, 0.01f));
    }

    /// <summary>A felt hat that hangs by its crown from the origin, with the brim against the wall.</summary>
    private static void Hat(MeshBuilder mesh, uint color)
    {
        var felt = Palette.Cloth.Tinted(color);
        using var _ = mesh.At(0, -0.05f, 0.03f, pitch: -14);
        mesh.Use(felt).Cylinder(new(0, 0, 0.012f), default, 0.16f, 16, 0.004f);
        mesh.Cylinder(default, new(0, 0, -0.11f), 0.1f, 14, 0.02f, endRadius: 0.085f);
        mesh.Use(Palette.Rubber).Cylinder(default, new(0, 0, -0.03f), 0.102f, 14);
    }
}
