using Engine.Content;
using Engine.Injection;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.PlayFab;
using RadazUvodarIderezi.Scripts.UI;

namespace RadazUvodarIderezi.Scripts.Authentication;

/// <summary>Shows whether a method is linked; one that is cannot be pressed.</summary>
public sealed class AuthMethodLinkStatusPresenter : ComponentPresenter<AuthMethod>
{
    [Serialized]
    internal SceneObject _unlinkedParent = null!;

    [Serialized]
    internal SceneObject _linkedParent = null!;

    [Serialized]
    internal SceneObject _linkedWithUnknownCredentialsParent = null!;

    [Serialized]
    internal SmartButton _smartButton = null!;

    [Inject]
    private AuthFacade _authFacade = null!;

    public override IEnumerable<IDisposable> BindInternal(AuthMethod model)
    {
        yield return _authFacade.GetLinkStatusObservable(model).Subscribe(Show);
    }

    private void Show(AuthLinkStatus status)
    {
        _unlinkedParent.IsActive = status == AuthLinkStatus.Unlinked;
        _linkedParent.IsActive = status == AuthLinkStatus.Linked;
        _linkedWithUnknownCredentialsParent.IsActive = status == AuthLinkStatus.LinkedWithUnknownCredentials;
        _smartButton.Button.Interactable = status != AuthLinkStatus.Linked;
    }
}
