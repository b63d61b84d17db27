/*
 * Builds plant and roof equipment into a LevelBuilder, scaled to a Fit that is treated as centred
 * on x = 0 and z = 0 and standing on y = 0. The round machines first take a radius from the
 * tighter side of the box, then place everything else from that radius and its axis. Around and
 * Flanks turn the frame on each pass, so one end, slope or side is written once and repeated.
 * Paint stays set until the next Use, and several shapes rely on that. Gauge is the shared dial,
 * drawn by Boiler, Pump and Tank in a frame they first move to a surface.
 */
using Content.Geometry;
using Content.Materials;

namespace Content.Levels;

/// <summary>What lifts, heats and carries behind a house, each fitted to a box.</summary>
internal static class Machinery
{
    extension(LevelBuilder level)
    {
        /// <summary>Riveted, on its side along x, with a fire behind its door.</summary>
        public void Boiler(Fit fit)
        {
            // The tighter of depth and height decides. A box 1.6 deep and 2 high gives min(1.6,
            // 1.7) / 2 = 0.8, an axis at 1.0 and a shell from 0.2 to 1.8, which stays inside the
            // height.
            var radius = MathF.Min(fit.Depth, fit.Height - 0.3f) / 2;
            var (axis, half) = (radius + 0.2f, fit.Width / 2 - 0.1f);
            level.Use(Palette.Concrete).Block(fit.Min, fit.Max with { Y = 0.16f }, 0.015f);
            level
                .Use(Palette.Plain(0x5A3A30, 0.5f))
                .Cylinder(new(-half, axis, 0), new(half, axis, 0), radius, 24, 0.1f);
            // Both ends come from one drawing: Around makes the half turn, and the yaw of 90 lays
            // z = 0 on the end face with negative z pointing out of the boiler.
            foreach (var _ in level.Around(2))
                using (level.At(-half, axis, 0, yaw: 90))
                {
                    level.Use(Palette.Iron).Cylinder(new(0, 0, 0.02f), new(0, 0, -0.05f), radius * 0.5f, 20, 0.015f);
                    level
                        .Use(Palette.Plain(0x46302A, 0.5f))
                        .Cylinder(new(0, 0, 0), new(0, 0, -0.08f), radius * 0.4f, 20, 0.02f);
                    level.Use(Palette.Brass).Box(new(0, 0, -0.1f), new(radius * 0.5f, 0.05f, 0.04f), 0.01f);
                    // A second turn nested in the first, this time about the end's own axis. The
                    // bolts sit at 0.86 of the radius, outside the round plate at 0.5.
                    foreach (var bolt in level.Around(16, Vector3.UnitZ))
                        level
                            .Use(Palette.Iron)
                            .Cylinder(new(0, radius * 0.86f, 0), new(0, radius * 0.86f, -0.025f), 0.028f, 6);
                    using var dial = level.At(radius * 0.3f, radius * 0.66f, -0.01f);
                    level.Gauge(0.13f);
                }

            foreach (var x in Paths.Spread(-half, half, 4))
            {
                // A torus lies flat until it is turned. The roll of 90 sets its axis along x, so
                // it becomes a hoop around the shell.
                using var _ = level.At(x, axis, 0, roll: 90);
                level.Use(Palette.Iron).Torus(default, radius + 0.01f, 0.03f, 20, 4);
            }

            // The shell's underside is 0.04 above the plinth. These blocks run from the floor to
            // 0.5 and so carry it across that gap.
            foreach (var x in (float[])[-half * 0.6f, half * 0.6f])
                level.Use(Palette.Iron).Box(new(x, 0.25f, 0), new(0.3f, 0.5f, fit.Depth * 0.8f));
            // The flue begins 0.2 below the top of the shell, so the curve leaves no gap at its
            // foot, and it ends 0.5 above the box.
            level
                .Use(Palette.Steel)
                .Cylinder(new(half * 0.4f, 2 * radius, 0), new(half * 0.4f, fit.Height + 0.5f, 0), 0.16f, 10);
            // The door plate is 0.12 thick and centred on the shell's foremost plane, so its back
            // half reaches into the curve. The fire, the light and the dial below are placed from
            // this frame.
            using var atDoor = level.At(-half * 0.2f, axis * 0.8f, -radius);
            level.Use(Palette.Iron).Box(default, new(0.8f, 0.55f, 0.12f), 0.02f);
            // The plate's front is at -0.06, so the glow sits 0.005 before it and is not hidden.
            level.Use(Palette.Glow(0xFF6A20, 4)).Picture(new(0, 0.02f, -0.065f), new(0.5f, 0.16f));
            level.Light(new(0, 0, -0.6f), 0xFF7A38, 3, range: 5, radius: 0.2f, halo: 0.5f);
            // Set back by 0.06 because the shell curves away above the door. With a radius of 0.8
            // and an axis at 1.0 the dial is at y = 1.3, where the shell is at z = -0.742 and the
            // dial's back at -0.74.
            using (level.At(0.8f, 0.5f, 0.06f))
                level.Gauge(0.14f);
        }

        /// <summary>A ribbed casing and the motor that turns it, on a plinth, along x.</summary>
        public void Pump(Fit fit, uint color)
        {
            // The casing's top is at 0.2 + 2 * radius, so this keeps it at least 0.05 below the
            // box's top. A box 1 deep and 1.25 high gives min(0.45, 0.5) = 0.45.
            var radius = MathF.Min(fit.Depth / 2 - 0.05f, (fit.Height - 0.25f) / 2);
            var (axis, left, right) = (0.2f + radius, fit.Min.X + 0.1f, fit.Max.X - 0.1f);
            // The casing takes 56 per cent of the length and the motor the rest. With a width of 3
            // they run from -1.4 to 1.4 and meet at 0.168.
            var joint = float.Lerp(left, right, 0.56f);
            level.Use(Palette.Concrete).Block(fit.Min, fit.Max with { Y = 0.18f }, 0.02f);
            level.Use(Palette.Plain(color, 0.4f)).Cylinder(new(left, axis, 0), new(joint, axis, 0), radius, 20, 0.08f);
            // The foot fills the space between plinth and casing. It and the hoops below have no
            // Use of their own and so share the casing's colour.
            level.Block(new(left + 0.1f, 0.18f, -radius * 0.9f), new(joint - 0.1f, axis * 0.6f, radius * 0.9f), 0.03f);
            foreach (var x in Paths.Spread(left, joint, 5))
                using (level.At(x, axis, 0, roll: 90))
                    level.Torus(default, radius + 0.005f, 0.025f, 20, 4);
            level
                .Use(Palette.Plain(0x6A7276, 0.4f))
                .Cylinder(new(joint, axis, 0), new(right, axis, 0), radius * 0.68f, 16, 0.06f);
            level.Block(
                new(joint + 0.05f, 0.18f, -radius * 0.6f),
                new(right - 0.05f, axis * 0.7f, radius * 0.6f),
                0.02f
            );
            // The collar is thinner than the casing but thicker than the motor, so what shows is
            // the 0.05 that lies on the motor's side of the joint.
            level
                .Use(Palette.Brass)
                .Cylinder(new(joint - 0.04f, axis, 0), new(joint + 0.05f, axis, 0), radius * 0.8f, 20);
            // A dial on the front and one on the back. The half turn reverses x, so the sign is
            // flipped on the second pass to keep both over the middle of the casing and not put
            // one over the motor.
            foreach (var face in level.Around(2))
                using (
                    level.At(
                        (face == 0 ? 1 : -1) * float.Lerp(left, joint, 0.5f),
                        axis + radius * 0.3f,
                        -radius * 0.96f
                    )
                )
                    level.Gauge(0.13f);
            // The outlet starts on the axis, hidden in the casing, and ends level with the top of
            // the box.
            level
                .Use(Palette.Plain(0x6A7276, 0.4f))
                .Cylinder(
                    new(float.Lerp(left, joint, 0.3f), axis, 0),
                    new(float.Lerp(left, joint, 0.3f), fit.Height, 0),
                    0.13f,
                    10
                );
        }

        /// <summary>A cage of bars under its wheel, a lamp inside, and a bell to call it.</summary>
        public void LiftCage(Fit fit)
        {
            // The cage is at most 2.6 high and leaves at least 0.6 above its ceiling line for rope
            // and wheel: a box of 4 gives 2.6, a box of 3 gives 2.4.
            var (top, steel) = (MathF.Min(2.6f, fit.Height - 0.6f), Palette.Plain(0x3A4448, 0.45f));
            level.Use(steel).Block(fit.Min, fit.Max with { Y = 0.1f }, 0.01f);
            level.Block(fit.Min with { Y = top }, fit.Max with { Y = top + 0.12f }, 0.01f);
            foreach (var (width, face) in level.Flanks(fit.Width - 0.08f, fit.Depth - 0.08f))
            {
                // One post for each side, at its right-hand end. As the frame goes round, every
                // corner gets its post once and none is doubled.
                level.Use(steel).Box(new(width / 2, top / 2, 0), new(0.09f, top, 0.09f), 0.01f);
                // About one bar for each 0.14 of the side, rounded down: 1.92 gives 13. The ends
                // meet the floor and the ceiling, so they go without caps.
                foreach (var x in Paths.Spread(-width / 2, width / 2, (int)(width / 0.14f)))
                    level.Use(Palette.Steel).Tube([new(x, 0.1f, 0), new(x, top, 0)], 0.011f, 4, caps: false);
                level.Use(steel).Box(new(0, 1.1f, 0), new(width, 0.08f, 0.05f));
                // The sign is wanted on one side only, so the other passes skip it.
                if (face == 0)
                    using (level.At(0, top - 0.28f, -0.03f))
                        level.Notice(1.1f, Palette.Plain(0xD8A830, 0.5f), Palette.Rubber, "FOUR MEN");
            }

            level.Use(Palette.Iron).Tube([new(0, top, 0), new(0, fit.Height, 0)], 0.03f, 5);
            // The pitch of 90 stands the wheel upright. Its outer radius is 0.32 and its centre
            // 0.35 below the box's top, so it stays inside by 0.03.
            using (level.At(0, fit.Height - 0.35f, 0, pitch: 90))
                level.Torus(default, 0.28f, 0.04f, 18, 6);
            level.Use(Palette.Glow(0xFFD09A, 5)).Sphere(new(0, top - 0.08f, 0), 0.06f, 8);
            // The bulb's underside is at top - 0.14, so the light starts 0.16 below it and not
            // inside it.
            level.Light(new(0, top - 0.3f, 0), 0xFFD09A, 2, range: 5, radius: 0.2f);
        }

        /// <summary>Upright and lagged, with a gauge.</summary>
        public void Tank(Fit fit)
        {
            // The 0.03 taken off here is given back to the iron foot, which therefore just touches
            // the box: 1.2 by 1 gives a tank of 0.47 and a foot of 0.5.
            var radius = MathF.Min(fit.Width, fit.Depth) / 2 - 0.03f;
            level
                .Use(Palette.Plain(0x8A9098, 0.45f))
                .Lathe(
                    Outlines.Of(
                        radius,
                        0.1f,
                        radius,
                        fit.Height - 0.35f,
                        radius * 0.7f,
                        fit.Height - 0.08f,
                        0,
                        fit.Height
                    ),
                    20,
                    crease: 40
                );
            level.Use(Palette.Iron).Cylinder(default, new(0, 0.12f, 0), radius + 0.03f, 20);
            // The upper band follows the height and stays on the straight wall, which ends 0.35
            // below the top. The lower one is fixed at 0.7.
            foreach (var y in (float[])[0.7f, fit.Height - 0.6f])
                level.Use(Palette.Brass).Cylinder(new(0, y, 0), new(0, y + 0.05f, 0), radius + 0.012f, 20);
            // The dial's height is fixed, and its upper edge is at 1.53. The wall is straight that
            // far up only if the box is at least 1.88 high.
            using (level.At(0, 1.4f, -radius))
                level.Gauge(0.13f);
        }

        /// <summary>Pipes along x, one above the other, with a valve on each.</summary>
        public void Pipes(Fit fit)
        {
            foreach (var (i, y) in Paths.Spread(0.1f, fit.Height, 3).Index())
            {
                // Each higher pipe is thinner and further forward: radii 0.14, 0.11 and 0.08, at
                // 0.2, 0.32 and 0.44 from the back of the box.
                var (z, radius) = (fit.Max.Z - 0.2f - 0.12f * i, 0.14f - 0.03f * i);
                level
                    .Use(Palette.Plain(i == 1 ? 0x8A3A2Cu : 0x8A8478u, 0.4f))
                    .Cylinder(new(fit.Min.X, y, z), new(fit.Max.X, y, z), radius, 10);
                // The valves step along at 25, 50 and 75 per cent of the width, so no wheel is
                // above another. The pitch turns the wheel to face the front.
                using var valve = level.At(
                    fit.Min.X + fit.Width * (0.25f + 0.25f * i),
                    y,
                    z - radius - 0.14f,
                    pitch: 90
                );
                level.Use(Palette.Brass).Torus(default, 0.13f, 0.016f, 12, 4);
                // The stem is 0.14 long behind the wheel, the same 0.14 that the frame stands off
                // the pipe, so it ends on the pipe's surface. Change both together.
                level.Cylinder(new(0, 0.14f, 0), new(0, -0.02f, 0), 0.02f, 6);
            }

            // The brackets are 0.06 deep, and the lowest pipe's back is 0.2 - 0.14 = 0.06 from the
            // rear of the box, so it just touches them.
            foreach (var x in Paths.Spread(fit.Min.X, fit.Max.X, 3))
                level
                    .Use(Palette.Iron)
                    .Block(new(x - 0.04f, 0, fit.Max.Z - 0.06f), new(x + 0.04f, fit.Height, fit.Max.Z));
        }

        /// <summary>A glazed ridge on a kerb, lit from the room below.</summary>
        public void Skylight(Fit fit)
        {
            const float Ridge = 0.75f;
            // The kerb fills the whole box. Everything below is drawn above fit.Height, so the
            // ridge needs 0.75 more room than the fit gives.
            level.Use(Palette.Limestone.Shaded(0.7f)).Block(fit.Min, fit.Max, 0.02f);
            // A pass draws one slope, one end and one row of bars, and the half turn supplies the
            // others. Glow is set again at the start because the bars leave iron as the paint.
            foreach (var face in level.Around(2))
            {
                level
                    .Use(Palette.Glow(0xFFD8A0, 1.7f))
                    .Face(
                        new(0, 1, -1),
                        new(fit.Min.X + 0.05f, fit.Height, fit.Min.Z + 0.05f),
                        new(fit.Max.X - 0.05f, fit.Height, fit.Min.Z + 0.05f),
                        new(fit.Max.X - 0.35f, fit.Height + Ridge, 0),
                        new(fit.Min.X + 0.35f, fit.Height + Ridge, 0)
                    );
                // The end is a triangle that leans in by 0.3 to the ridge. Its corners repeat
                // those of the slopes, so an inset changed in one place must change in both.
                level.Face(
                    Vector3.UnitX,
                    new(fit.Max.X - 0.05f, fit.Height, fit.Min.Z + 0.05f),
                    new(fit.Max.X - 0.05f, fit.Height, fit.Max.Z - 0.05f),
                    new(fit.Max.X - 0.35f, fit.Height + Ridge, 0)
                );
                // Scaling x by 0.85 at the top makes the bars lean towards the middle as the glass
                // does. A bar at x = 2 ends at 1.7, the same 0.3 as the ends.
                foreach (var x in Paths.Spread(fit.Min.X + 0.1f, fit.Max.X - 0.1f, 6))
                    level
                        .Use(Palette.Iron)
                        .Beam(
                            new(x, fit.Height, fit.Min.Z + 0.04f),
                            new(x * 0.85f, fit.Height + Ridge + 0.01f, 0),
                            new(0.05f, 0.05f)
                        );
            }

            // The glass ridge is 0.7 shorter than the box and this cap 0.6, so the cap covers each
            // tip by 0.05.
            level.Use(Palette.Iron).Box(new(0, fit.Height + Ridge, 0), new(fit.Width - 0.6f, 0.07f, 0.1f));
            // The source is outside, 0.5 above the ridge, so it lights the roof around and not the
            // room below.
            level.Light(new(0, fit.Height + Ridge + 0.5f, 0), 0xFFD8A0, 22, range: 14, radius: 0.8f);
        }

        /// <summary>Air plant: louvres all round and a fan on top.</summary>
        public void AirPlant(Fit fit)
        {
            level.Use(Palette.Plain(0x5A666E, 0.45f)).Block(fit.Min, fit.Max, 0.03f);
            // Columns of slats are at most 1.2 apart: a side of 3 gives 2.5, rounded up to 3.
            // There are nine slats to a column whatever the height.
            foreach (var (width, _) in level.Flanks(fit.Width, fit.Depth))
            foreach (var x in Paths.Spread(-width / 2, width / 2, (int)MathF.Ceiling(width / 1.2f)))
            foreach (var y in Paths.Spread(0.25f, fit.Height - 0.2f, 9))
                using (level.At(x, y, 0, pitch: -35))
                    level.Use(Palette.DarkSteel).Picture(new(0, 0, -0.03f), new(0.9f, 0.15f));
            level
                .Use(Palette.Iron)
                .Cylinder(
                    new(0, fit.Height, 0),
                    new(0, fit.Height + 0.25f, 0),
                    MathF.Min(fit.Width, fit.Depth) * 0.35f,
                    16,
                    0.02f
                );
        }
    }

    /// <summary>A brass dial on a face at z = 0.</summary>
    public static void Gauge(this MeshBuilder mesh, float radius)
    {
        // The dial is built from z = 0 towards negative z, so callers put the frame on a surface
        // with negative z pointing away from it. The receiver is a MeshBuilder, which lets a
        // LevelBuilder call it too.
        mesh.Use(Palette.Brass).Cylinder(default, new(0, 0, -0.06f), radius, 14, 0.01f);
        // The paper lies 0.002 in front of the brass, so the two faces do not share a plane.
        using var _ = mesh.At(0, 0, -0.062f);
        mesh.Use(Palette.Paper).Flat(Outlines.Circle(radius * 0.85f, 14));
        // The needle is level and a little above the centre. It runs from -0.25 to 0.65 of the
        // radius, which keeps it on the paper, whose edge is at 0.85.
        mesh.Use(Palette.Plain(0x8A1C14))
            .Box(new(radius * 0.2f, radius * 0.2f, -0.004f), new(radius * 0.9f, 0.012f, 0.004f));
    }
}
