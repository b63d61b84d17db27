/*
 * Handles the press of the button that leaves a match. Awake ties clicks to
 * ProcessExitMatchButtonPress, which chooses by the match's state: until play is over,
 * ExitGameInMatch asks first and then forces the exit, and from the results onwards the match is
 * ended without a question. The match, its config and its instance data are looked up only after a
 * press, as any of them may be absent.
 */
using Engine.Async;
using Engine.Content;
using Engine.Injection;
using Engine.Net;
using Engine.Scenes;
using Microsoft.Extensions.Logging;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Localisation;
using RadazUvodarIderezi.Scripts.Match;

namespace RadazUvodarIderezi.Scripts.UI.HUD;

/// <summary>Leaves a running match after asking, and a decided one at once and with its results.</summary>
public sealed class ExitMatchButton : Component
{
    [AutoGet]
    internal SmartButton _smartButton = null!;

    [Inject]
    private Locator<MatchMode> _matchModeLocator = null!;

    [Inject]
    private AsyncPopupUtils _popups = null!;

    [Inject]
    private NetworkRunner _runner = null!;

    [Inject]
    private Locator<MatchConfig> _matchConfigLocator = null!;

    [Inject]
    private Locator<MatchInstanceData> _matchInstanceDataLocator = null!;

    [Inject]
    private ILogger _logger = null!;

    /// <summary>Dollars that the player has put on this match, and does not get back if he leaves.</summary>
    private int Stake =>
        _matchConfigLocator.TryGetInstance(out var config) && _matchInstanceDataLocator.TryGetInstance(out var instance)
            ? config.GetLevelConfig(instance.Difficulty).ContractCost
            : 0;

    protected override void Awake() =>
        _smartButton.OnClickAsObservable().Subscribe(_ => ProcessExitMatchButtonPress()).AddTo(this);

    private void ProcessExitMatchButtonPress()
    {
        // With no match there is nothing to leave, and the press is ignored.
        if (!_matchModeLocator.TryGetInstance(out var matchMode))
        {
            return;
        }

        switch (matchMode.CurrentState)
        {
            // Before its start too: this menu pauses a lone player's match, which would then never begin.
            case MatchMode.State.WaitingToStart or MatchMode.State.Countdown or MatchMode.State.InProgress:
                // Not awaited, since the click handler does not wait for the player's answer.
                ExitGameInMatch(matchMode).Forget();
                break;
            case MatchMode.State.DisplayingResults or MatchMode.State.Ending or MatchMode.State.Ended:
                matchMode.ClientEndMatchAsync();
                break;
            default:
                _logger.LogInformation("Invalid match state for leaving game.");
                break;
        }
    }

    private async Task ExitGameInMatch(MatchMode matchMode)
    {
        // The client is tested first, so the other two texts are for whoever runs the match
        // himself: one if any other player is active, one if he is alone.
        var description =
            _runner.IsClient ? "LEAVE_MATCH_DESCRIPTION"
            : _runner.ActivePlayers.ContainsAnyExcept(_runner.LocalPlayer) ? "LEAVE_MATCH_DESCRIPTION_HOST"
            : "LEAVE_MATCH_DESCRIPTION_SINGLE_PLAYER";
        var stake = Stake;
        // With a stake of 500, the chosen text goes into LEAVE_MATCH_STAKE as a key, along with
        // the 500. With 0, which also stands for a config or instance data not found, it is shown
        // alone.
        var warning =
            stake > 0
                ? "LEAVE_MATCH_STAKE".LocaliseFormat(new LocalisationKey(description), stake)
                : description.Localise();
        if (await _popups.ShowWarningPopup("LEAVE_MATCH_TITLE", warning, "LEAVE_MATCH", "CANCEL"))
        {
            matchMode.ForceExitMatch(new QuitMatchException());
        }
    }
}
