/*
 * Builds the plain dialogs and hands them to the AsyncPopupManager, whose task brings the player's
 * answer. Notices, warnings and confirmations become an AsyncPopupConfig; the matching
 * ShowChoicePopup overload turns its button kinds into templates through ButtonOf and passes the
 * finished input to the other overload, which queues it. Dialogs with a popup class of their own,
 * for text or controller input, go straight to the manager. The constructor's parameters also
 * serve the connection, error and purchase dialogs of this class.
 */
using Engine.Injection;
using Microsoft.Extensions.Logging;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Localisation;

namespace RadazUvodarIderezi.Scripts.UI.HUD;

/// <summary>The standard dialogs. Each scope that shows popups has its own.</summary>
public sealed partial class AsyncPopupUtils(
    AsyncPopupManager asyncPopupManager,
    UITemplates uiTemplates,
    ILogger logger,
    Scope objectResolver,
    LazyResolver lazyResolver
)
{
    /// <summary>
    /// The output is the index of the pressed button in the input's ButtonConfigs. Error dialogs
    /// set forceToFront so that they do not wait behind popups already queued.
    /// </summary>
    public Task<AsyncChoiceUIPopup.Result> ShowChoicePopup(AsyncChoiceUIPopup.Input input, bool forceToFront = false) =>
        forceToFront
            ? asyncPopupManager.AddToTopOfQueue<AsyncChoiceUIPopup, AsyncChoiceUIPopup.Input, int>(input)
            : asyncPopupManager.AddToQueue<AsyncChoiceUIPopup, AsyncChoiceUIPopup.Input, int>(input);

    /// <summary>Asks the player to choose. True if he pressed the first button.</summary>
    public async Task<bool> ShowChoicePopup(AsyncPopupConfig config)
    {
        // The order is kept, so the caller's first button has index 0. The array must not be null,
        // as it is in a default AsyncPopupConfig, or ConvertAll throws.
        var buttons = Array.ConvertAll(config.ButtonConfigs, button => ButtonOf(button.Type, button.Key));
        var input = new AsyncChoiceUIPopup.Input(config.TitleLocaliser, config.DescriptionLocaliser, buttons);
        // A popup that ends without an output counts as a no. With Confirm and Cancel in that
        // order, output 0 gives true and output 1 gives false.
        return await ShowChoicePopup(input) is { HasOutput: true, Output: 0 };
    }

    /// <summary>Asks the player to confirm or to cancel. True if he confirmed.</summary>
    public Task<bool> ShowChoiceWithCancelPopup(
        LocalisationKey titleKey,
        LocalisationKey descriptionKey,
        LocalisationKey confirmButtonKey,
        LocalisationKey cancelButtonKey
    ) =>
        ShowChoicePopup(
            new AsyncPopupConfig(
                titleKey.Localise(),
                descriptionKey.Localise(),
                [(ButtonType.Confirm, confirmButtonKey), (ButtonType.Cancel, cancelButtonKey)]
            )
        );

    /// <summary>
    /// Asks before something is lost. Its main button leaves all as it is. True if the player goes through with it.
    /// </summary>
    public Task<bool> ShowWarningPopup(
        LocalisationKey titleKey,
        ILocaliser description,
        LocalisationKey proceedButtonKey,
        LocalisationKey stayButtonKey
    ) =>
        ShowChoicePopup(
            new AsyncPopupConfig(
                titleKey.Localise(),
                description,
                [(ButtonType.Secondary, proceedButtonKey), (ButtonType.Confirm, stayButtonKey)]
            )
        );

    /// <summary>
    /// The output type is nullable here, so callers have to allow for a null text even where there
    /// is an output.
    /// </summary>
    public Task<AsyncBaseInputFieldUIPopup.Result> ShowInputChoicePopup(
        LocalisationKey titleKey,
        LocalisationKey descriptionKey,
        LocalisationKey placeholderKey,
        LocalisationKey confirmButtonKey,
        LocalisationKey cancelButtonKey
    ) =>
        asyncPopupManager.AddToQueue<AsyncBaseInputFieldUIPopup, AsyncBaseInputFieldUIPopup.Input, string?>(
            new(titleKey, descriptionKey, placeholderKey, confirmButtonKey, cancelButtonKey)
        );

    public Task<AsyncInputFieldUIPopup.Result> ShowInputPopup(AsyncInputFieldUIPopup.Input input) =>
        asyncPopupManager.AddToQueue<AsyncInputFieldUIPopup, AsyncInputFieldUIPopup.Input, string>(input);

    public Task<AsyncControllerInputPopup.Result> ShowControllerInputPopup(AsyncControllerInputPopup.Input input) =>
        asyncPopupManager.AddToQueue<
            AsyncControllerInputPopup,
            AsyncControllerInputPopup.Input,
            AsyncControllerInputPopup.Output
        >(input);

    /// <summary>
    /// The number goes into the text's format with no conversion here, so it must come in the unit
    /// that the text names.
    /// </summary>
    public Task ShowNotEnoughDiskSpacePopup(float recommendedDiskSpace) =>
        ShowNotice("DISK_SPACE_WARNING_TITLE", "DISK_SPACE_WARNING_DESC".LocaliseFormat(recommendedDiskSpace));

    /// <summary>
    /// ToLocalTime takes a time of unspecified kind for UTC and leaves a local one as it is. A UTC
    /// time of 18:00 is shown as 20:00 to a player at UTC+2.
    /// </summary>
    public Task ShowMaintenanceComingSoon(DateTime nextMaintenanceTime) =>
        ShowNotice(
            "MAINTENANCE_MODE_TITLE",
            "MAINTENANCE_MODE_COMING_SOON".LocaliseFormat(nextMaintenanceTime.ToLocalTime())
        );

    /// <summary>Tells the player to update. Always false, since there is no going on with another version.</summary>
    public async Task<bool> ShowVersionMismatchPopup(string message)
    {
        // The only button has index 0 whatever its kind, so the popup's answer says nothing and is
        // dropped. Cancel changes just the template.
        await ShowNotice(
            "VERSION_MISMATCH_TITLE",
            "VERSION_MISMATCH_DESCRIPTION".LocaliseFormat(message),
            ButtonType.Cancel
        );
        return false;
    }

    /// <summary>Tells the player something, with one button to go on.</summary>
    public Task ShowNotice(LocalisationKey titleKey, ILocaliser description, ButtonType button = ButtonType.Confirm) =>
        ShowChoicePopup(new AsyncPopupConfig(titleKey.Localise(), description, [(button, "OK")]));

    /// <summary>
    /// A new ButtonType needs a case here, or building the dialog throws before anything is queued.
    /// The template comes from this instance's UITemplates, which is why callers who compose their
    /// own input ask the instance for its buttons.
    /// </summary>
    public AsyncChoiceUIPopup.ButtonConfig ButtonOf(ButtonType type, LocalisationKey key) =>
        new(
            type switch
            {
                ButtonType.Confirm => uiTemplates.ConfirmButtonTemplate,
                ButtonType.Cancel => uiTemplates.CancelButtonTemplate,
                ButtonType.Secondary => uiTemplates.SecondaryButtonTemplate,
                ButtonType.Auth => uiTemplates.AuthenticateOptionTemplate,
                _ => throw new InvalidOperationException($"There is no template for buttons of type {type}."),
            },
            key
        );
}
