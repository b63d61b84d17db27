/*
 * Watches the price in the PurchaseButton's model together with the player's balance in that
 * currency, and colours the price text by comparing the two.
 */
using System.Reactive.Linq;
using Engine.Content;
using Engine.Injection;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.UI.Kit;
using RadazUvodarIderezi.Shared.Utils;

namespace RadazUvodarIderezi.Scripts.UI;

/// <summary>Turns the price of the button beside it red while the player has not enough for it.</summary>
public sealed class ShortOfPrice : Component
{
    [AutoGet]
    internal PurchaseButton _button = null!;

    /// <summary>
    /// Switch drops the balance of the former price when a new one comes. A price of 500 is short
    /// at a balance of 499, not at 500.
    /// </summary>
    [Inject]
    private void Inject(GlobalModel globalModel) =>
        _button
            .GetModel()
            .CurrencyGroup.Select(price =>
                price.type is CurrencyCode.CA or CurrencyCode.GO
                    ? globalModel.PlayerCurrencyModel.GetBalance(price.type).Select(balance => balance < price.amount)
                    : Observable.Return(false)
            )
            .Switch()
            .Subscribe(isShort => _button.CurrencyPresenter!._text.Color = isShort ? UiColors.Danger : UiColors.Text)
            .AddTo(this);
}
