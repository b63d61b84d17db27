/*
 * Polls every ten seconds for unlocked progression tracks that have an active side-job slot
 * without a live job, and asks the facade to refresh each of them. A pass first collects the
 * tracks, then refreshes them one after another and queues the animations. A track whose refresh
 * changes nothing is left out for a while. The constructor starts the polling; Dispose ends it,
 * and DisposeAsync adds a last pass.
 */
using Engine;
using Engine.Time;
using Microsoft.Extensions.Logging;
using Newtonsoft.Json;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.PlayFab;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Shared.Inventory;
using RadazUvodarIderezi.Shared.Serialization;

namespace RadazUvodarIderezi.Scripts.Progression;

/// <summary>Keeps the side-job slots of the player's tracks filled for as long as he is in the menus.</summary>
public sealed class PollRefreshSideJobs : IDisposable, IAsyncDisposable
{
    private static readonly TimeSpan Period = TimeSpan.FromSeconds(10);

    /// <summary>For a track that the backend has nothing for.</summary>
    private static readonly TimeSpan Cooldown = TimeSpan.FromMinutes(3);

    /// <summary>
    /// Scratch set, emptied and refilled by each pass. It is a field only to reuse its memory and
    /// carries nothing from one pass to the next.
    /// </summary>
    private readonly HashSet<(ShortId Track, int Slot)> _assignedSlotsCache = [];
    /// <summary>
    /// When a track may be asked for again. These times come from the local clock, while the expiry
    /// of jobs is judged by the PlayFab time, so the two must not be compared.
    /// </summary>
    private readonly Dictionary<ShortId, DateTime> _refreshCooldowns = [];
    private readonly Clock _clock = Application.Current.Clock;
    private readonly ProgressionTrackCatalogue _progressionTrackCatalogue;
    private readonly SideJobCatalogue _sideJobCatalogue;
    private readonly ProgressionTrackFacade _progressionTrackFacade;
    private readonly PlayFabTimeFacade _playFabTimeFacade;
    private readonly GlobalTweenQueue _globalTweenQueue;
    private readonly JsonSerializer _jsonSerializer;
    private readonly ILogger _logger;
    private readonly AsyncPoll _asyncPoll;

    public PollRefreshSideJobs(
        AsyncPollFactory asyncPollFactory,
        ProgressionTrackCatalogue progressionTrackCatalogue,
        SideJobCatalogue sideJobCatalogue,
        ProgressionTrackFacade progressionTrackFacade,
        PlayFabTimeFacade playFabTimeFacade,
        GlobalTweenQueue globalTweenQueue,
        JsonSerializer jsonSerializer,
        ILogger logger
    )
    {
        (_progressionTrackCatalogue, _sideJobCatalogue) = (progressionTrackCatalogue, sideJobCatalogue);
        (_progressionTrackFacade, _playFabTimeFacade) = (progressionTrackFacade, playFabTimeFacade);
        (_globalTweenQueue, _jsonSerializer, _logger) = (globalTweenQueue, jsonSerializer, logger);
        // The fields are assigned before this, since the polled method reads them.
        _asyncPoll = asyncPollFactory.Create(RefreshSideJobs, Period);
        _asyncPoll.StartPolling();
    }

    public void Dispose() => _asyncPoll.Dispose();

    /// <summary>Fills the slots once more, since the match that comes next counts for their jobs.</summary>
    public async ValueTask DisposeAsync()
    {
        // Polling is ended before the last pass, which would otherwise have periodic passes beside
        // it using the same set and cooldowns.
        Dispose();
        try
        {
            // The cooldowns hold here too, so a track that got nothing a minute ago is not asked
            // for again. A failure is only logged, to let the disposal finish, but a cancellation
            // passes through to the caller.
            await RefreshSideJobs(CancellationToken.None);
        }
        catch (Exception exception) when (exception is not OperationCanceledException)
        {
            _logger.LogWarning(exception, "Side jobs could not be refreshed before leaving the menus");
        }
    }

    private async Task RefreshSideJobs(CancellationToken cancellation)
    {
        foreach (var track in GetProgressionTracksRequiringRefresh())
        {
            // Cancelling ends the wait, not the call: the facade still merges the result when it
            // arrives, but its animation is no longer queued and the remaining tracks are skipped.
            var (animation, update) = await _progressionTrackFacade.RefreshSideJobs(track).WaitAsync(cancellation);
            _globalTweenQueue.AddToQueue(animation);
            if (update.IsEmpty)
            {
                // With an empty update at 12:00:00 the track is left out until 12:03:00, instead
                // of being asked for at every poll between.
                _refreshCooldowns[track] = _clock.UtcNow + Cooldown;
            }
        }
    }

    private List<ShortId> GetProgressionTracksRequiringRefresh()
    {
        var now = _playFabTimeFacade.CurrentTime.Value;
        _assignedSlotsCache.Clear();
        foreach (var job in _sideJobCatalogue.AllInstances)
        {
            // Only a job with both components and time left holds its slot; at the very instant of
            // its expiry it still does. Expired jobs may remain in the catalogue, and their slots
            // count as open.
            if (
                job.TryGetOrCreateComponent<ExpirableComponent>(_jsonSerializer, out var expirable)
                && job.TryGetOrCreateComponent<ParentSideJobSlotComponent>(_jsonSerializer, out var parent)
                && now <= expirable.ExpireTime.Value
            )
            {
                _assignedSlotsCache.Add((parent.ProgressionTrackId.Value, parent.SlotIndex.Value));
            }
        }

        // Built as a list before the first refresh is awaited, so that merged updates cannot
        // disturb the caller's loop. A track without a cooldown gets the default DateTime, which
        // lies before any current time, and so passes. One uncovered slot is enough: with slots 0,
        // 1 and 2 active and jobs in 0 and 2, the track is selected for slot 1.
        return
        [
            .. from instance in _progressionTrackCatalogue.AllInstances
            where !instance.IsLocked.Value
            let track = instance.TryGetOrCreateComponent<ProgressionTrackComponent>(_jsonSerializer, out var found)
                ? found
                : null
            where track is not null && _clock.UtcNow >= _refreshCooldowns.GetValueOrDefault(track.ShortId)
            where
                track
                    .Config.GetActiveSideJobSlots(now, track.ProgressionState.Value.Level)
                    .Any(slot => !_assignedSlotsCache.Contains((track.ShortId, slot.Index)))
            select track.ShortId,
        ];
    }
}
