/*
 * Compares the matched players with those present once the match is in progress, and raises an
 * alert for each one missing whose profile can be found. It waits for the state and for the
 * alerts, so it may be started early and left to run; the scope's end cancels both waits.
 */
using Engine.Async;
using Engine.Injection;
using Engine.Net;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.PlayFab;

namespace RadazUvodarIderezi.Scripts.Match;

/// <summary>Tells the player who has set out with him and is not there when the match begins, whatever has become of them.</summary>
public sealed class MissingPlayers(
    MatchInput matchInput,
    NetworkRunner runner,
    PlayFabProfileFacade profiles,
    Locator<IPlayerAlerts> alertsLocator,
    Scope scope
)
{
    public async Task Announce(MatchMode mode)
    {
        var ending = scope.Ending;
        await Frame.Until(() => mode.CurrentState >= MatchMode.State.InProgress, ending);
        var alerts = await alertsLocator.ToTask(ending);
        // Taken once, so a player who joins during the loop still counts as missing.
        var present = runner.GetAllBehaviours(new List<PlayFabDataBehaviour>()).ConvertAll(player => player.EntityId);
        foreach (var member in matchInput.GetMatchResult?.Members ?? [])
        {
            // The cheap checks come first, so that a profile is asked for only when someone is
            // missing. Of four members with one local and two present, one request is made. The
            // scope is checked last because it may end during that request.
            if (
                member.Entity is { Id: { } id }
                && id != matchInput.LocalPlayerEntityKey.Id
                && !present.Contains(id)
                && await profiles.GetPlayFabProfileModel(new TitlePlayerAccountId(id).ToEntityKey()) is { } profile
                && !ending.IsCancellationRequested
            )
            {
                alerts.CreatePlayerMissingAlert(profile.ClientDisplayName.Value);
            }
        }
    }
}
