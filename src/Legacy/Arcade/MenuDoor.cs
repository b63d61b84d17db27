/*
 * Starts the hints on Start and answers a click on the button with a question, of which only OK
 * stops the hints and quits.
 */
using Engine.Content;
using Engine.Scenes;
using Engine.Ui;
using Legacy.Settings;
using Legacy.Texts;
using Legacy.Ui;

namespace Legacy.Arcade;

/// <summary>Asks whoever wants to leave, and shows hints to whoever stays.</summary>
public sealed class MenuDoor : Component
{
    [Serialized]
    internal Button _button = null!;

    /// <summary>
    /// Hangs on the destruction of this component, not on the answer, so leaving by another way
    /// saves too.
    /// </summary>
    protected override void OnDestroy() => SettingsManager.Save();

    protected override void Start()
    {
        HintSystemManager.Instance?.StartShowingHints();
        // AddTo ends the subscription together with this component.
        _button
            .Clicks.Subscribe(_ =>
                PopUp.Instance!.Show(
                    TextBase.GetRaw("Input_Exit"),
                    TextBase.GetRaw("Arcade_Leave"),
                    PopUp.Buttons.OK | PopUp.Buttons.Cancel,
                    answer =>
                    {
                        if (answer == PopUp.Buttons.OK)
                        {
                            HintSystemManager.Instance?.StopShowingHints();
                            Application.Quit();
                        }
                    }
                )
            )
            .AddTo(this);
    }
}
