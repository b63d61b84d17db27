using Engine.Content;
using Engine.Ui;

namespace RadazUvodarIderezi.Scripts.PlayerSettings;

public sealed class LanguageSettingPresenter : SettingPresenter<DropDownSetting<LanguageDropDownOption>, int>
{
    [Serialized]
    internal Dropdown _dropDown = null!;

    private Font? _authoredFont;

    protected override IEnumerable<IDisposable> OnBindInternal(DropDownSetting<LanguageDropDownOption> setting)
    {
        _authoredFont ??= _dropDown.Caption!.Font;
        return [Localisation.CurrentLanguage.Subscribe(_ => WriteOptions()), _dropDown.Changes.Subscribe(Choose)];
    }

    protected override void Show(int value) => _dropDown.SetWithoutNotify(LanguageChoice.InEffect(value));

    private void WriteOptions()
    {
        _dropDown.ItemText.Font = _dropDown.Caption!.Font = Localisation.GetFontOverride(_authoredFont);
        _dropDown.Options = Array.ConvertAll(Model.Options, option => Localisation.Localise(option));
    }

    /// <summary>Notifies in any case: the setting may name this language already, overruled by the command line.</summary>
    private void Choose(int index)
    {
        Application.Device.ForcedLanguage = null;
        Model.Value.SetValueAndForceNotify(Model.ValidateValue(index));
    }
}
