/*
 * Draws the dressing of outer walls: windows, lamps, strings of bulbs, pipes, gates and road
 * blocks. Negative z leads out from the wall, and the methods draw in the builder's current frame,
 * which At moves for the length of a using scope. LitFacade fills the whole stretches of a wall
 * through UpperWindows and YardLamp, while YardLamp and Pendant both end in the same Shade. A
 * material set by Use holds for the shapes that follow it, so the order of the calls matters.
 */
using Content.Geometry;
using Content.Materials;
using Engine.Mathematics;

namespace Content.Levels;

/// <summary>What hangs on the walls of yards and alleys, which are at z = 0.</summary>
internal static class Backstreets
{
    extension(LevelBuilder level)
    {
        /// <summary>Upper windows and a lamp now and then, wherever the wall is whole.</summary>
        public void LitFacade(float width, float height)
        {
            foreach (var (from, to) in level.PanelAt(new Rect(-width / 2, 3.4f, width, height - 3.4f)).Stretches())
            {
                level.UpperWindows(from, to, height);
                // One lamp to about 12 m. Round takes halves to the even number, so a stretch of 6
                // m gets none, 7 m gets one and 18 m gets two.
                foreach (var x in Paths.Spread(from, to, (int)MathF.Round((to - from) / 12)))
                    using (level.At(x, 3.8f, 0))
                        level.YardLamp(0xFFC890, 9);
            }
        }

        /// <summary>Rows of windows from the first floor up to a height.</summary>
        public void UpperWindows(float from, float to, float height)
        {
            // The seed comes from the place, so that a wall has the same windows lit at each
            // build. A stretch from -6 to 6 at z = 0 gives -42 + 78 = 36.
            var random = new SeededRandom((int)(from * 7 + to * 13 + level.Matrix.Translation.Z));
            // The top 2.4 m stay free of window centres. A wall 12 m high has rows at 5.1 and 8.3,
            // and one of 7.5 m or less has none.
            for (var y = 5.1f; y < height - 2.4f; y += 3.2f)
                foreach (var x in Paths.Spread(from, to, (int)((to - from) / 3)))
                    using (level.At(x, y, 0))
                        level.FalseWindow(1.2f, 1.8f, random, litShare: 0.35f);
        }

        /// <summary>An enamel shade on a swan's neck.</summary>
        public void YardLamp(uint color, float intensity)
        {
            using var body = level.Shadowless();
            level
                .Use(Palette.Iron)
                .Tube(
                    Paths.Smooth(Paths.Through(0, 0, 0, 0, 0.25f, -0.25f, 0, 0.25f, -0.6f, 0, 0.05f, -0.75f), 2),
                    0.018f,
                    5
                );
            // The end of the neck's curve; if that moves, this must move with it, or the shade
            // hangs loose.
            using var _ = level.At(0, 0.05f, -0.75f);
            level.Shade(color, intensity, range: 14, beam: 2.8f);
        }

        /// <summary>An enamel shade that hangs from the origin.</summary>
        public void Pendant(float drop, uint color, float intensity)
        {
            using var body = level.Shadowless();
            level.Use(Palette.Iron).Tube([default, new(0, -drop, 0)], 0.008f, 4, caps: false);
            using var _ = level.At(0, -drop, 0);
            // The beam grows with the intensity up to a limit: 20 gives 3.1, and from 43.75 on it
            // stays at 5.
            level.Shade(color, intensity, range: 9, beam: MathF.Min(5, 1.5f + 0.08f * intensity));
            // Shade's own light points down in a cone; this weak one has no direction, and so
            // reaches what is beside and above it.
            level.Light(new(0, -0.5f, 0), color, intensity * 0.14f, range: 6, radius: 0.3f);
        }

        /// <summary>Warm bulbs on a wire that sags from one point to another.</summary>
        public void StringLights(Vector3 from, Vector3 to, float sag = 0.5f)
        {
            using var body = level.Shadowless();
            var bulbs = (int)(Vector3.Distance(from, to) / 0.55f);
            // The sag is a parabola, nought at both ends and full in the middle. With a sag of 0.5
            // the wire is 0.375 lower at a quarter of the way.
            Vector3 At(float way) => Vector3.Lerp(from, to, way) - new Vector3(0, 4 * sag * way * (1 - way), 0);
            level.Use(Palette.Iron).Tube(Paths.Sample(10, At), 0.008f, 3, caps: false);
            foreach (var way in Paths.Spread(0, 1, bulbs))
                level.Use(Palette.Glow(0xFFD09A, 7)).Sphere(At(way) - new Vector3(0, 0.07f, 0), 0.045f, 6);
            // Two lights stand for the whole string, whatever its length; the bulbs themselves
            // only glow.
            foreach (var way in (float[])[0.25f, 0.75f])
                level.Light(At(way) - new Vector3(0, 0.2f, 0), 0xFFC88C, 3.2f, range: 7, radius: 0.5f, halo: 0.5f);
        }

        // The foot bends out from the wall, and the rest runs 9 cm before it. Clamps sit at 1, 3,
        // 5 m and so on below the height, and reach 1 cm into the wall so that no gap shows.
        public void Downpipe(float height)
        {
            level
                .Use(Palette.Iron)
                .Tube(
                    [new(0, 0.12f, -0.25f), new(0, 0.3f, -0.09f), new(0, 0.5f, -0.09f), new(0, height, -0.09f)],
                    0.055f
                );
            for (var y = 1f; y < height; y += 2)
                level.Box(new(0, y, -0.07f), new(0.18f, 0.06f, 0.16f));
        }

        /// <summary>A shut gate of planks.</summary>
        public void PlankGate(float width, float height, uint color)
        {
            // Seeded by the colour, so gates of one colour have the same run of shades. The count
            // is rounded down: 3.1 m gives 15 planks at about 0.207 m, each drawn 12 mm narrower
            // to leave a gap.
            var (random, planks) = (new SeededRandom((int)color), (int)(width / 0.2f));
            foreach (var x in Paths.Spread(-width / 2, width / 2, planks))
                level
                    .Use(Palette.Oak.Tinted(color).Shaded(random.Range(0.85f, 1.1f)))
                    .Box(new(x, height / 2, -0.03f), new(width / planks - 0.012f, height, 0.06f));
            foreach (var side in level.BothSides())
            {
                foreach (var y in (float[])[0.4f, height - 0.4f])
                    level.Use(Palette.Iron).Block(new(0.03f, y - 0.04f, -0.075f), new(width / 2, y + 0.04f, 0));
                // The posts stand outside the given width, so the gate takes up 0.7 m more in all.
                level
                    .Use(Palette.Limestone.Shaded(0.7f))
                    .Block(new(width / 2, 0, -0.14f), new(width / 2 + 0.35f, height + 0.3f, 0), 0.02f);
            }
        }

        /// <summary>A fence with striped boards and amber lamps, along x, that closes a street.</summary>
        public void RoadBlock(float width)
        {
            // Bays are 2.4 m or wider, as the count is rounded down: 8 m gives three of 2.67 m.
            var bays = (int)(width / 2.4f);
            foreach (var (i, x) in Paths.Spread(-width / 2, width / 2, bays).Index())
            {
                using var _ = level.At(x, 0, 0);
                // The frame is at the middle of the bay, but the bars run from their own origin,
                // so they start half a bay back, with 3 cm left free at both ends.
                using (level.Intangible())
                using (level.At(0.03f - width / bays / 2, 0, 0.05f))
                    level.Bars(width / bays - 0.06f, 2.1f);
                // Seven stripes over 2.1 m are 0.3 m apart, which is also their width, so they
                // meet without gaps.
                foreach (var (stripe, along) in Paths.Spread(-1.05f, 1.05f, 7).Index())
                    level
                        .Use(Palette.Plain(stripe % 2 == 0 ? 0xD8702Cu : 0xE8E4D8u, 0.4f))
                        .Box(new(along, 1.05f, 0), new(0.3f, 0.26f, 0.04f));
                if (i == bays / 2)
                    using (level.At(0, 1.6f, 0))
                        level.Notice(1.5f, Palette.Plain(0xE0B040), Palette.Rubber, "ROAD CLOSED");
                // Lamps stand on the odd bays only: three bays have one, in the middle, and a
                // single bay has none.
                if (i % 2 == 0)
                    continue;

                level.Use(Palette.Glow(0xFFA030, 6)).Sphere(new(0, 2.2f, 0.05f), 0.09f, 8);
                level.Light(new(0, 2.2f, -0.3f), 0xFFA030, 1.5f, range: 6, halo: 0.6f);
            }
        }

        // The origin is where the shade meets its neck or cord. The light is 5 cm below the rim,
        // so that the shade does not stand in its way.
        private void Shade(uint color, float intensity, float range, float beam)
        {
            level
                .Use(Palette.Plain(0x24483A, 0.3f))
                .Lathe(Outlines.Of(0.25f, -0.17f, 0.17f, -0.08f, 0.05f, -0.04f, 0.04f, 0.02f, 0, 0.02f), 12);
            level.Use(Palette.Glow(color, 1.6f)).Lathe(Outlines.Of(0, -0.12f, 0.25f, -0.17f), 12);
            level.Use(Palette.Glow(color, 8)).Sphere(new(0, -0.17f, 0), 0.055f, 8);
            level.Light(
                new(0, -0.22f, 0),
                color,
                intensity * 1.15f,
                range,
                radius: 0.2f,
                towards: new(0, -1, 0),
                cone: 156,
                halo: 0.6f,
                beam: beam
            );
        }
    }
}
