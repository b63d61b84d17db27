/*
 * Builds a sofa and a swivel chair out of simple shapes, each about an origin on the floor with
 * its back towards +z. Parts are drawn in local frames opened with At, Around or BothSides, and
 * take the paint last set with Use, so the order of calls matters. One plain Solid box then stands
 * for the whole seat.
 */
using Content.Geometry;
using Content.Materials;

namespace Content.Levels;

/// <summary>Things to sit on. Whoever sits looks along -z.</summary>
internal static class Seats
{
    extension(LevelBuilder level)
    {
        /// <summary>A club chair, or with more places a sofa.</summary>
        public void Sofa(int places, Paint cover)
        {
            // A place is 0.6 wide, as is its cushion: three places give half = 0.9 and cushions at
            // -0.6, 0 and 0.6.
            var half = places * 0.3f;
            level.Use(cover).Block(new(-half, 0.1f, -0.38f), new(half, 0.3f, 0.4f), 0.03f);
            foreach (var x in Paths.Spread(-half, half, places))
            {
                level.Box(new(x, 0.38f, -0.08f), new(0.6f, 0.17f, 0.68f), 0.055f);
                // The back tilts about its foot. The frame closes with each turn of the loop, so
                // the tilts don't add up.
                using var _ = level.At(x, 0.38f, 0.3f, pitch: 10);
                foreach (var rib in (float[])[-0.2f, 0, 0.2f])
                    level.Box(new(rib, 0.2f, 0), new(0.21f, 0.58f, 0.2f), 0.06f);
            }

            foreach (var side in level.BothSides())
            {
                using var _ = level.At(half + 0.09f, 0, 0);
                // The cover is set again because the feet below leave walnut in force.
                level
                    .Use(cover)
                    .ExtrudeAcross(
                        Outlines.Rounded(Outlines.Of(-0.44f, 0.1f, 0.44f, 0.1f, 0.47f, 0.7f, -0.44f, 0.62f), 0.16f),
                        0.2f,
                        0.05f
                    );
                foreach (var z in (float[])[-0.3f, 0.3f])
                    level.Use(Palette.Walnut).Cylinder(new(0, 0, z), new(0, 0.13f, z), 0.025f, 6, endRadius: 0.04f);
            }

            // Half + 0.18 takes in the arms, which are centred 0.09 beyond the cushions.
            level.Solid(new(-half - 0.18f, 0, -0.42f), new(half + 0.18f, 0.8f, 0.45f), Surface.Carpet);
        }

        /// <param name="isTaken">Whoever sits there would be stuck in a solid.</param>
        public void SwivelChair(Paint cover, bool isTaken = false)
        {
            level.Use(Palette.Chrome).Cylinder(new(0, 0.1f, 0), new(0, 0.44f, 0), 0.025f, 6);
            foreach (var leg in level.Around(5))
            {
                level.Beam(new(0, 0.13f, 0), new(0, 0.07f, 0.3f), new(0.035f, 0.03f));
                level.Use(Palette.Rubber).Sphere(new(0, 0.03f, 0.29f), 0.03f, 6);
            }

            level.Use(cover).Box(new(0, 0.48f, 0), new(0.52f, 0.11f, 0.5f), 0.045f);
            // A block rather than a declaration, so that the tilt ends before the armrests are
            // drawn.
            using (level.At(0, 0.52f, 0.24f, pitch: 9))
                level.Extrude(
                    Outlines.Rounded(Outlines.Of(-0.22f, 0, 0.22f, 0, 0.28f, 0.68f, -0.28f, 0.68f), 0.14f),
                    0.11f,
                    0.04f
                );
            // The numbers are four points in threes (x, y, z): from inside the seat's edge, up and
            // forward, then back to the edge of the backrest.
            foreach (var side in level.BothSides())
                level
                    .Use(Palette.Walnut)
                    .Tube(
                        Paths.Smooth(
                            Paths.Through(
                                0.25f,
                                0.46f,
                                -0.12f,
                                0.3f,
                                0.67f,
                                -0.16f,
                                0.3f,
                                0.7f,
                                0.05f,
                                0.24f,
                                0.72f,
                                0.27f
                            ),
                            2
                        ),
                        0.022f,
                        5
                    );
            // The box would enclose the sitter, so a taken chair is drawn without one.
            if (!isTaken)
                level.Solid(new(-0.27f, 0, -0.25f), new(0.27f, 1, 0.3f), Surface.Carpet);
        }
    }
}
