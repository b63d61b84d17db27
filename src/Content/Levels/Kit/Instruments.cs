/*
 * Draws a guitar, a trumpet and a gramophone as extension methods on a MeshBuilder, in the frame
 * the caller has set. The first two hang down from the origin and move themselves a little off the
 * wall, while the gramophone stands on the origin and rises from it. Paint stays from one Use to
 * the next, so several shapes take theirs from a line further up.
 */
using Content.Geometry;
using Content.Materials;

namespace Content.Levels;

/// <summary>Musical instruments. All but the gramophone hang from the origin before a wall at z = 0.</summary>
internal static class Instruments
{
    extension(MeshBuilder mesh)
    {
        /// <summary>A metre long; smaller and darker it passes for a fiddle, larger for a cello.</summary>
        public void Guitar(uint varnish)
        {
            var half = Outlines.Of(0.1f, -1.02f, 0.21f, -0.94f, 0.2f, -0.8f, 0.1f, -0.7f, 0.16f, -0.6f, 0.11f, -0.5f);
            // The right edge runs upwards, and its mirror image must be reversed to run down
            // again, or the outline would cross itself.
            Vector2[] body = [.. half, .. half.Reverse().Select(point => point with { X = -point.X })];
            using var _ = mesh.At(0, 0, -0.06f);
            mesh.Use((Palette.Oak with { Finish = Palette.Parquet.Finish }).Tinted(varnish))
                .Extrude(Outlines.Rounded(body, 0.05f, 2), 0.09f, 0.008f);
            // The layers step forward from here: the hole is at -0.047, the neck's front at
            // -0.054, the bridge's at -0.056 and the strings at -0.058. Move one and the others
            // may cover it.
            mesh.Use(Palette.Rubber).Flat(Outlines.Moved(Outlines.Circle(0.045f, 10), 0, -0.67f), -0.047f);
            mesh.Box(new(0, -0.86f, -0.05f), new(0.14f, 0.025f, 0.012f));
            mesh.Use(Palette.Walnut.Shaded(0.55f)).Box(new(0, -0.37f, -0.04f), new(0.05f, 0.5f, 0.028f));
            mesh.Use(Palette.Walnut).Box(new(0, -0.06f, -0.03f), new(0.075f, 0.15f, 0.022f));
            // The strings run from the bridge at -0.86 up to -0.08, which is on the head.
            foreach (var x in Paths.Spread(-0.022f, 0.022f, 3))
                mesh.Use(Palette.Paper).Picture(new(x, -0.47f, -0.058f), new(0.003f, 0.78f));
            foreach (var y in Paths.Spread(-0.12f, 0, 3))
                mesh.Use(Palette.Brass).Box(new(0, y, -0.03f), new(0.115f, 0.014f, 0.01f));
        }

        // The bell opens downwards, its throat closed 0.08 inside the rim. The pipe takes over
        // where the bell's thin end stops, at -0.1, loops down and comes back up at z = -0.03, so
        // that it passes before the bell instead of through it. Everything is in the one brass.
        public void Trumpet()
        {
            using var _ = mesh.At(0, 0, -0.09f);
            mesh.Use(Palette.Brass)
                .Lathe(Outlines.Of(0, -0.52f, 0.085f, -0.6f, 0.035f, -0.53f, 0.016f, -0.42f, 0.011f, -0.1f), 10);
            mesh.Tube(
                Paths.Smooth(
                    Paths.Through(
                        0,
                        -0.1f,
                        0,
                        0.04f,
                        -0.06f,
                        0,
                        0.08f,
                        -0.12f,
                        0,
                        0.08f,
                        -0.38f,
                        0,
                        0.05f,
                        -0.43f,
                        -0.02f,
                        0.02f,
                        -0.38f,
                        -0.03f,
                        0.02f,
                        0.03f,
                        -0.03f
                    ),
                    2
                ),
                0.01f,
                5
            );
            foreach (var y in Paths.Spread(-0.3f, -0.19f, 3))
                mesh.Cylinder(new(-0.05f, y, -0.015f), new(0.1f, y, -0.015f), 0.012f, 5);
        }

        // The horn starts inside the end of the arm, so the joint is hidden; moving either means
        // moving both. Its pitch of -58 tips the mouth up and towards -z, and its outline turns
        // back at the rim to give the mouth an inside.
        public void Gramophone()
        {
            mesh.Use(Palette.Walnut).Box(new(0, 0.07f, 0), new(0.36f, 0.14f, 0.36f), 0.012f);
            mesh.Use(Palette.Plain(0x101012, 0.2f)).Cylinder(new(0, 0.14f, 0), new(0, 0.155f, 0), 0.15f, 14);
            mesh.Use(Palette.Brass)
                .Tube(Paths.Smooth(Paths.Through(0, 0.14f, 0.16f, 0, 0.28f, 0.19f, 0, 0.38f, 0.13f), 2), 0.02f);
            using var _ = mesh.At(0, 0.37f, 0.14f, pitch: -58);
            mesh.Lathe(
                Outlines.Of(0.02f, 0, 0.05f, 0.16f, 0.11f, 0.28f, 0.24f, 0.37f, 0.1f, 0.29f, 0, 0.12f),
                10,
                faceted: true
            );
        }
    }
}
