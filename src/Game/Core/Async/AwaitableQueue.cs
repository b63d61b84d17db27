using System.Collections;
using System.Threading.Channels;

namespace RadazUvodarIderezi.Scripts.Core;

/// <summary>Hands items from any thread to a consumer who awaits them. Enumerating it takes all items out.</summary>
public sealed class AwaitableQueue<T> : IEnumerable<T>
{
    private readonly Channel<T> _items = Channel.CreateUnbounded<T>();

    public void Enqueue(T item) => _items.Writer.TryWrite(item);

    /// <summary>The next item. A wait that is cancelled takes none.</summary>
    public Task<T> WhenDequeue(CancellationToken cancellation = default) =>
        _items.Reader.ReadAsync(cancellation).AsTask();

    public void Clear()
    {
        while (_items.Reader.TryRead(out _)) { }
    }

    public IEnumerator<T> GetEnumerator()
    {
        while (_items.Reader.TryRead(out var item))
        {
            yield return item;
        }
    }

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
