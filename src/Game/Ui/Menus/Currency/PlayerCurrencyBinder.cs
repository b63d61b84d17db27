using Engine.Injection;
using RadazUvodarIderezi.Scripts.PlayFab;

namespace RadazUvodarIderezi.Scripts.UI;

/// <summary>Binds what is below it to the player's balances.</summary>
public sealed class PlayerCurrencyBinder : GetComponentsBinder<PlayerCurrencyModel>
{
    [Inject]
    private GlobalModel _globalModel = null!;

    protected override PlayerCurrencyModel GetModel() => _globalModel.PlayerCurrencyModel;
}
