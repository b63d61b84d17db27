/*
 * Lays out a collection in a slice of state words: word 0 holds the count, and row i starts at
 * word 1 + i * rowSize. Rows in use stay packed at the front in order of adding, so a search or a
 * removal needs to look no further than the count.
 */
namespace Engine.Net;

/// <summary>A count followed by rows of equal size, of which the unused are zero: the store of lists and dictionaries.</summary>
internal readonly struct CountedRows(StateSlice slice, int capacity, int rowSize)
{
    public int Capacity => capacity;

    /// <summary>
    /// The clamp keeps a stored count that is out of range from leading beyond the rows.
    /// </summary>
    public int Count => slice.IsNone ? 0 : Math.Clamp(slice.Words[0], 0, capacity);

    public NetworkRunner? Runner => slice.Runner;

    public ReadOnlySpan<int> Read(int index) => slice.Words.Slice(StartOf(index), rowSize);

    public Span<int> Edit(int index) => slice.Edit().Slice(StartOf(index), rowSize);

    /// <summary>The first row that begins with <paramref name="value"/>, or -1.</summary>
    public int Find<T>(WordCodec<T> codec, T value)
    {
        var count = Count;
        if (count == 0)
        {
            return -1;
        }

        Span<int> wanted = stackalloc int[codec.Size];
        codec.Write(wanted, value);
        var rows = slice.Words[1..];
        for (var index = 0; index < count; index++)
        {
            // Compares encoded words, not values, so the codec must be the one that wrote the
            // start of the row.
            if (rows[(index * rowSize)..].StartsWith(wanted))
            {
                return index;
            }
        }

        return -1;
    }

    public Span<int> Append()
    {
        var count = Count;
        if (count == capacity)
        {
            throw new InvalidOperationException(
                $"The networked collection is full with {capacity} entries; nothing was added."
            );
        }

        // The count must rise first, since Edit refuses an index that is not below it.
        slice.Edit()[0] = count + 1;
        return Edit(count);
    }

    public void RemoveAt(int index)
    {
        var (start, count) = (StartOf(index), Count);
        var words = slice.Edit()[..(1 + count * rowSize)];
        // With rows of 2 words, count 3 and index 1, words 5 and 6 move to 3 and 4; the last row
        // still holds its old words and is then zeroed.
        words[(start + rowSize)..].CopyTo(words[start..]);
        words[^rowSize..].Clear();
        words[0] = count - 1;
    }

    public void Clear()
    {
        if (Count > 0)
        {
            slice.Edit()[..(1 + capacity * rowSize)].Clear();
        }
    }

    private int StartOf(int index)
    {
        // As unsigned numbers, negative indexes become huge and fail the same test.
        ArgumentOutOfRangeException.ThrowIfGreaterThanOrEqual((uint)index, (uint)Count, nameof(index));
        return 1 + index * rowSize;
    }
}
