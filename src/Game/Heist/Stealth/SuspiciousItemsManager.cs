namespace RadazUvodarIderezi.Scripts.Heist;

/// <summary>The suspicious things that lie about in a match.</summary>
public sealed class SuspiciousItemsManager
{
    public Dictionary<int, HashSet<SuspiciousItem>> SuspiciousItemsTierDictionary { get; } = [];

    /// <summary>False if it is known already.</summary>
    public bool AddSuspiciousItem(SuspiciousItem suspiciousItem)
    {
        if (!SuspiciousItemsTierDictionary.TryGetValue(suspiciousItem.SuspiciousTier, out var tier))
        {
            SuspiciousItemsTierDictionary[suspiciousItem.SuspiciousTier] = tier = [];
        }

        return tier.Add(suspiciousItem);
    }

    /// <exception cref="KeyNotFoundException">Nothing of its tier was ever added.</exception>
    public bool RemoveSuspiciousItem(SuspiciousItem suspiciousItem) =>
        SuspiciousItemsTierDictionary.TryGetValue(suspiciousItem.SuspiciousTier, out var tier)
            ? tier.Remove(suspiciousItem)
            : throw new KeyNotFoundException(
                $"Suspicious Items Manager tried to remove suspiciousItem {suspiciousItem.Name} that has never been added. This should not happen."
            );
}
