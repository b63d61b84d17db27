/*
 * Builds what fills the openings of a level: casings, windows, door leaves and gates. Each method
 * draws through the level in local coordinates, and a frame opened by At or Scaled lasts until its
 * using scope ends, so the order of those scopes decides where a piece lands. Use picks a paint
 * that stays in force for the following calls until the next Use. Windows run from Window through
 * Glaze to GlazingBars and Pane, with SashRows deciding which rows open. Glaze and the leaves also
 * add solid boxes with a Surface, apart from what is drawn, so both must be changed together.
 */
using Content.Geometry;
using Content.Materials;
using Engine.Mathematics;

namespace Content.Levels;

/// <summary>What fills an opening. Leaves are drawn with their hinge at the origin, reaching along +x.</summary>
internal static class Doors
{
    /// <summary>Of a leaf behind which only a card, a drill or a plan helps.</summary>
    public const uint SteelDoor = 0x8A9298;

    /// <summary>Of a window's rows of panes, those that open: enough for an officer with his helmet on.</summary>
    public static int SashRows(Opening window, int rows) => Math.Clamp((int)(2.3f * rows / window.Height), 1, rows);

    /// <summary>
    /// Rounds down, so that the opening rows together stay within 2.3 in height, but at least one
    /// row opens. With a height of 3 and 4 rows, 2.3 * 4 / 3 is 3.07, so 3 rows of 0.75 open, 2.25
    /// in all. There must be at least one row, as Math.Clamp throws when its lower bound exceeds
    /// its upper one.
    /// </summary>
    extension(LevelBuilder level)
    {
        /// <summary>The reveal of a doorway and a casing on each face of its wall.</summary>
        public void Doorway(Opening opening, Paint paint, float casing = 0.16f)
        {
            level.Reveal(opening, paint);
            // Opened after the reveal, which is drawn from the caller's origin; only the casings
            // are measured up from the sill.
            using var atSill = level.At(opening.Sill);
            foreach (var face in level.Around(2))
            {
                // Frame draws on the side towards -z, so each of the two turns steps half the
                // wall's depth that way to reach its own face.
                using var _ = level.At(0, 0, -opening.Depth / 2);
                level
                    .Use(paint)
                    .Frame(new Rect(-opening.Width / 2, 0, opening.Width, opening.Height), casing, closed: false);
            }
        }

        /// <summary>A frame around a window, on that face of the wall which its axis points out of.</summary>
        public void Casing(Opening window, Paint paint, float width)
        {
            using var atSill = level.At(window.Sill);
            // Goes to the +z face and turns round there, because Frame draws towards -z and would
            // otherwise face into the wall.
            using var _ = level.At(0, 0, window.Depth / 2, yaw: 180);
            level.Use(paint).Frame(new Rect(-window.Width / 2, 0, window.Width, window.Height), width);
        }

        /// <summary>Glass behind glazing bars. Of a <see cref="OpeningKind.Sash"/> only what does not open.</summary>
        public void Window(Opening opening, Paint reveal, int columns, int rows, OpeningKind kind = OpeningKind.Window)
        {
            level.Reveal(opening, reveal);
            using var _ = level.At(opening.Sill);
            // The opening rows are counted from the sill upwards. A window 3 high in 4 rows has
            // rows of 0.75, of which the lower 3 can open; the fixed part then starts at 2.25 and
            // is one row high.
            var (row, sashRows) = (opening.Height / rows, SashRows(opening, rows));
            // A sash leaves its lower rows out here, so whoever draws the moving part should size
            // it by the same SashRows.
            if (kind != OpeningKind.Sash)
                level.Glaze(new(-opening.Width / 2, 0, opening.Width, sashRows * row), columns, sashRows);
            // When all rows open nothing is left above, and a Glaze with no rows would end in a
            // division by zero in GlazingBars.
            if (sashRows < rows)
                level.Glaze(
                    new(-opening.Width / 2, sashRows * row, opening.Width, (rows - sashRows) * row),
                    columns,
                    rows - sashRows
                );
        }

        // Fills an area of the local plane z = 0. The solid box reaches 0.02 to either side of the
        // drawn pane and spans the same area, bars included.
        public void Glaze(Rect area, int columns, int rows)
        {
            level.Use(Palette.Bronze).GlazingBars(area, columns, rows);
            level.Pane(area);
            level.Solid(new(area.Min, -0.02f), new(area.Max, 0.02f), Surface.Glass);
        }

        /// <summary>Panes on a wall at z = 0 with nothing behind them but a sky of this colour, and the moon.</summary>
        public void NightPanes(Rect area, uint sky, int columns, int rows, Paint frame)
        {
            // The layers come forward towards -z: sky at -0.01, then bars and frame around -0.025,
            // so that the sky does not cover them.
            level.Use(Palette.Glow(sky, 1)).Picture(new(area.Center, -0.01f), area.Size);
            using var _ = level.At(0, 0, -0.025f);
            level.Use(Palette.Iron).GlazingBars(area, columns, rows);
            level.Use(frame).Frame(area, 0.1f);
            // Brightness grows with the area up to a cap: panes of 2 by 2 give 5.6, and from 5
            // square units on it stays at 7. The light hangs in front of the panes, still inside
            // the shifted frame, and points down and away from the wall.
            level.Light(
                new(area.Center, -0.3f),
                0x88A8E8,
                MathF.Min(7, 1.4f * area.Width * area.Height),
                range: 8,
                radius: 0.4f,
                towards: new(0, -0.9f, -1),
                cone: 76,
                beam: 3.4f
            );
        }

        // The hinge is at x = 0 and the handle near x = width. The height must exceed 1.12, or
        // nothing remains for the upper panel.
        public void PanelledLeaf(float width, float height)
        {
            level
                .Use(Palette.Walnut)
                .SolidBlock(new(0, 0.01f, -0.025f), new(width, height, 0.025f), Surface.Wood, 0.006f);
            // Mirrors the face through z instead of turning it round, so that handle and lock
            // plate stay at the free edge on both sides; a half turn would bring them to the
            // hinge.
            foreach (var face in (float[])[1, -1])
            {
                using var mirrored = level.Scaled(new Vector3(1, 1, face));
                using var _ = level.At(0, 0, -0.025f);
                level.Use(Palette.Walnut).Fields(new Rect(0.06f, 0.12f, width - 0.12f, 0.8f), 0.5f);
                // Runs from 1.05 to 0.07 below the top: on a leaf 2.1 high that is a panel of
                // 0.98.
                level.Fields(new Rect(0.06f, 1.05f, width - 0.12f, height - 1.12f), 0.5f);
                level.Use(Palette.Brass).Field(new Rect(width - 0.11f, 0.9f, 0.06f, 0.22f), 0.006f, 0.005f);
                // The handle leaves the leaf at lock height, then bends back towards the hinge.
                level.Tube(
                    Paths.Through(width - 0.08f, 1.04f, 0, width - 0.08f, 1.04f, -0.055f, width - 0.21f, 1.04f, -0.06f),
                    0.011f
                );
            }
        }

        /// <summary>Painted flat, with a kicking plate and a sign; of bare steel it has rivets instead.</summary>
        public void FlatLeaf(float width, float height, uint color)
        {
            // The exact colour chooses the variant: a shade even one step away from SteelDoor gets
            // the sign and no rivets.
            var isSteel = color == SteelDoor;
            var paint = Palette.Plain(color, isSteel ? 0.4f : 0.5f);
            level.Use(paint).SolidBlock(new(0, 0.01f, -0.025f), new(width, height, 0.025f), Surface.Wood, 0.006f);
            foreach (var face in (float[])[1, -1])
            {
                using var mirrored = level.Scaled(new Vector3(1, 1, face));
                // A hair further out than the block's face at 0.025, so that what is laid on it
                // does not share its plane.
                using var _ = level.At(0, 0, -0.026f);
                level.Use(Palette.Steel).Field(new Rect(0.04f, 0.04f, width - 0.08f, 0.3f), 0.004f, 0.004f);
                level.Field(new Rect(width - 0.12f, 0.9f, 0.07f, 0.24f), 0.006f, 0.005f);
                level.Tube(
                    Paths.Through(width - 0.08f, 1.04f, 0, width - 0.08f, 1.04f, -0.05f, width - 0.22f, 1.04f, -0.055f),
                    0.012f
                );
                if (isSteel)
                {
                    // Six heights at both edges make 12 rivets on each face.
                    foreach (var y in Paths.Spread(0.4f, height, 6))
                    foreach (var x in (float[])[0.05f, width - 0.05f])
                        level.Use(Palette.DarkSteel).Box(new(x, y, -0.004f), new(0.025f, 0.025f, 0.012f), 0.005f);
                    // Skips the sign; the mirrored and shifted frames are still closed on the way
                    // to the next face.
                    continue;
                }

                using var sign = level.At(width / 2, 1.58f, -0.004f);
                level.Use(Palette.Paper).Picture(default, new(0.36f, 0.12f));
                // Opened inside the sign's frame, so the word sits 0.003 in front of the paper and
                // moves along with it.
                using var word = level.At(0, -0.03f, -0.003f);
                level.Use(Palette.Iron).Text("STAFF", 0.06f, typeface: Typeface.Sans, spacing: 0.2f);
            }
        }

        public void GlazedLeaf(float width, float height)
        {
            // Leaves a rim of 0.11 at the sides and 0.12 at the top, and a taller one at the foot.
            // The same rectangle cuts the hole in the brass and sizes the pane, so the two fit.
            var glass = new Rect(0.11f, 0.35f, width - 0.22f, height - 0.47f);
            level
                .Use(Palette.Brass)
                .Extrude(
                    Outlines.Rectangle(0, 0.01f, width, height),
                    0.06f,
                    0.008f,
                    Outlines.Rectangle(glass.X, glass.Y, glass.Max.X, glass.Max.Y)
                );
            // Push bars across the glass, still in the brass chosen for the rim.
            foreach (var y in (float[])[1.0f, 1.12f, 1.24f])
                level.Box(new(width / 2, y, 0), new(width - 0.1f, 0.03f, 0.11f), 0.01f);
            // A block rather than a declaration, because the pane and the solid below must be
            // placed from the hinge again.
            using (level.At(width / 2, height - 0.8f, 0.01f))
                level.Sunrise(glass.Width / 2, 7, 0.02f);
            level.Pane(glass);
            // The whole leaf counts as glass, its brass rim included.
            level.Solid(new(0, 0, -0.03f), new(width, height, 0.03f), Surface.Glass);
        }

        /// <summary>Steel bars from x = 0 on: a gate's leaf, or a fixed part of a cage.</summary>
        public void Bars(float width, float height)
        {
            level.Use(Palette.Steel);
            // About one bar for every 0.13 of width, rounded down: a leaf 1 wide gets 7. The ends
            // are kept in by 0.03, behind the rim.
            foreach (var x in Paths.Spread(0.03f, width - 0.03f, (int)(width / 0.13f)))
                level.Tube([new(x, 0.05f, 0), new(x, height, 0)], 0.014f, caps: false);
            level
                .Use(Palette.DarkSteel)
                .Extrude(
                    Outlines.Rectangle(0, 0.02f, width, height),
                    0.055f,
                    0.006f,
                    Outlines.Rectangle(0.05f, 0.12f, width - 0.05f, height - 0.06f)
                );
            // Only a tall grille gets a middle rail; on a low one it would come close to the top
            // rim.
            if (height > 1.5f)
                level.Box(new(width / 2, 1.05f, 0), new(width - 0.1f, 0.1f, 0.045f), 0.006f);
            // One box over the full leaf, so the gaps between the bars are as solid as the bars.
            level.Solid(new(0, 0, -0.03f), new(width, height, 0.03f), Surface.Metal);
        }
    }

    /// <summary>
    /// These need no more than a mesh, so they add nothing solid. GlazingBars keeps the paint its
    /// caller chose, while Pane leaves the glass paint selected.
    /// </summary>
    extension(MeshBuilder mesh)
    {
        // Draws one bar more than there are columns or rows, as both edges get one. Neither count
        // may be zero, since the remainder below would throw. The bars are centred on their lines,
        // so the outer ones reach 2 * bar beyond the area.
        public void GlazingBars(Rect area, int columns, int rows, float bar = 0.035f)
        {
            // The remainder is zero only at the two edges, which makes those bars four times as
            // wide: with 3 columns, bars 0 and 3 are 0.14 wide and bars 1 and 2 are 0.035.
            for (var i = 0; i <= columns; i++)
                mesh.Box(
                    new(area.X + area.Width * i / columns, area.Center.Y, 0),
                    new(i % columns == 0 ? bar * 4 : bar, area.Height, bar * 2)
                );
            // Slightly shallower than the uprights, 1.6 against 2 times the bar, so that their
            // front faces do not coincide where they cross.
            for (var i = 0; i <= rows; i++)
                mesh.Box(
                    new(area.Center.X, area.Y + area.Height * i / rows, 0),
                    new(area.Width, i % rows == 0 ? bar * 4 : bar, bar * 1.6f)
                );
        }

        /// <summary>Clear glass, seen from both sides.</summary>
        public void Pane(Rect area)
        {
            var corners = Outlines.Standing(Outlines.Rectangle(area.X, area.Y, area.Max.X, area.Max.Y), 0);
            // One set of corners serves both faces; the opposite normals tell them apart.
            mesh.Use(Palette.Glass).Face(Vector3.UnitZ, corners);
            mesh.Face(-Vector3.UnitZ, corners);
        }
    }
}
