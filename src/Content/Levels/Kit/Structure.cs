/*
 * Builds the fixed structure of a level on a LevelBuilder: flights of stairs and slopes with their
 * sides, railings, ceiling mouldings and piers, and it computes the outline of a flat arch. What
 * is seen and what is walked on are made apart: Stairs and Slope draw their shape, then call Ramp
 * for an unseen tilted box to walk on, and fill the space below with plain boxes. Stairs also
 * hands its ramp a FlightOfStairs with the number of steps. StairSides takes the same width, rise
 * and run as the flight it closes.
 */
using Content.Geometry;
using Content.Materials;
using Engine.Mathematics;
using Engine.Physics;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Presentation;

namespace Content.Levels;

/// <summary>Stairs, railings, piers and ceilings.</summary>
internal static class Structure
{
    /// <summary>
    /// The height aimed at. The true one is the rise divided by a whole number of steps.
    /// </summary>
    private const float StepHeight = 0.17f;

    extension(LevelBuilder level)
    {
        /// <summary>A closed flight that climbs along +z from the origin. It is walked as a ramp over its noses.</summary>
        public void Stairs(float width, float rise, float run, Paint paint, Surface surface)
        {
            // A rise of 3 gives 17.6, so 18 steps of 0.167. At least one step is kept, so a very
            // low rise does not lead to a division by zero.
            var steps = Math.Max(1, (int)MathF.Round(rise / StepHeight));
            var (up, forward) = (rise / steps, run / steps);
            level.Use(paint);
            for (var i = 0; i < steps; i++)
            {
                level.Block(
                    new(-width / 2 + 0.02f, 0, i * forward),
                    new(width / 2 - 0.02f, (i + 1) * up - 0.04f, (i + 1) * forward)
                );
                // The tread juts out 0.03 in front and 0.02 at each side over the block below it,
                // which forms the nose.
                level.Block(
                    new(-width / 2, (i + 1) * up - 0.04f, i * forward - 0.03f),
                    new(width / 2, (i + 1) * up, (i + 1) * forward),
                    0.01f
                );
                // Set back by 0.01 so that its front edge stays under the ramp instead of on its
                // face, where it could catch a foot.
                level.Solid(
                    new(-width / 2, 0, i * forward + 0.01f),
                    new(width / 2, (i + 1) * up, (i + 1) * forward),
                    surface
                );
            }

            // Starts one tread before the flight, so at z = i * forward it is (i + 1) * up high,
            // just at each step's front edge. It ends on the last tread, and the floor in front
            // must be free for that length.
            var slope = level.Ramp(new(0, 0, -forward), new(0, rise, run - forward), width, surface);
            // Ramp may give back null, and then there is nothing to attach the step data to.
            slope?.Add(new FlightOfStairs { _slope = slope.Require<BoxCollider>(), _count = steps });
        }

        /// <summary>A slope that climbs along +z from the origin, with battens against slipping.</summary>
        public void Slope(float width, float rise, float run, Paint paint, Paint battens, Surface surface)
        {
            level.Use(paint).ExtrudeAcross(Outlines.Of(0, 0, run, 0, run, rise), width);
            // The first batten lies at 0.5 and the rest follow every 0.85, so a run of 3 gets them
            // at 0.5, 1.35 and 2.2.
            for (var z = 0.5f; z < run; z += 0.85f)
                level.Use(battens).Box(new(0, z * rise / run, z), new(width - 0.3f, 0.07f, 0.13f), 0.01f);
            level.Ramp(default, new(0, rise, run), width, surface);

            // Nobody gets in below it.
            const int Fillings = 8;
            // Each box is only as high as the slope at its lower end, so none pokes through. With
            // rise 2 and run 4, box 1 spans z 0.5 to 1 and is 0.25 high. Box 0 would have no
            // height, so the count starts at 1.
            for (var i = 1; i < Fillings; i++)
                level.Solid(
                    new(-width / 2, 0, i * run / Fillings),
                    new(width / 2, i * rise / Fillings, (i + 1) * run / Fillings),
                    surface
                );
        }

        /// <summary>Closes both sides of such a flight: a string along its steps, and boards below that. Walls swallow them.</summary>
        public void StairSides(float width, float rise, float run, Paint board, Paint trim)
        {
            var slope = rise / run;
            foreach (var side in level.BothSides())
            {
                using (level.At(width / 2 + 0.01f, 0, 0))
                    level.Use(board).ExtrudeAcross(Outlines.Of(0, 0, run, 0, run, rise - 0.08f), 0.03f);
                using var face = level.At(width / 2 + 0.03f, 0, 0);
                // The outline is a band along the slope: its upper edge ends 0.05 above the rise
                // and its lower edge 0.3 below it.
                level
                    .Use(trim)
                    .ExtrudeAcross(
                        Outlines.Of(-0.05f, 0, 0.2f, 0, run, rise - 0.3f, run, rise + 0.05f, -0.05f, 0.22f),
                        0.05f,
                        0.008f
                    );
                level.Block(new(-0.015f, 0, 0.6f), new(0.02f, 0.14f, run), 0.006f);
                // Battens end 0.2 under the line of the slope. With rise 3 and run 5, the one at
                // 1.1 ends at 0.46 and the next at 0.97.
                for (var z = 1.1f; z < run - 0.2f; z += 0.85f)
                    level.Block(new(-0.015f, 0.14f, z), new(0.012f, z * slope - 0.2f, z + 0.09f), 0.006f);
            }
        }

        /// <summary>An unseen slope whose upper face runs between two points.</summary>
        public SceneObject? Ramp(Vector3 from, Vector3 to, float width, Surface surface)
        {
            // Turns +z towards the far point, so the box needs only a length. The two points must
            // differ, or there is no direction to turn to.
            using var _ = level.At(new Pose(from, Quaternion.LookRotation(to - from)));
            return level.Solid(new(-width / 2, -0.2f, 0), new(width / 2, 0, Vector3.Distance(from, to)), surface);
        }

        /// <summary>An iron balustrade with a brass hand rail between two points of the floor, level or not.</summary>
        public void Railing(Vector3 from, Vector3 to)
        {
            var (length, top) = (Vector3.Distance(from, to), new Vector3(0, 1.02f, 0));
            level.Use(Palette.Brass).Beam(from + top, to + top, new(0.07f, 0.045f), 0.015f);
            level.Use(Palette.Iron).Beam(from + top * 0.1f, to + top * 0.1f, new(0.03f, 0.03f));
            level.Beam(from + top * 0.82f, to + top * 0.82f, new(0.02f, 0.02f));
            // A length of 5 gives 8 bays of 0.625. The posts stand at both ends of each bay, so
            // there is one more post than bays.
            var bays = Math.Max(1, (int)MathF.Round(length / 0.62f));
            var step = (to - from) / bays;
            for (var i = 0; i <= bays; i++)
            {
                var foot = from + step * i;
                level.Use(Palette.Iron).Tube([foot, foot + top], 0.018f, 4, caps: false);
                // Five rods fan out from the bottom middle of the bay to its upper rail. The last
                // post has no bay after it and gets none.
                foreach (var way in i < bays ? [0.1f, 0.3f, 0.5f, 0.7f, 0.9f] : Array.Empty<float>())
                    level
                        .Use(Palette.Brass)
                        .Tube([foot + step / 2 + top * 0.1f, foot + step * way + top * 0.82f], 0.009f, 3, caps: false);
            }

            // Tilted only now, since the parts above are drawn from the plain points and their
            // posts must stay upright.
            using var _ = level.At(new Pose(from, Quaternion.LookRotation(to - from)));
            level.Solid(new(-0.03f, 0, 0), new(0.03f, top.Y, length), Surface.Metal);
        }

        /// <summary>A moulded field on a room's ceiling, with a rose over each lamp.</summary>
        public void Stucco(PlanRoom room, Paint paint, params (float X, float Z)[] lamps)
        {
            // Lamps come in the same coordinates as the room's bounds, so the centre is taken off
            // again for each rose.
            using var ceiling = level.At(room.Bounds.Center with { Y = room.Bounds.Max.Y });
            foreach (var (x, z) in lamps)
                using (level.At(x - room.Bounds.Center.X, 0, z - room.Bounds.Center.Z))
                    level
                        .Use(paint)
                        .Lathe(Outlines.Of(0.12f, -0.07f, 0.34f, -0.05f, 0.38f, -0.03f, 0.56f, -0.025f, 0.6f, 0), 24);
            // Tips the flat frames so that they lie on the ceiling. It follows the roses because
            // it stays in force to the end.
            using var lying = level.At(default, pitch: -90);
            var field = new Rect(
                -room.Bounds.Size.X / 2,
                -room.Bounds.Size.Z / 2,
                room.Bounds.Size.X,
                room.Bounds.Size.Z
            );
            level.Use(paint).Frame(field.Expanded(-0.75f), 0.13f);
            level.Frame(field.Expanded(-1), 0.06f);
        }

        /// <summary>A square reeded pier on a black foot, with a stepped brass head.</summary>
        public void Pier(float width, float height)
        {
            var half = width / 2;
            level
                .Use(Palette.Travertine)
                .SolidBlock(new(-half, 0, -half), new(half, height, half), Surface.Marble, 0.03f);
            level.Use(Palette.BlackMarble).Box(new(0, 0.55f, 0), new(width + 0.1f, 1.1f, width + 0.1f), 0.02f);
            level.Use(Palette.Brass).Box(new(0, 1.12f, 0), new(width + 0.06f, 0.05f, width + 0.06f));
            // Each step is 0.15 higher and 0.07 wider than the last: a pier of 0.6 gets 0.66, 0.73
            // and 0.8.
            for (var i = 0; i < 3; i++)
                level.Box(
                    new(0, height - 0.42f + 0.15f * i, 0),
                    new(width + 0.06f + 0.07f * i, 0.09f, width + 0.06f + 0.07f * i),
                    0.015f
                );
            foreach (var face in level.Around(4))
            {
                using var _ = level.At(0, 0, -half);
                // The reeds run from just above the brass band to height - 0.45, behind the lowest
                // step of the head. The pier must be higher than 1.6 for them to have any length.
                level.Use(Palette.Travertine).Reeds(new Rect(-half * 0.68f, 1.15f, width * 0.68f, height - 1.6f), 4);
            }
        }
    }

    /// <summary>A flat arch from -span/2 to span/2 whose crown lies this far above its feet.</summary>
    public static Vector2[] Arch(float span, float rise, int steps = 14)
    {
        // The circle through both feet and the crown. A span of 2.4 with rise 0.4 gives (1.44 +
        // 0.16) / 0.8 = 2. The rise must be above zero.
        var radius = (span * span / 4 + rise * rise) / (2 * rise);
        // Half the arc's angle, 36.9 degrees for that example. Min keeps rounding from pushing a
        // half circle's ratio past 1, where Asin gives NaN.
        var opening = float.RadiansToDegrees(MathF.Asin(MathF.Min(1, span / 2 / radius)));
        return Outlines.Arc(new Vector2(0, rise - radius), radius, 90 + opening, 90 - opening, steps);
    }
}
