using System.Diagnostics.CodeAnalysis;
using Backend.ClientModels;
using Engine.Injection;
using Engine.Reactive;
using Microsoft.Extensions.Logging;
using Newtonsoft.Json;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Shared.Inventory;
using RadazUvodarIderezi.Shared.Serialization;

namespace RadazUvodarIderezi.Scripts.Content;

/// <summary>
/// All items of one kind, joined with those that the player owns. Most kinds hold a locked placeholder for each item
/// that is not owned, so that a screen can list them all.
/// </summary>
public abstract class InventoryCatalogue<TEntry> : IRequirePlayFabInventoryData
    where TEntry : InventoryConfig
{
    private readonly ReactiveCollection<InventoryInstance> _allInstances = [];
    private readonly ReactiveCollection<TEntry> _allInventoryConfigs = [];
    private readonly Dictionary<ShortId, Shelf> _catalogueLookup = [];
    private readonly Dictionary<string, InventoryInstance> _idToInstanceLookup = [];

    [Inject]
    private readonly TypeLookup _typeLookup = null!;

    [Inject]
    private readonly GlobalModel _globalModel = null!;

    /// <summary>Owned instances and placeholders, in the order in which they came.</summary>
    public IReadOnlyReactiveCollection<InventoryInstance> AllInstances => _allInstances;
    public IReadOnlyReactiveCollection<TEntry> AllInventoryConfigs => _allInventoryConfigs;

    [Inject]
    protected JsonSerializer JsonSerializer { get; private set; } = null!;

    [Inject]
    protected ILogger Logger { get; private set; } = null!;

    protected virtual bool RequireDummyLockedInstances => true;

    public IEnumerable<InventoryInstance> GetInventoryInstances() => _allInstances;

    public bool TryGetEntry(ShortId id, [NotNullWhen(true)] out TEntry? entry) =>
        (entry = _catalogueLookup.GetValueOrDefault(id)?.Config) is not null;

    /// <summary>Whether there is an instance of the item; a placeholder counts.</summary>
    public bool HasInstance(ShortId id) => TryGetInstance(id, out _);

    /// <summary>The oldest owned instance of an item, or its placeholder. Beware: a plain text means the other overload.</summary>
    public bool TryGetInstance(ShortId id, [NotNullWhen(true)] out InventoryInstance? instance) =>
        (instance = _catalogueLookup.GetValueOrDefault(id)?.Instances.FirstOrDefault()) is not null;

    /// <summary>The owned instance with the backend's id.</summary>
    public bool TryGetInstance(string itemInstanceId, [NotNullWhen(true)] out InventoryInstance? instance) =>
        _idToInstanceLookup.TryGetValue(itemInstanceId, out instance);

    /// <summary>Replaces all items. The inventory has to be loaded after it.</summary>
    public void LoadCatalogItems(IEnumerable<InventoryConfig> configs)
    {
        _catalogueLookup.Clear();
        _idToInstanceLookup.Clear();
        _allInstances.Clear();
        _allInventoryConfigs.Clear();
        foreach (var config in configs.OfType<TEntry>())
        {
            _catalogueLookup.Add(config.Id, new Shelf(config, []));
            _allInventoryConfigs.Add(config);
        }
    }

    public void LoadAllInventoryInstances(IEnumerable<ItemInstance> items)
    {
        var listed = UpsertInventoryInstances(items).Select(instance => instance.ItemInstance.ItemInstanceId!);
        RemoveInventoryInstances([.. _idToInstanceLookup.Keys.Except(listed)]);
    }

    public List<InventoryInstance> UpsertInventoryInstances(IEnumerable<ItemInstance> items) =>
        [.. items.Where(item => _catalogueLookup.ContainsKey(item.ItemId)).Select(Upsert)];

    public void RemoveInventoryInstances(IEnumerable<string> itemInstanceIds)
    {
        HashSet<string> removedPaths = [];
        foreach (var id in itemInstanceIds)
        {
            if (_idToInstanceLookup.Remove(id, out var instance))
            {
                removedPaths.Add(instance.NotificationPipPath);
                Remove(instance);

                // Its badge, which outlives it, must not count it as new again.
                instance.IsLocked.Value = true;
            }
        }

        CreateDummyLockedInstances();
        if (removedPaths.Count > 0)
        {
            _globalModel.ViewedItemsState.Prune(removedPaths.Contains);
        }
    }

    protected virtual void OnInventoryInstanceAdded(InventoryInstance instance) { }

    /// <summary>The upgrade level of an item; 0 for one that has none or is unknown.</summary>
    protected int LevelOf(ShortId id) =>
        TryGetInstance(id, out var instance) && instance.TryGetComponent<UpgradableInventoryComponent>(out var upgrades)
            ? upgrades.Level.Value
            : 0;

    private InventoryInstance Upsert(ItemInstance item)
    {
        if (_idToInstanceLookup.TryGetValue(item.ItemInstanceId!, out var instance))
        {
            instance.ItemInstance = item;
            instance.Deserialize(JsonSerializer, _typeLookup, Logger);
            return instance;
        }

        var shelf = _catalogueLookup[item.ItemId];
        instance = Create(shelf.Config, item);
        if (shelf.Instances is [{ IsLocked.Value: true } placeholder])
        {
            Remove(placeholder);
        }

        _idToInstanceLookup.Add(item.ItemInstanceId!, instance);
        Add(instance);
        OnInventoryInstanceAdded(instance);
        return instance;
    }

    private void CreateDummyLockedInstances()
    {
        if (!RequireDummyLockedInstances)
        {
            return;
        }

        foreach (var config in _allInventoryConfigs.Where(config => !HasInstance(config.Id)))
        {
            var placeholder = Create(
                config,
                new()
                {
                    ItemId = config.Id.Value!,
                    ItemInstanceId = InventoryInstance.LockedDummyId,
                    CustomData = new(config.DefaultComponents),
                }
            );
            placeholder.IsLocked.Value = true;
            Add(placeholder);
        }
    }

    private InventoryInstance Create(TEntry config, ItemInstance item)
    {
        var instance = new InventoryInstance(config, item);
        instance.Deserialize(JsonSerializer, _typeLookup, Logger);
        return instance;
    }

    private void Add(InventoryInstance instance)
    {
        _catalogueLookup[instance.Config.Id].Instances.Add(instance);
        _allInstances.Add(instance);
    }

    private void Remove(InventoryInstance instance)
    {
        _catalogueLookup[instance.Config.Id].Instances.Remove(instance);
        _allInstances.Remove(instance);
    }

    /// <summary>One item with its owned instances, or with its one placeholder.</summary>
    private sealed record Shelf(TEntry Config, List<InventoryInstance> Instances);
}
