using RadazUvodarIderezi.Scripts.Core;

namespace RadazUvodarIderezi.Scripts.Content;

internal static class EnumTables
{
    /// <summary>Leaves exactly one entry for each value of the enumeration, making up those that are missing.</summary>
    public static void Complete<TKey, TValue>(this GenericDictionary<TKey, TValue> table, Func<TValue> missing)
        where TKey : struct, Enum
    {
        foreach (var stray in table.Keys.Where(key => !Enum.IsDefined(key)).ToList())
        {
            table.Remove(stray);
        }

        foreach (var key in Enum.GetValues<TKey>().Where(key => !table.ContainsKey(key)))
        {
            table.Add(key, missing());
        }
    }
}
