using Microsoft.Extensions.Logging;
using RadazUvodarIderezi.Scripts.PlayFab;
using RadazUvodarIderezi.Shared.Progression;

namespace RadazUvodarIderezi.Scripts.Match;

/// <summary>The local player's contract for this match: signed when he is let in, refunded if the launch then fails.</summary>
public sealed class MatchContract(
    MatchInput matchInput,
    PlayFabInventoryFacade inventory,
    OwedPay owedPay,
    ILogger logger
)
{
    private readonly string _matchId = matchInput.GetMatchResult?.MatchId ?? Guid.NewGuid().ToString();
    private Task? _signing;

    public bool IsSigned => _signing is { IsCompletedSuccessfully: true };

    public Task Sign(Difficulty difficulty) => _signing = SignOnceSettled(difficulty);

    /// <summary>For a match that broke off. Waits for a signature that is still on its way. A failure is only logged.</summary>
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
        catch (CloudFunctionException refusal)
        {
            logger.LogInformation("The stake of match {0} stays where it is: {1}", _matchId, refusal.Message);
        }
        catch (Exception exception) when (exception is not OperationCanceledException)
        {
            logger.LogError(exception, "The contract of match {0} could not be refunded", _matchId);
        }
    }

    private async Task SignOnceSettled(Difficulty difficulty)
    {
        await owedPay.Settle();
        await inventory.BeginContract(
            new()
            {
                MatchId = _matchId,
                QueueName = matchInput.MatchmakingQueueEntry.MatchmakingQueueName,
                Difficulty = difficulty,
            }
        );
    }
}
