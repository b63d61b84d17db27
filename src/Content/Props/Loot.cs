/*
 * Builds the things to be stolen and their containers out of simple shapes, with all sizes written
 * in by hand. Each entry holds a delegate that passes one of the draw methods to
 * LevelBuilder.Movable, so the shape is defined apart from the object that carries it. A draw
 * method lays out meshes with the material last chosen by Use, and nearly all add one box as the
 * solid. Placements made by At and Scaled last until their scope is disposed, and so the order of
 * statements decides what they move. Bundles, bars and gems come from Valuables, whose sizes also
 * set the heights here.
 */
using Content.Baking;
using Content.Geometry;
using Content.Levels;
using Content.Materials;
using Engine.Mathematics;
using Engine.Scenes;
using MeshRenderer = Engine.Rendering.MeshRenderer;

namespace Content.Props;

/// <summary>What is stolen and what it is carried in: looks and solids only, standing on the origin.</summary>
[Package("Props")]
internal static class Loot
{
    /// <summary>
    /// The name given here becomes the name of the object; only the low pieces go through OnTables,
    /// the others straight to Movable.
    /// </summary>
    public static Entry<SceneObject> Cash { get; } = new(() => OnTables(nameof(Cash), DrawCash));
    public static Entry<SceneObject> GoldBars { get; } =
        new(() => LevelBuilder.Movable(nameof(GoldBars), DrawGoldBars));
    public static Entry<SceneObject> Jewellery { get; } = new(() => OnTables(nameof(Jewellery), DrawJewellery));
    /// <summary>
    /// The real one and its copy differ in the colour of the middle stone alone. Both run through
    /// DrawTiara, so a change of shape there keeps them alike.
    /// </summary>
    public static Entry<SceneObject> Tiara { get; } =
        new(() => LevelBuilder.Movable(nameof(Tiara), prop => DrawTiara(prop, sun: 0xFFB040)));

    /// <summary>It lacks the sun: its middle stone is as white as the others.</summary>
    public static Entry<SceneObject> TiaraCopy { get; } =
        new(() => LevelBuilder.Movable(nameof(TiaraCopy), prop => DrawTiara(prop, sun: 0xE8F4FF)));

    /// <summary>The sun and its planets, one stone each, for the neck of <see cref="DrawBust"/>.</summary>
    public static Entry<SceneObject> Necklace { get; } =
        new(() => LevelBuilder.Movable(nameof(Necklace), DrawNecklace));
    public static Entry<SceneObject> Sculpture { get; } =
        new(() => LevelBuilder.Movable(nameof(Sculpture), DrawSculpture));

    /// <summary>It hangs on a wall at z = 0, its lower edge at the origin.</summary>
    public static Entry<SceneObject> Painting { get; } = new(() => Portrait(0));
    public static Entry<SceneObject> FileBox { get; } = new(() => LevelBuilder.Movable(nameof(FileBox), DrawFileBox));
    public static Entry<SceneObject> Bag { get; } = new(() => LevelBuilder.Movable(nameof(Bag), DrawBag));

    /// <summary>Too flat to shade anything: its shade would also lie on the shelf and the floor below its table.</summary>
    private static SceneObject OnTables(string name, Action<LevelBuilder> draw)
    {
        // Movable has run the drawing by the time it returns, so there is a MeshRenderer to be
        // found on the object; Require depends on that.
        var prop = LevelBuilder.Movable(name, draw);
        prop.Require<MeshRenderer>().CastsShadows = false;
        return prop;
    }

    private static void DrawCash(LevelBuilder prop)
    {
        // Three columns of 0.16 at a pitch of 0.1696 reach about 0.25 from the middle, and four
        // rows of 0.07 at 0.0742 reach about 0.146. The solid below is sized from these, so it
        // must change with the counts.
        prop.CashStack(3, 4, 5);
        // Five layers of 0.032 put this loose bundle at a height of 0.16.
        using (prop.At(0.03f, 5 * Valuables.BundleSize.Y, 0, yaw: 32))
            prop.CashBundle();
        prop.Solid(new(-0.255f, 0, -0.15f), new(0.255f, 0.17f, 0.15f), Surface.Carpet);
    }

    private static void DrawGoldBars(LevelBuilder prop)
    {
        // The index serves as the layer, so the widest row of four lies at the bottom. The span
        // shrinks with the count, at 0.108 for each bar, and the yaw taken from z turns bars on
        // opposite sides opposite ways by a degree or two. Three layers of 0.052 give the 0.156 of
        // the solid.
        foreach (var (layer, count) in ((int[])[4, 3, 2]).Index())
        foreach (var z in Paths.Spread(-0.054f * count, 0.054f * count, count))
            using (prop.At(0, layer * Valuables.BarSize.Y, z, yaw: z * 12))
                prop.GoldBar(isShowpiece: true);
        prop.Solid(new(-0.13f, 0, -0.21f), new(0.13f, 0.156f, 0.21f), Surface.Metal);
    }

    /// <summary>A sunrise of diamonds over an open gold band, on a head of dark velvet.</summary>
    private static void DrawTiara(LevelBuilder prop, uint sun)
    {
        const uint Diamond = 0xE8F4FF;
        const float Radius = 0.107f;
        // Numbers go in pairs of radius and height, turned about the vertical axis: first the gold
        // foot, then its velvet, then the head.
        prop.Use(Palette.Gold).Lathe(Outlines.Of(0.17f, 0, 0.17f, 0.01f, 0.16f, 0.012f), 24);
        prop.Use(Palette.Cloth.Tinted(0x160B14)).Lathe(Outlines.Of(0.162f, 0.01f, 0.155f, 0.018f, 0, 0.018f), 24);
        // No Use here: the head keeps the velvet chosen for the foot.
        prop.Lathe(
            Outlines.Of(
                0.05f,
                0.018f,
                0.05f,
                0.04f,
                0.088f,
                0.07f,
                0.1f,
                0.12f,
                0.094f,
                0.17f,
                0.07f,
                0.205f,
                0,
                0.22f
            ),
            20
        );
        prop.Solid(new(-0.12f, 0, -0.12f), new(0.12f, 0.3f, 0.12f), Surface.Metal);
        // From here to the end of the method heights count from the band, 0.115 above the origin,
        // where the head is about 0.1 wide in radius. The solid is added before this, in
        // coordinates of the origin.
        using var onHead = prop.At(0, 0.115f, 0);
        // Angle 0 is the front, towards negative z; the stones below must turn by the same angle
        // to land on this circle.
        Vector3 At(float angle, float height) => Vector3.Transform(new(0, height, -Radius), Quaternion.Euler(0, angle));
        // The band covers 210 degrees and leaves the back of the head open.
        prop.Use(Palette.Gold).Tube([.. Paths.Spread(-105, 105, 22).Select(angle => At(angle, 0))], 0.008f, 5);
        // This wire must stay within 90 degrees of the front: beyond that the cosine in Crest is
        // negative, and a negative number to the power 2.5 is NaN. The band can go further since
        // it has no need of Crest.
        prop.Tube([.. Paths.Spread(-84, 84, 22).Select(angle => At(angle, Crest(angle) * 0.55f))], 0.003f, 4);
        for (var ray = -6; ray <= 6; ray++)
        {
            // Thirteen rays, 13.5 degrees apart, end at 81 degrees. Crest gives 0.118 for the
            // middle one and about 0.019 for the outermost.
            var (angle, height) = (13.5f * ray, Crest(13.5f * ray));
            prop.Use(Palette.Gold).Tube([At(angle, 0), At(angle, height)], 0.0035f, 5);
            // The middle stone has a radius of 0.03; the others shrink from 0.0155 beside it to
            // 0.0105 at the ends.
            Stone(angle, height, ray == 0 ? 0.03f : 0.0165f - 0.001f * Math.Abs(ray), ray == 0 ? sun : Diamond);
            Stone(angle, 0, 0.008f, Diamond);
        }

        // High in the middle and almost nothing at the temples.
        static float Crest(float angle) => 0.018f + 0.1f * MathF.Pow(MathF.Cos(float.DegreesToRadians(angle)), 2.5f);

        // Its table looks outwards.
        void Stone(float angle, float height, float radius, uint color)
        {
            // The turn comes first, so that the step outwards in the next placement follows the
            // turned axis. Swapped, all stones would be pushed the same way. Both scopes end with
            // each stone.
            using var _ = prop.At(new Vector3(0, height, 0), yaw: angle);
            using var outwards = prop.At(new Vector3(0, 0, -Radius - 0.004f), pitch: -90);
            prop.Gem(default, radius, color);
        }
    }

    /// <summary>A lady's neck and shoulders in black velvet, as jewellers have them.</summary>
    public static void DrawBust(LevelBuilder prop)
    {
        (float Y, float Width, float Depth)[] rings =
        [
            (0, 0.2f, 0.16f),
            (0.02f, 0.19f, 0.15f),
            (0.03f, 0.07f, 0.07f),
            (0.07f, 0.07f, 0.07f),
            (0.085f, 0.16f, 0.1f),
            (0.17f, 0.27f, 0.135f),
            (0.205f, 0.2f, 0.115f),
            (0.235f, 0.088f, 0.088f),
            (0.3f, 0.078f, 0.082f),
            (0.31f, 0.05f, 0.055f),
        ];
        // The rings run from the foot upwards, each an oval of the same 24 points laid flat at its
        // own height.
        prop.Use(Palette.Cloth.Tinted(0x17131C))
            .Loft([.. rings.Select(ring => Outlines.Lying(Outlines.Oval(ring.Width, ring.Depth, 24), ring.Y))]);
    }

    /// <summary>
    /// The origin is the foot of the bust and not the chain, so that necklace and bust fit when put
    /// in the same place. A change to the neck or shoulders in DrawBust has to be followed here.
    /// </summary>
    private static void DrawNecklace(LevelBuilder prop)
    {
        uint[] planets = [0xE8F4FF, 0x3878F0, 0xE02848, 0x20C070, 0xC890F0, 0x58D8E8, 0xF0E0A0];
        for (var i = 0; i < 22; i++)
        {
            var (sine, cosine) = MathF.SinCos(MathF.Tau * i / 22);
            // A tilted loop: the front bead (cosine 1) is at height 0.163 and z = -0.08, the one
            // at the nape (cosine -1) at 0.243 and 0.052.
            var at = new Vector3(0.083f * sine, 0.203f - 0.04f * cosine, -0.014f - 0.066f * cosine);
            prop.Use(Palette.Gold).Sphere(at, 0.0055f, 6);
            // Only beads towards the front carry a stone, 11 of the 22: i from 0 to 5 and from 17
            // to 21. Radii fall from 0.011 in front to about 0.0067 at the sides. The remainder
            // keeps the index inside the seven colours, so they are not mirrored left and right.
            if (cosine > 0.1f)
                prop.Gem(at - new Vector3(0, 0.012f, 0.004f), 0.006f + 0.005f * cosine, planets[i % planets.Length]);
        }

        // The sun hangs below the front bead and a little before it, its stone set forward of the
        // gold ring.
        prop.Use(Palette.Gold).Torus(new(0, 0.135f, -0.083f), 0.02f, 0.004f, 14, 5);
        prop.Gem(new(0, 0.135f, -0.088f), 0.021f, 0xFFB040);
        prop.Solid(new(-0.1f, 0, -0.1f), new(0.1f, 0.3f, 0.1f), Surface.Metal);
    }

    /// <summary>A bronze dancer, as far as one can tell.</summary>
    private static void DrawSculpture(LevelBuilder prop)
    {
        prop.Use(Palette.BlackMarble).Block(new(-0.16f, 0, -0.16f), new(0.16f, 0.1f, 0.16f), 0.01f);
        prop.Solid(new(-0.18f, 0, -0.18f), new(0.18f, 0.85f, 0.18f), Surface.Metal);
        // This bronze stays in use for all that follows, the head included.
        prop.Use(Palette.Bronze.Shaded(1.5f));
        prop.Tube(
            Paths.Smooth(Paths.Through(0.02f, 0.1f, 0, 0.04f, 0.3f, 0, -0.02f, 0.46f, 0, 0.01f, 0.66f, 0), 5),
            0.045f
        );
        // The limbs start inside the trunk, whose radius of 0.045 hides their ends: the leg near
        // the hip at 0.44, both arms at 0.62.
        prop.Tube(Paths.Smooth(Paths.Through(0, 0.44f, 0, -0.14f, 0.36f, 0.04f, -0.2f, 0.22f, 0.1f), 4), 0.028f);
        prop.Tube(Paths.Smooth(Paths.Through(0.01f, 0.62f, 0, 0.14f, 0.7f, 0, 0.2f, 0.84f, -0.03f), 4), 0.02f);
        prop.Tube(Paths.Smooth(Paths.Through(0.01f, 0.62f, 0, -0.13f, 0.66f, 0, -0.18f, 0.56f, 0.05f), 4), 0.02f);
        prop.Sphere(new(0.015f, 0.74f, 0), 0.05f, 12);
    }

    /// <summary>Somebody else each time.</summary>
    public static SceneObject Portrait(int sitter) =>
        LevelBuilder.Movable(
            nameof(Painting),
            prop =>
            {
                // The solid reaches from the wall 0.06 into the room and is a little larger than
                // the picture, which covers heights 0.03 to 0.97.
                prop.Solid(new(-0.4f, 0, -0.06f), new(0.4f, 1, 0), Surface.Wood);
                using var _ = prop.At(0, 0.5f, -0.01f);
                // Sitters 0 to 3 get pictures 4 to 7, and sitter 4 goes on at 20, so that 8 to 19
                // are passed over.
                prop.Painting(0.74f, 0.94f, sitter < 4 ? 4 + sitter : 16 + sitter);
            }
        );

    /// <summary>Grey board with a lid, a label and a hole for the hand.</summary>
    private static void DrawFileBox(LevelBuilder prop)
    {
        var board = Palette.Plain(0x8C8474, 0.9f);
        prop.Use(board).Block(new(-0.16f, 0, -0.2f), new(0.16f, 0.24f, 0.2f), 0.004f);
        // The lid overlaps the body by 0.04 in height and stands out by 0.008 all round, which
        // keeps their faces apart.
        prop.Use(board.Shaded(0.8f)).Block(new(-0.168f, 0.2f, -0.208f), new(0.168f, 0.27f, 0.208f), 0.006f);
        // Label and hole are thin slabs half sunk into the front at z = -0.2; nothing is cut out.
        // The red stripe starts at -0.203, just where the label ends.
        prop.Use(Palette.Plain(0xEDE6D2, 0.8f)).Box(new(0, 0.1f, -0.201f), new(0.14f, 0.08f, 0.004f));
        prop.Use(Palette.Rubber).Box(new(0, 0.17f, -0.201f), new(0.09f, 0.024f, 0.003f));
        prop.Use(Palette.Plain(0xA83228, 0.7f)).Box(new(0, 0.125f, -0.204f), new(0.12f, 0.008f, 0.002f));
        prop.Solid(new(-0.17f, 0, -0.21f), new(0.17f, 0.27f, 0.21f), Surface.Wood);
    }

    private static void DrawJewellery(LevelBuilder prop)
    {
        prop.Use(Palette.Walnut).Block(new(-0.2f, 0, -0.13f), new(0.2f, 0.03f, 0.13f), 0.008f);
        prop.Use(Palette.Cloth.Tinted(0x1C2448))
            .Block(new(-0.185f, 0.02f, -0.115f), new(0.185f, 0.04f, 0.115f), 0.008f);
        prop.Solid(new(-0.2f, 0, -0.13f), new(0.2f, 0.06f, 0.13f), Surface.Wood);
        // All the pieces below are measured from here, 0.005 above the cloth; pearls of radius
        // 0.0095 therefore sink into it slightly.
        using var onVelvet = prop.At(0, 0.045f, 0);
        // One pearl for each of the 26 points. The loop's front edge is at z = 0.02 - 0.075 =
        // -0.055, where the ring of the pendant touches it.
        var chain = Outlines.Lying(Outlines.Moved(Outlines.Oval(0.19f, 0.15f, 26), -0.07f, 0.02f), 0);
        foreach (var pearl in chain)
            prop.Use(Palette.Plain(0xF4ECE0, 0.2f)).Sphere(pearl, 0.0095f, 6);
        prop.Use(Palette.Gold).Torus(new(-0.07f, 0, -0.082f), 0.023f, 0.005f, 10, 4);
        prop.Gem(new(-0.07f, 0.006f, -0.082f), 0.022f, 0x20C070);
        prop.Use(Palette.Gold).Torus(new(0.11f, 0.002f, 0.045f), 0.04f, 0.008f, 16, 5);
        // Three finger rings, the last in the middle of the pearl chain. Each stone is raised by
        // 0.011 to sit on its ring.
        foreach (
            var (x, z, color) in (List<(float, float, uint)>)
                [(0.07f, -0.06f, 0xE02848), (0.135f, -0.07f, 0x3878F0), (-0.07f, 0.02f, 0xE8F4FF)]
        )
        {
            prop.Use(Palette.Gold).Torus(new(x, 0, z), 0.015f, 0.004f, 10, 4);
            prop.Gem(new(x, 0.011f, z), 0.016f, color);
        }
    }

    /// <summary>A holdall along x, unzipped and full of money.</summary>
    private static void DrawBag(LevelBuilder prop)
    {
        prop.Solid(new(-0.32f, 0, -0.17f), new(0.32f, 0.28f, 0.17f), Surface.Carpet);
        // The rings climb to the rim at 0.275, and the last goes down again inside to 0.23, which
        // makes the bag look open and gives the money something to lie on.
        prop.Use(Palette.Cloth.Tinted(0x39424C))
            .Loft([
                Ring(0.56f, 0.25f, 0),
                Ring(0.64f, 0.33f, 0.035f),
                Ring(0.66f, 0.35f, 0.11f),
                Ring(0.63f, 0.31f, 0.2f),
                Ring(0.56f, 0.2f, 0.26f),
                Ring(0.48f, 0.13f, 0.275f),
                Ring(0.47f, 0.13f, 0.23f),
            ]);
        // The same length and width as the rim, 0.002 higher, so the zip follows it through the
        // same sag and creases. The first point is repeated to close the loop, which makes end
        // caps needless.
        var mouth = Ring(0.48f, 0.13f, 0.277f);
        prop.Use(Palette.Brass).Tube([.. mouth, mouth[0]], 0.004f, 4, caps: false);
        // The disorder is worked out from the index and so comes out the same each time: yaw goes
        // from 70 to 106, pitch through -14, 0 and 14, while roll and height alternate. The scale
        // is applied inside the placement and leaves the positions alone.
        foreach (var (i, x) in Paths.Spread(-0.2f, 0.2f, 5).Index())
            using (prop.At(x, 0.24f + 0.008f * (i % 2), 0, yaw: 70 + 9 * i, pitch: 14 * (i % 3) - 14, roll: i % 2 * 16))
            using (prop.Scaled(0.85f))
                prop.CashBundle();

        // Handle and straps are written for the side at positive z and repeated for the other.
        foreach (var face in prop.Around(2))
        {
            prop.Use(Palette.Leather)
                .Tube(
                    Paths.Smooth(
                        Paths.Through(
                            -0.14f,
                            0.2f,
                            0.16f,
                            -0.12f,
                            0.3f,
                            0.15f,
                            0,
                            0.35f,
                            0.17f,
                            0.12f,
                            0.3f,
                            0.15f,
                            0.14f,
                            0.2f,
                            0.16f
                        ),
                        3
                    ),
                    0.009f,
                    5
                );
            foreach (var x in (float[])[-0.14f, 0.14f])
            {
                prop.Use(Palette.Leather)
                    .Sweep(
                        Paths.Through(x, 0.002f, 0.125f, x, 0.035f, 0.166f, x, 0.11f, 0.176f, x, 0.2f, 0.157f),
                        _ => Outlines.Rectangle(0.008f, 0.04f),
                        Vector3.UnitX
                    );
                // Covers the joint where the end of the handle meets the top of the strap, at
                // height 0.2.
                prop.Use(Palette.Brass).Box(new(x, 0.19f, 0.162f), new(0.046f, 0.02f, 0.012f), 0.003f);
            }
        }

        // Height shrinks with the square of x, so the ends sag: at x = 0.24 a ring at 0.275 drops
        // by about 0.0095. The crease depends on the point's index alone and thus runs up through
        // all rings. Both scale with y, which keeps the bottom ring flat on the floor.
        static Vector3[] Ring(float length, float width, float y) =>
            [
                .. Outlines
                    .Oval(length, width, 24, 3.6f)
                    .Select(
                        (point, i) =>
                            new Vector3(point.X, y * (1 - 0.6f * point.X * point.X + 0.05f * Noise.Hash(i, 1)), point.Y)
                    ),
            ];
    }
}
