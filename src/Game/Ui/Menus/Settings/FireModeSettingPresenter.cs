using Engine.Content;
using Engine.Injection;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Scripts.UI.Kit;

namespace RadazUvodarIderezi.Scripts.PlayerSettings;

public sealed class FireModeSettingPresenter : SettingPresenter<FireModeSetting, bool>
{
    [Serialized]
    internal SmartButton _autoFireButton = null!;

    [Serialized]
    internal SmartButton _advancedModeButton = null!;

    [Serialized]
    internal FireModeInternalSettingBoolPresenter _limitFireDistanceButtonPresenter = null!;

    [Inject]
    private GlobalModel _globalModel = null!;

    protected override IEnumerable<IDisposable> OnBindInternal(FireModeSetting setting) =>
        [
            _limitFireDistanceButtonPresenter.Bind<FireModeInternalBoolSetting>(
                _globalModel.SettingsModel.ShootModeSettings.LimitAutoFireDistanceEnabled
            ),
            _autoFireButton.OnClickAsObservable().Subscribe(_ => setting.Value.Value = true),
            _advancedModeButton.OnClickAsObservable().Subscribe(_ => setting.Value.Value = false),
        ];

    protected override void Show(bool value)
    {
        _autoFireButton.SceneObject.Require<ControlLook>().IsOn = value;
        _advancedModeButton.SceneObject.Require<ControlLook>().IsOn = !value;
    }
}
