namespace RadazUvodarIderezi.Scripts.App;

/// <summary>Lets the 1st, 2nd, 4th, 8th … occurrence of a record through. It belongs to one thread at a time.</summary>
public sealed class LogDeduplicator(int initialCapacity)
{
    private readonly Dictionary<long, int> _counts = new(initialCapacity);

    /// <param name="content">What makes two records the same.</param>
    /// <param name="count">How many occurrences a record that is let through stands for.</param>
    /// <param name="hash">The same for all of them.</param>
    public bool TryLog(ReadOnlySpan<byte> content, out int count, out long hash)
    {
        hash = GetHashCode(content);
        var occurrence = _counts[hash] = _counts.GetValueOrDefault(hash) + 1;
        var ships = int.IsPow2(occurrence);
        count = ships ? occurrence - occurrence / 2 : occurrence;
        return ships;
    }

    /// <summary>The one-at-a-time hash in signed 64 bits, starting from 17.</summary>
    public static long GetHashCode(ReadOnlySpan<byte> content)
    {
        var hash = 17L;
        foreach (var value in content)
        {
            hash = (hash + value) * 1025;
            hash ^= hash >> 6;
        }

        hash *= 9;
        return (hash ^ (hash >> 11)) * 32769;
    }
}
