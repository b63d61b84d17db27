using System.Runtime.InteropServices;
using Silk.NET.OpenGL;

namespace Engine.Desktop;

/// <summary>A buffer for data that lasts one draw call. It is only ever appended to, so the driver never waits for it.</summary>
internal sealed unsafe class StreamBuffer(GL gl, GLEnum kind) : IDisposable
{
    private const int Capacity = 1 << 21;
    private const int Alignment = 256;

    /// <summary>A uniform block is bound at its full size, however little of it is filled; this holds the largest.</summary>
    private const int BlockSize = 1 << 14;

    private readonly uint _handle = gl.GenBuffer();
    private int _end = Capacity;

    /// <summary>Answers at which byte the data stands; the buffer is left bound.</summary>
    public nint Append<T>(ReadOnlySpan<T> data)
        where T : unmanaged
    {
        var bytes = MemoryMarshal.AsBytes(data);
        gl.BindBuffer(kind, _handle);
        if (_end + Math.Max(bytes.Length, BlockSize) > Capacity)
        {
            gl.BufferData(kind, Capacity, null, GLEnum.StreamDraw);
            _end = 0;
        }

        var start = _end;
        _end += (bytes.Length + Alignment - 1) / Alignment * Alignment;
        const MapBufferAccessMask Access =
            MapBufferAccessMask.WriteBit
            | MapBufferAccessMask.UnsynchronizedBit
            | MapBufferAccessMask.InvalidateRangeBit;
        var place = gl.MapBufferRange(kind, start, (nuint)bytes.Length, Access);

        // A lost context maps nothing.
        if (place != null)
        {
            bytes.CopyTo(new Span<byte>(place, bytes.Length));
            gl.UnmapBuffer(kind);
        }

        return start;
    }

    public void Fill<T>(UniformBlock block, ReadOnlySpan<T> data)
        where T : unmanaged => gl.BindBufferRange(kind, (uint)block, _handle, Append(data), BlockSize);

    public void Dispose() => gl.DeleteBuffer(_handle);
}
