using Engine.Reactive;
using Engine.Tweening;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Shared.DataTransferObjects;
using RadazUvodarIderezi.Shared.Utils;

namespace RadazUvodarIderezi.Scripts.PlayFab;

/// <summary>The player's balances by currency code; one that the backend has not named yet is 0.</summary>
public sealed class PlayerCurrencyModel(AnimatedReactivePropertyFactory animations)
{
    private readonly Dictionary<string, ReactiveProperty<int>> _balanceLookup = [];

    public IReadOnlyReactiveProperty<int> GetBalance(string currencyCode) => BalanceOf(currencyCode);

    public IReadOnlyReactiveProperty<int> GetBalance(CurrencyCode currencyCode) => BalanceOf(currencyCode.ToString());

    /// <summary>The balance for displays, which count up or down to a new one.</summary>
    public AnimatedReactiveProperty<int> GetAnimatedBalance(string currencyCode) =>
        animations.GetAnimatedReactiveProperty(BalanceOf(currencyCode));

    public AnimatedReactiveProperty<int> GetAnimatedBalance(CurrencyCode currencyCode) =>
        GetAnimatedBalance(currencyCode.ToString());

    public void GetBalanceProperties(
        string currencyCode,
        out IReadOnlyReactiveProperty<int> reactiveProperty,
        out AnimatedReactiveProperty<int> animatedReactiveProperty
    ) => (reactiveProperty, animatedReactiveProperty) = (GetBalance(currencyCode), GetAnimatedBalance(currencyCode));

    /// <summary>Sets the balances at once, and returns the animation in which all displays count together.</summary>
    public Sequence UpsertCurrencyUpdate(CurrencyUpdate currencyUpdate)
    {
        var together = Tween.Sequence();
        foreach (var (code, balance) in currencyUpdate.VirtualCurrencies)
        {
            together.Insert(0, animations.Gather(() => BalanceOf(code).Value = balance));
        }

        return together;
    }

    private ReactiveProperty<int> BalanceOf(string code) =>
        _balanceLookup.TryGetValue(code, out var balance) ? balance : _balanceLookup[code] = new();
}
