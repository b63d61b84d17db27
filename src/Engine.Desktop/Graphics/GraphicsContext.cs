using Engine.Device;
using Engine.Rendering;
using SDL;
using Silk.NET.OpenGL;
using static SDL.SDL3;

namespace Engine.Desktop;

/// <summary>An OpenGL 3.3 context, and the picture that its drawers fill. Row 0 is the bottom, as OpenGL has it.</summary>
public sealed unsafe class GraphicsContext : IDisposable
{
    private const GLEnum DedicatedKilobytes = (GLEnum)0x9047;

    private readonly SDL_GLContextState* _handle;
    private readonly delegate* unmanaged<uint> _getResetStatus;
    private readonly Dictionary<Type, object> _shared = [];
    private readonly uint _depthAndStencil;

    private GraphicsContext(SDL_GLContextState* handle)
    {
        _handle = handle;
        Gl = GL.GetApi(GetProcAddress);
        if (SDL_GL_ExtensionSupported("GL_ARB_robustness"))
        {
            _getResetStatus = (delegate* unmanaged<uint>)GetProcAddress("glGetGraphicsResetStatusARB");
        }

        (Framebuffer, ColorTexture, _depthAndStencil) = (Gl.GenFramebuffer(), Gl.GenTexture(), Gl.GenRenderbuffer());
    }

    public GL Gl { get; }

    /// <summary>Pixels; may change between frames.</summary>
    public int Width { get; private set; }

    /// <inheritdoc cref="Width"/>
    public int Height { get; private set; }

    /// <summary>What the player sees: RGBA8 as it goes to the display, 24 bits of depth, 8 of stencil, one sample.</summary>
    public uint Framebuffer { get; }

    /// <summary>The colours of <see cref="Framebuffer"/>.</summary>
    public uint ColorTexture { get; }

    /// <summary>The driver has thrown everything away; calls do nothing any more.</summary>
    public bool IsLost { get; internal set; }

    /// <summary>Finds a function of OpenGL. Those of EGL are withheld: the offscreen driver's do not work for others.</summary>
    public nint GetProcAddress(string name) =>
        name.StartsWith("egl", StringComparison.Ordinal) ? 0 : SDL_GL_GetProcAddress(name);

    /// <summary>The one <typeparamref name="T"/> that this context's drawers have in common, disposed after them.</summary>
    public T Shared<T>(Func<GraphicsContext, T> create)
        where T : class => (T)(_shared.GetValueOrDefault(typeof(T)) ?? (_shared[typeof(T)] = create(this)));

    public void Dispose()
    {
        foreach (var shared in _shared.Values.OfType<IDisposable>().Reverse())
        {
            shared.Dispose();
        }

        Gl.Dispose();
        SDL_GL_DestroyContext(_handle);
    }

    /// <summary>Null if the driver refuses; SDL then knows why.</summary>
    internal static GraphicsContext? TryCreate(SDL_Window* window)
    {
        // A context that reports resets is preferred, but older drivers have none.
        foreach (var reportsResets in (ReadOnlySpan<int>)[1, 0])
        {
            SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_RESET_NOTIFICATION, reportsResets);
            var handle = SDL_GL_CreateContext(window);
            if (handle != null)
            {
                return new GraphicsContext(handle);
            }
        }

        return null;
    }

    internal void Describe(DeviceInfo device)
    {
        device.GraphicsVendor = Gl.GetStringS(StringName.Vendor);
        device.GraphicsName = Gl.GetStringS(StringName.Renderer);
        device.GraphicsApi = $"OpenGL {Gl.GetStringS(StringName.Version)}";
        var kilobytes = SDL_GL_ExtensionSupported("GL_NVX_gpu_memory_info") ? Gl.GetInteger(DedicatedKilobytes) : 0;
        device.GraphicsMemoryMegabytes = kilobytes > 0 ? kilobytes / 1024 : null;
    }

    internal bool CheckIfLost() => IsLost |= _getResetStatus != null && _getResetStatus() != 0;

    internal void Resize(int width, int height)
    {
        if ((width, height) == (Width, Height))
        {
            return;
        }

        (Width, Height) = (width, height);
        Gl.BindTexture(GLEnum.Texture2D, ColorTexture);
        Gl.AllocateTexture(width, height);
        Gl.BindRenderbuffer(GLEnum.Renderbuffer, _depthAndStencil);
        Gl.RenderbufferStorage(GLEnum.Renderbuffer, GLEnum.Depth24Stencil8, (uint)width, (uint)height);
        Gl.BindFramebuffer(GLEnum.Framebuffer, Framebuffer);
        Gl.FramebufferTexture2D(GLEnum.Framebuffer, GLEnum.ColorAttachment0, GLEnum.Texture2D, ColorTexture, 0);
        Gl.FramebufferRenderbuffer(
            GLEnum.Framebuffer,
            GLEnum.DepthStencilAttachment,
            GLEnum.Renderbuffer,
            _depthAndStencil
        );
    }

    internal void Bind()
    {
        Gl.BindFramebuffer(GLEnum.Framebuffer, Framebuffer);
        Gl.Viewport(0, 0, (uint)Width, (uint)Height);
        Gl.Disable(GLEnum.ScissorTest);
    }

    internal void Clear()
    {
        Bind();
        Gl.ColorMask(true, true, true, true);
        Gl.ClearColor(0, 0, 0, 1);
        Gl.Clear(ClearBufferMask.ColorBufferBit);
    }

    internal void CopyToWindow()
    {
        Bind();
        Gl.BindFramebuffer(GLEnum.DrawFramebuffer, 0);
        Gl.BlitFramebuffer(0, 0, Width, Height, 0, 0, Width, Height, ClearBufferMask.ColorBufferBit, GLEnum.Nearest);
    }

    internal Picture Read()
    {
        var pixels = new Color32[Width * Height];
        Bind();
        Gl.PixelStore(GLEnum.PackRowLength, 0);
        Gl.PixelStore(GLEnum.PackAlignment, 4);
        Gl.ReadPixels<Color32>(0, 0, (uint)Width, (uint)Height, GLEnum.Rgba, GLEnum.UnsignedByte, pixels);
        var upright = new Color32[pixels.Length];
        for (var i = 0; i < pixels.Length; i++)
        {
            var (row, column) = Math.DivRem(i, Width);
            upright[(Height - 1 - row) * Width + column] = pixels[i] with { A = byte.MaxValue };
        }

        return new Picture(Width, Height, upright);
    }
}
