/*
 * Wraps a framebuffer and the images attached to it, as described by a TargetShape. The
 * constructor chooses between a depth texture for shadows, a multisampled colour buffer and a
 * readable colour texture, and adds a depth buffer if asked. Bind or BindCleared directs drawing
 * here, and CopyTo carries the result of a multisampled target into one that can be read. An
 * unsupported shape does not throw, so IsComplete tells whether the target can be used.
 */
using Silk.NET.OpenGL;

namespace Engine.Desktop;

/// <summary>What a target holds. Without a colour format it is a shadow map.</summary>
internal readonly record struct TargetShape(
    int Width,
    int Height,
    GLEnum Format,
    bool HasDepth = false,
    int Samples = 0
)
{
    /// <summary>
    /// The size of one pixel in texture coordinates, for shaders that step from one to the next.
    /// </summary>
    public Vector2 Pixel => new(1f / Width, 1f / Height);

    /// <summary>Colour alone, at a part of the size.</summary>
    public TargetShape Reduced(int divisor) => new(Math.Max(1, Width / divisor), Math.Max(1, Height / divisor), Format);
}

/// <summary>Something to draw into and, unless it has several samples for each pixel, to read from.</summary>
internal sealed unsafe class GpuTarget : IDisposable
{
    private readonly GL _gl;
    /// <summary>
    /// Null for a target with several samples, whose colour lies in a renderbuffer; Texture is then
    /// 0.
    /// </summary>
    private readonly GpuTexture? _texture;
    private readonly List<uint> _renderbuffers = [];

    public GpuTarget(GL gl, TargetShape shape)
    {
        (_gl, Shape, Framebuffer) = (gl, shape, gl.GenFramebuffer());
        gl.BindFramebuffer(GLEnum.Framebuffer, Framebuffer);
        // A shadow map's depth is its texture, so HasDepth has to stay false: a renderbuffer would
        // take the texture's place.
        if (shape.Format == GLEnum.None)
        {
            _texture = AttachTexture(GLEnum.DepthAttachment, GLEnum.DepthComponent24, GLEnum.DepthComponent);
            // Works on the texture that AttachTexture has just left bound. A shadow sampler then
            // gets the outcome of a depth comparison instead of the depth.
            gl.TexParameter(GLEnum.Texture2D, GLEnum.TextureCompareMode, (int)GLEnum.CompareRefToTexture);
            // With no colour attached, OpenGL 3.3 calls the framebuffer incomplete unless drawing
            // and reading of colour are both turned off.
            gl.DrawBuffer(GLEnum.None);
            gl.ReadBuffer(GLEnum.None);
        }
        else if (shape.Samples > 0)
        {
            AttachRenderbuffer(GLEnum.ColorAttachment0, shape.Format);
        }
        else
        {
            _texture = AttachTexture(GLEnum.ColorAttachment0, shape.Format, GLEnum.Rgba);
        }

        if (shape.HasDepth)
        {
            AttachRenderbuffer(GLEnum.DepthAttachment, GLEnum.DepthComponent24);
        }

        IsComplete = gl.CheckFramebufferStatus(GLEnum.Framebuffer) == GLEnum.FramebufferComplete;
    }

    public TargetShape Shape { get; }
    public uint Framebuffer { get; }
    public uint Texture => _texture?.Handle ?? 0;

    /// <summary>Whether the driver can draw into this shape.</summary>
    public bool IsComplete { get; }

    public void Bind()
    {
        _gl.BindFramebuffer(GLEnum.Framebuffer, Framebuffer);
        // The viewport does not follow the framebuffer by itself; left alone, it would keep the
        // size of the target before.
        _gl.Viewport(0, 0, (uint)Shape.Width, (uint)Shape.Height);
    }

    public void BindCleared(Vector4 color)
    {
        Bind();
        // Clearing obeys the depth mask, so it has to be on; it stays on afterwards.
        _gl.DepthMask(true);
        _gl.ClearColor(color.X, color.Y, color.Z, color.W);
        _gl.Clear(ClearBufferMask.ColorBufferBit | ClearBufferMask.DepthBufferBit);
    }

    /// <summary>To one of the same size, merging the samples of each pixel.</summary>
    public void CopyTo(GpuTarget other, ClearBufferMask what)
    {
        _gl.BindFramebuffer(GLEnum.ReadFramebuffer, Framebuffer);
        _gl.BindFramebuffer(GLEnum.DrawFramebuffer, other.Framebuffer);
        // Depth can be copied only with nearest filtering, and merging samples needs equal
        // rectangles, hence one size for both. Reading and drawing stay bound to two different
        // framebuffers, so Bind a target before drawing on.
        _gl.BlitFramebuffer(0, 0, Shape.Width, Shape.Height, 0, 0, Shape.Width, Shape.Height, what, GLEnum.Nearest);
    }

    public void Dispose()
    {
        _gl.DeleteFramebuffer(Framebuffer);
        _renderbuffers.ForEach(_gl.DeleteRenderbuffer);
        _texture?.Dispose();
    }

    private GpuTexture AttachTexture(GLEnum attachment, GLEnum format, GLEnum channels)
    {
        var texture = new GpuTexture(_gl, GLEnum.Texture2D, GLEnum.Linear, repeats: false);
        // The null data only reserves memory: the contents are undefined until the target is
        // cleared or drawn over. There is a single level, so the filter must not ask for mipmaps.
        _gl.TexImage2D(
            GLEnum.Texture2D,
            0,
            (int)format,
            (uint)Shape.Width,
            (uint)Shape.Height,
            0,
            channels,
            GLEnum.UnsignedByte,
            null
        );
        _gl.FramebufferTexture2D(GLEnum.Framebuffer, attachment, GLEnum.Texture2D, texture.Handle, 0);
        return texture;
    }

    private void AttachRenderbuffer(GLEnum attachment, GLEnum format)
    {
        _renderbuffers.Add(_gl.GenRenderbuffer());
        _gl.BindRenderbuffer(GLEnum.Renderbuffer, _renderbuffers[^1]);
        // Colour and depth both take their sample count from Shape, as a framebuffer is incomplete
        // if they differ. A count of 0 gives ordinary storage, so single-sampled targets come
        // through here for their depth too.
        _gl.RenderbufferStorageMultisample(
            GLEnum.Renderbuffer,
            (uint)Shape.Samples,
            format,
            (uint)Shape.Width,
            (uint)Shape.Height
        );
        _gl.FramebufferRenderbuffer(GLEnum.Framebuffer, attachment, GLEnum.Renderbuffer, _renderbuffers[^1]);
    }
}
