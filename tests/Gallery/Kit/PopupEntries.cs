using Content.Ui;
using Engine.Async;
using Engine.Device;
using RadazUvodarIderezi.Scripts.Localisation;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.Simulation;
using RadazUvodarIderezi.Scripts.UI.HUD;

namespace Gallery.Kit;

internal static class PopupEntries
{
    [GalleryEntry(At = 1)]
    public static void PopupChoice(Stage stage) =>
        Show(stage, (popups, _) => popups.ShowWarningPopup("QUIT_TITLE", "QUIT_MESSAGE".Localise(), "OK", "CANCEL"));

    [GalleryEntry(At = 1)]
    public static void PopupError(Stage stage) =>
        Show(
            stage,
            (popups, _) =>
                popups.ShowCriticalErrorPopup(new TimeoutException(), includeTryAgain: true, includeSupport: true)
        );

    [GalleryEntry(At = 1)]
    public static void PopupOverlong(Stage stage) =>
        Show(
            stage,
            (popups, _) =>
                popups.ShowVersionMismatchPopup(string.Concat(Enumerable.Repeat("1.4.0 is not 1.5.2. ", 200)))
        );

    [GalleryEntry(At = 1)]
    public static void PopupVertical(Stage stage) =>
        Show(
            stage,
            (_, manager) =>
                manager.AddToQueue<AsyncChoiceUIPopupVertical, AsyncChoiceUIPopupVertical.Input, int>(
                    new(
                        "DISK_SPACE_WARNING_TITLE",
                        "DISK_SPACE_WARNING_DESC",
                        2.5f,
                        [
                            new(PopupBasics.ConfirmButton.Value, "CONTINUE"),
                            new(PopupBasics.AuthenticateOption.Value, "SUPPORT"),
                            new(PopupBasics.CancelButton.Value, "QUIT"),
                        ]
                    )
                )
        );

    [GalleryEntry(At = 1)]
    public static void PopupQuestion(Stage stage) =>
        Show(
            stage,
            (popups, _) =>
                popups.ShowInputChoicePopup(
                    "RESET_PLAYER_CONFIRMATION_TITLE",
                    "RESET_PLAYER_CONFIRMATION_DESCRIPTION",
                    "RESET_PLAYER_CONFIRMATION_PLACEHOLDER",
                    "RESET_PLAYER_CONFIRM",
                    "RESET_PLAYER_CANCEL"
                )
        );

    [GalleryEntry(At = 1)]
    public static void PopupName(Stage stage) =>
        Show(
            stage,
            (_, manager) =>
                manager.AddToQueue<AsyncInputFieldUIPopup, AsyncInputFieldUIPopup.Input, string>(
                    new("CHANGE_DISPLAY_NAME", "CHANGE_DISPLAY_NAME_PLACEHOLDER", "Al", true, true, 3)
                )
        );

    /// <summary>What a known player reads who comes to a friend's services for the first time.</summary>
    [GalleryEntry(At = 1)]
    public static void PopupFirstName(Stage stage) =>
        Show(
            stage,
            (_, manager) =>
                manager.AddToQueue<AsyncInputFieldUIPopup, AsyncInputFieldUIPopup.Input, string>(
                    new(
                        "CHOOSE_DISPLAY_NAME",
                        "CHANGE_DISPLAY_NAME_PLACEHOLDER",
                        InitialInputFieldText: "NoraThirtySevenBelow",
                        DescriptionKey: "NEW_TO_THESE_SERVICES",
                        ShownCharacters: PlayFabDataBehaviour.LongestDisplayName
                    )
                )
        );

    [GalleryEntry(At = 1)]
    public static void PopupRebinding(Stage stage) =>
        Show(stage, (popups, _) => popups.ShowControllerInputPopup(new(InputActionId.Action.Reload)));

    [GalleryEntry(At = 1)]
    public static void PopupOffline(Stage stage)
    {
        stage.Application.Device.Reachability = NetworkReachability.Carrier;
        Show(stage, (popups, _) => popups.ShowWaitForInternetPopup());
    }

    [GalleryEntry(At = 1)]
    public static void PopupWaiting(Stage stage) =>
        Show(
            stage,
            (_, manager) =>
                manager.AddToQueue<AsyncWaitForTaskPopup, AsyncWaitForTaskPopup.Input, int>(
                    AsyncPopupUtils.GetWaitForInternetInput() with
                    {
                        Tcs = new(),
                    }
                )
        );

    [GalleryEntry(At = 1)]
    public static void PopupTerms(Stage stage) =>
        Show(
            stage,
            (popups, manager) =>
                manager.AddToQueue<AsyncTermsOfServicePopup, AsyncTermsOfServicePopup.Input, int>(
                    new([
                        popups.ButtonOf(ButtonType.Cancel, "TERMS_DECLINE_BUTTON"),
                        popups.ButtonOf(ButtonType.Confirm, "TERMS_ACCEPT_BUTTON"),
                    ])
                )
        );

    private static void Show(Stage stage, Func<AsyncPopupUtils, AsyncPopupManager, Task> show)
    {
        var services = stage.Services();
        stage.ShowScreen(KitEntries.SampleScreen, services);
        show(services.Resolve<AsyncPopupUtils>(), services.Resolve<AsyncPopupManager>()).Forget();
    }
}
