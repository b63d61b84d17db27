/*
 * Keeps the records of a player in dictionaries, so that they last only as long as the object
 * does; a key that was never set reads as a zero balance or as null.
 */
namespace Careers;

public sealed class MemoryRecords : IPlayerRecords
{
    private readonly Dictionary<string, int> _balances = [];
    /// <summary>
    /// Ordered, so that items are listed in the order in which they were first put; putting an item
    /// again under its id keeps its place.
    /// </summary>
    private readonly OrderedDictionary<string, ItemInstance> _items = [];
    private readonly Dictionary<string, string> _notes = [];
    private readonly Dictionary<string, string> _objects = [];

    public int GetBalance(string currency) => _balances.GetValueOrDefault(currency);

    public void SetBalance(string currency, int balance) => _balances[currency] = balance;

    /// <summary>
    /// Builds a new list on each call, so a caller can put or remove items while it walks through
    /// the result.
    /// </summary>
    public IReadOnlyList<ItemInstance> GetItems(string? itemId = null) =>
        [.. _items.Values.Where(item => itemId is null || item.ItemId == itemId)];

    public ItemInstance? FindItem(string instanceId) => _items.GetValueOrDefault(instanceId);

    public void PutItem(ItemInstance item) => _items[item.ItemInstanceId] = item;

    public void RemoveItem(string instanceId) => _items.Remove(instanceId);

    public string? GetNote(string key) => _notes.GetValueOrDefault(key);

    public void SetNote(string key, string text) => _notes[key] = text;

    public string? GetObject(string name) => _objects.GetValueOrDefault(name);

    public void SetObject(string name, string json) => _objects[name] = json;
}
