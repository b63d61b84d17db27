using Engine.Content;
using Engine.Injection;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Localisation;
using RadazUvodarIderezi.Shared.Inventory;

namespace RadazUvodarIderezi.Scripts.Loadouts;

/// <summary>An item's level. Players count from 1.</summary>
public sealed class InventoryLevelPresenter : InventoryComponentPresenter<UpgradableInventoryComponent>
{
    [Serialized]
    internal Text _levelText = null!;

    [Inject]
    private LocalisationFacade _localisation = null!;

    protected override IEnumerable<IDisposable> BindComponent(UpgradableInventoryComponent component) =>
        [
            component.Level.Subscribe(level =>
                _localisation.Localise(_levelText, "LVL_FORMAT".LocaliseFormat(level + 1))
            ),
        ];
}
