/*
 * Packs skinned meshes into one vertex buffer and one index buffer behind a single vertex array.
 * TryAdd reserves a range on each of two shelves, interleaves the mesh's arrays and writes them
 * there; the place it returns goes back through Remove. The buffers are made for the first mesh
 * that fits, at full size, and don't grow.
 */
using Engine.Rendering;
using Silk.NET.OpenGL;

namespace Engine.Desktop;

/// <summary>Where a mesh lies in the common buffers.</summary>
internal readonly record struct PartPlace(Range Vertices, Range Indices);

/// <summary>
/// Keeps meshes that follow skeletons in common buffers, so that all parts of a figure are drawn in one call. They take
/// long to make, and so wait for the first figure.
/// </summary>
internal sealed unsafe class PartStore(GL gl) : IDisposable
{
    private const int MostVertices = 400_000;
    private const int MostIndices = 1_200_000;

    private readonly Shelf _vertices = new(MostVertices);
    private readonly Shelf _indices = new(MostIndices);
    private uint _vertexBuffer;
    private uint _indexBuffer;

    /// <summary>Of all meshes that it has taken.</summary>
    public uint Layout { get; private set; }

    /// <summary>Null for a mesh of another kind, or if there is no room left.</summary>
    public PartPlace? TryAdd(Mesh mesh)
    {
        var count = mesh.Positions.Length;
        // The shelf is asked last, so that a mesh which fails the other checks reserves nothing.
        // Normals, colours, finishes and bone weights need one entry for each position; uvs may be
        // missing and are then zero.
        if (
            (mesh.SubMeshCount, mesh.Normals.Length, mesh.Colors.Length) != (1, count, count)
            || (mesh.Finishes.Length, mesh.BoneWeights.Length) != (count, count)
            || _vertices.TryTake(count) is not { } vertices
        )
        {
            return null;
        }

        if (_indices.TryTake(mesh.Indices.Length) is not { } indices)
        {
            // No place is returned, so nobody else could give these vertices back.
            _vertices.GiveBack(vertices);
            return null;
        }

        var data = new Vertex[count];
        for (var i = 0; i < count; i++)
        {
            data[i] = new Vertex(
                mesh.Positions[i],
                mesh.Normals[i],
                mesh.Uvs.Length == count ? mesh.Uvs[i] : default,
                mesh.Colors[i],
                mesh.Finishes[i],
                mesh.BoneWeights[i]
            );
        }

        // OpenGL never hands out the name 0, so it stands for buffers not yet made.
        if (Layout == 0)
        {
            MakeBuffers();
        }

        // Binding the vertex array brings back its index buffer, but not the array buffer, which
        // needs its own call.
        gl.BindVertexArray(Layout);
        gl.BindBuffer(GLEnum.ArrayBuffer, _vertexBuffer);
        gl.BufferSubData<Vertex>(GLEnum.ArrayBuffer, vertices.Start.Value * sizeof(Vertex), data);
        // Indices still count from the mesh's own first vertex, so a draw has to add the start of
        // the vertex range.
        gl.BufferSubData<int>(GLEnum.ElementArrayBuffer, indices.Start.Value * sizeof(int), mesh.Indices);
        return new PartPlace(vertices, indices);
    }

    /// <summary>
    /// Only marks the room as free. Giving a place back twice would list it twice, and two meshes
    /// could then overwrite each other.
    /// </summary>
    public void Remove(PartPlace place)
    {
        _vertices.GiveBack(place.Vertices);
        _indices.GiveBack(place.Indices);
    }

    public void Dispose()
    {
        // Names that are still 0 are ignored by OpenGL.
        gl.DeleteVertexArray(Layout);
        gl.DeleteBuffer(_vertexBuffer);
        gl.DeleteBuffer(_indexBuffer);
    }

    private void MakeBuffers()
    {
        (Layout, _vertexBuffer, _indexBuffer) = (gl.GenVertexArray(), gl.GenBuffer(), gl.GenBuffer());
        // Has to come before the index buffer is bound, because the vertex array records that
        // binding.
        gl.BindVertexArray(Layout);
        gl.BindBuffer(GLEnum.ElementArrayBuffer, _indexBuffer);
        gl.BufferData(GLEnum.ElementArrayBuffer, MostIndices * sizeof(int), null, GLEnum.DynamicDraw);
        gl.BindBuffer(GLEnum.ArrayBuffer, _vertexBuffer);
        gl.BufferData(GLEnum.ArrayBuffer, (nuint)(MostVertices * sizeof(Vertex)), null, GLEnum.DynamicDraw);
        // Grows by each field's size, so the calls have to keep the order of the fields in Vertex:
        // position at 0, normal at 12, uv at 24, colour at 32.
        var offset = 0;
        Point(VertexInput.Position, 3, GLEnum.Float, sizeof(Vector3));
        Point(VertexInput.Normal, 3, GLEnum.Float, sizeof(Vector3));
        Point(VertexInput.Uv, 2, GLEnum.Float, sizeof(Vector2));
        Point(VertexInput.Color, 4, GLEnum.UnsignedByte, sizeof(Color32));
        Point(VertexInput.Finish, 4, GLEnum.UnsignedByte, sizeof(VertexFinish));
        Point(VertexInput.Bones, 4, GLEnum.UnsignedByte, sizeof(int));
        Point(VertexInput.Weights, 4, GLEnum.Float, sizeof(Vector4));

        void Point(VertexInput input, int count, GLEnum type, int size)
        {
            GpuMesh.Point(gl, input, count, type, sizeof(Vertex), offset);
            offset += size;
        }
    }

    private readonly record struct Vertex(
        Vector3 Position,
        Vector3 Normal,
        Vector2 Uv,
        Color32 Color,
        VertexFinish Finish,
        BoneWeights Bones
    );
}
