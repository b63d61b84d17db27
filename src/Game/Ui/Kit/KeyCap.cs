/*
 * Draws a key or gamepad button as a plate with a text. Update polls the last used device and the
 * gamepad's labels, and calls Show again only when either differs from what it saw before. Show
 * can also be called from outside to change the binding, and it chooses by the remembered device,
 * not by a fresh reading. The static NameOf methods turn keys and buttons into the printed text.
 */
using Engine.Content;
using Engine.Input;
using Engine.Scenes;
using Engine.Ui;

namespace RadazUvodarIderezi.Scripts.UI.Kit;

/// <summary>A key, or the gamepad's button for the same thing, by the device that the player used last.</summary>
public sealed class KeyCap : Component
{
    [Serialized]
    internal Image _plate = null!;

    [Serialized]
    internal Text _text = null!;

    [Serialized]
    internal Sprite _keyShape = null!;

    [Serialized]
    internal Sprite _buttonShape = null!;

    [Serialized]
    internal Key _key;

    [Serialized]
    internal GamepadButton? _button;

    /// <summary>
    /// The device and labels of the last redraw. Labels count too, so that changing to a gamepad
    /// with other prints redraws although the device stays the same.
    /// </summary>
    private (InputDevice Device, GamepadLabels? Labels) _hands;

    /// <summary>Without a button, the key is shown on every device.</summary>
    public void Show(Key key, GamepadButton? button)
    {
        (_key, _button) = (key, button);
        // Null means that the key is drawn, either because no gamepad is in use or because the
        // action has no button.
        var shown = _hands.Device == InputDevice.Gamepad ? button : null;
        _text.Value = shown is { } pad ? NameOf(pad) : NameOf(key);
        _plate.Sprite = shown is null ? _keyShape : _buttonShape;
    }

    /// <summary>
    /// Looks at once, so that a device changed while the cap was disabled does not show its old
    /// face until the next update.
    /// </summary>
    protected override void OnEnable() => Update();

    protected override void Update()
    {
        var hands = (Application.Input.LastDevice, Application.Input.LastGamepad?.Labels);
        if (_hands != hands)
        {
            // Must come before Show, which reads the device from this field.
            _hands = hands;
            Show(_key, _button);
        }
    }

    /// <summary>
    /// Left and right modifiers share a name. Digits and mouse buttons are counted from the first
    /// of their range: Alpha7 gives "7", and Mouse0 gives "M1", as mouse names start at one.
    /// </summary>
    internal static string NameOf(Key key) =>
        key switch
        {
            Key.Escape => "Esc",
            Key.Return => "Enter",
            Key.LeftShift or Key.RightShift => "Shift",
            Key.LeftControl or Key.RightControl => "Ctrl",
            Key.LeftAlt or Key.RightAlt => "Alt",
            Key.Delete => "Del",
            Key.UpArrow => "↑",
            Key.DownArrow => "↓",
            Key.LeftArrow => "←",
            Key.RightArrow => "→",
            >= Key.Alpha0 and <= Key.Alpha9 => $"{key - Key.Alpha0}",
            >= Key.Mouse0 and <= Key.Mouse4 => $"M{key - Key.Mouse0 + 1}",
            _ => key.ToString(),
        };

    /// <summary>What is printed on the button of the gamepad that the player uses.</summary>
    internal static string NameOf(GamepadButton button)
    {
        // Each row holds the three prints of one physical button, so South reads A, B or ×
        // depending on the labels. Buttons without a row fall back to their enum name.
        var (letters, swappedLetters, shapes) = button switch
        {
            GamepadButton.South => ("A", "B", "×"),
            GamepadButton.East => ("B", "A", "○"),
            GamepadButton.West => ("X", "Y", "□"),
            GamepadButton.North => ("Y", "X", "△"),
            GamepadButton.LeftShoulder => ("LB", "L", "L1"),
            GamepadButton.RightShoulder => ("RB", "R", "R1"),
            GamepadButton.LeftTrigger => ("LT", "ZL", "L2"),
            GamepadButton.RightTrigger => ("RT", "ZR", "R2"),
            GamepadButton.LeftStick => ("LS", "LS", "L3"),
            GamepadButton.RightStick => ("RS", "RS", "R3"),
            GamepadButton.Back => ("View", "−", "Share"),
            GamepadButton.Start => ("Menu", "+", "Options"),
            GamepadButton.DpadUp => ("↑", "↑", "↑"),
            GamepadButton.DpadDown => ("↓", "↓", "↓"),
            GamepadButton.DpadLeft => ("←", "←", "←"),
            GamepadButton.DpadRight => ("→", "→", "→"),
            _ => ($"{button}", $"{button}", $"{button}"),
        };
        // With no gamepad the labels are null, which ends in the plain letters.
        return Engine.Application.Current.Input.LastGamepad?.Labels switch
        {
            GamepadLabels.SwappedLetters => swappedLetters,
            GamepadLabels.Shapes => shapes,
            _ => letters,
        };
    }
}
