/*
 * Gives indexed access to elements laid end to end in a state slice, each as long as the codec's
 * size. The view keeps no decoded elements: each read decodes from the slice's words, and each
 * write encodes into what the slice's Edit returns.
 */
using System.Collections;

namespace Engine.Net;

/// <summary>A view of a networked array of fixed length. The default view has length 0.</summary>
public readonly struct NetworkArray<T>(StateSlice slice, int length, WordCodec<T> codec) : IReadOnlyList<T>
{
    public int Length => length;

    int IReadOnlyCollection<T>.Count => length;

    public T this[int index]
    {
        get
        {
            var start = StartOf(index);
            return codec.Read(slice.Words[start..], slice.Runner);
        }
        set
        {
            var start = StartOf(index);
            codec.Write(slice.Edit()[start..], value);
        }
    }

    /// <summary>Sets all elements to their default.</summary>
    public void Clear()
    {
        // In the default view the codec is null, so the length must be tested before its size is
        // asked for.
        if (length > 0)
        {
            slice.Edit()[..(length * codec.Size)].Clear();
        }
    }

    public ViewEnumerator<NetworkArray<T>, T> GetEnumerator() => new(this);

    IEnumerator<T> IEnumerable<T>.GetEnumerator() => GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    private int StartOf(int index)
    {
        // The unsigned comparison rejects negative indexes too, and every index when the length is
        // 0.
        ArgumentOutOfRangeException.ThrowIfGreaterThanOrEqual((uint)index, (uint)length, nameof(index));
        return index * codec.Size;
    }
}
