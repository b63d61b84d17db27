using Engine.Mathematics;

namespace Content.Geometry;

/// <summary>Boxes and flat faces.</summary>
internal static class Boxes
{
    extension(MeshBuilder mesh)
    {
        /// <summary>A box: 12 triangles, or 44 with a bevel, across which the normals lean from face to face.</summary>
        public void Box(Vector3 center, Vector3 size, float bevel = 0)
        {
            var half = Vector3.Abs(size) / 2;
            bevel = MathF.Min(bevel, 0.95f * MathF.Min(half.X, MathF.Min(half.Y, half.Z)));

            // Each of the eight corners has a vertex on each of its three faces.
            var vertices = new int[8, 3];
            for (var corner = 0; corner < 8; corner++)
            {
                var sign = new Vector3(corner & 1, (corner >> 1) & 1, corner >> 2) * 2 - Vector3.One;
                for (var axis = 0; axis < 3; axis++)
                {
                    var normal = Vector3.Zero.WithElement(axis, sign[axis]);
                    var point = center + sign * (half - new Vector3(bevel)) + normal * bevel;
                    vertices[corner, axis] = mesh.Vertex(point, normal, Projected(point, normal));
                }
            }

            for (var axis = 0; axis < 3; axis++)
            {
                var (second, third) = ((axis + 1) % 3, (axis + 2) % 3);
                var (along, u, v) = (1 << axis, 1 << second, 1 << third);
                foreach (var side in (int[])[0, along])
                    mesh.Quad(
                        vertices[side, axis],
                        vertices[side | u, axis],
                        vertices[side | u | v, axis],
                        vertices[side | v, axis]
                    );

                foreach (var edge in bevel > 0 ? [0, u, v, u | v] : Array.Empty<int>())
                    mesh.Quad(
                        vertices[edge, second],
                        vertices[edge | along, second],
                        vertices[edge | along, third],
                        vertices[edge, third]
                    );
            }

            for (var corner = 0; bevel > 0 && corner < 8; corner++)
                mesh.Triangle(vertices[corner, 0], vertices[corner, 1], vertices[corner, 2]);
        }

        /// <summary>A box between two opposite corners.</summary>
        public void Block(Vector3 from, Vector3 to, float bevel = 0) => mesh.Box((from + to) / 2, to - from, bevel);

        /// <summary>A bar of rectangular section (width, height) between two points.</summary>
        public void Beam(Vector3 from, Vector3 to, Vector2 section, float bevel = 0)
        {
            using var _ = mesh.At(new Pose((from + to) / 2, Quaternion.LookRotation(to - from)));
            mesh.Box(Vector3.Zero, new Vector3(section, Vector3.Distance(from, to)), bevel);
        }

        /// <summary>A flat convex face, seen from the side that <paramref name="towards"/> points to.</summary>
        public void Face(Vector3 towards, params ReadOnlySpan<Vector3> corners)
        {
            var normal = Vector3.Normalize(Vector3.Cross(corners[1] - corners[0], corners[2] - corners[0]));
            normal *= Vector3.Dot(normal, towards) < 0 ? -1 : 1;
            var first = mesh.VertexCount;
            foreach (var corner in corners)
                mesh.Vertex(corner, normal, Projected(corner, normal));
            for (var i = 2; i < corners.Length; i++)
                mesh.Triangle(first, first + i - 1, first + i);
        }

        /// <summary>An upright rectangle, seen from -z, that shows a whole texture or a part of it once.</summary>
        public void Picture(Vector3 center, Vector2 size, Vector2? from = null, Vector2? to = null)
        {
            var first = mesh.VertexCount;
            foreach (var corner in (Vector2[])[new(0, 0), new(1, 0), new(1, 1), new(0, 1)])
                mesh.Vertex(
                    center + new Vector3((corner - new Vector2(0.5f)) * size, 0),
                    -Vector3.UnitZ,
                    (Vector2.Lerp(from ?? Vector2.Zero, to ?? Vector2.One, corner) - Vector2.UnitY) / mesh.Scale
                );
            mesh.Quad(first, first + 1, first + 2, first + 3);
        }
    }

    /// <summary>Texture coordinates of a point as seen along the axis nearest to its normal.</summary>
    public static Vector2 Projected(Vector3 point, Vector3 normal)
    {
        var lean = Vector3.Abs(normal);
        if (lean.Y >= lean.X && lean.Y >= lean.Z)
            return new Vector2(point.X, point.Z);

        return new Vector2(lean.X > lean.Z ? point.Z * MathF.Sign(normal.X) : point.X * -MathF.Sign(normal.Z), point.Y);
    }
}
