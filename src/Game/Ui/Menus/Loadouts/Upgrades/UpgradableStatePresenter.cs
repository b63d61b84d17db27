using Engine.Content;
using Engine.Injection;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Shared.Inventory;
using RadazUvodarIderezi.Shared.Utils;
using static RadazUvodarIderezi.Shared.Inventory.UpgradableInventoryComponent;

namespace RadazUvodarIderezi.Scripts.Loadouts;

/// <summary>Shows whether an item can be upgraded now, or what is missing, by one object for each answer.</summary>
public sealed class UpgradableStatePresenter : InventoryComponentPresenter<UpgradableInventoryComponent>
{
    [Serialized]
    internal SceneObject? _readyParent;

    [Serialized]
    internal SceneObject? _lockedParent;

    [Serialized]
    internal SceneObject? _notEnoughDupesParent;

    [Serialized]
    internal SceneObject? _notEnoughCashParent;

    [Serialized]
    internal SceneObject? _maxLevelParent;

    [Inject]
    private InventoryUpgradeTable _inventoryUpgradeTable = null!;

    [Inject]
    private GlobalModel _globalModel = null!;

    protected override IEnumerable<IDisposable> BindComponent(UpgradableInventoryComponent component) =>
        [
            UpgradableInventoryComponentUtils
                .GetCurrentStateObservable(
                    component,
                    _globalModel.PlayerCurrencyModel.GetBalance(CurrencyCode.CA),
                    _inventoryUpgradeTable
                )
                .Subscribe(Show),
        ];

    protected override void Awake()
    {
        if (BindingDisposable is null)
        {
            Show(State.None);
        }
    }

    private void Show(State state)
    {
        _readyParent?.IsActive = state == State.Ready;
        _lockedParent?.IsActive = state == State.Locked;
        _notEnoughDupesParent?.IsActive = state == State.NotEnoughDupes;
        _notEnoughCashParent?.IsActive = state == State.NotEnoughCash;
        _maxLevelParent?.IsActive = state == State.MaxLevel;
    }
}
