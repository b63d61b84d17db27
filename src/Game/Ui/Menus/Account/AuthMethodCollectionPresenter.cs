using System.Reactive.Disposables;
using System.Reactive.Subjects;
using RadazUvodarIderezi.Scripts.PlayFab;
using RadazUvodarIderezi.Scripts.UI;

namespace RadazUvodarIderezi.Scripts.Authentication;

/// <summary>A list of sign-in methods that tells which one is pressed.</summary>
public sealed class AuthMethodCollectionPresenter : CollectionPresenter<AuthMethod, AuthMethodPresenter>
{
    private readonly Subject<AuthMethod> _authMethodSelectedSubject = new();

    public IObservable<AuthMethod> AuthMethodSelected => _authMethodSelectedSubject;

    protected override IDisposable OnSubPresenterAdded(AuthMethodPresenter subPresenter, AuthMethod model) =>
        subPresenter.Button?.OnClickAsObservable().Subscribe(_ => _authMethodSelectedSubject.OnNext(model))
        ?? Disposable.Empty;
}
