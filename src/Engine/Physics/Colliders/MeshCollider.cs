/*
 * Turns a triangle mesh into scaled corners and a tree of their bounds, kept in the collider's own
 * frame. Prepare sees to both when the collider enters the world, so a mere move rebuilds nothing
 * and GetTriangle only applies the placed pose. GetShape gives the box around the mesh, while the
 * solver gets a cloud of the corners.
 */
using Engine.Content;
using Engine.Mathematics;
using Jitter2.Collision.Shapes;
using Jitter2.LinearMath;

namespace Engine.Physics;

/// <summary>A surface of triangles. As a trigger it is the box around them, on a dynamic body their convex hull.</summary>
public sealed class MeshCollider : Collider
{
    [Serialized]
    internal CollisionMesh? _mesh;

    private (CollisionMesh?, Vector3) _prepared;
    private Vector3[] _corners = [];

    public CollisionMesh? Mesh
    {
        get => _mesh;
        set => Change(ref _mesh, value);
    }

    /// <summary>Over the scaled triangles, as seen from the collider's transform.</summary>
    internal BoundsTree Tree { get; private set; } = null!;

    internal int TriangleCount => _corners.Length / 3;

    internal Shape GetTriangle(int triangle)
    {
        var pose = PlacedPose;
        var corners = _corners.AsSpan(3 * triangle, 3);
        return pose.Rotation.IsIdentity
            ? Shape.Triangle(corners[0], corners[1], corners[2]).MovedBy(pose.Position)
            : Shape.Triangle(
                pose.TransformPoint(corners[0]),
                pose.TransformPoint(corners[1]),
                pose.TransformPoint(corners[2])
            );
    }

    /// <summary>The scaled corners of a triangle, as seen from the collider's transform.</summary>
    internal (Vector3 A, Vector3 B, Vector3 C) GetCorners(int triangle) =>
        (_corners[3 * triangle], _corners[3 * triangle + 1], _corners[3 * triangle + 2]);

    /// <summary>
    /// Triangles that share a corner each hold a copy, so repeats are dropped. The corners are
    /// scaled already, hence the identity offset.
    /// </summary>
    internal override (RigidBodyShape, Pose) CreateSolverShape() =>
        (new PointCloudShape(_corners.Distinct().Select(corner => (JVector)corner).ToArray()), Pose.Identity);

    private protected override Shape GetShape(Pose pose, Vector3 scale)
    {
        var bounds = _mesh?.Bounds ?? default;
        return Shape.Box(pose.TransformPoint(bounds.Center * scale), bounds.Size * scale, pose.Rotation);
    }

    private protected override void Prepare()
    {
        var scale = PlacedScale;
        // Entering the world again, say after a change of layer, reuses corners and tree if mesh
        // and scale are the same.
        if (Tree is not null && _prepared == (_mesh, scale))
        {
            return;
        }

        _prepared = (_mesh, scale);
        _corners = _mesh is null ? [] : Array.ConvertAll(_mesh._indices, index => _mesh._vertices[index] * scale);
        // Reversing the whole array turns the winding of each triangle but also their order, a b c
        // d e f to f e d c b a, so the tree must be built afterwards. Two mirrored axes give a
        // positive product and need no reversal.
        if (scale.X * scale.Y * scale.Z < 0)
        {
            // A mirror turns fronts into backs.
            Array.Reverse(_corners);
        }

        var bounds = new Bounds[TriangleCount];
        for (var triangle = 0; triangle < bounds.Length; triangle++)
        {
            var (a, b, c) = GetCorners(triangle);
            bounds[triangle] = Shape.Triangle(a, b, c).Bounds;
        }

        Tree = new BoundsTree(bounds);
    }
}
