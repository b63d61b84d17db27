/*
 * Draws bundles of banknotes, gold bars and cut stones into whatever mesh is being built, at its
 * current placement. The single pieces are extension methods that open their own placements and
 * close them before returning. The two stack methods hand such a piece to Stack as a delegate, and
 * it moves the mesh to each position before calling it. The two sizes are shared by the drawing,
 * the stacking and the callers that put things on top, so changing one moves them all.
 */
using Content.Geometry;
using Content.Materials;
using Engine.Mathematics;

namespace Content.Props;

/// <summary>Money, gold and gems, standing on the origin.</summary>
internal static class Valuables
{
    /// <summary>
    /// Length along x, height along y and width along z, with the origin in the middle of the
    /// underside.
    /// </summary>
    public static readonly Vector3 BundleSize = new(0.16f, 0.032f, 0.07f);
    public static readonly Vector3 BarSize = new(0.25f, 0.052f, 0.1f);

    extension(MeshBuilder mesh)
    {
        // Five flat pictures, a top and four sides; the underside is left out since a bundle lies
        // on something.
        public void CashBundle()
        {
            var (size, band) = (BundleSize, Palette.Plain(0xE4DCC0));
            // A picture stands upright by itself, and the pitch lays it flat on top. Its front
            // then points up, so the band's -0.001 lifts it off the notes and prevents flicker.
            using (mesh.At(0, size.Y, 0, pitch: 90))
            {
                mesh.Use(Palette.Banknotes).Picture(default, new(size.X, size.Z), new(0, 0.5f), new(1, 1));
                mesh.Use(band).Picture(new(0, 0, -0.001f), new(0.03f, size.Z));
            }

            foreach (var side in mesh.Around(4))
            {
                // Even sides are the long ones, 0.16 wide and 0.035 from the middle; odd ones are
                // 0.07 wide and 0.08 away. The paper band crosses only the long sides, in line
                // with its strip on top.
                var (width, distance) = side % 2 == 0 ? (size.X, size.Z) : (size.Z, size.X);
                mesh.Use(Palette.Banknotes)
                    .Picture(new(0, size.Y / 2, -distance / 2), new(width, size.Y), new(0, 0.1f), new(1, 0.4f));
                if (side % 2 == 0)
                    mesh.Use(band).Picture(new(0, size.Y / 2, -distance / 2 - 0.001f), new(0.03f, size.Y + 0.002f));
            }
        }

        /// <summary>A trough turned over; a showpiece has a stamp on its back.</summary>
        public void GoldBar(bool isShowpiece)
        {
            // The rings go from a foot of 0.25 by 0.1 to 0.222 by 0.072 at the shoulder. The last
            // is only 0.002 wide and closes the back almost to a line, so no caps are needed.
            var (length, height, width) = (BarSize.X, BarSize.Y, BarSize.Z);
            // Rounded normals make a single bar gleam from any side; a whole stack of such would dazzle.
            mesh.Use(isShowpiece ? Palette.Gold : Palette.Gold.Shaded(0.9f))
                .Loft(
                    [Ring(0, 0), Ring(0.014f, height - 0.004f), Ring(width / 2 - 0.001f, height)],
                    caps: false,
                    crease: isShowpiece ? 80 : 20
                );
            if (!isShowpiece)
                return;

            // Lifted by 0.0003 so that the stamp does not coincide with the metal below it.
            using var _ = mesh.At(0, height + 0.0003f, 0, pitch: 90);
            mesh.Use(Palette.Metal(0xB88A38, 0.4f))
                .Flat(Outlines.Rectangle(0.12f, 0.036f), 0, Outlines.Rectangle(0.112f, 0.028f));

            // The inset is taken off both ends, hence twice from length and width; it must stay
            // below half the width.
            Vector3[] Ring(float inset, float y) =>
                Outlines.Lying(Outlines.Rectangle(length - 2 * inset, width - 2 * inset), y);
        }

        // The delegate takes no position: it draws wherever Stack has placed the mesh.
        public void CashStack(int columns, int rows, int layers) =>
            Stack(mesh, BundleSize, columns, rows, layers, mesh.CashBundle);

        public void GoldStack(int columns, int rows, int layers) =>
            Stack(mesh, BarSize, columns, rows, layers, () => mesh.GoldBar(isShowpiece: false));

        /// <summary>A cut stone with its table upwards.</summary>
        public void Gem(Vector3 center, float radius, uint color)
        {
            // Placed first and scaled second, or the centre would be multiplied by the radius too.
            // The outline is for radius 1: at 0.03 the table lies 0.0135 above the centre and the
            // tip 0.021 below.
            using var placed = mesh.At(center);
            using var scaled = mesh.Scaled(radius);
            mesh.Use(Palette.Metal(color, 0.12f) with { Finish = new(0.12f, 0.6f, glow: 0.025f) });
            mesh.Lathe(Outlines.Of(0, -0.7f, 1, 0, 0.6f, 0.45f, 0, 0.45f), 7, crease: 0, faceted: true);
        }
    }

    /// <summary>Piles of uneven height; what is buried on all sides is left out.</summary>
    private static void Stack(MeshBuilder mesh, Vector3 size, int columns, int rows, int layers, Action draw)
    {
        // Seeded from the counts, so equal stacks look equal each time. One more or one fewer draw
        // from it changes all piles that follow.
        var random = new SeededRandom(columns * 31 + layers);
        var pitch = size * 1.06f;
        for (var column = 0; column < columns; column++)
        for (var row = 0; row < rows; row++)
        {
            // Needs at least three columns and three rows; in 3 by 4 these are the two piles at
            // column 1, rows 1 and 2.
            var isInner = column > 0 && column < columns - 1 && row > 0 && row < rows - 1;
            var height = layers - random.Range(0, 2);
            // Buried piles begin two layers below the full height, at layer 3 of 5; Max keeps the
            // start from going below the ground when there is only one layer.
            for (var layer = isInner ? Math.Max(0, layers - 2) : 0; layer < height; layer++)
            {
                // Halving as a float centres even counts too: four rows stand at -1.5, -0.5, 0.5
                // and 1.5 pitches. Only the sideways pitch has a gap; layers rest directly on each
                // other.
                using var _ = mesh.At(
                    (column - (columns - 1) / 2f) * pitch.X + random.Range(-0.004f, 0.004f),
                    layer * size.Y,
                    (row - (rows - 1) / 2f) * pitch.Z,
                    yaw: random.Range(-2.5f, 2.5f)
                );
                draw();
            }
        }
    }
}
