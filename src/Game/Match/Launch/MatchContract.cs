using RadazUvodarIderezi.Scripts.PlayFab;
using RadazUvodarIderezi.Shared.DataTransferObjects;
using RadazUvodarIderezi.Shared.Progression;

namespace RadazUvodarIderezi.Scripts.Match;

/// <summary>The local player's contract for this match: signed when he is let in, refunded if the launch then fails.</summary>
public sealed class MatchContract(
    MatchInput matchInput,
    PlayFabInventoryFacade inventory,
    OwedPay owedPay,
    OpenContract openContract
)
{
    private readonly string _matchId = matchInput.GetMatchResult?.MatchId ?? Guid.NewGuid().ToString();
    private Task? _signing;

    /// <summary>From here on the backend may have taken the stake, whatever came of its answer.</summary>
    private bool _isPut;

    public bool IsSigned => _signing is { IsCompletedSuccessfully: true };

    public Task Sign(Difficulty difficulty, MatchMode mode) => _signing = SignOnceSettled(difficulty, mode);

    /// <summary>The match has paid, or the player has left it.</summary>
    public void Close() => openContract.Close();

    /// <summary>Whoever has signed, fallen out and come back too late is paid as if he had stayed away.</summary>
    public Task<GrantItemsRequestEntry[]> Settle() => openContract.Settle();

    /// <summary>For a match that broke off. Waits for a signature that is still on its way. A failure is only logged.</summary>
    public async Task Cancel()
    {
        if (_signing is null)
        {
            return;
        }

        await _signing.ConfigureAwait(
            ConfigureAwaitOptions.ContinueOnCapturedContext | ConfigureAwaitOptions.SuppressThrowing
        );
        if (_isPut)
        {
            await openContract.TakeBack();
        }
    }

    private async Task SignOnceSettled(Difficulty difficulty, MatchMode mode)
    {
        await owedPay.Settle();
        openContract.Keep(matchInput.LocalPlayerEntityKey.Id, _matchId, ConsolationOf(mode));
        _isPut = true;
        await inventory.BeginContract(
            new()
            {
                MatchId = _matchId,
                QueueName = matchInput.MatchmakingQueueEntry.MatchmakingQueueName,
                Difficulty = difficulty,
            }
        );
    }

    private GrantItemsRequestEntry[] ConsolationOf(MatchMode mode)
    {
        var (player, defeat) = ((CommonEntityKey)matchInput.LocalPlayerEntityKey, new MatchResults());
        defeat.EntityKeyToTeamLookup.Add(player, default);
        mode.SceneObject.GetAll<ItemRewardRule>().ForEach(rule => rule.PopulateMatchResults(defeat));
        return GrantMatchRewards.EntriesOf(defeat.RewardsLookup.GetValueOrDefault(player) ?? []);
    }
}
