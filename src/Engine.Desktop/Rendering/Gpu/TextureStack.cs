using System.Runtime.InteropServices;
using Engine.Rendering;
using Silk.NET.OpenGL;
using Texture = Engine.Rendering.Texture;

namespace Engine.Desktop;

/// <summary>
/// Tiling textures as the layers of one array, so that one draw call can show many. A small one is repeated until it
/// fills its layer, and is read at a smaller scale: the same texels come out.
/// </summary>
internal sealed class TextureStack : IDisposable
{
    public const int Size = 512;

    private const GLEnum Kind = GLEnum.Texture2DArray;

    /// <summary>Enough for a level: growing reads all layers back from the card.</summary>
    private const int LayersAtATime = 32;

    private readonly GL _gl;
    private readonly GpuTexture _array;
    private readonly Stack<int> _free = [];
    private readonly Color32[] _pixels = new Color32[Size * Size];
    private int _capacity;

    public TextureStack(GL gl)
    {
        (_gl, _array) = (gl, new GpuTexture(gl, Kind, GLEnum.LinearMipmapLinear, repeats: true));
        Layers = new(texture => texture.Version, Upload);
    }

    public uint Handle => _array.Handle;
    public GpuCache<Texture, Layer> Layers { get; }

    public static bool Takes(Texture texture) =>
        texture is { Repeats: true, HasMipmaps: true, Width: > 0, IsDestroyed: false }
        && Size % texture.Width == 0
        && texture.Width == texture.Height;

    public void SetAnisotropy(float anisotropy)
    {
        _array.BindForChange();
        _gl.TexParameter(Kind, GLEnum.TextureMaxAnisotropy, anisotropy);
    }

    /// <summary>Leaves out so many of the largest copies.</summary>
    public void SetLimit(int limit)
    {
        _array.BindForChange();
        _gl.TexParameter(Kind, GLEnum.TextureBaseLevel, limit);
    }

    public void Dispose() => _array.Dispose();

    private static void Halve(Span<Color32> pixels, int side)
    {
        // Every other channel at a time, so that each has the byte above it to carry into.
        const uint Even = 0x00FF00FF;
        const uint Half = 0x00020002;
        var words = MemoryMarshal.Cast<Color32, uint>(pixels);
        var next = 0;
        for (var top = 0; top + side < side * side; top += 2 * side)
        {
            for (var at = top; at < top + side; at += 2)
            {
                var (a, b, c, d) = (words[at], words[at + 1], words[at + side], words[at + side + 1]);
                var even = (a & Even) + (b & Even) + (c & Even) + (d & Even) + Half;
                var odd = (a >> 8 & Even) + (b >> 8 & Even) + (c >> 8 & Even) + (d >> 8 & Even) + Half;
                words[next++] = even >> 2 & Even | (odd >> 2 & Even) << 8;
            }
        }
    }

    private Layer Upload(Texture texture)
    {
        var (width, pixels) = (texture.Width, _pixels);
        for (var start = 0; start < pixels.Length; start += width)
        {
            texture.Pixels.AsSpan(start / Size % width * width, width).CopyTo(pixels.AsSpan(start));
        }

        _array.BindForChange();
        if (_free.Count == 0)
        {
            Grow();
        }

        // The driver would make the smaller copies of all layers anew.
        var layer = new Layer(_free.Pop(), _free);
        for (var (level, side) = (0, Size); side > 0; level++, side /= 2)
        {
            Write(level, layer.Index, count: 1, pixels);
            Halve(pixels, side);
        }

        return layer;
    }

    private unsafe void Grow()
    {
        // All levels are read first: a driver may drop the others when one changes its size.
        var kept = new Color32[int.Log2(Size) + 1][];
        for (var level = 0; level < kept.Length; level++)
        {
            kept[level] = new Color32[(Size * Size >> 2 * level) * _capacity];
            if (_capacity > 0)
            {
                _gl.GetTexImage(Kind, level, GLEnum.Rgba, GLEnum.UnsignedByte, kept[level].AsSpan());
            }
        }

        var depth = (uint)(_capacity + LayersAtATime);
        for (var (level, side) = (0, (uint)Size); side > 0; level++, side /= 2)
        {
            _gl.TexImage3D(
                Kind,
                level,
                (int)GLEnum.Rgba8,
                side,
                side,
                depth,
                0,
                GLEnum.Rgba,
                GLEnum.UnsignedByte,
                null
            );
            Write(level, first: 0, _capacity, kept[level]);
        }

        while (_capacity < depth)
        {
            _free.Push(_capacity++);
        }
    }

    private void Write(int level, int first, int count, ReadOnlySpan<Color32> pixels)
    {
        var side = (uint)(Size >> level);
        _gl.TexSubImage3D(Kind, level, 0, 0, first, side, side, (uint)count, GLEnum.Rgba, GLEnum.UnsignedByte, pixels);
    }

    internal sealed class Layer(int index, Stack<int> free) : IDisposable
    {
        public int Index => index;

        public void Dispose() => free.Push(index);
    }
}
