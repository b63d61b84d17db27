/*
 * Draws light fittings, from a chandelier to a street lamp, into a LevelBuilder. A method opens a
 * Shadowless scope, draws metal and glowing glass inside it, and adds Light calls for the light
 * that is cast; StreetLamp draws its post before the scope. An intensity argument reaches only the
 * Light, so the Glow paint has to be tuned apart from it. No fields are shared: current paint,
 * frame and scope live in the builder, so the order of statements decides which of them a shape
 * gets.
 */
using Content.Geometry;
using Content.Materials;

namespace Content.Levels;

/// <summary>
/// Lamps: each is a body that glows, baked light and a halo. Those on a wall have it at z = 0 behind them; those
/// under a ceiling hang from the origin.
/// </summary>
internal static class Lights
{
    /// <summary>
    /// All measurements are taken in the caller's current frame, so the caller moves and turns that
    /// frame first to place a lamp.
    /// </summary>
    extension(LevelBuilder level)
    {
        /// <summary>Tiers of frosted glass in brass hoops.</summary>
        public void Chandelier(float drop, float radius, float intensity)
        {
            // Held until the method ends, so the tiers drawn around the light are all inside the
            // scope.
            using var body = level.Shadowless();
            level.Use(Palette.Brass).Tube([default, new(0, -drop, 0)], 0.025f, caps: false);
            // y = 0 is now the top of the glass. The brass crown rises 0.7 from here, so a drop of
            // at least 0.7 keeps it under the ceiling.
            using var _ = level.At(0, -drop, 0);
            level.Lathe(Outlines.Of(radius, 0, radius * 0.3f, 0.14f, 0.07f, 0.3f, 0.025f, 0.7f), 12);
            for (var tier = 0; tier < 4; tier++)
            {
                // Each tier loses 0.23 of the full radius and is 0.42 of it high. With a radius of
                // 0.5 the tiers are 0.5, 0.385, 0.27 and 0.155 wide from the axis, and the lowest
                // ends 0.84 below the drop.
                var (r, top) = (radius * (1 - 0.23f * tier), -tier * radius * 0.42f);
                var bottom = top - radius * 0.42f;
                // The glass has a floor and a wall but no lid. None is needed, as the crown covers
                // the first tier and the floor of each tier closes the narrower one below it.
                level
                    .Use(Palette.Glow(0xFFCC90, 3.4f - 0.2f * tier))
                    .Lathe(Outlines.Of(0, bottom, r, bottom, r, top), 12, faceted: true);
                level
                    .Use(Palette.Bronze)
                    .Lathe(
                        Outlines.Of(
                            r - 0.04f,
                            bottom - 0.01f,
                            r + 0.02f,
                            bottom - 0.01f,
                            r + 0.02f,
                            bottom + 0.04f,
                            r,
                            bottom + 0.04f
                        ),
                        12,
                        faceted: true
                    );
                // Twelve ribs to match the twelve sides of the glass, still in the hoop's bronze.
                // Lifting the centre by 0.03 and adding 0.06 to the length keeps the foot at the
                // tier's bottom and carries the head 0.06 past its top.
                foreach (var rib in level.Around(12))
                    level.Box(new(r, (top + bottom) / 2 + 0.03f, 0), new(0.03f, top - bottom + 0.06f, 0.016f));
            }

            // At 0.7 of the radius below the crown the source is inside the second tier. Its size
            // and halo grow with the radius, but its range stays 15.
            level.Light(
                new(0, -radius * 0.7f, 0),
                Palette.WarmLight,
                intensity,
                range: 15,
                radius: radius,
                halo: radius * 2
            );
        }

        /// <summary>A fan of frosted glass.</summary>
        public void Sconce(float intensity = 1.1f)
        {
            using var body = level.Shadowless();
            level.Use(Palette.Brass).Box(new(0, -0.06f, -0.04f), new(0.09f, 0.2f, 0.08f), 0.015f);
            foreach (var lean in (float[])[-24, 0, 24])
            {
                // The upright blade stands 0.025 further out than the leaning pair, which keeps
                // its face off their plane where the three cross at the foot.
                using var _ = level.At(0, 0, lean == 0 ? -0.085f : -0.06f, roll: lean);
                level
                    .Use(Palette.Glow(0xFFC888, lean == 0 ? 3 : 1.8f))
                    .Extrude(
                        Outlines.Of(-0.02f, 0, 0.02f, 0, 0.06f, 0.26f, 0, lean == 0 ? 0.38f : 0.3f, -0.06f, 0.26f),
                        0.05f
                    );
            }

            // Set 0.45 out from the wall, well clear of the blades.
            level.Light(new(0, 0.25f, -0.45f), Palette.WarmLight, intensity, range: 5, halo: 0.4f);
        }

        /// <summary>A shallow bowl close under the ceiling.</summary>
        public void CeilingBowl(float intensity, float drop = 0.12f)
        {
            using var body = level.Shadowless();
            level.Use(Palette.Brass).Cylinder(default, new(0, -drop, 0), 0.03f, 6);
            // A brass lid that rises to the rod, with its inner edge at 0.28. The glass below
            // reaches 0.29 at the same height, so the two overlap and leave no slit.
            level.Lathe(Outlines.Of(0.28f, -drop - 0.03f, 0.32f, -drop - 0.03f, 0.32f, -drop, 0, -drop + 0.03f));
            level
                .Use(Palette.Glow(Palette.WarmLight, 3.5f))
                .Lathe(Outlines.Of(0, -drop - 0.15f, 0.17f, -drop - 0.12f, 0.29f, -drop - 0.03f));
            // The source is 0.35 below the lowest point of the glass. With the default drop of
            // 0.12 the bowl ends at -0.27 and the light is at -0.62.
            level.Light(new(0, -drop - 0.5f, 0), Palette.WarmLight, intensity, range: 7, radius: 0.25f);
        }

        /// <summary>Two tubes along x in a steel trough.</summary>
        public void StripLight(float length, uint color, float intensity)
        {
            using var body = level.Shadowless();
            level.Use(Palette.DarkSteel).Box(new(0, -0.03f, 0), new(length + 0.1f, 0.06f, 0.26f), 0.015f);
            // The tubes' tops, at -0.058, are just inside the trough, whose underside is at -0.06,
            // so they look fixed to it. The trough runs 0.05 past them at both ends.
            foreach (var z in (float[])[-0.06f, 0.06f])
                level
                    .Use(Palette.Glow(color, 6))
                    .Tube([new(-length / 2, -0.08f, z), new(length / 2, -0.08f, z)], 0.022f);
            // One light at the middle stands for both tubes. Its range is 8 whatever the length,
            // so a longer strip glows along more of its run but does not reach further.
            level.Light(
                new(0, -0.16f, 0),
                color,
                intensity,
                range: 8,
                radius: 0.3f,
                towards: -Vector3.UnitY,
                cone: 175,
                halo: 0.7f
            );
        }

        /// <summary>Brass with a green glass shade; it stands at the origin.</summary>
        public void DeskLamp(float intensity = 0.3f)
        {
            using var body = level.Shadowless();
            level
                .Use(Palette.Brass)
                .Lathe(Outlines.Of(0.085f, 0, 0.08f, 0.018f, 0.025f, 0.035f, 0.011f, 0.07f, 0.011f, 0.34f), 10);
            // Moved to just under the stem's top at 0.34, so the stem ends inside the shade. The
            // half-round shade has its flat side down, and the bright strip closes it from below.
            using (level.At(0, 0.33f, -0.02f))
            {
                level
                    .Use(Palette.Glow(0x1E8A50, 1.3f))
                    .ExtrudeAcross(Outlines.Arc(default, 0.07f, 0, 180, 6), 0.27f, 0.012f);
                level.Use(Palette.Glow(Palette.WarmLight, 6)).Box(new(0, -0.003f, 0), new(0.24f, 0.008f, 0.11f));
            }

            // The light is as high as the shade's crown, slightly in front, and points down. The
            // shade is within its wide cone, which is why the Shadowless scope has to cover it.
            level.Light(
                new(0, 0.4f, -0.08f),
                Palette.WarmLight,
                intensity,
                range: 2.5f,
                radius: 0.08f,
                towards: -Vector3.UnitY,
                cone: 165,
                halo: 0.2f
            );
        }

        // Stands on the floor at the origin. The shade is a closed glowing shape from 1.4 to 1.72
        // with the light inside it at 1.55.
        public void FloorLamp(float intensity = 1.6f)
        {
            using var body = level.Shadowless();
            level
                .Use(Palette.Brass)
                .Lathe(Outlines.Of(0.17f, 0, 0.16f, 0.03f, 0.03f, 0.06f, 0.015f, 0.2f, 0.015f, 1.45f), 10);
            level
                .Use(Palette.Glow(0xFFC080, 1.7f))
                .Lathe(Outlines.Of(0, 1.45f, 0.26f, 1.4f, 0.16f, 1.72f, 0, 1.7f), 14);
            level.Light(new(0, 1.55f, 0), 0xFFC890, intensity, range: 6, radius: 0.2f, halo: 0.55f);
            // The solid is narrower than the base and the shade, 0.1 each way against 0.17 and
            // 0.26, so it stands for little more than the stem.
            level.Solid(new(-0.1f, 0, -0.1f), new(0.1f, 1.7f, 0.1f), Surface.Metal);
        }

        /// <summary>A red bulb in a cage.</summary>
        public void AlarmLamp()
        {
            using var body = level.Shadowless();
            level.Use(Palette.Iron).Cylinder(default, new(0, 0, -0.05f), 0.09f, bevel: 0.01f);
            // A wire runs from one edge over the front to the opposite edge, so three of them,
            // turned about z, make six legs 60 degrees apart. They take the iron set for the base.
            foreach (var wire in level.Around(3, Vector3.UnitZ))
                level.Tube(
                    Paths.Through(
                        -0.075f,
                        0,
                        -0.05f,
                        -0.07f,
                        0,
                        -0.15f,
                        0,
                        0,
                        -0.2f,
                        0.07f,
                        0,
                        -0.15f,
                        0.075f,
                        0,
                        -0.05f
                    ),
                    0.005f,
                    3
                );
            level.Use(Palette.Glow(Palette.AlarmRed, 7)).Ellipsoid(new(0, 0, -0.09f), new(0.06f, 0.06f, 0.09f), 10);
            // The cage ends at z = -0.2, so the light starts 0.1 beyond the wires.
            level.Light(new(0, 0, -0.3f), Palette.AlarmRed, 0.7f, range: 4, halo: 0.4f);
        }

        /// <summary>A cast post with two lanterns along x.</summary>
        public void StreetLamp()
        {
            level
                .Use(Palette.Iron)
                .Lathe(
                    Outlines.Of(
                        0.2f,
                        0,
                        0.2f,
                        0.15f,
                        0.14f,
                        0.25f,
                        0.12f,
                        0.95f,
                        0.15f,
                        1,
                        0.075f,
                        1.15f,
                        0.05f,
                        4.5f,
                        0.08f,
                        4.55f,
                        0,
                        5
                    ),
                    8
                );
            level.Solid(new(-0.13f, 0, -0.13f), new(0.13f, 4.5f, 0.13f), Surface.Metal);
            // Opened only after the post and its solid, so the post stays outside the scope and
            // just the arms and lanterns are in it.
            using var body = level.Shadowless();
            foreach (var side in level.BothSides())
            {
                // The arm starts on the post's axis, which buries its inner end, and finishes at
                // (0.55, 4.3, 0), the origin of the lantern's frame below. Change one and the
                // other must follow.
                level
                    .Use(Palette.Iron)
                    .Tube(
                        Paths.Smooth(Paths.Through(0, 3.8f, 0, 0.3f, 3.9f, 0, 0.52f, 4.05f, 0, 0.55f, 4.3f, 0), 2),
                        0.025f,
                        5
                    );
                using var _ = level.At(0.55f, 4.3f, 0);
                // The cap must come before the Glow paint is set, as it relies on the arm's iron.
                // Its edge, at 0.23, overhangs the glass, which is 0.18 wide there.
                level.Lathe(Outlines.Of(0, 0.45f, 0.23f, 0.45f, 0.06f, 0.6f, 0, 0.75f), 6, faceted: true);
                level.Use(Palette.Glow(0xD8E6FF, 6)).Lathe(Outlines.Of(0, 0, 0.09f, 0, 0.18f, 0.45f), 6, faceted: true);
                // This is inside the loop, so a lamp casts two lights of strength 8, one from each
                // lantern.
                level.Light(new(0, 0.22f, 0), Palette.ColdLight, 8, range: 17, radius: 0.25f, halo: 1.1f);
            }
        }
    }
}
