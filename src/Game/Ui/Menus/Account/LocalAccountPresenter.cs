using Engine.Async;
using Engine.Content;
using Engine.Injection;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.PlayFab;
using RadazUvodarIderezi.Scripts.UI;

namespace RadazUvodarIderezi.Scripts.Authentication;

/// <summary>Shows how the player is signed in, and the account's id, which the support asks for.</summary>
public sealed class LocalAccountPresenter : Component, IPostInject
{
    [Serialized]
    internal AuthMethodPresenter _authMethodPresenter = null!;

    [Serialized]
    internal Text _playFabId = null!;

    [Inject]
    private AuthFacade _authFacade = null!;

    public void PostInject() => Show().Forget();

    private async Task Show()
    {
        var login = await _authFacade.EnsureAuthenticated().WaitAsync(DestroyToken);
        _authMethodPresenter.Bind(login.UsedAuthenticator.GetAuthMethod());
        _playFabId.Value = login.PlayFabId;
    }
}
