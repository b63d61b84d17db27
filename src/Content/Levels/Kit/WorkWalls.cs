/*
 * Defines wall props as shared WallThing values, and groups them into lists by kind of place. Each
 * value pairs three numbers with a static callback that draws the prop through a LevelBuilder; the
 * callback captures nothing, so whatever varies comes from the fit it is handed. Props stand on
 * the wall plane z = 0 and grow into the room along negative z. Within a callback, a material set
 * by Use holds until the next Use, and positions are relative to the At frames still open.
 */
using Content.Geometry;
using Content.Materials;

namespace Content.Levels;

/// <summary>What hangs in cellars, bays, engine rooms and yards.</summary>
internal static class WorkWalls
{
    /// <summary>A switch box, and its cable up to the ceiling.</summary>
    public static WallThing FuseBox { get; } =
        new(
            0.8f,
            1,
            2.9f,
            static (level, fit) =>
            {
                // Heights below count from 1.5 up, which is why the cables end at fit.Height -
                // 1.5: that is the ceiling as seen from this frame.
                using var box = level.At(0, 1.5f, 0);
                level.Use(Palette.Plain(0x5A6668, 0.45f)).Box(new(0, 0, -0.08f), new(0.5f, 0.7f, 0.16f), 0.02f);
                level.Use(Palette.DarkSteel).Box(new(0.28f, 0.05f, -0.1f), new(0.04f, 0.2f, 0.05f), 0.01f);
                // The box's front face is at -0.16, so the sign sits 0.002 before it; at equal
                // depth the two surfaces would flicker.
                level
                    .Use(Palette.Plain(0xD8A830, 0.6f))
                    .Flat(Outlines.Of(-0.08f, 0.05f, 0.08f, 0.05f, 0, 0.19f), -0.162f);
                // Both cables start at 0.35, the top of a box 0.7 high that is centred on the
                // frame. The second one keeps the iron.
                level
                    .Use(Palette.Iron)
                    .Tube([new(-0.12f, 0.35f, -0.05f), new(-0.12f, fit.Height - 1.5f, -0.05f)], 0.02f, 5);
                level.Tube([new(0.06f, 0.35f, -0.05f), new(0.06f, fit.Height - 1.5f, -0.05f)], 0.014f, 5);
            }
        );

    /// <summary>Two pipes from the floor to the ceiling, one with a wheel.</summary>
    public static WallThing Risers { get; } =
        new(
            0.6f,
            0,
            2.9f,
            static (level, fit) =>
            {
                foreach (
                    var (x, radius, color) in (List<(float, float, uint)>)
                        [(-0.13f, 0.065f, 0x7A4A3A), (0.12f, 0.045f, 0x6A7478)]
                )
                {
                    level
                        .Use(Palette.Plain(color, 0.45f))
                        .Tube([new(x, 0, -0.11f), new(x, fit.Height, -0.11f)], radius, 9, caps: false);
                    // Brackets every 1.4 from 0.5 up, as long as they are below the ceiling: a
                    // Height of 2.9 gets them at 0.5 and 1.9. Their width follows the radius, so
                    // they show a little on either side of the pipe.
                    for (var y = 0.5f; y < fit.Height; y += 1.4f)
                        level.Use(Palette.Iron).Box(new(x, y, -0.06f), new(radius * 2.4f, 0.05f, 0.13f));
                }

                // Shares its x with the thicker pipe, so move both together. The pitch of 90 turns
                // local y towards the wall, which makes the ring face the room.
                using var wheel = level.At(-0.13f, 1.15f, -0.24f, pitch: 90);
                level.Use(Palette.Plain(0xD8D4C8, 0.5f)).Torus(default, 0.11f, 0.014f, 14, 4);
                level.Box(default, new(0.2f, 0.012f, 0.02f));
                // The spindle reaches back from the wheel to z = -0.24 + 0.1 = -0.14, inside the
                // pipe, whose front is at -0.175. A shorter one would leave the wheel floating.
                level.Use(Palette.Iron).Cylinder(new(0, 0.1f, 0), new(0, -0.015f, 0), 0.02f, 6);
            }
        );

    /// <summary>
    /// A hose wound between a large back plate and a small front one, with its nozzle hanging down.
    /// </summary>
    public static WallThing HoseReel { get; } =
        new(
            0.9f,
            0.75f,
            1.75f,
            static (level, _) =>
            {
                // With a pitch of 90, negative local y points into the room and positive local z
                // points down. Depths below are therefore y values, and the nozzle hangs because
                // its z grows from 0.1 to 0.34.
                using var reel = level.At(0, 1.25f, -0.02f, pitch: 90);
                level.Use(Palette.Plain(0x3E4A4C, 0.5f)).Cylinder(new(0, 0.02f, 0), new(0, -0.03f, 0), 0.4f, 20);
                level.Cylinder(new(0, -0.15f, 0), new(0, -0.17f, 0), 0.2f, 14);
                // Two layers of hose: three rings near the back plate, then two in front at radii
                // that fall between them. At depth -0.07 a ring 0.028 thick just clears the plate,
                // which ends at -0.03.
                foreach (
                    var (radius, depth) in (List<(float, float)>)
                        [(0.22f, -0.07f), (0.27f, -0.07f), (0.32f, -0.07f), (0.24f, -0.12f), (0.3f, -0.12f)]
                )
                    level.Use(Palette.Cloth.Tinted(0x8A7C62)).Torus(new(0, depth, 0), radius, 0.028f, 18, 5);
                level
                    .Use(Palette.Brass)
                    .Cylinder(new(0.3f, -0.13f, 0.1f), new(0.33f, -0.13f, 0.34f), 0.022f, 8, endRadius: 0.012f);
            }
        );

    /// <summary>Each tool before its painted outline; one outline has none.</summary>
    public static WallThing Tools { get; } =
        new(
            1.5f,
            1.1f,
            2.1f,
            static (level, fit) =>
            {
                // The board spans 1.4 across and 1.15 to 2.05 in height, inside the 1.5, 1.1 and
                // 2.1 given above. Keep those numbers in step when the board changes.
                using var board = level.At(0, 1.6f, 0);
                level.Use(Palette.Oak.Shaded(0.7f)).Box(new(0, 0, -0.015f), new(1.4f, 0.9f, 0.03f), 0.005f);
                foreach (var (i, x) in Paths.Spread(-0.65f, 0.65f, 7).Index())
                {
                    // Drawn before the empty slot is skipped, since the outline there needs a
                    // length too.
                    var length = fit.Random.Range(0.32f, 0.62f);
                    // The outline is 0.05 longer than its tool, so a rim shows at both ends, and
                    // it lies 0.002 before the board's face at -0.03.
                    level
                        .Use(Palette.Plain(0xC8C4B0))
                        .Picture(new(x, 0.36f - length / 2, -0.032f), new(0.1f, length + 0.05f));
                    if (i == 4)
                        continue;

                    // The tool hangs from 0.36. Its handle takes the lower 60% of the length: at
                    // 0.5 it runs from 0.16 down to -0.14.
                    level
                        .Use(i % 2 == 0 ? Palette.Oak : Palette.Plain(0x2E5068, 0.5f))
                        .Box(new(x, 0.36f - length * 0.7f, -0.05f), new(0.035f, length * 0.6f, 0.03f), 0.01f);
                    // Slots 0, 3 and 6 get a short, wide head. The others get a narrow shaft over
                    // the upper 40%, which ends exactly where the handle begins.
                    level
                        .Use(Palette.Steel)
                        .Box(
                            new(x, 0.36f - length * 0.2f, -0.05f),
                            new(i % 3 == 0 ? 0.13f : 0.045f, i % 3 == 0 ? 0.07f : length * 0.4f, 0.025f),
                            0.006f
                        );
                }
            }
        );

    /// <summary>A coil on a peg.</summary>
    public static WallThing Rope { get; } =
        new(
            0.7f,
            0.8f,
            1.9f,
            static (level, fit) =>
            {
                level.Use(Palette.Iron).Tube([new(0, 1.75f, 0), new(0, 1.78f, -0.14f)], 0.018f, 5);
                foreach (var (i, lean) in ((float[])[-5, 2, 8]).Index())
                {
                    // The order of these frames matters. The first turns about the peg, the second
                    // squeezes the width to make an oval, and the third lowers the ring by its own
                    // radius of 0.36, so its top stays on the peg at any lean.
                    using var turn = level.At(0, 1.74f, -0.06f - 0.03f * i, roll: lean);
                    using var narrow = level.Scaled(new Vector3(0.62f, 1, 1));
                    using var coil = level.At(0, -0.36f, 0, pitch: 90);
                    // Each turn is 0.08 darker than the one behind it (1, 0.92, 0.84), which keeps
                    // the three apart to the eye.
                    level.Use(Palette.Cloth.Tinted(0xA88C5C).Shaded(1 - 0.08f * i)).Torus(default, 0.36f, 0.03f, 20, 5);
                }
            }
        );

    /// <summary>Copper, polished once a year, over a bucket of sand.</summary>
    public static WallThing Extinguisher { get; } =
        new(
            0.6f,
            0.1f,
            1.75f,
            static (level, _) =>
            {
                // This frame has its own block so that it closes before the bucket is placed. Left
                // open, it would lift the bucket from 0.12 to 0.97.
                using (level.At(0, 0.85f, -0.13f))
                {
                    level
                        .Use(Palette.Metal(0xA86848, 0.35f))
                        .Lathe(
                            Outlines.Of(
                                0,
                                0,
                                0.095f,
                                0.01f,
                                0.095f,
                                0.42f,
                                0.07f,
                                0.5f,
                                0.025f,
                                0.53f,
                                0.025f,
                                0.58f,
                                0,
                                0.58f
                            ),
                            14
                        );
                    // The hose starts at 0.56, inside the neck that runs from 0.53 to 0.58, so its
                    // open end is hidden.
                    level
                        .Use(Palette.Rubber)
                        .Tube(
                            Paths.Smooth(Paths.Through(0.02f, 0.56f, 0, 0.13f, 0.5f, -0.02f, 0.13f, 0.2f, -0.02f), 2),
                            0.012f,
                            5
                        );
                    level.Use(Palette.Iron).Box(new(0, 0.22f, 0.06f), new(0.22f, 0.04f, 0.12f));
                }

                using var bucket = level.At(0, 0.12f, -0.17f);
                // The outline climbs the outside, turns in over the rim at 0.28 and comes back to
                // the axis at 0.25, which leaves a shallow hollow instead of a deep one.
                level
                    .Use(Palette.Plain(0x46585A, 0.5f))
                    .Lathe(Outlines.Of(0, 0, 0.1f, 0, 0.14f, 0.28f, 0.13f, 0.28f, 0.12f, 0.24f, 0, 0.25f), 14);
                // The sand's top at 0.255 just covers the hollow's floor at 0.25 and stays below
                // the rim.
                level.Use(Palette.Plain(0xB8A478)).Cylinder(new(0, 0.23f, 0), new(0, 0.255f, 0), 0.12f, 12);
            }
        );

    /// <summary>High up, with the dust that it breathes.</summary>
    public static WallThing Vent { get; } =
        new(
            0.9f,
            1.9f,
            2.45f,
            static (level, _) =>
            {
                using var grille = level.At(0, 2.2f, 0);
                level.Use(Palette.Iron).Box(new(0, 0, -0.02f), new(0.8f, 0.42f, 0.04f), 0.008f);
                // Each slat tilts about its own centre because it has a frame to itself, closed
                // before the next one opens.
                foreach (var y in Paths.Spread(-0.18f, 0.18f, 7))
                    using (level.At(0, y, -0.05f, pitch: -35))
                        level.Use(Palette.DarkSteel).Box(default, new(0.72f, 0.05f, 0.008f));
            }
        );

    /// <summary>Helmets with lamps on their pegs.</summary>
    public static WallThing Helmets { get; } =
        new(
            1.5f,
            1.3f,
            2,
            static (level, fit) =>
            {
                level.Use(Palette.Oak.Shaded(0.6f)).Box(new(0, 1.85f, -0.02f), new(1.4f, 0.1f, 0.04f), 0.008f);
                foreach (var x in Paths.Spread(-0.65f, 0.65f, 4))
                {
                    level.Use(Palette.Iron).Tube([new(x, 1.85f, 0), new(x, 1.87f, -0.12f)], 0.012f, 5);
                    // About one peg in four stays empty. The peg itself is already built by then.
                    if (fit.Random.Value() < 0.25f)
                        continue;

                    // Tipped by -70, the crown points into the room and the lamp, on the local
                    // negative z side, ends up low.
                    using var helmet = level.At(x, 1.7f, -0.15f, pitch: -70);
                    level
                        .Use(Palette.Plain(fit.Random.Pick([0xC8C0A8u, 0x54687Au, 0x9A8858u]), 0.4f))
                        .Lathe(Outlines.Of(0.17f, 0, 0.13f, 0.02f, 0.12f, 0.08f, 0.07f, 0.14f, 0, 0.155f), 12);
                    level.Use(Palette.Brass).Cylinder(new(0, 0.09f, -0.12f), new(0, 0.1f, -0.16f), 0.035f, 8);
                }
            }
        );

    /// <summary>Long steels that lean in a bracket.</summary>
    public static WallThing DrillSteels { get; } =
        new(
            0.9f,
            0,
            2.3f,
            static (level, fit) =>
            {
                foreach (var y in (float[])[0.5f, 1.7f])
                    level.Use(Palette.Oak.Shaded(0.6f)).Box(new(0, y, -0.06f), new(0.84f, 0.09f, 0.12f), 0.01f);
                // The feet stand at z = -0.2 and the tips at -0.13, so the steels lean back
                // towards the bars, whose faces are at -0.12. Only the tips vary, in height and
                // sideways, so the feet stay in an even row.
                foreach (var x in Paths.Spread(-0.36f, 0.36f, 6))
                    level
                        .Use(Palette.DarkSteel)
                        .Tube(
                            [
                                new(x, 0, -0.2f),
                                new(x + fit.Random.Range(-0.03f, 0.03f), fit.Random.Range(1.8f, 2.3f), -0.13f),
                            ],
                            0.017f,
                            6
                        );
            }
        );

    /// <summary>
    /// A cabinet with a pale panel on its front and two pipes that run down to the floor.
    /// </summary>
    public static WallThing Meter { get; } =
        new(
            0.8f,
            0.3f,
            1.75f,
            static (level, _) =>
            {
                // Block takes two opposite corners, where Box takes a centre and a size. The front
                // is therefore at -0.2, and the panel goes 0.003 before it.
                level.Use(Palette.Plain(0x46564E, 0.5f)).Block(new(-0.32f, 0.75f, -0.2f), new(0.32f, 1.6f, 0), 0.02f);
                level.Use(Palette.Plain(0xB8BCB4, 0.4f)).Picture(new(0, 1.35f, -0.203f), new(0.24f, 0.14f));
                // Both pipes start at 0.75, the cabinet's underside, so they have to move with it.
                level.Use(Palette.Iron).Tube([new(0.2f, 0.75f, -0.08f), new(0.2f, 0, -0.08f)], 0.03f, 6);
                level.Tube([new(-0.16f, 0.75f, -0.08f), new(-0.16f, 0, -0.08f)], 0.022f, 6);
            }
        );

    /// <summary>A window that somebody bricked up.</summary>
    public static WallThing BlindWindow { get; } =
        new(
            1.7f,
            0.9f,
            2.7f,
            static (level, fit) =>
            {
                // The sill's top at 1.1 and the lintel's underside at 2.5 bound the opening. The
                // brick, 1.4 high about 1.8, fills exactly that span, so a change to one height
                // affects all of them.
                level.Use(Palette.Limestone.Shaded(0.65f)).Block(new(-0.8f, 0.95f, -0.14f), new(0.8f, 1.1f, 0), 0.015f);
                level.Block(new(-0.75f, 2.5f, -0.08f), new(0.75f, 2.7f, 0), 0.015f);
                level.Use(Palette.Brick.Shaded(0.6f)).Picture(new(0, 1.8f, -0.012f), new(1.2f, 1.4f));
                // The same opening again, given as a lower left corner and a size instead of a
                // centre.
                level.Use(fit.Style.Trim).Frame(new(-0.6f, 1.1f, 1.2f, 1.4f), 0.09f);
            }
        );

    /// <summary>
    /// A poster hung up to two degrees out of true. The tilt is drawn before the choice of poster,
    /// so swapping the two changes what a given seed shows.
    /// </summary>
    public static WallThing Bill { get; } =
        new(
            1.2f,
            0.9f,
            2.55f,
            static (level, fit) =>
            {
                using var sheet = level.At(0, 1.72f, 0, roll: fit.Random.Range(-2f, 2f));
                level.Poster(fit.Random.Range(0, 6));
            }
        );

    /// <summary>Inside: workshops, bays, engine rooms.</summary>
    public static WallThing[] Indoors => [FuseBox, Tools, Risers, Extinguisher, HoseReel, Vent, Rope];

    /// <summary>Underground, where things are wet.</summary>
    public static WallThing[] Cellar => [Risers, Rope, FuseBox, Extinguisher];

    /// <summary>
    /// Like the other lists, this builds a new array at each read, but the things in it are the
    /// same shared objects. Helmets and DrillSteels are in this list alone.
    /// </summary>
    public static WallThing[] Mine => [Helmets, DrillSteels, FuseBox, Rope, HoseReel];

    /// <summary>Back walls under the sky.</summary>
    public static WallThing[] Yard => [Meter, BlindWindow, Bill, Vent];
}
