/*
 * Edits a line of text under rules given in the input and closes only with text that passes them.
 * Check runs on each change and keeps its verdict in the submit button's Interactable, which
 * Submit then reads for the button and the field alike. The output is the text itself, and no path
 * in this class closes the popup without one.
 */
using Engine.Content;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Localisation;
using RadazUvodarIderezi.Scripts.UI.Kit;

namespace RadazUvodarIderezi.Scripts.UI.HUD;

/// <summary>Asks for a line of text, and says what is wrong with it until it may be submitted.</summary>
public sealed class AsyncInputFieldUIPopup : AsyncUIPopup<AsyncInputFieldUIPopup.Input, string>
{
    /// <summary>
    /// These names are also the localisation keys of the warnings, so renaming a constant changes
    /// the text that is looked up.
    /// </summary>
    public const string INPUT_WARNING_MINAMOUNT = nameof(INPUT_WARNING_MINAMOUNT);
    public const string INPUT_WARNING_SPECIALCHAR = nameof(INPUT_WARNING_SPECIALCHAR);
    private const string Cut = "INPUT_NOTE_CUT";

    [Serialized]
    internal LocaliseText _title = null!;

    [Serialized]
    internal LocaliseText _descriptionText = null!;

    [Serialized]
    internal LocaliseText _placeholderText = null!;

    [Serialized]
    internal InputField _inputField = null!;

    [Serialized]
    internal Button _submitButton = null!;

    [Serialized]
    internal LocaliseText _warningText = null!;

    protected override void OnConfigure(Input input)
    {
        _title.SetLocalisationKey(input.TitleKey);
        _descriptionText.SceneObject.IsActive = input.DescriptionKey.IsValid;
        if (input.DescriptionKey.IsValid)
        {
            _descriptionText.SetLocalisationKey(input.DescriptionKey);
        }

        _placeholderText.SetLocalisationKey(input.PlaceholderKey);
        _inputField.SetWithoutNotify(input.InitialInputFieldText);
        Subscriptions.Add(_inputField.Changes.Subscribe(text => Check(text, input)));
        Subscriptions.Add(_inputField.Submits.Subscribe(_ => Submit()));
        Subscriptions.Add(_submitButton.Clicks.Subscribe(_ => Submit()));
        // The initial text was set without a notification, so it is checked by hand once.
        // Otherwise the button and the warning would keep the template's state until the first key
        // press.
        Check(_inputField.Value, input);
    }

    protected override void OnVisibilityChanged(Visibility visibility)
    {
        base.OnVisibilityChanged(visibility);
        if (visibility == Visibility.Visible)
        {
            _inputField.BeginEditing();
        }
    }

    private void Check(string text, Input rules)
    {
        // The first broken rule wins: with a minimum of 3, "a!" is reported as too short and "ab!"
        // for its character. Only ASCII letters and digits pass the second rule, so a space or an
        // accented letter fails. Empty text passes it, and is stopped only by a minimum length.
        var warning =
            rules.RequireMinCharacterLength && text.Length < rules.MinCharacterLength ? INPUT_WARNING_MINAMOUNT
            : rules.IsAlphaNumeric && !text.All(char.IsAsciiLetterOrDigit) ? INPUT_WARNING_SPECIALCHAR
            : null;
        // Only a note, which does not block submitting: with 10 shown characters a text of 12 may
        // be sent, and the note names the 10. A warning takes precedence over it.
        var isCut = rules.ShownCharacters > 0 && text.Length > rules.ShownCharacters;
        _submitButton.Interactable = warning is null;
        _warningText.SceneObject.IsActive = warning is not null || isCut;
        if (warning is not null)
        {
            _warningText.SetLocaliser(warning.LocaliseFormat(rules.MinCharacterLength));
        }
        else if (isCut)
        {
            _warningText.SetLocaliser(Cut.LocaliseFormat(rules.ShownCharacters));
        }
    }

    /// <summary>
    /// Submitting from the field bypasses the button, so the verdict has to be tested here too.
    /// Rejected text stays in the field, with an error sound and the focus back on it.
    /// </summary>
    private void Submit()
    {
        if (_submitButton.Interactable)
        {
            Close(_inputField.Value);
            return;
        }

        Application.UiSounds.Play(UiSound.Error);
        _inputField.BeginEditing();
    }

    /// <param name="ShownCharacters">Of a longer text others see only so many, which it then says; 0 for all.</param>
    public readonly record struct Input(
        LocalisationKey TitleKey,
        LocalisationKey PlaceholderKey,
        string InitialInputFieldText = "",
        bool IsAlphaNumeric = false,
        bool RequireMinCharacterLength = false,
        int MinCharacterLength = 0,
        LocalisationKey DescriptionKey = default,
        int ShownCharacters = 0
    ) : IHaveAnalyticsId
    {
        public string Id => TitleKey.Value;
    }
}
