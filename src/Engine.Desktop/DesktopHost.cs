using Engine.Device;
using Engine.Input;
using Engine.Time;
using SDL;
using static SDL.SDL3;

namespace Engine.Desktop;

/// <summary>Gives an application a window, the player's devices and loudspeakers. Dispose it before its application.</summary>
public sealed partial class DesktopHost : IDisposable
{
    private const float LongestFrameSeconds = 1 / 3f;

    private readonly Application _application;
    private readonly NativeWindow _window;
    private readonly WindowLink _link;
    private readonly DesktopControls _controls;
    private readonly DesktopGamepads _gamepads;
    private readonly Screen _screen;
    private readonly Stack<IDisposable> _parts = [];
    private readonly Loudspeakers? _loudspeakers;
    private bool _isSeen;
    private bool _isPolling;

    /// <summary>Runs a frame while the poll for events does not return; null if a frame must not come by itself.</summary>
    private Action? _frameWithinPoll;

    /// <param name="application">What is shown.</param>
    /// <param name="options">How it is shown.</param>
    /// <param name="meanwhile">
    /// What the application does first. It does so on another thread while the graphics driver loads, and is done afterwards.
    /// </param>
    /// <exception cref="HostException">There is no display, or no driver that can draw.</exception>
    public DesktopHost(Application application, HostOptions options, Action? meanwhile = null)
    {
        using var visit = application.Enter();
        _application = application;
        var beginning = Task.CompletedTask;
        try
        {
            NativeWindow.LoadLibrary();
            WindowLink.Describe(application.Device);
            var (size, isMaximised) = (application.Window.RememberedSize, application.Window.IsMaximised);
            beginning = meanwhile is null
                ? beginning
                : Task.Factory.StartNew(
                    meanwhile,
                    CancellationToken.None,
                    TaskCreationOptions.LongRunning,
                    TaskScheduler.Default
                );

            // Until that has ended, nothing here may touch the application.
            _window = Own(new NativeWindow(options, size, isMaximised));
            _screen = Own(new Screen(application, _window, options.Drawers));
            beginning.GetAwaiter().GetResult();

            _link = Own(new WindowLink(application, _window));
            _controls = Own(new DesktopControls(application.Input, _window));
            _gamepads = new DesktopGamepads(application.Input, application.Log);
            _screen.SetUp();
            if (options is { IsMuted: false, IsOffscreen: false })
            {
                _loudspeakers = Own(new Loudspeakers(application));
            }

            Own(new WindowGrip(GoOnWithinPoll));
        }
        catch
        {
            Task.WaitAny(beginning);
            Dispose();
            throw;
        }

        Own(application.Loop.On(FramePhase.Draw, () => _screen.Draw(_isSeen)));
        application.Clock.MaximumDeltaTime = LongestFrameSeconds;
    }

    /// <summary>Null while a lost context has not been replaced.</summary>
    public GraphicsContext? Graphics => _screen.Context;

    /// <summary>The drawer of a type, for its figures; another one after a lost context.</summary>
    public T Drawer<T>() => _screen.Drawers.OfType<T>().First();

    /// <summary>One frame: takes the devices' events, steps the application, shows the picture.</summary>
    /// <param name="seconds">How long the frame lasts.</param>
    /// <param name="isSeen">False spares the drawing of a frame that nobody will look at.</param>
    public void Step(float seconds, bool isSeen = true)
    {
        TakeEvents();
        _isSeen = isSeen;
        _application.Step(seconds);
        _isSeen = false;
        if (isSeen)
        {
            _screen.Show();
        }

        _link.GrantRequests();
        _controls.GrantRequests();
        _gamepads.GrantRequests();
    }

    /// <summary>The last frame that was seen.</summary>
    public Picture TakePicture() =>
        Graphics?.Read() ?? throw new HostException("There is no picture: the graphics driver has been reset.");

    /// <summary>Asks for a picture of another size in pixels, from the next frame on.</summary>
    public void Resize(int width, int height) => _window.Resize(width, height);

    public void Dispose()
    {
        using var visit = _application.Enter();
        while (_parts.TryPop(out var part))
        {
            _application.Log.Guard(part.Dispose);
        }
    }

    private T Own<T>(T part)
        where T : IDisposable
    {
        _parts.Push(part);
        return part;
    }

    private unsafe void TakeEvents()
    {
        if (_isPolling)
        {
            // This frame runs within a poll, which hands out the events once it returns. The window may have grown.
            _window.Measure();
        }
        else
        {
            _isPolling = true;
            SDL_Event happening;
            while (SDL_PollEvent(&happening))
            {
                if (!_link.Handle(happening))
                {
                    _controls.Handle(happening);
                    _gamepads.Handle(happening);
                    _loudspeakers?.Handle(happening);
                }
            }

            _isPolling = false;
        }

        _link.Report();
    }

    private void GoOnWithinPoll()
    {
        if (_isPolling && _application.ExitCode is null && _frameWithinPoll is { } frame)
        {
            // Nothing may be thrown into native code, and no frame may begin within another.
            _frameWithinPoll = null;
            _application.Log.Guard(frame);
            _frameWithinPoll = frame;
        }
    }
}
