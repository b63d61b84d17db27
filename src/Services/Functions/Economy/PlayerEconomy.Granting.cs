/*
 * Turns an item id and a count into pending changes of the player's inventory. Currencies are
 * credited, bundles and containers are unpacked recursively, stackable items add uses to one
 * stack, and anything else becomes new instances as far as limits allow. New instances are
 * registered through Open and marked with Change, which puts them in the collections that Commit
 * reads, so later lookups in the same call already see them.
 */
using System.Security.Cryptography;
using Backend.ClientModels;
using RadazUvodarIderezi.Shared.Inventory;
using RadazUvodarIderezi.Shared.Serialization;
using RadazUvodarIderezi.Shared.Utils;

namespace Services.Functions;

public sealed partial class PlayerEconomy
{
    /// <summary>Those of which a player has a balance.</summary>
    internal static IReadOnlyList<string> Currencies { get; } =
    [nameof(CurrencyCode.CA), nameof(CurrencyCode.GO), nameof(CurrencyCode.XP), nameof(CurrencyCode.CP)];

    internal static bool IsCurrency(string id) => Currencies.Contains(id);

    /// <summary>True when a further copy would be of no use: looks, tracks and heisters are had once.</summary>
    internal bool HasNoUseFor(InventoryConfig config)
    {
        // A bundle is useless only if it holds no currency and each item in it is useless, which
        // is asked recursively for nested bundles. An empty bundle counts as useless.
        if (Contents(config) is var (items, currencies))
        {
            return currencies.Count == 0 && items.All(id => HasNoUseFor(Configure(id)));
        }

        return config.IsHadOnce() && GetItems(config.Id).Count > 0;
    }

    /// <summary>Gives a currency, the contents of a bundle, or an item. What finds no free slot is not given.</summary>
    internal void Grant(string itemId, int count)
    {
        // Handled first, because Configure below refuses an id that has no catalogue entry.
        if (IsCurrency(itemId))
        {
            Credit(itemId, count);
            return;
        }

        var config = Configure(itemId);
        // The count multiplies all contents: 2 of a bundle with 3 of a currency credit 6, and each
        // listed item is granted twice.
        if (Contents(config) is var (items, currencies))
        {
            foreach (var id in items)
            {
                Grant(id, count);
            }

            foreach (var (currency, amount) in currencies)
            {
                // A uint times an int is computed as a long, so the product does not overflow
                // before Credit caps the balance.
                Credit(currency, amount * count);
            }
        }
        else if (config.CatalogItem.IsStackable)
        {
            // A new stack starts at 0 because the next line adds the whole amount. With a usage
            // count of 5, granting 3 adds 15 uses. Slots are not consulted for stacks.
            var stack = GetItems(config.Id).FirstOrDefault() ?? Create(config, uses: 0);
            stack.RemainingUses.Value += count * UsesOf(config);
            Change(stack);
        }
        else if (!HasNoUseFor(config))
        {
            // The number is fixed before the loop, since each Create lowers FreeSlots. With a
            // count of 5, a limit of 10 and 8 held under the same key, 2 are created; at or over
            // the limit, none.
            for (var left = Math.Min(config.IsHadOnce() ? 1 : count, FreeSlots(config)); left > 0; left--)
            {
                Create(config, UsesOf(config));
            }
        }
    }

    /// <summary>How many more instances of it the player may hold.</summary>
    internal int FreeSlots(InventoryConfig config) =>
        config.MaxAmount < 1 || string.IsNullOrEmpty(config.MaxAmountKey)
            ? int.MaxValue
            : config.MaxAmount - GetItems(other => other.MaxAmountKey == config.MaxAmountKey).Count;

    /// <summary>Takes copies of an item, and the item with the last.</summary>
    internal void Use(InventoryInstance item, int copies = 1)
    {
        // With 5 uses, taking 2 stores the item with 3; taking 5 or more removes it.
        item.RemainingUses.Value -= copies;
        if (item.RemainingUses.Value > 0)
        {
            Change(item);
        }
        else
        {
            Remove(item);
        }
    }

    /// <summary>A new instance with its default components, whatever the player has already.</summary>
    internal InventoryInstance Create(InventoryConfig config, int uses = 1)
    {
        // Going through Open adds the instance to the opened ones, where Commit and GetItems find
        // it. The random id is new, so it is not among the removed ones for which Open gives null.
        var item = Open(
            new ItemInstance
            {
                ItemId = config.CatalogItem.ItemId,
                ItemInstanceId = RandomNumberGenerator.GetHexString(16),
                ItemClass = config.CatalogItem.ItemClass,
                CatalogVersion = config.CatalogItem.CatalogVersion,
                DisplayName = config.CatalogItem.DisplayName,
                PurchaseDate = now,
                RemainingUses = uses,
            }
        )!;
        // Each side job gets an identifier of its own, besides the instance id.
        if (config is SideJobInventoryConfig)
        {
            item.Ensure<GuidComponent>().Guid.Value = Guid.NewGuid().ToString();
        }

        // Without this mark Commit would pass over the new item and it would never be stored.
        Change(item);
        return item;
    }

    internal InventoryConfig Configure(ShortId itemId) =>
        rules.Find(itemId) ?? throw new Refusal(PlayFabErrorCode.ItemNotFound, "The catalogue has no such item.");

    /// <summary>
    /// An item without a usage count is worth one use for each copy.
    /// </summary>
    private static int UsesOf(InventoryConfig config) => (int)(config.CatalogItem.Consumable?.UsageCount ?? 1);

    /// <summary>
    /// Null means that the item is neither bundle nor container and is granted itself. Missing
    /// lists become empty ones, and if both were present the bundle would count.
    /// </summary>
    private static (IReadOnlyList<string> Items, IReadOnlyDictionary<string, uint> Currencies)? Contents(
        InventoryConfig config
    ) =>
        config.CatalogItem switch
        {
            { Bundle: { } bundle } => (bundle.BundledItems ?? [], bundle.BundledVirtualCurrencies ?? []),
            { Container: { } container } => (container.ItemContents ?? [], container.VirtualCurrencyContents ?? []),
            _ => null,
        };
}
