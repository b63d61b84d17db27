using Engine.Async;
using Engine.Content;
using Engine.Rendering;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Scripts.UI.HUD;

namespace RadazUvodarIderezi.Scripts.Lobby;

/// <summary>When the main menu opens, asks its popup presenters in turn until one answers false, and then opens the safes that need no drill.</summary>
public sealed class MainMenuPopupPresenter : Component
{
    [Serialized]
    internal UiView _mainMenuView = null!;

    [Serialized]
    internal IPopupPresenterContainer[] _popupPresenters = [];

    [Serialized]
    internal CheckForDrillableSafes _checkForDrillableSafes = null!;

    /// <summary>For so long the menu has to be in sight, so that whoever comes home sees first where he is.</summary>
    private const float SecondsToArrive = 2;

    private Task? _alreadyShowing;

    public static void ShowPopupWhenMainMenuReady(UiView mainMenu) =>
        mainMenu.SceneObject.GetInChildren<MainMenuPopupPresenter>()?.ShowPopups();

    /// <summary>Shows the popups that are due, one after the other, unless an earlier call still does.</summary>
    public void ShowPopups()
    {
        if (_alreadyShowing is not { IsCompleted: false })
        {
            (_alreadyShowing = ShowPopupsAndSafes()).Forget();
        }
    }

    public async Task<bool> WaitForPopupsToFinish()
    {
        await Arrive(static () => false);
        foreach (var presenter in _popupPresenters)
        {
            if (!await presenter.Result.TryShowPopup())
            {
                return false;
            }
        }

        return true;
    }

    private async Task ShowPopupsAndSafes()
    {
        await WaitForPopupsToFinish();
        if (_checkForDrillableSafes.IsPlayerReady)
        {
            // A match would begin in the midst of the cards. They wait until he has stopped the search, or is home again.
            await Arrive(() => _checkForDrillableSafes.IsPlayerReady);
        }

        _checkForDrillableSafes.CheckForDrillable();
    }

    private Task Arrive(Func<bool> isBusy)
    {
        var seconds = 0f;
        return Frame.Until(
            () =>
            {
                var isInSight = _mainMenuView.IsVisible && !Application.Rendering.IsScreenCovered && !isBusy();
                seconds = isInSight ? seconds + Clock.UnscaledDeltaTime : 0;
                return seconds >= SecondsToArrive;
            },
            DestroyToken
        );
    }
}
