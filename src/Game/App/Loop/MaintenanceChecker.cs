/*
 * Loads the maintenance title data afresh, then acts on its state. An upcoming maintenance holds
 * the caller until the popup's task ends, an active one ends the check with an exception unless
 * the bypass is on, and any other state passes silently.
 */
using Backend;
using Microsoft.Extensions.Logging;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.PlayFab;
using RadazUvodarIderezi.Scripts.UI.HUD;
using RadazUvodarIderezi.Shared.Systems;

namespace RadazUvodarIderezi.Scripts.App;

/// <summary>Announces a maintenance that is coming, and stops the client at one that is under way.</summary>
public sealed class MaintenanceChecker(
    PlayFabDataFacade dataFacade,
    IRequestPlayFabData requester,
    MaintenanceTitleData maintenance,
    PlayFabMaintenanceMode maintenanceMode,
    AsyncPopupUtils popups,
    ILogger logger
)
{
    public async Task CheckTitleData(TaskProgress progress)
    {
        await dataFacade.LoadData(requester, [maintenance]);
        // Reported before the state is looked at, so the progress is complete even while the popup
        // is awaited or when the check throws.
        progress.ReportComplete();
        switch (maintenance.State)
        {
            case MaintenanceModeState.Upcoming:
                await popups.ShowMaintenanceComingSoon(maintenance.NextMaintenanceTime);
                break;
            case MaintenanceModeState.Active when PlayFabDeepLinks.BypassEnabled:
                logger.LogWarning("Bypassing maintenance mode");
                break;
            case MaintenanceModeState.Active:
                // The error is built here, not received, and goes through maintenanceMode, whose
                // result is what callers catch.
                throw maintenanceMode.ProcessPlayFabErrorException(
                    new() { Error = PlayFabErrorCode.NotAuthorizedByTitle, ErrorMessage = "Under maintenance" }
                )!;
        }
    }
}
