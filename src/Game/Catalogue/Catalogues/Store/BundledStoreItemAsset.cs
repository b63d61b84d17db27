using Engine.Content;
using RadazUvodarIderezi.Shared.Inventory;

namespace RadazUvodarIderezi.Scripts.Content;

/// <summary>An item that grants others.</summary>
public class BundledStoreItemAsset : TimingItemAsset
{
    [Serialized]
    public Dictionary<string, uint> Items = [];

    /// <summary>The ids of the items, each as often as it is granted.</summary>
    public List<string> GetItemsAsList() => [.. Items.SelectMany(item => Enumerable.Repeat(item.Key, (int)item.Value))];
}

public sealed class BundleAsset : BundledStoreItemAsset
{
    [Serialized]
    public List<string> BundledResultTables = [];

    [Serialized]
    public Dictionary<string, uint> BundledVirtualCurrencies = [];

    [Serialized]
    public BundleCategory BundleCategory;

    public List<string> BundledItems => GetItemsAsList();
}

/// <summary>An item that is opened with a key.</summary>
public sealed class ContainerAsset : BundledStoreItemAsset
{
    [Serialized]
    public string? KeyItemId;

    [Serialized]
    public List<string> ResultTableContents = [];

    [Serialized]
    public Dictionary<string, uint> VirtualCurrencyContents = [];

    [Serialized]
    public ContainerCategory ContainerCategory;

    public List<string> ItemContents => GetItemsAsList();
}
