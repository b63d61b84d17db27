using Engine.Async;
using Engine.Content;
using Engine.Injection;
using Engine.Scenes;
using Microsoft.Extensions.Logging;
using RadazUvodarIderezi.Scripts.App;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.PlayFab;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Scripts.UI.HUD;

namespace RadazUvodarIderezi.Scripts.Authentication;

/// <summary>Deletes the account once the player has typed the word for it, then ends the game.</summary>
public sealed class ResetPlayerButtonPresenter : Component
{
    public const string kConfirmText = "hhrilr";

    [AutoGet]
    internal SmartButton _smartButton = null!;

    [Inject]
    private AuthFacade _authFacade = null!;

    [Inject]
    private AsyncPopupUtils _asyncPopupUtils = null!;

    [Inject]
    private ForceQuit _forceQuit = null!;

    [Inject]
    private ILogger _logger = null!;

    protected override void Awake() =>
        _smartButton.OnClickAsObservable().Subscribe(_ => Ask().Forget()).AddTo(SceneObject);

    private async Task Ask()
    {
        Offer(false);
        var typed = await _asyncPopupUtils.ShowInputChoicePopup(
            "RESET_PLAYER_CONFIRMATION_TITLE",
            "RESET_PLAYER_CONFIRMATION_DESCRIPTION",
            "RESET_PLAYER_CONFIRMATION_PLACEHOLDER",
            "RESET_PLAYER_CONFIRM",
            "RESET_PLAYER_CANCEL"
        );
        if (string.Equals(typed.Output, kConfirmText, StringComparison.OrdinalIgnoreCase))
        {
            await Remove();
            return;
        }

        if (!string.IsNullOrEmpty(typed.Output))
        {
            await TellFailure("RESET_PLAYER_FAILED_WRONG_INPUT");
        }

        Offer(true);
    }

    private async Task Remove()
    {
        if (!await TryRemovePlayer())
        {
            await TellFailure("RESET_PLAYER_FAILED_DESCRIPTION");
            return;
        }

        LocalPreferencesExtensions.DeleteLocalPreferences();
        await _asyncPopupUtils.ShowNotice(
            "RESET_PLAYER_SUCCESS_TITLE",
            "RESET_PLAYER_SUCCESS_DESCRIPTION",
            "RESET_PLAYER_SUCCESS_OK"
        );
        _forceQuit.Quit(ExitCode.ShutdownRequested);
    }

    private async Task<bool> TryRemovePlayer()
    {
        try
        {
            return await _authFacade.RemovePlayer();
        }
        catch (Exception exception)
        {
            _logger.LogError(exception, "The account could not be looked up, so it was not removed.");
            return false;
        }
    }

    private Task TellFailure(string description) =>
        _asyncPopupUtils.ShowNotice("RESET_PLAYER_FAILED_TITLE", description, "RESET_PLAYER_FAILED_OK");

    private void Offer(bool isOffered)
    {
        if (this.IsAlive())
        {
            _smartButton.Button.Interactable = isOffered;
            SceneObject.IsActive = isOffered;
        }
    }
}
