/*
 * Keeps a local picture of a player's balances and items, built up by Merge from one change set
 * after another. The items are held by instance id in order of arrival, and a second index points
 * to the first instance of each item. The lookups and typed components that callers ask for are
 * read from these collections, and the extensions below give shorter access to them.
 */
using Microsoft.Extensions.Logging.Abstractions;

namespace Careers;

/// <summary>What a game knows of its player's economy: nothing but the change sets that it has merged.</summary>
public sealed class Belongings(EconomyRules rules)
{
    private static readonly TypeLookup Types = new();

    private readonly Dictionary<string, int> _balances = [];
    private readonly OrderedDictionary<string, InventoryInstance> _instances = [];
    /// <summary>
    /// For each item id, the earliest instance still held. Merge must keep this in step with
    /// _instances.
    /// </summary>
    private readonly Dictionary<ShortId, InventoryInstance> _firstOfEach = [];

    public IEnumerable<InventoryInstance> Items => _instances.Values;
    public int Cash => Balance("CA");
    public int Gold => Balance("GO");
    public ProgressionTrackComponent Reputation => Get<ProgressionTrackComponent>(Tracks.Reputation.Id);
    public ProgressionTrackComponent Pass => Get<ProgressionTrackComponent>(Tracks.Pass.Id);

    public int Balance(string currency) => _balances.GetValueOrDefault(currency);

    public InventoryInstance? Find(ShortId itemId) => _firstOfEach.GetValueOrDefault(itemId);

    /// <summary>
    /// Throws for an item that is not held, as Get does, whereas Find gives null and Copies 0.
    /// </summary>
    public string InstanceOf(ShortId itemId) => _firstOfEach[itemId].ItemInstance.ItemInstanceId;

    public int Copies(ShortId itemId) => Find(itemId)?.RemainingUses.Value ?? 0;

    public T Get<T>(ShortId itemId)
        where T : InventoryComponent => _firstOfEach[itemId].Get<T>();

    /// <summary>
    /// Returns a new list, so callers may merge further changes while they walk it.
    /// </summary>
    public List<T> All<T>()
        where T : InventoryComponent =>
        [.. Items.Select(item => item.TryGetComponent(out T? component) ? component : null).OfType<T>()];

    public void Merge(InventoryUpdate update)
    {
        foreach (var (currency, balance) in update.CurrencyUpdate.VirtualCurrencies)
        {
            // Balances arrive as totals and replace the old value.
            _balances[currency] = balance;
        }

        foreach (var record in update.ItemInstances)
        {
            if (_instances.TryGetValue(record.ItemInstanceId, out var item))
            {
                // A known instance is updated in place, so references to it stay valid.
                item.ItemInstance = record;
                item.Deserialize(JsonSerializerFactory.Default, Types, NullLogger.Instance);
            }
            else if (rules.Instances.TryGetInventoryInstance(record, out item))
            {
                _instances.Add(record.ItemInstanceId, item);
                _firstOfEach.TryAdd(item.Config.Id, item);
            }
        }

        foreach (var id in update.RemovedItemInstanceIds)
        {
            // Removals come last and win over a record in the same update. Each id must be held,
            // since gone is used unchecked.
            _instances.Remove(id, out var gone);
            // Dropped even if gone was not the first, because the search below then finds the same
            // first again. With A and B of one item, removing A promotes B, and removing B
            // restores A.
            _firstOfEach.Remove(gone!.Config.Id);
            if (Items.FirstOrDefault(item => item.Config == gone.Config) is { } next)
            {
                _firstOfEach.Add(next.Config.Id, next);
            }
        }
    }
}

public static class ItemAccess
{
    extension(InventoryInstance item)
    {
        public T Get<T>()
            where T : InventoryComponent =>
            item.TryGetComponent(out T? component) ? component : throw new KeyNotFoundException(typeof(T).Name);
    }

    extension(InventoryComponent component)
    {
        public string InstanceId => component.Instance.ItemInstance.ItemInstanceId;
    }
}
