/*
 * Builds kitchen and dining furniture from simple shapes laid into a LevelBuilder. Each public
 * method takes a Fit and sizes its parts from that box, treating it as centred on x = 0 and z = 0,
 * with the floor at y = 0 and the front at Min.Z. The builder carries state from call to call: Use
 * sets the paint for the shapes that follow, and At moves the frame until its result is disposed.
 * Pot is the shared helper, which Range and Kitchenette call after moving the frame to where the
 * pot should rest.
 */
using Content.Geometry;
using Content.Materials;

namespace Content.Levels;

/// <summary>Where food is made and where it is eaten, each piece fitted to a box.</summary>
internal static class Kitchens
{
    /// <summary>
    /// Shared by the fridge's body and, shaded to 0.92, by its doors, so a change here moves both
    /// together.
    /// </summary>
    private static Paint Enamel => Palette.Plain(0xD8D8D0, 0.3f);

    extension(LevelBuilder level)
    {
        /// <summary>Ovens under a row of flames, with a hood over them.</summary>
        public void Range(Fit fit)
        {
            level.Use(Palette.Iron).Block(fit.Min, fit.Max with { Y = 0.1f });
            level.Use(Palette.Steel).Block(fit.Min with { Y = 0.1f }, fit.Max, 0.015f);
            // One oven for each full 0.9 of width, but never none: a width of 2 gives 2, and a
            // width of 0.7 still gives 1.
            var ovens = Math.Max(1, (int)(fit.Width / 0.9f));
            foreach (var (i, x) in Paths.Spread(fit.Min.X, fit.Max.X, ovens).Index())
            {
                // Half an oven's equal share of the width, less 0.06 for the gap beside its door.
                // Two ovens in a width of 2 give 2 / 2 / 2 - 0.06 = 0.44.
                var half = fit.Width / ovens / 2 - 0.06f;
                level
                    .Use(Palette.DarkSteel)
                    .Block(new(x - half, 0.18f, fit.Min.Z - 0.02f), new(x + half, 0.66f, fit.Min.Z), 0.008f);
                // The second oven is the one that is lit, so a range with a single oven shows dark
                // glass. The pane reaches 0.027 in front of the box and the door 0.02, which keeps
                // the pane from being buried in the door.
                level
                    .Use(i == 1 ? Palette.Glow(0xFF9A48, 1.2f) : Palette.DarkGlass)
                    .Box(new(x, 0.4f, fit.Min.Z - 0.022f), new(half, 0.2f, 0.01f));
                level.Use(Palette.Chrome).Box(new(x, 0.6f, fit.Min.Z - 0.05f), new(half * 1.4f, 0.025f, 0.03f));
                foreach (var knob in (float[])[-0.24f, -0.08f, 0.08f, 0.24f])
                    level
                        .Use(Palette.Rubber)
                        .Box(new(x + knob, 0.77f, fit.Min.Z - 0.02f), new(0.05f, 0.05f, 0.04f), 0.01f);
                foreach (var z in (float[])[-fit.Depth * 0.22f, fit.Depth * 0.22f])
                    level.Use(Palette.Iron).Cylinder(new(x, fit.Height, z), new(x, fit.Height + 0.025f, z), 0.15f, 12);
                // Every other oven, from the first, carries a pot. The frame is raised by the
                // 0.025 thickness of the burners so that the pot stands on them and not in them.
                if (i % 2 == 0)
                    using (level.At(x, fit.Height + 0.025f, 0.12f))
                        level.Pot(0.17f, 0.24f);
            }

            // The hood lies outside the fit: its rim is 0.95 above the box and its flue ends 1.2
            // higher still, so the room needs 2.15 free over fit.Height. The light below shares
            // this frame and hangs 0.2 under the rim.
            using var hood = level.At(0, fit.Height + 0.95f, 0.02f);
            level
                .Use(Palette.Steel)
                .Loft([
                    Outlines.Lying(Outlines.Rectangle(fit.Width, fit.Depth), 0),
                    Outlines.Lying(Outlines.Rectangle(fit.Width, fit.Depth), 0.16f),
                    Outlines.Lying(Outlines.Rectangle(0.6f, 0.4f), 0.5f),
                    Outlines.Lying(Outlines.Rectangle(0.6f, 0.4f), 1.2f),
                ]);
            level.Light(new(0, -0.2f, -0.2f), 0xFFE8C8, 2.2f, range: 4, radius: 0.3f);
        }

        /// <summary>Cupboards with a sink, a kettle and more cups than people.</summary>
        public void Kitchenette(Fit fit)
        {
            level.Counter(fit, Palette.Plain(0xC8C4B4, 0.5f), Palette.Plain(0x6A6E70, 0.35f));
            // From here to the end of the method y = 0 is the worktop, so the sink, tap, pot and
            // cups give heights above it.
            using var top = level.At(0, fit.Height, 0);
            level.Use(Palette.Steel).Box(new(fit.Width * 0.24f, 0.005f, 0), new(0.6f, 0.014f, 0.42f), 0.004f);
            // Three points, written as flat x, y, z triples: up from behind the sink, then forward
            // and slightly down until the spout ends over the basin.
            level
                .Use(Palette.Chrome)
                .Tube(
                    Paths.Smooth(
                        Paths.Through(
                            fit.Width * 0.24f,
                            0,
                            0.2f,
                            fit.Width * 0.24f,
                            0.28f,
                            0.2f,
                            fit.Width * 0.24f,
                            0.24f,
                            0.02f
                        ),
                        3
                    ),
                    0.014f,
                    6
                );
            using (level.At(-fit.Width * 0.32f, 0, 0.05f))
                level.Pot(0.1f, 0.2f);
            // The cups stand 0.1 apart in a zigzag, odd ones 0.12 further back. The row is 0.6
            // long whatever the width, while its start and the sink move with the width: at 2.5
            // the last cup is at x = 0.2 and the sink begins at 0.3.
            for (var i = 0; i < 7; i++)
                level
                    .Use(Palette.Plain(fit.Random.Pick([0xE8E4DCu, 0xC85A4Au, 0x3A6A8Au, 0xE0B850u]), 0.3f))
                    .Cylinder(
                        new(-fit.Width * 0.16f + 0.1f * i, 0, 0.12f * (i % 2)),
                        new(-fit.Width * 0.16f + 0.1f * i, 0.095f, 0.12f * (i % 2)),
                        0.036f,
                        9
                    );
        }

        // Body and plinth overlap between y = 0.06 and 0.08, so no gap shows between them. The
        // doors, handles and note are then drawn in a frame moved to the front face, where
        // negative z points into the room.
        public void Fridge(Fit fit)
        {
            level.Use(Enamel).Block(fit.Min with { Y = 0.06f }, fit.Max, 0.05f);
            level.Use(Palette.Iron).Block(fit.Min, fit.Max with { Y = 0.08f });
            using var front = level.At(0, 0, fit.Min.Z);
            // Field takes the current paint, so the door colour must be set before the loop and
            // again at the end of each pass. Without the second call the other door would come out
            // in the handle's chrome.
            level.Use(Enamel.Shaded(0.92f));
            foreach (var side in level.BothSides())
            {
                level.Field(new(0.02f, 0.12f, fit.Width / 2 - 0.05f, fit.Height - 0.2f), 0.03f, 0.015f);
                level.Use(Palette.Chrome).Box(new(0.09f, fit.Height * 0.56f, -0.06f), new(0.025f, 0.5f, 0.04f), 0.008f);
                level.Use(Enamel.Shaded(0.92f));
            }

            using var note = level.At(-fit.Width * 0.25f, fit.Height * 0.72f, -0.034f, roll: 4);
            level.Use(Palette.Paper).Picture(default, new(0.14f, 0.18f));
        }

        /// <summary>A steel island with glasses in rows, and pans that hang over it.</summary>
        public void Pantry(Fit fit)
        {
            level.SteelTable(fit.Width, fit.Depth, fit.Height);
            using var top = level.At(0, fit.Height, 0);
            // Seven by four glasses fill the left 60 per cent of the top, less a margin of 0.1.
            // The rest is left for the plate, whose centre is a quarter of the width from the
            // right end.
            foreach (var x in Paths.Spread(fit.Min.X + 0.1f, fit.Max.X - fit.Width * 0.4f, 7))
            foreach (var z in Paths.Spread(-fit.Depth * 0.36f, fit.Depth * 0.36f, 4))
                level
                    .Use(Palette.Plain(0xBCCCD0, 0.08f))
                    .Cylinder(new(x, 0, z), new(x, 0.16f, z), 0.02f, 6, endRadius: 0.042f);
            using (level.At(fit.Max.X - fit.Width * 0.25f, 0, 0))
            {
                level.Use(Palette.Steel).Cylinder(default, new(0, 0.02f, 0), fit.Depth * 0.36f, 16);
                // Each piece is 0.05 high and centred at 0.045, so it rests on the plate's top at
                // 0.02. Pieces 0, 3, 6, 9 and 12 are red, five of the fourteen.
                for (var i = 0; i < 14; i++)
                    level
                        .Use(Palette.Plain(i % 3 == 0 ? 0xC85A4Au : 0xE0C890u, 0.6f))
                        .Box(
                            new(fit.Random.Range(-0.28f, 0.28f), 0.045f, fit.Random.Range(-0.28f, 0.28f)),
                            new(0.09f, 0.05f, 0.07f),
                            0.02f
                        );
            }
        }

        /// <summary>A cloth down to the floor, cups, and half a cake.</summary>
        public void TeaTable(Fit fit)
        {
            var cloth = Palette.Cloth.Tinted(0xE8E0D0);
            // The widest ring is at the hem, 0.03 off the floor, and the cloth narrows to 0.9 of
            // the box at the top. The last 0.03 of height forms the rounded edge.
            level
                .Use(cloth)
                .Loft([
                    Outlines.Lying(Outlines.Oval(fit.Width, fit.Depth, 20, 3.2f), 0.03f),
                    Outlines.Lying(Outlines.Oval(fit.Width * 0.92f, fit.Depth * 0.92f, 20, 3.2f), fit.Height - 0.03f),
                    Outlines.Lying(Outlines.Oval(fit.Width * 0.9f, fit.Depth * 0.9f, 20, 3.2f), fit.Height),
                ]);
            using var top = level.At(0, fit.Height, 0);
            // Around turns the frame for each pass, so one place setting drawn at the front serves
            // all four sides. Its distance from the middle comes from the depth, on the long sides
            // too.
            foreach (var turn in level.Around(4))
                using (level.At(0, 0, -fit.Depth * 0.3f))
                {
                    level.Use(Palette.Plain(0xF0ECE4, 0.2f)).Cylinder(default, new(0, 0.012f, 0), 0.09f, 12);
                    // The profile is radius and height in pairs: up the outside, over the rim, and
                    // down inside to the axis at 0.03, which gives the cup its hollow. It keeps
                    // the saucer's paint.
                    level.Lathe(Outlines.Of(0.02f, 0.01f, 0.04f, 0.07f, 0.035f, 0.07f, 0, 0.03f), 10);
                }

            level.Use(Palette.Steel).Cylinder(default, new(0, 0.1f, 0), 0.03f, 8);
            level.Use(Palette.Plain(0xF0ECE4, 0.2f)).Cylinder(new(0, 0.1f, 0), new(0, 0.115f, 0), 0.17f, 16);
            // Putting the centre before the arc closes it into a wedge of 210 degrees, so 150
            // degrees of cake are gone. It starts at 0.115, the top of the plate.
            level
                .Use(Palette.Plain(0x8A4A3A, 0.5f))
                .ExtrudeUp([Vector2.Zero, .. Outlines.Arc(default, 0.14f, 0, 210, 10)], 0.115f, 0.2f, 0.01f);
            // The icing starts where the cake ends and is 0.002 wider, so it laps just over the
            // side.
            level
                .Use(Palette.Plain(0xF4E0DC, 0.5f))
                .ExtrudeUp([Vector2.Zero, .. Outlines.Arc(default, 0.142f, 0, 210, 10)], 0.2f, 0.215f);
        }

        // Stands on the origin of the current frame. The profile goes up the outside, over a thin
        // rim and back to the axis only 0.04 lower, so the pot looks full: one 0.24 high has its
        // inner surface at 0.2.
        private void Pot(float radius, float height)
        {
            level
                .Use(Palette.Metal(0xB87850, 0.3f))
                .Lathe(
                    Outlines.Of(
                        0,
                        0,
                        radius,
                        0,
                        radius,
                        height,
                        radius - 0.015f,
                        height,
                        radius - 0.02f,
                        height - 0.04f,
                        0,
                        height - 0.04f
                    ),
                    14
                );
            // The grip is 0.08 long and centred 0.04 beyond the wall, so its inner end just meets
            // the metal.
            foreach (var side in level.BothSides())
                level.Use(Palette.Iron).Box(new(radius + 0.04f, height * 0.75f, 0), new(0.08f, 0.02f, 0.08f));
        }
    }
}
