using Engine.Injection;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.UI.HUD;

namespace RadazUvodarIderezi.Scripts.App;

/// <summary>Asks for a rating when the main menu opens, if one is due.</summary>
public sealed class AppReviewPresenter : Component, IPopupPresenter
{
    [Inject]
    private AppReviewFacade _appReviewFacade = null!;
    private bool _alreadyShowing;

    public async Task<bool> TryShowPopup()
    {
        if (_alreadyShowing || !_appReviewFacade.ShouldShowReviewOnMainMenu())
        {
            return false;
        }

        _alreadyShowing = true;
        try
        {
            await _appReviewFacade.PrepareReviewPrompt();
            await _appReviewFacade.ShowReviewPrompt();
            return true;
        }
        finally
        {
            _alreadyShowing = false;
        }
    }
}
