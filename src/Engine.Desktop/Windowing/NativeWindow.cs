using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Engine.Desktop;

/// <summary>SDL and its one window. A process has one of these at a time.</summary>
internal sealed unsafe class NativeWindow : IDisposable
{
    private const float ShareOfDisplay = 0.8f;
    private const int UsualRefreshRate = 60;
    private static readonly (int Width, int Height) UsualSize = (1280, 720);

    public NativeWindow(HostOptions options, (int Width, int Height)? rememberedSize, bool wasMaximised)
    {
        IsOffscreen = options.IsOffscreen;
        try
        {
            Handle = IsOffscreen ? OpenUnseen(options) : Open(options, rememberedSize, wasMaximised);
        }
        catch (HostException)
        {
            SDL_Quit();
            throw;
        }

        if (options.Size is var (width, height))
        {
            Resize(width, height);
        }

        Measure();
    }

    public SDL_Window* Handle { get; }
    public bool IsOffscreen { get; }

    /// <summary>Pixels.</summary>
    public int Width { get; private set; }

    /// <inheritdoc cref="Width"/>
    public int Height { get; private set; }

    /// <summary>Pixels in one of the points that SDL measures positions in.</summary>
    public float PixelsPerPoint { get; private set; } = 1;

    public float DisplayScale { get; private set; }
    public float RefreshRate { get; private set; }

    /// <param name="window">Tells what the driver offers instead; null where there is none.</param>
    public static HostException NoDriver(SDL_Window* window = null)
    {
        var refusal = SDL_GetError();
        return new(
            $"No graphics driver offers OpenGL 3.3 ({FindLesserDriver(window) ?? refusal}). "
                + "Install or update the driver of your graphics card."
        );
    }

    /// <summary>Comes before every other call of SDL.</summary>
    public static void LoadLibrary()
    {
        try
        {
            SDL_SetHint(SDL_HINT_NO_SIGNAL_HANDLERS, "1"u8);
        }
        catch (DllNotFoundException exception)
        {
            throw new HostException($"The library SDL3 could not be loaded: {exception.Message}", exception);
        }

        if (OperatingSystem.IsWindows())
        {
            // Of a laptop's two graphics chips Windows takes the weak one, unless a program has this library loaded.
            NativeLibrary.TryLoad("nvapi64.dll", out _);
        }

        SDL_SetHint(SDL_HINT_TOUCH_MOUSE_EVENTS, "0"u8);
        SDL_SetHint(SDL_HINT_MOUSE_TOUCH_EVENTS, "0"u8);
        SDL_SetHint(SDL_HINT_IME_IMPLEMENTED_UI, "composition"u8);
    }

    /// <summary>Asks for a size in pixels; a window manager may grant another.</summary>
    public void Resize(int width, int height)
    {
        Measure();
        SDL_SetWindowSize(Handle, (int)MathF.Round(width / PixelsPerPoint), (int)MathF.Round(height / PixelsPerPoint));
        SDL_SyncWindow(Handle);
        Measure();
    }

    public void Measure()
    {
        var (width, height) = (0, 0);
        SDL_GetWindowSizeInPixels(Handle, &width, &height);
        (Width, Height) = (Math.Max(width, 1), Math.Max(height, 1));
        PixelsPerPoint = SDL_GetWindowPixelDensity(Handle) is > 0 and var density ? density : 1;
        DisplayScale = SDL_GetWindowDisplayScale(Handle) is > 0 and var scale ? scale : 1;
        var mode = SDL_GetCurrentDisplayMode(SDL_GetDisplayForWindow(Handle));
        RefreshRate = mode != null && mode->refresh_rate > 0 ? mode->refresh_rate : UsualRefreshRate;
    }

    /// <summary>From SDL's points, which count from the top, to pixels from the lower left.</summary>
    public Vector2 ToPixels(float x, float y) => new(x * PixelsPerPoint, Height - y * PixelsPerPoint);

    public void Dispose()
    {
        SDL_DestroyWindow(Handle);
        SDL_Quit();
    }

    private static SDL_Window* Open(HostOptions options, (int Width, int Height)? rememberedSize, bool wasMaximised)
    {
        // Left alone, SDL ends up with a driver that shows nothing, and the game would run unseen for ever.
        if (!SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO))
        {
            throw NoDisplay($" ({SDL_GetError()})");
        }

        if (SDL_GetCurrentVideoDriver() is "offscreen" or "dummy" or "evdev")
        {
            throw NoDisplay("");
        }

        var window = Create(
            options.Title,
            options.Size ?? SizeThatSuitsTheDisplay(rememberedSize),
            wasMaximised && options.Size is null ? SDL_WindowFlags.SDL_WINDOW_MAXIMIZED : 0
        );
        if (window == null)
        {
            throw NoDriver();
        }

        ShowIcon(window);
        return window;
    }

    /// <summary>Windows and macOS take it from the program's file.</summary>
    private static void ShowIcon(SDL_Window* window)
    {
        if (!OperatingSystem.IsLinux())
        {
            return;
        }

        using var file = (UnmanagedMemoryStream)typeof(NativeWindow).Assembly.GetManifestResourceStream("Icon.png")!;
        var icon = SDL_LoadPNG_IO(SDL_IOFromConstMem((nint)file.PositionPointer, (nuint)file.Length), true);
        SDL_SetWindowIcon(window, icon);
        SDL_DestroySurface(icon);
    }

    /// <summary>SDL's driver for this draws through EGL. Windows and macOS have none, but a display that can hide a window.</summary>
    private static SDL_Window* OpenUnseen(HostOptions options)
    {
        var size = options.Size ?? UsualSize;
        SDL_SetHintWithPriority(SDL_HINT_VIDEO_DRIVER, "offscreen"u8, SDL_HintPriority.SDL_HINT_OVERRIDE);
        var window = SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO) ? Create(options.Title, size) : null;
        SDL_ResetHint(SDL_HINT_VIDEO_DRIVER);
        if (window != null)
        {
            return window;
        }

        var failure = NoDriver();
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO);
        window = SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO)
            ? Create(options.Title, size, SDL_WindowFlags.SDL_WINDOW_HIDDEN)
            : null;
        return window != null ? window : throw failure;
    }

    private static HostException NoDisplay(string reason) =>
        new($"There is no display to open a window on{reason}. With --offscreen none is needed.");

    /// <summary>The card's name and the version that it has, as Windows' own driver "GDI Generic, 1.1.0".</summary>
    private static string? FindLesserDriver(SDL_Window* window)
    {
        const uint renderer = 0x1F01;
        const uint version = 0x1F02;

        SDL_GL_ResetAttributes();
        var context = window == null ? null : SDL_GL_CreateContext(window);
        if (context == null)
        {
            return null;
        }

        var read = (delegate* unmanaged<uint, byte*>)SDL_GL_GetProcAddress("glGetString");
        var found = $"{PtrToStringUTF8(read(renderer))}, {PtrToStringUTF8(read(version))}";
        SDL_GL_DestroyContext(context);
        return found;
    }

    private static SDL_Window* Create(string title, (int Width, int Height) size, SDL_WindowFlags more = 0)
    {
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_PROFILE_MASK, (int)SDL_GLProfile.SDL_GL_CONTEXT_PROFILE_CORE);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MAJOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MINOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_DEPTH_SIZE, 0);
        return SDL_CreateWindow(
            title,
            size.Width,
            size.Height,
            SDL_WindowFlags.SDL_WINDOW_OPENGL
                | SDL_WindowFlags.SDL_WINDOW_RESIZABLE
                | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY
                | more
        );
    }

    private static (int Width, int Height) SizeThatSuitsTheDisplay((int Width, int Height)? remembered)
    {
        SDL_Rect room;
        if (!SDL_GetDisplayUsableBounds(SDL_GetPrimaryDisplay(), &room))
        {
            return UsualSize;
        }

        if (remembered is var (width, height))
        {
            return (Math.Min(width, room.w), Math.Min(height, room.h));
        }

        var unit = (int)(ShareOfDisplay * Math.Min(room.w / 16f, room.h / 9f));
        return (16 * unit, 9 * unit);
    }
}
