namespace RadazUvodarIderezi.Shared.Utils;

public static class EnumerableExtensions
{
    public static CachedEnumerable<T> Cache<T>(this IEnumerable<T> source) => new(source);

    /// <summary>
    /// The first element with the smallest key, or the default. Unlike the framework's method of this name, which is
    /// why it is no extension, it takes a null key for the smallest and never fails on an empty sequence.
    /// </summary>
    public static T? MinBy<T, TKey>(
        IEnumerable<T> source,
        Func<T, TKey> keySelector,
        IComparer<TKey>? comparer = null
    ) => source.OrderBy(keySelector, comparer).FirstOrDefault();

    /// <summary>The first element with the greatest key, or the default.</summary>
    public static T? MaxBy<T, TKey>(
        IEnumerable<T> source,
        Func<T, TKey> keySelector,
        IComparer<TKey>? comparer = null
    ) => source.OrderByDescending(keySelector, comparer).FirstOrDefault();

    /// <summary>Every one with every two.</summary>
    public static IEnumerable<(TOne, TTwo)> Combine<TOne, TTwo>(this IEnumerable<TOne> ones, IEnumerable<TTwo> twos) =>
        ones.SelectMany(_ => twos, ValueTuple.Create);

    /// <summary>Every occurrence of an element after its first.</summary>
    public static IEnumerable<T> GetDuplicates<T>(this IEnumerable<T> source)
    {
        HashSet<T> seen = [];
        foreach (var element in source)
        {
            if (!seen.Add(element))
            {
                yield return element;
            }
        }
    }
}
