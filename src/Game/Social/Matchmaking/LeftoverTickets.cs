using Backend;
using Backend.MultiplayerModels;
using Microsoft.Extensions.Logging;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.PlayFab;
using RadazUvodarIderezi.Shared.Utils;

namespace RadazUvodarIderezi.Scripts.Social;

/// <summary>
/// What an earlier run of the game has left with the matchmaker, or a call whose answer was lost. It is in the way, since a
/// player waits with one ticket at a time.
/// </summary>
public sealed class LeftoverTickets(AuthFacade authFacade, MatchmakingQueueCatalogue queues, ILogger logger)
{
    /// <summary>Makes a call that asks for a place with a ticket, and again without the others if they are in its way.</summary>
    public async Task<T> GiveWayTo<T>(Func<Task<T>> call, CancellationToken cancellation)
    {
        while (true)
        {
            try
            {
                return await call();
            }
            catch (PlayFabErrorException refusal)
                when (refusal.Error.Error == PlayFabErrorCode.MatchmakingTicketMembershipLimitExceeded)
            {
                await CancelAllMatchmakingTickets();
                cancellation.ThrowIfCancellationRequested();
            }
        }
    }

    private async Task CancelAllMatchmakingTickets()
    {
        try
        {
            var player = (await authFacade.EnsureAuthenticated()).Entity.Convert();
            await Task.WhenAll(
                queues.Entries.Select(queue =>
                    authFacade.WrapAPICall<CancelAllMatchmakingTicketsForPlayerRequest, EmptyResult>(
                        PlayFabMultiplayerAPI.CancelAllMatchmakingTicketsForPlayer,
                        new() { Entity = player, QueueName = queue.MatchmakingQueueName }
                    )
                )
            );
        }
        catch (Exception failure) when (failure is not OperationCanceledException)
        {
            logger.LogError(failure, "Failed to CancelAllMatchmakingTickets");
        }
    }
}
