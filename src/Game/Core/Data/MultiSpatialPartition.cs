using System.Diagnostics.CodeAnalysis;

namespace RadazUvodarIderezi.Scripts.Core;

/// <summary>Any number of items in each cell of a grid. Once it is warm, filling and clearing it allocates nothing.</summary>
public sealed class MultiSpatialPartition<T>(int initialCapacity, float quantization, ObjectPoolRoot objectPoolRoot)
{
    private readonly Dictionary<Cell, List<T>> _lookup = new(initialCapacity);
    private readonly CollectionPool<List<T>, T> _collectionPool = objectPoolRoot.GetCollectionPool<List<T>, T>();

    /// <summary>A cell and its eight neighbours at the same height.</summary>
    public static IReadOnlyList<Cell> LateralCellOffsets { get; } =
    [
        new(0, 0, 0),
        new(1, 0, 0),
        new(-1, 0, 0),
        new(0, 0, 1),
        new(0, 0, -1),
        new(1, 0, -1),
        new(-1, 0, -1),
        new(1, 0, 1),
        new(-1, 0, 1),
    ];

    public void Add(Vector3 position, T item)
    {
        var cell = Quantize(position);
        if (!_lookup.TryGetValue(cell, out var items))
        {
            _lookup[cell] = items = _collectionPool.Acquire();
        }

        items.Add(item);
    }

    public void Remove(Vector3 position, T item)
    {
        var cell = Quantize(position);
        if (_lookup.TryGetValue(cell, out var items) && items.Remove(item) && items.Count == 0)
        {
            _lookup.Remove(cell);
            _collectionPool.Release(items);
        }
    }

    /// <summary>The cell's own list, not a copy.</summary>
    public bool TryGet(Vector3 position, [NotNullWhen(true)] out IReadOnlyList<T>? items) =>
        (items = _lookup.GetValueOrDefault(Quantize(position))) is not null;

    /// <summary>Appends the items of the cells at those offsets from the cell of <paramref name="position"/>.</summary>
    public void GetWithOffsets(Vector3 position, IReadOnlyList<Cell> cellOffsets, List<T> outResults)
    {
        var centre = Quantize(position);
        for (var i = 0; i < cellOffsets.Count; i++)
        {
            if (_lookup.TryGetValue(centre + cellOffsets[i], out var items))
            {
                outResults.AddRange(items);
            }
        }
    }

    public void Clear()
    {
        foreach (var items in _lookup.Values)
        {
            _collectionPool.Release(items);
        }

        _lookup.Clear();
    }

    public Cell Quantize(Vector3 position) => Cell.Of(position, quantization);
}
