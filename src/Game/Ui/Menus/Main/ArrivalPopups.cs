using Engine.Content;
using Engine.Injection;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.PlayFab;
using RadazUvodarIderezi.Scripts.Progression;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Scripts.UI.HUD;
using RadazUvodarIderezi.Shared.Serialization;

namespace RadazUvodarIderezi.Scripts.Lobby;

/// <summary>
/// Asks others in turn until one has shown its popup, and then none for days: nobody likes to be greeted by them. Whoever
/// comes home with something earned is left to that, and whoever's crew is still in there to his way back.
/// </summary>
public sealed class FirstDuePopupPresenter : Component, IPopupPresenter
{
    private const string ViewedId = "ArrivalPopup";
    private static readonly TimeSpan Quiet = TimeSpan.FromDays(3);

    [Serialized]
    internal IPopupPresenterContainer[] _popupPresenters = [];

    [Inject]
    private ProgressionTrackFacade _progressionTrackFacade = null!;

    [Inject]
    private GlobalModel _globalModel = null!;

    [Inject]
    private PlayFabTimeFacade _time = null!;

    [Inject]
    private OngoingMatch _ongoingMatch = null!;

    public async Task<bool> TryShowPopup()
    {
        var viewed = _globalModel.ViewedItemsState;
        if (
            _time.CurrentTime.Value - viewed.LastViewed(ViewedId) < Quiet
            || _ongoingMatch.IsKnown
            || _progressionTrackFacade.Primary.GetUnclaimedRewards().Any()
        )
        {
            return false;
        }

        foreach (var presenter in _popupPresenters)
        {
            if (await presenter.Result.TryShowPopup())
            {
                viewed.SetLastViewed(ViewedId, _time.CurrentTime.Value);
                return true;
            }
        }

        return false;
    }
}

/// <summary>Introduces a track once, when the player has come far enough.</summary>
public sealed class ProgressionTrackPopupPresenter : Component, IPopupPresenter
{
    [Serialized]
    internal ShortId[] _validProgressionTracks = [];

    [Inject]
    private ProgressionTrackFacade _progressionTrackFacade = null!;

    [Inject]
    private AsyncPopupUtils _asyncPopupUtils = null!;

    [Inject]
    private GlobalModel _globalModel = null!;

    public async Task<bool> TryShowPopup()
    {
        var due = Array.FindIndex(_validProgressionTracks, _progressionTrackFacade.IsIntroductionDue);
        if (due < 0)
        {
            return false;
        }

        var track = _validProgressionTracks[due];
        _globalModel.ViewedItemsState.SetFirstViewed(track.Value!, Clock.UtcNow);
        await _asyncPopupUtils.ShowProgressionTrackPopup(_progressionTrackFacade.GetProgressionTrack(track));
        return true;
    }
}

public sealed class SpecialOfferPopupPresenter : Component, IPopupPresenter
{
    [Inject]
    private SpecialOfferFacade _specialOfferFacade = null!;

    public Task<bool> TryShowPopup() => _specialOfferFacade.TryShowPopup();
}
