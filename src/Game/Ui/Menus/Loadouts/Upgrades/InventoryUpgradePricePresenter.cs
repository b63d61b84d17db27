using Engine.Content;
using Engine.Injection;
using Engine.Reactive;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Shared.Inventory;
using CurrencyGroup = RadazUvodarIderezi.Shared.Utils.PlayFabStoreConfig.CurrencyGroup;

namespace RadazUvodarIderezi.Scripts.Loadouts;

public sealed class InventoryUpgradePricePresenter : InventoryComponentPresenter<UpgradableInventoryComponent>
{
    [Serialized]
    internal CurrencyGroupPresenter _currencyPresenter = null!;

    [Inject]
    private InventoryUpgradeTable _inventoryUpgradeTable = null!;

    protected override IEnumerable<IDisposable> BindComponent(UpgradableInventoryComponent component)
    {
        var price = UpgradableInventoryComponentUtils
            .GetUpgradePriceObservable(component, _inventoryUpgradeTable)
            .ToReadOnlyReactiveProperty();
        return [price, _currencyPresenter.Bind<IReadOnlyReactiveProperty<CurrencyGroup>>(price)];
    }
}
