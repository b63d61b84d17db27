namespace RadazUvodarIderezi.Shared.Inventory;

/// <summary>Every item's configuration, by id, in the order in which they were loaded.</summary>
public sealed class InventoryConfigLookup(JsonSerializer jsonSerializer, ILoggerFactory loggerFactory)
{
    private readonly OrderedDictionary<ShortId, InventoryConfig> _inventoryItemConfigs = [];
    private readonly ILogger _logger = loggerFactory.CreateLogger(nameof(InventoryConfigLookup));

    public IReadOnlyCollection<InventoryConfig> AllEntries => _inventoryItemConfigs.Values;

    /// <summary>Fills the table anew. An item of an unknown class is skipped; any other bad one fails the load.</summary>
    public async Task LoadCatalogItems(IEnumerable<CatalogItem> catalogItems, IRequestPlayFabData requestPlayFabData)
    {
        _inventoryItemConfigs.Clear();
        List<(CatalogItem Item, Type Kind)> deferred = [];
        foreach (var item in catalogItems)
        {
            try
            {
                Load(item, deferred);
            }
            catch (Exception exception)
            {
                _logger.LogError(exception, "Caught exception while loading {CatalogItemItemId}", item.ItemId);
                throw;
            }
        }

        if (deferred.Count == 0)
        {
            return;
        }

        var files = await requestPlayFabData.RequestS3Data([.. deferred.Select(entry => (entry.Item.ItemId!, "json"))]);
        foreach (var (item, kind) in deferred)
        {
            Add(item, kind, files.GetValueOrDefault(item.ItemId!) ?? throw new KeyNotFoundException(item.ItemId));
        }
    }

    public bool TryGetInventoryConfig(ShortId id, [NotNullWhen(true)] out InventoryConfig? config) =>
        _inventoryItemConfigs.TryGetValue(id, out config);

    /// <summary>False when the id is unknown; an item of another kind is an invalid cast.</summary>
    public bool TryGetInventoryConfig<T>(ShortId id, [NotNullWhen(true)] out T? config)
        where T : InventoryConfig => (config = (T?)_inventoryItemConfigs.GetValueOrDefault(id)) is not null;

    /// <summary>A locked placeholder, to show an item that the player does not own. Its components come on demand.</summary>
    public bool TryGetDummyInventoryInstance(ShortId id, [NotNullWhen(true)] out InventoryInstance? instance)
    {
        instance = null;
        if (!TryGetInventoryConfig(id, out var config))
        {
            return false;
        }

        var item = new ItemInstance
        {
            ItemId = id.Value!,
            ItemInstanceId = InventoryInstance.LockedDummyId,
            CustomData = new(config.DefaultComponents),
        };
        instance = new InventoryInstance(config, item) { IsLocked = { Value = true } };
        return true;
    }

    private void Load(CatalogItem item, List<(CatalogItem, Type)> deferred)
    {
        // Only this library is searched: the name comes from the network.
        var kind = string.IsNullOrEmpty(item.ItemClass)
            ? null
            : typeof(InventoryConfig).Assembly.GetType(item.ItemClass.Split(',')[0]);
        if (kind is null)
        {
            _logger.LogError("Unknown type: {ItemClass} for {ItemId}", item.ItemClass, item.ItemId);
        }
        else if (!kind.IsSubclassOf(typeof(InventoryConfig)))
        {
            throw new InvalidOperationException(
                $"Supplied type does not inherit from {nameof(InventoryConfig)}: {kind.FullName}"
            );
        }
        else if (kind.IsAssignableTo(typeof(IRequireData)))
        {
            deferred.Add((item, kind));
        }
        else
        {
            Add(item, kind, item.CustomData ?? "");
        }
    }

    private void Add(CatalogItem item, Type kind, string json)
    {
        var config = (InventoryConfig)jsonSerializer.DeserializeFromString(kind, json);
        config.CatalogItem = item;
        _inventoryItemConfigs.Add(config.Id, config);
    }
}
