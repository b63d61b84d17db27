/*
 * Shows a text field with optional description, placeholder and buttons, and returns what was
 * typed. OnConfigure fills in the parts and ties each way of ending to Close: confirming or
 * submitting passes the text, cancelling passes null. Nothing checks the text, so an empty string
 * is a valid answer and differs from null.
 */
using Engine.Content;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Localisation;

namespace RadazUvodarIderezi.Scripts.UI.HUD;

/// <summary>Asks for a line of text. Cancelling gives a null output; a part without a key is left out.</summary>
public sealed class AsyncBaseInputFieldUIPopup : AsyncUIPopup<AsyncBaseInputFieldUIPopup.Input, string?>
{
    [Serialized]
    internal LocaliseText _title = null!;

    [Serialized]
    internal LocaliseText _descriptionText = null!;

    [Serialized]
    internal LocaliseText _placeholderText = null!;

    [Serialized]
    internal InputField _inputField = null!;

    [Serialized]
    internal SmartButton _confirmButton = null!;

    [Serialized]
    internal SmartButton _cancelButton = null!;

    protected override void OnConfigure(Input input)
    {
        _title.SetLocalisationKey(input.TitleKey);
        _descriptionText.SceneObject.IsActive = input.DescriptionKey.IsValid;
        _descriptionText.SetLocaliser(TextOf(input.DescriptionKey));
        _placeholderText.SetLocaliser(TextOf(input.PlaceholderKey));
        // Starts the field empty, whatever text the template holds.
        _inputField.SetWithoutNotify("");
        Offer(_confirmButton, input.ConfirmKey, () => Close(_inputField.Value));
        Offer(_cancelButton, input.CancelKey, () => Close(null));
        // Submitting from the field counts as confirming, so it is wired up only when there is a
        // confirm button.
        if (input.ConfirmKey.IsValid)
        {
            Subscriptions.Add(_inputField.Submits.Subscribe(Close));
        }
    }

    /// <summary>
    /// Editing begins only once the popup is fully visible, not while it is being configured.
    /// </summary>
    protected override void OnVisibilityChanged(Visibility visibility)
    {
        base.OnVisibilityChanged(visibility);
        if (visibility == Visibility.Visible)
        {
            _inputField.BeginEditing();
        }
    }

    private static ILocaliser TextOf(LocalisationKey key) => key.IsValid ? key.Localise() : Localiser.Empty;

    /// <summary>
    /// A button without a key is switched off but still subscribed. The action runs at the press,
    /// so confirming reads the text as it is then.
    /// </summary>
    private void Offer(SmartButton button, LocalisationKey key, Action pressed)
    {
        button.SceneObject.IsActive = key.IsValid;
        button.SetText(TextOf(key));
        Subscriptions.Add(button.OnClickAsObservable().Subscribe(_ => pressed()));
    }

    public readonly record struct Input(
        LocalisationKey TitleKey,
        LocalisationKey DescriptionKey,
        LocalisationKey PlaceholderKey,
        LocalisationKey ConfirmKey,
        LocalisationKey CancelKey
    ) : IHaveAnalyticsId
    {
        public string Id => TitleKey.Value;
    }
}
