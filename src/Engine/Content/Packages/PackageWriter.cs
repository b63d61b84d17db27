using System.IO.Compression;

namespace Engine.Content.Packages;

/// <summary>
/// Makes the file of a package: a signature, then compressed blocks, the first of which is the directory. Small units
/// share a block; a large one has its own, so that loading it unpacks nothing else. A block as long packed as unpacked is
/// stored as it is, and so is one that becomes hardly smaller, as fonts do: they take longest to unpack.
/// </summary>
internal sealed class PackageWriter
{
    public const int SharedBlockSize = 128 * 1024;

    /// <summary>Raised when units are packed in another way, so that the next bake packs all of them anew.</summary>
    public const int Packing = 2;

    private const float LargestShare = 0.7f;
    private const int Quality = 2;
    private const int Window = 22;

    private readonly List<ReadOnlyMemory<byte>> _blocks = [default];

    public PackageWriter(IReadOnlyList<StoredUnit> units)
    {
        var directory = new MemoryStream(48 * units.Count);
        var writer = new BinaryWriter(directory);
        writer.Write7BitEncodedInt(units.Count);
        var (shared, sharedIndex) = (new MemoryStream(), 0);
        var unplaced = units.Sum(unit => unit.Bytes.Length > SharedBlockSize ? 0 : unit.Bytes.Length);
        foreach (var unit in units)
        {
            if (unit.Bytes.Length > SharedBlockSize)
            {
                Describe(writer, unit, _blocks.Count, 0);
                _blocks.Add(unit.Bytes);
                continue;
            }

            if (sharedIndex == 0 || shared.Length + unit.Bytes.Length > SharedBlockSize)
            {
                (shared, sharedIndex) = (new MemoryStream(Math.Min(unplaced, SharedBlockSize)), _blocks.Count);
                _blocks.Add(default);
            }

            Describe(writer, unit, sharedIndex, (int)shared.Length);
            shared.Write(unit.Bytes.Span);
            unplaced -= unit.Bytes.Length;
            _blocks[sharedIndex] = shared.GetBuffer().AsMemory(0, (int)shared.Length);
        }

        _blocks[0] = directory.GetBuffer().AsMemory(0, (int)directory.Length);
    }

    /// <summary>Ends in the version of the format.</summary>
    public static ReadOnlySpan<byte> Signature => "VORNAK01"u8;

    public byte[] ToFile()
    {
        var packed = new ReadOnlyMemory<byte>[_blocks.Count];
        Parallel.For(0, packed.Length, i => packed[i] = Compress(_blocks[i]));
        return Join(packed);
    }

    /// <summary>Larger, but read at once.</summary>
    public byte[] ToPlainFile() => Join([.. _blocks]);

    private byte[] Join(ReadOnlyMemory<byte>[] packed)
    {
        var file = new MemoryStream(packed.Sum(block => block.Length + 2 * sizeof(long)));
        var writer = new BinaryWriter(file);
        writer.Write(Signature);
        writer.Write7BitEncodedInt(packed.Length);
        foreach (var (block, bytes) in _blocks.Zip(packed))
        {
            writer.Write7BitEncodedInt(block.Length);
            writer.Write7BitEncodedInt(bytes.Length);
            file.Write(bytes.Span);
        }

        return file.ToArray();
    }

    private static void Describe(BinaryWriter directory, StoredUnit unit, int block, int offset)
    {
        directory.Write(unit.Id.ToByteArray());
        directory.Write7BitEncodedInt(block);
        directory.Write7BitEncodedInt(offset);
        directory.Write7BitEncodedInt(unit.Bytes.Length);
        directory.Write7BitEncodedInt(unit.Links.Length);
        foreach (var link in unit.Links)
        {
            directory.Write(link.Unit.Package);
            directory.Write(link.Unit.Id.ToByteArray());
            directory.Write7BitEncodedInt(link.Member);
        }
    }

    private static ReadOnlyMemory<byte> Compress(ReadOnlyMemory<byte> block)
    {
        var packed = GC.AllocateUninitializedArray<byte>(BrotliEncoder.GetMaxCompressedLength(block.Length));
        return BrotliEncoder.TryCompress(block.Span, packed, out var length, Quality, Window)
            ? length > LargestShare * block.Length
                ? block
                : packed.AsMemory(0, length)
            : throw new InvalidOperationException($"A block of {block.Length} bytes could not be compressed.");
    }
}
