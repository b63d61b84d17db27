using Backend;
using RadazUvodarIderezi.Scripts.UI.HUD;

namespace RadazUvodarIderezi.Scripts.PlayFab;

/// <summary>Remembers that the backend has said it is in maintenance, and ends the client's long stages when it does.</summary>
public sealed class PlayFabMaintenanceMode(AsyncPopupUtils asyncPopupUtils)
{
    private readonly TaskCompletionSource<MaintenanceModeException> _maintenanceModeDetected = new();

    /// <summary>The exception to fail with if the error means maintenance, which is then signalled; else null.</summary>
    public MaintenanceModeException? ProcessPlayFabErrorException(PlayFabError error)
    {
        if (error.Error != PlayFabErrorCode.NotAuthorizedByTitle)
        {
            return null;
        }

        var exception = new MaintenanceModeException(error);
        OnMaintenanceModeDetected(exception);
        return exception;
    }

    /// <summary>Reports that the backend is under maintenance. Only the first report counts.</summary>
    public void OnMaintenanceModeDetected(MaintenanceModeException exception) =>
        _maintenanceModeDetected.TrySetResult(exception);

    /// <summary>Ends like the task, unless maintenance is detected first: then tells the player and fails. The task is not stopped.</summary>
    public async Task WrapWithMaintenanceModeCheck(Task task)
    {
        var detected = _maintenanceModeDetected.Task;
        await Task.WhenAny(detected, task);
        if (!detected.IsCompleted)
        {
            await task;
            return;
        }

        await asyncPopupUtils.ShowNotice("MAINTENANCE_MODE_TITLE", "MAINTENANCE_MODE_DESCRIPTION", "OK");
        throw await detected;
    }

    /// <inheritdoc cref="WrapWithMaintenanceModeCheck(Task)"/>
    public async Task<T> WrapWithMaintenanceModeCheck<T>(Task<T> task)
    {
        await WrapWithMaintenanceModeCheck((Task)task);
        return await task;
    }
}
