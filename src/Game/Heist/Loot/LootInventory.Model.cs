using Engine.Content;
using Engine.Injection;
using Engine.Net;
using Engine.Reactive;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Presentation;
using RadazUvodarIderezi.Scripts.UI;

namespace RadazUvodarIderezi.Scripts.Heist;

// What every peer shows of it, and what its player is told.
public sealed partial class LootInventory : IProvideModelOutput<LootInventory.Model>
{
    private readonly Model _model = new();

    [AutoGet]
    internal CharacterRenderRoot? _characterRenderRoot;

    [Inject]
    private Locator<IItemAlerts> _alerts = null!;

    private IItemAlerts? Alerts => HasInputAuthority && _alerts.TryGetInstance(out var alerts) ? alerts : null;

    public Model GetModel() => _model;

    /// <param name="cashValue">In whole units of cash.</param>
    [Rpc(nameof(ShowBonusAlert), To = RpcTarget.InputAuthority)]
    public partial void CreateBonusLootItemAlertRPC(int cashValue);

    // One from the pool is told of no change if it comes back empty.
    protected override void Spawned()
    {
        OnLootItemLookupChanged();
        OnEncumbranceChanged();
        _model.LootCarriedInThousands.Value = CurrentCashValueInThousands;
        _model.LootSecuredInThousands.Value = LootSecuredInThousands;
    }

    [Rpc(nameof(ShowLootAlert), To = RpcTarget.InputAuthority)]
    private partial void CreateLootItemAlertRPC(LootItemType lootItemType, int lootItemQuantity);

    [Rpc(nameof(ShowSecured), To = RpcTarget.InputAuthority)]
    private partial void TellSecuredRPC(LootItemType lootItemType, int lootItemQuantity);

    private void ShowBonusAlert(int cashValue) => Alerts?.ShowBonusLoot(cashValue);

    private void ShowLootAlert(LootItemType type, int quantity)
    {
        if (!_lootItemAsset.TryGetLootItemInfo(type, out var info))
        {
            return;
        }

        if (type == LootItemType.CashGrabPayload)
        {
            ShowBonusAlert(quantity * info.CashValueInThousands * 1000);
        }
        else
        {
            Alerts?.ShowLootTaken(type, info, quantity);
        }
    }

    private void OnLootItemLookupChanged() =>
        _model.LootItemEntries.Mirror(
            LootItemLookup,
            static entry => entry.LootItemType,
            static (type, quantity) => new(type, quantity)
        );

    private void OnEncumbranceChanged()
    {
        _model.NormalizedEncumbrance.Value = GetNormalizedEncumbrance();
        _model.NormalizedEncumbrancePreview.Value = (float)(EncumbrancePreview + CurrentEncumbrance) / _maxEncumbrance;
    }

    private void OnCurrentCashValueInThousandsChanged()
    {
        _model.LootCarriedInThousands.Value = CurrentCashValueInThousands;
        _characterRenderRoot?.EnableLootBag(CurrentCashValueInThousands > 0);
    }

    private void ShowSecured(LootItemType type, int quantity)
    {
        if (_lootItemAsset.TryGetLootItemInfo(type, out var info))
        {
            Alerts?.ShowLootSecured(info, quantity);
        }
    }

    private void OnLootSecuredInThousandsChanged() => _model.LootSecuredInThousands.Value = LootSecuredInThousands;

    public readonly record struct LootItemEntry(LootItemType LootItemType, int Quantity);

    public sealed class Model
    {
        public ReactiveProperty<float> NormalizedEncumbrance { get; } = new();

        /// <summary>How laden he would be with what he aims at, from 0 to 1.</summary>
        public ReactiveProperty<float> NormalizedEncumbrancePreview { get; } = new();
        public ReactiveProperty<int> LootCarriedInThousands { get; } = new();
        public ReactiveProperty<int> LootSecuredInThousands { get; } = new();
        public ReactiveCollection<LootItemEntry> LootItemEntries { get; } = [];
    }
}
