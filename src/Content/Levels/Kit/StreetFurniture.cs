/*
 * Builds the things of a street: pavement, hydrant, bicycle, bus shelter, bollard, bin, viaduct,
 * road paint and manhole. Each method draws about the current origin, with the ground at y = 0,
 * and can be called on its own. Round things are turned from a profile of (radius, height) pairs;
 * the rest is put together from boxes, tubes and blocks. Pavement, Hydrant, Bollard and LitterBin
 * add plain Solid boxes besides what they draw. Paint and frames carry over from call to call, so
 * the order inside a method counts.
 */
using Content.Geometry;
using Content.Materials;
using Engine.Mathematics;

namespace Content.Levels;

/// <summary>What stands on pavements and lies on roads.</summary>
internal static class StreetFurniture
{
    /// <summary>
    /// Height of the pavement above the road; Pavement uses it for the floor, the stones and the
    /// solid alike.
    /// </summary>
    public const float KerbHeight = 0.14f;

    extension(LevelBuilder level)
    {
        /// <summary>A pavement along x from its kerb at z = 0 to z = width.</summary>
        public void Pavement(float from, float to, float width)
        {
            // The floor starts at 0.25, behind the kerbstones, so width must be more than that.
            level.Floor(Rect.Between(new(from, 0.25f), new(to, width)), KerbHeight, Palette.Paving, Surface.Concrete);
            level.Use(Palette.Plain(0x74767A, 0.5f));
            // Stones are at least 2.5 long and share the run evenly: a run of 11 gives four of
            // 2.75, less 0.01 for the joint. A run under 2.5 gives a count of zero.
            var stones = (int)((to - from) / 2.5f);
            // A stone reaches from -0.065 to 0.145: sunk into the road, and 0.005 proud of the
            // pavement.
            foreach (var x in Paths.Spread(from, to, stones))
                level.Box(
                    new(x, 0.04f, 0.125f),
                    new((to - from) / stones - 0.01f, KerbHeight * 2 - 0.07f, 0.25f),
                    0.025f
                );
            level.Solid(new(from, -0.2f, 0), new(to, KerbHeight, 0.25f), Surface.Concrete);
        }

        public void Hydrant()
        {
            // Pairs of radius and height, from the foot up to the axis at 0.8, where a radius of 0
            // closes the top.
            level
                .Use(Palette.Plain(0x8E2A20, 0.4f))
                .Lathe(
                    Outlines.Of(
                        0.15f,
                        0,
                        0.15f,
                        0.05f,
                        0.1f,
                        0.07f,
                        0.1f,
                        0.55f,
                        0.14f,
                        0.57f,
                        0.14f,
                        0.61f,
                        0.09f,
                        0.71f,
                        0.03f,
                        0.75f,
                        0.03f,
                        0.8f,
                        0,
                        0.8f
                    ),
                    10
                );
            // One cylinder right through the barrel makes both side outlets; the thicker one below
            // points to -z.
            level.Cylinder(new(-0.18f, 0.44f, 0), new(0.18f, 0.44f, 0), 0.05f, 8, 0.012f);
            level.Cylinder(new(0, 0.38f, 0), new(0, 0.38f, -0.17f), 0.065f, 8, 0.012f);
            // As wide as the barrel's flange; the outlets stick out of it.
            level.Solid(new(-0.14f, 0, -0.14f), new(0.14f, 0.8f, 0.14f), Surface.Metal);
        }

        /// <summary>Its length along x, leaning on whatever is behind it.</summary>
        public void Bicycle(uint color)
        {
            // Tilts about the line where the wheels meet the ground, and holds to the end of the
            // method.
            using var leaning = level.At(default, pitch: 7);
            foreach (var x in (float[])[-0.52f, 0.52f])
                using (level.At(x, 0.34f, 0, pitch: 90))
                {
                    // The ring is made lying flat and stood up by the pitch of 90. Its outer
                    // radius of 0.342 matches the hub's height of 0.34, so the tyre meets the
                    // ground.
                    level.Use(Palette.Rubber).Torus(default, 0.32f, 0.022f, 22, 5);
                    level.Use(Palette.Steel).Torus(default, 0.295f, 0.01f, 22, 4);
                    // Each tube crosses the whole wheel through the hub. Its ends are hidden in
                    // the rim, so they need no caps.
                    foreach (var _ in level.Around(6))
                        level.Tube([new(-0.29f, 0, 0), new(0.29f, 0, 0)], 0.003f, 3, caps: false);
                }

            level.Use(Palette.Plain(color, 0.35f));
            // The joints of the frame, shared by the tubes so that they meet. The rear one and the
            // literal front one below are the wheels' hubs and must move with them.
            Vector3 rear = new(-0.52f, 0.34f, 0),
                crank = new(-0.06f, 0.3f, 0),
                seat = new(-0.2f, 0.82f, 0),
                head = new(0.36f, 0.84f, 0);
            foreach (
                var (from, to) in (List<(Vector3, Vector3)>)
                    [
                        (rear, crank),
                        (rear, seat),
                        (crank, seat),
                        (crank, head),
                        (seat, head),
                        (head, new(0.52f, 0.34f, 0)),
                    ]
            )
                level.Tube([from, to], 0.016f, 6);
            level.Use(Palette.Steel).Tube([head, new(0.33f, 0.98f, 0)], 0.013f, 6);
            // The handlebar runs across z, its two grips bent back from the stem towards the
            // saddle.
            level.Tube(
                Paths.Smooth(
                    Paths.Through(0.2f, 0.98f, -0.26f, 0.34f, 1, -0.1f, 0.34f, 1, 0.1f, 0.2f, 0.98f, 0.26f),
                    2
                ),
                0.012f,
                6
            );
            level.Use(Palette.Leather).Ellipsoid(new(-0.24f, 0.9f, 0), new(0.13f, 0.04f, 0.08f), 10);
            level
                .Use(Palette.Iron)
                .Cylinder(crank - new Vector3(0, 0, 0.03f), crank + new Vector3(0, 0, 0.03f), 0.09f, 14);
        }

        /// <summary>Where people wait for a bus: glass on three sides, a bench, and a timetable that nobody believes.</summary>
        public void Shelter(Fit fit)
        {
            var iron = Palette.Plain(0x2E3A3C, 0.45f);
            // The posts are spread over a run 0.5 longer at either end, then clamped into the box.
            // For a width of 3 they fall at -1.5, -0.5, 0.5 and 1.5, and the outer two are pulled
            // in to 1.45.
            foreach (var x in Paths.Spread(fit.Min.X - 0.5f, fit.Max.X + 0.5f, 4))
                level
                    .Use(iron)
                    .Box(
                        new(Math.Clamp(x, fit.Min.X + 0.05f, fit.Max.X - 0.05f), fit.Height / 2, fit.Max.Z - 0.06f),
                        new(0.09f, fit.Height, 0.09f),
                        0.01f
                    );
            level.Use(iron).Block(fit.Min with { Y = fit.Height - 0.14f }, fit.Max, 0.04f);
            // In line with the posts, with 0.3 left open at the foot and 0.3 at the top: from 0.3
            // to 2.1 if the height is 2.4.
            using (level.At(0, 0, fit.Max.Z - 0.06f))
                level.Pane(new Rect(fit.Min.X + 0.1f, 0.3f, fit.Width - 0.2f, fit.Height - 0.6f));
            level.Use(Palette.Oak).Box(new(0, 0.48f, fit.Max.Z - 0.4f), new(fit.Width * 0.7f, 0.06f, 0.4f), 0.012f);
            // The bench ends at 0.35 of the width, so its legs stand a little in from the ends,
            // and they reach 0.02 into the seat.
            foreach (var side in level.BothSides())
                level.Use(iron).Box(new(fit.Width * 0.28f, 0.24f, fit.Max.Z - 0.4f), new(0.06f, 0.46f, 0.32f));
            // Hung 0.06 before the glass.
            using (level.At(fit.Width * 0.36f, 1.6f, fit.Max.Z - 0.12f))
                level.Notice(0.6f, Palette.Paper, Palette.Iron, "BUS", "5.10", "5.10", "5.10");
            level
                .Use(Palette.Glow(0xE4EEFF, 4))
                .Box(new(0, fit.Height - 0.16f, 0), new(fit.Width * 0.5f, 0.03f, 0.12f));
            // Placed 0.19 under the glowing strip, clear of it and the roof, and pointed at the
            // ground.
            level.Light(new(0, fit.Height - 0.35f, 0), 0xE4EEFF, 5, range: 6, towards: -Vector3.UnitY, cone: 150);
        }

        public void Bollard()
        {
            // Pairs of radius and height: a wide foot, a slim shaft, a collar, and a top closed on
            // the axis at 0.88.
            level
                .Use(Palette.Iron)
                .Lathe(
                    Outlines.Of(
                        0.11f,
                        0,
                        0.1f,
                        0.12f,
                        0.075f,
                        0.15f,
                        0.065f,
                        0.72f,
                        0.09f,
                        0.75f,
                        0.07f,
                        0.84f,
                        0,
                        0.88f
                    ),
                    8
                );
            // Fits the shaft and collar rather than the foot, which is 0.11 in radius.
            level.Solid(new(-0.08f, 0, -0.08f), new(0.08f, 0.88f, 0.08f), Surface.Metal);
        }

        public void LitterBin()
        {
            // The profile climbs the outside to the rim at 0.9, then turns down inside to a bottom
            // at 0.6, which leaves a hollow 0.3 deep.
            level
                .Use(Palette.Plain(0x24382E, 0.45f))
                .Lathe(
                    Outlines.Of(0.22f, 0, 0.27f, 0.8f, 0.3f, 0.8f, 0.3f, 0.86f, 0.2f, 0.9f, 0.18f, 0.6f, 0, 0.6f),
                    12,
                    faceted: true
                );
            level.Solid(new(-0.25f, 0, -0.25f), new(0.25f, 0.9f, 0.25f), Surface.Metal);
        }

        /// <summary>A railway on girders that crosses over a street along x, with a lit train standing on it.</summary>
        public void Viaduct(float length)
        {
            var girder = Palette.Plain(0x2C3E3C, 0.6f);
            // Spans y from 6 to 7.2. The ribs that follow are 0.2 wider, so they show on both
            // faces.
            level.Use(girder).Box(new(0, 6.6f, 0), new(length, 1.2f, 4));
            foreach (var x in Paths.Spread(-length / 2, length / 2, (int)(length / 1.5f)))
                level.Box(new(x, 6.6f, 0), new(0.12f, 1.2f, 4.2f));
            // Everything in this loop has fixed places, whatever the length. The carriage reaches
            // x = 12, so the girder has to be about 24 long to carry the train.
            foreach (var side in level.BothSides())
            {
                level.Light(new(3, 5.6f, -2.6f), 0xFFA850, 9, range: 13, halo: 1);
                level.Use(Palette.Glow(0xFFB060, 6)).Box(new(3, 5.9f, -2.2f), new(0.5f, 0.14f, 0.3f));
                // The pillar ends at the girder's underside at 6, and the brace runs from it up
                // into the girder.
                level.Use(girder).Box(new(5.8f, 3, 0), new(0.5f, 6, 3));
                level.Beam(new(5.8f, 4.4f, -1.4f), new(3.8f, 6.1f, -1.4f), new(0.25f, 0.25f));
                level.Use(Palette.Plain(0x707880, 0.4f));
                // The floor of the carriage is 0.3 above the girder. Centred on 6.1 and 11.8 long,
                // it covers x from 0.2 to 12, which leaves a gap of 0.4 between the two carriages.
                using (level.At(6.1f, 7.5f, 0))
                    level.ExtrudeAcross(Outlines.Rounded(Outlines.Rectangle(-1.4f, 0, 1.4f, 2.9f), 0.5f), 11.8f, 0.1f);
                // Seven windows about 1.57 apart and 1.15 wide, 0.02 before the carriage's side so
                // that it doesn't hide them.
                foreach (var x in Paths.Spread(0.6f, 11.6f, 7))
                    level.Use(Palette.Glow(0xD8C890, 1.1f)).Picture(new(x, 9.2f, -1.42f), new(1.15f, 0.85f));
            }
        }
    }

    /// <summary>
    /// These just draw, so any MeshBuilder will do and no level is needed.
    /// </summary>
    extension(MeshBuilder mesh)
    {
        /// <summary>Worn paint on a road, over a rectangle of (x, z).</summary>
        public void RoadPaint(Rect plan, uint color = 0xD8D8D0)
        {
            // Lays the panel down so that its y runs along z, 0.004 above the road to keep the two
            // surfaces from flickering through each other.
            using var _ = mesh.At(0, 0.004f, 0, pitch: 90);
            new Panel(plan, []).Draw(mesh.Use(Palette.Asphalt.Tinted(color)));
        }

        public void Manhole()
        {
            // The rings keep this metal and rise 0.012 above the plate; the outermost covers its
            // edge.
            mesh.Use(Palette.Metal(0x34363A, 0.4f)).Cylinder(default, new(0, 0.008f, 0), 0.4f, 16);
            foreach (var radius in (float[])[0.14f, 0.26f, 0.39f])
                mesh.Torus(new(0, 0.006f, 0), radius, 0.014f, 16, 4);
        }
    }
}
