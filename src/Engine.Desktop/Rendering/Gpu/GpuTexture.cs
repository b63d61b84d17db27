using Engine.Rendering;
using Silk.NET.OpenGL;
using Texture = Engine.Rendering.Texture;

namespace Engine.Desktop;

/// <summary>A texture or a reflection cube on the graphics card.</summary>
internal sealed class GpuTexture : IDisposable
{
    private readonly GL _gl;
    private readonly GLEnum _kind;

    /// <param name="gl">Where it is drawn.</param>
    /// <param name="texture">What to copy.</param>
    /// <param name="anisotropy">How many samples keep it sharp at flat angles.</param>
    /// <param name="limit">How many of its largest copies are left out, if it has as many.</param>
    public GpuTexture(GL gl, Texture texture, float anisotropy, int limit)
        : this(gl, GLEnum.Texture2D, texture.HasMipmaps ? GLEnum.LinearMipmapLinear : GLEnum.Linear, texture.Repeats)
    {
        Upload(GLEnum.Texture2D, 0, texture.Width, texture.Height, texture.Pixels);
        if (!texture.HasMipmaps)
        {
            return;
        }

        gl.GenerateMipmap(GLEnum.Texture2D);
        if (limit > 0)
        {
            var smallest = int.Log2(Math.Max(texture.Width, texture.Height));
            gl.TexParameter(GLEnum.Texture2D, GLEnum.TextureBaseLevel, Math.Min(limit, smallest));
        }

        if (anisotropy > 1)
        {
            gl.TexParameter(GLEnum.Texture2D, GLEnum.TextureMaxAnisotropy, anisotropy);
        }
    }

    public GpuTexture(GL gl, ReflectionCube cube)
        : this(gl, GLEnum.TextureCubeMap, GLEnum.LinearMipmapLinear, repeats: false)
    {
        gl.TexParameter(GLEnum.TextureCubeMap, GLEnum.TextureMaxLevel, cube.Levels.Length - 1);
        for (var level = 0; level < cube.Levels.Length; level++)
        {
            var size = cube.Size >> level;
            for (var face = 0; face < 6; face++)
            {
                Upload(
                    GLEnum.TextureCubeMapPositiveX + face,
                    level,
                    size,
                    size,
                    cube.Levels[level].AsSpan(face * size * size, size * size)
                );
            }
        }
    }

    /// <summary>An empty one, which is left bound for changes.</summary>
    public GpuTexture(GL gl, GLEnum kind, GLEnum filter, bool repeats)
    {
        (_gl, _kind, Handle) = (gl, kind, gl.GenTexture());
        BindForChange();
        gl.TexParameter(kind, GLEnum.TextureMinFilter, (int)filter);
        gl.TexParameter(kind, GLEnum.TextureWrapS, (int)(repeats ? GLEnum.Repeat : GLEnum.ClampToEdge));
        gl.TexParameter(kind, GLEnum.TextureWrapT, (int)(repeats ? GLEnum.Repeat : GLEnum.ClampToEdge));
    }

    public uint Handle { get; }

    /// <summary>To a unit that no shader reads.</summary>
    public void BindForChange()
    {
        _gl.ActiveTexture(GLEnum.Texture15);
        _gl.BindTexture(_kind, Handle);
    }

    public void Dispose() => _gl.DeleteTexture(Handle);

    private void Upload(GLEnum target, int level, int width, int height, ReadOnlySpan<Color32> pixels)
    {
        ArgumentOutOfRangeException.ThrowIfLessThan(pixels.Length, width * height);
        _gl.TexImage2D(
            target,
            level,
            (int)GLEnum.Rgba8,
            (uint)width,
            (uint)height,
            0,
            GLEnum.Rgba,
            GLEnum.UnsignedByte,
            pixels
        );
    }
}
