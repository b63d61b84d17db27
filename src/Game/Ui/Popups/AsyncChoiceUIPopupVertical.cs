/*
 * Fills in the texts from keys, adds one button per config and closes with the index of the
 * pressed one, so the order of ButtonConfigs gives the result its meaning.
 */
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Localisation;

namespace RadazUvodarIderezi.Scripts.UI.HUD;

/// <summary>A question with its answers below each other, for more or longer ones than fit a row.</summary>
public sealed class AsyncChoiceUIPopupVertical : AsyncButtonsPopup<AsyncChoiceUIPopupVertical.Input>
{
    protected override void OnConfigure(Input input)
    {
        _title?.SetLocalisationKey(input.TitleKey);
        // The description takes a single format parameter, which may be null.
        _description?.SetLocaliser(input.DescriptionKey.LocaliseFormat(input.DescriptionFormatParameter));
        foreach (var (index, config) in input.ButtonConfigs.Index())
        {
            // The index is captured per button: the first closes with 0, the second with 1.
            AddButton(config.ButtonTemplate, config.ButtonTextKey, () => Close(index));
        }
    }

    public readonly record struct ButtonConfig(SmartButton ButtonTemplate, LocalisationKey ButtonTextKey);

    public readonly record struct Input(
        LocalisationKey TitleKey,
        LocalisationKey DescriptionKey,
        object? DescriptionFormatParameter,
        ButtonConfig[] ButtonConfigs
    ) : IHaveAnalyticsId
    {
        public string Id => TitleKey.Value;
    }
}
