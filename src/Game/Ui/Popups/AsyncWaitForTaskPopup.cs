/*
 * Ties a dialog to a task that the caller completes through `Tcs`, and ends on whichever comes
 * first, a button or the task. `OnConfigure` adds the buttons and hands `CloseAfter` to the
 * presenter, which thus tracks the closing as well as the task. A button press also completes the
 * task with true.
 */
using Engine.Content;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Localisation;

namespace RadazUvodarIderezi.Scripts.UI.HUD;

/// <summary>
/// Stays while a task runs. With n buttons, its output is the index of the one pressed, n if the task gave true,
/// n + 1 if it gave false, and -1 if it failed.
/// </summary>
public class AsyncWaitForTaskPopup : AsyncButtonsPopup<AsyncWaitForTaskPopup.Input>
{
    private const int Failed = -1;

    [Serialized]
    internal AsyncPresenter _asyncPresenter = null!;

    protected override void OnConfigure(Input input)
    {
        // `Tcs` is optional in `Input` because `AsyncWaitForInternetPopup` overrides this method
        // and does not read it; here it is required.
        var source = input.Tcs ?? throw new ArgumentException($"The popup {input.Id} has no task to wait for.");
        ShowTexts(input);
        foreach (var (index, config) in input.ButtonConfigs.Index())
        {
            AddButton(
                config.ButtonTemplate,
                config.ButtonTextKey,
                () =>
                {
                    // The order matters: `Close` records the index first, so the `Finish` that
                    // follows the completed task finds an answer and leaves it. Reversed, the
                    // output could become the button count.
                    Close(index);
                    source.TrySetResult(true);
                }
            );
        }

        Subscriptions.Add(_asyncPresenter.Bind(CloseAfter(source.Task, input.ButtonConfigs.Length)));
    }

    protected void ShowTexts(Input input)
    {
        _title?.SetLocalisationKey(input.TitleKey);
        _description?.SetLocalisationKey(input.DescriptionKey);
    }

    private async Task CloseAfter(Task<bool> task, int buttonCount)
    {
        // `WhenAny` does not throw when the task fails or is cancelled, so both reach `Finish` as
        // -1. With two buttons, true gives 2 and false gives 3.
        await Task.WhenAny(task);
        Finish(
            !task.IsCompletedSuccessfully ? Failed
            : task.Result ? buttonCount
            : buttonCount + 1
        );
    }

    public readonly record struct ButtonConfig(SmartButton ButtonTemplate, LocalisationKey ButtonTextKey);

    public readonly record struct Input(
        LocalisationKey TitleKey,
        LocalisationKey DescriptionKey,
        ButtonConfig[] ButtonConfigs,
        TaskCompletionSource<bool>? Tcs = null
    ) : IHaveAnalyticsId
    {
        public object? DescriptionFormatParameter0 { get; init; }
        public object? DescriptionFormatParameter1 { get; init; }
        public object? DescriptionFormatParameter2 { get; init; }

        public string Id => TitleKey.Value;
    }
}
