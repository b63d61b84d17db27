/*
 * Fills in the duration, the reputation, the consolation and the reason for a failure from one
 * summary. BindInternal sets it all once, so there is nothing to dispose. Texts are written even
 * where their object is hidden; the IsActive flags decide what shows.
 */
using Engine.Content;
using Engine.Injection;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Localisation;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Shared.Match;

namespace RadazUvodarIderezi.Scripts.UI;

/// <summary>Shows how long a match took, what it did for the player's name, and why a heist failed.</summary>
public sealed class PvEMatchSummaryPresenter : ComponentPresenter<MatchSummaryModel>
{
    [Serialized]
    internal Text _durationText = null!;

    [Serialized]
    internal LocaliseText _reputationText = null!;

    /// <summary>With all that goes with the text.</summary>
    [Serialized]
    internal SceneObject _reputation = null!;

    [Serialized]
    internal LocaliseText _consolationText = null!;

    [Serialized]
    internal SceneObject _consolation = null!;

    [Serialized]
    internal LocaliseText _reasonText = null!;

    /// <summary>Darkens the house in which it failed.</summary>
    [Serialized]
    internal SceneObject _defeatShade = null!;

    [Inject]
    private HumanReadableTimeSpan _timeSpans = null!;

    public override IEnumerable<IDisposable> BindInternal(MatchSummaryModel model)
    {
        var isDefeat = model.LocalPlayerMatchOutcome == MatchOutcome.Defeat;
        // The shade follows any defeat, but the reason needs a failed heist or an unpaid match. A
        // paid defeat in another mode is therefore darkened without a reason.
        var hasFailed = isDefeat && model.MatchConfig.MatchModeCategory == MatchModeCategory.Heist;
        _timeSpans.SetHumanReadableTimeSpan(_durationText, TimeSpan.FromSeconds(model.MatchResults.Duration));
        _reputation.IsActive = model.Reputation > 0;
        _reputationText.SetLocaliser("MENU_BALANCE".LocaliseFormat(model.Reputation));
        _consolation.IsActive = model.Consolation > 0;
        _consolationText.SetLocaliser("MENU_BALANCE".LocaliseFormat(model.Consolation));
        (_defeatShade.IsActive, _reasonText.SceneObject.IsActive) = (isDefeat, hasFailed || model.IsUnpaid);
        // The first condition that holds wins: an unpaid match that also ran out of time says
        // SUMMARY_UNPAID. The last key is what remains when no flag is set.
        _reasonText.SetLocalisationKey(
            model.IsUnpaid ? "SUMMARY_UNPAID"
            : model.HasRunOutOfTime ? "SUMMARY_TIME_UP"
            : model.HasLeftCrewBehind ? "SUMMARY_PLAYER_TAKEN"
            : "SUMMARY_CREW_TAKEN"
        );
        return [];
    }
}
