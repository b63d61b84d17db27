/*
 * Builds one button for each config the caller passes and answers with the index of the one
 * pressed. The two link buttons are separate from these: they open an address and leave the dialog
 * up.
 */
using Engine.Content;
using Engine.Device;
using RadazUvodarIderezi.Scripts.Core;

namespace RadazUvodarIderezi.Scripts.UI.HUD;

/// <summary>The terms of service, with the caller's buttons and a link for each address that is set.</summary>
public sealed class AsyncTermsOfServicePopup : AsyncButtonsPopup<AsyncTermsOfServicePopup.Input>
{
    [Serialized]
    internal SmartButton _privacyButton = null!;

    [Serialized]
    internal SmartButton _termsButton = null!;

    [Serialized]
    internal string _privacyPolicyURL = "";

    [Serialized]
    internal string _termsOfServiceURL = "";

    protected override void OnConfigure(Input input)
    {
        foreach (var (index, config) in input.ButtonConfigs.Index())
        {
            // The index is captured anew for each button, so the third config answers 2.
            // Reordering the configs changes what the caller receives.
            AddButton(config.ButtonTemplate, config.ButtonTextKey, () => Close(index));
        }

        Link(_privacyButton, _privacyPolicyURL);
        Link(_termsButton, _termsOfServiceURL);
    }

    private void Link(SmartButton button, string address)
    {
        // A button without an address is hidden. Its click is subscribed all the same, which has
        // no effect while it cannot be pressed.
        button.SceneObject.IsActive = address.Length > 0;
        Subscriptions.Add(button.OnClickAsObservable().Subscribe(_ => Application.Window.OpenUrl(address)));
    }

    public readonly record struct Input(AsyncChoiceUIPopup.ButtonConfig[] ButtonConfigs) : IHaveAnalyticsId
    {
        public string Id => nameof(AsyncTermsOfServicePopup);
    }
}
