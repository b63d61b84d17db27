using Engine.Content;
using Engine.Input;
using Engine.Ui;

namespace RadazUvodarIderezi.Scripts.UI.Kit;

/// <summary>Clicks the button beside it at a key or a gamepad's button, unless a dialog or a text field has the keys.</summary>
public sealed class Shortcut : UiComponent
{
    [Serialized]
    internal Button _target = null!;

    [Serialized]
    internal Key _key;

    [Serialized]
    internal GamepadButton? _button;

    private long _enabledInFrame;

    private bool WasPressed =>
        _key == Key.Escape
            ? Ui.Focus.WasBackPressed
            : Application.Input.WasPressed(_key) || (_button is { } button && Application.Input.WasPressed(button));

    protected override void OnEnable() => _enabledInFrame = Application.Clock.FrameCount;

    protected override void Update()
    {
        // The press that opened this screen is not meant for it.
        if (
            WasPressed
            && Application.Clock.FrameCount != _enabledInFrame
            && Ui.Focus is { TakesKeys: true, Selected: not InputField { IsEditing: true } }
            && Ui.Focus.IsInReach(_target)
        )
        {
            Application.UiSounds.Play(_key == Key.Escape ? UiSound.Back : UiSound.Press);
            _target.Click();
        }
    }
}
