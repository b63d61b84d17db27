/*
 * Draws a puddle as flat rings of triangles about a middle point, fading to nothing at the edge.
 * Puddle walks Rings from the middle outwards; Corner places the vertices of a ring, which are
 * then joined to those of the ring before. The seed merely shifts the waves of the outline.
 */
using Content.Geometry;
using Content.Materials;
using Engine.Mathematics;

namespace Content.Levels;

/// <summary>Water on floors.</summary>
internal static class Puddles
{
    private const int Sides = 36;

    /// <summary>From the middle to the edge, and how much of the film is left there.</summary>
    private static readonly (float Way, float Opacity)[] Rings = [(0, 1), (0.68f, 1), (0.88f, 0.5f), (1, 0)];

    extension(LevelBuilder level)
    {
        /// <summary>A thin film on a floor at y = 0, whose uneven edge fades away.</summary>
        public void Puddle(Vector3 middle, Vector2 reach, int seed)
        {
            var (film, lag) = (Palette.WetFilm, new SeededRandom(seed).Value());
            using var _ = level.At(middle);
            int[] inner = [];
            foreach (var (way, opacity) in Rings)
            {
                // Set before the corners are made, so that they take this ring's opacity.
                level.Use(film with { Tint = film.Tint with { A = film.Tint.A * opacity } });
                int[] outer = [.. Enumerable.Range(0, Sides).Select(side => Corner((float)side / Sides, way))];
                for (var side = 0; side < inner.Length; side++)
                {
                    // Side 35 joins corner 0, which closes the ring.
                    var next = (side + 1) % Sides;
                    level.Triangle(inner[side], outer[side], outer[next]);
                    level.Triangle(inner[side], outer[next], inner[next]);
                }

                // The ring at the middle found inner empty and drew no triangles; it just leaves
                // its corners here.
                inner = outer;
            }

            int Corner(float round, float way)
            {
                // Whole waves per turn let the outline meet itself. It strays at most 0.25 from 1,
                // so the film may reach 1.25 times as far as asked.
                var edge =
                    1
                    + 0.13f * float.SinPi(2 * (3 * round + lag))
                    + 0.08f * float.SinPi(2 * (7 * round - 3 * lag))
                    + 0.04f * float.SinPi(2 * (13 * round + 5 * lag));
                var point = Outlines.Direction(360 * round) * reach * way * edge;
                return level.Vertex(new(point.X, 0.004f, point.Y), Vector3.UnitY, point);
            }
        }
    }
}
