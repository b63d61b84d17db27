using Engine.Content;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Localisation;
using RadazUvodarIderezi.Scripts.UI;

namespace RadazUvodarIderezi.Scripts.PlayerSettings;

public sealed class FloatSettingPresenter : SettingPresenter<FloatSetting, float>
{
    [Serialized]
    internal Slider _slider = null!;

    [Serialized]
    internal LocaliseText _valueText = null!;

    protected override IEnumerable<IDisposable> OnBindInternal(FloatSetting setting)
    {
        // As fine as the value is written, so that what the player reads is what is stored.
        _slider.Step = setting.ValueFormatKey == FloatSetting.PercentageValueFormatKey ? 0.01f : 1;
        (_slider.MinValue, _slider.MaxValue) = (setting.MinValue, setting.MaxValue);
        return [_slider.Changes.Subscribe(value => setting.Value.Value = setting.ValidateValue(value))];
    }

    protected override void Show(float value)
    {
        _slider.SetWithoutNotify(value);
        _valueText.SetLocaliser(Model.ValueFormatKey.LocaliseFormat(value));
    }
}
