/*
 * Carries news between one SDL window and the application in two directions. Handle turns SDL
 * events into AppWindow state, and GrantRequests later compares that state with what was last
 * applied and calls SDL for the differences. The private fields hold those last applied values, so
 * a change that came from the window itself is not sent back to it. Report copies the window's
 * measurements to the device, once from the constructor and then whenever it is called. Dispose
 * ends the subscription to UrlOpened and leaves the window alone.
 */
using Engine.Device;
using SDL;
using static SDL.SDL3;

namespace Engine.Desktop;

/// <summary>Keeps the real window and the application's <see cref="AppWindow"/> in step, both ways.</summary>
internal sealed unsafe class WindowLink : IDisposable
{
    private const float DotsPerInchUnscaled = 96;

    private readonly Application _application;
    private readonly AppWindow _state;
    private readonly NativeWindow _window;
    private readonly string? _title;
    private bool _isFullScreen;
    /// <summary>
    /// Null until the first GrantRequests, so that the first call sets the screen saver whichever
    /// way the device wants it.
    /// </summary>
    private bool? _keepsScreenAwake;
    private string? _notice;

    public WindowLink(Application application, NativeWindow window)
    {
        (_application, _state, _window) = (application, application.Window, window);
        // Read before GrantRequests can put a notice in the title bar, because this is the text
        // that returns when the notice is gone.
        _title = SDL_GetWindowTitle(window.Handle);
        _state.UrlOpened += Open;
        application.Device.HasTouchScreen = HasTouchScreen();
        Report();
    }

    /// <summary>
    /// Either sign is enough. After a request the field changes at once while SDL's flag may follow
    /// later, and a resize in between must not be remembered as the player's window size.
    /// </summary>
    private bool FillsDisplay => _isFullScreen || Flags.HasFlag(SDL_WindowFlags.SDL_WINDOW_FULLSCREEN);

    private bool IsMaximised => Flags.HasFlag(SDL_WindowFlags.SDL_WINDOW_MAXIMIZED);

    private SDL_WindowFlags Flags => SDL_GetWindowFlags(_window.Handle);

    /// <summary>What is known before there is a window.</summary>
    public static void Describe(DeviceInfo device)
    {
        device.IsBatchMode = false;
        // A forced language wins, then the system's, then English.
        device.SystemLanguage = device.ForcedLanguage ?? SystemLanguage() ?? "en";
    }

    /// <summary>False for an event that is not the window's.</summary>
    public bool Handle(in SDL_Event happening)
    {
        switch (happening.Type)
        {
            case SDL_EventType.SDL_EVENT_QUIT:
                _state.RequestClose();
                return true;
            case SDL_EventType.SDL_EVENT_WINDOW_PIXEL_SIZE_CHANGED
            or SDL_EventType.SDL_EVENT_WINDOW_DISPLAY_SCALE_CHANGED
            or SDL_EventType.SDL_EVENT_WINDOW_DISPLAY_CHANGED
            or SDL_EventType.SDL_EVENT_DISPLAY_CURRENT_MODE_CHANGED:
                _window.Measure();
                // Device keeps its old figures until Report is called; measuring alone does not
                // pass them on.
                return true;
            // An offscreen, full-screen or maximised window falls through to the default, so the
            // remembered size stays that of the ordinary window.
            case SDL_EventType.SDL_EVENT_WINDOW_RESIZED when !_window.IsOffscreen && !FillsDisplay && !IsMaximised:
                _state.RememberSize(happening.window.data1, happening.window.data2);
                return false;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_GAINED or SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST:
                _state.HasFocus = happening.Type == SDL_EventType.SDL_EVENT_WINDOW_FOCUS_GAINED;
                return false;
            case SDL_EventType.SDL_EVENT_WINDOW_MINIMIZED
            or SDL_EventType.SDL_EVENT_WINDOW_RESTORED
            or SDL_EventType.SDL_EVENT_WINDOW_MAXIMIZED:
                _state.IsPaused = happening.Type == SDL_EventType.SDL_EVENT_WINDOW_MINIMIZED;
                // Minimising leaves IsMaximised as it was. On a restore the flag is read afresh: a
                // maximised window that comes back from the task bar stays true, one that shrinks
                // to normal becomes false.
                if (!_state.IsPaused && !_window.IsOffscreen && !FillsDisplay)
                {
                    _state.IsMaximised = IsMaximised;
                }

                return true;
            case SDL_EventType.SDL_EVENT_WINDOW_ENTER_FULLSCREEN or SDL_EventType.SDL_EVENT_WINDOW_LEAVE_FULLSCREEN:
                // Both are set together; otherwise GrantRequests would see a difference and ask
                // SDL for a change that has already happened.
                _state.IsFullScreen = _isFullScreen = happening.Type == SDL_EventType.SDL_EVENT_WINDOW_ENTER_FULLSCREEN;
                return true;
            case SDL_EventType.SDL_EVENT_KEY_DOWN when IsFullScreenShortcut(happening.key):
                // A held key repeats, and xor with false changes nothing, so one press toggles
                // once. The window itself follows in GrantRequests.
                _state.IsFullScreen ^= !happening.key.repeat;
                return true;
            default:
                return false;
        }
    }

    public void Report()
    {
        _application.Device.ScreenSize = new Vector2(_window.Width, _window.Height);
        // A display scale of 1.5 gives 96 * 1.5 = 144.
        _application.Device.DotsPerInch = DotsPerInchUnscaled * _window.DisplayScale;
    }

    public void GrantRequests()
    {
        // A picture taken offscreen keeps the size that was asked for, whatever the player's settings say.
        if (_isFullScreen != _state.IsFullScreen && !_window.IsOffscreen)
        {
            _isFullScreen = _state.IsFullScreen;
            SDL_SetWindowFullscreen(_window.Handle, _isFullScreen);
        }

        // Only the text is compared, so a change of urgency alone does nothing. Without a notice
        // the first title returns and any flashing stops.
        if (_notice != _state.Notice)
        {
            _notice = _state.Notice;
            SDL_SetWindowTitle(_window.Handle, _notice ?? _title);
            SDL_FlashWindow(
                _window.Handle,
                _notice is not null && _state.IsNoticeUrgent
                    ? SDL_FlashOperation.SDL_FLASH_UNTIL_FOCUSED
                    : SDL_FlashOperation.SDL_FLASH_CANCEL
            );
        }

        if (_keepsScreenAwake != _application.Device.KeepsScreenAwake)
        {
            _keepsScreenAwake = _application.Device.KeepsScreenAwake;
            _ = _keepsScreenAwake.Value ? SDL_DisableScreenSaver() : SDL_EnableScreenSaver();
        }
    }

    public void Dispose() => _state.UrlOpened -= Open;

    private static bool IsFullScreenShortcut(in SDL_KeyboardEvent key) =>
        key.scancode == SDL_Scancode.SDL_SCANCODE_F11
        || (key.scancode == SDL_Scancode.SDL_SCANCODE_RETURN && (key.mod & SDL_Keymod.SDL_KMOD_ALT) != 0);

    /// <summary>A laptop's touch pad is a touch device too, but no direct one.</summary>
    private static bool HasTouchScreen()
    {
        using var devices = SDL_GetTouchDevices();
        return devices is not null
            && Enumerable
                .Range(0, devices.Count)
                .Any(i => SDL_GetTouchDeviceType(devices[i]) == SDL_TouchDeviceType.SDL_TOUCH_DEVICE_DIRECT);
    }

    private static string? SystemLanguage()
    {
        var count = 0;
        var locales = SDL_GetPreferredLocales(&count);
        // The text is copied into a managed string before SDL's memory is freed. On failure count
        // stays 0 and the pointer is not followed.
        var language = count > 0 ? PtrToStringUTF8(locales[0]->language) : null;
        SDL_free(locales);
        // Only two-letter codes pass: "de" is kept, while "fil" gives null and Describe falls back
        // to English.
        return language is { Length: 2 } ? language : null;
    }

    private void Open(Uri url)
    {
        if (_window.IsOffscreen)
        {
            _application.Log.Info($"With a display, a browser would now show {url.AbsoluteUri}");
        }
        else if (!SDL_OpenURL(url.AbsoluteUri))
        {
            _application.Log.Warning($"No browser could be started for {url.AbsoluteUri}: {SDL_GetError()}");
        }
    }
}
