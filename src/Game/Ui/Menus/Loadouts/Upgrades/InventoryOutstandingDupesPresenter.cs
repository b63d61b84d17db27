using Engine.Content;
using Engine.Injection;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Localisation;
using RadazUvodarIderezi.Shared.Inventory;

namespace RadazUvodarIderezi.Scripts.Loadouts;

/// <summary>How many copies the next level still lacks.</summary>
public sealed class InventoryOutstandingDupesPresenter : InventoryComponentPresenter<UpgradableInventoryComponent>
{
    [Serialized]
    internal Text _outstandingDupesText = null!;

    [Inject]
    private InventoryUpgradeTable _inventoryUpgradeTable = null!;

    [Inject]
    private LocalisationFacade _localisation = null!;

    protected override IEnumerable<IDisposable> BindComponent(UpgradableInventoryComponent component) =>
        [
            UpgradableInventoryComponentUtils
                .GetOutstandingDupesObservable(component, _inventoryUpgradeTable)
                .Subscribe(missing =>
                    _localisation.Localise(_outstandingDupesText, "OUTSTANDING_DUPES".LocaliseFormat(missing))
                ),
        ];
}
