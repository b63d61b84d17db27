using Engine;
using Engine.Device;
using Microsoft.Extensions.Logging;
using Newtonsoft.Json;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.PlayFab;
using RadazUvodarIderezi.Shared.DataTransferObjects;

namespace RadazUvodarIderezi.Scripts.Match;

/// <summary>
/// The contract of a match whose end the player has not seen yet; a crash does not lose it. While the backend still gives
/// the stake back, a match that broke off costs nothing; later, one that ended without him pays what its losers get.
/// </summary>
public sealed class OpenContract(
    AuthFacade authFacade,
    PlayFabInventoryFacade inventory,
    OwedPay owedPay,
    ILogger logger
)
{
    private const string Key = "OpenContract";

    private readonly Preferences _preferences = Application.Current.Preferences;
    private Task<bool> _takingBack = Task.FromResult(false);

    private Terms? Known => _preferences.FindRecord<Terms>(Key);

    /// <param name="player">His title account's id.</param>
    /// <param name="matchId">What the contract is signed for.</param>
    /// <param name="consolation">What the match pays those who lose it.</param>
    public void Keep(string? player, string matchId, GrantItemsRequestEntry[] consolation) =>
        _preferences.KeepRecord(Key, new Terms(player, matchId, consolation));

    /// <summary>The match has paid, or the player has given it up.</summary>
    public void Close() => _preferences.DropRecord(Key);

    /// <summary>For a match that broke off. False if there is nothing that the backend would still give back.</summary>
    public Task<bool> TakeBack() => _takingBack.IsCompleted ? _takingBack = TryTakeBack() : _takingBack;

    /// <summary>For a match that has ended without the player. Gives what it pays him, beside a stake that comes back.</summary>
    public async Task<GrantItemsRequestEntry[]> Settle()
    {
        if (await TakeBack() || await FindOwn() is not { } terms)
        {
            return [];
        }

        Close();
        if (
            terms.Consolation is []
            || !await owedPay.Demand(
                CloudFunctionNames.GrantInventoryItems,
                new GrantItemsRequest { Entries = terms.Consolation }
            )
        )
        {
            return [];
        }

        (await inventory.RefreshInventory()).Complete();
        return terms.Consolation;
    }

    private async Task<Terms?> FindOwn() =>
        Known is { } terms && terms.Player == (await authFacade.EnsureAuthenticated()).Entity.Id ? terms : null;

    private async Task<bool> TryTakeBack()
    {
        if (await FindOwn() is not { } terms)
        {
            return false;
        }

        try
        {
            await inventory.CancelContract(new() { MatchId = terms.MatchId });
            Close();
            return true;
        }
        catch (Exception refusal) when (OwedPay.IsRefusal(refusal))
        {
            logger.LogInformation("The stake of match {0} stays where it is: {1}", terms.MatchId, refusal.Message);
        }
        catch (Exception exception) when (exception is not OperationCanceledException)
        {
            logger.LogWarning("Match {0} is refunded once the backend answers: {1}", terms.MatchId, exception.Message);
            await owedPay.Demand(
                CloudFunctionNames.CancelContract,
                new CancelContractRequest { MatchId = terms.MatchId }
            );
        }

        return false;
    }

    private sealed record Terms(
        string? Player,
        [property: JsonRequired] string MatchId,
        [property: JsonRequired] GrantItemsRequestEntry[] Consolation
    );
}
