using Engine.Content;
using RadazUvodarIderezi.Scripts.PlayFab;
using RadazUvodarIderezi.Scripts.UI;

namespace RadazUvodarIderezi.Scripts.Authentication;

/// <summary>An account's profile card and its ways of signing in.</summary>
public sealed class AccountPresenter : ComponentPresenter<AccountModel>
{
    [Serialized]
    internal PlayerProfilePresenter _playerProfilePresenter = null!;

    [Serialized]
    internal AuthMethodCollectionPresenter _authMethodCollectionPresenter = null!;

    public override IEnumerable<IDisposable> BindInternal(AccountModel model)
    {
        yield return _playerProfilePresenter.Bind(model.PlayerProfileModel);
        yield return _authMethodCollectionPresenter.Bind(model.LinkedAuthMethods);
    }
}
