using Engine.Content;
using Engine.Injection;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Progression;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Scripts.UI.HUD;
using RadazUvodarIderezi.Shared.Serialization;

namespace RadazUvodarIderezi.Scripts.Lobby;

/// <summary>Asks others in turn until one has shown its popup: nobody likes two in a row.</summary>
public sealed class FirstDuePopupPresenter : Component, IPopupPresenter
{
    [Serialized]
    internal IPopupPresenterContainer[] _popupPresenters = [];

    public async Task<bool> TryShowPopup()
    {
        foreach (var presenter in _popupPresenters)
        {
            if (await presenter.Result.TryShowPopup())
            {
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
