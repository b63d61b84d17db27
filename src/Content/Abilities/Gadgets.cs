/*
 * Draws the look of each gadget out of simple solids, in code instead of from model files.
 * Drawings maps a name to its drawing method, and Build runs that method on a fresh MeshBuilder
 * and hangs the result on a new object. Deployed, Thrown and InHand start from Build and add
 * behaviour, physics or a pose. Use sets the paint, which stays in force for the shapes after it
 * until the next Use, so the order of statements matters. Heights and positions drawn here are
 * repeated as numbers in Deployed and InHand, so a changed shape may need changes there.
 */
using Content.Geometry;
using Engine.Scenes;
using static Content.Characters.Surfaces;

namespace Content.Abilities;

/// <summary>How the things look that a crew throws and sets up: without solids, standing on the origin, used from -z.</summary>
internal static class Gadgets
{
    private const uint Canvas = 0x5A5E48;
    /// <summary>
    /// The reach disc of the sensors in Deployed repeats this value as a literal; keep the two
    /// equal.
    /// </summary>
    private const uint Signal = 0x30F0D0;
    private const uint Red = 0xC8372F;

    /// <summary>
    /// A name added here also appears in InHand through Names, where it is held by the default pose
    /// unless HeldAt gets a case for it. DeadAir has no recipe in Deployed or Thrown and is drawn
    /// for the hand.
    /// </summary>
    private static readonly Dictionary<string, Action<MeshBuilder>> Drawings = new()
    {
        ["ShrapnelTin"] = mesh => DrawTin(mesh, 0x4C5A3C, 0xD9A94E, notched: true),
        ["FlashTin"] = mesh => DrawTin(mesh, 0xC4C8CE, 0x2B8FB0, notched: false),
        ["CobbleKnife"] = DrawKnife,
        ["AmmoSatchel"] = mesh => DrawSatchel(mesh, Canvas, DrawRounds),
        ["MedicSatchel"] = mesh => DrawSatchel(mesh, 0xE2DCCC, DrawCross),
        ["PlateSatchel"] = mesh => DrawSatchel(mesh, 0x2E3A4C, DrawPlates),
        ["ListeningPin"] = DrawPin,
        ["TripCharge"] = DrawCharge,
        ["DeadAir"] = DrawJammer,
        ["FieldKitchen"] = DrawKitchen,
        ["RallyFlag"] = DrawFlag,
        ["DoorWarden"] = DrawTripod,
        ["ListeningPost"] = DrawPost,
    };

    public static IEnumerable<string> Names => Drawings.Keys;

    /// <summary>
    /// Each call makes a new object and mesh, so callers may add components and move it freely. An
    /// unknown name throws KeyNotFoundException. Colliders and hitboxes are left to the caller.
    /// </summary>
    public static SceneObject Build(string name)
    {
        var (root, mesh) = (new SceneObject(name), new MeshBuilder());
        Drawings[name](mesh);
        mesh.Build(name).AddTo(root);
        return root;
    }

    /// <summary>A food tin with a fuse and a lever.</summary>
    private static void DrawTin(MeshBuilder mesh, uint paint, uint band, bool notched)
    {
        mesh.Use(Metal(paint, 0.45f)).Cylinder(default, new(0, 0.095f, 0), 0.032f, 20, 0.004f);
        foreach (var y in (float[])[0.004f, 0.091f])
            mesh.Use(Silver).Torus(new(0, y, 0), 0.032f, 0.0025f, 20, 5);
        // The band's radius is 0.6 mm larger than the tin's, so that it covers the metal instead
        // of flickering with it.
        mesh.Use(Satin(band)).Cylinder(new(0, 0.034f, 0), new(0, 0.056f, 0), 0.0326f, 20);
        // The openings are dark shapes pushed through the wall, not real cuts. Each is drawn once
        // at the front, and Around repeats it about the upright axis: ten slots or eight dots.
        if (notched)
            foreach (var _ in mesh.Around(10))
                mesh.Use(Hole).Box(new(0, 0.075f, 0.0318f), new(0.003f, 0.024f, 0.003f));
        else
            foreach (var _ in mesh.Around(8))
                mesh.Use(Hole).Sphere(new(0, 0.075f, 0.031f), 0.0045f, 8);
        mesh.Use(Brass).Cylinder(new(0, 0.095f, 0), new(0, 0.112f, 0), 0.011f, 12, 0.002f);
        // The lever's plate is centred at 0.012 and 0.034 long, so it ends at x 0.029, where the
        // beam below takes over and bends down clear of the tin's 0.032 radius. The beam keeps the
        // silver paint.
        mesh.Use(Silver).Box(new(0.012f, 0.114f, 0), new(0.034f, 0.004f, 0.012f), 0.001f);
        mesh.Beam(new(0.029f, 0.113f, 0), new(0.038f, 0.05f, 0), new(0.012f, 0.003f));
        mesh.Use(Satin(Red)).Torus(new(-0.014f, 0.106f, 0), 0.011f, 0.0018f, 14, 4);
    }

    /// <summary>A cobbler's blade, slanted at the end; it flies point first, along z.</summary>
    private static void DrawKnife(MeshBuilder mesh)
    {
        // The outline is a list of pairs, length first: the edge from (0.12, -0.014) to (0.155,
        // 0.016) is the slanted end. The shift of 0.02 sets the blade's root where the handle
        // stops and its point at 0.175.
        using (mesh.At(0, 0, 0.02f))
            mesh.Use(Metal(0xDDE2E8, 0.2f))
                .ExtrudeAcross(Outlines.Of(0, -0.014f, 0.12f, -0.014f, 0.155f, 0.016f, 0, 0.014f), 0.003f, 0.001f);
        mesh.Use(Leather(0x6A3420)).Beam(new(0, 0, -0.085f), new(0, 0, 0.02f), new(0.018f, 0.026f), 0.006f);
        // Each wrap is 2 mm wider and higher than the handle, so it stands out by 1 mm on every
        // side.
        foreach (var z in Paths.Spread(-0.07f, 0.005f, 6))
            mesh.Use(Leather(0x3E1C10)).Box(new(0, 0, z), new(0.02f, 0.028f, 0.005f), 0.001f);
        // Sits across the joint at z 0.02 and hides the seam between handle and blade.
        mesh.Use(Brass).Box(new(0, 0, 0.02f), new(0.02f, 0.032f, 0.006f), 0.002f);
    }

    /// <summary>A shoulder bag that stands open.</summary>
    private static void DrawSatchel(MeshBuilder mesh, uint cloth, Action<MeshBuilder> drawContents)
    {
        // A horizontal cross-section of the bag at height y. The rings share the same Oval
        // settings, so that Loft can join them point to point.
        Vector3[] Ring(float width, float depth, float y) => Outlines.Lying(Outlines.Oval(width, depth, 24, 4), y);

        // The rings climb to 0.215 and then turn back down to 0.17 with a smaller outline, which
        // folds the wall inward into a lip and leaves the bag open. The contents begin around or
        // below that lip and stick out of it.
        mesh.Use(Cloth(cloth))
            .Loft([
                Ring(0.34f, 0.16f, 0),
                Ring(0.38f, 0.2f, 0.02f),
                Ring(0.39f, 0.21f, 0.12f),
                Ring(0.36f, 0.17f, 0.21f),
                Ring(0.34f, 0.15f, 0.215f),
                Ring(0.33f, 0.14f, 0.17f),
            ]);
        // The first point is added again at the end to close the loop; the ends meet, so caps are
        // not needed.
        mesh.Use(Leather(0x6A3420))
            .Tube([.. Ring(0.352f, 0.162f, 0.213f), Ring(0.352f, 0.162f, 0.213f)[0]], 0.005f, 5, caps: false);
        foreach (var side in mesh.BothSides())
        {
            // The strap's front lies at z -0.109, exactly where the back of the buckle begins, so
            // the buckle rests on it. Its own back is sunk into the cloth, which bulges to -0.105.
            mesh.Use(Leather(0x6A3420)).Box(new(0.1f, 0.1f, -0.106f), new(0.024f, 0.19f, 0.006f), 0.002f);
            mesh.Use(Brass).Box(new(0.1f, 0.15f, -0.112f), new(0.034f, 0.026f, 0.006f), 0.002f);
        }

        // The numbers are read in threes as x, y, z: six points of a symmetric arch. Its top at
        // 0.36 is the height by which InHand hangs a satchel from the fist.
        var strap = Paths.Smooth(
            Paths.Through(
                -0.19f,
                0.17f,
                0,
                -0.2f,
                0.27f,
                0.01f,
                -0.1f,
                0.36f,
                0.02f,
                0.1f,
                0.36f,
                0.02f,
                0.2f,
                0.27f,
                0.01f,
                0.19f,
                0.17f,
                0
            ),
            4
        );
        mesh.Use(Leather(0x4A2414)).Sweep(strap, _ => Outlines.Rectangle(0.006f, 0.03f), Vector3.UnitZ);
        drawContents(mesh);
    }

    private static void DrawRounds(MeshBuilder mesh)
    {
        foreach (var x in Paths.Spread(-0.12f, 0.12f, 5))
        foreach (var z in (float[])[-0.03f, 0.03f])
        {
            // Five by two make ten magazines. Each ends at 0.265, so the round at 0.266 lies half
            // sunk in the top, and its bullet starts where the brass stops and tapers.
            mesh.Use(Satin(0x2A2E30)).Box(new(x, 0.2f, z), new(0.036f, 0.13f, 0.05f), 0.005f);
            mesh.Use(Brass).Cylinder(new(x - 0.01f, 0.266f, z - 0.018f), new(x - 0.01f, 0.266f, z + 0.012f), 0.006f, 8);
            mesh.Use(Metal(0xB0643A))
                .Cylinder(
                    new(x - 0.01f, 0.266f, z + 0.012f),
                    new(x - 0.01f, 0.266f, z + 0.022f),
                    0.005f,
                    8,
                    endRadius: 0.002f
                );
        }
    }

    private static void DrawCross(MeshBuilder mesh)
    {
        // The upright bar of the cross; the next box keeps this paint and forms the other bar. At
        // 0.08 across it fits between the straps, whose inner edges are at 0.088 on either side.
        mesh.Use(Glowing(0x3CB46A, 0.3f)).Box(new(0, 0.115f, -0.108f), new(0.024f, 0.08f, 0.006f), 0.001f);
        mesh.Box(new(0, 0.115f, -0.108f), new(0.08f, 0.024f, 0.006f), 0.001f);
        foreach (var x in Paths.Spread(-0.11f, 0.11f, 4))
            mesh.Use(Linen).Cylinder(new(x, 0.19f, -0.03f), new(x, 0.24f, -0.02f), 0.026f, 14, 0.006f);
        mesh.Use(Satin(0x8A3520)).Cylinder(new(0.05f, 0.15f, 0.035f), new(0.05f, 0.26f, 0.035f), 0.02f, 12, 0.006f);
        mesh.Use(Satin(0x2B8FB0)).Cylinder(new(-0.04f, 0.15f, 0.035f), new(-0.04f, 0.25f, 0.035f), 0.018f, 12, 0.006f);
    }

    private static void DrawPlates(MeshBuilder mesh)
    {
        // The pitch 4 * i - 6 gives -6, -2, 2 and 6 degrees, a fan that is even about the upright;
        // odd and even plates differ in shade.
        foreach (var (i, z) in Paths.Spread(-0.045f, 0.045f, 4).Index())
            using (mesh.At(0, 0.13f, z, pitch: 4 * i - 6))
                mesh.Use(Metal(i % 2 == 0 ? 0x6E7888u : 0x8892A0u, 0.5f))
                    .Extrude(Outlines.Rounded(Outlines.Rectangle(-0.12f, 0, 0.12f, 0.16f), 0.04f), 0.012f, 0.003f);
        mesh.Use(Glowing(0x3C8CFF, 0.5f)).Box(new(0, 0.115f, -0.108f), new(0.07f, 0.012f, 0.006f), 0.001f);
        mesh.Box(new(0, 0.09f, -0.108f), new(0.045f, 0.012f, 0.006f), 0.001f);
    }

    /// <summary>A stud with an ear: it lies flat on the ground or clings to a wall.</summary>
    private static void DrawPin(MeshBuilder mesh)
    {
        mesh.Use(Satin(0x22262C)).Cylinder(default, new(0, 0.014f, 0), 0.05f, 20, 0.004f, endRadius: 0.042f);
        mesh.Use(Silver).Torus(new(0, 0.015f, 0), 0.036f, 0.003f, 20, 5);
        mesh.Use(Satin(0x3A4048)).Ellipsoid(new(0, 0.016f, 0), new(0.026f, 0.018f, 0.026f), 14);
        // The lamp's centre is at the top of the dome, 0.016 + 0.018 = 0.034, so its upper half
        // shows.
        mesh.Use(Glowing(Signal, 1)).Sphere(new(0, 0.034f, 0), 0.006f, 8);
        foreach (var _ in mesh.Around(3))
            mesh.Use(Silver).Tube(Paths.Through(0, 0.014f, 0.036f, 0, 0.05f, 0.046f, 0, 0.085f, 0.05f), 0.0018f, 5);
    }

    private static void DrawCharge(MeshBuilder mesh)
    {
        mesh.Use(Satin(0x4A4634)).Box(new(0, 0.05f, 0), new(0.2f, 0.1f, 0.08f), 0.014f);
        foreach (var x in (float[])[-0.06f, 0, 0.06f])
            mesh.Use(Satin(Red)).Cylinder(new(x, 0.015f, -0.044f), new(x, 0.085f, -0.044f), 0.016f, 12, 0.003f);
        // The tape reaches to z -0.065, past the sticks at -0.06, and is 5 mm wider than the case,
        // so it wraps all of them from outside.
        mesh.Use(Cloth(0x161719)).Box(new(0, 0.05f, -0.05f), new(0.205f, 0.016f, 0.03f), 0.002f);
        mesh.Use(Satin(0x22262C)).Box(new(0, 0.108f, 0), new(0.08f, 0.018f, 0.05f), 0.004f);
        mesh.Use(Glowing(Red, 1)).Sphere(new(0.024f, 0.12f, 0), 0.007f, 8);
        foreach (var side in mesh.BothSides())
            mesh.Use(Brass)
                .Tube(
                    Paths.Smooth(Paths.Through(0.03f, 0.115f, 0, 0.09f, 0.14f, -0.02f, 0.08f, 0.09f, -0.045f), 3),
                    0.0025f,
                    5
                );
    }

    /// <summary>A hand-held set with too many aerials.</summary>
    private static void DrawJammer(MeshBuilder mesh)
    {
        mesh.Use(Satin(0x2A3038)).Box(new(0, 0.075f, 0), new(0.075f, 0.15f, 0.04f), 0.008f);
        mesh.Use(Hole).Box(new(0, 0.1f, -0.02f), new(0.055f, 0.045f, 0.004f), 0.002f);
        // i * 7 % 5 runs through 0, 2, 4, 1, 3 and gives uneven bars that are the same in every
        // build. The centre rises by half of what the height gains, so the feet stay level at
        // 0.083: the second bar is 0.022 high about 0.094.
        foreach (var (i, x) in Paths.Spread(-0.02f, 0.02f, 5).Index())
            mesh.Use(Glowing(0xFFB050, 0.9f))
                .Box(
                    new(x, 0.088f + 0.003f * (i * 7 % 5), -0.0225f),
                    new(0.006f, 0.01f + 0.006f * (i * 7 % 5), 0.002f)
                );
        foreach (var (i, x) in Paths.Spread(-0.026f, 0.026f, 4).Index())
        {
            mesh.Use(Satin(0x161719)).Cylinder(new(x, 0.148f, 0), new(x, 0.165f, 0), 0.007f, 10);
            // The tip lies at 1.5 times the foot's x, which spreads the aerials like a fan, and
            // their heights alternate between 0.25 and 0.27.
            mesh.Cylinder(new(x, 0.165f, 0), new(1.5f * x, 0.25f + 0.02f * (i % 2), 0), 0.0045f, 8, endRadius: 0.003f);
        }

        mesh.Use(Satin(Red)).Cylinder(new(0.02f, 0.05f, -0.019f), new(0.02f, 0.05f, -0.026f), 0.008f, 12);
        mesh.Use(Silver).Cylinder(new(-0.016f, 0.05f, -0.019f), new(-0.016f, 0.05f, -0.027f), 0.012f, 14);
    }

    /// <summary>A camping stove with a pot that steams.</summary>
    private static void DrawKitchen(MeshBuilder mesh)
    {
        mesh.Use(Metal(0x3E6A58, 0.5f)).Box(new(0, 0.07f, 0), new(0.46f, 0.1f, 0.3f), 0.02f);
        // Mirrored sides times two depths give four feet. They end at 0.03, inside the stove,
        // whose underside is at 0.02.
        foreach (var side in mesh.BothSides())
        foreach (var z in (float[])[-0.12f, 0.12f])
            mesh.Use(Satin(0x22262C)).Cylinder(new(0.19f, 0, z), new(0.19f, 0.03f, z), 0.016f, 10);
        foreach (var x in (float[])[-0.11f, 0.11f])
        {
            mesh.Use(Satin(0x22262C)).Torus(new(x, 0.128f, 0), 0.075f, 0.006f, 22, 5);
            mesh.Use(Glowing(0x3C8CFF, 0.9f)).Torus(new(x, 0.124f, 0), 0.045f, 0.004f, 18, 5);
            mesh.Use(Silver).Cylinder(new(x, 0.075f, -0.15f), new(x, 0.075f, -0.168f), 0.017f, 12, 0.003f);
        }

        // The pot stands at 0.134, the top of the grate ring: 0.128 plus its thickness of 0.006.
        // The mug on the other burner does the same.
        mesh.Use(Metal(0xC4C8CE, 0.28f)).Cylinder(new(-0.11f, 0.134f, 0), new(-0.11f, 0.27f, 0), 0.092f, 24, 0.006f);
        // The contents rise 2 mm above the pot's flat top, or the metal would hide them.
        mesh.Use(Satin(0xB85A20)).Cylinder(new(-0.11f, 0.262f, 0), new(-0.11f, 0.272f, 0), 0.085f, 24);
        mesh.Use(Oiled(0xA87848)).Cylinder(new(-0.07f, 0.25f, 0.02f), new(0.02f, 0.36f, 0.05f), 0.007f, 8);
        // The handles are mirrored about the pot's axis at -0.11, so BothSides, which serves the
        // shapes placed about the middle, does not fit here.
        foreach (var side in (float[])[-1, 1])
            mesh.Use(Satin(0x22262C)).Torus(new(-0.11f + side * 0.105f, 0.235f, 0), 0.018f, 0.005f, 12, 5);
        mesh.Use(Satin(Red)).Cylinder(new(0.11f, 0.134f, 0), new(0.11f, 0.2f, 0), 0.05f, 18, 0.008f, endRadius: 0.058f);
        mesh.Use(Satin(0x3A1C10)).Cylinder(new(0.11f, 0.198f, 0), new(0.11f, 0.2f, 0), 0.05f, 18);
    }

    /// <summary>A pennant on a spike, with the crew's sunrise.</summary>
    private static void DrawFlag(MeshBuilder mesh)
    {
        mesh.Use(Satin(0x22262C)).Cylinder(default, new(0, 0.03f, 0), 0.13f, 22, 0.008f, endRadius: 0.1f);
        mesh.Use(Oiled(0x8A5A34)).Cylinder(new(0, 0.03f, 0), new(0, 1.62f, 0), 0.016f, 10, endRadius: 0.012f);
        mesh.Use(Brass).Sphere(new(0, 1.64f, 0), 0.026f, 12);
        // Maps a spot on the cloth to space: along runs from 0 at the pole to 1 at the free end,
        // down from the upper edge to the lower. At the pole the cloth is 0.46 high, from 1.56 to
        // 1.1; at the end it is about 0.25, from 1.489 to 1.236. The wave grows with along, so the
        // edge at the pole stays still.
        Vector3 Waving(float along, float down) =>
            new(
                0.014f + 0.62f * along,
                1.58f - (0.02f + 0.46f * down) * (1 - 0.45f * along) - 0.08f * along,
                0.05f * along * float.SinPi(2.2f * along + 0.5f * down)
            );
        mesh.Use(Cloth(0xB8352E)).Sheet(14, 6, Waving, twoSided: true);
        // The emblem goes through Waving as well and so follows the folds. u runs once round the
        // circle and v outward from its centre. The radii 0.13 and 0.17 differ because the cloth
        // is longer than high: they come to about 0.08 and 0.07. The offset of 4 mm lifts it off
        // the cloth on either face.
        foreach (var face in (float[])[-0.004f, 0.004f])
            mesh.Use(Glowing(0xE0B04E, 0.2f))
                .Sheet(
                    24,
                    2,
                    (u, v) =>
                        Waving(0.3f + 0.13f * v * float.CosPi(2 * u), 0.45f + 0.17f * v * float.SinPi(2 * u))
                        + new Vector3(0, 0, face),
                    twoSided: true
                );
    }

    /// <summary>The stand of a turret; its firearm turns above it.</summary>
    private static void DrawTripod(MeshBuilder mesh)
    {
        foreach (var _ in mesh.Around(3))
        {
            mesh.Use(Metal(0x565E68, 0.5f)).Beam(new(0, 0.42f, 0.02f), new(0, 0.02f, 0.3f), new(0.03f, 0.02f), 0.004f);
            mesh.Use(Satin(0x161719)).Box(new(0, 0.012f, 0.305f), new(0.06f, 0.024f, 0.06f), 0.008f);
            mesh.Use(Silver).Beam(new(0, 0.22f, 0.03f), new(0, 0.2f, 0.17f), new(0.01f, 0.01f));
        }

        // The column ends at 0.5, under the head that Deployed puts at 0.56; a taller stand would
        // run into the gun.
        mesh.Use(Metal(0x7E8692, 0.4f)).Cylinder(new(0, 0.18f, 0), new(0, 0.5f, 0), 0.028f, 14, 0.003f);
        mesh.Use(Satin(0x2E3A4C)).Cylinder(new(0, 0.4f, 0), new(0, 0.47f, 0), 0.06f, 18, 0.008f);
        mesh.Use(Brass).Torus(new(0, 0.47f, 0), 0.055f, 0.005f, 20, 5);
    }

    private static void DrawPost(MeshBuilder mesh)
    {
        foreach (var _ in mesh.Around(3))
            mesh.Use(Metal(0x565E68, 0.5f)).Beam(new(0, 0.3f, 0), new(0, 0, 0.2f), new(0.016f, 0.016f), 0.003f);
        mesh.Use(Satin(0x3A4048)).Box(new(0, 0.36f, 0), new(0.14f, 0.12f, 0.1f), 0.014f);
        mesh.Use(Glowing(Signal, 0.8f)).Box(new(0, 0.37f, -0.051f), new(0.09f, 0.05f, 0.003f));
        mesh.Use(Silver).Cylinder(new(0, 0.42f, 0), new(0, 0.56f, 0), 0.01f, 10);
        // Everything in this scope is drawn in the tilted frame, so the feed stays on the dish's
        // axis whatever the pitch.
        using (mesh.At(0, 0.55f, 0, pitch: -28))
        {
            // Nine points of a parabola: radius 0.018 * i and height 0.00324 * i * i, which is ten
            // times the radius squared. The rim, at i = 8, has radius 0.144 and height 0.207.
            mesh.Use(Metal(0xC8CACC, 0.4f))
                .Lathe([.. Enumerable.Range(0, 9).Select(i => new Vector2(0.018f * i, 0.9f * 0.0036f * i * i))], 26);
            mesh.Use(Satin(0x22262C)).Cylinder(default, new(0, 0.12f, 0), 0.005f, 8);
            mesh.Use(Glowing(Signal, 1)).Sphere(new(0, 0.125f, 0), 0.012f, 10);
        }
    }

    /// <summary>
    /// The same paint as Satin under a name of its own, used for the stick in the pot and the
    /// flag's pole, so their finish can be changed apart from the rest.
    /// </summary>
    private static Paint Oiled(uint rgb) => Satin(rgb);
}
