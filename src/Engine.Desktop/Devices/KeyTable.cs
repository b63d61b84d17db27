/*
 * Translates SDL's scancodes, keycodes and mouse buttons into the engine's keys. Runs is the
 * compact form for the keyboard; ListByPlace spreads it once into an array, which At then reads by
 * scancode. At goes by the place of a key, whatever the layout, whereas Letter and ReadLabels go
 * by what the current layout puts there.
 */
using Engine.Input;
using SDL;
using static SDL.SDL_Scancode;

namespace Engine.Desktop;

/// <summary>The engine's keys for SDL's.</summary>
internal static class KeyTable
{
    /// <summary>Runs of keys that follow each other in both numberings.</summary>
    private static readonly (SDL_Scancode First, Key Key, int Count)[] Runs =
    [
        (SDL_SCANCODE_A, Key.A, 26),
        (SDL_SCANCODE_1, Key.Alpha1, 9),
        (SDL_SCANCODE_0, Key.Alpha0, 1),
        (SDL_SCANCODE_F1, Key.F1, 12),
        (SDL_SCANCODE_KP_1, Key.Keypad1, 9),
        (SDL_SCANCODE_KP_0, Key.Keypad0, 1),
        (SDL_SCANCODE_KP_DIVIDE, Key.KeypadDivide, 5),
        (SDL_SCANCODE_KP_PERIOD, Key.KeypadPeriod, 1),
        (SDL_SCANCODE_RETURN, Key.Return, 1),
        (SDL_SCANCODE_ESCAPE, Key.Escape, 1),
        (SDL_SCANCODE_BACKSPACE, Key.Backspace, 1),
        (SDL_SCANCODE_TAB, Key.Tab, 1),
        (SDL_SCANCODE_SPACE, Key.Space, 1),
        (SDL_SCANCODE_MINUS, Key.Minus, 1),
        (SDL_SCANCODE_EQUALS, Key.Equals, 1),
        (SDL_SCANCODE_LEFTBRACKET, Key.LeftBracket, 1),
        (SDL_SCANCODE_RIGHTBRACKET, Key.RightBracket, 1),
        (SDL_SCANCODE_BACKSLASH, Key.Backslash, 1),
        (SDL_SCANCODE_SEMICOLON, Key.Semicolon, 1),
        (SDL_SCANCODE_APOSTROPHE, Key.Quote, 1),
        (SDL_SCANCODE_GRAVE, Key.BackQuote, 1),
        (SDL_SCANCODE_COMMA, Key.Comma, 1),
        (SDL_SCANCODE_PERIOD, Key.Period, 2),
        (SDL_SCANCODE_CAPSLOCK, Key.CapsLock, 1),
        (SDL_SCANCODE_PRINTSCREEN, Key.Print, 1),
        (SDL_SCANCODE_SCROLLLOCK, Key.ScrollLock, 1),
        (SDL_SCANCODE_PAUSE, Key.Pause, 1),
        (SDL_SCANCODE_INSERT, Key.Insert, 2),
        (SDL_SCANCODE_PAGEUP, Key.PageUp, 1),
        (SDL_SCANCODE_DELETE, Key.Delete, 1),
        (SDL_SCANCODE_END, Key.End, 1),
        (SDL_SCANCODE_PAGEDOWN, Key.PageDown, 1),
        (SDL_SCANCODE_RIGHT, Key.RightArrow, 2),
        (SDL_SCANCODE_DOWN, Key.DownArrow, 1),
        (SDL_SCANCODE_UP, Key.UpArrow, 1),
        (SDL_SCANCODE_NUMLOCKCLEAR, Key.Numlock, 1),
        (SDL_SCANCODE_APPLICATION, Key.Menu, 1),
        (SDL_SCANCODE_LCTRL, Key.LeftControl, 1),
        (SDL_SCANCODE_LSHIFT, Key.LeftShift, 1),
        (SDL_SCANCODE_LALT, Key.LeftAlt, 1),
        (SDL_SCANCODE_LGUI, Key.LeftCommand, 1),
        (SDL_SCANCODE_RCTRL, Key.RightControl, 1),
        (SDL_SCANCODE_RSHIFT, Key.RightShift, 1),
        (SDL_SCANCODE_RALT, Key.RightAlt, 1),
        (SDL_SCANCODE_RGUI, Key.RightCommand, 1),
    ];

    /// <summary>
    /// Must stand below Runs: static fields are initialised in the order of the text, and
    /// ListByPlace reads Runs.
    /// </summary>
    private static readonly Key[] Keys = ListByPlace();

    /// <summary>
    /// Places in no run hold the zero value of Key. Callers compare with Key.None to leave such
    /// keys out, so None has to be that zero.
    /// </summary>
    public static Key At(SDL_Scancode place) => place < SDL_SCANCODE_COUNT ? Keys[(int)place] : Key.None;

    /// <summary>The letter that the layout has put on a key; null if it is no letter.</summary>
    public static Key? Letter(SDL_Keycode code) => (Key)code is >= Key.A and <= Key.Z and var key ? key : null;

    /// <summary>Notes which character the current layout prints on each key that writes one, but for the digits.</summary>
    public static void ReadLabels(Dictionary<Key, string> labels)
    {
        // Labels of the former layout must not outlive it, as a key may print nothing in the new
        // one.
        labels.Clear();
        for (SDL_Scancode place = 0; place < SDL_SCANCODE_COUNT; place++)
        {
            var code = (uint)SDL3.SDL_GetKeyFromScancode(place, SDL_Keymod.SDL_KMOD_NONE, key_event: true);
            // Leaves out control characters, the space and delete (0x7F). Keys that write nothing,
            // such as arrows, have SDL codes far above 0x250 and fall out as well.
            if (
                code is > ' ' and < 0x250 and not 0x7F
                && At(place) is var key and not (Key.None or >= Key.Alpha0 and <= Key.Alpha9)
            )
            {
                // The key names the place and the label what is printed there: on a French layout
                // Key.A gets "Q".
                labels[key] = char.ToUpperInvariant((char)code).ToString();
            }
        }
    }

    /// <summary>
    /// SDL counts left, middle, right from 1, the engine left, right, middle from 0, so the first
    /// three are written out. Further buttons shift down by one: 4 gives Mouse3, 7 gives Mouse6,
    /// and higher ones share Mouse6.
    /// </summary>
    public static Key OfMouse(SDLButton button) =>
        button switch
        {
            SDLButton.SDL_BUTTON_LEFT => Key.Mouse0,
            SDLButton.SDL_BUTTON_RIGHT => Key.Mouse1,
            SDLButton.SDL_BUTTON_MIDDLE => Key.Mouse2,
            _ => Key.Mouse0 + Math.Min((int)button - 1, Key.Mouse6 - Key.Mouse0),
        };

    private static Key[] ListByPlace()
    {
        var keys = new Key[(int)SDL_SCANCODE_COUNT];
        foreach (var (first, key, count) in Runs)
        {
            for (var i = 0; i < count; i++)
            {
                // Both numberings advance together, so a run must have no gap in either: from F1,
                // the step i = 11 pairs both F12s. SDL places 0 after 9, which is why the digits
                // need two runs.
                keys[(int)first + i] = key + i;
            }
        }

        return keys;
    }
}
