namespace RadazUvodarIderezi.Shared.Inventory;

/// <summary>What a set costs somebody who has a part of it already.</summary>
public static class SetPricing
{
    /// <summary>
    /// The part of the price that falls to what is missing, rounded up. The parts share it as their prices alone do, and
    /// equally if one of them isn't sold alone, so that a set is cheaper than its parts for everybody.
    /// </summary>
    /// <param name="isOwned">Whether the player has enough of an item.</param>
    /// <param name="priceAlone">In the currency of the price.</param>
    public static uint PriceOfMissing(
        this BundleInventoryConfig set,
        uint price,
        Func<string, bool> isOwned,
        Func<string, uint?> priceAlone
    )
    {
        if (set.BundledCurrency is { Count: > 0 } || set.BundledItems is not [_, ..] items)
        {
            return price;
        }

        var shares = items.Select(id => (long)(priceAlone(id) ?? 0)).ToList();
        if (shares.Contains(0))
        {
            shares = [.. items.Select(_ => 1L)];
        }

        var whole = shares.Sum();
        var missing = items.Zip(shares).Where(part => !isOwned(part.First)).Sum(part => part.Second);
        return missing == 0 ? price : (uint)((price * missing + whole - 1) / whole);
    }
}
