/*
 * Puts a mesh's vertex data on the card and describes it to the surface shader. A mesh that the
 * PartStore accepts shares the store's buffers and layout; any other gets its own vertex array,
 * with one buffer for the indices and one for each vertex array it has. Feed uploads an array and
 * ties its fields to shader inputs through Point. Inputs that a mesh lacks are left unfed and read
 * the constants from SetDefaults, which therefore have to be set in the context before drawing.
 */
using System.Runtime.InteropServices;
using Engine.Rendering;
using Silk.NET.OpenGL;

namespace Engine.Desktop;

/// <summary>The inputs of the surface shader, by their locations.</summary>
internal enum VertexInput : uint
{
    Position,
    Normal,
    Uv,
    Color,
    Finish,
    LightUv,
    Light,
    LightDirection,
    Bones,
    Weights,
    Slot,
}

/// <summary>A mesh on the graphics card.</summary>
internal sealed unsafe class GpuMesh : IDisposable
{
    private readonly GL _gl;
    /// <summary>
    /// Set only if the mesh lives in the store; it then decides how Dispose frees it.
    /// </summary>
    private readonly PartStore? _store;
    private readonly PartPlace _place;
    private readonly List<uint> _buffers = [];

    /// <param name="gl">Of the context.</param>
    /// <param name="mesh">What is copied.</param>
    /// <param name="store">Takes it in if it follows a skeleton.</param>
    public GpuMesh(GL gl, Mesh mesh, PartStore? store = null)
    {
        _gl = gl;
        if (store?.TryAdd(mesh) is { } place)
        {
            (_store, _place, Layout) = (store, place, store.Layout);
            return;
        }

        Layout = gl.GenVertexArray();
        // The vertex array records the index buffer and the attribute pointers set while it is
        // bound, so this has to precede the uploads.
        gl.BindVertexArray(Layout);
        var slots = new MaterialSlots(mesh);
        Upload(GLEnum.ElementArrayBuffer, slots.Indices, []);
        Feed<byte>((slots.Slots, []), (VertexInput.Slot, 1, GLEnum.UnsignedByte, 0));
        Feed(Whole(mesh.Positions), (VertexInput.Position, 3, GLEnum.Float, 0));
        Feed(Whole(mesh.Normals), (VertexInput.Normal, 3, GLEnum.Float, 0));
        Feed(Whole(mesh.Uvs), (VertexInput.Uv, 2, GLEnum.Float, 0));
        Feed(Whole(mesh.Colors), (VertexInput.Color, 4, GLEnum.UnsignedByte, 0));
        Feed(Whole(mesh.Finishes), (VertexInput.Finish, 4, GLEnum.UnsignedByte, 0));
        // The offsets follow the fields in memory: four bone numbers of one byte each, then the
        // weights from byte 4 on.
        Feed(
            Whole(mesh.BoneWeights),
            (VertexInput.Bones, 4, GLEnum.UnsignedByte, 0),
            (VertexInput.Weights, 4, GLEnum.Float, 4)
        );
        Feed(
            Whole(mesh.BakedLight),
            (VertexInput.LightUv, 2, GLEnum.UnsignedShort, 0),
            (VertexInput.Light, 4, GLEnum.UnsignedByte, 4),
            (VertexInput.LightDirection, 4, GLEnum.UnsignedByte, 8)
        );

        (T[], T[]) Whole<T>(T[] values) =>
            values.Length == mesh.Positions.Length ? (values, slots.TwinsOf(values)) : ([], []);
    }

    public uint Layout { get; }

    /// <summary>Where it begins in the buffers of its layout.</summary>
    public int FirstIndex => _place.Indices.Start.Value;
    public int FirstVertex => _place.Vertices.Start.Value;

    /// <summary>Sets what the shader reads for the arrays that a mesh does not have.</summary>
    public static void SetDefaults(GL gl)
    {
        // These are values of the context, not of one vertex array, so they serve each mesh whose
        // layout leaves the input off.
        gl.VertexAttrib3((uint)VertexInput.Normal, 0f, 1f, 0f);
        gl.VertexAttrib1((uint)VertexInput.Slot, 0f);
        gl.VertexAttrib2((uint)VertexInput.Uv, 0f, 0f);
        gl.VertexAttrib4((uint)VertexInput.Color, 1f, 1f, 1f, 1f);
        gl.VertexAttrib4((uint)VertexInput.Finish, 1f, 1f, 1f, 1f);
    }

    /// <summary>
    /// Reads from the buffer now bound as ArrayBuffer and writes to the bound vertex array, so both
    /// have to be bound first.
    /// </summary>
    public static void Point(GL gl, VertexInput input, int size, GLEnum type, int stride, nint offset)
    {
        gl.EnableVertexAttribArray((uint)input);
        gl.VertexAttribPointer(
            (uint)input,
            size,
            type,
            normalized: type != GLEnum.Float && input is not (VertexInput.Bones or VertexInput.Slot),
            (uint)stride,
            (void*)offset
        );
    }

    public void Dispose()
    {
        // In the store, the layout and buffers belong to other meshes too, so only this mesh's
        // place is given back.
        if (_store is not null)
        {
            _store.Remove(_place);
            return;
        }

        _gl.DeleteVertexArray(Layout);
        _gl.DeleteBuffers(CollectionsMarshal.AsSpan(_buffers));
    }

    private void Upload<T>(GLEnum kind, T[] data, T[] twins)
        where T : unmanaged
    {
        _buffers.Add(_gl.GenBuffer());
        _gl.BindBuffer(kind, _buffers[^1]);
        // Reserves room for both arrays, then fills it in two steps. With 100 vertices of 12 bytes
        // and 8 twins it takes 1296 bytes, and the twins begin at byte 1200, so the first of them
        // is vertex 100.
        _gl.BufferData(kind, (nuint)((data.Length + twins.Length) * sizeof(T)), null, GLEnum.StaticDraw);
        _gl.BufferSubData<T>(kind, 0, data);
        _gl.BufferSubData<T>(kind, data.Length * sizeof(T), twins);
    }

    private void Feed<T>(
        (T[] Values, T[] Twins) data,
        params ReadOnlySpan<(VertexInput Input, int Size, GLEnum Type, int Offset)> fields
    )
        where T : unmanaged
    {
        // Arrays that are absent, or that do not match the positions in length, arrive empty.
        // Leaving before Point keeps the input switched off, so the shader reads its constant.
        if (data.Values.Length == 0)
        {
            return;
        }

        Upload(GLEnum.ArrayBuffer, data.Values, data.Twins);
        foreach (var (input, size, type, offset) in fields)
        {
            Point(_gl, input, size, type, sizeof(T), offset);
        }
    }
}
