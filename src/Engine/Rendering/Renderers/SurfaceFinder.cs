/*
 * Casts a short segment against the triangles of drawn rigid meshes and returns the nearest
 * front-facing hit. FindSurface dismisses renderers by cheap tests, takes the segment into each
 * remaining mesh's space and lets a Search narrow Share, the fraction of the way covered. That
 * fraction is the same in local and world space, so it carries over from mesh to mesh and each
 * later one must beat it.
 */
using Engine.Mathematics;
using Engine.Scenes;

namespace Engine.Rendering;

/// <summary>A place on a triangle that is drawn.</summary>
public readonly record struct DrawnPoint(MeshRenderer Renderer, Vector3 Point, Vector3 Normal);

/// <summary>Finds what is drawn where colliders are only rough boxes. Meant for a metre or so at a time.</summary>
public static class SurfaceFinder
{
    /// <summary>The first front of a rigid mesh on the way between two points; decals and effects do not count.</summary>
    public static DrawnPoint? FindSurface(this RenderWorld world, Vector3 from, Vector3 to)
    {
        // Starting at 1 leaves out a triangle that lies exactly at the end point.
        var (reach, nearest) = (Bounds.Empty.Including(from).Including(to), 1f);
        var (middle, radius) = (reach.Center, reach.Size.Length() / 2);
        DrawnPoint? found = null;
        foreach (var renderer in world.Renderers.All)
        {
            // The tests run from cheap to dear; a transform that cannot be inverted, such as one
            // scaled to zero, has no local space to search.
            if (
                renderer is not MeshRenderer { Mesh: { IsDestroyed: false } mesh } rigid
                || IsFar(rigid.Transform, mesh.Bounds, middle, radius)
                || !rigid.Bounds.Intersects(reach)
                || !Matrix4x4.Invert(rigid.Transform.LocalToWorld, out var toLocal)
            )
            {
                continue;
            }

            var search = new Search(mesh, Vector3.Transform(from, toLocal), Vector3.Transform(to, toLocal), nearest);
            // A submesh without a material slot is skipped.
            for (var i = 0; i < Math.Min(mesh.SubMeshCount, rigid.SharedMaterials.Length); i++)
            {
                if (rigid.SharedMaterials[i] is { IsSeeThrough: false } or { Shader: Shaders.Glass })
                {
                    search.TrySubMesh(i);
                }
            }

            if (search.Share < nearest)
            {
                nearest = search.Share;
                // Normals go by the transposed inverse, or uneven scale would tilt them off the
                // surface.
                var normal = Vector3.TransformNormal(search.Normal, Matrix4x4.Transpose(toLocal));
                found = new(rigid, Vector3.Lerp(from, to, nearest), Vector3.Normalize(normal));
            }
        }

        return found;
    }

    /// <summary>Dismisses nearly all of a level, for less than it takes to work out the boxes around them.</summary>
    private static bool IsFar(Transform place, in Bounds mesh, Vector3 middle, float radius)
    {
        // The corner farthest from the mesh's own origin, scaled, gives a sphere around the
        // object's position that holds under any rotation.
        var reach = radius + (Vector3.Max(Vector3.Abs(mesh.Min), Vector3.Abs(mesh.Max)) * place.LossyScale).Length();
        return Vector3.DistanceSquared(place.Position, middle) > reach * reach;
    }

    /// <summary>Through one mesh, in its own space.</summary>
    private struct Search(Mesh mesh, Vector3 from, Vector3 to, float share)
    {
        private readonly Bounds _reach = Bounds.Empty.Including(from).Including(to);

        /// <summary>Of the way, up to the nearest triangle so far.</summary>
        public float Share { get; private set; } = share;
        public Vector3 Normal { get; private set; }

        public void TrySubMesh(int index)
        {
            // A submesh without clusters is tried whole.
            if (index >= mesh.Clusters.Length)
            {
                TryTriangles(mesh.GetSubMesh(index));
                return;
            }

            foreach (var cluster in mesh.Clusters[index])
            {
                if (
                    cluster.Range.Deviation == 0
                    && Bounds.Around(cluster.Center, 2 * cluster.Extents).Intersects(_reach)
                )
                {
                    TryTriangles(new(cluster.FirstIndex, cluster.IndexCount));
                }
            }
        }

        private void TryTriangles(SubMesh run)
        {
            var (points, indices, way) = (mesh.Positions, mesh.Indices, to - from);
            for (var i = run.FirstIndex; i < run.FirstIndex + run.IndexCount; i += 3)
            {
                var corner = points[indices[i]];
                var (first, second) = (points[indices[i + 1]] - corner, points[indices[i + 2]] - corner);
                var (normal, offset) = (Vector3.Cross(first, second), from - corner);
                var (facing, height) = (-Vector3.Dot(way, normal), Vector3.Dot(offset, normal));
                // Both values carry the normal's unscaled length, which cancels in height /
                // facing, so misses cost no division. Going from z = 1 to z = -3 through a unit
                // triangle at z = 0 gives facing 4, height 1 and share 0.25. Backs and parallel
                // triangles have facing <= 0.
                if (facing <= 0 || height < 0 || height >= Share * facing)
                {
                    continue;
                }

                var across = Vector3.Cross(offset, way);
                // These are barycentric weights times facing, hence the comparison with facing and
                // not 1.
                var (u, v) = (Vector3.Dot(second, across), -Vector3.Dot(first, across));
                if (u >= 0 && v >= 0 && u + v <= facing)
                {
                    (Share, Normal) = (height / facing, normal);
                }
            }
        }
    }
}
