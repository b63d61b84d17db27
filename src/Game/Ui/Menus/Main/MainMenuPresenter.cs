using System.Reactive.Linq;
using Engine;
using Engine.Async;
using Engine.Content;
using Engine.Injection;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.App;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Localisation;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.PlayFab;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Scripts.UI.HUD;
using RadazUvodarIderezi.Shared.Progression;
using RadazUvodarIderezi.Shared.Utils;

namespace RadazUvodarIderezi.Scripts.Lobby;

/// <summary>The first screen of the menus: who the player is, what he owns, and the ways on.</summary>
public sealed class MainMenuPresenter : Component
{
    [Serialized]
    internal LocaliseText _version = null!;

    [Serialized]
    internal SmartButton _playButton = null!;

    [Serialized]
    internal SmartButton[] _quitButtons = [];

    [Serialized]
    internal AndroidBackButtonQuit _quit = null!;

    [Inject]
    private MatchInputFactory _matchInputs = null!;

    [Inject]
    private MainMenusLauncher _launcher = null!;

    /// <summary>Selects the play button for the keyboard, so that the very first Enter plays, as the hint says.</summary>
    protected override void Update()
    {
        if (Application.Ui.Focus is { Selected: null } focus && focus.IsInReach(_playButton.Button))
        {
            focus.Selected = _playButton.Button;
        }
    }

    [Inject]
    private void Inject(GlobalModel globalModel, VersionAsset version)
    {
        var profile = globalModel.LocalPlayerProfileModel.Value!;
        _version.SetLocaliser("MENU_VERSION".LocaliseFormat(version.AlphaNumericVersion));
        _playButton.OnClickAsObservable().Subscribe(_ => Play(profile.Entity).Forget()).AddTo(this);
        _quitButtons
            .Select(button => button.OnClickAsObservable())
            .Merge()
            .Subscribe(_ => _quit.AskAndQuit().Forget())
            .AddTo(this);
    }

    private async Task Play(CommonEntityKey player) =>
        _launcher.LaunchMatch(
            await _matchInputs.GetSinglePlayerMatchInput(
                player,
                GlobalStateMachine.TutorialMatchmakingQueue,
                Difficulty.Tutorial
            )
        );
}
