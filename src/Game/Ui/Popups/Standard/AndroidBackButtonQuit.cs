using Engine.Async;
using Engine.Injection;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.App;
using RadazUvodarIderezi.Scripts.Localisation;
using RadazUvodarIderezi.Scripts.Social;
using RadazUvodarIderezi.Scripts.UI.Kit;

namespace RadazUvodarIderezi.Scripts.UI.HUD;

/// <summary>
/// Asks whether to quit when the back key is pressed. It belongs on the screen from which there is no way back. Whoever waits
/// for a match takes that back first.
/// </summary>
public sealed class AndroidBackButtonQuit : Component
{
    [Inject]
    private AsyncPopupUtils _asyncPopupUtils = null!;

    [Inject]
    private ForceQuit _forceQuit = null!;

    [Inject]
    private PartyModel _partyModel = null!;

    [Inject]
    private PartyFacade _partyFacade = null!;

    private int _enabledInFrame;

    /// <summary>Asks the player whether he wants to quit.</summary>
    public Task<bool> ShowQuitPopup() =>
        _asyncPopupUtils.ShowWarningPopup("QUIT_TITLE", "QUIT_MESSAGE".Localise(), "OK", "CANCEL");

    public async Task AskAndQuit()
    {
        if (await ShowQuitPopup())
        {
            _forceQuit.Quit(ExitCode.ManualQuit);
        }
    }

    protected override void OnEnable() => _enabledInFrame = Application.Clock.FrameCount;

    protected override void Update()
    {
        // The press that led back to this screen is not meant for it, nor is one for the screen that takes its place.
        if (
            Application.Ui.Focus.WasBackPressed
            && Application.Clock.FrameCount != _enabledInFrame
            && SceneObject.Get<UiView>() is not { IsHiding: true }
        )
        {
            GoBack();
        }
    }

    private void GoBack()
    {
        if (_partyModel.LocalPlayer.Value is { PartyStatusModel.IsReady.Value: true })
        {
            Application.UiSounds.Play(UiSound.Back);
            _partyFacade.SetLocalPlayerIsReady(false, "Back pressed");
            return;
        }

        AskAndQuit().Forget();
    }
}
