/*
 * Draws a forklift, a lorry and a trolley from plain solids, as extension methods that add to a
 * LevelBuilder's mesh. The methods don't call one another; each takes its outer limits from a Fit
 * and reckons with a floor at y = 0. Use sets the paint for the shapes that follow until the next
 * Use, and At moves the frame until its using scope ends, so the order of lines matters. Loops
 * over BothSides, Around and Flanks move the frame too: their bodies give coordinates for one
 * side, and the loop repeats them on the others.
 */
using Content.Geometry;
using Content.Materials;
using Engine.Mathematics;

namespace Content.Levels;

/// <summary>What carries loads in and behind a house, each fitted to a box.</summary>
internal static class Haulage
{
    extension(LevelBuilder level)
    {
        /// <summary>A small electric one, its fork towards -z.</summary>
        public void Forklift(Fit fit)
        {
            // Wheels reach 0.06 beyond half, so taking 0.1 off keeps them 0.04 inside the fit.
            // Shapes are laid from -half to half, which needs a box centred on x = 0.
            var (half, paint) = (fit.Width / 2 - 0.1f, Palette.Plain(0x8E4A2C, 0.45f));
            // The 0.75 before front is room for the fork: its blades run from front - 0.1 to
            // fit.Min.Z, which makes them 0.65 long in a fit of any depth.
            var (back, front) = (fit.Max.Z - 0.05f, fit.Min.Z + 0.75f);
            level.Use(paint).Block(new(-half, 0.25f, front), new(half, 0.72f, back - 0.4f), 0.03f);
            level.Use(Palette.Iron).Block(new(-half, 0.25f, back - 0.42f), new(half, 1.05f, back), 0.05f);
            level.Use(paint).Block(new(-half + 0.06f, 0.68f, back - 0.8f), new(half - 0.06f, 1, back - 0.38f), 0.03f);
            // A picture faces -z, so the inner half turn shows these stripes to the rear. They
            // stand 0.003 off the iron block, because two surfaces at one depth would flicker.
            foreach (var x in Paths.Spread(-half, half, 6))
                using (level.At(x, 0.5f, back + 0.003f, roll: 35))
                using (level.At(default, yaw: 180))
                    level.Use(Palette.Plain(0xC8A440, 0.5f)).Picture(default, new(0.06f, 0.3f));
            level.Use(Palette.Leather.Tinted(0x22262C)).Box(new(0, 0.85f, 0.1f), new(half, 0.2f, 0.4f), 0.05f);
            foreach (var side in level.BothSides())
            {
                // The centre is as high as the radius, 0.24, so the wheels just touch the floor.
                foreach (var z in (float[])[front + 0.15f, back - 0.3f])
                    level
                        .Use(Palette.Rubber)
                        .Cylinder(new(half - 0.12f, 0.24f, z), new(half + 0.06f, 0.24f, z), 0.24f, 14, 0.03f);
                // One bent tube makes a whole side of the guard: up from the back, along at full
                // height, and down to the front.
                level
                    .Use(Palette.Iron)
                    .Tube(
                        [
                            new(half - 0.06f, 0.9f, back - 0.1f),
                            new(half - 0.06f, fit.Height, back - 0.4f),
                            new(half - 0.06f, fit.Height, front),
                            new(half - 0.06f, 0.7f, front - 0.02f),
                        ],
                        0.025f,
                        5
                    );
                level
                    .Use(Palette.DarkSteel)
                    .Block(
                        new(half * 0.45f, 0.05f, front - 0.12f),
                        new(half * 0.45f + 0.1f, fit.Height, front - 0.02f)
                    );
                level
                    .Use(Palette.Steel)
                    .Block(new(half * 0.35f, 0.07f, fit.Min.Z), new(half * 0.35f + 0.12f, 0.11f, front - 0.1f));
            }

            // It reaches 0.7 of half to either side. A blade ends at 0.35 of half plus 0.12, so it
            // stays behind this plate only if half is at least 0.35 or so.
            level.Use(Palette.DarkSteel).Box(new(0, 0.35f, front - 0.13f), new(2 * half * 0.7f, 0.4f, 0.05f));
            level.Use(Palette.Iron).Tube([new(0, 0.75f, front + 0.1f), new(0, 1.1f, front + 0.25f)], 0.025f, 5);
        }

        /// <summary>A box body on wheels, its cab towards +x.</summary>
        public void Lorry(Fit fit, uint color, string? firm = null)
        {
            // The length lies along x, so the fit's depth is the lorry's width. The cab's block
            // always runs 1.4, from cab to fit.Max.X - 0.5, and only the load body grows with the
            // fit.
            var (half, cab) = (fit.Depth / 2, fit.Max.X - 1.9f);
            level
                .Use(Palette.Plain(color, 0.45f))
                .Block(new(fit.Min.X, 0.95f, -half), new(cab - 0.1f, fit.Height, half), 0.04f);
            level
                .Use(Palette.Plain(color, 0.3f).Shaded(0.7f))
                .Block(new(cab, 0.5f, -half + 0.08f), new(fit.Max.X - 0.5f, fit.Height - 0.5f, half - 0.08f), 0.12f);
            // The nose has no Use of its own and keeps the cab's shaded paint, so a Use put
            // between the two would recolour it.
            level.Block(new(cab + 0.6f, 0.5f, -half + 0.1f), new(fit.Max.X, 1.45f, half - 0.1f), 0.12f);
            level
                .Use(Palette.Iron)
                .Block(new(fit.Min.X + 0.1f, 0.55f, -half + 0.3f), new(fit.Max.X - 0.2f, 0.95f, half - 0.3f));
            // The second face is turned half a turn about the origin, so x changes sign to land on
            // the same axle: a rear wheel at -1.9 is given as 1.9 there.
            foreach (var face in level.Around(2))
            {
                foreach (var x in (float[])[fit.Min.X + 1.1f, fit.Min.X + 2.1f, fit.Max.X - 1])
                    level
                        .Use(Palette.Rubber)
                        .Cylinder(
                            new(face == 0 ? x : -x, 0.45f, -half),
                            new(face == 0 ? x : -x, 0.45f, -half + 0.35f),
                            0.45f,
                            16,
                            0.04f
                        );
                // This comes after the wheels, which both sides need even when there is no name to
                // paint.
                if (firm is null)
                    continue;

                // The middle of the load body, with the same change of sign. In a fit from -3 to
                // 3, cab is 1.1 and the name sits at -0.95, or 0.95 on the turned face.
                using var _ = level.At((face == 0 ? 1 : -1) * (fit.Min.X + cab) / 2, 1.7f, -half - 0.006f);
                level.Use(Palette.Paper).Text(firm, 0.55f, typeface: Typeface.Italic, spacing: 0.05f);
            }

            // The cab's side is at 0.08 - half, so the glass ends up 0.015 outside it.
            foreach (var face in level.Around(2))
                using (level.At((face == 0 ? 1 : -1) * (cab + fit.Max.X - 0.5f) / 2, fit.Height - 1, 0.07f - half))
                    level.Use(Palette.DarkGlass).Picture(new(0, 0, -0.005f), new(0.9f, 0.6f));
            // After this turn x runs across the lorry and -z points out behind it, so the doors
            // can be laid out as if on a wall.
            using (level.At(fit.Min.X, 0, 0, yaw: 90))
            {
                level
                    .Use(Palette.Plain(color, 0.45f).Shaded(0.8f))
                    .Fields(new Rect(0.05f - half, 1, fit.Depth - 0.1f, fit.Height - 1.1f), half, 0.03f);
                level
                    .Use(Palette.Steel)
                    .Tube([new(0.06f, 1.2f, -0.05f), new(0.06f, fit.Height - 0.2f, -0.05f)], 0.02f, 5);
                level.Use(Palette.Iron).Box(new(0, 0.62f, -0.03f), new(fit.Depth - 0.1f, 0.16f, 0.1f), 0.02f);
            }

            // The pane's lower edge is at fit.Height - 1.375 and the nose before it is 1.45 high,
            // so a fit lower than 2.825 hides part of the glass.
            using (level.At(fit.Max.X - 0.5f, 0, 0, yaw: -90))
                level.Use(Palette.DarkGlass).Picture(new(0, fit.Height - 1, -0.01f), new(fit.Depth - 0.5f, 0.75f));
            // This frame lasts to the end of the method: everything below is measured from the
            // nose, with -z pointing forward.
            using var grille = level.At(fit.Max.X, 0, 0, yaw: -90);
            level.Use(Palette.Iron).Box(new(0, 1, -0.01f), new(fit.Depth * 0.42f, 0.5f, 0.03f), 0.01f);
            foreach (var y in Paths.Spread(0.78f, 1.22f, 5))
                level.Use(Palette.Steel).Box(new(0, y, -0.03f), new(fit.Depth * 0.4f, 0.025f, 0.02f));
            level.Use(Palette.Steel).Box(new(0, 0.55f, -0.06f), new(fit.Depth - 0.15f, 0.18f, 0.14f), 0.03f);
            // The bumper's front is at -0.13, so the plate lies 0.005 before it.
            level.Use(Palette.Paper).Picture(new(0, 0.56f, -0.135f), new(0.42f, 0.11f));
            foreach (var side in level.BothSides())
            {
                level
                    .Use(Palette.Chrome)
                    .Cylinder(new(half - 0.42f, 1, 0), new(half - 0.42f, 1, -0.06f), 0.15f, 14, 0.015f);
                level
                    .Use(Palette.Plain(0xE8E4D4, 0.1f))
                    .Cylinder(new(half - 0.42f, 1, -0.05f), new(half - 0.42f, 1, -0.075f), 0.12f, 14);
            }
        }

        /// <summary>A steel frame with canvas between, half full of letters.</summary>
        public void Trolley(Fit fit)
        {
            // The canvas stays 0.05 inside the frame at the sides and ends 0.12 below the top,
            // where the upper rail begins.
            level
                .Use(Palette.Cloth.Tinted(0x8A8468))
                .Block(fit.Min + new Vector3(0.05f, 0.25f, 0.05f), fit.Max - new Vector3(0.05f, 0.12f, 0.05f), 0.04f);
            // Each flank brings its own length, so one rail at z = 0 of the moved frame serves
            // long and short sides alike.
            foreach (var (width, _) in level.Flanks(fit.Width - 0.04f, fit.Depth - 0.04f))
            foreach (var y in (float[])[0.2f, fit.Height - 0.1f])
                level.Use(Palette.Steel).Box(new(0, y, 0), new(width, 0.04f, 0.04f), 0.01f);
            foreach (var side in level.BothSides())
            foreach (var z in (float[])[fit.Min.Z + 0.1f, fit.Max.Z - 0.1f])
                level
                    .Use(Palette.Rubber)
                    .Cylinder(new(fit.Max.X - 0.12f, 0.08f, z), new(fit.Max.X - 0.07f, 0.08f, z), 0.08f, 10);
        }
    }
}
