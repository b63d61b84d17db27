using Content.Geometry;
using Engine.Mathematics;

namespace Content.Levels;

/// <summary>Frames, fields and flutes on a face at z = 0 that is seen from -z.</summary>
internal static class Joinery
{
    extension(MeshBuilder mesh)
    {
        /// <summary>A moulded frame around an area; around a doorway it is open below.</summary>
        public void Frame(Rect area, float width, bool closed = true)
        {
            var (min, max) = (area.Min, area.Max);
            Vector3[] path = [new(min, 0), new(min.X, max.Y, 0), new(max, 0), new(max.X, min.Y, 0)];
            // Walked on the wall's face, this way round has the outside on its left.
            Array.Reverse(path);
            mesh.Moulding(Profiles.Casing(width), path, -Vector3.UnitZ, closed);
        }

        /// <summary>A plate with sloping edges and no back: ten triangles.</summary>
        public void Field(Rect area, float rise = 0.018f, float slope = 0.03f)
        {
            Vector3[] foot = Ring(area, 0),
                top = Ring(area.Expanded(-slope), -rise);
            for (var i = 0; i < 4; i++)
                mesh.Face(-Vector3.UnitZ, foot[i], foot[(i + 1) % 4], top[(i + 1) % 4], top[i]);
            mesh.Face(-Vector3.UnitZ, top);
        }

        /// <summary>Fills an area with a row of fields of about this width.</summary>
        public void Fields(Rect area, float width, float margin = 0.07f)
        {
            var count = (int)MathF.Round(area.Width / width);
            for (var i = 0; i < count; i++)
                mesh.Field(
                    new Rect(area.X + i * area.Width / count, area.Y, area.Width / count, area.Height).Expanded(-margin)
                );
        }

        /// <summary>Upright ribs side by side.</summary>
        public void Reeds(Rect area, int count, float rise = 0.03f)
        {
            var half = area.Width / count / 2;
            foreach (var x in Paths.Spread(area.X, area.Max.X, count))
            {
                var section = Outlines.Of(x - half, 0, x - half / 2, -rise, x + half / 2, -rise, x + half, 0);
                mesh.Sheet([Outlines.Lying(section, area.Y), Outlines.Lying(section, area.Max.Y)], crease: 20);
            }
        }

        /// <summary>The bank's emblem: rays over a half sun whose middle is at the origin.</summary>
        public void Sunrise(float radius, int rays = 11, float depth = 0.03f)
        {
            using var _ = mesh.At(0, 0, -depth / 2);
            mesh.Extrude(Outlines.Arc(Vector2.Zero, radius * 0.3f, 0, 180, 10), depth);
            for (var i = 0; i < rays; i++)
            {
                var (angle, spread, reach) = (180 * (i + 0.5f) / rays, 52f / rays, radius * (i % 2 == 0 ? 0.8f : 1));
                mesh.Extrude(
                    [
                        Outlines.Direction(angle) * radius * 0.34f,
                        Outlines.Direction(angle - spread) * reach * 0.9f,
                        Outlines.Direction(angle) * reach,
                        Outlines.Direction(angle + spread) * reach * 0.9f,
                    ],
                    depth
                );
            }
        }
    }

    private static Vector3[] Ring(Rect area, float z) =>
        Outlines.Standing(Outlines.Rectangle(area.X, area.Y, area.Max.X, area.Max.Y), z);
}
