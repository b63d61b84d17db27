using Engine.Content;
using RadazUvodarIderezi.Scripts.PlayFab;
using RadazUvodarIderezi.Shared.Utils;

namespace RadazUvodarIderezi.Scripts.UI;

/// <summary>The player's balances, which count up and down by themselves.</summary>
public sealed class PlayerCurrencyPresenter : ComponentPresenter<PlayerCurrencyModel>
{
    [Serialized]
    internal CurrencyGroupPresenter _cashPresenter = null!;

    [Serialized]
    internal CurrencyGroupPresenter _goldPresenter = null!;

    public override IEnumerable<IDisposable> BindInternal(PlayerCurrencyModel model) =>
        [
            _cashPresenter.Bind(model.GetAnimatedBalance(CurrencyCode.CA)),
            _goldPresenter.Bind(model.GetAnimatedBalance(CurrencyCode.GO)),
        ];
}
