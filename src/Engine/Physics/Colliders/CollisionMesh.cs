/*
 * Holds the vertices and triangle indices that mesh colliders read, and works out the box around
 * them on first request.
 */
using Engine.Content;
using Engine.Mathematics;

namespace Engine.Physics;

/// <summary>Triangles for a <see cref="MeshCollider"/>: three indices each, clockwise as seen from the front.</summary>
public sealed class CollisionMesh : DataAsset
{
    [Serialized]
    internal Vector3[] _vertices = [];

    [Serialized]
    internal int[] _indices = [];

    private Bounds? _bounds;

    public CollisionMesh() { }

    public CollisionMesh(Vector3[] vertices, int[] indices) => (_vertices, _indices) = (vertices, indices);

    public ReadOnlySpan<Vector3> Vertices => _vertices;
    public ReadOnlySpan<int> Indices => _indices;

    /// <summary>
    /// Kept once worked out, so later changes to the vertices do not show. Without vertices it is
    /// the default box, not the empty one.
    /// </summary>
    public Bounds Bounds =>
        _bounds ??=
            _vertices.Length == 0
                ? default
                : _vertices.Aggregate(Bounds.Empty, static (bounds, vertex) => bounds.Including(vertex));
}
