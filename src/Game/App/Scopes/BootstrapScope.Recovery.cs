/*
 * Decides what follows an exception that nobody handled. RecoverOrQuit logs it, then either quits
 * at once because there is no container yet, quits through ForceQuit, or disposes this scope and
 * loads the first scene again. ShouldReboot makes that choice from the type of the exception, the
 * state of the network and, last, the player's answer to a popup. Once _ending is cancelled,
 * neither a quit nor a reboot is started from here.
 */
using Engine;
using Engine.Async;
using Engine.Device;
using Engine.Injection;
using Microsoft.Extensions.Logging;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.PlayFab;
using RadazUvodarIderezi.Scripts.UI.HUD;

namespace RadazUvodarIderezi.Scripts.App;

public sealed partial class BootstrapScope
{
    /// <summary>
    /// The Output values of the popup's two buttons, as ShouldReboot compares them.
    /// </summary>
    private const int TryAgain = 0;
    private const int Support = 1;

    /// <summary>Where every failure ends that nobody has handled: in a new start within this process, or with exit code 1.</summary>
    public async Task RecoverOrQuit(Exception exception)
    {
        var application = Application.Current;
        var logger = IsBuilt ? SafeLog.GetLoggerSafe(Container) : SafeLog.GetSafeLogger();
        logger.LogError(exception, "Caught state machine exception");
        // Without a container neither ForceQuit nor the popups can be resolved, so the application
        // is told directly.
        if (!IsBuilt)
        {
            application.Quit((int)ExitCode.CaughtException);
            return;
        }

        Container.Resolve<LoggerConfigTitleData>().UnblockRemoteLogging();
        // Batch mode has nobody to answer a popup, so it skips ShouldReboot and quits, even after
        // a ForceRestartException.
        var reboots = !application.Device.IsBatchMode && await ShouldReboot(exception, logger);
        // The scope can end while the player is still being asked, and then the end already under
        // way must not be followed by a second one.
        if (_ending.IsCancellationRequested)
        {
            return;
        }

        if (!reboots)
        {
            Container.Resolve<ForceQuit>().Quit(ExitCode.CaughtException);
            return;
        }

        logger.LogInformation("Rebooting...");
        // From here on the container is gone; only the local application is still used.
        Dispose();

        // What the disposal has cancelled winds down first, and a boot that fails at once cannot recurse.
        await Frame.Next();
        application.LoadFirstScene();
    }

    private static Task<AsyncChoiceUIPopup.Result> ShowGlobalStateException(Scope resolver, Exception exception) =>
        resolver
            .Resolve<AsyncPopupUtils>()
            .ShowExceptionPopupAfterCheckingInternet(
                exception,
                alwaysShow: true,
                includeTryAgain: true,
                includeSupport: true,
                globalStateException: true
            );

    private async Task<bool> ShouldReboot(Exception exception, ILogger logger)
    {
        // Both are cured by a fresh start, so the player is not asked.
        if (exception is MaintenanceModeException or ForceRestartException)
        {
            return true;
        }

        // Of another version he has been told already, and the same game will never be the right one.
        if (exception is ForceQuitException or VersionMismatchException)
        {
            return false;
        }

        try
        {
            // Offline, the return of the connection stands for the player's consent: the wait ends
            // in a reboot without a further question.
            if (DebugInternetReachability.NetworkReachability == NetworkReachability.None)
            {
                Application.Current.Log.Error("RecoverOrQuit waiting for internet");
                await Container
                    .Resolve<AsyncPopupUtils>()
                    .EnsureInternetConnectionWithPopup(NetworkReachability.Carrier);
                return true;
            }

            AsyncChoiceUIPopup.Result answer;
            // Support does not settle the matter, so the popup comes back: the answers 1, 1, 0
            // show it three times and then reboot.
            do
            {
                answer = await ShowGlobalStateException(Container, exception);
            } while (answer is { HasOutput: true, Output: Support });

            // A popup closed without an answer counts as trying again.
            return answer is { HasOutput: false } or { Output: TryAgain };
        }
        catch (Exception failure) when (!_ending.IsCancellationRequested)
        {
            // A popup that fails counts as a no. When _ending is cancelled the filter lets the
            // exception pass to the caller instead.
            logger.LogError(failure, "The player could not be asked whether to try again, so the game ends");
            return false;
        }
    }
}
