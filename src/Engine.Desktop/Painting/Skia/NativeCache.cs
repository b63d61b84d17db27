namespace Engine.Desktop.Painting;

/// <summary>Keeps Skia's objects for reuse, and starts afresh when there are too many.</summary>
internal sealed class NativeCache<TKey, TValue>(int capacity, Func<TKey, TValue> create) : IDisposable
    where TKey : notnull
    where TValue : IDisposable?
{
    private readonly Dictionary<TKey, TValue> _values = [];

    /// <summary>Good until the next is asked for.</summary>
    public TValue this[TKey key]
    {
        get
        {
            if (_values.TryGetValue(key, out var value))
            {
                return value;
            }

            if (_values.Count >= capacity)
            {
                Dispose();
            }

            return _values[key] = create(key);
        }
    }

    public void Dispose()
    {
        foreach (var value in _values.Values)
        {
            value?.Dispose();
        }

        _values.Clear();
    }
}
