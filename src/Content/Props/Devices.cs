using Content.Baking;
using Content.Geometry;
using Content.Levels;
using Content.Materials;
using Engine.Mathematics;
using Engine.Scenes;

namespace Content.Props;

/// <summary>
/// What a heist is worked with and against: looks and solids only. They are used from -z; those for a wall have it
/// at z = 0. Moving parts are children that turn about their own origins.
/// </summary>
[Package("Props")]
internal static class Devices
{
    /// <summary>Clings to a face at z = 0; its "Bit" spins about z.</summary>
    public static Entry<SceneObject> Drill { get; } =
        new(() => Assemble(nameof(Drill), DrawDrill, "Bit", DrawBit, default));

    /// <summary>Its "Door" opens by a positive yaw.</summary>
    public static Entry<SceneObject> Safe { get; } = new(() => SafeIn(0x22384E));

    /// <summary>Its "Head" looks along its own forward axis.</summary>
    public static Entry<SceneObject> SecurityCamera { get; } =
        new(() =>
            Assemble(
                nameof(SecurityCamera),
                DrawBracket,
                "Head",
                DrawCameraHead,
                new Pose(new(0, 0.06f, -0.2f), Quaternion.Euler(20, 160))
            )
        );

    public static Entry<SceneObject> Keypad { get; } = new(() => LevelBuilder.Movable(nameof(Keypad), DrawKeypad));
    public static Entry<SceneObject> CardReader { get; } =
        new(() => LevelBuilder.Movable(nameof(CardReader), DrawCardReader));

    /// <summary>On a foot, for a desk.</summary>
    public static Entry<SceneObject> StandingReader { get; } =
        new(() => LevelBuilder.Movable(nameof(StandingReader), DrawStandingReader));

    /// <summary>It lies flat, and is larger than life so that it can be found.</summary>
    public static Entry<SceneObject> Keycard { get; } = new(() => LevelBuilder.Movable(nameof(Keycard), DrawKeycard));
    public static Entry<SceneObject> Laptop { get; } = new(() => LevelBuilder.Movable(nameof(Laptop), DrawLaptop));

    /// <summary>As <see cref="Safe"/>, in another enamel.</summary>
    public static SceneObject SafeIn(uint color)
    {
        var enamel = Palette.Plain(color, 0.3f);
        return Assemble(
            nameof(Safe),
            prop => DrawSafe(prop, enamel),
            "Door",
            prop => DrawSafeDoor(prop, enamel),
            new Pose(new(-0.34f, 0.16f, -0.34f))
        );
    }

    private static SceneObject Assemble(
        string name,
        Action<LevelBuilder> body,
        string partName,
        Action<LevelBuilder> part,
        Pose? pose
    )
    {
        var root = LevelBuilder.Movable(name, body);
        root.AddChild(LevelBuilder.Movable(partName, part)).Transform.LocalPose = pose ?? Pose.Identity;
        return root;
    }

    private static void DrawDrill(LevelBuilder prop)
    {
        var housing = Palette.Plain(0xE08A1C, 0.4f);
        prop.Use(Palette.Iron).Box(new(0, -0.13f, -0.035f), new(0.24f, 0.12f, 0.07f), 0.012f);
        prop.Use(housing).Box(new(0, -0.02f, -0.33f), new(0.15f, 0.17f, 0.22f), 0.03f);
        prop.Use(Palette.DarkSteel)
            .Cylinder(new(0, 0, -0.16f), new(0, 0, -0.23f), 0.04f, bevel: 0.006f, endRadius: 0.06f);
        prop.Use(Palette.Iron).Cylinder(new(0, -0.02f, -0.43f), new(0, -0.02f, -0.49f), 0.065f, bevel: 0.015f);
        prop.Use(Palette.Rubber)
            .Tube(
                Paths.Smooth(Paths.Through(0, 0.05f, -0.25f, 0, 0.13f, -0.28f, 0, 0.13f, -0.38f, 0, 0.05f, -0.42f), 3),
                0.013f
            );
        prop.Tube(
            Paths.Smooth(
                Paths.Through(0.03f, -0.1f, -0.4f, 0.06f, -0.27f, -0.3f, 0.08f, -0.27f, -0.12f, 0.07f, -0.18f, -0.04f),
                3
            ),
            0.008f,
            5
        );
        foreach (var side in prop.BothSides())
        {
            prop.Use(Palette.Chrome).Cylinder(new(0.06f, -0.125f, -0.05f), new(0.06f, -0.125f, -0.5f), 0.012f, 8);
            prop.Use(housing).Box(new(0.06f, -0.12f, -0.32f), new(0.05f, 0.05f, 0.14f), 0.01f);
            prop.Use(Palette.Glow(Palette.UseTeal, 2)).Box(new(0.075f, 0.02f, -0.33f), new(0.004f, 0.035f, 0.1f));
            foreach (var z in Paths.Spread(-0.39f, -0.27f, 5))
                prop.Use(Palette.Rubber).Box(new(0.075f, -0.04f, z), new(0.004f, 0.05f, 0.01f));
        }

        prop.Solid(new(-0.12f, -0.19f, -0.5f), new(0.12f, 0.14f, 0), Surface.Metal);
    }

    private static void DrawBit(LevelBuilder prop) =>
        prop.Use(Palette.Chrome)
            .Loft(
                Paths.Sample(
                    16,
                    t =>
                        Outlines.Standing(
                            [
                                .. Outlines
                                    .Circle(1, 6)
                                    .Select(
                                        (_, i) => Outlines.Direction(60 * i + 640 * t) * (i % 3 == 0 ? 0.016f : 0.008f)
                                    ),
                            ],
                            -0.17f * t
                        )
                )
            );

    private static void DrawSafe(LevelBuilder prop, Paint enamel)
    {
        using (prop.At(0, 0, -0.02f))
            prop.Use(enamel)
                .Extrude(
                    Outlines.Rounded(Outlines.Rectangle(-0.41f, 0.08f, 0.41f, 1.22f), 0.06f),
                    0.62f,
                    0.015f,
                    Outlines.Rectangle(-0.33f, 0.17f, 0.33f, 1.13f)
                );
        prop.Use(enamel).Block(new(-0.38f, 0.12f, 0.26f), new(0.38f, 1.18f, 0.31f));
        prop.Use(Palette.DarkSteel).Box(new(0, 0.68f, 0.02f), new(0.66f, 0.02f, 0.48f));
        foreach (var side in prop.BothSides())
        {
            foreach (var z in (float[])[-0.24f, 0.22f])
                prop.Use(Palette.Brass).Cylinder(new(0.32f, 0, z), new(0.32f, 0.09f, z), 0.04f, 8, endRadius: 0.06f);
            prop.Solid(new(0.33f, 0, -0.33f), new(0.41f, 1.22f, 0.31f), Surface.Metal);
        }

        prop.Solid(new(-0.33f, 0, -0.33f), new(0.33f, 0.17f, 0.31f), Surface.Metal);
        prop.Solid(new(-0.33f, 1.13f, -0.33f), new(0.33f, 1.22f, 0.31f), Surface.Metal);
        prop.Solid(new(-0.33f, 0.17f, 0.26f), new(0.33f, 1.13f, 0.31f), Surface.Metal);
    }

    private static void DrawSafeDoor(LevelBuilder prop, Paint enamel)
    {
        prop.Use(enamel).SolidBlock(new(0.014f, 0.014f, 0), new(0.666f, 0.966f, 0.08f), Surface.Metal, 0.008f);
        prop.Use(Palette.Brass)
            .Flat(
                Outlines.Rectangle(0.06f, 0.06f, 0.62f, 0.92f),
                -0.001f,
                Outlines.Rectangle(0.07f, 0.07f, 0.61f, 0.91f)
            );
        foreach (var y in (float[])[0.14f, 0.72f])
            prop.Cylinder(new(0, y, -0.005f), new(0, y + 0.12f, -0.005f), 0.022f, 8, 0.006f);
        using (prop.At(0.34f, 0.74f, 0))
            prop.Sunrise(0.14f, 9, 0.003f);
        using (prop.At(0.22f, 0.56f, 0))
        {
            prop.Use(Palette.Chrome).Cylinder(default, new(0, 0, -0.02f), 0.075f, 20, endRadius: 0.062f);
            prop.Use(Palette.Iron).Cylinder(default, new(0, 0, -0.05f), 0.035f, bevel: 0.006f);
            foreach (var mark in prop.Around(20, Vector3.UnitZ))
                prop.Picture(new(0, 0.05f, -0.021f), new(0.003f, 0.016f));
        }

        using var atHandle = prop.At(0.3f, 0.28f, 0);
        prop.Use(Palette.Brass).Cylinder(default, new(0, 0, -0.07f), 0.03f, bevel: 0.008f);
        foreach (var spoke in prop.Around(3, Vector3.UnitZ))
        {
            prop.Cylinder(new(0, 0, -0.05f), new(0, 0.12f, -0.06f), 0.008f, 6);
            prop.Sphere(new(0, 0.12f, -0.06f), 0.018f, 8);
        }
    }

    private static void DrawBracket(LevelBuilder prop)
    {
        prop.Use(Palette.Plain(0xC8CACC, 0.45f)).Box(new(0, -0.06f, -0.012f), new(0.09f, 0.13f, 0.024f), 0.008f);
        prop.Tube(
            Paths.Smooth(Paths.Through(0, -0.07f, 0, 0, -0.07f, -0.14f, 0, -0.04f, -0.19f, 0, 0.02f, -0.2f), 2),
            0.017f
        );
    }

    private static void DrawCameraHead(LevelBuilder prop)
    {
        prop.Use(Palette.Plain(0xC8CACC, 0.45f))
            .SolidBlock(new(-0.055f, -0.045f, -0.11f), new(0.055f, 0.055f, 0.16f), Surface.Metal, 0.016f);
        prop.ExtrudeAcross(Outlines.Of(-0.12f, 0.03f, 0.17f, 0.03f, 0.22f, 0.068f, -0.12f, 0.068f), 0.125f, 0.008f);
        prop.Use(Palette.Rubber).Box(new(0, -0.005f, 0.16f), new(0.09f, 0.065f, 0.006f));
        prop.Use(Palette.DarkGlass).Cylinder(new(0, -0.005f, 0.16f), new(0, -0.005f, 0.185f), 0.028f, bevel: 0.006f);
        prop.Use(Palette.Glow(Palette.AlarmRed, 9)).Sphere(new(0.037f, -0.027f, 0.165f), 0.007f, 6);
    }

    private static void DrawKeypad(LevelBuilder prop)
    {
        prop.Use(Palette.DarkSteel)
            .SolidBlock(new(-0.085f, -0.135f, -0.04f), new(0.085f, 0.135f, 0), Surface.Metal, 0.01f);
        prop.Use(Palette.Glow(0x0A2A28, 1)).Picture(new(0, 0.09f, -0.041f), new(0.135f, 0.048f));
        using (prop.At(0, 0.081f, -0.042f))
            prop.Use(Palette.Glow(Palette.UseTeal, 3)).Text("ENTER", 0.02f, typeface: Typeface.Sans);
        foreach (var (i, key) in "123456789C0E".Index())
        {
            using var _ = prop.At((i % 3 - 1) * 0.046f, 0.03f - i / 3 * 0.042f, -0.04f);
            prop.Use(Palette.Rubber).Field(new Rect(-0.019f, -0.017f, 0.038f, 0.034f), 0.006f, 0.003f);
            using (prop.At(0, -0.008f, -0.007f))
                prop.Use(Palette.Glow(Palette.UseTeal, 1.2f)).Text($"{key}", 0.016f, typeface: Typeface.Sans);
        }
    }

    private static void DrawStandingReader(LevelBuilder prop)
    {
        prop.Use(Palette.DarkSteel).Box(new(0, -0.385f, 0.05f), new(0.22f, 0.03f, 0.18f), 0.008f);
        prop.Box(new(0, -0.13f, 0.03f), new(0.1f, 0.5f, 0.05f), 0.01f);
        DrawCardReader(prop);
    }

    private static void DrawCardReader(LevelBuilder prop)
    {
        prop.Use(Palette.DarkSteel).Block(new(-0.085f, -0.12f, -0.04f), new(0.085f, 0.12f, 0), 0.01f);
        prop.Use(Palette.Glow(0x0A2A28, 1)).Picture(new(0, 0.025f, -0.041f), new(0.14f, 0.15f));
        prop.Use(Palette.Rubber).Box(new(0, -0.085f, -0.04f), new(0.135f, 0.016f, 0.012f), 0.003f);
        prop.Use(Palette.Glow(Palette.UseTeal, 2.5f))
            .Flat(
                Outlines.Rectangle(-0.05f, 0.012f, 0.05f, 0.08f),
                -0.042f,
                Outlines.Rectangle(-0.044f, 0.018f, 0.044f, 0.052f)
            );
        using (prop.At(0, -0.032f, -0.042f))
            prop.Text("CARD", 0.024f, typeface: Typeface.Sans);
    }

    private static void DrawKeycard(LevelBuilder prop)
    {
        prop.Use(Palette.Plain(0xF0F2F4, 0.3f)).Box(new(0, 0.004f, 0), new(0.19f, 0.008f, 0.12f), 0.003f);
        using var onFace = prop.At(0, 0.009f, 0, pitch: 90);
        prop.Use(Palette.Glow(Palette.UseTeal, 1.2f)).Picture(new(0, 0.036f, 0), new(0.184f, 0.03f));
        prop.Use(Palette.Brass).Picture(new(-0.058f, -0.02f, 0), new(0.036f, 0.03f));
        using (prop.At(0.028f, -0.03f, 0))
            prop.Use(Palette.Iron).Text("OFFICE", 0.02f, typeface: Typeface.Sans);
    }

    private static void DrawLaptop(LevelBuilder prop)
    {
        var shell = Palette.Metal(0x8A9098, 0.45f);
        prop.Use(shell).SolidBlock(new(-0.17f, 0, -0.115f), new(0.17f, 0.016f, 0.115f), Surface.Metal, 0.005f);
        using (prop.At(0, 0.0168f, 0, pitch: 90))
        {
            prop.Use(Palette.Iron).Picture(new(0, -0.075f, 0), new(0.1f, 0.055f));
            foreach (var y in Paths.Spread(-0.03f, 0.095f, 5))
            foreach (var x in Paths.Spread(-0.15f, 0.15f, 12))
                prop.Picture(new(x, y, 0), new(0.021f, 0.021f));
        }

        using var lid = prop.At(0, 0.012f, 0.112f, pitch: 18);
        prop.Use(shell).Box(new(0, 0.112f, 0), new(0.34f, 0.225f, 0.008f), 0.003f);
        prop.Use(Palette.Screen(Palette.UseTeal)).Picture(new(0, 0.115f, -0.005f), new(0.315f, 0.195f));
    }
}
