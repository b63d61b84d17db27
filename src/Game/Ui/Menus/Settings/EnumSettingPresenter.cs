using Engine.Content;

namespace RadazUvodarIderezi.Scripts.PlayerSettings;

public sealed class EnumSettingPresenter : SettingPresenter<EnumSetting, int>
{
    [Serialized]
    internal ChoiceButtons _buttons = null!;

    protected override IEnumerable<IDisposable> OnBindInternal(EnumSetting setting) =>
        _buttons.Offer(setting.Enumerable, index => setting.Value.Value = index);

    protected override void Show(int value) => _buttons.Highlight(value);
}
