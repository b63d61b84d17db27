using System.Collections;

namespace RadazUvodarIderezi.Shared.Utils;

/// <summary>Runs through its source once, on first use, and replays it from a pooled list until it is disposed.</summary>
public sealed class CachedEnumerable<T>(IEnumerable<T> source) : IEnumerable<T>, IDisposable
{
    private CollectionPool<List<T>, T>.Releaser? _cache;

    public int Count => EnsureCached().Count;

    /// <summary>The cache itself, valid until it is disposed.</summary>
    public static implicit operator List<T>(CachedEnumerable<T> cached) => cached.EnsureCached();

    public IEnumerator<T> GetEnumerator() => EnsureCached().GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    public void Dispose()
    {
        _cache?.Dispose();
        _cache = null;
    }

    private List<T> EnsureCached()
    {
        if (_cache is not { } cache)
        {
            // Kept only once it is whole: a source that fails must not leave half of itself behind.
            cache = ThreadStaticSingleton<CollectionPool<List<T>, T>>.Instance.Get();
            cache.Instance.AddRange(source);
            _cache = cache;
        }

        return cache.Instance;
    }
}
