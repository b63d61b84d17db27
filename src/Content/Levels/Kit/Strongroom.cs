/*
 * Builds the drawn and solid parts of a vault by calls on one LevelBuilder: a frame with a bridge
 * through it, a round door with its wheel, a wall of deposit boxes, a rack and a pallet. The
 * builder holds the state these steps share: the placement, set by At and undone when its using
 * ends, and the material, set by Use and kept until the next Use. A draw call without Use
 * therefore depends on the lines before it. Frame, armour and door share DoorAxis, and the door's
 * steps fit those of the throat, so their numbers must change together.
 */
using Content.Geometry;
using Content.Materials;
using Engine.Mathematics;

namespace Content.Levels;

/// <summary>The parts of a vault.</summary>
internal static class Strongroom
{
    /// <summary>
    /// The armour's hole is cut 0.04 wider than this. The profiles of throat and door write their
    /// radii out as plain numbers and do not follow it.
    /// </summary>
    public const float DoorRadius = 1.25f;

    /// <summary>The height of the round door's middle above the floor.</summary>
    public const float DoorAxis = 1.36f;

    /// <summary>The middle of the round door's wheel, from its hinge.</summary>
    public static readonly Vector3 WheelAt = new(1.58f, DoorAxis, 0);

    /// <summary>
    /// The throat's lowest point is at 1.36 - 1.19 = 0.17, so the bridge's top stands 0.07 above
    /// it.
    /// </summary>
    private const float BridgeHeight = 0.24f;

    /// <summary>The square hole in a wall along x that <see cref="VaultFrame"/> makes round.</summary>
    public static Opening DoorOpening(float x, float z, float floor, float depth) =>
        Opening.AlongX(x, z, floor, 2.7f, 2.7f, depth);

    extension(LevelBuilder level)
    {
        /// <summary>Armour plates with a stepped round throat between them, and a bridge to walk through it on.</summary>
        public void VaultFrame(Opening opening)
        {
            using var atSill = level.At(opening.Sill);
            var half = opening.Depth / 2;
            using (level.At(0, DoorAxis, 0, pitch: 90))
                level
                    .Use(Palette.Steel)
                    .Lathe(
                        Outlines.Of(
                            1.25f,
                            half + 0.1f,
                            1.19f,
                            half + 0.04f,
                            1.19f,
                            0,
                            1.23f,
                            0,
                            1.23f,
                            -half / 2,
                            1.27f,
                            -half / 2,
                            1.27f,
                            -half - 0.1f
                        ),
                        40,
                        crease: 30
                    );
            // The builder is turned by half a turn between the two passes, so what is written for
            // the -z side is made on the +z side too.
            foreach (var face in level.Around(2))
            {
                using (level.At(0, DoorAxis, -half - 0.04f))
                    Armour(level);
                // The profile is given as (z, y) and starts in the middle of the wall, where the
                // halves from both passes meet.
                level
                    .Use(Palette.DarkSteel)
                    .ExtrudeAcross(
                        Outlines.Of(
                            0,
                            0,
                            0,
                            BridgeHeight,
                            -half - 0.2f,
                            BridgeHeight,
                            -half - 1.1f,
                            0.01f,
                            -half - 1.1f,
                            0
                        ),
                        1.1f,
                        0.004f
                    );
                // Leads the walker from the floor up to the edge of the solid bridge, which begins
                // at the same -half - 0.2.
                level.Ramp(new(0, 0, -half - 1.1f), new(0, BridgeHeight, -half - 0.2f), 1.3f, Surface.Metal);
                // Only the jamb at +x is given; the half turn of the second pass puts the other at
                // -x.
                level.Solid(new(0.8f, 0, -half - 0.1f), new(1.35f, 2.7f, half + 0.1f), Surface.Metal);
            }

            // Between the jambs and under the lintel this leaves a square-cut way, 1.6 wide and
            // 2.45 - 0.24 = 2.21 high, to walk through the round throat.
            level.Solid(new(-0.8f, -0.3f, -half - 0.2f), new(0.8f, BridgeHeight, half + 0.2f), Surface.Metal);
            level.Solid(new(-0.8f, 2.45f, -half), new(0.8f, 2.7f, half), Surface.Metal);
        }

        /// <summary>The round door, hung at the origin and reaching along +x; its outside faces -z.</summary>
        /// <param name="hasWheel">Without it, whoever hangs the door adds a <see cref="VaultWheel"/> that turns.</param>
        public void VaultDoor(bool hasWheel = true)
        {
            level.Use(Palette.Steel).Cylinder(new(0, 0.5f, 0), new(0, 2.22f, 0), 0.11f, 12, 0.02f);
            foreach (var y in (float[])[DoorAxis - 0.55f, DoorAxis + 0.55f])
            {
                level.Use(Palette.DarkSteel).Block(new(0, y - 0.11f, -0.12f), new(1.15f, y + 0.11f, 0.04f), 0.025f);
                level.Use(Palette.Brass).Cylinder(new(0, y - 0.16f, 0), new(0, y + 0.16f, 0), 0.16f, 12, 0.03f);
            }

            // Must come before the tilt below, which lasts to the end of the method and would lay
            // this box down too. The disc spans x from 1.58 - 1.33 = 0.25 to 2.91, and the box
            // stays just inside that.
            level.Solid(new(0.3f, 0, -0.15f), new(2.85f, 2.6f, 0.65f), Surface.Metal);
            // From here y is depth through the door: negative is outside, positive goes into the
            // throat.
            using var atAxis = level.At(WheelAt, pitch: 90);
            // The steps of 1.25 and 1.2 go into throat steps of 1.27 and 1.23, leaving gaps of
            // 0.02 and 0.03. The flange of 1.33 is wider than the throat and stays outside.
            level
                .Use(Palette.Steel)
                .Lathe(
                    Outlines.Of(
                        0,
                        -0.03f,
                        1.24f,
                        -0.03f,
                        1.33f,
                        0.03f,
                        1.33f,
                        0.12f,
                        1.25f,
                        0.12f,
                        1.25f,
                        0.42f,
                        1.2f,
                        0.42f,
                        1.2f,
                        0.6f,
                        1.08f,
                        0.6f,
                        1.08f,
                        0.52f
                    ),
                    40,
                    crease: 25
                );
            // Closes the inner face where the profile above ended, 0.08 below the rim at 0.6, so
            // the gears have a recess to lie in.
            level.Use(Palette.DarkSteel).Lathe(Outlines.Of(1.08f, 0.52f, 0, 0.52f), 40);
            foreach (var bolt in level.Around(16))
            {
                level.Use(Palette.Chrome).Cylinder(new(1.2f, 0.27f, 0), new(1.33f, 0.27f, 0), 0.065f, 8, 0.015f);
                level.Tube([new(0.5f, 0.56f, 0), new(1.1f, 0.56f, 0)], 0.035f, caps: false);
                level.Use(Palette.Brass).Box(new(0.9f, 0.56f, 0), new(0.12f, 0.1f, 0.13f), 0.012f);
            }

            // The ring's hole of 0.38 leaves room for the small gear of 0.24. That gear, the torus
            // and the wheel's rim take their brass from this Use.
            level.Use(Palette.Brass).ExtrudeUp(Gear(0.54f, 24), 0.53f, 0.61f, 0, Outlines.Circle(0.38f, 24));
            level.ExtrudeUp(Gear(0.24f, 12), 0.53f, 0.64f);
            level.Torus(new(0, -0.03f, 0), 1.05f, 0.025f, 40, 4);
            if (hasWheel)
                level.DrawWheel();
        }

        /// <summary>About its own axis, which lies at <see cref="WheelAt"/> on the door.</summary>
        public void VaultWheel()
        {
            // The tilt lays the wheel's axis along z through the origin, so turning the object
            // about its own z spins the wheel in place.
            using var atAxis = level.At(0, 0, 0, pitch: 90);
            level.Use(Palette.Brass).DrawWheel();
        }

        // Expects the caller to have laid the y axis along the wheel's axis and chosen the
        // material for rim and hub. It leaves chrome selected.
        private void DrawWheel()
        {
            level.Torus(new(0, -0.26f, 0), 0.42f, 0.028f, 24);
            level.Cylinder(default, new(0, -0.31f, 0), 0.13f, 12, 0.03f);
            foreach (var spoke in level.Around(6))
                level
                    .Use(Palette.Chrome)
                    .Cylinder(new(0, -0.26f, 0), new(0.6f, -0.26f, 0), 0.02f, 6, endRadius: 0.032f);
        }

        /// <summary>A wall of boxes, larger below, against a wall at z = 0. A few have been broken open.</summary>
        public void DepositBoxes(int columns, int seed)
        {
            const float Width = 0.4f;
            // Five columns give half = 1. The seed fixes the whole wall, as long as the order and
            // number of random calls below stay the same.
            var (half, random) = (columns * Width / 2, new SeededRandom(seed));
            // The dark body behind the doors shows through the gaps between them and behind open
            // ones. It is also what stops the player.
            level.Use(Palette.Rubber).SolidBlock(new(-half, 0, -0.4f), new(half, 2.56f, 0), Surface.Metal);
            level.Use(Palette.DarkSteel).Block(new(-half, 2.54f, -0.47f), new(half, 2.7f, 0), 0.02f);
            level.Block(new(-half, 0, -0.44f), new(half, 0.16f, 0), 0.01f);
            using var atFront = level.At(0, 0, -0.4f);
            foreach (var side in level.BothSides())
                level.Use(Palette.Steel).Block(new(half, 0, -0.08f), new(half + 0.1f, 2.7f, 0.4f), 0.015f);

            foreach (var x in Paths.Spread(-half, half, columns))
            {
                // Starts just above the plinth of 0.16. The nine heights add up to 2.36, so a
                // column ends at 2.53, just under the cap at 2.54.
                var y = 0.17f;
                foreach (var height in (float[])[0.36f, 0.36f, 0.26f, 0.26f, 0.26f, 0.22f, 0.22f, 0.21f, 0.21f])
                {
                    // About one box in forty. Open or closed, each box makes four random calls, so
                    // one opened box does not shift the numbers for the next.
                    var isOpen = random.Value() < 0.025f;
                    // No two doors hang quite true, so each catches the light in its own way.
                    using var hinge = level.At(
                        x - Width / 2,
                        y + height / 2,
                        -0.018f,
                        yaw: isOpen ? random.Range(50f, 110f) : random.Range(-1f, 3f),
                        pitch: random.Range(-2.5f, 2.5f)
                    );
                    // Gives an open door a body, since its back can be seen. Its front lies at
                    // 0.002 - 0.01 = -0.008, so the picture at -0.009 stays just before it.
                    if (isOpen)
                        level
                            .Use(Palette.Brass)
                            .Box(new(Width / 2, 0, 0.002f), new(Width - 0.014f, height - 0.014f, 0.02f));
                    level
                        .Use(Palette.DepositDoor.Shaded(random.Range(0.84f, 1)))
                        .Picture(new(Width / 2, 0, -0.009f), new(Width - 0.014f, height - 0.014f));
                    y += height;
                }
            }
        }

        /// <summary>Open steel shelves against a wall at z = 0; <paramref name="fill"/> draws on the middle of each.</summary>
        public void Rack(float width, Action<int> fill)
        {
            foreach (var side in level.BothSides())
            foreach (var z in (float[])[-0.5f, -0.04f])
                level.Use(Palette.Steel).Box(new(width / 2, 1.05f, z), new(0.05f, 2.1f, 0.05f), 0.008f);
            for (var shelf = 0; shelf < 4; shelf++)
            {
                // The board's top lies at this origin, at heights 0.2, 0.7, 1.2 and 1.7. The
                // placement holds only while fill runs, so fill has to draw at once and on this
                // same builder.
                using var _ = level.At(0, 0.2f + 0.5f * shelf, -0.27f);
                level.Use(Palette.DarkSteel).Box(new(0, -0.02f, 0), new(width, 0.04f, 0.48f), 0.008f);
                fill(shelf);
            }

            level.Solid(new(-width / 2, 0, -0.52f), new(width / 2, 2.1f, 0), Surface.Metal);
        }

        /// <summary>Boards to stack loot on; their top is at 0.14.</summary>
        public void Pallet()
        {
            level.Use(Palette.Oak);
            // Five boards of 0.15 centred in cells of 0.18 reach from -0.435 to 0.435, which is
            // the 0.87 length of the runners under them.
            foreach (var z in Paths.Spread(-0.45f, 0.45f, 5))
                level.Box(new(0, 0.127f, z), new(1.2f, 0.026f, 0.15f), 0.004f);
            foreach (var x in (float[])[-0.54f, 0, 0.54f])
                level.Box(new(x, 0.057f, 0), new(0.1f, 0.114f, 0.87f), 0.004f);
            // Reaches 0.7 up, far above the boards, so it also takes in a stack of that height.
            level.Solid(new(-0.6f, 0, -0.45f), new(0.6f, 0.7f, 0.45f), Surface.Wood);
        }
    }

    private static void Armour(MeshBuilder mesh)
    {
        // Measured from the door's axis, so -DoorAxis is the floor. The plate reaches past the
        // square hole of 2.7 on both sides and above, and hides its corners.
        var plate = Outlines.Of(
            -1.75f,
            -DoorAxis,
            1.75f,
            -DoorAxis,
            1.75f,
            1.35f,
            1.4f,
            1.7f,
            -1.4f,
            1.7f,
            -1.75f,
            1.35f
        );
        mesh.Use(Palette.DarkSteel.Shaded(0.8f)).Extrude(plate, 0.08f, 0.015f, Outlines.Circle(DoorRadius + 0.04f, 40));
        // The ring's inner edge of 1.24 covers the rim of the plate's hole at 1.29. Its flat face
        // at depth 0.1 is where the studs start.
        using (mesh.At(0, 0, 0, pitch: -90))
            mesh.Use(Palette.Steel)
                .Lathe(Outlines.Of(1.52f, 0.03f, 1.48f, 0.1f, 1.29f, 0.1f, 1.24f, 0.05f), 40, crease: 25);
        foreach (var stud in mesh.Around(24, Vector3.UnitZ))
            mesh.Use(Palette.Brass)
                .Cylinder(new(1.39f, 0, -0.1f), new(1.39f, 0, -0.125f), 0.035f, 6, endRadius: 0.025f);
    }

    /// <summary>
    /// Four points make a tooth: two at the full radius, two 0.045 further in. Gear(0.54f, 24) has
    /// 96 points that step between 0.54 and 0.495.
    /// </summary>
    private static Vector2[] Gear(float radius, int teeth) =>
        [.. Outlines.Circle(1, teeth * 4).Select((way, i) => way * (i % 4 < 2 ? radius : radius - 0.045f))];
}
