using System.Reactive.Linq;
using Engine.Async;
using Engine.Content;
using Engine.Injection;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Localisation;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Scripts.UI.HUD;
using RadazUvodarIderezi.Shared.Utils;

namespace RadazUvodarIderezi.Scripts.Lobby;

/// <summary>The first screen of the menus, from which one quits.</summary>
public sealed class MainMenuPresenter : Component
{
    [Serialized]
    internal LocaliseText _version = null!;

    [Serialized]
    internal SmartButton[] _quitButtons = [];

    [Serialized]
    internal AndroidBackButtonQuit _quit = null!;

    [Inject]
    private void Inject(VersionAsset version)
    {
        _version.SetLocaliser("MENU_VERSION".LocaliseFormat(version.AlphaNumericVersion));
        _quitButtons
            .Select(button => button.OnClickAsObservable())
            .Merge()
            .Subscribe(_ => _quit.AskAndQuit().Forget())
            .AddTo(this);
    }
}
