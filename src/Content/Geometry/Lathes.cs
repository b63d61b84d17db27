using Engine.Mathematics;

namespace Content.Geometry;

/// <summary>Whatever is round about the y axis.</summary>
internal static class Lathes
{
    extension(MeshBuilder mesh)
    {
        /// <summary>Turns a profile of (radius, height). Where it runs upwards, the surface faces outwards.</summary>
        public void Lathe(Vector2[] profile, int sides = 16, float crease = 50, bool faceted = false)
        {
            var circle = Outlines.Circle(1, sides);
            var rings = Array.ConvertAll(
                profile,
                point => Array.ConvertAll(circle, way => new Vector3(way.X * point.X, point.Y, way.Y * point.X))
            );
            new PointGrid(rings, wraps: true, flipped: false).AddTo(mesh, faceted ? 0 : 179, crease);
        }

        /// <summary>A closed cylinder between the middles of its ends; a cone's stump if the radii differ.</summary>
        public void Cylinder(
            Vector3 from,
            Vector3 to,
            float radius,
            int sides = 12,
            float bevel = 0,
            float? endRadius = null
        )
        {
            var (length, end) = (Vector3.Distance(from, to), endRadius ?? radius);
            using var _ = mesh.At(new Pose(from, Quaternion.FromTo(Vector3.UnitY, (to - from) / length)));
            Vector2[] side =
                bevel > 0
                    ? [new(radius - bevel, 0), new(radius, bevel), new(end, length - bevel), new(end - bevel, length)]
                    : [new(radius, 0), new(end, length)];
            mesh.Lathe([Vector2.Zero, .. side, new(0, length)], sides);
        }

        public void Sphere(Vector3 center, float radius, int sides = 12) =>
            mesh.Ellipsoid(center, new Vector3(radius), sides);

        public void Ellipsoid(Vector3 center, Vector3 radii, int sides = 12)
        {
            var mean = MathF.Cbrt(radii.X * radii.Y * radii.Z);
            using var _ = mesh.Placed(Matrix4x4.CreateScale(radii / mean) * Matrix4x4.CreateTranslation(center));
            mesh.Lathe(Outlines.Arc(Vector2.Zero, mean, -90, 90, Math.Max(3, sides / 2)), sides, crease: 179);
        }

        /// <summary>A lying hoop; both radii are measured to the middle of its wire.</summary>
        public void Torus(Vector3 center, float radius, float wireRadius, int sides = 20, int wireSides = 6)
        {
            using var _ = mesh.At(center);
            mesh.Lathe(Outlines.Arc(new Vector2(radius, 0), wireRadius, -180, 180, wireSides), sides, crease: 179);
        }
    }
}
