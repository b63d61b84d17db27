/*
 * Flattens a level into values that hold no scene objects, so that the bake works from them alone.
 * Of picks the colliders and hands each to Add, which turns it into facets by way of AddBox or
 * AddMesh; areas then become zones, and link ends may join the anchors. The measures must be set
 * before the first facet is added, because IsGentle reads the slope limit from them.
 */
using Engine.Content;
using Engine.Mathematics;
using Engine.Physics;
using Engine.Scenes;

namespace Engine.Navigation;

/// <summary>All that a navigation mesh depends on, as plain values.</summary>
internal sealed class BakeInput
{
    [Serialized]
    internal List<Facet> _facets = [];

    /// <summary>
    /// The order counts: a cell stores the index of its zone here plus one, and the mesh keeps its
    /// penalties and tags in the same order.
    /// </summary>
    [Serialized]
    internal List<Zone> _zones = [];

    [Serialized]
    internal List<Vector3> _anchors = [];

    [Serialized]
    internal Measures _measures;

    /// <summary>Reads the enabled, solid colliders without a body, the areas and the links of a level, awake or not.</summary>
    public static BakeInput Of(SceneObject level, NavigationSettings settings)
    {
        var input = new BakeInput
        {
            _measures = new Measures(
                settings.CellSize,
                settings.Radius,
                settings.Height,
                settings.StepHeight,
                settings.MaxSlope,
                settings.MaxNodeSize
            ),
            _anchors = [.. settings.Anchors],
        };
        foreach (var collider in level.GetAllInChildren<Collider>())
        {
            if (
                collider is { Enabled: true, IsTrigger: false }
                && settings.Layers.Contains(collider.SceneObject.Layer)
                && collider.SceneObject.GetInParents<RigidBody>() is null
            )
            {
                input.Add(collider);
            }
        }

        foreach (var area in level.GetAllInChildren<NavigationArea>())
        {
            // A mirroring scale would make the half size negative, and then no cell could lie
            // within it.
            var halfSize = Vector3.Abs(area.Size * area.Transform.LossyScale) / 2;
            input._zones.Add(new Zone(area.Transform.Pose, halfSize, area.Tag, area.Penalty, area.IsBlocked));
        }

        // Link ends join only a list that has anchors already. Added to an empty one, they would
        // make MeshAssembly drop every island that no link touches.
        if (input._anchors.Count > 0)
        {
            input._anchors.AddRange(
                level
                    .GetAllInChildren<NavigationLink>(includeInactive: true)
                    .SelectMany(link => new[] { link.StartPosition, link.EndPosition })
            );
        }

        return input;
    }

    private void Add(Collider collider)
    {
        var transform = collider.Transform;
        switch (collider)
        {
            case BoxCollider box:
                var size = Vector3.Abs(box.Size * transform.LossyScale);
                AddBox(new Pose(transform.TransformPoint(box.Center), transform.Rotation), size / 2, isGround: true);
                break;
            case MeshCollider { Mesh: { } mesh }:
                AddMesh(mesh, transform);
                break;
            // Round shapes count as the box of their bounds, and never as ground of their own.
            case SphereCollider or CapsuleCollider:
                AddBox(new Pose(collider.Bounds.Center), collider.Bounds.Extents, isGround: false);
                break;
        }
    }

    private void AddMesh(CollisionMesh mesh, Transform transform)
    {
        var scale = transform.LossyScale;
        var corners = mesh.Indices.ToArray().Select(index => transform.TransformPoint(mesh.Vertices[index]));
        // A mirroring scale turns the winding round, and the normal with it. Reversing the whole
        // run of corners reverses each triple too: 0 1 2, 3 4 5 becomes 5 4 3, 2 1 0.
        foreach (var triangle in (scale.X * scale.Y * scale.Z < 0 ? corners.Reverse() : corners).Chunk(3))
        {
            var normal = Vector3.Cross(triangle[1] - triangle[0], triangle[2] - triangle[0]).Normalized;
            // A triangle repeats its last corner to fill the four of a facet, and is a mere skin
            // of depth 0.
            _facets.Add(new Facet(triangle[0], triangle[1], triangle[2], triangle[2], 0, IsGentle(normal)));
        }
    }

    private void AddBox(Pose pose, Vector3 halfSize, bool isGround)
    {
        var isUpright = pose.Up.Y > 0.99999f;
        Vector3[] axes = [pose.Up * halfSize.Y, pose.Right * halfSize.X, pose.Forward * halfSize.Z];
        Vector3[] normals = [pose.Up, pose.Right, pose.Forward];

        // An upright box is its lid and all below it, which is quicker, and leaves no ground inside.
        for (var face = 0; face < (isUpright ? 1 : 6); face++)
        {
            // Faces 0 to 2 look along up, right and forward, 3 to 5 the opposite way. Face 4 is
            // thus the left one, spanned by forward and up.
            var side = face < 3 ? 1 : -1;
            var (center, u, v) = (pose.Position + axes[face % 3] * side, axes[(face + 1) % 3], axes[(face + 2) % 3]);
            var depth = isUpright ? 2 * halfSize.Y : 0;
            _facets.Add(
                new Facet(
                    center - u - v,
                    center + u - v,
                    center + u + v,
                    center - u + v,
                    depth,
                    isGround && IsGentle(normals[face % 3] * side)
                )
            );
        }
    }

    /// <summary>
    /// At 45 degrees the normal must rise by at least 0.7071, less a hair for rounding. A triangle
    /// without area has a zero normal and fails that.
    /// </summary>
    private bool IsGentle(Vector3 normal) => normal.Y >= MathF.Cos(float.DegreesToRadians(_measures.MaxSlope)) - 1e-4f;

    internal readonly record struct Measures(
        float Cell,
        float Radius,
        float Height,
        float Step,
        float MaxSlope,
        float MaxNodeSize
    );

    /// <summary>A flat convex face with up to four corners, solid to some depth below it.</summary>
    internal readonly record struct Facet(Vector3 A, Vector3 B, Vector3 C, Vector3 D, float Depth, bool IsGround)
    {
        public Bounds Bounds => new Bounds(A, A).Including(B).Including(C).Including(D);
    }

    internal readonly record struct Zone(Pose Pose, Vector3 HalfSize, int Tag, uint Penalty, bool IsBlocked);
}
