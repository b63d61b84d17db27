using System.Reactive.Disposables;
using Engine.Content;
using Engine.Reactive;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.PlayFab;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Scripts.UI.HUD;

namespace RadazUvodarIderezi.Scripts.Authentication;

/// <summary>Asks how to sign in: as a guest, or by one of the methods that the platform offers.</summary>
public sealed class AuthSelectionPopup
    : AsyncPresenterPopup<AuthSelectionPopup.Input, AuthMethod>,
        IPresenter<AuthSelectionPopup.Input>
{
    [Serialized]
    internal AuthMethodCollectionPresenter _authMethodCollectionPresenter = null!;

    [Serialized]
    internal AuthMethodPresenter _guestAuthMethodPresenter = null!;

    public CompositeDisposable? BindingDisposable { get; set; }

    public IEnumerable<IDisposable> BindInternal(Input model)
    {
        yield return _guestAuthMethodPresenter.Bind(AuthMethod.DeviceId);
        yield return _guestAuthMethodPresenter.Button!.OnClickAsObservable().Subscribe(_ => Close(AuthMethod.DeviceId));
        yield return _authMethodCollectionPresenter.Bind(model.AuthMethods);
        yield return _authMethodCollectionPresenter.AuthMethodSelected.Subscribe(method => Close(method));
    }

    public readonly struct Input(IEnumerable<AuthMethod> authMethods) : IHaveAnalyticsId
    {
        public IReadOnlyReactiveCollection<AuthMethod> AuthMethods { get; } =
            new ReactiveCollection<AuthMethod>(authMethods);
        public string Id => "AuthSelect";
    }
}
