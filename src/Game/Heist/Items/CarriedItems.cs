using Engine.Net;
using Engine.Reactive;

namespace RadazUvodarIderezi.Scripts.Heist;

/// <summary>Tells the local player what he has got. A HUD that wants to sets itself in the locator.</summary>
public interface IItemAlerts
{
    void ShowLootTaken(LootItemType type, LootItemInfo info, int quantity);

    void ShowItemTaken(ObjectiveItemInfo info, int quantity, bool passedBetweenPlayers);

    /// <param name="cashValue">In whole units of cash.</param>
    void ShowBonusLoot(int cashValue);

    void ShowLootSecured(LootItemInfo info, int quantity);
}

internal static class CarriedItems
{
    /// <summary>Makes the entries say what the dictionary does. Those that stay keep their places; new ones go last.</summary>
    public static void Mirror<TType, TEntry>(
        this ReactiveCollection<TEntry> entries,
        NetworkDictionary<TType, int> carried,
        Func<TEntry, TType> typeOf,
        Func<TType, int, TEntry> create
    )
    {
        var shown = entries.Select(typeOf).ToList();
        foreach (var (type, quantity) in carried)
        {
            if (shown.IndexOf(type) is >= 0 and var index)
            {
                entries[index] = create(type, quantity);
            }
            else
            {
                entries.Add(create(type, quantity));
            }
        }

        for (var index = shown.Count - 1; index >= 0; index--)
        {
            if (!carried.ContainsKey(shown[index]))
            {
                entries.RemoveAt(index);
            }
        }
    }

    /// <summary>A type of which nothing is left is no longer listed.</summary>
    public static void Change<TType>(this NetworkDictionary<TType, int> carried, TType type, int by)
    {
        if (carried.GetValueOrDefault(type) + by is > 0 and var quantity)
        {
            carried[type] = quantity;
        }
        else
        {
            carried.Remove(type);
        }
    }
}
