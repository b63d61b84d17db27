using Engine.Content;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.UI;

namespace RadazUvodarIderezi.Scripts.PlayerSettings;

/// <summary>A switch with the word for its state.</summary>
public abstract class SwitchSettingPresenter<TSetting> : SettingPresenter<TSetting, bool>
    where TSetting : SwitchSetting
{
    [Serialized]
    internal Toggle _switch = null!;

    [Serialized]
    internal LocaliseText _state = null!;

    protected override IEnumerable<IDisposable> OnBindInternal(TSetting setting) =>
        [_switch.Changes.Subscribe(isOn => setting.Value.Value = isOn)];

    protected override void Show(bool value)
    {
        _switch.SetWithoutNotify(value);
        _state.SetLocalisationKey(value ? Model.EnabledKey : Model.DisabledKey);
    }
}
