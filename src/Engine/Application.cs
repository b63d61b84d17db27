using Engine.Async;
using Engine.Device;
using Engine.Diagnostics;
using Engine.Mathematics;
using Engine.Scenes;
using Engine.Time;

namespace Engine;

/// <summary>
/// One running client or server. Everything that would be a global elsewhere hangs off it, so that several can live
/// in one process without seeing each other.
/// </summary>
public sealed class Application : IDisposable
{
    [ThreadStatic]
    private static Application? _current;

    private readonly Facilities _facilities = new();
    private bool _isStepping;

    public Application(ApplicationOptions? options = null)
    {
        options ??= new ApplicationOptions();
        Log = options.Log;
        Device = options.Device;
        Random = new SeededRandom(options.RandomSeed);
        Clock = new Clock(options.StartTime, Log);
        Preferences = new Preferences(Device.DataFolder, Log);
        MainThread = new MainThread(Log);
        Loop = new FrameLoop(Log);
        Scenes = new SceneWorld(this);
        Ticks = new TickLoop(Clock, Scenes);
        Waits = new FrameWaits(Loop);
        Routines = new RoutineRunner(this);

        Loop.On(FramePhase.Continuations, MainThread.RunPosted);
        Loop.On(FramePhase.Continuations, Clock.FireDueTimers);
        Loop.On(FramePhase.Ticks, Ticks.Run);
        Loop.On(FramePhase.Update, Scenes.Update);
        Loop.On(FramePhase.LateUpdate, Scenes.LateUpdate);
        Loop.On(FramePhase.Destruction, Scenes.DestroyMarked);
    }

    /// <summary>Raised once, when the program is about to end and everything is still there.</summary>
    public event Action? Quitting;

    /// <summary>The application that this thread is stepping or has entered.</summary>
    public static Application Current =>
        _current
        ?? throw new InvalidOperationException(
            "This thread runs no application. Enter one, or come back with 'await application.MainThread.Switch()'."
        );

    /// <summary>As <see cref="Current"/>, but null on a pool thread or in the baker.</summary>
    public static Application? CurrentOrNull => _current;

    public Clock Clock { get; }
    public DeviceInfo Device { get; }
    public LayerTable Layers { get; } = new();
    public EngineLog Log { get; }
    public FrameLoop Loop { get; }
    public MainThread MainThread { get; }
    public Preferences Preferences { get; }
    public SeededRandom Random { get; }
    public SceneWorld Scenes { get; }
    public TickLoop Ticks { get; }

    /// <summary>Set by <see cref="Quit"/>; the host stops stepping and ends the process with it.</summary>
    public int? ExitCode { get; private set; }

    public bool IsDisposed { get; private set; }

    internal FrameWaits Waits { get; }
    internal RoutineRunner Routines { get; }

    /// <summary>
    /// This application's only <typeparamref name="T"/>, made at the first call and disposed with the application.
    /// It is what a static field would be: physics, the mixer, a cache that outlives a reboot.
    /// </summary>
    public T Facility<T>()
        where T : class, new() => _facilities.Find<T>() ?? CreateFacility<T>();

    /// <summary>The facility if somebody has asked for it before.</summary>
    public T? FindFacility<T>()
        where T : class, new() => _facilities.Find<T>();

    /// <summary>Makes this the thread's <see cref="Current"/> application until the result is disposed.</summary>
    public Visit Enter() => new(this);

    /// <summary>Runs one frame that lasts <paramref name="seconds"/>.</summary>
    public void Step(float seconds)
    {
        ObjectDisposedException.ThrowIf(IsDisposed, this);
        if (_isStepping)
        {
            throw new InvalidOperationException("A frame cannot be stepped from inside a frame.");
        }

        using var visit = Enter();
        Clock.Advance(seconds);
        _isStepping = true;
        try
        {
            Loop.Run();
        }
        finally
        {
            _isStepping = false;
        }
    }

    /// <summary>Asks the host to end the program after this frame. The first code given counts.</summary>
    public void Quit(int exitCode = 0)
    {
        if (ExitCode is not null)
        {
            return;
        }

        using var visit = Enter();
        ExitCode = exitCode;
        foreach (var listener in Delegate.EnumerateInvocationList(Quitting))
        {
            Log.Guard(listener);
        }
    }

    public void Dispose()
    {
        if (IsDisposed)
        {
            return;
        }

        using var visit = Enter();
        Quit();
        Scenes.DestroyAll();
        Waits.CancelAll();
        _facilities.DisposeAll(Log);
        Log.Guard(Preferences.Save);
        MainThread.Close();
        IsDisposed = true;
    }

    private T CreateFacility<T>()
        where T : class, new()
    {
        using var visit = Enter();
        return _facilities.Add(new T());
    }

    /// <summary>A thread's stay in an application; disposing it brings back what was current before.</summary>
    public readonly struct Visit : IDisposable
    {
        private readonly Application? _outerApplication;
        private readonly SynchronizationContext? _outerContext;

        internal Visit(Application application)
        {
            _outerApplication = _current;
            _outerContext = SynchronizationContext.Current;
            _current = application;
            SynchronizationContext.SetSynchronizationContext(application.MainThread);
        }

        public void Dispose()
        {
            _current = _outerApplication;
            SynchronizationContext.SetSynchronizationContext(_outerContext);
        }
    }
}
