using Engine.Tweening;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.PlayFab;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Shared.DataTransferObjects;
using RadazUvodarIderezi.Shared.Inventory;
using RadazUvodarIderezi.Shared.Serialization;

namespace RadazUvodarIderezi.Scripts.Progression;

/// <summary>Moves the player's tracks forward on the backend, and merges what that changes.</summary>
public sealed class ProgressionTrackFacade(
    AuthFacade authFacade,
    PlayFabInventoryFacade inventory,
    ProgressionTrackCatalogue tracks,
    GlobalModel globalModel,
    AnimatedReactivePropertyFactory animations
)
{
    /// <summary>The track of the player's reputation, whose rewards open districts and difficulties.</summary>
    public ProgressionTrackComponent Primary => GetProgressionTrack(InventoryConfigConstants.PrimaryProgressionTrackId);

    public ProgressionTrackInventoryConfig GetProgressionTrackConfig(ShortId id) =>
        tracks.TryGetEntry(id, out var config) ? config : throw NotFound(id);

    public ProgressionTrackComponent GetProgressionTrack(ShortId id) =>
        !tracks.TryGetInstance(id, out var instance) ? throw NotFound(id)
        : instance.TryGetComponent<ProgressionTrackComponent>(out var track) ? track
        : throw new InvalidOperationException($"ProgressionTrack {id} does not have a ProgressionTrackComponent");

    /// <summary>Turns the experience that the player holds into levels. The animation passes through each of them.</summary>
    public async Task<Tween> RefreshProgressionTrack(ShortId id)
    {
        var (levels, track) = (Tween.Sequence(), GetProgressionTrack(id));
        if (globalModel.PlayerCurrencyModel.GetBalance(track.Config.XpCurrencySymbol).Value == 0)
        {
            return levels;
        }

        var result =
            await authFacade.WrapCloudScript<ConsumeProgressionTrackXpRequest, ConsumeProgressionTrackXpResult>(
                CloudFunctionNames.ConsumeProgressionTrackXp,
                new() { ProgressionTrackId = id.Value }
            )
            ?? throw new InvalidDataException($"{CloudFunctionNames.ConsumeProgressionTrackXp} answered with nothing.");
        inventory.UpsertInventoryUpdate(result.InventoryUpdate).Kill();
        foreach (var state in result.ProgressionStates ?? [])
        {
            var step = animations.Gather(() => track.ProgressionState.Value = state);
            levels.Append(
                id == InventoryConfigConstants.PrimaryProgressionTrackId ? step.OnComplete(() => Show(state)) : step
            );
        }

        return levels;
    }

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

    private void Show(ProgressionState state) =>
        globalModel.LocalPlayerProfileModel.Value?.ProfileData.Level.Value = (ushort)state.Level;

    private static InvalidOperationException NotFound(ShortId id) =>
        new(
            $"ProgressionTrack {id} not found. All expected tracks must be present before LoadInventory is called in LoadCommon"
        );
}
