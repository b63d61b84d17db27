using Engine.Content;
using RadazUvodarIderezi.Scripts.UI;

namespace RadazUvodarIderezi.Scripts.PlayerSettings;

/// <summary>A row of choices, with the description of the chosen one.</summary>
public sealed class EnumSelectionSettingPresenter : SettingPresenter<EnumSelectionSetting, int>
{
    [Serialized]
    internal ChoiceButtons _buttons = null!;

    [Serialized]
    internal LocaliseText _text = null!;

    protected override IEnumerable<IDisposable> OnBindInternal(EnumSelectionSetting setting) =>
        _buttons.Offer(setting.Enumerable, index => setting.Value.Value = index);

    protected override void Show(int value)
    {
        var index = Model.ValidateValue(value);
        _buttons.Highlight(index);
        _text.SetLocalisationKey(Model.Descriptions[index]);
    }
}
