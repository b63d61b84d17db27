using Engine.Device;
using static SDL.SDL3;

namespace Engine.Desktop;

/// <summary>Keeps a graphics context and its drawers alive for a window, and makes both anew when the driver resets.</summary>
internal sealed unsafe class Screen : IDisposable
{
    private const double SecondsToRecover = 10;

    private readonly Application _application;
    private readonly NativeWindow _window;
    private readonly IReadOnlyList<DrawerFactory> _factories;
    private readonly List<IFrameDrawer> _drawers = [];
    private double _lostAt;
    private bool? _waitsForDisplay;
    private string? _lastFailure;

    /// <summary>Loads the driver, which needs nothing of the application. <see cref="SetUp"/> follows.</summary>
    public Screen(Application application, NativeWindow window, IReadOnlyList<DrawerFactory> factories)
    {
        (_application, _window, _factories) = (application, window, factories);
        Context = GraphicsContext.TryCreate(_window.Handle) ?? throw NativeWindow.NoDriver(_window.Handle);
    }

    /// <summary>Null between a lost context and the next.</summary>
    public GraphicsContext? Context { get; private set; }

    public IReadOnlyList<IFrameDrawer> Drawers => _drawers;

    /// <summary>Describes the device and makes the drawers of a new context.</summary>
    public void SetUp()
    {
        try
        {
            Context!.Describe(_application.Device);
            Context.Resize(_window.Width, _window.Height);
            _drawers.AddRange(_factories.Select(create => create(_application, Context)));
        }
        catch (Exception exception)
        {
            Dispose();
            throw new HostException(
                $"Drawing could not be set up on {_application.Device.GraphicsName}: {exception.Message}",
                exception
            );
        }
    }

    public void Draw(bool isSeen)
    {
        if (!Recover() || Context is not { } context)
        {
            return;
        }

        context.Resize(_window.Width, _window.Height);
        if (isSeen)
        {
            context.Clear();
        }

        foreach (var drawer in _drawers)
        {
            context.Bind();
            Draw(drawer, isSeen);
        }
    }

    public void Show()
    {
        if (Context is null || _window.IsOffscreen)
        {
            return;
        }

        if (_waitsForDisplay != _application.Window.WaitsForDisplay)
        {
            _waitsForDisplay = _application.Window.WaitsForDisplay;
            SDL_GL_SetSwapInterval(_waitsForDisplay.Value ? 1 : 0);
        }

        Context.CopyToWindow();
        SDL_GL_SwapWindow(_window.Handle);
    }

    public void Dispose()
    {
        for (var i = _drawers.Count - 1; i >= 0; i--)
        {
            _application.Log.Guard(_drawers[i].Dispose);
        }

        _drawers.Clear();
        Context?.Dispose();
        (Context, _waitsForDisplay) = (null, null);
    }

    private void Draw(IFrameDrawer drawer, bool isSeen)
    {
        try
        {
            if (isSeen)
            {
                drawer.Draw();
            }
            else
            {
                drawer.DrawUnseen();
            }
        }
        catch (Exception exception)
        {
            // What fails in one frame fails in the next sixty too.
            if (exception.Message != _lastFailure && !Context!.CheckIfLost())
            {
                _lastFailure = exception.Message;
                _application.Log.Exception(exception);
            }
        }
    }

    private bool TryOpen()
    {
        Context = GraphicsContext.TryCreate(_window.Handle);
        if (Context is null)
        {
            return false;
        }

        SetUp();
        return true;
    }

    private bool Recover()
    {
        if (Context?.CheckIfLost() == false)
        {
            return true;
        }

        if (Context is not null)
        {
            _application.Log.Warning("The graphics driver was reset. Everything is put on the graphics card again.");
            _lostAt = _application.Clock.UnscaledTime;
            Dispose();
        }

        try
        {
            var mayWait = _application.Clock.UnscaledTime - _lostAt < SecondsToRecover;
            return TryOpen() || (mayWait ? false : throw NativeWindow.NoDriver(_window.Handle));
        }
        catch (HostException exception)
        {
            _application.Log.Error($"The graphics driver has not come back, so the game ends. {exception.Message}");
            _application.Quit(1);
            return false;
        }
    }
}
