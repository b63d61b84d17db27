/*
 * Plays the interface's sounds for the control on the same object. Awake hooks the control's
 * state, press and value events, and the last reported state is kept in a field. The value
 * handlers read that state to tell the player's changes from those of code, which arrive while the
 * control rests or is disabled.
 */
using Engine.Content;
using Engine.Scenes;
using Engine.Ui;

namespace RadazUvodarIderezi.Scripts.UI.Kit;

/// <summary>Makes the control beside it heard when the player works it, and not when code does.</summary>
public sealed class ControlSounds : Component, IPressHandler
{
    private const float ShortestGapSeconds = 0.06f;

    [Serialized]
    internal UiSound _press = UiSound.Press;

    private Selectable _control = null!;
    private ControlState _state;
    private double _quietUntil;

    public void OnPointerClick(PointerEvent pointer)
    {
        // A disabled control answers a click with the error sound only; presses of an enabled
        // button are heard through Pressed instead.
        if (_state == ControlState.Disabled)
        {
            Application.UiSounds.Play(UiSound.Error);
        }
    }

    protected override void Awake()
    {
        _control = SceneObject.Require<Selectable>();
        _state = _control.State;
        _control.StateChanged += OnStateChanged;
        (_control as Button)?.Pressed += () => Application.UiSounds.Play(_press);
        var uses = _control switch
        {
            Toggle toggle => toggle.Changes.Subscribe(_ => OnUsed(UiSound.Toggle)),
            Slider slider => slider.Changes.Subscribe(_ => OnUsed(UiSound.Hover)),
            Stepper stepper => stepper.Changes.Subscribe(_ => OnUsed(UiSound.Toggle)),
            _ => null,
        };
        uses?.AddTo(this);
    }

    private void OnStateChanged(ControlState state)
    {
        // Only leaving rest is heard, so going from Pressed back to Highlighted stays silent. The
        // "or" belongs to the pattern, so both states need the first condition.
        if (_state == ControlState.Normal && state is ControlState.Highlighted or ControlState.Focused)
        {
            Application.UiSounds.Play(UiSound.Hover);
        }

        // Stored after the test, which needs the state before the change.
        _state = state;
    }

    private void OnUsed(UiSound sound)
    {
        var now = Application.Clock.UnscaledTime;
        // Thins out a dragged slider: changes at 0, 0.03 and 0.07 seconds sound at 0 and 0.07.
        if (_state is not (ControlState.Normal or ControlState.Disabled) && now >= _quietUntil)
        {
            _quietUntil = now + ShortestGapSeconds;
            Application.UiSounds.Play(sound);
        }
    }
}
