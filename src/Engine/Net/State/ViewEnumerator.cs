using System.Collections;

namespace Engine.Net;

/// <summary>Walks a networked collection without allocating.</summary>
public struct ViewEnumerator<TView, T>(TView view) : IEnumerator<T>
    where TView : struct, IReadOnlyList<T>
{
    private int _index = -1;

    public T Current => view[_index];

    object? IEnumerator.Current => Current;

    public bool MoveNext() => ++_index < view.Count;

    public void Reset() => _index = -1;

    public readonly void Dispose() { }
}
