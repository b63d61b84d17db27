/*
 * Holds the player at a waiting popup until a connection is there.
 * EnsureInternetConnectionWithPopup is the guarded way in: it compares the current reachability
 * with the minimum, raises a flag on this instance and calls ShowWaitForInternetPopup, which
 * queues the popup and then waits for the connection itself. Both waits on RequestUtils are tied
 * to the scope's Ending token.
 */
using Engine.Device;
using Microsoft.Extensions.Logging;
using RadazUvodarIderezi.Scripts.Core;

namespace RadazUvodarIderezi.Scripts.UI.HUD;

public sealed partial class AsyncPopupUtils : IConnectionPopups
{
    /// <summary>
    /// Raised before the popup is asked for and lowered in the finally block, also after a failure.
    /// No await lies between its check and its raising, so two callers on one thread cannot both
    /// open a popup.
    /// </summary>
    private bool _alreadyAwaitingInternet;

    private static NetworkReachability Reachability => DebugInternetReachability.NetworkReachability;

    public static AsyncWaitForTaskPopup.Input GetWaitForInternetInput() =>
        new("WAITING_FOR_INTERNET_TITLE", "WAITING_FOR_INTERNET_DESCRIPTION", []);

    /// <summary>Callers that come while the popup is up wait without one of their own.</summary>
    public async Task<NetworkReachability> EnsureInternetConnectionWithPopup(NetworkReachability minimum)
    {
        if (Reachability >= minimum || _alreadyAwaitingInternet)
        {
            await RequestUtils.WaitForInternetConnection(minimum, objectResolver.Ending);
            return Reachability;
        }

        _alreadyAwaitingInternet = true;
        try
        {
            return await ShowWaitForInternetPopup();
        }
        catch (Exception exception) when (exception is not OperationCanceledException)
        {
            // Cancellation is not caught here and reaches the caller. After another failure the
            // caller gets the reachability of that moment, which may be below the minimum.
            logger.LogWarning(exception, "The wait for a connection could not be shown; going on without it");
            return Reachability;
        }
        finally
        {
            _alreadyAwaitingInternet = false;
        }
    }

    /// <summary>Carrier if the player settled for mobile data, otherwise a local network.</summary>
    public async Task<NetworkReachability> ShowWaitForInternetPopup()
    {
        logger.LogDebug("ShowWaitForInternetPopup started");
        var result = await asyncPopupManager.AddToTopOfQueue<
            AsyncWaitForInternetPopup,
            AsyncWaitForTaskPopup.Input,
            int
        >(GetWaitForInternetInput(), allowMultiples: false);

        // It ends at once when another scope shows the same popup, which brings no connection.
        await RequestUtils.WaitForInternetConnection(cancellation: objectResolver.Ending);
        logger.LogDebug("ShowWaitForInternetPopup finished");
        return result is { HasOutput: true, Output: AsyncWaitForInternetPopup.UseMobileData }
            ? NetworkReachability.Carrier
            : NetworkReachability.LocalNetwork;
    }
}
