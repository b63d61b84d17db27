/*
 * Fills in the title and description, adds one button per config and closes with the position of
 * the pressed one. The caller must therefore read the result against the order of the
 * ButtonConfigs it passed in.
 */
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Localisation;

namespace RadazUvodarIderezi.Scripts.UI.HUD;

/// <summary>A question or a notice, with a row of buttons.</summary>
public sealed class AsyncChoiceUIPopup : AsyncButtonsPopup<AsyncChoiceUIPopup.Input>
{
    protected override void OnConfigure(Input input)
    {
        _title?.SetLocaliser(input.TitleLocaliser);
        _description?.SetLocaliser(input.DescriptionLocaliser);
        foreach (var (index, config) in input.ButtonConfigs.Index())
        {
            // Each pass of the loop has its own index for the lambda to capture, so the third
            // button closes with 2.
            AddButton(config.ButtonTemplate, config.ButtonTextKey, () => Close(index));
        }
    }

    public readonly record struct ButtonConfig(SmartButton ButtonTemplate, LocalisationKey ButtonTextKey);

    public readonly record struct Input(
        ILocaliser TitleLocaliser,
        ILocaliser DescriptionLocaliser,
        ButtonConfig[] ButtonConfigs
    ) : IHaveAnalyticsId
    {
        public string Id => TitleLocaliser.Id;
    }
}
