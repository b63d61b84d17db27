using Engine.Content;
using Engine.Device;
using Engine.Reactive;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.UI;

namespace RadazUvodarIderezi.Scripts.PlayerSettings;

/// <summary>Belongs to the machine and not to the account, and follows the window, which has keys of its own for it.</summary>
public sealed class FullScreenSwitch : Component
{
    [Serialized]
    internal Toggle _switch = null!;

    [Serialized]
    internal LocaliseText _state = null!;

    protected override void Awake()
    {
        var window = Application.Window;
        _switch.Changes.Subscribe(isOn => window.IsFullScreen = isOn).AddTo(this);
        window.ObserveEveryValueChanged(it => it.IsFullScreen).Subscribe(Show).AddTo(this);
    }

    private void Show(bool isOn)
    {
        _switch.SetWithoutNotify(isOn);
        _state.SetLocalisationKey(isOn ? "SETTING_TRUE" : "SETTING_FALSE");
    }
}
