using Silk.NET.OpenGL;

namespace Engine.Desktop.Painting;

/// <summary>A layer's copy on the graphics card; row 0 is the top.</summary>
internal sealed class LayerTexture(GL gl) : IDisposable
{
    private (int Width, int Height) _size;

    public uint Name { get; } = gl.GenTexture();

    public unsafe void Upload(Layer layer)
    {
        if (layer.Pixels is not { } pixels || layer.Repainted.Count == 0)
        {
            return;
        }

        gl.BindTexture(GLEnum.Texture2D, Name);
        if (_size != (pixels.Width, pixels.Height))
        {
            _size = (pixels.Width, pixels.Height);
            gl.AllocateTexture(pixels.Width, pixels.Height);
        }

        gl.PixelStore(GLEnum.UnpackAlignment, 4);
        gl.PixelStore(GLEnum.UnpackRowLength, pixels.Width);
        foreach (var part in layer.Repainted)
        {
            var first = (uint*)pixels.GetPixels() + part.Top * pixels.Width + part.Left;
            gl.TexSubImage2D(
                GLEnum.Texture2D,
                0,
                part.Left,
                part.Top,
                (uint)part.Width,
                (uint)part.Height,
                GLEnum.Rgba,
                GLEnum.UnsignedByte,
                first
            );
        }

        gl.PixelStore(GLEnum.UnpackRowLength, 0);
    }

    public void Dispose() => gl.DeleteTexture(Name);
}
