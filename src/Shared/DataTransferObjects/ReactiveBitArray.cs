/*
 * Keeps bits in 64-bit blocks and passes itself, not a copy, to its observers. Get and Set go
 * through Reach, which grows the array before the block is touched. Set, the fills and
 * deserialization notify; Resize and SetFirstBlockFlagValue do not.
 */
using System.Reactive.Subjects;
using System.Runtime.Serialization;

namespace RadazUvodarIderezi.Shared.DataTransferObjects;

/// <summary>A growing set of bits that sends itself to an observer at once and after every write.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class ReactiveBitArray(int capacity) : IObservable<ReactiveBitArray>
{
    public const int BitsPerByte = 8;
    public const int BitsPerBlock = 64;
    public const ulong FirstBlockMask = 1;
    public const ulong EmptyMask = 0;
    public const ulong FullMask = ulong.MaxValue;

    private readonly Subject<ReactiveBitArray> _observers = new();

    /// <summary>
    /// Only this array is serialized, so the capacity comes back as whole blocks.
    /// </summary>
    [JsonProperty("Blocks")]
    private ulong[] _blocks = new ulong[GetRequiredBlocks(capacity)];

    public ReactiveBitArray()
        : this(BitsPerBlock) { }

    /// <summary>
    /// Rounds up to whole blocks: 64 bits need (64 + 63) / 64 = 1, 65 need 2, and 0 needs none.
    /// </summary>
    public static int GetRequiredBlocks(int capacity) => (capacity + BitsPerBlock - 1) / BitsPerBlock;

    /// <summary>
    /// Bit 70 lies in block 70 / 64 = 1 under the mask 1 &lt;&lt; 6, which is 64.
    /// </summary>
    public static Index GetIndex(int bitIndex) =>
        new(bitIndex / BitsPerBlock, FirstBlockMask << (bitIndex % BitsPerBlock));

    public int GetCapacity() => _blocks.Length * BitsPerBlock;

    /// <summary>
    /// Shrinking drops the bits of the removed blocks; new blocks start clear.
    /// </summary>
    public void Resize(int capacity) => Array.Resize(ref _blocks, GetRequiredBlocks(capacity));

    /// <summary>Even reading makes it grow to hold the bit.</summary>
    public bool Get(int bitIndex)
    {
        var (block, mask) = Reach(bitIndex);
        return (_blocks[block] & mask) != 0;
    }

    public void Set(int bitIndex, bool state)
    {
        var (block, mask) = Reach(bitIndex);
        _blocks[block] = state ? _blocks[block] | mask : _blocks[block] & ~mask;
        _observers.OnNext(this);
    }

    public void SetTrue(int bitIndex) => Set(bitIndex, true);

    public void SetFalse(int bitIndex) => Set(bitIndex, false);

    public void SetAllTrue() => Fill(FullMask);

    public void SetAllFalse() => Fill(EmptyMask);

    /// <summary>The bits of an array that has exactly one block.</summary>
    public ulong GetFirstBlock() =>
        _blocks is [var only]
            ? only
            : throw new InvalidOperationException(
                "This is used for cheap networking, in the cases where this is called if we have more than one block, this is broken."
            );

    /// <summary>Overwrites the first block and tells nobody.</summary>
    public void SetFirstBlockFlagValue(ulong value) => _blocks[0] = value;

    /// <summary>
    /// Emits after every notification, even when another bit was written, so equal values can
    /// repeat.
    /// </summary>
    public IObservable<bool> GetObservable(int bitIndex) => this.Select(bits => bits.Get(bitIndex));

    public IObservable<ulong> GetFirstBlockObservable() => this.Select(bits => bits._blocks[0]);

    public IDisposable Subscribe(IObserver<ReactiveBitArray> observer)
    {
        var subscription = _observers.Subscribe(observer);
        // Sent after subscribing, so a write made while the observer handles this first value
        // still reaches it.
        observer.OnNext(this);
        return subscription;
    }

    /// <summary>
    /// Resize replaces the array, so call this before reading a block. With 64 bits held, bit 130
    /// asks for 131 and gets three blocks, 192 bits.
    /// </summary>
    private Index Reach(int bitIndex)
    {
        ArgumentOutOfRangeException.ThrowIfNegative(bitIndex);
        if (bitIndex >= GetCapacity())
        {
            Resize(bitIndex + 1);
        }

        return GetIndex(bitIndex);
    }

    /// <summary>
    /// Fills the present blocks only; bits added by later growth are clear even after SetAllTrue.
    /// </summary>
    private void Fill(ulong block)
    {
        Array.Fill(_blocks, block);
        _observers.OnNext(this);
    }

    [OnDeserialized]
    private void OnDeserialized(StreamingContext context)
    {
        // Stored data may hold an explicit null, which becomes one empty block.
        _blocks ??= [EmptyMask];
        _observers.OnNext(this);
    }

    public readonly record struct Index(int BlockIndex, ulong BlockMask);
}
