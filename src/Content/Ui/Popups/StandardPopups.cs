/*
 * Lays out dialogs for choices, waiting, text entry, rebinding and terms. Each entry passes
 * Dialog.Template a function that adds widgets to the dialog and returns a popup component holding
 * references to them. Widgets join the dialog in the order the calls run, so moving a line, even
 * inside an object initialiser, can move a widget. Texts known in advance are given as keys here,
 * while the others stay at default.
 */
using Content.Baking;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Scripts.UI.HUD;
using RadazUvodarIderezi.Scripts.UI.Kit;

namespace Content.Ui;

[Package("Popups")]
internal static class StandardPopups
{
    /// <summary>
    /// Counts characters, and limits both text fields below.
    /// </summary>
    private const int LongestEntry = 64;

    /// <summary>
    /// Stacks its buttons in a column of the body instead of using the dialog's own button row. The
    /// column starts inactive.
    /// </summary>
    public static Entry<AsyncChoiceUIPopupVertical> VerticalChoice { get; } =
        Dialog.Template(
            dialog => new AsyncChoiceUIPopupVertical
            {
                _title = dialog.Title(),
                _description = dialog.Description(),
                _buttonParent = dialog.Body.Column().Named("Buttons").Inactive(),
            },
            width: 700
        );

    public static Entry<AsyncWaitForTaskPopup> WaitForTask { get; } =
        Dialog.Template(dialog => PopupBasics.Waiting<AsyncWaitForTaskPopup>(dialog, Icons.Clock));

    /// <summary>The game asks for a word only before it deletes something, so its main button is the way out.</summary>
    public static Entry<AsyncBaseInputFieldUIPopup> Question { get; } =
        Dialog.Template(dialog =>
        {
            var (title, description) = (dialog.Title(), dialog.Description());
            // The field is made before the initialiser because two members need it: the input
            // itself and the LocaliseText on its placeholder. Both text popups require that
            // placeholder to exist.
            var input = dialog.Body.InputField(characterLimit: LongestEntry);
            var buttons = dialog.Buttons();
            return new AsyncBaseInputFieldUIPopup
            {
                _title = title,
                _descriptionText = description,
                _inputField = input,
                _placeholderText = input.Placeholder!.SceneObject.Require<LocaliseText>(),
                _confirmButton = buttons.Button(default),
                _cancelButton = buttons.PrimaryButton(default).SoundingBack(),
            };
        });

    public static Entry<AsyncInputFieldUIPopup> CheckedEntry { get; } =
        Dialog.Template(dialog =>
        {
            var title = dialog.Title(icon: Icons.Edit);
            var description = dialog.Description();
            // The inner column keeps the warning close under the field. Its row has a fixed height
            // of 28, so the space is taken even before there is a warning, and the submit button
            // below does not shift when one appears.
            var entry = dialog.Body.Column(Space.Tight);
            var input = entry.InputField(characterLimit: LongestEntry);
            return new AsyncInputFieldUIPopup
            {
                _title = title,
                _descriptionText = description,
                _inputField = input,
                _placeholderText = input.Placeholder!.SceneObject.Require<LocaliseText>(),
                _warningText = entry.Row().Tall(28).Label(default, TextStyle.Small).Colored(UiColors.Gold),
                _submitButton = dialog.Body.PrimaryButton("CONFIRM").Button,
            };
        });

    /// <summary>
    /// The title never changes, so the popup component gets no reference to it. The note about a
    /// missing gamepad starts inactive and is handed over for the popup to show.
    /// </summary>
    public static Entry<AsyncControllerInputPopup> Rebinding { get; } =
        Dialog.Template(dialog =>
        {
            dialog.Title("REBIND_TITLE", Icons.Swap);
            var description = dialog.Description();
            var noGamepad = dialog.Body.Label("REBIND_NO_GAMEPAD", TextStyle.Small).Colored(UiColors.Gold).Inactive();
            var buttons = dialog.Buttons();
            var cancel = buttons.Button("CANCEL").SoundingBack();
            var confirm = buttons.PrimaryButton("CONFIRM");
            // Cancel is added first, but focus starts on confirm, so the order of the buttons does
            // not decide the selection.
            dialog.Popup.FirstSelected = confirm.Button;
            return new AsyncControllerInputPopup
            {
                _description = description,
                _noGamepadText = noGamepad,
                _confirmButton = confirm,
                _cancelButton = cancel,
            };
        });

    /// <summary>The whole text stands in the popup. Its links appear once it is published somewhere and their addresses are set.</summary>
    public static Entry<AsyncTermsOfServicePopup> Terms { get; } =
        Dialog.Template(
            dialog =>
            {
                // Without a way to dismiss the title, the player has to answer through the
                // buttons.
                dialog.Title("TERMS_TITLE", Icons.Document, isDismissible: false);
                Clause(dialog.Body, Icons.Mask, "TERMS_GAME");
                Clause(dialog.Body, Icons.Crew, "TERMS_CONDUCT");
                Clause(dialog.Body, Icons.Lock, "TERMS_DATA");
                var buttons = dialog.Buttons();
                // The links span the body's bottom edge rather than taking a line of their own.
                // Measured from that edge, the insets put the row's bottom 4 up and its top 44 up,
                // which leaves a band 40 high.
                var links = dialog
                    .Body.Row(Space.Wide)
                    .Aligned(Anchor.Center)
                    .Spanning(Anchor.BottomLeft, Anchor.BottomRight, new Insets(0, -44, 0, 4));
                return new AsyncTermsOfServicePopup
                {
                    _buttonParent = buttons,
                    _privacyButton = links.Link("TERMS_PRIVACY_LINK", Icons.External),
                    _termsButton = links.Link("TERMS_TITLE", Icons.External),
                };
            },
            width: 1080
        );

    /// <summary>
    /// One key yields two texts: TERMS_DATA is the clause itself and TERMS_DATA_HEADING its
    /// heading, so a new clause needs both in the localisation. The body size is changed on a copy
    /// of the style, which leaves TextStyle.Body as it is for others.
    /// </summary>
    private static void Clause(SceneObject parent, Sprite icon, string key)
    {
        var row = parent.Row(Space.Apart).Aligned(Anchor.TopLeft).Padded(new Insets(6, 0, 0, 0));
        row.Icon(icon, 34, UiColors.Faint);
        var words = row.Column(Space.Hair).Grow();
        words.Label($"{key}_HEADING", TextStyle.Lead);
        words.Label(key, TextStyle.Body with { Size = 21 });
    }
}
