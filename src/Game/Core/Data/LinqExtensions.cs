namespace RadazUvodarIderezi.Scripts.Core;

public static class LinqExtensions
{
    /// <summary>The position of the first element that passes, or -1.</summary>
    public static int IndexOf<T>(this IEnumerable<T> source, Func<T, bool> predicate) =>
        source.Index().FirstOrDefault(entry => predicate(entry.Item), (Index: -1, Item: default!)).Index;
}
