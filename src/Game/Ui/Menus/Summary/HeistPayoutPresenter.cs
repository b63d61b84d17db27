using Engine.Content;
using Engine.Mathematics;
using RadazUvodarIderezi.Scripts.Localisation;
using RadazUvodarIderezi.Scripts.Match;

namespace RadazUvodarIderezi.Scripts.UI;

/// <summary>Shows what a heist has paid, item by item.</summary>
public sealed class HeistPayoutPresenter : ComponentPresenter<HeistPayoutCalculator.Payout>
{
    [Serialized]
    internal LocaliseText _contractCostText = null!;

    [Serialized]
    internal LocaliseText _cleaningCostText = null!;

    [Serialized]
    internal LocaliseText _contractPayoutText = null!;

    [Serialized]
    internal LocaliseText _bonusPayoutText = null!;

    [Serialized]
    internal LocaliseText _stealthBonusText = null!;

    [Serialized]
    internal LocaliseText _vornakText = null!;

    [Serialized]
    internal Color _vornakTextPositiveProfitColor;

    [Serialized]
    internal Color _vornakTextNegativeProfitColor;

    public override IEnumerable<IDisposable> BindInternal(HeistPayoutCalculator.Payout model)
    {
        Show(_contractCostText, model.ContractCost);
        Show(_cleaningCostText, model.ClampedCleaningCost);
        Show(_contractPayoutText, model.ContractPayout);
        Show(_bonusPayoutText, model.BonusPayout);
        Show(_stealthBonusText, model.StealthBonus);
        _vornakText.SetLocaliser("MATCH_VORNAK_AMOUNT".LocaliseFormat(model.TotalProfit));
        if (model.TotalProfit != 0)
        {
            _vornakText.Text.Color =
                model.TotalProfit > 0 ? _vornakTextPositiveProfitColor : _vornakTextNegativeProfitColor;
        }

        return [];
    }

    private static void Show(LocaliseText label, int amount) =>
        label.SetLocaliser("MENU_BALANCE".LocaliseFormat(amount));
}
