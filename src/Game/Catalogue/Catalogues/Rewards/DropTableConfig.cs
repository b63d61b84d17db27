/*
 * Turns a designed drop table, whose entries may name other tables, into a DropTable of parallel
 * arrays. ToDropTable hands each entry to Expand, which calls itself until only ids unknown to the
 * lookup remain, and then scales their weights by the total. The lookup must hold the nested
 * tables by id, for an id that it lacks is taken to be an item.
 */
using Engine.Content;
using RadazUvodarIderezi.Shared.Inventory;
using RadazUvodarIderezi.Shared.Serialization;

namespace RadazUvodarIderezi.Scripts.Content;

/// <summary>A drop table as it is designed: an entry names an item, or another table.</summary>
[Serializable]
public sealed class DropTableConfig : IHaveShortId
{
    public ShortId Id;
    public Entry[] Entries = [];
    public bool IsFiller;

    public ShortId ShortId => Id;

    /// <summary>The flat table: a nested one shares out the weight of the entry that names it, and drop rates multiply.</summary>
    public DropTable ToDropTable(IReadOnlyDictionary<ShortId, DropTableConfig> lookup)
    {
        var leaves = Entries.SelectMany(entry => Expand(entry, lookup, [Id])).ToList();
        var total = leaves.Sum(leaf => leaf.Weight);
        // The cumulative weights are lower bounds: leaves weighing 1 and 3 give 0 and 0.25.
        // District and rarity come from the first leaf alone.
        return new DropTable
        {
            Id = Id.Value!,
            IsFiller = IsFiller,
            District = leaves is [] ? District.None : leaves[0].District,
            Rarity = leaves.FirstOrDefault().Rarity,
            CumulativeWeights = [.. leaves.Select((_, index) => leaves.Take(index).Sum(leaf => leaf.Weight / total))],
            ItemIds = [.. leaves.Select(leaf => leaf.Id.Value!)],
            DropRates = [.. leaves.Select(leaf => leaf.DropRate)],
        };
    }

    private static IEnumerable<Entry> Expand(
        Entry entry,
        IReadOnlyDictionary<ShortId, DropTableConfig> lookup,
        ShortId[] path
    )
    {
        if (!lookup.TryGetValue(entry.Id, out var table))
        {
            return [entry];
        }

        // The path holds only the tables above this entry, so two neighbours may name the same
        // table, while a loop throws instead of recursing without end.
        if (path.Contains(entry.Id))
        {
            throw new InvalidOperationException(
                $"Drop tables contain each other: {string.Join(" > ", path)} > {entry.Id}."
            );
        }

        // An entry of weight 2 that names a table with weights 1 and 3 has a share of 0.5, so its
        // leaves weigh 0.5 and 1.5 and still add up to 2.
        var share = entry.Weight / table.Entries.Sum(inner => inner.Weight);
        return table.Entries.SelectMany(inner =>
            Expand(
                inner with
                {
                    Weight = inner.Weight * share,
                    DropRate = inner.DropRate * entry.DropRate,
                },
                lookup,
                [.. path, entry.Id]
            )
        );
    }

    [Serializable]
    public record struct Entry(
        ShortId Id,
        float Weight,
        float DropRate = 1,
        District District = default,
        InventoryRarity Rarity = default
    );
}

public sealed class DropTableConfigAsset : DataAsset
{
    [Serialized]
    public DropTableConfig Value = new();

    [Serialized]
    public bool IsTest;
}
