using Engine.Tweening;
using RadazUvodarIderezi.Scripts.PlayFab;
using RadazUvodarIderezi.Shared.DataTransferObjects;
using RadazUvodarIderezi.Shared.Inventory;
using RadazUvodarIderezi.Shared.Serialization;

namespace RadazUvodarIderezi.Scripts.Progression;

/// <summary>Moves the player's tracks forward on the backend, and merges what that changes.</summary>
public sealed class ProgressionTrackFacade(AuthFacade authFacade, PlayFabInventoryFacade inventory)
{
    /// <summary>Has the backend drop a track's expired side jobs and fill its open slots. The animation is the caller's to play.</summary>
    public async Task<(Tween Animation, InventoryUpdate Update)> RefreshSideJobs(ShortId trackId)
    {
        var result =
            await authFacade.WrapCloudScript<RefreshSideJobsRequest, RefreshSideJobsResult>(
                CloudFunctionNames.RefreshSideJobs,
                new() { ProgressionTrackId = trackId.Value }
            ) ?? throw new InvalidDataException($"{CloudFunctionNames.RefreshSideJobs} answered with nothing.");
        return (inventory.UpsertInventoryUpdate(result.InventoryUpdate), result.InventoryUpdate);
    }
}
