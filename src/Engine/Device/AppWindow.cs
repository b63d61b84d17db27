using Engine.Diagnostics;

namespace Engine.Device;

/// <summary>The window as the game sees it. A host acts on what is set here and reports back; a test does the same.</summary>
public sealed class AppWindow
{
    private const string FullScreenKey = "Window.FullScreen";
    private const string MaximisedKey = "Window.Maximised";
    private const string WidthKey = "Window.Width";
    private const string HeightKey = "Window.Height";

    private readonly Application _application = Application.Current;

    /// <summary>The player wants to close the window. Whoever listens has to quit; with no listener it quits at once.</summary>
    public event Action? CloseRequested;

    public event Action<bool>? FocusChanged;
    public event Action<bool>? PauseChanged;

    /// <summary>A web address has passed <see cref="OpenUrl"/> and is to be shown in the player's browser.</summary>
    public event Action<Uri>? UrlOpened;

    /// <summary>Fills the display at its own resolution; remembered. The player can change this too, with Alt+Enter or F11.</summary>
    public bool IsFullScreen
    {
        get => _application.Preferences.GetInt(FullScreenKey) != 0;
        set => _application.Preferences.SetInt(FullScreenKey, value ? 1 : 0);
    }

    /// <summary>Fills the desktop, with its frame; remembered.</summary>
    public bool IsMaximised
    {
        get => _application.Preferences.GetInt(MaximisedKey) != 0;
        internal set => _application.Preferences.SetInt(MaximisedKey, value ? 1 : 0);
    }

    /// <summary>The size in points that the player last gave the window; null if none is known that could be used.</summary>
    public (int Width, int Height)? RememberedSize =>
        (_application.Preferences.GetInt(WidthKey), _application.Preferences.GetInt(HeightKey)) is (>= 320, >= 180) size
            ? size
            : null;

    /// <summary>Whether a picture is shown only when the display is ready for one.</summary>
    public bool WaitsForDisplay { get; set; } = true;

    public bool HasFocus
    {
        get;
        internal set
        {
            Notice = value ? null : Notice;
            Change(ref field, value, FocusChanged);
        }
    } = true;

    /// <summary>A few words that call the player back to a window that he has left. Gone once he comes.</summary>
    public string? Notice { get; private set; }

    /// <summary>Whether the taskbar flashes for the <see cref="Notice"/>.</summary>
    public bool IsNoticeUrgent { get; private set; }

    /// <summary>True while the window is minimised. Frames go on if the device runs in the background.</summary>
    public bool IsPaused
    {
        get;
        internal set => Change(ref field, value, PauseChanged);
    }

    private EngineLog Log => _application.Log;

    /// <summary>Shows a web page. Anything else is refused, since the system would also open files and start programs.</summary>
    public bool OpenUrl(string address)
    {
        if (!Uri.TryCreate(address, UriKind.Absolute, out var url) || url.Scheme is not ("http" or "https"))
        {
            Log.Warning($"'{address}' is not opened: only http and https addresses are.");
            return false;
        }

        UrlOpened?.Invoke(url);
        return true;
    }

    /// <summary>Shows a text that lies beside the program in whatever the player reads texts with.</summary>
    public void OpenOwnText(string name) =>
        UrlOpened?.Invoke(new Uri(Path.Combine(AppContext.BaseDirectory, $"{name}.txt")));

    public void ShowNotice(string words, bool isUrgent) => (Notice, IsNoticeUrgent) = (words, isUrgent);

    public void RememberSize(int width, int height)
    {
        _application.Preferences.SetInt(WidthKey, width);
        _application.Preferences.SetInt(HeightKey, height);
    }

    /// <summary>What the window's close button does.</summary>
    public void RequestClose()
    {
        using var visit = _application.Enter();
        try
        {
            (CloseRequested ?? (() => _application.Quit()))();
        }
        catch (Exception exception)
        {
            // A window must never refuse to close because its farewell is broken.
            Log.Exception(exception);
            _application.Quit(1);
        }
    }

    private void Change(ref bool state, bool value, Action<bool>? listeners)
    {
        if (state == value)
        {
            return;
        }

        state = value;
        using var visit = _application.Enter();
        foreach (var listener in Delegate.EnumerateInvocationList(listeners))
        {
            Tell(listener, value);
        }
    }

    private void Tell(Action<bool> listener, bool value) => Log.Guard(() => listener(value));
}

public static class WindowExtensions
{
    extension(Application application)
    {
        public AppWindow Window => application.Facility<AppWindow>();
    }
}
