using System.Diagnostics.CodeAnalysis;

namespace RadazUvodarIderezi.Scripts.Core;

/// <summary>At most one item in each cell of a grid whose cells have an edge of <paramref name="quantization"/>.</summary>
public sealed class SpatialPartition<T>(int initialCapacity, float quantization)
{
    private readonly Dictionary<Cell, T> _lookup = new(initialCapacity);

    public void Set(Vector3 position, T item) => _lookup[Quantize(position)] = item;

    public bool TryGet(Vector3 position, [MaybeNullWhen(false)] out T item) =>
        _lookup.TryGetValue(Quantize(position), out item);

    public void Clear() => _lookup.Clear();

    public Cell Quantize(Vector3 position) => Cell.Of(position, quantization);
}
