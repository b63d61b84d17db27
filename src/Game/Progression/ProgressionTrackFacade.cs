using System.Diagnostics.CodeAnalysis;
using Engine.Tweening;
using Microsoft.Extensions.Logging;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Lobby;
using RadazUvodarIderezi.Scripts.PlayFab;
using RadazUvodarIderezi.Scripts.Purchases;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Shared.DataTransferObjects;
using RadazUvodarIderezi.Shared.Inventory;
using RadazUvodarIderezi.Shared.Serialization;

namespace RadazUvodarIderezi.Scripts.Progression;

/// <summary>
/// Moves the player's tracks forward on the backend, and merges what that changes. The animations that it returns are
/// the caller's to play.
/// </summary>
public sealed partial class ProgressionTrackFacade(
    PlayFabInventoryFacade inventory,
    PurchaseManager purchases,
    ProgressionTrackCatalogue tracks,
    SideJobCatalogue sideJobs,
    GlobalModel globalModel,
    AnimatedReactivePropertyFactory animations,
    NotificationPipsFacade notificationPips,
    ILogger logger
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

    /// <summary>The player's tracks whose season includes the time.</summary>
    public List<ProgressionTrackComponent> GetActiveProgressionTrackComponents(
        DateTime currentTime,
        bool ignorePrimary
    ) =>
        [
            .. tracks
                .GetActiveProgressionTracks(currentTime)
                .Where(track => !ignorePrimary || track.Id != InventoryConfigConstants.PrimaryProgressionTrackId)
                .Select(track => GetProgressionTrack(track.Id)),
        ];

    /// <summary>The track by whose tier the player may drill several safes at once.</summary>
    public bool TryGetFirstProgressionTrackThatAllowsDrilling(
        DateTime currentTime,
        [NotNullWhen(true)] out ProgressionTrackComponent? progressionTrack
    )
    {
        progressionTrack = GetActiveProgressionTrackComponents(currentTime, ignorePrimary: true)
            .Find(track => track.CanDrillMultipleSafes());
        return progressionTrack is not null;
    }

    /// <summary>Turns the experience that the player holds into levels. The animation passes through each of them.</summary>
    public async Task<Tween> RefreshProgressionTrack(ShortId id)
    {
        var track = GetProgressionTrack(id);
        var isPrimary = id == InventoryConfigConstants.PrimaryProgressionTrackId;
        if (globalModel.PlayerCurrencyModel.GetBalance(track.Config.XpCurrencySymbol).Value == 0)
        {
            // A match may have cut off the animation that was to show the last levels.
            return isPrimary ? Tween.Sequence().OnComplete(() => Show(track.ProgressionState.Value)) : Tween.Sequence();
        }

        var result = await inventory.Call<ConsumeProgressionTrackXpResult>(
            CloudFunctionNames.ConsumeProgressionTrackXp,
            new ConsumeProgressionTrackXpRequest { ProgressionTrackId = id.Value }
        );
        var before = track.ProgressionState.Value;
        inventory.UpsertInventoryUpdate(result.InventoryUpdate).Kill();

        // The merge has brought the last state already; the way there starts from what the player has seen.
        animations.Gather(() => track.ProgressionState.Value = before).Kill();
        var levels = Tween.Sequence();
        foreach (var state in result.ProgressionStates ?? [])
        {
            var step = animations.Gather(() => track.ProgressionState.Value = state);
            levels.Append(isPrimary ? step.OnComplete(() => Show(state)) : step);
        }

        return levels;
    }

    /// <summary>Whether the player has come far enough on the track of his level to be told of another, and has not been yet.</summary>
    public bool IsIntroductionDue(ShortId id) =>
        globalModel.LocalPlayerProfileModel.Value is { } profile
        && profile.ProfileData.Level.Value >= GetProgressionTrackConfig(id).HidePopupUntilPlayerLevel
        && !globalModel.ViewedItemsState.IsViewed(id.Value!);

    /// <summary>Has the backend drop a track's expired side jobs and fill its open slots.</summary>
    public async Task<(Tween Animation, InventoryUpdate Update)> RefreshSideJobs(ShortId trackId)
    {
        var result = await inventory.Call<RefreshSideJobsResult>(
            CloudFunctionNames.RefreshSideJobs,
            new RefreshSideJobsRequest { ProgressionTrackId = trackId.Value }
        );
        var animation = inventory.UpsertInventoryUpdate(result.InventoryUpdate);
        notificationPips.PruneSideJobNotificationPips(sideJobs.AllInstances);
        return (animation, result.InventoryUpdate);
    }

    private static InvalidOperationException NotFound(ShortId id) =>
        new(
            $"ProgressionTrack {id} not found. All expected tracks must be present before LoadInventory is called in LoadCommon"
        );

    private void Show(ProgressionState state) =>
        globalModel.LocalPlayerProfileModel.Value?.ProfileData.Level.Value = (ushort)state.Level;
}
