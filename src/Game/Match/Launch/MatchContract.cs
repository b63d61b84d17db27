using Microsoft.Extensions.Logging;
using RadazUvodarIderezi.Scripts.PlayFab;
using RadazUvodarIderezi.Shared.Progression;

namespace RadazUvodarIderezi.Scripts.Match;

/// <summary>The local player's contract for this match: signed when he is let in, refunded if the launch then fails.</summary>
public sealed class MatchContract(MatchInput matchInput, PlayFabInventoryFacade inventory, ILogger logger)
{
    private readonly string _matchId = matchInput.GetMatchResult?.MatchId ?? Guid.NewGuid().ToString();
    private Task? _signing;

    public Task Sign(Difficulty difficulty) =>
        _signing = inventory.BeginContract(
            new()
            {
                MatchId = _matchId,
                QueueName = matchInput.MatchmakingQueueEntry.MatchmakingQueueName,
                Difficulty = difficulty,
            }
        );

    /// <summary>Waits for a signature that is still on its way. A failure is only logged.</summary>
    public async Task Cancel()
    {
        if (_signing is null or { IsFaulted: true })
        {
            return;
        }

        try
        {
            await _signing;
            await inventory.CancelContract(new() { MatchId = _matchId });
        }
        catch (Exception exception) when (exception is not OperationCanceledException)
        {
            logger.LogError(exception, "The contract of match {0} could not be refunded", _matchId);
        }
    }
}
