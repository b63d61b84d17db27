/*
 * Holds submesh numbers in one value, where bit n stands for First + n, and lists them in rising
 * order.
 */
namespace Engine.Desktop;

/// <summary>Numbers of submeshes, as bits that count from the first.</summary>
internal readonly record struct SubMeshSet(int First, ulong Bits = 1)
{
    /// <summary>
    /// With First 3 and bits 101, this is 5.
    /// </summary>
    public int Last => First + BitOperations.Log2(Bits);

    public bool HasRoomFor(int later) => later - First < MaterialSlots.Count;

    public SubMeshSet With(int later) => this with { Bits = Bits | 1ul << (later - First) };

    public Enumerator GetEnumerator() => new(First, Bits);

    internal struct Enumerator(int first, ulong left)
    {
        public int Current { get; private set; }

        public bool MoveNext()
        {
            var hasNext = left != 0;
            Current = first + BitOperations.TrailingZeroCount(left);
            // Clears the lowest bit that is set.
            left &= left - 1;
            return hasNext;
        }
    }
}
