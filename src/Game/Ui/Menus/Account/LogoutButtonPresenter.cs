using Engine.Async;
using Engine.Content;
using Engine.Injection;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.PlayFab;
using RadazUvodarIderezi.Scripts.UI;

namespace RadazUvodarIderezi.Scripts.Authentication;

/// <summary>Forgets the sign-in and starts the game anew, which then asks how to sign in.</summary>
public sealed class LogoutButtonPresenter : Component
{
    [AutoGet]
    internal SmartButton _smartButton = null!;

    [Inject]
    private IRestartGame _mainMenusLauncher = null!;

    [Inject]
    private AuthFacade _authFacade = null!;

    protected override void Awake() =>
        _smartButton.OnClickAsObservable().Subscribe(_ => LogOut().Forget()).AddTo(SceneObject);

    private async Task LogOut()
    {
        await _authFacade.ClearAuthentication();
        _mainMenusLauncher.RestartGame("Logout Button");
    }
}
