/*
 * Plays a payout as one tween sequence: after a pause, the amounts that are not zero count up or
 * down from 0 one after another, earnings first, then costs, and the total profit last. ShowItem
 * hides the row of a zero amount and CountOut appends the counting step, so the order of calls in
 * BindInternal is the order on screen. The sequence goes back to the caller as the binding's
 * disposable.
 */
using Engine.Content;
using Engine.Mathematics;
using Engine.Reactive;
using Engine.Tweening;
using RadazUvodarIderezi.Scripts.Localisation;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.UI.Kit;

namespace RadazUvodarIderezi.Scripts.UI;

/// <summary>Counts out what a heist has paid: item by item, and what is left last.</summary>
public sealed class HeistPayoutPresenter : ComponentPresenter<HeistPayoutCalculator.Payout>
{
    private const float EntranceSeconds = 0.5f;
    private const float ItemSeconds = 0.25f;
    private const float TotalSeconds = 0.6f;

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
        // A total of exactly 0 keeps the colour that the text already has.
        if (model.TotalProfit != 0)
        {
            _vornakText.Text.Color =
                model.TotalProfit > 0 ? _vornakTextPositiveProfitColor : _vornakTextNegativeProfitColor;
        }

        // With all five items and a total this lasts 0.5 + 5 × 0.25 + 0.6 = 2.35 seconds; with one
        // item and a total, 1.35.
        var till = Tween.Sequence().AppendInterval(EntranceSeconds);
        ShowItem(till, _contractPayoutText, model.ContractPayout);
        ShowItem(till, _bonusPayoutText, model.BonusPayout);
        ShowItem(till, _stealthBonusText, model.StealthBonus);
        ShowItem(till, _contractCostText, model.ContractCost);
        ShowItem(till, _cleaningCostText, model.ClampedCleaningCost);
        CountOut(till, _vornakText, "MATCH_VORNAK_AMOUNT", model.TotalProfit, TotalSeconds);
        return [till.SetUnscaled().SetTarget(this)];
    }

    /// <summary>What is nothing is no item.</summary>
    private void ShowItem(Sequence till, LocaliseText label, int amount)
    {
        // The parent is switched, so whatever stands beside the label goes with it.
        label.SceneObject.Parent!.IsActive = amount != 0;
        CountOut(till, label, "MENU_BALANCE", amount, ItemSeconds);
    }

    private void CountOut(Sequence till, LocaliseText label, LocalisationKey format, int amount, float seconds)
    {
        // The label listens to this number, which starts at 0 and is moved by the tween, so the
        // text is rewritten as it counts. An amount of 0 adds no step and no coin sound, and the
        // text stays at 0.
        var counted = new ReactiveProperty<int>();
        label.SetLocaliser(format.LocaliseFormatReactive(counted));
        if (amount != 0)
        {
            till.Append(
                Tween
                    .To(() => counted.Value, value => counted.Value = value, amount, seconds)
                    .OnStart(() => Application.UiSounds.Play(UiSound.Coins))
            );
        }
    }
}
