/*
 * Builds the moving fill of an opening and describes how it moves. Of picks a builder by the kind
 * of opening and, for vaults, by its width; the builder makes a root, hangs its pieces there
 * through Moving, and returns them as animated parts with the room they need. Each moving piece
 * has its origin where it turns or shrinks, so the drawing is shifted back by as much to fill the
 * opening while shut. The z axis runs through the wall, with the vault doors on its negative side.
 */
using Content.Geometry;
using Content.Levels;
using Content.Materials;
using Engine.Mathematics;
using Engine.Physics;
using Engine.Scenes;
using Engine.Tweening;
using RadazUvodarIderezi.Scripts.Heist;

namespace Content.Heist;

/// <summary>What fills each kind of opening, and how it gets out of the way. The origin is the middle of the sill.</summary>
/// <param name="Root">Holds all that is solid.</param>
/// <param name="Parts">The first carries the lock.</param>
/// <param name="LockAt">On the first part.</param>
/// <param name="Reach">How far it stands out from the middle of the wall when open.</param>
/// <param name="Thickness">Of a box about the middle of the wall that holds it when shut.</param>
/// <param name="Beside">How much of the wall on the left it covers when open, for one that always swings the same way.</param>
/// <param name="Clearance">Seen from above, what has to be clear for a heavy leaf, before the wall.</param>
internal sealed record DoorLeaves(
    SceneObject Root,
    List<DoorAnimator.Part> Parts,
    Vector3 LockAt,
    float Reach,
    float Thickness,
    float Seconds,
    string Sound,
    float Beside = 0,
    Rect? Clearance = null
)
{
    /// <summary>
    /// Taken off the width of each hinged leaf, so a pair has twice this between its edges and a
    /// single leaf has it once, on the side of the lock.
    /// </summary>
    private const float Gap = 0.004f;
    private const float VaultThickness = 0.24f;

    /// <param name="paint">Of a flat leaf; without one it has walnut panels.</param>
    public static DoorLeaves Of(OpeningKind kind, Opening hole, uint? paint = null)
    {
        // The order of the vault cases matters: a hole wide enough for the plug also passes the
        // test for the round door, so the widest is asked first. Glass and bars get a second leaf
        // once one would be too wide, glass above 1.5 and bars above 2.
        return kind switch
        {
            OpeningKind.Door => Hinged(hole, 1, Leaf, "DoorOpen"),
            OpeningKind.Double => Hinged(hole, 2, Leaf, "DoorOpen"),
            OpeningKind.Glass => Hinged(
                hole,
                hole.Width > 1.5f ? 2 : 1,
                (leaf, width) => leaf.GlazedLeaf(width, hole.Height),
                "DoorOpen"
            ),
            OpeningKind.Bars => Hinged(
                hole,
                hole.Width > 2 ? 2 : 1,
                (leaf, width) => leaf.Bars(width, hole.Height),
                "MetalDoorOpen"
            ),
            OpeningKind.Vault when hole.Width > 3 * Strongroom.DoorRadius => Plug(hole),
            OpeningKind.Vault when hole.Width > 2 * Strongroom.DoorRadius => RoundVault(hole),
            OpeningKind.Vault => Vault(hole),
            OpeningKind.Shutter => Shutter(hole),
            OpeningKind.Wall => Wall(hole),
            OpeningKind.Sash => Sash(hole),
            _ => throw new ArgumentException($"An opening of the kind {kind} has nothing that opens."),
        };

        // Shared by single and double doors, which differ only in the width they pass.
        void Leaf(LevelBuilder leaf, float width)
        {
            if (paint is { } color)
                leaf.FlatLeaf(width, hole.Height, color);
            else
                leaf.PanelledLeaf(width, hole.Height);
        }
    }

    /// <summary>
    /// Draws one or two leaves that turn about upright axes near the sides of the opening. The
    /// first is on the left and carries the lock.
    /// </summary>
    private static DoorLeaves Hinged(Opening hole, int count, Action<LevelBuilder, float> draw, string sound)
    {
        const float inset = 0.03f;
        var (root, parts, width) = (new SceneObject("Leaves"), new List<DoorAnimator.Part>(), hole.Width / count - Gap);
        // The range keeps only the left side, 1, when there is a single leaf.
        foreach (var side in ((int[])[1, -1])[..count])
        {
            var leaf = Moving(
                root,
                side > 0 ? "Left" : "Right",
                new(side * (inset - hole.Width / 2), 0, 0),
                builder =>
                {
                    // The axis sits 0.03 inside the edge of the opening, and this moves the
                    // drawing back to that edge. The right leaf is the same drawing turned by
                    // half, so that it too runs from its hinge to the middle.
                    using var _ = builder.At(-side * inset, 0, 0, yaw: side > 0 ? 0 : 180);
                    draw(builder, width);
                }
            );
            parts.Add(
                new()
                {
                    Transform = leaf,
                    Turn = new(0, -90 * side, 0),
                    Ease = Ease.OutCubic,
                }
            );
        }

        // Measured from the axis, the free edge is at width - inset, and the lock 0.11 short of
        // it. A wide leaf takes longer: at 0.9 it needs 0.87 seconds.
        return new(root, parts, new(width - inset - 0.11f, 1.32f, 0), width, 0.2f, 0.6f + 0.3f * width, sound);
    }

    /// <summary>
    /// Hung on the face of the wall, and open it lies flat against that, or whoever comes from its hinges sees a slab of steel
    /// in place of the way in. Its wheel turns first.
    /// </summary>
    private static DoorLeaves Vault(Opening hole)
    {
        // The leaf is larger than the hole and covers 0.1 of the wall on each side and above.
        var (root, width, height) = (new SceneObject("Leaves"), hole.Width + 0.2f, hole.Height + 0.1f);
        // From the middle of the wall to the front of the leaf, whose back then lies right on the
        // wall.
        var face = hole.Depth / 2 + VaultThickness;
        var leaf = Moving(
            root,
            "Leaf",
            new(-width / 2 - 0.1f, 0, -face),
            builder =>
            {
                // The axis is 0.1 beside the leaf, where VaultLeaf draws the hinge pins at x =
                // -0.1.
                using var _ = builder.At(0.1f, 0, 0);
                VaultLeaf(builder, width, height);
            }
        );
        // A child of the leaf, so it swings along while it turns by itself.
        var wheel = leaf.SceneObject.AddChild(LevelBuilder.Movable("Wheel", Wheel)).Transform;
        wheel.LocalPosition = new(0.1f + width / 2, 1.2f, 0);
        // Open, the leaf points away from the wall with its full thickness and the 0.1 of its
        // inner plate, which gives the reach. The clearance goes from the hinge to 0.1 past the
        // tip of the open leaf, and from the face of the wall to 0.6 before the shut leaf.
        return new(
            root,
            [
                new()
                {
                    // It starts at 0.35, a little before the wheel stops at 0.4, so the two
                    // movements run into each other.
                    Transform = leaf,
                    Turn = new(0, 174, 0),
                    From = 0.35f,
                },
                new()
                {
                    Transform = wheel,
                    Turn = new(0, 0, 300),
                    Until = 0.4f,
                },
            ],
            new(width - 0.1f, 1.32f, 0),
            face + VaultThickness + 0.1f,
            2 * face + 0.04f,
            4.5f,
            "VaultOpen",
            Beside: width + 0.2f,
            Clearance: new(-1.5f * width - 0.3f, -face - 0.6f, width + 0.2f, 0.6f + VaultThickness)
        );
    }

    /// <summary>Granite in steel bands. It swings up into the second room, over everybody's heads.</summary>
    private static DoorLeaves Plug(Opening hole)
    {
        const float half = 0.25f;
        // Slightly smaller than the hole, so that the granite does not touch the sides or the
        // lintel.
        var (root, side, height) = (new SceneObject("Leaves"), hole.Width / 2 - 0.015f, hole.Height - 0.015f);
        var slab = Moving(
            root,
            "Leaf",
            new(0, hole.Height, 0),
            builder =>
            {
                // The origin is at the lintel, about which the slab swings; this puts the drawing
                // back on the floor.
                using var _ = builder.At(0, -hole.Height, 0);
                builder
                    .Use(Palette.Granite.Shaded(1.1f))
                    .SolidBlock(new(-side, 0.01f, -half), new(side, height, half), Surface.Concrete, 0.03f);
                // Both rooms see a face of it, so bands, rivets and letters are drawn twice.
                foreach (var face in builder.Around(2))
                {
                    using var front = builder.At(0, 0, -half);
                    foreach (var x in (float[])[-side * 0.72f, side * 0.72f])
                    {
                        builder
                            .Use(Palette.DarkSteel)
                            .Block(new(x - 0.16f, 0.02f, -0.05f), new(x + 0.16f, height, 0), 0.012f);
                        foreach (var y in Paths.Spread(0, height, 8))
                            builder.Use(Palette.Steel).Sphere(new(x, y, -0.05f), 0.035f, 8);
                    }

                    builder.Use(Palette.DarkSteel).Block(new(-side, 0.5f, -0.04f), new(side, 0.74f, 0), 0.012f);
                    using var letters = builder.At(0, height * 0.52f, -0.006f);
                    builder.Use(Palette.Plain(0xD8DCE4)).Text("90 T", 0.55f, typeface: Typeface.Sans, spacing: 0.2f);
                }
            }
        );
        // The thickness is that of the granite, 0.5, and of the bands, which stand out 0.05 on
        // either face. Without a point for the lock, it falls on the origin of the slab.
        return new(
            root,
            [
                new()
                {
                    Transform = slab,
                    Turn = new(-90, 0, 0),
                    From = 0.2f,
                },
            ],
            default,
            Reach: 0.6f,
            Thickness: 2 * half + 0.1f,
            Seconds: 5,
            "VaultOpen"
        );
    }

    /// <summary>
    /// Of a wall that <see cref="Strongroom.VaultFrame"/> lines. Its plug stands in the frame while it is shut. The wheel takes
    /// its time, so that whoever has set it off can step back and look.
    /// </summary>
    private static DoorLeaves RoundVault(Opening hole)
    {
        // The distance from the middle of the door to its hinge, so the open door stands out about
        // twice as far.
        const float hinge = 1.6f;
        var (root, face) = (new SceneObject("Leaves"), hole.Depth / 2 + 0.36f);
        var leaf = Moving(
            root,
            "Leaf",
            new(-hinge, 0, -face),
            builder =>
            {
                // Drawn without its wheel, which follows as a part of its own because it has to
                // turn.
                builder.VaultDoor(hasWheel: false);

                // The wheel, or one would stand with his head between its spokes.
                var rim = new Vector3(0.6f, 0.6f, 0);
                // Belongs to the leaf and not to the wheel, so it swings with the door but does
                // not spin. It is a box 1.2 wide and high that stands 0.31 out from the wheel's
                // centre.
                builder.Solid(
                    Strongroom.WheelAt - rim - new Vector3(0, 0, 0.31f),
                    Strongroom.WheelAt + rim,
                    Surface.Metal
                );
            }
        );
        var wheel = leaf.SceneObject.AddChild(LevelBuilder.Movable("Wheel", builder => builder.VaultWheel())).Transform;
        wheel.LocalPosition = Strongroom.WheelAt;
        // At 98 degrees the door is just past square to the wall and leaves the way free. The
        // clearance begins 0.65 to the left of the hinge, at x = -2.25, ends at 1.35, and goes 3
        // deep before the shut door.
        return new(
            root,
            [
                new()
                {
                    Transform = leaf,
                    Turn = new(0, 98, 0),
                    From = 0.36f,
                },
                new()
                {
                    Transform = wheel,
                    Turn = new(0, 0, 540),
                    Until = 0.38f,
                },
            ],
            default,
            face + 2 * hinge,
            2 * face + 0.08f,
            6.6f,
            "VaultOpen",
            Clearance: new(-0.65f - hinge, -face - 3, 3.6f, 3)
        );
    }

    /// <summary>
    /// Draws the leaf with its lower corner on the hinge side at the origin, its front at z = 0 and
    /// its back against the wall at VaultThickness.
    /// </summary>
    private static void VaultLeaf(LevelBuilder leaf, float width, float height)
    {
        var enamel = Palette.Plain(0x2C4A47, 0.38f);
        leaf.Use(Palette.Steel).SolidBlock(new(0, 0.01f, 0), new(width, height, VaultThickness), Surface.Metal, 0.02f);
        // The inner plate, which sits in the opening while the door is shut. The leaf is 0.2 wider
        // than the hole and this 0.26 narrower than the leaf, so 0.03 stays free on each side.
        leaf.Use(Palette.DarkSteel)
            .Block(new(0.13f, 0.03f, VaultThickness), new(width - 0.13f, height - 0.13f, VaultThickness + 0.1f), 0.02f);
        var field = new Rect(0.1f, 0.11f, width - 0.2f, height - 0.21f);
        leaf.Use(enamel).Field(field, 0.012f, 0.012f);
        using (leaf.At(0, 0, -0.012f))
        {
            leaf.Use(Palette.Brass).Frame(field.Expanded(-0.1f), 0.025f);
            using (leaf.At(width / 2, height - 0.58f, 0))
                leaf.Sunrise(0.27f, 9, 0.012f);
        }

        // Rivets down both edges, about 0.22 apart: a height of 2.3 gives 10 of them.
        foreach (var y in Paths.Spread(0, height, (int)(height / 0.22f)))
        foreach (var x in (float[])[0.05f, width - 0.05f])
            leaf.Use(Palette.Chrome).Sphere(new(x, y, 0), 0.018f, 6);
        // Bolts in the free edge, halfway through the steel, of which 0.025 can be seen.
        foreach (var y in Paths.Spread(0.2f, height - 0.2f, 4))
            leaf.Cylinder(
                new(width - 0.05f, y, VaultThickness / 2),
                new(width + 0.025f, y, VaultThickness / 2),
                0.045f,
                10,
                0.01f
            );
        // Hinges near the bottom and the top. Their pins stand at x = -0.1 and z = 0, which is the
        // axis that Vault gives the leaf, so they stay in place as it swings.
        foreach (var y in (float[])[0.42f, height - 0.42f])
        {
            leaf.Use(Palette.DarkSteel).Block(new(-0.1f, y - 0.06f, -0.05f), new(0.32f, y + 0.06f, 0), 0.012f);
            leaf.Use(Palette.Brass).Cylinder(new(-0.1f, y - 0.14f, 0), new(-0.1f, y + 0.14f, 0), 0.065f, 12, 0.015f);
        }
    }

    /// <summary>
    /// Drawn lying flat, with its axis along y, and then pitched upright. What is at a negative y
    /// ends up in front of the door, so the rim stands 0.12 clear of it.
    /// </summary>
    private static void Wheel(LevelBuilder wheel)
    {
        using var _ = wheel.At(0, 0, 0, pitch: 90);
        wheel.Use(Palette.Brass).Torus(new(0, -0.12f, 0), 0.24f, 0.02f, 24);
        wheel.Cylinder(default, new(0, -0.15f, 0), 0.07f, 12, 0.015f);
        // The spokes go 0.1 beyond the ring of 0.24 and end in thicker grips.
        foreach (var spoke in wheel.Around(5))
            wheel.Use(Palette.Chrome).Cylinder(new(0, -0.12f, 0), new(0.34f, -0.12f, 0), 0.012f, 6, endRadius: 0.02f);
    }

    /// <summary>Its slats fold up under the lintel.</summary>
    private static DoorLeaves Shutter(Opening hole)
    {
        var (root, half, height) = (new SceneObject("Leaves"), hole.Width / 2, hole.Height);
        // Rounded down, so each slat is at least 0.14 high: 2.5 gives 17 of about 0.147.
        var slats = (int)(height / 0.14f);
        // The origin is at the lintel, so shrinking the curtain pulls it upwards. All heights
        // within are therefore negative.
        var curtain = Moving(
            root,
            "Curtain",
            new(0, height, 0),
            builder =>
            {
                builder.Use(Palette.Plain(0x77838F, 0.45f));
                // Each slat is 0.01 higher than its share and overlaps the next, so no light shows
                // between them.
                foreach (var y in Paths.Spread(-height, 0, slats))
                    builder.Box(new(0, y, 0), new(hole.Width, height / slats + 0.01f, 0.05f), 0.018f);
                builder
                    .Use(Palette.Plain(0xD9A521, 0.5f))
                    .Block(new(-half, -height, -0.04f), new(half, 0.14f - height, 0.04f), 0.008f);
                builder.Use(Palette.Iron).Box(new(0, 0.85f - height, 0), new(0.34f, 0.04f, 0.14f), 0.01f);
                builder.Solid(new(-half, -height, -0.03f), new(half, 0, 0.03f), Surface.Metal);
            }
        );
        // Whatever its height, the curtain shrinks to 0.25: one of 2.5 is scaled by 0.1. The lock
        // is 1.1 above the floor, counted down from the lintel.
        return new(
            root,
            [new() { Transform = curtain, Scale = new(1, 0.25f / height, 1) }],
            new(0, 1.1f - height, 0),
            0.2f,
            0.2f,
            1.35f,
            "GateOpen"
        );
    }

    /// <summary>Squared blocks that fall out to both sides, and a core that sinks to a step.</summary>
    private static DoorLeaves Wall(Opening hole)
    {
        // The seed depends on the width alone, so openings of the same width and height fall apart
        // alike. That holds only while the numbers are drawn in the same order; one more draw
        // changes all that come after it.
        var (root, half, random) = (new SceneObject("Leaves"), hole.Width / 2, new SeededRandom((int)(9 * hole.Width)));
        // The core alone goes through Moving and has a solid; the blocks around it are for show.
        var core = Moving(
            root,
            "Core",
            default,
            builder =>
                builder
                    .Use(Palette.Granite.Shaded(0.4f))
                    .SolidBlock(new(-half, 0, -0.15f), new(half, hole.Height, 0.15f), Surface.Concrete)
        );
        List<DoorAnimator.Part> parts =
        [
            new()
            {
                // It sinks to a step 0.06 high and grows twice as deep, from 0.3 to 0.6.
                Transform = core,
                Scale = new(1, 0.06f / hole.Height, 2),
                Until = 0.3f,
                Ease = Ease.InQuad,
            },
        ];
        // Whole blocks of nearly the wanted size: a hole of 2 by 2.5 gets 3 columns and 5 rows,
        // with blocks 0.64 wide and 0.475 high after the joint is taken off.
        var (columns, rows) = ((int)MathF.Round(hole.Width / 0.62f), (int)MathF.Round(hole.Height / 0.5f));
        var size = new Vector3(hole.Width / columns - 0.025f, hole.Height / rows - 0.025f, 0.36f);
        // Made once and cloned for each place.
        var block = LevelBuilder.Movable(
            "Block",
            builder => builder.Use(Palette.Granite.Shaded(1.15f)).Box(default, size, 0.03f)
        );
        foreach (var y in Paths.Spread(0, hole.Height, rows))
        foreach (var x in Paths.Spread(-half, half, columns))
        {
            // It tips over its foot, so the higher it sat, the farther it lands.
            var foot = root.AddChild("Foot").Transform;
            foot.LocalPosition = new(x, 0, 0);
            foot.SceneObject.AddChild(block.Clone()).Transform.LocalPosition = new(0, y, random.Range(-0.03f, 0.03f));
            // The upper blocks go first. In a wall of 2.5, one at 2.25 starts by 0.025 at the
            // latest, and one at 0.25 may wait until 0.225. With at most 0.75 added below, no
            // block ends after 1.
            var start = 0.25f * (1 - y / hole.Height) * random.Value();
            parts.Add(
                new()
                {
                    Transform = foot,
                    Turn = new((random.Value() < 0.5f ? -1 : 1) * random.Range(86f, 94f), random.Range(-35f, 35f), 0),
                    Scale = new(random.Range(0.6f, 0.9f)),
                    From = start,
                    Until = start + 0.5f + 0.25f * random.Value(),
                    Ease = Ease.InQuad,
                }
            );
        }

        // The blocks are 0.36 deep and shifted by up to 0.03 either way, so 0.42 holds them and
        // 0.44 leaves a little room.
        return new(root, parts, default, 0.4f, 0.44f, 0.8f, "DoorClose");
    }

    /// <summary>It swings up into the second room, over everybody's heads.</summary>
    private static DoorLeaves Sash(Opening hole)
    {
        var (root, rows) = (new SceneObject("Leaves"), (int)MathF.Round(hole.Height / 0.75f));
        var sashRows = Content.Levels.Doors.SashRows(hole, rows);
        // Only the lower rows open. With 3 rows of which 2 belong to the sash, a hole of 2.25 has
        // a sash of 1.5.
        var height = hole.Height * sashRows / rows;
        // Hung by its upper edge, so the glass is drawn from -height up to 0.
        var sash = Moving(
            root,
            "Sash",
            new(0, height, 0),
            builder =>
                builder.Glaze(
                    new(-hole.Width / 2, -height, hole.Width, height),
                    (int)MathF.Round(hole.Width / 0.65f),
                    sashRows
                )
        );
        return new(
            root,
            [
                new()
                {
                    // Not quite level, so the open sash still slopes down a little from its hinge.
                    Transform = sash,
                    Turn = new(-86, 0, 0),
                    Ease = Ease.OutCubic,
                },
            ],
            default,
            Reach: 0.3f,
            Thickness: 0.2f,
            Seconds: 0.45f,
            "WindowOpen"
        );
    }

    /// <summary>With a body, which keeps its solids out of the navigation mesh.</summary>
    private static Transform Moving(SceneObject root, string name, Vector3 origin, Action<LevelBuilder> draw)
    {
        // What draw makes is relative to the origin, which becomes the point that the part turns
        // and scales about.
        var part = root.AddChild(LevelBuilder.Movable(name, draw));
        // Kinematic, as the animation moves it and not gravity or a push.
        part.Add(new RigidBody { IsKinematic = true });
        part.Transform.LocalPosition = origin;
        return part.Transform;
    }
}
