/*
 * Builds a bookcase, a filing cabinet and a fireplace around x = 0, with their feet at y = 0 and
 * their fronts towards negative z. Each draws its visible parts and adds one plain solid for
 * collisions. Bookcase hands a single random sequence to Books for shelf after shelf, so an extra
 * draw anywhere changes all the books after it. Shapes without a Use before them take the material
 * that was set last.
 */
using Content.Geometry;
using Content.Materials;
using Engine.Mathematics;

namespace Content.Levels;

/// <summary>Furniture that stands against a wall at z = 0.</summary>
internal static class Cabinets
{
    private static readonly uint[] Bindings = [0x6A2424, 0x24384E, 0x2C4834, 0x8A6A40, 0x3A2A22, 0xA89878];

    extension(LevelBuilder level)
    {
        // The same seed and size give the same books.
        public void Bookcase(float width, float height, int seed)
        {
            var half = width / 2;
            level.Use(Palette.Walnut).Block(new(-half, 0, -0.42f), new(half, 0.82f, 0), 0.012f);
            level.Block(new(-half, 0.82f, -0.03f), new(half, height, 0));
            level.Block(new(-half - 0.02f, height - 0.12f, -0.38f), new(half + 0.02f, height, 0), 0.02f);
            using (level.At(0, 0, -0.42f))
                level.Fields(new Rect(-half, 0.08f, width, 0.72f), 0.6f, 0.05f);
            foreach (var side in level.BothSides())
                level.Block(new(half - 0.06f, 0.82f, -0.34f), new(half, height - 0.12f, 0), 0.008f);

            var random = new SeededRandom(seed);
            // A shelf is 0.38 above the last, and less its 3 cm board that leaves 0.35 for books
            // of at most 0.31. The limit of 0.45 leaves as much below the cornice. A height of 2.4
            // gives shelves at 0.82, 1.2 and 1.58.
            for (var y = 0.82f; y < height - 0.45f; y += 0.38f)
            {
                // The board rises 2 mm above y, so that the books, which stand at y, sink into it
                // and show no slit.
                level.Use(Palette.Walnut).Block(new(0.06f - half, y - 0.03f, -0.32f), new(half - 0.06f, y + 0.002f, 0));
                Books(level, 0.07f - half, half - 0.07f, y, random);
            }

            // One box as deep as the base over the full height, so that nothing gets in between
            // the shelves.
            level.Solid(new(-half, 0, -0.42f), new(half, height, 0), Surface.Wood);
        }

        public void FilingCabinet()
        {
            level
                .Use(Palette.Plain(0x4A5652, 0.45f))
                .SolidBlock(new(-0.24f, 0, -0.6f), new(0.24f, 1.34f, 0), Surface.Metal, 0.012f);
            // Four drawers share 1.26 m, which is 0.315 each; fronts of 0.29 leave a joint of 25
            // mm.
            foreach (var y in Paths.Spread(0.05f, 1.31f, 4))
            {
                using var _ = level.At(0, y, -0.6f);
                level.Field(new Rect(-0.21f, -0.145f, 0.42f, 0.29f), 0.012f, 0.008f);
                level.Use(Palette.Brass).Box(new(0, -0.02f, -0.025f), new(0.13f, 0.018f, 0.025f));
                level.Use(Palette.Paper).Picture(new(0, 0.06f, -0.014f), new(0.09f, 0.04f));
            }
        }

        /// <summary>A stepped marble surround with embers in it.</summary>
        public void Fireplace()
        {
            // The frame is at half the depth, so the surround reaches from the wall to z = -0.34.
            // The outline goes round the outside and back along the opening; as that is open to
            // the floor, it needs no hole.
            using (level.At(0, 0, -0.17f))
                level
                    .Use(Palette.BlackMarble)
                    .Extrude(
                        Outlines.Of(
                            -0.9f,
                            0,
                            -0.9f,
                            1.15f,
                            0.9f,
                            1.15f,
                            0.9f,
                            0,
                            0.48f,
                            0,
                            0.48f,
                            0.68f,
                            0.34f,
                            0.82f,
                            -0.34f,
                            0.82f,
                            -0.48f,
                            0.68f,
                            -0.48f,
                            0
                        ),
                        0.34f,
                        0.015f
                    );
            level.Use(Palette.BlackMarble).Block(new(-1, 0, -0.7f), new(1, 0.03f, 0), 0.008f);
            level.Use(Palette.WhiteMarble).Block(new(-1, 1.15f, -0.42f), new(1, 1.22f, 0), 0.018f);
            // Slightly wider and higher than the opening of 0.96 by 0.82, so that its edges stay
            // hidden behind the marble.
            level.Use(Palette.Brick.Shaded(0.45f)).Picture(new(0, 0.42f, -0.06f), new(1, 0.84f));
            using (level.At(0, 0.88f, -0.34f))
                level.Use(Palette.Brass).Sunrise(0.22f, 9, 0.012f);
            // The solid closes the opening too, so nobody can step into the embers.
            level.Solid(new(-0.95f, 0, -0.4f), new(0.95f, 1.22f, 0), Surface.Marble);

            // Holds to the end of the method, for logs and flames alike, so that they throw no
            // shadows from the light among them.
            using var body = level.Shadowless();
            level.Use(Palette.Rubber).Cylinder(new(-0.3f, 0.1f, -0.3f), new(0.3f, 0.12f, -0.25f), 0.055f, 7);
            level.Cylinder(new(-0.22f, 0.22f, -0.17f), new(0.27f, 0.15f, -0.3f), 0.045f, 7);
            var random = new SeededRandom(4);
            foreach (var x in Paths.Spread(-0.28f, 0.28f, 8))
            {
                using var _ = level.At(x, 0.05f, random.Range(-0.22f, -0.14f), roll: random.Range(-9f, 9f));
                // Flames get lower towards the sides: the outermost, at 0.245, lose 0.17 and are
                // 0.18 to 0.38 high.
                var tall = random.Range(0.35f, 0.55f) - MathF.Abs(x) * 0.7f;
                // The paler colour is for |x| below about 0.14, which is the inner four of the
                // eight.
                level
                    .Use(Palette.Glow(x * x < 0.02f ? 0xFF9A38u : 0xFF6A1Cu, 4))
                    .Lathe(Outlines.Of(0, 0, 0.055f, tall * 0.3f, 0.02f, tall * 0.7f, 0, tall), 5);
            }

            level.Light(new(0, 0.4f, -0.5f), 0xFF9848, 1, range: 5, radius: 0.2f, halo: 0.5f);
        }
    }

    private static void Books(MeshBuilder mesh, float left, float right, float shelf, SeededRandom random)
    {
        // The step comes after a whole work: mostly a slit of 4 mm, at times a gap of 14 cm. As no
        // volume is wider than 0.06, a pass that begins has room for at least one.
        for (var x = left; x < right - 0.06f; x += random.Value() < 0.3f ? 0.14f : 0.004f)
        {
            // Volumes of one work stand together.
            var (binding, width, top) = (
                random.Pick(Bindings),
                random.Range(0.04f, 0.06f),
                shelf + random.Range(0.21f, 0.31f)
            );
            // Stops early where the next volume would pass the right end, so a work may be cut
            // short there.
            for (var volumes = random.Range(2, 7); volumes > 0 && x < right - width; volumes--, x += width)
            {
                mesh.Use(Palette.Plain(binding).Shaded(random.Range(0.8f, 1.1f)))
                    .Block(new(x, shelf, -0.27f), new(x + width - 0.005f, top, -0.05f));
                // The strip lies 2 mm before the spine, as two faces in one plane would flicker.
                mesh.Use(Palette.Plain(0xC0A060))
                    .Picture(new(x + width / 2 - 0.002f, top - 0.06f, -0.272f), new(width - 0.015f, 0.022f));
            }
        }
    }
}
