using Backend;
using Backend.MultiplayerModels;
using Microsoft.Extensions.Logging;
using RadazUvodarIderezi.Shared.Utils;

namespace RadazUvodarIderezi.Scripts.Social;

public sealed partial class MatchmakingFacade
{
    /// <summary>What the link says of a ticket that has none; a text, since the matchmaker compares texts.</summary>
    private const string NoLink = "null";

    private async Task<string> CreateMatchmakingTicket(MatchmakingData data, CancellationToken cancellation)
    {
        var queue = GetQueue(data.LeaderMatchmakingQueue);
        var entity = await GetLocalEntity();
        cancellation.ThrowIfCancellationRequested();
        var attributes = await GetMatchmakingAttributes(data, cancellation);
        var others = partyModel
            .PartyMembers.Where(member => !data.ShouldFragmentTicket && member != partyModel.LocalPlayer.Value)
            .Select(member => member.PlayerProfileModel.Entity.ToMultiplayerEntityKey());
        try
        {
            var result = await leftoverTickets.GiveWayTo(
                () =>
                    authFacade.WrapAPICall<CreateMatchmakingTicketRequest, CreateMatchmakingTicketResult>(
                        PlayFabMultiplayerAPI.CreateMatchmakingTicket,
                        new()
                        {
                            Creator = new() { Entity = entity, Attributes = attributes },
                            GiveUpAfterSeconds = queue.GiveUpAfterSeconds,
                            MembersToMatchWith = [.. others],
                            QueueName = queue.MatchmakingQueueName,
                        },
                        LogLevel.Warning,
                        isRepeatable: true
                    ),
                cancellation
            );
            WriteEvent(nameof(CreateMatchmakingTicket), result.TicketId, data, attributes);
            return result.TicketId;
        }
        catch
        {
            analyticsFacade.WriteLocalPlayerEventAsync(
                "CreateMatchmakingTicketFailed",
                "QueueName",
                data.LeaderMatchmakingQueue,
                "Difficulty",
                $"{data.LeaderDifficulty}",
                "Attributes",
                attributes
            );
            throw;
        }
    }

    private async Task JoinMatchmakingTicket(MatchmakingData data, string ticketId, CancellationToken cancellation)
    {
        var entity = await GetLocalEntity();
        cancellation.ThrowIfCancellationRequested();
        var attributes = await GetMatchmakingAttributes(data, cancellation);
        await leftoverTickets.GiveWayTo(
            () =>
                authFacade.WrapAPICall<JoinMatchmakingTicketRequest, EmptyResult>(
                    PlayFabMultiplayerAPI.JoinMatchmakingTicket,
                    new()
                    {
                        Member = new() { Entity = entity, Attributes = attributes },
                        QueueName = data.LeaderMatchmakingQueue,
                        TicketId = ticketId,
                    },
                    LogLevel.Warning,
                    isRepeatable: true
                ),
            cancellation
        );
        WriteEvent(nameof(JoinMatchmakingTicket), ticketId, data, attributes);
    }

    private async Task<MatchmakingPlayerAttributes> GetMatchmakingAttributes(
        MatchmakingData data,
        CancellationToken cancellation
    )
    {
        var latencies = await pingPlayFabRegions.GetRegionLatencies(data.LeaderMatchmakingQueue);
        cancellation.ThrowIfCancellationRequested();
        return new()
        {
            DataObject = new Dictionary<string, object>
            {
                ["Latencies"] = PingPlayFabRegions.ToMatchmakingAttributes(latencies),
                [MatchmakingConsts.PlayerCountAttribute] = 1,
                ["Difficulty"] = $"{data.LeaderDifficulty}",
                [MatchmakingConsts.PartyLinkAttribute] = data.ShouldFragmentTicket ? data.PartyId : NoLink,
            },
        };
    }

    /// <summary>False if it is too late, since a match has been found.</summary>
    private async Task<bool> CancelMatchmakingTicket(MatchmakingData data, string ticketId)
    {
        try
        {
            await authFacade.WrapAPICall<CancelMatchmakingTicketRequest, EmptyResult>(
                PlayFabMultiplayerAPI.CancelMatchmakingTicket,
                new() { QueueName = data.LeaderMatchmakingQueue, TicketId = ticketId },
                LogLevel.Warning
            );
        }
        catch (PlayFabErrorException refusal)
            when (refusal.Error.Error == PlayFabErrorCode.MatchmakingTicketAlreadyCompleted)
        {
            return false;
        }
        catch (Exception failure) when (failure is not OperationCanceledException)
        {
            logger.LogWarning(failure, "Failed to CancelMatchmakingTicket");
        }

        return true;
    }

    private void WriteEvent(
        string name,
        string ticketId,
        MatchmakingData data,
        MatchmakingPlayerAttributes attributes
    ) =>
        analyticsFacade.WriteLocalPlayerEventAsync(
            name,
            "TicketId",
            ticketId,
            "QueueName",
            data.LeaderMatchmakingQueue,
            "Difficulty",
            $"{data.LeaderDifficulty}",
            "Attributes",
            attributes
        );
}
