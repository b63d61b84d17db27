using System.Reactive.Linq;
using RadazUvodarIderezi.Shared.Inventory;
using RadazUvodarIderezi.Shared.Utils;
using static RadazUvodarIderezi.Shared.Inventory.UpgradableInventoryComponent;
using CurrencyGroup = RadazUvodarIderezi.Shared.Utils.PlayFabStoreConfig.CurrencyGroup;

namespace RadazUvodarIderezi.Scripts.Loadouts;

/// <summary>What the next level of an item takes. Beyond the last level that is more than anybody can have.</summary>
public static class UpgradableInventoryComponentUtils
{
    /// <summary>Stands for a level that does not exist.</summary>
    public const int Unreachable = int.MaxValue;

    public static IObservable<(int Duplicates, int Required)> GetDupesTupleObservable(
        UpgradableInventoryComponent component,
        InventoryUpgradeTable table
    ) =>
        component.Level.CombineLatest(
            DuplicatesOf(component),
            (level, duplicates) => (duplicates, EntryFor(component, level, table)?.DuplicatesRequired ?? Unreachable)
        );

    public static IObservable<int> GetOutstandingDupesObservable(
        UpgradableInventoryComponent component,
        InventoryUpgradeTable table
    ) =>
        GetDupesTupleObservable(component, table)
            .Select(held => held.Required == Unreachable ? Unreachable : held.Required - held.Duplicates);

    public static CurrencyGroup GetUpgradePrice(UpgradableInventoryComponent component, InventoryUpgradeTable table) =>
        PriceAt(component, component.Level.Value, table);

    public static IObservable<CurrencyGroup> GetUpgradePriceObservable(
        UpgradableInventoryComponent component,
        InventoryUpgradeTable table
    ) => component.Level.Select(level => PriceAt(component, level, table));

    public static IObservable<State> GetCurrentStateObservable(
        UpgradableInventoryComponent component,
        IObservable<int> cash,
        InventoryUpgradeTable table
    ) =>
        component.Level.CombineLatest(
            DuplicatesOf(component),
            cash,
            component.Instance.IsLocked,
            (level, duplicates, balance, isLocked) =>
                (isLocked, EntryFor(component, level, table)) switch
                {
                    (true, _) => State.Locked,
                    (_, null) => State.MaxLevel,
                    (_, { } next) when duplicates < next.DuplicatesRequired => State.NotEnoughDupes,
                    (_, { } next) when balance < next.CashRequired => State.NotEnoughCash,
                    _ => State.Ready,
                }
        );

    private static IObservable<int> DuplicatesOf(UpgradableInventoryComponent component) =>
        component.Instance.RemainingUses.Select(uses => uses - 1);

    private static InventoryUpgradeTable.LevelEntry? EntryFor(
        UpgradableInventoryComponent component,
        int level,
        InventoryUpgradeTable table
    ) => table.TryGetUpgradeData(component.Instance.Config, level, out var entry) ? entry : null;

    private static CurrencyGroup PriceAt(
        UpgradableInventoryComponent component,
        int level,
        InventoryUpgradeTable table
    ) => new(CurrencyCode.CA, EntryFor(component, level, table)?.CashRequired ?? Unreachable);
}
