namespace RadazUvodarIderezi.Shared.DataTransferObjects;

/// <summary>What changed in a player's economy. Every operation returns a new value; an absent member reads as empty.</summary>
[JsonObject(MemberSerialization.OptIn)]
public struct InventoryUpdate
{
    [JsonProperty]
    public CurrencyUpdate CurrencyUpdate { get; set; }

    /// <summary>The complete records of what was added or changed.</summary>
    [JsonProperty]
    public ItemInstance[] ItemInstances
    {
        readonly get => field ?? [];
        set;
    }

    [JsonProperty]
    public string[] RemovedItemInstanceIds
    {
        readonly get => field ?? [];
        set;
    }

    public readonly bool IsEmpty =>
        CurrencyUpdate.VirtualCurrencies.Count == 0 && ItemInstances is [] && RemovedItemInstanceIds is [];

    public static InventoryUpdate Create() =>
        new()
        {
            CurrencyUpdate = CurrencyUpdate.Create(),
            ItemInstances = [],
            RemovedItemInstanceIds = [],
        };

    public readonly InventoryUpdate Clone() =>
        new()
        {
            CurrencyUpdate = CurrencyUpdate.Clone(),
            ItemInstances = [.. ItemInstances],
            RemovedItemInstanceIds = [.. RemovedItemInstanceIds],
        };

    /// <summary>A record replaces the one with its instance id in place; a new one is appended.</summary>
    public readonly InventoryUpdate Upsert(IEnumerable<ItemInstance> itemInstances)
    {
        OrderedDictionary<string, ItemInstance> merged = new(
            ItemInstances.Select(item => KeyValuePair.Create(item.ItemInstanceId!, item))
        );
        foreach (var item in itemInstances)
        {
            merged[item.ItemInstanceId!] = item;
        }

        return this with
        {
            ItemInstances = [.. merged.Values],
        };
    }

    public readonly InventoryUpdate Upsert(ItemInstance itemInstance) => Upsert([itemInstance]);

    public readonly InventoryUpdate Upsert(IEnumerable<string> removedItemInstanceIds) =>
        this with
        {
            RemovedItemInstanceIds = [.. RemovedItemInstanceIds, .. removedItemInstanceIds],
        };

    /// <summary>Replaces all balances; nothing is merged.</summary>
    public readonly InventoryUpdate Upsert(CurrencyUpdate currencyUpdate) =>
        this with
        {
            CurrencyUpdate = currencyUpdate,
        };

    /// <summary>With no result it is the empty change set, whatever this one held.</summary>
    public readonly InventoryUpdate Upsert(ModifyUserVirtualCurrencyResult? modifyCurrencyResult) =>
        modifyCurrencyResult is null ? Create() : Upsert(CurrencyUpdate.Upsert(modifyCurrencyResult));

    public readonly InventoryUpdate Upsert(InventoryUpdate inventoryUpdate) =>
        Upsert(CurrencyUpdate.Upsert(inventoryUpdate.CurrencyUpdate.VirtualCurrencies))
            .Upsert(inventoryUpdate.RemovedItemInstanceIds)
            .Upsert(inventoryUpdate.ItemInstances);

    public readonly InventoryUpdate Upsert(GetUserInventoryResult userInventoryResult) =>
        Upsert(CurrencyUpdate.Upsert(userInventoryResult.VirtualCurrency ?? []))
            .Upsert(userInventoryResult.Inventory ?? []);

    /// <summary>The items of the given kinds, and the others. The balances and the removals each go whole to one side.</summary>
    public readonly (InventoryUpdate With, InventoryUpdate Without) Split(
        IEnumerable<Type> withInventoryConfigs,
        bool withCurrency,
        bool withRemovedIds
    )
    {
        var classes = withInventoryConfigs.Select(kind => kind.FullName).ToHashSet();
        var items = ItemInstances.ToLookup(item => classes.Contains(item.ItemClass));
        return (Part(items[true], withCurrency, withRemovedIds), Part(items[false], !withCurrency, !withRemovedIds));
    }

    private readonly InventoryUpdate Part(IEnumerable<ItemInstance> items, bool withCurrency, bool withRemovedIds) =>
        Create()
            .Upsert(items)
            .Upsert(withCurrency ? CurrencyUpdate : CurrencyUpdate.Create())
            .Upsert(withRemovedIds ? RemovedItemInstanceIds : []);
}
