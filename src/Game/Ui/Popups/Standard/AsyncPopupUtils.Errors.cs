/*
 * Turns exceptions into popups that the player can answer. The entry methods choose the texts
 * through SpecificError or CriticalError and the label of the last button, then pass them to
 * ShowFailure, which builds the buttons, shows the popup in front and sees to a wish for support.
 * The result is an index into the buttons, so what a number means depends on the include flags
 * that the caller passed. ShowExceptionPopupAfterCheckingInternet and ShowErrorPopup first wait
 * for a connection.
 */
using Engine;
using Engine.Device;
using Engine.Files;
using Engine.Injection;
using Engine.Input;
using Microsoft.Extensions.Logging;
using RadazUvodarIderezi.Scripts.App;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Localisation;

namespace RadazUvodarIderezi.Scripts.UI.HUD;

public sealed partial class AsyncPopupUtils : IErrorPopup
{
    /// <summary>
    /// Waits for a connection if there is none. A failure that a lost connection explains is shown only with
    /// <paramref name="alwaysShow"/>; otherwise the output is made up: 0 if there may be another try, else 1.
    /// </summary>
    public async Task<AsyncChoiceUIPopup.Result> ShowExceptionPopupAfterCheckingInternet(
        Exception e,
        bool alwaysShow,
        bool includeTryAgain,
        bool includeSupport,
        bool globalStateException = false
    )
    {
        logger.LogError(
            e,
            "ShowExceptionPopup: Encountered {0} {1}",
            e.Message,
            includeTryAgain ? "will try again" : "will not try again"
        );
        // Has to be read before the wait: afterwards the connection is usually back, and nothing
        // would tell that the failure came while offline.
        var wasOffline = Reachability == NetworkReachability.None;
        await EnsureInternetConnectionWithPopup(NetworkReachability.Carrier);
        if (!alwaysShow && (wasOffline || RequestUtils.IsInternetReachabilityException(e)))
        {
            return new(includeTryAgain ? 0 : 1);
        }

        // Someone who was offline gets this far only with alwaysShow, and then sees the general
        // texts even if the exception has specific ones.
        var texts =
            !wasOffline && RequestUtils.TryHandleSpecificException(e, out var titleKey, out var descriptionKey)
                ? SpecificError(e, titleKey, descriptionKey)
                : CriticalError(e);
        return await ShowFailure(e, includeTryAgain, includeSupport, texts, globalStateException ? "QUIT" : "OK");
    }

    public Task<AsyncChoiceUIPopup.Result> ShowCriticalErrorPopup(
        Exception e,
        bool includeTryAgain,
        bool includeSupport
    ) => ShowExceptionPopup(e, includeTryAgain, includeSupport, CriticalError(e));

    /// <summary>For a failure that no state survives: the last way out ends the game.</summary>
    public Task<AsyncChoiceUIPopup.Result> ShowGlobalStateExceptionPopup(
        Exception e,
        bool includeTryAgain,
        bool includeSupport
    ) => ShowFailure(e, includeTryAgain, includeSupport, CriticalError(e), "QUIT");

    public Task<AsyncChoiceUIPopup.Result> ShowSpecificExceptionPopup(
        Exception exc,
        LocalisationKey titleKey,
        LocalisationKey descKey,
        bool includeTryAgain,
        bool includeSupport
    ) => ShowExceptionPopup(exc, includeTryAgain, includeSupport, SpecificError(exc, titleKey, descKey));

    /// <summary>Shows the input's texts in front of everything, over "try again" and "support" as asked for, and a last way out.</summary>
    public Task<AsyncChoiceUIPopup.Result> ShowExceptionPopup(
        Exception e,
        bool includeTryAgain,
        bool includeSupport,
        AsyncChoiceUIPopup.Input input
    ) => ShowFailure(e, includeTryAgain, includeSupport, input, "OK");

    async Task IErrorPopup.ShowErrorPopup(Exception error)
    {
        await EnsureInternetConnectionWithPopup(NetworkReachability.Carrier);
        // An overtaken request leaves only the OK button, as there is nothing for support to look
        // into.
        var needsHelp = !RequestUtils.IsOvertaken(error);
        await ShowFailure(error, includeTryAgain: false, includeSupport: needsHelp, CriticalError(error), "OK");
    }

    /// <summary>
    /// With both flags the buttons are 0 try again, 1 support and 2 way out; with support alone
    /// they are 0 support and 1 way out; with neither, the way out is 0.
    /// </summary>
    private async Task<AsyncChoiceUIPopup.Result> ShowFailure(
        Exception e,
        bool includeTryAgain,
        bool includeSupport,
        AsyncChoiceUIPopup.Input input,
        LocalisationKey wayOut
    )
    {
        if (RequestUtils.IsContentDamaged(e))
        {
            // Neither another try nor a report helps, and closing it is the way out too, which has its place after both.
            await ShowChoicePopup(
                input with
                {
                    ButtonConfigs = [ButtonOf(ButtonType.Cancel, wayOut)],
                },
                forceToFront: true
            );
            // The index the way out would have had among the usual buttons: 1 + 1 = 2 with both
            // flags, 0 with none. The popup's own result is dropped, since its single button would
            // report 0, which callers with includeTryAgain read as another try.
            return new((includeTryAgain ? 1 : 0) + (includeSupport ? 1 : 0));
        }

        List<AsyncChoiceUIPopup.ButtonConfig> buttons = includeTryAgain
            ? [ButtonOf(ButtonType.Confirm, "TRY_AGAIN")]
            : [];
        // The count before the button is added is its index: 1 after "try again", otherwise 0.
        var supportIndex = buttons.Count;
        if (includeSupport)
        {
            buttons.Add(ButtonOf(ButtonType.Secondary, "SUPPORT"));
        }

        buttons.Add(ButtonOf(ButtonType.Cancel, wayOut));
        var result = await ShowChoicePopup(input with { ButtonConfigs = [.. buttons] }, forceToFront: true);
        // Without a support button supportIndex is the index of the way out, so includeSupport
        // must be tested as well. The caller still receives the support index once this is done.
        if (includeSupport && result.HasOutput && result.Output == supportIndex)
        {
            await AskForSupport(e);
        }

        return result;
    }

    /// <summary>
    /// The button list stays empty because ShowFailure puts its own in place of it.
    /// </summary>
    private static AsyncChoiceUIPopup.Input SpecificError(Exception e, LocalisationKey title, LocalisationKey text) =>
        new(title.Localise(), text.LocaliseFormat(e.Message), []);

    /// <summary>
    /// The first match wins, so the order matters: damaged content on a nearly full disk is
    /// reported as lack of space, though ShowFailure still gives it the single button. The disk
    /// test looks at the device as it is now, not at the exception.
    /// </summary>
    private static AsyncChoiceUIPopup.Input CriticalError(Exception e) =>
        RequestUtils.IsWithoutAnswer(e) ? new("NO_ANSWER_TITLE".Localise(), "NO_ANSWER_DESCRIPTION".Localise(), [])
        : RequestUtils.IsOvertaken(e)
            ? new("CHANGED_MEANWHILE".Localise(), "CHANGED_MEANWHILE_DESCRIPTION".Localise(), [])
        : Application.Current.Device.FreeDiskMegabytes < DataFolder.LeastFreeMegabytes
            ? new("DISK_SPACE_WARNING_TITLE".Localise(), "DISK_FULL_DESC".Localise(), [])
        : RequestUtils.IsContentDamaged(e)
            ? new("GAME_DAMAGED_TITLE".Localise(), "GAME_DAMAGED_DESCRIPTION".Localise(), [])
        : new(
            "CRITICAL_ERROR_TITLE_RELEASE".Localise(),
            "CRITICAL_ERROR_DESCRIPTION_RELEASE".LocaliseFormat(GlobalPayloads.SessionId),
            []
        );

    /// <summary>Never waits for the global scope: the error may be that it does not load.</summary>
    private async Task AskForSupport(Exception error)
    {
        if (
            lazyResolver.TryResolve<GlobalLauncher, Scope>(out var global)
            && global.TryResolve<ISupportLinks>(out var support)
            && support.BuildUrl(GlobalPayloads.SessionId, subject: null) is { } address
        )
        {
            Application.Current.Window.OpenUrl(address);
            return;
        }

        // Reached if the global scope is not there, has no support links or gives no address. The
        // text is copied before the popup says so, and the popup bypasses ShowFailure, so it does
        // not offer support again.
        Application.Current.Input.Clipboard.Text = $"SessionId: {GlobalPayloads.SessionId}\n{error}";
        await ShowChoicePopup(
            new("SUPPORT".Localise(), "SUPPORT_REPORT_COPIED".Localise(), [ButtonOf(ButtonType.Confirm, "OK")]),
            forceToFront: true
        );
    }
}
