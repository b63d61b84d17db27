using Engine.Mathematics;

namespace Content.Geometry;

/// <summary>Sections drawn along paths.</summary>
internal static class Sweeps
{
    extension(MeshBuilder mesh)
    {
        public void Tube(Vector3[] path, float radius, int sides = 6, bool caps = true) =>
            mesh.Tube(path, _ => radius, sides, caps);

        /// <summary>A tube whose radius changes on the way from 0 at its first point to 1 at its last.</summary>
        public void Tube(Vector3[] path, Func<float, float> radius, int sides = 6, bool caps = true) =>
            mesh.Sweep(path, way => Outlines.Circle(radius(way), sides), caps: caps, crease: 125);

        /// <summary>Draws a closed section along a path without twisting it; its y starts out towards <paramref name="up"/>.</summary>
        public void Sweep(
            Vector3[] path,
            Func<float, Vector2[]> section,
            Vector3? up = null,
            bool caps = true,
            float crease = 65
        )
        {
            var rings = new Vector3[path.Length][];
            var top = up ?? Vector3.UnitY;
            for (var i = 0; i < path.Length; i++)
            {
                var here = path[i];
                var ahead = (
                    (path[Math.Min(i + 1, path.Length - 1)] - here).Normalized
                    + (here - path[Math.Max(i - 1, 0)]).Normalized
                ).Normalized;
                top = (
                    top.OnPlane(ahead) is var level && level.Length() > 1e-3f ? level : ahead.AnyPerpendicular
                ).Normalized;
                var right = Vector3.Cross(top, ahead);
                rings[i] = Array.ConvertAll(
                    section(i / (path.Length - 1f)),
                    point => here + right * point.X + top * point.Y
                );
            }

            mesh.Loft(rings, caps, crease);
        }

        /// <summary>
        /// A cornice, skirting or frame with mitred corners. The path lies in a plane; the profile's y runs along
        /// that plane's normal, its x to the right of someone who walks the path standing on the plane.
        /// </summary>
        public void Moulding(Vector2[] profile, Vector3[] path, Vector3 normal, bool closed = false)
        {
            var count = path.Length;
            var rings = new Vector3[closed ? count + 1 : count][];
            for (var i = 0; i < rings.Length; i++)
            {
                var here = path[i % count];
                var before = closed || i > 0 ? (here - path[(i + count - 1) % count]).Normalized : Vector3.Zero;
                var after = closed || i < count - 1 ? (path[(i + 1) % count] - here).Normalized : before;
                var ahead = (before + after).Normalized;
                var mitre = Vector3.Cross(normal, ahead) / MathF.Max(0.3f, Vector3.Dot(ahead, after));
                rings[i] = Array.ConvertAll(profile, point => here + mitre * point.X + normal * point.Y);
            }

            mesh.Loft(rings, caps: !closed, crease: 40);
        }
    }
}
