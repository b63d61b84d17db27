/*
 * Turns SDL's keyboard, mouse and touch events into calls on the application's input feed, and
 * carries its wishes for cursor and text entry back to the window. Handle takes one event at a
 * time while the host polls; GrantRequests comes after the application has stepped. The latter
 * compares what is wanted with what was last applied, as kept in the fields, and turns to SDL
 * where the two differ. SDL measures from the top, mostly in points, while the feed is given
 * pixels from the bottom, so positions are converted on the way in and out.
 */
using Engine.Input;
using Engine.Mathematics;
using SDL;
using static SDL.SDL_EventType;
using static SDL.SDL3;

namespace Engine.Desktop;

/// <summary>Feeds keyboard, mouse and touch screen to the application, and gives it the cursor that it asks for.</summary>
internal sealed unsafe class DesktopControls : IDisposable
{
    private readonly InputState _input;
    private readonly NativeWindow _window;
    private readonly Dictionary<CursorShape, nint> _cursors = [];
    /// <summary>
    /// SDL's finger identifiers against small numbers from 0 up. A number is free again once its
    /// finger has been lifted or cancelled.
    /// </summary>
    private readonly Dictionary<SDL_FingerID, int> _fingers = [];
    private bool _isLocked;
    /// <summary>
    /// True while a lock has to be applied afresh although the application's wish is unchanged. It
    /// stays set until LockCursor gets through.
    /// </summary>
    private bool _hasSlipped;
    private CursorShape _shape;
    /// <summary>
    /// The area last told to SDL in the application's pixels; null while no text is taken.
    /// </summary>
    private Rect? _textArea;

    public DesktopControls(InputState input, NativeWindow window)
    {
        (_input, _window) = (input, window);
        // Stands in the input state for as long as this object lives; Dispose puts a plain
        // Clipboard back.
        input.Clipboard = new SystemClipboard();
        KeyTable.ReadLabels(input.KeyLabels);
    }

    private InputFeed Feed => _input.Feed;

    public void Handle(in SDL_Event happening)
    {
        switch (happening.Type)
        {
            case SDL_EVENT_KEY_DOWN when KeyTable.At(happening.key.scancode) is not Key.None and var key:
                Feed.Press(key, KeyTable.Letter(happening.key.key));
                break;
            case SDL_EVENT_KEY_UP:
                Feed.Release(KeyTable.At(happening.key.scancode));
                break;
            case SDL_EVENT_KEYMAP_CHANGED:
                KeyTable.ReadLabels(_input.KeyLabels);
                break;
            case SDL_EVENT_TEXT_INPUT:
                Feed.Type(happening.text.GetText() ?? "");
                break;
            case SDL_EVENT_TEXT_EDITING:
                var composition = happening.edit.GetText() ?? "";
                // A negative start gives no caret position, so the caret goes to the end of the
                // composition.
                Feed.Compose(composition, happening.edit.start < 0 ? composition.Length : happening.edit.start);
                break;
            case SDL_EVENT_MOUSE_MOTION:
                var motion = happening.motion;
                // SDL's y grows downwards, hence the minus. A locked mouse reports its motion
                // unscaled: at 2 pixels per point an xrel of 3 becomes 6 with a free cursor and 3
                // with a locked one.
                var delta = new Vector2(motion.xrel, -motion.yrel) * (_isLocked ? 1 : _window.PixelsPerPoint);
                Feed.MoveMouse(_window.ToPixels(motion.x, motion.y), delta);
                break;
            case SDL_EVENT_MOUSE_BUTTON_DOWN:
                Feed.Press(KeyTable.OfMouse(happening.button.Button));
                break;
            case SDL_EVENT_MOUSE_BUTTON_UP:
                Feed.Release(KeyTable.OfMouse(happening.button.Button));
                break;
            case SDL_EVENT_MOUSE_WHEEL:
                Feed.TurnWheel(happening.wheel.y, happening.wheel.x);
                break;
            case SDL_EVENT_WINDOW_MOUSE_LEAVE:
                Feed.LeaveWindow();
                break;
            case SDL_EVENT_WINDOW_FOCUS_LOST:
                Feed.LetGo();
                break;
            case SDL_EVENT_WINDOW_FOCUS_GAINED or SDL_EVENT_WINDOW_RESIZED or SDL_EVENT_WINDOW_MOVED:
                // The lock is not renewed here but in the next GrantRequests. Without a lock there
                // is nothing to renew.
                _hasSlipped = _isLocked;
                break;
            case SDL_EVENT_FINGER_DOWN:
                Touch(happening.tfinger, TouchPhase.Began);
                break;
            case SDL_EVENT_FINGER_MOTION:
                Touch(happening.tfinger, TouchPhase.Moved);
                break;
            case SDL_EVENT_FINGER_UP or SDL_EVENT_FINGER_CANCELED:
                // The feed must hear of the end before the number is freed: Touch would otherwise
                // give the finger a new number and leave it in the table.
                Touch(
                    happening.tfinger,
                    happening.Type == SDL_EVENT_FINGER_UP ? TouchPhase.Ended : TouchPhase.Canceled
                );
                _fingers.Remove(happening.tfinger.fingerID);
                break;
        }
    }

    public void GrantRequests()
    {
        if (_isLocked != _input.Mouse.IsLocked || _hasSlipped)
        {
            LockCursor(_input.Mouse.IsLocked);
        }

        if (_shape != _input.Mouse.Shape)
        {
            ShowCursor(_shape = _input.Mouse.Shape);
        }

        var textArea = _input.Text.IsActive ? _input.Text.Area : default(Rect?);
        if (_textArea != textArea)
        {
            TakeText(_textArea = textArea);
        }
    }

    public void Dispose()
    {
        _input.Clipboard = new Clipboard();
        foreach (var cursor in _cursors.Values)
        {
            SDL_DestroyCursor((SDL_Cursor*)cursor);
        }
    }

    /// <summary>A window can only hold a cursor that is in it, and may have lost it since.</summary>
    private void LockCursor(bool isLocked)
    {
        // Leaving early changes no field, so GrantRequests tries again each frame until the
        // buttons are up.
        if (_hasSlipped && SDL_GetGlobalMouseState(null, null) != 0)
        {
            // Whoever drags the window by its frame is let finish that.
            return;
        }

        // Relative mode goes off first, so that the warp can bring the cursor inside and the call
        // below is a real change of mode. The middle is in points: 1600 by 1200 pixels at 2 per
        // point give (400, 300).
        if (isLocked && (_hasSlipped || SDL_GetMouseFocus() != _window.Handle))
        {
            SDL_SetWindowRelativeMouseMode(_window.Handle, false);
            var middle = new Vector2(_window.Width, _window.Height) / (2 * _window.PixelsPerPoint);
            SDL_WarpMouseInWindow(_window.Handle, middle.X, middle.Y);
        }

        SDL_SetWindowRelativeMouseMode(_window.Handle, isLocked);
        (_isLocked, _hasSlipped) = (isLocked, false);
    }

    private void Touch(in SDL_TouchFingerEvent touch, TouchPhase phase)
    {
        // An unknown finger leaves 0 in the variable, where the search for the lowest free number
        // starts. With 0 and 2 in use, the new finger gets 1.
        if (!_fingers.TryGetValue(touch.fingerID, out var finger))
        {
            while (_fingers.ContainsValue(finger))
            {
                finger++;
            }

            _fingers[touch.fingerID] = finger;
        }

        // SDL gives fractions of the window from its top left. In a window of 800 by 600, (0.25,
        // 0.25) becomes (200, 450).
        Feed.Touch(finger, new Vector2(touch.x * _window.Width, (1 - touch.y) * _window.Height), phase);
    }

    private void ShowCursor(CursorShape shape)
    {
        if (shape == CursorShape.Hidden)
        {
            SDL_HideCursor();
            return;
        }

        // System cursors are created at their first use and kept for reuse until Dispose.
        if (!_cursors.TryGetValue(shape, out var cursor))
        {
            var look = shape switch
            {
                CursorShape.Hand => SDL_SystemCursor.SDL_SYSTEM_CURSOR_POINTER,
                CursorShape.Text => SDL_SystemCursor.SDL_SYSTEM_CURSOR_TEXT,
                CursorShape.Move => SDL_SystemCursor.SDL_SYSTEM_CURSOR_MOVE,
                _ => SDL_SystemCursor.SDL_SYSTEM_CURSOR_DEFAULT,
            };
            cursor = _cursors[shape] = (nint)SDL_CreateSystemCursor(look);
        }

        SDL_SetCursor((SDL_Cursor*)cursor);
        // Needed after Hidden, since setting a cursor does not by itself show it again.
        SDL_ShowCursor();
    }

    private void TakeText(Rect? field)
    {
        if (field is not { } area)
        {
            SDL_StopTextInput(_window.Handle);
            return;
        }

        // The upper left corner, counted from the top in points. With a height of 600, X 100,
        // Max.Y 200 and 2 pixels per point it is (50, 200).
        var corner = new Vector2(area.X, _window.Height - area.Max.Y) / _window.PixelsPerPoint;
        var size = area.Size / _window.PixelsPerPoint;
        var points = new SDL_Rect
        {
            x = (int)corner.X,
            y = (int)corner.Y,
            w = (int)size.X,
            h = (int)size.Y,
        };
        // Told before text input starts, so that an input method knows from the beginning where
        // the field is. A moved field comes through here again.
        SDL_SetTextInputArea(_window.Handle, &points, 0);
        SDL_StartTextInput(_window.Handle);
    }
}
