using Backend.ClientModels;
using RadazUvodarIderezi.Shared.Inventory;

namespace RadazUvodarIderezi.Scripts.Content;

/// <summary>A catalogue, as those see it who fill it. It is shown everything and takes what is of its kind.</summary>
public interface IRequirePlayFabInventoryData
{
    void LoadCatalogItems(IEnumerable<InventoryConfig> configs);

    /// <summary>The player's whole inventory: what it does not list is no longer owned.</summary>
    void LoadAllInventoryInstances(IEnumerable<ItemInstance> items);

    /// <summary>Takes over what the backend says is owned. Returns the instances that were made or changed.</summary>
    List<InventoryInstance> UpsertInventoryInstances(IEnumerable<ItemInstance> items);

    void RemoveInventoryInstances(IEnumerable<string> itemInstanceIds);

    IEnumerable<InventoryInstance> GetInventoryInstances();
}
