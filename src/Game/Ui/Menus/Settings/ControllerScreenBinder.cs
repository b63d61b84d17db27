using Engine.Async;
using Engine.Content;
using Engine.Injection;
using Engine.Input;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Simulation;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Scripts.UI.HUD;

namespace RadazUvodarIderezi.Scripts.PlayerSettings;

/// <summary>The page on which the keyboard's or the gamepad's controls are changed. All on it shows the live map.</summary>
public sealed class ControllerScreenBinder : Component, IPostInject
{
    [Serialized]
    internal InputDevice _device;

    [Serialized]
    internal List<ControllerInputButtonPresenter> _inputButtonPresenters = [];

    [Serialized]
    internal ControllerImageBinder? _controllerImageBinder;

    [Serialized]
    internal SmartButton _setDefaultButton = null!;

    [Inject]
    private GlobalModel _globalModel = null!;

    [Inject]
    private ControllerMapStore? _store;

    [Inject]
    private AsyncPopupUtils _popups = null!;

    private ControlMap Map =>
        _device == InputDevice.Gamepad ? Application.Controls.GamepadMap : Application.Controls.KeyboardMap;

    public void PostInject()
    {
        _setDefaultButton.OnClickAsObservable().Subscribe(_ => SetDefaults()).AddTo(this);
        foreach (var button in _inputButtonPresenters)
        {
            button.Clicks.Subscribe(_ => Remap(button).Forget()).AddTo(this);
        }

        SetControlMap();
    }

    protected override void OnEnable()
    {
        Application.Input.GamepadConnected += OnGamepadConnected;
        if (_device == InputDevice.Gamepad)
        {
            _store?.SaveIfControllerChanged();
        }

        SetControlMap();
    }

    protected override void OnDisable() => Application.Input.GamepadConnected -= OnGamepadConnected;

    private void OnGamepadConnected(Gamepad gamepad) => SetControlMap();

    private void SetControlMap()
    {
        _inputButtonPresenters.ForEach(button => button.Show(Map));
        _controllerImageBinder?.Show(Map);
    }

    private async Task Remap(ControllerInputButtonPresenter button)
    {
        var answer = await _popups.ShowControllerInputPopup(button.Request(Map));
        if (!IsDestroyed && answer is { HasOutput: true, Output.ElementSet: not null })
        {
            SetControlMap();
        }
    }

    private void SetDefaults()
    {
        if (_device == InputDevice.Gamepad)
        {
            _globalModel.ControllerMapModel.Sensitivity.Value = ControllerMapModel.DefaultSensitivity;
        }

        Application.Controls.LoadDefaultMaps(_device);
        Application.Controls.Save();
        SetControlMap();
    }
}
