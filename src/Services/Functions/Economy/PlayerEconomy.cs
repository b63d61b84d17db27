/*
 * Buffers what one call does to a player between the stored records and the functions. Reads
 * prefer pending balances and already opened instances over the records, so later steps see
 * earlier changes. Items are edited in place and must be marked with Change, while Charge, Credit
 * and Remove note their effect themselves. Commit then writes everything and describes it for the
 * client. It does not clear the buffers, so it belongs at the end of the call.
 */
using Backend.ClientModels;
using Microsoft.Extensions.Logging.Abstractions;
using Newtonsoft.Json;
using RadazUvodarIderezi.Shared.DataTransferObjects;
using RadazUvodarIderezi.Shared.Inventory;
using RadazUvodarIderezi.Shared.Serialization;
using RadazUvodarIderezi.Shared.Utils;

namespace Services.Functions;

/// <summary>
/// One player's items and balances for the length of one call. Nothing is stored before <see cref="Commit"/>, so a
/// function may refuse at any point and leaves no trace.
/// </summary>
public sealed partial class PlayerEconomy(
    IPlayerRecords records,
    EconomyRules rules,
    ThreadSafeRandom random,
    DateTime now
)
{
    private static readonly JsonSerializer Json = JsonSerializerFactory.Default;

    /// <summary>
    /// Holds only the balances that this call touched, as absolute amounts.
    /// </summary>
    private readonly Dictionary<string, int> _balances = [];
    /// <summary>
    /// One object for each instance id, so that all lookups in a call edit the same one. New items
    /// are here before the records know them.
    /// </summary>
    private readonly OrderedDictionary<string, InventoryInstance> _opened = [];
    /// <summary>
    /// Ids that Commit must write. An item that was opened and edited but is not in here is not
    /// stored.
    /// </summary>
    private readonly HashSet<string> _changed = [];
    /// <summary>
    /// Ids that the records may still return until Commit; Open hides them.
    /// </summary>
    private readonly List<string> _removed = [];
    private Ledger? _ledger;

    public EconomyRules Rules => rules;
    public DateTime Now => now;

    internal ThreadSafeRandom Random => random;

    /// <summary>
    /// Loaded at first use. Once loaded it is written back by Commit, whether or not it was
    /// changed, so editing it needs no mark.
    /// </summary>
    internal Ledger Ledger => _ledger ??= Json.DeserializeFromString<Ledger>(records.GetNote(nameof(Ledger)) ?? "{}");

    /// <summary>The track whose level is the player's, and which opens districts and difficulties.</summary>
    internal ProgressionTrackComponent Reputation => GetTrack(InventoryConfigConstants.PrimaryProgressionTrackId);

    internal int GetBalance(string currency) =>
        _balances.TryGetValue(currency, out var balance) ? balance : records.GetBalance(currency);

    /// <summary>
    /// The sum is a long and is capped: 2,147,483,600 plus 100 gives 2,147,483,647 instead of
    /// wrapping to a negative balance.
    /// </summary>
    internal void Credit(string currency, long amount) =>
        _balances[currency] = (int)Math.Min(int.MaxValue, GetBalance(currency) + amount);

    internal void Charge(CurrencyCode currency, int price) => Charge(currency.ToString(), price);

    /// <summary>
    /// A balance equal to the price is enough and leaves 0. A refusal leaves the balance as it was.
    /// </summary>
    internal void Charge(string currency, int price)
    {
        var balance = GetBalance(currency);
        Refuse.If(
            balance < price,
            PlayFabErrorCode.InsufficientFunds,
            $"This costs {price} {currency}; the player has {balance}."
        );
        _balances[currency] = balance - price;
    }

    /// <summary>The player's item with this instance id. Who changes it says so with <see cref="Change"/>.</summary>
    internal InventoryInstance GetItem(string? instanceId) =>
        FindItem(instanceId) ?? throw new Refusal(PlayFabErrorCode.ItemNotOwned, "The player has no such item.");

    internal InventoryInstance? FindItem(string? instanceId) =>
        Open(instanceId is null ? null : records.FindItem(instanceId));

    /// <summary>
    /// Stored items come first, then those created in this call, which the records lack; Union
    /// drops what is found both ways. Its second half is enumerated only after the first, so Open
    /// can add to the opened items meanwhile. The result is a new list, which callers may loop over
    /// while they create or remove items.
    /// </summary>
    internal List<InventoryInstance> GetItems(ShortId itemId)
    {
        var stored = rules.Find(itemId) is { } config ? records.GetItems(config.CatalogItem.ItemId) : [];
        return
        [
            .. stored
                .Select(Open)
                .OfType<InventoryInstance>()
                .Union(_opened.Values.Where(item => item.Config.Id == itemId)),
        ];
    }

    internal bool Has(ShortId itemId) => GetItems(itemId).Count > 0;

    /// <summary>The player's items whose configuration passes a test.</summary>
    internal List<InventoryInstance> GetItems(Func<InventoryConfig, bool> test)
    {
        // Tested on the configuration before opening, so items that fail are neither built nor
        // have their deadlines corrected.
        var stored = records.GetItems().Where(item => rules.Find(item.ItemId) is { } config && test(config));
        return
        [
            .. stored.Select(Open).OfType<InventoryInstance>().Union(_opened.Values.Where(item => test(item.Config))),
        ];
    }

    /// <summary>
    /// Uses the first instance of the track and refuses when there is none.
    /// </summary>
    internal ProgressionTrackComponent GetTrack(ShortId trackId) =>
        (
            GetItems(trackId).FirstOrDefault()
            ?? throw new Refusal(PlayFabErrorCode.ItemNotOwned, "The player has no such track.")
        ).Require<ProgressionTrackComponent>();

    internal void Change(InventoryInstance item) => _changed.Add(item.ItemInstance.ItemInstanceId);

    internal void Remove(InventoryInstance item)
    {
        // Both steps are needed: the first keeps Commit from writing the item again, the second
        // keeps Open from bringing it back from the records.
        _opened.Remove(item.ItemInstance.ItemInstanceId);
        _removed.Add(item.ItemInstance.ItemInstanceId);
    }

    /// <summary>Stores all that changed, and tells it: complete items and absolute balances.</summary>
    internal InventoryUpdate Commit()
    {
        // Starting from the opened items leaves out any that were changed and then removed.
        var items = _opened.Where(item => _changed.Contains(item.Key)).Select(item => item.Value).ToList();
        foreach (var item in items)
        {
            // Must precede PutItem, so that the stored instance carries the present state of its
            // components.
            item.Serialize(Json, NullLogger.Instance);
            records.PutItem(item.ItemInstance);
            // Tracks with this flag also have their level copied to the profile card, which is
            // kept in the same records.
            if (item.Config is ProgressionTrackInventoryConfig { SetProfileData: true })
            {
                ProfileCard.StoreLevel(records, item.Require<ProgressionTrackComponent>().ProgressionState.Value.Level);
            }
        }

        _removed.ForEach(records.RemoveItem);
        foreach (var (currency, balance) in _balances)
        {
            records.SetBalance(currency, balance);
        }

        if (_ledger is not null)
        {
            records.SetNote(nameof(Ledger), Json.SerializeToString(_ledger));
        }

        // Lists only what this call touched; balances that were merely read are not included.
        return new()
        {
            CurrencyUpdate = CurrencyUpdate.Create().Upsert(_balances),
            ItemInstances = [.. items.Select(item => item.ItemInstance)],
            RemovedItemInstanceIds = [.. _removed],
        };
    }

    /// <summary>Null for what this call has removed, and for what the catalogue no longer knows.</summary>
    private InventoryInstance? Open(ItemInstance? stored)
    {
        if (stored is null || _removed.Contains(stored.ItemInstanceId))
        {
            return null;
        }

        // An item opened before is returned as it is, with its pending edits, and the stored copy
        // is ignored. If the factory cannot build the instance, the result is null.
        if (
            !_opened.TryGetValue(stored.ItemInstanceId, out var item)
            && rules.Instances.TryGetInventoryInstance(stored, out item)
        )
        {
            _opened.Add(stored.ItemInstanceId, item);
            // Runs once for each item, when it is first opened. The mark makes the correction
            // last, but only if the call goes on to commit.
            if (Deadlines.Correct(item, rules, now))
            {
                Change(item);
            }
        }

        return item;
    }
}
