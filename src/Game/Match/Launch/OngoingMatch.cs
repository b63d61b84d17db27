using Engine;
using Engine.Device;
using Engine.Net;
using Microsoft.Extensions.Logging;
using Newtonsoft.Json;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Lobby;
using RadazUvodarIderezi.Scripts.PlayFab;
using RadazUvodarIderezi.Shared.Utils;

namespace RadazUvodarIderezi.Scripts.Match;

/// <summary>
/// The match of others to which the player belongs until it ends. Whoever falls out of it, even by a crash of the whole
/// game, finds his way back here.
/// </summary>
public sealed class OngoingMatch(
    AuthFacade authFacade,
    QuickMatch quickMatch,
    PlayFabToRelayRegionMap regionMap,
    TutorialMilestoneFacade tutorialMilestones,
    OpenContract openContract,
    ILogger logger
)
{
    private const string Key = "OngoingMatch";

    private readonly Application _application = Application.Current;

    private Preferences Preferences => _application.Preferences;

    /// <summary>Whether there was one when last heard of; <see cref="Find"/> asks.</summary>
    public bool IsKnown => Preferences.Has(Key);

    /// <summary>Whether the player has set out to this very match before.</summary>
    public bool Is(MatchInput match) =>
        Preferences.FindRecord<Belonging>(Key) is { } belonging && belonging.MatchId == match.GetMatchResult?.MatchId;

    /// <summary>From now on this is the player's match, unless he plays alone. Without its host there is none to return to.</summary>
    public void Enter(MatchInput match)
    {
        if (match.GetMatchResult is not { MatchId: { } id })
        {
            return;
        }

        tutorialMilestones.SkipHeist();
        if (match.GameMode != GameMode.Client)
        {
            Leave();
            return;
        }

        var belonging = new Belonging(
            match.LocalPlayerEntityKey.Id,
            match.MatchmakingQueueEntry.MatchmakingQueueName,
            id
        );
        Preferences.KeepRecord(Key, belonging);
    }

    /// <summary>It is over.</summary>
    public void Leave() => Preferences.DropRecord(Key);

    /// <summary>The way back in; null if the match has ended, or if nobody answers who would know.</summary>
    /// <param name="queueName">Only into a match of this queue.</param>
    public async Task<MatchInput?> Find(string? queueName = null)
    {
        if (
            Preferences.FindRecord<Belonging>(Key) is not { } belonging
            || belonging.Player != (await authFacade.EnsureAuthenticated()).Entity.Id
            || belonging.Queue != (queueName ?? belonging.Queue)
        )
        {
            return null;
        }

        try
        {
            var match = await quickMatch.Describe(belonging.Queue, belonging.MatchId, LogLevel.Warning);
            var region = regionMap.GetRelayRegion(match.PlayFabRegion);
            if (await new BackendSessionDirectory(_application).FindAsync(match.RoomName!, region, default) is not null)
            {
                return match;
            }
        }
        catch (PlayFabErrorException refusal) when (OwedPay.IsRefusal(refusal))
        {
            logger.LogInformation("Match {0} is forgotten: {1}", belonging.MatchId, refusal.Message);
        }
        catch (Exception failure) when (failure is not OperationCanceledException)
        {
            logger.LogWarning("Nobody says whether match {0} still goes on: {1}", belonging.MatchId, failure.Message);
            return null;
        }

        Leave();
        await openContract.Settle();
        return null;
    }

    private sealed record Belonging(
        string? Player,
        [property: JsonRequired] string Queue,
        [property: JsonRequired] string MatchId
    );
}
